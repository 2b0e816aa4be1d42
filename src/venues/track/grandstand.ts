import { canvasDe, type Tela } from "../../platform";
import { deUmaVez } from "../../core";
import {
  pxDisco,
  pxLarg,
  pxText,
  type Pincel,
  pincelCen,
  sombra,
  rngCen,
  sorteia,
  claCor,
  escCor,
  misCor,
  type PaletaCena,
} from "../../shell";
import { iconeCen } from "../street/ad-icons";
import { CEN_CABELOS, CEN_PELES } from "../people/people";
import type { CamadaPintada, Festa, LuzCena } from "../scenery-records";
import { marcaPistaCen } from "./sponsor-marks";
import { anuncioCen } from "./track-ads";
import { COBERTURAS } from "./stand-roofs";
import { modoDaPista } from "./track-signs";

const P = 1024;

export type OpcoesArquibancada = Omit<Festa, "fundo" | "patio" | "espelho" | "semTenda" | "varal">;

export interface Arquibancada extends CamadaPintada {
  quadros: [Tela, Tela];
}

const CORES = [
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
];
/** Far shirts lose some of their colour. */
const CINZA = "#7c7a88";
/** A dark mast flag is drawn chequered. */
const BANDEIRAS = ["#14131c", "#f2d21b", "#c8201a", "#1f8a3a", "#2050c0"];

/** Rows of seats are this far apart. */
const FILEIRA = 8;
interface Planta {
  h: number;
  /** Row of the banner with the venue's name: between the decks, or over two rows of the only one. */
  faixa: number;
  setores: readonly (readonly [x0: number, x1: number])[];
  /** First row of each deck. */
  andares: readonly number[];
  fileiras: number;
}
const BAIXA: Planta = {
  h: 92,
  faixa: 40,
  setores: [
    [12, 330],
    [470, 790],
  ],
  andares: [22],
  fileiras: 8,
};
const ALTA: Planta = {
  h: 120,
  faixa: 62,
  setores: [
    [8, 500],
    [560, 1000],
  ],
  andares: [20, 76],
  fileiras: 5,
};
/** One frame of one section being painted. */
interface Setor extends Pincel {
  Pal: PaletaCena;
  q: 0 | 1;
  r(): number;
  x0: number;
  x1: number;
  op: OpcoesArquibancada;
}

/** The boards along the roof are about this wide, and end on this row. */
const PLACA_LARGA = 120;
const PLACAS_ATE = 20;

/** Whole boards along the roof; they take turns, and go on in the next section. */
function placas({ g, c, ret, Pal, x0, x1 }: Setor, k: number): number {
  const m = modoDaPista(Pal);
  ret(c("#1c1c24"), x0, 11, x1 - x0, 9);
  const n = Math.max(1, Math.round((x1 - x0) / PLACA_LARGA));
  const borda = (i: number): number => Math.round(x0 + ((x1 - x0) * i) / n);
  for (let i = 0; i < n; i++, k++) {
    const x = borda(i) + 2;
    const w = borda(i + 1) - 2 - x;
    if (k % 2) anuncioCen(g, x, 11, w, 9, k, Pal, m);
    else marcaPistaCen(g, k / 2, x, 11, w, 9, Pal, m);
  }
  return k;
}

/** Everyone takes the same eight draws, whatever comes of them: both frames hold the same people. */
function torcedor({ c, ret, q, r, op }: Setor, x: number, y: number, s: number, camisas: readonly string[]): void {
  const rp = r();
  const camisa = c(sorteia(r, camisas));
  const pele = c(sorteia(r, CEN_PELES));
  const cabeludo = r() < 0.25;
  const cabelo = c(sorteia(r, CEN_CABELOS));
  const rb = r();
  const rf = r();
  const bandeira = c(sorteia(r, camisas));

  const pulou = q === 1 && rp < 0.28;
  const yy = pulou ? y - 1 : y;
  ret(escCor(camisa, s), x, yy + 2, 2, 4);
  ret(escCor(pele, s), x, yy, 2, 2);
  if (cabeludo) ret(escCor(cabelo, s), x, yy, 2, 1);
  if (pulou && rb < 0.5) for (const bx of [x - 1, x + 2]) ret(pele, bx, yy - 1, 1, 2);
  if (rf >= (op.bandeiras || 0.02)) return;
  // The boards along the roof stay free.
  const topo = Math.max(PLACAS_ATE, yy - 7);
  ret(c("#6a6a72"), x + 1, topo, 1, yy - topo);
  ret(bandeira, x + 2, topo + q, 5, 3);
  ret(claCor(bandeira, 0.3), x + 2, topo + q, 5, 1);
}

function fileira(p: Setor, y: number, s: number, camisas: readonly string[]): void {
  const { c, ret, r, x0, x1, op } = p;
  const degrau = c(op.degrau ?? "#9a98a2");
  ret(escCor(degrau, 0.2 + s), x0, y + 6, x1 - x0, 1);
  ret(escCor(degrau, 0.45 + s), x0, y + 7, x1 - x0, 1);
  const cadeira = escCor(c(op.cadeira || "#2850a0"), s);
  for (let x = x0 + 2; x < x1 - 2; x += 3) {
    const corredor = (x - x0) % 96 < 5;
    if (corredor) continue;
    ret(cadeira, x, y + 3, 2, 3);
    if (r() <= (op.dens || 0.74)) torcedor(p, x, y, s, camisas);
  }
}

