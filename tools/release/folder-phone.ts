/*
 * Plays the part of a phone app, with a browser page as the screen and Node as the system beneath
 * it. liga starts a web server and puts window.rqCelular ahead of the game; calls that need Node
 * travel by name through rqPonte to the table chamadas, which works on files, preferences and the
 * network. Two folders steer what the page shows: serve changes the one in use now, mantem keeps
 * it for the next start, and abre goes back to the kept one. liga has to finish before abre, which
 * needs its address.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from "node:fs";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { dirname, join } from "node:path";
import type { BrowserContext, Page } from "playwright-core";
import type { PedidoDeRede } from "../../src/platform/phone-bridge.ts";

const TIPOS: Record<string, string> = {
  html: "text/html",
  js: "text/javascript",
  css: "text/css",
  json: "application/json",
};
/**
 * Marks a request for an absolute path on this computer instead of a file of the game. paraPagina
 * writes the same prefix by hand, so change both together.
 */
const ARQUIVOS = "/_arquivo_/";

/** What the page calls; each answer goes through the browser as JSON. */
type Chamada = (...args: never[]) => unknown;

/**
 * A phone made of a folder on this computer and a page in a browser: the app's files, its data, its preferences. The
 * page is served from the folder that the game chose, and opens anew when it chooses another.
 */
export class CelularDePastas {
  /**
   * Lives in Node, so it outlasts the page when the app is closed and opened again.
   */
  readonly preferencias = new Map<string, string>();
  /**
   * What happened, in order, as "serve 9.0.2" or "escreve <name>"; the rehearsal counts these
   * exact texts.
   */
  readonly feitos: string[] = [];
  private readonly dados: string;
  private servida: string;
  /**
   * The folder for the next start. Only mantem moves it, so a version that was served but not kept
   * is gone after abre.
   */
  private mantida: string;
  private servidor!: Server;
  private page: Page | null = null;
  endereco = "";

  constructor(
    private readonly embutida: string,
    raiz: string,
  ) {
    this.dados = join(raiz, "dados");
    this.servida = this.mantida = embutida;
    mkdirSync(this.dados, { recursive: true });
  }

  async liga(contexto: BrowserContext): Promise<void> {
    // Reads servida anew at each request: another folder needs no new server, and the page keeps
    // its origin.
    this.servidor = createServer((pedido, resposta) => {
      const caminho = decodeURIComponent(new URL(pedido.url ?? "", "http://x").pathname);
      // The slice leaves the prefix's last slash in place: "/_arquivo_/tmp/a.png" becomes
      // "/tmp/a.png".
      const arquivo = caminho.startsWith(ARQUIVOS)
        ? caminho.slice(ARQUIVOS.length - 1)
        : join(this.servida, caminho === "/" ? "index.html" : caminho);
      if (!existsSync(arquivo)) return void resposta.writeHead(404).end();
      // Browsers refuse a module script without a JavaScript type, so the extension has to decide.
      resposta.writeHead(200, { "content-type": TIPOS[arquivo.split(".").at(-1) ?? ""] ?? "application/octet-stream" });
      resposta.end(readFileSync(arquivo));
    });
    // Port 0 lets the system pick a free one, known only once the server listens.
    await new Promise<void>((pronto) => this.servidor.listen(0, "127.0.0.1", pronto));
    this.endereco = `http://127.0.0.1:${(this.servidor.address() as AddressInfo).port}/`;
    await contexto.exposeFunction("rqPonte", (nome: string, args: never[]) => this.chamadas[nome](...args));
    // The compiler wraps named functions in this helper, also those that run in the page.
    await contexto.addInitScript("window.__name = (f) => f");
    // Playwright sends the function's source to the page, so poePonte can't use anything from this
    // module.
    await contexto.addInitScript(poePonte);
  }

  /** The app starts: its page opens from the folder that it was told to keep. */
  async abre(contexto: BrowserContext): Promise<Page> {
    await this.page?.close();
    this.servida = this.mantida;
    this.page = await contexto.newPage();
    // Returns when the page starts to load, not when the game is ready; the caller waits for the
    // title itself.
    await this.page.goto(this.endereco, { waitUntil: "commit" });
    return this.page;
  }

