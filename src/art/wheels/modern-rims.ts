/*
 * Computes the colour of a single rim pixel, or null where it lies outside the rim or one sees
 * through it. The entry function at the end converts the pixel to rim coordinates, settles the lip
 * and the dark groove inside it, then hands what is left to a painter picked by `d.tipo`. The
 * painters fold the angle into one sector, so a single spoke, hole or stud is measured instead of
 * all of them. Their tests run from the topmost detail down and the first hit returns, so
 * reordering them changes what covers what. Nothing is remembered between calls.
 */
import { clamp } from "../../core/numbers";
import {
  type Canto,
  cantoJanela,
  cromo,
  dist,
  luzRoda,
  metalRoda,
  type PixelDaRoda,
  setorRoda,
  tom,
} from "./metal-light";
import type { Cor, DesenhoDeRoda } from "./rim-designs";
import {
  beiraDoAro,
  comBrilho,
  corDoAcabamento,
  frisoDoAro,
  luzDoCanto,
  luzEm,
  nosPontos,
  type PontoDoAro,
  pontoDoAro,
} from "./rim-point";

const VOLTA = 2 * Math.PI;

/** A painter of one kind: null where one sees through. `rFace` is the face's radius. */
type Pintor = (p: PontoDoAro, rFace: number) => Cor | null;

/** A window's bevelled edge is this wide, px. */
const CHANFRO = 1.05;

const cromado = (v: number): Cor => [v, v + 3, v + 8];

/** The face's paint with its shine. */
function verniz(p: PontoDoAro, k = 1): Cor {
  // Without a colour for the face the metal shows: chrome by the pixel's direction, held within
  // 30..250 after scaling by `k`.
  const tinta = corDoAcabamento(p, p.d.face);
  return tinta ? tom(comBrilho(p, tinta), k) : cromado(clamp(cromo(p.vy) * k, 30, 250));
}

/** Studs on a circle with the shadow that each throws; null between them. */
function pino(p: PontoDoAro, n: number, circulo: number, raio: number, brilho: number): Cor | null {
  const { Ri, r, a } = p;
  // Folding leaves the offset from the nearest stud: with five studs a sector is 72°, so an angle
  // of 80° becomes 8°. `circulo` is a share of `Ri`, while `raio` is in pixels.
  const t = setorRoda(a, VOLTA / n);
  const dr = r * Math.cos(t) - circulo * Ri;
  const dt = r * Math.sin(t);
  const longe = dist(dr, dt);
  if (longe <= raio) return metalRoda(brilho);
  return longe <= raio + 0.8 && luzEm(p, dt / longe, dr / longe) < 0 ? [26, 26, 32] : null;
}

/** Centre cap and lug nuts that three kinds share. */
function cubo(p: PontoDoAro): Cor {
  const { d, Ri, rho, vx, vy } = p;
  const luz = Math.max(0, luzRoda(vx, vy));
  if (rho < 0.105) {
    if (d.face === "preto") {
      // A black cap gets its highlight from a narrow ring, and just on the half that faces the
      // light; the rest stays paint.
      return rho > 0.045 && rho < 0.088 && luz > 0 ? metalRoda(110 + 110 * luz) : verniz(p);
    }
    if (rho < 0.05) return [70, 72, 76];
    const v = 0.9 * cromo(vy);
    return [v, v + 2, v + 6];
  }
  const porcas = d.porcas ?? 5;
  const raio = Math.max(0.8, Ri * (porcas > 4 ? 0.036 : 0.045));
  return pino(p, porcas, 0.185, raio, 228) ?? verniz(p, 0.94 + 0.5 * (rho - 0.105));
}

/** Flat face lit by its place on the wheel. */
const chapa = (p: PontoDoAro, k = 1): Cor => verniz(p, k * (1 + 0.12 * luzRoda(p.vx, p.vy)));

/** A window: open inside, its edge bevelled; null of null means solid metal. */
function janela(p: PontoDoAro, canto: Canto, brilho: number): { cor: Cor | null } | null {
  const [dentro] = canto;
  // The wrapper keeps two cases apart: an open window is an object whose colour is null, solid
  // metal is null itself. Callers return `j.cor` for the first and go on painting for the second.
  if (dentro > 0) return { cor: null };
  return dentro > -CHANFRO ? { cor: metalRoda(brilho * (1 + 0.45 * luzDoCanto(p, canto))) } : null;
}

