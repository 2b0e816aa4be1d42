import { G, LEN } from "../../sim";
import { OPC, type Contexto } from "../../platform";
import { type CfgCenario, clamp, type EstadoCena, type Race, smooth, S } from "../../core";
import { FRENTE_DO_NARIZ, larguraComParaquedas } from "../../art";
import { ANCHOR, PPM, VW, hCen, modP, CEN_CHUVA, CEN_PAL } from "../../shell";
import { estadoCena } from "../backdrop";
import { nivelBorrao } from "../painting/blur";
import { PISTA_SUBIDA } from "../ground/ground-rows";
import { cenarioGuardado } from "../scenery";
import { CENARIOS } from "../venue-table";

declare module "../../core/records" {
  interface Race {
    /** The backdrop of the race, chosen when it is first drawn. */
    _cen?: CfgCenario;
    /** Smoothed camera lead, px, and the clock of the last frame, ms. */
    _efx?: { lead: number; tAnt: number };
  }
}

/** The car of the player, as far as the camera cares: m, m/s, m/s². */
interface CarroNaCamera {
  x: number;
  v: number;
  a: number;
}

/** How far the scene behind the cars sinks on the braking climb, px. */
const SUBIDA_PX = 9;
/** The heat is gone this far from the start, m. */
const CALOR_ATE = 25;

/**
 * How far the camera falls back, px: to show all of an open parachute, and once the slip stands where the car was, with
 * room beside it.
 */
function recuoDaCamera({ s, faixa, resultado }: Race): number {
  const espaco = Math.max(0, VW - ANCHOR - FRENTE_DO_NARIZ);
  if (resultado && !faixa && resultado.offsetWidth < 0.75 * innerWidth) return espaco;
  return s.chute > 0 ? clamp(larguraComParaquedas(s) - ANCHOR, 0, espaco) : 0;
}

/** The camera runs ahead under acceleration and falls back under braking. */
function avancoDaCamera(R: Race, a: number, correndo: boolean): number {
  const agora = performance.now();
  R._efx ??= { lead: 0, tAnt: agora };
  const dt = clamp((agora - R._efx.tAnt) / 1000, 0, 0.05);
  const alvo = correndo ? clamp(a / G, -0.8, 1.6) * 7.5 - recuoDaCamera(R) : 0;
  let lead = R._efx.lead + (alvo - R._efx.lead) * (1 - Math.exp(-2.4 * dt));
  if (!correndo && Math.abs(lead) < 0.05) lead = 0;
  R._efx = { lead, tAnt: agora };
  return lead;
}

/** One pixel up and down, tied to the road, more often the faster it goes. */
const tremor = ({ x, v }: CarroNaCamera): number =>
  v > 6 && hCen(Math.floor(9.7 * x)) < clamp((v - 6) / 60, 0, 0.45) ? 1 : 0;

/** How hot the air over the start may get in a scenery. */
export function paletaCalor(cfg: CfgCenario): number {
  const periodo = cfg.periodo ?? "noite";
  if (cfg.chuva && Object.hasOwn(CEN_CHUVA, periodo)) return CEN_CHUVA[periodo].calor;
  return (Object.hasOwn(CEN_PAL, periodo) ? CEN_PAL[periodo] : CEN_PAL["noite"]).calor;
}

function calorDaLargada(R: Race, x: number): number {
  const naLargada = R.fase === "lobby" || R.fase === "burnout" || R.fase === "tree";
  const pneu = (S && Object.hasOwn(S.temp, S.cur) && S.temp[S.cur]) || 0;
  return (
    (naLargada ? 1 : clamp(1 - x / CALOR_ATE, 0, 1)) *
    (0.35 + 0.65 * clamp(pneu + 0.3, 0, 1)) *
    (R._cen ? paletaCalor(R._cen) : 0.5)
  );
}

/** Sun and moon: under the top strip, beside the clock. */
const ASTRO = { x: -130, y: 58 } as const;

export const lugarDoAstro = (cfg?: CfgCenario): [number, number] => [
  Math.round(ANCHOR) + ((cfg && CENARIOS[cfg.id]?.astro) ?? ASTRO.x),
  ASTRO.y,
];

/** The scene state of a race frame; called once a frame, before anything is drawn. */
export function fxCorridaCen(R: Race, s: CarroNaCamera): EstadoCena {
  const correndo = R.fase === "run" || R.fase === "fim";
  const lead = avancoDaCamera(R, s.a, correndo);
  const v = R.fase === "burnout" ? Math.abs(R.burnV) : s.v;
  const est = estadoCena({
    v,
    dpx: (v * PPM) / 60,
    kVel: clamp((v - 13) / 42, 0, 1),
    corrida: R,
    astro: lugarDoAstro(R._cen),
    calor: calorDaLargada(R, s.x),
    lead: Math.round(lead),
    dy: OPC.tremor && correndo ? tremor(s) : 0,
  });
  if (correndo && R.local === "pista") {
    const [de, ate] = PISTA_SUBIDA;
    est.subida = Math.round(SUBIDA_PX * smooth((s.x - (R.dist ?? LEN) - de) / (ate - de)));
  }
  return est;
}

/** Tall poles would only stand in the way below this speed, m/s; they fade in over the next few. */
const POSTES_DESDE = 22;
const POSTES_SURGEM = 5;

/** The strip that passes in front of the cars, with what stands on it. */
export function desenhaCenarioFrente(g: Contexto, cam: number, cfg: CfgCenario, est: EstadoCena): void {
  const frente = cenarioGuardado(cfg)?.frente;
  if (!frente) return;
  const { f, y, U, banda, objs } = frente;
  const off = Math.round(cam * PPM * f);
  const nivel = nivelBorrao(est.dpx * f);
  const c = (nivel && banda.bs?.[nivel - 1]) || banda.c;
  for (let x = -modP(off, banda.P); x < VW; x += banda.P) g.drawImage(c, x, y);
  for (const o of objs) {
    if (o.alto && est.v <= POSTES_DESDE) continue;
    const x = modP(o.u - off, U) - 40;
    if (x > VW + 40) continue;
    const s = (nivel > 1 && o.bs?.[nivel - 2]) || o.s;
    g.globalAlpha = o.alto ? 0.9 * Math.min(1, (est.v - POSTES_DESDE) / POSTES_SURGEM) : 1;
    g.drawImage(s, x, o.base - s.height);
  }
  g.globalAlpha = 1;
}
