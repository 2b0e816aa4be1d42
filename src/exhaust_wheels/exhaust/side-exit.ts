import { arteDe, dadosDrg } from "../../art";
import { type ArteDoCarro, montagemMotor, type PontoSaida, type RodaDaArte, wheelSet } from "../../catalogue";
import { type Build, clamp, modeloDe } from "../../core";
import { K } from "../../platform";
import { ANEL_FOLGA, CANO_ESCAPE, FLANGE_FOLGA } from "./pipe-kinds";
import { geomLateral, type Silhueta } from "./side-silhouette";

declare module "../../core/records" {
  interface Build {
    /** Tip of the side exit: straight out of the side, or degrees by which it leans back from upright. */
    saidaPonta?: "reto" | number;
  }
}

type Ponto = [x: number, y: number];

/** Where a side exit may stand on a body, art pixels. */
export interface ZonasLateral {
  /** Spots on the fender and on the bumper. */
  pl: Ponto[];
  bx: Ponto[];
  pre: Record<"alto" | "baixo" | "frente", Ponto | null>;
  /** The engine is at the rear, and so are the spots. */
  tras: boolean;
  /** Clearance around the wheel, and its centre. */
  arco: number;
  cx: number;
  cy: number;
}

/** A spot of a side exit, on the fender or on the bumper. */
export interface PontoLateral {
  z: "paralama" | "parachoque";
  x: number;
  y: number;
}

export const PONTA_PADRAO = 10;
export const PONTA_MAX = 45;

const RAIO_PLACA = CANO_ESCAPE.paralama.raio + FLANGE_FOLGA;
const RAIO_ANEL = CANO_ESCAPE.parachoque.raio + ANEL_FOLGA;

/** A wheel's centre, and the room that its tyre takes, art pixels. */
export interface VaoDaRoda {
  cx: number;
  cy: number;
  arco: number;
}

export const eixoDoMotor = (id: string): "f" | "r" => (montagemMotor(id) === "traseiro" ? "r" : "f");

/** Radius of a fitted tyre, art pixels. */
const raioDoPneu = (roda: RodaDaArte & { esc?: number }): number => roda.r * K * (roda.esc || 1);

export function vaoDaRoda(id: string, b: Build | null, meta: ArteDoCarro, pos: "f" | "r", passo?: number): VaoDaRoda {
  const roda = (b ? wheelSet(id, b) : meta.wheels).find((r) => r.pos === pos)!;
  const raio = raioDoPneu(roda);
  const Rt = passo ? Math.round(raio / passo) * passo : raio;
  return { cx: roda.cx * K, cy: roda.cy * K, arco: Math.max(Rt + 2, roda.r * K * 1.25) + 3 };
}

/** Pixels on a circle, from the front round. */
const anel = (n: number, r: number): Ponto[] =>
  Array.from({ length: n }, (_, i) => [r * Math.cos((i * 2 * Math.PI) / n), r * Math.sin((i * 2 * Math.PI) / n)]);

const longe = (x: number, y: number, { cx, cy }: VaoDaRoda): number => Math.hypot(x - cx, y - cy);

/** The plate of a fender pipe lies on painted metal all round. */
function noParalama(s: Silhueta, roda: VaoDaRoda, tras: boolean): Ponto[] {
  const borda = anel(16, RAIO_PLACA - 0.5);
  const naLata = (x: number, y: number): boolean =>
    s.pintado(x, y) && borda.every(([dx, dy]) => s.pintado(Math.round(x + dx), Math.round(y + dy)));
  const de = tras ? Math.max(s.xIni + RAIO_PLACA + 2, 0) : s.xPorta + RAIO_PLACA + 2;
  const ate = Math.min(roda.cx, s.W - 1);
  const teto = roda.cy - roda.arco - RAIO_PLACA - 6;
  const pontos: Ponto[] = [];
  for (let x = Math.ceil(de); x <= ate; x++) {
    const topo = tras ? s.cima[x] + RAIO_PLACA + 3 : s.capo(x) + RAIO_PLACA + 2;
    const y0 = Math.max(4, Math.ceil(Math.max(topo, teto)));
    const y1 = Math.min(s.H - 5, s.baixo[x] - RAIO_PLACA - 2);
    for (let y = y0; y <= y1; y++) {
      if (longe(x, y, roda) >= roda.arco + RAIO_PLACA + 1 && naLata(x, y)) pontos.push([x, y]);
    }
  }
  return pontos;
}

/** Part of the bumper, from the wheel on, that a pipe may come through. */
const PERTO_DA_RODA = 0.55;

/** The ring of a bumper pipe stands just above a flat lower edge. */
function noParachoque(s: Silhueta, roda: VaoDaRoda, tras: boolean, chao: number): Ponto[] {
  const borda = anel(12, RAIO_ANEL + 0.5);
  const dentro = ([x, y]: Ponto): boolean => s.cima[x] >= 0 && y >= s.cima[x] && y <= s.baixo[x];
  const folga = roda.arco + RAIO_ANEL + 1;
  let de = tras ? s.xIni + RAIO_ANEL + 4 : roda.cx + folga;
  let ate = tras ? roda.cx - folga : s.xFim - RAIO_ANEL - 4;
  if (tras) de = ate - PERTO_DA_RODA * (ate - de);
  else ate = de + PERTO_DA_RODA * (ate - de);
  const pontos: Ponto[] = [];
  for (let x = Math.ceil(de); x <= ate; x++) {
    const fundo = s.baixo[x];
    if (!(fundo >= 0)) continue;
    const y = Math.round(fundo - RAIO_ANEL - 3);
    if (y < roda.cy - 0.35 * roda.arco || fundo > chao - 2 || longe(x, y, roda) < folga) continue;
    if ([x - 3, x + 3].some((vizinha) => !(Math.abs(s.baixo[vizinha] - fundo) <= 3))) continue;
    if (borda.every(([dx, dy]) => dentro([Math.round(x + dx), Math.round(y + dy)]))) pontos.push([x, y]);
  }
  return pontos;
}

