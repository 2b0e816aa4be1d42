import { clamp, type EstadoCena } from "../../core";
import { type Contexto, K } from "../../platform";
import type { BocaEscape } from "../hooks";
import { chamaReduzida } from "../../shell";
import { combustivelDe, type DonoDeEfeito, PASSO_FX, queimaDiesel, relogioFx, wgCospeFogo } from "./effect-owner";
import { CHAMA_PALETAS, type NomePaleta, type PaletaDaChama, paletaDoCombustivel } from "./flame-colours";
import { chamaLuz } from "./flame-light";
import { apagaFumaca, chamaFumo, chamaFumoDesenha } from "./flame-smoke";
import {
  atualizaChama,
  type Chama,
  chamaConta,
  chamaForte,
  type EstadoChama,
  estadoChama,
  type TipoDeChama,
  vidaVisivel,
} from "./flame-state";
import { CHAMA_AR, chamaArQuente } from "./heat-shimmer";
import { CHAMA_ULT, desenhaChamaEscape, type OpcoesDaBoca } from "./outlet-flame";
import { recorteRodas } from "./outlet-pose";
import {
  apagaFaiscas,
  estadoFaisca,
  type EstadoFaisca,
  FAISCA_ESTADOS,
  FAISCA_VENTO,
  faiscasCarro,
  faiscasPassaram,
  soltaFaiscas,
} from "./sparks";

const { atan2, cos, max, PI, sin } = Math;

/** What a caller may tell of the flames of a car. */
export interface OpcoesDeChama {
  dono?: object;
  tipo?: TipoDeChama;
  /** Strength, 0.6..1.6. */
  forca?: number;
  diesel?: boolean;
  /** Fuel, or a palette instead of the fuel's. */
  comb?: string;
  paleta?: NomePaleta;
  /** m/s. */
  v?: number;
  noite?: boolean;
  /** The road below the body's corner, scene units. */
  chao?: number;
  pal?: EstadoCena["pal"];
  /** s. */
  agora?: number;
  /** False leaves it out: light, shimmer, smoke and all that flies off; the sparks; the glow. */
  extras?: boolean;
  faiscas?: boolean;
  brilho?: boolean;
}

/** Length and width of a flame out of a wastegate, and of one that points at the viewer. */
const CHAMA_WG_K = 0.62;
const CHAMA_FRENTE_K = 0.55;
const CHAMA_FRENTE_GORDO = 2;
/** Shortest flame that lights up the road, art px, and mouths of a car that give light: four would burn out the picture. */
const CLAREIA = 14;
const LUZES = 2;

function apaga(dono: object | undefined): void {
  const st = estadoChama(dono);
  Object.assign(st, { tipo: "limpo", ult: -1, chute: 0 });
  st.ps.length = 0;
  apagaFumaca(st);
  apagaFaiscas(dono ? FAISCA_ESTADOS.get(dono) : estadoFaisca());
}

/** What happened among the flames in this drawing. */
interface Novidade {
  nasceu: boolean;
  forte: boolean;
  /** The largest that just went out. */
  apagou: Chama | null;
}

function olha({ ps }: EstadoChama): Novidade {
  const nova: Novidade = { nasceu: false, forte: false, apagou: null };
  for (const p of ps) {
    if (p.id === 0 && chamaConta(p)) {
      nova.nasceu = true;
      nova.forte ||= chamaForte(p);
    }
    if (p.fz || !(p.bola || p.r >= 0.9) || p.id < (p.bola ? vidaVisivel(p) : 0.8 * p.vida)) continue;
    p.fz = true;
    if (!nova.apagou || p.r > nova.apagou.r) nova.apagou = p;
  }
  return nova;
}

/** Sparks of a launch: how many fly out of a mouth, and how fast. */
function faiscasDaBoca(tipo: TipoDeChama, i: number, bocas: number, forte: boolean): [n: number, vel: number] {
  const mais = forte ? 1 : 0;
  if (tipo === "2step") return [bocas > 2 ? 1 + mais : 2 + 2 * mais, 200 + 50 * mais];
  return [i ? 0 : 1 + mais, 150 + 40 * mais];
}

