import { pxDisco, type Pincel, pxElipse } from "../../shell";

/** Each painter plants one tree of `alt` px with its foot at (x, base). */
export type Arvore = (p: Pincel, r: () => number, x: number, base: number, alt: number) => void;

/** Flat tiers of branches that curve up like a candelabrum. */
export const araucaria: Arvore = ({ g, c, ret }, r, x, base, alt) => {
  const copa = Math.round(alt * 0.34);
  ret(c("#4a3a34"), x, base - alt, 1 + (alt > 30 ? 1 : 0), alt);
  for (let k = 0; k < 3; k++) {
    const y = base - alt + k * Math.max(3, Math.round(copa / 2.4));
    const w = Math.round((alt / 5) * (1 - 0.22 * k) + 2 * r());
    pxElipse(g, x, y + 1, w, 2, c("#1c3a34"));
    pxElipse(g, x, y, w, 1, c("#2f5a4a"));
    ret(c("#5a8a6a"), x - w + 1, y - 1, w, 1);
    for (const dx of [-w, w]) ret(c("#2f5a4a"), x + dx, y - 2, 1, 3);
  }
};

const FOLHAS_DO_COQUEIRO = [
  [-1, -0.3],
  [-0.95, 0.25],
  [-0.55, -0.75],
  [0.55, -0.7],
  [0.95, -0.2],
  [0.95, 0.35],
] as const;

/** A coconut palm that leans with the wind. */
export const coqueiro: Arvore = ({ c, ret }, r, x, base, alt) => {
  const inclina = (r() - 0.3) * alt * 0.3;
  let cx = x;
  for (let i = 0; i <= alt; i++) {
    cx = Math.round(x + inclina * (i / alt) ** 2);
    ret(c(i % 3 ? "#8a7458" : "#6a5640"), cx, base - i, alt > 28 ? 2 : 1, 1);
  }
  const topo = base - alt;
  const w = Math.round(alt * 0.32);
  FOLHAS_DO_COQUEIRO.forEach(([dx, dy], k) => {
    for (let i = 0; i <= w; i++) {
      const t = i / w;
      const fx = Math.round(cx + dx * i);
      const fy = Math.round(topo + dy * i + 0.55 * w * t * t);
      ret(c(k % 2 ? "#2f6a3a" : "#4a8a46"), fx, fy, 1, 1 + Math.round(2 * (1 - t)));
    }
  });
  ret(c("#6a4a2a"), cx - 1, topo + 1, 3, 2);
};

/** Where the fans of a buriti stand around its crown: angle in eighths of a turn. */
const LEQUES = [0.2, 3.8, 0.9, 3.1, 1.5, 2.5, 2];

/** A tall palm with fans for leaves, as it grows along the streams of the plateau. */
export const buriti: Arvore = ({ g, c, ret }, _r, x, base, alt) => {
  for (let y = 0; y < alt; y++) ret(c(y % 5 ? "#a89878" : "#8a7858"), x, base - y, 2, 1);
  const cabo = Math.max(4, Math.round(alt / 6));
  // Dead leaves hang under the green ones.
  for (const dx of [-2, 0, 3]) ret(c("#a87c48"), x + dx, base - alt, 1, 4 + (dx & 1));
  LEQUES.forEach((oitavo, i) => {
    const a = -(oitavo * Math.PI) / 4;
    const [dx, dy] = [Math.cos(a), Math.sin(a)];
    for (let k = 0; k < cabo; k++) ret(c("#5a7a34"), Math.round(x + dx * k), Math.round(base - alt + dy * k), 1, 1);
    const [fx, fy] = [Math.round(x + dx * cabo), Math.round(base - alt + dy * cabo)];
    pxDisco(g, fx, fy, 2, c(i % 2 ? "#3a6a34" : "#4e8a40"));
    ret(c("#7ab050"), fx - 1, fy - 2, 2, 1);
  });
};

/** Low, crooked and sparse: what the dry plateau lets grow. */
export const tortuosa: Arvore = ({ g, c, ret }, r, x, base, alt) => {
  const torto = r() < 0.5 ? -1 : 1;
  const meio = base - Math.round(alt / 2);
  ret(c("#5a4434"), x, meio, 2, base - meio);
  ret(c("#5a4434"), x + torto * 2, base - alt + 3, 1, meio - base + alt);
  ret(c("#5a4434"), x - torto * 3, meio - 3, 4, 1);
  for (const [dx, y, raio] of [
    [torto * 3, base - alt, Math.round(alt / 3.4)],
    [-torto * 5, meio - 4, Math.round(alt / 4.6)],
  ]) {
    pxElipse(g, x + dx, y + 1, raio + 1, Math.max(1, raio - 1), c("#4a5a2a"));
    pxElipse(g, x + dx - 1, y, raio, Math.max(1, raio - 2), c("#7a8a3a"));
  }
};

const copa =
  (sombra: string, corpo: string, luz: string): Arvore =>
  ({ g, c, ret }, r, x, base, alt) => {
    const raio = Math.max(3, Math.round(alt / 4));
    ret(c("#4a3a2c"), x, base - Math.round(alt * 0.55), 2, Math.round(alt * 0.55));
    const tufos = Array.from({ length: 4 }, (_, k) => ({
      x: x + Math.round((k - 1.5) * raio * 0.7),
      y: base - alt + raio + Math.round(raio * 0.7 * r()) + (k % 3 ? 0 : 2),
    }));
    for (const t of tufos) pxDisco(g, t.x, t.y + 1, raio, c(sombra));
    for (const t of tufos) pxDisco(g, t.x, t.y, raio - 1, c(corpo));
    for (const t of tufos) pxDisco(g, t.x - 1, t.y - Math.ceil(raio / 2), Math.max(1, raio >> 1), c(luz));
  };

export const ipeAmarelo = copa("#a87a18", "#e0b024", "#ffe25a");
export const ipeRoxo = copa("#7a2a68", "#b8489a", "#e88ac8");
export const mangueira = copa("#1e4426", "#2f6a36", "#4a8a46");

/** A bare trunk with a few branches. */
export const seca: Arvore = ({ c, ret }, r, x, base, alt) => {
  const cor = c("#3a3238");
  ret(cor, x, base - alt, 1, alt);
  ret(cor, x, base - Math.round(alt * 0.5), 2, Math.round(alt * 0.5));
  for (let k = 0; k < 4; k++) {
    const lado = k % 2 ? 1 : -1;
    const y = base - Math.round(alt * (0.45 + 0.14 * k));
    const w = 3 + Math.floor(4 * r());
    for (let i = 1; i <= w; i++) ret(cor, x + lado * i, y - Math.round(0.8 * i), 1, 1);
  }
};
