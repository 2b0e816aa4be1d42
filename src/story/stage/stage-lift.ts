import { escalaTela, telaDe, VH } from "../../shell";

/** Feet of the cast over the lower edge of the stage, scene units: as high as the dialogue box usually is. */
export const PE_DO_ELENCO = 72;

/** How far a box with a long text pushes the stage up: where it goes, and where it is. */
const subida = { alvo: 0, agora: 0 };

/** Measures the box with a new line in it. */
export function medeFala(caixa: HTMLElement): void {
  const topo = (caixa.getBoundingClientRect().top - telaDe(0, 0)[1]) / escalaTela();
  subida.alvo = Math.max(0, Math.ceil(VH - PE_DO_ELENCO - topo));
}

/** Without a box the whole stage is in sight. */
export const baixaPalco = (): void => {
  subida.alvo = 0;
};

/** The stage moves there over a few frames. */
export function sobePalco(): number {
  subida.agora += (subida.alvo - subida.agora) * 0.2;
  return Math.round(subida.agora);
}
