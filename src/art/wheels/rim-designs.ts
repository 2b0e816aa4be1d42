export type Cor = readonly [r: number, g: number, b: number];

/** Face colours of the finishes. "polido" is chrome and drawn as such: its colour only stands in. */
export const ACAB = {
  polido: [196, 202, 212],
  preto: [38, 39, 46],
  bronze: [150, 108, 60],
  dourado: [204, 160, 58],
  branco: [226, 226, 220],
  grafite: [74, 76, 86],
  prata: [176, 180, 190],
} satisfies Record<string, Cor>;

export type AcabamentoDaRoda = keyof typeof ACAB;

export interface DesenhoDeRoda {
  nome: string;
  /** How it is drawn; "img": from a catalogue picture, which keeps its own colours. */
  tipo:
    | "chapa"
    | "estrela"
    | "largo"
    | "fino"
    | "duplo"
    | "trama"
    | "turbina"
    | "tala"
    | "furos"
    | "drag"
    | "prato"
    | "pizza"
    | "img";
  face: AcabamentoDaRoda;
  labio: AcabamentoDaRoda;
  /** Spokes, holes or windows in one turn. */
  n: number;
  /** Frames of a turn, where the usual number would make so many equal elements seem to turn backwards. */
  quadros?: number;
  /** Lug nuts, and rivets on the face's outer ring. */
  porcas?: number;
  rebites?: number;
  /** It has a beadlock ring of its own. */
  bead?: boolean;
  finissimo?: boolean;
  /** Polished pin-stripe on the lip. */
  friso?: boolean;
  /** Polished edges of the holes. */
  chanfro?: boolean;
  /** Of the holes: centre radius and radius, as fractions of the rim radius. */
  furo?: readonly [centro: number, raio: number];
  /** Of the windows between the holes: where a wedge starts, outer radius, slope of the wedge (0: no wedge). */
  tri?: readonly [inicio: number, fim: number, abre: number];
  /** A street rim takes no beadlock ring. */
  rua?: boolean;
  /** Drawn by the second painter. */
  nova?: boolean;
  /** Addresses of the catalogue picture or of the hand-drawn one. */
  img?: string;
  arte?: string;
}

export const PASTA_RODAS = "assets/v2/rodas/";

// biome-ignore format: one design a row.
const DESENHADAS: Record<string, DesenhoDeRoda> = {
  disco: { nome: "Chapa cromada 8 furos", tipo: "chapa", face: "polido", labio: "polido", n: 8 },
  raio12: { nome: "Chapa bronze 8 furos", tipo: "chapa", face: "bronze", labio: "polido", n: 8 },
  estrela5: { nome: "Estrela 5 polida", tipo: "estrela", face: "polido", labio: "polido", n: 5 },
  petala8: { nome: "Estrela 5 preta", tipo: "estrela", face: "preto", labio: "polido", n: 5 },
  bronze5: { nome: "Estrela 5 bronze", tipo: "estrela", face: "bronze", labio: "bronze", n: 5 },
  colmeia: { nome: "Cinco raios largos", tipo: "largo", face: "polido", labio: "polido", n: 5 },
  malha: { nome: "Raios finos preta", tipo: "fino", face: "preto", labio: "polido", n: 10 },
  beadlock: { nome: "Beadlock preta", tipo: "estrela", face: "preto", labio: "preto", n: 5, bead: true },
  duplo7: { nome: "Raios duplos", tipo: "duplo", face: "polido", labio: "polido", n: 7 },
  frontal: { nome: "Dianteira raiada", tipo: "fino", face: "polido", labio: "polido", n: 12, finissimo: true },
  estrela6: { nome: "Seis raios grafite", tipo: "estrela", face: "grafite", labio: "polido", n: 6 },
  largo4: { nome: "Quatro raios largos branca", tipo: "largo", face: "branco", labio: "polido", n: 4, rua: true },
  fino16: { nome: "Raios finos dourada", tipo: "fino", face: "dourado", labio: "dourado", n: 16, finissimo: true },
  duplo5: { nome: "Raios duplos bronze", tipo: "duplo", face: "bronze", labio: "polido", n: 5 },
  trama: { nome: "Malha cruzada", tipo: "trama", face: "prata", labio: "polido", n: 12, rebites: 24, quadros: 64, rua: true, nova: true },
  turbina5: { nome: "Turbina 5 janelas", tipo: "turbina", face: "prata", labio: "prata", n: 5, rua: true, nova: true },
  tala7: { nome: "Raios duplos diamantada", tipo: "tala", face: "preto", labio: "polido", n: 7, porcas: 4, rua: true, nova: true },
  furos8: { nome: "Drag 8 furos", tipo: "furos", face: "prata", labio: "polido", n: 8, porcas: 4, rebites: 16, quadros: 64, furo: [0.52, 0.15], tri: [0.64, 0.785, 0.55], nova: true },
  drag5p: { nome: "Drag estrela preta", tipo: "drag", face: "preto", labio: "preto", n: 5, porcas: 4, friso: true, nova: true },
  furos5p: { nome: "Drag 5 furos preta", tipo: "furos", face: "preto", labio: "preto", n: 5, porcas: 5, friso: true, chanfro: true, furo: [0.535, 0.215], tri: [0, 0.785, 0], nova: true },
  prato: { nome: "Drag traseira larga", tipo: "prato", face: "preto", labio: "polido", n: 5, porcas: 5, nova: true },
  pizza: { nome: "Dianteira pizza cutter", tipo: "pizza", face: "polido", labio: "polido", n: 6, porcas: 4, quadros: 64, nova: true },
  orbital4: { nome: "Esportiva 4 furos", tipo: "furos", face: "prata", labio: "prata", n: 4, porcas: 4, furo: [0.53, 0.2], tri: [0, 0.785, 0], rua: true, nova: true },
  gota7: { nome: "Esportiva 7 furos branca", tipo: "furos", face: "branco", labio: "polido", n: 7, porcas: 4, furo: [0.56, 0.16], tri: [0, 0.785, 0], rua: true, nova: true },
  raio6p: { nome: "Esportiva 6 raios", tipo: "drag", face: "prata", labio: "polido", n: 6, porcas: 4, rua: true, nova: true },
};

