/*
 * Draws people from coloured boxes on a grid of 92 units, scaled to the height asked for. Clothes
 * and colours are settled first, then legs, trunk, arms and head are painted in that order, and
 * later boxes cover earlier ones. All parts share one random source, and the number of draws
 * depends on the clothes but not on the pose. A caller can therefore repeat a seed with other arms
 * and get the same people; an added draw changes everyone who follows.
 */
import type { Contexto } from "../../platform";
import { sorteia, claCor, escCor, type ModoDeLuz, type PaletaCena, retCen } from "../../shell";

export const CEN_PELES = ["#f1c9a5", "#e0b088", "#d9a07a", "#b97d55", "#a86f48", "#7a4a2c", "#5a3620"];
export const CEN_CABELOS = ["#1a120c", "#2a1a10", "#3a2416", "#4a3020", "#6a4a2a", "#c8a060", "#101010"];
export const CEN_ROUPAS = [
  "#f2d21b",
  "#1f8a3a",
  "#2050c0",
  "#e8e8e8",
  "#c8201a",
  "#1a1a1e",
  "#e2661f",
  "#7a3aa8",
  "#39b8c8",
  "#f06aa0",
  "#8a8f9a",
  "#2a3a5a",
];
export const CEN_CALCAS = ["#2a3550", "#1e2a40", "#202024", "#3a3a44", "#5a4a3a", "#4a5a7a", "#c8c0a8"];
const BONES = ["#14131c", "#c8201a", "#1f60c8", "#f2f0e8", "#1f8a3a"];

/** The last three are uniforms: the caller asks for them. */
export type Traje = "selecao" | "camiseta" | "regata" | "botao" | "equipe" | "colete" | "org";
/** As often as they are worn. */
const NA_RUA: readonly Traje[] = ["selecao", "selecao", "camiseta", "camiseta", "regata", "botao"];

/**
 * Costumes with a fixed shirt colour; the others keep the random one, which is drawn in either
 * case.
 */
const BLUSA: Partial<Record<Traje, string>> = {
  selecao: "#f2d21b",
  equipe: "#16151c",
  colete: "#3a3a46",
  org: "#f06aa0",
};

/** 0 arms down, 1 right arm up, 2 right arm up with a phone, 3 both arms up, 4 phone at the ear. */
export type Braco = 0 | 1 | 2 | 3 | 4;

/** The figure is drawn on a grid this tall; y counts upwards from the feet. */
const UNIDADES = 92;
type Caixa = readonly [x0: number, y0: number, x1: number, y1: number];
type Tinta = (cor: string, ...caixas: Caixa[]) => void;

interface Pessoa {
  traje: Traje;
  pele: string;
  cabelo: string;
  blusa: string;
  calca: string;
  bermuda: boolean;
  chinelo: boolean;
  bone: string | null;
  mangaLonga: boolean;
  longo: boolean;
}

function sorteiaPessoa(r: () => number, c: (hex: string) => string, alt: number, fixa?: Traje): Pessoa {
  const pele = c(sorteia(r, CEN_PELES));
  const cabelo = c(sorteia(r, CEN_CABELOS));
  const traje = fixa ?? sorteia(r, NA_RUA);
  const blusa = sorteia(r, CEN_ROUPAS);
  const calca = c(sorteia(r, CEN_CALCAS));
  // In uniform only "org" wears shorts, and nobody wears flip-flops. Without a uniform this costs
  // one draw, and a second one for the footwear if it is shorts.
  const bermuda = fixa ? fixa === "org" : r() < 0.5;
  const chinelo = !fixa && bermuda && r() < 0.5;
  const comBone = r() < (traje === "colete" ? 0.5 : 0.4);
  // Drawn even for a bare head, so that wearing a cap does not shift the draws after it.
  const bone = c(sorteia(r, BONES));
  const longa = r() < 0.45;
  return {
    traje,
    pele,
    cabelo,
    blusa: c(BLUSA[traje] ?? blusa),
    calca,
    bermuda,
    chinelo,
    bone: comBone ? bone : null,
    mangaLonga: longa && traje === "botao",
    // Told from the height, not drawn: the other draws keep their order.
    longo: alt % 3 === 0,
  };
}

