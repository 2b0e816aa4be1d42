/*
 * Adds the details of a garment to a trunk that is already painted. `detalhesDaRoupa` packs the
 * drawing context into one `Peca` and runs the functions that `DETALHES` lists for the garment, in
 * that order, later ones lying over earlier ones. Some only darken or stamp the trunk's own cloth
 * through `so`; others, such as collars, lapels and the vest, paint new pieces with ids of their
 * own and trim those. `dobrasDoCorpo` is a separate step for the folds that the body makes in the
 * cloth.
 */
import { hashTxt, rng } from "../../core";
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import type { Masc } from "../raster/mask";
import { normalElip } from "../raster/normals";
import { carimba, clareia, escurece } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import { numeroNoPeito } from "./chest-print";
import { type Esqueleto, LADOS } from "./skeleton";
import { contornoDoTronco, decoteDe, praDentro } from "./torso";

/** What a garment's details are drawn with; `T` is the cloth of the whole trunk. */
interface Peca {
  Q: Quadro;
  D: Visual;
  K: Esqueleto;
  M: Materiais;
  T: Masc;
  /**
   * Height of the hem; opening lines, buttons and hem creases are measured from it.
   */
  yBarra: number;
  so: readonly number[];
}

/**
 * Keeps the white patches from taking on the deep tones of the cloth beneath: 3 becomes 2, while 0
 * and 1 stay.
 */
const ateDois = (tom: number): number => Math.min(2, tom);

function ribana({ Q, D, K, so }: Peca): void {
  const { E, b, cx, yOmbro } = K;
  const [w, h] = decoteDe(D.roupa);
  const [rx, ry] = [b.pesc + w * E, h * E];
  // A larger ellipse less the neckline's own one leaves a band 1.2 * E wide. The size comes from
  // `decoteDe`, so the ribbing follows the garment's neckline.
  const anel = Q.m()
    .elipse(cx, yOmbro - E, rx + 1.2 * E, ry + 1.2 * E)
    .elipse(cx, yOmbro - E, rx, ry, false);
  escurece(Q, anel, 1, so);
}

/** The shirt under a sweater. */
function colarinhoBranco({ Q, K, M }: Peca): void {
  const { E, b, cx, yOmbro } = K;
  for (const s of LADOS) {
    const ponta = Q.m().poli([
      [cx + s * 0.3 * E, yOmbro + 0.4 * E],
      [cx + s * (b.pesc + 1.4 * E), yOmbro - E],
      [cx + s * (b.pesc + 0.8 * E), yOmbro + 1.8 * E],
      [cx + s * 1.2 * E, yOmbro + 3.2 * E],
    ]);
    pinta(Q, ponta, { mat: M.branco, tom: s < 0 ? 1 : 2, contorno: 5 });
  }
}

function colarinho({ Q, K, M }: Peca): void {
  const { E, b, cx, yOmbro } = K;
  const pe = Q.m()
    .elipse(cx, yOmbro - 1.2 * E, b.pesc + 1.7 * E, 2.6 * E)
    .elipse(cx, yOmbro - 2.2 * E, b.pesc + 0.4 * E, 2.6 * E, false)
    .filtra((_x, y) => y < yOmbro + 0.6 * E);
  // The band goes first because both collar points name its id in `contornoNao`, which keeps a
  // line from parting them from it.
  const faixa = pinta(Q, pe, { mat: M.roupa, tom: 1, contorno: 5 });
  for (const s of LADOS) {
    const ponta = Q.m().poli([
      [cx + s * (b.pesc + 0.2 * E), yOmbro - 1.6 * E],
      [cx + s * (b.pesc + 2.4 * E), yOmbro + 0.8 * E],
      [cx + s * 1.4 * E, yOmbro + 3.6 * E],
      [cx + s * 0.2 * E, yOmbro + 0.6 * E],
    ]);
    pinta(Q, ponta, {
      mat: M.roupa,
      tom: s < 0 ? 1 : 2,
      contorno: 5,
      contornoNao: [faixa],
      sombra: [
        [0, 1],
        [1, 1],
      ],
      sombraMin: 3,
    });
  }
}

