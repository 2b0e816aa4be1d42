import { connect } from "node:net";
import { io } from "socket.io-client";
import { afterAll, beforeAll, describe, expect, it, vi } from "vitest";
import { WebSocket } from "ws";
import { canalDe, type EntradaNoCanal, FIM_RUA, leCanal, type Resposta } from "../../src/contract/index.ts";
import { abreSegredos } from "../accounts/secrets.ts";
import type { Quem } from "../banco/banco.ts";
import { type ServidorDeTeste, servidorDeTeste } from "../testing.ts";

const SEGREDO = "a secret of thirty-two characters";
type Conta = Quem & { papel: "conta" };

let s: ServidorDeTeste;
let vitima: Conta;
let estranho: Conta;
/** Was in every room and team, and has been put out. */
let expulso: Conta;
let canais: Record<string, string>;

async function tokenDe({ conta }: Conta, segredo = SEGREDO, duracao = 600, sessao?: string) {
  const [nova] = await s.sql("insert into dados.sessoes (conta, resumo) values ($1, gen_random_uuid()) returning id", [
    conta,
  ]);
  return abreSegredos(segredo).acesso(conta, sessao ?? nova.id, duracao);
}

/** Answers to each call of a new connection, or why there is none. */
async function liga(token: string) {
  const fio = io(s.endereco, { path: "/vivo", transports: ["websocket"], auth: { token }, forceNew: true });
  const ouviu: unknown[] = [];
  fio.on("msg", (...m) => ouviu.push(m));
  const erro = await new Promise<string>((r) => {
    fio.on("connect", () => r(""));
    fio.on("connect_error", (e) => r(e.message));
  });
  const pede = <R>(...args: unknown[]): Promise<R> =>
    fio.timeout(5_000).emitWithAck(args[0] as string, ...args.slice(1));
  return { fio, erro, ouviu, pede };
}

beforeAll(async () => {
  s = await servidorDeTeste({ SECRET: SEGREDO });
  [vitima, estranho, expulso] = await Promise.all(["Vitima", "Estranho", "Expulso"].map((n) => s.piloto(n)));
  const [eu, ele] = [s.como(vitima), s.como(expulso)];
  const carro = { p_apelido: "x", p_carro: "fernao" } as const;
  const { equipe } = await eu("criar_equipe", {
    p_nome: "Turma da Reta",
    p_sigla: "TDR",
    p_cor1: "#ff8c00",
    p_cor2: "#111111",
    p_emblema: "raio",
  });
  await ele("entrar_equipe", { p_codigo: equipe.codigo });
  await eu("tirar_da_equipe", { p_quem: expulso.conta });
  const { sala } = await eu("criar_sala_grupo", {
    ...carro,
    p_local: "pista",
    p_publica: false,
    p_serie: 1,
    p_vagas: 16,
    p_cli: 2,
  });
  await ele("entrar_sala_grupo", { ...carro, p_codigo: sala.codigo, p_cli: 2 });
  await eu("expulsar_da_sala", { p_sala: sala.id, p_quem: expulso.conta });
  canais = {
    piloto: canalDe.piloto(vitima.conta),
    chat: canalDe.chatDaEquipe(equipe.id),
    equipe: canalDe.equipe(equipe.id),
    sala: canalDe.sala(sala.id),
    pista: canalDe.pista(sala.id),
  };
});
afterAll(() => s.fecha());

describe("who has no business in a channel neither hears nor speaks there", () => {
  const mensagem = (elo: string, de: string) =>
    ({ piloto: { k: "desafio", de, codigo: "AAAAA" }, equipe: { k: "frase", i: 1, de } })[elo] ?? {
      k: "pista",
      r: 1,
      de,
    };

  it.each(["piloto", "chat", "equipe", "sala", "pista"])("%s", async (elo) => {
    const canal = canais[elo];
    expect(leCanal(canal)?.elo).toBe(elo);
    const dentro = await liga(await tokenDe(vitima));
    expect(await dentro.pede<EntradaNoCanal>("entra", canal, null)).toMatchObject({ ok: true });
    for (const quem of [estranho, expulso]) {
      const token = await tokenDe(quem);
      const fora = await liga(token);
      const evento = elo === "piloto" ? "c" : "m";
      expect(await fora.pede<EntradaNoCanal>("entra", canal, { apelido: "x", em: 1 })).toEqual({ erro: "direito" });
      for (const de of [quem.conta, vitima.conta]) {
        const dados = mensagem(elo, de);
        expect(await fora.pede<Resposta>("envia", canal, evento, dados), de).toEqual({ erro: "direito" });
        expect((await s.pede("envia", { canal, evento, dados }, token)).status).toBeGreaterThanOrEqual(400);
      }
      expect(await fora.pede<Resposta>("presenca", canal, { apelido: "x", em: 1 })).toEqual({ erro: "direito" });
      fora.fio.disconnect();
    }
    expect(dentro.ouviu).toEqual([]);
    dentro.fio.disconnect();
  });
});

