import type { MensagemDeCorrida } from "../../contract";
import { manda } from "./send";
import { tentaLargar } from "./start";
import type { EstadoRacha, Troca } from "./state";
import { ehAtual } from "./world";

const PINGS = 6;
const ENTRE_PINGS = 110;
const JULGA = 450;
/** An exchange as long as this says nothing, nor does one so old; ms. */
const RTT_MAX = 5000;
const VELHA = 120_000;
const GUARDA = 30;
const GUARDA_TODAS = 60;
/** How long a measurement holds, ms. */
const VALE = 30_000;
const DESISTE = 3;

export const relogioVelho = (st: EstadoRacha): boolean => st.rtt === null || st.mundo.agora() - st.sincEm > VALE;

/** The host measures how far each guest's clock is from its own: six questions, of which the quickest answer counts. */
export function sincroniza(st: EstadoRacha, forca = false): void {
  if (st.papel !== "dono" || !st.op || st.sincronizando || !(forca || relogioVelho(st))) return;
  const { mundo } = st;
  const lote = ++st.lote;
  const desde = mundo.agora();
  st.sincronizando = true;
  const vale = (): boolean => ehAtual(st) && st.lote === lote;
  const pergunta = (i: number): void => manda(st, { k: "ping", id: lote * 100 + i, t0: mundo.agora() });
  pergunta(0);
  for (let i = 1; i < PINGS; i++) mundo.depois(i * ENTRE_PINGS, () => vale() && pergunta(i));
  mundo.depois(PINGS * ENTRE_PINGS + JULGA, () => vale() && julga(st, desde));
}

function julga(st: EstadoRacha, desde: number): void {
  st.sincronizando = false;
  const ultima = st.rel.at(-1);
  if (st.rtt !== null || (ultima && ultima.em >= desde)) {
    st.sincEm = st.mundo.agora();
    st.falhasSinc = 0;
    if (st.rtt !== null) manda(st, { k: "sinc", rtt: Math.round(st.rtt) });
  } else if (++st.falhasSinc >= DESISTE) {
    st.rtt = st.offset = 0;
    st.sincEm = st.mundo.agora();
    st.relogioAprox = true;
  }
  st.mundo.redesenha();
  if (!st.querLargar) return;
  st.querLargar = false;
  tentaLargar(st);
}

const rapida = (trocas: readonly Troca[]): Troca => trocas.reduce((a, b) => (b.rtt < a.rtt ? b : a));

const junta = (trocas: readonly Troca[], nova: Troca, maximo: number): Troca[] =>
  [...trocas, nova].filter((t) => nova.em - t.em < VELHA).slice(-maximo);

/** An answer came back to the host: the guest's clock was read in the middle of the way. */
export function anotaPong(st: EstadoRacha, m: Extract<MensagemDeCorrida, { k: "pong" }>): void {
  const em = st.mundo.agora();
  const rtt = em - m.t0;
  if (!(rtt >= 0 && rtt < RTT_MAX) || !Number.isFinite(m.tc)) return;
  const nova = { rtt, off: m.tc - (m.t0 + rtt / 2), em };
  st.relogioAprox = false;
  if (st.modo !== "rodada") {
    st.rel = junta(st.rel, nova, GUARDA);
    const melhor = rapida(st.rel);
    st.rtt = melhor.rtt;
    st.offset = melhor.off;
    return;
  }
  const dele = junta(st.relDe.get(m.de) ?? [], nova, GUARDA);
  const melhor = rapida(dele);
  st.relDe.set(m.de, dele);
  st.offDe.set(m.de, melhor.off);
  st.rttDe.set(m.de, melhor.rtt);
  st.rel = junta(st.rel, nova, GUARDA_TODAS);
  st.rtt = Math.max(...st.rttDe.values());
}