/** A street rim of crossed spokes: two families of spirals in opposite senses, inside a riveted flange. */
const trama: Pintor = (p, rFace) => {
  const { d, Ri, r, rho, vy, a } = p;
  const aba = Math.max(1.9, 0.075 * Ri);
  const r1 = rFace - aba - 1.1;
  if (r > rFace - aba) {
    const rebite = pino(p, d.rebites ?? 24, (rFace - aba / 2) / Ri, Math.max(0.75, 0.032 * Ri), 240);
    const v = 0.78 * cromo(vy);
    return rebite ?? [v, v + 3, v + 9];
  }
  if (r > r1) return chapa(p, 0.9);

  const apotema = 0.135 * Ri * Math.cos(Math.PI / 6);
  // Distance from the centre towards the nearest of six sides, so comparing it with the apothem
  // draws a hexagon rather than a circle.
  const hexagono = r * Math.cos(setorRoda(a, VOLTA / 6));
  if (rho < 0.068) return [60, 62, 68];
  if (hexagono < apotema) return cromado(0.95 * cromo(vy));
  if (hexagono < apotema + 0.7) return [44, 44, 52];

  const s = VOLTA / d.n;
  if (rho < 0.36) {
    // The half-sector shift puts the bolts midway between the multiples of `s`.
    const t = setorRoda(a - s / 2, s);
    const parafuso = dist(r * Math.cos(t) - 0.255 * Ri, r * Math.sin(t)) <= Math.max(0.62, 0.03 * Ri);
    return chapa(p, parafuso ? 0.5 : 0.8 + 0.5 * rho);
  }
  // The logarithm makes `t` run from 0 at 0.36 of the radius to 1 at `r1`, with the strands
  // keeping one slant all the way. For `Ri` = 40, `r1` is 28.5 and `passo` about 0.68.
  const passo = Math.log(r1 / Ri / 0.36);
  const t = Math.log(rho / 0.36) / passo;
  const meia = Math.max(0.68, 0.031 * Ri);
  // A strand crosses the circle at a slant: its width is measured square to it.
  const reto = Math.cos(Math.atan(s / passo)) * s * r;
  let melhor: Cor | null = null;
  // Where two strands cross, the second pass overwrites the first, so the family with `sentido` 1
  // lies on top.
  for (const sentido of [-1, 1]) {
    const u = a / s + sentido * t;
    // Strands lie where `u` is whole. The remainder, at most half a sector either way, becomes
    // pixels across the strand and then -1..1 over its width.
    const lado = ((u - Math.round(u)) * reto) / meia;
    if (Math.abs(lado) <= 1) melhor = verniz(p, 1 + 0.4 * luzEm(p, Math.sign(lado), 0) * Math.abs(lado));
  }
  return melhor;
};

const turbina: Pintor = (p, rFace) => {
  const { d, Ri, r, rho, vx, vy, a } = p;
  const luz = luzRoda(vx, vy);
  const r0 = 0.54 * Ri + 1.3;
  const r1 = rFace - 1.2;
  // Starts a bevel's width before the opening, or the window's inner edge would never be painted.
  if (r > r0 - CHANFRO) {
    const s = VOLTA / d.n;
    const tt = clamp((r - r0) / (r1 - r0), 0, 1);
    // The window's axis drifts from -0.1 to +0.1 of a sector between its inner and outer end,
    // which makes the blades lean.
    const t = setorRoda(a - s * 0.2 * (tt - 0.5), s);
    const naBeira = r - r0 < r1 - r;
    const canto = cantoJanela(
      (s * (0.18 + 0.14 * tt) - Math.abs(t)) * r,
      -Math.sign(t),
      Math.min(r - r0, r1 - r),
      naBeira ? 1 : -1,
      Ri * (naBeira ? 0.1 : 0.045),
    );
    const j = janela(p, canto, 196);
    if (j) return j.cor;
  }
  for (const aresta of [0.3, 0.54]) if (Math.abs(rho - aresta) < 0.55 / Ri) return chapa(p, 1.12 + 0.14 * luz);
  const pino4 = rho < 0.3 && rho > 0.13 ? pino(p, d.porcas ?? 5, 0.21, Math.max(0.8, 0.036 * Ri), 226) : null;
  if (pino4) return pino4;
  if (rho < 0.11) return chapa(p, rho > 0.085 ? 0.66 : 1.06);
  return chapa(p, rho < 0.3 ? 0.88 : 0.98);
};

