import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import { type Navegador, noTitulo } from "../browser";
import { jogoDeMeses, jogoEmCurso } from "../game-under-way";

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
  await page.evaluate(jogoEmCurso);
  await page.evaluate(() => {
    window.rq.esqueceCenas();
    window.rq.salvar();
  });
  await page.reload();
  await noTitulo(page);
}

/** Does in the page what a press does there, in a turn of its own as a finger's, and leaves its mark in the browser's record. */
type Aperta = <A>(nome: string, faz: (a: A) => unknown, a?: A, le?: number) => Promise<void>;
const apertaNa =
  (page: Page): Aperta =>
  (nome, faz, a, le = LE_QUADROS) =>
    page.evaluate(`(async () => {
      performance.mark(${JSON.stringify(MARCA + nome)});
      (${faz})(${JSON.stringify(a)});
      for (let n = ${le}; n > 0; n--) await new Promise(requestAnimationFrame);
    })()`);

const LUGARES = ["mapa", "oficina", "autodromo", "rua", "desmanche", "garagem"] as const;

/** From the title through every place and window to a race and back, in a game with eight cars. */
async function passeia(page: Page): Promise<void> {
  const aperta = apertaNa(page);
  const naCena = () => page.evaluate(() => window.rq.modo === "cena");

  await aperta("primeiro toque", () => window.rq.audioInit());
  // Who knows the way doesn't read.
  await aperta("continuar", () => window.rq.entrarJogo(), null, 3);
  await aperta("quadro, logo depois", () => window.rq.abrir("quadro"));
  await aperta("novo piloto", () => window.rq.irModo("novo"));
  await page.evaluate(jogoEmCurso);
  await aperta("garagem", () => window.rq.entrarJogo());
  await page.evaluate(() => {
    for (const modelo of Object.keys(window.rq.CARS).slice(1, 8)) window.rq.levaCarroNovo(modelo);
  });
  while (await naCena()) await aperta("pular cena", () => window.rq.$(".pular-cena")!.click());
  for (const lugar of LUGARES) await aperta(`lugar: ${lugar}`, (l) => window.rq.viajar(l), lugar);
  for (const janela of await page.evaluate(() => Object.keys(window.rq.JANELAS))) {
    await aperta(`janela: ${janela}`, (j) => window.rq.abrir(j), janela);
    const abas = page.locator('#ui [role="tab"]');
    for (let i = 1; i < (await abas.count()); i++) {
      const nome = await abas.nth(i).evaluate((aba) => aba.ariaLabel || aba.textContent);
      await aperta(
        `${janela}: ${nome}`,
        (i) => document.querySelectorAll<HTMLElement>('#ui [role="tab"]')[i].click(),
        i,
      );
    }
    await aperta(`fechar: ${janela}`, () => window.rq.fecharJanela());
  }
  for (const local of ["rua", "pista"] as const) {
    const abre = (local: "rua" | "pista"): void => {
      const { rq } = window;
      const car = "imperial_cupe";
      const b = rq.defaultBuild(car);
      const rival = { nome: "Rui Biela", car, b, t: rq.defaultTune(car, b) };
      rq.abrirCorrida({ tipo: "racha", local, titulo: "Racha", premio: 800, rival });
    };
    await aperta(`cartão: ${local}`, abre, local);
    await aperta(`box: ${local}`, () => window.rq.abrirBox());
    await aperta(`box, pneu mais cheio: ${local}`, () => window.rq.$(".box-pista [aria-label^='Aumentar']")!.click());
    await aperta(`largada: ${local}`, () => window.rq.irStage());
    await page.evaluate(() => {
      const R = window.rq.race!;
      Object.assign(R, { fase: "run", greenAt: 2, released: 2.131 });
      Object.assign(R.s, { x: 230, v: 8, t60: 2.41, t100: 6.512, v100: 27, t201: 12.874, v201: 26, vmax: 26 });
    });
    await aperta(`resultado: ${local}`, () => window.rq.fimDaPassada(), null, 5 * LE_QUADROS);
    await aperta(`fim da corrida: ${local}`, () => {
      window.rq.fechaCorrida();
      window.rq.irModo("hub");
    });
  }
  await aperta("título", () => window.rq.abrirTitulo());
}

/** Of buttons that look alike so many are pressed in each window, and the next press follows after so many frames. */
const IGUAIS = 3;
const OLHA_QUADROS = 8;

/** What would end the walk: the game is left or deleted, and the browser's own windows open. */
const FORA = "Apagar|Excluir|Sair|Voltar ao título|Tela cheia|Fechar";

