/** One line an event. Never a secret, a token or an address: ids, counts, codes. */
export type Log = (evento: string, dados?: object) => void;

const valor = (v: unknown) => (/^[\w.:+/-]+$/.test(String(v)) ? String(v) : JSON.stringify(v));

export const log: Log = (evento, dados = {}) =>
  void process.stdout.write(
    [
      new Date().toISOString(),
      evento,
      ...Object.entries(dados)
        .filter(([, v]) => v !== undefined)
        .map(([k, v]) => `${k}=${valor(v)}`),
    ].join(" ") + "\n",
  );

/** Why something failed. What a lost connection says of itself names the machine at its other end. */
export function motivoDe(e: unknown): { code?: string; motivo?: string } {
  const { code, message } = (e ?? {}) as { code?: string; message?: string };
  return { code, motivo: /^E[A-Z]+$/.test(code ?? "") ? undefined : message };
}
