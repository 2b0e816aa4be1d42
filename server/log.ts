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
