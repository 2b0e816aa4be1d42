/*
 * Starts live servers and drives them with test clients, to check delivery, presence, recovery
 * after a lost line, removal, challenges, sign-in and flood limits. The first suite runs once on
 * one server and once on two joined by Redis, where Ana by default sits on the first and everybody
 * else on the last, so messages have to cross. `pessoa` makes a player that notes down what it
 * hears, and the tests compare these notes. The servers of one test share one `Direitos`, through
 * which an account is barred or expelled.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { canalDe, type Elo, type Mensagens } from "../../src/contract/index.ts";
import type { CanalVivo } from "../../src/online/client/channels.ts";
import {
  conta,
  Direitos,
  jogador,
  linha,
  redisDeTeste,
  sala,
  type ServidorDeTeste,
  servidor,
  token,
} from "./testing.ts";

const [ANA, BIA, CAIO] = [1, 2, 3].map(conta);
let SALA = "";
let CANAL = "";
let n = 0;
// A new room for every test, counted on over both suites, so that nothing left in Redis by an
// earlier test turns up in a later one. `pessoa` reads CANAL when called, hence gets the current
// one.
beforeEach(() => {
  SALA = sala(++n);
  CANAL = canalDe.sala(SALA);
});

/**
 * Awaited at the top because the suite body asks for `redis` while tests are being collected,
 * before any hook runs.
 */
const redis = await redisDeTeste();
afterAll(() => redis?.fecha());

const entrou = (canal: CanalVivo<Elo>) => vi.waitFor(() => expect(canal.state).toBe("joined"), 8_000);
const pista = (de: string, r: number): Mensagens["sala"] => ({ k: "pista", de, r });
const meta = { v: 3, apelido: "x", em: 1 };