const tala: Pintor = (p) => {
  const { d, Ri, r, rho, vx, vy, a } = p;
  if (rho < 0.265) return cubo(p);
  if (rho < 0.31) return metalRoda(212 * (1 + 0.15 * luzRoda(vx, vy)));
  const t = (rho - 0.31) / 0.51;
  const arco = setorRoda(a, VOLTA / d.n) * r;
  const lado = Math.abs(arco);
  const meia = Ri * (0.075 + 0.105 * t);
  // The groove opens past `t` = 0.18 and splits the spoke into two legs. At `t` = 1 with `Ri` = 40
  // the spoke is 7.2 px to each side and the groove takes the inner 2.
  const sulco = t > 0.18 ? (Ri * 0.05 * (t - 0.18)) / 0.82 : 0;
  // Beside the spoke and in its groove there is dim paint, not null: this kind has no see-through
  // pixels.
  if (lado > meia || lado < sulco) return verniz(p, 0.42 + 0.14 * Math.max(0, -vy) - 0.1 * (1 - t));
  // The walls that look away from the light keep their paint.
  const paraFora = Math.sign(arco);
  // While there is no groove, `meia` stands in for the distance to it; `lado - 0` would draw a
  // wall along the middle of a solid spoke.
  const dePe = Math.min(meia - lado, sulco ? lado - sulco : meia) < 0.8;
  const paredeDeFora = meia - lado < 0.8;
  const luz = luzEm(p, paredeDeFora ? paraFora : -paraFora, 0);
  if (dePe && luz < 0) return verniz(p, 0.9);
  return metalRoda(208 * (1 + 0.16 * luzEm(p, paraFora, 0)));
};

const furos: Pintor = (p, rFace) => {
  const { d, Ri, r, rho, a } = p;
  if (rho < 0.27) return cubo(p);
  const [centro, raio] = d.furo ?? [0.53, 0.2];
  const [inicio, fim, abre] = d.tri ?? [0, 0.785, 0];
  const s = VOLTA / d.n;
  const borda = d.chanfro ? Math.max(1, 0.05 * Ri) : 1;

  const t = setorRoda(a, s);
  const dr = r * Math.cos(t) - centro * Ri;
  const dt = r * Math.sin(t);
  // Signed distance to the hole's edge: negative inside, positive in the metal.
  const doFuro = dist(dr, dt) - raio * Ri;
  if (doFuro < 0) return null;
  if (doFuro < borda) {
    // The edge looks back into its hole.
    const luz = luzEm(p, -dt / (doFuro + raio * Ri), -dr / (doFuro + raio * Ri));
    return d.chanfro ? metalRoda(186 * (1 + 0.3 * luz)) : chapa(p, 0.84 + 0.5 * luz);
  }

  const rT = Math.min(fim * Ri, rFace - (d.rebites ? 2.4 : 2.1));
  if (r < rT) {
    const recorte = abre > 0 ? entreFuros(p, s, inicio * Ri, rT, abre) : rT - r;
    // With `abre` at 0 there is no wedge: everything below `rT` is open except a collar around
    // each hole, 5 px wide for `Ri` = 40. Above 1 px of depth one sees through; the last pixel is
    // the edge.
    const livre = abre > 0 ? recorte : Math.min(recorte, doFuro - Math.max(2.2, 0.125 * Ri));
    if (livre > 1) return null;
    if (livre > 0) {
      const luz = luzEm(p, 0, rT - r < 1.5 ? -1 : 1);
      return d.chanfro ? metalRoda(176 * (1 + 0.3 * luz)) : chapa(p, 0.74 + 0.3 * luz);
    }
  } else if (d.rebites) {
    const rebite = pino(p, d.rebites, 0.8, Math.max(0.7, 0.03 * Ri), 232);
    if (rebite) return rebite;
  }
  return chapa(p, rho > 0.74 ? 0.92 : 1);
};

/** How deep a point lies in the wedge between two holes, px. */
function entreFuros({ r, a }: PontoDoAro, s: number, r0: number, r1: number, abre: number): number {
  const t = setorRoda(a - s / 2, s);
  const ao = r * Math.cos(t) - r0;
  // The cosine turns the distance along the tangent into one square to the wedge's slanted side.
  // On the axis, 10 px past the tip with `abre` 0.5, that is 5 × 0.894 = 4.47 px, unless the outer
  // limit is nearer. Negative means outside.
  return Math.min((abre * ao - Math.abs(r * Math.sin(t))) * Math.cos(Math.atan(abre)), r1 - r);
}

