/*
 * Turns the chosen hairstyle into shapes without painting them. `cabelos` measures the head once,
 * wraps the measures and two helpers in a `Cabeca`, and lets the table pick the builder that
 * returns an `Estilo`. Builders join ellipses, polygons and capsules into masks for front and
 * back, and add a hairline and hints for strands, shine and texture. Front masks may run down over
 * the face, because hair.ts later cuts them at `linha`. Sizes are multiples of `E` or of the
 * head's own measures, so a style keeps its proportions at any scale.
 */
import { rng } from "../../core";
import { type Esqueleto, LADOS } from "../body/skeleton";
import type { Visual } from "../look/look";
import { type Ponto, rnd, suave } from "../raster/lines";
import type { Masc } from "../raster/mask";
import type { Quadro } from "../raster/tone-buffer";
import { DEGRADE, type Linha, linhaPts, PARA_TRAS, type Regua, RISCA, TOPETE, testa } from "./hairlines";
import { perfilCabeca } from "./head";

/** One braid from its root to its tip, and whether it hangs in front of the body. */
export type Tranca = readonly [x0: number, y0: number, x1: number, y1: number, naFrente: boolean];

/** The hair of one picture. Columns `u` are counted from the middle, 1 at the head's edge. */
export interface Estilo {
  /**
   * Drawn over the head. A style without it shows at most a stamped scalp.
   */
  frente?: Masc;
  tras?: Masc;
  /**
   * Has to be set for `mod` to have an effect, as the scalp is stamped above this line.
   */
  linha?: Linha;
  /** A shaved scalp, shaved sides below the hair on top, or a fade between two rows. */
  mod?: "raspado" | "lados" | "degrade";
  /**
   * Full hair above `de`, bare skin below `ate`.
   */
  fade?: readonly [de: number, ate: number];
  /** Locks that hang over the hairline. */
  mechas?: readonly number[];
  /** Where the strands begin and end. */
  raiz?: Ponto;
  /**
   * Columns where the strands end; -0.5, 0.05 and 0.55 when left out.
   */
  fios?: readonly number[];
  /**
   * Gives longer strands and a second highlight.
   */
  penteado?: boolean;
  textura?: "cachos" | "trancas";
  /** How far it stands off the head, in units of the person's size. */
  volume?: number;
  franja?: boolean;
  /** Places of the hair tie and of the bun. */
  elastico?: Ponto;
  coque?: Ponto;
  trancas?: readonly Tranca[];
  /** A bald top shines. */
  semTopo?: boolean;

  /**
   * Both ids are filled in by hair.ts once the shape has been painted, and stay unset for a part
   * that isn't there.
   */
  idTras?: number;
  idFrente?: number;
}

/** What the shapes of a hairstyle are measured with. */
interface Cabeca extends Regua {
  Q: Quadro;
  D: Visual;
  K: Esqueleto;
  E: number;
  /** Middle row of the head. */
  cy: number;
  /**
   * A cap over the skull, `v` taller and `w` wider than the head's half-axes, keeping only the
   * rows above `ate`.
   */
  calota(v: number, w: number, ate: number): Masc;
}

function calvo(c: Cabeca): Estilo {
  const { Q, K, E, cx, rx, T } = c;
  const cabeca = Q.m().poli(perfilCabeca(K));
  const d = rnd(2 * E);
  const tufos = Q.m();
  for (const s of LADOS) tufos.elipse(cx + s * (rx + 0.1 * E), T(9.4), 1.7 * E, 3.4 * E);
  // True where the head's edge runs between the two columns probed. With d = 2 and a left edge at
  // column 10, columns 8 to 11 pass, which leaves a narrow strip along each side. The hairline at
  // T(30) then keeps that strip from being cut on the head.
  const naBeira = (x: number, y: number): boolean => cabeca.tem(x - d, y) !== cabeca.tem(x + d, y);
  tufos.filtra((x, y) => y > T(5.6) && y < T(12.4) && naBeira(x, y));
  return { frente: tufos, linha: () => T(30), semTopo: true };
}

