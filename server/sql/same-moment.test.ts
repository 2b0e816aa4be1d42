import { afterAll, beforeAll, expect, test } from "vitest";
import type { FotoDaSala } from "../../src/contract/index.ts";
import type { ErroDoBanco, Json, Quem } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";

/** Many callers at the same moment. On PostgreSQL they really run side by side. */

type Piloto = Quem & { papel: "conta" };

let b: BancoDeTeste;
let todos: Piloto[];
beforeAll(async () => {
  b = await bancoDeTeste();
  todos = await Promise.all(Array.from({ length: 20 }, (_, i) => b.piloto(`P${i}`)));
});
afterAll(() => b.fecha());

const nova = { p_apelido: "x", p_carro: "fernao", p_local: "pista", p_publica: true, p_serie: 1 } as const;
/** How many of the calls were not refused. */
const quantos = async (chamadas: Promise<unknown>[]) =>
  (await Promise.allSettled(chamadas)).filter((r) => r.status === "fulfilled").length;

test("the last seat of a room and of a team is taken once", async () => {
  const [dono, ...outros] = todos;
  const dois = await b.como(dono)("criar_sala", nova);
  const entra = (quem: Piloto) =>
    b.como(quem)("entrar_sala", { p_codigo: dois.codigo, p_apelido: "x", p_carro: "fernao" });
  expect(await quantos(outros.map(entra))).toBe(1);
  const { sala } = await b.como(dono)("criar_sala_grupo", nova);
  const junta = (quem: Piloto) =>
    b.como(quem)("entrar_sala_grupo", { p_codigo: sala.codigo, p_apelido: "x", p_carro: "fernao" });
  expect(await quantos(outros.map(junta))).toBe(7);
  const time = {
    p_nome: "Os Primeiros",
    p_sigla: "OSP",
    p_cor1: "#ffffff",
    p_cor2: "#000000",
    p_emblema: "raio",
  } as const;
  expect(await quantos(todos.slice(0, 5).map((p) => b.como(p)("criar_equipe", time)))).toBe(1);
  const capitao = (await Promise.all(todos.map((p) => b.como(p)("minha_equipe", {})))).find(Boolean)!;
  expect(await quantos(todos.map((p) => b.como(p)("entrar_equipe", { p_codigo: capitao.equipe.codigo })))).toBe(11);
});

test("ten who call the queue send one pair to the track, under one number", async () => {
  const { sala } = await b.como(todos[0])("criar_sala_grupo", { ...nova, p_vagas: 16, p_cli: 2 });
  const dez = todos.slice(0, 10);
  for (const p of dez.slice(1))
    await b.como(p)("entrar_sala_grupo", { p_codigo: sala.codigo, p_apelido: "x", p_carro: "fernao", p_cli: 2 });
  await Promise.all(dez.map((p) => b.como(p)("fila_entrar", { p_sala: sala.id })));
  const fotos = await Promise.all(dez.map((p) => b.como(p)("fila_chamar", { p_sala: sala.id })));
  for (const { fila } of fotos) expect(fila.map((l) => l.rodada)).toEqual([1, 1, ...Array(8).fill(null)]);
  const numeros = await Promise.all(dez.map((p) => b.como(p)("proxima_rodada", { p_sala: sala.id, p_n: 2 })));
  expect(numeros.sort((x, y) => x - y)).toEqual(dez.map((_, i) => 2 + 2 * i));
});

test("whatever twenty drivers do at random, rooms and teams stay whole", async () => {
  let semente = 7;
  const sorteia = <T>(de: readonly T[]): T => {
    semente = (Math.imul(semente, 1_664_525) + 1_013_904_223) >>> 0;
    return de[Math.floor((semente / 2 ** 32) * de.length)];
  };
  const salas: FotoDaSala["sala"][] = [];
  const codigos: string[] = [];
  const time = () => ({
    p_nome: `Time ${sorteia("ABCDEFGH".split(""))}${sorteia("ABCDEFGH".split(""))}`,
    p_sigla: "TIM",
    p_cor1: "#ffffff",
    p_cor2: "#000000",
    p_emblema: "raio",
  });
  const carro = { p_apelido: "x", p_carro: "fernao" };
  const naSala = (extra: Record<string, Json> = {}) => ({ p_sala: sorteia(salas)?.id ?? todos[0].conta, ...extra });
  const quem = () => sorteia(todos).conta;
  const jogadas: (() => [string, Record<string, Json>])[] = [
    () => ["criar_sala", nova],
    () => ["criar_sala_grupo", { ...nova, p_vagas: 8 }],
    ...Array(6).fill(() => ["entrar_sala_grupo", { ...carro, p_codigo: sorteia(salas)?.codigo ?? "ZZZZZ" }]),
    () => ["entrar_sala", { ...carro, p_codigo: sorteia(codigos) ?? "ZZZZZ" }],
    () => ["sair_sala", naSala()],
    () => ["encerrar_sala", naSala()],
    () => ["expulsar_da_sala", naSala({ p_quem: quem() })],
    () => ["passar_sala", naSala({ p_para: quem() })],
    ...Array(4).fill(() => ["fila_entrar", naSala()]),
    ...Array(4).fill(() => ["fila_chamar", naSala()]),
    () => ["fila_volta", naSala({ p_rodada: sorteia([1, 2, 3]) })],
    () => ["sala_pulso", naSala()],
    () => ["criar_equipe", time()],
    ...Array(4).fill(() => ["entrar_equipe", { p_codigo: sorteia(equipes) ?? "ZZZZZZ" }]),
    () => ["editar_equipe", time()],
    () => ["sair_equipe", {}],
    () => ["tirar_da_equipe", { p_quem: quem() }],
    () => ["passar_capitania", { p_para: quem() }],
  ];
  let equipes: string[] = [];
  const codes = new Set<string>();
  for (let vez = 0; vez < 25; vez++) {
    await Promise.all(
      todos.map(async (p) => {
        const [nome, args] = sorteia(jogadas)();
        const r = (await b.banco
          .chama(p, nome, args)
          .catch((e: ErroDoBanco) => codes.add(e.code))) as never as FotoDaSala;
        if (nome === "criar_sala_grupo" && r.sala) salas.push(r.sala);
        if (nome === "criar_sala") codigos.push((r as never as { codigo: string }).codigo);
      }),
    );
    equipes = (await b.sql("select codigo from dados.equipes")).map((e) => e.codigo);
    const erradas = await b.sql(`
      select 'cheia' as o_que, s.id from dados.salas s join dados.sala_membros m on m.sala = s.id group by s.id having count(*) > s.vagas
      union all select 'sem dono', id from dados.salas s where fechada_em is null
        and not exists (select from dados.sala_membros where sala = s.id and conta = s.criador)
      union all select 'fechada com gente', s.id from dados.salas s join dados.sala_membros m on m.sala = s.id where fechada_em is not null
      union all select 'pista', sala from dados.sala_membros where pista_em is not null group by sala
        having count(*) > 2 or count(distinct rodada) > 1
      union all select 'equipe cheia', equipe from dados.equipe_membros group by equipe having count(*) > 12
      union all select 'sem capitania', id from dados.equipes e
        where not exists (select from dados.equipe_membros where equipe = e.id and conta = e.capitao)`);
    expect(erradas).toEqual([]);
  }
  expect([...codes].sort(), "only refusals, no failure").toEqual(["P0001", "P0002"]);
}, 120_000);
