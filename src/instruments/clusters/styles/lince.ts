/*
 * Draws one cluster in two layouts, a drawn case and a plate, from tables of dials and lamps plus
 * a few painters. Positions are shares of the width and height, turned into whole pixels when
 * painted. The still parts come from the case and extra hooks. On each live call a front canvas,
 * kept by name and size, is drawn at the cluster's corner and the lamps follow with the frame's
 * data. Both layouts share the hub plate and the canvas helper but keep their own lamp positions.
 */
import type { Contexto, Tela } from "../../../platform";
import { icone, pxAnel, pxDisco } from "../../../shell";
import { arteCache } from "../../art-cache";
import { odometro } from "../../cluster-displays";
import type { DadosQuadro, DialNoQuadro, Mostrador, Placa, QuadroEstilo } from "../../cluster-record";
import { novoCanvas } from "../../device-pixels";
import { _domo, bloco, camadas } from "../case-shapes";
import { janelaOdo } from "../odometer-window";
import { _setaQ } from "../outline-arrow";
import { _luzesP, type LuzImpressa } from "../printed-lamps";

const { max, PI, round } = Math;

const ESCURO = "#2a2927";
const CLARO = "#d8d8d5";
const MARCA = "#8d8d8a";
const IMPRESSA = "#5c5a55";
const SETA = "#e2e2df";

/**
 * Side of one printed cell: H = 240 gives 2, and the floor of 1 keeps arrows and lamps from
 * vanishing below H = 50.
 */
const celula = (H: number): number => max(1, round(H / 100));

/**
 * Shared by the two side dials. The face is null because arosLaterais has already laid the dark
 * disc beneath them.
 */
const LATERAL = {
  face: null,
  num: CLARO,
  tk: CLARO,
  tk2: MARCA,
  ptr: "#e0181c",
  pw: 2,
  pl: 0.95,
  pc: 0,
  rc: 0.08,
  cubo: "#5e5b57",
} satisfies Partial<Mostrador>;

// ── case ──

function corpo(g: Contexto, W: number, H: number): void {
  // Replaces the fixed 3 of the dome before it and can't fall below it: H = 200 gives 10, H = 40
  // gives 3.
  const k = max(3, round(0.05 * H));
  _domo(g, 0, 0, W, H, "#151413", 0, 0.62, 9);
  _domo(g, 0, 0, W, H, "#86827d", 1, 0.62, 8);
  _domo(g, 0, 0, W, H, "#5e5b57", 3, 0.62, 7);
  _domo(g, 0, 0, W, H, "#1c1b1a", k, 0.62, 6, 0, 0.42 * H);
  _domo(g, 0, 0, W, H, "#6a6763", 3, 0.62, 7, 0.9 * H);
  bloco(g, "#7f7c77", 5, 0.9 * H, W - 10, 1);
}

function aletas(g: Contexto, W: number, H: number): void {
  const margem = round(0.04 * W);
  const w = round(0.15 * W);
  const h = max(4, round(0.062 * H));
  for (const cy of [0.455, 0.555, 0.655, 0.755]) {
    // The shares name the middle of each fin, so half its height comes off to reach the top.
    const y = round(cy * H - h / 2);
    // Mirrored pair: with W = 400 the margin is 16 and the width 60, so the right fin starts at
    // 324 and ends 16 short of the edge.
    for (const x of [margem, W - margem - w]) {
      camadas(g, x, y, w, h, "oval", {}, [[0, "#100f0e"]]);
      // One pixel lower and shorter than the oval beneath, which leaves a darker lip along the top
      // and the same bottom edge.
      camadas(g, x, y + 1, w, h - 1, "oval", {}, [[0, "#24221f"]]);
      bloco(g, "#7a7772", x + 3, y + h, w - 6, 1);
    }
  }
}

