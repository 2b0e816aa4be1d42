/** A database that runs SQL: the embedded one or a PostgreSQL server. Only this folder knows which. */
export interface Motor {
  /** `semPressa`: work of the server itself, which may take longer than a player waits. */
  consulta(sql: string, valores?: readonly unknown[], semPressa?: boolean): Promise<Linha[]>;
  /** Runs several statements, all of them or none. */
  roteiro(sql: string): Promise<void>;
  /** While `fn` runs, no other server changes the tables' shape. */
  sozinho(fn: (motor: Motor) => Promise<void>): Promise<void>;
  fecha(): Promise<void>;
}

// biome-ignore lint/suspicious/noExplicitAny: columns are as the query names them
export type Linha = Record<string, any>;

/** What PostgreSQL tells of an error, the same from both databases. */
export interface ErroSql {
  code?: string;
  message: string;
  hint?: string;
  constraint?: string;
}

/** The database wasn't reached, or was lost before it answered; `motivo` names no machine. */
export const semBanco = (motivo: string): ErroSql & Error => Object.assign(new Error(motivo), { code: "08006" });
