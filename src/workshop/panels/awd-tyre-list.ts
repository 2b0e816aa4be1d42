/*
 * Draws the tyre list of a four-wheel-drive car, where a compound can go on both axles or on one.
 * The chosen axle lives in a module variable; each redraw turns it into a target, simulates every
 * tyre on it and gathers the result in one row record. The row's text and its button both read
 * that record, so they can't disagree. Fitting and buying are handed to other modules.
 */
import { iconeParte } from "../icons/part-icon";
import { posInstalar, comprarPeca } from "../shop/buy-part";
import { bloqueioInstalar } from "../fit/fitting-order";
import { liberadaNv, SERIE, temPeca } from "../../save";
import { eixoDoLado, type Lado, ladoDoEixo, NIVEIS, PARTS, type Peca, pneuDoEixo } from "../../catalogue";
import { type Build, ganchos, S, brl } from "../../core";
import { el, type Filho } from "../../platform";
import { refresh, segmentado } from "../../shell";
import { botao, nota } from "./notice";
import { naLado } from "./second-axle";
import { type AlvoPneu, instalarPneuEixo, type PlanoPneu, simulaPneuEixo } from "./tyres-per-axle";
import type { ContextoOficina } from "../../powertrain";
import { enumera } from "../../i18n";

/** Axle that the list fits tyres to; kept for the visit. */
export let ofEixoPneu: "ambos" | Lado = "ambos";

/**
 * A tyre that the catalogue doesn't list is shown by its id.
 */
const nomes = (plano: PlanoPneu): string =>
  enumera(
    plano.sai.map(({ id }) => PARTS.pneu.find((p) => p.id === id)?.nome ?? id),
    "e",
  );

/** Where a tyre is fitted now. */
function lugarDe(id: string, b: Build, pneu: string): string | null {
  // Builds hold tyres by axle, but the player thinks in front and back. Which axle is at the front
  // depends on the car, so a single match is translated through its id.
  const nos = (["T", "L"] as const).filter((e) => pneuDoEixo(b, e) === pneu);
  if (!nos.length) return null;
  if (nos.length === 2) return "Nos dois";
  return ladoDoEixo(id, nos[0]) === "frente" ? "Na frente" : "Atrás";
}

interface LinhaPneu {
  c: ContextoOficina;
  pneu: Peca;
  alvo: AlvoPneu;
  plano: PlanoPneu;
  recusa: string | null;
  lugar: string | null;
  /** Fitted for free: a factory tyre or one in the stock. */
  tem: boolean;
  /** The garage level doesn't reach it yet. */
  trancado: boolean;
}

function efeito({ pneu, plano, recusa, tem, trancado }: LinhaPneu): string {
  const partes = [pneu.ef];
  // Tells where the set comes from, so it is left out when nothing would change or the tyre is
  // free.
  if (!plano.igual && pneu.preco) {
    if (!plano.consome) partes.push("sem comprar: o jogo já está no carro");
    else if (tem) {
      // A tyre can count as owned because it is a factory one, with no set in stock; its condition
      // then reads 100%.
      const jogo = S.estoque.find((item) => item.cat === "pneu" && item.id === pneu.id);
      partes.push(`do estoque (${Math.round(jogo?.cond ?? 100)}%)`);
    }
  }
  if (plano.sai.length) partes.push(`${nomes(plano)} vai para o estoque`);
  // The lock matters only to someone who doesn't have the tyre yet.
  if (trancado && !tem) partes.push(`libera no nível de garagem “${NIVEIS[pneu.nv]?.nome ?? pneu.nv}”`);
  if (recusa) partes.push(recusa);
  return partes.join(" · ");
}

function compra({ c, pneu, alvo }: LinhaPneu): void {
  // The same step is both the thing to do and the thing to buy, so the order costs exactly one
  // set.
  const passo = { cat: "pneu", id: pneu.id, compra: true, preco: pneu.preco, nome: pneu.nome };
  // The order is written by hand with no extras, since a tyre on this list brings no other part
  // along. The axle goes with it, so that the purchase knows where to fit the set.
  comprarPeca("pneu", pneu, c, {
    erro: null,
    passos: [passo],
    extras: [],
    compras: [passo],
    custo: pneu.preco,
    efeitos: [],
    eixo: alvo,
  });
}