/** Two players, each on a server of their own where there are several. */
describe.each([
  ["one server", false],
  ["two servers", true],
])("%s", (_, varios) => {
  if (varios && !redis) return it.skip("needs redis-server");

  let direitos: Direitos;
  let casas: ServidorDeTeste[];
  let fechar: (() => void)[];

  beforeEach(async () => {
    direitos = new Direitos();
    casas = [await servidor(direitos, varios ? redis!.url : undefined)];
    if (varios) casas.push(await servidor(direitos, redis!.url));
    fechar = [];
  });
  // Players leave before their servers close, so that none tries to reconnect to a server that is
  // gone.
  afterEach(async () => {
    for (const f of fechar) f();
    for (const c of casas) await c.fecha();
  });

  function pessoa<E extends Elo = "sala">(quem: string, nome = CANAL, url = casas.at(quem === ANA ? 0 : -1)!.url) {
    const j = jogador(url, token(quem));
    fechar.push(j.fecha);
    const ouviu: Mensagens[E][] = [];
    const estados: string[] = [];
    let presentes: Record<string, object> = {};
    const canal = j
      .canal<E>(nome)
      .aoReceber((m) => ouviu.push(m))
      .aoMudarPresenca((p) => {
        presentes = p;
      });
    return {
      ...j,
      canal,
      ouviu,
      estados,
      // A function, as each change puts a new object in the variable; a plain property would stay
      // at the empty one from the start.
      presentes: () => presentes,
      async entra() {
        canal.entra((e) => estados.push(e));
        await entrou(canal as unknown as CanalVivo<Elo>);
        return this;
      },
    };
  }

  it("a message reaches the others once, in order, under the sender's own name", async () => {
    const ana = await pessoa(ANA).entra();
    const bia = await pessoa(BIA).entra();
    const oi = { k: "oi", de: ANA, apelido: "Outra", numero: 99, carro: "fernao" } as const;
    expect(await ana.canal.envia(oi)).toBe("ok");
    // Not awaited: all twenty are under way together, and still have to arrive as 1 to 20. With
    // the greeting that makes 21.
    for (let r = 1; r <= 20; r++) void ana.canal.envia(pista(ANA, r));
    await vi.waitFor(() => expect(bia.ouviu).toHaveLength(21));
    expect(bia.ouviu[0]).toEqual({ ...oi, apelido: "Piloto 1", numero: 7 });
    expect(bia.ouviu.slice(1).map((m) => "r" in m && m.r)).toEqual(Array.from({ length: 20 }, (_, i) => i + 1));
    expect(ana.ouviu).toEqual([]);
  });

  it("positions arrive too, together", async () => {
    const ana = await pessoa(ANA).entra();
    const bia = await pessoa(BIA).entra();
    const pos = { k: "pos", de: ANA, r: 1, t: null, ms: 5, x: 1, v: 2, rpm: 900, g: 1 } as const;
    // `pos` is sent anew at each try, so one sent in vain doesn't fail the test and repeats do no
    // harm.
    await vi.waitFor(async () => {
      void ana.canal.envia(pos);
      expect(bia.ouviu).toContainEqual(pos);
    });
  });

  it("nobody speaks for another, on a channel of others, or on a chat", async () => {
    direitos.barrados.add(`${CANAL} ${CAIO}`);
    const ana = await pessoa(ANA).entra();
    const bia = await pessoa(BIA).entra();
    const caio = pessoa(CAIO);
    caio.canal.entra((e) => caio.estados.push(e));
    await vi.waitFor(() => expect(caio.estados).toEqual(["CHANNEL_ERROR"]));
    expect(await ana.canal.envia({ k: "expulsa", de: BIA, quem: BIA })).toBe("erro");
    expect(await caio.canal.enviaAvulso(pista(CAIO, 1))).toBe("erro");
    const chat = await pessoa<"chat">(ANA, canalDe.chatGeral()).entra();
    expect(await chat.canal.envia({ id: 3 })).toBe("erro");
    // Messages arrive in order, so a refused one that got through after all would stand before
    // this 9 in Bia's list.
    await ana.canal.envia(pista(ANA, 9));
    await vi.waitFor(() => expect(bia.ouviu).toEqual([pista(ANA, 9)]));
  });

  it("who is there is known to all, with the record that each publishes", async () => {
    const ana = pessoa(ANA);
    void ana.canal.marca(meta);
    await ana.entra();
    const bia = await pessoa(BIA).entra();
    await vi.waitFor(() => expect(bia.presentes()).toEqual({ [ANA]: { ...meta, apelido: "Piloto 1", numero: 7 } }));
    await bia.canal.marca(meta);
    await vi.waitFor(() => expect(Object.keys(ana.presentes()).sort()).toEqual([ANA, BIA]));
    await bia.canal.fecha();
    await vi.waitFor(() => expect(Object.keys(ana.presentes())).toEqual([ANA]));
  });

  it.each(["corta", "cala"] as const)("a lost connection (%s) misses nothing and stays present", async (como) => {
    // Bia's connection runs through this line, so the test can break it and mend it while client
    // and server both go on.
    const fio = await linha(casas.at(-1)!.url);
    fechar.push(fio.fecha);
    const ana = await pessoa(ANA).entra();
    const bia = await pessoa(BIA, CANAL, fio.url).entra();
    await bia.canal.marca(meta);
    await ana.canal.envia(pista(ANA, 1));
    await vi.waitFor(() => expect(bia.ouviu).toHaveLength(1));
    fio[como]();
    // Sent while Bia is away. With the 1 from before she must end up with 1 to 5, none missing and
    // none twice.
    for (let r = 2; r <= 5; r++) await ana.canal.envia(pista(ANA, r));
    await new Promise((r) => setTimeout(r, 500));
    fio.volta();
    await vi.waitFor(() => expect(bia.estados).toEqual(["SUBSCRIBED", "CHANNEL_ERROR", "SUBSCRIBED"]), 8_000);
    await bia.canal.envia(pista(BIA, 7));
    await vi.waitFor(() => expect(ana.ouviu).toEqual([pista(BIA, 7)]));
    expect(bia.ouviu).toEqual([1, 2, 3, 4, 5].map((r) => pista(ANA, r)));
    expect(Object.keys(ana.presentes())).toEqual([BIA]);
  });

  it("who is put out hears nothing more, also when they were away at that moment", async () => {
    const fio = await linha(casas.at(-1)!.url);
    fechar.push(fio.fecha);
    const ana = await pessoa(ANA).entra();
    const bia = await pessoa(BIA).entra();
    const caio = await pessoa(CAIO, CANAL, fio.url).entra();
    await caio.canal.marca(meta);
    await vi.waitFor(() => expect(Object.keys(ana.presentes())).toEqual([CAIO]));
    // Cut first: Caio has to be away when he is expelled, while Bia is expelled with her
    // connection open.
    fio.corta();
    direitos.expulsa(CANAL, CAIO);
    direitos.expulsa(CANAL, BIA);
    await vi.waitFor(() => expect(bia.canal.state).toBe("joining"));
    expect(ana.presentes()).toEqual({});
    // Falls in Caio's absence, so it must not be among the messages replayed on his return; the 2
    // below tests him once he is connected again.
    await ana.canal.envia(pista(ANA, 1));
    fio.volta();
    await vi.waitFor(() => expect(caio.conexao.ligada).toBe(true), 8_000);
    await ana.canal.envia(pista(ANA, 2));
    // Nothing can be awaited for a message that must not come, hence a fixed pause.
    await new Promise((r) => setTimeout(r, 300));
    expect([...bia.ouviu, ...caio.ouviu]).toEqual([]);
    // Let in again, the same channel works again.
    direitos.barrados.clear();
    await vi.waitFor(() => expect(bia.canal.state).toBe("joined"), 8_000);
  });

  it("a challenge comes from the owner of a living room, once in a while", async () => {
    direitos.salas.set("K7M2Q", ANA);
    const bia = await pessoa<"piloto">(BIA, canalDe.piloto(BIA)).entra();
    const para = (de: string) => pessoa<"piloto">(de, canalDe.piloto(BIA));
    // Neither may enter Bia's own channel, so both have to use `enviaAvulso`.
    const [ana, caio] = [para(ANA), para(CAIO)];
    for (const p of [ana, caio]) {
      p.canal.entra((e) => p.estados.push(e));
      await vi.waitFor(() => expect(p.estados).toEqual(["CHANNEL_ERROR"]));
    }
    const desafio = (de: string) => ({ k: "desafio", de, sala: SALA, codigo: "K7M2Q" }) as const;
    // Caio isn't the owner and is refused before the invitation limit is touched. Ana's first
    // challenge takes the turn for the pair Ana and Bia, so her second, within ten seconds, gets
    // `limite`.
    expect(await caio.canal.enviaAvulso(desafio(CAIO))).toBe("erro");
    expect(await ana.canal.enviaAvulso(desafio(ANA))).toBe("ok");
    expect(await ana.canal.enviaAvulso(desafio(ANA))).toBe("limite");
    await vi.waitFor(() => expect(bia.ouviu).toEqual([desafio(ANA)]));
  });
});

