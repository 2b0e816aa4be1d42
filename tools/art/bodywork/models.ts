export type BodyKind = "hatch" | "saloon" | "coupe" | "estate" | "pickup" | "rear-engined" | "funny-car" | "dragster";

/**
 * What the rest of the game fixes about a model. Wheelbase and tyre radius are in art pixels (1.2 to the centimetre):
 * physics and previews read them back from the manifest.
 */
export interface Model {
  id: string;
  year: number;
  kind: BodyKind;
  wheelbase: number;
  radius: number;
  frontRadius?: number;
  /** Pitch in degrees at which the tail touches the ground in a wheelie; absent: it follows from the rear overhang. */
  wheelie?: number;
  /** Front edge and middle row of the headlamp, where the game keeps a fixed light point. */
  lampAt?: readonly [number, number];
  /** Centre of the class sticker, where the game keeps a fixed place for it. */
  stickerAt?: readonly [number, number];
}

type Row = [string, number, BodyKind, number, number, Omit<Model, "id" | "year" | "kind" | "wheelbase" | "radius">?];

// id, year, kind, wheelbase, tyre radius
const ROWS: Row[] = [
  ["fernao", 1986, "hatch", 283, 34.5],
  ["fernao_sedan", 1987, "saloon", 283, 34.5],
  ["imperial_cupe", 1979, "coupe", 320, 37.7, { wheelie: 19.7, lampAt: [558, 92] }],
  ["imperial_rural", 1980, "estate", 320, 37.7, { wheelie: 12.1, lampAt: [554, 90], stickerAt: [227, 34] }],
  ["bravio", 1977, "coupe", 317, 38.6, { wheelie: 22.8, lampAt: [552, 88], stickerAt: [180, 42] }],
  ["fusca", 1978, "rear-engined", 288, 38.7, { wheelie: 19, lampAt: [459, 108] }],
  ["chevette", 1987, "saloon", 287, 34.5, { wheelie: 20.2, lampAt: [487, 90] }],
  ["astra", 2000, "saloon", 314, 35.8, { lampAt: [493, 93] }],
  ["fernao_picape", 1990, "pickup", 296, 35.8, { stickerAt: [224, 38] }],
  ["polux", 1998, "hatch", 289, 34.7],
  ["altair", 2001, "hatch", 301, 38, { stickerAt: [157, 34] }],
  ["cometa_picape", 1989, "pickup", 288, 34.5, { wheelie: 18, stickerAt: [215, 40] }],
  ["fernao_perua", 1991, "estate", 284, 34.5],
  ["lida", 2003, "pickup", 308, 34.7, { stickerAt: [235, 38] }],
  ["atlas", 1993, "hatch", 302, 34.7],
  ["lince", 2004, "hatch", 296, 34.7],
  ["soberano", 1995, "saloon", 328, 38.9, { wheelie: 20 }],
  ["varsa", 2015, "saloon", 318, 38],
  ["kensei", 2008, "saloon", 324, 37.5],
  ["impar", 1996, "hatch", 283, 33.7],
  ["pareo", 2001, "hatch", 283, 33.7],
  ["caicara", 1986, "estate", 287, 34.5, { wheelie: 19.7 }],
  ["temporal", 1994, "saloon", 305, 34.7],
  ["marola_perua", 1999, "estate", 305, 35.8],
  ["marola", 2000, "saloon", 305, 35.8, { lampAt: [516, 96] }],
  ["imperial_embaixador", 1991, "saloon", 320, 37.7, { wheelie: 15 }],
  ["soberano_perua", 1996, "estate", 328, 38.9, { wheelie: 16.3 }],
  ["santa_luzia", 1986, "coupe", 307, 37.7, { wheelie: 13.1, lampAt: [518, 84] }],
  ["brisa", 1998, "hatch", 293, 34.7],
  ["brisa_picape", 2001, "pickup", 324, 34.5],
  ["sabia", 1982, "hatch", 266, 33.7],
  ["vertice", 1999, "saloon", 317, 36.9, { stickerAt: [178, 25] }],
  ["pipo", 2017, "hatch", 290, 35],
  ["fernao3", 2002, "hatch", 296, 34.7],
  ["carijo", 1994, "pickup", 310, 34.5],
  ["cerrado", 2004, "estate", 326, 47.3, { wheelie: 22.1 }],
  ["jaguatirica", 2018, "pickup", 372, 45.8, { wheelie: 22.9, stickerAt: [269, 32] }],
  ["jaguatirica_v6", 2019, "pickup", 372, 45.8, { wheelie: 22.9, stickerAt: [269, 32] }],
  ["boiadeira", 1998, "pickup", 418, 48.2, { wheelie: 17.7, stickerAt: [313, 50] }],
  ["tropeira", 1993, "pickup", 350, 48.4, { wheelie: 19.4 }],
  ["corisco", 2020, "funny-car", 382, 54.8, { frontRadius: 33.5 }],
  ["vendaval", 1974, "funny-car", 382, 54.8, { frontRadius: 33.5 }],
  ["flecha", 2020, "dragster", 700, 53.3, { frontRadius: 25 }],
];

export const MODELS: readonly Model[] = ROWS.map(([id, year, kind, wheelbase, radius, more]) => ({
  id,
  year,
  kind,
  wheelbase,
  radius,
  ...more,
}));
