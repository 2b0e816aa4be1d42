import type { Race } from "../../core";
import { fimDaRodada, fimDoSolo } from "./heat-finish";
import { voltaParaSala } from "./leave";
import { resultadoDe, decide } from "./results";
import { aindaNaSala, repete } from "./send";
import type { EstadoRacha, Resultado, ResultadoDoRacha } from "./state";

/** ms that a finished driver waits for the other's result. */
export const ESPERA_FIM = 15_000;
/** ms that the wait may grow while the other can be seen to be still driving. */
const AINDA_CORRE = 45_000;
/** ms without a line after which a run no longer counts. */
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

/** ms after which the others have decided without a result that didn't come: presence lasts that long, and its grace. */
const DESISTIRAM = 15_000;

/** The own result reached nobody in time: whatever the others made of the run, this device can't tell. */
const ninguemOuviu = ({ fimEu, fimFoi, mundo }: EstadoRacha): boolean =>
  (fimFoi ?? mundo.agora()) - fimEu!.em > DESISTIRAM;

/** Why the wait for the others' results is over; null while it goes on. */
export function acabouEspera(st: EstadoRacha, vistos: readonly { vistoEm: number }[]): "conexao" | "prazo" | null {
  const agora = st.mundo.agora();
  const caiu = st.caiuEm !== null;
  if (ninguemOuviu(st)) return "conexao";
  if (caiu && agora - Math.max(st.caiuEm!, st.fimEu!.em) > SEM_LINHA) return "conexao";
  // Who slept while the others finished can't say that they didn't.
  const dormiu = st.acordouEm > st.fimEu!.em;
  if (agora < Math.max(esperaAte(st, vistos), dormiu ? st.acordouEm + ATRASADAS : 0)) return null;
  return caiu || dormiu ? "conexao" : "prazo";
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
  if (st.modo === "solo") fimDoSolo(st);
  else if (st.modo === "rodada") fimDaRodada(st);
  else if (st.fimEle || st.saiu) finaliza(st, ninguemOuviu(st));
  else {
    const fim = acabouEspera(st, st.op ? [st.op] : []);
    if (fim) finaliza(st, fim === "conexao");
  }
}

const ladoDe = (st: EstadoRacha, lado: "eu" | "ele" | null): string | null =>
  lado === "eu" ? st.eu : lado === "ele" ? (st.op?.id ?? null) : null;

/** Two wins take the series; whoever is left alone takes it at once. */
function contaSerie(st: EstadoRacha, lado: "eu" | "ele" | null, wo: boolean): void {
  if (st.serie !== 3 || st.serieVenc) return;
  st.passadasSerie++;
  if (wo) {
    st.serieVenc = st.eu;
    st.serieWo = true;
  } else if (lado && ++st.placar[lado] === 2) st.serieVenc = ladoDe(st, lado);
}

/** `caiu`: the own line broke. A result that arrived counts, whatever became of its driver since. */
function finaliza(st: EstadoRacha, caiu: boolean): void {
  const ele = st.fimEle;
  const wo = !ele && !caiu;
  const lado = caiu ? null : decide(st.fimEu, ele);
  st.feitas++;
  if (!caiu) contaSerie(st, lado, wo);
  st.resultado = {
    eu: semEm(st.fimEu!),
    ele: caiu ? null : ele,
    wo,
    motivo: caiu ? "conexao" : ele ? null : (st.saiu ?? "sem resposta"),
    vencedor: ladoDe(st, lado),
    rodada: st.rodada,
    semGravar: caiu,
    ...daSerie(st),
  };
  st.mundo.pista.mostra(st);
}

export const daSerie = (st: EstadoRacha): Pick<ResultadoDoRacha, "serie" | "placar" | "serieVenc" | "serieWo"> => ({
  serie: st.serie,
  placar: { ...st.placar },
  serieVenc: st.serieVenc,
  serieWo: st.serieWo,
});
