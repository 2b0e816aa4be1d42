/*
 * Draws a person as a small pixel figure and as a head-and-shoulders portrait, both with the same
 * painting code. An id without its mood leads to a look, taken from the cast's table or made up
 * from the id. The look is painted in units counted upwards from the feet, so size is just a
 * number in the brush. Legs, torso, head and arms are laid one over the other, and that order
 * hides their joins. Figures go through `sprCen` under a key of id and height; portraits are kept
 * here as data URLs.
 */
import { type Contexto, canvasDe, fazComTelas, liberaCanvas, type Tela } from "../core";
import { claCor, escCor, misCor, rngCen, sorteia, sprCen } from "../venues";
import { APARENCIAS, type Aparencia, GUARDA_ROUPA, PELES } from "./cast-looks";
import { chapado, membro, type Pincel, type Ponto, ret, volume } from "./silhouette-brush";

/** Height of a figure at scale 1, scene pixels; with its hat it is this many units tall. */
const ALTURA = 78;
const UNIDADES = 96;
/**
 * Canvas width as a share of the figure's height: 156 px gives 94 px, about 29 units to either
 * side of the middle, which must hold the widest elbow with its edge.
 */
const LARGURA = 0.6;

/**
 * Factor on the x of torso and arms by build; legs and head keep one width for everybody.
 */
const LARGO = { magro: 0.9, medio: 1, forte: 1.16 };
const METAL = "#b8bcc8";

/**
 * A hash of the id, so one id gives one seed. `Math.imul` keeps the product within 32 bits: "ab"
 * gives 7 * 31 + 97 = 314, then 314 * 31 + 98 = 9832. An empty id gives 7.
 */
const semente = (id: string): number => [...id].reduce((n, c) => Math.imul(n, 31) + c.charCodeAt(0), 7);

/**
 * A look for an id the table does not have, drawn from the wardrobe. It sets no build, hat, beard,
 * glasses or held thing, so the painters must cope without them.
 */
function desconhecido(id: string): Aparencia {
  const r = rngCen(semente(id));
  const { cabelo, corCabelo, roupa, cor, calca, sapato, pose } = GUARDA_ROUPA;
  // The fields share one random source and are filled from top to bottom: moving or adding a draw
  // gives every unlisted person after it other clothes.
  return {
    pele: Math.floor(r() * PELES.length),
    cabelo: sorteia(r, cabelo),
    corCabelo: sorteia(r, corCabelo),
    roupa: sorteia(r, roupa),
    cor: sorteia(r, cor),
    cor2: "#eceae4",
    calca: sorteia(r, calca),
    sapato: sorteia(r, sapato),
    pose: sorteia(r, pose),
  };
}

/**
 * The hips reach up to 47, above the torso's lower edge at 44, so the torso painted next covers
 * them. The shoes come after the trousers and close their ends in the same way.
 */
function pernas(t: Pincel, { calca, sapato }: Aparencia): void {
  membro(t, calca, [4.5, 47, 9.5], [6.2, 25, 7.6], [7, 4.5, 6.4]);
  membro(t, calca, [-3.8, 47, 9.8], [-4.6, 25, 7.8], [-5.4, 4.5, 6.6]);
  volume(t, sapato, [3.6, 1], [3.8, 5], [8.6, 5.2], [13, 2.8], [13, 1]);
  volume(t, sapato, [-2, 1], [-2.2, 5], [-7, 5.2], [-12, 2.8], [-12, 1]);
  // The soles fill the last unit down to y 0. They are what touches the ground, as the shoes' own
  // outline ends at 1.
  const sola = escCor(sapato, 0.45);
  ret(t, sola, 3.6, 0, 13, 1);
  ret(t, sola, -12, 0, -2, 1);
}

