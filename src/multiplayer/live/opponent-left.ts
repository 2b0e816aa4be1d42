import { daSerie, verificaFim } from "./finish";
import { voltaParaSala } from "./leave";
import { serieWo } from "./record";
import { zeraSerie } from "./rematch";
import type { EstadoRacha, Oponente } from "./state";
import { donoDaSerie, sabida } from "./word";

/** After a run that ended without the server's word the series may be the other's already. */
const semPalavra = (st: EstadoRacha): boolean =>
  st.resultado !== null && (st.resultado.motivo === "conexao" || !sabida(st));

const serieAberta = (st: EstadoRacha): boolean =>
  st.serie === 3 && !st.serieVenc && st.passadasSerie > 0 && !semPalavra(st);

/** Whoever leaves an open series loses it. Two who lost sight of each other can't both say so: the server knows. */
async function woSerie(st: EstadoRacha, rodada: number): Promise<string | null> {
  const grava = serieWo(st, rodada);
  const dono = await donoDaSerie(st, true);
  if (dono === st.eu) void grava();
  return dono;
}

/** The room after the other has gone; the own race may have stood before it. */
function depoisDaSaida(st: EstadoRacha, naCorrida = false): void {
  const { mundo } = st;
  if (st.grupo || st.papel === "convidado" || st.desafio) {
    voltaParaSala(st);
    return;
  }
  if (st.saiu === "caiu") {
    voltaParaSala(st);
    mundo.salaNova(st);
    return;
  }
  esperaOutro(st);
  if (naCorrida) mundo.abreSala();
  else mundo.redesenha();
}

/** Ready for whoever comes next: a newcomer begins at the first run. */
export function esperaOutro(st: EstadoRacha): void {
  Object.assign(st, {
    op: null,
    saiu: null,
    fase: "sala",
    rodada: 1,
    rtt: null,
    offset: 0,
    rel: [],
    relogioAprox: false,
    falhasSinc: 0,
    pedido: null,
    placarDono: null,
    acabouSerie: false,
    frases: [],
    mudo: false,
  } satisfies Partial<EstadoRacha>);
  zeraSerie(st);
}

function saiuAntesDaLargada(st: EstadoRacha, nome: string): void {
  const naCorrida = st.mundo.pista.atual(st) !== null;
  st.mundo.pista.fecha(st);
  st.fase = "sala";
  const dono = serieAberta(st) ? woSerie(st, st.rodada) : Promise.resolve(null);
  void dono.then((id) =>
    st.mundo.avisa(
      id === st.eu ? `${nome} saiu no meio da série: a série é sua por W.O.` : `${nome} saiu antes da largada.`,
    ),
  );
  depoisDaSaida(st, naCorrida);
}

function saiuDaPista(st: EstadoRacha, nome: string): void {
  if (st.fimEu) verificaFim(st);
  else if (st.Tlocal === null) saiuAntesDaLargada(st, nome);
  else if (!st.fimEle) st.mundo.avisa(`${nome} saiu. Termine a passada: a vitória é sua por W.O.`);
}

/** Shows whose the series is under the result on the screen. */
async function mostraDono(st: EstadoRacha, quem: Promise<string | null>): Promise<void> {
  const { resultado } = st;
  const dono = await quem;
  if (!dono || st.resultado !== resultado || st.serieVenc) return;
  st.serieVenc = dono;
  st.serieWo = true;
  if (resultado && !resultado.modo) Object.assign(resultado, daSerie(st));
  st.mundo.redesenhaResultado(st);
}

/** Nobody is left to end the series with: it goes to who stayed. */
export function fechaSerie(st: EstadoRacha): void {
  if (!st.saiu || !serieAberta(st) || st.julgaSerie) return;
  st.julgaSerie = true;
  void mostraDono(st, woSerie(st, st.rodada + 1)).then(() => {
    st.julgaSerie = false;
    if (st.op) voltou(st, st.op);
  });
}

/** After a break of the own line: the other may have taken the series meanwhile. */
export function confereSerie(st: EstadoRacha): void {
  if (st.serie !== 3 || st.serieVenc || !st.passadasSerie) return;
  const { rodada } = st;
  const dono = donoDaSerie(st, false);
  if (st.fase === "resultado") void mostraDono(st, dono);
  // Already at the line for the next run: it begins another series.
  else if (st.Tlocal === null) void dono.then((id) => id && st.rodada === rodada && zeraSerie(st));
}

/** Whoever vanished and is back after the run may race again. */
export function voltou(st: EstadoRacha, op: Oponente): void {
  if (st.saiu !== "caiu" || op.ausenteDesde !== null || !st.resultado || st.julgaSerie) return;
  st.saiu = null;
  st.mundo.redesenhaResultado(st);
}

/** The opponent went ("saiu") or vanished ("caiu"). */
export function oponenteSaiu(st: EstadoRacha, como: "saiu" | "caiu"): void {
  if (st.saiu || !st.op) return;
  st.saiu = como;
  const nome = st.op.apelido;
  if (st.fase === "pista") saiuDaPista(st, nome);
  else if (st.fase === "resultado") {
    fechaSerie(st);
    st.mundo.redesenhaResultado(st);
  } else {
    st.mundo.avisa(`${nome} saiu da sala.`);
    depoisDaSaida(st);
  }
}
