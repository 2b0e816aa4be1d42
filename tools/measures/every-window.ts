import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import { type Navegador, noTitulo } from "../browser";

/** The player reads a window for at least so many frames before the next press: a slow machine gets its time. */
const LE_QUADROS = 42;
const PIORES = 10;
const MARCA = "aperta ";

interface EventoDoNavegador {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  ts: number;
  /** Processor time of the thread, µs: what else runs on the machine doesn't count. */
  tdur?: number;
}

/** A stored game is there, and nothing has been worked out for it yet. */
async function recomeca(page: Page): Promise<void> {
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
    Object.assign(rq.S, { money: 1e6, nivel: 7, ato: 5, dia: 40 });
    Object.assign(rq.S.flags, { ato1: true });
    rq.esqueceCenas();
    rq.salvar();
  });
  await page.reload();
  await noTitulo(page);
}

/** Presses its way through every screen of a game with eight cars. Each press leaves a mark in the browser's record. */
async function passeia(page: Page): Promise<void> {
  await page.evaluate(
    async ([leQuadros, marca]) => {
      const { rq } = window;
      const espera = async (quadros: number): Promise<void> => {
        while (quadros-- > 0) await new Promise(requestAnimationFrame);
      };
      const aperta = async (nome: string, faz: () => unknown, le: number = leQuadros): Promise<void> => {
        performance.mark(marca + nome);
        faz();
        await espera(le);
      };
      const abas = (): HTMLElement[] => [...rq.UI.querySelectorAll<HTMLElement>('[role="tab"]')];

      await aperta("primeiro toque", () => rq.audioInit());
      // Who knows the way doesn't read.
      await aperta("continuar", () => rq.entrarJogo(), 3);
      await aperta("quadro, logo depois", () => rq.abrir("quadro"));
      await aperta("novo piloto", () => rq.irModo("novo"));
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
      Object.assign(rq.S, { money: 1e6, nivel: 7, ato: 5, dia: 40 });
      Object.assign(rq.S.flags, { ato1: true });
      await aperta("garagem", () => rq.entrarJogo());
      for (const modelo of Object.keys(rq.CARS).slice(1, 8)) rq.levaCarroNovo(modelo);
      while (rq.modo === "cena")
        await aperta("pular cena", () => rq.$<HTMLElement>("[aria-label^='Pular cena']")!.click());
      for (const lugar of ["mapa", "oficina", "autodromo", "rua", "desmanche", "garagem"] as const)
        await aperta("lugar: " + lugar, () => rq.viajar(lugar));
      for (const janela of Object.keys(rq.JANELAS)) {
        await aperta("janela: " + janela, () => rq.abrir(janela));
        for (let i = 1; i < abas().length; i++)
          await aperta(`${janela}: ${abas()[i].ariaLabel || abas()[i].textContent}`, () => abas()[i].click());
        await aperta("fechar: " + janela, () => rq.fecharJanela());
      }
      const car = "imperial_cupe";
      const b = rq.defaultBuild(car);
      const rival = { nome: "Rui Biela", car, b, t: rq.defaultTune(car, b) };
      for (const local of ["rua", "pista"] as const) {
        await aperta("cartão: " + local, () =>
          rq.abrirCorrida({ tipo: "racha", local, titulo: "Racha", premio: 800, rival }),
        );
        await aperta("box: " + local, () => rq.abrirBox());
        await aperta("largada: " + local, () => rq.irStage());
        const R = rq.race!;
        Object.assign(R, { fase: "run", greenAt: 2, released: 2.131 });
        Object.assign(R.s, { x: 230, v: 8, t60: 2.41, t100: 6.512, v100: 27, t201: 12.874, v201: 26, vmax: 26 });
        await aperta("resultado: " + local, () => rq.fimDaPassada());
        await espera(4 * leQuadros);
        rq.fechaCorrida();
        rq.irModo("hub");
        await espera(leQuadros);
      }
      await aperta("título", () => rq.abrirTitulo());
    },
    [LE_QUADROS, MARCA] as const,
  );
}

/** The longest stop of the page after each press, ms of its thread. */
function paradas(eventos: readonly EventoDoNavegador[]): Map<string, number> {
  const marcas = eventos.filter(({ name }) => name.startsWith(MARCA)).sort((a, b) => a.ts - b.ts);
  const { pid, tid } = marcas[0];
  const tarefas = eventos.filter((e) => e.pid === pid && e.tid === tid && e.tdur && /RunTask$/.test(e.name));
  return new Map(
    marcas.map(({ name, ts }, i) => {
      const ate = marcas[i + 1]?.ts ?? Infinity;
      // The task that holds the mark began before it.
      const depois = tarefas.filter(
        (t) => t.ts + t.tdur! > ts && t.ts < ate && !(marcas[i + 1] && t.ts + t.tdur! > ate),
      );
      return [name.slice(MARCA.length), Math.max(0, ...depois.map((t) => t.tdur! / 1000))];
    }),
  );
}

async function anda(navegador: Navegador, lentidao: number): Promise<Map<string, number>> {
  const jogo = await navegador.abre({ janela: "celular" });
  const { page } = jogo;
  await recomeca(page);
  const depurador = await page.context().newCDPSession(page);
  await depurador.send("Emulation.setCPUThrottlingRate", { rate: lentidao });
  await navegador.browser.startTracing(page, { categories: ["toplevel", "blink.user_timing"] });
  await passeia(page);
  const { traceEvents } = JSON.parse((await navegador.browser.stopTracing()).toString());
  await jogo.fecha();
  return paradas(traceEvents);
}

/** Other programs slow single presses down: the quickest of several walks counts for each of them. */
const maiorParada = (lentidao: number): Medida["mede"] => {
  const menores = new Map<string, number>();
  return async (navegador) => {
    for (const [nome, ms] of await anda(navegador, lentidao))
      menores.set(nome, Math.min(ms, menores.get(nome) ?? Infinity));
    const piores = [...menores].sort(([, a], [, b]) => b - a).slice(0, PIORES);
    console.log(piores.map(([nome, ms]) => `${ms.toFixed(0).padStart(7)} ms ${nome}`).join("\n"));
    return piores[0][1];
  };
};

export const medidas: Medida[] = [
  { nome: "maior parada em todas as janelas", unidade: "ms", limite: 50, mede: maiorParada(1) },
  { nome: "o mesmo, quatro vezes mais devagar", unidade: "ms", limite: 150, mede: maiorParada(4) },
];