function faixa({ g, c, ret, x0, x1, op }: Setor, y: number): void {
  const texto = op.texto || "FESTIVAL DA ARRANCADA";
  const tinta = c(op.corTexto || "#14131c");
  ret(c("#14131c"), x0, y - 2, x1 - x0, 15);
  ret(c(op.corFaixa || "#e2661f"), x0 + 1, y - 1, x1 - x0 - 2, 13);
  const w = pxLarg(texto, 2);
  for (let x = x0 + 8; x + w < x1 - 8; x += w + 40) {
    pxText(g, texto, x, y + 1, tinta, 2);
    if (x + w + 25 < x1) iconeCen(g, "estrela", x + w + 16, y + 2, tinta);
  }
}

/** Row of the flag that passes over the heads of the upper deck. */
const BANDEIRAO_Y = 28;

function bandeirao({ g, c, ret, x0 }: Setor, seed: number): void {
  const x = x0 + 60 + Math.floor(120 * rngCen(seed + 5)());
  ret(c("#1f8a3a"), x, BANDEIRAO_Y, 70, 26);
  for (let j = 0; j < 20; j++) {
    const w = Math.round(29 * (1 - Math.abs(j - 10) / 10));
    ret(c("#f2d21b"), x + 35 - w, BANDEIRAO_Y + 3 + j, 2 * w, 1);
  }
  pxDisco(g, x + 35, BANDEIRAO_Y + 13, 6, c("#2050c0"));
  // The cloth lies in folds over the people under it.
  for (let k = 6; k < 70; k += 12) ret(sombra(0.14), x + k, BANDEIRAO_Y, 4, 26);
}

function andares(p: Setor, planta: Planta, camisas: readonly string[]): void {
  planta.andares.forEach((y0, andar) => {
    for (let i = 0; i < planta.fileiras; i++) {
      // By day the roof throws its shadow over the first rows.
      const s = !p.Pal.ehNoite && !andar && i < 2 ? 0.3 : 0;
      fileira(p, y0 + FILEIRA * i, s, camisas);
    }
  });
}

/** Mast flags and roof lamps; `sobe` is how far the roof has pushed the stand down its canvas. */
function luzesDoTeto({ Pal, ret, r, x0, x1, op }: Setor, sobe: number, luzes: LuzCena[] | null): void {
  if (op.mastros && luzes) {
    for (let x = x0 + 40; x < x1 - 20; x += 110)
      luzes.push({ x, y: 3 + sobe, tipo: "bandeira", cor: sorteia(r, BANDEIRAS), fase: 0.07 * x });
  }
  if (!Pal.ehNoite) return;
  for (let x = x0 + 20; x < x1 - 10; x += 60) {
    ret("#fff6dc", x - 2, 11, 5, 1);
    luzes?.push({ x, y: 12 + sobe, tipo: "glow", cor: "#fff0d0", r: 12 });
  }
}

/** The grandstands with their crowd, in two frames; it pauses behind each section. */
export function* arquibancadaEmPartes(
  Pal: PaletaCena,
  seed: number,
  op: OpcoesArquibancada = {},
): Generator<void, Arquibancada> {
  const planta = op.alta ? ALTA : BAIXA;
  const cobertura = COBERTURAS[op.cobertura ?? "reta"];
  const camisas = (op.cores || CORES).map((cor) => misCor(cor, CINZA, 0.3));
  const h = planta.h + cobertura.sobe;
  const luzes: LuzCena[] = [];

  const quadro = function* (q: 0 | 1): Generator<void, Tela> {
    const [tela, g] = canvasDe(P, h);
    g.translate(0, cobertura.sobe);
    const pincel = pincelCen(g, Pal, modoDaPista(Pal));
    const { c, ret } = pincel;
    let placa = 0;
    for (const [x0, x1] of op.setores ?? planta.setores) {
      const p: Setor = { ...pincel, Pal, q, r: rngCen(seed + x0), x0, x1, op };
      cobertura.pinta(p, x0, x1, c(op.corTeto ?? cobertura.cor));
      placa = placas(p, placa);
      ret(c("#3a3a46"), x0, 20, x1 - x0, planta.h - 20);
      andares(p, planta, camisas);
      for (let x = x0 + 30; x < x1 - 10; x += 96) ret(c("#1c1c24"), x, PLACAS_ATE, 2, planta.h - PLACAS_ATE);
      if (op.alta || op.texto) faixa(p, planta.faixa);
      if (op.alta && op.bandeirao) bandeirao(p, seed);
      luzesDoTeto(p, cobertura.sobe, q ? null : luzes);
      yield;
    }
    return tela;
  };
  const quadros: Arquibancada["quadros"] = [yield* quadro(0), yield* quadro(1)];
  return { c: quadros[0], quadros, luzes, P, h };
}

export const arquibancadaCen = (...o: Parameters<typeof arquibancadaEmPartes>): Arquibancada =>
  deUmaVez(arquibancadaEmPartes(...o));
