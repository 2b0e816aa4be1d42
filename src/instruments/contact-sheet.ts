/*
 * Paints the instruments side by side on one canvas with fixed sample values. Small builder
 * functions return lists of closures, each of which paints its piece at a place of its own. The
 * exported function runs a closure repeatedly on a scratch canvas, so that the needle state kept
 * between calls settles, and then once on the sheet. Positions are in sheet units, which the
 * canvas scale turns into pixels.
 */
import { type Contexto, canvasDe, K, type Tela } from "../platform";
import { pxText } from "../shell";
import { painelOriginal } from "./cluster";
import { hallmeterPainel, poeHallVis } from "./hallmeter";
import { suporteModulo } from "./module-case";
import type { DadosModulo } from "./module-fields";
import { painelProgramavel } from "./module-screen";
import { molduraPainel, suporteRegua } from "./panel-frame";
import { podAcessorio, podEgt, podLambda } from "./pods";
import { relogioPainel } from "./round-gauge";
import { carcaraPainel } from "./shift-tachometer";
import { aparelho3Step } from "./three-step-box";

// All instruments on one sheet, to be looked at while drawing them. Only development builds carry it.

const LARG = 960;
const ALT = 700;

/** Frames after which every needle has reached its value. */
const ASSENTA = 60;

const MODULO: DadosModulo = {
  ecu: "m3",
  turbo: true,
  marcha: "3",
  marchaN: 3,
  vel: 142,
  rpm: 6450,
  max: 9000,
  lim: 8200,
  shift: 7000,
  boost: 1.92,
  lam: 0.86,
  adv: 22.5,
  tMotor: 91,
  tAr: 38,
  oleo: 5.2,
  comb: 4.9,
  tps: 1,
  flags: [
    ["2STEP", false, "#39ff14"],
    ["CORTE", false, "#ff8c00"],
    ["FLAT", true, "#4ab8ff"],
    ["TC", false, "#39ff14"],
    ["KNOCK", false, "#ff2a2a"],
    ["COMB", true, "#ff2a2a"],
  ],
};
/**
 * The spread comes first so that the lines below it win. What is not named here, such as boost,
 * tps and the flags array, is shared with MODULO.
 */
const DIESEL: DadosModulo = {
  ...MODULO,
  ecu: "mdp",
  diesel: true,
  rpm: 3900,
  max: 6000,
  lim: 4800,
  shift: 4400,
  egt: 735,
  debito: 1.8,
};

/**
 * A piece is called many times over, so it must paint at the same place with the same values on
 * each call.
 */
type Peca = (g: Contexto) => void;

function relogios(): Peca[] {
  const pecas: Peca[] = [];
  let x = 10;
  for (const r of [10, 13, 18, 22, 30]) {
    // The closures run after the loop has ended, when x is already 266. Without this copy the
    // whole row would be painted there. The columns start at 10, 44, 84, 134 and 192.
    const xr = x;
    pecas.push(
      (g) => relogioPainel(g, xr, 20, r, "oleo", 4.5, false),
      (g) => relogioPainel(g, xr, 95, r, "comb8", 3.1, r === 22),
      (g) => relogioPainel(g, xr, 170, r, "comb1", 0.3, false),
      (g) => hallmeterPainel(g, xr, 245, r, { lam: 0.88, agora: 0 }),
    );
    x += 2 * r + 14;
  }
  return pecas;
}

function contaGiros(): Peca[] {
  let x = 270;
  return [14, 20, 26, 36, 44].map((r, i): Peca => {
    // The lamp radius is 13% of the gauge's size, but at least 4: r = 14 gives 37 and a lamp of 5,
    // r = 44 gives 97 and a lamp of 13. The gauge moves right by 1.5 lamp radii to make room.
    const lr = Math.max(4, Math.round(0.13 * (2 * r + 9)));
    // P is computed while mapping, before x advances, so the closure needs no copy of x here.
    const P = { x: x + 1.5 * lr, y: 20, r, tam: 2 * r + 9, luz: { x: x + lr + 1, y: 21 + lr, r: lr } };
    x += 2 * r + 14 + 1.5 * lr;
    const rpm = [900, 4200, 6100, 6100, 2500][i];
    return (g) => carcaraPainel(g, P, { rpm, lim: 7000, shift: 6000, max: i === 4 ? 10000 : 8000 });
  });
}

