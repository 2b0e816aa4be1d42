/*
 * Offers one reserved car while an active mission waits for its flag, or turns a unit that the
 * player already owns into that car at a separate price. The card and the dialog both start from
 * the mission's objective, which may set the prices. The dialog's pay button runs the purchase,
 * which charges, changes the garage and sets the flag. That flag closes the offer: the objective
 * is no longer found, so the card disappears and a second purchase fails.
 */
import { vistaDoCarro } from "../../../art";
import { CARS, defaultBuild } from "../../../catalogue";
import { el } from "../../../platform";
import { ganchos, S, brl } from "../../../core";
import { linhaGiovani } from "../../portraits/junkyard-owner";
import { buildOf, pagar, salvar, tuneOf, unidadesDe } from "../../../save";
import { modal, toast } from "../../../shell";
import type { ObjetivoMissao } from "../../../rules";
import { somaPagoCarro } from "../../fit";
import { botao } from "../../panels/notice";
import { depoisDaCompra, entraNaGaragem, registraCompraCarro } from "../car-purchase";
import { semVagaGaragem } from "../slots/buy-slot";
import { garagemCheia } from "./buy-used-car";

const FLAG = "h12_fantasma";
const MODELO = "soberano";

/** Prices of the hull, and of its dashboard and bonnet alone. */
export const CARCACA_FANTASMA = { carcaca: 8000, painel: 2500 };

/** The mission that sends the player for the black hull; null when nobody asks for it, or it is bought. */
export function objCarcacaFantasma(): ObjetivoMissao<"flag"> | null {
  if (!S || S.flags[FLAG]) return null;
  for (const { id, obj } of ganchos.ativas?.() ?? []) {
    // The saved progress is read at the objective's own position: if the flag is `obj[2]`, then
    // `S.mis[id].obj[2]` tells whether it is done. A mission without saved progress counts as
    // open.
    const i = obj.findIndex((o) => o.tipo === "flag" && o.flag === FLAG);
    if (i >= 0 && !S.mis[id]?.obj[i]) return obj[i] as ObjetivoMissao<"flag">;
  }
  return null;
}

const jaTem = (): boolean => unidadesDe(MODELO).length > 0;

/** What the player pays for the hull, or for what his own car lacks of it. */
export function precoDaCarcaca({ preco, precoPainel }: ObjetivoMissao<"flag">): number {
  // `??` keeps a mission price of 0; only a price that is left out falls back to 2500 for the
  // owner of the model or 8000 for the whole hull.
  return jaTem() ? (precoPainel ?? CARCACA_FANTASMA.painel) : (preco ?? CARCACA_FANTASMA.carcaca);
}

/**
 * A function, so the card's drawing and the car that enters the garage get separate objects and
 * don't share one `falta` list.
 */
const montagem = () => ({ ...defaultBuild(MODELO), paint: "preto", falta: ["motor"], estado: 0.55 });

/** Pays the hull, or what makes the player's own car of it. False when it is gone or can't be paid. */
export function levaCarcacaFantasma(preco: number): boolean {
  // With several units of the model, the first one is changed.
  const [meu] = unidadesDe(MODELO);
  // `pagar` comes last because it takes the money. A full garage matters only when a new car has
  // to enter; changing the player's own car needs no slot.
  if (S.flags[FLAG] || (!meu && garagemCheia()) || !pagar(preco)) return false;
  if (meu) {
    // Only the paint and the sum paid change here: the car's engine, parts and wear stay as they
    // are.
    buildOf(meu).paint = "preto";
    somaPagoCarro(meu, preco);
  } else {
    // The purchase is recorded under the id that the garage gives the new unit, so the car must
    // enter first.
    const id = entraNaGaragem(MODELO, montagem());
    registraCompraCarro(id, preco);
    tuneOf(id);
  }
  S.flags[FLAG] = true;
  salvar();
  return true;
}

export function comprarCarcacaFantasma(): void {
  const objetivo = objCarcacaFantasma();
  if (!objetivo) return;
  // Read before the purchase and kept for the toast: after buying the hull `jaTem()` would be true
  // as well, and the message would speak of the wrong deal.
  const tem = jaTem();
  if (!tem && garagemCheia()) {
    semVagaGaragem();
    return;
  }
  // The dialog shows this figure and `compra` charges the same one.
  const preco = precoDaCarcaca(objetivo);
  const { nome } = CARS[MODELO];
  const compra = (): void => {
    if (!levaCarcacaFantasma(preco)) return;
    toast(tem ? "O Soberano agora é o do Fantasma" : "A carcaça do Soberano preto está na garagem", "ok");
    // Told after the flag is set and saved, so whoever listens finds the new state.
    ganchos.progresso?.("estado", {});
    depoisDaCompra("desmanche", { aba: "carros" });
  };
  modal(
    tem ? "O painel e o capô do 94" : `A carcaça do ${nome} preto`,
    tem
      ? `O seu ${nome} recebe o painel com o "94" riscado e o capô preto do Fantasma: vira o carro do Tio Beto. ${brl(preco)}.`
      : `Preto, sem motor e com o "94" riscado no painel. O Giovani não vende para mais ninguém. ${brl(preco)}. Você monta o motor na Oficina.`,
    [{ t: "Agora não" }, { t: "Pagar", valor: brl(preco), pri: true, fn: compra }],
  );
}

/** The car that Giovani keeps for the player. */
export function cardCarcacaFantasma(): HTMLElement | null {
  const objetivo = objCarcacaFantasma();
  if (!objetivo) return null;
  const tem = jaTem();
  // For display and for blocking the button when money is short; a press works the price out
  // again.
  const preco = precoDaCarcaca(objetivo);
  const { nome } = CARS[MODELO];
  return el(
    "article",
    { class: "cartao usado reservado sel" },
    vistaDoCarro(MODELO, montagem()),
    el(
      "div",
      { class: "linha-txt" },
      el("h3", null, tem ? "Painel e capô do 94" : `${nome} 1994 preto`),
      el(
        "p",
        null,
        tem ? "Para o seu Soberano virar o carro do Fantasma." : 'Carcaça sem motor, com o "94" riscado no painel.',
      ),
      el("span", { class: "chip al" }, "Reservado para você"),
      !tem && el("span", { class: "chip pe" }, "Sem motor"),
      linhaGiovani("Esse aqui eu não vendo para ninguém, fiote. Só para você."),
    ),
    el(
      "div",
      { class: "usado-compra" },
      el("b", { class: "num" }, brl(preco)),
      botao(tem ? "Comprar o painel e o capô" : "Levar a carcaça", comprarCarcacaFantasma, {
        pri: true,
        parado: S.money < preco,
      }),
    ),
  );
}
