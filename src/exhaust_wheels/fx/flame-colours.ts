import { hexRgb } from "../../platform";

/** Four colours from the core outwards. */
type Camadas = readonly [string, string, string, string];

/** What a flame is painted with: a blue root, a bright body and a tip that goes out. */
export interface ZonasDaChama {
  /** Names the colours in the keys of painted flames. */
  k: string;
  /** Where the root ends and the tip begins, shares of the length. */
  fr: number;
  fp: number;
  /** The hottest part. */
  q: string;
  raiz: Camadas;
  corpo: Camadas;
  ponta: Camadas;
}

export const CHAMA_ZONAS = {
  gasolina: {
    k: "gas",
    fr: 0.27,
    fp: 0.7,
    q: "#fffdf0",
    raiz: ["#d2ecff", "#8cc4ff", "#4f92f2", "#2a58cf"],
    corpo: ["#fff4b8", "#ffdc5e", "#ffb22e", "#ff8420"],
    ponta: ["#ffa436", "#f06e1e", "#cc4418", "#962614"],
  },
  etanol: {
    k: "eta",
    fr: 0.5,
    fp: 0.78,
    q: "#fffdf4",
    raiz: ["#d8eeff", "#96c8ff", "#5a9cf6", "#3060d8"],
    corpo: ["#fff2c0", "#ffd670", "#ffac3c", "#f58426"],
    ponta: ["#ff9c3a", "#ec6e22", "#c8481a", "#943018"],
  },
  metanol: {
    k: "met",
    fr: 0.34,
    fp: 0.74,
    q: "#ffffff",
    raiz: ["#e6f4ff", "#c2e2ff", "#9ccdfa", "#78b4f0"],
    corpo: ["#f2f9ff", "#d0e8ff", "#a8d2ff", "#84bcf6"],
    ponta: ["#b8dcff", "#92c6fa", "#70a8e8", "#5488d0"],
  },
  nitrometano: {
    k: "nit",
    fr: 0.24,
    fp: 0.72,
    q: "#ffffff",
    raiz: ["#ffffff", "#f4fadc", "#e2efa8", "#c4d878"],
    corpo: ["#f8fcb4", "#ecf676", "#d6ea48", "#b4d034"],
    ponta: ["#d2e444", "#aac42e", "#84a426", "#5c761c"],
  },
  laranja: {
    k: "lar",
    fr: 0.2,
    fp: 0.68,
    q: "#fffdf0",
    raiz: ["#d2ecff", "#8cc4ff", "#4f92f2", "#2a58cf"],
    corpo: ["#fff0b0", "#ffd860", "#ffb43a", "#ff8a2a"],
    ponta: ["#ffa23a", "#f0742a", "#d2501a", "#9c2a16"],
  },
  miolo: {
    k: "mio",
    fr: 0.55,
    fp: 0.8,
    q: "#ffffff",
    raiz: ["#dcefff", "#a8d4ff", "#5ea6ff", "#3d72f2"],
    corpo: ["#fff2c0", "#ffd670", "#ffb24a", "#ff9a3a"],
    ponta: ["#ffa040", "#ee7426", "#d2501a", "#98301a"],
  },
  azul: {
    k: "azu",
    fr: 0.3,
    fp: 0.74,
    q: "#ffffff",
    raiz: ["#e4f0ff", "#b4d8ff", "#78b0ff", "#4a84ff"],
    corpo: ["#eef6ff", "#c4e2ff", "#80b8ff", "#4a84ff"],
    ponta: ["#80b8ff", "#4a84ff", "#3157e0", "#2a2f9e"],
  },
} as const satisfies Record<string, ZonasDaChama>;

export type NomePaleta = keyof typeof CHAMA_ZONAS;

/** A flame's colours, the colour of its light, and how solid it looks by day. */
export interface PaletaDaChama {
  brilho: string;
  dia: number;
  zonas: ZonasDaChama;
}

const paleta = (nome: NomePaleta, brilho: string, dia = 1): PaletaDaChama => ({
  brilho,
  dia,
  zonas: CHAMA_ZONAS[nome],
});

export const CHAMA_PALETAS: Readonly<Record<NomePaleta, PaletaDaChama>> = {
  laranja: paleta("laranja", "#ff8a2a"),
  miolo: paleta("miolo", "#ff8a2a"),
  azul: paleta("azul", "#4a84ff"),
  gasolina: paleta("gasolina", "#ff9a2a"),
  etanol: paleta("etanol", "#6aaeff"),
  metanol: paleta("metanol", "#9ccfff", 0.5),
  nitrometano: paleta("nitrometano", "#dcee52"),
};

const CHAMA_COMB: Readonly<Record<string, NomePaleta>> = {
  gas: "gasolina",
  gasolina: "gasolina",
  etanol: "etanol",
  metanol: "metanol",
  nitrometano: "nitrometano",
};

/** The colours that a fuel burns in. */
export const paletaDoCombustivel = (comb: string): PaletaDaChama =>
  CHAMA_PALETAS[Object.hasOwn(CHAMA_COMB, comb) ? CHAMA_COMB[comb] : "gasolina"];

/** The colours as a picture's pixels hold them, without alpha. */
export interface CoresDaChama {
  quente: number;
  raiz: readonly number[];
  corpo: readonly number[];
  ponta: readonly number[];
}

const numero = (cor: string): number => {
  const [r, g, b] = hexRgb(cor);
  return r | (g << 8) | (b << 16);
};

const NUMEROS = new WeakMap<ZonasDaChama, CoresDaChama>();

export function coresDaChama(z: ZonasDaChama): CoresDaChama {
  let cores = NUMEROS.get(z);
  if (!cores) {
    cores = {
      quente: numero(z.q),
      raiz: z.raiz.map(numero),
      corpo: z.corpo.map(numero),
      ponta: z.ponta.map(numero),
    };
    NUMEROS.set(z, cores);
  }
  return cores;
}
