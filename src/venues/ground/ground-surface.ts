/*
 * Works out the colour of each kind of ground from the time of day and the rain, and paints the
 * ground texture of a street. `chaoCen` takes the bare asphalt from `texturaChaoCen`, lays wear,
 * patches, cracks, oil, kerb and painted lines over it, and stores the result in the scenery
 * together with a separate rubber texture from `borrachaCen`. Rows inside a texture are screen
 * rows less `CEN_CHAO_Y`, and both textures are one period wide so that they can be tiled.
 */
import { type Contexto, canvasDe, type Tela } from "../../platform";
import { rngCen, escCor, misCor, rgbaCor, type PaletaCena, pxElipse, retCen } from "../../shell";
import { CEN_CHAO_H, CEN_CHAO_P, CEN_CHAO_Y, FAIXAS_DO_CHAO } from "./ground-rows";
import { emVolta, type LinhaDoChao, linhasChaoCen, texturaChaoCen, trincasCen } from "./ground-texture";
import type { CenarioMontado } from "../scenery-records";

export type TipoDeChao = "rua" | "avenida" | "pista";

type CoresDoPeriodo = Readonly<Record<string, string>>;

export const CEN_GROUND: Readonly<Record<TipoDeChao | "concreto", CoresDoPeriodo>> = {
  pista: { dia: "#5a5960", anoitecer: "#4a4450", noite: "#3c3b45" },
  concreto: { dia: "#9c9aa2", anoitecer: "#77707a", noite: "#62616c" },
  rua: { dia: "#4a4952", anoitecer: "#3b3641", noite: "#2f2e37" },
  avenida: { dia: "#47474e", anoitecer: "#393541", noite: "#2c2d34" },
};

/**
 * A period without an entry of its own takes the night colour, so each table needs `noite`.
 */
export const corDoPeriodo = (cores: CoresDoPeriodo, Pal: PaletaCena): string =>
  Object.hasOwn(cores, Pal.periodo) ? cores[Pal.periodo] : cores["noite"];

/** Rain makes the ground darker and bluer. */
export const molhadoCen = (seca: string, Pal: PaletaCena): string =>
  Pal.chuva ? misCor(escCor(seca, 0.18), "#1a2440", 0.18) : seca;

/** Colour of a surface. */
export const corChaoCen = (tipo: TipoDeChao | "concreto", Pal: PaletaCena): string =>
  molhadoCen(corDoPeriodo(CEN_GROUND[tipo], Pal), Pal);

/** The paths that wheels have darkened. */
export function trilhasDePneu(g: Contexto): void {
  g.fillStyle = "rgba(0,0,0,0.1)";
  for (const yl of FAIXAS_DO_CHAO) {
    g.fillRect(0, yl - 4 - CEN_CHAO_Y, CEN_CHAO_P, 7);
    g.fillRect(0, yl - 15 - CEN_CHAO_Y, CEN_CHAO_P, 5);
  }
}

function remendos(g: Contexto, r: () => number, cor: string): void {
  for (let i = 0; i < 4; i++) {
    const x = Math.floor(r() * CEN_CHAO_P);
    // A patch starts at row 183 at the lowest and is at most 27 rows high, so it ends inside the
    // 214 rows; only the right edge needs wrapping.
    const y = 10 + Math.floor(r() * 174);
    const w = 26 + Math.floor(r() * 60);
    const h = 8 + Math.floor(r() * 20);
    g.fillStyle = rgbaCor(escCor(cor, 0.25), 0.8);
    emVolta(g, x, y, w, h);
    g.fillStyle = "rgba(0,0,0,0.25)";
    emVolta(g, x, y, w, 1);
  }
}

function oleo(g: Contexto, r: () => number): void {
  for (let i = 0; i < 6; i++) {
    const x = 20 + Math.floor(r() * 440);
    // Spots alternate between the lanes. 194 is `CEN_CHAO_Y` plus 2, so those of the far lane are
    // centred on rows 56 to 61, from 2 px above its line at 58.
    const y = FAIXAS_DO_CHAO[i % 2] - 194 + Math.floor(r() * 6);
    pxElipse(g, x, y, 6 + Math.floor(r() * 10), 2 + Math.floor(r() * 2), "rgba(0,0,0,0.22)");
  }
}

