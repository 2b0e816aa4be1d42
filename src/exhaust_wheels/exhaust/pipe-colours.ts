type Rgb = readonly [r: number, g: number, b: number];

/** Metal of a pipe: highlight to dark, and its lip in the light and away from it. */
export interface TonsDoCano {
  hi: Rgb;
  cl: Rgb;
  md: Rgb;
  es: Rgb;
  aro: Rgb;
  aroE: Rgb;
}

export const CORES_CANO: Record<"cromo" | "queimado", TonsDoCano> = {
  cromo: {
    hi: [250, 251, 253],
    cl: [208, 214, 222],
    md: [142, 149, 162],
    es: [80, 84, 96],
    aro: [240, 243, 248],
    aroE: [152, 158, 170],
  },
  queimado: {
    hi: [236, 234, 228],
    cl: [180, 180, 182],
    md: [116, 116, 126],
    es: [60, 58, 72],
    aro: [228, 226, 220],
    aroE: [128, 128, 134],
  },
};

/** What heat does to the metal, in three bands from the base to the mouth: colour and how much of it. */
export const CALOR_CANO: Record<"cromo" | "queimado", readonly (readonly [cor: Rgb, peso: number])[]> = {
  queimado: [
    [[118, 104, 150], 0.24],
    [[196, 150, 86], 0.26],
    [[222, 200, 140], 0.12],
  ],
  cromo: [
    [[150, 120, 190], 0.1],
    [[214, 184, 120], 0.08],
    [[214, 184, 120], 0.04],
  ],
};

export const COR_CONTORNO: Rgb = [14, 13, 18];
export const COR_FURO: Rgb = [9, 8, 12];
/** Trim ring of a bumper pipe, plate and bolts of a fender pipe, ring and nuts of a stack on the bonnet. */
export const COR_FLANGE: { clara: Rgb; escura: Rgb } = { clara: [196, 200, 208], escura: [88, 91, 102] };
export const COR_PLACA: { luz: Rgb; base: Rgb; sombra: Rgb } = {
  luz: [104, 104, 116],
  base: [46, 46, 54],
  sombra: [30, 30, 36],
};
export const COR_PARAFUSO: { clara: Rgb; escura: Rgb } = { clara: [188, 190, 198], escura: [110, 112, 122] };
export const COR_ANEL: { base: Rgb; luz: Rgb } = { base: [28, 28, 33], luz: [70, 70, 80] };
export const COR_PORCA: { clara: Rgb; escura: Rgb } = { clara: [214, 58, 66], escura: [128, 24, 34] };

/** Zoomies: tube from light to dark, the mouth from inside to its lip, and the tints of its heat. */
export const ZOOMIE_TUBO: readonly Rgb[] = [
  [246, 240, 228],
  [214, 206, 190],
  [168, 160, 146],
  [112, 106, 98],
  [66, 62, 60],
];
export const ZOOMIE_BOCA: { dentro: Rgb; parede: Rgb; labio: Rgb } = {
  dentro: [16, 10, 8],
  parede: [44, 28, 20],
  labio: [236, 230, 216],
};
export const ZOOMIE_CALOR: { violeta: Rgb; bronze: Rgb } = { violeta: [92, 86, 176], bronze: [200, 150, 80] };

export const mistura = (a: Rgb, b: Rgb, k: number): Rgb => [
  Math.round(a[0] + (b[0] - a[0]) * k),
  Math.round(a[1] + (b[1] - a[1]) * k),
  Math.round(a[2] + (b[2] - a[2]) * k),
];

export type { Rgb };
