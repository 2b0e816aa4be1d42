import type { Page } from "playwright-core";
import { passa, solta } from "../driver";

/** From what the eye sees to what the hand does, and from one look to the next, ms. */
export const REACAO = 250;
export const OLHADA = 50;
/** No race takes longer, ms. */
const PRAZO = 150_000;

/** A race is under way: its pedals stand on the screen, or the legend of its keys. */
export const EM_CORRIDA = ".toque, #rodape-c";

/** What stands on the screen of a race. */
export interface Tela {
  /** The words over the lit controls. */
  chamadas: Record<string, string>;
  dica: string;
}

/** Thumbs on the controls or fingers on the keys: each knows where to read. */
export interface Maos {
  /** What to do about a new screen, and how long after it, ms. */
  le(tela: Tela): { em: number; faz(): Promise<unknown> }[];
  /** Something is held. */
  ocupadas(): boolean;
  solta(): Promise<unknown>;
}

const olha = (page: Page): Promise<Tela | null> =>
  page.evaluate((emCorrida) => {
    if (!document.querySelector(emCorrida)) return null;
    const chamadas: Record<string, string> = {};
    for (const b of document.querySelectorAll<HTMLElement>(".toque > .pedido[data-chamada]")) {
      const qual = [...b.classList].find((c) => /^t-(emb|freio|acel|sobe|para)$/.test(c));
      if (qual) chamadas[qual] = b.dataset["chamada"]!;
    }
    const dica = [...document.querySelectorAll<HTMLElement>("#dica-c:not([hidden]), #aula")];
    return { chamadas, dica: dica.map((e) => e.textContent.replace(/\s+/g, " ")).join(" ") };
  }, EM_CORRIDA);

/** The painters mostly rest while time runs ahead: one frame of theirs, for the picture. */
const pinta = (page: Page): Promise<void> =>
  page.evaluate(async () => {
    const tempo = window.rqTempo!;
    const antes = tempo.pintaUmDe;
    tempo.pintaUmDe = 1;
    await tempo.passa(1);
    tempo.pintaUmDe = antes;
  });

/**
 * Drives the open race by what the screen says, and by nothing else. `mudou` hears of every new screen. Returns for how
 * long at most nothing was said before the line, ms.
 */
export async function dirigePelaTela(
  page: Page,
  maos: Maos,
  mudou: (oQue: string) => Promise<unknown>,
): Promise<number> {
  const depois: { quando: number; faz(): Promise<unknown> }[] = [];
  let antes = "";
  let calado = 0;
  let maior = 0;

  for (let t = 0; ; t += OLHADA) {
    await passa(page, OLHADA);
    const tela = await olha(page);
    if (!tela) break;
    if (t > PRAZO) throw new Error(`nothing on the screen leads on from "${antes}"`);
    const agora = [...Object.entries(tela.chamadas).flat(), tela.dica].join(" ").trim();
    calado = agora || maos.ocupadas() ? 0 : calado + OLHADA;
    maior = Math.max(maior, calado);
    if (agora !== antes) {
      await pinta(page);
      await mudou(agora || "…");
      antes = agora;
    }
    depois.push(...maos.le(tela).map(({ em, faz }) => ({ quando: t + em, faz })));
    for (const coisa of depois.splice(0)) await (coisa.quando <= t ? coisa.faz() : depois.push(coisa));
  }
  await maos.solta();
  await solta(page);
  return maior;
}