function maisPerto(pontos: readonly Ponto[], [x, y]: Ponto): Ponto | null {
  let melhor: Ponto | null = null;
  let menor = Number.POSITIVE_INFINITY;
  for (const p of pontos) {
    const d = (p[0] - x) ** 2 + (p[1] - y) ** 2;
    if (d < menor) [melhor, menor] = [p, d];
  }
  return melhor;
}

function prontos(pl: Ponto[], bx: Ponto[], roda: VaoDaRoda, tras: boolean): ZonasLateral["pre"] {
  const { cx, cy, arco } = roda;
  const alto = maisPerto(pl, [cx - 0.8 * arco - 0.3 * RAIO_PLACA, cy - arco - 4]);
  let baixo: Ponto | null = null;
  for (const p of pl) if (!baixo || p[1] > baixo[1] || (p[1] === baixo[1] && p[0] > baixo[0])) baixo = p;
  if (alto && baixo && Math.hypot(baixo[0] - alto[0], baixo[1] - alto[1]) <= 8) baixo = null;
  return { alto, baixo, frente: (tras ? bx.at(-1) : bx[0]) ?? null };
}

const ZONAS_LAT = new Map<string, ZonasLateral>();

/** Where a side exit may stand on the car with its tyres; null without a body over the engine, and while it loads. */
export function zonasLateral(id: string, b: Build | null = null): ZonasLateral | null {
  if (dadosDrg(id)) return null;
  const meta = arteDe(id, b);
  const s = geomLateral(id, meta);
  if (!meta || !s) return null;
  // Half a pixel of tyre makes no new set of spots.
  const roda = vaoDaRoda(id, b, meta, eixoDoMotor(id), 0.5);
  const chave = `${modeloDe(id)}|${roda.arco.toFixed(1)}`;
  const pronta = ZONAS_LAT.get(chave);
  if (pronta) return pronta;
  const tras = montagemMotor(id) === "traseiro";
  const pl = noParalama(s, roda, tras);
  const bx = noParachoque(s, roda, tras, meta.ground * K);
  const zonas = { pl, bx, pre: prontos(pl, bx, roda, tras), tras, ...roda };
  ZONAS_LAT.set(chave, zonas);
  return zonas;
}

/** The named spots that this car has. */
export function presetsLateral(id: string, b: Build): { id: "alto" | "baixo" | "frente"; nome: string; xy: Ponto }[] {
  const zonas = zonasLateral(id, b);
  if (!zonas) return [];
  const nomes = {
    alto: "No para-lama, em cima",
    baixo: "No para-lama, embaixo",
    frente: zonas.tras ? "No para-choque de trás" : "No para-choque",
  };
  return (["alto", "baixo", "frente"] as const).flatMap((qual) => {
    const xy = zonas.pre[qual];
    return xy ? [{ id: qual, nome: nomes[qual], xy }] : [];
  });
}

function alvoDe({ pl, bx, pre }: ZonasLateral, pedido: unknown): Ponto | undefined {
  if (Array.isArray(pedido) && pedido.length === 2 && pedido.every(Number.isFinite)) return pedido as Ponto;
  const nomeado = typeof pedido === "string" && Object.hasOwn(pre, pedido) ? pre[pedido as keyof typeof pre] : null;
  return nomeado ?? pre.alto ?? pre.frente ?? pl[0] ?? bx[0];
}

/** The spot nearest to a wanted one; a pointer off the bumper's line still finds it. */
export function encaixaLateral(id: string, b: Build, pedido: PontoSaida | undefined): PontoLateral | null {
  const zonas = zonasLateral(id, b);
  const alvo = zonas && alvoDe(zonas, pedido);
  if (!alvo) return null;
  let melhor: PontoLateral | null = null;
  let menor = Number.POSITIVE_INFINITY;
  const prova = (z: PontoLateral["z"], pontos: readonly Ponto[], pesoY: number): void => {
    for (const [x, y] of pontos) {
      const d = (x - alvo[0]) ** 2 + pesoY * (y - alvo[1]) ** 2;
      if (d < menor) [melhor, menor] = [{ z, x, y }, d];
    }
  };
  prova("paralama", zonas.pl, 1);
  prova("parachoque", zonas.bx, 0.6);
  return melhor;
}

/** The last answer per zone record: a car is drawn many times from one spot. */
const ULTIMO = new WeakMap<ZonasLateral, { pedido: string; ponto: PontoLateral | null }>();

/** Where the side exit of a build stands. */
export function posLateralDe(id: string, b: Build): PontoLateral | null {
  const zonas = zonasLateral(id, b);
  if (!zonas) return null;
  const pedido = String(b.saidaXY ?? "alto");
  const ultimo = ULTIMO.get(zonas);
  if (ultimo?.pedido === pedido) return ultimo.ponto;
  const ponto = encaixaLateral(id, b, b.saidaXY);
  ULTIMO.set(zonas, { pedido, ponto });
  return ponto;
}

/** Tip of the side exit: "reto", or degrees by which it leans back. */
export function pontaLateral({ saidaPonta: ponta }: { saidaPonta?: unknown }): "reto" | number {
  if (ponta === "reto") return "reto";
  const graus = ponta === undefined || ponta === null || ponta === "" ? Number.NaN : Number(ponta);
  return Number.isFinite(graus) ? clamp(Math.round(graus), 0, PONTA_MAX) : PONTA_PADRAO;
}
