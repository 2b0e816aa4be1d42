import {
  CAIXAS,
  CARROS_DA_HISTORIA,
  CARS,
  caixaCambio,
  calcMed,
  finalDe,
  MED_FAIXA,
  medRuaDe,
  pneuDoEixo,
  pneuSeparado,
  type TamanhoEscolhido,
} from "../../catalogue";
import { arredonda, type Build, clamp, linha, modeloDe, type Tune } from "../../core";
import { NM } from "../engine/nitromethane";
import { engineSpec } from "../engine/spec";
import {
  diamMaxPneu,
  ESCALA,
  ESCALA_NITRO,
  type Escala,
  escala2Step,
  escalaBurn3,
  escalaCorte,
  escalaLargada,
  escalaNitroRpm,
  escalaParafuso,
  escalaShift,
  type FaixaMedida,
  faixaMedDe,
} from "./steps";

type Limites = Pick<Escala, "min" | "max">;
type Escalas<T> = { readonly [K in keyof T]?: Limites };

/** What the mechanic leaves low, or off, slows nobody's rivals. */
const ate = ({ max }: Limites): Limites => ({ min: 0, max });

/** Ratios that a car or a gearbox comes with may go further than the steps do. */
const comDeFabrica = ({ min, max }: Limites, deFabrica: readonly number[]): Limites => ({
  min: Math.min(min, ...deFabrica),
  max: Math.max(max, ...deFabrica),
});

function preso(v: unknown, { min, max }: Limites): unknown {
  if (typeof v === "number") return clamp(v, min, max);
  if (!Array.isArray(v)) return v;
  const lista = v.map((n) => preso(n, { min, max }));
  return lista.every((n, i) => n === v[i]) ? v : lista;
}

/** The record with `novo` in it: itself, when it holds all of that already. */
function com<T extends object>(o: T, novo: Partial<T>): T {
  const muda = (Object.keys(novo) as (keyof T)[]).some((k) => novo[k] !== o[k]);
  return muda ? { ...o, ...novo } : o;
}

/** Holds numbers, and lists of them, within their scales; a missing one stays missing. */
function prende<T extends object>(o: T, escalas: Escalas<T>): T {
  const campos = (Object.keys(escalas) as (keyof T)[]).filter((k) => o[k] !== undefined);
  return com(o, Object.fromEntries(campos.map((k) => [k, preso(o[k], escalas[k]!)])) as Partial<T>);
}

const igual = (a: readonly number[], b: readonly number[]): boolean =>
  a.length === b.length && a.every((v, i) => v === b[i]);

/** Ratios of the factory gearbox, and of the fitted one. */
function cambio(id: string, b: Build, t: Tune): Partial<Tune> {
  const { gears } = CARS[id];
  const k = caixaCambio(b);
  const rel = t.cx?.rel && linha(t.cx.rel, k);
  const daCaixa = rel && preso(rel, comDeFabrica(ESCALA.relacao, CAIXAS[k]?.marchas ?? []));
  const doJogo = comDeFabrica(ESCALA.relacao, [arredonda(1.08 * gears[0], 2)]);
  return {
    gears: igual(t.gears, gears) ? t.gears : gears,
    gearsComp: preso(
      t.gearsComp.length > gears.length ? t.gearsComp.slice(0, gears.length) : t.gearsComp,
      doJogo,
    ) as number[],
    final: t.final === CARROS_DA_HISTORIA[modeloDe(id)]?.final ? t.final : finalDe(id, b),
    ...(daCaixa !== rel && { cx: { ...t.cx, rel: { ...t.cx!.rel, [k]: daCaixa as number[] } } }),
  };
}

/** The kit itself holds the shot. Who opens later wins nothing: the rev limiter may have come down since. */
const nitro = (t: Tune): Partial<Tune> =>
  t.nitro
    ? {
        nitro: prende(t.nitro, {
          ...ESCALA_NITRO,
          rpmMin: { min: escalaNitroRpm(t).min, max: Number.POSITIVE_INFINITY },
        }),
      }
    : {};

/**
 * The tune as far as the game's own screens let anybody set it: the very record, unless something in it goes further.
 * Files, older games and other players' programs hold more. Fuel and ignition maps have no end here: those of parts that
 * ask for more than the scale offers start beyond it, and past the best mixture and timing there is nothing to win.
 */
export function acertoDasTelas(id: string, b: Build, t: Tune): Tune {
  const e = engineSpec(id, b);
  // Whatever else holds the engine stays under its limiter.
  const cortado = prende(t, { limiter: ate(escalaCorte(e)) });
  const { psi, rampa, lastro, barraAlt, ponto2s, tc, rampaBoost, lentaRpm, lentaMist } = ESCALA;
  const { ignGear, boostGear, compTemp } = ESCALA;
  const a = prende(cortado, {
    ...{ psi, psiL: psi, rampa, lastro, barraAlt, ponto2s, tc, rampaBoost, lentaRpm: ate(lentaRpm), lentaMist },
    ...{ ignGear, boostGear, compTemp, parafuso: escalaParafuso(e) },
    ...{ shift: ate(escalaShift(cortado)), twostep: ate(escala2Step(cortado)), burn3: ate(escalaBurn3(cortado)) },
    largada: ate({ min: 0, max: Math.max(ESCALA.largada.max, escalaLargada(cortado).max) }),
  });
  return com(a, { ...cambio(id, b, a), ...nitro(a) });
}

/** A chosen tyre size within what the workshop offers; none when the tyre doesn't fit under the arches. */
function medida(id: string, b: Build, m: TamanhoEscolhido, c: string, faixa: FaixaMedida) {
  // A free axle's street tyre names no compound.
  if ((m.c ?? "rua") !== c) return m;
  const deFabrica = c === "rua" ? medRuaDe(id) : m;
  const escalas: Escalas<TamanhoEscolhido> = Object.fromEntries(
    (["larg", "perfil", "diam", "aro"] as const).flatMap((campo) => {
      const [min, max] = faixa[campo] ?? [];
      const sua = c === "rua" ? deFabrica[campo] : undefined;
      return min === undefined ? [] : [[campo, comDeFabrica({ min, max: max! }, sua === undefined ? [] : [sua])]];
    }),
  );
  const presa = prende(m, escalas);
  return calcMed(presa, c).diam <= diamMaxPneu(id, b) ? presa : undefined;
}

/** The same for what a build holds besides its parts. */
export function montagemDasTelas(id: string, b: Build): Build {
  const doOutro = pneuDoEixo(b, "L");
  return com(b, {
    ...(b.medT && { medT: medida(id, b, b.medT, b.pneu, faixaMedDe(id, b)) }),
    ...(b.medL && pneuSeparado(b) && { medL: medida(id, b, b.medL, doOutro, MED_FAIXA[doOutro]) }),
    ...(b.nmPct !== undefined && { nmPct: clamp(b.nmPct, NM.pcts[0], NM.pcts[NM.pcts.length - 1]) }),
  });
}
