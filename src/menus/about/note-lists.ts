import { txtCarros } from "../../catalogue";
import { el } from "../../platform";
import type { Grupo, NotaDaVersao } from "./versions/record";

const lista = (itens: readonly string[]): HTMLElement =>
  el(
    "ul",
    { class: "sobre-lista" },
    itens.map((item) => el("li", null, txtCarros(item))),
  );

/** Topics with their notes, or the notes alone. */
export const notasDe = ({ grupos, itens = [] }: { grupos?: readonly Grupo[]; itens?: readonly string[] }) =>
  grupos ? grupos.map((g) => el("section", null, g.tit && el("h4", null, g.tit), lista(g.itens))) : [lista(itens)];

/** Version, and the day on which it came out. */
export const topoDaNota = ({ v, data }: NotaDaVersao, marca: string | false): HTMLElement =>
  el(
    "span",
    { class: "fila sobre-versao" },
    el("b", null, v, marca),
    el("span", { class: "espaco" }),
    data && el("span", { class: "chip" }, data),
  );
