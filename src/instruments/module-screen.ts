import { OPC, type Contexto, K, type Tela } from "../platform";
import { clamp, fmt2 } from "../core";
import { pisca } from "../shell";
import { arteCache } from "./art-cache";
import { _art, novoCanvas } from "./device-pixels";
import { caixaModulo } from "./module-case";
import { type DadosModulo, ROT_MOD, telaRqPadrao, valorTelaRq } from "./module-fields";
import { fonteModOk, largL, txtL } from "./module-font";
import { layoutModulo, type LayoutModulo } from "./module-layout";
import { leituraL } from "./module-readings";
import { faixaEgt } from "./pods";
import type { RetPainel } from "./panel-records";
import { rRect } from "./shapes";

const { round, max } = Math;

const BRANCO = "#f6f7f8";
const CINZA = "#8a93a3";

/** Fast flash of everything that asks for a gear. */
export const tremeLed = (): boolean => pisca(62);

/** The largest share of the graph's height at its left end. */
const RAMPA = 0.45;

/** Gears of a box that doesn't tell. */
const MARCHAS = 5;

/** Height of the line of gear numbers under the graph, text units. */
const H_MARCHAS = 8;

/** Path of the rev graph: it rises from left to right on a flat base. */
function rampaMod(g: Contexto, x: number, y: number, w: number, h: number): void {
  g.beginPath();
  g.moveTo(x, y + (1 - RAMPA) * h);
  g.lineTo(x + w, y);
  g.lineTo(x + w, y + h);
  g.lineTo(x, y + h);
  g.closePath();
}

/** A key of the bottom row that can light up. */
interface TeclaLuz {
  t: string;
  x: number;
  w: number;
}

interface BaseModulo {
  c: Tela;
  L: LayoutModulo;
  teclas: readonly TeclaLuz[];
  /** Top, height and text size of the key row. */
  by: number;
  bh: number;
  fs: number;
}

const rotulo = (k: string): (typeof ROT_MOD)["tps"] => (Object.hasOwn(ROT_MOD, k) ? ROT_MOD[k as "tps"] : ROT_MOD.tps);

/** The long label where it fits, else the short one. */
function rotuloQueCabe(g: Contexto, k: string, px: number, largura: number): string {
  const { longo, curto } = rotulo(k);
  return largL(g, longo, px, 600) <= largura ? longo : curto;
}

const rotuloMarcha = (g: Contexto, { col, dy, u }: LayoutModulo, cor: string): void =>
  txtL(g, "MARCHA", col[0] + 3 * u, dy + 9 * u, 7.5 * u, cor, 600);

function cabecalho(g: Contexto, L: LayoutModulo, topo: string): void {
  const { col, dx, dy, dw, yA, u } = L;
  const y = dy + 9 * u;
  const fim = dx + dw;
  rotuloMarcha(g, L, "#ffd23a");
  txtL(g, "VEL.", col[1], y, 7.5 * u, "#9aa3b2", 600);
  txtL(g, "RPM", col[2], y, 7.5 * u, "#9aa3b2", 600);
  txtL(g, rotuloQueCabe(g, topo, 7.5 * u, fim - 2 - col[3]), col[3], y, 7.5 * u, "#9aa3b2", 600);
  const yUn = yA - 4 * u;
  txtL(g, OPC.unidade === "mph" ? "mph" : "km/h", col[2] - 3 * u, yUn, 7 * u, "#6c7584", 600, "right");
  txtL(g, rotulo(topo).un, fim - 2 * u, yUn, 7 * u, "#6c7584", 600, "right");
}

function divisorias(g: Contexto, { alto, dx, dw, yA, yG, yC, grade, u }: LayoutModulo): void {
  g.fillStyle = "#1e2229";
  for (const y of alto ? [yA, yG, yC] : [yA, yC]) g.fillRect(dx + 2, y, dw - 4, 1);
  g.fillRect(round(grade[0].x - 3 * u), yG + 2, 1, yC - yG - 4);
}

function rotulosDaGrade(g: Contexto, { grade, u }: LayoutModulo): void {
  for (const { k, x, y, w, h } of grade) {
    txtL(g, rotuloQueCabe(g, k, 6.5 * u, w - 4), x, y + h - 2.5 * u, 6.5 * u, CINZA, 600);
    txtL(g, rotulo(k).un, x + w - 4 * u, y + 9 * u, 6.5 * u, "#5d6573", 600, "right");
  }
}

function rotuloDaSonda(g: Contexto, { alto, lam, u }: LayoutModulo, diesel: boolean): void {
  const t = diesel ? (alto ? "EGT · °C" : "EGT") : alto ? "LAMBDA · WB" : "WB";
  txtL(g, t, lam.rx, lam.ry, 7 * u, CINZA, 600);
}

