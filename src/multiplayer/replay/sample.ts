/*
 * Describes the player's own car as a compact sample for the other devices. `amostraDe` picks the
 * burnout or the track form by phase; both round their numbers, pack yes/no states into `f` and
 * leave out values too small to see, which the receiver fills in with defaults.
 */
import { arredonda, clamp, type Race } from "../../core";
import type { Amostra } from "../../contract";
import { deslizando, freando, keys, rpmDe } from "../../race";
import { F } from "./flags";
import { corte2sDe, estadoTroca, type Sim } from "../../sim";

/** s and m/s at which a car creeps into the stage. */
const ROLA = 0.9;

const AVISTA = 0.02;
/**
 * Above `AVISTA` on purpose for the reader of `f`: slip of 0.03 travels in `fu` but doesn't set
 * `frita`.
 */
const FRITA = 0.05;

/** Both ends of a wire round alike. */
const seMaior = (v: number, minimo: number, casas: number): number | undefined =>
  v > minimo ? arredonda(v, casas) : undefined;

const bits = (ligados: Partial<Record<keyof typeof F, boolean>>): number => {
  let f = 0;
  for (const [nome, ligado] of Object.entries(ligados)) if (ligado) f |= F[nome as keyof typeof F];
  return f;
};

/** In any phase. */
const saidas = (s: Sim) => ({ chama: s.flame > AVISTA, nitro: (s.nos?.ativo ?? 0) > 0 });

/**
 * The `burn` bit is set in every sample made here; the receiver's `calmo` reads it from the newest
 * one and allows a longer delay.
 */
function noBurnout(R: Race): Amostra {
  const { s } = R;
  return {
    x: arredonda(R.x0, 2),
    v: arredonda(R.burnV || 0, 2),
    rpm: Math.round(R.burnRpm || 900),
    g: s.gear < 0 ? 0 : 1,
    fu: seMaior(R.fritando, AVISTA, 2),
    f: bits({
      ...saidas(s),
      burn: true,
      frita: R.fritando > FRITA,
      freio: keys.brake || R.alinhando,
      corte: R.noCorte,
    }),
    cg: arredonda(s.cargaMotor || 0, 2),
    bo: seMaior(s.boost, AVISTA, 2),
  };
}

function bitsNaPista(R: Race): number {
  const { s } = R;
  // One value feeds both `corte` and `estalo`, so a track sample never carries the two bits
  // together.
  const corte = corte2sDe(s);
  return bits({
    ...saidas(s),
    solto: R.released !== null,
    freio: freando(R),
    corte: corte === "2step",
    estalo: corte === "estalo",
    para: s.chuteOn || s.chute > 0,
  });
}

function fogoDaTroca(s: Sim): 1 | 2 | undefined {
  const { fogo, estalo } = estadoTroca(s);
  // A gear-change flame outranks a pop, and a pop counts just while its flame is visible.
  return fogo ? 1 : estalo && s.flame > AVISTA ? 2 : undefined;
}

/**
 * Travel within 0.05 of zero is left out; `guarda` reads the gap as 0 when the sample carries
 * `ms`, and as unknown otherwise.
 */
const curso = (z: number): number | undefined => (Math.abs(z) > 0.05 ? arredonda(z, 1) : undefined);

function naPista(R: Race): Amostra {
  const { s } = R;
  const parado = R.fase === "tree" && R.released === null;
  // Time left of the creep into the stage. At clock 0 the car is told 0.81 m behind `s.x` at 0.9
  // m/s, at 0.5 s it is 0.36 m behind, and from 0.9 s it stands at `s.x`.
  const rola = parado ? Math.max(0, ROLA - R.clock) : 0;
  // Reverse is told by the sign of `v` and `ww`, with `g` 0; other gears go out one higher, so
  // gear 0 is sent as 1.
  const lado = s.gear < 0 ? -1 : 1;
  return {
    x: arredonda(s.x - ROLA * rola, 2),
    v: arredonda(parado ? (rola > 0 ? ROLA : 0) : lado * s.v, 2),
    rpm: Math.round(rpmDe(s)),
    g: s.gear < 0 ? 0 : s.gear + 1,
    ww: Number.isFinite(s.ww) ? arredonda(lado * s.ww, 1) : undefined,
    fu: seMaior(deslizando(R), AVISTA, 2),
    f: bitsNaPista(R) || undefined,
    cg: arredonda(s.cargaMotor || 0, 2),
    bo: seMaior(s.boost, AVISTA, 2),
    tc: fogoDaTroca(s),
    fd: seMaior(clamp(s.fumacaD, 0, 1), 0.08, 2),
    zf: curso(s.zF),
    zr: curso(s.zR),
    wh: seMaior(Math.min(120, s.wheelie), 0.3, 1),
    pa: seMaior(clamp(s.chute, 0, 1), 0, 2),
  };
}

/** The player's car as the other devices are told of it. Fields without a value don't travel. */
export const amostraDe = (R: Race): Amostra => (R.fase === "burnout" ? noBurnout(R) : naPista(R));
