import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import type { ArgsDe } from "../../src/contract/index.ts";
import { type Aviso, type Quem, SERVIDOR } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";
import { depoisDe, passada, poeRelogio } from "./samples.ts";

type Piloto = Quem & { papel: "conta" };

let b: BancoDeTeste;
let avisos: Aviso[] = [];
let [ana, bia, caio] = [] as Piloto[];
beforeAll(async () => {
  b = await bancoDeTeste();
  b.banco.aoAvisar((novos) => avisos.push(...novos));
});
afterAll(() => b.fecha());
beforeEach(async () => {
  await b.sql("delete from dados.contas");
  await poeRelogio(b, null);
  [ana, bia, caio] = [await antigo("Ana"), await antigo("Bia"), await antigo("Caio")];
  avisos = [];
});

/** Older than any date of these tests. */
const antigo = (apelido: string) => b.piloto(apelido, 24 * 400);
const recusa = (message: string) => ({ message, code: "P0001" });
const time = {
  p_nome: "Turma  do Zé",
  p_sigla: "TZ",
  p_cor1: "#FF8C00",
  p_cor2: "#111111",
  p_emblema: "raio",
} as const;
const cria = (quem: Piloto, muda: Partial<ArgsDe<"criar_equipe">> = {}) =>
  b.como(quem)("criar_equipe", { ...time, ...muda });
const entra = (quem: Piloto, p_codigo: string) => b.como(quem)("entrar_equipe", { p_codigo });

test("a team from its first member to its last", async () => {
  expect(await b.como(ana)("minha_equipe", {})).toBeNull();
  const { equipe, membros } = await cria(ana);
  expect([equipe.nome, equipe.cor1, membros.length]).toEqual(["Turma do Zé", "#ff8c00", 1]);
  await expect(cria(ana)).rejects.toMatchObject(recusa("Você já está em uma equipe."));
  await expect(cria(bia, { p_nome: "Türma do Ze" })).rejects.toMatchObject(
    recusa("Já existe uma equipe com esse nome."),
  );
  for (const p_nome of ["Os Merdas", "zé.com.br", "Zé × 2", "ab"])
    await expect(cria(bia, { p_nome }), p_nome).rejects.toMatchObject(recusa("Esse nome ou sigla não pode."));
  await expect(entra(bia, "AAAAAA")).rejects.toMatchObject(recusa("Código da equipe errado."));
  await entra(bia, equipe.codigo);
  await entra(caio, equipe.codigo);
  await expect(b.como(bia)("novo_codigo_equipe", {})).rejects.toMatchObject(recusa("Só a capitania pode fazer isso."));
  const nova = await b.como(ana)("tirar_da_equipe", { p_quem: caio.conta });
  expect(nova.membros.map((m) => m.apelido)).toEqual(["Ana", "Bia"]);
  expect(avisos).toEqual([{ tipo: "tira", canal: `equipe:${equipe.id}`, conta: caio.conta }]);
  await expect(entra(caio, equipe.codigo)).rejects.toMatchObject(
    recusa("Você saiu desta equipe por decisão da capitania e não pode voltar."),
  );
  const trocado = await b.como(ana)("novo_codigo_equipe", {});
  await expect(entra(await b.piloto("Duda"), equipe.codigo)).rejects.toMatchObject({ code: "P0001" });
  expect(await b.como(caio)("equipe_info", { p_equipe: equipe.id })).toMatchObject({ equipe: { capitao: ana.conta } });
  expect(JSON.stringify(await b.banco.chama(caio, "equipe_info", { p_equipe: equipe.id }))).not.toContain(
    trocado.equipe.codigo,
  );
  await b.banco.chama(SERVIDOR, "conta_exclui", { p_conta: ana.conta });
  expect((await b.como(bia)("minha_equipe", {}))!.equipe.capitao).toBe(bia.conta);
  await b.como(bia)("sair_equipe", {});
  expect(await b.como(caio)("equipe_info", { p_equipe: equipe.id })).toBeNull();
  await cria(caio);
});

