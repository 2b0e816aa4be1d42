import { createReadStream, createWriteStream } from "node:fs";
import { createInterface } from "node:readline";
import { Readable } from "node:stream";
import { pipeline } from "node:stream/promises";
import { createGunzip, createGzip } from "node:zlib";
import { PGlite } from "@electric-sql/pglite";
import { pgDump } from "@electric-sql/pglite-tools/pg_dump";
import { motorEmbutido } from "./embedded.ts";
import { PAPEIS } from "./migrations.ts";

// A dump is a plain SQL file that PostgreSQL reads too. The rows are written one by one between the tables and their keys:
// the dump tool would hold all of them in memory several times over.

const INICIO = "-- rows";
const FIM = "-- end of rows";

async function* linhas(pg: PGlite): AsyncGenerator<string> {
  const parte = async (secao: string) =>
    (await (await pgDump({ pg, args: ["--schema-only", "--no-owner", `--section=${secao}`] })).text())
      // What older databases and other programs than psql don't know.
      .replace(/^(\\|SET transaction_timeout).*$/gm, "");
  const pergunta = async (sql: string, valores: unknown[] = []) => (await pg.query<{ l: string }>(sql, valores)).rows;
  const antes = await parte("pre-data");
  const depois = await parte("post-data");
  yield `${PAPEIS}\n${antes}\n${INICIO}\n`;
  const tabelas = await pergunta(
    `select format('%I.%I', schemaname, tablename) as l from pg_tables where schemaname = 'dados'`,
  );
  for (const { l: tabela } of tabelas) {
    for (let ultima = "(0,0)"; ; ) {
      const lote = (
        await pg.query<{ onde: string; l: string }>(
          `select ctid::text as onde, format('insert into ${tabela} overriding system value select * from jsonb_populate_record(null::${tabela}, %L);', to_jsonb(t)) as l
            from ${tabela} t where ctid > $1::tid order by ctid limit 20`,
          [ultima],
        )
      ).rows;
      if (!lote.length) break;
      ultima = lote.at(-1)!.onde;
      yield lote.map((r) => `${r.l}\n`).join("");
    }
  }
  for (const {
    l,
  } of await pergunta(`select format('select setval(%L, %s);', format('%I.%I', schemaname, sequencename), last_value) as l
      from pg_sequences where schemaname = 'dados' and last_value is not null`))
    yield `${l}\n`;
  yield `${FIM}\n${depois}`;
}

/**
 * Writes the database of a folder that is there for nothing else into a packed SQL file. It stays open: closing it would write,
 * and on a full disk never end.
 */
export async function escreveCopia(pasta: string, arquivo: string): Promise<void> {
  const pg = await PGlite.create(pasta);
  await pipeline(Readable.from(linhas(pg)), createGzip({ level: 4 }), createWriteStream(arquivo));
}

/** Makes a new database folder out of such a file. */
export async function leCopia(arquivo: string, pasta: string): Promise<void> {
  const pg = await PGlite.create(pasta);
  const motor = motorEmbutido(pg);
  await motor.roteiro(PAPEIS);
  let roteiro: string[] = [];
  let nasLinhas = false;
  const entrada = createReadStream(arquivo).pipe(createGunzip());
  for await (const linha of createInterface({ input: entrada, crlfDelay: Number.POSITIVE_INFINITY })) {
    if (linha === INICIO || linha === FIM) {
      await motor.roteiro(roteiro.join("\n"));
      roteiro = [];
      nasLinhas = linha === INICIO;
    } else if (nasLinhas) await motor.roteiro(linha);
    else roteiro.push(linha);
  }
  await motor.roteiro(roteiro.join("\n"));
  await motor.fecha();
}
