/*
 * Adds the team's two stickers to the game's table and draws them. `telaAdesivoZardel` stamps the
 * team's name on a new canvas, turned if the sticker asks for it, and `urlAdesivoZardel` enlarges
 * the straight one into a picture that it makes once and keeps. Working canvases are released as
 * soon as they have been copied.
 */
import { ADESIVOS, type AdesivoDef, carimboPlot } from "../../art";
import { canvasDe, LIDA, liberaCanvas, type Tela } from "../../platform";

/** Stamp size in %, and how far it is turned, degrees. */
const TAMANHOS_ADESIVO_ZD: Readonly<Record<string, readonly [s: number, r: number]>> = {
  zardel: [67, 0],
  zardel_g: [110, 15],
};

const ADESIVOS_ZARDEL: Readonly<Record<string, AdesivoDef>> = {
  zardel: { nome: "Equipe Zardel", w: 80, h: 16, desenho: "zardel", premio: true },
  zardel_g: { nome: "Zardel, inclinado", w: 122, h: 54, desenho: "zardel", premio: true, junto: "zardel" },
};

export const juntaAdesivosZardel = (): void => void Object.assign(ADESIVOS, ADESIVOS_ZARDEL);

/** Turned lettering keeps hard pixel edges. */
function endurece(c: Tela): void {
  const g = c.getContext("2d")!;
  const imagem = g.getImageData(0, 0, c.width, c.height);
  const { data } = imagem;
  // Every fourth byte from index 3 is a pixel's opacity: 127 becomes 0 and 128 becomes 255.
  for (let i = 3; i < data.length; i += 4) data[i] = data[i] < 128 ? 0 : 255;
  g.putImageData(imagem, 0, 0);
}

/** A sticker of the team on a canvas of its own. */
export function telaAdesivoZardel(id: string): Tela {
  // An id without a size of its own gets the straight sticker.
  const qual = Object.hasOwn(TAMANHOS_ADESIVO_ZD, id) ? id : "zardel";
  const [s, r] = TAMANHOS_ADESIVO_ZD[qual];
  const { w, h } = ADESIVOS_ZARDEL[qual];
  const [c, g] = canvasDe(w, h, LIDA);
  const letras = { t: "texto", txt: "ZARDEL", c1: "preto", c2: "prata", x: 0, y: 0, s, r: 0, e: false, l: "ambos" };
  const carimbo = carimboPlot(letras as Parameters<typeof carimboPlot>[0], null)!;
  g.imageSmoothingEnabled = false;
  // With the origin in the middle, the lettering turns about its own centre.
  g.translate(w / 2, h / 2);
  g.rotate((r * Math.PI) / 180);
  g.drawImage(carimbo.c, -Math.round(carimbo.c.width / 2), -Math.round(carimbo.c.height / 2));
  liberaCanvas(carimbo.c);
  // Only `zardel_g` is turned, by 15 degrees; the straight one skips this pass.
  if (r) endurece(c);
  return c;
}

const VEZES = 2;
let URL_ADESIVO_ZD = "";

/** Address of the straight sticker's picture, twice as large. */
export function urlAdesivoZardel(): string {
  if (URL_ADESIVO_ZD) return URL_ADESIVO_ZD;
  const adesivo = telaAdesivoZardel("zardel");
  const [c, g] = canvasDe(adesivo.width * VEZES, adesivo.height * VEZES);
  g.imageSmoothingEnabled = false;
  // The 80 by 16 sticker becomes 160 by 32, with no smoothing to blur its pixels.
  g.drawImage(adesivo, 0, 0, c.width, c.height);
  URL_ADESIVO_ZD = c.toDataURL();
  liberaCanvas(adesivo);
  liberaCanvas(c);
  return URL_ADESIVO_ZD;
}
