import { arteLateral, dadosDrg, mascaraLateral } from "../art-records";
import { POSE_CARRO } from "./drawn-car";
import type { ArteDoCarro } from "../../catalogue";
import { type Contexto, canvasDe, fazComTelas, LIDA, liberaCanvas, type Tela } from "../../platform";
import { type EstadoCena, ganchos, porBuild, porModelo } from "../../core";
import { img, ready, rgbaCor, sprBrilho, retCen, sprCen } from "../../shell";
import { farolDaArte, lanternaDaArte } from "./lamp-search";

/** Front edge and middle row of the headlamp, rear edge and middle row of the tail lamp: scene units of the art. */
export interface PontosLuz {
  fx: number;
  fy: number;
  tx: number;
  ty: number;
}

type Ponto = readonly [x: number, y: number];

/** Lamps of the models where the search would land on a grille or a trim. */
export const LUZES_MODELO = porModelo<{ f?: Ponto; t?: Ponto }>({
  chevette: { f: [243.5, 45] },
  fusca: { f: [229.5, 54] },
  imperial_cupe: { f: [279, 46] },
  imperial_rural: { f: [277, 45] },
  santa_luzia: { f: [259, 42] },
  astra: { f: [246.5, 46.5] },
  bravio: { f: [276, 44] },
  marola: { f: [258, 48] },
});

/** Lamps by model, once its art was searched. */
export const LUZES_ARTE = new Map<string, PontosLuz>();

/** Pixels of a picture at a size; the canvas is only needed to read them. */
function pixelsDe(i: HTMLImageElement, w: number, h: number): Uint8ClampedArray {
  const [c, g] = canvasDe(w, h, LIDA);
  g.drawImage(i, 0, 0, w, h);
  const { data } = g.getImageData(0, 0, w, h);
  liberaCanvas(c);
  return data;
}

function procuraLuzes(arte: HTMLImageElement, mascara: HTMLImageElement, meta: ArteDoCarro): PontosLuz {
  const { naturalWidth: w, naturalHeight: h } = arte;
  const [largura, altura] = meta.size;
  const esc = w / largura;
  const roda = (pos: "f" | "r") => {
    const { cx, cy, r } = meta.wheels.find((k) => k.pos === pos)!;
    return { cx: cx * esc, cy: cy * esc, r: r * esc };
  };
  const pixels = { w, h, data: pixelsDe(arte, w, h) };
  const pintada = pixelsDe(mascara, w, h);
  const farol = farolDaArte(pixels, pintada, roda("f"));
  const lanterna = lanternaDaArte(pixels, pintada, roda("r"));
  const altoPadrao = meta.ground - Math.max(14, 0.3 * altura);
  const fixas = LUZES_MODELO[meta.model];
  const [fx, fy] = fixas?.f ?? (farol ? [(farol.x1 + 1) / esc, farol.y / esc] : [largura - 6, altoPadrao]);
  const [tx, ty] = fixas?.t ?? (lanterna ? [lanterna.x0 / esc, lanterna.y / esc] : [6, altoPadrao]);
  return { fx, fy, tx, ty };
}

/** The lamps of a model; null while its pictures are loading: ask again on the next frame. */
export function luzesDaArte(meta: ArteDoCarro): PontosLuz | null {
  const prontas = LUZES_ARTE.get(meta.model);
  if (prontas) return prontas;
  const arte = img(arteLateral(meta.model));
  const mascara = img(mascaraLateral(meta.model));
  if (!ready(arte) || !ready(mascara)) return null;
  const { v, inteiro } = fazComTelas(() => procuraLuzes(arte, mascara, meta));
  if (inteiro) LUZES_ARTE.set(meta.model, v);
  return v;
}

