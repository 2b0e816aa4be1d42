/*
 * Draws the current state of an engine blow-up without advancing it: `quebraChao` paints the oil
 * on the ground and `quebraAr` paints what is in the air, so the car can be drawn between the two
 * calls. Both do nothing while `quebra` is null, turn road positions into screen columns through
 * the camera, and skip what falls outside the view. Parts come from pictures painted once per
 * type, while smoke is tinted and sized for each puff.
 */
import { type Contexto, canvasDe, type Tela, tabelaDeArte, vazioVelho } from "../../platform";
import type { Race } from "../../core";
import { ANCHOR, PPM, pxDisco, VW, FORMAS_DE_FUMACA, sprTufoCen } from "../../shell";
import { type PecaSolta, type PuffDeQuebra, QUEBRA_CHAO } from "./engine-blow-up";
import { OLEO, OLEO_BRILHO } from "./oil-colours";

type Ret = readonly [x: number, y: number, w: number, h: number, cor: string];
type Disco = readonly [cx: number, cy: number, r: number, cor: string];

const PRETO = "#0d0d12";

/** What flies out of an engine, in art pixels: discs have four numbers less one. */
const PECAS: Readonly<Record<PecaSolta["tipo"], { w: number; h: number; pinta: readonly (Ret | Disco)[] }>> = {
  biela: {
    w: 30,
    h: 12,
    pinta: [
      [6, 6, 5, PRETO],
      [6, 6, 4, "#8d939e"],
      [6, 6, 2, PRETO],
      [4, 3, 3, 1, "#d6dbe4"],
      [10, 4, 13, 4, PRETO],
      [10, 5, 13, 2, "#9aa0aa"],
      [10, 5, 13, 1, "#d6dbe4"],
      [16, 7, 6, 1, "#5d636e"],
      [18, 3, 4, 1, PRETO],
      [25, 6, 3, PRETO],
      [25, 6, 2, "#8d939e"],
      [25, 6, 1, 1, PRETO],
    ],
  },
  pistao: {
    w: 16,
    h: 16,
    pinta: [
      [1, 1, 14, 14, PRETO],
      [2, 2, 12, 12, "#a8aeb8"],
      [2, 2, 12, 2, "#3a3236"],
      [2, 5, 12, 1, "#4a4f58"],
      [2, 7, 12, 1, "#4a4f58"],
      [2, 9, 12, 1, "#4a4f58"],
      [3, 4, 2, 9, "#d6dbe4"],
      [8, 11, 2, "#2a2c32"],
      [7, 10, 1, 1, "#c8ccd4"],
      [11, 12, 3, 2, "#6a6f78"],
    ],
  },
  caco: {
    w: 5,
    h: 4,
    pinta: [
      [0, 1, 5, 2, PRETO],
      [1, 0, 3, 4, PRETO],
      [1, 1, 3, 2, "#868c96"],
      [1, 1, 2, 1, "#cdd2da"],
    ],
  },
};

/**
 * One picture per part type is enough, because size and angle are applied when the part is drawn.
 */
export const SPR_PECA_QUEBRA = tabelaDeArte<Tela, PecaSolta["tipo"]>("peças da quebra");

export function sprPecaQuebra(tipo: PecaSolta["tipo"]): Tela {
  const pronta = SPR_PECA_QUEBRA.get(tipo);
  if (pronta && !vazioVelho(pronta)) return pronta;
  const { w, h, pinta } = PECAS[tipo];
  const [c, g] = canvasDe(w, h);
  // Order matters: later shapes cover earlier ones, so the dark outlines come first in each list.
  for (const p of pinta) {
    if (p.length === 4) {
      pxDisco(g, ...p);
      continue;
    }
    g.fillStyle = p[4];
    g.fillRect(p[0], p[1], p[2], p[3]);
  }
  SPR_PECA_QUEBRA.set(tipo, c);
  return c;
}

/** From the road to the screen, px. */
const xTelaQ = (X: number, cam: number): number => Math.round(X - cam * PPM + ANCHOR);

const naTela = (x: number, margem: number): boolean => x > -margem && x < VW + margem;

