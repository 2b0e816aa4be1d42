import { wheelSet } from "../../catalogue";
import { $, OPC } from "../../platform";
import { clamp } from "../../core";
import { larguraArte } from "../../art";
import { telaDe, VW } from "../../shell";
import { type RetPagina, telaoPequeno } from "../auto/big-screen";
import type { JanelaLivre } from "../auto/upright-layout";
import type { DinoMan } from "./run-record";

/** What the window's layout tells the manual mode; page px. */
export interface LugarManual {
  /** The big screen. */
  r: RetPagina;
  /** Upper bound, and the margin at the left edge. */
  teto: number;
  m: number;
  topoCarro: number;
}

interface Pecas {
  D: DinoMan;
  vivo: HTMLElement;
  cq: HTMLElement;
  controles: HTMLElement | null;
  logBox: HTMLElement;
}

const { ceil, floor, max, min, round } = Math;

/** The ground line of the car on the rollers, scene units. */
const CHAO = 326;
/** The pedals stay so far under the upper bound, and no unit is smaller, px. */
const SOB_O_TETO = 118;
const U_MIN = 44;

/** Natural unit of the pedals, as the style sheet has it. */
function unidade(w: number, h: number): number {
  if (OPC.tamToque === "p") return clamp(min(0.13 * h, 0.074 * w), 44, 110);
  if (OPC.tamToque === "g") return clamp(min(0.19 * h, 0.108 * w), 58, 160);
  return clamp(min(0.155 * h, 0.088 * w), 50, 130);
}

const largura = (u: number): number =>
  6 + max(44, 0.86 * u) + max(44, 0.8 * u) + max(44, 0.96 * u) + 2 * max(2, 0.05 * u);
const altura = (u: number): number => max(44, 0.58 * u) + max(44, 0.7 * u) + max(44, 0.9 * u) + 3;

/** The largest pedals up to `u0` that end left of a point of the page, or the smallest there are. */
function ateOnde(u0: number, esq: number, fim: number): number {
  let u = u0;
  while (u > U_MIN && esq + largura(u) > fim) u = max(U_MIN, u - 2);
  return u;
}

/**
 * Keeps the left pedals off the car: small enough to leave its tail free, and where that isn't enough, above the driven
 * wheel.
 */
export function encaixaPedais(
  natural: number,
  piso: { left: number; bottom: number },
  roda: { esq: number; topo: number; cauda?: number },
  teto: number,
): { u: number; sobe: number } {
  const u0 = roda.cauda === undefined ? natural : ateOnde(natural, piso.left, roda.cauda);
  const sobreARoda = max(0, piso.bottom - roda.topo);
  if (piso.left + largura(u0) <= roda.esq) return { u: u0, sobe: 0 };
  if (piso.bottom - sobreARoda - altura(u0) >= teto + SOB_O_TETO) return { u: u0, sobe: sobreARoda };
  const u = ateOnde(u0, piso.left, roda.esq);
  return { u, sobe: piso.left + largura(u) > roda.esq ? sobreARoda : 0 };
}

/** The window that the pedals were fitted to, and whether they still have to be measured in it. */
let feito = "";
let pendente = false;

function ajustaPedais({ D, controles }: Pecas, teto: number): void {
  if (controles?.dataset["modo"] !== "pedais") return;
  const { innerWidth: w, innerHeight: h } = window;
  const chave = `${w}:${h}:${OPC.tamToque}`;
  const { style } = controles;
  if (feito !== chave || !style.getPropertyValue("--pedais")) {
    feito = chave;
    pendente = true;
    style.removeProperty("--u");
    style.removeProperty("--sobe-pedais");
    style.setProperty("--pedais", "1");
    return;
  }
  if (!pendente) return;
  const piso = $(".pd-piso.esq", controles)?.getBoundingClientRect();
  const art = larguraArte(D.s);
  const motriz = wheelSet(D.id, D.b).find((r) => r.driven);
  if (!piso?.width || !art || !motriz) return;
  pendente = false;
  const u0 = unidade(w, h);
  const cauda = round(VW * 0.3 - art / 2);
  const roda = {
    esq: telaDe(cauda + motriz.cx - motriz.r - 4, 0)[0] - 4,
    topo: telaDe(0, CHAO - 2 * motriz.r - 2)[1] - 4,
    cauda: telaDe(cauda, 0)[0],
  };
  const { u, sobe } = encaixaPedais(u0, piso, roda, teto);
  if (u !== u0) style.setProperty("--u", `${floor(u)}px`);
  if (sobe > 0) style.setProperty("--sobe-pedais", `${ceil(sobe)}px`);
}