describe("the door", () => {
  let casa: ServidorDeTeste;
  beforeAll(async () => {
    casa = await servidor(new Direitos());
  });
  afterAll(() => casa.fecha());

  it.each([
    ["nobody", "x.9999999999"],
    ["an expired token", token(ANA, 1)],
  ])("%s stays outside", async (_, t) => {
    const { io } = await import("socket.io-client");
    const fio = io(casa.url, { path: "/vivo", transports: ["websocket"], auth: { token: t }, reconnection: false });
    const erro = await new Promise<Error>((r) => fio.on("connect_error", r));
    fio.disconnect();
    expect(erro.message).toBe("token");
  });

  it("a renewed session goes on, that of another account closes the channels", async () => {
    const j = jogador(casa.url, token(ANA));
    const canal = j.canal<"sala">(CANAL).entra(() => {});
    await entrou(canal as unknown as CanalVivo<Elo>);
    j.troca({ id: ANA });
    expect(await canal.envia(pista(ANA, 1))).toBe("ok");
    // Checked without waiting: the change of account has to close channel and connection at once.
    j.troca({ id: BIA });
    expect([canal.state, j.conexao.ligada]).toEqual(["closed", false]);
  });

  it("who floods a channel is refused, then disconnected", async () => {
    const j = jogador(casa.url, token(ANA));
    const canal = j.canal<"sala">(CANAL).entra(() => {});
    await entrou(canal as unknown as CanalVivo<Elo>);
    // At most 41 may pass, so at least 19 of the 60 are refused and already count towards the
    // disconnection. The 400 below then overrun the 200 refusals that are allowed at once.
    const respostas = await Promise.all(Array.from({ length: 60 }, (_, r) => canal.envia(pista(ANA, r + 1))));
    expect(respostas.filter((r) => r === "ok").length).toBeLessThanOrEqual(41);
    for (let i = 0; i < 400; i++) void canal.envia(pista(ANA, 1));
    await vi.waitFor(() => expect(j.conexao.ligada).toBe(false));
    j.fecha();
  });
});
