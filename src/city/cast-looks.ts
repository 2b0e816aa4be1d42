/**
 * Holds the looks of the cast as plain data: the hair, clothes, colours and extras that a person
 * is drawn with. Known people sit in a map under their id, each built by one small helper from
 * eight fixed traits and some optional ones. `folhaDePessoas` walks the keys of that map, so the
 * order of the entries is also their order on the sheet. A second table lists choices for people
 * without an entry. The map is filled as the module loads, so the colours and the helper have to
 * be declared above it.
 */
export type Cabelo = "curto" | "maquina" | "espetado" | "calvo" | "rabo" | "coque" | "trancas" | "volumoso";
export type Roupa = "camiseta" | "regata" | "polo" | "botao" | "jaqueta" | "colete" | "cardiga" | "macacao";
export type Objeto = "chave" | "celular" | "prancheta" | "radio";

/** What one sees of somebody from across the street. */
export interface Aparencia {
  /** Row of `PELES`, from light to dark. */
  pele: number;
  cabelo: Cabelo;
  corCabelo: string;
  roupa: Roupa;
  /** Main colour of the clothes, and that of their trim or of the shirt below. */
  cor: string;
  cor2: string;
  /**
   * Nothing ties this to `cor`, yet each `macacao` in the map repeats its main colour here.
   * Whoever recolours such overalls has to change both values, or the legs no longer match the
   * top.
   */
  calca: string;
  sapato: string;
  /**
   * Left out for a build that is neither of the two, as with `seu_ze`.
   */
  corpo?: "magro" | "forte";
  /**
   * Kind and colour travel as one pair, so a hat cannot be given without its colour.
   */
  chapeu?: readonly ["bone" | "tras" | "boina", string];
  barba?: "bigode" | "cavanhaque" | "cheia" | "rala";
  /**
   * Kept apart from `corCabelo` because the two may differ: `rafa` has light hair and a dark
   * beard. The type does not demand it beside `barba`, but each bearded entry below sets both.
   */
  corBarba?: string;
  oculos?: "grau" | "escuros";
  /**
   * Independent of `mao`: `tedim` and `galego` have a pose and hold something too, so code that
   * draws the arms must cope with both at once.
   */
  pose?: "bolso" | "cintura" | "cruzados";
  mao?: Objeto;
}

/**
 * `pele` is an index into this list, so it runs from 0 to 7: a 3 picks "#c88d62", while an 8 would
 * compile and yield undefined. A tone inserted in the middle shifts everybody who has a higher
 * number; a new one at the end disturbs nobody.
 */
export const PELES = ["#f6d2b4", "#ecbd97", "#dca67c", "#c88d62", "#b0744c", "#94603e", "#6f442c", "#4e2f20"];

/**
 * Shared tones: a change here reaches each entry that uses the name. This one and `CASTANHO` also
 * stand in the wardrobe's hair colours, so they recolour people outside the map as well.
 */
const PRETO = "#1d1922";
const CASTANHO = "#4a2f20";
const GRISALHO = "#8a8a92";
const BRANCO = "#d8d8da";
/**
 * Serves for shoes, for trims and shirts, and as the main colour of the clothes of `quirino` and
 * `black`.
 */
const CLARO = "#eceae4";
const JEANS = "#3c5f9a";
const ESCURA = "#2b2b35";
const COURO = "#5a3a26";

/**
 * Takes the required traits by position to keep the table short. The last four are plain strings,
 * so two swapped colours still compile and only show in the picture. `resto` is spread last: a
 * required trait repeated in it would win over the positional one.
 */
const pinta = (
  pele: number,
  cabelo: Cabelo,
  corCabelo: string,
  roupa: Roupa,
  cor: string,
  cor2: string,
  calca: string,
  sapato: string,
  resto: Partial<Aparencia> = {},
): Aparencia => ({ pele, cabelo, corCabelo, roupa, cor, cor2, calca, sapato, ...resto });