function tronco(t: Pincel, a: Aparencia, pele: string, l: number): void {
  const { roupa, cor, cor2 } = a;
  // A strong build gets a belly on the left side only, the way the figure faces: at 56 that side
  // lies 8.4 * 1.16 + 1 = 10.7 units out, the right one 9.7.
  const barriga = a.corpo === "forte" ? 1 : 0;
  const corpo: Ponto[] = [
    [-4, 76.5],
    [-9 * l, 74],
    [-10 * l, 69],
    [-8.4 * l - barriga, 56],
    [-8.6 * l - barriga, 44],
    [8.6 * l, 44],
    [8.4 * l, 56],
    [10 * l, 69],
    [9 * l, 74],
    [4, 76.5],
  ];
  volume(t, cor, ...corpo);
  const escura = escCor(cor, 0.38);
  // Details go flat onto the shaded torso, without an edge of their own. Those that run along its
  // sides take `l` to stay inside the outline; collars and prints in the middle do not.
  switch (roupa) {
    case "camiseta":
      chapado(t, cor2, [-6, 67], [2, 67], [1, 61], [-5, 61]);
      chapado(t, escura, [-3.6, 77], [2.6, 77], [0, 73.5]);
      break;
    case "regata":
      chapado(t, pele, [-9 * l, 74], [-5.6, 76], [-6.4, 66], [-10 * l, 69]);
      // The right shoulder lies in the torso's shadow, so its skin is darker than on the left.
      chapado(t, escCor(pele, 0.2), [9 * l, 74], [5.6, 76], [6.4, 66], [10 * l, 69]);
      chapado(t, cor2, [-4, 76], [-2.8, 76], [-0.4, 69], [2, 76], [3.2, 76], [-0.4, 66.5]);
      break;
    case "polo":
      chapado(t, cor2, [-4.6, 78], [3.6, 78], [2.6, 74], [-0.6, 75], [-4, 74]);
      ret(t, escura, -1, 66, 0, 75);
      ret(t, cor2, 3, 66, 6, 68);
      break;
    case "botao":
      for (const y of [50, 56, 62, 68]) ret(t, claCor(cor, 0.45), -1, y, 0, y + 1.2);
      for (const x of [-6, 4]) ret(t, escura, x, 46, x + 1, 73);
      chapado(t, claCor(cor, 0.3), [-4.6, 78], [3.6, 78], [2.6, 74], [-0.6, 75.6], [-4, 74]);
      break;
    case "jaqueta":
    case "cardiga":
      chapado(t, cor2, [-4, 77], [3, 77], [2, 44], [-3.4, 44]);
      chapado(t, escCor(cor2, 0.25), [0.6, 77], [3, 77], [2, 44], [0.6, 44]);
      ret(t, escura, -4.4, 44, -3.4, 75);
      ret(t, escura, 2, 44, 3, 75);
      ret(t, escura, -8 * l, 44, -4, 46);
      ret(t, escura, 3, 44, 8 * l, 46);
      break;
    case "colete":
      chapado(t, cor2, [-3.6, 77], [3, 77], [-0.4, 66]);
      ret(t, escura, -1, 44, 0, 66);
      ret(t, claCor(cor, 0.65), -8.4 * l, 55, 8.4 * l, 57.4);
      break;
    case "macacao":
      ret(t, escura, -1, 44, 0, 74);
      ret(t, cor2, -7, 65, -3, 67.4);
      ret(t, escura, 3, 62, 7, 67);
      ret(t, escura, -8.4 * l, 47, 8.4 * l, 49);
      chapado(t, cor2, [-4.4, 78], [3.6, 78], [2.4, 75], [-0.6, 76], [-3.8, 75]);
      return;
  }
  if (roupa === "camiseta" || roupa === "polo" || roupa === "regata") ret(t, escura, -8 * l, 44, 8 * l, 45.2);
}

/**
 * A "colete" counts as long-sleeved because of the shirt beneath it, whose sleeves `braco` paints
 * in `cor2`.
 */
const MANGA_LONGA = new Set(["jaqueta", "cardiga", "macacao", "colete", "botao"]);

/**
 * The point a share `k` of the way from `a` to `b`: 0 is `a`, 1 is `b`.
 */
const entre = (a: Ponto, b: Ponto, k: number): Ponto => [a[0] + (b[0] - a[0]) * k, a[1] + (b[1] - a[1]) * k];

/** `some`: the hand is in a pocket. */
function braco(t: Pincel, a: Aparencia, pele: string, ombro: Ponto, cotovelo: Ponto, mao: Ponto, some = false): void {
  const pano = a.roupa === "colete" ? a.cor2 : a.cor;
  const longa = MANGA_LONGA.has(a.roupa);
  // The hand goes first and starts at 0.6 of the forearm, while the sleeve reaches 0.8. The
  // overlap leaves no gap at the cuff; with the hand in a pocket only the sleeve is drawn.
  if (longa && !some) membro(t, pele, [...entre(cotovelo, mao, 0.6), 4.4], [...mao, 4.6]);
  const punho = longa ? entre(cotovelo, mao, 0.8) : mao;
  membro(t, longa ? pano : pele, [...ombro, 6.2], [...cotovelo, 5.6], [...punho, 4.4]);
  // A short sleeve lies over the bare arm and ends just past the middle of the upper arm. A
  // "regata" leaves the arm bare.
  if (!longa && a.roupa !== "regata") membro(t, pano, [...ombro, 6.6], [...entre(ombro, cotovelo, 0.55), 6.8]);
}