/** Only the outer half of each side dial has a bezel: the speedometer's ring covers the inner one. */
function arosLaterais(g: Contexto, W: number, H: number): void {
  // This height and the two x shares below repeat those of the side dials in lince, so they must
  // move together.
  const cy = round(0.64 * H);
  const [r1, r2] = [round(0.205 * H), round(0.235 * H)];
  for (const [x, de] of [
    [0.2355, 0.42],
    [0.7645, -0.58],
  ]) {
    const cx = round(x * W);
    // Each arc spans 1.16 pi: the left one runs from 0.42 to 1.58 pi, centred on pi, and the right
    // one from -0.58 to 0.58 pi, centred on 0.
    const [a0, a1] = [de * PI, (de + 1.16) * PI];
    pxDisco(g, cx, cy, r1, "#121212");
    pxAnel(g, cx, cy, r1, r2, "#67645f", a0, a1);
    pxAnel(g, cx, cy, r2 - 1, r2, "#8b8882", a0, a1);
    pxAnel(g, cx, cy, r1, r1 + 1, ESCURO, a0, a1);
  }
}

// ── front layer, over the needles ──

interface Frente {
  /** Speedometer. */
  cx: number;
  cy: number;
  /**
   * Radius of the open face inside the ring. The hub plate, its holes and the window are scaled
   * from it.
   */
  Rf: number;
  /** Foot of the plate below its hub. */
  pe: number;
  /**
   * Size and middle height in pixels. The window has no x here because lapide centres it on cx.
   */
  janela: { w: number; h: number; cy: number };
}

/**
 * Lays a full ring from Rf to Ro, then a light and a dark arc one pixel inside both edges. The
 * thin edge rings come last so that the arcs can't cover them.
 */
function aroGrosso(g: Contexto, cx: number, cy: number, Rf: number, Ro: number): void {
  pxAnel(g, cx, cy, Rf, Ro, "#5c5956");
  pxAnel(g, cx, cy, Rf + 1, Ro - 1, "#6f6c67", 0.98 * PI, 1.72 * PI);
  pxAnel(g, cx, cy, Rf + 1, Ro - 1, "#4a4845", 0.1 * PI, 0.78 * PI);
  pxAnel(g, cx, cy, Ro - 2, Ro - 2, "#86837d", 1.08 * PI, 1.62 * PI);
  pxAnel(g, cx, cy, Ro - 1, Ro, "#24231f");
  pxAnel(g, cx, cy, Rf, Rf, "#34322f");
}

/** Tombstone over the hub, with four holes and the odometer. */
function lapide(g: Contexto, H: number, { cx, cy, Rf, pe, janela }: Frente): void {
  const lw = round(0.43 * Rf);
  const ly = round(cy + 0.09 * Rf);
  // The dark disc and block are one pixel larger on each side than the grey ones painted next, and
  // what stays visible is the outline.
  pxDisco(g, cx, ly, lw + 1, "#34322f");
  bloco(g, "#34322f", cx - lw - 1, ly, 2 * lw + 3, pe - ly);
  pxDisco(g, cx, ly, lw, "#6a6764");
  // The block starts at the disc's centre line and is as wide as its diameter, so the sides run
  // straight down from the curve. Rf = 100 gives lw = 43 and a plate 87 pixels wide.
  bloco(g, "#6a6764", cx - lw, ly, 2 * lw + 1, pe - ly);
  bloco(g, "#7e7b77", cx - lw, ly, 1, pe - ly);
  bloco(g, "#56534f", cx + lw, ly, 1, pe - ly);
  // Half steps keep the holes even about the hub: with Rf = 100 they lie 16.5 and 5.5 pixels to
  // each side before rounding.
  for (const k of [-1.5, -0.5, 0.5, 1.5]) {
    pxDisco(g, round(cx + k * 0.11 * Rf), round(cy + 0.03 * Rf), max(1, round(H / 110)), "#454340");
  }
  janelaOdo(g, { ...janela, cx, aro: "#2b2927", aroL: 2, fundo: "#140b05", cor: "#ff8a3a" }, odometro("lince"));
}

