import { CARS } from "../../catalogue";
import type { Build } from "../../core";
import { ARTE_FAM } from "../engines/family/family-art";
import { ehVArte, famArte } from "../engines/family/family-rules";
import type { Ponto3 } from "../renderer";
import { ehTransversal, type Lugar3, pontoNoLugar3, type Vao3, vaoCofre } from "./bay-size";

/** Where an engine sits in its bay, and the camera of the bay's picture. */
export interface Arranjo3 extends Lugar3 {
  /** Behind the cabin. */
  tras: boolean;
  /** Sits across: its solids are turned before they are moved. */
  transv?: true;
  /** z in the engine's frame up to which charge pipes run towards a front intercooler. */
  Zfr: number;
  /** z of the radiator in the engine's frame; rear and transverse engines have none ahead of them. */
  Zrad?: number;
  /** The engine may drive a fan of its own. */
  helice: boolean;
  yaw: number;
  el: number;
  esc: number;
  ox: number;
  oy: number;
  /** Absent behind the cabin, where the bay has fixed measures. */
  vao?: Vao3;
}

const ESC_COFRE = 0.39;
const ESC_GRANDE = 0.47;
const DE_FRENTE = { tras: false, yaw: 0.18, el: 0.86 };

export function arranjoCofre(id: string, b: Build): Arranjo3 {
  const modelo = CARS[id];
  const fam = famArte(id, b);
  const boxer = fam === "boxer";
  if (modelo?.pos === "traseira") {
    const [dy, dz] = boxer ? [0, 0] : [11, -5];
    const vista = { yaw: 0.05, el: 0.74, esc: ESC_COFRE, ox: -3, oy: -10 };
    return { tras: true, dx: 0, dy, dz, Zfr: 35, helice: false, ...vista };
  }
  const vao = vaoCofre(id, b);
  const { g, kE, Zf, Zf0 } = vao;
  const dy = boxer ? -11 : 0;
  if (ehTransversal(id)) {
    const lugar = { transv: true as const, dx: -3, dy, dz: 0, Zfr: 40, helice: false };
    return { ...DE_FRENTE, ...lugar, esc: ESC_COFRE * kE, ox: 0, oy: 6, vao };
  }
  const dF = Zf - Zf0;
  const esc = (g ? ESC_GRANDE : ESC_COFRE) * kE;
  const rwd = modelo?.kind === "rwd";
  if (ehVArte(fam)) {
    const lugar = { dx: 0, dy: 0, dz: -3, Zfr: 59 + dF, Zrad: 61 + dF, helice: rwd };
    return { ...DE_FRENTE, ...lugar, esc, ox: 0, oy: g ? -4 : 2, vao };
  }
  const lugar = { dx: 0, dy, dz: g ? 6 : 0, Zfr: (g ? 50 : 40) + dF, Zrad: (g ? 52 : 40) + dF };
  return { ...DE_FRENTE, ...lugar, helice: rwd && !!ARTE_FAM[fam].helice, esc, ox: 0, oy: g ? 2 : 6, vao };
}

/** The way between the frame of an engine and that of its bay. */
export interface BaiaNoMotor {
  /** The bay: big, half width, firewall and front. */
  g: boolean;
  X: number;
  Zt: number;
  Zf: number;
  dx: number;
  dy: number;
  dz: number;
  /** The engine sits across. */
  tr: boolean;
  /** A point of the bay in the engine's frame, and back. */
  noMotor(p: Ponto3): Ponto3;
  noCofre(p: Ponto3): Ponto3;
}

export function baiaNoMotor(id: string, arr?: Arranjo3 | null): BaiaNoMotor {
  const { g, X, Zt, Zf } = arr?.vao ?? vaoCofre(id);
  const { dx, dy, dz, transv } = arr ?? { dx: 0, dy: 0, dz: 0 };
  return {
    g,
    X,
    Zt,
    Zf,
    dx,
    dy,
    dz,
    tr: !!transv,
    noMotor: ([x, y, z]) => (transv ? [z - dz, y - dy, -(x - dx)] : [x - dx, y - dy, z - dz]),
    noCofre: (p) => pontoNoLugar3(p, { transv, dx, dy, dz }),
  };
}
