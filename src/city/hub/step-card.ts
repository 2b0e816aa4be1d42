import { temCorreia } from "../../sim";
import { buildOf, tuneOf, condDe, maisGasta, mapaDesatualizado, riscoInicial } from "../../save";
import { ganchos, linha, S } from "../../core";
import { el } from "../../platform";
import { protege, local } from "../../shell";
import { tr } from "../../i18n";
import type { PassoGuia } from "./step";
import { ONDE } from "./places";

/** A part below this condition is worth a warning. */
const GASTO = 35;
/** So is an engine that starts a race with more risk than this, %. */
const RISCO = 30;

/** What stands beside the engine itself, and wears with it. */
const AO_LADO: Readonly<Record<string, string>> = {
  alim: "Alimentação gasta: faça a revisão",
  turbo: "Turbo gasto: faça a revisão",
  bomba: "Bomba de combustível gasta: faça a revisão",
};

/** What the current car needs, in the order of the card. */
export function avisosDoCarro(): string[] {
  const id = S.cur;
  const b = buildOf(id);
  const temMotor = !b.falta?.includes("motor");
  const gasto = (sistema: string): boolean => condDe(id, sistema) < GASTO;
  const avisos: [boolean, string][] = [
    [mapaDesatualizado(id, b, tuneOf(id)), "Mapa de injeção desatualizado"],
    [gasto("pneu"), "Pneu gasto"],
    [gasto("emb"), "Embreagem gasta"],
    [temCorreia(id, b) && gasto("correia"), "Correia dentada gasta"],
    [temMotor && riscoInicial(id) > RISCO, linha(AO_LADO, maisGasta(id)) ?? "Motor gasto: faça a revisão"],
  ];
  return avisos.filter(([vale]) => vale).map(([, texto]) => texto);
}

/** More letters than this would grow over what the step's arrow points at. */
const LONGO = 100;

export function cartaoDoPasso(pp: PassoGuia): HTMLElement {
  const aqui = pp.local === local;
  const onde = ONDE[pp.local];
  const avisos = protege("hub: avisos do carro", avisosDoCarro) ?? [];
  return el(
    "button",
    {
      class: pp.txt.length > LONGO ? "passo px alto painel longo" : "passo px alto painel",
      type: "button",
      onclick: () => ganchos.irAoPasso?.(pp),
    },
    el("small", { class: "passo-tit" }, "Próximo passo · " + pp.titulo),
    el("b", null, pp.txt),
    pp.prog && protege("hub: passos", () => ganchos.barraPassos?.(pp.prog!)),
    el(
      "span",
      { class: "passo-onde" },
      el("span", null, onde ? `${tr(aqui ? "Aqui" : "Vá")} ${tr(onde)}` : ""),
      el("span", { class: "passo-vai" }, aqui ? "FAZER ▶" : "IR ▶"),
    ),
    avisos.length > 0 && el("small", { class: "passo-avisos" }, "⚠ " + avisos.join(" · ")),
  );
}
