/*
 * Paints the free-drive meter: a cached case with its labels, then a state text and five columns,
 * each with the launch's value above the outing's best. medidorLivre picks the launch to show once
 * per call, and leitura turns it into ready text column by column. The race is only read here; the
 * times come from the measuring code. The helpers read `livre` without checking it, so the meter
 * may be drawn only during a free drive.
 */
import { type Contexto, K, type Tela } from "../../platform";
import type { Race } from "../../core";
import { _art, _caixaRed, arteCache, novoCanvas } from "../../instruments";
import { pxLarg, pxText, uVel, vel } from "../../shell";
import type { MarcaLivre, Medicao } from "../free-drive/free-drive-record";
import { ROT_MARCA } from "./gps-meter";

// biome-ignore format: a picture
export const ICONE_TUCANO = [
  "..KKK....",
  ".KKWKYYY.",
  "KKKKOOOOY",
  "KKWW.OOO.",
  ".KWW.....",
  "..KK.....",
];
export const COR_TUCANO: Readonly<Record<string, string>> = { K: "#3a3d48", W: "#f2f0e8", Y: "#ffd23a", O: "#ff8c00" };

// biome-ignore format: a picture
export const TACA = [
  "11111",
  "11111",
  "01110",
  "00100",
  "01110",
];

const ALTURA = 68;
const SEM = "---";
const APAGADO = "#3a3f4e";
const MELHOR = "#43f08a";
const OURO = "#ffd23a";

/**
 * The order here is the order on the face, and the column width is divided by this count, so one
 * more entry narrows the rest. "max" is no timed mark and takes its own branch for label and
 * value.
 */
const COLUNAS: readonly (MarcaLivre | "max")[] = ["t100", "t60", "t201", "t402", "max"];

/** Draws a picture of cells two px wide; what has no colour stays clear. */
function desenho(
  g: Contexto,
  linhas: readonly string[],
  cores: Readonly<Record<string, string>>,
  x: number,
  y: number,
): void {
  linhas.forEach((linha, j) => {
    [...linha].forEach((c, i) => {
      // Characters without an entry in `cores` are skipped: "." in the toucan, "0" in the cup.
      if (!cores[c]) return;
      g.fillStyle = cores[c];
      g.fillRect(x + 2 * i, y + 2 * j, 2, 2);
    });
  });
}

/** A measured time as the face has room for it. */
export function fmtMed(t: number | null | undefined): string {
  if (t === null || t === undefined) return SEM;
  // Fewer decimals as the number grows keep the text short: 9.876, 12.35, 101.2.
  return t.toFixed(t >= 100 ? 1 : t >= 10 ? 2 : 3);
}

const largColuna = (W: number): number => (W - 12) / COLUNAS.length;
const xColuna = (W: number, i: number): number => Math.round(6 + i * largColuna(W)) + 4;

/** Case, name and labels. */
const base = (W: number): Tela => {
  const rotulos = COLUNAS.map((c) => (c === "max" ? `MAX ${uVel().toUpperCase()}` : ROT_MARCA[c]()));
  // The labels are part of the key because they change with the speed unit; with the width alone,
  // a face in the old unit would come back.
  return arteCache(`gps:${W}:${rotulos}`, () => {
    const [c, g] = novoCanvas(W, ALTURA);
    _caixaRed(g, 0, 0, W, ALTURA, "#05050a", 6);
    _caixaRed(g, 2, 2, W - 4, ALTURA - 4, "#121219", 5);
    desenho(g, ICONE_TUCANO, COR_TUCANO, 8, 6);
    pxText(g, "TUCANO GPS", 30, 7, "#ffb000", 2);
    g.fillStyle = "#23222c";
    g.fillRect(6, 20, W - 12, 2);
    rotulos.forEach((rotulo, i) => {
      const x = xColuna(W, i);
      g.fillStyle = "#23222c";
      if (i) g.fillRect(x - 5, 25, 2, ALTURA - 31);
      pxText(g, rotulo, x, 25, "#6f7686", 2);
    });
    return c;
  });
};

function estado({ s, livre }: Race): [texto: string, cor: string] {
  const { med, parado } = livre!;
  if (s.broke) return [s.quebrouCx ? "CÂMBIO QUEBROU" : "MOTOR QUEBROU", "#ff5a4a"];
  // `med?.t0 === null` holds only for a launch whose clock hasn't started. Without any launch the
  // value is undefined, and a moving car falls through to the last line.
  if (parado || med?.t0 === null) {
    return ["PRONTO", Math.floor(performance.now() / 400) % 2 ? "#1f6e35" : "#39ff14"];
  }
  return med && !med.fim ? [`MEDINDO ${(s.time - med.t0!).toFixed(2)}`, "#ffd27a"] : ["PARE PARA ARMAR", "#a9a5bb"];
}

/** The launch that the face shows: the current one once it moves, before that the last one. */
function mostrada({ livre }: Race): Medicao | null {
  const { med, ultMed } = livre!;
  return med && med.t0 !== null ? med : (ultMed ?? med);
}

interface Leitura {
  valor: string;
  /** It is the outing's best. */
  recorde: boolean;
  melhor: string;
}

function leitura({ livre }: Race, m: Medicao | null, coluna: MarcaLivre | "max"): Leitura {
  const { melhor, vmax } = livre!;
  if (coluna === "max") {
    const v = m?.vmax ?? 0;
    const mostra = (ms: number): string => (ms > 0.5 ? String(Math.round(vel(ms))) : SEM);
    // Speeds up to 0.5 m/s show as dashes and can't be a record. The 1e-6 lets the launch that set
    // the outing's top speed still match it.
    return { valor: mostra(v), recorde: v > 0.5 && v >= vmax - 1e-6, melhor: mostra(vmax) };
  }
  const t = coluna === "t201" && m?.sem201 ? undefined : m?.[coluna];
  // Exact equality is enough, since the best is stored as the very number that was measured. A
  // `sem201` launch has its 201 m time hidden above, so it can't be marked.
  return { valor: fmtMed(t), recorde: t !== undefined && t === melhor[coluna], melhor: fmtMed(melhor[coluna]) };
}

/** The face of the performance meter, w scene px wide. */
export function medidorLivre(g: Contexto, x: number, y: number, w: number, R: Race): void {
  const W = Math.round(w * K);
  // Columns reach 80 px from W = 412 on, as (412 - 12) / 5 = 80; narrower faces take the smaller
  // figures.
  const tamanho = largColuna(W) >= 80 ? 3 : 2;
  const m = mostrada(R);
  _art(g, x, y, (X, Y) => {
    g.drawImage(base(W), X, Y);
    const [texto, cor] = estado(R);
    pxText(g, texto, X + W - 9 - pxLarg(texto, 2), Y + 7, cor, 2);
    COLUNAS.forEach((coluna, i) => {
      const cx = X + xColuna(W, i);
      const { valor, recorde, melhor } = leitura(R, m, coluna);
      pxText(g, valor, cx, Y + 38, valor === SEM ? APAGADO : recorde ? MELHOR : "#ffffff", tamanho);
      const corMelhor = melhor === SEM ? APAGADO : OURO;
      desenho(g, TACA, { 1: corMelhor }, cx, Y + 56);
      pxText(g, melhor, cx + 14, Y + 56, corMelhor, 2);
    });
  });
}
