import { clamp, type EstadoDesenho } from "../../core";
import { estadoPilotoRemoto } from "../../art";
import { G, LEN } from "../../sim";
import { leve, medeQuadro } from "./frame-time";
import { type CarroRemoto, type FormaDoCarro, formaDe } from "./remote-shape";
import { silencia, somRival } from "./remote-voice";
import { F } from "./flags";
import type { NoQuadro, Traco } from "./track";

/** Free wheel, m. */
const RAIO_LIVRE = 0.287;

/** The driven wheel: over burning tyres it turns by a share of its picture a frame, and reads as a spin. */
function giraMotriz(T: Traco, geo: FormaDoCarro, e: NoQuadro): number {
  if (e.f & F.frita) T.angD += geo.perTr * (0.31 + 0.12 * clamp(e.fu, 0, 1));
  else T.angD += ((Number.isNaN(e.ww) ? e.vs / geo.r : e.ww) * e.dt) / 1000;
  return T.angD;
}

/** Older senders don't tell how the body leans: it follows the acceleration. */
function inclina(T: Traco, { rwd }: FormaDoCarro, e: NoQuadro): Pick<EstadoDesenho, "zF" | "zR"> {
  T.aF += (e.a - T.aF) * Math.min(1, e.dt / 80);
  const g = clamp(T.aF / G, -1.3, 2.6);
  T.zFs += (clamp(g * (rwd ? 3.6 : 2.2), -4, 7.5) - T.zFs) * 0.2;
  T.zRs += (clamp(g * (rwd ? 1.2 : -1.3), -3.5, 2.5) - T.zRs) * 0.2;
  return { zF: T.zFs, zR: T.zRs };
}

function pose(T: Traco, geo: FormaDoCarro, e: NoQuadro): Pick<EstadoDesenho, "zF" | "zR" | "pitch"> {
  if (e.f & F.burn) return { pitch: e.f & F.frita ? (geo.rwd ? 0.08 : -0.04) * clamp(e.fu, 0, 1) : 0 };
  const lean = Number.isNaN(e.zf) ? inclina(T, geo, e) : { zF: e.zf, zR: e.zr || 0 };
  return { pitch: 0, ...lean };
}

const paraquedas = (geo: FormaDoCarro, e: NoQuadro): number =>
  e.pa > 0 ? e.pa : !e.novo && geo.para && e.x > LEN + 2 ? 1 : 0;

const treme = (e: NoQuadro): number =>
  Math.abs(e.v) < 0.05 && !(e.f & F.solto) ? clamp(0.25 + (Number.isNaN(e.cg) ? 0.1 : e.cg), 0, 1) : 0;

/** Place and looks of a remote car in this frame, and its voice unless the caller gives it one. */
export function quadro(T: Traco, op: CarroRemoto, semSom = false): { x: number; st: EstadoDesenho } {
  const e = T.estado(performance.now());
  const geo = formaDe(T, op);
  if (!e) {
    if (!semSom) silencia();
    return { x: 0, st: { vib: 0 } };
  }
  medeQuadro(e.dt / 1000);
  T.ult = e;
  const st: EstadoDesenho = {
    wheelAng: giraMotriz(T, geo, e),
    frontAng: e.x / RAIO_LIVRE,
    ...pose(T, geo, e),
    wheelie: e.wh,
    vib: treme(e),
    chute: paraquedas(geo, e),
    pilotoEst: estadoPilotoRemoto(T, op, e, F),
  };
  if (e.novo) st.freio = (e.f & F.freio) !== 0;
  if (!semSom) somRival(e, geo.som, !leve && !T.mudo);
  return { x: e.x, st };
}
