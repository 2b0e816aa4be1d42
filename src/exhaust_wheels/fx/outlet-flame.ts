import { clamp } from "../../core";
import { type Contexto, K } from "../../platform";
import type { PaletaDaChama } from "./flame-colours";
import {
  anguloDaChama,
  CH_CHAO,
  CH_CLARAO,
  CH_DIAM,
  CH_PEDACO,
  CHAMA_FASES,
  chamaQ,
  faseDaChama,
  type FormaDaChama,
} from "./flame-forms";
import { luzDaBoca } from "./flame-light";
import { chamaPoe, chamaParecida } from "./flame-sprite";
import { type Chama, chamaConta, chamaForma, type EstadoChama, type TipoDeChama, vidaVisivel } from "./flame-state";

const { abs, cos, floor, max, min, round, sin } = Math;

/** How the flame of one mouth is drawn. */
export interface OpcoesDaBoca {
  tipo: TipoDeChama;
  noite: boolean;
  /** Height of the mouth over the ground, art px; null: unknown. */
  chao: number | null;
  /** Factors on length and width. */
  k: number;
  gordo: number;
  alfa: number;
  /** Under the car. */
  baixo: boolean;
  /** Bare tongues: no pieces, flashes or diamonds. */
  simples: boolean;
  brilho: boolean;
}

/** The longest tongue drawn last: its length, art px (0: none), and whether it was a strong one. */
export const CHAMA_ULT = { l: 0, forte: false };

/** Longest flame, art px. */
const CHAMA_L_MAX = 140;
/** At night flames look longer. */
const A_NOITE = 1.08;
/** Still tongues of reduced effects: of the launch limiter, and all others. */
const PARADA = { largada: 56, outras: 34 };

/** Full length of a flame out of a mouth of scale e, art px. */
function chamaCompr(forma: FormaDaChama, { r, comp }: Chama, e: number): number {
  switch (forma) {
    case "tiro":
      return min(CHAMA_L_MAX, (34 + 46 * min(2.75, r)) * e);
    case "troca":
      return min(64, (24 + 16 * r) * e);
    case "estalo":
      return min(18, comp * 1.9 * min(1.3, 0.7 + 0.4 * r) * e);
    default:
      return min(84, (22 + 32 * r) * e);
  }
}

/** One tongue: its picture, and the length that shows. */
interface Lingua {
  forma: FormaDaChama;
  fase: number;
  Lq: number;
  lc: number;
  r: number;
  vida: number;
}

/** A mouth while its flame is drawn; place and lengths in art pixels. */
interface Boca {
  i: number;
  x: number;
  y: number;
  ang: number;
  w2: number;
  /** Height over the ground where the flame points at it. */
  cai: number | null;
  baixo: boolean;
  k: number;
  teto: number;
  paleta: PaletaDaChama;
}

/** A flame that reaches the ground spreads along it, further backwards. */
function esborracha(g: Contexto, o: Boca, l: Lingua, variante: number, gord: number, hc: number, hJ: number): void {
  const { paleta, w2, ang, baixo, k } = o;
  const { forma, fase, lc } = l;
  const jato: FormaDaChama = forma === "estalo" ? forma : "fixa";
  const desce = { forma: jato, fase: 0, variante, Lq: chamaQ(1.6 * hJ + 4), w2, ang: anguloDaChama(ang), gord };
  chamaPoe(g, chamaParecida({ ...desce, marcas: 0, teto: 0 }, paleta), o.x, o.y);

  const teto = clamp(round(0.7 * hc), 3, 12);
  const x = o.x + round(hJ * cos(ang));
  const y = o.y + round(hJ * sin(ang)) - round(0.6 * teto);
  const resto = (lc - 0.6 * hJ) * k;
  const noChao = { forma, fase, w2: max(4, teto), gord: 0, marcas: CH_CHAO, teto };
  const paraTras = { ...noChao, variante, Lq: chamaQ(max(8, resto)), ang: 16 };
  const paraFrente = { ...noChao, variante: 1 - variante, Lq: chamaQ(resto * (baixo ? 0.6 : 0.35)), ang: 0 };
  chamaPoe(g, chamaParecida(paraTras, paleta), x, y);
  chamaPoe(g, chamaParecida(paraFrente, paleta), x, y);
}

const MARCAS_DO_FORTE: Partial<Record<FormaDaChama, number>> = { tiro: 1.25, corte: 1.45 };

function marcasDe({ forma, r }: Lingua): number {
  if (forma === "estalo" || forma === "fixa") return 0;
  return CH_PEDACO | CH_CLARAO | (r > (MARCAS_DO_FORTE[forma] ?? 99) ? CH_DIAM : 0);
}

