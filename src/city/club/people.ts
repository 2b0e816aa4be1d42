/*
 * Draws pairs of people in conversation from a few polygons, strokes and ellipses. Poses are
 * written once, facing right, and mirrored for the partner. Each person is painted three times,
 * twice in the light of a room and then in dark clothes, so that a bright edge remains.
 */
import type { Contexto } from "../../platform";
import { elipse, poligono, type Ponto, pxR, traco } from "../art";
import { misCor } from "../../shell";
import { CHAO_DO_CLUBE } from "./plan";

/** How somebody stands, from the feet's middle up; `x` grows towards whom they talk to. */
interface Pose {
  /** Elbow and hand of the near and of the far arm. */
  bracos: readonly (readonly [Ponto, Ponto])[];
  /** Head, leaned towards the other. */
  cabeca: number;
  cabelo: "curto" | "longo" | "bone";
  largura: number;
}

/**
 * Heights are negative because y grows downwards and the feet stand at 0.
 */
const POSES: readonly Pose[] = [
  {
    bracos: [
      [
        [5, -22],
        [8, -27],
      ],
      [
        [-5, -21],
        [-4, -15],
      ],
    ],
    cabeca: 0.5,
    cabelo: "bone",
    largura: 5,
  },
  {
    bracos: [
      [
        [4.5, -22],
        [-1, -21],
      ],
      [
        [-4.5, -21],
        [1.5, -19.5],
      ],
    ],
    cabeca: 0,
    cabelo: "longo",
    largura: 4.2,
  },
  {
    bracos: [
      [
        [5, -20],
        [4, -15],
      ],
      [
        [-5, -21],
        [-3, -16],
      ],
    ],
    cabeca: 1,
    cabelo: "curto",
    largura: 5.4,
  },
];

interface Tons {
  roupa: string;
  calca: string;
  pele: string;
  /**
   * Also paints the shoes and the cap.
   */
  cabelo: string;
}

const UM_TOM = (cor: string): Tons => ({ roupa: cor, calca: cor, pele: cor, cabelo: cor });

function figura(g: Contexto, x: number, y: number, lado: 1 | -1, p: Pose, t: Tons): void {
  // Mirrors x only: with `lado` -1 a hand at 8 lands at -8.
  const em = (pts: readonly Ponto[]): Ponto[] => pts.map(([px, py]) => [x + lado * px, y + py]);
  const w = p.largura;
  for (const d of [-1, 1]) {
    const perna: Ponto[] = [
      [d * 0.4, -16],
      [d * w * 0.78, -16],
      [d * w * 0.72, -1],
      [d * 0.9, -1],
    ];
    poligono(g, t.calca, em(perna));
    pxR(g, x + lado * d * 2.2 - 1.6, y - 1.5, 3.5, 1.5, t.cabelo);
  }
  // Reaches one unit below the top of the legs, which leaves no gap at the waist.
  const tronco: Ponto[] = [
    [-w * 0.8, -15],
    [-w, -28],
    [-w * 0.5, -30],
    [w * 0.5, -30],
    [w, -28],
    [w * 0.8, -15],
  ];
  poligono(g, t.roupa, em(tronco));
  for (const [i, [cotovelo, mao]] of p.bracos.entries()) {
    // The first arm starts at the front shoulder, the second at the back: 4.25 and -4.25 for a
    // width of 5.
    const ombro: Ponto = [(i ? -1 : 1) * w * 0.85, -28];
    traco(g, t.roupa, 2, em([ombro, cotovelo]));
    traco(g, t.pele, 1.5, em([cotovelo, mao]));
  }
  const cx = x + lado * p.cabeca;
  pxR(g, cx - 1, y - 31.5, 2, 2, t.pele);
  elipse(g, t.pele, cx, y - 34, 2.8, 3.4);
  elipse(g, t.cabelo, cx - lado * 0.5, y - 35.5, 3, 2.2);
  // A box is placed by its left edge and is not mirrored by `em`, so each side needs its own
  // offset: hair falls behind, the cap's peak points forward.
  if (p.cabelo === "longo") pxR(g, cx - (lado > 0 ? 3 : -0.5), y - 35.5, 2.5, 7.5, t.cabelo);
  if (p.cabelo === "bone") pxR(g, cx + (lado > 0 ? 0 : -4.5), y - 35.5, 4.5, 1, t.cabelo);
}

const ROUPAS = ["#7a3b46", "#3d5f86", "#8a7a3c", "#4b7a58", "#6a4a86", "#9a5a34"] as const;

/** Two people who talk before the doors: dark against the rooms, and rimmed by their light. */
export function dupla(g: Contexto, x: number, semente: number, luzes: readonly [string, string]): void {
  for (const [i, luz] of luzes.entries()) {
    const lado = i ? -1 : 1;
    // Around x = 100 they stand at 93.5 and 106.5, face to face.
    const px = Math.round(x) - 6.5 * lado;
    const py = CHAO_DO_CLUBE + 9 + ((semente + i) % 2);
    const pose = POSES[(semente + i) % POSES.length];
    // Seeds 3, 4 and 5 take colours 0 and 1, 2 and 3, 4 and 5, so neighbouring pairs do not dress
    // alike.
    const roupa = misCor("#0f0d18", ROUPAS[(semente * 2 + i) % ROUPAS.length], 0.5);
    elipse(g, "#00000070", px, py, 7, 1.5);
    // Shifted away from the partner; the dark figure painted last covers all but a rim along the
    // back.
    figura(g, px - lado, py, lado, pose, UM_TOM(misCor(luz, "#ffffff", 0.2)));
    figura(g, px - lado * 0.5, py - 0.5, lado, pose, UM_TOM(luz));
    figura(g, px, py, lado, pose, { roupa, calca: "#171424", pele: "#4a3230", cabelo: "#0d0b14" });
  }
}
