/*
 * Paints a car's studio picture from back to front: wall, floor and light, then the car, then the
 * caption. The painting is a generator that yields between stages, so a window can spread it over
 * time, while desenhaFotoCarro runs it through at once for a file. The caption's data is gathered
 * beforehand and handed in; its nitro flag also decides whether the cart is drawn and how much
 * room the car gets.
 */
import { CATEGORIAS } from "../../rules";
import { categoriaCarro, buildOf, tuneOf } from "../../save";
import { pecasDoCarro } from "../car/car-pieces";
import { drawCar } from "../car/drawn-car";
import { type ArteDoCarro, CARS, part } from "../../catalogue";
import { type Build, deUmaVez, S, fmt3 } from "../../core";
import { type Contexto, canvasDe, OPACA, type Tela } from "../../platform";
import { peakPower } from "../../sim";
import { arteDe } from "../art-records";
import { tem } from "../car/body-key";
import { aceitaFunnyCar, ehFunnyCar, FC_ESTICA } from "../dragsters/funny-car";

/** Size of the picture and the row that the car stands on, px. */
export const FOTO = { w: 1280, h: 720, chao: 520 } as const;

/** What the caption says about a car. */
export interface LegendaFoto {
  nome: string;
  /** 0: unknown. */
  cv: number;
  /** Best times over 201 m on the track and over 402 m, s. */
  rec?: number;
  rec402?: number;
  /** Code of its class; may be empty. */
  cat: string;
  apelido: string;
  numero: number;
  nitro: boolean;
}

/**
 * A stored code is not enough: the part must also be found by part(), or no cart is drawn.
 */
const temNitro = (b: Build): boolean => tem(b.nitro) && !!part("nitro", b.nitro);

function potencia(id: string): number {
  try {
    // NaN becomes 0 here, and a failing simulation gives 0 as well; the caption then leaves the
    // power out instead of the photo failing.
    return Math.round(peakPower(id, buildOf(id), tuneOf(id)).cv) || 0;
  } catch {
    return 0;
  }
}

export const dadosFoto = (id: string): LegendaFoto => ({
  nome: CARS[id].nome,
  cv: potencia(id),
  rec: S.records[id + ":pista"],
  rec402: S.rec402?.[id],
  cat: categoriaCarro(id)?.cod ?? "",
  apelido: S.piloto.apelido || S.piloto.nome || "",
  numero: S.piloto.numero,
  nitro: temNitro(buildOf(id)),
});

function ret(g: Contexto, cor: string, x: number, y: number, w: number, h: number): void {
  g.fillStyle = cor;
  g.fillRect(x, y, w, h);
}

/**
 * The floor starts at row 444 and the caption at 608, so the car's row, 520, lies between them.
 */
const PISO = FOTO.chao - 76;
const LEGENDA = FOTO.h - 112;
const RODAPE = 8;
const PAREDE = ["#0b0a10", "#0d0c13", "#100f17", "#13121b"] as const;

/** Pool of light in steps of 8 px. */
function elipse(g: Contexto, cx: number, cy: number, rx: number, ry: number, cor: string): void {
  // Each row takes its width from the ellipse at the row's middle, rounded to whole steps so that
  // the edge forms a staircase. With rx 200 and ry 112, the top row is measured at -108:
  // half-width 53, rounded to 56, so 112 px are filled. The max keeps the root from a negative
  // number when ry is no multiple of the step.
  const q = 8;
  for (let y = -ry; y < ry; y += q) {
    const meia = Math.round((rx * Math.sqrt(Math.max(0, 1 - ((y + q / 2) / ry) ** 2))) / q) * q;
    if (meia) ret(g, cor, cx - meia, cy + y, 2 * meia, q);
  }
}

/** Pools of light one on the other, so that it grows towards their middle. */
function luz(g: Contexto, y: number, h: number, cy: number, forca: number, raios: readonly [number, number][]): void {
  // The ellipses reach beyond their surface, the wall's down to row 652, so the clip keeps wall
  // light off the floor. Restoring removes the clip, which would otherwise cut off whatever is
  // painted next.
  g.save();
  g.beginPath();
  g.rect(0, y, FOTO.w, h);
  g.clip();
  for (const [rx, ry] of raios) elipse(g, FOTO.w / 2, cy, rx, ry, `rgba(255,236,200,${forca})`);
  g.restore();
}