const palavras = (lista: string): string[] => lista.trim().split(/\s+/);

/** Rims that are drawn from a catalogue picture. */
export const RODAS_IMG: readonly string[] = palavras(`
  malhacr raiada40 raiadacr pratoanel janela4p estrelaf cavada5 raiada30 prato70 raiadap discoliso disco16 turbina12
  turbina12c helice5 gota5 trespas trespasg redondo5 turbina16 gota8 seis estrela5l duplo5c janela5 aco_cinza aco_p1
  aco_p2 aco_p3 aco_p4 aco_p5 aco_p6 gota5b furos6v curva5a malhaam paresb largo5b calota5j estrelafunda acocromo
  classica5 tresb aba5b calota2f calota6 tri8b duplo5t acobranco cruz4 seisaz calotapas garfo10 seisb gemeos5 ypsilon5
  turbinab petalas5 finosb janela5b paresaz dragbead dragraio`);

/** Drawn designs that also have a hand-drawn picture; the others are always painted by code. */
const COM_ARTE = palavras(`
  disco estrela5 petala8 bronze5 colmeia beadlock duplo7 frontal estrela6 largo4 fino16 trama turbina5 drag5p furos5p
  prato pizza orbital4 gota7 raio6p`);

/** Those whose picture has a colour mask and takes the wheel colour. */
const PINTAVEIS = palavras(`
  petala8 bronze5 beadlock estrela6 largo4 fino16 trama turbina5 drag5p furos5p prato orbital4 gota7 raio6p`);

function deImagem(id: string): DesenhoDeRoda {
  return { nome: id, tipo: "img", face: "prata", labio: "prata", n: 1, rua: true, img: `${PASTA_RODAS}cat/${id}.png` };
}

/** Every rim design but the car's own wheel, "aco". */
export const RODAS_DESENHO: Readonly<Record<string, DesenhoDeRoda>> = {
  ...Object.fromEntries(
    Object.entries(DESENHADAS).map(([id, d]) => [
      id,
      COM_ARTE.includes(id) ? { ...d, arte: `${PASTA_RODAS}arte/${id}.png` } : d,
    ]),
  ),
  ...Object.fromEntries(RODAS_IMG.map((id) => [id, deImagem(id)])),
};

/** Own keys only: rim ids come from saves and from other players. */
export const desenhoDe = (aro: string): DesenhoDeRoda | undefined =>
  Object.hasOwn(RODAS_DESENHO, aro) ? RODAS_DESENHO[aro] : undefined;

/** Elements in one turn of every rim; a build's rim that isn't here is drawn as another one. */
export const SIMETRIA: Readonly<Record<string, number>> = Object.fromEntries(
  Object.entries(RODAS_DESENHO).map(([id, { n }]) => [id, n]),
);

/** Whether a rim takes a bolted ring that holds the tyre; one that is born with its ring takes no second. */
export function temBeadlock(aro: string): boolean {
  const d = desenhoDe(aro);
  return !!d && !d.rua && aro !== "beadlock";
}

/** The disc within the first fraction of the radius and the ring beyond the second don't turn in the picture. */
export type ZonasParadas = readonly [dentro: number, fora: number];

