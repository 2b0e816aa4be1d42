/*
 * Holds the one challenge that can be open on the screen, until it is answered, withdrawn or 60 s
 * old. `mostraConvite` keeps the invitation, its card and its clock together in `aberto`, and
 * every way out passes through `fechaConvite`, which empties it. That is why the answers take the
 * invitation out before they close the card. A refusal travels back through `mandarPara`;
 * accepting leads to the race tab and into the room.
 */
import type { Lugar, RespostaDe, Serie } from "../../contract";
import { ganchos } from "../../core";
import { el } from "../../platform";
import { ocupado, toast } from "../../shell";
import { limpaApelido, limpaNumero } from "../account/typed-texts";
import { RC } from "../race_tab/open-rooms";
import { etValido, meuEt, nomeCarro } from "../window/drivers-times";
import { aba, aberta, abrir, irAba } from "../window/window";
import { modeloDeFora } from "./drivers";
import { mandarPara } from "./inbox";
import { cartaoDeConvite } from "./invitation-card";

/** A challenge that the player can accept. */
export interface Convite {
  /** Account of the challenger, and the room that he waits in. */
  de: string;
  sala: string;
  codigo: string;
  apelido: string;
  numero: number;
  carro: string | null;
  local: Lugar;
  serie: Serie;
  et: number | null;
}

const VALE_MS = 60_000;
const CONTA_MS = 250;

let aberto: { convite: Convite; cartao: HTMLElement; relogio: ReturnType<typeof setInterval> } | null = null;

export const temConvite = (): boolean => aberto !== null;

/**
 * Unexpected values fall back to a plain case: any place but "rua" becomes "pista", and any series
 * but 3 becomes 1. A car that this game doesn't know becomes null, and the sentence on the card
 * leaves it out.
 */
export const conviteDe = (i: NonNullable<RespostaDe<"desafio_info">>): Convite => ({
  de: i.criador,
  sala: i.sala_id,
  codigo: i.codigo,
  apelido: limpaApelido(i.apelido),
  numero: limpaNumero(i.numero),
  carro: modeloDeFora(i.carro),
  local: i.local === "rua" ? "rua" : "pista",
  serie: i.serie === 3 ? 3 : 1,
  et: etValido(i.et),
});

function cartaoDe(c: Convite, resta: HTMLElement): HTMLElement {
  const com = c.carro ? ` com o ${nomeCarro(c.carro)}` : "";
  return cartaoDeConvite({
    chip: "Desafio!",
    sobre: c.serie === 3 ? "Melhor de 3" : "Uma passada",
    texto: `${c.apelido} #${c.numero} te desafiou para um racha na ${c.local}${com}.`,
    resta,
    pergunta: { apelido: c.apelido, dele: c.et, meu: meuEt(c.local), recusar, aceitar },
  });
}

/** Shows the card over whatever is on the screen. */
export function mostraConvite(convite: Convite): void {
  // An earlier card has to go first, or its interval would keep running with nothing left to stop
  // it.
  fechaConvite();
  const ate = performance.now() + VALE_MS;
  const resta = el("b", { class: "num convite-resta" }, "60 s");
  const cartao = cartaoDe(convite, resta);
  const relogio = setInterval(() => {
    // Rounded up, so 59,200 ms left read "60 s" and the last millisecond still reads "1 s". The
    // rest is taken from the clock, so late ticks don't lengthen the offer.
    const s = Math.ceil((ate - performance.now()) / 1000);
    if (s > 0) resta.textContent = `${s} s`;
    else {
      fechaConvite();
      toast("O desafio expirou.", "al");
    }
  }, CONTA_MS);
  aberto = { convite, cartao, relogio };
  document.body.append(cartao);
  ganchos.somUi?.("ok");
}

export function fechaConvite(): void {
  if (!aberto) return;
  clearInterval(aberto.relogio);
  aberto.cartao.remove();
  aberto = null;
}

/** The challenger has left the room. */
export function cancelouConvite(sala: string | undefined, de: string): void {
  const c = aberto?.convite;
  // Room and sender must both match, so a late withdrawal of another challenge leaves this card
  // alone.
  if (!c || c.sala !== sala || c.de !== de) return;
  fechaConvite();
  toast(`${c.apelido} cancelou o desafio.`, "al");
}

function recusar(): void {
  const c = aberto?.convite;
  if (!c) return;
  fechaConvite();
  void mandarPara(c.de, { k: "recusa", sala: c.sala, motivo: "recusou" });
}

function aceitar(): void {
  const c = aberto?.convite;
  if (!c) return;
  fechaConvite();
  const { RachaOnline } = ganchos;
  if (!RachaOnline) return;
  // Since the card came the player may have begun something.
  if (ocupado()) {
    toast("Termine o que está fazendo antes.");
    // The card is already closed here, so this message is the only answer the challenger gets.
    void mandarPara(c.de, { k: "recusa", sala: c.sala, motivo: "ocupado" });
    return;
  }
  // The place is set before the tab opens, because the drivers' list there reads its times by
  // `RC.local`.
  RC.local = c.local;
  if (!aberta()) abrir("racha");
  else if (aba !== "racha") irAba("racha");
  RachaOnline.entrar(c.codigo);
}
