import { clamp } from "../../core";
import type { PecaDeFora } from "../../instruments";
import { type Concessoes, GIRO_VEZES, luzDeFora, type Medidas, mede, type PedidoPainel } from "./instrument-sizes";

/** Lowest strip, scene units, and window px under which a piece is worth giving up. */
const H_MIN = 46;
const H_LEGIVEL = 68;
const TENTATIVAS = 6;

export interface Encaixe {
  m: Medidas;
  k: Concessoes;
  fora: PecaDeFora[];
}

/** The tallest row that fits the width, starting from `h0`. */
function cabe(h0: number, largura: number, p: PedidoPainel, k: Concessoes): Medidas {
  let m = mede(h0, p, k);
  for (let i = 0; i < TENTATIVAS && m.total > largura && m.h > H_MIN; i++) {
    m = mede(Math.max(H_MIN, Math.floor((m.h * largura) / m.total)), p, k);
  }
  return m;
}

interface Passo {
  /** Tried while the row is lower than this. */
  ate: number;
  /** What it is called among the pieces left out. */
  nome?: PecaDeFora;
  /** The changed switches, or null when there is nothing to give up. */
  cede(k: Concessoes): Partial<Concessoes> | null;
}

/** What gives way, in order. */
function passos(h0: number, hMin: number, p: PedidoPainel): Passo[] {
  const girarMenor: Passo = {
    ate: Math.round(0.92 * h0),
    cede: (k) => (p.rel.giro && k.nivel < GIRO_VEZES.length - 1 ? { nivel: k.nivel + 1 } : null),
  };
  return [
    { ate: h0, nome: "sw", cede: (k) => (k.sw ? { sw: false } : null) },
    { ate: h0, cede: (k) => (k.lam && k.deitada ? { deitada: false } : null) },
    girarMenor,
    girarMenor,
    girarMenor,
    { ate: Math.round(0.88 * h0), nome: "compacta", cede: (k) => (k.nCol === 2 ? { empilha: true } : null) },
    { ate: hMin, nome: "col", cede: (k) => (k.nCol > 0 ? { nCol: 0, empilha: false } : null) },
    { ate: hMin, nome: "lam", cede: (k) => (k.lam && luzDeFora(p) ? { lam: false } : null) },
  ];
}

/** Finds the strip height, and what has to give way for it. */
export function encaixa(p: PedidoPainel): Encaixe {
  const { faixa, rel } = p;
  const largura = faixa.Rr - faixa.L;
  const h0 = Math.round(clamp(faixa.base - faixa.topo, 54, faixa.toque ? 104 : 92));
  const hMin = Math.max(H_MIN, Math.round(H_LEGIVEL / faixa.e));
  let k: Concessoes = {
    sw: faixa.toque,
    lam: rel.lambda || p.diesel,
    deitada: true,
    nivel: 0,
    nCol: +rel.oleo + +rel.comb,
    empilha: false,
    tresFrente: false,
  };
  const fora: PecaDeFora[] = [];
  let m = cabe(h0, largura, p, k);
  for (const { ate, nome, cede } of passos(h0, hMin, p)) {
    if (m.total <= largura && m.h >= ate) continue;
    const muda = cede(k);
    if (!muda) continue;
    k = { ...k, ...muda };
    if (nome) fora.push(nome);
    m = cabe(h0, largura, p, k);
  }
  // Without a place in the strip the nitrous display stands at the edge of the screen.
  if (p.nitro && m.total > largura) {
    p = { ...p, nitro: false };
    m = cabe(h0, largura, p, k);
  }
  if (p.tres && m.total > largura) {
    k = { ...k, tresFrente: true };
    m = mede(m.h, p, k);
  }
  return { m, k, fora };
}