/** Where a mouth's flame points: the wind turns it backwards by the share l. */
function direcao({ baixo, reto, ang }: BocaEscape, l: number): number {
  if (baixo) return PI / 2 + 0.35;
  const a = reto ? -PI / 2 - 0.2 : ang;
  return a + l * atan2(sin(PI - a), cos(PI - a));
}

/** One drawing of one car's flames. */
interface Cena {
  g: Contexto;
  ox: number;
  oy: number;
  /** Null when effects are reduced: the flames stand still. */
  st: EstadoChama | null;
  o: OpcoesDeChama;
  dono: object | undefined;
  /** m/s. */
  v: number;
  tipo: TipoDeChama;
  agora: number;
  comb: string;
  paleta: PaletaDaChama;
  noite: boolean;
  alfa: number;
  /** The road, art px below the body's corner. */
  chao: number | null;
  extras: boolean;
  nova: Novidade;
  /** Mouths that lit the road, mouths that smoked, and whether the air shimmered. */
  luzes: number;
  fumos: number;
  tremeu: boolean;
}

/** Reused for every mouth. */
const CHAMA_OP: OpcoesDaBoca = {
  tipo: "corte",
  noite: false,
  chao: null,
  k: 1,
  gordo: 1,
  alfa: 1,
  baixo: false,
  simples: false,
  brilho: true,
};

function alturaDaBoca(c: Cena, boca: BocaEscape): number | null {
  const chao = boca.baixo && boca.chao !== undefined ? boca.chao : c.chao;
  return chao === null ? null : max(2, chao - boca.y);
}

/** Further than this no flame reaches from its mouth, scene units. */
const ALCANCE = 100;

/** Hides what burns behind wheels and body. The small box comes first: cutting the whole screen along a body is slow. */
function recortaNoCarro(g: Contexto, ox: number, oy: number, boca: BocaEscape): void {
  g.beginPath();
  g.rect(ox + boca.x / K - ALCANCE, oy + boca.y / K - ALCANCE, 2 * ALCANCE, 2 * ALCANCE);
  g.clip();
  if (boca.baixo && boca.rodas) recorteRodas(g, ox, oy, boca);
  if (!boca.sobLata) return;
  g.translate(ox, oy);
  g.scale(1 / K, 1 / K);
  g.clip(boca.sobLata);
  g.scale(K, K);
  g.translate(-ox, -oy);
}

function chamaDaBoca(c: Cena, boca: BocaEscape, i: number, ang: number): void {
  const { g, ox, oy, noite, alfa, paleta } = c;
  const baixo = !!boca.baixo;
  const deFrente = !!boca.reto && !baixo;
  const altura = alturaDaBoca(c, boca);
  const [x, y] = [ox + boca.x / K, oy + boca.y / K];
  const escondida = (baixo && !!boca.rodas) || !!boca.sobLata;
  if (escondida) {
    g.save();
    recortaNoCarro(g, ox, oy, boca);
  }
  Object.assign(CHAMA_OP, {
    tipo: c.tipo,
    noite,
    alfa,
    chao: altura,
    k: boca.tipo === "wg" ? CHAMA_WG_K : deFrente ? CHAMA_FRENTE_K : 1,
    gordo: deFrente ? CHAMA_FRENTE_GORDO : 1,
    baixo,
    simples: !c.extras,
    brilho: c.o.brilho !== false && i < LUZES,
  } satisfies OpcoesDaBoca);
  desenhaChamaEscape(g, x, y, ang, boca.r, c.st, i, paleta, CHAMA_OP);
  const clareia = c.extras && CHAMA_ULT.l >= CLAREIA && c.luzes < LUZES;
  if (clareia) c.luzes++;
  const luz = (): void =>
    chamaLuz(g, x, y, ang, CHAMA_ULT.l, paleta, noite, alfa, altura === null ? null : y + altura / K, baixo);
  // The light of a flame under the car stays there; any other shines on the body too.
  if (clareia && baixo) luz();
  if (escondida) g.restore();
  if (clareia && !baixo) luz();
}

