/*
 * Draws a cluster whose speedometer and trip computer are painted by its own code, while the rev
 * counter, small gauges and lamps are listed as data. Both the drawn case and the plate give a
 * circle for the speedometer and a rectangle for the screen. From these, one pair of factories
 * makes the painter of the still face and the painter of the live needle and computer. The unit is
 * read at painting time and picks an uneven scale in km/h or an even one in mph. In km/h the
 * needle's value must first be turned into a place among the marks.
 */
import { OPC, type Contexto } from "../../../platform";
import { clamp } from "../../../core";
import { icone, larg7, pxDisco, pxLarg, pxText, txt7 } from "../../../shell";
import { _lcdTexto } from "../../cluster-displays";
import { combDe } from "../../cluster-reading";
import type {
  DadosQuadro,
  DialPronto,
  LuzDoQuadro,
  Mostrador,
  Placa,
  Pintura,
  PinturaViva,
  QuadroEstilo,
} from "../../cluster-record";
import { faceDial, ponteiroDial } from "../../dial";
import { HUDV } from "../../instrument-state";
import { chapa, molda, moldura } from "../case-relief";
import { _anelCromo, bloco, CONTORNO, camadas } from "../case-shapes";
import { plastico } from "../case-textures";
import { _setaQ } from "../outline-arrow";
import { combustivel, temperatura } from "../small-dials";

const { max, round } = Math;

/**
 * Also turns shares of the height into shares of the width for the lamps inside the dials.
 */
const ASP = 2.7;
const X_GIROS = 0.2;
const X_VEL = 0.8;
const R_GRANDE = 0.43;

const ANEL = "#a6aab2";
const CINZA = "#a3a7af";
const CLARO = "#f4f4f4";
const LINHA = "#b8bcc4";
const IMPRESSO = "#c8ccd2";
const DIGITO = "#f2f4f6";

/** How far a full tank goes. */
const AUTONOMIA_KM = 605;
/**
 * The same distance as the 605 km above, rounded to a whole mile.
 */
const AUTONOMIA_MI = 376;

/**
 * A function and not a constant, so a changed setting is picked up the next time something is
 * painted.
 */
const emMilhas = (): boolean => OPC.unidade === "mph";

const PONTEIRO = {
  ptr: "#f0301e",
  ptr2: "#ff9a88",
  cubo: "#9aa0a8",
  cubo2: "#eef0f4",
} satisfies Partial<Mostrador>;

// ── speedometer with an uneven scale ──

/** km/h at evenly spaced marks: wide steps in town, narrow ones above it. */
export const _VEL_VARSA = [0, 10, 20, 30, 40, 50, 60, 80, 100, 120, 140, 160, 180, 200, 220, 250, 280];
/**
 * Index of the last mark, 16, and so the top of the km/h scale.
 */
const ULTIMA = _VEL_VARSA.length - 1;

/** Place of a speed on the scale, in marks. */
export function _idxVarsa(v: number): number {
  // Written as a negated test so that NaN lands on 0 together with zero and negative speeds.
  if (!(v > 0)) return 0;
  // First mark at or above the speed. As v is above 0 and the first mark is 0, a hit has index 1
  // or more, and the mark before it exists.
  const i = _VEL_VARSA.findIndex((marca) => v <= marca);
  // Past 280 the scale goes on at its last step of 30 km/h a mark, so 310 gives 17.
  if (i < 0) return ULTIMA + (v - _VEL_VARSA[ULTIMA]) / 30;
  const antes = _VEL_VARSA[i - 1];
  // Straight line between the two marks: 70 lies halfway from 60 to 80 and gives 6.5, while 55
  // lies halfway from 50 to 60 and gives 5.5.
  return i - 1 + (v - antes) / (_VEL_VARSA[i] - antes);
}

/** Centre and radius on the cluster: x of the width, y and r of the height. */
interface Circulo {
  x: number;
  y: number;
  r: number;
}

/**
 * Centre and radius are pixels from the cluster's corner; the live painter adds the cluster's own
 * offset.
 */
type Velocimetro = DialPronto & { X: number; Y: number; R: number };

/**
 * Counts marks, not km/h: the speeds appear just as labels. A needle on this scale needs a value
 * from _idxVarsa.
 */
const ESCALA_KM = {
  min: 0,
  max: ULTIMA,
  passo: 1,
  sub: 0.5,
  marcas: _VEL_VARSA.map((v, i) => [i, String(v)] as const),
};
/**
 * Even scale in mph, so a speed in that unit is used as it is.
 */
const ESCALA_MI = { min: 0, max: 180, passo: 20, sub: 10 };

