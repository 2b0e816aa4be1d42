import { daSerie, verificaFim } from "./finish";
import { voltaParaSala } from "./leave";
import { gravaSerieWo } from "./record";
import { zeraSerie } from "./rematch";
import type { EstadoRacha } from "./state";

const serieAberta = (st: EstadoRacha): boolean => st.serie === 3 && !st.serieVenc && st.passadasSerie > 0;

/** Whoever leaves an open series loses it. */
function woSerie(st: EstadoRacha, rodada: number): void {
  st.serieVenc = st.eu;
  st.serieWo = true;
  gravaSerieWo(st, rodada);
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
    frases: [],
    mudo: false,
  } satisfies Partial<EstadoRacha>);
  zeraSerie(st);
}

function saiuAntesDaLargada(st: EstadoRacha, nome: string): void {
  const naCorrida = st.mundo.pista.atual(st) !== null;
  st.mundo.pista.fecha(st);
  st.fase = "sala";
  if (serieAberta(st)) {
    woSerie(st, st.rodada);
    st.mundo.avisa(`${nome} saiu no meio da série: a série é sua por W.O.`);
  } else st.mundo.avisa(`${nome} saiu antes da largada.`);
  depoisDaSaida(st, naCorrida);
}

function saiuDaPista(st: EstadoRacha, nome: string): void {
  if (st.fimEu) verificaFim(st);
  else if (st.Tlocal === null) saiuAntesDaLargada(st, nome);
  else if (!st.fimEle) st.mundo.avisa(`${nome} saiu. Termine a passada: a vitória é sua por W.O.`);
}

/** Nobody is left to end the series with: it goes to who stayed. */
export function fechaSerie(st: EstadoRacha): void {
  if (!st.saiu || !serieAberta(st)) return;
  woSerie(st, st.rodada + 1);
  if (st.resultado && !st.resultado.modo) Object.assign(st.resultado, daSerie(st));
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