/** A fade below so much hair on top. */
function degrade(c: Cabeca, v: number): Estilo {
  const { E, cx, rx, T, calota } = c;
  // The cap narrows in steps, to 0.72 and then 0.6 of the half-width, so that the sides stay free
  // for the fade.
  const frente = calota(v * E, (0.2 + 0.3 * v) * E, T(6)).filtra((x, y) => {
    if (y < T(2.4)) return true;
    return Math.abs(x + 0.5 - cx) < (y < T(3.6) ? 0.72 : 0.6) * rx;
  });
  // Taller hair gets a mound left of the middle. For v = 4.4 its centre is at T(-2.73) and its top
  // at T(-5.46), just under the root of the strands at T(-5.8).
  if (v > 2) frente.elipse(cx - 0.28 * rx, T(-0.62 * v), 0.62 * rx, 0.62 * v * E);
  return {
    frente,
    linha: linhaPts(c, DEGRADE),
    mod: "degrade",
    fade: [T(4.4), T(12.8)],
    raiz: [cx - E, T(-v - 1.4)],
    ...(v > 2 ? { fios: [-0.5, -0.1, 0.3] } : { fios: [-0.3, 0.25], mechas: [-0.1, 0.3] }),
  };
}

function topete(c: Cabeca): Estilo {
  const { E, cx, rx, T, calota } = c;
  const tufo = suave([
    [cx - rx + 1.4 * E, T(5.5)],
    [cx - rx + 0.9 * E, T(1.2)],
    [cx - 4.6 * E, T(-3.4)],
    [cx - 0.6 * E, T(-5.4)],
    [cx + 3.6 * E, T(-5)],
    [cx + rx - 0.4 * E, T(-1.4)],
    [cx + rx - 0.6 * E, T(4.6)],
    [cx, T(4.4)],
  ]);
  return {
    frente: calota(0.8 * E, 0.5 * E, T(9.5)).poli(tufo),
    linha: linhaPts(c, TOPETE),
    mod: "lados",
    raiz: [cx + 1.5 * E, T(-8)],
    fios: [-0.6, -0.2, 0.2, 0.58],
  };
}

function espetado(c: Cabeca): Estilo {
  const { E, cx, T, calota } = c;
  const frente = calota(1.4 * E, 0.6 * E, T(10));
  for (let i = 0; i < 6; i++) {
    const x = cx + (i - 2.5) * 3 * E;
    // Distance from the middle, 0.5 to 2.5: the inner spikes peak at T(-3.4), the outer ones only
    // at T(-1.8).
    const a = Math.abs(i - 2.5);
    frente.poli([
      [x - 1.8 * E, T(1.6 + 0.7 * a)],
      [x + 0.6 * E, T(-3.8 + 0.8 * a)],
      [x + 1.8 * E, T(1.6 + 0.7 * a)],
    ]);
  }
  return { frente, linha: testa(c, 4.2, 5.4, 8, 11), mod: "lados" };
}

function cacheado(c: Cabeca): Estilo {
  const { K, E, cx, cy, rx, T, calota } = c;
  const frente = calota(2.6 * E, 2 * E, T(12));
  // Nine curls follow the head's edge from the left side over the top to the right, through angles
  // from -0.2 to 3.16.
  for (let i = 0; i < 9; i++) {
    const a = -0.2 + 0.42 * i;
    const [x, y] = [Math.cos(a) * (rx + 2 * E), Math.sin(a) * (K.HH / 2 + 2.2 * E)];
    frente.elipse(cx - x, cy - y + 0.6 * E, 2.4 * E, 2.4 * E);
  }
  // A fixed seed gives the same curls over the brow each time. Odd ones sit 0.8 units lower; -1 %
  // 2 is -1, which counts as odd here too.
  const r = rng(7);
  for (let i = -2; i <= 2; i++) frente.elipse(cx + 3.2 * i * E, T(5 + (i % 2 ? 0.8 : 0)), 1.8 * E, 1.8 * E + 0.6 * r());
  return { frente, linha: testa(c, 5.2, 6.2, 9, 13), textura: "cachos" };
}

/** What a hat leaves of a black power: a round tuft at each side. */
function tufosDoLado({ Q, E, cx, rx, T }: Cabeca): Masc {
  const tufos = Q.m();
  for (const s of LADOS) {
    const x = cx + s * (rx + 1.8 * E);
    tufos.elipse(x, T(9.8), 4 * E, 5 * E);
    // The angles run from -1.4 to 1.4, where the cosine is positive, so the bumps lie on the side
    // away from the head.
    for (let i = -2; i <= 2; i++) {
      const a = 0.7 * i;
      tufos.elipse(x + s * Math.cos(a) * 3.4 * E, T(9.8 + 4.2 * Math.sin(a)), 1.6 * E, 1.6 * E);
    }
  }
  return tufos;
}

