/*
 * Runs the street over plain WebSockets: an upgrade request is checked, its driver gets a place
 * through the shared memory, and what they send goes to the others on that street. `ruas` holds
 * only the drivers connected to this server, while the memory's list says who is there across
 * servers. Messages go to local drivers directly and to the other servers by publishing, where
 * `entregaAqui` hands them out. After a change in the list `contaQuemEsta` makes each server send
 * its drivers the whole list anew. A place taken in `entra` has to be given back through `sai`.
 */
import { randomUUID } from "node:crypto";
import type { IncomingMessage } from "node:http";
import * as v from "valibot";
import { type WebSocket, WebSocketServer } from "ws";
import { leMensagem, marcaDaRua } from "../../src/contract/checks.ts";
import { FIM_RUA, type MensagemDeRua, PROTOCOLO_RUA, REP } from "../../src/contract/index.ts";
import type { Banco } from "../banco/banco.ts";
import { balde, umPorVez } from "./bucket.ts";
import { leJson } from "../door.ts";
import { motivoDe } from "../log.ts";
import type { Casa } from "./connection.ts";
import { confereChamada } from "./inbox.ts";
import type { Memoria } from "./memory.ts";
import { type Direito, direitoEm, type Quem } from "./rights.ts";
import { type Fios, recusaFio, type Sobe } from "./upgrades.ts";

/** A reader this far behind, bytes, gets no positions until it has caught up. */
const ATRASO = 64 * 1024;
/** A little earlier than the client's own limit: the network bunches frames up. */
const ENTRE_MARCAS = REP.MARCA_MS - 300;
/**
 * Silence and ended tokens are noticed only on this round, so a driver may stay up to about 15 s
 * beyond either limit.
 */
const RONDA = 15_000;

interface Motorista extends Quem, Pick<Direito, "apelido" | "numero"> {
  ws: WebSocket;
  /** Tells this connection from an earlier one of the account. */
  conexao: string;
  /** When the token ends, s since 1970. */
  vence: number;
  /**
   * 0 until the memory has given a place; what the driver sends before that is dropped.
   */
  rua: number;
  /**
   * When the last message came, in ms. Binary ones and `ping` count too.
   */
  ouvido: number;
}

export interface OpcoesDaRua {
  banco: Banco;
  memoria: Memoria;
  confere: Casa["confere"];
  fios: Fios;
  log: Casa["log"];
}

const lista = (rua: number) => `via:${rua}`;
const objeto = (texto: string): Record<string, unknown> | null => {
  const o = leJson(texto);
  return o && typeof o === "object" && !Array.isArray(o) ? (o as Record<string, unknown>) : null;
};

/** Who asks for the street: the token is the second subprotocol. It is never logged, nor sent back. */
const tokenDe = (req: IncomingMessage) => {
  const [nome, token] = (req.headers["sec-websocket-protocol"] ?? "").split(",").map((p) => p.trim());
  return nome === PROTOCOLO_RUA ? token : undefined;
};

