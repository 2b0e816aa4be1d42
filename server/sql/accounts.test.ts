/*
 * Runs the account procedures against a test database: saves, nicknames, version comparison,
 * one-time rewards, profiles and mailed codes. The database `b` is opened once and shared by the
 * tests, and nothing here clears rows between them, so a test makes its own pilots or addresses.
 * Calls go in as a pilot through b.como or under a given role through b.banco.chama. Plain SQL
 * sets up or changes states directly, such as a reversed reward or an account without a profile.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test } from "vitest";
import { SERVIDOR } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());

/**
 * `base` is the atualizado_em of the save that the device last saw, or null if it knows of none.
 * `dados` is text, not an object, so that a test decides its exact characters.
 */
const save = (slot: "save" | "save_2", versao: string, base: string | null = null, dados = "{}") => ({
  slot,
  versao,
  dados,
  base,
  dispositivo: "Computador",
});

test("a save comes back letter for letter", async () => {
  const chama = b.como(await b.piloto("Ana"));
  const dados = '{"z":1,"a":"ção \\u0000 😀","n":1.10,"z":2} ';
  const [gravado] = await chama("saves_grava", { p_saves: [save("save", "2.0.0", null, dados)] });
  expect(await chama("saves_le", { p_dados: true })).toMatchObject([{ ...gravado, dados }]);
  // Asking for a slot that was not saved gives an empty list, not an error.
  expect(await chama("saves_le", { p_dados: false, p_slots: ["save_2"] })).toEqual([]);
});

test("an older game doesn't overwrite a newer one's save, nor the slots sent with it", async () => {
  const chama = b.como(await b.piloto("Ana"));
  const [{ atualizado_em }] = await chama("saves_grava", { p_saves: [save("save", "2.1")] });
  // The first save carries the right base, so its version is the one reason left for a refusal.
  // The second would be accepted by itself.
  const velhos = [save("save", "2.0.9", atualizado_em), save("save_2", "2.0.9")];
  await expect(chama("saves_grava", { p_saves: velhos })).rejects.toMatchObject({
    code: "PT409",
    hint: "save_versao_velha",
    message: expect.stringContaining("atualize o jogo"),
  });
  // Still one save: the refusal undid the whole call, save_2 included.
  expect(await chama("saves_le", { p_dados: false })).toHaveLength(1);
  // Versions are compared slot by slot. 2.0.9 is fine for save_2, which is empty, and "v2.1.0"
  // counts as equal to the stored "2.1".
  await chama("saves_grava", { p_saves: [save("save_2", "2.0.9"), save("save", "v2.1.0", atualizado_em)] });
});

test("what another device has saved since isn't overwritten unseen", async () => {
  const chama = b.como(await b.piloto("Ana"));
  const grava = async (base: string | null) =>
    (await chama("saves_grava", { p_saves: [save("save", "2.0.0", base)] }))[0].atualizado_em;
  // With nothing stored yet, a base that matches no save is not a conflict.
  const primeiro = await grava("2020-01-01T00:00:00+00:00");
  const segundo = await grava(primeiro);
  // The stamp has to move forward with each save, or the base `primeiro` would still seem up to
  // date below.
  expect(segundo > primeiro).toBe(true);
  // Null claims that no save was seen, `primeiro` is one save behind; both would overwrite
  // `segundo` unseen.
  for (const base of [null, primeiro])
    await expect(grava(base)).rejects.toMatchObject({ code: "PT412", hint: "save_mudou" });
  expect(await chama("saves_le", { p_dados: false })).toMatchObject([{ atualizado_em: segundo }]);
});

test("a nickname keeps no hidden marks, and is cut between letters", async () => {
  const chama = b.como(await b.piloto("Ana"));
  const muda = async (apelido: string) => (await chama("perfil_atualiza", { p_dados: { apelido } })).apelido;
  // Tab, newline and repeated spaces shrink to one space; the zero-width space and the direction
  // mark vanish, and the ends are trimmed.
  expect(await muda(" Zé\t\n do\u200b  Grau\u202e ")).toBe("Zé do Grau");
  // 21 characters are cut to 20. In UTF-16 units the 19 emoji alone count 38, so a limit of 20
  // units would have lost half of them.
  expect(await muda("😀".repeat(19) + "ab")).toBe("😀".repeat(19) + "a");
  // Once the marks are gone nothing is left, and the default name steps in.
  expect(await muda("\u200b ")).toBe("Piloto");
});

test("a first nickname that others may not read becomes Piloto, a later one is refused", async () => {
  // At sign-up the account is still created and the name replaced; in perfil_atualiza below, a bad
  // name is an error that the player sees.
  const conta = await b.banco.chama(SERVIDOR, "conta_cria", { p_apelido: "Puta Velha", p_numero: 9 });
  const usuario = await b.banco.chama(SERVIDOR, "usuario_le", { p_conta: conta });
  expect(usuario).toMatchObject({ user_metadata: { apelido: "Piloto" } });
  const chama = b.como(await b.piloto("Ana"));
  const muda = (apelido: string) => chama("perfil_atualiza", { p_dados: { apelido } });
  await expect(muda("zoeira.com")).rejects.toMatchObject({ code: "P0001" });
  // Both characters look blank without being ordinary spaces; such a name counts as empty, not as
  // forbidden.
  expect((await muda("\u3164\u2800")).apelido).toBe("Piloto");
});

