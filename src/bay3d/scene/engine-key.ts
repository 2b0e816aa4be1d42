/*
 * Joins a car's id, its art family, a fixed list of build fields and the computed condition of the
 * bay into one string. The engine pictures are cached under it, so a build field that changes the
 * drawing but is not in the list would bring back an outdated picture.
 */
import type { Build } from "../../core";
import { estadoCofre3 } from "../bay/bay-state";
import { nivelAgua3 } from "../bay/cooling";
import { famArte } from "../engines/family/family-rules";
import { estadoCorreia3 } from "../engines/hardware/belt-condition";

/** Everything of a build that changes the picture of its engine or bay. */
const CAMPOS = [
  "bloco",
  "cabecote",
  "tampa",
  "polias",
  "alim",
  "coletor",
  "bicos",
  "ign",
  "turbo",
  "ic",
  "coletorEsc",
  "comando",
  "paint",
  "corFlauta",
  "corPolia",
  "corTampa",
  "corCabo",
  "nitro",
  "comb",
  "bomba",
  "modDiesel",
  "aguaMet",
  "radiador",
  "ventoinha",
  "liquido",
  "mangueiras",
  "corMangueira",
  "bombaAgua",
  "carter",
  "radOleo",
  "respiro",
  "correia",
  "lata",
  "press",
  "pressCor",
  "luvaCor",
  "pressCaminho",
  "ampIgn",
  "caixa",
] as const satisfies readonly (keyof Build)[];

/** What an engine's picture is kept under. */
export function chaveMotor(id: string, b: Build): string {
  const { estourada, quebrado } = estadoCofre3(id, b);
  const estado = `|n${nivelAgua3(id, b)}|c${estadoCorreia3(id, b)}${estourada ? "E" : ""}${quebrado ? "Q" : ""}`;
  const falta = b.falta?.length ? "|sem:" + b.falta.join(",") : "";
  // An empty or unset field still keeps its place between the bars, so a value can't pass for that
  // of its neighbour.
  return [id, famArte(id, b), ...CAMPOS.map((c) => b[c] || "")].join("|") + estado + falta;
}
