import { ANIM3, borrado3, giro3 } from "./animation";
import { LUZ3 } from "./camera";
import { limiar3 } from "./dither";
import { type Acerto3, furo3, type Padrao3, type TomPadrao, type TrocaMat } from "./solid-marks";
import { baseCil, type Solido } from "./solids";
import { type Ponto3, tamanho3, vD } from "./vectors";

// Patterns give a plain solid its detail: whole steps darker or lighter, another material, or a hole.

const VOLTA = 2 * Math.PI;

export const frac = (t: number): number => t - Math.floor(t);

/** In a blurred frame moving holes become a see-through dither. */
const trama = (acima: number): boolean => limiar3(ANIM3.px, ANIM3.py) > acima;

/** Angle of a vector across a cylinder's axis, in turns. */
function voltasEm(p: Solido, d: Ponto3): number {
  if (p.t !== "cyl") return 0;
  const { u, v } = baseCil(p);
  return Math.atan2(vD(d, v), vD(d, u)) / VOLTA;
}

/** How far from the centre a flat end was hit: 0 in the middle, 1 at the rim. */
const raioEm = (h: Acerto3, p: Solido): number => ("r" in p ? tamanho3(h.rad) / p.r : 0);

/** Teeth around the side. */
export const padDentes =
  (n: number, fundo = 1): Padrao3 =>
  (h, p, nor) => {
    if (h.cap) return null;
    if (borrado3(p)) return fundo > 1 ? -1 : 0;
    return frac(voltasEm(p, nor) * n + giro3(p)) < 0.45 ? -fundo : 0;
  };

/** A cog: teeth, rim, hub and, where asked for, windows between its spokes. */
export const padEngrenagem = (n: number, raios: number, janelas: boolean): Padrao3 =>
  furo3((h, p, nor) => {
    const g = giro3(p);
    const borrao = borrado3(p);
    const dente = (volta: number): number => (frac(volta * n + (g * n) / Math.max(1, raios)) < 0.45 ? -1 : 0);
    if (!h.cap) return borrao ? 0 : dente(voltasEm(p, nor));
    const ro = raioEm(h, p);
    const volta = voltasEm(p, h.rad);
    if (ro > 0.9) return borrao ? -1 : dente(volta);
    if (ro < 0.18) return ro < 0.09 ? -2 : 1;
    if (janelas && ro > 0.3 && ro < 0.8) {
      if (borrao) return trama(0.1) ? "furo" : -1;
      const f = frac(volta * raios + g);
      if (f > 0.2 && f < 0.8) return "furo";
    }
    return ro > 0.8 ? -1 : 0;
  });

/** What else is drawn on the open end of a cup: by radius 0..1, angle in radians, turn and blur. */
export type MarcaCopo = (ro: number, ang: number, g: number, borrao: boolean) => TomPadrao;

/** One layer of a cup-shaped pulley. */
export const padCopo = (
  n: number,
  periodo: number,
  rFuro: number,
  ton: number,
  marca?: MarcaCopo | null,
  rSombra?: number | null,
): Padrao3 =>
  furo3((h, p, nor) => {
    const g = giro3(p);
    const borrao = borrado3(p);
    const dente = (volta: number): number => (frac(volta * n + (g * n) / periodo) < 0.45 ? -1 : 0);
    if (!h.cap) return !n ? ton : borrao ? 0 : dente(voltasEm(p, nor));
    if (h.s < 0) return ton;
    const ro = raioEm(h, p);
    if (ro < rFuro) return "furo";
    if (rSombra && ro > rSombra - 0.09) return -3;
    const volta = voltasEm(p, h.rad);
    const marcado = marca?.(ro, volta * VOLTA, g, borrao);
    if (marcado != null) return marcado;
    if (n && ro > 0.9) return borrao ? -1 : dente(volta);
    if (!p.copo) return ton;
    return Math.round(ton - (2.2 * vD(h.rad, LUZ3)) / (tamanho3(h.rad) || 1));
  });

/** Crinkle paint. */
export const padEnrugada: Padrao3 = (h, p) => {
  if (p.t !== "box") return 0;
  const [x, , z] = h.l;
  const w = Math.sin(7.1 * x + 3.3 * z) * Math.sin(5.7 * z - 2.1 * x);
  return w > 0.55 ? 1 : w < -0.6 ? -1 : 0;
};

