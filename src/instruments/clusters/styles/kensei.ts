/*
 * Paints a cluster whose parts split into printed ones and live ones. Two factories take a set of
 * heights and return the painters, so the same code serves the drawn case and the plate. The live
 * painter lights only what is on and expects the dark bars and the dark word already beneath it.
 * Both go through the same helpers for the arc and the word's position, which keeps lit exactly
 * over dark.
 */
import { OPC, type Contexto } from "../../../platform";
import { clamp } from "../../../core";
import { comandoBravo, icone, pxDisco, pxLarg, pxLinha, pxText } from "../../../shell";
import { odometro } from "../../cluster-displays";
import { combDe, tempDe } from "../../cluster-reading";
import type {
  DialNoQuadro,
  LuzDoQuadro,
  Mostrador,
  Placa,
  PinturaExtra,
  PinturaViva,
  QuadroEstilo,
} from "../../cluster-record";
import { largSeg, seg7px } from "../../seven-segments";
import { _poliQ, bloco, CONTORNO, camadas, type Ponto } from "../case-shapes";
import { janelaOdo } from "../odometer-window";

const { asin, cos, max, round, sin, sqrt } = Math;

const ASP = 2.3;
const R_GIROS = 0.29;

const ACESO = "#ff3a2a";
const APAGADO = "#3a0906";
const QUENTE = "#ffd23a";
const TEMP_QUENTE = 112;

const celula = (H: number): number => max(1, round(H / 100));
const escala = (H: number): number => (H >= 160 ? 2 : 1);

// ── case: a visor over a body with two wings ──

function visor(g: Contexto, H: number): void {
  // Centred without W: 0.46 plus half of 1.38 is 1.15, half of the aspect 2.3. A new aspect needs
  // new numbers here.
  const [x, w, h] = [round(0.46 * H), round(1.38 * H), round(0.33 * H)];
  camadas(g, x, 0, w, h, "arco", { r: 7, cur: 0.32 }, [
    [0, CONTORNO],
    [1, "#25262b"],
    [3, "#0a0203"],
  ]);
  bloco(g, "#3c3d43", x + round(0.35 * H), 1, w - round(0.7 * H), 1);
}

/** Widens from top to bottom; the last rows are rounded off. */
function corpo(g: Contexto, W: number, H: number): void {
  const y0 = round(0.38 * H);
  const hb = H - y0;
  const CANTO = 9;
  for (const [k, cor] of [
    [0, CONTORNO],
    [1, "#1f2025"],
    [3, "#0c0d10"],
  ] as const) {
    for (let yy = k; yy < hb - k; yy++) {
      // Positive only in the last CANTO rows, where the circle formula adds to the inset; it stays
      // below CANTO, so the root is never of a negative number.
      const f = yy - (hb - k - CANTO);
      // The side inset shrinks towards the bottom. With H 200 it starts at 28 and is 14 halfway
      // down; k narrows each inner layer.
      const recuo = round(0.14 * H) * (1 - yy / hb) + k + (f > 0 ? CANTO - sqrt(CANTO * CANTO - f * f) : 0);
      bloco(g, cor, recuo, y0 + yy, W - 2 * recuo, 1);
    }
  }
}

/**
 * In heights from the nearer side; the right wing mirrors x. The points start and end on the inner
 * side, because the outline skips the closing edge.
 */
const ASA: readonly Ponto[] = [
  [0.78, 0.47],
  [0.17, 0.56],
  [0.11, 0.93],
  [0.78, 0.93],
];

function asas(g: Contexto, W: number, H: number): void {
  for (const direita of [false, true]) {
    const pts = ASA.map(([x, y]): Ponto => [direita ? W - x * H : x * H, y * H]);
    _poliQ(g, pts, "#111216");
    // The inner side stays open.
    for (let i = 0; i < 3; i++) pxLinha(g, ...pts[i], ...pts[i + 1], "#8f9299");
  }
}

// ── arc bar graphs left and right of the digits ──

const SEGMENTOS = 8;
const RAIO = 1.6;
const MEIA_FAIXA = 0.034;
/** Angles from the upright of the outer and of the inner end. */
const T0 = asin(0.6 / RAIO);
/**
 * The bars end 0.6 and 0.24 heights from the centre line, which at this radius makes angles of
 * about 22 and 9 degrees.
 */
