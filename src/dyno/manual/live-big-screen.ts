/*
 * Draws the big screen behind the roller, either the live view or the last measured pull.
 * `desenhaTelaoDino` chooses between them in each frame; the live view gathers its scales in an
 * `Area`, then paints grid, curves, title, readings and the alarm strip. The helpers share one
 * canvas context, so alignment, dash pattern and baseline left by one step carry over into the
 * next.
 */
import { clamp, milhar } from "../../core";
import type { Contexto } from "../../platform";
import { uVel, vel } from "../../shell";
import { fase2sDe, RPM_POR_RAD } from "../../sim";
import { mostraNoTelao } from "../auto/automatic-pull";
import { COR, escreve as escreveCabendo, LETRA_TELAO, telaoPequeno } from "../auto/big-screen";
import type { Puxada } from "../auto/pull-points";
import { cambioQuebrado } from "./breakdown";
import { type DinoMan, gira } from "./run-record";

const VERMELHO = "#ff5a4a";
const AMBAR = "#ffb43a";

/** The chart area of the live view, canvas px. */
const TOPO = 58;
/**
 * The margin holds the power labels, which end 8 px before it.
 */
const ESQ = 74;

/**
 * `y` is the middle of the text, because `aoVivo` sets the baseline that way beforehand.
 */
function escreve(g: Contexto, t: string, x: number, y: number, px: number, cor: string, lado: CanvasTextAlign): void {
  g.font = `${px}px ${LETRA_TELAO}`;
  g.textAlign = lado;
  g.fillStyle = cor;
  g.fillText(t, x, y);
}

interface Area {
  g: Contexto;
  /** Labels are larger where the screen is shown small. */
  k: number;
  /**
   * Right and bottom edge of the chart, canvas px; the left and top ones are `ESQ` and `TOPO`.
   */
  R: number;
  B: number;
  /**
   * Ends of the scales: engine speed runs from 1000, power from 0.
   */
  rpmMax: number;
  cvMax: number;
}

/**
 * With `R` at 674 and a scale up to 8000, 4500 rpm lies halfway: 74 + 0.5 × 600 = 374. Below 1000
 * rpm a point falls left of the chart.
 */
const xDe = (a: Area, rpm: number): number => ESQ + ((rpm - 1000) / (a.rpmMax - 1000)) * (a.R - ESQ);
const yDe = (a: Area, cv: number): number => a.B - (cv / a.cvMax) * (a.B - TOPO);

/**
 * On an empty path the first `lineTo` only sets the starting point, so no `moveTo` is needed.
 * Colour, width and dashes are the caller's.
 */
function traca(a: Area, pts: readonly (readonly [rpm: number, cv: number])[]): void {
  a.g.beginPath();
  for (const [rpm, cv] of pts) a.g.lineTo(xDe(a, rpm), yDe(a, cv));
  a.g.stroke();
}

function grade(a: Area): void {
  const { g, R, B, k } = a;
  for (let rpm = 2000; rpm <= a.rpmMax; rpm += 1000) {
    g.fillStyle = COR.linha;
    g.fillRect(Math.round(xDe(a, rpm)), TOPO, 1, B - TOPO);
    escreve(g, `${rpm / 1000}k`, xDe(a, rpm), B + 18 * k, 24 * k, COR.texto, "center");
  }
  // Keeps the labels apart: a scale up to 336 cv gets a line each 100, one up to 168 cv each 50.
  const passo = a.cvMax > 600 ? 200 : a.cvMax > 300 ? 100 : 50;
  for (let cv = 0; cv < a.cvMax; cv += passo) {
    g.fillStyle = COR.linha;
    g.fillRect(ESQ, Math.round(yDe(a, cv)), R - ESQ, 1);
    escreve(g, String(cv), ESQ - 8, yDe(a, cv), 24 * k, COR.roda, "right");
  }
}