function guiaEBueiro(g: Contexto, Pal: PaletaCena): void {
  retCen(g, "rgba(0,0,0,0.45)", 0, 0, CEN_CHAO_P, 3);
  retCen(g, rgbaCor(Pal.c("#b8b4a8", 2), 0.25), 0, 3, CEN_CHAO_P, 1);
  retCen(g, Pal.c("#1c1c22", 1), 380, 6, 22, 4);
  g.fillStyle = Pal.c("#55545c", 1);
  for (let i = 0; i < 8; i++) g.fillRect(380 + 3 * i, 6, 1, 4);
}

function linhasDaRua(tipo: "rua" | "avenida", Pal: PaletaCena): LinhaDoChao[] {
  const branca = Pal.c("#e8e6de", 1);
  const amarela = rgbaCor(Pal.c("#e8b62a", 1), 0.7);
  // Dash plus gap must divide the period of 480, or the pattern would jump at the seam: 90 + 150
  // fits twice, 40 + 40 six times.
  if (tipo === "rua")
    return [
      [270, 2, rgbaCor(branca, 0.8), [90, 150]],
      [206, 1, rgbaCor(branca, 0.35), [40, 40]],
    ];
  return [
    [270, 2, rgbaCor(branca, 0.75), [90, 150]],
    [207, 2, amarela],
    [211, 2, amarela],
    [321, 2, rgbaCor(branca, 0.5)],
  ];
}

/** Gives a street's scenery its ground, in pieces. */
export function* chaoCen(C: CenarioMontado, Pal: PaletaCena, tipo: "rua" | "avenida"): Generator<void> {
  const cor = corChaoCen(tipo, Pal);
  const seed = 11 + tipo.length;
  const asfalto = { base: cor, seed, manchas: 0.22, grao: 0.2, pedras: 0.05, claro: 0.32 };
  const { c, g, P, H } = yield* texturaChaoCen(Pal, asfalto);
  yield;
  // Patches, cracks and oil draw from this one generator in turn, so a changed order or number of
  // draws moves all that follows.
  const r = rngCen(31);
  trilhasDePneu(g);
  remendos(g, r, cor);
  trincasCen(g, r, 9, "rgba(0,0,0,0.45)", "rgba(255,255,255,0.06)", P, H);
  oleo(g, r);
  guiaEBueiro(g, Pal);
  linhasChaoCen(g, linhasDaRua(tipo, Pal));
  C.chao = { c, borracha: borrachaCen(Pal, 43, 0.7) };
}

/** Offset of a wheel path's first and last row from its lane, and its strength. */
const BANDAS_DE_BORRACHA = [
  [-4, 3, 0.62],
  [-15, -9, 0.4],
] as const;

/** Rubber laid on the wheel paths of both lanes. */
export function borrachaCen(Pal: PaletaCena, seed: number, forte: number): Tela {
  const [c, g] = canvasDe(CEN_CHAO_P, CEN_CHAO_H);
  const r = rngCen(seed);
  g.fillStyle = Pal.c("#0a090d", 1);
  for (const yl of FAIXAS_DO_CHAO) {
    for (const [de, ate, alfa] of BANDAS_DE_BORRACHA) {
      const meio = (de + ate) / 2;
      const metade = (ate - de) / 2;
      for (let dy = de; dy <= ate; dy++) {
        // Strength falls from the middle of a band to its edges. For rows -4 to 3 the middle is
        // -0.5, so an edge row keeps 1 - 3.5 / 4.5 * 0.5, about 0.61 of it.
        const forca = alfa * (1 - (Math.abs(dy - meio) / (metade + 1)) * 0.5) * forte;
        const x0 = Math.floor(r() * CEN_CHAO_P);
        for (let feito = 0; feito < CEN_CHAO_P; ) {
          // The last dash is cut to what is left of the period; a longer one would wrap onto the
          // row's first dash and darken it twice.
          const w = Math.min(20 + Math.floor(r() * 140), CEN_CHAO_P - feito);
          const vao = Math.floor(r() * 16);
          g.globalAlpha = forca * (0.55 + r() * 0.45);
          emVolta(g, (x0 + feito) % CEN_CHAO_P, yl + dy - CEN_CHAO_Y, w, 1);
          feito += w + vao;
        }
      }
    }
  }
  return c;
}
