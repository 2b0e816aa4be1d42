/*
 * Paints the pavement from the wall's foot at 200 down to FIM: ground, grain, joints, then cracks,
 * stains, kerb and cones on top. The grain, the cracks and the stains draw from the caller's R in
 * that order, so a change to one alters those after it. The work pauses within the grain and once
 * after the joints.
 */
import type { Contexto } from "../../../platform";
import { degrade, elipse, type Ponto, poligono, pxR, ruidoEmPartes, traco } from "../../art";

const FIM = 360;

/** x, ground line and height. */
const CONES = [
  [34, 238, 30],
  [56, 226, 27],
  [86, 232, 28],
  [108, 220, 25],
] as const;

const RACHADURAS: readonly Ponto[] = [
  [60, 250],
  [380, 300],
  [500, 228],
  [230, 320],
];

/** The pavement before the shop, from xe to xr. */
export function* calcadaDaOficina(g: Contexto, xe: number, xr: number, R: () => number): Generator<void> {
  const w = xr - xe;
  degrade(g, xe, 200, w, 160, "#8a8c90", "#a8aaae");
  yield* ruidoEmPartes(g, xe, 200, w, 160, ["#94969a", "#7e8084", "#a0a2a6", "#86888c"], 0.5, R);
  pxR(g, xe, 200, w, 1.5, "#4e5054");
  const junta = "rgba(70,72,76,.55)";
  for (const y of [236, 290]) pxR(g, xe, y, w, 0.5, junta);
  // The joints fan out towards the viewer: joint 2 goes from x 383 at the wall to 531 at the
  // front, while joint 0 is upright.
  for (let i = -10; i <= 10; i++) {
    traco(g, junta, 0.5, [
      [283 + 50 * i, 201],
      [283 + 124 * i, FIM],
    ]);
  }
  yield;
  for (const inicio of RACHADURAS) rachadura(g, inicio, R);
  for (let i = 0; i < 5; i++) manchaDeOleo(g, R);
  pxR(g, xe, 296, w, 3, "#c4c6ca");
  pxR(g, xe, 299, w, 0.5, "#6a6c70");
  pxR(g, 76, 200, 128, 4, "#5a5c60");
  pxR(g, 76, 200, 128, 0.5, "#8a8c90");
  for (const [x, base, h] of CONES) coneRua(g, x, base, h);
}

function rachadura(g: Contexto, inicio: Ponto, R: () => number): void {
  const pontos = [inicio];
  let [x, y] = inicio;
  // Ten steps, each 4 to 10 to the right and at most 2.5 up or down.
  for (let n = 0; n < 10; n++) {
    x += 4 + 6 * R();
    y += 5 * (R() - 0.5);
    pontos.push([x, y]);
  }
  traco(g, "rgba(60,62,66,.6)", 0.5, pontos);
}

function manchaDeOleo(g: Contexto, R: () => number): void {
  const mx = 220 + 220 * R();
  const my = 240 + 40 * R();
  // Five thin ellipses around one middle; where they overlap the stain gets darker.
  for (let i = 0; i < 5; i++) {
    const cor = `rgba(40,38,36,${(0.1 + 0.12 * R()).toFixed(2)})`;
    const x = mx + 14 * (R() - 0.5);
    const y = my + 3 * (R() - 0.5);
    const rx = 6 + 12 * R();
    elipse(g, cor, x, y, rx, 1.5 + 2.5 * R());
  }
}

/** A traffic cone that stands on `base`, lit from the left. */
export function coneRua(g: Contexto, x: number, base: number, h: number): void {
  const w = 0.44 * h;
  // The foot is at least 2 thick, which matters for cones less than 25 high.
  const b = Math.max(2, 0.08 * h);
  elipse(g, "rgba(0,0,0,.35)", x + 2, base, 0.95 * w, 1.6);
  pxR(g, x - 0.8 * w, base - b, 1.6 * w, b, "#16161a");
  pxR(g, x - 0.8 * w, base - b, 1.6 * w, 0.5, "#3a3a42");
  const corpo: readonly Ponto[] = [
    [x - w / 2, base - b],
    [x - 1, base - h],
    [x + 1, base - h],
    [x + w / 2, base - b],
  ];
  poligono(g, "#b8400e", corpo);
  poligono(g, "#ff7a2a", [corpo[0], corpo[1], [x, base - h], [x, base - b]]);
  for (const [t, alt] of [
    [0.34, 0.16],
    [0.6, 0.13],
  ]) {
    // `t` is how far up the body the band sits. With h = 30 the lower one is centred 11.8 above
    // the ground.
    const cy = base - b - (h - b) * t;
    const larg = w * (1 - t) + 2;
    const [de, ate] = [cy - (alt * h) / 2, cy + (alt * h) / 2];
    // The band narrows with the cone.
    const d = (w * alt * h) / (h - b) / 2;
    // x0 and x1 are shares of the band's width, from -0.5 to 0.5: first the whole band in white,
    // then its right half in grey, away from the light.
    const faixa = (x0: number, x1: number, cor: string): void =>
      poligono(g, cor, [
        [x + x0 * (larg - d), de],
        [x + x1 * (larg - d), de],
        [x + x1 * (larg + d), ate],
        [x + x0 * (larg + d), ate],
      ]);
    faixa(-0.5, 0.5, "#f2f0e8");
    faixa(0, 0.5, "#c8c8c0");
  }
}
