/*
 * Paints a cluster whose dials show through four windows cut in one front panel. Horizontal
 * positions are written in heights and divided by the aspect where a share of the width is wanted,
 * so both axes use one scale. The window table drives the layers behind and the holes in front.
 * The extra hook then prints the small gauges' units and end marks from the constants that place
 * those gauges.
 */
import { pxText, txt7 } from "../../../shell";
import type { Mostrador, QuadroEstilo } from "../../cluster-record";
import { RAD } from "../../device-pixels";
import type { OpcoesForma, TipoForma } from "../../shapes";
import { chapa, vazada, molda } from "../case-relief";
import { _caixaQ, bloco, camadas } from "../case-shapes";
import { plastico } from "../case-textures";

const { cos, round, sin } = Math;

/**
 * Divides each x given in heights: 1.67 becomes about 0.539 of the width. The style's own aspect
 * must stay this same value.
 */
const ASP = 3.1;
const CREME = "#f2eec6";
const PALIDO = "#bdb995";
const VERMELHO = "#ff3a1a";

/**
 * No face of their own: the dark window behind serves as the background of the scales.
 */
const FACE = {
  face: null,
  rotFora: true,
  num: CREME,
  tk: CREME,
  tk2: PALIDO,
  tkG: 1,
  ptr: "#f6f2dc",
  pl: 0.95,
  cubo: "#1c1c1f",
  cubo2: "#3c3c42",
} satisfies Partial<Mostrador>;
const GRANDE = { ...FACE, pc: 0.08, rc: 0.17 } satisfies Partial<Mostrador>;
const PEQUENO = { ...FACE, fonte: 1, pw: 2, pc: 0.1, rc: 0.22 } satisfies Partial<Mostrador>;

/** Corners in heights. */
type Janela = readonly [tipo: TipoForma, o: OpcoesForma, x0: number, y0: number, x1: number, y1: number];
/**
 * Type, options and two opposite corners. The right edges stop at 2.98, inside the case's width of
 * 3.1 heights.
 */
const JANELAS: readonly Janela[] = [
  ["ret", { r: 12 }, 0.12, 0.1, 1.04, 0.92],
  ["arco", { r: 10, cur: 0.16 }, 1.09, 0.05, 2.25, 0.95],
  ["ret", { r: 8 }, 2.31, 0.17, 2.98, 0.54],
  ["ret", { r: 8 }, 2.31, 0.58, 2.98, 0.95],
];

/** Small dials: centre in heights, and radius. */
const X_PEQUENO = 2.48;
/**
 * Used both by the dial entry and by the print in extra, so the mark at the empty end follows the
 * gauge.
 */
const Y_COMB = 0.46;
const Y_TEMP = 0.87;
const R_PEQUENO = 0.17;

