/*
 * Lists the pumps or injectors that fit the customer's car on the bench, and fits the one the
 * player picks. The list is built from the car it is given, but a click works on S.cliente as it
 * stands at that moment. The swap is saved before the toast and the refresh, which brings the
 * screen up to date with the new part.
 */
import { alimInj, capBomba, part, PARTS, type PecaBicos, type PecaBomba, pecaDesligada } from "../../catalogue";
import { el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { deQuem } from "../../characters";
import { type CarroDaBancada, salvar } from "../../save";
import { refresh, toast } from "../../shell";
import { engineSpec } from "../../sim";
import { aplicaPeca, compativel, iconeParte, naComb, pecasDe } from "../../workshop";
import { capBicosCv } from "../../dyno";
import { frase } from "../../i18n";

type CatDoCliente = "bomba" | "bicos";

const TITULO: Readonly<Record<CatDoCliente, string>> = {
  bicos: "Trocar os bicos do cliente",
  bomba: "Trocar a bomba do cliente",
};

/** Fits a part to the customer's car, at the customer's cost. */
export function trocaPecaCliente(cat: string, id: string): void {
  const c = S.cliente;
  if (!c) return;
  aplicaPeca(c.car, c.b, c.t, cat, id, { simula: true });
  // Cleared before salvar, so that the saved job does not keep an ok that was set with the old
  // part.
  c.ok = false;
  salvar();
  // Read after aplicaPeca, so the message follows the build with the new part in it.
  const fim = engineSpec(c.car, c.b).injecao ? ": o módulo refez o mapa." : ".";
  toast(frase("{0} no carro {1}{2}", part(cat, id)?.nome ?? id, deQuem(c.nome), fim), "ok");
  ganchos.somUi?.("ok");
  refresh();
}

function linha(c: CarroDaBancada, cat: CatDoCliente, p: PecaBomba | PecaBicos): HTMLElement {
  const E = engineSpec(c.id, c.b);
  // The casts hold because cat and p come from the same PARTS[cat]. A pump's figure is divided by
  // the fuel's multiplier: 300 at a multiplier of 1.5 shows as 200 cv.
  const cv =
    cat === "bicos" ? capBicosCv(E, p as PecaBicos) : Math.round(capBomba(p as PecaBomba, E.cil) / E.fuel.mult);
  const foto = iconeParte(cat, p.id, c.id);
  return el(
    "div",
    { class: "linha" },
    el("span", { class: "linha-ic" }, foto && el("img", { src: foto, alt: "" })),
    el("span", { class: "linha-txt" }, el("b", null, p.nome), el("small", null, `≈ ${cv} cv ${naComb(E)}`)),
    pecasDe(c.b)[cat] === p.id
      ? el("span", { class: "chip ok" }, "Instalada")
      : el(
          "button",
          { class: "btn", type: "button", onclick: () => trocaPecaCliente(cat, p.id) },
          p.preco ? `Trocar · ${brl(p.preco)} do cliente` : "Voltar à de série",
        ),
  );
}

/** Pumps and injectors that the customer pays for; null for everything else. */
export function pecasCliente(c: CarroDaBancada, cat: string): HTMLElement | null {
  // S.cliente is checked as well as the car, because the buttons act on it. Pumps pass with any
  // feed, injectors only with one that alimInj accepts.
  if (!c.cliente || !S.cliente || (cat !== "bomba" && (cat !== "bicos" || !alimInj(c.b.alim)))) return null;
  // The filter below drops a part as soon as compativel returns something truthy, so that result
  // means "does not fit".
  const pecas: readonly (PecaBomba | PecaBicos)[] = PARTS[cat];
  return el(
    "section",
    { class: "caixa pecas-cliente" },
    el("h3", null, TITULO[cat]),
    el("p", { class: "mut" }, "Peça no carro de cliente, quem paga é ele: escolha e o Vorara instala."),
    pecas
      .filter((p) => !p.oculto && !pecaDesligada(cat, p.id) && !compativel(c.id, cat, p, c.b))
      .map((p) => linha(c, cat, p)),
  );
}
