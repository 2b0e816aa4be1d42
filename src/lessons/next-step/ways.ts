import { viajar, type PassoGuia } from "../../city";
import { abrir, janela, janelaArgs, local, type Lugar } from "../../shell";
import { el } from "../../platform";
import { S } from "../../core";
import { poeEcuPag, type Onde } from "../../dyno";
import { salvar } from "../../save";
import { mostraNaOficina, poeCarrinhoAberto } from "../../workshop";

/** What a builder adds to a step; an empty one changes nothing. */
export type Entrada = Partial<PassoGuia>;

/** Pressed elsewhere it takes the player there; pressed there it acts. */
export const vaiPara =
  (lugar: Lugar | null, faz: () => void): (() => void) =>
  () => {
    if (lugar && lugar !== local) viajar(lugar);
    else faz();
  };

/** What a step leads to the shop for: there it stands on one page, with its prices. */
export interface Compras {
  /** As "category:part"; they carry the mentor's seal. */
  pecas: readonly string[];
  /** Title of that page, when the shop's own won't do. */
  para?: string;
}

/** The parts shop, at a category or with its cart open. */
export function abreLoja({ carrinho, ...args }: Partial<Compras> & { cat?: string; carrinho?: boolean } = {}): void {
  poeCarrinhoAberto(!!carrinho);
  abrir("internet", args);
}

/** The parts for which the next step led to the shop. */
export const pecasDoPasso = (): readonly string[] => {
  const { pecas } = janelaArgs;
  return janela === "internet" && Array.isArray(pecas) ? pecas : [];
};

/** Opens a screen on the customer's car, or on the player's, where something is put right. */
export function abrirNoCarro(cliente: boolean, janela: string, onde?: Onde | null): void {
  S.bancada = cliente && S.cliente ? "cliente" : "meu";
  salvar();
  if (janela === "internet") {
    abreLoja(onde?.j === "internet" ? { cat: onde.cat } : {});
    return;
  }
  if (onde?.j === "modulo") poeEcuPag(onde.pag);
  // The car itself, also when the window was left at the garage's shelves.
  if (janela === "oficina") mostraNaOficina("pecas");
  const { sel, peca, ajuste } = onde?.j === "oficina" ? onde : {};
  abrir(janela, sel ? { sel, peca, ajuste } : {});
}

/** The way to where something is set. */
export function irMexer(onde: Onde, cliente = false): Entrada {
  if (onde.j === "internet") return irLoja({ cat: onde.cat });
  const lugar: Lugar = cliente || local === "oficina" ? "oficina" : "garagem";
  return {
    local: lugar,
    obj: lugar === "oficina" ? "rolos" : onde.j === "modulo" ? "note" : "carro",
    fn: vaiPara(lugar, () => abrirNoCarro(cliente, onde.j, onde)),
  };
}

export const irLoja = (o?: Parameters<typeof abreLoja>[0]): Entrada => ({
  local: "garagem",
  obj: "pc",
  fn: vaiPara("garagem", () => abreLoja(o)),
});

/** The way to the dyno. */
export const irDyno = (cliente = false): Entrada => ({
  local: "oficina",
  obj: "tela",
  fn: vaiPara("oficina", () => abrirNoCarro(cliente, "dyno")),
});

/** How far a job has come: done, current and open steps. */
export const barraPassos = ([i, n]: readonly [passo: number, total: number]): HTMLElement =>
  el(
    "span",
    { class: "barra-passos", role: "img", "aria-label": `Passo ${i + 1} de ${n}` },
    Array.from({ length: n }, (_, k) => el("i", { class: k < i ? "feito" : k === i ? "atual" : "" })),
    el("b", { class: "num" }, `${i + 1}/${n}`),
  );
