import { comPalavras } from "../words/gate.ts";
import { type Catalogo, leCatalogo, montaChamada } from "./calls.ts";
import { migra } from "./migrations.ts";
import type { ErroSql, Motor } from "./motor.ts";

export type Json = null | boolean | number | string | Json[] | { [campo: string]: Json };

/** In whose name a procedure runs. Comes from the access token, never from what a client sends. */
export type Quem = { rede?: string | null } & (
  | { papel: "fora" }
  | { papel: "servidor"; semPressa?: boolean }
  /** With `sessao`, the call fails once that sign-in has ended. */
  | { papel: "conta"; conta: string; sessao?: string }
);

export const SERVIDOR: Quem = { papel: "servidor" };
/** For work that no player waits for. */
export const SERVIDOR_SEM_PRESSA: Quem = { papel: "servidor", semPressa: true };

/** What a procedure has to say to the connected clients, once it has answered. */
export type Aviso =
  | { tipo: "envia"; canal: string; evento: string; dados: { [campo: string]: Json } }
  /** The account has no right to the channel any more; null: nobody has. */
  | { tipo: "tira"; canal: string; conta: string | null }
  /** All connections of the account end; those still signed in come back by themselves. */
  | { tipo: "encerra"; conta: string };

export interface Banco {
  chama(quem: Quem, nome: string, args?: Record<string, Json>): Promise<Json>;
  /** The one listener for what procedures announce. */
  aoAvisar(fn: (avisos: Aviso[]) => void): void;
  fecha(): Promise<void>;
}

/** A refusal or failure of a procedure: `code` is an SQLSTATE, or "PGRST202" for a procedure that doesn't exist. */
export class ErroDoBanco extends Error {
  constructor(
    readonly code: string,
    message: string,
    readonly hint = "",
  ) {
    super(message);
  }
  /** Nobody refused: the database is away, starting, stopping or full. Later the same call may do. */
  get fora(): boolean {
    return /^(08|53|57P|58)/.test(this.code);
  }
}

const PAPEIS = { fora: "rq_fora", conta: "rq_conta", servidor: "rq_servidor" } as const;

const semFuncao = (nome: string) => new ErroDoBanco("PGRST202", `Could not find the function ${nome}`);

function erroDe(e: unknown): ErroDoBanco {
  const { code = "XX000", message, hint } = e as ErroSql;
  return new ErroDoBanco(code, message, hint);
}

/** Brings the database up to date and opens it for calls. */
export async function abreBanco(motor: Motor): Promise<Banco> {
  await migra(motor);
  const catalogo: Catalogo = await leCatalogo(motor);
  let avisa: (avisos: Aviso[]) => void = () => {};
  return comPalavras({
    async chama(quem, nome, args = {}) {
      const chamada = montaChamada(catalogo, nome, Object.keys(args));
      if (!chamada) throw semFuncao(nome);
      const { conta = null, sessao = null } = quem.papel === "conta" ? quem : {};
      const semPressa = quem.papel === "servidor" && quem.semPressa;
      const valores = [PAPEIS[quem.papel], conta, sessao, quem.rede ?? null, chamada, JSON.stringify(args)];
      const [{ r, avisos }] = await motor
        .consulta("select r, avisos from dados.chama($1, $2, $3, $4, $5, $6::jsonb)", valores, semPressa)
        .catch((e) => {
          throw erroDe(e);
        });
      if (avisos) avisa(avisos);
      return r;
    },
    aoAvisar(fn) {
      avisa = fn;
    },
    fecha: () => motor.fecha(),
  });
}