/** In which of `n` bands, each `larg` wide and taking turns, a coordinate lies: 0 to n − 1. */
export const faixa3 = (v: number, larg: number, n = 2): number => {
  const i = Math.floor(v / larg) % n;
  return i < 0 ? i + n : i;
};

const impar = (v: number): boolean => (Math.floor(v) & 1) === 1;

/** Radiator fins. */
export const padRadiador: Padrao3 = (h, p) => (p.t === "box" && impar((h.l[0] + 200) * 1.3) ? -1 : 0);

/** Bands along a pipe. */
export const padAnel =
  (n: number): Padrao3 =>
  (h) =>
    !h.cap && impar(h.y * n) ? -1 : 0;

/** A pulley with a belt groove, and three marks that show its turning. */
export const padSulco: Padrao3 = (h, p) => {
  if (!h.cap) return h.y > 0.3 && h.y < 0.7 ? -2 : 0;
  const ro = raioEm(h, p);
  if (ro < 0.22 || ro > 0.86) return -1;
  if (ro > 0.4 && ro < 0.7 && !borrado3(p) && frac(voltasEm(p, h.rad) * 3 + giro3(p)) < 0.12) return -2;
  return 0;
};

/** A fan with swept blades; one sees through between them. */
export const padHelice = (n: number, w: number): Padrao3 =>
  furo3((h, p) => {
    if (!h.cap) return -1;
    const ro = raioEm(h, p);
    if (ro < 0.2) return ro < 0.1 ? 1 : 0;
    if (ro > 0.96) return -1;
    if (borrado3(p)) return trama(-0.1) ? "furo" : 0;
    const f = frac(voltasEm(p, h.rad) * n + giro3(p) + 0.22 * ro);
    if (f >= w) return "furo";
    return f < 0.35 * w ? 1 : 0;
  });

/** Teeth of a belt that runs the solid's length. */
export const padCorreia =
  (passo: number): Padrao3 =>
  (h, p) => {
    if (borrado3(p)) return 0;
    const onde =
      p.t === "box"
        ? h.l[1] + p.h[1]
        : p.t === "sph"
          ? 0
          : h.y * Math.hypot(p.b[0] - p.a[0], p.b[1] - p.a[1], p.b[2] - p.a[2]);
    return frac(onde / passo - giro3(p)) < 0.42 ? -1 : 0;
  };

/** Braided hose. */
export const padTrancado: Padrao3 = (_h, _p, _n, [x, y, z]) =>
  impar(Math.floor(1.7 * x + 1.7 * z) + Math.floor(1.7 * y - 1.7 * z + 0.8 * x)) ? -1 : 0;

/** A drilled pulley: five windows, five bolts. */
export const padPolVazada: Padrao3 = furo3((h, p) => {
  if (!h.cap) return h.y > 0.3 && h.y < 0.7 ? -2 : 0;
  const ro = raioEm(h, p);
  if (ro < 0.22) return -1;
  const borrao = borrado3(p);
  const f = borrao ? 0 : frac(voltasEm(p, h.rad) * 5 + giro3(p));
  if (ro > 0.38 && ro < 0.74) {
    if (borrao) return trama(0.1) ? "furo" : -1;
    if (f > 0.25 && f < 0.75) return "furo";
  }
  if (ro < 0.3 && !borrao) return f < 0.2 ? 1 : 0;
  return ro > 0.86 ? -1 : 0;
});

const PA_CLARA: TrocaMat = { mat: "aluminioF", ton: 0 };
const PA_ESCURA: TrocaMat = { mat: "aluminioF", ton: -2 };

/** The compressor wheel inside an intake mouth. */
export const padBocal: Padrao3 = (h, p) => {
  if (!h.cap) return null;
  const ro = raioEm(h, p);
  if (ro >= 0.8) return null;
  return frac(voltasEm(p, h.rad) * 11 + 2 * ro) < 0.5 ? PA_CLARA : PA_ESCURA;
};

const BOCA: TrocaMat = { mat: "preto", ton: -2 };

