/*
 * Builds the front of the dyno shop and draws it frame by frame. The still background is painted
 * piece by piece by a generator, for day or night, and kept by cacheHub. A frame lays that picture
 * down, holds the curtain shut until background, owner and car are ready, and then adds what moves
 * or changes: the meters, the owner and the car.
 */
import { arteDe, buildPintado, drawCar } from "../../../art";
import type { Contexto, Tela } from "../../../platform";
import { S } from "../../../core";
import { VW, ESC_PESSOA, OY_LOCAL, oxC } from "../../../shell";
import { climaDoDia } from "../../../sim";
import {
  atrasDaCortina,
  brilhoEm,
  cacheHub,
  comecaFundo,
  cortina,
  elipse,
  FACH,
  FUNDO_ACIMA,
  FUNDO_ALTURA,
  type FundoDoHub,
  fundoEmObra,
  type Pintura,
  pintaTudo,
  pxR,
  rngCena,
} from "../../art";
import { carroOficina } from "../../bench-car";
import { ruaGaragem } from "../../garage/street";
import { drawChar, pessoaPintada } from "../../person";
import { LAMPADAS } from "../../person-light";
import { letreiro, luzDaFachada, noiteNaFachada } from "./facade-light";
import { areaIluminada } from "./lit-front";
import { boxAberto, placaDoBox } from "./open-bay";
import { calcadaDaOficina } from "./pavement";
import { pilarDaGrade, portaoGrade } from "./railing-gate";
import { pedrasFachada } from "./stone-wall";
import { janelasDoSobrado, luminarias, sobrado, viga, vizinho } from "./upper-floor";

/**
 * At a yield the painting may pause, so the clip is undone before the first one. R is shared by
 * house, stones and pavement in this order: one more draw from it changes everything random that
 * follows.
 */
function* pecasDaFachada(g: Contexto, noite: boolean): Generator<void> {
  const xe = -oxC() - 2;
  const xr = 640 + oxC() + 2;
  const { x0, x1 } = FACH;
  const R = rngCena(1990);
  g.save();
  g.beginPath();
  g.rect(x1, -80, xr - x1, 280);
  g.clip();
  // The street has a generator of its own, so its draws leave those of the shop alone.
  ruaGaragem(g, 518, xr, noite, rngCena(1991));
  g.restore();
  yield;
  yield* vizinho(g, xe, R);
  yield;
  yield* sobrado(g, xe, noite, R);
  yield;
  letreiro(g);
  yield;
  janelasDoSobrado(g);
  luminarias(g);
  viga(g);
  yield* pedrasFachada(g, x0, 88, x1 - x0, 112, R);
  boxAberto(g, noite);
  placaDoBox(g);
  yield;
  yield* areaIluminada(g);
  yield* calcadaDaOficina(g, xe, xr, R);
  yield;
  // Night darkens what is already on the canvas, so it comes after the front and before the light
  // on the pavement and the gate, which are given `noite` themselves.
  if (noite) noiteNaFachada(g, xe, xr);
  luzDaFachada(g, xe, xr, noite);
  yield;
  pilarDaGrade(g, noite);
  portaoGrade(g, 566, xr + 8, 136, 268, noite);
}

const pinturaDaFachada = (noite: boolean): Pintura =>
  comecaFundo(FUNDO_ALTURA, FUNDO_ACIMA, (g) => pecasDaFachada(g, noite));

/** The front of the dyno shop, as wide as the screen. */
export const fundoFachadaOficina = (noite = false): Tela => pintaTudo(pinturaDaFachada(noite));

/**
 * Name, key and painter for cacheHub. The key holds width and time of day, such as "700n", so a
 * picture for another screen or hour isn't taken for this one. The name must match the one the
 * curtain asks about.
 */
export const fundoDaFachada = (noite: boolean): FundoDoHub => [
  "fachada",
  VW + (noite ? "n" : "d"),
  () => pinturaDaFachada(noite),
];

const CHAO = 268;

/** Level meters on the computer's screen, a step every half second. */
function medidores(g: Contexto, t: number): void {
  // Bars are 2 to 10.4 high and stand on 169. At 1500 ms bar 2 has (10 + 3) % 7 = 6, the highest.
  for (let i = 0; i < 7; i++) {
    const h = 2 + 1.4 * ((5 * i + Math.floor(t / 500)) % 7);
    pxR(g, 452 + 4 * i, 169 - h, 2.5, h, i < 5 ? "#39ff14" : "#ff8c00");
  }
}

/** One frame of the shop's front: its owner waits beside the car that is next. */
export function desenhaFachadaOficina(g: Contexto, ox: number): void {
  const { noite } = climaDoDia(S.dia);
  g.save();
  g.translate(0, OY_LOCAL);
  const fundo = cacheHub(...fundoDaFachada(noite));
  if (fundo) g.drawImage(fundo, 0, -FUNDO_ACIMA, VW, FUNDO_ALTURA);
  // Its people and cars are painted while the curtain is still shut.
  const { id, b } = carroOficina();
  const visto = buildPintado(g, id, b);
  const falta = !pessoaPintada("tedim") || !visto;
  // A missing person or car counts only while the curtain is shut; one that goes missing later
  // doesn't close it again.
  cortina(g, "fachada", fundoEmObra("fachada") || (falta && atrasDaCortina()));
  if (atrasDaCortina()) {
    g.restore();
    return;
  }
  // Owner and screen have places in the 640 wide scene and need the shift; the background and the
  // car are placed by VW and do without.
  g.translate(ox, 0);
  medidores(g, performance.now());
  if (noite) brilhoEm(g, 466, 161, "#39ff14", 18, 0.25);
  drawChar(g, "tedim", ...FACH.tedim, ESC_PESSOA, noite ? LAMPADAS.oficina : null);
  g.translate(-ox, 0);
  const w = arteDe(id, b)?.size[0];
  if (w !== undefined && visto) {
    elipse(g, "rgba(8,8,10,.45)", VW / 2, CHAO - 1, 0.46 * w, 6);
    drawCar(g, id, visto, Math.round((VW - w) / 2), CHAO);
  }
  g.restore();
}
