/*
 * Plays the account routes over real HTTP, from registration to deletion, against one test server
 * with its own mailbox and a local server answering in Google's place. The helpers `cadastra`,
 * `entra` and `carta` work on the current `email`, which changes before each test, so tests share
 * the server and its database without meeting each other's accounts. Codes travel as they do for a
 * player: asked for by request, then read from the letter. Tests run in order, since `email`, `n`
 * and the mailbox are shared.
 */
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { SignJWT } from "jose";
import { afterAll, beforeAll, beforeEach, describe, expect, test } from "vitest";
import { PROCEDIMENTOS } from "../../src/contract/checks.ts";
import { PROVEDORES } from "../accounts/providers.ts";
import { novoToken, resumoDe } from "../accounts/secrets.ts";
import { type CaixaPostal, caixaPostal, type ServidorDeTeste, servidorDeTeste } from "../testing.ts";

let correio: CaixaPostal;
let s: ServidorDeTeste;
let provedor: Server;
const SENHA = "tres palavras juntas";
const SEGREDO = "x".repeat(40);
let n = 0;
let email = "";

beforeAll(async () => {
  // The mailbox comes first because its address is one of the server's settings.
  correio = await caixaPostal();
  const extra = { SMTP_URL: correio.url, SECRET: SEGREDO, PUBLIC_URL: "http://jogo.teste" };
  s = await servidorDeTeste({ ...extra, GOOGLE_ID: "id", GOOGLE_SECRET: "segredo" });
});
afterAll(async () => {
  await s.fecha();
  correio.fecha();
  // Set only by the login tests further down; a run that leaves them out has nothing to close
  // here.
  provedor?.close();
});
beforeEach(() => {
  email = `piloto${++n}@exemplo.com`;
});

const quem = { apelido: "Ana", numero: "7" };
const cadastra = (senha = SENHA) => s.pede("conta/cadastro", { email, senha, ...quem });
const entra = (senha = SENHA) => s.pede("conta/entrar", { email, senha });
/**
 * The count taken before asking is the index of the letter to come: with 3 letters there, the new
 * one is `cartas[3]`. The answer may arrive before the letter does, hence the polling. Two calls
 * at once would read each other's letters, so await one before starting the next.
 */
const carta = async (tipo: string, para = email) => {
  const antes = correio.cartas.length;
  expect(await s.pede("conta/mandar_codigo", { email: para, tipo })).toMatchObject({ status: 200 });
  await expect.poll(() => correio.cartas[antes]?.codigo, { timeout: 5000 }).toMatch(/^\d{8}$/);
  return correio.cartas[antes].codigo;
};

test("an account is made, signed in to, renewed and left on every device", async () => {
  expect(await cadastra()).toEqual({ status: 200, corpo: { ok: true } });
  expect(await cadastra()).toEqual({ status: 400, corpo: { erro: "email_existe" } });
  expect((await entra("outra senha")).corpo).toMatchObject({ code: "invalid_credentials" });
  // Two logins stand for two devices: `a` is renewed and then signs out, while `b` does nothing
  // and must still be thrown out.
  const { corpo: a } = await entra();
  const { corpo: b } = await entra();
  expect(a.usuario).toMatchObject({ email, is_anonymous: false, user_metadata: quem });
  const renova = (renovacao: string) => s.pede("conta/renovar", { renovacao });
  const { corpo: nova } = await renova(a.renovacao);
  expect((await s.pede("perfil_le", {}, nova.acesso)).status).toBe(200);
  // The answer may have got lost; once it has been used, the token before it is worth nothing.
  expect((await renova(a.renovacao)).corpo.renovacao).toBe(nova.renovacao);
  expect((await renova(nova.renovacao)).status).toBe(200);
  expect((await renova(a.renovacao)).corpo).toMatchObject({ code: "refresh_token_not_found" });
  await s.pede("conta/sair", { todas: true }, a.acesso);
  // The access tokens haven't run out and their signature still holds, so a 401 here means that
  // the server looks for the session on each call.
  for (const { acesso, renovacao } of [nova, b]) {
    expect(await s.pede("perfil_le", {}, acesso)).toMatchObject({ status: 401, corpo: { code: "PGRST301" } });
    expect((await renova(renovacao)).corpo).toMatchObject({ code: "refresh_token_not_found" });
  }
});

