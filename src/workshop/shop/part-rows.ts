import { NIVEIS, part, PARTS, pecaDesligada, type Peca } from "../../catalogue";
import { ganchos, S, brl } from "../../core";
import { frase, tr } from "../../i18n";
import { type CarroDaBancada, type ItemEstoque, liberadaNv, SERIE } from "../../save";
import { regraDe, soCorre402 } from "../../rules";
import { copia, engineSpec, peakPower } from "../../sim";
import { aplicaPeca, compativel, pecasDe, planoInstalar } from "../fit";
import type { PlanoInstalar } from "../hooks";
import { type ContextoOficina, perigosDoAcerto } from "../../powertrain";
import { vaiParaOEstoque } from "./buy-part";
import { aCaminho } from "./orders";
import { CATS_POTENCIA, ganhoPronto, type Ponto, pontoDe } from "./power-gain";

/** Which parts the list shows. */
export const ofFiltro = { serve: true, estoque: false, nivel: false };

export type OrdemPecas = "padrao" | "preco" | "ganho";
export let ofOrdem: OrdemPecas = "padrao";
export const poeOfOrdem = (ordem: OrdemPecas): void => {
  ofOrdem = ordem;
};

/** Parts marked for comparison; the workshop empties it with every other system. */
export const ofComparar = new Set<string>();

/** One part of the list, for the car on the bench. */
export interface LinhaPeca {
  cat: string;
  p: Peca;
  montada: boolean;
  /** Its units in the stock. */
  unidades: ItemEstoque[];
  /** The garage level doesn't reach it yet. */
  trancada: boolean;
  plano: PlanoInstalar | null;
  recusa: string | null;
  /** An exhaust exit that this car can't have. */
  semSaida: boolean;
  /** Undefined while it is being worked out. */
  ganho: number | null | undefined;
  custo: number;
}

/** Listed even when they don't fit: the refusal tells what they ask for. */
const SEMPRE_LISTADAS = ["saida", "relTurbo"];

const recusado = (erro: string): PlanoInstalar => ({
  erro,
  passos: [],
  extras: [],
  compras: [],
  custo: 0,
  efeitos: [],
});

function planoDaLinha({ id: car, b }: ContextoOficina, cat: string, p: Peca): PlanoInstalar {
  const motivo = !ofFiltro.serve && !SEMPRE_LISTADAS.includes(cat) ? compativel(car, cat, p, b) : null;
  return motivo ? recusado(motivo) : planoInstalar(car, cat, p.id);
}

function linhaDe(c: ContextoOficina, cat: string, p: Peca): LinhaPeca {
  const montada = pecasDe(c.b)[cat] === p.id;
  const plano = montada ? null : planoDaLinha(c, cat, p);
  const recusa = plano?.erro ?? null;
  return {
    cat,
    p,
    montada,
    unidades: S.estoque.filter((item) => item.cat === cat && item.id === p.id),
    trancada: !liberadaNv(cat, p),
    plano,
    recusa,
    semSaida: cat === "saida" && !!recusa,
    ganho: null,
    custo: montada ? 0 : plano && !recusa ? plano.custo : p.preco,
  };
}

/** The parts of a category that the filters leave, in catalogue order, without their gains. */
export function linhasDePecas(c: ContextoOficina, cat: string): LinhaPeca[] {
  return PARTS[cat]
    .filter(
      (p) =>
        !p.oculto &&
        !pecaDesligada(cat, p.id) &&
        (!ofFiltro.serve || SEMPRE_LISTADAS.includes(cat) || !compativel(c.id, cat, p, c.b)),
    )
    .map((p) => linhaDe(c, cat, p))
    .filter(
      ({ montada, unidades, trancada }) =>
        montada || ((!ofFiltro.estoque || unidades.length > 0) && (!ofFiltro.nivel || !trancada)),
    );
}

export const querGanho = ({ montada, semSaida }: LinhaPeca): boolean => !montada && !semSaida;

