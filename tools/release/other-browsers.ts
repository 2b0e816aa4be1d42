import { spawn } from "node:child_process";
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import WebSocket from "ws";

/** What one finger does, or the mouse: WebKit's driver knows one held key a finger. */
export interface Acoes {
  type: "key" | "pointer";
  id: string;
  actions: readonly object[];
}

/** A page of a browser that isn't Chromium, as far as a walk through the game needs it. */
export interface OutraPagina {
  vai(endereco: string): Promise<unknown>;
  /** What an expression of the page gives, as far as JSON holds it. */
  avalia<T>(expressao: string): Promise<T>;
  /** As WebDriver describes it. What is held stays so until it is let go. */
  age(acoes: Acoes): Promise<unknown>;
  fecha(): Promise<void>;
}

/** A program has answered by then, ms. */
const PRAZO = 30_000;

interface Programa {
  /** Waits until it says what matches. */
  diz(oQue: RegExp): Promise<string>;
  termina(): Promise<void>;
}

/** A program beside this one, which it never outlives. */
function programa(nome: string, args: readonly string[], env = process.env): Programa {
  const processo = spawn(nome, args, { env, stdio: ["ignore", "pipe", "pipe"] });
  const mata = (): void => void processo.kill();
  process.once("exit", mata);
  let dito = "";
  for (const saida of [processo.stdout, processo.stderr]) saida.on("data", (parte) => (dito += parte));
  const acabou = new Promise<void>((fim) => {
    processo.once("exit", fim).once("error", (e) => {
      dito += e.message;
      fim();
    });
  });
  return {
    async diz(oQue) {
      for (const fim = Date.now() + PRAZO; Date.now() < fim; await new Promise((f) => setTimeout(f, 50))) {
        const [, achado] = oQue.exec(dito) ?? [];
        if (achado !== undefined) return achado;
      }
      throw new Error(`${nome} não responde: ${dito}`);
    },
    async termina() {
      process.off("exit", mata);
      mata();
      await acabou;
    },
  };
}

const emJson = (expressao: string): string => `JSON.stringify(${expressao}) ?? "null"`;

/** Firefox speaks WebDriver BiDi by itself. */
export async function firefox(): Promise<OutraPagina> {
  const perfil = mkdtempSync(join(tmpdir(), "ronquel-firefox-"));
  writeFileSync(join(perfil, "user.js"), 'user_pref("intl.accept_languages", "pt-BR");\n');
  const janela = ["--headless", "--width=1366", "--height=768"];
  const navegador = programa("firefox-esr", [...janela, "--profile", perfil, "--remote-debugging-port=0"]);
  const linha = new WebSocket(`${await navegador.diz(/BiDi listening on (ws:\S+)\s/)}/session`);
  await new Promise((aberta, falhou) => linha.once("open", aberta).once("error", falhou));
  const esperam = new Map<number, (resposta: { result: unknown; message?: string }) => void>();
  linha.on("message", (dados) => {
    const resposta = JSON.parse(String(dados));
    esperam.get(resposta.id)?.(resposta);
    esperam.delete(resposta.id);
  });
  let pedidos = 0;
  const pede = <T>(method: string, params: object): Promise<T> =>
    new Promise((feito, falhou) => {
      const id = ++pedidos;
      esperam.set(id, ({ result, message }) =>
        result ? feito(result as T) : falhou(new Error(`Firefox, ${method}: ${message}`)),
      );
      linha.send(JSON.stringify({ id, method, params }));
    });
  await pede("session.new", { capabilities: {} });
  const { contexts } = await pede<{ contexts: { context: string }[] }>("browsingContext.getTree", {});
  const { context } = contexts[0];
  return {
    vai: (url) => pede("browsingContext.navigate", { context, url, wait: "complete" }),
    async avalia(expressao) {
      const { result, exceptionDetails } = await pede<{
        result?: { value: string };
        exceptionDetails?: { text: string };
      }>("script.evaluate", { expression: emJson(expressao), target: { context }, awaitPromise: false });
      if (!result) throw new Error(`${exceptionDetails?.text}\n${expressao}`);
      return JSON.parse(result.value);
    },
    age: (acoes) => pede("input.performActions", { context, actions: [acoes] }),
    async fecha() {
      linha.close();
      await navegador.termina();
      rmSync(perfil, { recursive: true, force: true });
    },
  };
}

/** WebKit as Debian has it: a small browser, which a driver of its own leads, on a screen that nobody sees. */
export async function webkit(): Promise<OutraPagina> {
  const tela = programa("Xvfb", ["-displayfd", "1", "-screen", "0", "1366x768x24", "-nolisten", "tcp"]);
  const DISPLAY = `:${await tela.diz(/^(\d+)\n/)}`;
  const porta = 20_000 + (process.pid % 20_000);
  // Without a graphics card its newer way to the screen takes seconds a frame.
  const env = { ...process.env, DISPLAY, WEBKIT_DISABLE_DMABUF_RENDERER: "1" };
  const motorista = programa("WebKitWebDriver", [`--port=${porta}`], env);
  const pede = async <T>(method: string, caminho: string, corpo?: object): Promise<T> => {
    const resposta = await fetch(`http://127.0.0.1:${porta}/${caminho}`, { method, body: JSON.stringify(corpo) });
    const { value } = (await resposta.json()) as { value: T & { message?: string } };
    if (!resposta.ok) throw new Error(`WebKit, ${caminho}: ${value.message}\n${JSON.stringify(corpo)}`);
    return value;
  };
  for (const fim = Date.now() + PRAZO; !(await pede("GET", "status").catch(() => null)); ) {
    if (Date.now() > fim) throw new Error("WebKitWebDriver não responde.");
    await new Promise((f) => setTimeout(f, 100));
  }
  const { sessionId } = await pede<{ sessionId: string }>("POST", "session", { capabilities: {} });
  const sessao = `session/${sessionId}`;
  return {
    vai: (url) => pede("POST", `${sessao}/url`, { url }),
    avalia: async (expressao) =>
      JSON.parse(await pede("POST", `${sessao}/execute/sync`, { script: `return ${emJson(expressao)}`, args: [] })),
    age: (acoes) => pede("POST", `${sessao}/actions`, { actions: [acoes] }),
    async fecha() {
      await pede("DELETE", sessao);
      await motorista.termina();
      await tela.termina();
    },
  };
}
