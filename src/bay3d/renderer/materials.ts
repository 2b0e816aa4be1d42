import { hexRgb } from "../../platform";

export type Rgb = readonly [r: number, g: number, b: number];

/** Seven tones from deep shadow to highlight, and how easily the material shines. */
export interface Material3 {
  r: readonly Rgb[];
  /** 0..0.8 */
  spec: number;
  /** Mirrors its surroundings instead of being lit. */
  cromo?: true;
}

const FATORES = [0.2, 0.34, 0.49, 0.65, 0.82, 1, 1.17];
const FATORES_ANOD = [0.16, 0.3, 0.46, 0.64, 0.84, 1.04, 1.24];

/** Shadows sink towards violet, highlights rise towards a warm white. */
const SOMBRA: Rgb = [30, 24, 54];
const CLARO: Rgb = [255, 244, 214];

const tom = (c: number, f: number, canal: number): number =>
  Math.round(f <= 1 ? c * f + SOMBRA[canal] * (1 - f) * 0.62 : Math.min(255, c + (CLARO[canal] - c) * (f - 1) * 1.7));

/** The tones of a colour, one per factor. */
export function rampaDe(cor: string | Rgb, o: { k?: readonly number[] } = {}): Rgb[] {
  const [r, g, b] = typeof cor === "string" ? hexRgb(cor) : cor;
  return (o.k ?? FATORES).map((f) => [tom(r, f, 0), tom(g, f, 1), tom(b, f, 2)] as const);
}

/** Colour and shine of the named materials. */
const NOMES = new Map<string, readonly [cor: string, spec: number]>([
  ["ferro", ["#3b3d45", 0.2]],
  ["fundido", ["#5f5955", 0.18]],
  ["aluminio", ["#a4abb6", 0.55]],
  ["aluminioF", ["#8c929c", 0.3]],
  ["borracha", ["#24242a", 0.25]],
  ["plastico", ["#2a2b31", 0.3]],
  ["correia", ["#17171b", 0.1]],
  ["inox", ["#9b7c5e", 0.6]],
  ["escape", ["#5a4236", 0.3]],
  ["ferrugem", ["#6a4430", 0.2]],
  ["latao", ["#c9a24a", 0.6]],
  ["cobre", ["#b86a3a", 0.5]],
  ["reserv", ["#d9dcd2", 0.2]],
  ["radiador", ["#2b2d33", 0.1]],
  ["vidro", ["#c8d4dc", 0.7]],
  ["chao", ["#26262e", 0]],
  ["preto", ["#1c1c22", 0.35]],
  ["branco", ["#e4e4dc", 0.3]],
  ["trancado", ["#8f959e", 0.45]],
  ["inoxOuro", ["#b08a4c", 0.6]],
  ["inoxAzul", ["#5d5a8c", 0.6]],
  ["brasa", ["#6a2a1c", 0.1]],
  ["solda", ["#7d7470", 0.3]],
  ["chapa", ["#b4bac2", 0.5]],
  ["vermelho", ["#c8201a", 0.4]],
  ["azul", ["#1f60c8", 0.4]],
  ["amarelo", ["#e0b02a", 0.4]],
  ["laranja", ["#ff8c00", 0.4]],
  ["verde", ["#2f8a55", 0.4]],
  ["roxo", ["#7a3aa8", 0.4]],
  ["dourado", ["#d6a72e", 0.6]],
  ["prata", ["#b8bec8", 0.6]],
  ["grafite", ["#3a3c44", 0.4]],
]);

/** Colours that fittings come in. */
export const MAT3_HEX: ReadonlyMap<string, string> = new Map([
  ["azul", "#1f60c8"],
  ["vermelho", "#c8201a"],
  ["amarelo", "#e0b02a"],
  ["laranja", "#ff8c00"],
  ["verde", "#2f8a55"],
  ["branco", "#e4e4dc"],
  ["roxo", "#7a3aa8"],
  ["dourado", "#d6a72e"],
  ["prata", "#b8bec8"],
  ["preto", "#2a2b31"],
  ["grafite", "#3a3c44"],
]);

/** Shown where a model asks for a material that doesn't exist. */
const FALTA = "#ff00ff";

function fazMaterial(nome: string): Material3 {
  if (nome === "cromo") return { r: rampaDe("#c4cad4"), spec: 0, cromo: true };
  if (nome.startsWith("#")) return { r: rampaDe(nome), spec: 0.4 };
  if (nome.startsWith("lata:")) return { r: rampaDe(nome.slice(5)), spec: 0.3 };
  if (nome.startsWith("anod:")) return { r: rampaDe(nome.slice(5), { k: FATORES_ANOD }), spec: 0.8 };
  if (nome.startsWith("sil:")) return { r: rampaDe(nome.slice(4)), spec: 0.12 };
  const [cor, spec] = NOMES.get(nome) ?? [FALTA, 0];
  return { r: rampaDe(cor), spec };
}

const MAT3 = new Map<string, Material3>();

/** The material of that name: a named one, "#rrggbb", or a colour as painted sheet ("lata:"), "anod:" or "sil:" (silicone). */
export function mat3(nome: string): Material3 {
  let m = MAT3.get(nome);
  if (!m) {
    m = fazMaterial(nome);
    MAT3.set(nome, m);
  }
  return m;
}

/** The name resolves to a material of its own. */
export const existeMat3 = (nome: string): boolean =>
  nome === "cromo" || NOMES.has(nome) || /^(lata:|anod:|sil:)?#[0-9a-f]{6}$/i.test(nome);

/** Anodised aluminium of a colour, given by name or as "#rrggbb". */
export const anodDe = (cor?: string | null): string =>
  "anod:" + (cor?.startsWith("#") ? cor : ((cor && MAT3_HEX.get(cor)) ?? "#1f60c8"));
