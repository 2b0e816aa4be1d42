import { clamp, extensivel, type Race } from "../core";
import { type Contexto, K, type Tela } from "../platform";
import { largura, pxLarg, pxNomeVivo, pxText, pxTextPronto, pxTextVivo, semAcento } from "../shell";
import { nomeNaLingua } from "../rules";
import { LEN, type Sim } from "../sim";
import { arteCache } from "./art-cache";
import { _art, novoCanvas } from "./device-pixels";
import { _caixaRed } from "./shapes";

const ALTURA = 60;
/** The lane bars start here, right of a time of two digits, and leave 10 px at the right end. */
const X_RAIA = 116;
const Y_RAIA = [8, 32] as const;
/** Kept free between the time and the lanes: from a hundred seconds on the time starts further left. */
const VAO_TEMPO = 8;

/** Distance marks of a lane: 60 ft and 100 m; a long race has two more. */
const MARCAS: readonly (readonly [m: number, cor: string, soLonga?: true])[] = [
  [18.29, "#3a3f4e"],
  [100, "#3a3f4e"],
  [LEN, "#8a7a3a", true],
  [300, "#3a3f4e", true],
];

/** Box, empty lanes and their marks. */
const base = (W: number, raias: number, dist: number): Tela =>
  arteCache(`topo:${W}:${raias}:${dist}`, () => {
    const [c, g] = novoCanvas(W, ALTURA);
    _caixaRed(g, 0, 0, W, ALTURA, "#05050a", 6);
    _caixaRed(g, 2, 2, W - 4, ALTURA - 4, "#121219", 5);
    pxText(g, "TEMPO", 10, 7, "#6f7686", 2);
    for (const yy of Y_RAIA.slice(0, raias)) pista(g, yy, W - X_RAIA - 10, dist);
    return c;
  });

function pista(g: Contexto, yy: number, pw: number, dist: number): void {
  const risco = (cor: string, x: number, y: number, w: number, h: number): void => {
    g.fillStyle = cor;
    g.fillRect(X_RAIA + x, yy + y, w, h);
  };
  risco("#05060a", 0, 0, pw, 10);
  risco("#1c1f2a", 0, 4, pw, 2);
  for (const [m, cor, soLonga] of MARCAS) {
    if (!soLonga || dist > LEN) risco(cor, Math.round((m / dist) * pw), 0, 1, 10);
  }
  risco("#f2f0e8", pw - 2, -2, 2, 14);
}

interface Raia {
  x: number;
  cor: string;
  /** What stands under the lane: the first text that fits. */
  rotulos: readonly string[];
  /** They are a driver's name, which no language changes. */
  nome?: boolean;
}

function carroNaRaia(g: Contexto, X: number, Y: number, pw: number, dist: number, r: Raia): void {
  const px = Math.round(clamp(r.x / dist, 0, 1) * (pw - 6));
  g.fillStyle = r.cor;
  g.fillRect(X, Y + 4, px, 2);
  g.fillRect(X + px, Y + 1, 8, 8);
  g.fillStyle = "#000";
  g.fillRect(X + px + 6, Y + 3, 2, 4);
  const rotulo = r.rotulos.find((t) => (r.nome ? largura : pxLarg)(t, 2) <= pw);
  if (rotulo) (r.nome ? pxNomeVivo : pxTextVivo)(g, rotulo, X, Y + 12, "#8a92a6", 2);
}

/** His name, whole or shortened; it stays the same for a race. */
const nomesDoRival = new WeakMap<object, readonly string[]>();

function nomesDe(rival: NonNullable<Race["rival"]>): readonly string[] {
  let nomes = nomesDoRival.get(rival);
  if (!nomes) {
    const nome = semAcento(nomeNaLingua(rival));
    nomes = [16, 12, 8, 4].map((n) => nome.slice(0, n).trimEnd());
    nomesDoRival.set(rival, nomes);
  }
  return nomes;
}

function raiasDe(R: Race, s: Sim, dist: number): Raia[] {
  const x = R.fase === "burnout" ? 0 : s.x;
  const metros = `${Math.round(clamp(x, 0, dist))}M`;
  const raias: Raia[] = [{ x, cor: "#ff8c00", rotulos: [`VOCE ${metros}`, metros] }];
  if (R.rival) {
    raias.push({ x: R.rival.x || 0, cor: "#4aa3ff", rotulos: nomesDe(R.rival), nome: true });
  } else if (R.fantasma) {
    const et = R.fantasma.et.toFixed(3);
    raias.push({ x: R._fx ?? 0, cor: "#7ee0ff", rotulos: [`RECORDE ${et}`, et] });
  }
  return raias;
}

function tempoDe(R: Race, s: Sim, dist: number): number {
  if (R.fase !== "run" && R.fase !== "fim") return 0;
  return (dist > LEN ? s.tFim : s.t201) ?? s.time;
}

function reacaoDe(R: Race): [texto: string, cor: string] {
  if (R.foul) return ["QUEIMOU", "#ff5a4a"];
  if (R.released === null || R.greenAt === null) return ["R -", "#a9b3c8"];
  const r = R.released - R.greenAt;
  return [`R ${r.toFixed(3)}`, r < 0.1 ? "#39ff14" : "#a9b3c8"];
}

/** Time, reaction and one lane a car, `w` scene units wide. */
export const faixaTopo = extensivel((g: Contexto, x: number, y: number, w: number, R: Race, s: Sim): void => {
  const dist = R.dist || LEN;
  const W = Math.round(w * K);
  const pw = W - X_RAIA - 10;
  // A strip this narrow has room for the times alone.
  const raias = pw > 0 ? raiasDe(R, s, dist) : [];
  _art(g, x, y, (X, Y) => {
    g.drawImage(base(W, raias.length, dist), X, Y);
    const tempo = tempoDe(R, s, dist).toFixed(3);
    pxTextVivo(g, tempo, X + Math.min(10, X_RAIA - VAO_TEMPO - pxLarg(tempo, 4)), Y + 19, "#ffffff", 4);
    const [reacao, cor] = reacaoDe(R);
    pxTextPronto(g, reacao, X + 10, Y + 45, cor, 2);
    raias.forEach((r, i) => {
      carroNaRaia(g, X + X_RAIA, Y + Y_RAIA[i], pw, dist, r);
    });
  });
});
