import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import { abreNavegador, type Navegador, noTitulo } from "../browser";
import { jogoDeMeses, jogoEmCurso } from "../game-under-way";

/** The player reads a window for at least so many frames before the next press: a slow machine gets its time. */
const LE_QUADROS = 42;
const PIORES = 10;
const MARCA = "aperta ";

interface EventoDoNavegador {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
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
const aperta = <A>(page: Page, nome: string, faz: (a: A) => unknown, a?: A, le = LE_QUADROS): Promise<void> =>
  page.evaluate(`(async () => {
    performance.mark(${JSON.stringify(MARCA + nome)});
    (${faz})(${JSON.stringify(a)});
    for (let n = ${le}; n > 0; n--) await new Promise(requestAnimationFrame);
  })()`);

/** What the walk itself does to the game is no press. */
async function arruma(page: Page, ...jogo: (() => void)[]): Promise<void> {
  for (const faz of jogo) await aperta(page, "", faz, null, 1);
}

const pulaCenas = async (page: Page): Promise<void> => {
  while (await page.evaluate(() => window.rq.modo === "cena"))
    await aperta(page, "pular cena", () => window.rq.$(".pular-cena")!.click());
};

const LUGARES = ["mapa", "oficina", "autodromo", "rua", "desmanche", "garagem"] as const;
type Lugar = (typeof LUGARES)[number];

const entraNoJogo = (): void => window.rq.entrarJogo();

const levaOitoCarros = (): void => {
  for (const modelo of Object.keys(window.rq.CARS).slice(1, 8)) window.rq.levaCarroNovo(modelo);
};

/** Right after the load: from the title into the game and through its places, with eight cars. */
async function chega(page: Page): Promise<void> {
  await aperta(page, "primeiro toque", () => window.rq.audioInit());
  // Who knows the way doesn't read.
  await aperta(page, "continuar", () => window.rq.entrarJogo(), null, 3);
  await aperta(page, "quadro, logo depois", () => window.rq.abrir("quadro"));
  await aperta(page, "novo piloto", () => window.rq.irModo("novo"));
  await arruma(page, jogoEmCurso);
  await aperta(page, "garagem", () => window.rq.entrarJogo());
  await arruma(page, levaOitoCarros);
  await pulaCenas(page);
  for (const lugar of LUGARES) await aperta(page, `lugar: ${lugar}`, (l) => window.rq.viajar(l), lugar);
  await aperta(page, "título", () => window.rq.abrirTitulo());
}

/** To a race and back. */
async function corre(page: Page, local: "rua" | "pista"): Promise<void> {
  const abre = (local: "rua" | "pista"): void => {
    const { rq } = window;
    const car = "imperial_cupe";
    const b = rq.defaultBuild(car);
    const rival = { nome: "Rui Biela", car, b, t: rq.defaultTune(car, b) };
    rq.abrirCorrida({ tipo: "racha", local, titulo: "Racha", premio: 800, rival });
  };
  await aperta(page, `cartão: ${local}`, abre, local);
  await aperta(page, `box: ${local}`, () => window.rq.abrirBox());
  await page.locator(".box-pista [aria-label^='Aumentar']").first().waitFor();
  await aperta(page, `box, pneu mais cheio: ${local}`, () =>
    window.rq.$(".box-pista [aria-label^='Aumentar']")!.click(),
  );
  await aperta(page, `largada: ${local}`, () => window.rq.irStage());
  await arruma(page, () => {
    const R = window.rq.race!;
    Object.assign(R, { fase: "run", greenAt: 2, released: 2.131 });
    Object.assign(R.s, { x: 230, v: 8, t60: 2.41, t100: 6.512, v100: 27, t201: 12.874, v201: 26, vmax: 26 });
  });
  await aperta(page, `resultado: ${local}`, () => window.rq.fimDaPassada(), null, 5 * LE_QUADROS);
  await aperta(page, `fim da corrida: ${local}`, () => {
    window.rq.fechaCorrida();
    window.rq.irModo("hub");
  });
}

/** Into a window and through all its tabs. */
async function folheia(page: Page, janela: string): Promise<void> {
  await aperta(page, `janela: ${janela}`, (j) => window.rq.abrir(j), janela);
  const abas = page.locator('#ui [role="tab"]');
  for (let i = 1; i < (await abas.count()); i++) {
    const nome = await abas.nth(i).evaluate((aba) => aba.ariaLabel || aba.textContent);
    await aperta(
      page,
      `${janela}: ${nome}`,
      (i) => document.querySelectorAll<HTMLElement>('#ui [role="tab"]')[i].click(),
      i,
    );
  }
  await aperta(page, `fechar: ${janela}`, () => window.rq.fecharJanela());
}

/**
 * Of buttons that look alike so many are pressed in each window. The next press follows after so many frames, or sooner
 * where nothing is being worked out.
 */
const IGUAIS = 3;
const OLHA_QUADROS = [3, 8] as const;

/** What would end the walk: the game is left or deleted, and the browser's own windows open. */
const FORA = "Apagar|Excluir|Sair|Voltar ao título|Tela cheia|Fechar";

/** Presses every kind of button of a place or of a window, and in the dialogs that they open. */
const apertaTudo = (page: Page, lugar: Lugar, janela: string | null): Promise<void> =>
  page.evaluate(
    async ([marca, fora, iguais, [poucos, quadros], lugar, janela]) => {
      const { rq } = window;
      // What follows a frame is no part of it: a finger's press comes in a turn of its own.
      const espera = (): Promise<unknown> => new Promise((pronto) => requestAnimationFrame(() => setTimeout(pronto)));
      const olha = async (): Promise<void> => {
        let trabalha = true;
        for (let n = 0; n < quadros && (n < poucos || trabalha); n++) {
          await espera();
          if (n === poucos - 1) rq.semTrabalhos(() => (trabalha = false));
        }
      };
      const dialogo = (): HTMLElement | null => document.querySelector("#modal:not([hidden])");
      const nomeDe = (b: HTMLElement): string => (b.ariaLabel || b.textContent).replace(/[\d.,]+/g, "#").slice(0, 40);
      const botoes = (onde: HTMLElement): HTMLElement[] =>
        [...onde.querySelectorAll<HTMLElement>("button:enabled, summary")].filter(
          (b) => b.checkVisibility({ contentVisibilityAuto: true }) && !new RegExp(fora, "i").test(nomeDe(b)),
        );
      const aperta = async (nome: string, b: HTMLElement): Promise<void> => {
        // Nor is the search for the button.
        await new Promise((pronto) => setTimeout(pronto));
        performance.mark(marca + nome);
        b.click();
        await olha();
      };
      const volta = async (): Promise<void> => {
        while (dialogo() || rq.modo === "cena") {
          if (dialogo()) rq.dispensaModal();
          else (rq.$(".fala-escolhas button") ?? rq.$(".pular-cena"))?.click();
          await espera();
        }
        if (rq.modo === "hub" && rq.janela === janela && rq.local === lugar) return;
        performance.mark(`${marca}de volta: ${janela ?? lugar}`);
        if (rq.modo !== "hub") {
          if (rq.modo === "corrida") rq.fechaCorrida();
          rq.irModo("hub");
          await olha();
        }
        if (rq.local !== lugar) {
          rq.viajar(lugar);
          await olha();
        }
        if (rq.janela !== janela) {
          if (janela) rq.abrir(janela);
          else rq.fecharJanela();
          await olha();
        }
      };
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
        await volta();
        const b = botoes(rq.UI).find(novo);
        if (!b) return;
        const nome = `${janela ?? lugar} ▸ ${nomeDe(b)}`;
        vistos.add(nomeDe(b));
        await aperta(nome, b);
        const sim = dialogo() && botoes(dialogo()!).at(-1);
        if (sim) await aperta(`${nome} ▸ ${nomeDe(sim)}`, sim);
      }
    },
    [MARCA, FORA, IGUAIS, OLHA_QUADROS, lugar, janela] as const,
  );

