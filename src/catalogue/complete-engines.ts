import type { Build } from "../core/records";
import { BLOCOS } from "./blocks";
import { valvDoCabecote } from "./car-kind";
import { CARS } from "./car-models";
import { MOTORES } from "./engine-families";
import { famDe } from "./engine-of-car";

/** Part categories that leave a car with its engine and come in with the next one. */
export const CATS_DO_MOTOR = ["bloco", "cabecote", "internos", "comando", "tampa", "polias", "coletor", "correia"];

/** The car takes engines of that family: its own, or one with an adaptation kit. */
export const podeReceber = (car: string, fam: string): boolean =>
  !!CARS[car] && (CARS[car].motor === fam || CARS[car].swaps.includes(fam));

/** What follows the displacement in the name of an engine. */
const DEPOIS_DA_LITRAGEM: Record<string, string> = {
  c20xe: " 16V",
  boxer: " a ar",
  fam1: " carb.",
  s250: " 6 cil.",
  ea888: " turbo",
  ea211: " turbo 3 cil.",
  c16: " 16V",
  mod5: " 5 cil.",
  tc16: " 16V",
};

/** First word of the label, where it is not the family's name. */
const NOME_NO_ROTULO: Record<string, string> = { boxer: "Boxer", fam1: "Família II" };

/** How an engine is named wherever the player meets it: "AP 2.0 16V". */
export function rotuloMotorDe(fam: string, bloco?: string | null, cabecote?: string | null): string {
  if (!Object.hasOwn(MOTORES, fam)) fam = "ap";
  const familia = MOTORES[fam];
  const qual = bloco && familia.blocos.includes(bloco) ? bloco : familia.blocoPadrao;
  const inicio = `${NOME_NO_ROTULO[fam] ?? familia.nome} ${BLOCOS[qual]?.vd.toFixed(1) ?? ""}`;
  if (familia.diesel) return inicio + " diesel" + (familia.layout === "v" ? " V6" : "");
  const valv = valvDoCabecote(cabecote);
  if (fam === "ap") return inicio + (valv ? ` ${4 * valv}V` : "");
  return inicio + (DEPOIS_DA_LITRAGEM[fam] ?? "");
}

export const rotuloFamilia = (id: string, b: Partial<Build>): string =>
  rotuloMotorDe(famDe(id, b), b.bloco, b.cabecote);
