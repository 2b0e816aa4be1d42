import { ganchos } from "../../core";

/** When the last hand-over at an opening was asked, for this visit. */
const CHAVE_PULOU = "rq_sw_pulou";
/** A build that fails at its opening reloads the page no more often than this, ms. */
const ENTRE_TROCAS = 20_000;
const PROCURA_MS = 3_600_000;
/** The first visit's own files and its first minutes go ahead of the copy for later, ms. */
const DEPOIS_DO_TITULO = 8_000;

const noTitulo = (): boolean => !window.rqJogo?.aberto || window.rqJogo.tela() === "titulo";

/** Notes the hand-over; false when the last one is too near, or can't be noted. */
function podeTrocar(): boolean {
  try {
    const agora = Date.now();
    if (Math.abs(agora - Number(sessionStorage.getItem(CHAVE_PULOU))) < ENTRE_TROCAS) return false;
    sessionStorage.setItem(CHAVE_PULOU, String(agora));
    return sessionStorage.getItem(CHAVE_PULOU) === String(agora);
  } catch {
    return false;
  }
}

/** A build that came during an earlier visit takes over now, before anything is played. */
function aplicaEsperando({ waiting }: ServiceWorkerRegistration): void {
  if (!waiting || !noTitulo() || !podeTrocar()) return;
  // The former worker first ends what it is sending: by then somebody may be playing.
  const troca = (): void => {
    if (noTitulo()) location.reload();
  };
  navigator.serviceWorker.addEventListener("controllerchange", troca, { once: true });
  waiting.postMessage("pular");
}

async function registra(): Promise<void> {
  try {
    const registro = await navigator.serviceWorker.register("sw.js");
    aplicaEsperando(registro);
    const procura = (): void => void registro.update().catch(() => {});
    setInterval(() => navigator.onLine && procura(), PROCURA_MS);
    window.addEventListener("online", procura);
  } catch (e) {
    console.warn("o jogo não fica guardado para jogar sem internet", e);
  }
}

/**
 * Keeps the game's files for play without a connection; a new build comes in the background and enters at the next
 * opening.
 */
export function instalaJogoSemRede(): void {
  if (import.meta.env.DEV || !("serviceWorker" in navigator)) return;
  if (navigator.serviceWorker.controller) void registra();
  else ganchos.Atualizacao = { chegouNoTitulo: () => void setTimeout(registra, DEPOIS_DO_TITULO) };
}
