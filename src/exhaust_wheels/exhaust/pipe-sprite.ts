import { emBranco, tabelaDeArte } from "../../platform";
import { anel, anelDoCapo, placa } from "./pipe-base";
import { CALOR_CANO, COR_CONTORNO, COR_FURO, CORES_CANO, mistura, type Rgb, type TonsDoCano } from "./pipe-colours";
import { ANEL_FOLGA, CANO_ESCAPE, FLANGE_FOLGA, type TipoCano } from "./pipe-kinds";
import type { GeomCano } from "./pipes";
import { luzDe, pintaPixels, type SpriteNoCorpo } from "./pixel-sprite";

/** Sprites of pipes, by car, place and size. */
export const CACHE_ESCAPE = tabelaDeArte<SpriteNoCorpo>("canos de escape");

/** Last stretch of a pipe, art pixels: the lip takes no colour from the heat. */
const LABIO = 2.4;

/** A tube seen from its side: light comes from above, and the road throws a little back. */
function tomDoTubo(v: number, t: TonsDoCano): Rgb {
  if (v > 0.78) return t.cl;
  if (v > 0.4) return t.hi;
  if (v > 0.05) return t.cl;
  if (v > -0.45) return t.md;
  return v > -0.8 ? t.es : t.md;
}

/** Heat band of a place along the pipe, 0..1: neighbours meet in a chequered stretch. */
function bandaDeCalor(k: number, impar: boolean): number {
  if (k < 0.3) return 0;
  if (k < 0.42) return impar ? 1 : 0;
  if (k < 0.72) return 1;
  if (k < 0.82) return impar ? 2 : 1;
  return 2;
}

/** A flush pipe seen end-on: base, barrel and mouth. */
function corDeFrente(dx: number, dy: number, R: number, tipo: TipoCano): Rgb | null {
  const { acab, furo } = CANO_ESCAPE[tipo];
  const t = CORES_CANO[acab];
  const d = Math.hypot(dx, dy);
  if (d <= R + 0.6) {
    if (d > R - 0.4) return COR_CONTORNO;
    if (d > R - 1.8) return luzDe(dx, dy) > 0 ? t.aro : t.aroE;
    return d > R - 2.6 ? t.es : COR_FURO;
  }
  const [bx, by] = [dx - 1.2, dy - 1.6];
  const barril = Math.hypot(bx, by);
  if (barril <= R + 0.8) return barril > R - 0.2 ? COR_CONTORNO : luzDe(bx, by) > 0 ? t.md : t.es;
  return furo === "anel" ? anel(dx, dy, R) : placa(dx, dy, R, true);
}

/** A pipe from its base to its mouth, as the painter of each pixel needs it. */
interface Tubo {
  R: number;
  /** Base, direction and length. */
  bx: number;
  by: number;
  ux: number;
  uy: number;
  T: number;
  /** Comes out of a plate, rounded; else it stands on the bonnet, cut along its slope. */
  redondo: boolean;
  acab: "queimado" | "cromo";
}

function corDoTubo(t: Tubo, s: number, v: number, impar: boolean): Rgb {
  const cor = tomDoTubo(v, CORES_CANO[t.acab]);
  const quente = t.T - LABIO;
  if (s >= quente) return cor;
  const [calor, peso] = CALOR_CANO[t.acab][bandaDeCalor(s / Math.max(1, quente), impar)];
  return mistura(cor, calor, peso);
}

/** The mouth, a flat ellipse on the end of the pipe, with its outline. */
function corDaBoca(t: Tubo, ao: number, atraves: number, praLuz: boolean, fora: boolean): Rgb | null {
  const tons = CORES_CANO[t.acab];
  const funda = t.redondo ? 1.8 : 1.7;
  const c = Math.abs(atraves);
  if ((ao / funda) ** 2 + (c / (t.R + 0.5)) ** 2 <= 1) {
    if (Math.abs(ao) < (t.redondo ? 0.9 : 0.6) && c < t.R - 0.9) return COR_FURO;
    if (ao >= 0.6) return tons.aro;
    return ao <= -0.6 || !praLuz ? tons.aroE : tons.aro;
  }
  const borda = (ao / (funda + 1)) ** 2 + (c / (t.R + 1.5)) ** 2 <= 1;
  return borda && (ao > -0.6 || fora) ? COR_CONTORNO : null;
}

function pintor(tipo: TipoCano, e: GeomCano, R: number): (x: number, y: number) => Rgb | null {
  const { furo, acab } = CANO_ESCAPE[tipo];
  const [bx, by] = e.cano[0];
  if (e.reto) return (x, y) => corDeFrente(x - bx, y - by, R, tipo);

  const [fx, fy] = e.cano[e.cano.length - 1];
  const T = Math.hypot(fx - bx, fy - by) || 1;
  const t: Tubo = { R, bx, by, ux: (fx - bx) / T, uy: (fy - by) / T, T, redondo: furo !== "topo", acab };
  // The edge towards the light is the positive one.
  const lado = luzDe(-t.uy, t.ux) < 0 ? -1 : 1;
  const [cosInc, senInc] = [Math.cos(e.inc ?? 0), Math.sin(e.inc ?? 0)];
  const ra = R + (tipo === "capo" ? 4.2 : 2.6);
  const base = (dx: number, dy: number, frente: boolean): Rgb | null => {
    if (furo === "topo") return anelDoCapo(dx, dy, e.inc ?? 0, R, ra, frente);
    if (frente) return null;
    return furo === "anel" ? anel(dx, dy, R) : placa(dx, dy, R, false);
  };

  return (x, y) => {
    const [dx, dy] = [x - bx, y - by];
    const ao = dx * t.ux + dy * t.uy;
    const atraves = lado * (dy * t.ux - dx * t.uy);
    const s = Math.max(0, Math.min(T, ao));
    const d = t.redondo ? Math.hypot(atraves, ao - s) : Math.abs(atraves);
    const passou = ao > T || (!t.redondo && dy * cosInc > dx * senInc);
    const impar = Math.abs(Math.floor(x) + Math.floor(y)) % 2 === 1;
    const tubo = passou || d >= R + 1 ? null : d >= R ? COR_CONTORNO : corDoTubo(t, s, atraves / R, impar);
    return (
      corDaBoca(t, ao - T, atraves, atraves > 0, passou || d >= R) ?? base(dx, dy, true) ?? tubo ?? base(dx, dy, false)
    );
  };
}

/** The picture of one pipe on the body. */
export function spriteEscape(id: string, tipo: TipoCano, e: GeomCano, chave: string = tipo): SpriteNoCorpo {
  const R = e.r ?? CANO_ESCAPE[tipo].raio;
  const nome = `${id}|${chave}|${R.toFixed(2)}`;
  const pronto = CACHE_ESCAPE.get(nome);
  if (pronto) return pronto;
  const m = Math.ceil(Math.max(R + 7, R + FLANGE_FOLGA + ANEL_FOLGA + 1));
  const xs = e.cano.map(([x]) => x);
  const ys = e.cano.map(([, y]) => y);
  const caixa = [
    Math.floor(Math.min(...xs)) - m,
    Math.floor(Math.min(...ys)) - m,
    Math.ceil(Math.max(...xs)) + m,
    Math.ceil(Math.max(...ys)) + m,
  ] as const;
  const sprite = pintaPixels(caixa, pintor(tipo, e, R));
  if (!emBranco(sprite.c)) CACHE_ESCAPE.set(nome, sprite);
  return sprite;
}
