import { type ChildProcess, spawn } from "node:child_process";
import { createServer, type Server } from "node:http";
import { type AddressInfo, connect, createServer as createNetServer, type Socket } from "node:net";
import { setTimeout as espera } from "node:timers/promises";
import { canalDe, type Elo } from "../../src/contract/index.ts";
import { CanalVivo, Conexao, type Falante } from "../../src/online/client/channels.ts";
import type { Aviso, Banco, Json, Quem } from "../banco/banco.ts";
import { ligaVivo, type ServicoVivo } from "./live.ts";

/** Account number `n` of a test. */
export const conta = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, "0")}`;
export const sala = (n: number) => `10000000-0000-4000-8000-${String(n).padStart(12, "0")}`;

/** The rights that a database would know. */
export class Direitos implements Banco {
  /** Who may not hear a channel: "channel account". */
  readonly barrados = new Set<string>();
  /** Owner of the live room with a code. */
  readonly salas = new Map<string, string>();
  private readonly ouvintes = new Set<(avisos: Aviso[]) => void>();

  async chama(quem: Quem, nome: string, args: Record<string, Json> = {}): Promise<Json> {
    if (nome === "desafio_info") return { criador: this.salas.get(String(args.p_codigo)) ?? "" };
    if (nome === "sala_pulso") return { sala: { fila_livre_ha: 3 }, fila: [] };
    const canal = String(args.p_canal);
    const eu = quem.papel === "conta" ? quem.conta : "";
    const meu = !canal.startsWith("piloto:") || canal === canalDe.piloto(eu);
    const ouve = meu && !this.barrados.has(`${canal} ${eu}`);
    return { ouve, fala: ouve || !meu, apelido: `Piloto ${Number(eu.slice(-4))}`, numero: 7 };
  }
  aoAvisar(fn: (avisos: Aviso[]) => void) {
    this.ouvintes.add(fn);
  }
  /** As a procedure would, on the server that it ran on: the first. */
  avisa(...avisos: Aviso[]) {
    [...this.ouvintes][0]?.(avisos);
  }
  expulsa(canal: string, quem: string) {
    this.barrados.add(`${canal} ${quem}`);
    this.avisa({ tipo: "tira", canal, conta: quem });
  }
  async fecha() {}
}

export interface ServidorDeTeste {
  url: string;
  http: Server;
  vivo: ServicoVivo;
  fecha(): Promise<void>;
}

/** Tokens of tests: the account, and when they end. */
export const token = (quem: string, vence = Date.now() / 1000 + 3_600) => `${quem}.${vence}`;

export async function servidor(banco: Banco, redisUrl?: string, porta = 0): Promise<ServidorDeTeste> {
  const http = createServer((_, res) => res.end());
  const confere = async (t: string) => {
    const [quem, vence] = t.split(/\.(.*)/);
    return /^0{8}-/.test(quem) && Number(vence) > Date.now() / 1000 ? { conta: quem, vence: Number(vence) } : null;
  };
  const vivo = await ligaVivo({ http, banco, confere, redisUrl });
  await new Promise<void>((pronto) => http.listen(porta, "127.0.0.1", pronto));
  return {
    url: `http://127.0.0.1:${(http.address() as AddressInfo).port}`,
    http,
    vivo,
    async fecha() {
      await vivo.fecha();
      http.closeAllConnections();
      await new Promise((pronto) => http.close(pronto));
    },
  };
}

/** A player's connection, as the game makes it. */
export function jogador(url: string, t: string) {
  type Sessao = Parameters<Parameters<Falante["ouve"]>[0]>[0];
  let trocou: (s: Sessao) => void = () => {};
  const conexao = new Conexao({
    endereco: url,
    usuario: { id: t.split(".")[0] },
    acesso: async () => t,
    enviaAvulso: () => Promise.reject(new Error("sem rede")),
    ouve: (fn) => {
      trocou = fn;
      return () => {};
    },
  });
  return {
    conexao,
    /** Another session: renewed, of another account, or none. */
    troca: (s: Sessao) => trocou(s),
    canal: <E extends Elo>(nome: string) => new CanalVivo<E>(conexao, nome),
    fecha: () => conexao.fecha(),
  };
}

/** A Redis of its own on a free port, or null where none is installed. */
export async function redisDeTeste(): Promise<{ url: string; fecha(): void } | null> {
  const porta = await new Promise<number>((achou) => {
    const s = createServer().listen(0, "127.0.0.1", () => {
      const { port } = s.address() as AddressInfo;
      s.close(() => achou(port));
    });
  });
  const processo: ChildProcess = spawn(
    "redis-server",
    ["--port", String(porta), "--bind", "127.0.0.1", "--save", "", "--appendonly", "no"],
    { stdio: "ignore" },
  );
  const falhou = new Promise<true>((sim) => processo.once("error", () => sim(true)));
  if (await Promise.race([falhou, espera(400, false)])) return null;
  return { url: `redis://127.0.0.1:${porta}`, fecha: () => processo.kill() };
}

/**
 * A line between players and their server that can break: `corta` ends every connection, `cala` loses it unnoticed. Of
 * several servers it leads to the first.
 */
export async function linha(...urls: string[]) {
  const destinos = urls.map((url) => Number(new URL(url).port));
  const pares = new Set<[Socket, Socket]>();
  let aberta = true;
  const porta = createNetServer((cliente) => {
    if (!aberta) return cliente.destroy();
    const servidor = connect(destinos[0], "127.0.0.1");
    const par: [Socket, Socket] = [cliente, servidor];
    pares.add(par);
    for (const s of par) {
      s.on("error", () => {});
      s.on("close", () => {
        if (pares.delete(par)) for (const outro of par) outro.destroy();
      });
    }
    cliente.pipe(servidor).pipe(cliente);
  });
  await new Promise<void>((pronto) => porta.listen(0, "127.0.0.1", pronto));
  const derruba = () => {
    for (const [cliente] of pares) cliente.destroy();
  };
  return {
    url: `http://127.0.0.1:${(porta.address() as AddressInfo).port}`,
    corta() {
      aberta = false;
      derruba();
    },
    /** The player's side ends; the server goes on believing in its own. */
    cala() {
      for (const par of [...pares]) {
        pares.delete(par);
        par[0].unpipe();
        par[1].unpipe();
        par[0].removeAllListeners("close").destroy();
      }
    },
    volta() {
      aberta = true;
    },
    /** From now on connections go to the next server. */
    muda: () => void destinos.shift(),
    fecha() {
      derruba();
      porta.close();
    },
  };
}
