import { escalaTela, telaDe, VH } from "../../shell";

/** Feet of the cast over the lower edge of the stage, scene units: as high as the dialogue box usually is. */
export const PE_DO_ELENCO = 72;

/** So much floor is seen below soles and tyres, scene units. */
const CHAO_A_VISTA = 12;

/** How far the stage stands up for the box, more for a long text: where it goes, and where it is. */
const subida = { alvo: CHAO_A_VISTA, agora: CHAO_A_VISTA };

/** Measures the box with a new line in it. */
export function medeFala(caixa: HTMLElement): void {
  const topo = (caixa.getBoundingClientRect().top - telaDe(0, 0)[1]) / escalaTela();
  subida.alvo = CHAO_A_VISTA + Math.max(0, Math.ceil(VH - PE_DO_ELENCO - topo));
}

/** Without a box the stage comes back from a long text. */
export const baixaPalco = (): void => {
  subida.alvo = CHAO_A_VISTA;
};

/** The stage moves there over a few frames. */
export function sobePalco(): number {
  subida.agora += (subida.alvo - subida.agora) * 0.2;
  return Math.round(subida.agora);
}
