/*
 * Draws log samples as curves on a canvas, with a legend of ticks and a line of text that reads
 * out one sample. Each redraw starts from nothing: it fits the axis to the samples, scales each
 * shown channel on its own and paints grid, gear changes, curves and cursor in that order.
 * Pointer, arrow keys and ticks only change the cursor or the caller's `on` record, then ask for a
 * redraw. A second log, when given, shares axis and scales with the first.
 */
import { type Contexto, el, fill } from "../../platform";
import { clamp, milhar, fmt2 } from "../../core";
import type { CanalLog } from "../../race";
import type { OpcoesDatalog } from "../hooks";

const ARIA = "Gráfico do datalog: toque, passe o mouse ou use as setas para ler os valores";
const CONVITE = "Toque ou passe o mouse no gráfico para ler os valores.";
const LETRA = '"RQ Sinais", VT323, monospace';

const FUNDO = "#0b0a12";
const GRADE = "#2a2640";
const EIXO = "#aaa3c0";
/** An upshift and a downshift. */
const TROCA = { sobe: "240, 165, 49", desce: "74, 163, 255" };

/** Canvas pixels an arrow key moves the cursor by. */
const SETA = 6;
const SETA_LONGA = 24;

/**
 * Anything but a finite number comes back as NaN, so the callers test for a gap in one way only.
 */
const numero = (l: object, k: string): number => {
  const v: unknown = Reflect.get(l, k);
  return typeof v === "number" && Number.isFinite(v) ? v : Number.NaN;
};

/** The values that a channel's height stands for. */
export function faixaDoCanal({ k, min, max }: CanalLog, logs: readonly (readonly object[])[]): [number, number] {
  // Fixed limits at both ends win over the samples. Otherwise the logs are searched; NaN fails
  // both comparisons, so gaps don't count, and a channel without one value gets 0 to 1.
  if (min !== undefined && max !== undefined) return [min, max];
  let [menor, maior] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
  for (const log of logs)
    for (const l of log) {
      const v = numero(l, k);
      if (v < menor) menor = v;
      if (v > maior) maior = v;
    }
  if (menor > maior) return [0, 1];
  const baixo = min ?? menor;
  // Air around the curve: 8% of the span, or 10% of the value when the curve is flat, or 1 when it
  // is flat at zero, so that the range never shrinks to nothing there. Without limits, readings
  // from 2 to 4.5 give 0.2 of air and a range of 1.8 to 4.7.
  const folga = 0.08 * (maior - baixo) || 0.1 * Math.abs(maior) || 1;
  return [min ?? baixo - folga, maior + folga];
}

const passoDoTempo = (dura: number): number => (dura > 24 ? 5 : dura > 9 ? 2 : 1);

/**
 * Edges of the plot in canvas pixels and the axis values at its left and right edge. `ate` must
 * differ from `de`, as `xDe` divides by their difference.
 */
interface Plano {
  g: Contexto;
  /** Size of the axis' numbers. */
  px: number;
  L: number;
  R: number;
  T: number;
  B: number;
  de: number;
  ate: number;
}

const xDe = ({ L, R, de, ate }: Plano, v: number): number => L + ((v - de) / (ate - de)) * (R - L);

function grade(p: Plano, porRpm: boolean): void {
  const { g, T, B, de, ate } = p;
  const passo = porRpm ? 1000 : passoDoTempo(ate - de);
  g.font = `${p.px}px ${LETRA}`;
  g.textAlign = "center";
  g.textBaseline = "middle";
  // Starts at the first round step inside the range: from 2350 rpm the first line stands at 3000.
  for (let v = Math.ceil(de / passo) * passo; v <= ate; v += passo) {
    const x = Math.round(xDe(p, v));
    g.fillStyle = GRADE;
    g.fillRect(x, T, 1, B - T);
    g.fillStyle = EIXO;
    g.fillText(porRpm ? `${v / 1000}k` : `${v}s`, clamp(x, 12, p.R - 8), B + 11);
  }
}

function trocas(p: Plano, lista: OpcoesDatalog["trocas"], alfa: number): void {
  const { g, T, B } = p;
  g.lineWidth = 1.5;
  g.setLineDash([4, 4]);
  for (const { t, baixo } of lista ?? []) {
    g.strokeStyle = `rgba(${baixo ? TROCA.desce : TROCA.sobe}, ${alfa})`;
    g.beginPath();
    g.moveTo(xDe(p, t), T);
    g.lineTo(xDe(p, t), B);
    g.stroke();
  }
  // The dashes would otherwise carry over to whatever is stroked next.
  g.setLineDash([]);
}

