function numeros(versao: unknown): number[] | null {
  const achado = /^\s*v?(\d{1,4}(?:\.\d{1,4}){0,3})/i.exec(String(versao ?? ""));
  return achado && achado[1].split(".").map(Number);
}

/** Compares two versions number by number; what isn't one compares as equal. */
export function cmpVersao(a: unknown, b: unknown): -1 | 0 | 1 {
  const [x, y] = [numeros(a), numeros(b)];
  if (!x || !y) return 0;
  for (let i = 0; i < 4; i++) {
    const d = (x[i] ?? 0) - (y[i] ?? 0);
    if (d) return d < 0 ? -1 : 1;
  }
  return 0;
}