test.each(["12345678", "abcabcabc", "Senha@2024", "flamengo10", "piloto", "qwerty123", "curta"])(
  "the password %s is refused",
  async (senha) => expect((await cadastra(senha)).corpo).toEqual({ erro: "senha_fraca" }),
);

test("a guest becomes an account and keeps everything", async () => {
  const { corpo: g } = await s.pede("conta/convidado", quem);
  expect(g.usuario.is_anonymous).toBe(true);
  // A guest has no address to prove, so address and password are set without a code. The id must
  // stay the same, as it is what the guest's data hangs on.
  const { corpo: u } = await s.pede("conta/atualizar", { email, senha: SENHA }, g.acesso);
  expect(u).toMatchObject({ id: g.usuario.id, email, is_anonymous: false });
  expect((await entra()).corpo.usuario.id).toBe(g.usuario.id);
});

describe("codes by mail", () => {
  test("a forgotten password is replaced, and other devices are signed out", async () => {
    await cadastra();
    const { corpo: velha } = await entra();
    const codigo = await carta("recovery");
    // Without a new password, the code alone opens a session, and that session may then set one
    // without knowing the old one.
    const { corpo: nova } = await s.pede("conta/confirmar", { email, codigo, tipo: "recovery" });
    expect(await s.pede("conta/atualizar", { senha: "outras palavras juntas" }, nova.acesso)).toMatchObject({
      status: 200,
    });
    expect((await s.pede("conta/eu", {}, velha.acesso)).status).toBe(401);
    expect((await s.pede("conta/eu", {}, nova.acesso)).status).toBe(200);
    expect((await entra()).status).toBe(400);
    expect((await entra("outras palavras juntas")).status).toBe(200);
  });

  test("a refused new password leaves the code as good as it was", async () => {
    await cadastra();
    const codigo = await carta("recovery");
    // The same code goes out twice. The password has to be judged before the code is used up, or
    // the second try would fail.
    const troca = (senha: string) => s.pede("conta/confirmar", { email, codigo, tipo: "recovery", senha });
    expect((await troca("flamengo10")).corpo).toMatchObject({ code: "weak_password" });
    expect((await troca("outras palavras juntas")).status).toBe(200);
    expect((await entra()).status).toBe(400);
    expect((await entra("outras palavras juntas")).status).toBe(200);
  });

  test("five wrong tries end a code", async () => {
    await cadastra();
    const codigo = await carta("recovery");
    const tenta = (c: string) => s.pede("conta/confirmar", { email, codigo: c, tipo: "recovery" });
    for (let i = 0; i < 5; i++) expect((await tenta("00000000")).corpo).toMatchObject({ code: "otp_expired" });
    // The right code now gets the same answer as a wrong one, so the answer doesn't tell which of
    // the two it was.
    expect((await tenta(codigo)).corpo).toMatchObject({ code: "otp_expired" });
  });

  test("who registered somebody else's address is out once its owner comes", async () => {
    await cadastra("senha do intruso");
    const { corpo: intruso } = await entra("senha do intruso");
    const codigo = await carta("recovery");
    // The owner sets no password here. Proving the address is enough to end both the session and
    // the password that were there before.
    const { corpo: dono } = await s.pede("conta/confirmar", { email, codigo, tipo: "recovery" });
    expect((await s.pede("conta/eu", {}, intruso.acesso)).status).toBe(401);
    expect((await entra("senha do intruso")).status).toBe(400);
    expect((await s.pede("conta/eu", {}, dono.acesso)).status).toBe(200);
  });

  test("an unlocked phone isn't enough to take the account", async () => {
    await cadastra();
    const { corpo: sessao } = await entra();
    const muda = (mais: object) => s.pede("conta/atualizar", { email: "ladrao@exemplo.com", ...mais }, sessao.acesso);
    expect((await muda({})).corpo).toMatchObject({ code: "otp_expired" });
    // Nor is a code for the thief's own account.
    const doLadrao = `ladrao${n}@exemplo.com`;
    await s.pede("conta/cadastro", { email: doLadrao, senha: SENHA, ...quem });
    const dele = { email: doLadrao, codigo: await carta("recovery", doLadrao), tipo: "recovery" };
    // The code is sent with the victim's session, and it is valid, but for another address. It
    // must not count as proof for the account that this session belongs to.
    expect((await s.pede("conta/confirmar", dele, sessao.acesso)).status).toBe(200);
    expect((await muda({})).corpo).toMatchObject({ code: "otp_expired" });
    const codigo = await carta("recovery");
    // Even with the right code the old address stays in force, and the new one is only noted as
    // `new_email`.
    expect((await muda({ codigo })).corpo).toMatchObject({ email, new_email: "ladrao@exemplo.com" });
  });

  test("asking for a code tells nobody who plays here", async () => {
    const pede = () => s.pede("conta/mandar_codigo", { email, tipo: "recovery" });
    // Nobody has registered this address, yet the answer is the usual one. The limit on the second
    // request applies to it too, so that gives nothing away either.
    expect(await pede()).toEqual({ status: 200, corpo: { ok: true } });
    expect((await pede()).corpo).toMatchObject({ code: "over_email_send_rate_limit" });
  });
});