/** STOP and MENU, then the lamps as far as they fit. */
function fileiraDeTeclas(g: Contexto, L: LayoutModulo, flags: readonly string[]): Omit<BaseModulo, "c" | "L"> {
  const { dx, dy, dw, dh, yC, u } = L;
  const bh = dy + dh - yC - round(4 * u);
  const by = yC + round(2 * u);
  const fs = max(6, 0.62 * bh);
  let x = dx + round(2 * u);
  for (const t of ["STOP", "MENU"]) {
    const w = round(largL(g, t, fs) + 1.4 * fs);
    rRect(g, x, by, w, bh, 0.22 * bh);
    g.fillStyle = "#25272c";
    g.fill();
    txtL(g, t, x + w / 2, by + 0.78 * bh, fs, "#e8e8ea", 700, "center");
    x += w + round(3 * u);
  }
  x += round(2 * u);
  const teclas: TeclaLuz[] = [];
  for (const t of [...flags, "SHIFT"]) {
    const w = round(largL(g, t, 0.9 * fs) + 0.8 * fs);
    if (x + w > dx + dw - 2) break;
    teclaLuz(g, { t, x, w }, by, bh, fs, "#0f1318", "#2e3846");
    teclas.push({ t, x, w });
    x += w + round(2 * u);
  }
  return { teclas, by, bh, fs };
}

function teclaLuz(
  g: Contexto,
  { t, x, w }: TeclaLuz,
  by: number,
  bh: number,
  fs: number,
  fundo: string,
  cor: string,
): void {
  rRect(g, x, by, w, bh, 0.22 * bh);
  g.fillStyle = fundo;
  g.fill();
  txtL(g, t, x + w / 2, by + 0.76 * bh, 0.9 * fs, cor, 700, "center");
}

/** A key that is lit: some flash in every other frame. */
const teclaAcesa = ({ t, w }: TeclaLuz, bh: number, fs: number, cor: string): Tela =>
  arteCache(`tecla:${t}:${w}:${bh}:${fs}:${cor}:${fonteModOk}`, () => {
    const [c, g] = novoCanvas(w, bh + 1);
    teclaLuz(g, { t, x: 0, w }, 0, bh, fs, cor, "#05070a");
    return c;
  });

function base(W: number, H: number, d: DadosModulo): BaseModulo {
  const diesel = !!d.diesel;
  const cfg = d.cfg ?? telaRqPadrao(d.turbo, diesel);
  const n = d.nMarchas ?? MARCHAS;
  const campos = `${cfg.topo}:${cfg.grade}`;
  const chave = `mod2:${W}:${H}:${d.turbo}:${d.ecu}:${n}:${OPC.unidade}:${fonteModOk}:${campos}:${diesel}`;
  return arteCache(chave, () => {
    const L = layoutModulo(W, H, d.turbo, cfg);
    const [c, g] = novoCanvas(W, H);
    caixaModulo(g, W, H, L, d.ecu);
    cabecalho(g, L, cfg.topo);
    divisorias(g, L);
    rampaMod(g, L.graf.x, L.graf.y, L.graf.w, L.graf.h - H_MARCHAS * L.u);
    g.fillStyle = "#141920";
    g.fill();
    for (let i = 1; i <= n; i++) marcha(g, L, i, n, "#6d7686");
    rotulosDaGrade(g, L);
    rotuloDaSonda(g, L, diesel);
    return {
      c,
      L,
      ...fileiraDeTeclas(
        g,
        L,
        d.flags.map(([t]) => t),
      ),
    };
  });
}

/** Colours of the graph: green, yellow near the shift point, red from the limiter on. */
function corDoGrafico(g: Contexto, w: number, { shift, lim, max: fim }: DadosModulo): CanvasGradient {
  const s1 = clamp((shift - 600) / fim, 0.06, 0.94);
  const s2 = clamp(lim / fim, s1 + 0.02, 0.99);
  const cor = g.createLinearGradient(0, 0, w, 0);
  cor.addColorStop(0, "#18c23e");
  cor.addColorStop(s1 - 0.05, "#34e256");
  cor.addColorStop(s1, "#ffd21a");
  cor.addColorStop(max(s1, s2 - 0.03), "#ffb01a");
  cor.addColorStop(s2, "#ff2a2a");
  cor.addColorStop(1, "#ff2a2a");
  return cor;
}

/** The whole ramp lit: each frame shows its left part. */
const graficoCheio = (w: number, h: number, d: DadosModulo): Tela =>
  arteCache(`modRampa:${w}:${h}:${d.shift}:${d.lim}:${d.max}`, () => {
    const [c, g] = novoCanvas(w, Math.ceil(h));
    rampaMod(g, 0, 0, w, h);
    g.fillStyle = corDoGrafico(g, w, d);
    g.fill();
    return c;
  });

function grafico(g: Contexto, { x, y, w, h }: RetPainel, d: DadosModulo): void {
  const fr = clamp(d.rpm / d.max, 0, 1);
  const c = graficoCheio(w, h, d);
  if (fr > 0.002) g.drawImage(c, 0, 0, w * fr, c.height, x, y, w * fr, c.height);
}

