import type { Build } from "./records";
const UNIDADE = /^[a-z0-9_]+~[1-9][0-9]{0,3}$/;

/** True for the id of a further car of a model ("fernao~2"); the first one carries the bare model id. */
export const ehUnidade = (k: unknown): k is string => typeof k === "string" && UNIDADE.test(k);

/** The model id of a car id. Anything that is no text, or starts with the tilde, comes back unchanged. */
export function modeloDe<T>(id: T): T {
  if (typeof id !== "string") return id;
  const til = id.indexOf("~");
  return (til > 0 ? id.slice(0, til) : id) as T;
}

/**
 * A view of a table keyed by model id that also answers for the units of each model. Only own keys count, so
 * "constructor" finds no row. Ask membership with `in`: `Object.hasOwn` and key lists know the models alone.
 */
export function porModelo<T>(tabela: Record<string, T>): Record<string, T> {
  const chave = (k: string): string | undefined => {
    if (Object.hasOwn(tabela, k)) return k;
    if (!k.includes("~") || !ehUnidade(k)) return undefined;
    const modelo = modeloDe(k);
    return Object.hasOwn(tabela, modelo) ? modelo : undefined;
  };
  return new Proxy(tabela, {
    get: (t, k) => {
      if (typeof k === "symbol") return Reflect.get(t, k);
      const achada = chave(k);
      return achada === undefined ? undefined : t[achada];
    },
    has: (t, k) => (typeof k === "symbol" ? Reflect.has(t, k) : chave(k) !== undefined),
  });
}

/** Key of a car's art in the manifest; the drag-strip look has art of its own. */
export const carMetaKey = (id: string, b: Partial<Build> | null | undefined): string =>
  modeloDe(id) + (b?.visual === "prep" ? "_prep" : "");