test("deletion leaves nothing, and the token opens nothing more", async () => {
  await cadastra();
  const { corpo: a } = await entra();
  expect(await s.pede("conta/excluir", {}, a.acesso)).toEqual({ status: 200, corpo: { ok: true } });
  expect((await s.pede("perfil_le", {}, a.acesso)).status).toBe(401);
  expect((await entra()).corpo).toMatchObject({ code: "invalid_credentials" });
});

test("a token that isn't ours, or no longer, opens no procedure", async () => {
  await cadastra();
  const { corpo: a } = await entra();
  // The claims of a real token, session included, go into the forged ones, so that nothing but the
  // signature can be the reason for a refusal.
  const dados = JSON.parse(Buffer.from(a.acesso.split(".")[1], "base64url").toString());
  const forja = (chave: string, exp: number) =>
    new SignJWT({ ...dados, exp }).setProtectedHeader({ alg: "HS256" }).sign(Buffer.from(chave.padEnd(32, "x")));
  const semAssinatura = `${Buffer.from('{"alg":"none"}').toString("base64url")}.${a.acesso.split(".")[1]}.`;
  // `padEnd` brings the first key to the 32 bytes that HS256 asks for and leaves `SEGREDO`, with
  // its 40, as it is. That `SEGREDO` fails as well means tokens aren't signed with the bare
  // setting.
  const ruins = [await forja("outra chave", dados.exp), await forja(SEGREDO, dados.exp), semAssinatura];
  // Goes through the contract itself, so a procedure added there is tested without a change here.
  // The arguments are empty, as 401 is expected whatever a procedure takes.
  for (const nome of Object.keys(PROCEDIMENTOS))
    for (const token of ruins) expect((await s.pede(nome, {}, token)).status, nome).toBe(401);
  // From here on the token is genuine and unexpired; just its session is gone.
  await s.sql("delete from dados.sessoes where conta = $1", [a.usuario.id]);
  for (const nome of ["perfil_le", "direitos_le", "sou_admin"])
    expect((await s.pede(nome, {}, a.acesso)).status, nome).toBe(401);
});

