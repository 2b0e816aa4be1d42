import { instalado, part, type Peca } from "../../catalogue";
import { el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { buildOf, pagar, receberItem, SERIE, salvar } from "../../save";
import { abrir, type BotaoModal, modal, refresh, toast } from "../../shell";
import { colocarRoda, executarPlano, pecasDe, planoInstalar } from "../fit";
import type { PassoDoPlano, PlanoInstalar } from "../hooks";
import { textoObra, textoSemVolta } from "../panels/bodywork-boxes";
import { diasDaObra } from "../panels/bodywork-jobs";
import type { AlvoPneu } from "../panels/tyres-per-axle";
import type { ContextoOficina } from "../../powertrain";
import { custoFrete, FRETE } from "./freight";
import { encomenda } from "./orders";
import { fotoDaPeca } from "./part-photo";
import { deltaCv, textoGanho } from "./power-gain";
import { mudaHoje } from "./worth-today";

/** Axle that wheels are chosen and fitted for; kept for the visit. */
export let ofEixo: AlvoPneu = "ambos";
export const poeOfEixo = (eixo: AlvoPneu): void => {
  ofEixo = eixo;
};

/** A fitting may complete a mission: its scenes are played, then the workshop is back. */
export function posInstalar(): void {
  if (ganchos.fila?.length) ganchos.tocarFila?.(() => abrir("oficina"));
}

/** The category whose step each consequence belongs to. */
const CAUSA: Readonly<Record<string, string>> = {
  coletorEsc: "turbo",
  turbo: "turbo",
  wgSaida: "turbo",
  step3: "ecu",
  reserv: "bomba",
  ic: "turbo",
  aqNitro: "nitro",
};

type Efeito = PlanoInstalar["efeitos"][number];

const textoEfeito = ({ nome, nota, sai, doEstoque }: Efeito): string =>
  sai
    ? `Sai: ${nome} · vai para o estoque`
    : [nome, doEstoque ? "do estoque" : "vem junto, sem custo", nota].filter(Boolean).join(" · ");

/** The part that a step drives out of its place and into the stock. */
export function vaiParaOEstoque(car: string, { cat, id }: PassoDoPlano): string | null {
  const velha = part(cat, pecasDe(buildOf(car))[cat]);
  const fica = !velha || velha.id === id || SERIE(cat, velha.id) || velha.servico || velha.consumivel;
  if (fica) return null;
  // Neither "o Turbina" nor "o Bicos".
  const ele = instalado(velha) === "instalado";
  return ele ? `o ${velha.nome} vai para o estoque` : `${velha.nome} vai para o estoque`;
}

function precoDoPasso({ cat, id, compra, preco }: PassoDoPlano): string {
  if (compra) return brl(preco);
  return SERIE(cat, id) ? "sem custo" : "do estoque";
}

/** The plan as a chain in fitting order, the wanted part marked; what leaves the car stands under its cause. */
function corrente(
  car: string,
  pedida: { cat: string; id: string },
  { passos, efeitos }: PlanoInstalar,
  ganho: string,
): HTMLElement {
  const donoDe = (efeito: Efeito): number => passos.findIndex((passo) => passo.cat === CAUSA[efeito.cat]);
  return el(
    "ol",
    { class: "corrente" },
    passos.map((passo, i) => {
      const quer = passo.id === pedida.id && passo.cat === pedida.cat;
      const notas = [
        vaiParaOEstoque(car, passo),
        ...efeitos.filter((efeito) => Math.max(0, donoDe(efeito)) === i).map(textoEfeito),
      ];
      return el(
        "li",
        { class: quer && "quer" },
        fotoDaPeca(passo.cat, passo.id, car),
        el(
          "span",
          { class: "linha-txt" },
          el("b", null, passo.nome),
          notas.map((nota) => nota && el("small", null, nota)),
        ),
        quer && ganho && el("span", { class: ganho.startsWith("+") ? "num ok-txt" : "num pe-txt" }, ganho),
        el("span", { class: passo.compra ? "num" : "ok-txt" }, precoDoPasso(passo)),
      );
    }),
  );
}

/** What is sold, what comes along, and the cash that pays it. */
function corpoDaCompra(peca: Peca, ...resto: (HTMLElement | null | false)[]): HTMLElement {
  return el(
    "div",
    { class: "compra" },
    el("p", { class: "mut" }, peca.ef),
    resto,
    el("p", { class: "compra-caixa" }, "Caixa ", el("b", { class: "num" }, brl(S.money))),
  );
}

const planoDaRoda = ({ id, preco, nome }: Peca): PlanoInstalar => {
  const passo = { cat: "roda", id, compra: true, preco, nome };
  return { erro: null, passos: [passo], extras: [], compras: [passo], custo: preco, efeitos: [] };
};

/** Orders what a plan buys for tomorrow; the stock and the car stay as they are. False when the money is short. */
export function pedeParaAmanha(plano: PlanoInstalar): boolean {
  if (!pagar(plano.custo + FRETE.normal.custo(plano.custo))) return false;
  encomenda(plano.compras.map(({ cat, id, preco }) => ({ cat, id, pago: preco })));
  toast("Pedido feito: chega amanhã", "ok");
  return true;
}

/**
 * Pays a plan with the courier and fits it at once. Null when the money is short; false when a part was refused on the
 * way and waits in the stock.
 */
export function compraEInstala(car: string, cat: string, id: string, plano: PlanoInstalar): boolean | null {
  if (!pagar(plano.custo + custoFrete("expresso", plano.custo))) return null;
  if (cat === "roda") receberItem({ cat, id });
  const montou = cat === "roda" ? colocarRoda(car, id, ofEixo) : executarPlano(car, plano);
  salvar();
  if (!montou) toast("As peças compradas estão no estoque.", "al");
  return montou;
}

function depoisDeInstalar(): void {
  refresh();
  posInstalar();
}

function ofereceObra(car: string, peca: Peca, plano: PlanoInstalar, detalhes: HTMLElement, dias: number): void {
  const total = plano.custo + custoFrete("expresso", plano.custo);
  const comeca = (): void => {
    const montou = compraEInstala(car, "", peca.id, plano);
    if (montou === null) return;
    if (montou) ganchos.somUi?.("ok");
    depoisDeInstalar();
  };
  const mostra = (): void =>
    modal(peca.nome, corpoDaCompra(peca, detalhes, textoObra(car, dias)), [
      { t: "Cancelar" },
      { t: "Começar a obra", valor: brl(total), pri: true, fn: comeca },
    ]);
  modal("Tem certeza?", el("div", { class: "pilha" }, el("b", null, peca.nome), textoSemVolta(plano.passos)), [
    { t: "Não, voltar" },
    { t: "Sim, tenho certeza", pri: true, fn: mostra },
  ]);
}

/** The purchase dialogs of a part: what it brings along and what it costs tomorrow, or now. */
export function comprarPeca(cat: string, peca: Peca, { id: car, b, t }: ContextoOficina, dado?: PlanoInstalar): void {
  const roda = cat === "roda";
  const plano = roda ? planoDaRoda(peca) : (dado ?? planoInstalar(car, cat, peca.id));
  if (plano.erro) {
    toast(plano.erro, "pe");
    return;
  }
  const ganho = roda ? "" : textoGanho(deltaCv(car, b, t, cat, peca.id, plano));
  const muda = roda ? [] : mudaHoje([car, b, t], { cat, id: peca.id }, plano);
  const detalhes = el(
    "div",
    null,
    muda.map((txt) => el("p", null, txt)),
    corrente(car, { cat, id: peca.id }, plano, ganho),
  );
  const dias = roda ? 0 : diasDaObra(plano.passos);
  if (dias) {
    ofereceObra(car, peca, plano, detalhes, dias);
    return;
  }

  const instala = (): void => {
    const montou = compraEInstala(car, cat, peca.id, plano);
    if (montou === null) return;
    if (montou) {
      ganchos.somUi?.("vitoria");
      // Every other part has told so itself.
      if (roda) toast(`${peca.nome} instalada!`, "ok");
    }
    depoisDeInstalar();
  };
  const botoes: BotaoModal[] = [
    { t: "Cancelar" },
    {
      t: "Amanhã",
      valor: brl(plano.custo + FRETE.normal.custo(plano.custo)),
      fn: () => void (pedeParaAmanha(plano) && refresh()),
    },
    {
      t: "Motoboy agora e instala",
      valor: brl(plano.custo + custoFrete("expresso", plano.custo)),
      pri: true,
      fn: instala,
    },
  ];
  const vip = ganchos.vipAtivo?.() && el("span", { class: "chip ok" }, "VIP: motoboy grátis");
  modal(peca.nome, corpoDaCompra(peca, detalhes, vip ?? null), botoes);
}
