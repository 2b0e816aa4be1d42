/*
 * Tries the database procedures as someone who isn't the victim and checks that her rows stay the
 * same and that her secret is in no answer. The subjects' tables are merged into ATAQUES, and
 * their prepara functions fill one shared world `m` before the first test. The tests run in order
 * on that world: rights first, then the calls, then raw SQL under each role, and last the deletion
 * of the victim, after which `m` is of no more use.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import type { ErroDoBanco, Json, Quem } from "../../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../../banco/testing.ts";
import { CONTAS, preparaConta } from "./accounts.ts";
import { DIRECAO, preparaDirecao } from "./officials.ts";
import { GENTE, preparaGente } from "./people.ts";
import { CORRIDAS, preparaCorridas } from "./races.ts";
import type { Ataque, Mundo } from "./world.ts";

/**
 * A name that stood in two of the tables would keep only the later entry.
 */
const ATAQUES: Record<string, Ataque> = { ...CONTAS, ...CORRIDAS, ...GENTE, ...DIRECAO };

let b: BancoDeTeste;
let m: Mundo;
beforeAll(async () => {
  b = await bancoDeTeste();
  const { conta: vitima } = await b.piloto("Vítima");
  // The cast is needed because the other fields are filled in by the steps below. preparaGente
  // must come before preparaCorridas, which races in the room m.sala.
  m = { b, vitima, segredo: "SEGREDO-da-vitima" } as Mundo;
  m.direito = await preparaConta(m);
  await preparaGente(m);
  await preparaCorridas(m);
  await preparaDirecao(m);
});
afterAll(() => b.fecha());

/** Every row that names the victim, by table. */
async function doQueEDela(): Promise<Record<string, string>> {
  // The names come from the catalogue, so a new table is watched without being listed here.
  const tabelas = await b.sql("select tablename as t from pg_tables where schemaname = 'dados' order by 1");
  // A row counts as hers if its text holds her id in any column. Sorting makes equal contents give
  // equal text, and an empty result becomes '[]' instead of null.
  const sql = tabelas.map(
    ({ t }) =>
      `select '${t}' as t, coalesce(jsonb_agg(x order by x::text), '[]')::text as l from dados.${t} x where x::text like '%' || $1 || '%'`,
  );
  return Object.fromEntries((await b.sql(sql.join(" union all "), [m.vitima])).map(({ t, l }) => [t, l]));
}

test("each procedure is for whom the table says, and none is missing", async () => {
  const papeis = await b.sql(`
    select proname as nome, case when has_function_privilege('rq_fora', oid, 'execute') then 'todos'
        when has_function_privilege('rq_conta', oid, 'execute') then 'conta' else 'servidor' end as para
    from pg_proc where pronamespace = 'api'::regnamespace order by proname`);
  const ditos = Object.entries(ATAQUES).map(([nome, a]) => ({ nome, para: a === "servidor" ? a : a.para }));
  // The lists are compared place by place, so both have to be in order of name. A procedure
  // without an entry fails here, as does an entry without a procedure.
  expect(papeis).toEqual(ditos.sort((x, y) => (x.nome < y.nome ? -1 : 1)));
});

test("no procedure gives an intruder what is the victim's", async () => {
  const fora: Quem = { papel: "fora" };
  const outros: Quem[] = [await b.piloto("Intruso"), await b.piloto("Intruso", 0)];
  let antes = await doQueEDela();
  for (const [nome, a] of Object.entries(ATAQUES)) {
    if (a === "servidor") continue;
    const args = a.args?.(m) ?? {};
    // A refusal is returned as a value, so that it can be searched for the secret and compared
    // like an answer.
    const chama = (quem: Quem) => b.banco.chama(quem, nome, args).catch((e: ErroDoBanco) => e);
    if (a.para === "conta") expect(await chama(fora), nome).toMatchObject({ code: "42501" });
    for (const quem of a.para === "todos" ? [fora, ...outros] : outros) {
      const r = await chama(quem);
      // JSON.stringify leaves out an Error's message, so String(r) is searched as well.
      expect(JSON.stringify(r) + String(r), nome).not.toMatch(new RegExp(m.segredo, "i"));
      if (a.recusa) expect(r, nome).toMatchObject({ code: a.recusa });
      else expect(r, nome).not.toBeInstanceOf(Error);
      // Compared with undefined because null and false are answers to be checked too.
      if (a.ganha !== undefined) expect(r, nome).toEqual(a.ganha);
    }
    const depois = await doQueEDela();
    // Only tables named in `muda` may differ; their new state is taken over before comparing.
    for (const t of a.muda ?? []) antes[t] = depois[t];
    expect(depois, nome).toEqual(antes);
    // The next procedure is measured from here, so a failure names the one that caused it.
    antes = depois;
  }
}, 120_000);

test("a mistake in the server's own SQL opens no table", async () => {
  const { conta } = await b.piloto("Intruso");
  const como = async (papel: string, sql: string): Promise<Json> =>
    (await b.sql("select r from dados.chama($1, $2, null, null, $3, '{}')", [papel, conta, sql]))[0].r;
  const tabelas = (await b.sql("select tablename as t from pg_tables where schemaname = 'dados'")).map(({ t }) => t);
  for (const t of tabelas)
    for (const papel of ["rq_fora", "rq_conta", "rq_servidor"]) {
      // A refused read gives its error code, which passes as well: what counts is that the
      // victim's id doesn't appear.
      const lidas = await como(papel, `select jsonb_agg(x) from dados.${t} x`).catch((e) => e.code);
      expect(JSON.stringify(lidas), `${papel} ${t}`).not.toContain(m.vitima);
    }
  // The update finds none of her rows and so counts 0 without failing, whereas the insert below is
  // refused outright.
  const mexe = `with x as (update dados.saves set dados = '' returning 1) select to_jsonb(count(*)) from x`;
  expect(await como("rq_conta", mexe)).toBe(0);
  const poe = `insert into dados.saves (user_id, slot, dados, versao, dispositivo)
    values ('${m.vitima}', 'save_2', '', '', '') returning 'null'::jsonb`;
  await expect(como("rq_conta", poe)).rejects.toMatchObject({ code: "42501" });
});

test("nothing is left of a deleted account, and its address is free again", async () => {
  // This has to stay the last test, since the ones above need the victim.
  await b.banco.chama({ papel: "servidor" }, "conta_exclui", { p_conta: m.vitima });
  for (const [tabela, linhas] of Object.entries(await doQueEDela())) expect(linhas, tabela).toBe("[]");
  // The same lower-case address that preparaConta gave her; a leftover would keep it taken.
  const de_novo = { p_apelido: "Vítima", p_numero: 7, p_email: m.segredo.toLowerCase(), p_senha: "x" };
  expect(await b.banco.chama({ papel: "servidor" }, "conta_cria", de_novo)).toBeTruthy();
});