/**
 * Every shape is placed relative to the hand's point, so the thing follows the hand when a pose
 * changes.
 */
function objeto(t: Pincel, a: Aparencia, [x, y]: Ponto): void {
  switch (a.mao) {
    case "chave":
      membro(t, METAL, [x + 0.5, y - 5, 2], [x - 1.5, y + 8, 2]);
      volume(t, METAL, [x - 4, y + 8], [x - 4.4, y + 12], [x - 2.4, y + 10], [x - 0.6, y + 12.4], [x + 0.6, y + 8]);
      break;
    case "celular":
      volume(t, "#2a2a36", [x - 2, y], [x - 3, y + 8], [x + 1, y + 8.6], [x + 2, y]);
      ret(t, "#8fe0f0", x - 1.4, y + 2.6, x + 0.4, y + 7);
      break;
    case "radio":
      volume(t, "#34343e", [x - 2, y - 1], [x - 2, y + 7], [x + 2, y + 7], [x + 2, y - 1]);
      ret(t, "#34343e", x + 0.6, y + 7, x + 1.6, y + 13);
      ret(t, "#e0433a", x - 1, y + 4.6, x, y + 5.6);
      break;
    case "prancheta":
      volume(t, "#8a5a36", [x - 5, y - 1], [x - 4, y + 13], [x + 5, y + 13], [x + 4, y - 1]);
      chapado(t, "#eceae4", [x - 3.6, y + 0.6], [x - 2.8, y + 11], [x + 3.6, y + 11], [x + 2.8, y + 0.6]);
      for (const k of [3, 5.6, 8.2]) ret(t, "#8a8a92", x - 2, y + k, x + 2, y + k + 0.8);
  }
}

function bracos(t: Pincel, a: Aparencia, pele: string, l: number): void {
  const [esq, dir]: [Ponto, Ponto] = [
    [-9.6 * l, 71],
    [9.6 * l, 71],
  ];
  // Crossed arms leave no hand free: the held thing is not drawn. The left arm comes second and
  // lies over the right one.
  if (a.pose === "cruzados") {
    braco(t, a, pele, dir, [12.4 * l, 59], [-5, 61]);
    braco(t, a, pele, esq, [-12.4 * l, 58], [5, 63.5]);
    return;
  }
  // The pose moves the right arm only; the left one depends on what it holds.
  if (a.pose === "cintura") braco(t, a, pele, dir, [17 * l, 60], [9 * l, 49]);
  else if (a.pose === "bolso") braco(t, a, pele, dir, [14.4 * l, 58], [9 * l, 45], true);
  else braco(t, a, pele, dir, [12.6 * l, 58], [12.2 * l, 45]);
  if (!a.mao) {
    braco(t, a, pele, esq, [-13 * l, 58], [-11.6 * l, 45]);
    return;
  }
  // A clipboard is held before the chest; anything else is lifted beside the body, with the hand
  // at 64 above the elbow at 56.
  const mao: Ponto = a.mao === "prancheta" ? [-5, 55] : [-14 * l, 64];
  // The clipboard goes under the arm that holds it, the other things over the hand. Each is drawn
  // in just one of the two places.
  if (a.mao === "prancheta") objeto(t, a, mao);
  braco(t, a, pele, esq, [-13 * l, 56], mao);
  if (a.mao !== "prancheta") objeto(t, a, mao);
}

/** What hangs behind the head and shoulders. */
function cabeloAtras(t: Pincel, { cabelo, corCabelo: c }: Aparencia): void {
  if (cabelo === "rabo") volume(t, c, [4, 90], [9, 89], [11.4, 82], [10, 70], [7.6, 69], [7, 80]);
  if (cabelo === "volumoso")
    volume(t, c, [-7.6, 88], [-4, 95], [3, 96], [9, 91], [11, 82], [9.6, 72], [4, 70], [-5, 71], [-8, 77]);
  if (cabelo === "trancas")
    for (const [x, ate] of [
      [-6.6, 74],
      [8.4, 71],
      [5.8, 73],
    ])
      membro(t, c, [x, 89, 2.6], [x + 0.4, ate, 2.2]);
  if (cabelo === "coque") volume(t, c, [1, 93], [2, 97.5], [7, 97.5], [8.4, 94], [6, 90]);
}