/** Painted once for each size of the cluster. */
const frente = (chave: string, W: number, H: number, desenha: (g: Contexto) => void): Tela =>
  arteCache(`${chave}:${W}:${H}`, () => {
    // Name and size are all that enters the key, so the two fronts need different names or they
    // would share one canvas at equal sizes.
    const [c, g] = novoCanvas(W, H);
    desenha(g);
    return c;
  });

/**
 * Name, then x and y as shares, then an optional colour. The first three lie on the pale
 * speedometer face and take the dark print; the outer four mirror each other about the middle.
 */
const LUZES: readonly LuzImpressa[] = [
  ["bat", 0.5 - 0.0523, 0.319, IMPRESSA],
  ["farol", 0.5, 0.301, IMPRESSA],
  ["freio", 0.5 + 0.0523, 0.319, IMPRESSA],
  ["oleo", 0.155, 0.3],
  ["temp", 0.213, 0.3],
  ["motor", 0.787, 0.3],
  ["comb", 0.845, 0.3],
];

/** Small sports car: one huge pale speedometer in a finned dome, its hub under a grey plate. */
export const lince: QuadroEstilo = {
  asp: 1.72,
  // The side dials go last because they overlap the fins: at this aspect the left disc's rim
  // reaches in to about 0.1 of the width, while the fins end near 0.19.
  caixa(g, W, H) {
    corpo(g, W, H);
    aletas(g, W, H);
    arosLaterais(g, W, H);
  },
  dials: [
    {
      v: "vel",
      x: 0.5,
      y: 0.47,
      r: 0.36,
      max: 180,
      passo: 20,
      sub: 10,
      a0: 148,
      a1: 388,
      face: "#dbd9d3",
      fonte: 1,
      num: ESCURO,
      tk: ESCURO,
      tk2: "#6c6a65",
      tl: 0.75,
      ptr: "#d8161c",
      pw: 2,
      pl: 0.9,
      pc: 0,
      rc: 0.05,
      cubo: "#666360",
      zonas: [
        [30, 30, "#c41a1a", "tick"],
        [50, 50, "#c41a1a", "tick"],
      ],
    },
    {
      v: "rpm",
      x: 0.2355,
      y: 0.64,
      r: 0.19,
      max: 8000,
      passo: 1000,
      sub: 500,
      div: 1000,
      a0: 136,
      a1: 264,
      ...LATERAL,
      fonte: 1,
      marcas: [1, 3, 5, 7].map((n) => [n * 1000, String(n)] as const),
      zl: 0.2,
      verm: "arco",
      corVerm: "#e01c1c",
    },
    {
      v: "comb",
      x: 0.7645,
      y: 0.64,
      r: 0.19,
      max: 1,
      passo: 0.5,
      sub: 0.125,
      a0: 42,
      a1: -82,
      ...LATERAL,
      semNumeros: true,
      textos: [
        ["1/1", 0.15, -0.62, CLARO],
        ["1/2", 0.5, 0.12, CLARO],
      ],
    },
  ],
  extra(g, W, H) {
    const q = celula(H);
    _setaQ(g, 0.2 * W, 0.2 * H, q, -1, SETA);
    _setaQ(g, 0.8 * W, 0.2 * H, q, 1, SETA);
    // Null stands in for the frame's data here; dinamico paints the same table again with the real
    // data.
    _luzesP(g, 0, 0, W, H, null, LUZES, q);
    icone(g, "comb", 0.7645 * W + 0.012 * H, 0.728 * H, q, "#a6a6a2");
  },
  dinamico(g, X, Y, W, H, d) {
    const c = frente("linceFrente", W, H, (gg) => {
      // Repeats the centre and radius of the speedometer entry above. Change one without the other
      // and the ring slips off its face.
      const [cx, cy, Rf] = [round(W / 2), round(0.47 * H), round(0.36 * H)];
      aroGrosso(gg, cx, cy, Rf, round(0.45 * H));
      // For H = 240, Rf is 86 and the window 67 by 26, inside a plate 75 wide. The floor of 9
      // keeps it from collapsing in small clusters.
      const janela = { w: round(0.78 * Rf), h: max(9, round(0.3 * Rf)), cy: cy + 0.42 * Rf };
      lapide(gg, H, { cx, cy, Rf, pe: round(0.97 * H), janela });
    });
    // The canvas was painted from its own corner, so the cluster's offset is applied here and not
    // inside the painters.
    g.drawImage(c, X, Y);
    _luzesP(g, X, Y, W, H, d, LUZES, celula(H));
  },
};

