import type { PneuVisto, FolhaDeRoda, FormaDoPneu } from "../../art";
import { CEL_MEM, cacheCanvas, canvasDe, type Contexto, emBranco, K, LIDA, type Tela } from "../../platform";
import { clamp, emFatias } from "../../core";
import { chamaReduzida } from "../../shell";
import { mapaEstourado, SOBRA_DO_ARO } from "./burst-map";
import { LONA, type MapaPneu, mapaPneu, type MedidasDoPneu, nRugasPneu } from "./tyre-map";
import { PNEU_VIS } from "./tyre-shape";

const { cos, floor, max, min, PI, round, sin } = Math;

/** Frames of tyres out of shape. */
const PNEU_QD = cacheCanvas("pneudef", CEL_MEM ? 1 : 2, 8);
/** The plies of a tyre, light and dark. */
const LONA_PNEU = [
  [214, 204, 178],
  [182, 170, 142],
] as const;

/** A sheet's number, and the pixels of its frames. */
interface Lida {
  n: number;
  quadros: Map<number, Uint8ClampedArray>;
  /** The shape that its tyre was drawn in last, and the frame that this began with; null: the others are being painted. */
  forma: string;
  primeiro: number | null;
}

const PNEU_SEQ = new WeakMap<FolhaDeRoda, Lida>();
let seq = 0;

function lidaDe(folha: FolhaDeRoda): Lida {
  let lida = PNEU_SEQ.get(folha);
  if (!lida) PNEU_SEQ.set(folha, (lida = { n: seq++, quadros: new Map(), forma: "", primeiro: null }));
  return lida;
}

/** Null while the device has no memory for the copy. */
function pixelsDoQuadro({ c, D }: FolhaDeRoda, lida: Lida, quadro: number): Uint8ClampedArray | null {
  const pronto = lida.quadros.get(quadro);
  if (pronto) return pronto;
  // From a canvas of its own: reading the sheet itself would take it out of the graphics memory.
  const [copia, g] = canvasDe(D, D, LIDA);
  if (emBranco(copia) || emBranco(c)) return null;
  g.drawImage(c, quadro * D, 0, D, D, 0, 0, D, D);
  const px = g.getImageData(0, 0, D, D).data;
  lida.quadros.set(quadro, px);
  return px;
}

/** Reads a wheel's frames one by one: whoever does it before the launch has none to read on the way. */
export function* leRoda(folha: FolhaDeRoda): Generator<void, void> {
  const lida = lidaDe(folha);
  for (let q = 0; q < folha.N; q++) {
    if (!lida.quadros.has(q)) pixelsDoQuadro(folha, lida, q);
    yield;
  }
}

/** One frame of a wheel through a map; null when it can't be made. */
export function quadroPneuDef(folha: FolhaDeRoda, quadro: number, { chave, w, h, idx, tom }: MapaPneu): Tela | null {
  const lida = lidaDe(folha);
  const nome = `${lida.n}|${quadro}|${chave}`;
  const pronto = PNEU_QD.pega(nome);
  if (pronto) return pronto;

  const de = pixelsDoQuadro(folha, lida, quadro);
  if (!de) return null;
  const [c, g] = canvasDe(w, h);
  const imagem = g.createImageData(w, h);
  const p = imagem.data;
  for (let i = 0; i < idx.length; i++) {
    const s = idx[i] * 4;
    if (s < 0 || !de[s + 3]) continue;
    const t = tom[i];
    const o = i * 4;
    // Light letters and rims would shine through a dark fold.
    const k = t < -20 && de[s] > 120 ? 0.4 : 1;
    const lona = t === LONA ? LONA_PNEU[i % 7 < 2 ? 1 : 0] : null;
    for (let n = 0; n < 3; n++) p[o + n] = lona ? lona[n] : k < 1 ? de[s + n] * k : de[s + n] + t;
    p[o + 3] = de[s + 3];
  }
  g.putImageData(imagem, 0, 0);
  return PNEU_QD.guarda(nome, c);
}

/** A wheel that turns in one shape soon shows all its frames: they are painted while the game goes on. */
function adianta(folha: FolhaDeRoda, quadro: number, mapa: MapaPneu): void {
  const lida = lidaDe(folha);
  if (lida.forma !== mapa.chave) {
    Object.assign(lida, { forma: mapa.chave, primeiro: quadro });
    return;
  }
  if (lida.primeiro === null || lida.primeiro === quadro) return;
  lida.primeiro = null;
  const pintura = function* (): Generator<void, void> {
    for (let q = 0; q < folha.N; q++) {
      quadroPneuDef(folha, q, mapa);
      yield;
    }
  };
  emFatias(pintura(), () => {}, { espera: () => lida.forma === mapa.chave });
}

const naGrade = (v: number): number => round(v * K) / K;
const emArte = (v: number): number => round(v * K * 2) / 2;
const medidas = ({ D, Rt, Ri }: FolhaDeRoda): MedidasDoPneu => ({ D, Rt: emArte(Rt), Ri: emArte(Ri) });

/** Draws a picture around the wheel's centre. */
function poe(g: Contexto, c: Tela, x: number, y: number): void {
  const [w, h] = [c.width / K, c.height / K];
  g.drawImage(c, naGrade(x - w / 2), naGrade(y - h / 2), w, h);
}