/** Shimmering air and smoke above a flame that was just drawn. */
function depoisDaChama(c: Cena, boca: BocaEscape, ang: number): void {
  if (!c.st || !c.extras || CHAMA_ULT.l <= 0 || boca.baixo) return;
  if (!c.noite && !c.tremeu && CHAMA_ULT.l >= CHAMA_AR.min) {
    c.tremeu = true;
    chamaArQuente(c.g, c.ox + boca.x / K, c.oy + boca.y / K, ang, CHAMA_ULT.l, c.agora, c);
  }
  if (!c.nova.apagou || boca.tipo === "wg" || c.fumos >= 2) return;
  c.fumos++;
  chamaFumo(c.st, boca, ang, CHAMA_ULT.l, c.nova.apagou, c.comb, c.chao);
}

/** The sparks that a car's flames throw; null when none may fly. */
function faiscasDe(c: Cena): EstadoFaisca | null {
  if (!c.st || c.o.faiscas === false) return null;
  const st = estadoFaisca(c.o.dono);
  if (faiscasPassaram(st, c.agora)) apagaFaiscas(st);
  return st;
}

/** Steps and draws the flames of one car at all its mouths; (ox, oy) is the corner of its body. */
export function chamasEscape(
  g: Contexto,
  ox: number,
  oy: number,
  boca: BocaEscape | null | undefined,
  o: OpcoesDeChama,
): void {
  if (!boca) return;
  const dono: DonoDeEfeito | undefined = o.dono;
  const tipo = o.diesel || queimaDiesel(dono) ? "limpo" : (o.tipo ?? "corte");
  if (tipo === "limpo") {
    apaga(dono);
    return;
  }
  const reduzida = chamaReduzida();
  if (reduzida && tipo === "estalo") return;

  const agora = o.agora ?? relogioFx();
  const st = reduzida ? null : estadoChama(dono);
  if (st) atualizaChama(st, tipo, clamp(o.forca ?? 1, 0.6, 1.6), agora);
  const nova: Novidade = st ? olha(st) : { nasceu: false, forte: false, apagou: null };
  const extras = !reduzida && o.extras !== false;
  if (st && extras && nova.forte) st.chute = 1;

  const bocas = boca.todas ?? [boca];
  const comb = o.comb ?? combustivelDe(dono);
  const paleta = o.paleta ? CHAMA_PALETAS[o.paleta] : paletaDoCombustivel(comb);
  const v = o.v ?? dono?.v ?? 0;
  const noite = !!o.noite;
  const chao = o.chao === undefined ? (bocas.find((b) => b.chao !== undefined)?.chao ?? null) : o.chao * K;
  const c: Cena = {
    g,
    ox,
    oy,
    st,
    o,
    dono,
    v,
    tipo,
    agora,
    comb,
    paleta,
    noite,
    alfa: noite ? 1 : paleta.dia,
    chao,
    extras,
    nova,
    luzes: 0,
    fumos: 0,
    tremeu: false,
  };
  const faiscas = faiscasDe(c);
  const solta = !!faiscas && nova.nasceu && (tipo === "2step" || tipo === "corte");
  const inclina = clamp(v / 42, 0, 0.75);
  const wg = !dono || wgCospeFogo(dono);

  // Behind the flames: over them it would dull the fire.
  if (st && extras && st.fu.length) {
    const dt = st.fuT === null ? 0 : clamp(agora - st.fuT, 0, PASSO_FX);
    chamaFumoDesenha(g, ox, oy, st, dt, v, o.pal);
  }

  bocas.forEach((b, i) => {
    if (b.tipo === "wg" && !wg) return;
    const ang = direcao(b, inclina);
    chamaDaBoca(c, b, i, ang);
    depoisDaChama(c, b, ang);
    if (!solta || !faiscas || b.tipo === "wg") return;
    const [n, vel] = faiscasDaBoca(tipo, i, bocas.length, nova.forte);
    soltaFaiscas(faiscas, b.x / K + 2 * cos(ang), b.y / K + 2 * sin(ang), ang, n, vel);
  });

  if (st?.fu.length) st.fuT = agora;

  if (!faiscas?.ps.length) return;
  const [primeira] = bocas;
  g.save();
  if (primeira.baixo && primeira.rodas) recorteRodas(g, ox, oy, primeira);
  faiscasCarro(g, ox, oy, faiscas, agora, chao === null ? null : chao / K, v * FAISCA_VENTO);
  g.restore();
}
