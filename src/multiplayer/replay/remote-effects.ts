/*
 * Draws what surrounds a remote car, in two phases around its body: tyre and diesel smoke behind,
 * then exhaust flames, diesel plume and label in front. It works from the state and shape that
 * `quadro` stored on the track, so `quadro` has to run first in a frame.
 */
import { POSE_CARRO } from "../../art";
import { clamp, ganchos } from "../../core";
import type { Contexto } from "../../platform";
import type { TipoDeChama } from "../../exhaust_wheels";
import { CHAO_LA, type DesenhoDoRival, desenhaFumacaDeLa, naEstradaDeLa } from "../../race";
import { pxText } from "../../shell";
import { LEN } from "../../sim";
import { leve } from "./frame-time";
import type { FormaDoCarro } from "./remote-shape";
import { passoFumaca } from "./remote-smoke";
import { F } from "./flags";
import type { NoQuadro, Traco } from "./track";

const AMBAR = "#ffb52e";

/** How thick its smoke stands. */
const FUMACA = 0.5;

/** ms without news from which a car has no signal: while it moves, and while it waits on the line. */
const SEM_SINAL = 1200;
const SEM_SINAL_PARADO = 5500;

/**
 * The order decides: a pop or `tc` 2 beats a gear change, which beats the two-step. With `tc` 0,
 * `f` = 2 + 64 = 66 gives "2step", but 82, with the burnout bit added, gives "corte".
 */
const chama = ({ f, tc }: NoQuadro): TipoDeChama =>
  f & F.estalo || tc === 2 ? "estalo" : tc === 1 ? "troca" : f & F.corte && !(f & F.burn) ? "2step" : "corte";

/** How hard its diesel smokes, 0..1 of what the build can. */
function esforco(e: NoQuadro): number {
  if (e.f & F.burn) return e.f & F.frita ? clamp(e.fu, 0, 1) : 0;
  // NaN means the sender told no load: full once the car is released, none before.
  const carga = Number.isNaN(e.cg) ? (e.f & F.solto ? 1 : 0) : e.cg;
  return carga > 0.6 && e.x < LEN ? 1 : 0;
}

function sopra(g: Contexto, geo: FormaDoCarro, e: NoQuadro, { rxp, meta, fx }: DesenhoDoRival): void {
  if (!geo.pE) return;
  const { pal } = fx;
  const oy = CHAO_LA - meta.ground;
  // The exhaust tip is moved to the car's pose where the hook exists; otherwise the tip as
  // measured serves.
  const boca = ganchos.pontaNaPose?.(geo.pE, POSE_CARRO, rxp, oy) ?? geo.pE;
  const comum = { dono: geo, chao: meta.ground, pal };
  if (e.f & F.chama)
    ganchos.chamasEscape?.(g, rxp, oy, boca, { ...comum, tipo: chama(e), diesel: geo.dz, noite: pal?.ehNoite });
  else ganchos.faiscasResto?.(g, rxp, oy, geo, { chao: meta.ground, v: e.vs, pal });
  if (!geo.dz) return;
  ganchos.fumacaDiesel?.(g, rxp, oy, boca.todas ?? [boca], {
    dono: geo,
    valor: geo.fumPico * esforco(e),
    v: Math.max(0, e.v),
    max: (ganchos.FUMACA_DZ?.rival ?? 30) * (leve ? 0.5 : 1),
    pal,
  });
}

function rotulo(T: Traco, e: NoQuadro): string | null {
  if (T.rotulo) return T.rotulo;
  // `falta` grows while playback runs past the newest sample. A moving car is marked after 1200
  // ms, one waiting at the line after 5500 ms.
  const espera = Math.abs(e.v) < 0.05 && !(e.f & F.solto) ? SEM_SINAL_PARADO : SEM_SINAL;
  return T.esperado && e.falta > espera ? "SEM SINAL" : null;
}

/** What surrounds a remote car, behind it ("atras") and before it ("frente"). */
export function extras(T: Traco, g: Contexto, fase: "atras" | "frente", o: DesenhoDoRival): void {
  // Both are null until `quadro` has shown a first sample, and then there is nothing to draw.
  const { ult: e, geo } = T;
  if (!e || !geo) return;
  if (fase === "atras") {
    // Smoke advances in this phase alone, so a frame that draws both phases steps it once.
    passoFumaca(T, e, geo, o.meta.ground);
    naEstradaDeLa(g, o, () => desenhaFumacaDeLa(g, T.fum, o, FUMACA));
    return;
  }
  sopra(g, geo, e, o);
  const txt = rotulo(T, e);
  const [largura] = o.meta.size;
  if (txt) pxText(g, txt, o.rxp + Math.round(largura / 2), CHAO_LA - o.meta.ground - 6, AMBAR, 1, "center");
}
