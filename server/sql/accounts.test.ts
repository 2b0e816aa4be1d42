import { afterAll, beforeAll, expect, test } from "vitest";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());

const linha = (slot: string, versao: string, dados = "{}") => ({ slot, versao, dados, dispositivo: "Computador" });

test("a save comes back letter for letter", async () => {
  const ana = await b.piloto("Ana");
  const dados = '{"z":1,"a":"ção \\u0000 😀","n":1.10,"z":2} ';
  const [gravado] = (await b.banco.chama(ana, "saves_gravar", { p_linhas: [linha("save", "2.0.0", dados)] })) as [
    object,
  ];
  expect(await b.banco.chama(ana, "saves_ler", { p_com_dados: true })).toMatchObject([{ ...gravado, dados }]);
});

test("an older game doesn't overwrite a newer one's save, nor the slots sent with it", async () => {
  const ana = await b.piloto("Ana");
  const grava = (...linhas: object[]) => b.banco.chama(ana, "saves_gravar", { p_linhas: linhas as [] });
  await grava(linha("save", "2.1"));
  await expect(grava(linha("save", "2.0.9"), linha("save_2", "2.0.9"))).rejects.toMatchObject({
    code: "PT409",
    hint: "save_versao_velha",
    message: expect.stringContaining("atualize o jogo"),
  });
  expect(await b.banco.chama(ana, "saves_ler")).toHaveLength(1);
  await grava(linha("save_2", "2.0.9"));
  await grava(linha("save", "v2.1.0"));
});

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
  const aplica = (quem: typeof ana, save: string) => b.banco.chama(quem, "direito_aplicar", { p_id: id, p_save: save });
  const save = (letra: string) => letra + "0123456789abcdef";
  expect(await aplica(bia, save("j-"))).toEqual({ ok: false, novo: false });
  expect(await aplica(ana, save("j-"))).toEqual({ ok: true, novo: true });
  expect(await aplica(ana, save("j-"))).toEqual({ ok: true, novo: false });
  expect(await aplica(ana, save("j-a"))).toEqual({ ok: false, novo: false });
  expect(await aplica(ana, save("b-"))).toEqual({ ok: true, novo: true });
  await b.sql("update dados.conta_direitos set estornado = true where id = $1", [id]);
  expect(await aplica(ana, save("j-"))).toEqual({ ok: false, novo: false });
});
