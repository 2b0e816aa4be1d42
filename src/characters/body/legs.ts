/*
 * Paints the lower body: bare shins under shorts, shoes, trousers, and then the seams, creases and
 * marks of each kind of trousers. pernas runs the steps in painting order, with later ones
 * covering earlier ones. Two results travel through the skeleton K: the joints in K.pernas, which
 * nearly every step reads, and the piece ids in K.idCalca, which panos sets and the retouching
 * steps after it use. The hem row, barra, is worked out once and passed along so that cloth and
 * details end together.
 */
import { clamp, hashTxt, rng } from "../../core";
import type { Materiais } from "../colours/materials";
import { ehMacacao, type Visual } from "../look/look";
import { suave } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { type Capsula, luzEm, type Normal, normalCaps } from "../raster/normals";
import { carimba, clareia, escurece } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { sapatos } from "./shoes";
import { type Esqueleto, LADOS, type Perna } from "./skeleton";

const caps = (m: Masc, segs: readonly Capsula[]): Masc => segs.reduce((mk, s) => mk.capsula(...s), m);

function poePernas(K: Esqueleto): void {
  const { b, pelve, E, fem } = K;
  // The hip joint sits almost one thigh radius inside the hip's edge, and the knees stand closer
  // together than the hips. For the "medio" body at scale 1, without other adjustments, hj is 12.3
  // - 5.795 = 6.505 and jx is 5.594 + 0.3, about 5.89.
  const hj = b.quadril - 0.95 * b.coxa;
  const jx = hj * (fem ? 0.76 : 0.86) + 0.3 * E;
  K.pernas = LADOS.map((s) => ({
    s,
    q: [pelve + s * hj, K.yQuadril],
    j: [pelve + s * jx, K.yJoelho],
    t: [pelve + s * jx, K.yTorn],
  }));
}

/** Shins below shorts, in white socks when there are sneakers on the feet. */
function canelas(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { b, E } = K;
  for (const { s, j, t } of K.pernas) {
    const [mx, my] = [j[0] + s * 0.3 * E, j[1] + 9 * E];
    const segs: Capsula[] = [
      [j[0], j[1] - 2 * E, 0.95 * b.joelho, mx, my, b.canela],
      [mx, my, b.canela, ...t, b.tornoz],
    ];
    // The shin begins 2 E above the knee, while shorts reach 3.2 E below it and are painted later,
    // so no gap shows at the hem.
    const m = caps(Q.m(), segs);
    pinta(Q, m, { mat: M.pele, normal: normalCaps(segs), contorno: 5, contornoDir: "h" });
    if (D.sapato === "tenis")
      carimba(
        Q,
        m.filtra((_x, y) => y >= t[1] - 3 * E),
        M.branco,
      );
  }
}

function tubos({ b, E }: Esqueleto, { s, q, j, t }: Perna): Capsula[] {
  const folga = 0.5 * E;
  // The hem is as wide as the knee needs or as the ankle needs, whichever is more. A plain "medio"
  // at scale 1 has 4.324 against 4.7, so rB is 4.7 + 0.5 = 5.2. A "forte" with a belly has 5.52
  // against 5.2, and there the knee decides.
  const rB = Math.max(0.92 * b.joelho, b.tornoz + 1.7 * E) + folga;
  const tx = t[0] + s * 0.2 * E;
  return [
    [...q, b.coxa + folga, ...j, b.joelho + folga],
    [...j, b.joelho + 0.8 * folga, tx, t[1], rB],
    [tx, t[1], rB, t[0] + s * 0.3 * E, t[1] + 5 * E, rB],
  ];
}

/** Both trouser pieces: the left one with the pelvis, and the right leg. */
function panos(Q: Quadro, K: Esqueleto, mat: number, barra: number): void {
  const { b, E, pelve, yCos, yQuadril, yVirilha } = K;
  // Relies on poePernas filling the list in the order of LADOS, left before right.
  const [esq, dir] = K.pernas.map((perna) => tubos(K, perna));
  const quadril = suave(
    [
      [pelve - b.cintura - 0.4 * E, yCos - 1.2 * E],
      [pelve + b.cintura + 0.4 * E, yCos - 1.2 * E],
      [pelve + b.quadril + 0.2 * E, yQuadril],
      [pelve + b.quadril - 0.6 * E, yVirilha + E],
      [pelve + 0.5 * E, yVirilha + 1.6 * E],
      [pelve - b.quadril + 0.6 * E, yVirilha + E],
      [pelve - b.quadril - 0.2 * E, yQuadril],
    ],
    1,
  );
  const naPerna = normalCaps(esq);
  // Above the crotch the cloth is lit as one broad curve across both hips; below it, the left leg
  // is lit as its own tubes. The clamp keeps the slope short of edge-on at the sides.
  const normal: Normal = (px, py) => {
    if (py >= yVirilha - E) return naPerna(px, py);
    return luzEm(clamp((px - pelve) / (b.quadril + 0.5 * E), -0.95, 0.95), -0.1);
  };
  // The tubes run 5 E past the ankle and are cut at barra, which gives a straight hem instead of
  // the capsule's round end.
  const a = pinta(
    Q,
    caps(Q.m().poli(quadril), esq).filtra((_x, y) => y < barra),
    { mat, normal },
  );
  // The right leg starts only just above the crotch, because the hips already belong to the first
  // piece. Being a piece of its own, it can get an outline against the left leg.
  const direita = caps(Q.m(), dir).filtra((_x, y) => y < barra && y >= yVirilha - E);
  const c = pinta(Q, direita, { mat, normal: normalCaps(dir), contorno: 5, contornoDir: "h", contornoSo: [a] });
  // From here on the trousers can be retouched. The torso code also reads these ids, to find
  // trouser pixels beside a loose garment and under the belt.
  K.idCalca = [a, c];
}