/** Presses every kind of button of every place and window, and in the dialogs that they open, in a long-played game. */
async function apertaTudo(page: Page): Promise<void> {
  await page.evaluate(jogoEmCurso);
  await page.evaluate(jogoDeMeses);
  await page.evaluate(
    async ([marca, fora, iguais, quadros, lugares]) => {
      const { rq } = window;
      const espera = async (n: number): Promise<void> => {
        while (n-- > 0) await new Promise(requestAnimationFrame);
      };
      const dialogo = (): HTMLElement | null => document.querySelector("#modal:not([hidden])");
      const nomeDe = (b: HTMLElement): string => (b.ariaLabel || b.textContent).replace(/[\d.,]+/g, "#").slice(0, 40);
      const botoes = (onde: HTMLElement): HTMLElement[] =>
        [...onde.querySelectorAll<HTMLElement>("button:enabled, summary")].filter(
          (b) => b.checkVisibility({ contentVisibilityAuto: true }) && !new RegExp(fora, "i").test(nomeDe(b)),
        );
      const aperta = async (nome: string, b: HTMLElement): Promise<void> => {
        // In a turn of its own, as a finger's press.
        await new Promise((pronto) => setTimeout(pronto));
        performance.mark(marca + nome);
        b.click();
        await espera(quadros);
      };
      const volta = async (janela: string | null, lugar: (typeof lugares)[number]): Promise<void> => {
        while (dialogo() || rq.modo === "cena") {
          if (dialogo()) rq.dispensaModal();
          else (rq.$(".fala-escolhas button") ?? rq.$(".pular-cena"))?.click();
          await espera(1);
        }
        if (rq.modo === "hub" && rq.janela === janela && rq.local === lugar) return;
        performance.mark(`${marca}de volta: ${janela ?? lugar}`);
        const passos = [
          () => {
            if (rq.modo === "corrida") rq.fechaCorrida();
            if (rq.modo !== "hub") rq.irModo("hub");
          },
          () => rq.local !== lugar && rq.viajar(lugar),
          () => (janela ? rq.abrir(janela) : rq.janela && rq.fecharJanela()),
        ];
        for (const passo of passos) {
          passo();
          await espera(quadros);
        }
      };
      const visita = async (janela: string | null, lugar: (typeof lugares)[number]): Promise<void> => {
        const vistos = new Set<string>();
        const parecidos = new Map<string, number>();
        const novo = (b: HTMLElement): boolean => {
          const jeito = `${b.className} ${b.parentElement!.className}`;
          const n = parecidos.get(jeito) ?? 0;
          if (n >= iguais || vistos.has(nomeDe(b))) return false;
          parecidos.set(jeito, n + 1);
          return true;
        };
        for (;;) {
          await volta(janela, lugar);
          const b = botoes(rq.UI).find(novo);
          if (!b) return;
          const nome = `${janela ?? lugar} ▸ ${nomeDe(b)}`;
          vistos.add(nomeDe(b));
          await aperta(nome, b);
          const sim = dialogo() && botoes(dialogo()!).at(-1);
          if (sim) await aperta(`${nome} ▸ ${nomeDe(sim)}`, sim);
        }
      };
      rq.entrarJogo();
      for (const lugar of lugares) await visita(null, lugar);
      for (const janela of Object.keys(rq.JANELAS)) await visita(janela, "garagem");
    },
    [MARCA, FORA, IGUAIS, OLHA_QUADROS, LUGARES] as const,
  );
}

/** The longest stop of the page after each press, ms of its thread. */
function paradas(eventos: readonly EventoDoNavegador[]): Map<string, number> {
  const marcas = eventos.filter(({ name }) => name.startsWith(MARCA)).sort((a, b) => a.ts - b.ts);
  const { pid, tid } = marcas[0];
  const tarefas = eventos.filter((e) => e.pid === pid && e.tid === tid && e.tdur && /RunTask$/.test(e.name));
  const maiores = new Map<string, number>();
  for (const [i, { name, ts }] of marcas.entries()) {
    const ate = marcas[i + 1]?.ts ?? Infinity;
    // The task that holds the mark began before it.
    const depois = tarefas.filter((t) => t.ts + t.tdur! > ts && t.ts < ate && !(marcas[i + 1] && t.ts + t.tdur! > ate));
    const nome = name.slice(MARCA.length);
    maiores.set(nome, Math.max(maiores.get(nome) ?? 0, ...depois.map((t) => t.tdur! / 1000)));
  }
  return maiores;
}

async function anda(navegador: Navegador, lentidao: number): Promise<Map<string, number>> {
  const jogo = await navegador.abre({ janela: "celular" });
  const { page } = jogo;
  await recomeca(page);
  const depurador = await page.context().newCDPSession(page);
  await depurador.send("Emulation.setCPUThrottlingRate", { rate: lentidao });
  await navegador.browser.startTracing(page, { categories: ["toplevel", "blink.user_timing"] });
  await passeia(page);
  await apertaTudo(page);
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
