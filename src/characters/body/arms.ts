/*
 * Paints the two arms of a figure, layer by layer. `bracos` picks a pose for each side; `braco`
 * turns it into joints and a hand point, gathers them in one `Membro` and runs the layers in a
 * fixed order: hanging item, bare skin, watch, sleeve, raised forearm, hand. The layers are linked
 * by `K.idBraco`, which the skin passes write and the crease, the tattoo and the hand read. The
 * trunk's id must already stand in `Q.pc` and `K.idTronco`, because the sleeve compares the two to
 * drop its outline. `flanela` stands apart and needs no arm.
 */
import type { Materiais } from "../colours/materials";
import type { Manga, Visual } from "../look/look";
import { type Ponto, suave } from "../raster/lines";
import type { Masc } from "../raster/mask";
import { type Capsula, normalCaps } from "../raster/normals";
import { carimba, clareia, escurece, tomFixo } from "../raster/retouch";
import { type Pintura, pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { type Braco, itemDe, type Juntas, juntasBraco, maoPos, naFrente, poseBraco } from "./arm-pose";
import { maoDesenha } from "./hands";
import { desenhaItem } from "./held-items";
import type { Esqueleto, Lado } from "./skeleton";

const MANGAS: Readonly<Record<Visual["roupa"], Manga>> = {
  camiseta: "curta",
  polo: "curta",
  colete: "curta",
  botao: "dobrada",
  regata: "nenhuma",
  jaqueta: "longa",
  cardiga: "longa",
  sueter: "longa",
  macacao_corrida: "longa",
  macacao_mecanico: "longa",
};

/** Anything else that a record from outside says about the sleeves counts as nothing. */
const MANGAS_QUE_HA: readonly unknown[] = Object.values(MANGAS);

/**
 * An explicit sleeve wins only if it is one of the values in the table: a polo with "longa" gets
 * long sleeves, a polo with an unknown word falls back to "curta".
 */
const mangaDe = ({ manga, roupa }: Visual): Manga => (manga && MANGAS_QUE_HA.includes(manga) ? manga : MANGAS[roupa]);

/**
 * `t` is not clamped: 0 gives the first point, 1 the second. From [0, 0] to [10, 20] with 0.35 it
 * is [3.5, 7].
 */
const entre = ([xa, ya]: Ponto, [xb, yb]: Ponto, t: number): Ponto => [xa + (xb - xa) * t, ya + (yb - ya) * t];

/** Of length 1, from one point towards another. */
function rumo([xa, ya]: Ponto, [xb, yb]: Ponto): Ponto {
  // Two equal points have distance 0; dividing by 1 instead gives [0, 0], not NaN.
  const d = Math.hypot(xb - xa, yb - ya) || 1;
  return [(xb - xa) / d, (yb - ya) / d];
}

/** One arm while it is painted. */
interface Membro extends Juntas {
  Q: Quadro;
  D: Visual;
  K: Esqueleto;
  M: Materiais;
  s: Lado;
  cfg: Braco;
  sombra: Pick<Pintura, "sombra" | "sombraMin">;
  /** What the pocket doesn't hide. */
  aVista(m: Masc): Masc;
}

/**
 * The crossed pose is tested first, so there both sides get the same four pairs; in the other
 * poses the side alone decides.
 */
function sombraDoBraco(s: Lado, cfg: Braco): Pintura["sombra"] {
  if (cfg === "cruzado")
    return [
      [0, 1],
      [1, 1],
      [0, 2],
      [1, 2],
    ];
  if (s > 0) return [[1, 1]];
  return [
    [1, 0],
    [2, 1],
    [1, 2],
  ];
}

function pele(a: Membro): void {
  const { Q, D, K, M, s, cfg, S, C, P, sombra, aVista } = a;
  const { E, b, yAxila } = K;
  // The forearm is split at 35% of its length so that it can swell there by 0.15 * E before it
  // narrows to the wrist.
  const meio = entre(C, P, 0.35);
  const segs: Capsula[] = [
    [...S, b.braco, ...C, b.ante + 0.2 * E],
    [...C, b.ante, ...meio, b.ante + 0.15 * E],
    [...meio, b.ante + 0.15 * E, ...P, b.pulso],
  ];
  const m = aVista(segs.reduce((mk, seg) => mk.capsula(...seg), Q.m()));
  // A bare shoulder runs into the bare chest.
  const semOmbro = D.roupa === "regata" && cfg !== "cruzado";
  // The id is kept in `K` because the crease, the tattoo and later the hand refer to this very
  // patch of skin.
  K.idBraco = pinta(Q, m, {
    mat: M.pele,
    normal: normalCaps(segs),
    contorno: 5,
    contornoFn: semOmbro ? (_x, y) => y > yAxila - E : undefined,
    ...sombra,
  });
  if (cfg !== "cruzado" && cfg !== "cintura") {
    const dobra: Ponto[] = [
      [C[0] - s * 0.6 * E, C[1] + 0.6 * E],
      [C[0] - s * 0.6 * E, C[1] + 1.6 * E],
    ];
    escurece(Q, Q.m().px(dobra), 1, [K.idBraco]);
  }
  if (D.tatuagem) tatuagem(a);
}

/** A raised forearm comes out in front of a sleeve that ends at the elbow. */
function antebraco({ Q, K, M, C, P, sombra }: Membro): void {
  const { E, b } = K;
  const seg: Capsula = [...C, b.ante + 0.15 * E, ...P, b.pulso];
  K.idBraco = pinta(Q, Q.m().capsula(...seg), { mat: M.pele, normal: normalCaps([seg]), contorno: 5, ...sombra });
}

function tatuagem({ Q, K, M, s, S, C, P }: Membro): void {
  const { E } = K;
  // The marks are set at fractions of the upper arm and the forearm, so they follow the joints in
  // every pose. A short or rolled sleeve is painted afterwards and covers what lies beneath it.
  const [o1, o2] = [entre(S, C, 0.3), entre(S, C, 0.7)];
  const [a1, a2] = [entre(C, P, 0.25), entre(C, P, 0.75)];
  const m = Q.m()
    .curva([
      [o1[0] - 1.2 * E, o1[1]],
      [o1[0] + s * 0.8 * E, (o1[1] + o2[1]) / 2],
      [o2[0] - E, o2[1]],
    ])
    .linha(o1[0] + 0.6 * E, o1[1] + E, o2[0] + 0.8 * E, o2[1] - 0.6 * E)
    .linha(a1[0] - 0.6 * E, a1[1], a2[0] - 0.6 * E, a2[1])
    .linha(a1[0] + 0.8 * E, a1[1] + 1.4 * E, a2[0] + 0.6 * E, a2[1] - 1.2 * E)
    .px([[a1[0] + 0.2 * E, a1[1] + 3 * E]]);
  carimba(Q, m, M.tinta, 3, [K.idBraco]);
}

/** On the left arm, unless that one hides its wrist. */
function temRelogio({ D, s }: Membro): boolean {
  if (!D.extras.includes("relogio")) return false;
  // The other wrist takes over when the left one is in the pocket or crossed. If both are in
  // pockets the watch is still on side 1, and `relogio` moves it up the forearm.
  const esquerdo = poseBraco(D, -1);
  return s === (esquerdo === "bolso" || esquerdo === "cruzado" ? 1 : -1);
}

function relogio({ Q, K, M, cfg, C, P }: Membro): void {
  const { E, b } = K;
  // `u` runs from wrist to elbow and `v` is `u` turned by a right angle, so `no` places points
  // across and along the arm whatever its slant. For a forearm straight up, `u` is [0, -1] and `v`
  // is [1, 0].
  const u = rumo(P, C);
  const v: Ponto = [-u[1], u[0]];
  // The strap does not pass through `aVista`, so in the pocket pose it has to sit higher to stay
  // clear of the pocket's mouth.
  const t = (cfg === "bolso" ? 6 : 2.2) * E;
  const no = (aoLado: number, aoLongo: number): Ponto => [
    P[0] + t * u[0] + aoLado * v[0] + aoLongo * u[0],
    P[1] + t * u[1] + aoLado * v[1] + aoLongo * u[1],
  ];
  const [r, h] = [b.pulso + 0.7 * E, 1.1 * E];
  const pulseira = Q.m().poli([no(r, -h), no(r, h), no(-r, h), no(-r, -h)]);
  const id = pinta(Q, pulseira, { mat: M.ouro, brilho: 0.9, contorno: 5 });
  tomFixo(Q, Q.m().px([no(-0.6 * E, 0)]), 0, [id]);
}

/**
 * The pieces run from the shoulder outwards and the last one must hold the sleeve's end: `manga`
 * cuts and trims just that one. A short sleeve ends at 55% of the upper arm, a rolled one at the
 * elbow.
 */
function pano({ K, S, C, P }: Membro, tipo: Exclude<Manga, "nenhuma">): Capsula[] {
  const { E, b } = K;
  const f = 1.1 * E;
  switch (tipo) {
    case "curta":
      return [[...S, b.braco + f + 0.3 * E, ...entre(S, C, 0.55), b.braco + f + 0.1 * E]];
    case "dobrada":
      return [[...S, b.braco + f, ...C, b.ante + f + 0.5 * E]];
    case "longa":
      return [
        [...S, b.braco + 0.8 * f, ...C, b.ante + 0.8 * f],
        [...C, b.ante + 0.75 * f, ...P, b.pulso + 0.75 * f],
      ];
  }
}

function manga(a: Membro, tipo: Exclude<Manga, "nenhuma">): void {
  const { Q, D, K, M, s, cfg, S, sombra, aVista } = a;
  const { E, b } = K;
  const segs = pano(a, tipo);
  const ultimo = segs[segs.length - 1];
  const [xa, ya, , xb, yb] = ultimo;
  const u = rumo([xa, ya], [xb, yb]);
  // The capsule's round cap would reach a whole radius past the end point; cutting it 0.4 * E
  // beyond gives a straight hem.
  const fim = 0.4 * E;
  /** How far a pixel lies beyond the end of the sleeve. */
  const alem = (x: number, y: number): number => (x + 0.5 - xb) * u[0] + (y + 0.5 - yb) * u[1];
  // A raised forearm points back at the shoulder: only its own cloth ends at the wrist.
  const ponta = aVista(
    Q.m()
      .capsula(...ultimo)
      .filtra((x, y) => alem(x, y) < fim),
  );
  // The last piece comes in only through `ponta`, since adding it whole would bring the round cap
  // back. With a single piece the slice is empty, leaving the shoulder ellipse and the tip.
  const m = segs
    .slice(0, -1)
    .reduce((mk, seg) => mk.capsula(...seg), Q.m())
    .elipse(S[0] + s * 0.2 * E, S[1] - 0.8 * E, b.braco + 1.5 * E, b.braco + 1.2 * E)
    .une(ponta);
  const yCostura = S[1] + (cfg === "cruzado" || cfg === "cintura" || cfg === "frente" ? 1 : 3) * E;
  const id = pinta(Q, aVista(m), {
    mat: M.roupa,
    normal: normalCaps(segs),
    contorno: 5,
    // The sleeve grows out of the garment: no line where it lies on its own shoulder.
    contornoFn: (x, y) => y > yCostura || Q.pc[y * Q.W + x] !== K.idTronco,
    ...sombra,
  });
  // Both distances count back from the hem, on a copy so that `ponta` stays whole. With E = 1,
  // `faixa(2.6, 0)` keeps -2.2 < p <= 0.4 and `faixa(3.6, 2.6)` keeps -3.2 < p <= -2.2: the bands
  // meet without sharing a pixel.
  const faixa = (de: number, ate: number): Masc =>
    ponta.copia().filtra((x, y) => {
      const p = alem(x, y);
      return p > fim - de && p <= fim - ate;
    });
  if (tipo === "dobrada") {
    clareia(Q, faixa(2.6 * E, 0), 1, [id]);
    escurece(Q, faixa(3.6 * E, 2.6 * E), 1, [id]);
  } else escurece(Q, faixa(tipo === "curta" ? 1.2 : 2 * E, 0), 1, [id]);
  if (tipo === "curta") {
    const dobra = Q.m().curva([
      [S[0] - s * 1.4 * E, S[1] + 2.4 * E],
      [S[0] - s * 0.4 * E, S[1] + 4 * E],
      [S[0] + s * 0.2 * E, S[1] + 5.4 * E],
    ]);
    escurece(Q, dobra, 1, [id]);
  }
  if (D.roupa === "macacao_corrida") carimba(Q, faixaLateral(a).corta(m), M.roupa2, undefined, [id]);
}

function faixaLateral({ Q, K, s, S, C, P }: Membro): Masc {
  const { E, b } = K;
  // The sign of `s` puts the stripe on the outer edge, and the offset shrinks to 0.9 and 0.75 of
  // `fx` as the arm gets thinner. The caller cuts it to the sleeve.
  const fx = s * (b.braco + 0.4 * E);
  const r = 0.9 * E;
  const cotovelo: Ponto = [C[0] + 0.9 * fx, C[1]];
  return Q.m()
    .capsula(S[0] + fx, S[1] + 2 * E, r, ...cotovelo, r)
    .capsula(...cotovelo, r, P[0] + 0.75 * fx, P[1] - 2 * E, r);
}

function braco(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais, s: Lado, cfg: Braco): void {
  const J = juntasBraco(K, s, cfg);
  const H = maoPos(K, J, s, cfg);
  const item = itemDe(D, s);
  const tipo = mangaDe(D);
  // `bocaDoBolso` draws the pocket's mouth at the same 0.4 * E below the wrist; change both
  // together or a gap or overlap appears.
  const yBolso = J.P[1] + 0.4 * K.E;
  const a: Membro = {
    ...J,
    Q,
    D,
    K,
    M,
    s,
    cfg,
    sombra: { sombra: sombraDoBraco(s, cfg), sombraMin: 3 },
    aVista: (m) => (cfg === "bolso" ? m.filtra((_x, y) => y < yBolso) : m),
  };
  // Under a long sleeve no skin is painted and this 0 remains, telling the hand that there is no
  // arm to merge with. Without the reset the second arm would inherit the first one's id.
  K.idBraco = 0;
  // Arm and hand cover the grip of what hangs down.
  if (item !== "nenhum" && !naFrente(item)) desenhaItem(Q, K, M, item, H, s);
  if (tipo !== "longa") pele(a);
  if (tipo !== "longa" && temRelogio(a)) relogio(a);
  if (tipo !== "nenhuma") manga(a, tipo);
  if (tipo === "dobrada" && cfg === "frente") antebraco(a);
  maoDesenha(Q, K, M, s, cfg, J, H, item);
}

/** The arm on the picture's left lies over the other one. */
export function bracos(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais): void {
  const [esquerdo, direito] = [poseBraco(D, -1), poseBraco(D, 1)];
  braco(Q, D, K, M, 1, direito);
  braco(Q, D, K, M, -1, esquerdo);
}

/** A rag that hangs from the waistband. */
export function flanela(Q: Quadro, _D: Visual, K: Esqueleto, M: Materiais): void {
  const { E, pelve, yCos } = K;
  const [x, y] = [pelve + 3.6 * E, yCos + 1.4 * E];
  const m = Q.m().poli(
    suave(
      [
        [x - 0.6 * E, y],
        [x + 3.4 * E, y - 0.4 * E],
        [x + 3.8 * E, y + 6.6 * E],
        [x + 1.8 * E, y + 8.8 * E],
        [x - 0.4 * E, y + 6.4 * E],
      ],
      1,
    ),
  );
  const id = pinta(Q, m, { mat: M.vermelho, contorno: 5, sombra: [[1, 1]], sombraMin: 3 });
  escurece(Q, Q.m().linha(x + 1.2 * E, y + E, x + 1.8 * E, y + 6 * E), 1, [id]);
}