/** Fly and pocket openings. */
function costuras(Q: Quadro, K: Esqueleto): void {
  const { b, E, pelve, yCos, yVirilha } = K;
  const m = Q.m().curva([
    [pelve + 0.6 * E, yCos + E],
    [pelve + 0.8 * E, yVirilha - 2.5 * E],
    [pelve - 0.8 * E, yVirilha - 0.5 * E],
  ]);
  escurece(Q, m, 1, K.idCalca);
  for (const s of LADOS) {
    const bolso = Q.m().curva([
      [pelve + s * (b.cintura - 2.6 * E), yCos],
      [pelve + s * (b.cintura - 1.6 * E), yCos + 3 * E],
      [pelve + s * (b.quadril + 0.2 * E), yCos + 4.2 * E],
    ]);
    escurece(Q, bolso, 1, K.idCalca);
  }
}

function vincos(Q: Quadro, { E, idCalca }: Esqueleto, { j, t }: Perna, barra: number): void {
  const y = barra - 3 * E;
  const dobras = Q.m()
    .linha(j[0] - 2 * E, j[1] - E, j[0] + 1.5 * E, j[1] - 0.2 * E)
    .linha(j[0] - 1.2 * E, j[1] + 2 * E, j[0] + 2 * E, j[1] + 1.4 * E)
    .linha(t[0] - 3 * E, y, t[0] + 0.5 * E, y + E)
    .linha(t[0] + 0.5 * E, y + E, t[0] + 3 * E, y - 0.4 * E);
  escurece(Q, dobras, 1, idCalca);
}

function bolsoDeLado(Q: Quadro, { b, E, idCalca }: Esqueleto, { s, q }: Perna): void {
  // Only the pocket's middle is mirrored by s. Its box runs from 2.2 E left to 2.4 E right of that
  // on both legs, which matches the flap's width of 4.6 E.
  const x = q[0] + s * (b.coxa - 2.6 * E);
  const y = q[1] + 7 * E;
  const [x0, x1, y1] = [x - 2.2 * E, x + 2.4 * E, y + 6 * E];
  escurece(
    Q,
    Q.m()
      .ret(x0, y, 4.6 * E, E)
      .linha(x0, y, x0, y1)
      .linha(x1, y, x1, y1)
      .linha(x0, y1, x1, y1),
    1,
    idCalca,
  );
}

/** What only this kind of trousers has on each leg. */
function detalhes(Q: Quadro, K: Esqueleto, M: Materiais, tipo: string, perna: Perna, barra: number): void {
  const { b, E, idCalca } = K;
  const { s, q, j, t } = perna;
  if (tipo === "trabalho") bolsoDeLado(Q, K, perna);
  if (tipo === "sarja") clareia(Q, Q.m().linha(q[0] - E, q[1] + 4 * E, t[0] - E, barra - 2 * E), 1, idCalca);
  if (tipo === "macacao_corrida") {
    const r = 0.9 * E;
    const faixa = Q.m().capsula(q[0] + s * (b.coxa - E), q[1] + 3 * E, r, t[0] + s * 3.4 * E, barra, r);
    carimba(Q, faixa, M.roupa2, undefined, idCalca);
  }
  if (tipo === "bermuda") escurece(Q, Q.m().linha(j[0] - 4 * E, barra - 1.5 * E, j[0] + 4 * E, barra - E), 1, idCalca);
}

/** Always the same grease on the same person. */
function graxa(Q: Quadro, D: Visual, K: Esqueleto, barra: number): void {
  const { E } = K;
  // The seed comes from the whole look as text, so changing any field in it may move the stains.
  // Each stain takes four numbers in a fixed order (x, y, width, height); an extra draw would
  // shift every stain after it.
  const r = rng(hashTxt(JSON.stringify(D)) + 7);
  for (let i = 0; i < 6; i++) {
    const { q } = K.pernas[i % 2];
    const x = q[0] + (r() - 0.5) * 8 * E;
    const y = q[1] + r() * (barra - q[1] - 6 * E);
    escurece(Q, Q.m().elipse(x, y, (0.8 + r()) * E, (0.6 + 0.8 * r()) * E), 2, K.idCalca);
  }
}

export function pernas(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E } = K;
  const macacao = ehMacacao(D);
  const tipo = macacao ? D.roupa : D.calca;
  const curta = tipo === "bermuda";
  const barra = curta ? K.yJoelho + 3.2 * E : K.yTorn + 1.4 * E;
  // Must come first: esqueleto leaves the list of legs empty, so shins and shoes would not be
  // drawn and panos would have no tubes to work with.
  poePernas(K);
  if (curta) canelas(Q, D, K, M);
  // The trousers fall over the shoes.
  sapatos(Q, D, K, M);
  panos(Q, K, macacao ? M.roupa : M.calca, barra);
  // Overalls have no fly or pocket openings, but they do get the creases and details below.
  if (!macacao) costuras(Q, K);
  for (const perna of K.pernas) {
    if (!curta) vincos(Q, K, perna, barra);
    detalhes(Q, K, M, tipo, perna, barra);
  }
  if (tipo === "jeans" || curta)
    for (const { q } of K.pernas)
      clareia(Q, Q.m().elipse(q[0] - 0.8 * E, q[1] + 6 * E, 1.6 * E, 3.4 * E), 1, K.idCalca);
  if (tipo === "macacao_mecanico") graxa(Q, D, K, barra);
}
