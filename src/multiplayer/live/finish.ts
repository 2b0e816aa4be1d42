import type { Race } from "../../core";
import { fimDaRodada, fimDoSolo } from "./heat-finish";
import { voltaParaSala } from "./leave";
import { voltou } from "./opponent-left";
import { resultadoDe, decide } from "./results";
import { aindaNaSala, repete } from "./send";
import type { EstadoRacha, Resultado, ResultadoDoRacha } from "./state";
import { contam } from "./word";

/** ms that a finished driver waits for the other's result. */
export const ESPERA_FIM = 15_000;
/** ms that the wait may grow while the other can be seen to be still driving. */
const AINDA_CORRE = 45_000;
/** ms without a line, or a word of the server, after which a run no longer counts. */
export const SEM_LINHA = 8000;
/** ms that a device which has just woken up gives to what it has missed. */
const ATRASADAS = 5000;
/** Nobody acknowledges a result: it goes out for as long as somebody may wait for it. */
const COPIAS = [0, 800, 2500, 5000, 7500, 10_000, 12_500, 15_000];

/** The wait for a driver begins when it was last seen on its way, if that was after the own finish. */
export function esperaAte(st: EstadoRacha, vistos: readonly { vistoEm: number }[]): number {
  const { em } = st.fimEu!;
  const visto = Math.max(em, ...vistos.map((o) => o.vistoEm));
  return Math.min(visto, em + AINDA_CORRE) + ESPERA_FIM;
}

/** Whether the wait for these is over; null while it goes on. "conexao": because the own line is down. */
export function acabouEspera(st: EstadoRacha, vistos: readonly { vistoEm: number }[]): "conexao" | "prazo" | null {
  const agora = st.mundo.agora();
  const { em } = st.fimEu!;
  if (st.caiuEm !== null && agora - Math.max(st.caiuEm, em) > SEM_LINHA) return "conexao";
  // Who slept while the others finished hears of them a moment later.
  const ate = Math.max(esperaAte(st, vistos), st.acordouEm > em ? st.acordouEm + ATRASADAS : 0);
  if (agora < ate) return null;
  return st.caiuEm !== null ? "conexao" : "prazo";
}

export const semEm = ({ rt, et, vel, queimou, quebrou, t60, semT }: Resultado): Resultado => ({
  rt,
  et,
  vel,
  queimou,
  quebrou,
  t60,
  semT,
});

/** ms by which a run may fall behind the others: for longer nobody waits. */
const PARADA = 12_000;

/** Leaves a race in which the device slept in the middle of the run; true when it did. */
export function saiSeParou(st: EstadoRacha, R: Race | null): boolean {
  if (st.modo === "solo" || st.fimEu || st.Tverde === null || !R || R.greenAt === null) return false;
  if (st.mundo.agora() - st.Tverde - 1000 * (R.clock - R.greenAt) <= PARADA) return false;
  voltaParaSala(st, "O jogo ficou parado no meio da passada: ela não valeu.", "pe");
  return true;
}

/** The own run is over. */
export function terminou(st: EstadoRacha, medido: Resultado): void {
  if (st.fimEu || saiSeParou(st, st.mundo.pista.atual(st))) return;
  const { ctx } = st;
  const fim = resultadoDe(medido);
  st.fimEu = { ...fim, em: st.mundo.agora() };
  repete(
    st,
    COPIAS,
    { k: "fim", r: st.rodada, ...fim },
    () => aindaNaSala(st) && (st.grupo !== null || st.ctx === ctx),
  );
  verificaFim(st);
}

/** Decides the run as soon as it can be. */
export function verificaFim(st: EstadoRacha): void {
  if (!st.fimEu || st.resultado) return;
  if (st.modo === "solo") {
    fimDoSolo(st);
    return;
  }
  const fins = contam(st);
  if (!fins) return;
  if (st.modo === "rodada") fimDaRodada(st, fins);
  else finaliza(st, fins);
}

const ladoDe = (st: EstadoRacha, lado: "eu" | "ele" | null): string | null =>
  lado === "eu" ? st.eu : lado === "ele" ? (st.op?.id ?? null) : null;

/** Two wins take the series; whoever is left alone (`wo`) takes it at once. */
function contaSerie(st: EstadoRacha, lado: "eu" | "ele" | null, wo: "eu" | "ele" | null): void {
  if (st.serie !== 3 || st.serieVenc) return;
  st.passadasSerie++;
  if (wo) {
    st.serieVenc = ladoDe(st, wo);
    st.serieWo = true;
  } else if (lado && ++st.placar[lado] === 2) st.serieVenc = ladoDe(st, lado);
}

/** Between two. Whose result didn't come in time has lost to the one that did. */
function finaliza(st: EstadoRacha, fins: Record<string, Resultado> | "conexao"): void {
  const [eu, ele] = fins === "conexao" ? [null, null] : [fins[st.eu] ?? null, fins[st.op?.id ?? ""] ?? null];
  const lado = decide(eu, ele);
  st.feitas++;
  if (fins !== "conexao") contaSerie(st, lado, !ele ? "eu" : !eu ? "ele" : null);
  st.resultado = {
    eu: semEm(st.fimEu!),
    ele,
    wo: !!eu && !ele,
    motivo: !eu ? "conexao" : ele ? null : (st.saiu ?? "sem resposta"),
    vencedor: ladoDe(st, lado),
    rodada: st.rodada,
    semGravar: !eu,
    ...daSerie(st),
  };
  if (st.op) voltou(st, st.op);
  st.mundo.pista.mostra(st);
}

export const daSerie = (st: EstadoRacha): Pick<ResultadoDoRacha, "serie" | "placar" | "serieVenc" | "serieWo"> => ({
  serie: st.serie,
  placar: { ...st.placar },
  serieVenc: st.serieVenc,
  serieWo: st.serieWo,
});
