import { aeroOculto, CAT_NOME } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { S } from "../../core";
import { type CarroDaBancada, condDe, motoresTidos } from "../../save";
import { pecasDe } from "../fit";
import { faltaNoCarro } from "../garage/missing-items";
import { mostraOCarro } from "../icons/part-icon";
import { fotoDaPeca, pedeIcone } from "../shop/part-photo";
import { gavetaOf, mostraPane, mostraSistema } from "./navigation";
import { type AbaOf, titulosDosGrupos } from "./systems";
import { ofAba, ofSel, type PaneOficina } from "./window-state";

/** Under this a part counts as worn, %. */
const GASTA = 40;

type AbaCheia = AbaOf & { cats: string[] };

/** Marks that tell without colour too: "!" for what needs care, a square for what waits in the stock. */
const marca = (tom: "pe" | "ok", titulo: string): HTMLElement =>
  el("i", { class: `ofx-marca ${tom}`, title: titulo, role: "img", "aria-label": titulo }, tom === "pe" && "!");

/** The groups of systems, and the garage. */
export function abasDaOficina(abas: readonly AbaCheia[], atual: string, deitada: boolean): HTMLElement {
  const aba = (id: string, nome: string, fn: () => void): HTMLElement =>
    el("button", { type: "button", role: "tab", "aria-selected": String(id === atual), onclick: fn }, nome);
  return el(
    "div",
    { class: "abas ofx-abas", role: "tablist", "aria-label": "Grupos de peças" },
    abas.map(({ id, nome, curto, cats }) =>
      aba(id, (deitada && curto) || nome, () => {
        const fica = ofSel !== null && cats.includes(ofSel);
        // On the phone a group opens its drawer, and closes it again.
        mostraSistema(fica ? ofSel! : cats[0], deitada && !(gavetaOf && id === atual));
      }),
    ),
    aba("garagem", "Garagem", () => {
      if (atual !== "garagem") mostraPane("estoque");
    }),
  );
}

function estadoDaPeca({ id, cliente }: CarroDaBancada, cat: string): Filho {
  if (cliente) return null;
  if (condDe(id, cat) < GASTA) return marca("pe", "Peça gasta");
  return S.estoque.some((item) => item.cat === cat) && marca("ok", "Tem peça no estoque");
}

const chip = (sel: boolean, fn: () => void, ...filhos: Filho[]): HTMLElement =>
  el("button", { type: "button", class: "ofx-sistema", "aria-pressed": String(sel), onclick: fn }, filhos);

/** Some icons are drawn on the spot: what one frame has no time for comes with the next. */
function iconeDoSistema({ id, b }: CarroDaBancada, cat: string): HTMLElement {
  const lugar = el("span", { class: "ofx-ic" });
  const peca = pecasDe(b)[cat] ?? "";
  if (mostraOCarro(cat)) {
    lugar.append(fotoDaPeca(cat, peca, id));
    return lugar;
  }
  pedeIcone(cat, peca, id, (foto) => {
    if (foto) lugar.append(el("img", { src: foto, alt: "" }));
  });
  return lugar;
}

/** The systems of a tab under the headings of their groups, each with the part that is fitted. */
export function chipsDeSistemas(c: CarroDaBancada, cats: readonly string[]): HTMLElement[] {
  const titulos = titulosDosGrupos(cats);
  return cats.flatMap((cat) => {
    const sistema = chip(
      ofAba === "pecas" && cat === ofSel,
      () => mostraSistema(cat),
      iconeDoSistema(c, cat),
      el("span", { class: "ofx-nome" }, CAT_NOME[cat]),
      estadoDaPeca(c, cat),
    );
    const titulo = titulos.get(cat);
    return titulo ? [el("h3", { class: "ofx-grupo" }, titulo), sistema] : [sistema];
  });
}

/** What the garage tab leads to. */
export function chipsDaGaragem({ id, cliente }: CarroDaBancada): HTMLElement[] {
  const pane = (aba: PaneOficina, ...filhos: Filho[]): HTMLElement =>
    chip(ofAba === aba, () => mostraPane(aba), el("span", { class: "ofx-nome" }, filhos[0]), filhos.slice(1));
  const noEstoque = S.estoque.filter((item) => !aeroOculto(item.cat, item.id)).length;
  const falta = cliente ? [] : faltaNoCarro(id);
  return [
    pane("estoque", `Estoque (${noEstoque})`),
    !cliente &&
      pane("swap", `Troca de motor (${motoresTidos().length})`, falta.includes("motor") && marca("pe", "Sem motor")),
    falta.length > 0 && pane("montar", "Montar o carro", marca("pe", "Faltam peças")),
    !cliente && pane("cats", "Vistoria das categorias"),
  ].filter((chip) => chip instanceof HTMLElement);
}

/** Scrolls an area by as little as brings one of its elements wholly into view. */
export function mostraNaArea(area: HTMLElement, alvo: Element | null): void {
  if (!alvo) return;
  const [a, z] = [area.getBoundingClientRect(), alvo.getBoundingClientRect()];
  area.scrollTop += Math.min(0, z.top - a.top) || Math.max(0, z.bottom - a.bottom);
  area.scrollLeft += Math.min(0, z.left - a.left) || Math.max(0, z.right - a.right);
}