/** The buttoned opening: down to the hem on a shirt, short on a polo. */
function botoes({ Q, D, K, M, yBarra, so }: Peca): void {
  const { E, cx, yOmbro } = K;
  const polo = D.roupa === "polo";
  escurece(Q, Q.m().linha(cx, yOmbro + 3.6 * E, cx, polo ? yOmbro + 9 * E : yBarra), 1, so);
  const n = polo ? 2 : 6;
  // Six buttons have five gaps, and the 6 * E taken off leaves the last one 1.4 * E above the hem.
  // With E = 1, shoulder 20 and hem 56 the step is 6 and the buttons sit at 24.6 to 54.6. On a
  // polo they sit 4.6 * E and 7.2 * E down, inside the 9 * E opening.
  const passo = polo ? 2.6 * E : (yBarra - yOmbro - 6 * E) / 5;
  for (let i = 0; i < n; i++) carimba(Q, Q.m().px([[cx - E, yOmbro + 4.6 * E + i * passo]]), M.branco, 1, so);
}

function dobrasDaManga({ Q, D, K, yBarra, so }: Peca): void {
  const { E, b, cx, pelve, yAxila } = K;
  for (const s of LADOS) {
    const axila = Q.m().curva([
      [cx + s * (b.peito - E), yAxila + 2 * E],
      [cx + s * (b.peito - 4 * E), yAxila + 5 * E],
      [cx + s * (b.peito - 5.5 * E), yAxila + 9 * E],
    ]);
    escurece(Q, axila, 1, so);
    // When `praDentro` holds, the crease above the hem is left out and just the fold at the armpit
    // is drawn.
    if (praDentro(D)) continue;
    const [xa, xb] = [pelve + s * (b.quadril - E), pelve + s * (b.quadril - 2.5 * E)];
    escurece(Q, Q.m().linha(xa, yBarra - 4 * E, xb, yBarra - E), 1, so);
  }
}

/** Jacket and cardigan, open over a shirt. */
function frenteAberta({ Q, D, K, M, T, yBarra, so }: Peca): void {
  const { E, b, cx, yOmbro, yAxila } = K;
  const camisa = Q.m().poli([
    [cx - 3.4 * E, yOmbro - E],
    [cx + 3.4 * E, yOmbro - E],
    [cx + 3.6 * E, yBarra + 1],
    [cx - 3.2 * E, yBarra + 1],
  ]);
  // The polygon overshoots the shoulder and the hem, so it is cut to the trunk. The strip gets its
  // own id: what is drawn with `so` alone, such as the hem band below, passes it by.
  const dentro = pinta(Q, camisa.corta(T), { mat: M.roupa2, ny: -0.1, kv: 0.3 });
  for (const s of LADOS) {
    const x = cx + s * 3.4 * E;
    // The edge lies where jacket and shirt meet, so both ids are named; with one of them the line
    // could break up.
    escurece(Q, Q.m().linha(x, yOmbro + 2 * E, x, yBarra), 3, [...so, dentro]);
  }
  if (D.roupa === "jaqueta") lapelas(Q, K, M);
  else for (let i = 0; i < 4; i++) carimba(Q, Q.m().px([[cx - 4.4 * E, yAxila + i * 5 * E]]), M.roupa2, 1, so);
  escurece(Q, Q.m().ret(cx - b.quadril - 2 * E, yBarra - 2 * E, 2 * b.quadril + 4 * E, E), 1, so);
}

function lapelas(Q: Quadro, { E, b, cx, yOmbro, yAxila }: Esqueleto, M: Materiais): void {
  for (const s of LADOS) {
    const m = Q.m().poli([
      [cx + s * 3 * E, yOmbro - 0.4 * E],
      [cx + s * (b.pesc + 3.2 * E), yOmbro - 1.6 * E],
      [cx + s * (b.pesc + 4.2 * E), yOmbro + 2.4 * E],
      [cx + s * 4 * E, yAxila + 2 * E],
    ]);
    // `nx` changes sign with the side, so the two flat lapels are shaded as if tilted opposite
    // ways.
    pinta(Q, m, {
      mat: M.roupa,
      perfil: "plano",
      nx: -0.4 * s,
      ny: -0.3,
      contorno: 5,
      sombra: [
        [1, 1],
        [1, 2],
      ],
      sombraMin: 3,
    });
  }
}

