import {
  coresPilotoRival,
  estadoPilotoTracoVis,
  posePiloto,
  semCapaceteEm,
  type TrajePiloto,
  drawCar,
  luzesCarroCen,
  estadoPilotoTraco,
} from "../../art";
import type { ArteDoCarro } from "../../catalogue";
import { canvasDe, type Contexto, K, type Tela, vazioVelho } from "../../platform";
import { type EstadoDesenho, type EstadoCena, ganchos, type Race, MAN, carMetaKey } from "../../core";
import { ANCHOR, PPM, pxText } from "../../shell";
import type { TraceRow } from "../../sim";
import { FOLGA_NARIZ } from "../scene/driven-wheel";
import { aqueceAosPoucos } from "../entry/driver-warm-up";
import { poseRivalBurnout } from "./offline-rival";
import { relogioDoRival } from "./rival-clock";
import { carroNoTraco, RAIO_LIVRE } from "./rival-trace";
import { CHAO_LA, PERSP_LA, perspectivaLa } from "../scene/scene-geometry";
import { rolaStage } from "../run/stage";
import type { Fantasma, Rival } from "../types";

declare module "../types" {
  interface Rival {
    /** Its driver, and where it was drawn last: [m, race clock]. */
    _pil?: TrajePiloto;
    _pv?: [x: number, clock: number];
  }
}
declare module "../../core/records" {
  interface Race {
    /** Position of the record run, m. */
    _fx?: number;
  }
}

/** Where the rival is in this frame and how it is drawn. */
export interface RivalNaCena {
  x: number;
  st: EstadoDesenho;
  /** Its run: speed in m/s, own time, and the row of its trace. */
  v?: number;
  rt?: number;
  linha?: TraceRow;
}

/** Held on the line, or on its last metre towards it. */
function esperando(R: Race, rv: Rival): RivalNaCena {
  const falta = rolaStage(R);
  const giro = -falta / RAIO_LIVRE;
  const pilotoEst = estadoPilotoTraco(rv, null, 0);
  return { x: -falta, st: { wheelAng: giro, frontAng: giro, vib: 1, pilotoEst } };
}

/** At `rt` s of its run. */
export function rivalCorrendo(R: Race, rv: Rival, rt: number): RivalNaCena {
  const { x, v, st, p, q } = carroNoTraco(rv.tr!, rt, R.dist + R.escapeM);
  rv.x = x;
  return { x, v, st: { ...st, pilotoEst: estadoPilotoTraco(rv, p, rt, q) }, rt, linha: p };
}

function ondeEsta(R: Race, rv: Rival): RivalNaCena {
  const deFora = rv.posAgora?.(R) ?? (R.rolando && R.treeTimes ? ganchos.posRivalRolando?.(R) : undefined);
  if (deFora) {
    rv.x = deFora.x;
    return deFora;
  }
  if (R.fase === "burnout") return poseRivalBurnout(R) ?? { x: 0, st: {} };
  if (R.fase === "lobby") return { x: 0, st: {} };
  const rt = relogioDoRival(R);
  if (rt > 0 && rv.tr?.length) return rivalCorrendo(R, rv, rt);
  if (R.greenAt !== null) rv.x = 0;
  return esperando(R, rv);
}

/** Speed by the last two frames, m/s. */
function velocidade(R: Race, rv: Rival, x: number): number {
  const [xAntes, tAntes] = rv._pv ?? [x, R.clock];
  rv._pv = [x, R.clock];
  return R.clock > tAntes ? Math.max(0, (x - xAntes) / (R.clock - tAntes)) : 0;
}

/** The looks of the rival at the wheel, made once a race. */
export const trajeDoRival = (R: Race, rv: Rival): TrajePiloto =>
  (rv._pil ??= coresPilotoRival(rv.nome || rv.car, rv.char, semCapaceteEm(R.local)));