type Trecho = (page: Page) => Promise<void>;

/** One part of the walk: the game that it needs, and its stretches, each for whichever browser is free. */
interface Parte {
  jogo: (() => void)[];
  trechos: Trecho[];
}

const passeio = (janelas: readonly string[]): Parte[] => [
  { jogo: [], trechos: [chega] },
  {
    jogo: [jogoEmCurso, levaOitoCarros, entraNoJogo],
    trechos: [
      (page) => corre(page, "rua"),
      (page) => corre(page, "pista"),
      ...janelas.map(
        (janela): Trecho =>
          (page) =>
            folheia(page, janela),
      ),
    ],
  },
  {
    jogo: [jogoEmCurso, jogoDeMeses, entraNoJogo],
    trechos: [
      ...LUGARES.map(
        (lugar): Trecho =>
          (page) =>
            apertaTudo(page, lugar, null),
      ),
      ...janelas.map(
        (janela): Trecho =>
          (page) =>
            apertaTudo(page, "garagem", janela),
      ),
    ],
  },
];

/** The longest stop of the page after each press, ms of its thread. */
function paradas(eventos: readonly EventoDoNavegador[]): Map<string, number> {
  const marcas = eventos.filter(({ name }) => name.startsWith(MARCA)).sort((a, b) => a.ts - b.ts);
  const { pid, tid } = marcas[0];
  const tarefas = eventos.filter((e) => e.pid === pid && e.tid === tid && e.tdur && e.dur && /RunTask$/.test(e.name));
  const maiores = new Map<string, number>();
  for (const { ts, dur, tdur } of tarefas) {
    // The task that holds the mark began before it.
    const marca = marcas.findLast((m) => m.ts < ts + dur!);
    const nome = marca?.name.slice(MARCA.length);
    if (nome) maiores.set(nome, Math.max(maiores.get(nome) ?? 0, tdur! / 1000));
  }
  return maiores;
}