test("teams rank by the mean of their best three, complete ones first", async () => {
  const publica = (quem: Piloto, et: number) => b.como(quem)("passada_publica", { p_passada: passada({ et }) });
  const monta = async (p_nome: string, ets: number[]) => {
    let codigo = "";
    for (const [i, et] of ets.entries()) {
      const p = await b.piloto(`${p_nome} ${i}`);
      if (i) await entra(p, codigo);
      else codigo = (await cria(p, { p_nome })).equipe.codigo;
      if (et) await publica(p, et);
    }
  };
  await monta("Lentos", [12, 11, 10, 9]);
  await monta("Dupla", [5, 5]);
  await monta("Rapidos", [9, 9, 9, 0]);
  await monta("Parados", [0]);
  const lista = await b.como(ana)("ranking_equipes", { p_local: "pista", p_limite: 30 });
  expect(lista.map((e) => [e.pos, e.nome, e.media, e.pilotos, e.membros])).toEqual([
    [1, "Rapidos", 9, 3, 4],
    [2, "Lentos", 10, 3, 4],
    [3, "Dupla", 5, 2, 2],
  ]);
  const todos = (await b.sql("select id from dados.contas")).map((c) => c.id);
  expect(await b.como({ papel: "fora" })("equipes_de", { p_users: todos })).toHaveLength(11);
});

// ---------------------------------------------------------------- chat

const COMECO = "2026-11-04T12:00:00Z";
/** Each message three seconds after the one before. */
let hora = 0;
async function diz(quem: Piloto, p_texto: string, p_canal = "geral") {
  await poeRelogio(b, depoisDe(COMECO, (hora += 3)));
  return b.como(quem)("chat_enviar", { p_canal, p_texto });
}
const erro = async (texto: string) => {
  const r = await diz(ana, texto);
  return r.ok ? "" : r.erro;
};

test.each([
  ["Bora  correr?\n", ""],
  ["fiz 9,87 depois 9,85 e 9.83", ""],
  ["  \u200b ", "vazio"],
  ["x".repeat(201), "longo"],
  ["entra em ronquel.com", "link"],
  ["me liga 11 98765-4321", "contato"],
  ["9 8 7 6 5 4 3 2", "contato"],
  ["segue @ze_turbo", "contato"],
  ["ze@casa", "contato"],
  ["seu m e r d a", "palavrao"],
])("chat: %j answers %j", async (texto, r) => {
  expect(await erro(texto)).toBe(r);
});

test("a message reaches its channel, once, and not too soon after another", async () => {
  const r = await diz(ana, " Bora  correr? ");
  expect(r).toMatchObject({ ok: true, mensagem: { texto: "Bora correr?", apelido: "Ana", numero: 7, canal: "geral" } });
  expect(avisos).toEqual([{ tipo: "envia", canal: "chat:geral", evento: "msg", dados: r.ok && r.mensagem }]);
  expect(await b.como(ana)("chat_enviar", { p_canal: "geral", p_texto: "Já?" })).toMatchObject({ erro: "rapido" });
  expect(await erro("bora correr?")).toBe("repetida");
  const { mensagens } = await b.como(bia)("chat_historico", { p_canal: "geral", p_limite: 40 });
  expect(mensagens.map((m) => m.texto)).toEqual(["Bora correr?"]);
  const { equipe } = await cria(bia);
  const canal = `equipe:${equipe.id}`;
  expect(await diz(bia, "Só nós", canal)).toMatchObject({ ok: true });
  expect(await diz(ana, "Oi?", canal)).toMatchObject({ erro: "canal" });
  expect(await b.como(ana)("chat_historico", { p_canal: canal, p_limite: 40 })).toEqual({ ok: false, mensagens: [] });
});

test("the third report deletes a message and mutes its author, an administrator does it at once", async () => {
  const r = await diz(ana, "Fala, galera");
  const id = r.ok ? r.mensagem.id : 0;
  const denuncia = (quem: Piloto, p_mensagem = id) =>
    b.como(quem)("chat_denunciar", { p_mensagem, p_motivo: "ofensa" });
  const novata = await b.piloto("Nova", 0);
  for (const quem of [bia, bia, caio, ana, novata]) expect(await denuncia(quem)).toEqual({ ok: true });
  expect((await b.como(ana)("chat_historico", { p_canal: "geral", p_limite: 1 })).mensagens).toHaveLength(1);
  avisos = [];
  await denuncia(await antigo("Duda"));
  expect(avisos).toEqual([{ tipo: "envia", canal: "chat:geral", evento: "apaga", dados: { id } }]);
  expect(await diz(ana, "Oi?")).toMatchObject({ erro: "silenciado", ate: expect.any(String) });
  const outra = await diz(caio, "Eu não");
  const modera = (quem: Piloto) =>
    b.como(quem)("chat_moderar", { p_mensagem: outra.ok ? outra.mensagem.id : 0, p_horas: 24 });
  await modera(bia);
  expect(await diz(caio, "Ainda aqui")).toMatchObject({ ok: true });
  await b.sql("insert into dados.papeis (conta, papel) values ($1, 'admin')", [bia.conta]);
  await modera(bia);
  expect(await diz(caio, "E agora?")).toMatchObject({ erro: "silenciado" });
});
