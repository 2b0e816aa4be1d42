import { spawnSync } from "node:child_process";
import { appendFileSync } from "node:fs";
import type { AddressInfo } from "node:net";
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Locator,
  type Page,
} from "playwright-core";
import { type Plugin, preview } from "vite";
import { RQ_CONFIG } from "../src/core/config";
import { instalaTempo } from "./page-clock";

/** The windows that every screen has to look right in. */
export const JANELAS = {
  celular: { viewport: { width: 844, height: 390 }, hasTouch: true, isMobile: true, deviceScaleFactor: 2 },
  notebook: { viewport: { width: 1366, height: 768 } },
  larga: { viewport: { width: 1920, height: 1080 } },
} satisfies Record<string, BrowserContextOptions>;

export type Janela = keyof typeof JANELAS;

/** Within one machine packing the game takes longer than handing it over. */
const semCompactar: Plugin = {
  name: "sem-compactar",
  configurePreviewServer({ middlewares }) {
    middlewares.use((pedido, _resposta, segue) => {
      delete pedido.headers["accept-encoding"];
      segue();
    });
  },
};

/** Serves a built game on a free port of this machine. */
export async function serve(pasta: string): Promise<{ endereco: string; fecha(): void }> {
  const servidor = await preview({
    configFile: false,
    // What is missing is missing, not the page once more.
    appType: "mpa",
    build: { outDir: pasta },
    preview: { host: "127.0.0.1", port: 0 },
    plugins: [semCompactar],
  });
  const { port } = servidor.httpServer.address() as AddressInfo;
  return { endereco: `http://127.0.0.1:${port}/`, fecha: () => void servidor.close() };
}

/** Tests open many pages and look at few pictures; what measures or takes pictures wants the browser of the players. */
const EM_TESTE = "VITEST" in process.env;

/** What is new in a version would lie over the title of every stored game. */
function jaViuAsNovidades(versao: string): void {
  try {
    if (localStorage.getItem("rq2_versao_vista") === null) localStorage.setItem("rq2_versao_vista", versao);
  } catch {
    // This page has no storage.
  }
}

/** One street race in sixty ends on a nail: tests drive where somebody has swept. */
function semPregos(): void {
  let rq: Window["rq"];
  Object.defineProperty(window, "rq", {
    configurable: true,
    get: () => rq,
    set: (v: Window["rq"]) => {
      rq = v;
      rq.PNEU.furo.chance = 0;
    },
  });
}

/**
 * With TEXTOS=FILE the game is played in a language without any entries, so that it stays Portuguese, and every text that
 * was to be translated is written there, for `tools/texts/main.ts played`.
 */
async function anotaTextos(contexto: BrowserContext, arquivo: string): Promise<void> {
  await contexto.route("**/i18n/*.json", (rota) => rota.fulfill({ json: {} }));
  await contexto.exposeFunction("anotaTextos", (textos: string[]) =>
    appendFileSync(arquivo, textos.map((texto) => JSON.stringify(texto) + "\n").join("")),
  );
  await contexto.addInitScript(() => {
    try {
      if (localStorage.getItem("rq2_idioma") === null) localStorage.setItem("rq2_idioma", '"en"');
    } catch {
      // This page has no storage.
    }
    const vistos = new Set<string>();
    const anota = (window as unknown as { anotaTextos(textos: string[]): void }).anotaTextos;
    setInterval(() => {
      const novos = window.rq?.textosPedidos().filter((texto) => !vistos.has(texto)) ?? [];
      for (const texto of novos) vistos.add(texto);
      if (novos.length) anota(novos);
    }, 400);
  });
}

function achaChromium(): string {
  if (process.env["CHROMIUM"]) return process.env["CHROMIUM"];
  const nomes = ["chromium", "chromium-browser", "google-chrome"];
  for (const nome of EM_TESTE ? ["chromium-headless-shell", ...nomes] : nomes) {
    const achado = spawnSync("sh", ["-c", `command -v ${nome}`], { encoding: "utf8" }).stdout.trim();
    if (achado) return achado;
  }
  throw new Error("Falta o Chromium: instale-o ou diga onde ele está na variável CHROMIUM.");
}

/** A page with the game, and what its console complained about. */
export interface JogoAberto {
  page: Page;
  /** Errors and uncaught exceptions of the page, in order. */
  erros: string[];
  fecha(): Promise<void>;
}

