import { POSE_CARRO, poePOSE_CARRO } from "../car/drawn-car";
import { type Build, clamp } from "../../core";
import { type Contexto, K } from "../../platform";
import { quadroRoda, rodaSprite } from "../wheels/wheel-sprite";
import { pxLinha } from "../../shell";
import { arteDe } from "../art-records";
import { desenhaCarro } from "../car/car-drawer";
import { pxA } from "../drawing/primitives";

/** The car trailer, art pixels. It faces right: ramp on the left, coupler on the right. */
export const CARRETINHA = {
  /** Deck: length, top above the ground, depth of its beam. */
  prancha: 588,
  alt: 54,
  viga: 16,
  /** Both axles, from the deck's rear end. */
  eixos: [200, 322],
  raio: 36,
  /** Side rail above the deck, and width of the headboard. */
  grade: 24,
  frente: 22,
  /** Drawbar ahead of the deck, ramp behind it, jack ahead of it. */
  lanca: 150,
  rampa: 178,
  macaco: 96,
} as const;

export const CARRETINHA_COR = {
  traco: "#0e0e12",
  aco: "#2b2d34",
  luz: "#4b4e59",
  sombra: "#1b1c22",
  piso: "#5d606b",
  chapa: "#34363e",
  verm: "#b3261e",
  branco: "#d9d8d0",
  ambar: "#e59a1c",
} as const;

/** Height of the hitch ball above the ground, and how far it sits behind a car's rear point, art pixels. */
export const ENGATE_ALT = 50;
export const ENGATE_ATRAS = 11;

/** From the deck's front end to the coupler. */
const ATE_ENGATE = CARRETINHA.lanca + 6;

/** A car with its build. */
export interface CarroMontado {
  id: string;
  b: Build;
}

export interface OpcoesDaCarretinha {
  /** The car on the deck. */
  carga?: CarroMontado | null;
  /** 0 folded up, 1 down on the ground; default: by `aberta`. */
  rampa?: number;
  aberta?: boolean;
  /** Coupled to a car: the jack is raised. */
  engatada?: boolean;
  /** Wheel angle, rad. */
  giro?: number;
}

/** Where a drawn trailer ended up, scene units. */
export interface PontosCarretinha {
  engate: [x: number, y: number];
  /** Usable deck and its top. */
  prancha: [x0: number, x1: number, y: number];
  w: number;
  /** Wheels and load were there to be drawn. */
  pronto: boolean;
}

const { prancha, alt, viga, eixos, raio, grade, frente, lanca, rampa: RAMPA, macaco } = CARRETINHA;
const COR = CARRETINHA_COR;

/** Steel bar with its outline, lit from above. */
function peca(g: Contexto, x: number, y: number, w: number, h: number, cor: string = COR.aco): void {
  pxA(g, x - 1, y - 1, w + 2, h + 2, COR.traco);
  pxA(g, x, y, w, h, cor);
  pxA(g, x, y, w, 1, COR.luz);
  pxA(g, x, y + h - 1, w, 1, COR.sombra);
}

/** The usable deck of a trailer at X. */
const deck = (X: number): [x0: number, x1: number] => [X + 18, X + prancha - frente - 8];

/** Puts the load on the deck; a car that is too long stands against the headboard. */
function poeCarga(g: Contexto, X: number, yT: number, { id, b }: CarroMontado): boolean {
  const meta = arteDe(id, b);
  if (!meta) return false;
  const larg = meta.size[0] * K;
  const [p0, p1] = deck(X);
  const x = larg <= p1 - p0 ? p0 + (p1 - p0 - larg) / 2 : p1 - larg;
  // The lights drawn next belong to the car that tows.
  const pose = POSE_CARRO;
  const ok = !!desenhaCarro(g, id, b, x / K, yT / K, { estatico: true });
  poePOSE_CARRO(pose);
  return ok;
}

function pintaRampa(g: Contexto, X: number, yT: number, aberta: number): void {
  const a = (Math.PI / 2) * (1 - aberta) - Math.asin((alt - 3) / RAMPA) * aberta;
  const [cos, sen] = [Math.cos(a), Math.sin(a)];
  const [xp, yp] = [X - RAMPA * cos, yT + 2 - RAMPA * sen];
  pxLinha(g, X, yT + 2, xp, yp, COR.traco, 11);
  pxLinha(g, X, yT + 2, xp, yp, COR.chapa, 7);
  pxLinha(g, X, yT, xp, yp - 2, COR.luz);
  for (let d = 14; d < RAMPA - 6; d += 14) pxA(g, X - d * cos - 1, yT + 2 - d * sen - 1, 3, 3, COR.sombra);
}