/** A missing value breaks the line. */
function linha(p: Plano, log: readonly object[], eixo: string, k: string, y: (v: number) => number): void {
  const { g } = p;
  let aberta = false;
  g.beginPath();
  for (const l of log) {
    const v = numero(l, k);
    if (Number.isNaN(v)) {
      aberta = false;
      continue;
    }
    // The first value after a gap only moves the pen, so a lone reading between two gaps leaves no
    // mark.
    const x = xDe(p, numero(l, eixo));
    if (aberta) g.lineTo(x, y(v));
    else g.moveTo(x, y(v));
    aberta = true;
  }
  g.stroke();
}

/**
 * Needs at least one sample, since `reduce` throws on an empty list without a start value. On a
 * tie the earlier sample stays.
 */
const maisPerto = (log: readonly object[], eixo: string, v: number): object =>
  log.reduce((m, l) => (Math.abs(numero(l, eixo) - v) < Math.abs(numero(m, eixo) - v) ? l : m));

/** The gear and every shown channel at one sample. */
function leitura(l: object, canais: readonly CanalLog[], porRpm: boolean): string {
  const marcha = numero(l, "g");
  return [
    porRpm ? `${milhar(Math.round(numero(l, "rpm")))} rpm` : `${fmt2(numero(l, "t"))} s`,
    ...(Number.isNaN(marcha) ? [] : [marcha > 0 ? `${marcha}ª` : "N"]),
    ...canais.flatMap((c) => {
      const v = numero(l, c.k);
      return Number.isNaN(v) ? [] : [`${c.nome} ${c.fmt(v)}`];
    }),
  ].join(" · ");
}

