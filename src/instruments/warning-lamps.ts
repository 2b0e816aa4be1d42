import { type Contexto, tabelaDeArte, type Tela } from "../platform";
import { icone } from "../shell";
import type { DadosQuadro, NomeLuz } from "./cluster-record";
import { novoCanvas } from "./device-pixels";

export const LUZ_COR: Readonly<Record<NomeLuz, string>> = {
  bat: "#ff3b30",
  oleo: "#ff5a1e",
  freio: "#ff3b30",
  farol: "#3a8cff",
  setaE: "#39ff14",
  setaD: "#39ff14",
  motor: "#ffb000",
  temp: "#ff3b30",
  comb: "#ffb000",
  cinto: "#ff3b30",
  incand: "#ffb000",
};

const ACESA: Partial<Record<NomeLuz, (d: DadosQuadro) => boolean | undefined>> = {
  oleo: (d) => d.quebrou || d.oleoBaixo,
  bat: (d) => d.quebrou,
  freio: (d) => d.freio,
  motor: (d) => d.alerta,
  temp: (d) => (d.calor ?? 0) > 0.8,
  incand: (d) => d.incand,
};

export const luzAcesa = (nome: NomeLuz, d: DadosQuadro): boolean => !!ACESA[nome]?.(d);

/** Icons drawn for a size between two whole ones. */
const ICONE_LUZ = tabelaDeArte<Tela>("luzes do painel");

/** Lamp icon centred at (cx, cy); `qf` is the size of one of its dots, px, and may be a fraction. */
export function iconeLuz(g: Contexto, nome: NomeLuz, cx: number, cy: number, qf: number, cor: string): void {
  const n = Math.round(qf);
  if (Math.abs(qf - n) <= 0.08) {
    const q = Math.max(1, n);
    icone(g, nome, Math.round(cx - 3.5 * q), Math.round(cy - 2.5 * q), q, cor);
    return;
  }
  const grande = Math.ceil(qf) + 1;
  const chave = `${nome}:${cor}:${grande}`;
  let c = ICONE_LUZ.get(chave);
  if (!c) {
    const [nova, gi] = novoCanvas(7 * grande, 5 * grande);
    icone(gi, nome, 0, 0, grande, cor);
    ICONE_LUZ.set(chave, (c = nova));
  }
  const meio = (v: number): number => Math.round(2 * v) / 2;
  g.save();
  g.imageSmoothingEnabled = true;
  g.imageSmoothingQuality = "high";
  g.drawImage(c, meio(cx - 3.5 * qf), meio(cy - 2.5 * qf), 7 * qf, 5 * qf);
  g.restore();
}

/** ms that the glow plugs take. */
const INCAND_MS = 1000;
const ligados = new WeakMap<object, number>();

/** The glow-plug lamp: lit for a moment from the first call for an engine on. */
export function incandAcesa(dono: object | null | undefined, agora = performance.now()): boolean {
  if (!dono) return false;
  const desde = ligados.get(dono) ?? agora;
  ligados.set(dono, desde);
  return agora - desde < INCAND_MS;
}
