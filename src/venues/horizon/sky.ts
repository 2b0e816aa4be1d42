import { canvasDe, type Contexto, type Tela } from "../../platform";
import { pxDisco, rngCen, type PaletaCena, canvasOpacoCen, sprCen, retCen } from "../../shell";
import { padraoCen } from "../layers";
import type { CenarioMontado } from "../scenery-records";

const ALTURA = 300;
/** The sky hangs this far above the top of the screen: a raised camera still sees it. */
export const CEU_ACIMA = 100;
/** Row at which the horizon band begins. */
const HORIZONTE = 238;
/** Lowest row with stars. */
const ESTRELAS_ATE = 205;
const PISCAM = 18;

/** Where band i of the sky begins. */
const limite = (i: number, n: number): number => Math.round((i / n) ** 0.82 * HORIZONTE);

function faixas(g: Contexto, Pal: PaletaCena, W: number): void {
  const cores = [...Pal.ceu, Pal.horiz];
  const n = Pal.ceu.length;
  cores.forEach((cor, i) => {
    const y = limite(i, n);
    retCen(g, cor, 0, y, W, (i < n ? limite(i + 1, n) : ALTURA) - y);
  });
  const ladrilho = canvasDe(2, 2);
  for (let i = 1; i <= n; i++) {
    // The dither tiles start on even rows.
    const y = limite(i, n) & ~1;
    for (const nivel of [1, 2, 3]) {
      retCen(g, padraoCen(g, ladrilho, cores[i - 1], cores[i], nivel), 0, y - 6 + 2 * nivel, W, 2);
    }
  }
}

const corDaEstrela = (b: number): string =>
  b > 0.93 ? "#ffffff" : b > 0.7 ? "#c9cdf0" : b > 0.35 ? "#8b8fc4" : "#5c5f96";

function estrelas(g: Contexto, Pal: PaletaCena, W: number): CenarioMontado["pisca"] {
  const r = rngCen(991);
  const pisca: CenarioMontado["pisca"] = [];
  // A high exponent crowds the few stars of dusk towards the dark top.
  const expoente = Pal.estrelas < 0.5 ? 2.6 : 1.7;
  for (let i = Math.round(W * 0.3 * Pal.estrelas); i > 0; i--) {
    const x = Math.floor(r() * W);
    const y = Math.floor(r() ** expoente * ESTRELAS_ATE);
    const b = r();
    if (b > 0.985) {
      g.fillStyle = "#7d81b8";
      g.fillRect(x - 1, y, 3, 1);
      g.fillRect(x, y - 1, 1, 3);
    }
    retCen(g, corDaEstrela(b), x, y, 1, 1);
    if (b > 0.9 && pisca.length < PISCAM) pisca.push([x, y - CEU_ACIMA, r() * 6.28]);
  }
  return pisca;
}

/** The sky of a palette for a screen of width W, and its twinkling stars. */
export function ceuCen(Pal: PaletaCena, W: number): { c: Tela; pisca: CenarioMontado["pisca"] } {
  const [c, g] = canvasOpacoCen(W, ALTURA);
  faixas(g, Pal, W);
  return { c, pisca: Pal.estrelas > 0 ? estrelas(g, Pal, W) : [] };
}

type Disco = readonly [x: number, y: number, r: number, cor: string];

const LUA: readonly Disco[] = [
  [12, 12, 11, "#3a3a5e"],
  [12, 12, 10, "#e4dec2"],
  [14, 10, 8, "#f6f2de"],
];
const CRATERAS: readonly (readonly [number, number, number, number])[] = [
  [8, 13, 3, 2],
  [13, 16, 2, 2],
  [15, 8, 2, 1],
  [6, 9, 2, 2],
  [17, 13, 1, 1],
];
const SOL: readonly Disco[] = [
  [14, 14, 13, "#ffe7a0"],
  [14, 14, 11, "#fff4d2"],
  [14, 14, 8, "#ffffff"],
];
const POENTE: readonly Disco[] = [
  [30, 30, 30, "#f08850"],
  [30, 30, 27, "#ffa860"],
  [30, 32, 22, "#ffc878"],
  [30, 34, 15, "#ffe0a0"],
];

const discos = (g: Contexto, lista: readonly Disco[]): void => {
  for (const [x, y, r, cor] of lista) pxDisco(g, x, y, r, cor);
};

/** Haze cuts the setting sun into stripes, wider towards the horizon. */
function listrasDoPoente(g: Contexto): void {
  for (let y = 34, k = 0; y < 61; k++, y += 4 + k) g.clearRect(0, y, 61, 1 + Math.floor(k / 2));
}

/** "lua", "sol", or the setting sun. */
export function sprAstro(tipo: string): Tela {
  if (tipo === "lua")
    return sprCen("astro-lua", 25, 25, (g) => {
      discos(g, LUA);
      g.fillStyle = "#cfc8a6";
      for (const cratera of CRATERAS) g.fillRect(...cratera);
    });
  if (tipo === "sol") return sprCen("astro-sol", 29, 29, (g) => discos(g, SOL));
  return sprCen("astro-poente", 61, 61, (g) => {
    discos(g, POENTE);
    listrasDoPoente(g);
  });
}