/** A datalog: curves that are switched on and off, read with a finger, the mouse or the arrow keys. */
export function graficoDatalog(o: OpcoesDatalog): HTMLElement & { redesenha(): void } {
  // Missing flags are written into the caller's own `on` record, which the legend and the curves
  // both read. The logs are filtered once, here: samples appended to the caller's list later don't
  // reach the chart. A comparison with fewer than two usable samples is dropped.
  const { canais, on, w = 640, h = 240 } = o;
  for (const { k } of canais) on[k] ??= false;
  const porRpm = o.eixo === "rpm";
  const eixo = porRpm ? "rpm" : "t";
  const validos = (log: readonly object[]): object[] => log.filter((l) => !Number.isNaN(numero(l, eixo)));
  const log = validos(o.log);
  const compLog = validos(o.comp?.log ?? []);
  const comp = o.comp && compLog.length >= 2 ? { ...o.comp, log: compLog } : null;
  const logs = comp ? [log, comp.log] : [log];

  const cv = el("canvas", { width: w, height: h, tabindex: 0, role: "img", "aria-label": o.aria ?? ARIA });
  const texto = el("div", { class: "dlog-leitura", "aria-live": "polite" }, CONVITE);
  let cursor: number | null = null;

  // A time axis includes 0 even when the log starts later. If all samples share one place, the
  // axis is made 1 long, which keeps `xDe` from dividing by zero. A 640 px canvas shown 400 px
  // wide gets numbers of 12 × 640 / 400, rounded to 19 px; before layout the width is 0 and `w`
  // stands in.
  const plano = (g: Contexto): Plano => {
    const xs = logs.flatMap((lista) => lista.map((l) => numero(l, eixo)));
    const de = Math.min(...xs, ...(porRpm ? [] : [0]));
    const ate = Math.max(...xs);
    // However small the chart is shown, its numbers stay legible.
    const px = clamp(Math.round((12 * w) / (cv.clientWidth || w)), 16, 22);
    return { g, px, L: 8, R: w - 8, T: 10, B: h - 22, de, ate: ate - de < 0.000001 ? de + 1 : ate };
  };

  // The cursor is kept in canvas pixels and turned into an axis value here, then snapped to the
  // nearest sample of the main log. The compared log is read at the same axis value, from its own
  // nearest sample.
  const cursorEm = (p: Plano, ligados: readonly CanalLog[], yDe: (c: CanalLog, v: number) => number): void => {
    if (cursor === null) return;
    const { g, L, R, T, B, de, ate } = p;
    const v = de + clamp((cursor - L) / (R - L), 0, 1) * (ate - de);
    const aqui = maisPerto(log, eixo, v);
    const x = xDe(p, numero(aqui, eixo));
    g.fillStyle = "rgba(243, 238, 226, 0.6)";
    g.fillRect(Math.round(x), T, 1, B - T);
    for (const c of ligados) {
      const y = numero(aqui, c.k);
      if (Number.isNaN(y)) continue;
      g.fillStyle = c.cor;
      g.beginPath();
      g.arc(x, yDe(c, y), 3, 0, 2 * Math.PI);
      g.fill();
    }
    const A = leitura(aqui, ligados, porRpm);
    if (!comp) {
      fill(texto, A);
      return;
    }
    fill(
      texto,
      el("div", null, el("b", null, `${o.nomeA || "A"}: `), A),
      el("div", null, el("b", null, `${comp.nome || "B"}: `), leitura(maisPerto(comp.log, eixo, v), ligados, porRpm)),
    );
  };

  const redesenha = (): void => {
    const g = cv.getContext("2d");
    if (!g) return;
    g.fillStyle = FUNDO;
    g.fillRect(0, 0, w, h);
    // One sample makes no line, and the helpers below rely on a log that isn't empty.
    if (log.length < 2) {
      g.fillStyle = EIXO;
      g.font = `22px ${LETRA}`;
      g.textAlign = "center";
      g.fillText("Sem dados ainda", w / 2, h / 2);
      return;
    }
    const p = plano(g);
    grade(p, porRpm);
    if (!porRpm) {
      trocas(p, comp?.trocas, 0.19);
      trocas(p, o.trocas, 0.4);
    }
    const ligados = canais.filter(({ k }) => on[k]);
    // Each range covers both logs, so equal values lie at equal heights in the two curves.
    const faixas = new Map(ligados.map((c) => [c, faixaDoCanal(c, logs)]));
    const yDe = (c: CanalLog, v: number): number => {
      const [a, b] = faixas.get(c) ?? [0, 1];
      // Canvas y grows downwards, hence the subtraction from the bottom edge. With h = 240, a
      // value of 3.5 on a range of 0 to 7 lands at 218 − 0.5 × 208 = 114.
      return p.B - clamp((v - a) / (b - a), 0, 1) * (p.B - p.T);
    };
    g.lineJoin = "round";
    for (const c of ligados) {
      g.strokeStyle = c.cor;
      if (comp) {
        // The compared curve goes first, so the main one lies over it; dashes and alpha are put
        // back before the main curve is stroked.
        g.globalAlpha = 0.6;
        g.lineWidth = 1.5;
        g.setLineDash([6, 4]);
        linha(p, comp.log, eixo, c.k, (v) => yDe(c, v));
        g.setLineDash([]);
        g.globalAlpha = 1;
      }
      g.lineWidth = 2.5;
      linha(p, log, eixo, c.k, (v) => yDe(c, v));
    }
    cursorEm(p, ligados, yDe);
  };

  const aponta = (e: PointerEvent): void => {
    const r = cv.getBoundingClientRect();
    // From page pixels to canvas pixels: 100 px into a 640 px canvas shown 320 px wide is 200.
    cursor = ((e.clientX - r.left) / r.width) * w;
    redesenha();
  };
  cv.addEventListener("pointermove", aponta);
  cv.addEventListener("pointerdown", aponta);
  cv.addEventListener("keydown", (e) => {
    if (e.key !== "ArrowLeft" && e.key !== "ArrowRight") return;
    // Keeps the arrow from scrolling the page and from reaching key handlers further up.
    e.preventDefault();
    e.stopPropagation();
    const passo = (e.shiftKey ? SETA_LONGA : SETA) * (e.key === "ArrowLeft" ? -1 : 1);
    // Without a cursor the first press starts from the middle; the limits are the plot's left and
    // right edge.
    cursor = clamp((cursor ?? w / 2) + passo, 8, w - 8);
    redesenha();
  });

  const legenda = canais.map(({ k, nome, cor }) => {
    const caixa = el("input", {
      type: "checkbox",
      checked: on[k],
      onchange: () => {
        on[k] = caixa.checked;
        redesenha();
      },
    });
    return el("label", { class: "marca" }, caixa, el("i", { style: { color: cor } }, "■"), nome);
  });
  const grafico = el(
    "section",
    { class: "dlog" },
    (o.titulo || o.resumo) && el("header", null, o.titulo && el("h3", null, o.titulo), el("small", null, o.resumo)),
    cv,
    el("div", { class: "dlog-legenda" }, legenda),
    texto,
  );
  // Its place on the page comes after this call.
  setTimeout(redesenha);
  return Object.assign(grafico, { redesenha });
}
