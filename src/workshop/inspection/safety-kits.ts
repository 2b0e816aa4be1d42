import type { Build } from "../../core";
import { nivelSeg } from "./safety-levels";

/** Cabin items that were parts of their own once: the id that a kit holds, and the price it had. */
export const AVULSOS_SEG = {
  cinto: { id: "5p", preco: 450 },
  extintor: { id: "sim", preco: 250 },
  banco: { id: "concha", preco: 700 },
  chave: { id: "sim", preco: 300 },
} as const;

export type Avulso = keyof typeof AVULSOS_SEG;

/** The complete kit adds suit, gloves and shoes, which a build doesn't list. */
export const ITENS_KIT: Readonly<Record<string, readonly Avulso[]>> = {
  basico: ["cinto", "extintor"],
  inter: ["cinto", "extintor", "banco", "chave"],
};

/** The cabin is drawn from the four items: they follow the kit. */
export function espelhaKit(b: Build): Build {
  const nivel = nivelSeg("kitSeg", b.kitSeg);
  b.cinto = nivel >= 1 ? "5p" : "nao";
  b.extintor = nivel >= 1 ? "sim" : "nao";
  b.banco = nivel >= 2 ? "concha" : "serie";
  b.chave = nivel >= 2 ? "sim" : "nao";
  return b;
}

/** The kit that the loose items of an old build amount to. */
export function kitDosAvulsos(b: Partial<Build>): string {
  const tem = (kit: string): boolean => ITENS_KIT[kit].every((cat) => b[cat] === AVULSOS_SEG[cat].id);
  return tem("inter") ? "inter" : tem("basico") ? "basico" : "nao";
}
