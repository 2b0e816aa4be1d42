import { relogioVelho, sincroniza } from "./clock-sync";
import { largaRodada } from "./heat-start";
import { aindaNaSala, manda, repete } from "./send";
import type { EstadoRacha } from "./state";
import { ehAtual } from "./world";

/** From the decision to the first amber, and alone; from there to green; ms. */
export const ANTECEDENCIA = 2200;
const ANTECEDENCIA_SOLO = 1200;
const ATE_VERDE = 1500;
/** A start announced too late, or from another time, is moved; ms. */
const PERTO = 300;
const LONGE = 6000;
const TARDE = 600;

const COPIAS = [0, 150, 450];
/** ms between two reports of a car that waits. */
export const REPETE_ALINHADO = 2500;

/** The tree comes down at this instant of the own clock; `Tc` as it was announced. */
export function poeLargada(st: EstadoRacha, T: number, Tc = T): void {
  st.Tlocal = T;
  st.Tverde = T + ATE_VERDE;
  // A room of two counts its runs from 1 again for who comes back.
  st.corrida = `${st.d ?? Tc}:${st.rodada}`;
}

/** A guest's tree, from an instant that the host worked out for its clock. */
export function recebeLargada(st: EstadoRacha, Tc: number): void {
  const falta = Tc - st.mundo.agora();
  poeLargada(st, falta < PERTO ? st.mundo.agora() + TARDE : falta > LONGE ? st.mundo.agora() + ANTECEDENCIA : Tc, Tc);
}

/** Announces the start; copies make up for lost messages. */
export function anuncia(st: EstadoRacha, largada: NonNullable<EstadoRacha["largada"]>): void {
  st.largada = largada;
  const { Tlocal } = st;
  repete(st, COPIAS, largada, () => aindaNaSala(st) && st.largada === largada && st.Tlocal === Tlocal);
}

/** Both cars stand in the stage, and both drivers look at them. */
const prontos = (st: EstadoRacha): boolean =>
  st.alinhado.eu && st.alinhado.ele && !st.op!.oculto && st.mundo.visivel() && st.mundo.canalOk(st.canal);

/** The host starts the tree once everything is ready for it. */
export function tentaLargar(st: EstadoRacha): void {
  if (st.papel !== "dono" || st.Tlocal !== null || st.fase !== "pista") return;
  if (st.modo === "rodada") {
    largaRodada(st);
    return;
  }
  const { mundo } = st;
  if (st.modo === "solo") {
    if (st.alinhado.eu && mundo.visivel()) poeLargada(st, mundo.agora() + ANTECEDENCIA_SOLO);
    return;
  }
  if (!st.op || !prontos(st)) return;
  if (relogioVelho(st)) {
    st.querLargar = true;
    sincroniza(st, true);
    return;
  }
  const T = mundo.agora() + ANTECEDENCIA;
  const Tc = T + st.offset;
  poeLargada(st, T, Tc);
  anuncia(st, { k: "largada", r: st.rodada, Tc });
}

/** The own car reached the stage, or still waits there. */
export function contaAlinhado(st: EstadoRacha): void {
  const { mundo } = st;
  const primeira = !st.alinhado.eu;
  if (!primeira && (st.Tlocal !== null || mundo.agora() - st.ultAlinhado < REPETE_ALINHADO)) return;
  // A driver who looks away isn't ready.
  if (!primeira && !mundo.visivel()) return;
  st.alinhado.eu = true;
  st.ultAlinhado = mundo.agora();
  manda(st, { k: "alinhado", r: st.rodada });
  if (primeira) tentaLargar(st);
}

/** Somebody still waits for a start that was announced: its copies were lost. */
export function repeteLargada(st: EstadoRacha): void {
  if (st.papel === "dono" && st.largada && ehAtual(st)) manda(st, st.largada);
}
