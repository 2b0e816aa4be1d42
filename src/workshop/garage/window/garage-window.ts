/*
 * Draws the garage: the cars in their slots, the free slots, the next one for sale, and the
 * selected car in full. Each draw reads the save anew, while `garFiltro` carries the chosen filter
 * and order from one draw to the next; the bar's buttons change it through `muda`, which asks for
 * a redraw. Order by power depends on sheets that may not be known yet. `calculaFichas` works
 * those out and refreshes the open garage, and that later draw can sort by them.
 */
import { type Tracao, tracaoRanking, NIVEIS } from "../../../catalogue";
import { mostraCaixa, abrir, janelaArgs, refresh, segmentado } from "../../../shell";
import { brl, ganchos, S } from "../../../core";
import { el, type Filho } from "../../../platform";
import { buildOf, temModelo, textoVagas, type Unidade, vagasGaragem } from "../../../save";
import type { ObjetivoMissao } from "../../../rules";
import { frase } from "../../../i18n";
import { botao, nota } from "../../panels/notice";
import { valorVendaCarro } from "../car-value";
import { vagasAVenda } from "../slots/buy-slot";
import { nVagas, textoExtras, vagasNivel } from "../slots/extra-slots";
import { detalheVaga } from "./car-detail";
import { calculaFichas, fichaGaragem } from "./car-sheets";
import { vagaCarro, vagaLivre, vagaTrancada } from "./slot-cards";

type Ordem = "vaga" | "cv" | "valor";

/** Which cars the garage shows, and in which order; kept for the visit. */
export const garFiltro: { tracao: Tracao | "todas"; ordem: Ordem } = { tracao: "todas", ordem: "vaga" };

interface Vaga {
  /**
   * Position in `S.owned`, counted from 1 and fixed before filtering and sorting, so a car keeps
   * its slot number wherever its card lands.
   */
  n: number;
  car: Unidade;
  tracao: Tracao;
}

const TRACOES: readonly (readonly [Tracao, string])[] = [
  ["dianteira", "Dianteira"],
  ["traseira", "Traseira"],
  ["integral", "4x4"],
];

const ORDENS: readonly (readonly [Ordem, string])[] = [
  ["vaga", "Vaga"],
  ["cv", "Potência"],
  ["valor", "Valor"],
];

/**
 * Merges the given fields: `{ ordem: "cv" }` leaves the drivetrain filter as it was.
 */
function muda(novo: Partial<typeof garFiltro>): void {
  Object.assign(garFiltro, novo);
  ganchos.somUi?.("mover");
  refresh();
}

function barra(presentes: readonly Tracao[]): HTMLElement {
  // Offers the drivetrains that the player's cars have, in the table's order. With a single kind
  // the filter is left out, as it would change nothing.
  const tracoes = TRACOES.filter(([tracao]) => presentes.includes(tracao));
  return el(
    "div",
    { class: "fila garagem-barra" },
    tracoes.length > 1 &&
      segmentado<Tracao | "todas">([["todas", "Todas"], ...tracoes], garFiltro.tracao, (tracao) => muda({ tracao })),
    el(
      "div",
      { class: "fila", role: "group", "aria-label": "Ordem" },
      el("small", { class: "mut" }, "Ordem"),
      segmentado(ORDENS, garFiltro.ordem, (ordem) => muda({ ordem })),
    ),
  );
}

/** The first car that a mission asks for and the player lacks. */
export function missaoCarroFalta(): { titulo: string; obj: ObjetivoMissao<"carro"> } | null {
  // A goal counts as open when `S.mis` has no mark at the same index and the player has no car of
  // that model. Marks and goals are paired by position, so their order must agree. Without the
  // hook the list is empty and the result is null.
  for (const { id, titulo = "", obj } of ganchos.ativas?.() ?? [])
    for (const [i, o] of obj.entries())
      if (o.tipo === "carro" && !S.mis[id]?.obj[i] && !temModelo(o.car)) return { titulo, obj: o };
  return null;
}

function avisoMissao(): Filho {
  const falta = missaoCarroFalta();
  if (!falta) return null;
  // The sentence below adds its own full stop, so one at the end of the goal's text is dropped to
  // avoid two.
  const texto = (falta.obj.txt ?? "").replace(/\.$/, "");
  return el(
    "div",
    { class: "aviso al" },
    el("span", { class: "chip al" }, "Missão"),
    el("span", { class: "linha-txt" }, `${falta.titulo}: ${texto}. Ele está na Concessionária.`),
    botao("Concessionária", () => abrir("concessionaria")),
  );
}

