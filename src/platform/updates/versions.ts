const VERSAO_RE = /^\d{1,4}\.\d{1,4}\.\d{1,4}$/;

/** The strict form of every version that comes from outside. */
export const ehVersao = (v: unknown): v is string => typeof v === "string" && VERSAO_RE.test(v);

const campos = (versao: string | null | undefined): number[] =>
  (versao || "0").split(".").map((campo) => Number.parseInt(campo, 10) || 0);

/** 1 when `a` is newer, -1 when older, 0 when equal; missing fields count as 0. */
export function comparaVersao(a: string | null | undefined, b: string | null | undefined): number {
  const [x, y] = [campos(a), campos(b)];
  for (let i = 0; i < Math.max(x.length, y.length); i++) {
    const d = (x[i] ?? 0) - (y[i] ?? 0);
    if (d) return Math.sign(d);
  }
  return 0;
}

export const maiorVersao = (...versoes: (string | null | undefined)[]): string =>
  versoes.reduce<string>((maior, v) => (v && comparaVersao(v, maior) > 0 ? v : maior), "0.0.0");