function pintaLanca(g: Contexto, X: number, yT: number, Gy: number, engatada: boolean): void {
  peca(g, X + prancha - 2, yT + 3, lanca, 10);
  const xe = X + prancha + ATE_ENGATE;
  peca(g, xe - 12, Gy - ENGATE_ALT - 6, 22, 10, COR.chapa);
  pxA(g, xe - 6, Gy - ENGATE_ALT - 9, 8, 3, COR.traco);

  const xj = X + prancha + macaco;
  const pe = engatada ? Gy - 26 : Gy;
  peca(g, xj, yT - 26, 10, pe - 5 - (yT - 26));
  peca(g, xj - 8, pe - 5, 26, 4, COR.chapa);
  pxA(g, xj + 11, yT - 24, 9, 3, COR.traco);
  pxA(g, xj + 18, yT - 24, 3, 10, COR.traco);
}

function pintaPrancha(g: Contexto, X: number, yT: number): void {
  peca(g, X, yT, prancha, viga);
  pxA(g, X - 2, yT - 3, prancha + 4, 4, COR.traco);
  pxA(g, X - 1, yT - 2, prancha + 2, 2, COR.piso);
  peca(g, X + 20, yT - grade, prancha - frente - 30, 5);
  for (let px = X + 24; px < X + prancha - frente - 12; px += 76) peca(g, px, yT - 18, 5, 15);
  peca(g, X + prancha - frente - 4, yT - 42, frente, 39, COR.chapa);
}

function pintaSinais(g: Contexto, X: number, yT: number): void {
  for (const d of [34, 120, 400, 500]) {
    pxA(g, X + d, yT + 6, 14, 5, COR.verm);
    pxA(g, X + d + 14, yT + 6, 14, 5, COR.branco);
  }
  for (const d of [92, 470]) {
    pxA(g, X + d - 1, yT + 5, 6, 6, COR.traco);
    pxA(g, X + d, yT + 6, 4, 4, COR.ambar);
  }
  pxA(g, X + 1, yT + 3, 7, 10, COR.traco);
  pxA(g, X + 2, yT + 4, 5, 8, COR.verm);
}

/** The trailer rolls on plain steel wheels. */
function pintaRodas(g: Contexto, X: number, Gy: number, giro: number): boolean {
  const roda = arteDe("fernao")?.wheels[1];
  const folha = roda && rodaSprite("fernao", { ...roda, esc: raio / (roda.r * K), aro: 14, diam: 600 }, "aco", "rua");
  if (!folha) return false;
  const { c, D } = folha;
  for (const x of eixos) {
    g.drawImage(c, quadroRoda(folha, giro) * D, 0, D, D, X + x - D / 2, Gy - raio - D / 2, D, D);
  }
  return true;
}

/** One fender over both wheels. */
function pintaParaLama(g: Contexto, X: number, yT: number, Gy: number): void {
  const [a, b] = [X + eixos[0], X + eixos[1]];
  const yA = Gy - 2 * raio - 9;
  const yB = Gy - raio - 20;
  const pontos = [
    [a - 48, yB],
    [a - 28, yA],
    [b + 28, yA],
    [b + 48, yB],
  ];
  for (const [larg, cor, sobe] of [
    [9, COR.traco, 0],
    [5, COR.chapa, 0],
    [1, COR.luz, 2],
  ] as const) {
    for (let i = 1; i < pontos.length; i++) {
      const [[x0, y0], [x1, y1]] = [pontos[i - 1], pontos[i]];
      pxLinha(g, x0, y0 - sobe, x1, y1 - sobe, cor, larg);
    }
  }
  peca(g, (a + b) / 2 - 5, yA + 4, 10, yT - yA - 4, COR.chapa);
}

/** Draws the car trailer with its deck's rear end at `x` on the ground line `chaoY`. */
export function desenhaCarretinha(
  g: Contexto,
  x: number,
  chaoY: number,
  { carga, rampa, aberta, engatada = false, giro = 0 }: OpcoesDaCarretinha = {},
): PontosCarretinha {
  const X = Math.round(x * K);
  const Gy = Math.round(chaoY * K);
  const yT = Gy - alt;
  // The load first: the rails stand before its wheels.
  const comCarga = !carga || poeCarga(g, X, yT, carga);
  g.save();
  g.scale(1 / K, 1 / K);
  g.imageSmoothingEnabled = false;
  pintaRampa(g, X, yT, clamp(rampa ?? (aberta ? 1 : 0), 0, 1));
  pintaLanca(g, X, yT, Gy, engatada);
  pintaPrancha(g, X, yT);
  pintaSinais(g, X, yT);
  const comRodas = pintaRodas(g, X, Gy, giro);
  pintaParaLama(g, X, yT, Gy);
  g.restore();
  const [p0, p1] = deck(X);
  return {
    engate: [(X + prancha + ATE_ENGATE) / K, (Gy - ENGATE_ALT) / K],
    prancha: [p0 / K, p1 / K, yT / K],
    w: (prancha + lanca + 16) / K,
    pronto: comCarga && comRodas,
  };
}
