import type { Contexto, Tela } from "../../platform";
import { VW, hCen, oxC } from "../../shell";
import {
  brilhoEm,
  cacheHub,
  comecaFundo,
  type FundoDoHub,
  type Pintura,
  pintaTudo,
  POSTO_ILHAS,
  POSTO_LAMPADAS,
  pxR,
} from "../art";
import { muroDoPosto } from "./back-wall";
import { borracharia, esquinaDoPosto } from "./beyond";
import { arIluminado, coberturaDoPosto, FORRO, pilaresDoPosto, TUBOS } from "./canopy";
import { patioDoPosto, ruaDoPosto } from "./ground";
import { ilhasDoPosto } from "./pump-islands";
import { cenaDoPosto } from "./scene";
import { calibrador, placaDaAvenida, totemDePrecos } from "./signs";
import { lojaDoPosto } from "./store";

/** Height of the picture, and how much of it lies above the stage. */
const ALTURA = 420;
const ACIMA = 60;

/** Everything that shines, once the rest is painted. */
function brilhos(g: Contexto): void {
  for (const x of POSTO_LAMPADAS) brilhoEm(g, x + 11, 84, "#e8f0ff", 26, 0.55);
  brilhoEm(g, 256, 66, "#f8ffd0", 60, 0.3);
  brilhoEm(g, 617, 18, "#60e080", 34, 0.55);
  for (const i of [0, 1, 2]) brilhoEm(g, 623, 47 + 19 * i, "#ff9a2a", 10, 0.5);
  brilhoEm(g, 545, 160, "#ffe8b0", 56, 0.45);
  brilhoEm(g, 495, 139, "#ff5a4a", 12, 0.5);
  for (const [, , bombas] of POSTO_ILHAS) for (const x of bombas) brilhoEm(g, x + 9, 163, "#3ae07a", 10, 0.45);
}

function* pecasDoPosto(g: Contexto): Generator<void> {
  const cena = cenaDoPosto(g, VW, oxC());
  muroDoPosto(cena);
  yield;
  yield* patioDoPosto(cena);
  yield;
  yield* ruaDoPosto(cena);
  for (const pinta of [
    placaDaAvenida,
    arIluminado,
    pilaresDoPosto,
    ilhasDoPosto,
    coberturaDoPosto,
    lojaDoPosto,
    calibrador,
    totemDePrecos,
    borracharia,
    esquinaDoPosto,
  ]) {
    pinta(cena);
    yield;
  }
  brilhos(g);
}

const pinturaDoPosto = (): Pintura => comecaFundo(ALTURA, ACIMA, pecasDoPosto);

/** The fuel station by night, as wide as the screen. */
export const fundoPostoHub = (): Tela => pintaTudo(pinturaDoPosto());

export const fundoDoPosto = (): FundoDoHub => ["posto", String(VW), pinturaDoPosto];

export const artePosto = (): Tela | null => cacheHub(...fundoDoPosto());

/** One lamp of the canopy fails now and then: four seconds of flicker, eight of peace. */
export function piscaLampadaPosto(g: Contexto, ox: number): void {
  const t = performance.now() / 1000;
  if (hCen(Math.floor(9 * t)) > 0.25 || Math.floor(t / 4) % 3 !== 0) return;
  const x = ox + POSTO_LAMPADAS[3];
  for (const [dx, y, w, h] of TUBOS) pxR(g, x + dx, y, w, h, FORRO);
  pxR(g, x - 6, 90, 34, 30, "rgba(10,14,30,.18)");
}