describe("what a player sends costs nobody else anything", () => {
  const fundo = JSON.parse("[".repeat(3_960) + "]".repeat(3_960));
  const marca = { v: 1, apelido: "x", numero: 1, carro: "fernao", em: 1, racha: true };

  it("a value without end reaches neither the server's memory nor the others", async () => {
    const { fio, pede } = await liga(await tokenDe(estranho));
    expect(await pede<EntradaNoCanal>("entra", "rua:1", marca)).toMatchObject({ ok: true });
    fio.emit("presenca", "rua:1", { ...marca, build: { a: fundo } });
    fio.emit("entra", "rua:2", { ...marca, build: { a: fundo } });
    const ws = new WebSocket(`${s.endereco.replace("http", "ws")}/rua`, ["rq-rua.1", await tokenDe(estranho)]);
    await new Promise((r) => ws.on("message", r));
    ws.send(JSON.stringify({ k: "marca", m: { ...marca, build: { a: fundo } } }));
    expect(await new Promise((r) => ws.on("close", r))).toBe(FIM_RUA.grande);
    expect(await pede<Resposta>("sai", "rua:1")).toEqual({ ok: true });
    fio.disconnect();
  });

  it("an account hears a room once, however often it connects", async () => {
    const [velha, nova] = [await liga(await tokenDe(vitima)), await liga(await tokenDe(vitima))];
    for (const c of [velha, nova])
      expect(await c.pede<EntradaNoCanal>("entra", "rua:9", null)).toMatchObject({ ok: true });
    const outro = await liga(await tokenDe(estranho));
    await outro.pede<EntradaNoCanal>("entra", "rua:9", null);
    const frase = { k: "frase", de: estranho.conta, i: 1 };
    expect(await outro.pede<Resposta>("envia", "rua:9", "m", frase)).toEqual({ ok: true });
    await vi.waitFor(() => expect(nova.ouviu).toHaveLength(1));
    expect(velha.ouviu).toEqual([]);
    for (const c of [velha, nova, outro]) c.fio.disconnect();
  });
});

describe("the connection itself", () => {
  it.each([
    ["no token", async () => ""],
    ["an expired token", () => tokenDe(vitima, SEGREDO, -5)],
    ["a token signed with another key", () => tokenDe(vitima, "another secret of thirty-two letters")],
    [
      "the token of a sign-in that has ended",
      () => tokenDe(vitima, SEGREDO, 600, "00000000-0000-4000-8000-000000000000"),
    ],
  ])("%s opens none", async (_, token) => {
    const { fio, erro } = await liga(await token());
    expect(erro).toBe("token");
    fio.disconnect();
  });

  /** Asks for a connection that stays, and never ends its own side; true once the server has no such connection any more. */
  const bate = (caminho: string, ip: string) =>
    new Promise<boolean>((fim) => {
      const fio = connect({ port: Number(new URL(s.endereco).port), host: "127.0.0.1", allowHalfOpen: true });
      const fala = setInterval(() => fio.write("x"), 50);
      const acaba = (acabou: boolean) => {
        clearInterval(fala);
        fio.destroy();
        fim(acabou);
      };
      fio.on("error", () => acaba(true)).resume();
      fio.write(
        `GET ${caminho} HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\n` +
          `Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==\r\nX-Forwarded-For: ${ip}\r\n\r\n`,
      );
      setTimeout(acaba, 5_000, false).unref();
    });

  it.each(["/vivo", "/rua", "/", "/vivo?EIO=4&transport=websocket"])("nobody keeps one at %s", async (caminho) => {
    expect(await bate(caminho, "7.7.7.7")).toBe(true);
  });

  it("who is refused again and again gets in no more for a while, others do", async () => {
    await Promise.all(Array.from({ length: 200 }, () => bate("/rua", "7.7.7.8")));
    const deLa = (ip: string) =>
      new Promise((r) => {
        const ws = new WebSocket(`${s.endereco.replace("http", "ws")}/vivo/?EIO=4&transport=websocket`, {
          headers: { "x-forwarded-for": ip },
        });
        ws.on("open", () => r("aberta")).on("error", () => r("fechada"));
        ws.on("open", () => ws.close());
      });
    expect([await deLa("7.7.7.8"), await deLa("7.7.7.9")]).toEqual(["fechada", "aberta"]);
  });

  it("ends with the account's sign-in, wherever it was signed out", async () => {
    const { fio } = await liga(await tokenDe(estranho));
    const caiu = new Promise((r) => fio.on("disconnect", r));
    expect((await s.pede("conta/sair", { todas: true }, await tokenDe(estranho))).status).toBe(200);
    await caiu;
    fio.disconnect();
  });
});
