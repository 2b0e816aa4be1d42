/** Skin tones, lightest first; each from its highlight to its line colour. */
export const TONS_DE_PELE: readonly (readonly string[])[] = [
  ["#fff4ec", "#fde3d3", "#f5cdb6", "#e0a68f", "#bb7d70", "#5e3536"],
  ["#fde8d4", "#f7d3b4", "#ecbb97", "#d29473", "#a86a55", "#502d29"],
  ["#f9dfc0", "#efc69f", "#e0aa80", "#c28663", "#97634b", "#482822"],
  ["#f0cca4", "#e1b084", "#cd956a", "#ad744f", "#82533a", "#40251b"],
  ["#e2b285", "#ce9668", "#b67e51", "#935f3a", "#6c422a", "#351f15"],
  ["#c99569", "#b07b51", "#96633d", "#764c2e", "#57361f", "#2b1910"],
  ["#ab7650", "#8f5e3c", "#73492b", "#583620", "#3f2617", "#20130b"],
  ["#8a5c41", "#704730", "#583724", "#43291b", "#2f1c12", "#170e08"],
];

/**
 * Runs parallel to `TONS_DE_PELE`: `pele` is the index into both, so rows must be added or moved
 * in both together. The default 3 is the fourth ramp and "Morena clara". `normaliza` and `sortear`
 * also count on eight rows, 0 to 7.
 */
export const NOMES_PELE = [
  "Muito clara",
  "Clara",
  "Clara dourada",
  "Morena clara",
  "Morena",
  "Parda",
  "Negra",
  "Negra retinta",
] as const;

/** A hair colour: six tones, or one that a ramp is made around. */
export interface CorDeCabelo {
  /**
   * An entry below has either `r`, its six tones from light to dark, or `cor`, never both.
   */
  nome: string;
  r?: readonly string[];
  cor?: string;
}

/**
 * The keys are stored in looks as `corCabelo`; one that disappears from here turns into
 * "castanho_escuro" at the next `normaliza`. `sortear` names them by hand in its own lists, so a
 * renamed key has to be changed there as well.
 */
export const CABELOS: Readonly<Record<string, CorDeCabelo>> = {
  preto: { nome: "Preto", r: ["#605a76", "#3c3648", "#2a2531", "#1d1923", "#131017", "#09080b"] },
  castanho_escuro: { nome: "Castanho escuro", r: ["#7a5644", "#58392b", "#432b20", "#311f17", "#22150f", "#100907"] },
  castanho: { nome: "Castanho", r: ["#a4744c", "#835636", "#664028", "#4c2e1d", "#362014", "#190e08"] },
  castanho_claro: { nome: "Castanho claro", r: ["#d6a86c", "#b4844f", "#94683a", "#744e2b", "#55381f", "#271a0e"] },
  ruivo: { nome: "Ruivo", r: ["#f8a868", "#e07e40", "#c25c29", "#953f1f", "#6b2a16", "#33130a"] },
  loiro: { nome: "Loiro", r: ["#fff2b8", "#f2d88c", "#dcb866", "#b8924a", "#8c6a34", "#43301a"] },
  platinado: { nome: "Platinado", r: ["#ffffff", "#f5f1de", "#e0d9b9", "#bab192", "#8a826b", "#433e2e"] },
  grisalho: { nome: "Grisalho", r: ["#ececf0", "#c8c8d0", "#a5a5b0", "#80808c", "#5d5d6a", "#2b2b33"] },
  branco: { nome: "Branco", r: ["#ffffff", "#f4f4f6", "#dedee4", "#b6b6c2", "#8b8b9a", "#3f3f4a"] },
  azul: { nome: "Azul", cor: "#3f7fe0" },
  verde: { nome: "Verde", cor: "#3aa86a" },
  rosa: { nome: "Rosa", cor: "#e86aa8" },
  roxo: { nome: "Roxo", cor: "#8a52d0" },
  vermelho: { nome: "Vermelho", cor: "#d0362e" },
};

/** Hair that one is born with. */
export const NATURAIS = ["preto", "castanho_escuro", "castanho", "castanho_claro", "loiro", "ruivo"] as const;

/**
 * Keys are the ids of `corOlhos` in `OPCOES`. The type is a plain record, so the compiler does not
 * notice when one side gains an id that the other lacks.
 */
export const OLHOS: Readonly<Record<string, string>> = {
  castanho: "#4a2c1c",
  escuro: "#22160f",
  mel: "#8a5a24",
  verde: "#3f7a4a",
  azul: "#3d72b4",
  cinza: "#6a7a88",
};

/**
 * Read by position, colour first. Looks store the colour and not the name, and `normaliza` checks
 * only its form, so a colour taken off a list stays valid in older looks.
 */
export type Cor = readonly [cor: string, nome: string];

/** Tops and headwear. */
export const CORES: readonly Cor[] = [
  ["#1d1d22", "Preto"],
  ["#3a3c46", "Grafite"],
  ["#7a7c86", "Cinza"],
  ["#eceae4", "Branco"],
  ["#d8c8a0", "Creme"],
  ["#c8b48a", "Cáqui"],
  ["#6a4a32", "Marrom"],
  ["#8a3448", "Vinho"],
  ["#c8313a", "Vermelho"],
  ["#e2661f", "Laranja"],
  ["#e8b830", "Amarelo"],
  ["#2f8a55", "Verde"],
  ["#2aa0a8", "Verde-água"],
  ["#2f6ad0", "Azul"],
  ["#3c5f9a", "Jeans"],
  ["#24345a", "Marinho"],
  ["#6a2fa0", "Roxo"],
  ["#e86aa8", "Rosa"],
];

/**
 * The place in the list decides what a seeded draw gives, so adding or moving a colour changes the
 * trousers of people drawn from the same seed.
 */
export const CORES_CALCA: readonly Cor[] = [
  ["#3c5f9a", "Jeans"],
  ["#26324e", "Jeans escuro"],
  ["#22222a", "Preto"],
  ["#3a3a42", "Grafite"],
  ["#7a7c86", "Cinza"],
  ["#c8b48a", "Cáqui"],
  ["#5a4a3a", "Marrom"],
  ["#5a6a3a", "Verde-oliva"],
  ["#e8e6e0", "Branco"],
  ["#8a3448", "Vinho"],
];

/**
 * Starts with the default of `PADRAO`, as do the lists for trousers and ear protectors.
 */
export const CORES_SAPATO: readonly Cor[] = [
  ["#f2f0e8", "Branco"],
  ["#2a2630", "Preto"],
  ["#6a4426", "Marrom"],
  ["#a8743c", "Caramelo"],
  ["#c8313a", "Vermelho"],
  ["#2f6ad0", "Azul"],
  ["#e8b830", "Amarelo"],
  ["#7a7c86", "Cinza"],
];

export const CORES_PROTETOR: readonly Cor[] = [
  ["#e0b02a", "Amarelo"],
  ["#e2661f", "Laranja"],
  ["#c8313a", "Vermelho"],
  ["#2f6ad0", "Azul"],
  ["#2f8a55", "Verde"],
  ["#1d1d22", "Preto"],
];