export function leGanhos(ponto: Ponto, linhas: readonly LinhaPeca[]): void {
  for (const linha of linhas)
    linha.ganho = querGanho(linha) ? ganhoPronto(ponto, { cat: linha.cat, id: linha.p.id }) : null;
}

/** In the chosen order: the fitted part leads, and equal parts keep their place. */
export function ordenadas(linhas: readonly LinhaPeca[]): LinhaPeca[] {
  if (ofOrdem === "padrao") return [...linhas];
  const ganho = (l: LinhaPeca): number => (ofOrdem === "ganho" ? (l.ganho ?? 0) : 0);
  return [...linhas].sort((a, b) => Number(b.montada) - Number(a.montada) || ganho(b) - ganho(a) || a.custo - b.custo);
}

const nivelQueLibera = ({ nv }: Peca): string => `libera no nível de garagem “${NIVEIS[nv]?.nome ?? nv}”`;

const noEstoque = ({ unidades }: LinhaPeca): string => `no estoque (${Math.round(unidades[0].cond)}%)`;

/** What goes along with the part, and what leaves the car. */
export function textoJunto(car: string, { plano, recusa }: LinhaPeca): string {
  if (!plano || recusa) return "";
  const entram = [
    ...plano.extras.map((passo) =>
      [tr(passo.nome) + (passo.compra ? ` (${brl(passo.preco)})` : ""), tr(vaiParaOEstoque(car, passo) ?? "")]
        .filter(Boolean)
        .join("; "),
    ),
    ...plano.efeitos
      .filter(({ sai }) => !sai)
      .map(
        ({ nome, doEstoque, nota }) => tr(nome) + tr(doEstoque ? " (do estoque)" : "") + (nota ? `; ${tr(nota)}` : ""),
      ),
  ];
  const saem = plano.efeitos.filter(({ sai }) => sai).map(({ nome }) => frase("{0} vai para o estoque", nome));
  return [entram.length && `Instala junto: ${entram.join(" + ")}`, saem.length && `Sai: ${saem.join(" + ")}`]
    .filter(Boolean)
    .join(" · ");
}

/** Everything about the part, for the open row. */
export function efeitoInteiro(linha: LinhaPeca): string {
  const { p, montada, unidades, trancada, recusa, semSaida } = linha;
  return [p.ef, unidades.length > 0 && !montada && noEstoque(linha), trancada && nivelQueLibera(p), !semSaida && recusa]
    .filter(Boolean)
    .join(" · ");
}

/** The one thing to know about a closed row. */
export function resumoDaLinha(linha: LinhaPeca): { texto: string; tom: string } {
  const { cat, p, montada, unidades, trancada, plano, recusa } = linha;
  if (montada) return { texto: p.ef, tom: "" };
  if (recusa) return { texto: recusa, tom: "pe-txt" };
  if (trancada) return { texto: nivelQueLibera(p), tom: "" };
  const junto = plano?.extras.filter(({ cat: outra, id }) => !SERIE(outra, id)) ?? [];
  if (junto.length) return { texto: `Instala junto: ${junto.map(({ nome }) => tr(nome)).join(" + ")}`, tom: "al-txt" };
  if (unidades.length) return { texto: noEstoque(linha), tom: "ok-txt" };
  if (aCaminho(cat, p.id)) return { texto: "Pedido a caminho", tom: "ok-txt" };
  return { texto: p.ef, tom: "" };
}

/** Marks the way to the next part that waits to be fitted. */
export const PROXIMA = "proxima-peca";

type Carro = Pick<CarroDaBancada, "id" | "b" | "t">;

/** Matters of choice, that rules forbid and bills follow: whoever took them off had a reason. */
const A_GOSTO = ["comb", "nitro", "aqNitro", "barra", "tracao"];

const regrasPedidas = (): readonly string[] => ganchos.regrasPedidas?.() ?? [];

/** What keeps a car out of the story's next race. */
const contraARegra = ({ id, b, t }: Carro): number =>
  Math.min(...regrasPedidas().map((regra) => regraDe(regra).checa(b, id, t).length));

