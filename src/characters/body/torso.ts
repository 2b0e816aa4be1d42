/*
 * Paints the neck, the garment on the trunk and the belt. tronco finds the hem, builds a mask from
 * the outline, shoulders and neckline, paints it and then adds details, folds, chain and print.
 * Ids of painted pieces are kept in the skeleton K: tronco reads those of the trousers, and cos
 * reads both trousers and trunk, so the legs come before tronco and tronco before cos. Whether a
 * garment is tucked in decides the hem, the clearing of the hips and the belt.
 */
import type { Materiais } from "../colours/materials";
import { ehMacacao, type Visual } from "../look/look";
import { type Ponto, suave } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { normalCaps } from "../raster/normals";
import { carimba } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { corrente } from "./chain";
import { logoPistarra } from "./chest-print";
import { detalhesDaRoupa, dobrasDoCorpo } from "./garments";
import { type Esqueleto, LADOS, type Lado } from "./skeleton";

export function pescoco(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, b, cx, queixo, yOmbro } = K;
  const seg = [cx, queixo - 4 * E, b.pesc, cx, yOmbro + 2.5 * E, b.pesc + 0.3 * E] as const;
  K.idPescoco = pinta(Q, Q.m().capsula(...seg), { mat: M.pele, normal: normalCaps([seg]), luz: -0.12 });
  if (!D.tatuagem) return;
  // The marks are placed as shares of h, the stretch from just above the chin's lower edge to the
  // shoulders, so they keep their places on a longer or shorter neck.
  const y0 = queixo - 1.2 * E;
  const h = yOmbro - y0;
  const m = Q.m();
  for (const s of LADOS) {
    const x = cx + s * (b.pesc - 1.2 * E);
    m.linha(x, y0 + 0.15 * h, x - s * 0.6 * E, y0 + 0.75 * h);
    m.linha(x - s * 1.4 * E, y0 + 0.3 * h, x - s * 1.8 * E, y0 + 0.6 * h);
    // The three dots are drawn once, on the right-hand pass only. With a neck radius of 4 at scale
    // 1, x is 2.8 right of the middle and the dots fall at 0.4, -0.2 and 1.
    if (s < 0) continue;
    m.px([
      [x - 2.4 * E, y0 + 0.2 * h],
      [x - 3 * E, y0 + 0.35 * h],
      [x - 1.8 * E, y0 + 0.35 * h],
    ]);
  }
  carimba(Q, m, M.tinta, 3, [K.idPescoco]);
}

/**
 * Tucked in unless praFora is exactly true; garments not listed here hang out whatever praFora
 * says.
 */
const PRA_DENTRO: readonly Visual["roupa"][] = ["polo", "botao", "macacao_corrida", "macacao_mecanico"];

/** Worn tucked into the trousers. */
export const praDentro = ({ roupa, praFora }: Visual): boolean => PRA_DENTRO.includes(roupa) && praFora !== true;

/** Half-axes of the neckline: width beyond the neck, and depth. */
const DECOTES: Partial<Record<Visual["roupa"], readonly [w: number, h: number]>> = {
  regata: [2.4, 6],
  polo: [0.9, 4.2],
  botao: [0.9, 4.6],
  jaqueta: [1.6, 7],
  cardiga: [1.2, 6],
  colete: [1.1, 3],
};
/**
 * For garments without a row in DECOTES. The ellipse is centred 1 E above the shoulder line, so a
 * depth of 2.8 reaches 1.8 E below it.
 */
const GOLA_REDONDA = [1.1, 2.8] as const;

export const decoteDe = (roupa: Visual["roupa"]): readonly [w: number, h: number] => DECOTES[roupa] ?? GOLA_REDONDA;

const ABERTAS: readonly Visual["roupa"][] = ["jaqueta", "cardiga"];