// A leading v is ignored and missing parts count as zero. Parts compare as numbers, so 1.10 is
// above 1.9.9, and a fourth part still counts. Text without a number is neither older nor newer.
test.each([
  ["v2.0", "2.0.0", 0],
  ["1.10", "1.9.9", 1],
  ["2", "2.0.0.1", -1],
  ["beta", "9", 0],
])("version %s against %s is %i", async (x, y, d) => {
  expect(await b.sql("select dados.cmp_versao($1, $2) as d", [x, y])).toEqual([{ d }]);
});

test("a one-time reward goes to one saved game, in the beta to another one", async () => {
  const [ana, bia] = [await b.piloto("Ana"), await b.piloto("Bia")];
  const [{ id }] = await b.sql(
    "insert into dados.conta_direitos (conta, diamantes, origem) values ($1, 50, 'teste') returning id",
    [ana.conta],
  );
  const aplica = (quem: typeof ana, save: string) => b.como(quem)("direito_aplicar", { p_id: id, p_save: save });
  // The prefix is part of the saved game's id: "j-" and "j-a" give two different games of one
  // kind, "b-" gives one of the beta.
  const save = (letra: string) => letra + "0123456789abcdef";
  expect(await aplica(bia, save("j-"))).toEqual({ ok: false, novo: false });
  expect(await aplica(ana, save("j-"))).toEqual({ ok: true, novo: true });
  // Asking again for the same saved game is still ok but no longer new, so a repeated call can't
  // pay twice.
  expect(await aplica(ana, save("j-"))).toEqual({ ok: true, novo: false });
  expect(await aplica(ana, save("j-a"))).toEqual({ ok: false, novo: false });
  // The beta counts apart: the reward already used by a "j-" game is new here.
  expect(await aplica(ana, save("b-"))).toEqual({ ok: true, novo: true });
  // Once reversed, the reward is refused even to the saved game that had received it.
  await b.sql("update dados.conta_direitos set estornado = true where id = $1", [id]);
  expect(await aplica(ana, save("j-"))).toEqual({ ok: false, novo: false });
});

test("who changes a profile that isn't there yet gets one", async () => {
  // The bare insert leaves the account without a profile, which the first change then has to make
  // from the account's own name and number.
  const [{ id }] = await b.sql("insert into dados.contas (apelido, numero) values ('Bia', 12) returning id");
  const { banco } = b;
  const muda = (p_dados: object) => banco.chama({ papel: "conta", conta: id }, "perfil_atualiza", { p_dados } as never);
  expect(await muda({ nivel: 3 })).toMatchObject({ id, apelido: "Bia", numero: 12, nivel: 3 });
  // Fields that aren't sent keep their value: nivel stays 3 while the number changes.
  expect(await muda({ numero: 13 })).toMatchObject({ id, apelido: "Bia", numero: 13, nivel: 3 });
});

describe("codes by mail", () => {
  const servidor = (nome: string, args: Record<string, string | null>) =>
    b.banco.chama({ papel: "servidor" }, nome, args);
  // Counts up before each test, so that neither addresses nor code digests are shared between
  // tests.
  let n = 0;
  let email = "";
  beforeEach(() => {
    email = `codigo${++n}@exemplo.com`;
  });
  const cria = (p_tipo: string, p_resumo: string, mais = {}) =>
    servidor("codigo_cria", { p_email: email, p_tipo, p_resumo: p_resumo + n, ...mais });
  const usa = (p_tipo: string, p_resumo: string, mais = {}) =>
    servidor("codigo_usa", { p_email: email, p_tipo, p_resumo: p_resumo + n, ...mais });

  test("a later one takes nothing from those before it, and wrong tries end them all", async () => {
    const conta = await servidor("conta_cria", { p_apelido: "Ana", p_numero: "7", p_email: email });
    for (const r of ["a", "b"]) expect(await cria("signup", r, { p_senha: r })).toBe(conta);
    // Four wrong tries leave the codes usable, and the older code "a" still works although "b"
    // came after it.
    for (let i = 0; i < 4; i++) expect(await usa("signup", "x")).toBeNull();
    // The password given on use wins over the one stored with the code: the account ends with
    // "minha", not "a".
    expect(await usa("signup", "a", { p_senha: "minha" })).toBe(conta);
    expect(await servidor("conta_por_email", { p_email: email })).toMatchObject({ senha: "minha", provado: true });
    for (const r of ["a", "b"]) expect(await cria("recovery", r)).toBe(conta);
    // The fifth wrong try is one more than above, and now even the right code gives null.
    for (let i = 0; i < 5; i++) expect(await usa("recovery", "x")).toBeNull();
    expect(await usa("recovery", "a")).toBeNull();
  });

  test("of two accounts that ask for an address each has a code of its own", async () => {
    const [eu, ele] = [(await b.piloto("Ana")).conta, (await b.piloto("Outro")).conta];
    // Both accounts wait for the same address, so the address alone can't tell whose code is
    // meant; p_conta does.
    await b.sql("update dados.contas set email_novo = $1 where id in ($2, $3)", [email, eu, ele]);
    expect(await cria("email_change", "dele", { p_conta: ele })).toBe(ele);
    expect(await cria("email_change", "meu", { p_conta: eu })).toBe(eu);
    expect(await usa("email_change", "dele", { p_conta: eu })).toBeNull();
    expect(await usa("email_change", "meu", { p_conta: eu })).toBe(eu);
    // The code is right, but the address went to the first account that proved it, and the unique
    // constraint stops the second.
    await expect(usa("email_change", "dele", { p_conta: ele })).rejects.toMatchObject({ code: "23505" });
  });
});