function bolaDeCabelo({ Q, K, E, cx, cy, rx, T }: Cabeca): Masc {
  // A portrait has less room over the head.
  const [sobe, aosLados, acima] = K.busto ? [4.6, 5.6, -0.6] : [2.4, 7.4, 6.6];
  // Before the bumps, the ball tops out 4.6 - 0.6 = 4 E above the head in a portrait and 2.4 + 6.6
  // = 9 E otherwise.
  const y = cy - sobe * E;
  const [largo, alto] = [rx + aosLados * E, K.HH / 2 + acima * E];
  const bola = Q.m().elipse(cx, y, largo, alto);
  // Eighteen steps of 0.36 make nearly a full turn. Bumps of 2.6 E centred 0.8 E inside the edge
  // stick out by 1.8 E.
  for (let i = 0; i < 18; i++) {
    const a = 0.36 * i;
    const [dx, dy] = [Math.cos(a) * (largo - 0.8 * E), Math.sin(a) * (alto - 0.8 * E)];
    bola.elipse(cx + dx, y + dy, 2.6 * E, 2.6 * E);
  }
  return bola.filtra((_x, py) => py < T(16));
}

const blackpower = (c: Cabeca): Estilo => ({
  frente: c.D.chapeu === "nenhum" ? bolaDeCabelo(c) : tufosDoLado(c),
  linha: testa(c, 4.6, 5.6, 8.5, 14),
  textura: "cachos",
  volume: 7,
});

/** Long hair: curtains beside the face and a mass behind the body. */
function longo(c: Cabeca, volumoso: boolean): Pick<Estilo, "frente" | "tras"> {
  const { Q, K, E, cx, cy, rx, T, calota } = c;
  const fim = K.yAxila + (volumoso ? -2 : 6) * E;
  const cheio = volumoso ? 4.6 : 2.6;
  const frente = volumoso ? calota(2.4 * E, 2.6 * E, T(12)) : calota(1.4 * E, 1.2 * E, T(12));
  const meia = rx + (cheio - 0.2) * E;
  const tras = Q.m()
    .elipse(cx, cy + 3 * E, rx + cheio * E, K.HH / 2 + 3 * E)
    .ret(cx - meia, cy, 2 * meia, fim - cy);
  for (const s of LADOS) {
    // Each curtain runs outside the face down to `fim` and back up to the chin; where its top
    // overlaps the head, the hairline cuts it.
    frente.poli([
      [cx + s * (rx - E), T(6)],
      [cx + s * (rx + (volumoso ? 3.4 : 1.8) * E), T(8)],
      [cx + s * (rx + cheio * E), fim - 3 * E],
      [cx + s * (rx + (volumoso ? 2 : 0.6) * E), fim],
      [cx + s * (rx - 2.2 * E), K.queixo - 2 * E],
    ]);
    if (!volumoso) continue;
    for (let k = 0; k < 4; k++) {
      const y = T(9 + 4.6 * k);
      frente.elipse(cx + s * (rx + (3.4 - 0.3 * k) * E), y, 2.5 * E, 2.7 * E);
      tras.elipse(cx + s * (rx + (3.6 - 0.3 * k) * E), y, 2.5 * E, 2.7 * E);
    }
  }
  return { frente, tras };
}

function rabo(c: Cabeca): Estilo {
  const { Q, K, E, cx, rx, T, calota } = c;
  return {
    frente: calota(0.9 * E, 0.6 * E, T(10.5)),
    tras: Q.m()
      .capsula(cx + rx - 0.4 * E, T(7), 2.4 * E, cx + rx + 1.6 * E, K.yAxila - 2 * E, 1.6 * E)
      .elipse(cx + rx - 0.6 * E, T(6), 2.6 * E, 2.4 * E),
    linha: testa(c, 4.2, 5.4, 8.4, 12),
    elastico: [cx + rx - 0.4 * E, T(7.4)],
  };
}

function moicano(c: Cabeca): Estilo {
  const { Q, K, E, cx, cy, T } = c;
  const frente = Q.m()
    .elipse(cx, cy - E, 3.4 * E, K.HH / 2 + 3.4 * E)
    .filtra((_x, y) => y < T(7));
  for (let i = 0; i < 4; i++)
    frente.poli([
      [cx - 3 * E, T(1 + 1.6 * i)],
      [cx + (1.2 - 0.2 * i) * E, T(-4.8 + 1.2 * i)],
      [cx + 3 * E, T(2 + 1.6 * i)],
    ]);
  return { frente, linha: testa(c, 4.6, 5.6, 8, 12), mod: "lados" };
}

