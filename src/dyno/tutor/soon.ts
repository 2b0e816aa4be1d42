import { deUmaVez, emFatias, S } from "../../core";
import { buildOf, tuneOf } from "../../save";
import { modo, refresh, semDedo } from "../../shell";

/** What a redraw may spend on a question, ms. */
const NA_HORA = 2;

/** Answers that took longer, by what they depend on; the oldest ones go. */
const RESPOSTAS = new Map<string, unknown>();
const CABEM = 24;

/** Who waits for an answer that is being worked out. */
const ESPERAM = new Map<string, Set<() => void>>();

function guarda(chave: string, v: unknown): void {
  const [velha] = RESPOSTAS.keys();
  if (RESPOSTAS.size >= CABEM) RESPOSTAS.delete(velha);
  RESPOSTAS.set(chave, v);
}

function avisa(chave: string): void {
  const quem = ESPERAM.get(chave);
  ESPERAM.delete(chave);
  for (const pronto of quem ?? []) pronto();
}

/**
 * The answer, when it is known or takes but a moment. Otherwise undefined: it is worked out between the frames, and
 * `pronto` is called once asking again is worth it. `chave` names all that the answer depends on.
 */
export function jaOuDepois<T>(chave: string, partes: () => Generator<void, T>, pronto?: () => void): T | undefined {
  // Without a page there are no frames to spare.
  if (typeof requestAnimationFrame !== "function") return deUmaVez(partes());
  if (RESPOSTAS.has(chave)) return RESPOSTAS.get(chave) as T;
  const esperam = ESPERAM.get(chave);
  if (esperam) {
    if (pronto) esperam.add(pronto);
    return undefined;
  }
  const conta = partes();
  const ate = performance.now() + NA_HORA;
  do {
    const parte = conta.next();
    if (parte.done) {
      guarda(chave, parte.value);
      return parte.value;
    }
  } while (performance.now() < ate);
  ESPERAM.set(chave, new Set(pronto && [pronto]));
  emFatias(
    conta,
    (v) => {
      guarda(chave, v);
      avisa(chave);
    },
    { falhou: () => ESPERAM.delete(chave) },
  );
  return undefined;
}

/** All of the game that advice about the player's car depends on. */
export const retratoDoJogador = (): string => {
  const { dia, cur, money, nivel, dificuldade, estoque, entregas, carrinho, gic, mis } = S;
  const daVez = [dia, cur, money, nivel, dificuldade, estoque, entregas, carrinho, gic, Object.keys(mis).length];
  return JSON.stringify([...daVez, buildOf(cur), tuneOf(cur), S.puxadaInfo?.[cur]]);
};

/** Draws the hub again with an answer that has arrived. */
export const mostraResposta = (): void => semDedo(() => modo === "hub" && refresh());
