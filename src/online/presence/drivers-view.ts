/*
 * Draws the block of online drivers in the race tab and refreshes it in place. The entries live in
 * `PL`, which `carregarPilotos` fills; each becomes a row with name, best time, situation and a
 * way to challenge. `carrega` redraws `#onl-pilotos` before and after a read, and leaves the
 * checkbox above it untouched. Place and series of a challenge come from `RC`.
 */
import { fmt3, ganchos, S } from "../../core";
import { $, el, type Filho, fill } from "../../platform";
import { guardaFoco, semDedo } from "../../shell";
import { impedeCorrer } from "../../workshop";
import { ESTADO } from "../account/cloud-state";
import { RC } from "../race_tab/open-rooms";
import { quemE } from "../rankings/who";
import { difEt, meuEt, nomeCarro, temJogo } from "../window/drivers-times";
import { bt } from "../window/pieces";
import { aceitaDesafios, poeAceitaDesafios } from "./accepts";
import { carregarPilotos, type Piloto, PL } from "./drivers";
import { pulso } from "./pulse";
import { SITUACOES } from "./situation";

/**
 * The race hook must exist and be idle, no room may be open, and the current car must be fit to
 * race. This is worked out while drawing, so a button keeps its state until the next redraw.
 */
const podeDesafiar = (): boolean => {
  const { RachaOnline, SalaOnline } = ganchos;
  const livre = !!RachaOnline && !RachaOnline.st && !RachaOnline.ocupado && !SalaOnline?.st;
  return livre && temJogo() && !impedeCorrer(S.cur);
};

function desafio(p: Piloto): HTMLElement {
  // `desafios` is already false for a driver without a known car, so this check covers that case
  // too. Somebody who isn't free gets no reason here, as the chip beside it tells the situation.
  if (p.sit !== "livre" || !p.desafios) {
    const motivo = p.sit !== "livre" ? "" : p.carro ? "não recebe desafios" : "sem carro";
    return el("small", { class: "mut onl-nao" }, motivo);
  }
  const onde = `Racha na ${RC.local}, ${RC.serie === 3 ? "melhor de 3" : "uma passada"}`;
  return bt("Desafiar", () => ganchos.RachaOnline?.desafiar(p, RC.local, RC.serie), {
    title: onde,
    off: !podeDesafiar(),
  });
}

function linhaDoPiloto(p: Piloto): HTMLElement {
  const et = p.et[RC.local];
  const sobre = [p.carro && nomeCarro(p.carro), p.nivel && `nível ${p.nivel}`].filter(Boolean).join(" · ");
  const { rotulo, tom } = SITUACOES[p.sit];
  return el(
    "div",
    { class: p.sit === "livre" ? "linha onl-piloto" : "linha onl-piloto longe" },
    el("div", { class: "linha-txt" }, quemE({ ...p, user_id: p.id }), el("small", null, sobre || "—")),
    el(
      "div",
      { class: "onl-tempo" },
      et === null ? el("span", { class: "mut" }, "sem tempo") : el("b", { class: "num" }, `${fmt3(et)} s`),
      difEt(et, meuEt(RC.local)),
    ),
    el("span", { class: `chip ${tom}` }, rotulo),
    desafio(p),
  );
}

function listaPilotos(): Filho {
  // This holds only until the first answer. `pronta` stays true when a later read fails, so the
  // old list remains on the screen instead of the error text.
  if (!PL.pronta)
    return el(
      "p",
      { class: "mut" },
      PL.erro.falhou ? "Não deu para carregar a lista agora. Toque em Atualizar." : "Conectando…",
    );
  if (!PL.lista.length)
    return el("p", { class: "mut" }, "Só você por aqui agora. Quem abrir o Online aparece nesta lista.");
  return PL.lista.map(linhaDoPiloto);
}

async function carrega(mais: boolean): Promise<void> {
  // The promise is kept and not awaited yet: `carregarPilotos` runs up to its request and sets
  // `PL.indo`, so the first redraw already shows the buttons switched off. The second one brings
  // the new entries and switches them on again.
  const vem = carregarPilotos(mais);
  atualizaPilotos();
  await vem;
  atualizaPilotos();
}

/** The first page again. */
export const renovaPilotos = (): Promise<void> => carrega(false);

function pePilotos(): Filho {
  if (!ESTADO.usuario) return null;
  return [
    PL.mais && bt("Mais pilotos", () => void carrega(true), { off: PL.indo }),
    bt(
      "Atualizar",
      () => {
        void pulso(true);
        void renovaPilotos();
      },
      { off: PL.indo, cls: "onl-fim" },
    ),
  ];
}

/** Fills list and footer where they stand: nothing else of the tab moves. */
function atualizaPilotos(): void {
  semDedo(() => {
    const bloco = $("#onl-pilotos");
    if (!bloco) return;
    // The focus is noted before `fill` replaces the nodes and given back after it; the other way
    // round, the focused button would already be gone.
    const devolveFoco = guardaFoco(bloco);
    fill(bloco, miolo());
    devolveFoco();
  });
}

const miolo = (): Filho => [
  el("div", { class: "lista" }, listaPilotos()),
  el("div", { class: "fila onl-pilotos-pe" }, pePilotos()),
];

const recebe = (): HTMLElement => {
  const caixa = el("input", {
    type: "checkbox",
    checked: aceitaDesafios(),
    onchange: () => {
      poeAceitaDesafios(caixa.checked);
      void pulso(true);
    },
  });
  return el("label", { class: "marca" }, caixa, el("span", null, "Receber desafios"));
};

export const blocoDosPilotos = (): Filho => [
  el("h3", null, "Pilotos online"),
  recebe(),
  el("div", { id: "onl-pilotos" }, miolo()),
];
