/*
 * Checks how a client keeps, renews and loses its sign-in, against one test server that all the
 * tests share. Each test signs in a guest, spoils or deletes the session, then looks at what the
 * next call does to the client and to the stored text. Clients built over the same store act as
 * separate tabs: each reads the text when it is built and again before it renews.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../../../server/testing";
import type { Usuario } from "../../contract";
import { Cliente } from ".";

let servidor: ServidorDeTeste;
beforeAll(async () => {
  servidor = await servidorDeTeste();
});
afterAll(() => servidor.fecha());

/** What the tabs of one browser share. */
class Guarda {
  texto: string | null = null;
  le = (): string | null => this.texto;
  grava = (t: string | null): void => {
    this.texto = t;
  };
}

const aba = (guarda: Guarda, url = servidor.endereco): Cliente => new Cliente({ url, chave: "jogo", guarda });

async function convidado(guarda = new Guarda()): Promise<Cliente> {
  const c = aba(guarda);
  c.poeSessao(await c.conta("convidado", { apelido: "Ana", numero: "7" }));
  return c;
}

/** The access token is no longer good; the sign-in itself is. */
function gastaAcesso(guarda: Guarda): void {
  // Only the stored text changes: a client built earlier keeps its good token in memory, so the
  // tests build a new one afterwards.
  guarda.texto = guarda.texto!.replace(/"acesso":"[^"]+"/, '"acesso":"a.b.c"');
}

it("a page that opens later is still signed in, also after its token has ended", async () => {
  const guarda = new Guarda();
  const { usuario } = await convidado(guarda);
  gastaAcesso(guarda);
  const c = aba(guarda);
  expect(c.usuario).toEqual(usuario);
  expect(await c.chama("sou_beta", {})).toBe(false);
  expect(guarda.texto).not.toContain("a.b.c");
});

it("two tabs that renew at the same moment both stay signed in, and leave together", async () => {
  const guarda = new Guarda();
  await convidado(guarda);
  gastaAcesso(guarda);
  // Both start from the same spoiled text, so both may send the same renewal token. The later
  // answer must not sign its tab out.
  const [um, dois] = [aba(guarda), aba(guarda)];
  expect(await Promise.all([um, dois].map((c) => c.chama("sou_beta", {})))).toEqual([false, false]);
  const ouvidos: (Usuario | null)[] = [];
  dois.ouve((u) => ouvidos.push(u));
  await um.conta("sair", { todas: false });
  um.poeSessao(null);
  // The store announces no changes, so the second tab has to be told to read it again.
  dois.releSessao();
  expect([dois.usuario, ouvidos]).toEqual([null, [null]]);
});

it("a sign-in that the server has ended is told from one that the player ended", async () => {
  const c = await convidado();
  await servidor.sql("delete from dados.sessoes where conta = $1", [c.usuario!.id]);
  await expect(c.chama("sou_beta", {})).rejects.toMatchObject({ code: "refresh_token_not_found" });
  expect([c.usuario, c.sessaoVencida]).toEqual([null, true]);
  c.poeSessao(null);
  expect(c.sessaoVencida).toBe(false);
});

it("without a network nobody is signed out, and the failure says so", async () => {
  const guarda = new Guarda();
  await convidado(guarda);
  gastaAcesso(guarda);
  // The request fails with status 0, which is not a refusal, so the stored session stays.
  const longe = aba(guarda, "http://127.0.0.1:9");
  await expect(longe.chama("sou_beta", {})).rejects.toMatchObject({ status: 0 });
  expect([longe.usuario === null, guarda.texto === null]).toEqual([false, false]);
});
