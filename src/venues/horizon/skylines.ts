import type { Contexto } from "../../platform";
import {
  pincelCen,
  realce,
  sombra,
  rngCen,
  sorteia,
  claCor,
  escCor,
  misCor,
  CEN_JANELAS,
  type PaletaCena,
  retCen,
} from "../../shell";
import { camadaCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";

const P = 1024;

/** The grid of windows on a front, px. */
export interface OpcoesJanelas {
  /** Window width, pitch across and down, margin at the sides. */
  jw?: number;
  sx?: number;
  sy?: number;
  mar?: number;
  /** Share of lit windows at full night. */
  acesas?: number;
}

export interface OpcoesPredios extends OpcoesJanelas {
  wMin: number;
  wMax: number;
  hMin: number;
  hMax: number;
  /** The larger, the rarer the tall ones. */
  exp?: number;
  /** Random gap behind a building. */
  gap?: number;
  cores: readonly string[];
  /** Window glass by day. */
  vidro?: string;
}

/** A front with windows: its box, and the seed that says which of them are lit. */
export type Predio = readonly [x: number, y: number, w: number, h: number, semente: number];

/** Calls `linha` for every row of windows with the x of each of them. */
function janelasDe(
  [x, y, w]: Predio,
  h: number,
  { jw = 1, sx = 3, sy = 3, mar = 2 }: OpcoesJanelas,
  linha: (yy: number, xs: number[]) => void,
): void {
  const xs: number[] = [];
  for (let xx = x + mar; xx + jw <= x + w - mar; xx += sx) xs.push(xx);
  for (let yy = y + 3; yy < h - 3; yy += sy) linha(yy, xs);
}

/** Water tank, antenna, lift house or nothing. */
function telhado(g: Contexto, Pal: PaletaCena, r: () => number, x: number, y: number, w: number, cor: string): void {
  const { c, ret } = pincelCen(g, Pal);
  const tp = r();
  if (tp < 0.3 && w > 8) {
    ret(c("#5a8ac0"), x + 2, y - 3, 4, 3);
    ret(c("#7aaad8"), x + 2, y - 3, 4, 1);
  } else if (tp < 0.5) {
    ret(c("#3a3a44"), x + Math.floor(w / 2), y - 6 - Math.floor(r() * 8), 1, 14);
  } else if (tp < 0.62 && w > 10) {
    ret(escCor(cor, 0.15), x + 2, y - 4, w - 4, 4);
  }
}

/** A row of buildings on the bottom edge of a layer; `lista` and `luzes` are filled when given. */
export function prediosCen(
  g: Contexto,
  Pal: PaletaCena,
  P: number,
  h: number,
  r: () => number,
  op: OpcoesPredios,
  lista: Predio[] | null,
  luzes: LuzCena[] | null,
): void {
  const { wMin, wMax, hMin, hMax, exp = 1.5, gap = 3, cores, vidro = "#8fb0cc", jw = 1 } = op;
  const { c, ret } = pincelCen(g, Pal);
  for (let x = Math.floor(r() * 8); x < P; ) {
    const w = wMin + Math.floor(r() * (wMax - wMin));
    const H = hMin + Math.floor(r() ** exp * (hMax - hMin));
    const cor = c(sorteia(r, cores));
    const y = h - H;
    const lado = Math.max(1, Math.round(0.18 * w));
    ret(cor, x, y, w, H);
    ret(escCor(cor, 0.28), x + w - lado, y, lado, H);
    ret(claCor(cor, 0.14), x, y, w - 1, 1);
    telhado(g, Pal, r, x, y, w, cor);
    if (H > 0.72 * hMax) {
      const fase = r() * 6.28;
      ret(c("#3a3a44"), x + Math.floor(w / 2), y - 2, 1, 2);
      luzes?.push({ x: x + Math.floor(w / 2), y: y - 3, tipo: "pisca", cor: "#ff3020", r: 4, fase });
    }
    if (!Pal.ehNoite) {
      const janela = c(vidro);
      janelasDe([x, y, w, H, 0], h, op, (yy, xs) => {
        for (const xx of xs) if (r() < 0.8) ret(janela, xx, yy, jw, 1);
      });
    }
    const semente = Math.floor(r() * 1e9);
    lista?.push([x, y, w, H, semente]);
    x += w + Math.floor(r() * gap);
  }
}

/** Windows of people who are still up; they shine through the haze, which `nev` mixes into them. */
export function janelasAcesasCen(
  g: Contexto,
  Pal: PaletaCena,
  lista: readonly Predio[],
  op: OpcoesJanelas,
  h: number,
  nev = 0,
): void {
  if (!Pal.ehNoite) return;
  const { jw = 1, acesas = 0.3 } = op;
  const chance = acesas * Pal.luz;
  const cores = CEN_JANELAS.map((cor) => misCor(cor, Pal.nevoa, nev));
  for (const predio of lista) {
    const r = rngCen(predio[4]);
    const porAndar = r() < 0.2;
    janelasDe(predio, h, op, (yy, xs) => {
      const inteiro = porAndar && r() < 0.5;
      for (const xx of xs) if (inteiro || r() < chance) retCen(g, sorteia(r, cores), xx, yy, jw, 1);
    });
  }
}

export interface OpcoesCidade extends OpcoesPredios {
  h: number;
  /** Haze at the top and at the bottom. */
  nev: readonly [number, number];
}

/** The far city. */
export function cidadeCen(Pal: PaletaCena, seed: number, op: OpcoesCidade): PinturaEmPartes {
  const { h, nev } = op;
  const lista: Predio[] = [];
  return camadaCen(P, h, [
    { seed, pinta: (g, r, luzes) => prediosCen(g, Pal, P, h, r, op, luzes && lista, luzes) },
    { nevoa: [Pal.nevoa, ...nev] },
    { seed: seed + 3, pinta: (g) => janelasAcesasCen(g, Pal, lista, op, h, 0.45 * nev[0]) },
  ]);
}

const PREDINHOS: OpcoesPredios = {
  wMin: 22,
  wMax: 50,
  hMin: 34,
  hMax: 98,
  exp: 1.2,
  gap: 10,
  jw: 2,
  sx: 4,
  sy: 6,
  mar: 3,
  acesas: 0.32,
  cores: ["#c8bca8", "#b8a898", "#d8d0c0", "#a8b0b8", "#c8a890", "#e0c8a8", "#9aa4a8"],
};

/** Blocks of flats, near enough to count their floors. */
export function predinhosCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  const h = 108;
  const lista: Predio[] = [];
  const andares = (g: Contexto): void => {
    for (const [x, y, w] of lista) {
      for (let yy = y + 6; yy < h - 2; yy += 6) {
        retCen(g, sombra(0.25), x, yy, w, 1);
        retCen(g, realce(0.08), x + 1, yy - 1, w - 2, 1);
      }
    }
  };
  return camadaCen(P, h, [
    {
      seed,
      pinta(g, r, luzes) {
        prediosCen(g, Pal, P, h, r, PREDINHOS, luzes && lista, luzes);
        andares(g);
      },
    },
    { nevoa: [Pal.nevoa, 0.3, 0.42] },
    { seed: seed + 3, pinta: (g) => janelasAcesasCen(g, Pal, lista, PREDINHOS, h, 0.12) },
  ]);
}
