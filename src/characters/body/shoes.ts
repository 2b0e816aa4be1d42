/*
 * Paints both shoes at the ankles stored in K.pernas, so the legs must be placed before sapatos is
 * called. For each foot it builds one mask of foot and shaft, paints it, lays the sole along the
 * floor and lets enfeites add the marks of that model. Sizes come from MODELOS and are multiplied
 * by the scale E.
 */
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import type { Ponto } from "../raster/lines";
import { normalElip } from "../raster/normals";
import { carimba, escurece, tomFixo } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import type { Esqueleto, Perna } from "./skeleton";

/** Half-width and half-height, height of the sole, and how far above the ankle the shaft begins. */
const MODELOS = {
  tenis: { rx: 5.4, ry: 4.1, sola: 2, cano: 2 },
  bota: { rx: 5.7, ry: 4.1, sola: 2.2, cano: 7 },
  sapato: { rx: 4.9, ry: 3.4, sola: 1.2, cano: 2 },
};

/** Laces, seams and stripes of a shoe whose middle is at (fx, cy). */
function enfeites(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais, perna: Perna, id: number): void {
  const { E, chao } = K;
  const { s, t } = perna;
  const rx = MODELOS[D.sapato].rx * E;
  const ry = MODELOS[D.sapato].ry * E;
  // The same middle as in sapatos, worked out again; change both together or the marks slide off
  // the shoe.
  const fx = t[0] + s * 0.9 * E;
  const cy = chao - ry;
  // A curve across the toe: recuo pulls both ends in from the sides, dos sets the height of the
  // ends and meio that of the middle, all in units of E.
  const bico = (recuo: number, dos: number, meio: number): Ponto[] => [
    [fx - rx + recuo * E, cy + dos * E],
    [fx, cy + meio * E],
    [fx + rx - recuo * E, cy + dos * E],
  ];
  // Five points that form an X, from the upper pair through the middle to the lower pair.
  const cadarco = (x: number, y: readonly [number, number, number]): Ponto[] => [
    [x - E, y[0]],
    [x + E, y[0]],
    [x, y[1]],
    [x - E, y[2]],
    [x + E, y[2]],
  ];
  switch (D.sapato) {
    case "tenis": {
      const yl = cy - ry + 1.6 * E;
      tomFixo(Q, Q.m().px(cadarco(fx, [yl, yl + 1.2 * E, yl + 2.2 * E])), 1, [id]);
      escurece(Q, Q.m().curva(bico(1.4, 1.4, 0.2)), 1, [id]);
      const faixa = Q.m().curva([
        [fx + s * (rx - 3.4 * E), cy + 2 * E],
        [fx + s * (rx - 1.8 * E), cy + 0.6 * E],
        [fx + s * (rx - 0.6 * E), cy - E],
      ]);
      carimba(Q, faixa, M.roupa2, 2, [id]);
      break;
    }
    case "bota": {
      const y = cy - ry;
      // Boot laces are centred on the shaft, over the ankle, and not on the foot as those of
      // sneakers are.
      tomFixo(Q, Q.m().px(cadarco(t[0], [y - 0.6 * E, y + 0.8 * E, y + 2 * E])), 1, [id]);
      escurece(Q, Q.m().curva(bico(1.4, 1, -0.6)), 1, [id]);
      break;
    }
    case "sapato":
      escurece(Q, Q.m().curva(bico(1.6, 0, -1.2)), 1, [id]);
  }
}

export function sapatos(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, b, chao } = K;
  const modelo = MODELOS[D.sapato];
  const [rx, ry, hs] = [modelo.rx * E, modelo.ry * E, modelo.sola * E];
  const cy = chao - ry;
  for (const perna of K.pernas) {
    const { s, t } = perna;
    // Feet turn outwards.
    const fx = t[0] + s * 0.9 * E;
    // The foot's ellipse is set 0.4 E lower than its height allows, so it would pass the floor by
    // that much; the filter cuts it flat there.
    const m = Q.m()
      .elipse(fx, cy + 0.4 * E, rx, ry)
      .capsula(t[0], t[1] - modelo.cano * E, b.tornoz + 1.1 * E, t[0] + s * 0.4 * E, cy, b.tornoz + 1.9 * E)
      .filtra((_x, y) => y < chao);
    const id = pinta(Q, m, {
      mat: M.sapato,
      normal: normalElip(fx + s * 0.6 * E, cy + 0.6 * E, 1.05 * rx, 1.5 * ry),
      brilho: D.sapato === "sapato" ? 0.88 : undefined,
      contorno: 5,
      contornoDir: "h",
    });
    // The sole keeps the shoe's own pixels plus those directly beside or below one, so it sticks
    // out by one pixel at each side but never goes below the floor.
    const sola = Q.m()
      .ret(fx - rx - 1, chao - hs, 2 * rx + 2, hs + 1)
      .filtra((x, y) => y < chao && (m.tem(x, y) || m.tem(x - 1, y) || m.tem(x + 1, y) || m.tem(x, y - 1)));
    pinta(Q, sola, { mat: M.sola, contorno: 5, contornoDir: "cima", contornoSo: [id] });
    enfeites(Q, D, K, M, perna, id);
  }
}
