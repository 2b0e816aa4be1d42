import { clamp } from "../../core";
import { type Contexto, canvasDe, hexRgb, K, tabelaDeArte, type Tela, vazioVelho } from "../../platform";
import type { BocaEscape } from "../hooks";
import { chamaReduzida } from "../../shell";
import { type ComSemente, chamaRng, estadoDe, PASSO_FX, relogioFx } from "./effect-owner";
import { recorteRodas } from "./outlet-pose";
import { FAISCA_VENTO } from "./sparks";

const { cos, floor, max, min, PI, round, sin, sqrt } = Math;

/** Place and speed in scene units, radius in art px, s. */
interface Tufo {
  x: number;
  y: number;
  vx: number;
  vy: number;
  id: number;
  vida: number;
  forca: number;
  r: number;
  rMax: number;
  noChao: boolean;
}

interface EstadoJato extends ComSemente {
  ps: Tufo[];
  acum: number;
  ult: number;
}

export const JATO_WG_ESTADOS = new WeakMap<object, EstadoJato>();
export const JATO_WG_MAX = 24;
/** From the mouth outwards, and as they grow old. */
const JATO_WG_CORES = ["#f4ead2", "#dedad2", "#c4c2c0"] as const;
/** The widest puff, art px. */
const RAIO_MAX = 12;
const ALTURA = 2 * RAIO_MAX + 1;
/** All puffs on one sheet: a row a colour, the small ones first. */
const JATO_WG_SPR = tabelaDeArte<Tela>("jato da wastegate");
/** Less than this and the wastegate is shut. */
const ABERTA = 0.05;
/** After a longer pause the jet is gone, s. */
const PAUSA = 0.3;

const novoEstado = (): EstadoJato => ({ ps: [], acum: 0, ult: -1, sem: 4242 });

function esvazia(st: EstadoJato | undefined): void {
  if (!st) return;
  st.ps.length = 0;
  st.ult = -1;
  st.acum = 0;
}

/** Column at which the puff of a radius begins. */
const colunaDe = (r: number): number => r * r - 1;

/** Puffs of hot gas: solid inside, a chequered fringe around it. */
function pintaTufos(): Tela {
  const [W, H] = [colunaDe(RAIO_MAX + 1), ALTURA * JATO_WG_CORES.length];
  const [c, g] = canvasDe(W, H);
  const imagem = g.createImageData(W, H);
  const cores = JATO_WG_CORES.map(hexRgb);
  for (let r = 1; r <= RAIO_MAX; r++) {
    for (let y = -r; y <= r; y++) {
      for (let x = -r; x <= r; x++) {
        const d = sqrt(x * x + y * y);
        if (d > 0.55 * r && (d > r + 0.2 || (x + y) % 2)) continue;
        cores.forEach((cor, linha) => {
          const i = 4 * ((ALTURA * linha + r + y) * W + colunaDe(r) + r + x);
          imagem.data.set(cor, i);
          imagem.data[i + 3] = 255;
        });
      }
    }
  }
  g.putImageData(imagem, 0, 0);
  return c;
}

/** Painted on the first request, or ahead of it. */
export function folhaDeTufos(): Tela {
  let c = JATO_WG_SPR.get("");
  if (!c || vazioVelho(c)) JATO_WG_SPR.set("", (c = pintaTufos()));
  return c;
}

/** The jet of one car in one frame; scene units from the body's corner. */
interface Jato {
  x0: number;
  y0: number;
  ang: number;
  /** Radius of the pipe, art px. */
  r: number;
  chao: number | null;
  vento: number;
  a: number;
  duas: boolean;
}

function sopra(st: EstadoJato, { x0, y0, ang, r, a, duas }: Jato): void {
  const para = ang + (chamaRng(st) - 0.5) * 0.3;
  const v = (95 + 70 * chamaRng(st)) * (0.7 + 0.3 * a);
  const vida = 0.26 + 0.16 * chamaRng(st);
  const rMax = ((duas ? 6.8 : 5.5) + 3 * chamaRng(st)) * (0.75 + 0.25 * a);
  if (st.ps.length >= JATO_WG_MAX) st.ps.shift();
  st.ps.push({
    x: x0,
    y: y0,
    vx: v * cos(para),
    vy: v * sin(para),
    id: 0,
    vida,
    forca: 0.45 + 0.55 * a,
    r: max(1.5, 0.5 * r),
    rMax,
    noChao: false,
  });
}

/** Hits the road and spreads along it, mostly backwards. */
function espalha(st: EstadoJato, p: Tufo): void {
  p.noChao = true;
  p.vida += 0.12;
  const v = 46 + 56 * chamaRng(st);
  p.vx = chamaRng(st) < 0.22 ? v / 2 : -v;
}

