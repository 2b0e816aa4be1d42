/*
 * Draws what the garage keeps: loose parts with their condition and resale price, notes on spare
 * engines and wheels, and the carburettor jets. The rows carry the very objects of `S.estoque`,
 * and a sale finds its unit by that identity. Selling changes money and stock, saves, and then
 * redraws. The other buttons sell nothing: they set a workshop tab or a target in `janelaArgs` and
 * redraw.
 */
import { mostraNaOficina } from "../window/window-state";
import { fraseGiovani } from "../portraits/junkyard-owner";
import { aeroOculto, CARS, CAT_NOME, part, type Peca } from "../../catalogue";
import { el } from "../../platform";
import { S, brl } from "../../core";
import { buildOf, type ItemEstoque, motoresTidos, nomeMotor, rodasTidas, salvar, SERIE } from "../../save";
import { janelaArgs, modal, refresh } from "../../shell";
import { compativel } from "../fit";
import { fotoDaPeca } from "./part-photo";
import { filtroPecas } from "./part-filter";

/** Condition of a part as a labelled meter. */
export function medidorCond(cond: number): HTMLElement {
  // The text and the bar use the rounded figure, the colour the exact one: 79.6 reads 80% but
  // still gets "al", and 59.6 reads 60% with "pe".
  const n = Math.round(cond);
  const tom = cond >= 80 ? "ok" : cond >= 60 ? "al" : "pe";
  return el(
    "span",
    { class: "medidor-cond", title: `Condição ${n}%` },
    el("small", { class: "mut" }, "Condição"),
    el("b", { class: "num" }, `${n}%`),
    el("span", { class: `barra ${tom}` }, el("i", { style: { width: `${n}%` } })),
  );
}

/** What the junkyard pays for a loose part. */
export const valorDaPeca = ({ cat, id, cond }: ItemEstoque): number =>
  Math.round(((part(cat, id)?.preco ?? 0) * 0.4 * cond) / 100 / 10) * 10;

/** Sells that very unit. False when it has left the stock. */
export function vendePeca(item: ItemEstoque): boolean {
  // `indexOf` compares identity, so of two equal parts the right one goes, each with its own
  // condition. A copy of the item would not be found, and a unit already sold gives -1 and pays
  // nothing.
  const i = S.estoque.indexOf(item);
  if (i < 0) return false;
  // Money and stock both change before the save, so that no saved game holds the payment and the
  // part together.
  S.money += valorDaPeca(item);
  S.estoque.splice(i, 1);
  salvar();
  return true;
}

/**
 * Asks before selling. The price is 40% of the new one, scaled by condition and rounded to tens:
 * 850 at 70% makes 238, so 240. The phrase is looked up by part and day together; without one the
 * sentence ends in a full stop. Confirming redraws only if the unit was really sold.
 */
function ofereceVenda(item: ItemEstoque, { id, nome }: Peca): void {
  const valor = brl(valorDaPeca(item));
  const fala = fraseGiovani("venda", id + S.dia);
  modal(`Vender ${nome}?`, `O Giovani, do desmanche, paga ${valor}${fala ? `: “${fala}”` : "."}`, [
    { t: "Cancelar" },
    { t: "Vender", pri: true, fn: () => void (vendePeca(item) && refresh()) },
  ]);
}

/**
 * The tab is set first, because the redraw has to find it.
 */
function mostraPainel(aba: string): void {
  mostraNaOficina(aba);
  refresh();
}

/** Where the part goes, and the part itself in the list of that system. */
export function vaiAPeca(sel: string, peca: string): void {
  // Merges the two keys into the shared arguments, so whatever else stands there is kept.
  Object.assign(janelaArgs, { sel, peca });
  refresh();
}

/**
 * `p` is the catalogue entry, the same for all units of a part; `item` is the owned unit with its
 * own condition.
 */
interface Unidade {
  cat: string;
  p: Peca;
  item: ItemEstoque;
}

/**
 * `recusa` is the reason why the part doesn't fit the current car. It is shown beside the category
 * and blocks the way to the fitting place, but not the sale.
 */
