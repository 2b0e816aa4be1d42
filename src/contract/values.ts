import * as v from "valibot";
import { BUILD_MAX, ENTRADAS_MAX, ET_MAX, ET_MIN, VISUAL_MAX } from "./limits";

/** Values that many calls and messages share. */

export const id = v.pipe(v.string(), v.uuid());
export const data = v.string();
export const inteiro = (min: number, max: number) => v.pipe(v.number(), v.integer(), v.minValue(min), v.maxValue(max));
export const numero = (min: number, max: number) => v.pipe(v.number(), v.minValue(min), v.maxValue(max));
export const texto = (max: number) => v.pipe(v.string(), v.maxLength(max));
export const contagem = inteiro(0, Number.MAX_SAFE_INTEGER);
/** Number of a row. */
export const linha = inteiro(1, Number.MAX_SAFE_INTEGER);

export const modelo = v.pipe(v.string(), v.regex(/^[a-z0-9_]{1,32}$/));
export const apelido = v.pipe(v.string(), v.minLength(1), v.maxLength(40));
export const numeroDoCarro = inteiro(0, 999);
export const nivel = inteiro(0, 99);
export const lugar = v.picklist(["pista", "rua"]);
export const serie = v.picklist([1, 3]);
export const distancia = v.picklist([201, 402]);
export const dificuldade = v.picklist(["facil", "normal", "dificil", "lenda"]);
/** Codes of the car classes. */
export const categoria = v.picklist([
  "ST-D",
  "DT-C",
  "DT-B",
  "DT-A",
  "DS",
  "FLD",
  "ST-T",
  "TST",
  "TT-B",
  "TT-A",
  "FLT",
  "AWD",
  "PRO MOD",
  "FC",
  "DRG",
  "DSL",
]);
export const et = numero(ET_MIN, ET_MAX);
export const rt = numero(-1, 5);
export const pintura = texto(40);
export const codigoDeSala = v.pipe(v.string(), v.regex(/^[A-Z0-9]{5}$/));

const registro = (max: number) =>
  v.pipe(
    v.record(v.string(), v.unknown()),
    v.check((r) => JSON.stringify(r).length < max, "grande demais"),
  );

/** Summary of a build: part ids, colours, sizes. Who reads it keeps only what it knows. */
export const build = registro(BUILD_MAX);
/** A driver's looks. */
export const visual = registro(VISUAL_MAX);

const amostras = v.pipe(v.array(v.number()), v.minLength(10), v.maxLength(3_000));

/** A run's trace: distance and speed at a fixed step; `g` pairs of time and gear. */
export const fantasma = v.object({
  dt: numero(0.02, 0.25),
  x: amostras,
  v: amostras,
  g: v.optional(v.pipe(v.array(v.tuple([numero(0, 120), inteiro(1, 9)])), v.minLength(1), v.maxLength(16))),
});

/**
 * What a driver did in a run, packed in base64: the server drives it again before it wins a prize or counts in a
 * championship, and shows it to nobody.
 */
export const entradas = v.pipe(texto(ENTRADAS_MAX), v.regex(/^[A-Za-z0-9+/]+={0,2}$/));

export type Lugar = v.InferOutput<typeof lugar>;
export type Categoria = v.InferOutput<typeof categoria>;
export type Serie = v.InferOutput<typeof serie>;
export type ResumoDeBuild = v.InferOutput<typeof build>;
export type Fantasma = v.InferOutput<typeof fantasma>;
