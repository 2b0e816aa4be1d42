import type { Motor } from "./motor.ts";

interface Procedimento {
  /** Argument name to type, in order. */
  args: Map<string, string>;
  /** The first ones, without which it can't be called. */
  exigidos: string[];
  /** Calls already put together, by the arguments given. */
  chamadas: Map<string, string>;
}

export type Catalogo = Map<string, Procedimento>;

/** The procedures that can be called are those of the schema `api`: the database itself lists them. */
export async function leCatalogo(motor: Motor): Promise<Catalogo> {
  const linhas = await motor.consulta(`
    select p.proname as nome, coalesce(to_jsonb(p.proargnames), '[]') as args, p.pronargdefaults as opcionais,
      (select coalesce(jsonb_agg(format_type(t, null) order by n), '[]')
        from unnest(p.proargtypes::oid[]) with ordinality as a(t, n)) as tipos
    from pg_proc p where p.pronamespace = 'api'::regnamespace`);
  return new Map(
    linhas.map(({ nome, args, tipos, opcionais }) => [
      nome,
      {
        args: new Map(tipos.map((tipo: string, i: number) => [args[i], tipo])),
        exigidos: args.slice(0, tipos.length - opcionais),
        chamadas: new Map(),
      },
    ]),
  );
}

function valor(arg: string, tipo: string): string {
  if (tipo === "jsonb") return `$1->'${arg}'`;
  if (tipo.endsWith("[]")) return `array(select jsonb_array_elements_text($1->'${arg}'))::${tipo}`;
  return `($1->>'${arg}')::${tipo}`;
}

/** The statement that calls `nome` with these arguments, or null when there is no such procedure. */
export function montaChamada(catalogo: Catalogo, nome: string, dados: string[]): string | null {
  const p = catalogo.get(nome);
  if (!p || dados.some((a) => !p.args.has(a)) || p.exigidos.some((a) => !dados.includes(a))) return null;
  const chave = dados.sort().join();
  let chamada = p.chamadas.get(chave);
  if (!chamada) {
    chamada = `select api.${nome}(${dados.map((a) => `${a} => ${valor(a, p.args.get(a)!)}`).join(", ")})`;
    p.chamadas.set(chave, chamada);
  }
  return chamada;
}
