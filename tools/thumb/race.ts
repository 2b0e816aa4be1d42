import type { Page } from "playwright-core";
import { passa, solta } from "../driver";
import type { Dedos } from "../fingers";

/** From what the eye sees to what the thumb does, and from one look to the next, ms. */
const REACAO = 250;
const OLHADA = 50;
/** No race takes longer, ms. */
const PRAZO = 150_000;

const CONTROLES = ["t-emb", "t-freio", "t-acel", "t-sobe", "t-para"] as const;
/** Up the pedal, px: from its middle to its top. */
const ACIMA = 60;

/** What stands on the screen of a race. */
interface Tela {
  chamadas: Record<string, string>;
  dica: string;
}

const olha = (page: Page): Promise<Tela | null> =>
  page.evaluate((controles) => {
    if (!document.querySelector(".toque")) return null;
    const chamadas: Record<string, string> = {};
    for (const b of document.querySelectorAll<HTMLElement>(".toque > .pedido[data-chamada]")) {
      const qual = controles.find((c) => b.classList.contains(c));
      if (qual) chamadas[qual] = b.dataset["chamada"]!;
    }
    const dica = [...document.querySelectorAll<HTMLElement>("#dica-c:not([hidden]), #aula")];
    return { chamadas, dica: dica.map((e) => e.textContent.replace(/\s+/g, " ")).join(" ") };
  }, CONTROLES);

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
 * Drives the open race by what stands over the lit controls, and by nothing else. `mudou` hears of every new screen.
 * Returns for how long at most nothing was said before the line, ms.
 */
export async function dirigePelaTela(
  page: Page,
  dedos: Dedos,
  mudou: (oQue: string) => Promise<unknown>,
): Promise<number> {
  const lidas = new Map<string, string>();
  const postos = new Set<number>();
  const depois: { quando: number; faz(): Promise<unknown> }[] = [];
  // He aims at the middle of a pedal, until he is told better.
  let alto = 0.5;
  let antes = "";
  let calado = 0;
  let maior = 0;

  const levanta = async (id: number): Promise<void> => {
    if (postos.delete(id)) await dedos.tira(id);
  };
  const obedece = async (controle: (typeof CONTROLES)[number], chamada: string): Promise<void> => {
    const id = CONTROLES.indexOf(controle);
    if (controle === "t-sobe" || chamada.startsWith("TOQUE")) {
      await levanta(id);
      await dedos.poe(id, `.${controle}`);
      await passa(page, OLHADA);
      await dedos.tira(id);
    } else if (chamada === "SOLTE!") await levanta(id);
    else if (chamada === "NO ALTO") {
      alto = 0.9;
      if (postos.has(id)) await dedos.arrasta(id, -ACIMA);
    } else if (!postos.has(id)) {
      postos.add(id);
      await dedos.poe(id, `.${controle}`, controle === "t-acel" ? alto : 0.5);
    }
  };

  for (let t = 0; ; t += OLHADA) {
    await passa(page, OLHADA);
    const tela = await olha(page);
    if (!tela) break;
    if (t > PRAZO) throw new Error(`nothing on the screen leads on from "${antes}"`);
    const { chamadas, dica } = tela;
    const agora = [...Object.entries(chamadas).flat(), dica].join(" ").trim();
    calado = agora || postos.size ? 0 : calado + OLHADA;
    maior = Math.max(maior, calado);
    if (agora !== antes) {
      await pinta(page);
      await mudou(agora || "…");
      antes = agora;
    }
    for (const controle of CONTROLES) {
      const chamada = chamadas[controle] ?? "";
      if (lidas.get(controle) === chamada) continue;
      lidas.set(controle, chamada);
      if (chamada) depois.push({ quando: t + REACAO, faz: () => obedece(controle, chamada) });
    }
    while (depois.length && depois[0].quando <= t) await depois.shift()!.faz();
  }
  for (const id of postos) await dedos.tira(id);
  await solta(page);
  return maior;
}