function move(st: EstadoJato, p: Tufo, dt: number, { chao, vento }: Jato): void {
  p.x += p.vx * dt;
  p.y += p.vy * dt;
  p.r += (p.rMax - p.r) * min(1, dt * (p.noChao ? 9 : 4));
  const pousa = chao === null ? Infinity : chao - (0.6 * p.r) / K;
  if (p.y >= pousa) {
    p.y = pousa;
    p.vy = 0;
    if (!p.noChao) espalha(st, p);
  }
  if (p.noChao) p.vx -= (p.vx + vento) * min(1, 3 * dt);
}

/** Draws a puff of the sheet on whole art pixels. */
function poe(g: Contexto, folha: Tela, raio: number, cor: number, x: number, y: number): void {
  const r = clamp(round(raio), 1, RAIO_MAX);
  const lado = 2 * r + 1;
  const [px, py] = [round(x * K - r) / K, round(y * K - r) / K];
  g.drawImage(folha, colunaDe(r), ALTURA * cor, lado, lado, px, py, lado / K, lado / K);
}

/** The steady stream, with gaps that run down it. */
function coluna(g: Contexto, ox: number, oy: number, t: number, o: Jato): void {
  const { x0, y0, ang, chao, a, r, duas } = o;
  const dist = chao === null ? 9 : max(2, (chao - y0) / max(0.3, sin(ang)));
  const n = max(2, round(dist / 1.5));
  const fase = floor(30 * t);
  const folha = folhaDeTufos();
  const antes = g.globalAlpha;
  for (let i = 0; i < n; i++) {
    if ((fase - i) % 4 === 0) continue;
    const u = (i + 0.5) / n;
    g.globalAlpha = antes * 0.4 * (0.45 + 0.55 * a) * (1 - 0.4 * u);
    const raio = (0.5 * r + 2.2 * u) * (duas ? 1.25 : 1);
    poe(g, folha, raio, u < 0.45 ? 0 : 1, ox + x0 + dist * u * cos(ang), oy + y0 + dist * u * sin(ang));
  }
  g.globalAlpha = antes;
}

function tufos(g: Contexto, ox: number, oy: number, st: EstadoJato, dt: number, o: Jato): void {
  const antes = g.globalAlpha;
  const folha = folhaDeTufos();
  let n = 0;
  for (const p of st.ps) {
    p.id += dt;
    if (p.id >= p.vida) continue;
    st.ps[n++] = p;
    move(st, p, dt, o);
    const k = p.id / p.vida;
    const alfa = 0.5 * (1 - k) * p.forca;
    if (alfa < 0.02) continue;
    g.globalAlpha = antes * alfa;
    poe(g, folha, p.r, k < 0.25 ? 0 : k < 0.6 ? 1 : 2, ox + p.x, oy + p.y);
  }
  st.ps.length = n;
  g.globalAlpha = antes;
}

/**
 * What a wastegate open by `abre` 0..1 blows at the road; `duas` for two turbos. Answers how many puffs live.
 */
export function jatoWastegate(
  g: Contexto,
  ox: number,
  oy: number,
  boca: BocaEscape | null | undefined,
  o: { dono: object; abre: number; v?: number; duas?: boolean; agora?: number },
): number {
  if (!boca || !o.dono) return 0;
  const wg = (boca.todas ?? [boca]).find((b) => b.tipo === "wg");
  if (!wg || chamaReduzida()) {
    esvazia(JATO_WG_ESTADOS.get(o.dono));
    return 0;
  }
  const a = clamp(o.abre, 0, 1);
  if (a <= ABERTA && !JATO_WG_ESTADOS.has(o.dono)) return 0;
  const st = estadoDe(JATO_WG_ESTADOS, o.dono, novoEstado);
  const agora = o.agora ?? relogioFx();
  if (st.ult >= 0 && (agora < st.ult || agora - st.ult > PAUSA)) esvazia(st);
  const dt = st.ult < 0 ? 0 : clamp(agora - st.ult, 0, PASSO_FX);
  st.ult = agora;

  const jato: Jato = {
    x0: wg.x / K,
    y0: wg.y / K,
    ang: wg.baixo ? PI / 2 + 0.35 : wg.ang,
    r: wg.r,
    chao: wg.chao === undefined ? null : wg.chao / K,
    vento: (o.v ?? 0) * FAISCA_VENTO,
    a,
    duas: !!o.duas,
  };
  st.acum = a > ABERTA ? st.acum + dt * (12 + 26 * a) * (jato.duas ? 1.3 : 1) : 0;
  for (; st.acum >= 1; st.acum--) sopra(st, jato);
  if (!st.ps.length && a <= ABERTA) return 0;

  g.save();
  g.imageSmoothingEnabled = false;
  if (wg.rodas) recorteRodas(g, ox, oy, wg);
  if (a > ABERTA) coluna(g, ox, oy, agora, jato);
  tufos(g, ox, oy, st, dt, jato);
  g.restore();
  return st.ps.length;
}
