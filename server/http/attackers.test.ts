/*
 * Sends hostile or oversized calls to a running test server and checks that it refuses or survives
 * them, then checks the rules for confirming addresses and sending letters. The tests share one
 * server and one mailbox, so accounts, letters and spent limits carry over from one test to the
 * next.
 */
import { gzipSync } from "node:zlib";
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import { type CaixaPostal, caixaPostal, type ServidorDeTeste, servidorDeTeste } from "../testing.ts";

let correio: CaixaPostal;
let s: ServidorDeTeste;
const quem = { apelido: "Ana", numero: "7" };

beforeAll(async () => {
  correio = await caixaPostal();
  s = await servidorDeTeste({ SMTP_URL: correio.url, CONFIRM_EMAIL: "1" });
});
afterAll(async () => {
  await s.fecha();
  correio.fecha();
});

const convidado = async (): Promise<string> => (await s.pede("conta/convidado", quem)).corpo.acesso;
/**
 * Sends the body untouched, so a test can pass broken nesting or packed bytes. `mais` comes last
 * and can replace the headers before it.
 */
const manda = (caminho: string, body: string | Buffer, token: string, mais = {}) =>
  fetch(`${s.endereco}/api/${caminho}`, {
    method: "POST",
    headers: { "content-type": "application/json", authorization: `Bearer ${token}`, ...mais },
    body: body as BodyInit,
  });

describe("no call stops the server, or holds up the others", () => {
  // Nests `n` lists in each other: `listas(3)` is `[[[]]]`.
  const listas = (n: number) => "[".repeat(n) + "]".repeat(n);
  const save = (dados: string) =>
    JSON.stringify({ p_saves: [{ slot: "save", dados, versao: "1", dispositivo: "x", base: null }] });

  // In the first two cases the trouble sits inside `dados`, which is mere text in the outer JSON.
  // So the save is accepted, and what must survive is whatever reads that text later.
  test.each([
    ["a value that can't be a number", "saves_grava", save('{"piloto":{},"money":{"valueOf":1,"toString":1}}'), 200],
    ["a game that nests without end", "saves_grava", save(listas(500_000)), 200],
    [
      "a car that does",
      "predio_entrar",
      `{"p_carro":"fernao","p_desafios":true,"p_build":{"a":${listas(3_300)}}}`,
      400,
    ],
    ["a list of too many lists", "equipes_de", `{"p_users":[${"[],".repeat(20_000)}1]}`, 400],
    ["too much for a sign-in", "conta/entrar", JSON.stringify({ email: "a@b.co", senha: "x".repeat(70_000) }), 413],
  ])("%s", async (_, caminho, corpo, status) => {
    expect((await manda(caminho, corpo, await convidado())).status).toBe(status);
    // A fall or an endless loop caused by the call above would show here, even if that call got
    // its answer.
    expect((await fetch(`${s.endereco}/saude`)).status).toBe(200);
  });

  test("who isn't signed in sends no large body", async () => {
    // About 1.8 million characters once unpacked, yet tiny on the wire. With an empty token the
    // call counts as signed out, and the 401 has to come before unpacking for ten of them to fit
    // in the time.
    const corpo = gzipSync(`[${"[],".repeat(600_000)}1]`);
    const comeco = performance.now();
    const pedidos = Array.from({ length: 10 }, () => manda("saves_grava", corpo, "", { "content-encoding": "gzip" }));
    for (const r of await Promise.all(pedidos)) expect(r.status).toBe(401);
    expect(performance.now() - comeco).toBeLessThan(2_000);
  });
});

describe("addresses that are confirmed by a code", () => {
  const [MINHA, DELE] = ["tres palavras juntas", "outras palavras dele"];
  const entra = async (email: string, senha: string) => {
    const { status, corpo } = await s.pede("conta/entrar", { email, senha });
    return status === 200 ? "entrou" : corpo.code;
  };

  test("the code opens the account to who types it, not to who signed up with the address", async () => {
    const email = "vitima@exemplo.com";
    expect(await s.pede("conta/registrar", { email, senha: DELE, ...quem })).toEqual({ status: 200, corpo: null });
    // The first password is right but the address isn't confirmed yet; the second is simply wrong.
    // Confirming with the code then sets the password sent along with it, so the one from the
    // sign-up stops working.
    expect(await entra(email, DELE)).toBe("email_not_confirmed");
    expect(await entra(email, MINHA)).toBe("invalid_credentials");
    const { codigo } = correio.cartas.find((c) => c.para === email)!;
    expect((await s.pede("conta/confirmar", { email, codigo, tipo: "signup", senha: MINHA })).status).toBe(200);
    expect(await entra(email, MINHA)).toBe("entrou");
    expect(await entra(email, DELE)).toBe("invalid_credentials");
  });

  test.each(["a0<alvo@exemplo.com>", "alvo@exemplo.com,b@exemplo.com", '"x"@exemplo.com', "ａlvo@exemplo.com"])(
    "%s is no address of its own",
    async (email) => {
      const { corpo } = await s.pede("conta/registrar", { email, senha: MINHA, ...quem });
      expect(corpo).toMatchObject({ code: "email_address_invalid" });
    },
  );

  test("one network address has few letters sent, to whomever", async () => {
    const pede = (n: number) =>
      s.pede("conta/mandar_codigo", { email: `p${n}@exemplo.com`, tipo: "recovery" }, undefined, "8.8.8.8");
    let recusadas = 0;
    // Five rounds of 16 make 80 requests, each for a different recipient, so only the shared
    // network address can cause the 20 refusals.
    for (let n = 0; n < 80; n += 16) {
      const juntas = await Promise.all(Array.from({ length: 16 }, (_, i) => pede(n + i)));
      recusadas += juntas.filter((r) => r.corpo.code === "over_email_send_rate_limit").length;
      await new Promise((pronto) => setTimeout(pronto, 1_000));
    }
    expect(recusadas).toBe(20);
  });
});
