/*
 * Lets the player race for a place on the street list, and shows its top ten. desafiarLista puts
 * the wanted place on the race ticket; after the race listaResultado reads it back from there and
 * moves the standings in the save. modalLista draws the window from those same standings.
 */
import { CARS } from "../../../catalogue";
import { type Corrida, S } from "../../../core";
import { el } from "../../../platform";
import { salvar, premioDif } from "../../../save";
import { modal, toast } from "../../../shell";
import { oa } from "../../../characters";
import { semAposta } from "../../board/board-races";
import { comoNome, nomeJogador } from "../../player-name";
import { abreBilhete } from "../../story/story-ticket";
import { famaDoDesafio, listaRua, NA_LISTA, type PilotoDaLista } from "./street-list";

/** Only the first place pays money. */
export const premioDoDesafio = (lugar: number): number => (lugar === 1 ? premioDif(10_000) : 0);

/** Races a driver of the list for the place. */
export function desafiarLista({ nome, car, b, t, pos }: PilotoDaLista): void {
  semAposta();
  abreBilhete({
    tipo: "lista",
    titulo: `Lista da rua · desafio pelo ${pos}º lugar contra ${nome}`,
    local: "rua",
    regras: "livre",
    rival: { nome, car, b: { ...b }, t: structuredClone(t) },
    premio: premioDoDesafio(pos),
    famaRua: famaDoDesafio(pos),
    lista: pos,
  });
}

/** Books a challenge: the winner takes the place, and everybody from there on moves one down. */
export function listaResultado({ lista: alvo }: Corrida, venceu: boolean): void {
  // A lost race, or one without a place on its ticket, leaves the list as it is.
  if (!venceu || !alvo) return;
  const L = listaRua();
  // Must run before minha changes, since minha bounds who moves. From outside (11), a win for 9th
  // place moves 9 to 10 and 10 to 11, off the list, and the player then takes 9.
  for (const p of L.pilotos) if (p.pos >= alvo && p.pos < L.minha) p.pos++;
  L.minha = alvo;
  const rei = `Você é ${oa("o novo Rei", "a nova Rainha")} da lista da rua!`;
  toast(alvo === 1 ? rei : `Você subiu para ${alvo}º na lista da rua.`, "ok");
  salvar();
}

/** The ten of the list. */
export function modalLista(): void {
  const { pilotos, minha } = listaRua();
  const linhas = pilotos.map(({ pos, nome, car }) => ({ pos, nome, car, eu: false }));
  if (minha <= NA_LISTA) linhas.push({ pos: minha, nome: nomeJogador(), car: S.cur, eu: true });
  // Whoever was pushed out stays in pilotos at 11 and is dropped here; the player's own row fills
  // the gap.
  const dez = linhas.filter(({ pos }) => pos <= NA_LISTA).sort((a, b) => a.pos - b.pos);
  const lista = el(
    "ol",
    { class: "etp-lista" },
    dez.map(({ pos, nome, car, eu }) =>
      el(
        "li",
        { class: eu && "eu" },
        el("span", null, `${pos}º`),
        el("b", null, el("span", comoNome(eu), nome), eu && " (você)"),
        el("span", null, CARS[car].nome),
      ),
    ),
  );
  modal("Lista da rua · Top 10", lista, [{ t: "Fechar", pri: true }]);
}