/** By itself it makes the car stronger or better, within what engine and races bear. */
function fazBem(c: Carro, cat: string, { passos }: PlanoInstalar): boolean {
  const { id, b, t } = c;
  const [nb, nt] = [{ ...b }, copia(t)];
  for (const passo of passos) aplicaPeca(id, nb, nt, passo.cat, passo.id, { simula: true });
  if (contraARegra({ id, b: nb, t: nt }) > contraARegra(c)) return false;
  if (!CATS_POTENCIA.includes(cat)) return true;
  if (peakPower(id, nb, nt).cv < peakPower(id, b, t).cv - 0.5) return false;
  const antes = perigosDoAcerto(id, b, t);
  if (perigosDoAcerto(id, nb, nt).some(({ k }) => !antes.some((p) => p.k === k))) return false;
  return soCorre402(id, b, t) || !soCorre402(id, nb, nt);
}

/** New, better than what is on the car, and fitted without anything else being bought or taken off. */
function novaQueServe(c: Carro, { cat, id: peca, cond }: ItemEstoque): boolean {
  const { id, b } = c;
  const p = part(cat, peca);
  if (!p || cond !== 100 || A_GOSTO.includes(cat) || p.preco <= (part(cat, pecasDe(b)[cat])?.preco ?? 0)) return false;
  // What the car can't use isn't in its list, even where other parts would make room for it.
  if (compativel(id, cat, p, b) || (cat === "wg" && !engineSpec(id, b).turbo)) return false;
  const plano = planoInstalar(id, cat, peca, b);
  return !plano.erro && !plano.compras.length && !plano.extras.length && fazBem(c, cat, plano);
}

/** The last answer: several places of a screen ask for the same car. */
let respondida: { chave: string; novas: ItemEstoque[] } | null = null;

/** Of what waits on the shelf for this car the best of each category: the lesser ones would come off again. */
export function novasQueServem(c: Carro): ItemEstoque[] {
  const chave = `${pontoDe(c.id, c.b, c.t).chave}|${regrasPedidas().join()}`;
  if (respondida?.chave === chave) return respondida.novas;
  const preco = ({ cat, id }: ItemEstoque): number => part(cat, id)?.preco ?? 0;
  const melhores = new Map<string, ItemEstoque>();
  for (const u of S.estoque) {
    const outra = melhores.get(u.cat);
    if ((!outra || preco(u) > preco(outra)) && novaQueServe(c, u)) melhores.set(u.cat, u);
  }
  respondida = { chave, novas: [...melhores.values()] };
  return respondida.novas;
}

/** What the player was sent here for; without a part it is a setting, and no part calls beside it. */
let pedida: { cat: string; id?: string } | null = null;
export const poePedido = (cat: string, id?: string, ajuste?: string): void => {
  pedida = id || (ajuste && ajuste !== PROXIMA) ? { cat, id } : null;
};
/** That still waits to be done at this system. */
export const temPedido = (cat: string | null, { b }: Pick<CarroDaBancada, "b">): boolean =>
  !!pedida && pedida.cat === cat && (!pedida.id || pecasDe(b)[pedida.cat] !== pedida.id);

/**
 * The part of a category whose button takes the accent: the one that was asked for, the mentor's, or the best new one. Who
 * has fitted the first isn't asked to put another in its place.
 */
export function pecaQueChama(c: Carro, cat: string): string | undefined {
  const montada = pecasDe(c.b)[cat];
  if (pedida?.cat === cat) return pedida.id === montada ? undefined : pedida.id;
  const doZe = pecaDoZe(cat, true);
  return doZe && doZe !== montada ? doZe : novasQueServem(c).find((u) => u.cat === cat)?.id;
}

/** The part of this category that the mentor's list waits for; with `noEstoque` only one that is there to be fitted. */
export const pecaDoZe = (cat: string, noEstoque?: boolean): string | undefined =>
  ganchos
    .itensListaZe?.()
    .find((item) => item.cat === cat && (noEstoque ? item.estado === "estoque" : item.estado !== "instalado"))?.id;
