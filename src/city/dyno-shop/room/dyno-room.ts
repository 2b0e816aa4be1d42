/*
 * Puts the dyno room together: a background painted in steps, and over it the moving parts of each
 * frame. The background's generator passes one scene and its random source through the pieces, and
 * it can be run in one go or handed to the hub's cache. The frame function fetches that
 * background, then layers the plate, shadow, rollers or chocks, straps and car on it. Background
 * pieces use stage coordinates, while the car is placed in screen coordinates.
 */
import { dinoOleo, dinoQuebraAr, dinoQuebraChao, TELAO } from "../../../dyno";
import { arteDe, drawCar } from "../../../art";
import { CARS, wheelSet } from "../../../catalogue";
import { type Build, ganchos, S } from "../../../core";
import type { Contexto, Tela } from "../../../platform";
import { VW, oxC } from "../../../shell";
import { climaDoDia } from "../../../sim";
import {
  cacheHub,
  comecaFundo,
  curva,
  elipse,
  FUNDO_ACIMA,
  FUNDO_ALTURA,
  type FundoDoHub,
  type Pintura,
  pintaTudo,
  poster,
} from "../../art";
import { foraDoPalco } from "./beyond";
import { bancadaDino, controlePendente, faceDoTelao, telaoDaSala } from "./big-screen";
import { faixaXadrez, luzDaSala, pisoDaSala, raloEMangueira } from "./floor";
import { rolosDoDino } from "./rollers";
import { luzesDoTeto, telhadoGalpao } from "./roof";
import { cenaDaSala, MEIO_DO_CARRO } from "./room-scene";
import { calcos, cinta } from "./tie-downs";
import { carretelDeMangueira, extintorParede, lema, placaDoEixo, proibidoFumar, quadroDaMarca } from "./wall-things";
import { paredesDaSala } from "./walls";
import { basculanteGalpao } from "./window";

/**
 * The order is both depth and randomness: later pieces cover earlier ones, and those that draw
 * from `cena.R` share one sequence, so moving one changes the look of the others.
 */
function* pecasDaSala(g: Contexto, noite: boolean): Generator<void> {
  const cena = cenaDaSala(g, noite);
  yield* paredesDaSala(cena);
  yield;
  telhadoGalpao(g, VW, oxC(), noite);
  luzesDoTeto(g);
  yield;
  quadroDaMarca(cena);
  yield;
  basculanteGalpao(g, 212, -6, 156, 52, noite);
  yield;
  poster(g, 212, 60, 41, 48, "#c8201a", "ARRANCADA", "201 M", cena.R);
  poster(g, 257, 62, 43, 46, "#1f60c8", "TURBO", "PEDRA ALTA", cena.R);
  extintorParede(g, 306, 74);
  proibidoFumar(g);
  lema(g);
  carretelDeMangueira(g);
  yield;
  bancadaDino(g, TELAO.x + 84, TELAO.w - 80);
  telaoDaSala(g);
  controlePendente(g, curva([454, 138], [450, 150], [456, 154]));
  foraDoPalco(g);
  yield;
  yield* pisoDaSala(cena);
  faixaXadrez(cena);
  raloEMangueira(cena);
  yield;
  luzDaSala(cena);
  yield;
  // The light doesn't wash out the screen.
  faceDoTelao(g);
}

const pinturaDaSala = (noite: boolean): Pintura => comecaFundo(FUNDO_ALTURA, FUNDO_ACIMA, (g) => pecasDaSala(g, noite));

/** The dyno room without its car, as wide as the screen. */
export const fundoOficinaHub = (noite = false): Tela => pintaTudo(pinturaDaSala(noite));

/**
 * The second entry changes with the screen's width and with day or night, the two things that this
 * picture is made for: a width of 640 at night gives "640n".
 */
export const fundoDaSala = (noite: boolean): FundoDoHub => [
  "oficina",
  VW + (noite ? "n" : "d"),
  () => pinturaDaSala(noite),
];

/** The cars' wheels stand on this line. */
const CHAO = 266;

/** One frame of the room with a car on its rollers, in a context that is already at the stage's height. */
export function drawDynoRoom(g: Contexto, carro: { id: string; b: Build } | null, giro: number): void {
  const noite = !!S && climaDoDia(S.dia).noite;
  const fundo = cacheHub(...fundoDaSala(noite));
  // Without a background the whole frame is skipped, the car included.
  if (!fundo) return;
  g.drawImage(fundo, 0, -FUNDO_ACIMA, VW, FUNDO_ALTURA);
  if (!carro) return;
  const { id, b } = carro;
  const dianteiro = CARS[id]?.kind === "fwd";
  g.save();
  // Only the plate needs the stage's offset; everything after the restore counts x from the
  // screen's left edge.
  g.translate(oxC(), 0);
  placaDoEixo(g, dianteiro);
  g.restore();
  const w = arteDe(id, b)?.size[0];
  if (w === undefined) return;
  // The middle is rounded before half the car's width is taken off, and the result again, so the
  // car stands on a whole pixel: a middle of 300 and a width of 181 give 209.5, then 210.
  const x0 = Math.round(Math.round(MEIO_DO_CARRO * VW) - w / 2);
  elipse(g, "rgba(0,0,0,.5)", x0 + w / 2, CHAO + 1, w / 2, 5);
  const rodas = wheelSet(id, b);
  // The leftmost wheel counts as the rear one, so the car faces right. With no wheels this is
  // Infinity, and the loops below do nothing.
  const traseira = Math.min(...rodas.map((r) => r.cx));
  for (const { cx, r, driven } of rodas) {
    if (driven) rolosDoDino(g, x0 + cx, giro);
    else calcos(g, x0 + cx, r);
  }
  // The straps get their own pass so that they lie over all rollers and chocks, yet still under
  // the car.
  for (const { cx, r } of rodas) cinta(g, x0 + cx, r, cx === traseira ? -1 : 1);
  dinoQuebraChao(g);
  // With no live reading the speed counts as 0, and the car neither shakes nor tilts. Under power
  // the tilt changes sign with front-wheel drive.
  const puxa = (ganchos.dinoVivo?.().rpm ?? 0) > 0;
  drawCar(g, id, b, x0, CHAO, {
    rolo: true,
    wheelAng: giro,
    frontAng: 0,
    vib: puxa ? 1 : 0,
    pitch: puxa ? (dianteiro ? -0.06 : 0.08) : 0,
    oleo: dinoOleo(),
  });
  dinoQuebraAr(g);
}