/** Where the garment ends. */
function alturaDaBarra(D: Visual, { E, yCos, yQuadril }: Esqueleto): number {
  // The belt's lower edge is 1.2 E below yCos, so a tucked hem ends a little under it and leaves
  // no gap.
  if (praDentro(D)) return yCos + 1.5 * E;
  return yQuadril + (ABERTAS.includes(D.roupa) ? 2.6 : 1.8) * E;
}

/** One side of the trunk from the neck down. */
function contornoDoLado(D: Visual, K: Esqueleto, s: Lado, yBarra: number): Ponto[] {
  // Points run from top to bottom on either side. contornoDoTronco reverses the right side, so
  // that the loop goes down one side and up the other without crossing itself. The two lowest
  // points follow pelve, the rest cx.
  const { E, b, cx, pelve, fem } = K;
  return [
    [cx + s * (b.pesc + 0.6 * E), K.yOmbro - 0.8 * E],
    [cx + s * (b.pesc + 3.4 * E), K.yOmbro + 0.6 * E],
    [cx + s * (b.ombro - 0.7 * b.braco), K.yOmbro + 2.6 * E],
    [cx + s * (b.ombro + 0.4 * E), K.yArt + 0.6 * E],
    [cx + s * b.peito, K.yAxila],
    [cx + s * (b.peito - (fem ? 0.6 * E : 0)), K.yPeito],
    [cx + s * b.cintura, K.yCintura],
    [pelve + s * (b.quadril + 0.7 * E), K.yQuadril],
    [pelve + s * (b.quadril + (praDentro(D) ? 0.3 : 1.1) * E), yBarra],
  ];
}

/** The trunk's outline, for what is cut out of the same cloth. */
export const contornoDoTronco = (D: Visual, K: Esqueleto, yBarra: number): readonly Ponto[] =>
  suave([...contornoDoLado(D, K, -1, yBarra), ...contornoDoLado(D, K, 1, yBarra).reverse()]);

/** Where the arm hangs; the cloth over it is part of the trunk. */
export const ombroDe = ({ E, b, cx, yArt }: Esqueleto, s: Lado): Ponto => [
  cx + s * (b.ombro - 0.95 * b.braco),
  yArt + 0.4 * E,
];

function mascaraDoTronco(Q: Quadro, D: Visual, K: Esqueleto, yBarra: number): Masc {
  const { E, b, cx, yOmbro } = K;
  const m = Q.m().poli(contornoDoTronco(D, K, yBarra));
  // A tank top gets no rounded cloth over the shoulders, since the arm is bare there.
  if (D.roupa !== "regata") for (const s of LADOS) m.elipse(...ombroDe(K, s), b.braco + 1.3 * E, b.braco + 1.1 * E);
  const [w, h] = decoteDe(D.roupa);
  // The neckline is cut last, after everything that adds to the mask, or the added shapes could
  // fill it again.
  return m.filtra((_x, y) => y < yBarra + 1).elipse(cx, yOmbro - E, b.pesc + w * E, h * E, false);
}