function chamaLingua(g: Contexto, o: Boca, l: Lingua, extras: boolean): void {
  const gord = l.r > 1.8 ? 2 : l.r > 1.15 ? 1 : 0;
  const variante = (floor(l.vida * 977) + o.i) % 2;
  if (o.cai !== null) {
    const hJ = o.cai / max(0.5, sin(o.ang));
    if (l.lc >= 0.85 * hJ) {
      esborracha(g, o, l, variante, gord, o.cai, hJ);
      return;
    }
  }
  const { forma, fase, Lq } = l;
  const marcas = extras ? marcasDe(l) : 0;
  const { w2, teto, paleta } = o;
  chamaPoe(
    g,
    chamaParecida({ forma, fase, variante, Lq, w2, ang: anguloDaChama(o.ang), gord, marcas, teto }, paleta),
    o.x,
    o.y,
  );
}

const parada = (tipo: TipoDeChama, tamanho: number): Lingua => {
  const Lq = chamaQ((tipo === "2step" ? PARADA.largada : PARADA.outras) * tamanho);
  return { forma: "fixa", fase: 0, Lq, lc: Lq, r: 1, vida: 0.1 };
};

/** The two longest tongues of a mouth, and how much light its flames give. */
const MAIORES = { um: null as Lingua | null, dois: null as Lingua | null, luz: 0 };

/** Each mouth begins at another flame: side by side they don't look the same. */
function escolhe({ ps }: EstadoChama, i: number, e: number, tamanho: number, maximo: number): void {
  Object.assign(MAIORES, { um: null, dois: null, luz: 0 });
  for (let n = 0; n < ps.length; n++) {
    const p = ps[(n + 3 * i) % ps.length];
    const k = p.id / vidaVisivel(p);
    if (!chamaConta(p) || k >= 1) continue;
    const forma = chamaForma(p);
    const fase = floor(k * CHAMA_FASES[forma].length);
    const Lq = min(chamaQ(chamaCompr(forma, p, e) * tamanho), maximo);
    const l: Lingua = { forma, fase, Lq, lc: Lq * faseDaChama(forma, fase), r: p.r, vida: p.vida };
    MAIORES.luz = max(MAIORES.luz, p.r * (1 - k));
    if (!MAIORES.um || l.lc > MAIORES.um.lc) {
      MAIORES.dois = MAIORES.um;
      MAIORES.um = l;
    } else if (!MAIORES.dois || l.lc > MAIORES.dois.lc) MAIORES.dois = l;
  }
}

/** Nothing burns below the road, nor inside the pipe. */
function recortaNaBoca(g: Contexto, x: number, y: number, hc: number, acima: number): void {
  g.beginPath();
  g.rect(x - 400, y - acima, 800, acima + hc / K);
  g.clip();
}

/** The flame of mouth `i` at (x, y); without a state a tongue that stands still. */
export function desenhaChamaEscape(
  g: Contexto,
  x: number,
  y: number,
  ang: number,
  r: number,
  st: EstadoChama | null,
  i: number,
  paleta: PaletaDaChama,
  op: OpcoesDaBoca,
): void {
  const { chao: hc, noite, baixo, gordo, k, alfa } = op;
  const rA0 = max(2.5, 0.95 * (r || 3));
  const e = clamp(0.75 + 0.08 * rA0, 0.92, 1.12);
  const kN = noite ? A_NOITE : 1;
  const cai = hc !== null && (baixo || sin(ang) > 0.3);
  const tamanho = kN * (cai ? 1 : k);
  const raso = hc !== null && !cai && hc < 34 && sin(ang) > -0.2 && abs(cos(ang)) > 0.3;
  const boca: Boca = {
    i,
    x: round(x * K),
    y: round(y * K),
    ang,
    w2: max(4, round(2 * rA0 * gordo)),
    cai: cai ? hc : null,
    baixo,
    k,
    teto: raso ? max(2, 2 * round((hc - 1) / 2)) : 0,
    paleta,
  };

  if (st) escolhe(st, i, e, tamanho, 8 * floor((CHAMA_L_MAX * kN) / 8));
  else Object.assign(MAIORES, { um: parada(op.tipo, e * tamanho), dois: null, luz: 0 });
  const { um, dois, luz } = MAIORES;
  CHAMA_ULT.l = um?.lc ?? 0;
  CHAMA_ULT.forte = !!um && um.r > 1.25;
  if (!um) return;

  if (op.brilho && luz > 0.15) {
    const longe = (cai ? min(um.lc, hc) / 2 : 0.3 * um.lc) / K;
    luzDaBoca(g, x + longe * cos(ang), y + longe * sin(ang), um.lc, paleta.brilho, noite, alfa);
  }

  g.save();
  g.imageSmoothingEnabled = false;
  if (hc !== null) recortaNaBoca(g, x, y, hc, baixo ? 0.5 : cai ? (1.3 * rA0 * gordo) / K + 1 : 400);
  if (alfa < 1) g.globalAlpha *= alfa;
  if (dois && dois.lc > 5) chamaLingua(g, boca, dois, false);
  chamaLingua(g, boca, um, !!st && !op.simples);
  g.restore();
}