function cabeloNaFrente(t: Pincel, { cabelo, corCabelo: c, chapeu }: Aparencia): void {
  if (cabelo === "calvo") {
    volume(t, c, [4.4, 90], [6.8, 88], [6.8, 83], [4.8, 83]);
    return;
  }
  // Sideburn and neck, also under a cap.
  chapado(t, c, [3.6, 91], [6.8, 90], [6.6, 82.6], [5.2, 81], [4.6, 86]);
  // A hat replaces the hair on top: spikes reach 97 and would stick out of a crown that ends at
  // 96.
  if (chapeu) return;
  // Styles without a shape of their own here, such as "rabo" or "coque", share the last one;
  // `cabeloAtras` makes the difference.
  if (cabelo === "maquina") volume(t, c, [-5.6, 90], [-4, 93], [3, 93.6], [6.4, 91], [6.6, 88], [3, 90]);
  else if (cabelo === "espetado")
    volume(
      t,
      c,
      [-6.2, 89.4],
      [-7.4, 94],
      [-4, 93],
      [-3, 97],
      [0, 94.4],
      [2.6, 97],
      [4, 94],
      [7.6, 95],
      [6.8, 88],
      [3, 90],
    );
  else volume(t, c, [-6.4, 88.6], [-6, 93], [-2, 95.4], [4, 95], [7.2, 91], [6.8, 86.6], [4, 90], [-2, 90.6]);
}

function chapeu(t: Pincel, { chapeu: ch }: Aparencia): void {
  if (!ch) return;
  const [tipo, cor] = ch;
  if (tipo === "boina") {
    volume(t, cor, [-9, 89.4], [-6, 94], [2, 95.6], [7.6, 92.6], [7, 89.4]);
    return;
  }
  volume(t, cor, [-6.4, 89], [-5.6, 94], [-1, 96], [4, 95.4], [7, 92], [7, 89]);
  // The peak points left, over the face, on a "bone"; any other type that gets here has it at the
  // back of the head.
  if (tipo === "bone") volume(t, escCor(cor, 0.22), [-12, 88], [-11, 89.8], [-2, 90.4], [-2, 88.6]);
  else volume(t, escCor(cor, 0.22), [5, 88.4], [5, 90], [11, 88.6], [11, 87.4]);
  if (tipo === "bone") ret(t, claCor(cor, 0.7), -4, 91.6, -1.6, 93.6);
}

function barba(t: Pincel, a: Aparencia, pele: string): void {
  const c = a.corBarba ?? a.corCabelo;
  // Thin stubble is the skin tinted with the hair's colour, so the skin shows through.
  if (a.barba === "rala") chapado(t, misCor(pele, c, 0.32), [-5.4, 82], [5.4, 83], [4, 78.4], [-3, 77.6]);
  if (a.barba === "cheia") chapado(t, c, [-5.6, 82.4], [3, 82], [6.2, 85.6], [5, 78.4], [1, 76.4], [-3.6, 76.4]);
  if (a.barba === "cavanhaque") chapado(t, c, [-4.4, 79.8], [0.6, 79.8], [0, 76.6], [-3.4, 76.6]);
  if (a.barba === "bigode") ret(t, c, -5, 81, 1, 82.8);
}

