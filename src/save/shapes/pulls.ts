/*
 * Builds the forms through which stored dyno pulls are read. Side values such as `lam` fall back
 * to 0 or false, while the fields without a default decide whether a sample can stay. `lista` then
 * drops a bad sample and keeps the pull, whereas `fileira` gives up the whole run of points.
 */
import * as v from "valibot";
import type { Save } from "../../core";
import type { PontoPuxada } from "../records";
import {
  entre,
  ficha,
  type Forma,
  fileira,
  completa,
  lista,
  numero,
  ou,
  ouNada,
  registro,
  sim,
  textoLongo,
} from "./reading";

// Charts and advice take every number of a stored pull as it is.

const zero = ou(numero, 0);
const nao = ou(sim, false);

/** An older pull may lack what isn't speed or power. */
export const puxada = v.pipe(
  lista(
    completa<PontoPuxada>({
      rpm: numero,
      cv: numero,
      lam: zero,
      adv: zero,
      boost: zero,
      kn: nao,
      lean: zero,
      duty: zero,
      ms: zero,
      bomba: nao,
      malha: zero,
    }),
  ),
  v.minLength(1),
);

/**
 * One unreadable point, or no point at all, costs that earlier pull; the others in the list stay.
 */
export const anteriores = lista(completa({ pts: fileira(completa({ rpm: numero, cv: numero }), 1) }));

/**
 * `clima` is kept whole or becomes null; within it a `dens` of 0 is raised to 0.1.
 */
export const infoDaPuxada = ficha<NonNullable<Save["puxadaInfo"]>[string]>(
  {
    dia: numero,
    clima: ouNada(completa({ temp: numero, umid: numero, pressao: numero, dens: entre(0.1, 3) })),
    assin: ou(textoLongo, ""),
  },
  { manual: textoLongo },
);

type Manual = NonNullable<Save["dinoLog"]>[string][number];

const ponto = completa<Manual["curva"][number]>({
  rpm: numero,
  cv: numero,
  motor: numero,
  kgfm: numero,
  lam: zero,
  boost: zero,
  adv: zero,
  kn: nao,
  lean: nao,
  duty: zero,
  ms: zero,
  knock: zero,
  leanV: zero,
  mf: nao,
  bomba: nao,
  restr: zero,
  malha: zero,
  comp: zero,
  alvo: zero,
});

/**
 * A point of `curva` without `kgfm` costs the whole entry, but a bad item of `trocas` just leaves.
 * `amostras` is only checked, and `canais` may stand below because the check runs on reading.
 */
export const manuais = lista(
  completa<Manual>({
    n: numero,
    dia: numero,
    g: numero,
    tps: numero,
    r0: numero,
    r1: numero,
    dur: numero,
    roda: numero,
    motor: numero,
    rpm: numero,
    kgfm: numero,
    rpmT: numero,
    ef: numero,
    clima: completa({ temp: numero, umid: numero, p: numero, sae: numero, din: numero }),
    auto: numero,
    autoHoje: numero,
    parcial: nao,
    limpo: nao,
    curva: fileira(ponto),
    amostras: v.pipe(
      registro,
      v.check((log) => v.is(canais, log)),
    ) as unknown as Forma<Manual["amostras"]>,
    trocas: ou(lista(completa({ t: numero, baixo: nao })), () => []),
  }),
);

/** Two numbers that tell when, and one list a channel. */
const canais = v.record(v.string(), v.union([numero, v.array(numero)]));