function linha({ cat, p, item }: Unidade): HTMLElement {
  const recusa = compativel(S.cur, cat, p);
  return el(
    "div",
    { class: recusa ? "linha guardada nao-serve" : "linha guardada" },
    el("span", { class: "linha-ic" }, fotoDaPeca(cat, p.id, S.cur)),
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, p.nome),
      el("small", null, CAT_NOME[cat] ?? cat, recusa && ` · ${recusa}`),
    ),
    medidorCond(item.cond),
    el(
      "button",
      { class: "btn", type: "button", disabled: !!recusa, onclick: () => vaiAPeca(cat, p.id) },
      "Ver onde vai",
    ),
    el(
      "button",
      { class: "btn", type: "button", onclick: () => ofereceVenda(item, p) },
      `Vender ${brl(valorDaPeca(item))}`,
    ),
  );
}

/**
 * Engines come from `motoresTidos`, not from `S.estoque`, so they get no row with a price: this
 * names them and leads to the swap tab.
 */
function avisoMotores(): HTMLElement | null {
  const motores = motoresTidos();
  if (!motores.length) return null;
  return el(
    "div",
    { class: "aviso" },
    el("span", { class: "chip" }, `${motores.length} ${motores.length === 1 ? "motor" : "motores"}`),
    el("span", { class: "linha-txt" }, motores.map(nomeMotor).join(" · ")),
    el("button", { class: "btn", type: "button", onclick: () => mostraPainel("swap") }, "Troca de motor"),
  );
}

/** Bought wheels belong to all cars, not to the stock; but whoever has just got some looks for them here. */
function avisoRodas(): HTMLElement | null {
  // Leaves out the wheels on either axle of the current car and those that `SERIE` reports.
  // Without a `rodaL` that comparison excludes nothing, and `roda` alone decides.
  const { roda, rodaL } = buildOf(S.cur);
  const guardadas = rodasTidas().filter((id) => id !== roda && id !== rodaL && !SERIE("roda", id));
  // Ids that the catalogue doesn't know drop out here, so past the length check `rodas[0]` is a
  // real part for the button.
  const rodas = guardadas.flatMap((id) => part("roda", id) ?? []);
  if (!rodas.length) return null;
  return el(
    "div",
    { class: "aviso" },
    el("span", { class: "chip" }, "Rodas"),
    el("span", { class: "linha-txt" }, rodas.map(({ nome }) => nome).join(" · ")),
    el("button", { class: "btn", type: "button", onclick: () => vaiAPeca("roda", rodas[0].id) }, "Ver onde vai"),
  );
}

/** Without the parts that the game no longer offers or knows. */
export const estoqueVisivel = (): ItemEstoque[] =>
  S.estoque.filter(({ cat, id }) => part(cat, id) && !aeroOculto(cat, id));

/**
 * Two kinds of empty: with no units there is just a hint where to buy, but when the filter hides
 * them all its bar stays, or the player could not switch it off.
 */
function pecasGuardadas(): (HTMLElement | null)[] {
  // The `!` holds because `estoqueVisivel` has let through only units that `part` finds.
  const unidades = estoqueVisivel().map((item): Unidade => ({ cat: item.cat, p: part(item.cat, item.id)!, item }));
  if (!unidades.length) return [el("p", { class: "vazio" }, "Nada no estoque. Compre na Internet ou no desmanche.")];
  const { lista, barra } = filtroPecas("estoque", unidades, { ordena: true });
  return [
    barra,
    lista.length
      ? el("div", { class: "lista" }, lista.map(linha))
      : el(
          "p",
          { class: "vazio" },
          `Nenhuma peça do estoque serve no ${CARS[S.cur].nome}: desligue a chave para ver as outras.`,
        ),
  ];
}

const jatos = (nome: string, tamanhos: readonly number[]): HTMLElement =>
  el(
    "div",
    { class: "fila" },
    el("span", { class: "mut" }, nome),
    tamanhos.map((tamanho) => el("span", { class: "chip num" }, tamanho)),
  );

/** The garage's loose parts, and the box of carburettor jets. */
export function renderEstoque(): HTMLElement[] {
  return [
    el(
      "section",
      { class: "caixa pecas" },
      el("h3", null, "Estoque da garagem"),
      avisoMotores(),
      avisoRodas(),
      pecasGuardadas(),
    ),
    el(
      "section",
      { class: "caixa" },
      el("h3", null, "Caixinha de gicleurs"),
      jatos("Principal", S.gic.p),
      jatos("Corretor de ar", S.gic.a),
    ),
  ];
}
