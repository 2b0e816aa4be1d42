/*
 * Builds one still canvas with samples of the fonts, icons, dials, shift light, seven-segment
 * figures and module screen, each at a fixed place with fixed values. The text and icons fill the
 * top strip; the instruments follow below in scene units. Some instruments take their needle from
 * a shared value, so a setter runs before the draw and puts the needle where the sample wants it.
 */
import { type Contexto, canvasDe, K, type Tela } from "../../core";
import { contaGiros, manometro, monsterTach, poeTachVis, velocimetro } from "./classic-dials";
import { type DadosEcu, telaEcu } from "./ecu-screen";
import { FONTE, FONTE7, ICONES } from "./glyphs";
import { lambdaLed, poeLamVis, seteSeg } from "./seven-segments";
import { shiftCanhao } from "./shift-light";
import { icone, pxText, txt7 } from "./text";
import { manometroBranco, poeManoVis } from "./white-boost-gauge";

// Everything of the pixel kit on one sheet, to be looked at while drawing it. Only development builds carry it.

const LARG = 640;
const ALT = 560;

function fontes(g: Contexto): void {
  const glifos = Object.keys(FONTE).join("");
  // The cut at 27 spreads the letters over two rows, which end left of the icons at x 390.
  pxText(g, glifos.slice(0, 27), 10, 10, "#f3eee2", 2);
  pxText(g, glifos.slice(27), 10, 24, "#f3eee2", 2);
  pxText(g, "Ação, pressão e três câmbios: 1.250 × 3 = 3.750", 10, 40, "#aaa3c0");
  pxText(g, "Ação 12,5%", 10, 50, "#ffb43a", 3);
  pxText(g, "Ronquel 0689", 150, 48, "#3ac08a", 4);
  txt7(g, Object.keys(FONTE7).join(""), 10, 74, 1, "#f3eee2");
  txt7(g, "1,08 7.250 -3,5", 100, 74, 1, "#f3eee2");
  txt7(g, "0123456789", 10, 86, 2, "#f3eee2");
  txt7(g, "10,482", 150, 86, 3, "#ffb43a");
  // Six icons to a row: number 7 lands in column 1 of row 1, at x 430, y 46, with its name centred
  // below it.
  Object.keys(ICONES).forEach((nome, i) => {
    icone(g, nome, 390 + (i % 6) * 40, 12 + Math.floor(i / 6) * 34, 3, i % 2 ? "#e0433a" : "#f0a531");
    pxText(g, nome, 400 + (i % 6) * 40, 30 + Math.floor(i / 6) * 34, "#aaa3c0", 1, "center");
  });
}

/**
 * Sets off several warnings at once: the revs are past the shift point, boost is above 1.8 and
 * duty above 0.88.
 */
const ECU: DadosEcu = {
  rpm: 7100,
  max: 9000,
  lim: 8200,
  shift: 7000,
  marcha: 3,
  vel: 142,
  turbo: true,
  boost: 1.92,
  lam: 0.86,
  lamRuim: false,
  duty: 0.9,
  adv: 22.5,
  slip: 0.12,
  flags: [
    ["2STEP", true, "#ffc94a"],
    ["TC", false, "#4aa3ff"],
    ["CORTE", true, "#ff5a4a"],
    ["BOMBA", true, "#3ac08a"],
  ],
};

/** The sheet at art scale. */
export function folhaDePixels(): Tela {
  // The canvas has K pixels per scene unit, and the scale must be set before anything is drawn, as
  // all later coordinates are in scene units.
  const [tela, g] = canvasDe(LARG * K, ALT * K);
  g.scale(K, K);
  g.fillStyle = "#232036";
  g.fillRect(0, 0, LARG, ALT);
  fontes(g);
  contaGiros(g, 10, 130, 50, 6100, 7200, 6000, true);
  velocimetro(g, 130, 130, 50, 87);
  manometro(g, 250, 130, 40, 1.2);
  poeManoVis(1.4);
  manometroBranco(g, 345, 130, 40, 1.4);
  poeManoVis(0.6);
  manometroBranco(g, 440, 140, 20, 0.6);
  manometroBranco(g, 490, 140, 28, 0.6);
  poeTachVis(5300);
  monsterTach(g, 10, 300, 70, 5300, 7200, 6000, false, "3");
  poeTachVis(7150);
  monsterTach(g, 170, 300, 60, 7150, 7200, 6000, true, "N");
  // The same lamp well below, nearing and past the shift point of 6000.
  shiftCanhao(g, 560, 180, 3000, 6000, 7200);
  shiftCanhao(g, 560, 220, 5500, 6000, 7200);
  shiftCanhao(g, 560, 260, 6100, 6000, 7200);
  seteSeg(g, 320, 300, "10,482", "#ff2a2a", 20);
  seteSeg(g, 320, 330, "-8.1 ", "#3ac08a");
  poeLamVis(0.88);
  lambdaLed(g, 440, 300, 0.88, false);
  lambdaLed(g, 505, 300, 1.2, true);
  telaEcu(g, 320, 360, 190, 78, ECU);
  // The copy shows the other branches: dashes for boost and duty, lambda in the fault colour and
  // slip of 40% in the warning colour.
  telaEcu(g, 320, 445, 190, 78, { ...ECU, rpm: 950, turbo: false, duty: null, lamRuim: true, marcha: "N", slip: 0.4 });
  return tela;
}