/** The touch controls at the left: their right edge and their top; null without any. */
function pedaisDaEsquerda(controles: HTMLElement | null): { fim: number; topo: number } | null {
  const caixas = [...(controles?.querySelectorAll(".t-sobe, .t-desce, .t-alav, .t-emb, .t-freio, .pd-piso.esq") ?? [])]
    .map((e) => e.getBoundingClientRect())
    .filter((r) => r.width > 0);
  if (!caixas.length) return null;
  return { fim: max(...caixas.map((r) => r.right)), topo: min(...caixas.map((r) => r.top)) };
}

interface LugarDoVivo {
  x: number;
  w: number;
  h: number;
}

const escritos = new WeakMap<HTMLElement, string>();

function poe(e: HTMLElement, estilo: Record<string, number>): void {
  const texto = Object.entries(estilo)
    .map(([k, px]) => `${k}:${round(px)}px`)
    .join(";");
  if (escritos.get(e) === texto) return;
  escritos.set(e, texto);
  e.style.cssText = texto;
}

/** Places dash, datalogger and pedals; says how much the throttle needs at the right edge. */
export function posicionaManual(p: Pecas, { r, teto, m, topoCarro }: LugarManual): { direita: number } {
  const { vivo, cq, controles, logBox, D } = p;
  ajustaPedais(p, teto);
  const acel = controles && $(".t-acel", controles)?.getBoundingClientRect();
  const wTq = acel?.width ? window.innerWidth - acel.left + 6 : 0;

  const asp = D.layQ.W / D.layQ.H;
  const alto = ({ w, h }: LugarDoVivo): number => clamp(min(h - 12, 280, (w - 12) / asp), 46, 280);
  const esq = pedaisDaEsquerda(controles);
  const fundo = min(topoCarro, esq?.topo ?? topoCarro);
  let lugar: LugarDoVivo = { x: m, w: clamp(r.l - 2 * m, 240, 720), h: max(110, fundo - 4 - teto) };
  if (esq) {
    const aoLado = {
      x: esq.fim + 6,
      w: clamp(r.l - m - esq.fim - 6, 200, 720),
      h: max(110, topoCarro - 4 - teto),
    };
    if (alto(aoLado) > alto(lugar) + 4) lugar = aoLado;
  }
  const h = alto(lugar);
  poe(cq, { width: h * asp, height: h });
  poe(vivo, { left: lugar.x, top: teto, width: min(lugar.w, h * asp + 12), "max-height": lugar.h });
  const { innerWidth: w, innerHeight: a } = window;
  if (telaoPequeno()) poe(logBox, { left: 0, top: 0, width: w, height: a });
  else poe(logBox, { left: m, top: teto, width: clamp(w - 2 * m - wTq, 260, 820), height: a - teto - m });
  return { direita: m + wTq };
}

/** What the driver's seat takes of a window held upright, px: the instruments' height, and the pedals' upper edge. */
export interface PainelEmPe {
  alto: number;
  fundo: number;
}

/** Held upright there is a strip for the pedals alone: they stand where they always do. */
function pedaisEmPe(controles: HTMLElement | null): number {
  if (!controles) return Number.POSITIVE_INFINITY;
  feito = "";
  for (const nome of ["--u", "--sobe-pedais", "--pedais"]) controles.style.removeProperty(nome);
  const acel = $(".t-acel", controles)?.getBoundingClientRect();
  return min(pedaisDaEsquerda(controles)?.topo ?? window.innerHeight, acel?.top ?? window.innerHeight) - 6;
}

/** Places the instruments over the big screen, as wide as the window. */
export function posicionaManualEmPe(
  { D, vivo, cq, controles, logBox }: Pecas,
  { esq, larg, teto, fim }: JanelaLivre,
): PainelEmPe {
  const asp = D.layQ.W / D.layQ.H;
  const h = min(280, larg / asp);
  poe(cq, { width: h * asp, height: h });
  poe(vivo, { left: esq + (larg - h * asp) / 2, top: teto, width: h * asp, "max-height": h + 12 });
  if (telaoPequeno()) poe(logBox, { left: 0, top: 0, width: window.innerWidth, height: window.innerHeight });
  else poe(logBox, { left: esq, top: teto, width: larg, height: fim - teto });
  return { alto: h, fundo: min(fim, pedaisEmPe(controles)) };
}