// ── on its plate ──

const LUZES_PLACA: readonly LuzImpressa[] = [
  ["bat", 0.4469, 0.412, IMPRESSA],
  ["farol", 0.4984, 0.3925, IMPRESSA],
  ["freio", 0.5499, 0.412, IMPRESSA],
  ["oleo", 0.185, 0.47],
  ["temp", 0.235, 0.385],
  ["motor", 0.765, 0.385],
  ["comb", 0.815, 0.47],
];

/** Knob that sets the odometer back. */
function botaoOdo(g: Contexto, H: number, x: number, topo: number): void {
  // H = 240 gives a stem 10 wide ending at 234. The pale cap is 12 wide and 6 high from 222,
  // painted last so that it crosses the stem.
  const bw = max(2, round(0.022 * H));
  const pe = round(0.975 * H);
  bloco(g, "#0c0c0c", x - bw, topo, 2 * bw, pe - topo);
  bloco(g, "#3a3a3a", x - bw, topo, 1, pe - topo);
  bloco(g, "#c9ccd1", x - bw - 1, pe - round(0.05 * H), 2 * bw + 2, max(2, round(0.025 * H)));
}

/**
 * Takes the speedometer already placed in pixels, so the hub plate follows it. The window's height
 * is instead a share of H, and the knobs stand at 0.6 of the radius, clear of the plate's half
 * width of 0.43.
 */
function frenteDaPlaca(g: Contexto, H: number, { X: cx, Y: cy, R: Rf }: DialNoQuadro): void {
  const janela = { w: round(0.74 * Rf), h: max(9, round(0.28 * Rf)), cy: 0.787 * H };
  lapide(g, H, { cx, cy, Rf, pe: round(0.955 * H), janela });
  for (const lado of [-1, 1]) botaoOdo(g, H, cx + lado * round(0.6 * Rf), round(cy + 0.66 * Rf));
}

/**
 * The order of the dials matters: dinamico takes the first as the speedometer, and extra hangs the
 * fuel icon on the third.
 */
export const placaLince: Placa = {
  asp: 1.896,
  dials: [
    [0.4984, 0.5759, 0.3909],
    [0.1623, 0.7112, 0.1618],
    [0.8361, 0.7112, 0.1621],
  ],
  extra(g, W, H, dials) {
    const q = celula(H);
    _setaQ(g, round(0.27 * W), round(0.295 * H), q, -1, SETA);
    _setaQ(g, round(0.73 * W), round(0.295 * H), q, 1, SETA);
    _luzesP(g, 0, 0, W, H, null, LUZES_PLACA, q);
    icone(g, "comb", round(dials[2].X - 0.125 * H), round(dials[2].Y - 0.025 * H), q, "#a6a6a2");
  },
  dinamico(g, X, Y, W, H, d: DadosQuadro, B) {
    g.drawImage(
      frente("linceFrenteP", W, H, (gg) => frenteDaPlaca(gg, H, B.dials[0])),
      X,
      Y,
    );
    _luzesP(g, X, Y, W, H, d, LUZES_PLACA, celula(H));
  },
};
