/*
 * Builds the panel for setting a carburetted or diesel engine by hand, both in free drive and on
 * the roller. Controls write straight into the car's tune, and mudou then saves and tells the
 * right follower. The caller keeps the returned element and calls atualiza to bring lock, jet and
 * figures in line with the car.
 */
import { avisoDiesel, controlesDiesel } from "../../powertrain";
import { el } from "../../platform";
import { ganchos, milhar, S } from "../../core";
import { mudaCorte, salvar } from "../../save";
import { stepper } from "../../shell";
import { ESCALA, escalaCorte } from "../../sim";
import type { ContextoCarb } from "../../race";
import { dinoAposAjuste, dinoAviso } from "./operator";
import { type DinoMan, dinoMan } from "./run-record";
import { escreveSe } from "./screen-refresh";

type Painel = HTMLElement & { atualiza(): void };

/** A car whose engine can be set from here: in free drive, or on the roller. */
type Contexto = ContextoCarb | DinoMan;

/**
 * The two kinds of car are told apart by the aposAjuste callback, which decides where messages and
 * changes go.
 */
const naRua = (D: Contexto): D is ContextoCarb => "aposAjuste" in D;

const RECUSA = "Desligue o motor para abrir o carburador e girar o distribuidor.";

const aviso = (D: Contexto, texto: string): void => (naRua(D) ? D.aviso(texto) : dinoAviso(texto));

/** Keeps a change and tells whoever follows the setup. */
function mudou(D: Contexto, campo?: string, de?: number, para?: number): void {
  // Only changes on the roller that name a field count as progress; the rev limiter passes none.
  if (campo && !naRua(D)) ganchos.progresso?.("acerto", { campo, de, para, cliente: D.cliente });
  salvar();
  if (naRua(D)) D.aposAjuste();
  else dinoAposAjuste();
}

/** The engine turns: the carburettor stays closed. */
const girando = (D: Contexto): boolean => (naRua(D) ? D.ligado : !!dinoMan?.ligado);

/** Jets at hand, small to large. */
function gicleursNaMao(D: Contexto): number[] {
  const daBancada = !naRua(D) && D.cliente ? ganchos.gicleursBancada?.(S.cliente) : null;
  // The spread keeps the sort from reordering the stored jets. Comparing as numbers matters: as
  // text, 100 would come before 95.
  return [...(daBancada ?? S.gic.p)].sort((a, b) => a - b);
}

/** Quantity, advance and boost of a diesel; these can be set while it runs. */
function painelDiesel(D: Contexto): Painel {
  const leitura = el("div", null, avisoDiesel(D.id, D.b, D.t));
  const passo: typeof stepper = (nome, sub, get, set, o) =>
    stepper(
      nome,
      sub,
      get,
      (v) => {
        // Read before set, or the old value would be lost; with no value yet, the new one serves
        // as both.
        const de = get() ?? v;
        set(v);
        mudou(D, "debito", de, v);
        // The notice may be no node at all, and replaceChildren would write such a value out as
        // text, so it is filtered.
        leitura.replaceChildren(...[avisoDiesel(D.id, D.b, D.t)].filter((e) => e instanceof Node));
      },
      o,
    );
  const painel = el(
    "div",
    { class: "dino-carb", role: "group", "aria-label": "Acerto do diesel" },
    el("h3", null, "Débito, avanço e pressão"),
    controlesDiesel(D.id, D.b, D.t, passo),
    leitura,
  );
  return Object.assign(painel, { atualiza: () => {} });
}

function botaoDeJato(D: Contexto, n: number): HTMLButtonElement {
  return el(
    "button",
    {
      class: "btn num",
      type: "button",
      onclick: () => {
        // Checked at the click, since the engine may have started after the panel was built. On
        // the roller a missing run is refused too, because girando answers false for it.
        if (girando(D) || (!naRua(D) && !dinoMan)) {
          aviso(D, RECUSA);
          return;
        }
        const de = D.t.gic;
        // Pressing the fitted jet again neither saves nor reports.
        if (de === n) return;
        D.t.gic = n;
        mudou(D, "gic", de, n);
        ganchos.somUi?.("ok");
      },
    },
    n,
  );
}

/** Distributor and rev limiter, where no module has them. */
function passos(D: Contexto): { e: HTMLElement; mostra(): string }[] {
  const { t, E } = D;
  const grau = (v: number): string => `${v}°`;
  const rpm = (v: number): string => `${milhar(Math.round(v))} rpm`;
  return [
    {
      mostra: () => grau(t.ponto),
      e: stepper(
        "Distribuidor",
        "ponto inicial",
        () => t.ponto,
        (v) => {
          // A refused turn leaves t.ponto as it was. The limiter below has no such check and can
          // be moved while the engine runs.
          if (girando(D)) {
            aviso(D, RECUSA);
            return;
          }
          const de = t.ponto;
          t.ponto = v;
          mudou(D, "ponto", de, v);
        },
        { ...ESCALA.ponto, fmt: grau },
      ),
    },
    {
      mostra: () => rpm(t.limiter),
      e: stepper(
        "Corte de giro",
        "limitador",
        () => t.limiter,
        (v) => {
          mudaCorte(t, v);
          mudou(D);
        },
        { ...escalaCorte(E), fmt: rpm },
      ),
    },
  ];
}

/** Jets, distributor and limiter of a carburetted engine, or the settings of a diesel; null with injection. */
export function painelCarbDino(D: Contexto): Painel | null {
  const { E } = D;
  if (E.diesel) return painelDiesel(D);
  if (E.injecao) return null;
  const comModulo = E.ecu !== "none";
  const jatos = gicleursNaMao(D).map((n) => ({ n, bt: botaoDeJato(D, n) }));
  // With a module the panel offers jets only, as timing and limiter are set there.
  const ajustes = comModulo ? [] : passos(D);
  const nota = el("p", { class: "mut" });
  const painel = el(
    "div",
    { class: "dino-carb", role: "group", "aria-label": "Carburador e distribuidor" },
    el("h3", null, comModulo ? "Carburador (o ponto é do módulo)" : "Carburador e distribuidor"),
    nota,
    el("small", null, `Gicleur principal (caixinha${!naRua(D) && D.cliente ? " do Vorara" : ""})`),
    el(
      "div",
      { class: "jatos" },
      jatos.map(({ bt }) => bt),
    ),
    ajustes.map(({ e }) => e),
  );
  const atualiza = (): void => {
    const gira = girando(D);
    painel.classList.toggle("preso", gira);
    escreveSe(
      nota,
      gira ? "Motor girando: desligue para trocar o gicleur e girar o distribuidor." : "Motor desligado: pode mexer.",
    );
    for (const { n, bt } of jatos) {
      const posto = String(n === D.t.gic);
      // Written only on a real change, so repeated refreshes leave the page alone.
      if (bt.getAttribute("aria-pressed") !== posto) bt.setAttribute("aria-pressed", posto);
    }
    for (const { e, mostra } of ajustes) {
      const visor = e.querySelector("output");
      if (visor) escreveSe(visor, mostra());
    }
  };
  // Fills the note, which is created empty, and marks the fitted jet before the panel is first
  // shown.
  atualiza();
  return Object.assign(painel, { atualiza });
}
