import { ganchos } from "../core";
import { chama, ligado } from "../online";
import { criar as criarSala, entrar as entrarNaSala } from "./group/enter";
import { fechaPagina, sair } from "./group/leave";
import { pulso } from "./group/pulse";
import { render as desenhaSala } from "./group_screen/room-view";
import { dizAdeus, sai, voltaParaSala } from "./live/leave";
import { manda } from "./live/send";
import { tentaLargar } from "./live/start";
import { SALA } from "./page-room";
import { MUNDO } from "./page-world";
import { ocupado } from "./room/busy";
import { despedida } from "./room/leave-room";
import { render } from "./room/room-screen";
import { instalaRua } from "./street/install";
import { criar, desafiar, entrar, rapido, respostaDesafio } from "./room/rooms";

/** Leaves everything in which the player meets others. */
async function encerrar(): Promise<void> {
  if (SALA.st) await sair(SALA.st);
  if (MUNDO.st) sai(MUNDO.st);
  await despedida;
}

/** The page came to the front or went away: nobody's tree comes down unseen. */
function mudouVista(): void {
  const { st } = MUNDO;
  if (!st?.op) return;
  manda(st, { k: "aba", r: st.rodada, oculta: document.hidden });
  if (!document.hidden) tentaLargar(st);
}

/** The page closes: the others needn't wait, and the server can give the place away. */
function fecha(): void {
  const { st } = MUNDO;
  if (SALA.st) fechaPagina(SALA.st);
  if (!st) return;
  dizAdeus(st);
  if (!st.grupo) void chama("sair_sala", { p_sala: st.sala.id });
}

/** A page that the browser brings back shows a room that has been left; a seat among many may still be free. */
function voltou(e: PageTransitionEvent): void {
  if (!e.persisted) return;
  if (MUNDO.st) voltaParaSala(MUNDO.st);
  if (SALA.st) void pulso(SALA.st);
}

/** Live races, where there is a server to meet on. */
export function instalaRachas(): void {
  if (!ligado()) return;
  ganchos.RachaOnline = {
    get st() {
      return MUNDO.st;
    },
    get ocupado() {
      return ocupado;
    },
    criar,
    entrar,
    rapido,
    desafiar,
    respostaDesafio,
    encerrar,
    render,
  };
  ganchos.SalaOnline = {
    get st() {
      return SALA.st;
    },
    get ocupado() {
      return ocupado;
    },
    criar: (o) => criarSala(SALA, o),
    entrar: (codigo) => entrarNaSala(SALA, codigo),
    render: (onde) => desenhaSala(SALA.st, onde),
  };
  instalaRua();
  if (typeof document === "undefined") return;
  document.addEventListener("visibilitychange", mudouVista);
  window.addEventListener("pagehide", fecha);
  window.addEventListener("pageshow", voltou);
}