/** Screen place and turn of a point of the art, for a car drawn at (x, chao). */
export function pontoNaArte(
  x: number,
  chao: number,
  meta: ArteDoCarro,
  px: number,
  py: number,
): [x: number, y: number, ang: number] {
  const pose = POSE_CARRO;
  const eEla = pose?.meta === meta && Math.abs(pose.x - x) <= 0.01 && Math.abs(pose.groundY - chao) <= 0.01;
  if (!eEla) return [x + px, chao - meta.ground + py, 0];
  const { ax, ay, rot, cx, cy } = pose.tf;
  const [lx, ly] = [px - cx, py - cy];
  const [cos, sen] = [Math.cos(rot), Math.sin(rot)];
  return [ax + lx * cos - ly * sen, ay + lx * sen + ly * cos, rot];
}

/** Halogen light, and the glow right at its lamp. */
const FAROL = "#ffecbe";
const FAROL_BRILHO = "#fff4d0";
const LANTERNA = "#ff2a1a";

const FACHO = { w: 160, h: 46, forca: 0.2, degrau: 0.025 } as const;

/** Beam of a headlamp at its left end, opening to the right. */
export function sprFachoCen(cor = FAROL): Tela {
  const { w, h, forca, degrau } = FACHO;
  return sprCen(cor === FAROL ? "facho" : "facho" + cor, w, h, (g) => {
    const passos = Math.round(forca / degrau);
    for (let y = 0; y < h; y++) {
      // Each step of light ends round: it reaches farthest in the middle of the beam.
      const fora = Math.abs((2 * y) / h - 0.9);
      for (let n = passos; n > 0; n--) {
        const longe = w * (1 - ((n - 0.5) / passos) ** (1 / 1.3)) * Math.sqrt(Math.max(0, 1 - fora ** 2));
        const perto = Math.max(0, y < 4 ? (4 - y) * (w / 4) : ((y - 8) * w) / 37);
        if (longe > perto)
          retCen(g, rgbaCor(cor, degrau), Math.round(perto), y, Math.round(longe) - Math.round(perto), 1);
      }
    }
  });
}

/** The colour of a car's headlamps; null for a dragster, which has none. */
const corDoFarol = porBuild((id, b) => (dadosDrg(id) ? null : (ganchos.corFarol?.(b) ?? FAROL)));

function farol(g: Contexto, [x, y, ang]: [number, number, number], cor: string): void {
  g.save();
  g.translate(Math.round(x), Math.round(y));
  g.rotate(ang);
  g.globalAlpha = 0.85;
  g.drawImage(sprFachoCen(cor), -2, -4);
  g.restore();
  const brilho = sprBrilho(cor === FAROL ? FAROL_BRILHO : cor, 12);
  g.globalAlpha = 0.9;
  g.drawImage(brilho, Math.round(x - 3 - brilho.width / 2), Math.round(y - brilho.height / 2));
}

function lanterna(g: Contexto, [x, y]: [number, number, number], freio: boolean): void {
  const brilho = sprBrilho(LANTERNA, freio ? 16 : 9);
  g.globalAlpha = freio ? 1 : 0.7;
  g.drawImage(brilho, Math.round(x + 1 - brilho.width / 2), Math.round(y - brilho.height / 2));
}

/**
 * Head and tail lights after dark, of the car drawn last: its art's left edge is x, and it still has to be the one in
 * `POSE_CARRO`. `freio` brightens the tail.
 */
export function luzesCarroCen(
  g: Contexto,
  x: number,
  chao: number,
  meta: ArteDoCarro,
  est: EstadoCena,
  freio: boolean,
): void {
  // Without a pose the car itself isn't there yet.
  if (!est.pal?.ehNoite || !POSE_CARRO) return;
  const luzes = luzesDaArte(meta);
  if (!luzes) return;
  g.globalCompositeOperation = "lighter";
  // A funny car's one-piece body has its headlamps painted on.
  const cor = POSE_CARRO.fc ? null : corDoFarol(meta.model, POSE_CARRO.b);
  if (cor) farol(g, pontoNaArte(x, chao, meta, luzes.fx, luzes.fy), cor);
  lanterna(g, pontoNaArte(x, chao, meta, luzes.tx, luzes.ty), freio);
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
}