/** Large pick-ups and saloons: four windows in a wide case, cream scales without faces. */
export const soberano: QuadroEstilo = {
  asp: ASP,
  caixa(g, W, H) {
    _caixaQ(g, W, H, "ret", { r: 10, corpo: "#141416", aro: "#202125", aroK: 1, dentro: "#0c0c0d" });
    bloco(g, "#2a2b30", 10, 2, W - 20, 1);
    for (const [tipo, o, x0, y0, x1, y1] of JANELAS) {
      // A light edge and, one step in, a near-black floor. The front panel goes on afterwards with
      // holes of the same shapes.
      camadas(g, x0 * H, y0 * H, (x1 - x0) * H, (y1 - y0) * H, tipo, o, [
        [0, "#2c2d32"],
        [1, "#050506"],
      ]);
    }
    const vaos = JANELAS.map(([tipo, o, x0, y0, x1, y1]) =>
      chapa(x0 * H, y0 * H, (x1 - x0) * H, (y1 - y0) * H, tipo, o),
    );
    // Without the holes this full-size panel would cover the window floors painted above.
    const frente = vazada(chapa(0, 0, W, H, "ret", { r: 10 }, 3), ...vaos);
    molda(g, W, H, frente, "#1b1c20", { textura: plastico, canto: 3, cai: 5 });
  },
  dials: [
    {
      v: "rpm",
      x: 0.67 / ASP,
      y: 0.72,
      r: 0.42,
      max: 7000,
      passo: 1000,
      sub: 500,
      div: 1000,
      a0: 180,
      a1: 310,
      ...GRANDE,
      fonte: 1,
      zl: 0.2,
      verm: "arco",
      corVerm: "#ff2a1a",
      textos: [["X1000", -1, 0.3, PALIDO]],
    },
    {
      v: "vel",
      x: 1.67 / ASP,
      y: 0.72,
      r: 0.42,
      min: 20,
      max: 220,
      passo: 20,
      sub: 10,
      a0: 180,
      a1: 373,
      ...GRANDE,
      fonte: 1,
      textos: [["KM/H", -1, 0.16, PALIDO]],
    },
    {
      v: "comb",
      x: X_PEQUENO / ASP,
      y: Y_COMB,
      r: R_PEQUENO,
      max: 1,
      passo: 0.5,
      sub: 0.125,
      a0: 352,
      a1: 282,
      ...PEQUENO,
      marcas: [
        [1, "70"],
        [0.5, "35"],
      ],
      zonas: [[0, 0.13, VERMELHO, "tick"]],
    },
    {
      v: "temp",
      x: X_PEQUENO / ASP,
      y: Y_TEMP,
      r: R_PEQUENO,
      min: 50,
      max: 130,
      passo: 40,
      sub: 10,
      a0: 355,
      a1: 270,
      ...PEQUENO,
      marcas: [[90, "90"]],
      zonas: [
        [80, 100, "#3ac24a", "tick"],
        [120, 130, VERMELHO, "tick"],
      ],
    },
  ],
  luzes: [
    ["setaE", 1.22 / ASP, 0.26],
    ["setaD", 2.12 / ASP, 0.26],
    ["oleo", 1.175 / ASP, 0.875],
    ["bat", 1.325 / ASP, 0.875],
    ["freio", 0.81 / ASP, 0.855],
    ["motor", 0.96 / ASP, 0.855],
    ["comb", 2.86 / ASP, 0.355],
    ["temp", 2.86 / ASP, 0.765],
  ],
  lcds: [
    [1.67 / ASP, 0.57, 0.36, 0.085, "#050506", "#dcd8c6", "odo"],
    [1.67 / ASP, 0.875, 0.24, 0.085, "#050506", "#dcd8c6", "trip"],
  ],
  /** Units of the small windows, and the ends of their scales. */
  extra(g, _W, H) {
    // Heights to whole pixels, on both axes.
    const u = (v: number): number => round(v * H);
    const r = R_PEQUENO * H;
    pxText(g, "LTR", u(2.37), u(0.43), PALIDO, 1, "center");
    pxText(g, "°C", u(2.37), u(0.84), PALIDO, 1, "center");
    // The fuel dial's a0, its empty end; a1 is smaller, so the scale runs backwards to full. If a0
    // changes, this must too.
    const vazio = 352 * RAD;
    // A point 6 pixels beyond the scale, on the same angle. With H = 300, r is 51, so the letter
    // goes about 56 right of the centre and 10 above it, the last 2 being a lift for the text.
    const [x, y] = [u(X_PEQUENO) + cos(vazio) * (r + 6), u(Y_COMB) + sin(vazio) * (r + 6) - 2];
    pxText(g, "R", x, y, VERMELHO, 1, "center");
    // The temperature scale ends at 270 degrees, straight above the centre, so its top value needs
    // no sine or cosine: 11 pixels over the rim is enough.
    txt7(g, "130", u(X_PEQUENO), round(u(Y_TEMP) - r - 11), 1, VERMELHO, "center");
  },
};
