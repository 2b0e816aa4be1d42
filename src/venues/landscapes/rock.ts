import { pxDisco, type Pincel, pincelCen, claCor, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { morrosCen } from "../horizon/hills";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, PinturaEmPartes } from "../scenery-records";
import { ondulado, terreno } from "./ground";
import { mangueira } from "./trees";
import { casinha, igreja } from "./village";

const P = 1024;

interface Domo {
  x: number;
  topo: number;
  /** Half width at the foot. */
  meia: number;
  /** The higher, the steeper its walls. */
  parede: number;
  /** How far the summit leans to the left, px. */
  pende: number;
}

const LIMITE = 18;
/** How deep under the surface the sheets lie that the rock peels off in, px. */
const CASCAS = [9, 22, 40, 62];

/** A bare dome of granite: broad planes of light, sheets that peel off, and the dark streaks that rain leaves. */
function domo(p: Pincel, r: () => number, { x, topo, meia, parede, pende }: Domo, h: number, cor: string): void {
  const { g, c, ret } = p;
  const alt = h - topo;
  const largura = (d: number): number => meia * Math.sqrt(1 - (1 - Math.min(1, d / alt)) ** parede);
  const centro = (d: number): number => x - Math.round(pende * (1 - d / alt) ** 1.5);
  const tons = [claCor(cor, 0.34), claCor(cor, 0.14), cor, escCor(cor, 0.2), escCor(cor, 0.36)];
  // Shares of the half width at which the light falls off towards the right; each edge breaks in steps of its own.
  const planos = [-0.66, -0.1, 0.42, 0.76].map((onde) => ({ onde, desvio: 0 }));
  /** Row at which the rock begins in each of its columns. */
  const casca = new Map<number, number>();
  for (let d = 0; d < alt; d++) {
    const w = largura(d + 0.5);
    const cx = centro(d);
    const fim = Math.round(cx + w);
    let de = Math.round(cx - w);
    for (let k = de; k < fim; k++) if (!casca.has(k)) casca.set(k, d);
    planos.forEach((plano, i) => {
      if (r() < 0.14) plano.desvio = Math.max(-LIMITE, Math.min(LIMITE, plano.desvio + Math.round((r() - 0.5) * 15)));
      const ate = Math.min(fim, Math.round(cx + plano.onde * w + plano.desvio * Math.min(1, d / 24)));
      if (ate > de) ret(tons[i], de, topo + d, ate - de, 1);
      de = Math.max(de, ate);
    });
    ret(tons[4], de, topo + d, fim - de, 1);
  }

  const mancha = rgbaCor("#241c28", 0.18);
  const [aresta, fenda] = [rgbaCor("#ffffff", 0.26), rgbaCor("#241c28", 0.3)];
  const dentro = (px: number, d: number): boolean => d < alt && (casca.get(px) ?? alt) < d - 2;
  for (let i = 0; i < meia / 9; i++) {
    let px = Math.round(x + 1.5 * meia * (r() - 0.5));
    const de = (casca.get(px) ?? 0) + Math.floor(alt * 0.3 * r());
    const grosso = 1 + Math.floor(4 * r());
    const n = Math.floor(alt * (0.12 + 0.4 * r()));
    for (let k = 0; k < n; k++) {
      if (r() < 0.2) px += px < x ? -1 : 1;
      if (dentro(px, de + k)) ret(mancha, px, topo + de + k, k < n * 0.7 ? grosso : 1, 1);
    }
  }
  for (const fundo of CASCAS) {
    for (let px = x - meia; px < x + meia; px += 12 + Math.floor(40 * r())) {
      for (const ate = px + 10 + Math.floor(34 * r()); px < ate; px++) {
        const d = (casca.get(px) ?? alt) + fundo;
        if (!dentro(px, d)) continue;
        ret(aresta, px, topo + d - 1, 1, 1);
        ret(fenda, px, topo + d, 1, fundo > 30 ? 2 : 1);
      }
    }
  }

  // Green where earth holds: on the crown and on the ledges.
  for (let i = 0; i < meia / 5; i++) {
    const coroa = i % 3 === 0;
    const px = Math.round(coroa ? centro(0) + 0.5 * meia * (r() - 0.5) : x + 1.8 * (r() - 0.5) * meia);
    const d = (casca.get(px) ?? alt) + (coroa ? 0 : Math.floor(alt * (0.3 + 0.5 * r())));
    if (d >= alt) continue;
    for (let k = 0; k < 3; k++)
      pxDisco(g, px + 3 * k, topo + d + (k % 2), coroa ? 2 : 1 + Math.floor(2 * r()), c(k % 2 ? "#3a6a3c" : "#4a8048"));
  }
}

const DOMOS: readonly Domo[] = [
  { x: 860, topo: 62, meia: 130, parede: 2.4, pende: -20 },
  { x: 175, topo: 70, meia: 105, parede: 2.2, pende: 14 },
  { x: 648, topo: 44, meia: 78, parede: 4, pende: 16 },
  { x: 430, topo: 8, meia: 156, parede: 4.6, pende: 30 },
];

function pedraAlta(Pal: PaletaCena): PinturaEmPartes {
  const h = 150;
  return camadaCen(P, h, [
    {
      seed: 402,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        for (const d of DOMOS) domo(p, r, d, h, p.c("#9a8a88"));
        const [x, y] = [400, 8];
        p.ret(p.c("#e8e4dc"), x, y - 9, 1, 10);
        p.ret(p.c("#e8e4dc"), x - 2, y - 7, 5, 1);
        luzes?.push({ x, y: 0, tipo: "pisca", cor: "#ff3020", r: 5, fase: 0 });
        for (let i = 0; i < 520; i++) {
          const bx = Math.floor(P * r());
          const by = h - 4 - Math.floor(34 * r() ** 1.5);
          pxDisco(g, bx, by, 3 + Math.floor(4 * r()), p.c(["#2a5a34", "#35693c", "#447c46"][i % 3]));
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.12, 0.4] },
    // Floodlights stand around its foot.
    { nevoa: ["#ffb468", 0, 0.3 * Pal.luz] },
  ]);
}

/** The town at its foot. */
function cidade(Pal: PaletaCena): PinturaEmPartes {
  const h = 84;
  const alt = ondulado(P, 34, [2, 7, 1], [5, 3, 2]);
  return camadaCen(P, h, [
    {
      seed: 404,
      pinta(g, r) {
        const p = pincelCen(g, Pal);
        terreno(p, P, h, alt, p.c("#4a7a42"), p.c("#6a9a54"));
        for (const degrau of [0, 9, 18]) {
          for (let x = 10; x < P - 8; ) {
            const base = h - Math.round(alt(x)) + 5 + degrau;
            if (r() < 0.3) {
              mangueira(p, r, x + 4, base, 14 + Math.floor(8 * r()));
              x += 12;
            } else x += casinha(p, r, x, base, Pal.ehNoite) + Math.floor(5 * r());
          }
          if (degrau === 0)
            for (const x of [300, 790]) igreja(p, x, h - Math.round(alt(x)) + 7, x === 300 ? 2 : 1, Pal.ehNoite);
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.14, 0.3] },
  ]);
}

/** Pedra Alta: the rock that gave the town its name. */
export function* pedra(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* morrosCen(Pal, 27, {
    h: 90,
    cor1: "#6a94a4",
    cor2: "#4a8468",
    topo: "#64a074",
    base1: 52,
    amp1: 14,
  });
  yield cam_(0.02, 86, longe);
  yield cam_(0.045, 38, yield* pedraAlta(Pal));
  yield cam_(0.09, 80, yield* cidade(Pal));
}
