import { arredonda, type Race, S } from "../../core";
import type { Fantasma } from "../../race";
import type { Sim } from "../../sim";

declare module "../../core/records" {
  interface Save {
    /** Record runs by "unit:place". They stay on the device. */
    fantasma?: Record<string, Fantasma>;
  }
}

/** s between two kept points of the run. */
const ENTRE_PONTOS = 0.05;
/** Behind the end of its trace the ghost rolls on, m/s. */
const SEGUE = 40;

const chave = (local: string): string => `${S.cur}:${local}`;

export const fantasmaDe = (local: string): Fantasma | null => S.fantasma?.[chave(local)] ?? null;

/** Keeps a record run as the ghost of the current car at its place. */
export function salvarFantasma(R: Race, s: Sim, rt: number | null): void {
  if (!R.log.length || rt === null || s.t201 === null) return;
  const pts: [number, number][] = [];
  let ultimo = Number.NEGATIVE_INFINITY;
  for (const { t, x } of R.log) {
    if (!Number.isFinite(x) || t - ultimo < ENTRE_PONTOS) continue;
    pts.push([arredonda(t, 3), arredonda(x, 2)]);
    ultimo = t;
  }
  (S.fantasma ??= {})[chave(R.local)] = { rt: arredonda(rt, 3), et: s.t201, pts };
}

/** Where the ghost is `t` s after it was let go, m. */
export function posFantasma({ pts }: Fantasma, t: number): number {
  if (t <= 0 || !pts.length) return 0;
  const i = Math.max(
    0,
    pts.findLastIndex(([tp]) => tp < t),
  );
  const [t0, x0] = pts[i];
  const depois = pts[i + 1];
  if (!depois) return x0 + (t - t0) * SEGUE;
  const [t1, x1] = depois;
  return x0 + ((x1 - x0) * (t - t0)) / Math.max(1e-6, t1 - t0);
}
