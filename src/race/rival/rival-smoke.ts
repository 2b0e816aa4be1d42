import {
  FUMACA_DZ,
  fumacaDaMontagem,
  fumacaDiesel,
  faiscasResto,
  chamasEscape,
  ensaiaChamas,
  pontaNaPose,
  type TipoDeChama,
} from "../../exhaust_wheels";
import { OPC, type Contexto } from "../../platform";
import { POSE_CARRO } from "../../art";
import type { ArteDoCarro } from "../../catalogue";
import type { EstadoCena, Race } from "../../core";
import { ANCHOR, PPM, VW, sprFumacaCen } from "../../shell";
import { temCorteLargada } from "../../sim";
import { corFumacaBurn, desenhaBurnChao, passoBurnVis } from "../scene/burnout-visuals";
import { FOLGA_NARIZ } from "../scene/driven-wheel";
import { type BurnRival, recuoNaFaixa } from "./rival-burnout";
import { relogioDoRival } from "./rival-clock";
import { CHAO_LA, PERSP_LA, perspectivaLa } from "../scene/scene-geometry";
import type { Fumaca, Rival } from "../types";
import { flutua } from "../scene/tyre-smoke";

/** What the race scene hands to the drawing hook of a rival. */
export interface DesenhoDoRival {
  /** Screen x of the car's art. */
  rxp: number;
  meta: ArteDoCarro;
  /** Camera and rival, m. */
  cam: number;
  rx: number;
  /** m/s. */
  v: number;
  fx: EstadoCena;
  R: Race;
}

/** Most puffs, at the usual frame rate and on a slow device. */
const MAXIMO = { normal: 110, leve: 45 };
const TAXA = 48;

const entre = (de: number, mais: number): number => de + mais * Math.random();

function sopra(B: BurnRival): void {
  const roda = (B.wL && Math.random() < 0.4 && B.wL) || B.wT!;
  B.fum.push({
    x: B.x + recuoNaFaixa(B.larg, { cx: roda.cx - 0.7 * roda.r + entre(-5, 10) }),
    y: CHAO_LA - 2 - entre(0, 5),
    r: entre(4, 4),
    rMax: entre(20, 20),
    a: Math.min(1, 0.6 + 0.4 * B.fritando),
    vida: entre(2.2, 1.6),
    t: 0,
    vx: 0.6 * B.v - entre(40, 60) / PPM,
    vy: -entre(10, 30),
    tom: Math.random(),
    cor: corFumacaBurn(B.burn),
  });
}

function moveFumaca(B: BurnRival, dt: number): void {
  flutua(B.fum, dt);
  let n = 0;
  for (const p of B.fum) if (p.t <= p.vida) B.fum[n++] = p;
  B.fum.length = n;
  const maximo = B.leve ? MAXIMO.leve : MAXIMO.normal;
  if (n > maximo) B.fum.splice(0, n - maximo);
}

/** One frame of what the rival's tyres leave on the ground and in the air. */
export function passoFumacaRival(R: Race, B: BurnRival, dt: number): void {
  if (B._bv?.dxRoda != null && B.burn) passoBurnVis(B._bv, B.burn, B.x + B._bv.dxRoda, dt);
  if (R.fase === "burnout" && B.fritando > 0.05 && OPC.fumaca && B.wT) {
    B.acum += dt * TAXA * B.fritando * (B.leve ? 0.6 : 1);
    for (; B.acum >= 1; B.acum--) sopra(B);
  }
  moveFumaca(B, dt);
}

/** Smoke of the far lane, its x in m; `densa`: how much of it is seen. */
export function desenhaFumacaDeLa(
  g: Contexto,
  fumaca: readonly Fumaca[],
  { cam, fx }: DesenhoDoRival,
  densa = 0.6,
): void {
  const alfa = g.globalAlpha;
  for (const p of fumaca) {
    const k = 1 - p.t / p.vida;
    const a = p.a * k * k * densa;
    const x = naTela(p.x, cam);
    if (a < 0.02 || x < -60 || x > VW + 60) continue;
    const r = Math.max(1, Math.round(PERSP_LA * p.r));
    const spr = sprFumacaCen(r, p.tom, fx.pal, p.cor);
    g.globalAlpha = a;
    g.drawImage(spr, Math.round(x - spr.width / 2), Math.round(p.y - spr.height / 2));
  }
  g.globalAlpha = alfa;
}

const naTela = (m: number, cam: number): number => (m - cam) * PPM + ANCHOR;

/** What lies on the road would move with the car, towards whose nose everything of the far lane shrinks. */
export function naEstradaDeLa(g: Contexto, { rxp, meta }: DesenhoDoRival, desenha: () => void): void {
  perspectivaLa(g, rxp + meta.size[0] - FOLGA_NARIZ, CHAO_LA, desenha, 1 / PERSP_LA);
}

const naPassada = (R: Race): boolean => R.fase === "run" && relogioDoRival(R) > 0 && R.rival!.x < R.dist;

declare module "../types" {
  interface Rival {
    /** Peak of the diesel smoke of its build. */
    _fumPico?: number;
  }
}

/** What the rival's engine spits: at the limiter of its burnout, and on the line as its launch limiter builds up. */
function chamaDoRival({ fase }: Race, B: BurnRival): TipoDeChama | null {
  if (fase === "burnout") return B.flame > 0 ? "corte" : null;
  return B.corte === 1 ? "2step" : B.corte === 3 ? "estalo" : null;
}

function desenhaEscape(rv: Rival, B: BurnRival, g: Contexto, { rxp, meta, fx, R, v }: DesenhoDoRival): void {
  const { E } = B.s;
  if (!B.pE) return;
  const noBurnout = R.fase === "burnout";
  const oy = CHAO_LA - meta.ground;
  const boca = pontaNaPose(B.pE, POSE_CARRO, rxp, oy);
  const tipo = chamaDoRival(R, B);
  const { pal } = fx;
  const chama = { dono: B, forca: E.turbo ? 1.25 : 0.9, noite: pal?.ehNoite, chao: meta.ground, pal };
  if (R.released === null && temCorteLargada(B.s)) ensaiaChamas(B, boca, chama);
  if (tipo) chamasEscape(g, rxp, oy, boca, { ...chama, tipo });
  else faiscasResto(g, rxp, oy, B, { chao: meta.ground, v, pal });
  if (!E.diesel) return;
  rv._fumPico ??= fumacaDaMontagem(rv.car, rv.b, rv.t);
  fumacaDiesel(g, rxp, oy, boca.todas ?? [boca], {
    dono: B,
    valor: rv._fumPico * (noBurnout ? B.fritando : naPassada(R) ? 1 : 0),
    v: noBurnout ? B.v : Math.min(120, v),
    max: FUMACA_DZ.rival,
    pal: fx.pal,
  });
}

/** Draws what surrounds the offline rival's car: called before ("atras") and after ("frente") it. */
export function extrasRivalOffline(rv: Rival, g: Contexto, fase: "atras" | "frente", o: DesenhoDoRival): void {
  const B = rv._burn;
  if (!B) return;
  if (fase === "frente") {
    desenhaEscape(rv, B, g, o);
    return;
  }
  const { cam, R } = o;
  naEstradaDeLa(g, o, () => {
    if (B._bv && R.local === "pista" && !R.livre) desenhaBurnChao(g, B._bv, (m) => naTela(m, cam), CHAO_LA);
    desenhaFumacaDeLa(g, B.fum, o);
  });
}
