/*
 * Follows one phone through the troubles of syncing: a newer version elsewhere, a game opened but
 * not played, a server set back, lost answers and full storage. `celular` keeps the phone's games,
 * marks and owners in memory and collects its notices and questions, while uploads go to a real
 * test database. Each `abre` makes a new sync on the same phone, much as a restart would. The
 * tests compare the days stored in the cloud with the questions the player was asked.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { type BancoDeTeste, bancoDeTeste } from "../../../server/banco/testing";
import type { Chama } from "../../contract";
import type { Donos, Marcas, Slot } from "./marks";
import { JogoAberto } from "./opened-game";
import { type Noticia, type Pergunta, Sincronia } from "./sync";

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());

/**
 * The fixed `criado` makes these one and the same game; only `dia` differs, and with it the
 * content.
 */
const jogo = (dia: number): string => JSON.stringify({ piloto: { apelido: "Ana" }, builds: {}, criado: 1, dia });

/** A phone that plays with one account, and what it has said of its sync. */
async function celular() {
  const ana = await b.piloto("Ana");
  const guardado = new Map<Slot, string>();
  const noticias: Noticia[] = [];
  const perguntas: Pergunta[] = [];
  let marcas: Marcas = {};
  let donos: Donos = {};
  const aparelho = {
    le: (slot: Slot) => guardado.get(slot) ?? null,
    // `set` returns the map, which is truthy, so this storage reports success each time.
    grava: (slot: Slot, texto: string) => !!guardado.set(slot, texto),
    marcas: () => marcas,
    poeMarcas: (m: Marcas) => void (marcas = m),
    donos: () => donos,
    poeDonos: (d: Donos) => void (donos = d),
    conta: (n: Noticia) => void noticias.push(n),
    pergunta: (q: Pergunta) => void perguntas.push(q),
    ...{ versao: "2.0.0", nome: "celular", beta: false, serve: () => true, chegou: () => {} },
  };
  return {
    ...{ ana, guardado, noticias, perguntas, aparelho },
    dias: (): Promise<unknown> =>
      b.sql("select slot, dia from dados.saves where user_id = $1 order by slot", [ana.conta]),
    // Takes another way of calling the server when a test wants to disturb the answers.
    abre(chama = b.como(ana)): Sincronia {
      const s = new Sincronia(aparelho, chama);
      s.entra(ana.conta);
      return s;
    },
  };
}

it("what a newer game has saved stays as it is; the other profiles go up, and the update brings everything together", async () => {
  const { ana, guardado, noticias, aparelho, dias, abre } = await celular();
  const velho = abre();
  guardado.set("save", jogo(1)).set("save_2", jogo(1));
  expect(await velho.subir(["save", "save_2"])).toBe(true);
  // Meanwhile another device got the update.
  await b.sql("update dados.saves set versao = '2.1', dia = 9 where user_id = $1 and slot = 'save'", [ana.conta]);
  guardado.set("save", jogo(2)).set("save_2", jogo(2));
  await velho.subir(["save", "save_2"]);
  expect(await dias()).toEqual([
    { slot: "save", dia: 9 },
    { slot: "save_2", dia: 2 },
  ]);
  expect(noticias).toContainEqual({ e: "mais nova", versao: "2.1" });
  expect(await velho.subir(["save"])).toBe(false);

  aparelho.versao = "2.1";
  const novo = abre();
  await novo.sincroniza();
  expect(await dias()).toContainEqual({ slot: "save", dia: 2 });
});

it("a game that was only opened doesn't go up, and the other phone is asked nothing", async () => {
  const { guardado, aparelho, dias, abre } = await celular();
  guardado.set("save", jogo(1));
  await abre().subir(["save"]);
  const aberto = new JogoAberto(aparelho);
  aberto.abre("save");
  // What the game lacked is filled in.
  guardado.set("save", jogo(2));
  expect(aberto.salvouSemJogar("save")).toBe(true);
  // The new sync and `JogoAberto` are given nothing in common but `aparelho`, so what it knows of
  // the opened game must have been left there. The cloud stays at day 1.
  await abre().subir(["save"]);
  expect(await dias()).toEqual([{ slot: "save", dia: 1 }]);

  // From here on the game counts as played, so the next save has to go up.
  aberto.joga();
  guardado.set("save", jogo(3));
  expect(aberto.salvouSemJogar("save")).toBe(false);
  // Not even by being opened does a played game stay here.
  aberto.abre("save");
  expect(aberto.salvouSemJogar("save")).toBe(false);
  await abre().subir(["save"]);
  expect(await dias()).toEqual([{ slot: "save", dia: 3 }]);
});