/** The number of one gear under the graph. */
function marcha(g: Contexto, { graf: { x, y, w, h }, u }: LayoutModulo, i: number, n: number, cor: string): void {
  leituraL(g, String(i), x + ((i - 0.5) * w) / n, y + h - 0.5 * u, 6.5 * u, cor, "center");
}

/** Measuring takes as long as writing, and a gear stays for a while. */
let medida = { chave: "", altura: 0 };

/** Text units of the gear's letters: a box shifted by hand adds an M, which has to end before the speed. */
function alturaDaMarcha(g: Contexto, { alto, col, u }: LayoutModulo, t: string): number {
  const px = alto ? 33 : 29;
  const largura = col[1] - col[0] - 8 * u;
  const chave = `${t}|${px}|${u}|${largura}|${fonteModOk}`;
  if (medida.chave !== chave) medida = { chave, altura: px * Math.min(1, largura / largL(g, t, px * u)) };
  return medida.altura;
}

/** Lambda, or the exhaust temperature of a diesel. */
function sonda(d: DadosModulo, fase: boolean): [texto: string, cor: string] {
  const ruim = fase ? "#ff4a3a" : "#ff9a8a";
  if (!d.diesel) return [fmt2(d.lam ?? 1), d.lamRuim ? ruim : BRANCO];
  const egt = d.egt ?? 0;
  const faixa = faixaEgt(egt, d.egtLim ?? 750, d.egtAviso ?? 40);
  return [String(round(egt)), [BRANCO, "#ffc94a", ruim][faixa]];
}

/** Paints ahead what lies under the readings: with them it would be one long stop. */
export function adiantaPainelProgramavel(w: number, h: number, d: DadosModulo): void {
  const { L } = base(round(w * K), round(h * K), d);
  graficoCheio(L.graf.w, L.graf.h - H_MARCHAS * L.u, d);
}

/** Draws the screen of a programmable engine module. */
export function painelProgramavel(g: Contexto, x: number, y: number, w: number, h: number, d: DadosModulo): void {
  const W = round(w * K);
  const H = round(h * K);
  const B = base(W, H, d);
  const { L } = B;
  const { u, col, yA, dy } = L;
  const troca = (d.rpmLuz ?? d.rpm) >= d.shift;
  const rapida = tremeLed();
  const lenta = pisca(140);

  _art(g, x, y, (X, Y) => {
    g.drawImage(B.c, X, Y);
    g.save();
    g.translate(X, Y);
    const texto = (t: string, tx: number, ty: number, px: number, cor = BRANCO): void =>
      (cor === BRANCO ? leituraL : txtL)(g, t, tx, ty, px * u, cor);

    const pisca = troca && !d.auto && rapida;
    if (pisca) {
      g.fillStyle = "#ffe600";
      g.fillRect(col[0] + 1, dy + 1, col[1] - col[0] - round(4 * u), yA - dy - 2);
      rotuloMarcha(g, L, "#151000");
    }
    texto(d.marcha, col[0] + 4 * u, yA - 2 * u, alturaDaMarcha(g, L, d.marcha), pisca ? "#151000" : BRANCO);
    texto(String(round(d.vel)), col[1], yA - 4 * u, 25);
    texto(String(round(d.rpm)), col[2], yA - 4 * u, 25, d.corte && lenta ? "#ff4a3a" : BRANCO);
    const cfg = d.cfg ?? telaRqPadrao(d.turbo, !!d.diesel);
    const muita = cfg.topo === "boost" && (d.boost ?? 0) > 2.2;
    texto(valorTelaRq(cfg.topo, d), col[3], yA - 4 * u, 25, muita ? "#ffd400" : BRANCO);

    const rampa = { ...L.graf, h: L.graf.h - H_MARCHAS * u };
    grafico(g, rampa, d);
    const ativa = round(d.marchaN);
    const n = d.nMarchas ?? MARCHAS;
    if (ativa >= 1 && ativa <= n) marcha(g, L, ativa, n, "#ffffff");
    const [leitura, cor] = sonda(d, lenta);
    texto(leitura, L.lam.x, L.lam.y, L.lam.px / u, cor);
    for (const c of L.grade) {
      const quente = c.k === "tMotor" && (d.calor ?? 0) > 0.8;
      texto(valorTelaRq(c.k, d), c.x, c.y + c.h - 10 * u, 13.5, quente ? "#ff4a3a" : BRANCO);
    }
    for (const tecla of B.teclas) {
      const flag = d.flags.find(([t]) => t === tecla.t);
      const aceso = tecla.t === "SHIFT" ? troca && rapida : flag?.[1];
      if (aceso) g.drawImage(teclaAcesa(tecla, B.bh, B.fs, flag?.[2] ?? "#ffe600"), tecla.x, B.by);
    }
    g.restore();
  });
}
