import { part } from "../../catalogue";
import type { Build } from "../../core";
import {
  ASP_3STEP,
  ASP_LAMBDA,
  entraCarcara,
  quadroDe,
  type CelaRelogio,
  type GiroNoPainel,
  type RetPainel,
} from "../../instruments";
import { type MotorDoPainel, relogiosDe } from "../../race";

/** Where the instruments stand on the live panel of the dyno; its own units, from the upper left. */
export interface LayoutQuadroDino {
  W: number;
  H: number;
  estilo: string;
  q: RetPainel;
  /** The module's screen; without one it has no size. */
  mod: RetPainel;
  mano: CelaRelogio | null;
  hall: CelaRelogio | null;
  giro: Pick<GiroNoPainel, "id" | "x" | "y" | "r" | "tam" | "luz" | "ov" | "max"> | null;
  tres: RetPainel | null;
  pod: (RetPainel & { soLambda: boolean }) | null;
}

const VAZIO: RetPainel = { x: 0, y: 0, w: 0, h: 0 };

/** Before the screen is built. */
export const SEM_QUADRO: LayoutQuadroDino = {
  ...{ W: 1, H: 1, estilo: "padrao", q: VAZIO, mod: VAZIO },
  ...{ mano: null, hall: null, giro: null, tres: null, pod: null },
};

const { floor, max, min, round } = Math;

/** Height of the cluster and of the module's screen; small gauges; between two pieces. */
const QUADRO = 96;
const MODULO = 128;
const RELOGIO = { r: 24, tam: 57 };
const VAO = 4;
const ARO_MODULO = 6;

/** Lays the instruments of a car out from left to right; the module's screen stands in front of its cluster. */
export function layoutQuadroDino(E: MotorDoPainel, estilo: string, b: Build | null): LayoutQuadroDino {
  const temMod = E.ecu !== "none";
  const rel = b ? relogiosDe(E, b) : null;
  const wq = round(QUADRO * quadroDe(estilo).asp);
  const wm = temMod ? round(MODULO * 1.55) : 0;
  const bloco = max(wq, wm);
  const hT = temMod ? MODULO : QUADRO;
  const y0 = 2 + hT - QUADRO;
  const meio = (h: number): number => y0 + round((QUADRO - h) / 2);

  let x = 2;
  const relogio = (tem: boolean): CelaRelogio | null => {
    if (!tem) return null;
    const cela = { x, y: meio(RELOGIO.tam), ...RELOGIO };
    x += RELOGIO.tam + VAO;
    return cela;
  };
  const mano = relogio(!!E.turbo && !temMod);
  const hall = relogio(!!rel?.hall);

  const xc = round((bloco - wq) / 2);
  let giro: LayoutQuadroDino["giro"] = null;
  if (rel?.giro) {
    const r = floor((min(round(RELOGIO.tam * 1.9), hT) - 9) / 2);
    const tam = 2 * r + 9;
    const luz = max(4, round(tam * 0.13));
    const recuo = round(luz * 1.5);
    const noQuadro = entraCarcara(estilo, tam, 2 - y0, wq, QUADRO, xc, round(tam * (temMod ? 0.2 : 0.3)));
    // Of the module's screen it may cover no more than the rim.
    const ov = temMod ? min(noQuadro, round((bloco - wm) / 2) + ARO_MODULO) : noQuadro;
    giro = {
      id: rel.giro,
      ...{ x: x + recuo, y: 2, r, tam, ov },
      // Lamp and light end with the picture.
      luz: { x: x + luz + 1, y: 2 + luz + 1, r: round(0.75 * luz), halo: 1.6 },
      max: part("relGiro", rel.giro)?.giroMax ?? 8000,
    };
    x += recuo + tam - ov;
  }

  const q = { x: x + xc, y: y0, w: wq, h: QUADRO };
  const mod = temMod ? { x: x + round((bloco - wm) / 2), y: 2, w: wm, h: MODULO } : VAZIO;
  x += bloco + VAO;

  let tres: RetPainel | null = null;
  if (!temMod && E.step3) {
    tres = { x, y: y0, w: round(QUADRO * ASP_3STEP), h: QUADRO };
    x += tres.w + VAO;
  }
  let pod: LayoutQuadroDino["pod"] = null;
  if (!temMod) {
    const soLambda = !!(tres || giro);
    const h = soLambda ? 32 : 38;
    pod = { x, y: meio(h), w: round(h * ASP_LAMBDA), h, soLambda };
    x += pod.w + VAO;
  }
  return { W: x - 2, H: hT + 4, estilo, q, mod, mano, hall, giro, tres, pod };
}
