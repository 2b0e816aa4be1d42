import type { Contexto } from "../../../platform";
import { brilhoEm, degrade, FACH, poligono, pxR, somaLuz } from "../../art";
import { logoPistarra } from "../../station";
import { ARANDELAS, janelaAcesa } from "./upper-floor";

export const letreiro = (g: Contexto): void => logoPistarra(g, 216, 0, 5, "MOTORSPORT", 1.6);

/** Night falls on all but the sky, the street beyond, which has its own, and the lit shop front. */
function escurece(g: Contexto, xe: number, xr: number): void {
  g.save();
  g.beginPath();
  g.rect(xe, -46, xr - xe, 406);
  g.rect(FACH.x1, -46, xr - FACH.x1, 246);
  g.rect(...FACH.luz);
  // Beside the shop one sees the sky down to the neighbour's roof.
  g.rect(xe, -46, Math.max(0, 14 - xe), 10);
  g.clip("evenodd");
  g.globalCompositeOperation = "multiply";
  pxR(g, xe, -80, xr - xe, 440, "#4e5880");
  g.restore();
}

/** What shines on the front at night. */
export function noiteNaFachada(g: Contexto, xe: number, xr: number): void {
  escurece(g, xe, xr);
  brilhoEm(g, 283, 14, "#ff3020", 110, 0.35);
  letreiro(g);
  janelaAcesa(g);
  for (const x of ARANDELAS) pxR(g, x - 5, 79, 10, 1.5, "#fff4d8");
  somaLuz(g, () => {
    for (const x of ARANDELAS) {
      const poca = g.createRadialGradient(x, 80, 2, x, 104, 60);
      poca.addColorStop(0, "rgba(255,220,160,.35)");
      poca.addColorStop(1, "rgba(255,220,160,0)");
      g.fillStyle = poca;
      g.fillRect(x - 60, 78, 120, 80);
    }
  });
  brilhoEm(g, 140, 95, "#ff8c3a", 36, 0.5);
}

/** The edge of that light goes over into the shade in so many steps. */
const PENUMBRA = 4;

/** The shop front's light on the pavement, the sun, and the shadow under the beam. */
export function luzDaFachada(g: Contexto, xe: number, xr: number, noite: boolean): void {
  somaLuz(g, () => {
    const luz = g.createLinearGradient(0, 200, 0, 330);
    luz.addColorStop(0, `rgba(255,190,100,${(noite ? 0.34 : 0.12) / PENUMBRA})`);
    luz.addColorStop(1, "rgba(255,190,100,0)");
    for (let i = 0; i < PENUMBRA; i++) {
      const d = 7 * (i - (PENUMBRA - 1) / 2);
      poligono(g, luz, [
        [216, 200],
        [536, 200],
        [626 + d, 360],
        [126 - d, 360],
      ]);
    }
    if (!noite) degrade(g, xe, 200, xr - xe, 160, "rgba(255,240,210,0)", "rgba(255,240,210,.10)");
  });
  degrade(g, FACH.x0, 88, FACH.x1 - FACH.x0, 20, "rgba(0,0,0,.45)", "rgba(0,0,0,0)");
}
