import { inflateRawSync } from "node:zlib";
import * as v from "valibot";
import { instalaCatalogo } from "../../src/catalogue/index.ts";
import { inteiro, numero, texto } from "../../src/contract/checks.ts";
import { modeloDe } from "../../src/core/index.ts";
import { instalaMecanica } from "../../src/powertrain/index.ts";
import { dirigeDeNovo, type Fita } from "../../src/race/again.ts";
import { categoriaDe } from "../../src/rules/index.ts";
import { densidadeAr, empinouSemBarra, LEN, LEN402, type Sim } from "../../src/sim/index.ts";
import type { Corrida } from "./run-check.ts";

/** What a run says of itself, and what its driver did. */
export type CorridaComEntradas = Pick<Corrida, "carro" | "categoria" | "distancia" | "et"> & { entradas: string };

const registro = v.record(v.string(), v.unknown());
const inteiros = (max: number, quantos: number) => v.pipe(v.array(inteiro(0, max)), v.maxLength(quantos));

/** Air and grip as a day, or the coldest of the seasons, has them at best. */
const linha = v.object({
  local: v.literal("pista"),
  clima: v.pipe(
    v.object({ temp: numero(8, 45), umid: numero(20, 100), pressao: numero(900, 1030) }),
    v.transform((c) => ({ ...c, dens: Number(densidadeAr(c.temp, c.umid, c.pressao).toFixed(3)) })),
  ),
  preparo: numero(0.3, 1.04),
  dist: v.picklist([LEN, LEN402]),
  semFuro: v.boolean(),
});

/** The save's own records have their limits in the save's schema. */
const fita = v.pipe(
  v.object({
    ...{ dia: inteiro(1, 1_000_000), carro: v.pipe(texto(40), v.regex(/^[a-z0-9_]+(~\d{1,4})?$/)) },
    ...{ b: registro, t: registro, cond: registro, temp: numero(0, 2) },
    ...{ nitro: v.optional(registro), termo: v.optional(registro), linha },
    ...{ quadros: inteiros(50_000, 15_000), onde: inteiros(450_000, 6_000), oque: inteiros(0xffff, 6_000) },
  }),
  v.check(({ onde, oque }) => onde.length === oque.length),
);

/** Bytes of an unpacked tape. */
const ABERTA_MAX = 300_000;

function leFita(entradas: string): Fita {
  const aberta = inflateRawSync(Buffer.from(entradas, "base64"), { maxOutputLength: ABERTA_MAX });
  return v.parse(fita, JSON.parse(aberta.toString())) as unknown as Fita;
}

/** s by which the time may miss what the run says: it is rounded. */
const FOLGA_S = 0.001;

function confere({ carro, categoria, distancia, et }: CorridaComEntradas, s: Sim): boolean {
  const feito = distancia === 402 ? s.tFim : s.t201;
  return (
    feito !== null &&
    Math.abs(feito - et) <= FOLGA_S &&
    !s.broke &&
    !empinouSemBarra(s) &&
    modeloDe(s.id) === carro &&
    categoriaDe(s.id, s.b, s.t)?.cod === categoria
  );
}

export function instalaFisica(): void {
  instalaCatalogo();
  instalaMecanica();
}

/** The run comes out as it says, with the same car in the same class, when its driver does the same again. */
export function reproduz(c: CorridaComEntradas): boolean {
  try {
    const s = dirigeDeNovo(leFita(c.entradas));
    return !!s && confere(c, s);
  } catch {
    // A tape that nobody's game wrote.
    return false;
  }
}
