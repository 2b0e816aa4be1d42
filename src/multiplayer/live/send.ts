import type { MensagemDeCorrida } from "../../contract";
import type { Corpo, EstadoRacha } from "./state";
import { ehAtual } from "./world";

/** Messages that wait for the line. */
const FILA = 16;
/** Out of date by the time the line is back. */
const NAO_ESPERAM: readonly Corpo["k"][] = ["pos", "ping", "pong", "parcial", "frase"];
/** So much hangs on these that they also go by request. */
const POR_PEDIDO: readonly Corpo["k"][] = ["fim", "sair"];

const rodadaDe = (m: object): number => ("r" in m ? (m.r as number) : 0);

function poeNaFila(st: EstadoRacha, m: MensagemDeCorrida): void {
  if (NAO_ESPERAM.includes(m.k)) return;
  st.fila = [...st.fila.filter((f) => f.k !== m.k || rodadaDe(f) !== rodadaDe(m)), m].slice(-FILA);
  const chave = `${m.k}:${rodadaDe(m)}`;
  if (!POR_PEDIDO.includes(m.k) || st.rest.has(chave)) return;
  st.rest.add(chave);
  st.canal?.enviaAvulso(m).catch(() => {});
}

const entrega = (st: EstadoRacha, m: MensagemDeCorrida): void => void st.canal?.envia(m).catch(() => {});

/** Tells the others; without a line the message waits, if it will still be worth something. */
export function manda(st: EstadoRacha, corpo: Corpo): void {
  if (!st.canal) return;
  const m = { ...corpo, de: st.eu, ...(st.d !== null && { d: st.d }) } as MensagemDeCorrida;
  if (st.mundo.canalOk(st.canal)) entrega(st, m);
  else poeNaFila(st, m);
}

/** The line is back. */
export function mandaFila(st: EstadoRacha): void {
  const fila = st.fila;
  st.fila = [];
  for (const m of fila) entrega(st, m);
}

/** Sends the same at each of these times, ms, for as long as it is worth it. */
export function repete(st: EstadoRacha, tempos: readonly number[], corpo: Corpo, vale: () => boolean): void {
  for (const t of tempos) {
    if (t === 0) manda(st, corpo);
    else st.mundo.depois(t, () => vale() && manda(st, corpo));
  }
}

/** The race, or the group room that it ran in, is still the player's. */
export const aindaNaSala = (st: EstadoRacha): boolean => st.grupo?.ativo() ?? ehAtual(st);