/** A flat ellipse of oil with a rim of light. */
function desenhaPoca(g: Contexto, x: number, r: number): void {
  // A radius of 20 gives h = 6, so 13 rows; the middle one is 43 px wide and the outermost are 1
  // px. The floor of 1 keeps a new puddle three rows high.
  const h = Math.max(1, Math.round(0.28 * r));
  for (let y = -h; y <= h; y++) {
    const w = Math.round(r * Math.sqrt(Math.max(0, 1 - (y * y) / (h * h + 0.01)))) + (y === 0 ? 1 : 0);
    g.fillStyle = OLEO[y < 0 ? 1 : 0];
    g.fillRect(x - w, QUEBRA_CHAO + y, 2 * w + 1, 1);
  }
  g.fillStyle = OLEO_BRILHO;
  g.fillRect(x - Math.round(0.4 * r), QUEBRA_CHAO - Math.max(0, h - 1), Math.max(2, Math.round(0.35 * r)), 1);
  g.fillStyle = "#3a2f18";
  g.fillRect(x + Math.round(0.2 * r), QUEBRA_CHAO, Math.max(1, Math.round(0.2 * r)), 1);
}

/** Puddle and stains, under the car. */
export function quebraChao(g: Contexto, { quebra }: Pick<Race, "quebra">, cam: number): void {
  if (!quebra) return;
  // The puddle stays null until the car has almost stopped, whereas stains can appear while it
  // still moves.
  if (quebra.poca) {
    const { X, r } = quebra.poca;
    const x = xTelaQ(X, cam);
    if (naTela(x, r + 10)) desenhaPoca(g, x, Math.round(r));
  }
  for (const { X, y, r, c } of quebra.manchas) {
    const x = xTelaQ(X, cam);
    if (!naTela(x, 4)) continue;
    g.fillStyle = OLEO[c];
    g.fillRect(x - r, y, 2 * r + 1, 1);
    // A stain with r = 2 is a 5 px row with a 3 px row above it; r = 1 stays a single 3 px row.
    if (r > 1) g.fillRect(x - r + 1, y - 1, 2 * r - 1, 1);
  }
}

function desenhaPeca(g: Contexto, p: PecaSolta, x: number): void {
  const spr = sprPecaQuebra(p.tipo);
  // Shards are drawn at 0.7 or 1.4 of their picture by `tam`; rods and pistons ignore `tam` and
  // use 0.65, which makes the 30 px rod 19.5 px long.
  const escala = p.tipo === "caco" ? (p.tam / 2) * 1.4 : 1.3 / 2;
  g.save();
  g.translate(x, p.y);
  g.rotate(p.a);
  g.scale(escala, escala);
  // Drawing from minus half the size puts the picture's centre on the origin, so the part spins
  // about its own middle.
  g.drawImage(spr, -spr.width / 2, -spr.height / 2);
  g.restore();
}

/** Greys and radii are kept in steps: the pictures stay few. */
const passo = (v: number, de: number): number => Math.round(v / de) * de;

const cinza = (v: number): string => `rgb(${v},${v},${v + 8})`;

function desenhaPuff(g: Contexto, p: PuffDeQuebra, x: number): void {
  const k = 1 - p.t / p.vida;
  // Opacity rises over the first sixth of a second and then falls with age. Halfway through a life
  // of 1.5 s it is 0.275.
  const alfa = 0.55 * k * Math.min(1, 6 * p.t);
  if (alfa < 0.03) return;
  const v = passo(34 + 30 * p.tom + 50 * (1 - k), 10);
  const r = Math.max(2, passo(p.r, 2));
  // `tom` doesn't change during a puff's life, so the puff keeps one smoke shape while its grey
  // and radius move in steps.
  const spr = sprTufoCen(r, Math.floor(997 * p.tom) % FORMAS_DE_FUMACA, cinza(v), cinza(v + 30));
  g.globalAlpha = alfa;
  g.drawImage(spr, x - r - 1, Math.round(p.y) - r - 1);
}

/** Thrown parts, flying oil and smoke, over the car. */
export function quebraAr(g: Contexto, { quebra }: Pick<Race, "quebra">, cam: number): void {
  if (!quebra) return;
  for (const p of quebra.pecas) {
    const x = xTelaQ(p.X, cam);
    if (naTela(x, 20)) desenhaPeca(g, p, x);
  }
  for (const p of quebra.gotas) {
    const x = xTelaQ(p.X, cam);
    if (!naTela(x, 4)) continue;
    const y = Math.round(p.y);
    g.fillStyle = OLEO[0];
    // A drop falling faster than 120 px/s is stretched by one pixel.
    g.fillRect(x, y, p.r, p.r + (p.vy > 120 ? 1 : 0));
    if (p.r < 2) continue;
    g.fillStyle = OLEO_BRILHO;
    g.fillRect(x, y, 1, 1);
  }
  // Smoke goes last: each puff leaves its own opacity on the context, which would make parts and
  // drops drawn after it translucent.
  for (const p of quebra.fumaca) {
    const x = xTelaQ(p.X, cam);
    if (naTela(x, 30)) desenhaPuff(g, p, x);
  }
  // Restores full opacity for whatever is drawn next on the same context.
  g.globalAlpha = 1;
}