function curvas(a: Area, D: DinoMan, viva: readonly (readonly [number, number])[]): void {
  const { g, R } = a;
  g.lineJoin = "round";
  g.strokeStyle = "rgba(255, 255, 255, 0.25)";
  g.lineWidth = 3;
  g.setLineDash([6, 6]);
  // The reference holds engine power; `ef` brings it down to the wheel, where the live curve is
  // measured.
  traca(
    a,
    D.refPts.map((p) => [p.rpm, p.cvReal * D.ef]),
  );
  g.setLineDash([]);
  // Left out on a small screen, where the larger lettering needs the room.
  if (a.k === 1) escreve(g, "- - automática hoje (roda)", R, TOPO + 12, 22, "rgba(255, 255, 255, 0.55)", "right");
  if (!D.seg || viva.length < 2) return;
  g.strokeStyle = D.seg.parcial ? "#9aa3b2" : COR.roda;
  g.lineWidth = D.seg.parcial ? 3 : 4.5;
  g.setLineDash(D.seg.parcial ? [10, 6] : []);
  traca(a, viva);
  // Back to solid, or the frames drawn later would come out dashed.
  g.setLineDash([]);
  // The points are sorted by engine speed, so the dot marks the highest speed reached, not the
  // newest sample.
  const [rpm, cv] = viva[viva.length - 1];
  g.fillStyle = COR.claro;
  g.beginPath();
  g.arc(xDe(a, rpm), yDe(a, cv), 7, 0, 2 * Math.PI);
  g.fill();
}

/**
 * The first state that applies wins: a breakdown hides a stopped engine, and a running measurement
 * hides the plain gear.
 */
function titulo(D: DinoMan): string {
  if (D.quebrou) return cambioQuebrado(D) ? "CÂMBIO QUEBRADO" : "MOTOR QUEBRADO";
  if (!D.ligado) return "MOTOR DESLIGADO";
  if (D.seg)
    return D.seg.parcial
      ? `PÉ PARCIAL ${Math.round(D.seg.tps * 100)}% · FORA DA CURVA`
      : `MEDINDO · ${D.seg.g}ª · PÉ NO FUNDO`;
  return D.marcha > 0 ? `${D.marcha}ª ENGATADA` : "PONTO MORTO";
}

/** Engine speed, gear, road speed, power and pedal. */
function coluna(a: Area, D: DinoMan, rpm: number, W: number): void {
  const { g } = a;
  const x = a.R + 26;
  const fim = W - 18;
  // Turns red 60 rpm below the limiter, a little before the CORTE alarm at 40.
  escreve(g, milhar(Math.round(rpm)), x, 84, 110, rpm > D.t.limiter - 60 ? VERMELHO : COR.roda, "left");
  escreve(g, "rpm", x, 142, 30 * a.k, COR.texto, "left");
  escreve(g, D.marcha === 0 ? "N" : String(D.marcha), x, 222, 130, COR.claro, "left");
  const cv = D.seg || gira(D) ? Math.round(D.cvAgora) : 0;
  escreve(g, `${Math.round(vel(D.s.v))} ${uVel()}`, fim, 196, 46, COR.claro, "right");
  escreve(g, `${cv} cv roda`, fim, 248, 46, COR.roda, "right");

  const [y, h] = [308, 26];
  escreve(g, "TPS", x, y + h / 2, 28 * a.k, COR.texto, "left");
  const nome = 52 * a.k;
  // The bar takes what is left between the label and the percentage, both of which grow with `k`.
  const [bx, bw] = [x + nome, fim - x - nome - 78 * a.k];
  g.strokeStyle = COR.linha;
  g.lineWidth = 2;
  g.strokeRect(bx, y, bw, h);
  g.fillStyle = D.tps >= 0.99 ? COR.roda : "#ffd27a";
  g.fillRect(bx + 3, y + 3, (bw - 6) * D.tps, h - 6);
  escreve(g, `${Math.round(D.tps * 100)}%`, fim, y + h / 2, 32 * a.k, COR.claro, "right");
}

type Alarme = readonly [vale: boolean, texto: string, cor: string];

/**
 * Listed in the order in which they are drawn. Water temperature and breakdown show even with the
 * engine off; water is amber above 104° and red above 110°. Oil pressure under 1.8 counts only
 * above 2500 rpm.
 */
function alarmes(D: DinoMan, rpm: number): Alarme[] {
  const { s, sens, t } = D;
  const vivo = gira(D);
  const fase = fase2sDe(s);
  return [
    [vivo && s.knockNow > 0.3, "DETONAÇÃO", VERMELHO],
    [vivo && s.leanFlash > 0, "LAMBDA POBRE", VERMELHO],
    [sens.tAgua > 104, `ÁGUA ${Math.round(sens.tAgua)}°`, sens.tAgua > 110 ? VERMELHO : AMBAR],
    [vivo && rpm > 2500 && sens.pOleo < 1.8, "ÓLEO BAIXO", VERMELHO],
    [vivo && s.em2s, `2-STEP · FASE ${fase}`, COR.lambda],
    [vivo && s.em3s, `PRE-STAGE · FASE ${fase}`, COR.lambda],
    [vivo && rpm > t.limiter - 40, "CORTE", COR.roda],
    [vivo && s.misfire, "FALHANDO", AMBAR],
    [D.quebrou, "QUEBROU", VERMELHO],
  ];
}

