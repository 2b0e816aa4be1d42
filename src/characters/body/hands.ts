/*
 * Draws the hand at the end of an arm, or the pocket's mouth in its place. `maoDesenha` runs last
 * for each arm and sorts out the cases where no hand shows; otherwise `dedos` supplies the outline
 * and finger lines for the pose, which are painted and darkened in that order. It reads
 * `K.idBraco` as the arm's painter left it.
 */
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import type { Ponto } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { normalCaps } from "../raster/normals";
import { ajusta, escurece } from "../raster/retouch";
import { LINHA, pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { type Braco, type Juntas, naFrente } from "./arm-pose";
import { desenhaItem } from "./held-items";
import type { Esqueleto, Lado } from "./skeleton";

/** The pocket's mouth over a hand that isn't seen. */
function bocaDoBolso(Q: Quadro, { E, b }: Esqueleto, s: Lado, [px, py]: Ponto): void {
  // The same height at which the arm's painter cuts off sleeve and skin, so that the line closes
  // the cut.
  const y = Math.floor(py + 0.4 * E);
  const meia = b.pulso + 1.2 * E;
  // Tones from `LINHA` upwards are left as they are, so outlines already drawn survive under the
  // pocket's edge.
  ajusta(Q, Q.m().linha(px - meia, y, px + meia, y + s * 0.6 * E), (tom) => (tom < LINHA ? 4 : tom));
  const dentro = b.pulso + 0.6 * E;
  escurece(Q, Q.m().linha(px - dentro, y + 1, px + dentro, y + 1 + s * 0.6 * E));
}

/** The shape of the hand, and the lines between its fingers. */
function dedos(Q: Quadro, { E, b }: Esqueleto, s: Lado, cfg: Braco, [x, y]: Ponto): [mao: Masc, linhas: Masc] {
  // Inner and outer side depend on `s`: for a loose hand the thumb sits at -s, towards the body.
  const rx = b.mao;
  if (cfg === "solto")
    return [
      Q.m()
        .elipse(x, y, 0.98 * rx, 4.4 * E)
        .elipse(x - s * (rx - 0.5 * E), y - 1.3 * E, 1.4 * E, 2.4 * E),
      Q.m()
        .linha(x - s * (rx - 1.9 * E), y - 2.6 * E, x - s * (rx - 1.7 * E), y + 0.4 * E)
        .linha(x - 0.2 * E, y + 2 * E, x - 0.2 * E, y + 3.6 * E)
        .linha(x + s * 1.4 * E, y + 1.8 * E, x + s * 1.4 * E, y + 3.2 * E),
    ];
  if (cfg === "cruzado") {
    const linhas = Q.m();
    for (const d of [-1.6, 0, 1.6]) linhas.linha(x + d * E, y - 1.4 * E, x + d * E, y + 1.4 * E);
    return [Q.m().elipse(x, y + 0.2 * E, 3 * E, 1.05 * rx), linhas];
  }
  const linhas = Q.m();
  for (const d of [-0.2, 1.5]) linhas.linha(x - 0.55 * rx, y + d * E, x + 0.45 * rx, y + d * E);
  return [
    Q.m()
      .elipse(x, y, 1.02 * rx, 3.5 * E)
      .ret(x - 0.85 * rx, y - 2.2 * E, 1.7 * rx, 3.4 * E),
    linhas.linha(x - s * 0.6 * rx, y - 2 * E, x + s * 0.2 * rx, y - 2 * E),
  ];
}

/** The hand, and over it what is held up in front. */
export function maoDesenha(
  Q: Quadro,
  K: Esqueleto,
  M: Materiais,
  s: Lado,
  cfg: Braco,
  { P }: Juntas,
  H: Ponto,
  item: Visual["mao"],
): void {
  if (cfg === "bolso") {
    bocaDoBolso(Q, K, s, P);
    return;
  }
  const cruzado = cfg === "cruzado";
  // Tucked under the other arm.
  if (cruzado && s > 0) return;
  const { E, b } = K;
  const [x, y] = H;
  // Half the axis of the rounding: sideways for a crossed hand, upright for the others.
  const [dx, dy] = cruzado ? [2 * E, 0] : [0, 2.4 * E];
  const [mao, linhas] = dedos(Q, K, s, cfg, H);
  // With a bare arm the hand merges into it without a line at the wrist. Under a long sleeve
  // `K.idBraco` is 0, the list stays empty and the outline goes all the way round.
  const id = pinta(Q, mao, {
    mat: M.pele,
    normal: normalCaps([[x - dx, y - dy, b.mao, x + dx, y + dy, b.mao]]),
    contorno: 5,
    contornoNao: K.idBraco ? [K.idBraco] : [],
    sombra: [s < 0 && !cruzado ? [1, 1] : [0, 1]],
    sombraMin: 3,
  });
  escurece(Q, linhas, 1, [id]);
  if (naFrente(item)) desenhaItem(Q, K, M, item, H, s);
}
