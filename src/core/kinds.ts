// Tests and look-ups for values of unknown origin: stored games, files, codes, other players.

export type Registro = Record<string, unknown>;

export const ehRegistro = (v: unknown): v is Registro => typeof v === "object" && v !== null && !Array.isArray(v);

export const ehNumero = (v: unknown): v is number => typeof v === "number" && Number.isFinite(v);

export const ehTexto = (v: unknown): v is string => typeof v === "string" && v !== "";

/** The row of a table, found by its own keys alone. */
export const linha = <T>(
  tabela: Readonly<Record<string, T>> | null | undefined,
  id: string | null | undefined,
): T | undefined => (tabela && id != null && Object.hasOwn(tabela, id) ? tabela[id] : undefined);
