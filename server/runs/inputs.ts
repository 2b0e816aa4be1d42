import { createHash } from "node:crypto";
import { inflateRawSync } from "node:zlib";
import * as v from "valibot";
import { instalaCatalogo } from "../../src/catalogue/index.ts";
import { inteiro, numero, texto } from "../../src/contract/checks.ts";
import type { Fantasma } from "../../src/contract/index.ts";
import { modeloDe } from "../../src/core/index.ts";
import { instalaMecanica } from "../../src/powertrain/index.ts";
import { dirigeDeNovo, faltaSegPassada, fantasmaDoLog, FITA_S, type Fita, type Rastro } from "../../src/race/again.ts";
import { categoriaDe } from "../../src/rules/index.ts";
import { densidadeAr, empinouSemBarra, LEN, LEN402, type Sim } from "../../src/sim/index.ts";
import { leJson } from "../door.ts";
import type { Corrida } from "./run-check.ts";

/** What a run says of itself, and what its driver did. */
export type CorridaComEntradas = Pick<Corrida, "carro" | "categoria" | "distancia" | "et"> & {
  entradas: string;
  /** The car has to pass the inspection for that time. */
  vistoria?: boolean;
};

/** A run that came out as it says. */
export interface Refeita {
  fantasma: Fantasma;
  /** What its driver did, in short: the same again is the same run. */
  fita: string;
}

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
  v.check(({ quadros }) => quadros.reduce((soma, q) => soma + q, 0) <= (FITA_S + 1) * 1e6),
);

/** Bytes of an unpacked tape. */
const ABERTA_MAX = 300_000;

function leFita(entradas: string): Fita {
  const aberta = inflateRawSync(Buffer.from(entradas, "base64"), { maxOutputLength: ABERTA_MAX });
  return v.parse(fita, leJson(aberta.toString())) as unknown as Fita;
}

/** s by which the time may miss what the run says: it is rounded. */
const FOLGA_S = 0.001;

function passaNaVistoria(s: Sim, et: number, distancia: 201 | 402): boolean {
  const final = (distancia === 402 ? s.vFim : s.v201) || s.vmax;
  return !faltaSegPassada(s.b, et, final * 3.6, distancia).length;
}

function confere({ carro, categoria, distancia, et, vistoria }: CorridaComEntradas, s: Sim): boolean {
  const feito = distancia === 402 ? s.tFim : s.t201;
  return (
    feito !== null &&
    Math.abs(feito - et) <= FOLGA_S &&
    !s.broke &&
    !empinouSemBarra(s) &&
    modeloDe(s.id) === carro &&
    categoriaDe(s.id, s.b, s.t)?.cod === categoria &&
    (!vistoria || passaNaVistoria(s, feito, distancia))
  );
}

export function instalaFisica(): void {
  instalaCatalogo();
  instalaMecanica();
}

/** Frames and feet up to the end of the run: what a tape holds besides makes it no other run. */
function resumo({ quadros, onde, oque }: Fita, rastro: Rastro): string {
  const feito = [quadros.slice(0, rastro.quadros), onde.slice(0, rastro.mudancas), oque.slice(0, rastro.mudancas)];
  return createHash("sha256").update(JSON.stringify(feito)).digest("base64url");
}

/** The run, when it comes out as it says, with the same car in the same class, if its driver does the same again. */
export function reproduz(c: CorridaComEntradas): Refeita | null {
  try {
    const fita = leFita(c.entradas);
    const rastro: Rastro = { log: [], quadros: 0, mudancas: 0 };
    const s = dirigeDeNovo(fita, rastro);
    const fantasma = s && confere(c, s) ? fantasmaDoLog(rastro.log, fita.linha.dist) : null;
    return fantasma && { fantasma, fita: resumo(fita, rastro) };
  } catch {
    // A tape that nobody's game wrote.
    return null;
  }
}
