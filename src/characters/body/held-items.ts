/*
 * Paints the object a person holds, starting from the middle of the hand. desenhaItem looks the
 * item up in a table and hands the picture, materials, scale, hand position and side to one
 * drawing function. Offsets are nearly all multiples of E, and s mirrors the sideways ones. Later
 * shapes lie over earlier ones, and retouching needs the id that pinta returned for its piece, so
 * the order of the calls matters.
 */
import type { Materiais } from "../colours/materials";
import type { Visual } from "../look/look";
import type { Ponto } from "../raster/lines";
import { type Capsula, normalCaps } from "../raster/normals";
import { carimba, clareia, escurece, tomFixo } from "../raster/retouch";
import { pinta } from "../raster/shading";
import type { Quadro } from "../raster/tone-buffer";
import type { Esqueleto, Lado } from "./skeleton";

/** An item in a hand whose middle is at (x, y). */
interface Pega {
  Q: Quadro;
  M: Materiais;
  E: number;
  x: number;
  y: number;
  s: Lado;
}

function chave({ Q, M, E, x, y, s }: Pega): void {
  const [x0, y0] = [x + s * 0.3 * E, y - 3.4 * E];
  const [x1, y1] = [x + s * 2.4 * E, y + 13.5 * E];
  const cabo: Capsula = [x0, y0, 1.15 * E, x1, y1, 1.15 * E];
  // The jaw is cut out after the round head is added, or the head would fill it again. With E = 1
  // the head ends 4.2 below y1 and the cut near 4.6, so the jaw is open at the far end.
  const m = Q.m()
    .capsula(...cabo)
    .elipse(x1 + s * 0.2 * E, y1 + 1.6 * E, 2.6 * E, 2.6 * E)
    .elipse(x1 + s * 0.4 * E, y1 + 2.9 * E, 1.2 * E, 1.7 * E, false);
  const id = pinta(Q, m, { mat: M.metal, normal: normalCaps([cabo]), brilho: 0.9, contorno: 5 });
  clareia(Q, Q.m().linha(x0 - s * 0.4 * E, y0 + 3 * E, x1 - s * 0.6 * E, y1 - 2 * E), 1, [id]);
}

function prancheta({ Q, M, E, x: hx, y: hy, s }: Pega): void {
  const [w, h] = [10 * E, 13 * E];
  const [x, y] = [hx + s * 1.6 * E - w / 2, hy - 1.8 * E];
  const tabua = pinta(Q, Q.m().ret(x, y, w, h), { mat: M.madeira, perfil: "plano", relevo: 1, contorno: 5 });
  const folha = pinta(Q, Q.m().ret(x + E, y + 2 * E, w - 2 * E, h - 3 * E), {
    mat: M.papel,
    perfil: "plano",
    ny: -0.2,
    relevo: 1,
    contorno: 5,
    contornoSo: [tabua],
  });
  // The four lines lie 4.6, 6.6, 8.6 and 10.6 E below the top of the board, inside the sheet,
  // which spans 2 to 12 E. Odd rows stop 1.4 E earlier, giving a ragged right edge.
  for (let i = 0; i < 4; i++) {
    const yl = y + (4.6 + 2 * i) * E;
    escurece(Q, Q.m().linha(x + 2 * E, yl, x + w - (i % 2 ? 4 : 2.6) * E, yl), 2, [folha]);
  }
  const garra = Q.m().ret(x + w / 2 - 2 * E, y - 0.6 * E, 4 * E, 2.2 * E);
  pinta(Q, garra, { mat: M.metal, perfil: "plano", relevo: 2, contorno: 5 });
}

function bandeira({ Q, M, E, x, y, s }: Pega): void {
  const [x0, y0] = [x - s * 0.4 * E, y - 4.5 * E];
  const haste: Capsula = [x0, y0, 0.9 * E, x + s * 3.4 * E, y + 16 * E, 0.9 * E];
  pinta(Q, Q.m().capsula(...haste), { mat: M.metal, normal: normalCaps([haste]), contorno: 5 });
  const no = (fora: number, desce: number): Ponto => [x0 + s * fora * E, y0 + desce * E];
  const pano = Q.m().poli([no(1.2, 6.6), no(11.6, 7.4), no(12.6, 13), no(11.2, 17.6), no(3.4, 18.6)]);
  const id = pinta(Q, pano, { mat: M.branco, perfil: "plano", ny: -0.1, contorno: 5 });
  const lado = 2.6 * E;
  const escuro = (px: number, py: number): boolean => {
    // Rows sink 0.08 for each step away from the pole, close to the slope of the cloth's upper
    // edge (0.8 over 10.4). The 40 only shifts where the columns begin.
    const [coluna, linha] = [(px - x0 + 40) / lado, (py - y0 - 0.08 * s * (px - x0)) / lado];
    // Compared with 0 and not with 1, because the remainder of a negative odd sum is -1 in
    // JavaScript.
    return (Math.floor(coluna) + Math.floor(linha)) % 2 !== 0;
  };
  carimba(Q, pano.filtra(escuro), M.preto, undefined, [id]);
  escurece(Q, Q.m().curva([no(6, 7.4), no(7.4, 12), no(6.6, 18)]), 1, [id]);
}

