import { ARV, projArv } from "./tree-shape";

/** Far lane (the rival's), near lane (the player's), and the lamp between them. */
export type FaixaArv = "la" | "perto" | "meio";
/** Stage bulbs, amber, green, red, blue. */
export type TipoArv = "st" | "am" | "vd" | "vm" | "az";

export interface LampadaArv {
  faixa: FaixaArv;
  id: string;
  tipo: TipoArv;
  /** Ambers from the top: 0, 1, 2. */
  n: number;
  /** Centre and radius on the flat front. */
  cx: number;
  cy: number;
  r: number;
  /** The same on the sprite. */
  px: number;
  py: number;
  pr: number;
}

/** Radius of the stage bulbs, of the blue lamp and of the others. */
export const RAIO_ARV = { bulbo: 5, azul: 8, grande: 12 } as const;

/** How far a lamp stands out of the front. */
const saliencia = (r: number): number => (r === RAIO_ARV.grande ? 9 : r === RAIO_ARV.azul ? 11 : 3);

function lampada(
  faixa: FaixaArv,
  id: string,
  tipo: TipoArv,
  cx: number,
  cy: number,
  r: number = RAIO_ARV.grande,
  n = 0,
): LampadaArv {
  const { x, y, s } = projArv(cx, cy, saliencia(r));
  return { faixa, id, tipo, n, cx, cy, r, px: Math.round(x), py: Math.round(y), pr: Math.max(3, Math.round(r * s)) };
}

/** One column of the tree: its stage bulbs in two pairs, its big lamps one under the other. */
function coluna(faixa: FaixaArv, bulbos: readonly [number, number], cx: number): LampadaArv[] {
  const bulbo = (id: string, i: 0 | 1, cy: number) => lampada(faixa, id, "st", bulbos[i], cy, RAIO_ARV.bulbo);
  return [
    bulbo("pre1", 0, 23),
    bulbo("stg1", 0, 55),
    bulbo("pre2", 1, 23),
    bulbo("stg2", 1, 55),
    ...[84, 116, 148].map((cy, n) => lampada(faixa, `a${n + 1}`, "am", cx, cy, RAIO_ARV.grande, n)),
    lampada(faixa, "verde", "vd", cx, 182),
    lampada(faixa, "verm", "vm", cx, 216),
  ];
}

export const LAMPADAS_ARV: readonly LampadaArv[] = [
  ...coluna("la", [37, 51], 36),
  ...coluna("perto", [89, 103], 104),
  lampada("meio", "azul", "az", ARV.CX, 25, RAIO_ARV.azul),
];

/** What one lane shows. */
export interface LuzesDeFaixa {
  pre: boolean;
  stage: boolean;
  /** From the top. */
  am: readonly [boolean, boolean, boolean];
  verde: boolean;
  verm: boolean;
  /** Speed on the lane's display, m/s; null leaves it dark. */
  vel: number | null;
}

export interface LuzesArvore {
  perto: LuzesDeFaixa;
  la: LuzesDeFaixa;
  /** The tree is running. */
  azul: boolean;
}

/** All lamps of the tree, or one code for both lanes. */
export type FaseArvore = Partial<LuzesArvore> | number | null | undefined;

/**
 * The lamps of a code: 0 dark, 1 pre-staged, 2 staged, 3 to 5 one amber after the other, 6 green, 7 red, 8 all ambers.
 */
export const luzesFaixa = (p = 0): LuzesDeFaixa => ({
  pre: p > 0 && p !== 7,
  stage: p > 1,
  am: [p === 3 || p === 8, p === 4 || p === 8, p === 5 || p === 8],
  verde: p === 6,
  verm: p === 7,
  vel: null,
});

export function fasesArvore(f: FaseArvore): LuzesArvore {
  if (f && typeof f === "object") return { perto: f.perto ?? luzesFaixa(), la: f.la ?? luzesFaixa(), azul: !!f.azul };
  const p = f || 0;
  return { perto: luzesFaixa(p), la: luzesFaixa(p), azul: false };
}

export function luzLigadaArv(F: LuzesArvore, L: LampadaArv): boolean {
  if (L.faixa === "meio") return F.azul;
  const faixa = F[L.faixa];
  switch (L.tipo) {
    case "st":
      return L.id.startsWith("pre") ? faixa.pre : faixa.stage;
    case "am":
      return faixa.am[L.n];
    case "vd":
      return faixa.verde;
    default:
      return faixa.verm;
  }
}
