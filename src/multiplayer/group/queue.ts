import { ehConta } from "../../online";
import type { FotoDaSala } from "../../contract";
import { duelo, solo } from "../live/group-race";
import { filaEspera } from "../park/track-busy";
import { solta } from "../park/track-channel";
import { novaTV } from "../tv/open";
import { esquecePedidos } from "./challenges";
import { opDe } from "./opponents";
import { trackPresenca } from "./presence";
import { chamaProximo, filaVolta } from "./queue-calls";
import type { EstadoSala, ParNaPista } from "./state";
import { vaiPraPista } from "./to-track";
import { agora, avisa, depois, ehAtual, redesenha } from "./world";

/** s after which a lone driver runs against the clock, and after which a pair on the track is no longer waited for. */
const SOLO_S = 12;
const PISTA_PARADA_S = 155;
/** ms between two checks while somebody waits alone, at least; and what is added to the wait. */
const CONFERE_MIN = 500;
const FOLGA = 300;

type Fila = FotoDaSala["fila"];

const segundos = (v: number | null): number | null => (v === null ? null : Math.max(0, v));

/** Since a count of seconds that came with the last list. */
const ate = (st: EstadoSala, s: number): number => s + (agora(st) - st.filaEm) / 1000;

function parDe(fila: Fila): ParNaPista | null {
  const naPista = fila.filter((f) => f.estado === "pista" && f.rodada !== null);
  const [a] = naPista;
  if (!a) return null;
  const b = naPista.find((f) => f !== a && f.rodada === a.rodada);
  return { r: a.rodada!, a: a.user_id, b: b?.user_id ?? null, ha: segundos(a.pista_ha) };
}

/** The queue as the server has it. */
export function aplicaFila(st: EstadoSala, fila: Fila | undefined, livreHa: number | null): void {
  st.temFila = !!fila;
  st.filaEm = agora(st);
  st.livreHa = segundos(livreHa);
  const boas = (fila ?? []).filter((f) => ehConta(f.user_id));
  st.fila = boas
    .filter((f) => f.estado !== "pista")
    .map((f) => ({ id: f.user_id, espera: Math.max(0, f.espera ?? 0) }));
  st.pista = parDe(boas);
  depois(st, 0, () => checaFila(st));
}

/** Why a turn can't be taken, said to the player; null when it can. */
function perdeVez({ mundo }: EstadoSala): string | null {
  const motivo = mundo.impede();
  if (motivo) {
    const dito = mundo.temJogo() ? motivo : "comece um jogo para ter um carro.";
    return `Sua vez na fila, mas ${dito.replace(/\.$/, "")}: você saiu da fila.`;
  }
  const entretido = mundo.entretido();
  if (mundo.corridas.st || mundo.ocupado || entretido === "corrida")
    return "Sua vez na fila chegou no meio de outra corrida: você saiu da fila.";
  return entretido && "Sua vez na fila chegou no meio de outra coisa: você saiu da fila.";
}

/** The queue has called the player. */
async function minhaVez(st: EstadoSala, { r, a, b }: ParNaPista): Promise<void> {
  const d = `F${r}`;
  st.filaFeitas.add(r);
  st.minhas.add(d);
  const perdi = (): boolean => {
    const motivo = perdeVez(st);
    if (!motivo) return false;
    avisa(st, motivo);
    filaVolta(st, r);
    return true;
  };
  if (perdi()) return;
  esquecePedidos(st);
  avisa(
    st,
    b ? "Sua vez! Puxada da fila: para a pista." : "Sua vez! Ninguém mais na fila: puxada contra o relógio.",
    "ok",
  );
  const aberta = await vaiPraPista(st);
  if (!ehAtual(st)) return;
  if (aberta && perdi()) {
    solta(st, "corre");
    return;
  }
  if (!aberta || !correNaFila(st, d, r, a, b)) filaVolta(st, r);
  trackPresenca(st, true);
}

function correNaFila(st: EstadoSala, d: string, r: number, a: string, b: string | null): boolean {
  const { corridas } = st.mundo;
  if (!b) return solo(corridas, st.g, { d, r });
  const papel = a === st.eu ? "dono" : "convidado";
  const op = opDe(st, a === st.eu ? b : a, null);
  return duelo(corridas, st.g, { d, r, papel, hostId: a, op, serie: 1, fila: true });
}

function comPar(st: EstadoSala, par: ParNaPista): void {
  const { r, a, b } = par;
  const d = `F${r}`;
  const minha = a === st.eu || b === st.eu;
  if (minha && !st.filaFeitas.has(r)) {
    void minhaVez(st, par);
    return;
  }
  const tv = st.tvs.get(d);
  if (!tv) {
    if (!minha && !st.minhas.has(d)) novaTV(st, { d, tipo: b ? "duelo" : "solo", r, quem: b ? [a, b] : [a] });
  } else if (!b && tv.tipo !== "solo" && !tv.resultado && tv.faixas.size <= 1) {
    tv.tipo = "solo";
    redesenha(st);
  }
  if (!minha && par.ha !== null && ate(st, par.ha) > PISTA_PARADA_S) chamaProximo(st);
}

/** Seconds until the first in line runs alone. */
function falta(st: EstadoSala): number {
  const livre = st.livreHa === null ? 0 : SOLO_S - ate(st, st.livreHa);
  return Math.max(SOLO_S - ate(st, st.fila[0].espera), livre);
}

/** The first in line asks for the next pair; for one who isn't there the owner does. */
function souEuQueChamo(st: EstadoSala): boolean {
  const [{ id }] = st.fila;
  return id === st.eu || (st.dono === st.eu && !st.pres.has(id));
}

/** What follows from the queue as it is now. */
export function checaFila(st: EstadoSala): void {
  if (!ehAtual(st) || !st.temFila) return;
  if (st.pista) {
    comPar(st, st.pista);
    return;
  }
  if (!st.fila.length || !souEuQueChamo(st)) return;
  const s = falta(st);
  if (st.fila.length > 1 || s <= 0) {
    if (!filaEspera(st)) chamaProximo(st);
    return;
  }
  const vez = ++st.vezSolo;
  depois(st, Math.max(CONFERE_MIN, s * 1000 + FOLGA), () => {
    if (vez === st.vezSolo) checaFila(st);
  });
}
