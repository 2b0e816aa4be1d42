/*
 * Turns a look into named tone ramps and registers each of them with a picture. The ramps are
 * built first, with lips, stubble and shaved scalp mixed from the finished skin ramp, and then
 * each goes through Q.material, whose number is kept under the ramp's name. Drawing code therefore
 * works with numbers such as M.barba and needs no colours of its own.
 */
import { linha } from "../../core";
import type { Visual } from "../look/look";
import { OLHOS, TONS_DE_PELE } from "../look/palettes";
import type { Quadro, Rampa } from "../raster/tone-buffer";
import { mistura, paraHsl, type Rgb, rgbDe } from "./colour";
import { completa, NOITE, rampa, rampaCabelo } from "./ramps";

const BRANCO: Rgb = [255, 255, 255];

/** Share of skin that shows through: the skin's tones with the next darker ones of the hair. */
const sobreAPele = (pele: Rampa, pelo: Rampa, t: number): Rampa =>
  completa([0, 1, 2, 3, 4, 5].map((i) => mistura(pele[i], pelo[Math.min(5, i + 1)], t)));

/**
 * Pulls skin tones towards fixed reds, each by its own share, so lips follow the skin. It starts
 * at p[1], which leaves the lightest skin tone out, and uses p[5] twice to fill the sixth place.
 */
const labios = (p: Rampa): Rampa =>
  completa([
    mistura(p[1], [214, 120, 128], 0.35),
    mistura(p[2], [190, 92, 100], 0.4),
    mistura(p[3], [168, 70, 82], 0.45),
    mistura(p[4], [120, 40, 52], 0.45),
    mistura(p[5], [90, 26, 36], 0.4),
    mistura(p[5], [52, 14, 22], 0.55),
  ]);

/**
 * An eye colour without an entry falls back to "castanho". The colour itself sits at index 3,
 * between fixed whites and a fixed dark, so only the two tones beside the dark end and the one
 * above them vary.
 */
function iris(cor: string): Rampa {
  const c = rgbDe(linha(OLHOS, cor) ?? OLHOS["castanho"]);
  return completa(["#ffffff", "#f2eee6", mistura(c, BRANCO, 0.2), c, mistura(c, NOITE, 0.6), "#1a1216"]);
}

/** Soles set themselves off from the shoe. */
function corDaSola({ sapato, corSapato }: Visual): string {
  // Lightness decides before the kind of shoe: a white "tenis" has lightness 1 and gets the grey
  // sole, while a dark one gets the light sole.
  if (paraHsl(rgbDe(corSapato))[2] > 0.8) return "#c9c5bc";
  return sapato === "tenis" ? "#eeebe4" : "#2a2420";
}

const COR_DO_COURO = "#4a3022";

/**
 * The keys returned here also make up the type Materiais, so a new entry becomes a material
 * without another list to extend.
 */
function rampas(D: Visual) {
  const pele = completa(TONS_DE_PELE[D.pele]);
  const barba = rampaCabelo(String(D.corBarba || D.corCabelo));
  return {
    pele,
    boca: labios(pele),
    cabelo: rampaCabelo(D.corCabelo),
    barba,
    /** Stubble, and a shaved scalp. */
    rala: sobreAPele(pele, barba, 0.42),
    raspado: sobreAPele(pele, rampaCabelo(String(D.corLados || D.corCabelo)), 0.55),
    olho: iris(D.corOlhos),
    roupa: rampa(D.corRoupa),
    roupa2: rampa(D.corRoupa2),
    calca: rampa(D.corCalca),
    sapato: rampa(D.corSapato),
    sola: rampa(corDaSola(D)),
    chapeu: rampa(D.corChapeu),
    protetor: rampa(D.corProtetor),
    metal: completa(["#ffffff", "#e2e6ee", "#b9c0cc", "#8a92a2", "#5e6676", "#262a34"]),
    ouro: completa(["#fff6c0", "#f6d670", "#dcae3a", "#b08424", "#7e5a18", "#3a280a"]),
    preto: rampa("#26262e"),
    branco: rampa("#eceae4"),
    couro: rampa(D.corCinto || COR_DO_COURO),
    vidro: completa(["#ffffff", "#cfe6f2", "#9cc4d8", "#5e8aa4", "#3a5a70", "#1a2430"]),
    escuro: completa(["#7a8698", "#3c4252", "#22262e", "#16191f", "#0d0f13", "#050608"]),
    tela: completa(["#ffffff", "#c8f2ff", "#7ad2f2", "#3a9ac8", "#1f5a86", "#0d2236"]),
    papel: rampa("#f1ece0"),
    madeira: rampa("#a8743c"),
    verde: completa(["#e8ffd8", "#9cff7a", "#39d44a", "#228a32", "#145a20", "#082a0e"]),
    vermelho: rampa("#c8313a"),
    logo: completa(["#ffb0a0", "#ff5a4a", "#e8202a", "#b4141e", "#7e0c16", "#3a060a"]),
    oculos: rampa(D.corOculos),
  };
}

/**
 * Six tones only; completa derives the remaining two from the last ones.
 */
const TINTA = ["#5e6474", "#454a5a", "#33374a", "#262836", "#1a1b26", "#0c0c12"];

/** Materials by name; the ink of tattoos is there only for who has some. */
export type Materiais = Readonly<Record<keyof ReturnType<typeof rampas> | "tinta", number>>;

/** Everything that a person can be made of, as materials of the picture. */
export function materiais(Q: Quadro, D: Visual): Materiais {
  // Spreading a falsy value adds nothing, so without a tattoo the key tinta is absent and reading
  // it gives undefined.
  const todas = { ...rampas(D), ...(D.tatuagem && { tinta: completa(TINTA) }) };
  return Object.fromEntries(Object.entries(todas).map(([nome, r]) => [nome, Q.material(r)])) as Materiais;
}