const prato: Pintor = (p) => {
  const { d, Ri, r, rho, vy, a } = p;
  if (rho > 0.63) {
    const u = (rho - 0.58) / 0.26;
    // Shrinking `vy` towards the middle widens the dark horizon band there, and the second factor
    // dims the metal, so the surface looks sunken.
    return metalRoda(cromo(vy * (0.6 + 0.4 * u)) * (0.62 + 0.4 * u) + (u > 0.92 ? 18 : 0));
  }
  if (rho > 0.58) return [20, 20, 26];
  if (rho < 0.06) return metalRoda(150);
  if (rho < 0.27 * 0.58) return pino(p, d.porcas ?? 5, 0.11, Math.max(0.7, 0.028 * Ri), 226) ?? verniz(p);
  if (rho > 0.52) return verniz(p, 0.8);
  const meia = Ri * 0.58 * (0.16 - (0.05 * rho) / 0.58);
  const arco = setorRoda(a, VOLTA / d.n) * r;
  if (Math.abs(arco) > meia) return null;
  return verniz(p, 1.1 + 0.5 * luzEm(p, Math.sign(arco), 0) * (Math.abs(arco) / meia));
};

const pizza: Pintor = (p) => {
  const { d, Ri, r, rho, vx, vy } = p;
  if (rho < 0.06) return metalRoda(80);
  if (rho < 0.14) return cromado(0.9 * cromo(vy));
  const porca = pino(p, d.porcas ?? 4, 0.2, Math.max(0.8, 0.045 * Ri), 236);
  if (porca) return porca;
  const furo = Math.max(1.2, 0.075 * Ri);
  if (nosPontos(p, d.n, 0.56 * Ri, furo)) return null;
  // The hole has already returned, so this wider circle leaves just a dark rim of 0.9 px.
  if (nosPontos(p, d.n, 0.56 * Ri, furo + 0.9)) return metalRoda(120);
  // Lathe marks: rings about 0.6 px wide that alternate between lighter and darker.
  const torno = Math.floor(r * 1.7) % 2 ? 6 : -4;
  return metalRoda(0.92 * cromo(vy) + torno + 14 * Math.max(0, luzRoda(vx, vy)) * rho);
};

const drag: Pintor = (p, rFace) => {
  const { d, Ri, r, rho, a } = p;
  if (rho < 0.27) return cubo(p);
  const s = VOLTA / d.n;
  // Here `t` is 0 in the middle of a window, and the spokes lie half a sector to either side.
  const t = setorRoda(a - s / 2, s);
  const r0 = 0.32 * Ri;
  const r1 = Math.min(0.785 * Ri, rFace - 2.1);
  // Distance to the nearer spoke, whose edge bounds the window.
  const doEixo = (s / 2 - Math.abs(t)) * r;
  const meia = Ri * (0.15 - 0.045 * rho);
  const naRaiz = r - r0 < r1 - r;
  const canto = cantoJanela(
    doEixo - meia,
    -Math.sign(t),
    Math.min(r - r0, r1 - r),
    naRaiz ? 1 : -1,
    Ri * (naRaiz ? 0.06 : 0.09),
  );
  const j = janela(p, canto, 196);
  if (j) return j.cor;
  const lado = Math.min(1, doEixo / meia);
  // The sign is flipped because a point with positive `t` lies on the negative side of its nearest
  // spoke. From `r1` outwards the flank light is off, as the metal is continuous there.
  return verniz(p, 1 + 0.5 * luzEm(p, Math.sign(t) * -1, 0) * lado * (r < r1 ? 1 : 0));
};

const PINTORES: Partial<Record<DesenhoDeRoda["tipo"], Pintor>> = { trama, turbina, tala, furos, prato, pizza, drag };

/** One pixel of the designs that came later; the arguments are those of `pixelRoda`. */
export function pixelRodaNova(
  d: DesenhoDeRoda,
  cor: Cor | null,
  onde: PixelDaRoda,
  Ri: number,
  rot: number,
): Cor | null {
  const p = pontoDoAro(d, cor, onde, Ri, rot);
  if (p.rho > 1) return null;
  // The trim comes first within its band; where it gives nothing, the ordinary lip is tried.
  const beira = (p.rho <= 0.955 && p.rho >= 0.84 && frisoDoAro(p)) || beiraDoAro(p);
  if (beira) return beira;
  const rFace = 0.84 * Ri - 1;
  // A `tipo` without a painter ends as null, so its face stays see-through instead of failing.
  return p.r > rFace ? [24, 24, 30] : (PINTORES[d.tipo]?.(p, rFace) ?? null);
}