const T1 = asin(0.24 / RAIO);

const anguloDoArco = (parte: number, lado: number): number => (T0 + (T1 - T0) * parte) * lado;

/** One bar, left (-1) or right (1), lit from its outer end up to the share f; without a colour all of it is dark. */
export function _arcoKensei(
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  lado: number,
  f: number,
  aceso?: string,
): void {
  // The arc's centre lies below the case, 1.75 heights down, so its crown would be at 0.15.
  const [cx, cy] = [X + W / 2, Y + 1.75 * H];
  // A share of 0.5 lights 4 of 8 segments; below one sixteenth none is lit.
  const acesos = aceso ? round(clamp(f, 0, 1) * SEGMENTOS) : SEGMENTOS;
  const w = max(2, round(H / 55));
  for (let i = 0; i < acesos; i++) {
    const t = anguloDoArco((i + 0.5) / SEGMENTOS, lado);
    const [r0, r1] = [RAIO - MEIA_FAIXA, RAIO + MEIA_FAIXA].map((r) => r * H);
    pxLinha(g, cx + sin(t) * r0, cy - cos(t) * r0, cx + sin(t) * r1, cy - cos(t) * r1, aceso ?? APAGADO, w);
  }
}

/** White dots outside a bar: empty, half, full. */
function pontos(g: Contexto, W: number, H: number, sobe: number, lado: number): void {
  const r = (RAIO + MEIA_FAIXA) * H + 3;
  // Centres of the first and last segment, and the middle of the arc between them.
  for (const parte of [0.5 / SEGMENTOS, 0.5, 7.5 / SEGMENTOS]) {
    const t = anguloDoArco(parte, lado);
    bloco(g, "#f2f2f2", round(W / 2 + sin(t) * r) - 1, round(1.75 * H - sobe - cos(t) * r) - 1, 2, 2);
  }
}

// ── everything around the tachometer ──

/** What sits elsewhere in the case than on the plate, shares of the height. */
interface Alturas {
  /** How much higher the bars stand. */
  sobe: number;
  icones: number;
  unidade: number;
  /** Top and height of the speed's digits. */
  vel: readonly [topo: number, alto: number];
}

/**
 * Serves the dark and the lit word, so that they coincide. With H 200 it is the dial's Y plus 17
 * minus 5.
 */
const yBravo = (H: number, { Y }: DialNoQuadro): number => Y + round(0.087 * H) - round(2.5 * escala(H));

const impressos =
  ({ sobe, icones, unidade }: Alturas): PinturaExtra =>
  (g, W, H, [giros]) => {
    const u = (v: number): number => round(v * H);
    const q = celula(H);
    const { X: cx, Y: cy, R } = giros;
    pxDisco(g, cx, cy, round(0.44 * R), "#bc131d");
    pxDisco(g, cx, cy, round(0.28 * R), "#d21a24");
    pxText(g, "BRAVO", cx, yBravo(H, giros), "#6a0d12", escala(H), "center");
    janelaOdo(
      g,
      { cx, cy: cy + u(0.232), w: u(0.3), h: max(9, u(0.075)), aro: "#000", aroL: 1, fundo: "#1a0303", cor: ACESO },
      odometro("kensei").slice(1),
    );
    for (const lado of [-1, 1]) {
      _arcoKensei(g, 0, -u(sobe), W, H, lado, 1);
      pontos(g, W, H, u(sobe), lado);
      const x = W / 2 + lado * 0.37 * H - 3.5 * q;
      icone(g, lado < 0 ? "comb" : "temp", x, u(icones), q, "#9a1c16");
    }
    pxText(g, OPC.unidade === "mph" ? "MPH" : "KM/H", W / 2, u(unidade), "#b81c18", 1, "center");
  };

function bravoAceso(g: Contexto, cx: number, y: number, e: number): void {
  const w = pxLarg("BRAVO", e) + 6 * e;
  // Adds light to what is beneath; the normal mode must be back before the word and anything later
  // is painted.
  g.globalCompositeOperation = "lighter";
  bloco(g, "rgba(255,190,40,.16)", cx - w / 2, y - 2 * e, w, 9 * e);
  g.globalCompositeOperation = "source-over";
  pxText(g, "BRAVO", cx, y, "#fff0a0", e, "center");
}