function trancas(c: Cabeca): Estilo {
  const { Q, D, K, E, cx, rx, T, calota } = c;
  const curta = D.tranca === "curta";
  const frente = calota(1.3 * E, E, T(11));
  const tras = Q.m();
  const lista = LADOS.flatMap((s) =>
    [0, 1, 2, 3].map((k): Tranca => {
      // Braids further out end higher: long ones at 7, 4.4, 1.8 and -0.8 E from `yAxila`. On each
      // side the inner two hang in front and the outer two behind.
      const y1 = curta ? K.yOmbro + (1.4 - 1.3 * k) * E : K.yAxila + (7 - 2.6 * k) * E;
      const x1 = cx + s * (rx - 1.2 * E + k * (curta ? 1.2 : 2.1) * E);
      return [cx + s * (rx - 2.2 * E + 1.5 * k * E), T(7 + 1.1 * k), x1, y1, k < 2];
    }),
  );
  // The same list goes out in the style, so that the marks and beads of the braids follow these
  // capsules.
  for (const [x0, y0, x1, y1, naFrente] of lista) (naFrente ? frente : tras).capsula(x0, y0, 1.2 * E, x1, y1, 1.05 * E);
  return { frente, tras, linha: testa(c, 4.6, 5.6, 8.4, 12), textura: "trancas", trancas: lista };
}

const ESTILOS: Readonly<Record<Visual["cabelo"], (c: Cabeca) => Estilo>> = {
  careca: () => ({}),
  maquina: (c) => ({ linha: testa(c, 4.5, 5.5, 8, 13), mod: "raspado" }),
  curto: (c) => ({
    frente: c.calota(1.8 * c.E, 1.1 * c.E, c.T(10.5)),
    linha: linhaPts(c, RISCA),
    mechas: [-0.12, 0.22, 0.5],
  }),
  degrade_curto: (c) => degrade(c, 0.9),
  degrade_medio: (c) => degrade(c, 2.4),
  degrade_grande: (c) => degrade(c, 4.4),
  para_tras: (c) => ({
    frente: c.calota(2.2 * c.E, 0.9 * c.E, c.T(11.5)),
    linha: linhaPts(c, PARA_TRAS),
    penteado: true,
    raiz: [c.cx, c.T(-3.4)],
    fios: [-0.78, -0.47, -0.16, 0.16, 0.47, 0.78],
  }),
  topete,
  espetado,
  cacheado,
  blackpower,
  comprido: (c) => ({ ...longo(c, false), linha: testa(c, 4.4, 5.6, 9, 14) }),
  // The hairline is lower in the middle than at the temples, 7.2 against 6.4, and the fringe goes
  // on top of it.
  volumoso: (c) => ({ ...longo(c, true), linha: testa(c, 7.2, 6.4, 9, 14), franja: true }),
  rabo,
  coque: (c) => ({
    frente: c.calota(0.9 * c.E, 0.6 * c.E, c.T(10.5)).elipse(c.cx, c.T(-2.2), 4.6 * c.E, 3.8 * c.E),
    linha: testa(c, 4.2, 5.4, 8.4, 12),
    coque: [c.cx, c.T(-2.2)],
  }),
  moicano,
  trancas,
  calvo,
};

/** The shapes of a person's hair. */
export function cabelos(Q: Quadro, D: Visual, K: Esqueleto): Estilo {
  const { E, cx, topo, HH, Wh } = K;
  const rx = Wh / 2;
  const cy = topo + HH / 2;
  return ESTILOS[D.cabelo]({
    Q,
    D,
    K,
    E,
    cx,
    rx,
    cy,
    T: (k) => topo + k * E,
    // The centre rises by 0.2 v as well, so the top lies at topo + 0.6 E - 1.2 v: for v = 1.8 E
    // that is 1.56 E above the head. Each call starts a new mask, which the builders may go on
    // drawing into.
    calota: (v, w, ate) =>
      Q.m()
        .elipse(cx - 0.2 * E, cy + 0.6 * E - 0.2 * v, rx + w, HH / 2 + v)
        .filtra((_x, y) => y < ate),
  });
}
