import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import type { Motor } from "./motor.ts";

const pasta = (nome: string) => fileURLToPath(new URL(`../sql/${nome}/`, import.meta.url));
const roteiros = (nome: string) =>
  readdirSync(pasta(nome))
    .filter((arquivo) => arquivo.endsWith(".sql"))
    .sort()
    .map((arquivo) => ({ nome: arquivo.slice(0, -4), sql: readFileSync(pasta(nome) + arquivo, "utf8") }));

/**
 * The roles in whose name the server calls. They belong to the whole cluster: another database may have made them already, and
 * a dump brings neither them nor the right to take them along.
 */
export const PAPEIS = `
  do $$
  declare papel text;
  begin
    foreach papel in array array['rq_fora', 'rq_conta', 'rq_servidor'] loop
      begin
        if to_regrole(papel) is null then execute format('create role %I nologin', papel); end if;
      exception when duplicate_object or unique_violation then null;
      end;
      begin
        perform set_config('role', papel, true), set_config('role', 'none', true);
      exception when insufficient_privilege then execute format('grant %I to %I', papel, session_user);
      end;
    end loop;
  end $$;
`;

/** Changes whenever the SQL does. */
export const resumoDoSql = () =>
  createHash("sha256")
    .update(JSON.stringify([roteiros("tables"), roteiros("procedures"), FECHO]))
    .digest("hex");

const procuraEm = (esquemas: string) => `select set_config('search_path', '${esquemas}', true);\n`;

/**
 * Nobody but those named by a grant may call a procedure, each finds its names in the same schemas whoever calls, and no
 * table is open without a row rule.
 */
const FECHO = `
  revoke execute on all functions in schema api, apoio, dados from public;
  grant usage on schema api, apoio to rq_fora, rq_conta, rq_servidor;
  grant execute on all functions in schema apoio to rq_fora, rq_conta, rq_servidor;
  grant execute on function dados.eu, dados.rede, dados.cmp_versao to rq_fora, rq_conta, rq_servidor;
  do $$
  declare f regprocedure; t regclass;
  begin
    for f in select oid from pg_proc where pronamespace in ('api'::regnamespace, 'apoio'::regnamespace) loop
      execute format('alter function %s set search_path = dados, apoio, pg_temp', f);
    end loop;
    for t in select oid from pg_class where relnamespace = 'dados'::regnamespace and relkind = 'r' and not relrowsecurity loop
      execute format('alter table %s enable row level security', t);
    end loop;
  end $$;
`;

/** Tables change step by step, each step once. Procedures are all made anew whenever one of them has changed. */
export async function migra(motor: Motor): Promise<void> {
  await motor.sozinho(async (m) => {
    await m.roteiro(PAPEIS);
    await m.roteiro(`
      create schema if not exists dados;
      create table if not exists dados.migracoes (nome text primary key, resumo text, em timestamptz default now());`);
    const feitas = new Map(
      (await m.consulta("select nome, resumo from dados.migracoes")).map((l) => [l.nome, l.resumo]),
    );
    for (const { nome, sql } of roteiros("tables")) {
      if (feitas.has(nome)) continue;
      await m.roteiro(`${procuraEm("dados")}${sql};\ninsert into dados.migracoes (nome) values ('${nome}');`);
    }
    const resumo = resumoDoSql();
    if (feitas.get("procedimentos") === resumo) return;
    await m.roteiro(
      [
        "drop schema if exists api cascade; drop schema if exists apoio cascade; create schema api; create schema apoio;",
        procuraEm("dados, apoio"),
        ...roteiros("procedures").map((r) => r.sql),
        FECHO,
        `insert into dados.migracoes (nome, resumo) values ('procedimentos', '${resumo}')
          on conflict (nome) do update set resumo = excluded.resumo, em = now();`,
      ].join("\n"),
    );
  });
}
