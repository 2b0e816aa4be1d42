import { CARS, COFRE_CARRO, MOTORES } from "../../catalogue";
import { arredonda, type Build, modeloDe, porModelo } from "../../core";
import { motorPrims } from "../engines/engine-model";
import { famArte } from "../engines/family/family-rules";
import { extremos3, giraTransv, movePrim, type Ponto3, type Solido } from "../renderer";
import { arranjoCofre } from "./placement";

/** The room around an engine, shared by every car of a model with that engine family. Read-only. */
export interface Vao3 {
  /** A big car's bay. */
  g: boolean;
  /** Half width, firewall (−) and front (+). */
  X: number;
  Zt: number;
  Zf: number;
  /** The same of an ordinary bay of this size. */
  X0: number;
  Zt0: number;
  Zf0: number;
  /** How much farther away the camera stands. */
  kE: number;
  /** Extra height of a tall bay. */
  dY: number;
}

/** Least x, greatest x, least z, greatest z. */
export type Extensao3 = [xMin: number, xMax: number, zMin: number, zMax: number];

/** Room that stays at each side of the engine, and behind it. */
const FOLGA_VAO = { x: 12.6, t: 11 };

/** Driveline and loose items: the engine's size doesn't count them. */
const VAO_FORA = new Set([
  "diferencial",
  "junta",
  "semieixo",
  "campana",
  "corpoCambio",
  "seletor",
  "rabicho",
  "alavanca",
  "cardan",
  "caixaFiltro",
  "bobinaLata",
  "filtroDz",
]);
const CATS_FORA = new Set(["cofre", "ic", "chicote"]);

/** Models whose engine sits across although their row doesn't tell. */
const MOTOR_TRANSVERSAL = porModelo<boolean>({ astra: true });

const VAO_COFRE = new Map<string, Vao3>();
/** The room in force while an engine is being measured. */
let VAO_MEDINDO: Vao3 | null = null;

export const ehDiesel3 = (fam: string | undefined): boolean =>
  !!fam && Object.hasOwn(MOTORES, fam) && !!MOTORES[fam].diesel;

export const ehTransversal = (id: string): boolean => CARS[id]?.transversal ?? !!MOTOR_TRANSVERSAL[id];

/** A big bay goes with the factory engine, not with the one that is fitted. */
export function cofreGrande(id: string): boolean {
  const modelo = CARS[id];
  if (!modelo?.motor) return modelo?.kind === "rwd";
  return modelo.motor === "s250" || modelo.motor === "s151" || modelo.motor === "v8" || ehDiesel3(modelo.motor);
}

/** The room around a solid, seen from above. */
export const extensaoPrim3 = (p: Solido): Extensao3 => [...extremos3(p, 0), ...extremos3(p, 2)];

const contaNoVao = (p: Solido): boolean => !p.mangueira && !CATS_FORA.has(p.cat ?? "") && !VAO_FORA.has(p.grupo ?? "");

/**
 * How much room an engine takes in its bay: without a turbo and with a small one, so that fitting another turbo
 * resizes nothing. Null when it can't be told.
 */
export function motorNoVao3(id: string, b: Build, V0: Vao3): Extensao3 | null {
  const antes = VAO_MEDINDO;
  VAO_MEDINDO = V0;
  try {
    const e: Extensao3 = [1e9, -1e9, 1e9, -1e9];
    for (const turbo of ["none", "t58"]) {
      const copia = { ...b, turbo };
      const arr = arranjoCofre(id, copia);
      for (const p of motorPrims(id, copia, arr)) {
        if (!contaNoVao(p)) continue;
        const f = extensaoPrim3(noLugar3(p, arr));
        e[0] = Math.min(e[0], f[0]);
        e[1] = Math.max(e[1], f[1]);
        e[2] = Math.min(e[2], f[2]);
        e[3] = Math.max(e[3], f[3]);
      }
    }
    return e[0] < 1e8 ? e : null;
  } catch (erro) {
    console.warn("motor sem medida: " + id, erro);
    return null;
  } finally {
    VAO_MEDINDO = antes;
  }
}

/** An engine's solid where it stands in the bay. */
export const noLugar3 = <T extends Solido>(p: T, { transv, dx, dy, dz }: Lugar3): T =>
  movePrim(transv ? giraTransv(p) : p, dx, dy, dz);

/** And back: a solid of the bay as the engine sees it. */
export function noMotor3<T extends Solido>(p: T, { transv, dx, dy, dz }: Lugar3): T {
  const q = movePrim(p, -dx, -dy, -dz);
  return transv ? giraTransv(giraTransv(giraTransv(q))) : q;
}

/** How an engine moves from its own frame into the bay's: turned when it sits across, then moved. */
export interface Lugar3 {
  transv?: boolean;
  dx: number;
  dy: number;
  dz: number;
}

export const pontoNoLugar3 = ([x, y, z]: Ponto3, { transv, dx, dy, dz }: Lugar3): Ponto3 =>
  transv ? [-z + dx, y + dy, x + dz] : [x + dx, y + dy, z + dz];

const padrao = (g: boolean): Vao3 => {
  const [X0, Zt0, Zf0] = g ? [70, -58, 62] : [60, -40, 48];
  return { g, X: X0, Zt: Zt0, Zf: Zf0, X0, Zt0, Zf0, kE: 1, dY: 0 };
};

/** Bay classes share their depth between the two ends of the engine in a proportion of their own. */
const ATRAS_CURTO = 40 / 88;
const ATRAS_LONGO = 58 / 120;

/** The bay of a car; a tight one grows just enough for the engine. */
export function vaoCofre(id: string, b?: Build | null): Vao3 {
  if (VAO_MEDINDO) return VAO_MEDINDO;
  const chave = [modeloDe(id), ...(b ? [famArte(id, b)] : [CARS[id]?.motor ?? "", "0"])].join("|");
  let V = VAO_COFRE.get(chave);
  if (!V) {
    V = medeVao(id, b);
    VAO_COFRE.set(chave, V);
  }
  return V;
}

function medeVao(id: string, b?: Build | null): Vao3 {
  const V0 = padrao(cofreGrande(id));
  const { g, X0, Zt0, Zf0 } = V0;
  const medidas = COFRE_CARRO[id];
  if (!medidas?.larg || !medidas.comp || CARS[id]?.pos === "traseira") return V0;

  const D = medidas.comp + 8;
  const t = (D - 88) / 32;
  let X = arredonda(medidas.larg / 2 + 4);
  let Zt = -arredonda(D * (ATRAS_CURTO + (ATRAS_LONGO - ATRAS_CURTO) * t));
  let Zf = D + Zt;
  if (X < X0 || Zt > Zt0 || Zf < Zf0) {
    const e = b && !ehDiesel3(famArte(id, b)) ? motorNoVao3(id, b, V0) : null;
    if (X < X0) X = e ? arredonda(Math.max(X, Math.min(X0, Math.max(-e[0], e[1]) + FOLGA_VAO.x))) : X0;
    if (Zt > Zt0) Zt = e ? arredonda(Math.min(Zt, Math.max(Zt0, e[2] - FOLGA_VAO.t))) : Zt0;
    Zf = Math.max(Zf, Zf0);
  }
  return {
    ...V0,
    X,
    Zt,
    Zf,
    kE: Math.max(X / X0, Math.sqrt((Zf - Zt) / (Zf0 - Zt0))),
    dY: arredonda(Math.max(0, (medidas.alt - (g ? 62 : 55)) * 0.8), 1),
  };
}
