/*
 * Builds the ground of the drag strip in steps and stores it in C.chao. The plain surface is
 * finished first and then copied twice, so the burnout box and the glued lanes share its texture,
 * verges, cracks and tyre marks. Each copy then gets its own stripes, and the lanes their glue and
 * rubber. The random sources have fixed seeds, which makes the result repeatable as long as the
 * order of their calls stays the same.
 */
import { type Contexto, canvasDe, type Tela } from "../../platform";
import { clamp } from "../../core";
import { rngCen, claCor, escCor, misCor, rgbaCor, type PaletaCena, canvasOpacoCen, retCen } from "../../shell";
import { CEN_CHAO_H, CEN_CHAO_P, CEN_CHAO_Y, FAIXAS_DO_CHAO, PISTA_BURN, PISTA_Y } from "../ground/ground-rows";
import { borrachaCen, corChaoCen, corDoPeriodo, trilhasDePneu } from "../ground/ground-surface";
import { emVolta, linhasChaoCen, texturaChaoCen, trincasCen } from "../ground/ground-texture";
import type { CenarioMontado } from "../scenery-records";
import { beiraCen } from "../ground/verges";

/** Glued lane by period. */
export const CEN_VHT = { dia: "#232227", anoitecer: "#1b1a20", noite: "#15141a" } as const;

const texturaDaPista = (Pal: PaletaCena) =>
  texturaChaoCen(Pal, {
    base: corChaoCen("pista", Pal),
    seed: 16,
    manchas: 0.12,
    grao: 0.14,
    pedras: 0.035,
    claro: 0.26,
  });

/** Height of the verge beyond the far stripe, and first row of the one before the near stripe. */
const PATIO_LONGE = PISTA_Y.ext0 - CEN_CHAO_Y;
const PATIO_PERTO = PISTA_Y.int1 - CEN_CHAO_Y;

/**
 * Painting on the copy leaves the source untouched.
 */
function copiaOpaca(c: Tela): [Tela, Contexto] {
  const copia = canvasOpacoCen(c.width, c.height);
  copia[1].drawImage(c, 0, 0);
  return copia;
}

/** The drag strip: concrete, asphalt, the burnout box and the glued lanes; it pauses between them. */
export function* chaoPistaCen(C: CenarioMontado, Pal: PaletaCena): Generator<void> {
  const { c, g, P, H } = yield* texturaDaPista(Pal);
  yield;
  yield* beiraCen(g, Pal, C.festa, [
    [0, PATIO_LONGE],
    [PATIO_PERTO, H - PATIO_PERTO],
  ]);
  trincasCen(g, rngCen(31), 3, "rgba(0,0,0,0.25)", null, P, H);
  trilhasDePneu(g);
  yield;

  // Copied before the white lines are drawn on g, so those stay on the plain surface while the
  // copies get coloured stripes.
  const [burn, gBurn] = copiaOpaca(c);
  yield;
  const [cola, gCola] = copiaOpaca(c);
  yield;
  const branca = Pal.c("#eceae2", 1);
  linhasChaoCen(g, [
    [221, 2, branca],
    [266, 2, rgbaCor(branca, 0.85), [40, 40]],
    [305, 2, branca],
  ]);
  yield* faixasPistaCen(gBurn, Pal, Pal.c("#c95a8e", 1), rngCen(37));
  colaPistaCen(gCola, Pal, rngCen(39));
  yield;
  // Follows the glue because each stripe also shades the row just below it, which for two of them
  // is the first row of a lane and would be covered.
  yield* faixasPistaCen(gCola, Pal, Pal.c("#2b64d2", 1), rngCen(41));

  const [burnDe, burnAte] = PISTA_BURN;
  // Set only at the end, so the generator must run to completion before the ground can be used.
  // The two sections meet at burnAte.
  C.chao = {
    c,
    trechos: [
      { c: burn, de: burnDe, ate: burnAte },
      { c: cola, de: burnAte, ate: "cola", serra: true },
    ],
    borracha: borrachaCen(Pal, 41, 1),
    agua: aguaCen(Pal),
  };
}

/** The three painted stripes, worn by tyres. */
export function* faixasPistaCen(g: Contexto, Pal: PaletaCena, cor: string, r: () => number): Generator<void> {
  const { ext0, ext1, mid0, mid1, int0, int1 } = PISTA_Y;
  for (const [a, b] of [
    [ext0, ext1],
    [mid0, mid1],
    [int0, int1],
  ]) {
    const y = a - CEN_CHAO_Y;
    const h = b - a;
    const cheia = (dy: number, altura: number, tinta: string): void => {
      retCen(g, tinta, 0, y + dy, CEN_CHAO_P, altura);
    };
    cheia(0, h, cor);
    cheia(2, 1, claCor(cor, 0.14));
    cheia(h - 3, 1, escCor(cor, 0.12));
    // The number of specks grows with the area, about 7 for 100 px, so a taller stripe is as worn
    // as a thin one.
    for (let i = 0; i < CEN_CHAO_P * h * 0.07; i++) {
      g.fillStyle = rgbaCor(r() < 0.55 ? "#000000" : "#ffffff", 0.05 + r() * 0.09);
      const x = Math.floor(r() * CEN_CHAO_P);
      const dy = Math.floor(r() * h);
      emVolta(g, x, y + dy, 1 + Math.floor(r() * 3), 1);
    }
    for (let i = 0; i < 10; i++) {
      const x = Math.floor(r() * CEN_CHAO_P);
      const w = 10 + Math.floor(r() * 50);
      g.fillStyle = rgbaCor("#0a090d", 0.12 + r() * 0.12);
      // Keeps the scuffs off the two rows at each edge, where the white borders go.
      emVolta(g, x, y + 2 + Math.floor(r() * (h - 4)), w, 1);
    }
    // The borders come after the wear and so stay unmarked.
    cheia(0, 2, Pal.c("#eceae2", 1));
    cheia(h - 2, 2, Pal.c("#eceae2", 1));
    cheia(h, 1, "rgba(0,0,0,0.18)");
    yield;
  }
}

