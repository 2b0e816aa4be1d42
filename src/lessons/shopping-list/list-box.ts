import { CAT_NOME, NIVEIS, part, type Peca } from "../../catalogue";
import { $, el, type Filho } from "../../platform";
import { brl, ganchos, S } from "../../core";
import { liberadaNv } from "../../save";
import { fotoDoRosto } from "../../characters";
import { abrir, refresh } from "../../shell";
import { missaoPrincipal } from "../../story";
import {
  abreCarrinho,
  addCarrinho,
  carrinhoAberto,
  custoMotoboy,
  FRETE,
  ganhoLoja,
  iconeParte,
  irPara,
  lojaCat,
  motoboyPedido,
  pedidosChamam,
  textoGanho,
} from "../../workshop";
import { maiuscula } from "../../i18n";
import { pedidoCom } from "../next-step/part-step";
import { abrirNoCarro, pecasDoPasso } from "../next-step/ways";
import { type Conselho, conselhoAgora, type Sugestao } from "./advisor";
import { type EstadoItem, estadoItemLista, type ItemDaLista, itensListaZe } from "./list-items";

/** From this order value on the normal delivery costs nothing, reais. */
const FRETE_GRATIS = 800;

/** Seals of the shop's product cards, by "category:part". */
export function selosLista(): Map<string, string> {
  const selos = new Map(pecasDoPasso().map((peca) => [peca, "LISTA DO ZÉ"]));
  for (const { cat, id, estado } of itensListaZe())
    if (estado !== "instalado") selos.set(`${cat}:${id}`, "LISTA DO ZÉ");
  for (const { cat, id } of conselhoAgora()?.sug ?? [])
    if (!itensListaZe().some((i) => i.cat === cat && i.id === id)) selos.set(`${cat}:${id}`, "VAI JUNTO");
  return selos;
}

/** Why he wants a part that the mission itself doesn't ask for, by "category:part". */
export const porquesLista = (): Map<string, string> =>
  new Map((conselhoAgora()?.sug ?? []).map(({ cat, id, porque }) => [`${cat}:${id}`, `${maiuscula(porque)}.`]));

interface Linha {
  cat: string;
  id: string;
  estado: EstadoItem;
  pri?: boolean;
}

const botao = (texto: string, faz: () => void, classe = "btn", desligado = false): HTMLElement =>
  el("button", { class: classe, type: "button", disabled: desligado, onclick: faz }, texto);

/** It reads like a button, so it is one; a locked part says what it waits for. */
function vendeOuTranca(cat: string, p: Peca): HTMLElement {
  if (p.servico) return el("span", { class: "chip" }, "Comprar");
  if (liberadaNv(cat, p))
    return el("button", { class: "chip", type: "button", onclick: () => addCarrinho(cat, p.id) }, "Comprar");
  return el(
    "button",
    { class: "chip al", type: "button", onclick: () => ganchos.liberarComDiamantes?.(cat, p) },
    `Libera em: ${NIVEIS[p.nv]?.nome ?? p.nv}`,
  );
}

function selo({ cat, id, estado }: Linha): HTMLElement {
  if (estado === "instalado") return el("span", { class: "chip" }, "Instalado ✓");
  if (estado === "estoque") return el("span", { class: "chip ok" }, "No estoque");
  if (estado === "carrinho") return el("span", { class: "chip al" }, "No carrinho");
  if (estado === "comprar") return vendeOuTranca(cat, part(cat, id)!);
  const pedido = pedidoCom(cat, [id]);
  return el("span", { class: "chip" }, pedido ? `Chega no dia ${pedido.e.dia}` : "A caminho");
}

/** The part's shelf may lie below this very list. */
function mostraNaPrateleira(cat: string): void {
  irPara(cat);
  $(".produto.da-lista")?.scrollIntoView({ block: "center" });
}