/** The driver at the wheel. In the lobby he is only got ready. */
function poePiloto(R: Race, rv: Rival, { st, rt, linha }: RivalNaCena, v: number): void {
  const piloto = trajeDoRival(R, rv);
  if (!linha) aqueceAosPoucos(rv.car, rv.b, piloto);
  if (R.fase === "lobby") return;
  const visto = linha ? st : { ...st, v };
  const t = rt ?? (v > 0.5 ? R.clock : -1);
  st.piloto = piloto;
  st.pil = posePiloto(rv, estadoPilotoTracoVis(rv.car, rv.b, visto, linha ?? null, t), t);
}

/** The rival's car with everything around it. */
export function desenhaRival(g: Contexto, R: Race, rv: Rival, cam: number, fx: EstadoCena): void {
  const meta = MAN?.cars?.[carMetaKey(rv.car, rv.b)];
  const onde = ondeEsta(R, rv);
  if (!meta) return;
  const { x, st } = onde;
  const v = onde.v ?? st.v ?? velocidade(R, rv, x);
  poePiloto(R, rv, onde, v);
  const rxp = Math.round((x - cam) * PPM + ANCHOR - meta.size[0] + FOLGA_NARIZ);
  const freia = st.freio ?? x > R.dist + 1;
  const o = { rxp, meta, cam, fx, R, rx: x, v };
  perspectivaLa(g, rxp + meta.size[0] - FOLGA_NARIZ, CHAO_LA, () => {
    rv.extras?.(g, "atras", o);
    drawCar(g, rv.car, rv.b, rxp, CHAO_LA, st);
    rv.extras?.(g, "frente", o);
    luzesCarroCen(g, rxp, CHAO_LA, meta, fx, freia);
  });
}

/** The ghost is painted whole before it turns transparent: no wheel shows through the body. */
let vulto: Tela | null = null;
const SOBRA = 40;

function desenhaVulto(g: Contexto, R: Race, meta: ArteDoCarro, x: number, xp: number): void {
  const { id, b, r } = R.s;
  const [w, h] = [meta.size[0] + 2 * SOBRA, meta.size[1] + 2 * SOBRA];
  if (vulto?.width !== w * K || vulto.height !== h * K || vazioVelho(vulto)) [vulto] = canvasDe(w * K, h * K);
  const p = vulto.getContext("2d")!;
  p.setTransform(1, 0, 0, 1, 0, 0);
  p.clearRect(0, 0, w * K, h * K);
  p.scale(K, K);
  drawCar(p, id, b, SOBRA, SOBRA + meta.ground, { wheelAng: x / r, frontAng: x / RAIO_LIVRE });
  g.globalAlpha = 0.38;
  g.drawImage(vulto, xp - SOBRA, CHAO_LA - meta.ground - SOBRA, w, h);
  g.globalAlpha = 1;
}

/** The record run of the player's own car. */
export function desenhaFantasma(g: Contexto, R: Race, f: Fantasma, cam: number): void {
  const { s } = R;
  const meta = MAN?.cars?.[carMetaKey(s.id, s.b)];
  if (!ganchos.posFantasma || !meta) return;
  const t = R.greenAt === null ? -1 : R.clock - R.greenAt - f.rt;
  const x = ganchos.posFantasma(f, t) - rolaStage(R);
  R._fx = x;
  const [w, h] = meta.size;
  const xp = Math.round((x - cam) * PPM + ANCHOR - w + FOLGA_NARIZ);
  const nariz = xp + w - FOLGA_NARIZ;
  perspectivaLa(g, nariz, CHAO_LA, () => desenhaVulto(g, R, meta, x, xp));
  const meio = nariz - (w / 2 - FOLGA_NARIZ) * PERSP_LA;
  const topo = CHAO_LA - Math.round(h * PERSP_LA) - 8;
  pxText(g, `RECORDE ${f.et.toFixed(3)}`, meio, topo, "#7ee0ff", 1, "center");
}