test("too many wrong passwords stop all tries from there, also those of the same moment, and none from elsewhere", async () => {
  await cadastra();
  const de = (ip: string, senha: string) => s.pede("conta/entrar", { email, senha }, undefined, ip);
  const juntas = await Promise.all(Array.from({ length: 18 }, (_, i) => de("9.9.9.9", `errada ${i}`)));
  // Of 18 tries at once exactly 10 are judged and 8 turned away. A count raised only after the
  // password was checked would let all 18 through. The right password is then refused from that
  // address too, but works from the next one, so the account itself isn't locked.
  expect(juntas.filter((r) => r.corpo.code === "invalid_credentials")).toHaveLength(10);
  expect((await de("9.9.9.9", SENHA)).status).toBe(429);
  expect((await de("9.9.9.8", SENHA)).status).toBe(200);
});

describe("login at another service", () => {
  let dados: object;
  beforeAll(async () => {
    provedor = createServer((req, res) => {
      res.setHeader("content-type", "application/json");
      // `dados` is read when the request comes, so a test sets it before calling `passa`.
      res.end(JSON.stringify(req.url === "/troca" ? { access_token: "x" } : dados));
    });
    await new Promise<void>((pronto) => provedor.listen(0, "127.0.0.1", pronto));
    const url = `http://127.0.0.1:${(provedor.address() as AddressInfo).port}`;
    // Changes the shared object that the server reads in this same process. The login page keeps
    // its real address, but no test opens it.
    Object.assign(PROVEDORES.google, { troca: `${url}/troca`, usuario: `${url}/eu` });
  });

  // Redirects aren't followed, only read; null means that the server sent the browser nowhere.
  const vai = (url: string) => fetch(url, { redirect: "manual" }).then((r) => r.headers.get("location"));
  const pagina = (volta: string, verificador: string) =>
    vai(`${s.endereco}/api/conta/provedor/google?${new URLSearchParams({ volta, desafio: resumoDe(verificador) })}`);
  // Walks the browser's way: only the digest of `verificador` leaves, `state` ties the return to
  // the departure, and the local provider takes any code. The `code` returned is our server's own,
  // to be exchanged together with `verificador`.
  async function passa() {
    const verificador = novoToken();
    const ida = new URL((await pagina("http://jogo.teste/", verificador))!);
    const state = ida.searchParams.get("state")!;
    const volta = await vai(
      `${s.endereco}/api/conta/provedor/google/volta?${new URLSearchParams({ state, code: "c" })}`,
    );
    const code = new URL(volta!).searchParams.get("code");
    return { code, verificador };
  }

  test("joins the account of a verified address, and only the browser that left gets in", async () => {
    await cadastra("senha do intruso");
    dados = { sub: "g1", email, email_verified: true, given_name: "Ana" };
    const { code, verificador } = await passa();
    expect((await s.pede("conta/trocar", { code, verificador: novoToken() })).status).toBe(400);
    const outra = await passa();
    const { corpo } = await s.pede("conta/trocar", { ...outra });
    expect(corpo.usuario.email).toBe(email);
    // Here the verifier is the right one, but the failed exchange above has already used up this
    // code. That is why the successful login needed a second trip.
    expect((await s.pede("conta/trocar", { code, verificador })).status).toBe(400);
    expect((await entra("senha do intruso")).status).toBe(400);
  });

  test("an unverified address opens nobody's account", async () => {
    await cadastra();
    dados = { sub: "g2", email, email_verified: false };
    const { corpo } = await s.pede("conta/trocar", await passa());
    // The player still gets in, but as a new guest beside the account that has this address.
    expect(corpo.usuario).toMatchObject({ is_anonymous: true });
    expect((await entra()).corpo.usuario.id).not.toBe(corpo.usuario.id);
  });

  test("players return to the official site alone", async () => {
    expect(await pagina("http://outro.teste/", novoToken())).toBeNull();
    // This address begins with the whole of `PUBLIC_URL`, so comparing only the beginning would
    // let it pass.
    expect(await pagina("http://jogo.teste.outro/", novoToken())).toBeNull();
    expect(await pagina("http://localhost:5173/", novoToken())).toContain("accounts.google.com");
  });
});
