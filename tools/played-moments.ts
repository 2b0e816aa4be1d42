import { corrida, destinoCorrida, fechaCorrida, fimDaPassada, race } from "../src/race";
import { poeModo } from "../src/shell";
import { aplicarEfeito, avancarDialogo, cenaAtual, passo } from "../src/story";
import { fila, tocarFila, type LinhaCena } from "../src/characters";

/** Plays the scenes that wait, line by line; `escolhe` picks an answer, `le` hears every line. */
export function assisteCenas(
  escolhe: <T>(lista: readonly T[]) => T = ([primeira]) => primeira,
  le?: (linha: LinhaCena) => void,
): void {
  if (!cenaAtual && fila.length) tocarFila();
  for (let n = 0; cenaAtual; n++) {
    if (n > 500) throw new Error("a scene without end");
    const L = cenaAtual.linhas[cenaAtual.i - 1];
    if (L) le?.(L);
    if (L?.escolha) {
      aplicarEfeito(escolhe(L.escolha).efeito ?? {});
      passo();
    } else avancarDialogo();
  }
}

/** Ends the open run as if it had been driven, and leaves its result by the main button. */
export function terminaPassada(vence: boolean, { et, rt = 0.1 }: { et?: number; rt?: number } = {}): void {
  const [R, c] = [race, corrida];
  if (!R || !c) throw new Error("the race didn't open");
  // So slow that nobody asks for a cage.
  et ??= c.dist === 402 ? 20 : 12;
  const tempo = c.bracket ? c.bracket.dial + 0.02 : et;
  Object.assign(R, { fase: "run", greenAt: 2, released: 2 + rt });
  Object.assign(R.s, { t201: c.dist === 402 ? tempo * 0.65 : tempo, tFim: tempo, v201: 30, vmax: 30 });
  if (R.rival) {
    // Against a dial he misses his own by far, or by nothing.
    const [dele, erra] = vence ? [60, 1] : [3, 0.01];
    Object.assign(R.rival, { et: dele, rt: 0.1, reacao: 0.1, dial: dele - erra });
  }
  c.rivalQueima = false;
  deixaResultado();
}

/** Settles the finished run, and leaves its result by the main button. */
export function deixaResultado(): void {
  const c = corrida!;
  fimDaPassada();
  fechaCorrida();
  poeModo("hub");
  const segue = destinoCorrida(c);
  if (fila.length) tocarFila(segue);
  else segue();
}