function acao(l: LinhaPneu): Filho {
  const { c, pneu, alvo, plano, recusa, lugar, tem, trancado } = l;
  const instala = (): void => {
    // The sound is only for a fitting that succeeded; the redraw and the follow-up run either way.
    if (instalarPneuEixo(c.id, pneu.id, { eixo: alvo })) ganchos.somUi?.("ok");
    refresh();
    posInstalar();
  };
  const rotulo = pneu.preco ? "Instalar" : "Pôr o de rua";
  // The order of the cases matters. A tyre already in place comes first, then a refusal, which
  // leaves a dead button whose reason is in the row's text.
  if (plano.igual) return el("span", { class: "chip ok" }, lugar ?? "Instalado");
  if (recusa) return botao(rotulo, instala, { parado: true });
  // Comes before the lock: a set already on the car can go to the other axle whatever the garage
  // level.
  if (!plano.consome) return botao(`Pôr ${alvo === "ambos" ? "nos dois" : naLado(ladoDoEixo(c.id, alvo))}`, instala);
  // A locked tyre offers its release in place of a price. The hooks may be absent, and the button
  // then shows no amount and does nothing.
  if (trancado && !tem) {
    const diamantes = ganchos.diamantesLiberar?.(pneu) ?? "";
    return botao(`Liberar 💎 ${diamantes}`, () => ganchos.liberarComDiamantes?.("pneu", pneu));
  }
  // An owned tyre is fitted at once; otherwise the button shows the price and starts the purchase.
  return tem ? botao(rotulo, instala) : botao(brl(pneu.preco), () => compra(l), { pri: true });
}

function linha(c: ContextoOficina, pneu: Peca, alvo: AlvoPneu): HTMLElement {
  // The plan is made for the current target, so it has to be worked out again whenever the axle
  // changes.
  const plano = simulaPneuEixo(c.b, pneu.id, alvo);
  const l: LinhaPneu = {
    c,
    pneu,
    alvo,
    plano,
    recusa: bloqueioInstalar(c.id, "pneu", pneu, c.b),
    lugar: lugarDe(c.id, c.b, pneu.id),
    tem: SERIE("pneu", pneu.id) || temPeca("pneu", pneu.id),
    trancado: !liberadaNv("pneu", pneu),
  };
  const icone = iconeParte("pneu", pneu.id, c.id);
  return el(
    "div",
    { class: ["linha op", l.lugar && "inst sel", l.trancado && !l.tem && "trava"].filter(Boolean).join(" ") },
    icone && el("div", { class: "linha-ic" }, el("img", { src: icone, alt: "" })),
    el(
      "div",
      { class: "linha-txt" },
      el("b", null, pneu.nome, l.lugar && !plano.igual && [" ", el("span", { class: "chip" }, l.lugar)]),
      el("small", null, efeito(l)),
    ),
    acao(l),
  );
}

/** The tyre list of a four-wheel-drive car: one compound on both axles, or one on each. */
export function listaPneusAwd(c: ContextoOficina): HTMLElement {
  // The choice is kept as a side, not an axle, so "frente" still means the front on a car with the
  // axles the other way round.
  const alvo: AlvoPneu = ofEixoPneu === "ambos" ? "ambos" : eixoDoLado(c.id, ofEixoPneu);
  return el(
    "div",
    { class: "caixa pilha" },
    el("h3", null, "Opções de pneus"),
    nota(
      "No 4x4 os dois eixos puxam: dá para pôr um pneu na frente e outro atrás. A divisão é fixa (40% na frente, 60% atrás), então o eixo que escorrega primeiro segura o carro.",
    ),
    el("b", null, "Trocar o pneu de qual eixo?"),
    segmentado<typeof ofEixoPneu>(
      [
        ["ambos", "Os dois"],
        ["frente", "Frente"],
        ["tras", "Trás"],
      ],
      ofEixoPneu,
      (v) => {
        // Must be set before the refresh, because the redraw reads it to pick the target.
        ofEixoPneu = v;
        ganchos.somUi?.("mover");
        refresh();
      },
    ),
    el(
      "div",
      { class: "lista" },
      PARTS.pneu.filter((p) => !p.oculto).map((p) => linha(c, p, alvo)),
    ),
  );
}
