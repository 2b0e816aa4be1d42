/*
 * Paints what is worn on the head: glasses, earrings and ear protectors. Each exported function
 * first asks the look whether the thing is worn and otherwise leaves the picture alone. A shape is
 * built as a mask, `pinta` lays it down and returns its id, and later touches of light and dark
 * name that id to stay on the piece. The glasses also read what is already in the buffer, so head
 * and front hair have to be painted before them.
 */
import { type Esqueleto, LADOS } from "../body/skeleton";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import { type Ponto, rnd } from "../raster/lines";
import { normalElip } from "../raster/normals";
import { clareia, escurece, tomFixo } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { ROSTO_GRANDE } from "./face";

function lente(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais, xa: number, xb: number): void {
  const { E, ye: e, idCabeca } = K;
  const caixa = Q.m().ret(xa, e - 2, xb - xa + 1, 5);
  const barra = Q.m().ret(xa, e - 2, xb - xa + 1, 1);
  if (D.oculos === "escuros") {
    const id = pinta(Q, caixa, { mat: M.escuro, perfil: "plano", ny: 0.2, contorno: 5 });
    const brilho: Ponto[] = [
      [xa + 1, e - 1],
      [xa + 2, e - 1],
    ];
    if (E >= ROSTO_GRANDE) brilho.push([xa + 1, e]);
    tomFixo(Q, Q.m().px(brilho), 0, [id]);
    tomFixo(Q, barra, 5, [id]);
    return;
  }
  // Cutting three rows out of the five leaves a rim one pixel wide; with `xa` 10 and `xb` 14 the
  // hole covers columns 11 to 13.
  const aro = caixa.ret(xa + 1, e - 1, xb - xa - 1, 3, false);
  const id = pinta(Q, aro, { mat: M.oculos, perfil: "plano", ny: -0.3 });
  tomFixo(Q, barra, 4, [id]);
  // The glint is meant for the skin behind the glass, hence the head's id and not the rim's.
  clareia(Q, Q.m().set(xa + 1, e - 1), 1, [idCabeca]);
}

export function oculos(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  if (D.oculos === "nenhum") return;
  const { E, cx, Wh, ye: e, idCabeca, cab } = K;
  const c = rnd(cx);
  const grande = E >= ROSTO_GRANDE;
  const w = grande ? 5 : 3;
  // Small faces get lenses at `c - 6` to `c - 2` and `c + 1` to `c + 5`, which leaves two columns
  // for the bridge.
  lente(Q, D, K, M, c - 3 - w, c - 2);
  lente(Q, D, K, M, c + 1, c + 2 + w);
  const mat = D.oculos === "escuros" ? M.escuro : M.oculos;
  pinta(Q, Q.m().ret(c - 1, e - 1, 2, 1), { mat, tom: 4 });
  const rx = Wh / 2;
  const fim = grande ? 9 : 7;
  const embaixo = [idCabeca, cab.idFrente];
  // The arms run from the head's edge to the column beside each lens. The filter keeps only pixels
  // that belong to the head or the front hair, so nothing is drawn across other parts or the
  // background.
  const hastes = Q.m()
    .linha(cx - rx, e - 1, c - fim, e - 1)
    .linha(cx + rx - 1, e - 1, c + fim - 1, e - 1)
    .filtra((x, y) => embaixo.includes(Q.pc[y * Q.W + x]));
  pinta(Q, hastes, { mat, tom: 4 });
}

function argola(Q: Quadro, { E }: Esqueleto, M: Materiais, s: number, ox: number, yl: number): void {
  const r = 1.5 * Math.max(1, 0.95 * E);
  // The ring's wall never gets thinner than one pixel: at `E` 1 the radii are 1.5 and 0.5.
  const furo = r - Math.max(1, 0.8 * E);
  const [x, y] = [ox + 0.3 * s * E, yl + 0.8 * r];
  const aro = Q.m().elipse(x, y, r, r).elipse(x, y, furo, furo, false);
  pinta(Q, aro, { mat: M.ouro, brilho: 0.85, max: 3 });
}

export function brinco(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  if (!D.extras.includes("brinco")) return;
  const { E, cx, Wh, ye } = K;
  // With `brincoLados` 1 only the first side of `LADOS` gets an earring.
  for (const s of LADOS.slice(0, D.brincoLados)) {
    const ox = cx + s * (Wh / 2 + 0.2 * E);
    const yl = ye + 3.5 * E;
    if (D.brinco === "argola") {
      argola(Q, K, M, s, ox, yl);
      continue;
    }
    const [x, y] = [rnd(ox + 0.4 * s * E - 0.5), rnd(yl - 0.5)];
    const ponto = Q.m().set(x, y);
    if (E >= ROSTO_GRANDE) ponto.set(x, y + 1).set(x - s, y);
    const id = pinta(Q, ponto, { mat: M.ouro, perfil: "esf", brilho: 0.85, contorno: 5, contornoDir: "baixo" });
    tomFixo(Q, Q.m().set(x, y), 0, [id]);
  }
}

/** Ear protectors. */
export function protetor(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  if (D.protetor !== true) return;
  const { E, cx, Wh, topo, ye: e } = K;
  const rx = Wh / 2;
  const alto = e - topo;
  // Two ellipses around one centre leave a band 1.5 `E` thick, its outer top 3.2 `E` above the
  // head. Only what lies above `e - E` stays.
  const arco = Q.m()
    .elipse(cx, e + E, rx + 2.4 * E, alto + 4.2 * E)
    .elipse(cx, e + E, rx + 0.9 * E, alto + 2.7 * E, false)
    .filtra((_x, y) => y < e - E);
  pinta(Q, arco, { mat: M.preto, normal: normalElip(cx - 2 * E, e - 4 * E, rx + 4 * E, alto + 6 * E), contorno: 5 });
  // The cups reach up to `e - 2.6 * E`, past the band's lower ends, and are painted after it to
  // cover them.
  for (const s of LADOS) {
    const [ox, oy] = [cx + s * (rx + E), e + 1.6 * E];
    const id = pinta(Q, Q.m().elipse(ox, oy, 2.6 * E, 4.2 * E), {
      mat: M.protetor,
      normal: normalElip(ox - 0.5 * s * E - E, oy - E, 3.2 * E, 5 * E),
      contorno: 5,
      sombra:
        s < 0
          ? [
              [1, 0],
              [1, 1],
            ]
          : undefined,
      sombraMin: 3,
    });
    const x = ox - 1.8 * s * E;
    escurece(Q, Q.m().linha(x, oy - 3 * E, x, oy + 3 * E), 2, [id]);
  }
}
