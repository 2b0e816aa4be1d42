import { ganchos, S, RQErro, MAN } from "../core";
import { partesDoErro } from "../platform/early/error-kinds";
import { janela, type Modo, modo } from "./screens";

/** Longest step of one frame, s: after a stall the game goes on, it doesn't jump. */
const PASSO_MAX = 0.05;

/** Timestamp of the previous frame, ms. */
let ultimo = 0;
/** Message of the last error written to the console. */
let ultimoErroQuadro = "";

/** A failure inside a frame: told once on the console while it repeats, and each time to the reporter. */
export function erroQuadro(e: unknown, onde: string): void {
  const { msg } = partesDoErro(e);
  if (msg !== ultimoErroQuadro) {
    ultimoErroQuadro = msg;
    console.error(e);
  }
  RQErro.relatar(e, onde);
}

/** What another room adds to a screen: its failure costs that part alone, and is told like one of a frame. */
export function protege<T>(onde: string, faz: () => T): T | null {
  try {
    return faz();
  } catch (e) {
    erroQuadro(e, onde);
    return null;
  }
}

const desenhaTitulo = (_now: number, dt: number): void => ganchos.drawTitulo?.(dt);

function desenhaHub(now: number, dt: number): void {
  if (!S) return;
  const lugar = janela === "dyno" ? "oficina" : janela === "desmanche" ? "desmanche" : (ganchos.local?.() ?? "");
  ganchos.desenhaLugar?.(lugar, now / 1000);
  ganchos.chuvaNoLugar?.(lugar, dt);
}

const DESENHA: Record<Modo, (now: number, dt: number) => void> = {
  titulo: desenhaTitulo,
  novo: desenhaTitulo,
  creditos: desenhaTitulo,
  opcoes: desenhaTitulo,
  online: desenhaTitulo,
  cena: (now) => ganchos.desenhaCenaAtual?.(now / 1000),
  hub: desenhaHub,
  corrida: (now, dt) => ganchos.tickCorrida?.(dt, { ini: now - dt * 1000, fim: now }),
};

/** One display frame: draws the screen, advances what runs on it, then the sound. */
export function quadro(now: number): void {
  const passo = (now - ultimo) / 1000;
  const dt = passo > 0 ? Math.min(PASSO_MAX, passo) : 0;
  if (Number.isFinite(now)) ultimo = now;
  if (MAN) {
    try {
      DESENHA[modo](now, dt);
      ganchos.tickMotorLivre?.(dt);
    } catch (e) {
      erroQuadro(e, "desenho da tela");
    }
  }
  try {
    ganchos.audioTick?.();
  } catch (e) {
    erroQuadro(e, "som");
  }
}

/** The next frame is asked for first, so that nothing in this one can stop the loop. */
function loop(now: number): void {
  requestAnimationFrame(loop);
  quadro(now);
}

export const comecaLoop = (): void => void requestAnimationFrame(loop);

export const zeraRelogioDoLoop = (): void => {
  ultimo = performance.now();
  ultimoErroQuadro = "";
};