function rodape({ g, k }: Area, D: DinoMan, rpm: number, W: number, H: number): void {
  const y = H - 24 * k;
  let x = 14;
  for (const [vale, texto, cor] of alarmes(D, rpm)) {
    if (!vale) continue;
    // Must be set before measuring, since `measureText` uses the current font.
    g.font = `${28 * k}px ${LETRA_TELAO}`;
    const w = g.measureText(texto).width + 16;
    g.fillStyle = cor;
    g.fillRect(x, y - 14 * k, w, 30 * k);
    escreve(g, texto, x + 8, y + 2, 28 * k, COR.fundo, "left");
    // Only lit alarms move `x`, so the strip closes up without gaps.
    x += w + 8;
  }
  // Risk counts to 100: 45 fills 0.45 of the bar and shows amber.
  const risco = clamp(D.s.risk / 100, 0, 1);
  const bw = 170 * k;
  const bx = W - 18 - bw;
  escreve(g, "RISCO DO MOTOR", W - 18, y - 24 * k, 22 * k, COR.texto, "right");
  g.strokeStyle = COR.linha;
  g.lineWidth = 2;
  g.strokeRect(bx, y - 8, bw, 18);
  g.fillStyle = risco > 0.6 ? VERMELHO : risco > 0.3 ? AMBAR : COR.lambda;
  g.fillRect(bx + 3, y - 5, (bw - 6) * risco, 12);
}

function aoVivo(cv: HTMLCanvasElement, g: Contexto, D: DinoMan): void {
  const { width: W, height: H } = cv;
  const rpm = gira(D) ? D.s.we * RPM_POR_RAD : 0;
  // Each engine speed holds a sum and a count, so 600 over 4 samples gives 150 cv. A map keeps the
  // order of insertion, hence the sort before a line is drawn through the points.
  const viva = [...D.curvaViva].sort(([x], [y]) => x - y).map(([r, { cv: soma, n }]) => [r, soma / n] as const);
  const ref = D.refPts.map((p) => p.cvReal * D.ef);
  const k = telaoPequeno() ? 1.5 : 1;
  // A limiter of 7000 gives 7300 and so a scale to 8000. Power gets 12% of headroom over the
  // highest curve: a peak of 150 cv makes 168, and no scale ends below 67.2. Live points count
  // only while a stretch is open, as `curvas` draws them only then.
  const a: Area = {
    ...{ g, k },
    R: Math.round(W * 0.63),
    B: H - 58 * k,
    rpmMax: Math.ceil((D.t.limiter + 300) / 1000) * 1000,
    cvMax: Math.max(60, ...ref, ...(D.seg ? viva.map(([, c]) => c) : [])) * 1.12,
  };
  // The context keeps its state between frames, so the dash pattern is cleared before anything is
  // drawn.
  g.setLineDash([]);
  g.fillStyle = COR.fundo;
  g.fillRect(0, 0, W, H);
  g.textBaseline = "middle";
  grade(a);
  curvas(a, D, viva);
  // The grid and the curves leave other alignments behind, while the title starts at its `x`.
  g.textAlign = "left";
  escreveCabendo(g, titulo(D), 14, 28, 36 * Math.min(k, 1.3), COR.claro, a.R - 20);
  coluna(a, D, rpm, W);
  rodape(a, D, rpm, W, H);
}

/** The pull that each big screen shows. */
const naTela = new WeakMap<HTMLCanvasElement, Puxada>();

/** One frame of the big screen: the driven car, or its last measured pull. */
export function desenhaTelaoDino(cv: HTMLCanvasElement, D: DinoMan): void {
  const pts = D.ultimaPts;
  if (!D.seg && D.mostraRes && pts) {
    // Compares the object, not its contents: a finished pull is handed over once and then left
    // standing.
    if (naTela.get(cv) === pts) return;
    naTela.set(cv, pts);
    mostraNoTelao(cv, { pts, ef: D.ef, E: D.E });
    return;
  }
  // The live view paints over the result, so the same pull has to be drawn afresh when it returns.
  naTela.delete(cv);
  const g = cv.getContext("2d");
  if (g) aoVivo(cv, g, D);
}
