import { arredonda } from "../../core";
import { hexRgb } from "../../platform";
import { hx2, misCor } from "./colours";

type Rgb = readonly [number, number, number];

interface Luzes {
  /** Eight bands of the sky from the top down, its horizon, and the haze that far things fade into. */
  ceu: readonly string[];
  horiz: string;
  nevoa: string;
  /** Ambient light, floodlight and sodium street light. */
  amb: Rgb;
  lit: Rgb;
  sod: Rgb;
  /** Amount of stars, 0..1. */
  estrelas: number;
  astro: "sol" | "lua" | "poente" | null;
  /** Heat shimmer over the track. */
  calor: number;
}

interface LuzesDoPeriodo extends Luzes {
  /** Artificial light, 0..1. */
  luz: number;
}

export const CEN_PAL: Readonly<Record<string, LuzesDoPeriodo>> = {
  dia: {
    ceu: ["#2b62c2", "#3470cc", "#3f7ed5", "#4d8cdc", "#5e9be2", "#73abe7", "#8cbcec", "#a9cfef"],
    horiz: "#c8e0ee",
    nevoa: "#a9c8e2",
    amb: [255, 252, 246],
    lit: [255, 252, 246],
    sod: [255, 250, 240],
    luz: 0,
    estrelas: 0,
    astro: "sol",
    calor: 1,
  },
  anoitecer: {
    ceu: ["#141c48", "#1d2453", "#2a2a5e", "#3e2e68", "#5b336d", "#80396e", "#a9486a", "#d2685e"],
    horiz: "#ef9658",
    nevoa: "#8a526c",
    amb: [156, 118, 148],
    lit: [232, 206, 180],
    sod: [242, 174, 114],
    luz: 0.85,
    estrelas: 0.3,
    astro: "poente",
    calor: 0.7,
  },
  noite: {
    ceu: ["#04051a", "#070922", "#0a0d2b", "#0e1134", "#13163e", "#1b1b48", "#272250", "#352a58"],
    horiz: "#48325f",
    nevoa: "#2c2850",
    amb: [66, 74, 122],
    lit: [214, 206, 184],
    sod: [236, 162, 96],
    luz: 1,
    estrelas: 1,
    astro: "lua",
    calor: 0.45,
  },
};

/** What rain changes; the lamps stay as they are. */
export const CEN_CHUVA: Readonly<Record<string, Luzes>> = {
  dia: {
    ceu: ["#4c5664", "#535d6b", "#5b6573", "#646e7b", "#6e7884", "#79828d", "#848c96", "#8e959e"],
    horiz: "#9aa1a9",
    nevoa: "#8c949e",
    amb: [176, 184, 196],
    lit: [190, 196, 206],
    sod: [200, 196, 190],
    estrelas: 0,
    astro: null,
    calor: 0.1,
  },
  anoitecer: {
    ceu: ["#0d1021", "#131628", "#1a1b30", "#222039", "#2b2541", "#352948", "#402e4d", "#4b3351"],
    horiz: "#5a3a56",
    nevoa: "#3e3349",
    amb: [100, 88, 116],
    lit: [200, 182, 166],
    sod: [222, 160, 106],
    estrelas: 0,
    astro: null,
    calor: 0.15,
  },
  noite: {
    ceu: ["#06070e", "#090b13", "#0c0f18", "#10131e", "#141724", "#191c2a", "#1f2131", "#25273a"],
    horiz: "#2f3043",
    nevoa: "#272a3b",
    amb: [54, 60, 88],
    lit: [178, 174, 162],
    sod: [212, 152, 98],
    estrelas: 0,
    astro: null,
    calor: 0.1,
  },
};

/** 0 ambient, 1 floodlight, 2 sodium, 3 half sodium. */
export type ModoDeLuz = 0 | 1 | 2 | 3;

export interface PaletaCena extends LuzesDoPeriodo {
  periodo: string;
  chuva: boolean;
  sodM: Rgb;
  /** The colour under one of the four lights. */
  c(hex: string, modo?: ModoDeLuz): string;
  /** Lamps are on: dusk counts. */
  ehNoite: boolean;
}

/** The table's row of a period; any other text reads as night. */
const doPeriodo = (periodo: string): LuzesDoPeriodo =>
  Object.hasOwn(CEN_PAL, periodo) ? CEN_PAL[periodo] : CEN_PAL["noite"];

/** The air of a place colours its sky, more and more towards the horizon; rain washes most of it out. */
function comAr(luzes: LuzesDoPeriodo, ar: string, forca: number): LuzesDoPeriodo {
  const { ceu, horiz, nevoa } = luzes;
  return {
    ...luzes,
    ceu: ceu.map((cor, i) => misCor(cor, ar, forca * (0.04 + 0.56 * (i / (ceu.length - 1)) ** 2.4))),
    horiz: misCor(horiz, ar, 0.7 * forca),
    nevoa: misCor(nevoa, ar, 0.4 * forca),
  };
}

/** The lights of a period. `ar` is the air of the venue, by period. */
export function paletaCen(periodo: string, chuva: boolean, ar: Readonly<Record<string, string>> = {}): PaletaCena {
  const molhada = chuva && Object.hasOwn(CEN_CHUVA, periodo) ? CEN_CHUVA[periodo] : null;
  let luzes: LuzesDoPeriodo = { ...doPeriodo(periodo), ...molhada };
  if (Object.hasOwn(ar, periodo)) luzes = comAr(luzes, ar[periodo], molhada ? 0.35 : 1);
  const { amb, lit, sod } = luzes;
  const sodM: Rgb = [0, 1, 2].map((i) => arredonda((amb[i] + sod[i]) / 2)) as unknown as Rgb;
  const doModo = [amb, lit, sod, sodM];
  const feitas = doModo.map(() => new Map<string, string>());

  return {
    ...luzes,
    periodo,
    chuva,
    sodM,
    ehNoite: luzes.luz > 0,
    c(hex, modo = 0) {
      const m = doModo[modo] ? modo : 0;
      let cor = feitas[m].get(hex);
      if (!cor) {
        const luz = doModo[m];
        cor =
          "#" +
          hexRgb(hex)
            .map((v, i) => hx2((v * luz[i]) / 255))
            .join("");
        feitas[m].set(hex, cor);
      }
      return cor;
    },
  };
}

/** Lit windows, used as they are; the two warmest tones are twice as likely. */
export const CEN_JANELAS: readonly string[] = [
  "#ffd27a",
  "#ffe7a8",
  "#ffc864",
  "#fff2d0",
  "#ffb36b",
  "#9fd4ff",
  "#ffd27a",
  "#ffe7a8",
];

/** What a palette changes in a sprite's picture. */
export const chaveDaLuz = (Pal: PaletaCena): string => `${Pal.periodo}|${Pal.chuva}`;