interface Caminhante {
  janelas: string[];
  /** Walks for as long as there are stretches left; returns the longest stop after each press. */
  anda(partes: Parte[]): Promise<Map<string, number>>;
}

async function caminhante({ abre, browser }: Navegador, lentidao: number): Promise<Caminhante> {
  const { page, fecha } = await abre({ janela: "celular" });
  await recomeca(page);
  // The driver's own script, with which it finds elements, is compiled at the first question.
  await page.locator("#ui").count();
  return {
    janelas: await page.evaluate(() => Object.keys(window.rq.JANELAS)),
    async anda(partes) {
      const depurador = await page.context().newCDPSession(page);
      await depurador.send("Emulation.setCPUThrottlingRate", { rate: lentidao });
      await browser.startTracing(page, { categories: ["toplevel", "blink.user_timing"] });
      for (const { jogo, trechos } of partes) {
        if (!trechos.length) continue;
        await arruma(page, ...jogo);
        await pulaCenas(page);
        for (let vai = trechos.shift(); vai; vai = trechos.shift()) await vai(page);
      }
      // A game that goes on would slow the reading down.
      await depurador.send("Emulation.setCPUThrottlingRate", { rate: 1 });
      await page.evaluate(() => {
        window.requestAnimationFrame = () => 0;
      });
      const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
      await fecha();
      return paradas(traceEvents);
    },
  };
}

/** Browsers that walk at the same time: what counts is the time of their threads. */
const NAVEGADORES = 4;

/** Other programs slow single presses down: the quickest of several walks counts for each of them. */
const maiorParada = (lentidao: number): Medida["mede"] => {
  const menores = new Map<string, number>();
  return async (navegador) => {
    const primeiro = await caminhante(navegador, lentidao);
    const partes = passeio(primeiro.janelas);
    const andam = [primeiro.anda(partes)];
    const outros: Navegador[] = [];
    while (andam.length < NAVEGADORES) {
      const outro = await abreNavegador();
      outros.push(outro);
      andam.push((await caminhante(outro, lentidao)).anda(partes));
    }
    const maiores = new Map<string, number>();
    for (const paradas of await Promise.all(andam))
      for (const [nome, ms] of paradas) maiores.set(nome, Math.max(ms, maiores.get(nome) ?? 0));
    await Promise.all(outros.map((n) => n.fecha()));
    for (const [nome, ms] of maiores) menores.set(nome, Math.min(ms, menores.get(nome) ?? Infinity));
    const piores = [...menores].sort(([, a], [, b]) => b - a).slice(0, PIORES);
    console.log(piores.map(([nome, ms]) => `${ms.toFixed(0).padStart(7)} ms ${nome}`).join("\n"));
    return piores[0][1];
  };
};

export const medidas: Medida[] = [
  { nome: "maior parada em todas as janelas", unidade: "ms", limite: 50, mede: maiorParada(1) },
  { nome: "o mesmo, quatro vezes mais devagar", unidade: "ms", limite: 150, mede: maiorParada(4) },
];