  desliga(): void {
    this.servidor.close();
    // close alone would wait for connections that the browser still holds open.
    this.servidor.closeAllConnections();
  }

  /**
   * Takes the folder's path as it stands, while the file calls below start from dados.
   */
  private serve(pasta: string): void {
    this.feitos.push(`serve ${pasta.split("/").at(-1)}`);
    this.servida = pasta;
    // The answer reaches the old page first.
    setTimeout(() => void this.page?.goto(this.endereco, { waitUntil: "commit" }).catch(() => {}));
  }

  private readonly chamadas: Record<string, Chamada> = {
    chaves: () => [...this.preferencias.keys()],
    le: (k: string) => this.preferencias.get(k) ?? null,
    guarda: (k: string, v: string) => void this.preferencias.set(k, v),
    esquece: (k: string) => void this.preferencias.delete(k),
    // Bytes can't cross as JSON, hence base64. An HTTP error comes back as its status; baixa
    // throws instead.
    busca: async ({ url, resposta }: PedidoDeRede) => {
      const r = await fetch(url);
      const dados = Buffer.from(await r.arrayBuffer());
      return { status: r.status, dados: dados.toString(resposta === "json" ? "utf8" : "base64") };
    },
    lista: (pasta: string) =>
      readdirSync(join(this.dados, pasta), { withFileTypes: true }).map((e) => ({
        nome: e.name,
        pasta: e.isDirectory(),
      })),
    existe: (caminho: string) => existsSync(join(this.dados, caminho)),
    // Without force, a path that doesn't exist throws, and the page's promise is rejected.
    apaga: (caminho: string) => rmSync(join(this.dados, caminho), { recursive: true }),
    grava: (nome: string, base64: string) => {
      const arquivo = join(this.dados, nome);
      mkdirSync(dirname(arquivo), { recursive: true });
      writeFileSync(arquivo, Buffer.from(base64, "base64"));
      this.feitos.push(`escreve ${nome}`);
    },
    renomeia: (de: string, para: string) => renameSync(join(this.dados, de), join(this.dados, para)),
    endereco: (caminho: string) => `file://${join(this.dados, caminho)}`,
    baixa: async (url: string, nome: string) => {
      const r = await fetch(url);
      if (!r.ok) throw new Error(`resposta ${r.status}`);
      const arquivo = join(this.dados, nome);
      mkdirSync(dirname(arquivo), { recursive: true });
      writeFileSync(arquivo, Buffer.from(await r.arrayBuffer()));
      return { caminho: arquivo };
    },
    pasta: () => this.servida,
    serve: (pasta: string) => this.serve(pasta),
    serveEmbutida: () => this.serve(this.embutida),
    mantem: () => {
      this.mantida = this.servida;
    },
  };
}

/** Runs in the page, ahead of the game. */
function poePonte(): void {
  const { rqPonte } = window as unknown as { rqPonte(nome: string, args: unknown[]): Promise<never> };
  const chama =
    (nome: string) =>
    (...args: unknown[]): Promise<never> =>
      rqPonte(nome, args);
  // chamadas is one flat table, so the two meanings of grava need two names there: "guarda" for a
  // preference, "grava" for a file.
  window.rqCelular = {
    nativo: () => true,
    sistema: () => "android",
    preferencias: { chaves: chama("chaves"), le: chama("le"), grava: chama("guarda"), apaga: chama("esquece") },
    app: { versao: async () => "1.9.0", ouve() {} },
    rede: { busca: chama("busca") },
    dados: {
      lista: chama("lista"),
      existe: chama("existe"),
      apagaPasta: chama("apaga"),
      apaga: chama("apaga"),
      grava: chama("grava"),
      renomeia: chama("renomeia"),
      endereco: chama("endereco"),
      // Passes on these two arguments alone; whatever else the game gives stays in the page.
      baixa: (url, arquivo) => chama("baixa")(url, arquivo),
      paraPagina: (caminho) => `/_arquivo_${caminho}`,
    },
    paginas: {
      pasta: chama("pasta"),
      serve: chama("serve"),
      serveEmbutida: chama("serveEmbutida"),
      mantem: chama("mantem"),
    },
  };
}
