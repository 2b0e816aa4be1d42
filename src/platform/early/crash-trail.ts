import type { JogoNaPagina } from "../page";
import type { ErroRelatado } from "./error-kinds";

/** Rewritten every 2 s while the game is in front: a game that the system kills leaves `aberta` true behind. */
export interface Trilha {
  aberta: boolean;
  tela: string;
  versao: string;
  quando: number;
  /** Script memory in use and its limit, MB. */
  heap: number | null;
  teto: number | null;
  canvasMpx: number | null;
  /** Device memory, GB. */
  ram: number | null;
}

var CHAVE = "rq_trilha";
var SETE_DIAS = 604800000;
var INTERVALO = 2000;

/** The entry about a game that ended by itself, or nothing when it was closed properly or too long ago. */
export function quedaDaTrilha(t: Trilha | null, agora: number): ErroRelatado | null {
  if (!t || t.aberta !== true || !(agora - t.quando < SETE_DIAS)) return null;
  var memoria = t.heap === null || t.heap === undefined ? "?" : t.heap + " de " + t.teto + " MB";
  var desenhos = t.canvasMpx === null || t.canvasMpx === undefined ? "?" : t.canvasMpx + " Mpx";
  return {
    nome: "O jogo fechou sozinho",
    msg: 'na última vez, na tela "' + t.tela + '" (versão ' + t.versao + ")",
    arq: "",
    origem: "trilha",
    tela: t.tela,
    quando: t.quando,
    pilha:
      "memória JS: " +
      memoria +
      " · desenhos em cache: " +
      desenhos +
      " · RAM do aparelho: " +
      (t.ram ? t.ram + " GB" : "?") +
      " · " +
      new Date(t.quando).toISOString(),
  };
}

function emMB(bytes: number | undefined): number | null {
  return typeof bytes === "number" ? Math.round(bytes / 1048576) : null;
}

function agora(w: Window, jogo: JogoNaPagina | undefined, tela: string, aberta: boolean): Trilha {
  var memoria = (w.performance as { memory?: { usedJSHeapSize: number; jsHeapSizeLimit: number } } | undefined)?.memory;
  var mpx = jogo ? jogo.canvasMpx() : null;
  return {
    aberta: aberta,
    tela: tela,
    versao: jogo ? jogo.versao : "?",
    quando: Date.now(),
    heap: emMB(memoria?.usedJSHeapSize),
    teto: emMB(memoria?.jsHeapSizeLimit),
    canvasMpx: mpx === null ? null : Math.round(mpx * 10) / 10,
    ram: (w.navigator as { deviceMemory?: number }).deviceMemory || null,
  };
}

/** Reads what the last opening left behind, then starts this opening's trail. */
export function segueTrilha(w: Window, tela: () => string): ErroRelatado | null {
  var queda: ErroRelatado | null = null;
  try {
    queda = quedaDaTrilha(JSON.parse(w.localStorage.getItem(CHAVE) || "null") as Trilha | null, Date.now());
  } catch (_e) {
    queda = null;
  }
  function grava(aberta: boolean): void {
    try {
      w.localStorage.setItem(CHAVE, JSON.stringify(agora(w, w.rqJogo, tela(), aberta)));
    } catch (_e) {
      // Without storage there is no trail.
    }
  }
  grava(true);
  w.setInterval(() => {
    if (!w.document.hidden) grava(true);
  }, INTERVALO);
  w.document.addEventListener("visibilitychange", () => {
    grava(!w.document.hidden);
  });
  w.addEventListener("pagehide", () => {
    grava(false);
  });
  try {
    var app = w.rqCelular?.nativo() ? w.rqCelular.app : undefined;
    if (app) {
      app.ouve("pausa", () => {
        grava(false);
      });
      app.ouve("retorno", () => {
        grava(true);
      });
      app.ouve("ativo", grava);
    }
  } catch (_e) {
    // The page's own events still keep the trail.
  }
  return queda;
}