function estudio(g: Contexto): void {
  // Bands start 109 px apart and are 110 high, so they overlap by a pixel and leave no gap; the
  // last ends at 437, just past the start of the skirting at 436.
  for (const [i, cor] of PAREDE.entries()) ret(g, cor, 0, Math.round(109 * i), FOTO.w, 110);
  // biome-ignore format: pairs of radii.
  luz(g, 0, PISO - RODAPE, 324, 0.05, [[560, 328], [440, 256], [320, 184], [200, 112]]);
  ret(g, "#08070c", 0, PISO - RODAPE, FOTO.w, RODAPE);
  ret(g, "#17161e", 0, PISO, FOTO.w, LEGENDA - PISO);
  for (let x = 80; x < FOTO.w; x += 160) ret(g, "rgba(0,0,0,0.227)", x, PISO, 4, LEGENDA - PISO);
  // biome-ignore format: pairs of radii.
  luz(g, PISO, LEGENDA - PISO, 528, 0.055, [[600, 96], [472, 72], [344, 48]]);
}

/** Offset from the left, height of the lower edge over the base, width and height; scene units. */
type Peca = readonly [cor: string, dx: number, sobe: number, w: number, h: number];

/**
 * Pieces are painted in list order, so the hub has to come after the tyre. The argument is the
 * wheel's centre.
 */
const roda = (meio: number): Peca[] => [
  ["#0c0c10", meio - 3, 0, 6, 6],
  ["#5a5a66", meio - 1, 2, 2, 2],
];

/**
 * Here g is the left edge of the bottle, not a canvas. The dark outline comes first and the body,
 * shine, shade and label cover it in turn.
 */
const garrafa = (g: number): Peca[] => [
  ["#0d0c12", g, 4, 10, 30],
  ["#1f60c8", g + 1, 5, 8, 28],
  ["#5a90f0", g + 1, 5, 2, 28],
  ["#143f86", g + 7, 5, 2, 28],
  ["#eceae4", g + 1, 16, 8, 5],
  ["#0d0c12", g + 3, 34, 4, 3],
  ["#b9b6ae", g + 2, 37, 6, 2],
  ["#7a7f8b", g + 4, 39, 2, 3],
];

/**
 * The cart is 30 units wide: wheels centred at 4 and 24, bottles from 3 to 13 and from 14 to 24.
 */
const CARRINHO: readonly Peca[] = [
  ["#14131c", 0, 0, 30, 2],
  ["#3a3e47", 2, 2, 26, 2],
  ...roda(4),
  ...roda(24),
  ["#3a3e47", 27, 4, 2, 44],
  ["#3a3e47", 20, 46, 9, 2],
  ...garrafa(3),
  ...garrafa(14),
];

/** A cart with two nitrous bottles. */
export function desenhaCarrinhoNitro(g: Contexto, x: number, base: number): void {
  ret(g, "rgba(0,0,0,0.4)", x - 1, base, 32, 2);
  // Heights count upwards from the base while canvas rows count downwards: a bottle's outline,
  // raised 4 and 30 high, covers base - 34 to base - 4.
  for (const [cor, dx, sobe, w, h] of CARRINHO) ret(g, cor, x + dx, base - sobe - h, w, h);
}

/**
 * Room kept behind the car, in scene units; the cart takes 30 of it and the rest is a gap.
 */
const COM_NITRO = 44;
const COM_BARRA = 36;

/** Zoom and place of the car, in scene units, so that it fills the studio with all that sticks out of it. */
export function enquadra(id: string, b: Build, meta: ArteDoCarro, nitro: boolean) {
  // Both the build and the car have to allow the long body, or no extra length is counted.
  const frente = ehFunnyCar(b) && aceitaFunnyCar(id) ? meta.size[0] * FC_ESTICA : 0;
  const barra = tem(b.barra) && CARS[id].kind === "rwd" ? COM_BARRA : 0;
  const atras = (nitro ? COM_NITRO : 0) + barra;
  const L = meta.size[0] + frente + atras;
  const A = meta.ground + (tem(b.asa) ? 16 : 4);
  // Zoom goes down to the nearest half and never below 1, so e is a whole number and scene pixels
  // stay even. A car 200 long with A = 64 gives min(2.56, 3.31), so z = 2.5 and e = 5.
  const z = Math.max(1, Math.floor(Math.min(1024 / (2 * L), 424 / (2 * A)) * 2) / 2);
  const e = 2 * z;
  // Centres car and extras together, then moves the car right by what stands behind it. The 200
  // long car above gets x = 28; with the cart, L is 244, e drops to 4 and x becomes 82, with the
  // cart at 38.
  const x = Math.round((FOTO.w / e - L) / 2 + atras);
  return { e, x, base: Math.round(FOTO.chao / e), carrinho: Math.max(2, x - COM_NITRO - barra) };
}