/** The people that the player knows by name. */
export const APARENCIAS = new Map<string, Aparencia>([
  [
    "jogador",
    pinta(3, "curto", CASTANHO, "camiseta", "#26262e", "#e2661f", JEANS, CLARO, {
      chapeu: ["bone", "#e2661f"],
      mao: "chave",
    }),
  ],
  [
    "seu_ze",
    pinta(4, "curto", GRISALHO, "macacao", "#3a62a8", "#c8b48a", "#3a62a8", COURO, {
      chapeu: ["boina", "#4a4c56"],
      barba: "bigode",
      corBarba: BRANCO,
      mao: "chave",
    }),
  ],
  [
    "rafa",
    pinta(5, "espetado", BRANCO, "jaqueta", "#2a2a34", CLARO, "#24242c", CLARO, {
      barba: "cavanhaque",
      corBarba: PRETO,
      pose: "bolso",
    }),
  ],
  [
    "bia",
    pinta(1, "rabo", "#6a4028", "macacao", "#6a2fa0", "#e8b830", "#6a2fa0", ESCURA, { corpo: "magro", mao: "celular" }),
  ],
  [
    "valdir",
    pinta(1, "curto", CASTANHO, "polo", "#2aa0a8", CLARO, "#c8b48a", "#7a4a2a", { oculos: "escuros", pose: "bolso" }),
  ],
  [
    "nelson",
    pinta(6, "maquina", PRETO, "colete", "#f07a1a", CLARO, ESCURA, "#2a2420", {
      chapeu: ["bone", "#2a2a32"],
      mao: "radio",
    }),
  ],
  [
    "tedim",
    pinta(4, "maquina", PRETO, "polo", "#2b2b32", "#e8202a", "#26324e", ESCURA, {
      corpo: "forte",
      chapeu: ["bone", "#e8202a"],
      barba: "bigode",
      corBarba: PRETO,
      oculos: "escuros",
      pose: "cintura",
      mao: "chave",
    }),
  ],
  [
    "giovani",
    pinta(5, "maquina", PRETO, "camiseta", "#2a2a33", "#e8b830", JEANS, CLARO, {
      corpo: "magro",
      chapeu: ["bone", "#c8313a"],
      barba: "rala",
      corBarba: PRETO,
      pose: "bolso",
    }),
  ],
  [
    "tio_beto",
    pinta(4, "curto", GRISALHO, "polo", "#d8c8a0", "#8a5a36", "#3a3a42", COURO, {
      barba: "bigode",
      corBarba: GRISALHO,
      pose: "cintura",
    }),
  ],
  [
    "avelino",
    pinta(1, "calvo", BRANCO, "cardiga", "#6a7a52", CLARO, "#5a4a3a", COURO, { corpo: "magro", oculos: "grau" }),
  ],
  [
    "juninho",
    pinta(5, "curto", PRETO, "jaqueta", "#2f6ad0", CLARO, "#2a2a34", CLARO, {
      corpo: "magro",
      chapeu: ["bone", "#2f6ad0"],
      mao: "celular",
    }),
  ],
  [
    "marcao",
    pinta(6, "maquina", PRETO, "macacao", "#b8262e", "#2a2420", "#b8262e", "#2a2420", {
      corpo: "forte",
      barba: "cheia",
      corBarba: PRETO,
      pose: "cruzados",
    }),
  ],
  [
    "kelly",
    pinta(3, "volumoso", CASTANHO, "macacao", "#2a2a33", "#2fbf7a", "#2a2a33", "#2a2a33", {
      corpo: "magro",
      pose: "cintura",
    }),
  ],
  [
    "galego",
    pinta(0, "espetado", "#d8a850", "macacao", "#3a62a8", "#e8b830", "#3a62a8", "#3a2c24", {
      corpo: "magro",
      pose: "cintura",
      mao: "chave",
    }),
  ],
  [
    "nico",
    pinta(3, "curto", PRETO, "macacao", "#5a6c7e", "#e2661f", "#5a6c7e", ESCURA, {
      corpo: "magro",
      chapeu: ["tras", "#e2661f"],
      mao: "celular",
    }),
  ],
  [
    "bene",
    pinta(2, "curto", GRISALHO, "botao", "#a83a2a", "#e0b088", "#26324e", COURO, {
      corpo: "forte",
      chapeu: ["bone", "#6a4426"],
      barba: "bigode",
      corBarba: GRISALHO,
      pose: "bolso",
    }),
  ],
  [
    "marina",
    pinta(4, "volumoso", CASTANHO, "colete", "#e8b830", "#2a2a33", JEANS, CLARO, { corpo: "magro", mao: "celular" }),
  ],
  [
    "ivone",
    pinta(1, "coque", GRISALHO, "colete", "#24345a", CLARO, "#34343c", ESCURA, { oculos: "grau", mao: "prancheta" }),
  ],
  [
    "sam",
    pinta(3, "trancas", "#6a4028", "macacao", "#e2661f", "#2a2a33", "#e2661f", "#6a4426", {
      chapeu: ["bone", "#8a5a36"],
      pose: "cruzados",
    }),
  ],
  ["vitor", pinta(2, "curto", CASTANHO, "macacao", "#24305a", CLARO, "#24305a", CLARO, { pose: "bolso" })],
  [
    "quirino",
    pinta(1, "calvo", BRANCO, "cardiga", CLARO, "#5a6a8a", "#4a4c56", COURO, { oculos: "grau", mao: "prancheta" }),
  ],
  [
    "helio",
    pinta(5, "curto", BRANCO, "macacao", "#7a5232", "#c8b48a", "#7a5232", "#2a2420", {
      corpo: "magro",
      barba: "rala",
      corBarba: BRANCO,
      oculos: "grau",
      mao: "chave",
    }),
  ],
  [
    "black",
    pinta(6, "trancas", PRETO, "regata", CLARO, "#e8b830", "#2a2a33", "#2a2a33", {
      corpo: "forte",
      barba: "cavanhaque",
      corBarba: PRETO,
    }),
  ],
]);

/** Cupboard of those who have no look of their own. */
export const GUARDA_ROUPA = {
  cabelo: ["curto", "maquina", "espetado", "volumoso", "rabo"] as const,
  corCabelo: [PRETO, CASTANHO, "#6a4028", "#a87838"],
  roupa: ["camiseta", "jaqueta", "polo", "botao", "camiseta"] as const,
  cor: ["#c8313a", "#2f8a55", "#2aa0a8", "#e8b830", "#6a2fa0", "#e2661f", "#24345a"],
  calca: [JEANS, "#26324e", ESCURA, "#c8b48a"],
  sapato: [CLARO, ESCURA, COURO],
  pose: ["bolso", "cintura", "cruzados", undefined] as const,
};
