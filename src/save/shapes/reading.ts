import * as v from "valibot";
import { ehRegistro, type Registro } from "../../core/kinds";

/**
 * How a stored value is read. Two rules hold everywhere: a value of the wrong kind counts as missing, and a record that
 * lacks what it can't do without is itself missing. Records are mended in place: the order of their fields is part of a
 * stored game, and so are the fields that this version doesn't know.
 */
export type Forma<T> = v.GenericSchema<unknown, T>;

/** The fields that a record must have, and those that it may have. */
type Precisa<T> = { [K in keyof T as undefined extends T[K] ? never : K]: Forma<T[K]> };
type Pode<T> = { [K in keyof T as undefined extends T[K] ? K : never]-?: Forma<Exclude<T[K], undefined>> };

/** The value as it is read; undefined for a missing one without a default. */
export function le(forma: Forma<unknown>, valor: unknown): unknown {
  const lido = v.safeParse(forma, valor);
  if (lido.success) return lido.output;
  return valor === undefined ? undefined : le(forma, undefined);
}

/** Reads a field in its place; false when nothing is left of it. */
function leCampo(o: Registro, k: string, forma: Forma<unknown>): boolean {
  const lido = le(forma, o[k]);
  if (lido === undefined) delete o[k];
  else if (lido !== o[k]) o[k] = lido;
  return lido !== undefined;
}

/** A record whose owner reads every field of it anew. */
export const registro = v.custom<Registro>(ehRegistro);
const itens = v.array(v.unknown());

/** The default of a missing value. */
export const ou = <T>(forma: Forma<T>, padrao: NoInfer<T> | (() => NoInfer<T>)): Forma<T> =>
  v.optional(forma, padrao as never) as unknown as Forma<T>;

export const ouNada = <T>(forma: Forma<T>): Forma<T | null> => ou<T | null>(v.nullable(forma), null);

export const ficha = <T extends object>(precisa: Precisa<T>, pode: Pode<T>): Forma<T> => {
  const [ficam, saem] = [precisa, pode].map((campos) => Object.entries<Forma<unknown>>(campos));
  return v.pipe(
    registro,
    v.check((o) => {
      for (const [k, forma] of saem) if (Object.hasOwn(o, k)) leCampo(o, k, forma);
      return ficam.every(([k, forma]) => leCampo(o, k, forma));
    }),
  ) as unknown as Forma<T>;
};

/** A record without a field that may be missing. */
export const completa = <T extends object>(campos: { [K in keyof T]: Forma<T[K]> }): Forma<T> =>
  ficha<T>(campos as unknown as Precisa<T>, {} as Pode<T>);

/** Values by keys that the game made up; one that can't be read leaves. */
export const mapa = <T>(forma: Forma<T>): Forma<Record<string, T>> =>
  v.pipe(
    registro,
    v.check((o) => {
      for (const k of Object.keys(o)) leCampo(o, k, forma);
      return true;
    }),
  ) as unknown as Forma<Record<string, T>>;

/** Items that stand for themselves; one that can't be read leaves. */
export const lista = <T>(forma: Forma<T>): Forma<T[]> =>
  v.pipe(
    itens,
    v.transform((l) => l.map((item) => le(forma, item)).filter((item) => item !== undefined) as T[]),
  );

/** Items that others point at by their number: one that can't be read costs the list. */
export const fileira = <T>(forma: Forma<T>, de = 0, ate = Number.POSITIVE_INFINITY): Forma<T[]> =>
  v.pipe(
    itens,
    v.transform((l) => l.map((item) => le(forma, item)) as T[]),
    v.check((l) => l.length >= de && l.length <= ate && !l.includes(undefined as T)),
  );

export const numero = v.pipe(v.number(), v.finite());
/** The game's own text fields are short: a longer one would hold up whoever has to show it. */
const LETRAS = 500;
export const ateLetras = (n: number) =>
  v.pipe(
    v.string(),
    v.transform((t) => (t.length > n ? t.slice(0, n) : t)),
  );
export const texto = ateLetras(LETRAS);
/** Records written out as text. */
export const textoLongo = v.string();
export const sim = v.boolean();
export const feito = v.literal(true);

export const entre = (min: number, max: number): Forma<number> =>
  v.pipe(v.number(), v.toMinValue(min), v.toMaxValue(max));
export const inteiro = (min: number, max: number): Forma<number> => v.pipe(entre(min, max), v.transform(Math.round));
/** How often something happened. */
export const conta = ou(entre(0, 1e9), 0);
/** A number that points at something, or stands for it: a wrong one can't be bent into shape. */
export const indice = (min: number, max: number): Forma<number> =>
  v.pipe(v.number(), v.integer(), v.minValue(min), v.maxValue(max));
export const um = <const T extends string | number>(...opcoes: T[]): Forma<T> => v.picklist(opcoes);

/** Seconds. */
export const tempo = entre(-100, 1000);
