/*
 * Gives live races their clock, their server calls and their way to the screen, and drives the one
 * under way. comeca starts an interval; each beat steps the race held in MUNDO.st and then looks
 * after its tip. Nobody has to stop the interval: the first beat that finds st null clears it and
 * calls silencia. Server answers without usable data become null for the caller.
 */
import { modeloDe, S } from "../core";
import { aberta, abrirOnline, chama, entrega, ESTADO, redesenha } from "../online";
import { atualizaDica } from "../race";
import { corridaAberta, modo, protege, toast } from "../shell";
import type { EstadoRacha } from "./live/state";
import { PASSO, passo } from "./live/tick";
import type { Palavra } from "./live/word";
import type { Mundo } from "./live/world";
import { dica } from "./race/hints";
import { PISTA } from "./race/own-race";
import { canalOk } from "./replay/channel-live";
import { silencia } from "./replay/remote-voice";
import { redesenhaResultado } from "./result/result-screen";
import { cuidaDaSala } from "./room/keep-room";
import { sairDaSala } from "./room/leave-room";
import { leMarca, leOi, meuOi } from "./room/own-hello";
import { criar } from "./room/rooms";

let relogio: ReturnType<typeof setInterval> | undefined;

/** The race's tip is refreshed when what the race waits for has changed, not only with its clock. */
function cuidaDaDica(st: EstadoRacha): void {
  const R = PISTA.atual(st);
  const texto = R && dica(st, R);
  // The last text is kept in st.dica, and no race on the screen counts as null. A tip that is the
  // same after the player was elsewhere therefore still gets refreshed: text, null, text are two
  // changes.
  if (texto === st.dica) return;
  st.dica = texto;
  if (R) atualizaDica();
}

function anda(): void {
  const { st } = MUNDO;
  if (!st) {
    clearInterval(relogio);
    relogio = undefined;
    silencia();
    return;
  }
  protege("racha online", () => {
    passo(st);
    // Looked up again because the step may leave another race, or none, in MUNDO.st; the old one's
    // tip is then left alone.
    if (MUNDO.st === st) cuidaDaDica(st);
  });
}

let vaiRedesenhar = false;

/** Whatever changed at once is drawn once. */
function redesenhaLogo(): void {
  if (vaiRedesenhar) return;
  vaiRedesenhar = true;
  setTimeout(() => {
    // Cleared before drawing, so that a request made during the redraw schedules another one
    // instead of being lost.
    vaiRedesenhar = false;
    redesenha();
  });
}

/** The live races of this page. */
export const MUNDO: Mundo = {
  st: null,
  agora: () => performance.now(),
  depois: (ms, faz) => void setTimeout(faz, ms),
  visivel: () => !document.hidden,
  canalOk,
  pista: PISTA,
  comeca: () => {
    // A race that begins while the interval still runs takes it over; a second interval would step
    // the race twice per beat.
    relogio ??= setInterval(anda, PASSO);
  },
  cuidaDaSala,
  semCorrida: silencia,

  meuCarro: () => modeloDe(S.cur),
  meuOi: (st) => meuOi(st.sala.local),
  leOi,
  leMarca,

  avisa: (texto, tipo) => toast(texto, tipo),
  redesenha: redesenhaLogo,
  redesenhaResultado,
  abreSala() {
    if (modo === "corrida" && !corridaAberta()) abrirOnline("racha");
    else redesenha();
  },
  saiDaSala: sairDaSala,
  salaNova({ sala, serie }) {
    // Only an explicit false makes the new room private; a missing publica counts as public.
    if (aberta()) void criar({ local: sala.local, publica: sala.publica !== false, serie }, true);
  },

  async proximaRodada(sala) {
    const r = await chama("proxima_rodada", { p_sala: sala, p_n: 1 });
    // Run numbers start above zero: 3 is passed on, while 0 or missing data gives null.
    return r.data !== undefined && r.data > 0 ? r.data : null;
  },
  async julga(sala, { corrida, quem, fim, fecha }) {
    const r = await chama("racha_julga", {
      ...{ p_sala: sala, p_corrida: corrida, p_quem: quem },
      ...{ p_fim: fim, p_fecha: fecha },
    });
    return (r.data as Palavra | undefined) ?? null;
  },
  grava(racha) {
    if (!ESTADO.usuario) return;
    void entrega("racha_grava", { p_racha: racha }).then((r) => {
      if (r.data === undefined) console.warn("[racha] resultado não gravado:", r.erro);
    });
  },
};