const F_TITULO = '"Chakra Petch", "Saira Semi Condensed", "Arial Narrow", sans-serif';
const F_NUMERO = '"Saira Semi Condensed", "Arial Narrow", sans-serif';

function escreve(g: Contexto, txt: string, x: number, y: number, cor: string, fonte: string): void {
  g.font = fonte;
  g.fillStyle = cor;
  g.fillText(txt, x, y);
}

type Ficha = readonly [txt: string, cor: string, fundo: string];

/**
 * Unknown power, a missing time or an empty class code yields a falsy entry that the filter drops,
 * so no empty chip is painted. A class that CATEGORIAS doesn't list still shows its code, white on
 * yellow.
 */
function fichasDe({ cat, cv, rec, rec402 }: LegendaFoto): Ficha[] {
  const classe = CATEGORIAS[cat];
  const fichas: (Ficha | false | undefined)[] = [
    !!cat && [cat, classe ? (classe.txt ?? "#fff") : "#fff", classe?.cor ?? "#F5B700"],
    cv > 0 && [`${cv} cv`, "#ECEAE4", "#2A2D34"],
    !!rec && [`${fmt3(rec)} s · 201 m`, "#8EF0B3", "#2A2D34"],
    !!rec402 && [`${fmt3(rec402)} s · 402 m`, "#8EF0B3", "#2A2D34"],
  ];
  return fichas.filter((f) => !!f);
}

function legenda(g: Contexto, dados: LegendaFoto): void {
  ret(g, "#0d0c12", 0, LEGENDA, FOTO.w, FOTO.h - LEGENDA);
  ret(g, "#FF7A1F", 0, LEGENDA, FOTO.w, 4);
  g.textBaseline = "alphabetic";
  g.textAlign = "left";
  escreve(g, dados.nome, 40, 664, "#ECEAE4", `600 40px ${F_TITULO}`);
  let x = 40;
  for (const [txt, cor, fundo] of fichasDe(dados)) {
    // The font has to be set before measuring, or the width would be that of the previous
    // lettering. A text 95.3 px wide gets a box of 116, 10 px on each side, and the next chip
    // starts 12 px further on, at 168.
    g.font = `700 24px ${F_NUMERO}`;
    const w = Math.ceil(g.measureText(txt).width) + 20;
    ret(g, fundo, x, 678, w, 30);
    escreve(g, txt, x + 10, 701, cor, g.font);
    x += w + 12;
  }
  // From here x is the right end of a text, so 1240 mirrors the margin of 40 on the left.
  g.textAlign = "right";
  escreve(g, `#${dados.numero} ${dados.apelido}`, 1240, 660, "#FFB27A", `600 28px ${F_TITULO}`);
  escreve(g, "Ronquel BR", 1240, 700, "#9C9991", `500 20px ${F_NUMERO}`);
}

/** Paints the studio picture of one of the player's cars, a part at a time. */
export function* pintaFotoCarro(g: Contexto, id: string, dados: LegendaFoto): Generator<void> {
  estudio(g);
  yield;
  const b = buildOf(id);
  // The steps of preparing the car's pieces become steps of this painting, so a caller that works
  // in slices can pause between them too.
  yield* pecasDoCarro(id, b, { parado: 0 });
  const meta = arteDe(id, b);
  // Without art there is no size to frame by: the car and cart are left out, and the studio and
  // caption still make a picture.
  if (meta) {
    const { e, x, base, carrinho } = enquadra(id, b, meta, dados.nitro);
    g.save();
    // Car and cart are placed in scene units. The restore has to come before the caption, which is
    // laid out in picture pixels.
    g.scale(e, e);
    if (dados.nitro) desenhaCarrinhoNitro(g, carrinho, base);
    drawCar(g, id, b, x, base, { estatico: true });
    g.restore();
    yield;
  }
  legenda(g, dados);
}

/** The whole picture. */
export function desenhaFotoCarro(id: string, dados: LegendaFoto = dadosFoto(id)): Tela {
  const [c, g] = canvasDe(FOTO.w, FOTO.h, OPACA);
  deUmaVez(pintaFotoCarro(g, id, dados));
  return c;
}