/** The marshals' vest over a shirt. */
function colete({ Q, D, K, M, yBarra }: Peca): void {
  const { E, b, cx, yOmbro, yArt, yAxila, yPeito, yCintura } = K;
  // Armholes and neck are taken out of the mask before painting, so that the outline also runs
  // round these openings.
  const m = Q.m()
    .poli(contornoDoTronco(D, K, yBarra))
    .filtra((_x, y) => y < yBarra + 1);
  for (const s of LADOS)
    m.elipse(cx + s * (b.ombro + 0.6 * E), yArt + 1.5 * E, b.ombro - b.pesc - 2.8 * E, yAxila - yArt + 3 * E, false);
  m.elipse(cx, yOmbro - E, b.pesc + 2 * E, 9 * E, false);
  const id = pinta(Q, m, { mat: M.roupa2, ny: -0.15, kv: 0.35, contorno: 5 });

  const faixas = Q.m();
  for (const y of [yPeito + 2 * E, yCintura + 2 * E])
    faixas.ret(cx - b.quadril - 2 * E, y, 2 * b.quadril + 4 * E, 2 * E);
  const alca = b.pesc + 2.6 * E;
  // The upright bands start at the shoulder and end at the top of the chest band, where they join
  // it. All bands are drawn wider than needed; the vest's id trims them.
  for (const x of [cx - alca - 2 * E, cx + alca]) faixas.ret(x, yOmbro, 2 * E, yPeito + 2 * E - yOmbro);
  carimba(Q, faixas, M.metal, (tom) => Math.max(1, tom), [id]);
  escurece(Q, Q.m().linha(cx, yAxila, cx, yBarra), 2, [id]);
}

/** The standing collar of a racing suit. */
function gola(Q: Quadro, K: Esqueleto, M: Materiais): void {
  const { E, b, cx, yOmbro } = K;
  const [rx, ry] = [b.pesc + 1.9 * E, 3.6 * E];
  const m = Q.m()
    .elipse(cx, yOmbro - 1.2 * E, rx, ry)
    .elipse(cx, yOmbro - 2.8 * E, b.pesc + 0.4 * E, 3.4 * E, false)
    .filtra((_x, y) => y > yOmbro - 3.6 * E);
  const id = pinta(Q, m, {
    mat: M.roupa,
    normal: normalElip(cx - 1.5 * E, yOmbro - 3 * E, b.pesc + 3 * E, 5 * E),
    contorno: 5,
  });
  // Taking away the same ellipse raised by 0.5 * E leaves just a thin rim along the collar's lower
  // edge.
  carimba(Q, m.copia().elipse(cx, yOmbro - 1.7 * E, rx, ry, false), M.roupa2, undefined, [id]);
}

function macacaoDeCorrida({ Q, K, M, so }: Peca): void {
  const { E, b, cx, yOmbro, yAxila, yPeito, yCintura } = K;
  carimba(Q, Q.m().ret(cx - b.peito - E, yPeito + E, 2 * b.peito + 2 * E, 2.4 * E), M.roupa2, undefined, so);
  escurece(Q, Q.m().linha(cx + 0.5 * E, yOmbro + 1.5 * E, cx + 0.5 * E, yCintura + 2 * E), 1, so);
  const [x, y] = [cx - b.peito + 2.2 * E, yAxila - 1.2 * E];
  carimba(Q, Q.m().elipse(x + 3 * E, y + 1.6 * E, 3.2 * E, 1.9 * E), M.branco, ateDois, so);
  carimba(Q, Q.m().ret(x + 1.6 * E, y + 1.4 * E, 2.8 * E, 1), M.roupa2, 2, so);
  // The collar comes last because it reaches down to 2.4 * E below the shoulder line and has to
  // cover the top of the zip, which starts at 1.5 * E.
  gola(Q, K, M);
}