/** Rows of a lane and of its two wheel tracks. */
const PISTAS_COLADAS = [
  {
    de: PISTA_Y.ext1,
    ate: PISTA_Y.mid0,
    trilhas: [
      [233, 241],
      [244, 255],
    ],
  },
  {
    de: PISTA_Y.mid1,
    ate: PISTA_Y.int0,
    trilhas: [
      [275, 283],
      [286, 297],
    ],
  },
] as const;

/** The glued surface of both lanes, with the rubber that thousands of launches left in it. */
export function colaPistaCen(g: Contexto, Pal: PaletaCena, r: () => number): void {
  const seca = corDoPeriodo(CEN_VHT, Pal);
  const cor = Pal.chuva ? misCor(seca, "#101828", 0.3) : seca;
  const brilho = Pal.ehNoite ? "#d8d0b8" : "#c8d8f0";
  for (const { de, ate, trilhas } of PISTAS_COLADAS) {
    const y = de - CEN_CHAO_Y;
    const h = ate - de;
    // Not fully opaque, so the asphalt texture still shows through.
    retCen(g, rgbaCor(cor, 0.84), 0, y, CEN_CHAO_P, h);
    for (let i = 0; i < CEN_CHAO_P * h * 0.05; i++) {
      g.fillStyle = rgbaCor(r() < 0.6 ? "#000000" : "#8a8a96", 0.12 + r() * 0.1);
      const x = Math.floor(r() * CEN_CHAO_P);
      // A dot of 1 px cannot pass the right edge of the tile, so it needs no emVolta, unlike the
      // longer runs.
      g.fillRect(x, y + Math.floor(r() * h), 1, 1);
    }
    // Rubber goes down before the reflections, which then shine on top of it.
    for (const [a, b] of trilhas) trilhaDeBorracha(g, r, a, b);
    for (let i = 0; i < 30; i++) {
      const linha = y + 2 + Math.floor(r() * (h - 4));
      const x = Math.floor(r() * CEN_CHAO_P);
      const w = 24 + Math.floor(r() * 150);
      g.fillStyle = rgbaCor(brilho, (Pal.ehNoite ? 0.05 : 0.07) + r() * 0.07);
      emVolta(g, x, linha, w, 1);
    }
    retCen(g, rgbaCor(brilho, 0.1), 0, y + 1, CEN_CHAO_P, 1);
  }
}

function trilhaDeBorracha(g: Contexto, r: () => number, a: number, b: number): void {
  for (let y = a; y <= b; y++) {
    // Weight across the track, 1 in the middle and above 0 at the edges: rows 233 to 241 give 1 at
    // 237 and 0.2 at both ends, so the rubber fades outwards without vanishing.
    const k = 1 - Math.abs(y - (a + b) / 2) / ((b - a) / 2 + 1);
    const x0 = Math.floor(r() * CEN_CHAO_P);
    for (let feito = 0; feito < CEN_CHAO_P; ) {
      // Cutting the last run to what is left makes the runs add up to exactly one tile width, so
      // no stretch of the row is darkened twice.
      const w = Math.min(30 + Math.floor(r() * 120), CEN_CHAO_P - feito);
      g.fillStyle = rgbaCor("#040306", (0.2 + 0.3 * k) * (0.6 + r() * 0.4));
      emVolta(g, (x0 + feito) % CEN_CHAO_P, y - CEN_CHAO_Y, w, 1);
      feito += w;
    }
  }
}

/** The wet patch that the burnout water leaves: its right edge drips where the tyres drag it out. */
export function aguaCen(Pal: PaletaCena): Tela {
  const [c, g] = canvasDe(420, CEN_CHAO_H);
  const r = rngCen(77);
  const agua = Pal.c("#16263c", 1);
  const reflexo = Pal.c("#b8d4f0", 1);
  const risca = (cor: string, alfa: number, x: number, y: number, w: number): void => {
    retCen(g, rgbaCor(cor, alfa), x, y - CEN_CHAO_Y, w, 1);
  };
  for (const yl of FAIXAS_DO_CHAO) {
    let e0 = 20;
    let e1 = 300;
    for (let y = yl - 24; y <= yl + 10; y++) {
      // Peaks 7 rows above yl and falls to 1/18 at the first and last row. The opacity below holds
      // its full 0.5 within 6 rows of the peak and is about 0.04 at the ends.
      const k = 1 - Math.abs(y - (yl - 7)) / 18;
      // Both edges wander from row to row, by up to 5 px on the left and 8 on the right. The
      // limits keep the patch at least 180 px wide, so the range for reflections below stays
      // positive.
      e0 = clamp(e0 + Math.round((r() - 0.5) * 10), 4, 60);
      e1 = clamp(e1 + Math.round((r() - 0.5) * 16), 240, 330);
      risca(agua, 0.5 * Math.min(1, 1.6 * k), e0, y, e1 - e0);
      if (r() < 0.6) {
        const alfa = 0.12 + r() * 0.2;
        const x = e0 + Math.floor(r() * (e1 - e0 - 40));
        risca(reflexo, alfa, x, y, 8 + Math.floor(r() * 40));
      }
      // Short drips start at or beyond the right edge, up to 89 px out, and break up its outline.
      for (let i = 0; i < 5; i++) {
        const alfa = 0.25 * r();
        const x = e1 + Math.floor(r() * 90);
        risca(agua, alfa, x, y, 2 + Math.floor(r() * 8));
      }
    }
  }
  return c;
}