/**
 * 5200 lies below the shift point. Pieces that should show another state override rpm after the
 * spread, for instance 6100, which is past the shift point but under the limiter.
 */
const GIRO = { rpm: 5200, lim: 7000, shift: 6000 };

const pods = (): Peca[] => [
  (g) => podAcessorio(g, 270, 130, 46, 33, { ...GIRO, lambda: false }),
  (g) => podAcessorio(g, 325, 130, 44, 55, { ...GIRO, rpm: 5900, lam: 0.88 }),
  (g) => podAcessorio(g, 378, 130, 69, 33, { ...GIRO, rpm: 5900, lam: 0.88 }),
  (g) => podLambda(g, 378, 170, 56, 27, { lam: 1.02 }),
  (g) => podLambda(g, 456, 130, 38, 55, { lam: 0.88 }),
  (g) => podEgt(g, 503, 130, 69, 33, { egt: 690, lim: 750, aviso: 80 }),
  (g) => podEgt(g, 503, 170, 44, 55, { egt: 790, lim: 750, aviso: 80 }),
];

const caixas3 = (): Peca[] => [
  (g) => aparelho3Step(g, 580, 130, 120, 92, { ...GIRO, pre: 1, burn: 0 }),
  (g) => aparelho3Step(g, 710, 130, 120, 92, { ...GIRO, rpm: 6100, pre: 0, burn: 1 }),
  (g) => aparelho3Step(g, 840, 130, 70, 54, { ...GIRO, rpm: 950, pre: 0, burn: 0 }),
];

const modulos = (): Peca[] => [
  (g) => painelProgramavel(g, 10, 330, 189, 92, MODULO),
  (g) => painelProgramavel(g, 210, 330, 210, 104, { ...MODULO, rpm: 7300, corte: true, lamRuim: true }),
  (g) => painelProgramavel(g, 430, 330, 120, 54, MODULO),
  (g) => painelProgramavel(g, 560, 330, 189, 92, DIESEL),
  (g) => painelProgramavel(g, 10, 450, 300, 158, MODULO),
];

const moldura: Peca = (g) => {
  molduraPainel(g, { x: 330, y: 450, w: 256, h: 92, aba: 13 }, { farol: true, alerta: true, bomba: true, vent: false });
  // The panel fits between the side flaps of the frame: x is 330 + 13 and the width is 256 - 2 ×
  // 13 = 230.
  painelOriginal(g, 343, 450, 230, 92, {
    ...GIRO,
    estilo: "padrao",
    vel: 96,
    freio: true,
    oleoBaixo: true,
    alerta: true,
  });
  suporteModulo(g, 620, 450, 100, 60);
  suporteRegua(g, { x: 740, y: 450, w: 120, h: 55 });
};

/** The sheet at art scale. */
export function folhaDeInstrumentos(): Tela {
  const [tela, g] = canvasDe(LARG * K, ALT * K);
  // One pixel is enough, since the settling runs matter for the needle state they advance and not
  // for their picture.
  const [, rascunho] = canvasDe(1, 1);
  g.scale(K, K);
  g.fillStyle = "#5a5f6c";
  g.fillRect(0, 0, LARG, ALT);
  pxText(g, "INSTRUMENTOS", 10, 6, "#f3eee2");
  poeHallVis(0.88);
  for (const peca of [...relogios(), ...contaGiros(), ...pods(), ...caixas3(), ...modulos(), moldura]) {
    // Settling must stay next to the final paint of the same piece. Several pieces show the same
    // quantity with different values, so settling the whole list first would let later pieces move
    // needles that earlier ones still have to show.
    for (let i = 0; i < ASSENTA; i++) peca(rascunho);
    peca(g);
  }
  return tela;
}