it("a server that was brought back from an older dump gets the games of its players again, and asks them nothing", async () => {
  const { ana, guardado, perguntas, dias, abre } = await celular();
  const sinc = abre();
  guardado.set("save", jogo(1));
  await sinc.subir(["save"]);
  // The time of the first upload, needed below to set the row back exactly as an old dump would.
  const [{ atualizado_em }] = await b.sql("select atualizado_em from dados.saves where user_id = $1", [ana.conta]);
  guardado.set("save", jogo(2)).set("save_2", jogo(2));
  await sinc.subir(["save", "save_2"]);

  // The dump is older than the second profile, so that row disappears, and the first goes back to
  // day 1 with its old time. The phone's marks now name copies that the server no longer has.
  await b.sql("delete from dados.saves where user_id = $1 and slot = 'save_2'", [ana.conta]);
  await b.sql("update dados.saves set dia = 1, dados = $2, atualizado_em = $3 where user_id = $1", [
    ana.conta,
    jogo(1),
    atualizado_em,
  ]);
  expect(await sinc.subirTudo()).toBe(true);
  // Both profiles are back at day 2, and the phone's own earlier state in the cloud wasn't taken
  // for another device's game.
  expect([await dias(), perguntas]).toEqual([
    [
      { slot: "save", dia: 2 },
      { slot: "save_2", dia: 2 },
    ],
    [],
  ]);
});

it("an upload that was stored, but answered by a proxy, is no conflict; a slow line holds no question up", async () => {
  const { ana, guardado, perguntas, noticias, dias, abre } = await celular();
  let falta: "nada" | "resposta" | "leitura" = "resposta";
  const chama: Chama = async (nome, args) => {
    // The real call comes first, so the row is already written when the answer gets lost.
    const r = await b.como(ana)(nome, args);
    if (falta === "resposta" && nome === "saves_grava") throw { status: 504, code: "resposta" };
    // A promise that never settles: the read of the cloud's game neither answers nor fails.
    if (falta === "leitura" && (args as { p_dados?: boolean }).p_dados) return new Promise(() => {});
    return r;
  };
  guardado.set("save", jogo(1));
  const sinc = abre(chama);
  expect(await sinc.subir(["save"])).toBe(true);
  // A single `subir` gets over the lost answer: it reports the failure, tries again and ends up to
  // date.
  expect(noticias.map(({ e }) => e)).toEqual(["salvando", "sem internet", "salvando", "em dia"]);
  falta = "nada";
  guardado.set("save", jogo(2));
  expect(await sinc.subir(["save"])).toBe(true);
  // The next upload finds a copy that the phone recognises as its own, so it replaces it without a
  // question.
  expect([await dias(), perguntas]).toEqual([[{ slot: "save", dia: 2 }], []]);

  await b.sql("update dados.saves set dados = $2, atualizado_em = now() where user_id = $1", [ana.conta, jogo(9)]);
  falta = "leitura";
  const antes = performance.now();
  await abre(chama).sincroniza();
  // The question has to come even though the cloud's game couldn't be read, and within 8 s rather
  // than after an endless wait.
  expect(perguntas).toHaveLength(1);
  expect(performance.now() - antes).toBeLessThan(8_000);
});

it("a phone without room for the cloud's game keeps its own, leaves the cloud alone and asks again", async () => {
  const { ana, guardado, perguntas, aparelho, dias, abre } = await celular();
  const sinc = abre();
  guardado.set("save", jogo(1));
  await sinc.subir(["save"]);
  // Another phone's game, later than this one's by more than the clock's smallest step.
  const outro = "dia = 12, dados = $2, atualizado_em = now() + interval '1 second'";
  await b.sql(`update dados.saves set ${outro} where user_id = $1`, [ana.conta, jogo(12)]);
  guardado.set("save", jogo(2));
  // Phone and cloud have both moved on since they last agreed, at day 1, so the player is asked
  // instead of one side being overwritten.
  await sinc.subir(["save"]);
  expect(perguntas).toHaveLength(1);
  // From now on every write to the phone fails, as with full storage.
  aparelho.grava = () => false;
  expect(await sinc.vemDaNuvem(perguntas[0])).toBe(false);
  await sinc.subir(["save"]);
  // The failed download must not count as an agreement. Otherwise the next upload would put day 2
  // over the cloud's day 12; instead both games stay and a second question follows.
  expect([guardado.get("save"), await dias(), perguntas.length]).toEqual([jogo(2), [{ slot: "save", dia: 12 }], 2]);
});
