/*
 * Paints the housing of an engine module from the back forwards: body, bezel, logo and plate, then
 * a black display on which readings can be drawn. Places come from a `LayoutCaixa`, which must
 * have been made for the same W and H. The case is painted anew at each call, whereas its shadow
 * and feet are a cached picture that goes down before the case, or the shadow would darken it.
 */
import { type Contexto, K, type Tela } from "../platform";
import { linha } from "../core";
import { arteCache } from "./art-cache";
import { _art, novoCanvas } from "./device-pixels";
import { largL, txtL } from "./module-font";
import type { LayoutCaixa } from "./module-layout";
import { rRect } from "./shapes";

/** Plate on the case, by kind of module. */
export const NOME_MODULO: Readonly<Record<string, string>> = {
  m1: "MÓDULO 1",
  m2: "MÓDULO 2 PRO",
  m3: "MÓDULO 3 RACE",
  mdp: "MÓDULO DIESEL",
};

const nomeDe = (ecu: string): string => linha(NOME_MODULO, ecu) ?? "MÓDULO";

const { max, round } = Math;

/** Corner radius of the case, share of its height. */
export const CANTO_MODULO = 0.16;

function corpo(g: Contexto, W: number, H: number): void {
  const cor = g.createLinearGradient(0, 0, 0, H);
  cor.addColorStop(0, "#2c2d33");
  cor.addColorStop(0.18, "#16171b");
  cor.addColorStop(0.75, "#0b0b0d");
  cor.addColorStop(1, "#040405");
  // Also holds for the bezel that `caixaModulo` strokes later. The half-pixel offsets below put
  // each 1 px line on a single row of pixels.
  g.lineWidth = 1;
  rRect(g, 0.5, 0.5, W - 1, H - 1, CANTO_MODULO * H);
  g.fillStyle = cor;
  g.fill();
  g.strokeStyle = "#000";
  g.stroke();
  rRect(g, 1.5, 1.5, W - 3, H - 3, 0.15 * H);
  g.strokeStyle = "rgba(255,255,255,.16)";
  g.stroke();

  const brilho = g.createLinearGradient(0, 0, 0.6 * W, 0.6 * H);
  brilho.addColorStop(0, "rgba(255,255,255,.1)");
  brilho.addColorStop(1, "rgba(255,255,255,0)");
  rRect(g, 2, 2, W - 4, 0.45 * H, 0.14 * H);
  g.fillStyle = brilho;
  g.fill();
}

/** "RONTECH", its last letters in orange. */
function logotipo(g: Contexto, W: number, L: LayoutCaixa): void {
  const px = max(7, 0.78 * L.topo);
  const [ron, tech] = ["RON", "TECH"];
  // Measured with the size, weight and slant used for drawing, or the halves would part or
  // overlap. With widths of 20 and 30 on W = 378, "RON" starts at 164 and "TECH" at 184.
  const wRon = largL(g, ron, px, 700, true);
  const x = W / 2 - (wRon + largL(g, tech, px, 700, true)) / 2;
  const y = L.gy + 0.86 * L.topo;
  txtL(g, ron, x, y, px, "#f2f2f2", 700, "left", true);
  txtL(g, tech, x + wRon, y, px, "#FF7A1F", 700, "left", true);
}

function plaqueta(g: Contexto, W: number, L: LayoutCaixa, ecu: string): void {
  const nome = nomeDe(ecu);
  const px = max(7, 0.5 * L.pe);
  // The plate follows its text, with 0.6 of the text size free on either side. For `pe` 23 the
  // size is 11.5 and the plate 14 px high.
  const w = round(largL(g, nome, px) + 1.2 * px);
  const h = round(1.25 * px);
  const x = round(W / 2 - w / 2);
  const y = round(L.gy + L.gh - L.pe / 2 - h / 2) + 1;
  rRect(g, x, y, w, h, h / 4);
  g.fillStyle = "#f4f4f2";
  g.fill();
  txtL(g, nome, W / 2, y + 0.8 * h, px, "#d01a1a", 700, "center");
}

/** Paints the case of a module with an empty display; `marca` false leaves logo and plate out. */
export function caixaModulo(
  gg: Contexto,
  W: number,
  H: number,
  L: LayoutCaixa,
  ecu: string,
  o: { marca?: boolean } = {},
): void {
  corpo(gg, W, H);
  rRect(gg, L.gx, L.gy, L.gw, L.gh, 0.09 * H);
  gg.fillStyle = "#020203";
  gg.fill();
  gg.strokeStyle = "#26272d";
  gg.stroke();
  // Leaving `marca` out counts as true; an explicit false is needed to drop the lettering.
  if (o.marca !== false) {
    logotipo(gg, W, L);
    plaqueta(gg, W, L, ecu);
  }
  gg.fillStyle = "#000";
  gg.fillRect(L.dx, L.dy, L.dw, L.dh);
}

/**
 * The key needs no font flag because the picture has no text. W and H arrive rounded to whole
 * device pixels, so sizes that differ by a fraction share one entry.
 */
const arteSuporte = (W: number, H: number): Tela =>
  arteCache(`suporte:${W}:${H}`, () => {
    const [c, g] = novoCanvas(W + 2, H + 3);
    rRect(g, 0, 4, W + 2, H - 4, CANTO_MODULO * H);
    g.fillStyle = "rgba(0,0,0,.38)";
    g.fill();
    g.fillStyle = "#1c1d22";
    // The picture is drawn 4 px left of the case, which the offsets of both feet allow for. At W =
    // 378 they cover 76 to 90 and 288 to 302 of the case, 76 px from either side.
    g.fillRect(4 + round(0.2 * W), H, 14, 3);
    g.fillRect(round(0.8 * W) - 10, H, 14, 3);
    return c;
  });

/** Shadow and feet of what stands in front of the cluster. */
export const suporteModulo = (g: Contexto, x: number, y: number, w: number, h: number): void =>
  _art(g, x, y, (X, Y) => g.drawImage(arteSuporte(round(w * K), round(h * K)), X - 4, Y));
