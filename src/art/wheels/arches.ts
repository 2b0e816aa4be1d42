import { CORPOS } from "../car/body-sprite";
import type { ArteDoCarro } from "../../catalogue";
import { canvasDe, fazComTelas, K, lumi, type ParDeFolhas, type Tela } from "../../platform";
import { deUmaVez } from "../../core";
import { dist } from "./metal-light";

/** The well where the light of the arch doesn't reach. */
const FUNDO = 14;

/** Alphas: nothing there, and surely a part of the body. */
const VAZIO = 10;
const CHEIO = 128;

/** Darker than this, unpainted pixels near the wheel are the art's own tyre and shadow. */
const ESCURO = 40;

/** A wheel of the art with the tyre that is fitted now, art pixels. */
interface Arco {
  cx: number;
  cy: number;
  /** Tyre radius: fitted and in the art. */
  Rt: number;
  R0: number;
  /** Radius of the opening. */
  Rc: number;
  garra: number;
}

/** The body while its arches are cut. */
interface Corte {
  w: number;
  h: number;
  /** Body and well, RGBA. */
  p: Uint8ClampedArray;
  poco: Uint8ClampedArray;
  /** Alphas of the untouched body. */
  antes: Uint8Array;
  /** 1 where the body carries paint, and where that paint may not be cut. */
  pintado: Uint8Array | null;
  intocavel: Uint8Array | null;
  /** 1 for tubes beside the body, which close nothing off. */
  tubos: Uint8Array | undefined;
}

function noPoco(k: Corte, i: number, v: number): void {
  k.poco[i * 4] = k.poco[i * 4 + 1] = v;
  k.poco[i * 4 + 2] = v + 5;
  k.poco[i * 4 + 3] = 255;
}

/** Whether the ray from the wheel's centre through a free pixel meets the body further out. */
function dentroDaLata({ w, h, antes }: Corte, x: number, y: number, a: Arco, dd: number, R1: number): boolean {
  const ux = (x + 0.5 - a.cx) / dd;
  const uy = (y + 0.5 - a.cy) / dd;
  const passos = Math.max(6, R1 + 1 - dd);
  for (let n = 1; n <= passos; n++) {
    const px = Math.round(x + ux * n);
    const py = Math.round(y + uy * n);
    if (px < 0 || py < 0 || px >= w || py >= h) return false;
    if (antes[py * w + px] >= CHEIO) return true;
  }
  return false;
}

function recorta(k: Corte, a: Arco): void {
  const { w, h, p } = k;
  const { cx, cy, R0, Rc } = a;
  const R1 = Math.max(R0, Rc) * 1.2 + 3;
  const alcance = Math.max(Rc, R0) + 14;
  for (let y = Math.max(0, Math.floor(cy - alcance)); y < Math.min(h, cy + Rc + 2); y++) {
    // The well is lighter towards the top of its opening.
    const v = 10 + 12 * Math.max(0, (cy - y) / Rc);
    const acima = y < cy + 1;
    for (let x = Math.max(0, Math.floor(cx - alcance)); x < Math.min(w, cx + alcance); x++) {
      const i = y * w + x;
      const o = i * 4;
      const dd = dist(x + 0.5 - cx, y + 0.5 - cy);
      if (p[o + 3] < VAZIO) {
        // Behind the tyre too: a burst or squatting one leaves much of the opening free.
        if (dd < R1 && dentroDaLata(k, x, y, a, dd, R1)) noPoco(k, i, v);
        continue;
      }
      if (k.intocavel?.[i]) continue;
      const escuro = lumi(p[o], p[o + 1], p[o + 2]) < ESCURO && !k.pintado?.[i];
      if (dd < Rc + 1 || (escuro && dd < Math.max(1.25 * R0, Rc + 1) && acima)) noPoco(k, i, v);
      if (dd < Rc || (escuro && dd < 1.25 * R0 && acima)) p[o + 3] = 0;
      else if (dd < Rc + 2 && acima) {
        p[o] *= 0.42;
        p[o + 1] *= 0.42;
        p[o + 2] *= 0.48;
      }
    }
  }
}

/** Pockets between body, wells and tyres go dark, and so does a line around the whole body. */
function fechaFrestas(k: Corte, arcos: readonly Arco[]): void {
  const { w, h, p, poco, tubos } = k;
  const cheio = (i: number): boolean => p[i * 4 + 3] >= VAZIO && !tubos?.[i];
  const coberto = new Uint8Array(w * h);
  for (let i = 0; i < coberto.length; i++) if (cheio(i) || poco[i * 4 + 3]) coberto[i] = 1;
  for (const { cx, cy, Rt } of arcos) {
    const R = Rt + 1;
    for (let y = Math.max(0, Math.floor(cy - R)); y < Math.min(h, cy + R); y++) {
      for (let x = Math.max(0, Math.floor(cx - R)); x < Math.min(w, cx + R); x++) {
        if (dist(x + 0.5 - cx, y + 0.5 - cy) <= R) coberto[y * w + x] = 1;
      }
    }
  }

  const fora = new Uint8Array(w * h);
  const pilha: number[] = [];
  const livre = (i: number, x: number, y: number): boolean =>
    !coberto[i] &&
    !(x > 0 && cheio(i - 1)) &&
    !(x < w - 1 && cheio(i + 1)) &&
    !(y > 0 && cheio(i - w)) &&
    !(y < h - 1 && cheio(i + w));
  const entra = (x: number, y: number): void => {
    if (x < 0 || y < 0 || x >= w || y >= h) return;
    const i = y * w + x;
    if (fora[i] || !livre(i, x, y)) return;
    fora[i] = 1;
    pilha.push(i);
  };
  for (let x = 0; x < w; x++) {
    entra(x, 0);
    entra(x, h - 1);
  }
  for (let y = 0; y < h; y++) {
    entra(0, y);
    entra(w - 1, y);
  }
  for (let i = pilha.pop(); i !== undefined; i = pilha.pop()) {
    const x = i % w;
    const y = (i - x) / w;
    entra(x - 1, y);
    entra(x + 1, y);
    entra(x, y - 1);
    entra(x, y + 1);
  }
  for (let i = 0; i < fora.length; i++) if (!coberto[i] && !fora[i]) noPoco(k, i, FUNDO);
}