function macacaoDeMecanico({ Q, D, K, M, so }: Peca): void {
  const { E, b, cx, yOmbro, yAxila, yCintura, yCos } = K;
  escurece(Q, Q.m().linha(cx + 0.5 * E, yOmbro + 3 * E, cx + 0.5 * E, yCos + E), 1, so);
  for (const s of LADOS) {
    const [x0, y0] = [cx + s * 0.5 * b.peito - 2.4 * E, yAxila - E];
    const [x1, y1] = [x0 + 5 * E, y0 + 5 * E];
    const bolso = Q.m()
      .ret(x0, y0, 5 * E, E)
      .linha(x0, y0, x0, y1)
      .linha(x1, y0, x1, y1)
      .linha(x0, y1, x1, y1);
    escurece(Q, bolso, 1, so);
  }
  escurece(Q, Q.m().ret(cx - b.cintura - 2 * E, yCintura + E, 2 * b.cintura + 4 * E, 1.4 * E), 1, so);
  carimba(Q, Q.m().ret(cx - 0.5 * b.peito - 2 * E, yAxila + 5.6 * E, 4 * E, 1.6 * E), M.branco, ateDois, so);
  // Always the same grease on the same person.
  const r = rng(hashTxt(JSON.stringify(D)));
  for (let i = 0; i < 4; i++) {
    const x = cx + (r() - 0.5) * 2 * b.peito;
    const y = yAxila + r() * (yCos - yAxila);
    escurece(Q, Q.m().elipse(x, y, (0.7 + r()) * E, (0.6 + 0.6 * r()) * E), 2, so);
  }
}

/**
 * The order in each list is the painting order: the vest has to come after the neckband of the
 * shirt that it covers. `numero` can be named here, above its definition, because function
 * declarations are hoisted.
 */
const DETALHES: Readonly<Record<Visual["roupa"], readonly ((p: Peca) => void)[]>> = {
  camiseta: [ribana, numero, dobrasDaManga],
  polo: [colarinho, botoes, dobrasDaManga],
  botao: [colarinho, botoes],
  regata: [numero, dobrasDaManga],
  jaqueta: [frenteAberta],
  sueter: [ribana, colarinhoBranco],
  cardiga: [frenteAberta],
  colete: [ribana, colete],
  macacao_corrida: [macacaoDeCorrida],
  macacao_mecanico: [colarinho, macacaoDeMecanico],
};

function numero({ Q, D, K, M, so }: Peca): void {
  // `D.numero` just switches the print on; the value is read from `numeroVal`, and without a
  // usable one nothing is drawn.
  if (D.numero) numeroNoPeito(Q, K, M, D, so);
}

/** Collars, buttons, pockets and prints of the garment that the trunk has just got. */
export function detalhesDaRoupa(Q: Quadro, D: Visual, K: Esqueleto, M: Materiais, T: Masc, yBarra: number): void {
  // The id is read here once, so the trunk has to be painted before this call.
  const peca: Peca = { Q, D, K, M, T, yBarra, so: [K.idTronco] };
  for (const faz of DETALHES[D.roupa]) faz(peca);
}

/** How the cloth lies on the body below; `nu` is the bare chest of a tank top. */
export function dobrasDoCorpo(Q: Quadro, D: Visual, K: Esqueleto, nu: number): void {
  const { E, b, cx, fem, yPeito, yCintura } = K;
  const so = [K.idTronco];
  if (D.roupa === "regata") {
    for (const s of LADOS) {
      const peito = Q.m().curva([
        [cx + s * 1.5 * E, yPeito - 0.5 * E],
        [cx + s * 5 * E, yPeito + 0.8 * E],
        [cx + s * (b.peito - 2 * E), yPeito - 1.4 * E],
      ]);
      // On a tank top the chest line crosses from skin to cloth, so both ids are named.
      escurece(Q, peito, 1, [nu, ...so]);
    }
    // Leaving here means that a tank top gets neither the bust nor the belly folds below.
    return;
  }
  if (fem) {
    for (const s of LADOS) {
      const busto = Q.m().curva([
        [cx + s * 1.5 * E, yPeito + 0.5 * E],
        [cx + s * 4.5 * E, yPeito + 1.6 * E],
        [cx + s * (b.peito - 1.5 * E), yPeito - 0.5 * E],
      ]);
      escurece(Q, busto, 1, so);
    }
  }
  if (!D.barriga) return;
  const dobra = Q.m().curva([
    [cx - b.cintura + 3 * E, yCintura + 1.5 * E],
    [cx, yCintura + 4.2 * E],
    [cx + b.cintura - 3 * E, yCintura + 1.5 * E],
  ]);
  escurece(Q, dobra, 1, so);
  const luz = Q.m().curva([
    [cx - b.cintura + 4 * E, yCintura - 3 * E],
    [cx - 4 * E, yCintura - E],
    [cx - E, yCintura - 0.6 * E],
  ]);
  clareia(Q, luz, 1, so);
}