function chaves({ Q, M, E, x, y, s }: Pega): void {
  const [x0, y0] = [x + s * 0.6 * E, y + 2.4 * E];
  const argola = Q.m()
    .elipse(x0, y0 + 1.2 * E, 1.7 * E, 1.7 * E)
    .elipse(x0, y0 + 1.2 * E, 0.7 * E, 0.7 * E, false);
  pinta(Q, argola, { mat: M.ouro, perfil: "plano", relevo: 1, contorno: 5 });
  pinta(Q, Q.m().ret(x0 - 0.6 * E, y0 + 2.8 * E, 1.4 * E, 4.4 * E), { mat: M.metal, brilho: 0.9, contorno: 5 });
  const controle = Q.m().elipse(x0 + s * 2.4 * E, y0 + 4.6 * E, 1.9 * E, 2.7 * E);
  const id = pinta(Q, controle, { mat: M.escuro, perfil: "esf", contorno: 5 });
  carimba(Q, Q.m().px([[x0 + s * 2.4 * E, y0 + 4 * E]]), M.vermelho, 1, [id]);
}

/**
 * The thumb goes on after the device so that it overlaps the outer edge. The radio's edge is 2 E
 * from the hand's middle, exactly where its thumb is centred; the phone's is at 1.7 E, with the
 * thumb at 1.8.
 */
function polegar({ Q, M, E, x, y, s }: Pega, fora: number): void {
  pinta(Q, Q.m().elipse(x + s * fora * E, y + 0.8 * E, 1.5 * E, 2 * E), { mat: M.pele, perfil: "esf", contorno: 5 });
}

function celular(p: Pega): void {
  const { Q, M, E, s } = p;
  const [w, h] = [4.6 * E, 7.6 * E];
  const [x, y] = [p.x - w / 2 - s * 0.6 * E, p.y - h + 1.6 * E];
  pinta(Q, Q.m().ret(x, y, w, h), { mat: M.escuro, perfil: "plano", relevo: 1, contorno: 5 });
  const tela = Q.m().ret(x + 1, y + 1, w - 2, h - 2.6 * E);
  pinta(Q, tela, { mat: M.tela, perfil: "plano", nx: -0.3, ny: -0.4, relevo: 1 });
  polegar(p, 1.8);
}

function radio(p: Pega): void {
  const { Q, M, E, s } = p;
  const [w, h] = [5.2 * E, 8.6 * E];
  const [x, y] = [p.x - w / 2 - s * 0.6 * E, p.y - h + 1.4 * E];
  // The antenna stands on the side away from the thumb. It reaches 0.4 E into the body, which is
  // painted afterwards and hides its foot.
  const antena = Q.m().ret(s > 0 ? x + 0.8 * E : x + w - 1.8 * E, y - 5 * E, E, 5.4 * E);
  pinta(Q, antena, { mat: M.escuro, perfil: "plano", relevo: 1, contorno: 5 });
  const id = pinta(Q, Q.m().ret(x, y, w, h), { mat: M.escuro, perfil: "plano", relevo: 1, contorno: 5 });
  for (let i = 0; i < 3; i++) {
    const yl = y + (3.4 + 1.5 * i) * E;
    tomFixo(Q, Q.m().linha(x + E, yl, x + w - 1.8 * E, yl), 1, [id]);
  }
  carimba(Q, Q.m().px([[x + w - 1.8 * E, y + 1.2 * E]]), M.verde, 1, [id]);
  polegar(p, 2);
}

/**
 * The key type leaves out only "nenhum", so a new item in Visual fails to compile until it has a
 * drawing function here.
 */
const DESENHA: Readonly<Record<Exclude<Visual["mao"], "nenhum">, (p: Pega) => void>> = {
  chave,
  prancheta,
  celular,
  radio,
  bandeira,
  chaves,
};

export function desenhaItem(
  Q: Quadro,
  { E }: Esqueleto,
  M: Materiais,
  item: Visual["mao"],
  [x, y]: Ponto,
  s: Lado,
): void {
  if (item !== "nenhum") DESENHA[item]({ Q, M, E, x, y, s });
}
