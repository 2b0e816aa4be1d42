/*
 * Tries the street over real WebSocket connections, first on one server and then, where Redis is
 * available, on two that share it, with the same expectations for both. `motorista` connects a
 * driver, waits for the greeting and returns an object that collects what the socket hears, which
 * the tests then poll. The servers last for a whole group, so each test uses account numbers of
 * its own. The last test stops a server under a connected driver.
 */
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { WebSocket } from "ws";
import { conta, Direitos, redisDeTeste, type ServidorDeTeste, servidor, token } from "./testing.ts";

/**
 * Awaited at the top because the group below asks for it while tests are being collected, before
 * any hook has run.
 */
const redis = await redisDeTeste();
afterAll(() => redis?.fecha());

const marca = { v: 1, apelido: "Outro", numero: 99, carro: "fernao", em: 1, racha: true };
const pos = { k: "pos", ms: 1, x: 1, v: 2, rpm: 900, g: 1 };

interface Recebida {
  k: string;
  [campo: string]: unknown;
}

describe.each([
  ["one server", false],
  ["two servers", true],
])("street on %s", (_, varios) => {
  // Returns before the hooks are registered, so without Redis no server is started for this
  // variant.
  if (varios && !redis) return it.skip("needs redis-server");
  let casas: ServidorDeTeste[];
  let direitos: Direitos;
  const abertas: WebSocket[] = [];

  beforeAll(async () => {
    direitos = new Direitos();
    const url = varios ? redis!.url : undefined;
    casas = [await servidor(direitos, url)];
    if (varios) casas.push(await servidor(direitos, url));
  });
  afterEach(async () => {
    const fim = abertas
      .splice(0)
      .map((ws) => new Promise((r) => (ws.readyState === ws.CLOSED ? r(0) : ws.on("close", r))));
    for (const c of abertas) c.close();
    await Promise.race([Promise.all(fim), new Promise((r) => setTimeout(r, 200))]);
  });
  afterAll(async () => {
    for (const c of casas) await c.fecha();
  });

  async function motorista(n: number, t = token(conta(n))) {
    // The number picks the server: with two, 11 and 13 go to the second and 12 to the first. So
    // ana and caio share a server, and bia hears them from the other.
    const ws = new WebSocket(`${casas[n % casas.length].url.replace("http", "ws")}/rua`, ["rq-rua.1", t]);
    abertas.push(ws);
    const ouviu: Recebida[] = [];
    let fim = 0;
    ws.on("message", (m) => ouviu.push(m.toString() === "pong" ? { k: "pong" } : JSON.parse(m.toString())));
    ws.on("close", (codigo) => {
      fim = codigo;
    });
    // A refused handshake arrives as an `error` event, which rejects the promise. The test of the
    // shut door relies on this to see the 401.
    await new Promise((abriu, erro) => ws.on("open", abriu).on("error", erro));
    const so = (...ks: string[]) => ouviu.filter((m) => ks.includes(m.k));
    await vi.waitFor(() => expect(so("oi")).toHaveLength(1));
    return {
      ws,
      ouviu,
      so,
      rua: so("oi")[0].rua,
      // A function, as the code is still 0 when this object is made.
      fim: () => fim,
      diz: (m: object | string) => ws.send(typeof m === "string" ? m : JSON.stringify(m)),
      // Each `pres` carries the whole street, so only the newest counts.
      presentes: () => (ouviu.findLast((m) => m.k === "pres")?.l ?? {}) as Record<string, object>,
    };
  }

  it("five share a street, the sixth opens the next; a free place is taken again", async () => {
    const cinco: Awaited<ReturnType<typeof motorista>>[] = [];
    for (let n = 1; n <= 5; n++) cinco.push(await motorista(n));
    expect(new Set(cinco.map((m) => m.rua)).size).toBe(1);
    const sexto = await motorista(6);
    expect(sexto.rua).toBe(Number(cinco[0].rua) + 1);
    cinco[2].ws.close();
    // The place is free only once the server has dealt with the close, so driver 7 connects again
    // and again until the first street takes them.
    await vi.waitFor(async () => expect((await motorista(7)).rua).toBe(cinco[0].rua));
  });

  it("each hears who is there and what they do, under their real names", async () => {
    const [ana, bia, caio] = [await motorista(11), await motorista(12), await motorista(13)];
    expect(ana.ws.protocol).toBe("rq-rua.1");
    ana.diz({ k: "marca", m: marca });
    // The name and number expected are the profile's, not the `Outro` and 99 that the mark claims.
    const vista = { [conta(11)]: { ...marca, apelido: "Piloto 11", numero: 7 } };
    await vi.waitFor(() => expect(bia.presentes()).toEqual(vista));
    // Ana passes herself off as bia here, then tries two kinds that are for the server to send.
    // Only the position and the invitation may get through.
    ana.diz({ ...pos, de: conta(12) });
    ana.diz({ k: "pres", l: {} });
    ana.diz({ k: "oi", rua: 9 });
    ana.diz({ k: "sala", para: conta(12), id: "a1", codigo: "K7M2Q" });
    ana.diz("ping");
    await vi.waitFor(() => expect(bia.so("pos", "sala")).toHaveLength(2));
    await vi.waitFor(() => expect(ana.so("pong")).toHaveLength(1));
    expect(bia.so("pos")).toEqual([{ ...pos, de: conta(11) }]);
    expect(caio.so("pos", "sala")).toHaveLength(1);
    // One `oi` each for bia and caio, from their own arrival, and no position echoed to ana: 1 + 1
    // + 0.
    expect([...bia.so("oi"), ...caio.so("oi"), ...ana.so("pos")]).toHaveLength(2);
    ana.ws.close();
    await vi.waitFor(() => expect(bia.presentes()).toEqual({}));
  });

  it("a driver isn't called again and again", async () => {
    const [ana, bia] = [await motorista(41), await motorista(42)];
    const chama = (id: string) => ana.diz({ k: "chama", para: conta(42), id, carro: "fernao", et: null });
    chama("c1");
    await vi.waitFor(() => expect(bia.so("chama")).toHaveLength(1));
    // The server itself answers this second call, in bia's name, and she hears nothing of it.
    chama("c2");
    const ocupado = { k: "resp", de: conta(42), para: conta(41), id: "c2", ok: false, motivo: "ocupado" };
    await vi.waitFor(() => expect(ana.so("resp")).toEqual([ocupado]));
    expect(bia.so("chama")).toHaveLength(1);
  });

  it("one place for each account; who says too much or too long loses theirs", async () => {
    const velha = await motorista(21);
    const nova = await motorista(21);
    await vi.waitFor(() => expect(velha.fim()).toBe(4002));
    for (let i = 0; i < 25; i++) nova.diz(pos);
    await vi.waitFor(() => expect(nova.fim()).toBe(4003));
    const longa = await motorista(22);
    // The text has to exceed REP.BYTES yet stay within the socket's maximum payload, or ws would
    // close with its own 1009 instead of 4006.
    longa.diz({ k: "frase", i: 1, x: "x".repeat(600) });
    await vi.waitFor(() => expect(longa.fim()).toBe(4006));
  });

  it("without a valid token the door stays shut", async () => {
    await expect(motorista(31, token(conta(31), 1))).rejects.toThrow("401");
    const m = await motorista(32);
    direitos.avisa({ tipo: "encerra", conta: conta(32) });
    await vi.waitFor(() => expect(m.fim()).toBe(4001));
  });
});

it("a server that stops asks its drivers to come back at once", async () => {
  const casa = await servidor(new Direitos());
  const ws = new WebSocket(`${casa.url.replace("http", "ws")}/rua`, ["rq-rua.1", token(conta(1))]);
  const fim = new Promise<number>((r) => ws.on("close", r));
  // The first message shows that the driver has been let in, so the stop meets an established
  // connection.
  await new Promise((r) => ws.on("message", r));
  await casa.fecha();
  expect(await fim).toBe(4001);
});
