import type { Build } from "../../core";
import { alimInj } from "../../catalogue";
import { S } from "../../core/loaded-game";
import { paraOEstoque } from "../cars/stock";

/** Fuel pumps that only feed an injected engine. */
export const BOMBAS_INJECAO = ["eng", "promod", "dragster"];

interface Regra {
  cat: "alim" | "ic" | "aqNitro" | "comb" | "bomba";
  quebra(b: Build): boolean;
  /** What takes the part's place. */
  vira: string;
}

const temTurbo = (b: Build): boolean => !!b.turbo && b.turbo !== "none";

/** In the order in which they are mended: a carburettor swap decides what the later rules see. */
const REGRAS_REAIS: readonly Regra[] = [
  { cat: "alim", quebra: (b) => b.alim === "weber" && temTurbo(b), vira: "carb2" },
  { cat: "ic", quebra: (b) => !!b.ic && b.ic !== "none" && !temTurbo(b), vira: "none" },
  {
    cat: "aqNitro",
    quebra: (b) => !!b.aqNitro && b.aqNitro !== "nao" && (!b.nitro || b.nitro === "nao"),
    vira: "nao",
  },
  { cat: "comb", quebra: (b) => b.comb === "nitrometano" && !alimInj(b.alim), vira: "metanol" },
  { cat: "bomba", quebra: (b) => BOMBAS_INJECAO.includes(b.bomba) && !alimInj(b.alim), vira: "mec" },
];

/** Parts that no real car could run together. */
export const foraDaRealidade = (b: Build): boolean => REGRAS_REAIS.some((regra) => regra.quebra(b));

export function guardaRealidade(id: string, b: Build): void {
  const saiu: string[] = [];
  for (const { cat, quebra, vira } of REGRAS_REAIS) {
    if (!quebra(b)) continue;
    paraOEstoque(id, cat, b[cat]);
    saiu.push(`${cat}:${b[cat]}`);
    b[cat] = vira;
  }
  if (saiu.length) (S.avisosReal ??= []).push({ id, saiu });
}

/** Separate gauges of builds from before there were any. */
export function migraRelogios(b: Build): void {
  b.relTurbo ??= temTurbo(b) ? "pardal" : "nao";
  b.relLambda ??= !b.ecu || b.ecu === "none" ? "zero" : "nao";
  b.relOleo ??= "nao";
  b.relComb ??= "nao";
}

/** Takes the rear wing off a model that can't carry one. */
export function guardaAerofolio(id: string, b: Build): void {
  if (!b.asa || b.asa === "nao") return;
  paraOEstoque(id, "asa", b.asa);
  b.asa = "nao";
  (S.avisosAero ??= []).push(id);
}
