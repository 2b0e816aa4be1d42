import { entrarNaPista } from "./track";
import { manda } from "./send";
import type { EstadoRacha } from "./state";
import { ehAtual } from "./world";

/** ms between two copies of a request that may not have arrived. */
const REPETE = 2500;
/** ms after a break in which what was said during it comes in. */
const ATRASADAS = 1000;

function pedidoDe(st: EstadoRacha): NonNullable<EstadoRacha["pedido"]> {
  const dono = st.papel === "dono";
  return {
    k: "revanche",
    r: st.rodada,
    ...(dono && st.serie === 3 && { pe: st.placar.eu, pl: st.placar.ele }),
    ...(st.serie === 3 && { nova: st.serieVenc !== null }),
    ...(dono && st.prox !== null && { prox: st.prox }),
  };
}

/** The host of a group room's duel gets the next run's number from the server. */
async function reserva(st: EstadoRacha): Promise<boolean> {
  const { mundo, rodada } = st;
  mundo.redesenhaResultado(st);
  const prox = await mundo.proximaRodada(st.sala.id);
  if (!ehAtual(st) || st.rodada !== rodada) return false;
  if (prox !== null && prox > rodada) {
    st.prox = prox;
    return true;
  }
  st.revanche.eu = false;
  mundo.redesenhaResultado(st);
  mundo.avisa("Não deu para começar a próxima passada. Tente de novo.");
  return false;
}

/** The player wants the next run. */
export async function pedeRevanche(st: EstadoRacha): Promise<void> {
  if (!ehAtual(st) || st.fase !== "resultado" || st.saiu || st.caiuEm !== null || st.revanche.eu) return;
  st.revanche.eu = true;
  if (st.modo === "duelo" && st.papel === "dono" && !(await reserva(st))) return;
  mandaPedido(st);
  if (st.revanche.ele) novaRodada(st);
  else st.mundo.redesenhaResultado(st);
}

function mandaPedido(st: EstadoRacha): void {
  st.pediuEm = st.mundo.agora();
  st.pedido = pedidoDe(st);
  manda(st, st.pedido);
}

/** Once a step: who waits for the other's answer asks again. */
export function insisteNaRevanche(st: EstadoRacha): void {
  const espera = st.fase === "resultado" && st.revanche.eu && !st.saiu && st.pedido?.r === st.rodada;
  if (espera && st.mundo.agora() - st.pediuEm >= REPETE) mandaPedido(st);
}

/** The other wants the next run. */
export function recebeRevanche(st: EstadoRacha, m: NonNullable<EstadoRacha["pedido"]>): void {
  if (m.r !== st.rodada) {
    // It still waits at a result that the own race has left: the answer was lost.
    if (st.pedido?.r === m.r && st.op?.naPista !== st.rodada) manda(st, st.pedido);
    return;
  }
  // A late word, of before one of the two was away: it comes again, with the series as it stands now.
  if (st.saiu || st.caiuEm !== null || st.mundo.agora() - st.voltouEm < ATRASADAS) return;
  st.acabouSerie = m.nova === true;
  if (st.papel === "convidado") anotaDoDono(st, m);
  st.revanche.ele = true;
  if (st.revanche.eu) novaRodada(st);
  else st.mundo.redesenhaResultado(st);
}

const vitorias = (v: unknown): number | null => (Number.isInteger(v) ? Math.min(2, Math.max(0, v as number)) : null);

function anotaDoDono(st: EstadoRacha, m: NonNullable<EstadoRacha["pedido"]>): void {
  const eu = vitorias(m.pl);
  const ele = vitorias(m.pe);
  if (eu !== null && ele !== null) st.placarDono = { eu, ele };
  if (st.modo === "duelo" && Number.isInteger(m.prox) && m.prox! > st.rodada) st.prox = m.prox!;
}

export function zeraSerie(st: EstadoRacha): void {
  st.placar = { eu: 0, ele: 0 };
  st.serieVenc = null;
  st.serieWo = false;
  st.passadasSerie = 0;
}

/** Both devices go on from the host's score, or begin anew when one of them has seen the series end. */
function acertaSerie(st: EstadoRacha): void {
  const { placarDono, acabouSerie } = st;
  st.placarDono = null;
  st.acabouSerie = false;
  if (st.serie !== 3) return;
  if (st.serieVenc || acabouSerie) zeraSerie(st);
  else if (placarDono) st.placar = placarDono;
}

/** Both asked for it. */
function novaRodada(st: EstadoRacha): void {
  if (st.fase !== "resultado" || (st.modo === "duelo" && !(st.prox !== null && st.prox > st.rodada))) return;
  acertaSerie(st);
  st.rodada = st.modo === "duelo" ? st.prox! : st.rodada + 1;
  st.prox = null;
  st.mundo.pista.fecha(st);
  entrarNaPista(st);
}