function resumo(): string {
  const { nivel } = S;
  const extras = textoExtras();
  const preco = vagasAVenda();
  // Sentences that don't apply become false and are filtered out. In the second, the sum comes
  // before `in`: if the levels run from 0 to 3, level 3 asks for 4, finds none, and the promise of
  // another slot is dropped.
  return [
    frase("{0}: {1} do nível{2}.", NIVEIS[nivel].nome, nVagas(vagasNivel()), extras && ` + ${extras} com 💎`),
    nivel + 1 in NIVEIS && "Cada nível novo da oficina dá mais uma vaga.",
    preco !== null && `Vaga extra: ${preco} 💎 (o preço sobe a cada vaga).`,
  ]
    .filter(Boolean)
    .join(" ");
}

/** In slot order while the sheets for another order are being worked out. */
function naOrdem(vagas: Vaga[], calculando: boolean): Vaga[] {
  const { ordem } = garFiltro;
  // Sorts in place, highest value first. The array is the one `filter` made in `renderGaragem`, so
  // the order of `S.owned`, and with it the slot numbers, stays as it is.
  if (ordem === "valor") return vagas.sort((a, b) => valorVendaCarro(b.car) - valorVendaCarro(a.car));
  if (ordem === "vaga" || calculando) return vagas;
  const cv = ({ car }: Vaga): number => fichaGaragem(car)?.cv ?? 0;
  return vagas.sort((a, b) => cv(b) - cv(a));
}

/**
 * The figure on a card follows the chosen order: value, power, or none in slot order. While sheets
 * are being worked out, cars whose sheet is known already show theirs.
 */
function dadoDaVaga(car: Unidade): string | null {
  if (garFiltro.ordem === "valor") return brl(valorVendaCarro(car));
  const ficha = garFiltro.ordem === "cv" ? fichaGaragem(car) : null;
  return ficha ? `${ficha.cv} cv` : null;
}

/** Slots without a car, and the next one that can be bought. */
function semCarro(): HTMLElement[] {
  // Taking the larger number keeps the count of free slots from going negative. With 3 cars and 5
  // slots, 4 and 5 are free and 6 is for sale; with 5 cars and 4 slots, none is free and 6 is for
  // sale.
  const total = Math.max(S.owned.length, vagasGaragem());
  const livres = Array.from({ length: total - S.owned.length }, (_, i) => vagaLivre(S.owned.length + i + 1));
  const preco = vagasAVenda();
  return preco === null ? livres : [...livres, vagaTrancada(total + 1, preco)];
}

/** The garage: the player's cars in their slots, and the chosen one in full. */
export function renderGaragem(corpo: HTMLElement): void {
  // Repairs a current car that is no longer owned before `sel` falls back on it.
  if (!S.owned.includes(S.cur)) S.cur = S.owned[0];
  const pedida = janelaArgs["sel"];
  // A requested car that isn't in the garage, or a request that isn't a string, gives way to the
  // current car.
  const sel = typeof pedida === "string" && S.owned.includes(pedida) ? pedida : S.cur;

  const todas = S.owned.map((car, i): Vaga => ({ n: i + 1, car, tracao: tracaoRanking(car, buildOf(car)) }));
  const presentes = todas.map(({ tracao }) => tracao);
  // Selling the last 4x4 while that filter is on would leave an empty list, so the filter is
  // lifted. It is set directly because `muda` would ask for a redraw in the middle of this one.
  if (garFiltro.tracao !== "todas" && !presentes.includes(garFiltro.tracao)) garFiltro.tracao = "todas";
  const mostra = todas.filter(({ tracao }) => garFiltro.tracao === "todas" || tracao === garFiltro.tracao);
  // Asks about the shown cars alone, so a filter also limits the work. A car whose calculation
  // throws gets a sheet with 0 cv in `calculaFichas`, which lets the waiting end.
  const calculando = garFiltro.ordem === "cv" && mostra.some(({ car }) => !fichaGaragem(car));
  if (calculando) calculaFichas(mostra.map(({ car }) => car));

  mostraCaixa();
  corpo.append(
    el(
      "div",
      { class: "garagem-vagas" },
      el("h3", null, `Garagem · ${textoVagas()}`),
      avisoMissao(),
      todas.length > 1 && barra(presentes),
      calculando && nota("Calculando…"),
      el(
        "div",
        { class: "vagas" },
        naOrdem(mostra, calculando).map(({ n, car }) => vagaCarro(n, car, sel, dadoDaVaga(car))),
        garFiltro.tracao === "todas" && semCarro(),
      ),
      nota(resumo()),
      el(
        "div",
        { class: "fila" },
        botao("Concessionária", () => abrir("concessionaria")),
        botao("Usados no desmanche", () => abrir("desmanche", { aba: "carros" })),
      ),
    ),
    detalheVaga(sel),
  );
}