/** The avenue that free drivers share: streets of five, where everybody hears everybody. */
export function ligaRua({ banco, memoria, confere, fios, log }: OpcoesDaRua) {
  const ruas = new Map<number, Map<string, Motorista>>();
  const wss = new WebSocketServer({
    noServer: true,
    maxPayload: 2 * REP.BYTES_MARCA,
    handleProtocols: () => PROTOCOLO_RUA,
  });

  // ---------------------------------------------------------------- within one street

  function entregaAqui(rua: number, texto: string, menos: string, para: string | null, posicao: boolean) {
    const todos = ruas.get(rua);
    const quem = para ? [todos?.get(para)] : (todos?.values() ?? []);
    // Only positions are withheld from a slow reader, as the next one replaces them; everything
    // else is queued. A `para` who is on another server isn't found here and is reached by the
    // publishing.
    for (const m of quem) if (m && m.conta !== menos && !(posicao && m.ws.bufferedAmount > ATRASO)) m.ws.send(texto);
  }

  function entrega(rua: number, texto: string, menos = "", para: string | null = null, posicao = false) {
    entregaAqui(rua, texto, menos, para, posicao);
    memoria.publica(lista(rua), [texto, menos, para, posicao]);
  }

  async function mostraQuemEsta(rua: number) {
    // A driver who has a place but hasn't sent a mark yet has a null record, and isn't shown.
    const marcas = Object.entries(await memoria.le(lista(rua))).filter(([, marca]) => marca);
    entregaAqui(rua, JSON.stringify({ k: "pres", l: Object.fromEntries(marcas) }), "", null, false);
  }

  /** Each server reads the list itself: a sent one could overtake a newer one. */
  async function contaQuemEsta(rua: number) {
    memoria.publica(lista(rua), null);
    await mostraQuemEsta(rua);
  }

  function ouveOutros(rua: number) {
    // Null is the sign to read the list again; otherwise the data are the arguments of
    // `entregaAqui` after the street.
    memoria.assina(lista(rua), (dados) => {
      if (dados) entregaAqui(rua, ...(dados as [string, string, string | null, boolean]));
      else mostraQuemEsta(rua).catch(() => {});
    });
  }

  function sai(m: Motorista) {
    const todos = ruas.get(m.rua);
    // If the same account has already come back to this street, the map holds the newer
    // connection, and the older one's close must not remove it. The memory compares the connection
    // in the same way.
    if (todos?.get(m.conta) === m) {
      todos.delete(m.conta);
      if (!todos.size) {
        ruas.delete(m.rua);
        memoria.cancela(lista(m.rua));
      }
    }
    const fora = async () => (await memoria.tira(lista(m.rua), m.conta, m.conexao)) && contaQuemEsta(m.rua);
    fora().catch(() => {});
  }

  async function entra(m: Motorista) {
    // Whoever is on a street with this account, on any server, makes room.
    fechaConta(m.conta, FIM_RUA.outroLugar, m.conexao);
    m.rua = await memoria.encaixa("via:", REP.LOTACAO, m.conta, m.conexao);
    // The socket may have closed during the wait, when `rua` was still 0 and its close handler had
    // nothing to give back. The place just taken is returned here.
    if (m.ws.readyState !== m.ws.OPEN) return sai(m);
    let todos = ruas.get(m.rua);
    if (!todos) {
      // The first local driver starts the subscription for this street, and the last one out
      // cancels it in `sai`.
      ruas.set(m.rua, (todos = new Map()));
      ouveOutros(m.rua);
    }
    todos.set(m.conta, m);
    m.ws.send(JSON.stringify({ k: "oi", rua: m.rua }));
    await contaQuemEsta(m.rua);
  }

  function fechaAqui(conta: string, codigo: number, menos: string) {
    for (const todos of ruas.values()) {
      const m = todos.get(conta);
      // This only starts the closing. The driver leaves the map when the `close` event comes.
      if (m && m.conexao !== menos) m.ws.close(codigo);
    }
  }

  /** Ends the account's connections to the street, on every server. */
  function fechaConta(conta: string, codigo: number = FIM_RUA.recomeca, menos = "") {
    fechaAqui(conta, codigo, menos);
    memoria.publica("via", [conta, codigo, menos]);
  }

  // ---------------------------------------------------------------- what a driver sends

  function recebe(m: Motorista, texto: string, marcas: ReturnType<typeof umPorVez>) {
    const o = objeto(texto);
    // Marks are handled ahead of the REP.BYTES check because they have a larger limit of their
    // own, the socket's maximum payload.
    if (o?.k === "marca") {
      const marca = v.safeParse(marcaDaRua, o.m);
      if (!marca.success) return;
      // The profile's name and number come last, so they replace any in the mark.
      const registro = { ...marca.output, apelido: m.apelido, numero: m.numero };
      marcas.pede(() => {
        const poe = async () => {
          await memoria.poe(lista(m.rua), m.conta, m.conexao, registro);
          await contaQuemEsta(m.rua);
        };
        // Checked when the job runs, not when it was asked for: a record written after the driver
        // has left would put them back on the list.
        if (m.rua && m.ws.readyState === m.ws.OPEN) poe().catch(() => {});
      });
      return;
    }
    // A text never has fewer UTF-8 bytes than characters, so the cheap count goes first. The
    // second catches accents: 300 times `ã` is 300 characters but 600 bytes.
    if (texto.length > REP.BYTES || Buffer.byteLength(texto) > REP.BYTES) return m.ws.close(FIM_RUA.grande);
    // `de` comes after the spread, so a sender named by the client is overwritten. If the text
    // wasn't a JSON object, `o` is null and spreads to nothing.
    const lida = m.rua ? leMensagem("rua", { ...o, de: m.conta }) : null;
    if (!lida) return;
    if ("para" in lida) encaminha(m, lida).catch(() => {});
    else entrega(m.rua, JSON.stringify(lida), m.conta, null, lida.k === "pos");
  }

  /** To one driver. Who calls again too soon finds them busy. */
  async function encaminha(m: Motorista, lida: Extract<MensagemDeRua, { para: string }>) {
    if (await confereChamada(memoria, lida)) return entrega(m.rua, JSON.stringify(lida), m.conta, lida.para);
    // Written as if the called driver had answered, with the id of the call, and sent to the
    // caller's socket alone.
    const ocupado = { k: "resp", de: lida.para, para: m.conta, id: lida.id, ok: false, motivo: "ocupado" };
    m.ws.send(JSON.stringify(ocupado));
  }

  async function conecta(ws: WebSocket, quem: Quem & Direito & { vence: number }) {
    const m: Motorista = { ...quem, ws, conexao: randomUUID(), rua: 0, ouvido: Date.now() };
    const cabe = balde(REP.MSG_S, REP.RAJADA);
    const marcas = umPorVez(ENTRE_MARCAS);
    ws.on("message", (dados, binario) => {
      m.ouvido = Date.now();
      if (binario) return;
      const texto = dados.toString();
      // Taken before `ping` is looked at, so pings use up the allowance as well; binary messages,
      // dropped above, don't.
      if (!cabe()) return ws.close(FIM_RUA.demais);
      if (texto === "ping") return ws.send("pong");
      try {
        recebe(m, texto, marcas);
      } catch (e) {
        log("rua_falhou", { pedido: "mensagem", ...motivoDe(e) });
      }
    });
    // An `error` event without a listener would be thrown. The leaving is left to `close`, which
    // follows it.
    ws.on("error", () => {});
    ws.on("close", () => {
      marcas.esquece();
      if (m.rua) sai(m);
    });
    // The handlers above are in place before this wait, so a close or an error during it is
    // noticed.
    await entra(m);
  }

  // ---------------------------------------------------------------- the door

  async function sobe(...[req, fio, cabeca]: Parameters<Sobe>) {
    const token = tokenDe(req);
    const quem = token ? await confere(token) : null;
    // The right is asked for on `rua:1` whichever street the driver ends up on, as the place is
    // chosen only after the upgrade.
    const direito = quem && (await direitoEm(banco, quem, "rua:1"));
    if (!quem || !direito) return recusaFio(fio, "401 Unauthorized");
    wss.handleUpgrade(req, fio, cabeca, (ws) => {
      fios.aceita(req);
      conecta(ws, { ...direito, ...quem }).catch(() => ws.close(FIM_RUA.recomeca));
    });
  }
  fios.poeRua((req, fio, cabeca) => {
    sobe(req, fio, cabeca).catch((e) => {
      log("rua_falhou", { pedido: "entrada", ...motivoDe(e) });
      // A failure while checking, such as a database error that `direitoEm` throws on, gets a 503,
      // apart from the 401 for a token that was turned down.
      recusaFio(fio, "503 Service Unavailable");
    });
  });
  // Plain `via` carries the closing of accounts, while names such as `via:3` carry what happens on
  // one street.
  memoria.assina("via", (dados) => fechaAqui(...(dados as [string, number, string])));

  const relogio = setInterval(() => {
    const agora = Date.now();
    for (const m of [...ruas.values()].flatMap((todos) => [...todos.values()])) {
      // A silent peer may never answer a closing handshake, so its socket is cut at once.
      if (m.ouvido < agora - REP.SILENCIO_MS) m.ws.terminate();
      else if (m.vence < agora / 1_000) m.ws.close(FIM_RUA.recomeca);
    }
  }, RONDA);

  return {
    fechaConta,
    async fecha() {
      clearInterval(relogio);
      for (const ws of wss.clients) ws.close(FIM_RUA.recomeca);
    },
  };
}
