/*
 * Plays two versions of the game against one account in a test database. Both syncs are given the
 * same device object, whose games, marks and owners live in local variables, so the second one
 * starts with what the first has learnt.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { type BancoDeTeste, bancoDeTeste } from "../../../server/banco/testing";
import type { Donos, Marcas, Slot } from "./marks";
import { type Noticia, Sincronia } from "./sync";

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());

/**
 * `criado` stays the same, so every text is the same game; `dia` tells its states apart.
 */
const jogo = (dia: number): string => JSON.stringify({ piloto: { apelido: "Ana" }, builds: {}, criado: 1, dia });

it("what a newer game has saved stays as it is; the other profiles go up, and the update brings everything together", async () => {
  const ana = await b.piloto("Ana");
  const guardado = new Map<Slot, string>();
  const noticias: Noticia[] = [];
  let marcas: Marcas = {};
  let donos: Donos = {};
  const aparelho = {
    le: (slot: Slot) => guardado.get(slot) ?? null,
    grava: (slot: Slot, texto: string) => !!guardado.set(slot, texto),
    marcas: () => marcas,
    poeMarcas: (m: Marcas) => void (marcas = m),
    donos: () => donos,
    poeDonos: (d: Donos) => void (donos = d),
    conta: (n: Noticia) => void noticias.push(n),
    ...{ versao: "2.0.0", nome: "celular", beta: false, serve: () => true, pergunta: () => {}, chegou: () => {} },
  };
  const dias = (): Promise<unknown> =>
    b.sql("select slot, dia from dados.saves where user_id = $1 order by slot", [ana.conta]);
  const abre = (): Sincronia => {
    const s = new Sincronia(aparelho, b.como(ana));
    s.entra(ana.conta);
    return s;
  };

  const velho = abre();
  guardado.set("save", jogo(1)).set("save_2", jogo(1));
  expect(await velho.subir(["save", "save_2"])).toBe(true);
  // Meanwhile another device got the update.
  await b.sql("update dados.saves set versao = '2.1', dia = 9 where user_id = $1 and slot = 'save'", [ana.conta]);
  // Both profiles have moved on here, but the cloud's first one now carries version 2.1. The older
  // sync must leave that row at day 9 and still send the second.
  guardado.set("save", jogo(2)).set("save_2", jogo(2));
  await velho.subir(["save", "save_2"]);
  expect(await dias()).toEqual([
    { slot: "save", dia: 9 },
    { slot: "save_2", dia: 2 },
  ]);
  expect(noticias).toContainEqual({ e: "mais nova", versao: "2.1" });
  // With the blocked profile alone there is nothing it may send, and the upload counts as failed.
  expect(await velho.subir(["save"])).toBe(false);

  // `abre` hands over this same object, so the next sync runs as the updated game.
  aparelho.versao = "2.1";
  const novo = abre();
  await novo.sincroniza();
  expect(await dias()).toContainEqual({ slot: "save", dia: 2 });
});