/** The one thing that moves a part on; `pri`: the next thing to do in the whole list. */
function acao({ cat, id, estado, pri }: Linha, soAdiciona = false): Filho {
  const cls = pri ? "btn pri" : "btn";
  const noCofre = (): void => abrirNoCarro(false, "oficina", { j: "oficina", sel: cat, peca: id });
  switch (estado) {
    case "comprar":
      // Cut and welded into the car, not sent by post.
      if (part(cat, id)!.servico) return botao("Fazer no Cofre", noCofre, cls);
      return [
        !soAdiciona && botao("Ver", () => mostraNaPrateleira(cat)),
        botao("Adicionar", () => addCarrinho(cat, id), cls, !liberadaNv(cat, part(cat, id)!)),
      ];
    case "carrinho":
      return botao("Fechar pedido", abreCarrinho, cls);
    case "pedido": {
      const pedido = pedidoCom(cat, [id]);
      const custo = pedido && custoMotoboy(pedido.e);
      return (
        pedido && botao(`Motoboy · ${custo ? brl(custo) : "grátis"}`, () => void (motoboyPedido(pedido.e) && refresh()))
      );
    }
    case "estoque":
      return botao("Instalar no Cofre", noCofre, cls);
    case "instalado":
      return null;
  }
}

const linha = (l: Linha, nome: string, texto: string, preco: number, soAdiciona = false): HTMLElement =>
  el(
    "div",
    { class: "linha ze-item", "data-estado": l.estado },
    el("span", { class: "linha-ic" }, el("img", { src: iconeParte(l.cat, l.id, S.cur), alt: "" })),
    el("span", { class: "linha-txt" }, el("b", null, nome), el("small", null, texto)),
    el("span", { class: "linha-num" }, brl(preco)),
    selo(l),
    el("span", { class: "ze-acao" }, acao(l, soAdiciona)),
  );

/** What can be done about a part right now, the most urgent first. */
const VEZ: readonly EstadoItem[] = ["comprar", "carrinho", "estoque"];

const proximo = (itens: readonly ItemDaLista[]): ItemDaLista | undefined =>
  VEZ.map((estado) => itens.find((it) => it.estado === estado)).find((it) => it);

/** Power that a part of the list brings without the others, cv. */
const sozinha = ({ cat, id }: ItemDaLista): number => ganhoLoja(cat, part(cat, id)!) ?? 0;

function item(it: ItemDaLista, pri: boolean): HTMLElement {
  const { cat, nome, dep, preco, estado } = it;
  const traz = estado === "comprar" && textoGanho(Math.max(0, sozinha(it)));
  const texto = [CAT_NOME[cat], dep && "vai junto (a peça pede)", traz].filter(Boolean).join(" · ");
  return linha({ ...it, pri }, nome, texto, preco);
}

function total(itens: readonly ItemDaLista[]): Filho {
  const faltam = itens.filter(({ estado }) => estado === "comprar" || estado === "carrinho");
  const soma = faltam.reduce((s, { preco }) => s + preco, 0);
  if (soma > 0) {
    const falta = soma - S.money;
    return [
      el(
        "p",
        { class: falta > 0 ? "ze-total pe-txt" : "ze-total" },
        `Falta comprar: ${brl(soma)} · no caixa: ${brl(S.money)}`,
        falta > 0 && ` · faltam ${brl(falta)}: ganhe no Calendário ou num serviço do Vorara`,
      ),
      el(
        "p",
        { class: "mut" },
        `${FRETE.normal.desc.replace("Chega", "Entrega normal chega")} (é só dormir na garagem; frete grátis acima de ${brl(FRETE_GRATIS)}). Motoboy chega na hora, mais caro.`,
      ),
    ];
  }
  return el(
    "p",
    { class: "ze-total" },
    itens.some(({ estado }) => estado === "pedido")
      ? "Tudo comprado: o que está a caminho chega amanhã (durma na garagem ou chame o motoboy)."
      : "Tudo comprado: agora é instalar no Cofre.",
  );
}

function sugestao({ cat, id, forca, porque }: Sugestao, pri: boolean): HTMLElement {
  const p = part(cat, id)!;
  const texto = `${forca ? "Para a meta" : "Costuma ir junto"}: ${porque}`;
  return linha({ cat, id, estado: estadoItemLista(cat, id), pri }, p.nome, texto, p.preco, true);
}