function pernas(p: Pessoa, t: Tinta, c: (hex: string) => string, r: () => number): void {
  const { pele, calca, bermuda } = p;
  const perna = bermuda ? pele : calca;
  // Weight on one leg, the other a little aside; calves thinner than thighs.
  t(perna, [3, 22, 9, 46], [3, 3, 8, 24], [10, 22, 17, 46], [12, 3, 17, 24]);
  t(escCor(perna, 0.28), [8, 22, 9, 42], [7, 3, 8, 22], [15, 22, 17, 42], [16, 3, 17, 22]);
  if (bermuda) {
    const pano = p.traje === "selecao" ? c("#2050c0") : calca;
    t(pano, [2, 28, 9, 46], [9, 36, 10, 46], [10, 28, 18, 46]);
    t(escCor(pano, 0.28), [8, 28, 9, 40], [15, 28, 18, 44]);
  }
  if (p.chinelo) {
    t(c("#1f8a3a"), [1, 0, 8, 1], [12, 0, 19, 1]);
    t(pele, [2, 1, 8, 3], [12, 1, 18, 3]);
  } else {
    // Only people in shoes use this draw; flip-flops skip it.
    const tenis = c(r() < 0.6 ? "#e6e6ea" : "#202024");
    t(tenis, [1, 0, 8, 3], [3, 3, 8, 4], [12, 0, 19, 3], [12, 3, 17, 4]);
    t(escCor(tenis, 0.28), [1, 0, 8, 1], [12, 0, 19, 1]);
  }
}

function tronco(p: Pessoa, t: Tinta, c: (hex: string) => string, r: () => number): void {
  const { blusa } = p;
  const escura = escCor(blusa, 0.28);
  t(blusa, [2, 45, 17, 58], [1, 58, 18, 73], [4, 73, 15, 75]);
  t(escura, [14, 45, 17, 58], [15, 58, 18, 73]);
  t(claCor(blusa, 0.15), [4, 73, 14, 75], [1, 58, 2, 72], [2, 48, 3, 58]);
  switch (p.traje) {
    case "selecao":
      t(c("#1f8a3a"), [7, 71, 12, 75], [4, 60, 6, 64], [11, 52, 14, 62]);
      break;
    case "regata":
      // Skin painted over both shoulders cuts the shirt down to a sleeveless one.
      t(p.pele, [1, 66, 4, 75], [15, 66, 18, 75]);
      break;
    case "botao":
      t(escura, [9, 46, 10, 74]);
      for (const k of [50, 56, 62, 68]) t(claCor(blusa, 0.4), [10, k, 11, k + 1]);
      t(claCor(blusa, 0.3), [6, 72, 13, 75]);
      break;
    case "equipe":
      t(c("#d8261a"), [1, 62, 18, 64]);
      t(c("#ff7a1a"), [1, 59, 18, 60]);
      t(c("#f2f0e8"), [4, 66, 9, 70]);
      break;
    case "colete":
      // The vest covers the whole shirt and needs its own shaded side; the last box of this case
      // puts the shirt colour back as an open front.
      t(c("#e2661f"), [2, 45, 17, 58], [1, 58, 18, 72]);
      t(c("#b04a14"), [14, 45, 17, 58], [15, 58, 18, 72]);
      t(c("#f2f0e8"), [2, 52, 17, 54], [1, 60, 18, 62]);
      t(c("#3a3a46"), [8, 45, 11, 72]);
      break;
    case "org":
      t(c("#f2f0e8"), [5, 64, 13, 68]);
      break;
    case "camiseta":
      if (r() < 0.5) t(claCor(blusa, 0.45), [5, 58, 13, 66]);
  }
  // Comes last so that the waistband covers the edge where shirt and trousers overlap.
  t(c("#1a1a20"), [2, 44, 17, 46]);
}

/**
 * Grid columns where the left and right arm begin. Each is 4 units wide, so they lie against the
 * trunk, which spans 1 to 18.
 */
const ESQ = -3;
const DIR = 18;

function bracos(p: Pessoa, t: Tinta, c: (hex: string) => string, braco: Braco): void {
  const { pele, blusa } = p;
  const cor = p.mangaLonga ? blusa : pele;
  const mangaCurta = !p.mangaLonga && p.traje !== "regata";
  const manga = mangaCurta ? blusa : cor;
  /** Towards the body, from the arm that begins at x. */
  const dentro = (x: number): number => (x === ESQ ? 1 : -1);
  // Round shoulder, the elbow a little out, the forearm back in and thinner.
  const baixo = (x: number): void => {
    const d = dentro(x);
    const mao = x === ESQ ? x + 1 : x;
    // The upper box is one unit narrower on the outer side, which rounds the shoulder: -2 to 1 on
    // the left arm, 18 to 21 on the right.
    t(manga, [x, 64, x + 4, 71], [x + Math.max(0, d), 71, x + 4 + Math.min(0, d), 73]);
    t(cor, [x, 57, x + 4, 64], [mao, 49, mao + 3, 57]);
    t(escCor(cor, 0.28), [x + 3, 57, x + 4, 64], [mao + 2, 49, mao + 3, 57]);
    t(escCor(manga, 0.28), [x + 3, 64, x + 4, 71]);
    t(pele, [mao, 45, mao + 3, 49]);
  };
  // The upper arm leans outwards, the forearm goes straight up from the elbow.
  const alto = (x: number, a: number): void => {
    // Subtracting `d` moves the upper arm one unit away from the body, while the forearm starts
    // again from `x`. `a` is the height of the wrist, and the hand takes the 4 units above it.
    const d = dentro(x);
    t(manga, [x, 67, x + 4, 76]);
    t(cor, [x - d, 76, x + 4 - d, 85], [x, 85, x + 3, a]);
    t(escCor(cor, 0.28), [x + 3 - d, 76, x + 4 - d, 85], [x + 2, 85, x + 3, a]);
    t(pele, [x, a, x + 4, a + 4]);
  };
  if (braco === 3) alto(ESQ, 102);
  else baixo(ESQ);
  // Poses 1 and 2 share the last branch; the phone of pose 2 is added after the head. In pose 4
  // the forearm bends in, and the head, painted later, overlaps the phone's edge.
  if (braco === 0) baixo(DIR);
  else if (braco === 3) alto(DIR, 102);
  else if (braco === 4) {
    t(cor, [18, 66, 22, 74], [14, 74, 18, 80]);
    t(c("#14131c"), [13, 80, 16, 88]);
  } else alto(DIR, 100);
}