// biome-ignore format: a list of facts, several to a row.
const PARADAS: Readonly<Record<string, ZonasParadas>> = {
  aco_cinza: [0, 0.68], cavada5: [0.13, 0.84], disco16: [0.11, 0.86], duplo5c: [0, 0.94], estrela5l: [0, 0.8],
  janela5: [0.11, 0.9], malhacr: [0, 1], prato70: [0, 1], pratoanel: [0, 0.84], aco_p1: [0, 1], estrelaf: [0.09, 0.86],
  raiada30: [0, 0.86], raiada40: [0, 0.86], raiadacr: [0, 1], raiadap: [0, 0.86], redondo5: [0.11, 0.88],
  seis: [0.09, 1], turbina12: [0.23, 0.92], turbina12c: [0.21, 0.92], turbina16: [0.11, 0.9], helice5: [0, 0.94],
  aco_p5: [0, 1], gota5b: [0.11, 0.86], furos6v: [0.09, 1], curva5a: [0, 1], malhaam: [0, 1], paresb: [0, 0.9],
  largo5b: [0.15, 0.88], calota5j: [0.29, 0.88], estrelafunda: [0, 0.76], acocromo: [0, 0.82], classica5: [0.09, 0.82],
  tresb: [0.15, 0.86], aba5b: [0, 1], calota2f: [0, 0.82], calota6: [0.51, 1], tri8b: [0, 0.86], duplo5t: [0.09, 1],
  acobranco: [0, 0.14], cruz4: [0.13, 0.84], seisaz: [0, 0.88], calotapas: [0.29, 0.88], garfo10: [0.13, 0.94],
  seisb: [0.09, 0.88], gemeos5: [0, 0.92], ypsilon5: [0.09, 0.88], turbinab: [0.21, 0.94], petalas5: [0.09, 0.9],
  finosb: [0, 0.94], janela5b: [0, 0.88], paresaz: [0, 0.94],
  disco: [0.15, 0.78], estrela5: [0.09, 0.84], petala8: [0.09, 0.84], bronze5: [0.15, 1], colmeia: [0, 0.88],
  beadlock: [0, 1], duplo7: [0.11, 0.9], frontal: [0.09, 0.94], estrela6: [0.09, 0.88], largo4: [0, 0.84],
  fino16: [0.11, 0.88], trama: [0, 1], turbina5: [0.27, 0.92], drag5p: [0.11, 1], furos5p: [0, 1], prato: [0, 0.68],
  pizza: [0.09, 1], orbital4: [0.09, 0.9], gota7: [0.11, 0.84], raio6p: [0, 0.88],
  serie_calota8: [0.47, 1], serie_fernao: [0.15, 1], serie_altair: [0.09, 0.92], serie_kensei: [0, 0.92],
  serie_varsa: [0.09, 0.92], serie_embaixador: [0.17, 1], serie_bravio: [0.09, 0.92], serie_astra: [0.09, 1],
  serie_chevette: [0.13, 0.94], serie_fusca: [0.51, 0.76], serie_imperial_cupe: [0.15, 1],
  serie_imperial_rural: [0.11, 1],
};

type Calota = readonly [nome: string, tamanho: number];

const SERIE: Readonly<Record<string, Calota>> = {
  atlas: ["calota8", 0.62],
  lince: ["calota8", 0.62],
  caicara: ["calota8", 0.5],
  impar: ["calota8", 0.5],
  pareo: ["calota8", 0.5],
  cometa_picape: ["calota8", 0.56],
  fernao_perua: ["calota8", 0.56],
  marola_perua: ["calota8", 0.56],
  temporal: ["calota8", 0.56],
  fernao_picape: ["calota8", 0.6],
  soberano: ["calota8", 0.58],
  soberano_perua: ["calota8", 0.58],
  fernao: ["fernao", 0.58],
  altair: ["altair", 0.6],
  kensei: ["kensei", 0.68],
  varsa: ["varsa", 0.68],
  imperial_embaixador: ["embaixador", 0.56],
  santa_luzia: ["embaixador", 0.56],
  bravio: ["bravio", 0.56],
  lida: ["bravio", 0.62],
  polux: ["bravio", 0.62],
  marola: ["bravio", 0.58],
  astra: ["astra", 0.62],
  chevette: ["chevette", 0.6],
  fusca: ["fusca", 0.6],
  imperial_cupe: ["imperial_cupe", 0.6],
  imperial_rural: ["imperial_rural", 0.6],
};

/** The drawn pictures of rims and factory hubcaps. */
export const RODAS_ARTE: {
  arte: readonly string[];
  pintaveis: readonly string[];
  /** By picture; hubcaps under "serie_" and their name. */
  paradas: Readonly<Record<string, ZonasParadas>>;
  /** Hubcap of a model, and its radius as a share of half the stock wheel's picture. */
  serie: Readonly<Record<string, Calota>>;
} = { arte: COM_ARTE, pintaveis: PINTAVEIS, paradas: PARADAS, serie: SERIE };