/** Why money goes into parts after which the car has no more power, or a little less. */
function semPotencia({ sug, cv1, cv2 }: Conselho): string {
  const folga = sug.some(({ forca }) => !forca);
  const manso = sug.every(({ forca }) => !forca) && cv2 < cv1;
  return [
    folga &&
      "O que costuma ir junto não dá cavalos: dá folga. Peça que trabalha perto do limite falha com o pé no fundo, e o motor quebra.",
    manso && `O acerto no lugar poupa o motor e tira ${cv1 - cv2} cv.`,
  ]
    .filter(Boolean)
    .join(" ");
}

/** `livre`: nothing of the list itself is waiting. */
function conselho(c: Conselho, livre: boolean): HTMLElement {
  const { meta, itens, cv1, sug, cv2, limpo2, notas } = c;
  // The shop may have been opened for one of them.
  const aqui = sug.toSorted((x, y) => Number(y.cat === lojaCat) - Number(x.cat === lojaCat));
  const vez = livre && aqui.find(({ cat, id }) => VEZ.includes(estadoItemLista(cat, id)));
  const com = itens.length
    ? ` Com ${itens.map(({ nome }) => nome).join(" + ")} e o acerto do mecânico: ≈ ${cv1} cv.`
    : ` Hoje o carro faz ≈ ${cv1} cv.`;
  return el(
    "div",
    { class: "ze-conselho" },
    el("h4", null, "O que comprar agora?"),
    el("p", null, `Meta: ${meta.cv} cv limpos.${com}`),
    aqui.map((s) => sugestao(s, s === vez)),
    [semPotencia(c), ...notas].map((nota) => nota && el("p", { class: "mut" }, nota)),
    el("p", null, `Com tudo isso e o acerto no lugar: ≈ ${cv2} cv${limpo2 ? " limpos" : ""} (meta ${meta.cv}).`),
  );
}

const TITULO = "Lista de compras do Seu Zé";

/** The shelf on which the player unfolded the list. */
let abertaEm = "";

/** On a shelf that has nothing of the list, the list leaves the room to the shelf. */
const dobrada = (): HTMLElement =>
  el(
    "details",
    {
      class: "ze-lista dobra",
      ontoggle: () => {
        abertaEm = lojaCat;
        refresh();
      },
    },
    el("summary", null, TITULO),
  );

/** The mentor's shopping list at the top of the parts shop; null when he wants nothing. */
export function blocoListaZe(): HTMLElement | null {
  const itens = itensListaZe();
  const c = conselhoAgora();
  if (!itens.length && !c) return null;
  const daqui =
    lojaCat === "inicio" || lojaCat === "todas" || [...itens, ...(c?.sug ?? [])].some(({ cat }) => cat === lojaCat);
  if (!daqui && abertaEm !== lojaCat) return dobrada();
  const m = missaoPrincipal();
  // With the cart open the order is what matters; and first comes what the player was sent for.
  const espera = carrinhoAberto || pedidosChamam();
  const vez = espera ? undefined : proximo(itens);
  return el(
    "section",
    { class: "ze-lista caixa", "aria-label": TITULO },
    el(
      "header",
      null,
      fotoDoRosto("seu_ze"),
      el("div", null, el("h3", null, TITULO), m && el("small", null, `Para a missão “${m.titulo}”`)),
    ),
    itens.map((it) => item(it, it === vez)),
    // A part that takes power by itself is there for the others.
    c &&
      itens.some((it) => it.estado === "comprar" && sozinha(it) < 0) &&
      el("p", { class: "ze-total" }, `Elas só rendem juntas: com tudo o que está aqui e o acerto, ≈ ${c.cv2} cv.`),
    itens.length > 0 && total(itens),
    c && conselho(c, !vez && !espera),
    botao("Estágios de preparação do seu carro", () => abrir("referencia", { aba: "preparo", volta: "internet" })),
  );
}
