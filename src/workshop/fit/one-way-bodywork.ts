/*
 * Refuses bodywork and chassis changes that would undo cutting and welding, or that lack what the
 * chassis is built on. bloqueioEstrutura turns the request into a Pergunta and runs it through
 * REGRAS, where each rule gives a sentence to refuse or a false value to pass. The rules look both
 * ways: some hold back a chassis until its parts are there, others keep those parts from leaving
 * afterwards.
 */
import { CARS, ehProMod, ehTubular, ORDEM_OBRA, pneusTracao } from "../../catalogue";
import type { Build } from "../../core";
import { suspRProMod } from "../../save";
import { type PecaPedida, type Pergunta, pecasDe, pergunta, primeiraRecusa, type Regra } from "./fit-question";

/**
 * Keyed by category. Each category in ORDEM_OBRA needs its sentence here, because voltaAtras
 * returns this entry as the refusal.
 */
const SEM_VOLTA: Readonly<Record<string, string>> = {
  caixaAr: "Caixa de ar recortada não volta a ser original.",
  lata: "Lata cortada não volta a ser original.",
  chassi: "Obra de chassi não se desfaz: o que foi cortado e soldado não volta.",
};

export const tracaoTraseira = (id: string): boolean => CARS[id]?.kind === "rwd";

function voltaAtras({ cat, p, b }: Pergunta): string | false {
  // An own-property test, so that only categories with a fixed order of stages go on to the
  // comparison.
  if (!Object.hasOwn(ORDEM_OBRA, cat)) return false;
  const ordem = ORDEM_OBRA[cat];
  // Stages may only move up. With stage 2 fitted, stage 1 is refused (1 < 2) and stage 2 again
  // passes; an unset category counts as the first stage. An id outside the order has index -1 and
  // is refused too.
  return ordem.indexOf(p.id) < ordem.indexOf(pecasDe(b)[cat] || ordem[0]) && SEM_VOLTA[cat];
}

/** What the tubular chassis and the package built on it ask for. */
function faltaParaOChassi({ id, cat, p, b }: Pergunta): string | false {
  // The checks go from the base upwards and name the first thing missing. doChassi in the
  // prerequisites walks the same order, so the two must be changed together.
  if (cat !== "chassi" || (p.id !== "tubular" && p.id !== "promod")) return false;
  if (b.caixaAr !== "tubs") return "O chassi tubular pede a caixa de ar com tubs.";
  if (p.id === "tubular") return false;
  if (!ehTubular(b)) return "O ProMod é montado em cima do chassi tubular.";
  if (b.suspF !== "regulavel") return "O ProMod leva o coilover na frente.";
  if (b.suspR !== suspRProMod(id))
    return tracaoTraseira(id)
      ? "O ProMod de tração traseira leva os 4 links atrás."
      : "O ProMod leva o coilover atrás.";
  // One driven tyre that is not slick is enough to refuse.
  return pneusTracao(b).some((pneu) => pneu !== "slick") && "O ProMod anda de slick.";
}

/** What can no longer be taken out of the package. */
function presoAoProMod({ id, cat, p, b }: Pergunta): string | false {
  // The counterpart of faltaParaOChassi: what ProMod asked for at fitting has to stay while it is
  // fitted.
  if (!ehProMod(b)) return false;
  if (cat === "fibra" && p.id !== "frente") return "No ProMod a carroceria inteira é de fibra.";
  if (cat === "suspF" && p.id !== "regulavel")
    return "O ProMod usa o coilover na frente. O chassi ProMod não se desfaz.";
  if (cat === "suspR" && p.id !== suspRProMod(id))
    return tracaoTraseira(id)
      ? "O ProMod usa os 4 links. O chassi ProMod não se desfaz."
      : "O ProMod usa o coilover atrás. O chassi ProMod não se desfaz.";
  return cat === "pneu" && p.id !== "slick" && "O ProMod anda de slick. O chassi ProMod não se desfaz.";
}

const REGRAS: readonly Regra[] = [
  voltaAtras,
  faltaParaOChassi,
  ({ cat, p, b }) => cat === "gaiola" && p.id !== "b" && ehTubular(b) && "A gaiola B faz parte do chassi tubular.",
  presoAoProMod,
];

/** Bodywork is cut and welded once: what it refuses, or null. */
export const bloqueioEstrutura = (id: string, cat: string, peca: PecaPedida, b: Build): string | null =>
  primeiraRecusa(REGRAS, pergunta(id, cat, peca, b));