/** Turned a little to the left, as the players' cars stand there. */
function cabeca(t: Pincel, a: Aparencia, pele: string): void {
  cabeloAtras(t, a);
  membro(t, escCor(pele, 0.2), [0.6, 80, 5.4], [0.4, 75.4, 5.8]);
  volume(t, pele, [-5.4, 91], [-6, 85], [-5.4, 79.6], [-3, 77], [1.6, 77.4], [5.2, 80.6], [6, 85], [5.6, 91], [0, 93]);
  const fundo = escCor(pele, 0.3);
  ret(t, claCor(pele, 0.22), -3.4, 82.6, -2.4, 85.6);
  ret(t, fundo, -2.4, 82.6, -1.4, 83.6);
  barba(t, a, pele);
  // On a full beard the mouth is drawn in skin colour, as a dark line would be lost in it.
  ret(t, a.barba === "cheia" ? pele : escCor(pele, 0.5), -3.6, 79.4, 0, 80.4);
  // Dark glasses take the place of eyes and brows. Other glasses are two thin lines added over the
  // eyes.
  if (a.oculos === "escuros") {
    ret(t, "#1a1820", -5.8, 84.4, -2.6, 87);
    ret(t, "#1a1820", -1.2, 84.4, 2.4, 87);
    ret(t, "#1a1820", -5.8, 86.2, 6, 87);
  } else {
    for (const x of [-4.8, 0.2]) {
      ret(t, "#f4efe6", x, 84.6, x + 2, 86.2);
      // The pupil fills the left half of the eye, so the look follows the turn of the head.
      ret(t, "#1e1620", x, 84.6, x + 1, 86.2);
      ret(t, escCor(a.corCabelo, 0.3), x - 0.2, 87.4, x + 2.2, 88.2);
    }
    if (a.oculos) for (const y of [83.6, 86.8]) ret(t, "#3a2a30", -5.6, y, 2.8, y + 0.7);
  }
  cabeloNaFrente(t, a);
  ret(t, escCor(pele, 0.16), 4.4, 83, 5.8, 86);
  chapeu(t, a);
}

function pintaPessoa(id: string, t: Pincel): void {
  const a = APARENCIAS.get(id) ?? desconhecido(id);
  const pele = PELES[a.pele];
  const l = LARGO[a.corpo ?? "medio"];
  // The head comes after the torso so that the neck covers the collar, and the arms come last so
  // that folded arms and held things lie before the chest.
  pernas(t, a);
  tronco(t, a, pele, l);
  cabeca(t, a, pele);
  bracos(t, a, pele, l);
}

function boneco(id: string, alt: number): Tela {
  const w = Math.round(alt * LARGURA);
  // The picture is 1.06 times the height, about 101 units, as a bun reaches 97.5 and has an edge
  // on top. Scale 1 gives 47 x 83 px, with the feet on the bottom edge.
  return sprCen(`figurante|${id}|${alt}`, w, Math.round(alt * 1.06), (g, c) =>
    pintaPessoa(id, { g, u: alt / UNIDADES, meio: Math.round(w / 2), chao: c.height }),
  );
}

/** A mood after the colon changes the face, not the person. */
const semHumor = (id: string): string => id.split(":")[0];

/** Somebody of the cast, always the same for one id, until a picture of their own is there. */
export function figurante(g: Contexto, id: string, x: number, baseY: number, escala: number): void {
  // The height is rounded before it goes into the key, so scales that differ by less than a pixel
  // share one picture.
  const c = boneco(semHumor(id), Math.round(ALTURA * escala));
  // `x` is the middle of the figure and `baseY` the first row below its soles.
  g.drawImage(c, Math.round(x - c.width / 2), baseY - c.height);
}

/** Side of a portrait, px, and what it shows: head and shoulders, in units of the figure. */
const RETRATO = 52;
const RETRATO_U = 2;
/**
 * The ground lies this many units below the portrait's lower edge: 52 + 73 * 2 = 198 px. The
 * picture thus shows units 73 to 99, and legs and hips fall outside it.
 */
const RETRATO_DO_CHAO = 73;
const FUNDO_DO_RETRATO = "#38324f";

const retratos = new Map<string, string>();

function pintaRetrato(id: string): string {
  const [c, g] = canvasDe(RETRATO, RETRATO);
  g.fillStyle = FUNDO_DO_RETRATO;
  g.fillRect(0, 0, RETRATO, RETRATO);
  pintaPessoa(id, { g, u: RETRATO_U, meio: RETRATO / 2, chao: RETRATO + RETRATO_DO_CHAO * RETRATO_U });
  const endereco = c.toDataURL();
  // The canvas may be given back only after its pixels have been read into the address.
  liberaCanvas(c);
  return endereco;
}

/** Address of the same person's portrait. */
export function retratoDoFigurante(id: string): string {
  const quem = semHumor(id);
  const pronto = retratos.get(quem);
  if (pronto) return pronto;
  const { v: endereco, inteiro } = fazComTelas(() => pintaRetrato(quem));
  // A portrait not reported as whole is returned but not kept, so the next call paints it again.
  if (inteiro) retratos.set(quem, endereco);
  return endereco;
}
