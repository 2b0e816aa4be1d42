import type { Contexto } from "../../platform";
import type { Race } from "../../core";
import type { AreaPainel, RetPainel, FaixaPainel } from "../../instruments";
import { keys } from "../input";
import { seguraLargada, travaPresa } from "./hold-rule";
import { pxText } from "../../shell";
import { modoCxAuto } from "../../sim";

/** What the selector of a converter box shows. */
export interface SeletorCx {
  pos: "R" | "N" | "D";
  modo: "D" | "M";
  /** The automatic holds its gears. */
  esporte: boolean;
  /** 1 = first. */
  marcha: number;
  /** The box has a transbrake; it, or the foot brake, holds the car now. */
  trava: boolean;
  travaOn: boolean;
  freioOn: boolean;
  /** The car creeps through the brake. */
  empurra: boolean;
  /** Scene units of one dot. */
  esc?: number;
}

/** Behind the finish the selector reads neutral below this speed, m/s. */
const NEUTRO = 8;

const naLinha = ({ fase, s, livre }: Race): boolean => (fase === "tree" && !s.launched) || !!livre?.parado;

const depoisDaChegada = ({ fase, s, dist }: Race): boolean => fase === "run" && s.x >= dist && s.v < NEUTRO;

/** The gear as the driver of a converter box reads it. */
export function textoMarchaCx(R: Race): string {
  const { s, fase } = R;
  if (s.gear < 0) return "R";
  if (!s.cx.conv) return fase === "burnout" ? "1" : String(s.gear + 1);
  if (depoisDaChegada(R)) return "N";
  if (fase === "burnout" || naLinha(R)) return "D";
  return `${modoCxAuto(s) || "D"}${s.gear + 1}`;
}

export function estadoSeletorCx(R: Race): SeletorCx | null {
  const { s } = R;
  if (!s.cx.conv) return null;
  const preso = naLinha(R);
  const travaOn = preso && travaPresa(s);
  return {
    pos: s.gear < 0 ? "R" : depoisDaChegada(R) ? "N" : "D",
    modo: s.cxModo === "M" ? "M" : "D",
    esporte: modoCxAuto(s) === "S",
    marcha: s.gear + 1,
    trava: s.cx.trava,
    travaOn,
    freioOn: preso && !travaOn && (keys.brake || seguraLargada(s)),
    empurra: s.empurra,
  };
}

interface MedidasSeletor {
  u: number;
  pad: number;
  cel: number;
  wm: number;
  h1: number;
  h2: number;
  w: number;
  h: number;
}

export function medidasSeletorCx({ esc: u = 1 }: Pick<SeletorCx, "esc">): MedidasSeletor {
  const [pad, cel, wm, h1, h2] = [2 * u, 9 * u, 18 * u, 15 * u, 11 * u];
  return { u, pad, cel, wm, h1, h2, w: 2 * pad + 2 * cel + 3 * u + wm, h: h1 + h2 };
}

type Ponto = { x: number; y: number };

/** Beside or above what stands at the right of the cluster; null without room. */
function juntoDosVizinhos(
  vizinhos: readonly RetPainel[],
  qd: number,
  fim: number,
  { Rr, topo, base }: FaixaPainel,
  { w, h }: { w: number; h: number },
): Ponto | null {
  if (Rr - fim >= w + 4) return { x: fim + 4, y: base - h };
  const maisAlto = Math.min(...vizinhos.map((v) => v.y));
  const ate = Math.min(Rr, ...vizinhos.map((v) => v.x + v.w + 40));
  return maisAlto - topo >= h + 4 && ate - (qd + 4) >= w ? { x: qd + 4, y: maisAlto - h - 3 } : null;
}

/** Top left corner of the selector, clear of the other instruments. */
export function posSeletorCx(A: AreaPainel, faixa: FaixaPainel, medidas: { w: number; h: number }): Ponto {
  const { w, h } = medidas;
  const { L, Rr, topo, base } = faixa;
  const qd = A.x + A.w;
  const vizinhos = [A.pod, A.tres].filter((v): v is NonNullable<typeof v> => !!v && v.x >= qd - 2);
  const lugar = (vizinhos.length > 0 && juntoDosVizinhos(vizinhos, qd, A.x0 + A.total, faixa, medidas)) ||
    (!vizinhos.length && Rr - qd >= w + 4 && { x: qd + 4, y: A.y + A.h - h }) ||
    (A.x0 - L >= w + 4 && { x: A.x0 - w - 4, y: base - h }) || { x: qd - w, y: topo - h - 5 };
  return { x: Math.round(lugar.x), y: Math.round(lugar.y) };
}

const COR_MODO = { M: "#4ab8ff", S: "#ff9a1f", D: "#43f08a" };

/** What the mode window reads, and its colour. */
function leitura({ pos, modo, esporte, marcha }: SeletorCx): [texto: string, cor: string] {
  const letra = modo === "M" ? "M" : esporte ? "S" : "D";
  return [pos === "D" ? `${letra}${marcha}` : pos === "R" ? "R" : "-", COR_MODO[letra]];
}

/** Draws the selector; its width. */
export function desenhaSeletorCambio(g: Contexto, x: number, y: number, st: SeletorCx): number {
  const { u, pad, cel, wm, h1, h2, w, h } = medidasSeletorCx(st);
  const ret = (cor: string, ...r: [number, number, number, number]): void => {
    g.fillStyle = cor;
    g.fillRect(...r);
  };
  ret("#07070a", x - u, y - u, w + 2 * u, h + 2 * u);
  ret("#1b1c22", x, y, w, h);
  ret("#2c2e36", x, y, w, u);

  for (const [i, letra] of (["N", "D"] as const).entries()) {
    const cx = x + pad + i * cel;
    const acesa = st.pos === letra;
    if (acesa) ret("#ffd23a", cx, y + 2 * u, cel - u, h1 - 3 * u);
    pxText(g, letra, cx + 2 * u, y + 5 * u, acesa ? "#14131c" : "#6d7280", u);
  }

  const xm = x + pad + 2 * cel + 2 * u;
  const [texto, cor] = leitura(st);
  ret("#0d0e12", xm, y + 2 * u, wm, h1 - 3 * u);
  pxText(g, texto, xm + wm / 2, y + 5 * u, cor, u, "center");

  const preso = st.trava ? st.travaOn : st.freioOn;
  ret(preso ? (st.trava ? "#e0302a" : "#ff9a1f") : "#2a2b33", x + pad, y + h1, w - 2 * pad, h2 - 2 * u);
  pxText(g, st.trava ? "TRAVA" : "FREIO", x + w / 2, y + h1 + 2 * u, preso ? "#ffffff" : "#5c6070", u, "center");
  if (st.empurra) ret("#e0302a", x, y + h + 2 * u, w, 2 * u);
  return w;
}