/** Between the lugs of a mud tyre one sees its well, not the scenery. */
function escureceGarras(k: Corte, { cx, cy, Rt, garra }: Arco): void {
  const { w, h, p, poco } = k;
  const ocupado = (x: number, y: number): boolean => {
    if (x < 0 || y < 0 || x >= w || y >= h) return false;
    const o = (y * w + x) * 4 + 3;
    return p[o] >= VAZIO || poco[o] > 0;
  };
  const perto = (x: number, y: number): boolean => {
    for (let dy = -3; dy <= 3; dy++) for (let dx = -3; dx <= 3; dx++) if (ocupado(x + dx, y + dy)) return true;
    return false;
  };
  const R = Rt + 2;
  const marcados: number[] = [];
  for (let y = Math.max(0, Math.floor(cy - R)); y < Math.min(h, cy + R); y++) {
    for (let x = Math.max(0, Math.floor(cx - R)); x < Math.min(w, cx + R); x++) {
      const dd = dist(x + 0.5 - cx, y + 0.5 - cy);
      if (dd >= Rt - garra - 1 && dd <= R && !ocupado(x, y) && perto(x, y)) marcados.push(y * w + x);
    }
  }
  for (const i of marcados) noPoco(k, i, FUNDO);
}

function* corta(corpo: Tela, meta: ArteDoCarro, arcos: readonly Arco[]): Generator<void, ParDeFolhas> {
  const { width: w, height: h } = corpo;
  const [lata, gl] = canvasDe(w, h);
  const [caixa, gc] = canvasDe(w, h);
  const imagem = corpo.getContext("2d")!.getImageData(0, 0, w, h);
  const poco = gc.createImageData(w, h);
  const p = imagem.data;
  const pintado = corpo._pint?.length === w * h ? corpo._pint : null;
  const antes = new Uint8Array(w * h);
  for (let i = 0; i < antes.length; i++) antes[i] = p[i * 4 + 3];
  const k: Corte = {
    w,
    h,
    p,
    poco: poco.data,
    antes,
    pintado,
    intocavel: meta.tampaPneu ? pintado : null,
    tubos: corpo._tubos,
  };
  yield;
  for (const a of arcos) {
    recorta(k, a);
    yield;
  }
  fechaFrestas(k, arcos);
  yield;
  for (const a of arcos) if (a.garra > 0) escureceGarras(k, a);
  gl.putImageData(imagem, 0, 0);
  gc.putImageData(poco, 0, 0);
  return { corpo: lata, caixa };
}

type DoisEixos = readonly [tras: number, frente: number];

const prontos = (corpo: Tela, Rt: DoisEixos, garra: DoisEixos): { chave: string; par: ParDeFolhas | undefined } => {
  const chave = `${Math.round(10 * Rt[0])},${Math.round(10 * Rt[1])},${garra[0]},${garra[1]}`;
  return { chave, par: corpo._arcos?.get(chave) as ParDeFolhas | undefined };
};

/** `arcosDe` in parts, so that no frame waits for it. */
export function* arcosEmPartes(
  corpo: Tela,
  meta: ArteDoCarro,
  Rt: DoisEixos,
  garra: DoisEixos,
): Generator<void, ParDeFolhas> {
  const arcos = meta.wheels.map(({ cx, cy, r }, n) => ({
    cx: cx * K,
    cy: cy * K,
    Rt: Rt[n] * K,
    R0: r * K,
    Rc: Rt[n] * K + 2 + (meta.arco ?? 0),
    garra: garra[n] ?? 0,
  }));
  const passos = corta(corpo, meta, arcos);
  for (let inteiro = true; ; ) {
    // Between two parts another caller may have cut them in one go.
    const { chave, par } = prontos(corpo, Rt, garra);
    if (par) return par;
    const { v: passo, inteiro: este } = fazComTelas(() => passos.next());
    inteiro &&= este;
    if (passo.done) {
      // A body that was let go meanwhile keeps nothing.
      if (inteiro && corpo.width) {
        (corpo._arcos ??= new Map()).set(chave, passo.value);
        CORPOS.reconta();
      }
      return passo.value;
    }
    yield;
  }
}

/** The body with its arches cut for tyres of these radii (scene units) and lugs (art px), and the wells behind them. */
export const arcosDe = (corpo: Tela, meta: ArteDoCarro, Rt: DoisEixos, garra: DoisEixos = [0, 0]): ParDeFolhas =>
  prontos(corpo, Rt, garra).par ?? deUmaVez(arcosEmPartes(corpo, meta, Rt, garra));