const partesVivas =
  ({ sobe, vel: [topo, alto] }: Alturas): PinturaViva =>
  (g, X, Y, W, H, d, B) => {
    const u = (v: number): number => round(v * H);
    // Always three places, so the digits do not wander: 7 becomes two blanks and a 7, and speeds
    // over 999 show 999.
    const digitos = String(round(clamp(d.vel, 0, 999))).padStart(3);
    const h = u(alto);
    seg7px(g, round(X + (W - largSeg(digitos, h)) / 2), Y + u(topo), digitos, "#ff2a22", "#2c0706", h);

    const temp = tempDe(d);
    const y = Y - u(sobe);
    _arcoKensei(g, X, y, W, H, -1, combDe(d), ACESO);
    // Empty at 50 and full at 125: at 90 the share is 0.53 and four segments light. The colour
    // changes only above 112.
    _arcoKensei(g, X, y, W, H, 1, (temp - 50) / 75, temp > TEMP_QUENTE ? QUENTE : ACESO);

    const giros = B.dials[0];
    if (comandoBravo(d)) bravoAceso(g, X + giros.X, Y + yBravo(H, giros), escala(H));
  };

const NA_CAIXA: Alturas = { sobe: 0, icones: 0.27, unidade: 0.255, vel: [0.04, 0.19] };
/**
 * Bars, symbols and unit sit about 0.045 higher than in the drawn case, and the digits are
 * smaller.
 */
const NA_PLACA: Alturas = { sobe: 0.045, icones: 0.225, unidade: 0.211, vel: [0.05, 0.15] };

const FACE = {
  a0: 170,
  a1: 392,
  face: "#000",
  face2: [0.55, "#9c0e18"],
  face3: [0.55, "#ff4a3a"],
  ptr: "#fff4ee",
} satisfies Partial<Mostrador>;

/** x in heights. */
const luz = (nome: LuzDoQuadro[0], x: number, y: number): LuzDoQuadro => [nome, x / ASP, y];

/** Two storeys of a Japanese sports car: digital speed above, one big tachometer below. */
export const kensei: QuadroEstilo = {
  asp: ASP,
  caixa(g, W, H) {
    visor(g, H);
    corpo(g, W, H);
    asas(g, W, H);
  },
  dials: [
    {
      v: "rpm",
      x: 0.5,
      y: 0.685,
      r: R_GIROS,
      max: 9000,
      passo: 1000,
      sub: 500,
      div: 1000,
      ...FACE,
      verm: "arco",
      corVerm: "#ff2a1a",
    },
  ],
  luzes: [
    luz("setaE", 0.62, 0.58),
    luz("farol", 0.38, 0.64),
    luz("bat", 0.3, 0.85),
    luz("oleo", 0.46, 0.85),
    luz("motor", 0.62, 0.85),
    luz("setaD", 1.68, 0.58),
    luz("freio", 1.68, 0.85),
    luz("temp", 1.84, 0.85),
    luz("cinto", 2, 0.85),
  ],
  shift: { x: 0.84, y: 0.62, w: 0.15, h: 0.1 },
  extra: impressos(NA_CAIXA),
  dinamico: partesVivas(NA_CAIXA),
};

/**
 * Left lamps keep their distance from the left edge in heights, right ones from the right edge:
 * 0.294 of 2.11 is again 0.62. Dial, lamps and shift field lie about 0.065 higher than in the
 * drawn case.
 */
export const placaKensei: Placa = {
  asp: 2.11,
  dials: [[0.498, 0.6197, 0.2983]],
  luzes: {
    setaE: [0.294, 0.515],
    farol: [0.18, 0.575],
    bat: [0.142, 0.785],
    oleo: [0.218, 0.785],
    motor: [0.294, 0.785],
    setaD: [0.706, 0.515],
    freio: [0.706, 0.785],
    temp: [0.782, 0.785],
    cinto: [0.858, 0.785],
  },
  shift: { x: 0.826, y: 0.555, w: 0.164, h: 0.1 },
  extra: impressos(NA_PLACA),
  dinamico: partesVivas(NA_PLACA),
};