/** The open mouth of a trumpet or an exhaust pipe, at the cylinder's far end. */
export const padCorneta3: Padrao3 = (h, p) => (h.cap && h.s > 0 && raioEm(h, p) < 0.74 ? BOCA : 0);

/** A closed fan, such as a generator's. */
export const padPas =
  (n: number): Padrao3 =>
  (h, p) => {
    if (!h.cap) return -1;
    const ro = raioEm(h, p);
    if (ro < 0.3) return ro < 0.14 ? 0 : -1;
    if (borrado3(p)) return -2;
    return frac(voltasEm(p, h.rad) * n + 0.7 * ro + giro3(p)) < 0.5 ? -1 : -3;
  };

/** Angle about the z axis in turns, and the radius there: pulleys and belts of the front drive. */
const voltasZ = (d: Ponto3): number => Math.atan2(d[1], d[0]) / VOLTA;

/** A billet pulley: six windows between its spokes. */
export const padPoliaB = (n: number): Padrao3 =>
  furo3((h, p, nor) => {
    const g = giro3(p);
    const borrao = borrado3(p);
    if (!h.cap) return borrao || frac(voltasZ(nor) * n + 0.2 * g) >= 0.45 ? 0 : -1;
    const ro = "r" in p ? Math.hypot(h.rad[0], h.rad[1]) / p.r : 0;
    if (ro < 0.12) return 1;
    if (ro < 0.22) return -1;
    if (ro > 0.32 && ro < 0.74) {
      if (borrao) return trama(0.15) ? "furo" : -1;
      const f = frac(voltasZ(h.rad) * 6 + g);
      if (f > 0.18 && f < 0.72) return "furo";
    }
    return ro > 0.9 ? -1 : 0;
  });

/** Wire mesh. */
export const padTela: Padrao3 = (_h, _p, _n, [x, y, z]) =>
  Math.abs((1.6 * x) % 1) < 0.28 || Math.abs((1.6 * y) % 1) < 0.28 || Math.abs((1.6 * z) % 1) < 0.28 ? 1 : -3;

/** Core of an intercooler. */
export const padColmeia: Padrao3 = (h, p) => {
  if (p.t !== "box") return 0;
  if (impar((h.l[0] + 200) * 1.8)) return -1;
  return Math.floor((h.l[1] + 200) * 0.6) % 4 === 0 ? -2 : 0;
};

export type TipoCorreia = "dentada" | "acess";

/** Width of a rib of an accessory belt. */
const FRISO = 0.36;

/** Share of each pitch that a mark covers. */
const marcada = (tipo: TipoCorreia, onde: number): number => (frac(onde) < (tipo === "dentada" ? 0.42 : 0.2) ? -1 : 0);

/** A straight run of a belt: a box with its second axis along the run and its first across the flat faces. */
export const padRetaCor3 =
  (passo: number, tipo: TipoCorreia): Padrao3 =>
  (h, p) => {
    if (p.t !== "box") return 0;
    if (tipo !== "dentada" && h.face === 0) return impar((h.l[2] + p.h[2]) / FRISO) ? -1 : 0;
    return borrado3(p) ? 0 : marcada(tipo, (h.l[1] + p.h[1]) / passo - giro3(p));
  };

/** The part of a belt that lies on a pulley: a cylinder about z, open inside `rDentro` and outside the arc. */
export const padArcoCor3 = (
  rDentro: number,
  de: number,
  ate: number,
  sinal: number,
  passo: number,
  tipo: TipoCorreia,
): Padrao3 =>
  furo3((h, p, nor) => {
    if (h.cap && Math.hypot(h.rad[0], h.rad[1]) < rDentro) return "furo";
    const volta = voltasZ(h.cap ? h.rad : nor);
    if (frac(volta - de / VOLTA) * VOLTA > ate - de) return "furo";
    if (tipo !== "dentada" && !h.cap) return impar(h.y * (p.frisos ?? 2)) ? -1 : 0;
    if (borrado3(p) || (tipo === "dentada" && h.cap)) return 0;
    const r = "r" in p ? p.r : 0;
    return marcada(tipo, (sinal * volta * VOLTA * r) / passo - giro3(p));
  });
