import { CARS, part } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, emBranco, type Tela } from "../../platform";
import { type DadosVisuais, dadosVisuais } from "../anchors";
import { numeroDo, tem } from "../car/body-key";
import { asaDragster } from "../dragsters/dragster-wing";
import { ASAS_RARAS } from "./lid-wings";
import { type SpriteDePeca, spriteDaPeca } from "../drawing/part-sprites";
import { spoilerChapa } from "./plate-wing";
import { rgbHexP } from "../drawing/primitives";
import { geoSpoilerProMod, spoilerProMod } from "./promod-spoiler";

declare module "../../core/records" {
  interface Build {
    /** A wing that is only drawn, on the cars of others. */
    asaVis?: string;
  }
}

/** The wing to draw, or "nao". */
export const asaDesenho = (b: Build): string => (tem(b.asa) ? b.asa : tem(b.asaVis) ? b.asaVis : "nao");

const CACHE_COR_LATA = new WeakMap<Tela, string | null>();

/** Room that the sample takes just under the lid's edge, and how many painted pixels it needs. */
const AMOSTRA = { dx: 8, dy: 4, w: 14, h: 6, minimo: 10 };
/** Tail lamps may reach so far into it. */
const MAX_LANTERNA = 40;

function medeCorDaLata(corpo: Tela, [tx, ty]: DadosVisuais["tampa"]): string | null {
  const { dx, dy, w, h, minimo } = AMOSTRA;
  const y0 = Math.max(0, ty + dy);
  const pintado = (x: number, y: number): boolean => !corpo._pint || !!corpo._pint[y * corpo.width + x];
  const soTinta = (x: number): boolean => Array.from({ length: h }, (_, i) => y0 + i).every((y) => pintado(x, y));
  const x1 = Math.max(0, tx + dx);
  let x0 = x1;
  while (x0 < x1 + MAX_LANTERNA && !soTinta(x0)) x0++;
  const { data } = corpo.getContext("2d")!.getImageData(x0, y0, w, h);
  const lata = Array.from({ length: w * h }, (_, i) => i * 4).filter((i) => data[i + 3] > 200);
  if (lata.length < minimo) return null;
  const mediana = (canal: number): number =>
    lata.map((i) => data[i + canal]).sort((x, y) => x - y)[Math.floor(lata.length / 2)];
  return rgbHexP([mediana(0), mediana(1), mediana(2)]);
}

/** Colour of a painted body at its boot lid, finish and wrap included; null when there is hardly any paint. */
export function corDaLata(corpo: Tela, id: string): string | null {
  const pronta = CACHE_COR_LATA.get(corpo);
  if (pronta !== undefined) return pronta;
  const dados = dadosVisuais(id);
  if (!dados) return null;
  const cor = medeCorDaLata(corpo, dados.tampa);
  if (!emBranco(corpo)) CACHE_COR_LATA.set(corpo, cor);
  return cor;
}

type Regiao = [x: number, y: number, w: number, h: number];

/** Wings that the shop sells: the part of the art that each covers, and its painter. */
function spriteDaAsa(tipo: string, id: string, b: Build, cor: string, dados: DadosVisuais): SpriteDePeca | null {
  const [tx, ty] = dados.tampa;
  const [ex, ey] = dados.teto;
  const [px, py, pr] = dados.para;
  const chave = [tipo, id, cor].join("|");
  if (tipo === "chapa") {
    const num = numeroDo(b);
    const x = Math.min(px - pr, tx) - 60;
    const regiao: Regiao = [x, Math.min(ty, ey) - 70, (dados.hatch ? ex + 60 : tx + 90) - x, 150];
    return spriteDaPeca(`${chave}|${num}`, regiao, (g) => spoilerChapa(g, id, cor, num));
  }
  if (tipo === "promod") {
    const geo = geoSpoilerProMod(id);
    if (!geo) return null;
    const { ponta, raiz } = geo;
    const alto = Math.min(ponta[1], raiz[1]);
    const regiao: Regiao = [ponta[0] - 4, alto - 6, raiz[0] - ponta[0] + 8, py + 26 - alto];
    return spriteDaPeca(chave, regiao, (g) => spoilerProMod(g, id, cor));
  }
  if (tipo === "asa") {
    const xL = Math.min(px - pr, tx - 4);
    const regiao: Regiao = [xL - 50, Math.min(ty - 74, ey - 2) - 8, tx - xL + 100, Math.max(84, ty - ey + 12)];
    return spriteDaPeca(chave, regiao, (g) => asaDragster(g, id, cor));
  }
  return null;
}

/** The wing that a car really wears, with the points that it hangs on; null while the art loads. */
function asaMontada(id: string, b: Build): { tipo: string; dados: DadosVisuais } | null {
  const tipo = asaDesenho(b);
  const peca = tem(tipo) && part("asa", tipo);
  const dados = peca && (!peca.fam || peca.fam === CARS[id]?.kind) ? dadosVisuais(id) : null;
  return dados && { tipo, dados };
}

/** How far a build's wing reaches behind the car's art and above it, art pixels. */
export function alcanceDaAsa(id: string, b: Build): [atras: number, acima: number] {
  const asa = asaMontada(id, b);
  if (!asa) return [0, 0];
  const [tx, ty] = asa.dados.tampa;
  const [px, , pr] = asa.dados.para;
  const alta = asa.tipo === "asa";
  const x = alta ? Math.min(px - pr, tx - 4) - 46 : Math.min(tx - 28, geoSpoilerProMod(id)?.ponta[0] ?? 0);
  const { hatch, teto } = asa.dados;
  const y = alta ? Math.min(ty - 74, teto[1] - 2) - 2 : (hatch ? teto[1] : ty) - 56;
  return [Math.max(0, -x), Math.max(0, -y)];
}

/** Paints a build's rear wing; the surface is in art pixels with the art's corner at the origin. */
export function desenhaAerofolio(g: Contexto, id: string, b: Build, cor = "#e9e7e0"): void {
  const asa = asaMontada(id, b);
  if (!asa) return;
  const { tipo, dados } = asa;
  const direta = ASAS_RARAS.get(tipo);
  if (direta) {
    direta(g, dados, cor);
    return;
  }
  const sprite = spriteDaAsa(tipo, id, b, cor, dados);
  if (sprite) g.drawImage(sprite.canvas, sprite.x0, sprite.y0);
}