/** The wheel as its sheet shows it, standing on the road; answers the hub's row. */
function comoEra(g: Contexto, { c, D, Rt }: FolhaDeRoda, quadro: number, x: number, chao: number): number {
  const lado = D / K;
  const cubo = chao - Rt;
  g.drawImage(c, quadro * D, 0, D, D, naGrade(x - lado / 2), naGrade(cubo - lado / 2), lado, lado);
  return cubo;
}

const fracao = (v: number): number => v - floor(v);

/** Draws a tyre that sags, squats, wrinkles, folds or grows; answers the hub's row. */
export function desenhaPneuDeformado(
  g: Contexto,
  folha: FolhaDeRoda,
  quadro: number,
  x: number,
  chao: number,
  ruga: number,
  forma: FormaDoPneu | null,
  ang?: number,
): number {
  const m = medidas(folha);
  const rg = round(clamp(ruga, 0, 1) * PNEU_VIS.rugas);
  const { senta = 0, sobe: cresce = 0, pr = 0, mole = 1 } = forma ?? {};
  const baixa = senta - cresce + round((PNEU_VIS.agacha * m.Rt * rg) / PNEU_VIS.rugas);
  const desce = max(0, min(floor(m.Rt - m.Ri - 2), baixa));
  const sobe = max(0, -baixa);
  const pregas = sobe ? 0 : pr;
  if (!desce && !sobe && !rg && !pregas) return comoEra(g, folha, quadro, x, chao);
  let fase = 0;
  if (rg && ang !== undefined && !chamaReduzida()) {
    const voltas = (ang * nRugasPneu(m.Rt, m.Ri)) / (2 * PI);
    const t = (performance.now() / 1000) * PNEU_VIS.passaRuga + voltas * PNEU_VIS.passaGiro;
    fase = floor(fracao(t) * PNEU_VIS.fases);
  }
  const mapa = mapaPneu(m, { desce, sobe, pregas, ruga: rg, fase, mole });
  // Wrinkles pass too quickly for that.
  if (!rg) adianta(folha, quadro, mapa);
  const torto = quadroPneuDef(folha, quadro, mapa);
  if (!torto) return comoEra(g, folha, quadro, x, chao);
  const cubo = chao - mapa.G / K;
  poe(g, torto, x, cubo);
  return cubo;
}

function soOAro(g: Contexto, folha: FolhaDeRoda, quadro: number, x: number, cubo: number): void {
  g.save();
  g.beginPath();
  g.arc(x, cubo, folha.Ri, 0, 2 * PI);
  g.clip();
  comoEra(g, folha, quadro, x, cubo + folha.Rt);
  g.restore();
}

/** Strips of rubber that flap around the rim. */
function tiras(g: Contexto, { Rt, Ri }: FolhaDeRoda, x: number, cubo: number, chao: number, ang: number): void {
  const fl = Rt - Ri;
  const passos = max(3, round(fl * 2 * 0.9));
  for (let i = 0; i < 3; i++) {
    const comeca = ang + i * 2.09 + (i === 1 ? 0.5 : 0);
    for (let n = 0; n < passos; n++) {
      const k = n / passos;
      const r = Ri + 0.3 * fl + k * 0.95 * fl * (i === 2 ? 0.6 : 1);
      const a = comeca - 0.7 * k;
      const [w, h] = k > 0.7 ? [1, 1] : [2, 1.5];
      g.fillStyle = k > 0.86 ? "#b6aa8e" : n % 3 ? "#101014" : "#2b2b33";
      g.fillRect(naGrade(x + r * cos(a)), naGrade(min(chao - h, cubo + r * sin(a))), w, h);
    }
  }
}

/** The dark gap between the rim and what is left of the tyre. */
function vaoDoAro(g: Contexto, { Ri }: FolhaDeRoda, x: number, cubo: number): void {
  const n = max(16, round(Ri * 2 * 3));
  g.fillStyle = "#0d0d11";
  for (let i = 0; i < n; i++) {
    if ((7 * i) % 11 < 2) continue;
    const a = (i / n) * 2 * PI;
    g.fillRect(naGrade(x + (Ri + 0.4) * cos(a)), naGrade(cubo + (Ri + 0.4) * sin(a)), 1 / K, 1 / K);
  }
}

/** Draws a burst tyre; answers the hub's row. */
export function desenhaPneuEstourado(
  g: Contexto,
  folha: FolhaDeRoda,
  quadro: number,
  x: number,
  chao: number,
  { gira }: PneuVisto,
  ang = 0,
): number {
  const m = medidas(folha);
  const cubo = naGrade(chao - (m.Ri + SOBRA_DO_ARO) / K);
  const fase = gira ? Math.abs(floor(ang / 0.8)) % 2 : 0;
  const estourado = quadroPneuDef(folha, quadro, mapaEstourado(m, !gira, fase));
  if (estourado) poe(g, estourado, x, cubo);
  else soOAro(g, folha, quadro, x, cubo);
  if (gira) tiras(g, folha, x, cubo, chao, ang);
  vaoDoAro(g, folha, x, cubo);
  return cubo;
}