/** A tank top over bare skin; returns both pieces. */
function regata(Q: Quadro, K: Esqueleto, M: Materiais, tronco: Masc, yBarra: number): [peito: number, regata: number] {
  const { E, b, cx, pelve, yOmbro, yAxila, yCintura } = K;
  // The whole trunk is painted as skin first; the cloth then covers part of it and leaves the
  // armholes and neckline bare.
  const nu = pinta(Q, tronco, { mat: M.pele, ny: -0.2, kv: 0.3 });
  // Each side runs from the armpit up to the strap and then down to the neckline. The right one is
  // reversed in pano to continue the outline.
  const cava = (s: Lado): Ponto[] => [
    [cx + s * (b.peito + 0.4 * E), yAxila + 1.6 * E],
    [cx + s * (b.peito - 2.6 * E), yAxila - 3.2 * E],
    [cx + s * (b.pesc + 4.6 * E), yOmbro + 0.6 * E],
    [cx + s * (b.pesc + 1.4 * E), yOmbro - 0.8 * E],
    [cx + s * 3.6 * E, yOmbro + 4.6 * E],
  ];
  const pano = suave([
    [pelve - b.quadril - 1.2 * E, yBarra + 1],
    [cx - b.cintura, yCintura],
    ...cava(-1),
    [cx, yOmbro + 5.8 * E],
    ...cava(1).reverse(),
    [cx + b.cintura, yCintura],
    [pelve + b.quadril + 1.2 * E, yBarra + 1],
  ]);
  // The lowest 4 E of the trunk are joined to the cloth whole, so the hem is as wide as the trunk.
  // The filter works on a copy because the full mask is still needed for the cut below and by
  // tronco afterwards.
  const barra = tronco.copia().filtra((_x, y) => y >= yBarra - 4 * E);
  const m = Q.m().poli(pano).corta(tronco).une(barra);
  return [nu, pinta(Q, m, { mat: M.roupa, ny: -0.15, kv: 0.35, contorno: 5, contornoSo: [nu] })];
}

/** Nothing of the trousers shows beside a garment that hangs over the hips. */
function cobreOQuadril(Q: Quadro, { idCalca, yCintura }: Esqueleto, tronco: Masc, yBarra: number): void {
  // Q.pc holds a piece id for each pixel, row by row. Only trouser pixels between the waist and
  // the hem that lie outside the garment are erased, so other pieces stay as they are.
  Q.m()
    .ret(0, yCintura, Q.W, yBarra - 1 - yCintura)
    .filtra((x, y) => idCalca.includes(Q.pc[y * Q.W + x]) && !tronco.tem(x, y))
    .cada((x, y) => Q.apaga(x, y));
}

export function tronco(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const yBarra = alturaDaBarra(D, K);
  const m = mascaraDoTronco(Q, D, K, yBarra);
  if (!praDentro(D)) cobreOQuadril(Q, K, m, yBarra);
  // Stays 0 unless a tank top is worn, the one case with a separate piece of bare skin.
  let nu = 0;
  if (D.roupa === "regata") [nu, K.idTronco] = regata(Q, K, M, m, yBarra);
  else K.idTronco = pinta(Q, m, { mat: M.roupa, ny: -0.15, kv: 0.35, contorno: 5, contornoDir: "v" });
  detalhesDaRoupa(Q, D, K, M, m, yBarra);
  dobrasDoCorpo(Q, D, K, nu);
  if (D.extras.includes("corrente")) corrente(Q, D, K, M);
  if (D.estampa === "altapista") logoPistarra(Q, K, M, [K.idTronco]);
}

/** The belt over a shirt that is tucked in. */
export function cos(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  if (!praDentro(D) || ehMacacao(D)) return;
  const { E, b, pelve, yCos } = K;
  // A look that says nothing about a belt has one. With an explicit false, the band is painted in
  // the trousers' material and gets no buckle.
  const comCinto = D.cinto !== false;
  const pano = [K.idTronco, ...K.idCalca];
  // The rectangle is wider than the waist, so it is cut down to pixels that now belong to the
  // trunk or trousers; whatever else lies there is not painted over.
  const m = Q.m()
    .ret(pelve - b.cintura - 1.2 * E, yCos - 1.4 * E, 2 * b.cintura + 2.4 * E, 2.6 * E)
    .filtra((x, y) => pano.includes(Q.pc[y * Q.W + x]));
  const faixa = pinta(Q, m, { mat: comCinto ? M.couro : M.calca, contorno: 5, contornoDir: "v" });
  if (!comCinto) return;
  pinta(Q, Q.m().ret(pelve - 1.4 * E, yCos - 1.4 * E, 3 * E, 2.6 * E), {
    mat: M.ouro,
    perfil: "plano",
    relevo: 2,
    contorno: 5,
    contornoSo: [faixa],
  });
}
