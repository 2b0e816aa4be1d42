import type { CDPSession, Page } from "playwright-core";
import type { Medida } from "../bench";
import type { Navegador } from "../browser";
import { sossego } from "../driver";
import { jogoEmCurso } from "../game-under-way";

interface EventoDoNavegador {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
  /** Processor time of the thread, µs: what else runs on the machine doesn't count. */
  tdur?: number;
}

/** Each press leaves two marks: when the finger came down, and when the frame that shows it was drawn. */
const marcaApertos = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = ({ data }) => performance.mark(`visto ${data}`);
    window.addEventListener(
      "pointerdown",
      ({ timeStamp }) => {
        const qual = window.rq.janela;
        performance.mark(`aperta ${qual}`, { startTime: timeStamp });
        // A message comes after the frame's drawing.
        requestAnimationFrame(() => port2.postMessage(qual));
      },
      true,
    );
  });

/** Opens a window and presses a button of it. */
async function segura(page: Page, mouse: CDPSession, janela: string): Promise<void> {
  await page.evaluate((janela) => window.rq.abrir(janela), janela);
  // From here on it takes presses, and still fills itself.
  await sossego(page);
  const onde = await page.evaluate(() => {
    const meio = (b: Element): { x: number; y: number } => {
      const { x, y, width, height } = b.getBoundingClientRect();
      return { x: x + width / 2, y: y + height / 2 };
    };
    const aVista = (b: Element): boolean => b.contains(document.elementFromPoint(meio(b).x, meio(b).y));
    return meio([...window.rq.UI.querySelectorAll("button:enabled")].find(aVista)!);
  });
  const botao = { ...onde, button: "left", clickCount: 1 } as const;
  await mouse.send("Input.dispatchMouseEvent", { type: "mousePressed", ...botao });
  await page.waitForFunction((j) => performance.getEntriesByName(`visto ${j}`).length > 0, janela);
  const apertado = await page.evaluate(() => !!document.querySelector("button:active"));
  if (!apertado) throw new Error(`${janela}: o botão não parece apertado`);
  // Let go elsewhere, it does nothing.
  await mouse.send("Input.dispatchMouseEvent", { type: "mouseReleased", ...botao, x: 0, y: 0 });
}

/** What the page's thread had to do from the press to its answer, ms. */
function trabalho(eventos: readonly EventoDoNavegador[], janela: string): number {
  const marca = (nome: string): EventoDoNavegador => eventos.find(({ name }) => name === `${nome} ${janela}`)!;
  const [de, ate] = [marca("aperta"), marca("visto")];
  return eventos
    .filter((e) => e.pid === de.pid && e.tid === de.tid && e.tdur && e.dur && /RunTask$/.test(e.name))
    .map(({ ts, dur, tdur }) => {
      const dentro = Math.min(ts + dur!, ate.ts) - Math.max(ts, de.ts);
      return dentro > 0 ? (tdur! * dentro) / dur! / 1000 : 0;
    })
    .reduce((a, b) => a + b, 0);
}

/** Other programs slow single presses down: the quickest of several counts for each window. */
const menores = new Map<string, number>();

async function piorResposta(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  const { page } = jogo;
  await page.evaluate(jogoEmCurso);
  const janelas = await page.evaluate(() => {
    const { rq } = window;
    rq.esqueceCenas();
    rq.entrarJogo();
    return Object.keys(rq.JANELAS);
  });
  await marcaApertos(page);
  const mouse = await page.context().newCDPSession(page);
  await navegador.browser.startTracing(page, { categories: ["toplevel", "blink.user_timing"] });
  for (const janela of janelas) await segura(page, mouse, janela);
  const { traceEvents } = JSON.parse((await navegador.browser.stopTracing()).toString());
  await jogo.fecha();
  for (const janela of janelas)
    menores.set(janela, Math.min(trabalho(traceEvents, janela), menores.get(janela) ?? Infinity));
  const [[janela, ms]] = [...menores].sort(([, a], [, b]) => b - a);
  console.log(`${ms.toFixed(0).padStart(7)} ms ${janela}`);
  return ms;
}

export const medidas: Medida[] = [
  // Two frames of a screen that shows 60 a second.
  { nome: "botão apertado à vista, em qualquer janela", unidade: "ms", limite: 33, mede: piorResposta },
];