export interface Abertura {
  janela?: Janela;
  contexto?: BrowserContextOptions;
  /** Where the game comes from, when not from the served folder. */
  endereco?: string;
  /** With the online service, on one server for all such pages of this browser. */
  online?: boolean;
  /** After the address: "?splash=1". */
  busca?: string;
  /** Runs before the page loads: routes, scripts ahead of the game, stored keys. */
  antes?(page: Page): Promise<unknown>;
  /** Return as soon as the page was asked for, instead of at the title. */
  semEsperar?: boolean;
}

/** A page that keeps no copy is refused one as a browser does it; the driver's own refusal would look like a success. */
const SEM_GUARDAR = `self.ServiceWorkerContainer &&
  (ServiceWorkerContainer.prototype.register = () => Promise.reject(new DOMException("off", "SecurityError")))`;

export interface Navegador {
  browser: Browser;
  endereco: string;
  abre(o?: Abertura): Promise<JogoAberto>;
  fecha(): Promise<void>;
}

/**
 * The game built into `dist`, or into the folder named by the variable DIST, in a real browser. Build it with
 * `vite build --mode test` to have `window.rq`.
 */
export async function abreNavegador(pasta = process.env["DIST"] ?? "dist"): Promise<Navegador> {
  const servidor = await serve(pasta);
  let servico: Promise<{ endereco: string; fecha(): Promise<void> }> | null = null;
  const noServico = async (): Promise<string> => {
    // Few pages need it, and it takes its time.
    servico ??= import("../server/testing").then((s) => s.servidorDeTeste({ GAME_DIR: pasta }));
    return (await servico).endereco;
  };
  const browser = await chromium.launch({
    executablePath: achaChromium(),
    args: [
      ...["--no-sandbox", "--mute-audio", "--autoplay-policy=no-user-gesture-required"],
      // A page that lives for seconds never earns back what its code costs to be made fast.
      ...(EM_TESTE ? ["--js-flags=--no-turbofan"] : []),
    ],
  });
  return {
    browser,
    endereco: servidor.endereco,
    async abre(o = {}) {
      const contexto = await browser.newContext({
        // A copy kept by the page would answer in place of a test's own routes.
        serviceWorkers: "block",
        locale: "pt-BR",
        ...JANELAS[o.janela ?? "notebook"],
        ...o.contexto,
      });
      // What comes late on a busy machine comes all the same.
      contexto.setDefaultTimeout(60_000);
      // The test runner's compiler wraps named functions in this helper, also those that run in the page.
      await contexto.addInitScript("window.__name = (f) => f");
      await contexto.addInitScript(jaViuAsNovidades, JSON.stringify(RQ_CONFIG.versao));
      const arquivo = process.env["TEXTOS"];
      if (arquivo) await anotaTextos(contexto, arquivo);
      if (o.contexto?.serviceWorkers !== "allow") await contexto.addInitScript(SEM_GUARDAR);
      if (EM_TESTE) for (const prepara of [instalaTempo, semPregos]) await contexto.addInitScript(prepara);
      const page = await contexto.newPage();
      const erros: string[] = [];
      page.on("console", (m) => {
        if (m.type() === "error") erros.push(`${m.text()} ${m.location().url}`.trim());
      });
      page.on("pageerror", (e) => erros.push(String(e.stack ?? e)));
      await o.antes?.(page);
      const endereco = o.endereco ?? (o.online ? await noServico() : servidor.endereco);
      await page.goto(endereco + (o.busca ?? ""), { waitUntil: "commit" });
      if (!o.semEsperar) await noTitulo(page);
      return { page, erros, fecha: () => contexto.close() };
    },
    async fecha() {
      await browser.close();
      await (await servico)?.fecha();
      servidor.fecha();
    },
  };
}

/** Skips the scenes that play, by a click or by what else presses a button. */
export async function pulaCenas(
  page: Page,
  pressiona: (alvo: Locator) => Promise<unknown> = (alvo) => alvo.click(),
): Promise<void> {
  const pula = page.getByRole("button", { name: /^Pular cena/ });
  while (await page.evaluate(() => window.rq.modo === "cena")) await pressiona(pula);
}

/** Street races and jobs hang on the board from the first act on. */
export const passaDoPrologo = (page: Page): Promise<void> =>
  page.evaluate(() => {
    window.rq.S.flags["ato1"] = true;
  });

/** The manifest was read, the first frame drawn and the test table is there. */
export const noTitulo = (page: Page): Promise<unknown> =>
  page.waitForFunction(() => !!window.rq && window.rqJogo?.aberto === true, null, { timeout: 60_000 });