function cabeca(p: Pessoa, t: Tinta, c: (hex: string) => string, r: () => number): void {
  const { pele, cabelo, bone } = p;
  const comprido = p.longo && !bone;
  // Long hair goes on in two steps: this part lies behind neck and face, the strands at the sides
  // come after the face. A cap rules out both.
  if (comprido) t(escCor(cabelo, 0.2), [3, 68, 16, 90]);
  t(escCor(pele, 0.18), [7, 74, 12, 78]);
  t(pele, [6, 77, 13, 79], [5, 79, 14, 90]);
  t(escCor(pele, 0.18), [12, 79, 14, 90]);
  t(pele, [4, 82, 5, 85]);
  t(c("#1a1416"), [7, 84, 8, 85], [11, 84, 12, 85]);
  t(escCor(pele, 0.3), [8, 80, 11, 81]);
  t(cabelo, [5, 88, 14, 92], [5, 85, 6, 89]);
  if (comprido) t(cabelo, [3, 70, 5, 90], [14, 70, 16, 90]);
  // Drawn before the cap is looked at, so both cases use one number.
  const cheio = r() < 0.25;
  if (bone) {
    t(bone, [4, 89, 15, 94]);
    t(escCor(bone, 0.3), [12, 89, 19, 90]);
    t(claCor(bone, 0.2), [4, 93, 15, 94]);
  } else if (cheio) t(cabelo, [4, 88, 15, 93]);
}

/**
 * A standing person, `alt` px tall, with the feet on row `base` and the body's left edge at x. `fixa` is a uniform in
 * place of the random clothes. Returns the corner of a raised phone.
 */
export function pessoaAltaCen(
  g: Contexto,
  x: number,
  base: number,
  Pal: PaletaCena,
  r: () => number,
  modo: ModoDeLuz = 0,
  braco: Braco = 0,
  alt = 84,
  fixa?: Traje,
): [x: number, y: number] | undefined {
  const u = alt / UNIDADES;
  const px = (v: number): number => Math.round(v * u);
  const c = (hex: string): string => Pal.c(hex, modo);
  const t: Tinta = (cor, ...caixas) => {
    // Edges are rounded, not sizes, so boxes that share an edge still meet. At 84 px units 5 and 6
    // both round to 5, and the minimum of 1 keeps such a strip of hair visible.
    for (const [x0, y0, x1, y1] of caixas)
      retCen(g, cor, x + px(x0), base - px(y1), Math.max(1, px(x1) - px(x0)), Math.max(1, px(y1) - px(y0)));
  };
  const p = sorteiaPessoa(r, c, alt, fixa);
  pernas(p, t, c, r);
  tronco(p, t, c, r);
  bracos(p, t, c, braco);
  cabeca(p, t, c, r);
  if (braco !== 2) return undefined;
  // The phone stands on the hand, which ends at unit 104, and reaches 109. A picture thus needs
  // more rows than `alt`: about 105 above the feet for a person of 89 px.
  t(c("#f2f2f8"), [18, 104, 21, 109]);
  return [x + px(18), base - px(109)];
}

/** A far one, 8 px tall. */
export function pessoaMiniCen(
  g: Contexto,
  x: number,
  base: number,
  Pal: PaletaCena,
  r: () => number,
  modo: ModoDeLuz = 0,
): void {
  // Trousers, shirt and head use one draw each, in this order.
  retCen(g, Pal.c(sorteia(r, CEN_CALCAS), modo), x, base - 3, 2, 3);
  retCen(g, Pal.c(sorteia(r, CEN_ROUPAS), modo), x, base - 6, 2, 3);
  retCen(g, Pal.c(sorteia(r, CEN_PELES), modo), x, base - 8, 2, 2);
}
