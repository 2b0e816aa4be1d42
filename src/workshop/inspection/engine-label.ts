/*
 * Puts a car's engine into one line of text: family, cylinders, valve total and how the air gets
 * in. The visible text is joined at the end from two private helpers and the catalogue's family
 * label, all asked with the same id and build. A build without an engine gets a fixed text before
 * any of these is looked up.
 */
import type { Build } from "../../core";
import { type Admissao, admissaoDe } from "../../art";
import { famDe, motorDo, rotuloFamilia, valvDoCabecote } from "../../catalogue";
import { tr } from "../../i18n";
import { engineSpec } from "../../sim";

const ADMISSAO: Readonly<Record<Admissao, string>> = {
  carb: "carburado",
  mufla: "turbo carburado (mufla)",
  inj: "injetado",
  itb: "borboletas individuais",
  plenum: "injetado, plenum",
  plenum_turbo: "turbo injetado, plenum",
  cruzado: "injetado, coletor por cima da tampa",
  cruzado_turbo: "turbo injetado, coletor por cima da tampa",
};

/** How the air gets in, and what pushes it. */
function admissao(id: string, b: Build): string {
  const { turbo } = engineSpec(id, b);
  const doDiesel = turbo && !turbo.mec ? "turbo com injeção direta" : "injeção direta";
  const texto = motorDo(id, b).diesel ? doDiesel : ADMISSAO[admissaoDe(b)[0]];
  if (turbo?.mec) {
    // A mechanical compressor borrows the turbo wording without its turbo parts: "turbo carburado
    // (mufla)" ends as "carburado com blower".
    const semTurbo = texto.replace(/^turbo /, "").replace(" (mufla)", "");
    return turbo.tipo === "blower" ? `${semTurbo} com blower` : `${semTurbo} com compressor centrífugo`;
  }
  if (turbo?.bi) return texto.replace(/^turbo/, "bi-turbo");
  return turbo?.comp ? texto.replace(/^turbo/, "compound") : texto;
}

function valvulas(id: string, b: Build): number {
  const familia = motorDo(id, b);
  // Outside this family the value is false, so the family's own valve count is used.
  const doCabecote = famDe(id, b) === "ap" && valvDoCabecote(b.cabecote);
  return (doCabecote || familia.valv) * familia.cil;
}

/** The engine in one line: "AP 2.0 · 4 cil. 16V · turbo injetado, plenum". */
export function rotuloMotor(id: string, b: Build): string {
  if (b.falta?.includes("motor")) return "Sem motor";
  const { cil, layout } = motorDo(id, b);
  // Drops the valve count from the family label, or it would stand in the line twice.
  const familia = rotuloFamilia(id, b).replace(/ (16|20)V$/, "");
  const cabecote = layout === "v" ? "" : ` ${valvulas(id, b)}V`;
  const fluxo = famDe(id, b) === "ap" && b.cabecote === "x8" ? tr(" de fluxo cruzado") : "";
  return `${familia} · ${cil} cil.${cabecote}${fluxo} · ${admissao(id, b)}`;
}
