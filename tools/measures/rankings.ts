/*
 * Fills a PostgreSQL database with made-up drivers and runs, then times the ranking calls as those
 * drivers would make them. `withPostgres` hands the address to `piorResposta`, which opens the
 * database, has `enche` fill it and passes the account ids on to `quase`. Filling has to be over
 * before the first call is timed. The calls run one after another, and the slowest kind of request
 * gives the result.
 */
import { abreBanco, type Banco, type Json } from "../../server/banco/banco";
import type { Motor } from "../../server/banco/motor";
import { motorRemoto } from "../../server/banco/remote";
import type { Medida } from "../bench";
import { postgresPrograms, withPostgres } from "../postgres.mjs";

/** `PILOTOS=50000` measures a million runs, which takes some minutes. */
const PILOTOS = Number(process.env["PILOTOS"] ?? 5_000);
/**
 * Runs for each driver: 5,000 drivers make 100,000 runs.
 */
const CADA_UM = 20;
/** Drivers whose runs are sorted in at a time. */
const PARTE = 100;

/** Drivers with a few classes and cars each, who play more in some weeks and are spread behind their class's best times. */
const CORRIDAS = `
  insert into dados.contas (apelido, criada_em) select 'P' || i, now() - random() * interval '300 days' from generate_series(1, ${PILOTOS}) i;
  insert into dados.passadas (user_id, criado_em, carro, local, distancia, categoria, dificuldade, et, rt, vel, peso, tracao,
    turbo, build, fantasma, versao)
  select p.id, now() - power(random(), 2) * interval '200 days', (array['fernao', 'fusca', 'chevette', 'kensei'])[1 + (p.n + k / 7) % 4],
    case when random() < 0.75 then 'pista' else 'rua' end, 201, c.cod, (array['facil', 'normal', 'dificil'])[1 + k % 3],
    (c.et * (1.03 + 0.5 * p.lento - 0.25 * ln(1 - random() * 0.99)))::numeric(5, 3), 0.2, 150, 1000, 'dianteira', true,
    b.b, '{}', '2.0.0'
  from (select id, row_number() over () as n, random() as lento from dados.contas) p, generate_series(1, ${CADA_UM}) k,
    unnest(array['ST-D', 'ST-T', 'DT-C', 'DT-B', 'TST', 'TT-B', 'FLT', 'AWD'], array[8.5, 8, 6.7, 5.7, 6.6, 5.2, 4.3, 4.6])
      with ordinality c(cod, et, i),
    (select jsonb_object_agg('peca' || i, 'uma_peca_' || i) as b from generate_series(1, 60) i) b
  where c.i = 1 + floor(power((p.n * 7 + k / 7 * 5) % 100 / 100.0, 2) * 8)`;

async function enche(motor: Motor): Promise<string[]> {
  await motor.sozinho((m) => m.roteiro(CORRIDAS));
  const contas = (await motor.consulta("select id from dados.contas")).map((c) => c.id as string);
  // `PILOTOS` has to be a multiple of `PARTE` for every driver to land in a part: 5,000 make 50
  // parts of 100.
  const partes = Array.from({ length: PILOTOS / PARTE }, (_, i) => contas.slice(i * PARTE, (i + 1) * PARTE));
  const conta = async () => {
    // Eight of these loops empty the same list. `pop` takes a part before anything is awaited, so
    // no two loops get the same one, and each ends when the list is empty.
    for (let parte = partes.pop(); parte; parte = partes.pop())
      await motor.consulta("select apoio.conta_passadas(id) from unnest($1::uuid[]) id", [parte]);
  };
  await Promise.all(Array.from({ length: 8 }, conta));
  // Refreshes the planner's statistics, which would otherwise not reliably describe the rows just
  // put in.
  await motor.sozinho((m) => m.roteiro("analyze"));
  return contas;
}

/** ms that 19 of 20 calls stay under. */
async function quase(banco: Banco, contas: string[], nome: string, args: (i: number) => Record<string, Json>) {
  const tempos: number[] = [];
  for (let i = 0; i < 100; i++) {
    const t0 = performance.now();
    // Steps of 97 spread the calls over the accounts: call 51 asks as number 4,947, call 52 wraps
    // round to 44. With 5,000 drivers the 100 calls come from 100 different accounts.
    await banco.chama({ papel: "conta", conta: contas[(i * 97) % PILOTOS] }, nome, args(i));
    tempos.push(performance.now() - t0);
  }
  // The 95th of 100 sorted times: five slower calls may follow it without counting.
  return tempos.sort((a, b) => a - b)[94];
}

async function piorResposta(endereco: string): Promise<number> {
  const motor = motorRemoto(endereco);
  const banco = await abreBanco(motor);
  const contas = await enche(motor);
  // Every fourth call, from the first on, asks for "rua", the others for "pista".
  const onde = (i: number) => ({ p_local: i % 4 ? "pista" : "rua", p_categoria: "ST-D", p_distancia: 201 });
  const listas: Record<string, Json>[] = [{ p_dias: 7 }, {}, { p_carro: "fernao" }, { p_dificuldade: "todas" }];
  const tempos = [await quase(banco, contas, "ranking_categoria_posicao", onde)];
  for (const lista of listas)
    tempos.push(await quase(banco, contas, "ranking_categoria", (i) => ({ ...onde(i), p_limite: 50, ...lista })));
  await banco.fecha();
  return Math.max(...tempos);
}

export const medidas: Medida[] = [
  {
    nome: `ranking de ${PILOTOS} pilotos, a pior resposta`,
    unidade: "ms",
    limite: 20,
    async mede() {
      const programas = postgresPrograms();
      if (!programas) throw new Error("Falta o PostgreSQL.");
      return withPostgres(programas, piorResposta);
    },
  },
];