/**
 * Face and needle both build their dial here, which keeps them on the same centre and angles. The
 * sweep of 264 degrees gives 16.5 for each of the 16 steps in km/h, so 60 km/h, mark 6, falls at
 * 243.
 */
const velocimetro = (W: number, H: number, mph: boolean, { x, y, r }: Circulo): Velocimetro => ({
  v: "vel",
  X: round(x * W),
  Y: round(y * H),
  R: round(r * H),
  ...(mph ? ESCALA_MI : ESCALA_KM),
  med: 0,
  div: 1,
  a0: 144,
  a1: 408,
  zonas: [],
  face: "#08090b",
  num: CLARO,
  tk: CLARO,
  tk2: CINZA,
  ...PONTEIRO,
  pl: 0.86,
  pc: 0.13,
  rc: 0.12,
  textos: [[mph ? "MPH" : "KM/H", 0, 0.15, CINZA]],
});

/** The speedometer in the drawn case. */
export const _velVarsa = (W: number, H: number, mph: boolean): Velocimetro =>
  velocimetro(W, H, mph, { x: X_VEL, y: 0.5, r: R_GRANDE });

// ── on-board computer ──

interface Ret {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Its screen in the drawn case. */
export const _telaVarsa = (W: number, H: number): Ret => ({
  x: round(0.5 * W - 0.245 * H),
  y: round(0.15 * H),
  w: round(0.49 * H),
  h: round(0.7 * H),
});

/** Middle of its rows, shares of the screen's height. */
const TOPO = 0.17;
const MEIO = 0.5;
const PE = 0.84;

const celula = (H: number): number => max(1, round(H / 100));

/**
 * Still print for both layouts. The screen must be painted before it, because rules, icon and text
 * lie on the screen; the arrows alone are placed from the cluster's size.
 */
function impressos(g: Contexto, W: number, H: number, s: Ret, ySeta: number): void {
  const q = celula(H);
  _setaQ(g, round(0.37 * W), round(ySeta * H), q, -1, "#7d8088");
  _setaQ(g, round(0.63 * W), round(ySeta * H), q, 1, "#7d8088");
  // The rules fall between the three rows, whose middles are at 0.17, 0.5 and 0.84 of the screen.
  for (const y of [0.33, 0.68]) bloco(g, LINHA, s.x + 3, s.y + y * s.h, s.w - 6, 1);
  icone(g, "comb", s.x + 4, s.y + MEIO * s.h - 2.5 * q, q, IMPRESSO);
  pxText(g, "TRIP", s.x + 4, s.y + PE * s.h - 2.5, IMPRESSO);
}

/** Time to change up: three rows of growing width. */
function setaSobe(g: Contexto, direita: number, yMeio: number, k: number): void {
  const y = round(yMeio - 1.5 * k);
  for (const i of [0, 1, 2]) {
    // Widths of 1, 3 and 5 cells about one axis, the widest ending at direita. With direita 100
    // and k = 2 the rows cover 94 to 96, 92 to 98 and 90 to 100.
    const n = 2 * i + 1;
    bloco(g, DIGITO, direita - ((5 + n) / 2) * k, y + i * k, n * k, k);
  }
}

/** True in a forward gear from just below the shift point until the limiter is near. */
const pedeMarcha = (d: DadosQuadro, marcha: string): boolean =>
  /^[1-9]$/.test(marcha) && (d.rpmLuz ?? d.rpm) >= d.shift - 120 && d.rpm < d.lim - 120;

/**
 * Right-aligned pair: the unit ends at direita and the number ends 3 pixels before it. With yMeio
 * = 100 and k = 2 the digits start at 93 and the unit at 102, which puts a text 5 high on the
 * digits' foot at 107.
 */
function valor(g: Contexto, direita: number, yMeio: number, k: number, texto: string, unidade: string): void {
  const y = round(yMeio - 3.5 * k);
  pxText(g, unidade, direita, y + 7 * k - 5, DIGITO, 1, "right");
  txt7(g, texto, direita - pxLarg(unidade) - 3, y, k, DIGITO, "right");
}

/** Range with the fuel left, in the player's unit. */
export const autonomiaVarsa = (comb: number, mph: boolean): number =>
  round(clamp(comb, 0, 1) * (mph ? AUTONOMIA_MI : AUTONOMIA_KM));

/**
 * Paints the three live rows on a screen given in final pixels: clock and gear, range, trip.
 */
function computador(g: Contexto, s: Ret, d: DadosQuadro): void {
  const mph = emMilhas();
  // One digit cell for every 50 pixels of width: a screen 147 wide gives 2, and a narrower one
  // than 50 still gets 1.
  const k = max(1, Math.floor(s.w / 50));
  const direita = s.x + s.w - 4;
  const yTopo = s.y + TOPO * s.h;
  txt7(g, _lcdTexto("hora", d, "varsa"), s.x + 4, yTopo - 3.5 * k, k, DIGITO);
  // An empty or absent gear is shown as N, which also fails the digit test of pedeMarcha, so no
  // arrow appears.
  const marcha = d.marcha || "N";
  txt7(g, marcha, direita, yTopo - 3.5 * (k + 1), k + 1, DIGITO, "right");
  // The gear's width is measured at the same k + 1 it was drawn with, and 3k more is left as a
  // gap; otherwise the arrow would run into the digit.
  if (pedeMarcha(d, marcha)) setaSobe(g, direita - larg7(marcha, k + 1) - 3 * k, yTopo, k);

  const unidade = mph ? "MI" : "KM";
  valor(g, direita, s.y + MEIO * s.h, k, String(autonomiaVarsa(combDe(d), mph)), unidade);
  valor(g, direita, s.y + PE * s.h, k, _lcdTexto("trip", d, "varsa"), unidade);
}

/** Speedometer and computer, wherever the case or the plate has them. */
interface Lugares {
  vel: Circulo;
  /**
   * Takes the size because the screen's width depends on the height as well, so shares of the
   * width alone wouldn't place it.
   */
  tela(W: number, H: number): Ret;
}

/**
 * Returns a painter bound to one layout. The needle isn't drawn here; partesVivas adds it over
 * this face.
 */
const faceDoVelocimetro =
  ({ vel }: Lugares): Pintura =>
  (g, W, H) => {
    const m = velocimetro(W, H, emMilhas(), vel);
    faceDial(g, m.X, m.Y, m.R, m);
  };

const partesVivas =
  ({ vel, tela }: Lugares): PinturaViva =>
  (g, X, Y, W, H, d) => {
    // Read once for the whole call, so needle, range and unit labels agree.
    const mph = emMilhas();
    const m = velocimetro(W, H, mph, vel);
    // The value has to suit the scale chosen above: marks in km/h, the reading itself in mph.
    // Passing the raw speed to the km/h scale would drive the needle past its 16 marks.
    ponteiroDial(g, X + m.X, Y + m.Y, m.R, m, mph ? HUDV.vel : _idxVarsa(HUDV.vel));
    const s = tela(W, H);
    // The screen's rectangle starts from the cluster's corner, so a copy is shifted to where the
    // cluster is drawn.
    computador(g, { ...s, x: X + s.x, y: Y + s.y }, d);
  };

// ── the style ──

const PEQUENO = {
  a0: 150,
  a1: 390,
  face: "#060607",
  aro: ANEL,
  aroL: 1,
  ...PONTEIRO,
} satisfies Partial<Mostrador>;

/** Four lamps inside a big dial: two high up, two beside the hub. */
const luzesNoDial = (x: number, [a, b, c, d]: readonly LuzDoQuadro[0][]): LuzDoQuadro[] => {
  // Offsets are parts of the dial's radius, which is a share of the height, so those along x are
  // divided by the aspect. At x = 0.2 the upper pair lands near 0.173 and 0.227, at 0.371 of the
  // height.
  const r = R_GRANDE;
  const alto = 0.5 - 0.3 * r;
  return [
    [a, x - (0.17 * r) / ASP, alto],
    [b, x + (0.17 * r) / ASP, alto],
    [c, x - (0.3 * r) / ASP, 0.5],
    [d, x + (0.3 * r) / ASP, 0.5],
  ];
};

const NA_CAIXA: Lugares = { vel: { x: X_VEL, y: 0.5, r: R_GRANDE }, tela: _telaVarsa };

/**
 * With H = 300 the radius is 129: a black disc of 136 and a chrome ring from 130 to 134 on it,
 * which leaves a dark rim outside the ring.
 */
function pocos(g: Contexto, W: number, H: number): void {
  const R = round(R_GRANDE * H);
  for (const x of [X_GIROS, X_VEL]) {
    pxDisco(g, round(x * W), round(0.5 * H), R + 7, "#060607");
    _anelCromo(g, round(x * W), round(0.5 * H), R + 1, R + 5);
  }
}

function caixaDaTela(g: Contexto, W: number, H: number): void {
  // Larger than the screen by 0.045 heights at each side and 0.05 at top and bottom, about the
  // same middle. Resize both together to keep the border even.
  const [x, y, w, h] = [0.5 * W - 0.29 * H, 0.1 * H, 0.58 * H, 0.8 * H];
  camadas(g, x, y, w, h, "ret", { r: 6 }, [
    [0, "#09090a"],
    [1, "#3b3c41"],
  ]);
  camadas(g, x, y, w, h, "ret", { r: 5 }, [[3, "#26272b"]]);
  bloco(g, "#5a5c62", x + 6, y, w - 12, 1);
  const s = _telaVarsa(W, H);
  // One pixel more on each side than the screen painted next, which leaves a black outline.
  bloco(g, "#000", s.x - 1, s.y - 1, s.w + 2, s.h + 2);
  bloco(g, "#05060a", s.x, s.y, s.w, s.h);
}

/** Sports car of the nineties: two deep wells in chrome, a computer between them. */
export const varsa: QuadroEstilo = {
  asp: ASP,
  comMarcha: true,
  caixa(g, W, H) {
    const o = { r: 16, cur: 0.1 };
    // The same outline and options serve the layers, the relief and the frame. Wells and screen
    // housing come after them all, since the textured shell would cover them.
    camadas(g, 0, 0, W, H, "arco", o, [
      [0, CONTORNO],
      [1, "#2c2d31"],
      [3, "#18191c"],
    ]);
    bloco(g, "#34363b", 0.3 * W, 2, 0.4 * W, 1);
    molda(g, W, H, chapa(0, 0, W, H, "arco", o, 3), "#18191c", { textura: plastico });
    moldura(g, W, H, "arco", o, [3, 9], "#2c2d31");
    pocos(g, W, H);
    caixaDaTela(g, W, H);
  },
  fundo: faceDoVelocimetro(NA_CAIXA),
  dials: [
    {
      v: "rpm",
      x: X_GIROS,
      y: 0.5,
      r: R_GRANDE,
      max: 8000,
      passo: 1000,
      sub: 250,
      med: 500,
      div: 1000,
      a0: 144,
      a1: 400,
      face: "#08090b",
      num: CLARO,
      tk: CLARO,
      tk2: CINZA,
      verm: "arco",
      corVerm: "#ff6a1a",
      ...PONTEIRO,
      textos: [["X1000", 0, 0.15, CINZA]],
    },
    temperatura([X_GIROS, 0.745, 0.125], {
      ...PEQUENO,
      zonas: [[115, 130, "#ff3a2a", "tick"]],
      textos: [["90", 0, 0.62, IMPRESSO]],
    }),
    combustivel([X_VEL, 0.745, 0.125], {
      ...PEQUENO,
      zonas: [[0, 0.15, "#ff8a1a", "tick"]],
      textos: [["1/2", 0, 0.62, IMPRESSO]],
    }),
  ],
  luzes: [
    ...luzesNoDial(X_GIROS, ["oleo", "freio", "bat", "motor"]),
    ...luzesNoDial(X_VEL, ["cinto", "freio", "farol", "temp"]),
  ],
  extra: (g, W, H) => impressos(g, W, H, _telaVarsa(W, H), 0.075),
  dinamico: partesVivas(NA_CAIXA),
};

// ── on its plate ──

const NA_PLACA: Lugares = {
  vel: { x: 0.7719, y: 0.5079, r: 0.346 },
  // Centred by taking off half the width, 0.205 of 0.41 heights. It is smaller than the screen of
  // the drawn case.
  tela: (W, H) => ({
    x: round(W / 2 - 0.205 * H),
    y: round(0.215 * H),
    w: round(0.41 * H),
    h: round(0.55 * H),
  }),
};

/**
 * Entries carry no names and follow the order of the lists in varsa: rev counter, temperature,
 * fuel, then the eight lamps. The speedometer is in neither dial list, as fundo and dinamico paint
 * it.
 */
export const placaVarsa: Placa = {
  asp: 2.364,
  dials: [
    [0.2263, 0.5079, 0.346],
    [0.2263, 0.7064, 0.09, { sub: 40 }],
    [0.7719, 0.7064, 0.09, { sub: 0.5 }],
  ],
  luzes: [
    [0.2014, 0.4041],
    [0.2512, 0.4041],
    [0.1824, 0.5079],
    [0.2702, 0.5079],
    [0.747, 0.4041],
    [0.7968, 0.4041],
    [0.728, 0.5079],
    [0.8158, 0.5079],
  ],
  fundo: faceDoVelocimetro(NA_PLACA),
  // The drawn case paints its screen in caixaDaTela; here extra does it, and has to do so before
  // the print that lies on it.
  extra(g, W, H) {
    const s = NA_PLACA.tela(W, H);
    bloco(g, "#000", s.x - 1, s.y - 1, s.w + 2, s.h + 2);
    bloco(g, "#05060a", s.x, s.y, s.w, s.h);
    impressos(g, W, H, s, 0.1);
  },
  dinamico: partesVivas(NA_PLACA),
};
