/*
 * Paints the seat, the suited torso and the helmet that show in a dragster's open cockpit. The
 * cockpit record gives the places and the scale, the drawing state moves the head, and
 * corDoMacacao lightens suits that are too dark.
 */
import type { Build, EstadoDesenho } from "../../core";
import { type Contexto, K, lumi } from "../../platform";
import { dadosDrg } from "../art-records";
import { visDoMacacao } from "../driver/driver-look";
import type { Rgb } from "../driver/driver-record";
import { desenhaCapacete } from "../helmets/helmets";
import { hexRgbP, mixP, pxA, rgbHexP } from "../drawing/primitives";

const BRANCO: Rgb = [255, 255, 255];

/** A suit darker than this would vanish in the seat. */
const LUZ_MINIMA = 46;

function corDoMacacao(roupa: string): Rgb {
  const cor = hexRgbP(roupa);
  return lumi(...cor) < LUZ_MINIMA ? mixP(cor, BRANCO, 0.18) : cor;
}

/** Draws the driver in the dragster's open cockpit, behind the body; (x, y) is the corner of the car's art. */
export function pilotoCockpit(g: Contexto, id: string, b: Build, st: EstadoDesenho, x: number, y: number): boolean {
  const d = dadosDrg(id);
  const { piloto, pil } = st;
  // With no dragster data or no driver, nothing is drawn and the canvas state stays untouched.
  if (!d || !piloto) return false;
  const { cabeca, e, linha, pol } = d.cockpit;
  const r = (n: number): number => Math.round(n * e);
  const inclina = pil?.c ?? 0;
  // A negative lean shifts the head 3 pixels left, a positive one 4 right and 2 down; `e` doesn't
  // scale these steps.
  const hx = cabeca[0] + (inclina < 0 ? -3 : inclina > 0 ? 4 : 0);
  const hy = cabeca[1] + (inclina > 0 ? 2 : 0) + (pil?.y ?? 0);
  const rp = corDoMacacao((piloto.vis ?? visDoMacacao(piloto)).roupa || piloto.roupa || "#1d1d22");

  g.save();
  g.translate(x, y);
  g.scale(1 / K, 1 / K);
  g.imageSmoothingEnabled = false;
  const x0 = Math.min(...pol.map((p) => p[0]));
  const encosto = cabeca[1];
  // The seat hangs on `cabeca`, not on `hy`, so it stays still while head and torso move. Both
  // layers end 6 pixels below `linha`.
  pxA(g, x0 - 2, encosto - r(15), r(13), linha - encosto + r(15) + 6, "#0e0d12");
  pxA(g, x0, encosto - r(13), r(9), linha - encosto + r(13) + 6, "#2b2a33");

  const yo = hy + r(8);
  const wo = r(15);
  pxA(g, hx - wo - 2, yo - 2, 2 * wo + 6, linha - yo + 12, "#0b0a10");
  pxA(g, hx - wo, yo, 2 * wo + 2, linha - yo + 10, rgbHexP(rp));
  pxA(g, hx - wo, yo, 2 * wo + 2, 2, rgbHexP(mixP(rp, BRANCO, 0.22)));
  desenhaCapacete(g, b.capacete || piloto.capacete || "branco", hx, hy, e);
  g.restore();
  return true;
}
