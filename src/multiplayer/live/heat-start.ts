import { sincroniza } from "./clock-sync";
import { voltaParaSala } from "./leave";
import { ANTECEDENCIA, anuncia, poeLargada } from "./start";
import type { EstadoRacha, Participante } from "./state";

/** How long a heat waits for its racers, ms; a guest a little longer for its host. */
const ALINHA_MS = 30_000;
const ALINHA_CONVIDADO = 50_000;
/** Further tries to measure a clock that gave no answer. */
const TENTATIVAS = 2;

/** Whoever may still start. */
export const vivos = (st: EstadoRacha): Participante[] => [...st.part.values()].filter((p) => !p.saiu && !p.fora);

export const alinhou = (st: EstadoRacha, p: Participante): boolean => (p.id === st.eu ? st.alinhado.eu : p.alinhado);

const pronto = (st: EstadoRacha, p: Participante): boolean =>
  alinhou(st, p) && (p.id === st.eu ? st.mundo.visivel() : !p.oculto);

const faltaRelogio = (st: EstadoRacha, prontos: readonly Participante[]): boolean =>
  st.tentSinc < TENTATIVAS && prontos.some((p) => p.id !== st.eu && !st.offDe.has(p.id));

const PERDEU = "Você não alinhou a tempo: a rodada largou sem você. Assista pelo telão da sala.";

/** The host starts everybody who is ready: once all are, or after a while without the rest. */
export function largaRodada(st: EstadoRacha): void {
  const { mundo } = st;
  if (st.largou || !mundo.canalOk(st.canal)) return;
  const todos = vivos(st);
  const prontos = todos.filter((p) => pronto(st, p));
  const acabou = mundo.agora() - st.desde >= ALINHA_MS;
  if (prontos.length < 2) {
    if (acabou || todos.length < 2) voltaParaSala(st, "Rodada cancelada: menos de dois pilotos alinharam.");
    return;
  }
  if (prontos.length < todos.length && !acabou) return;
  if (faltaRelogio(st, prontos)) {
    if (st.sincronizando) return;
    st.tentSinc++;
    sincroniza(st, true);
    return;
  }
  larga(
    st,
    prontos.map((p) => p.id),
  );
}

function larga(st: EstadoRacha, quem: string[]): void {
  const T = st.mundo.agora() + ANTECEDENCIA;
  st.largou = true;
  st.quem = quem;
  const corre = quem.includes(st.eu);
  if (corre) poeLargada(st, T);
  const Tc = Object.fromEntries(quem.map((id) => [id, T + (id === st.eu ? 0 : (st.offDe.get(id) ?? 0))]));
  anuncia(st, { k: "largada", r: st.rodada, Tc, quem });
  if (!corre) ficaFora(st, PERDEU);
}

/** The heat goes on without this player, who watches. */
export function ficaFora(st: EstadoRacha, texto: string): void {
  st.fora = true;
  voltaParaSala(st, texto, undefined, true);
}

/** A guest doesn't wait for ever for a heat that doesn't start. */
export function vigiaRodada(st: EstadoRacha): void {
  if (st.largou || st.papel === "dono" || st.mundo.agora() - st.desde < ALINHA_CONVIDADO) return;
  voltaParaSala(st, "A rodada não largou: voltando para a sala.");
}
