import type { Contexto, Tela } from "../../platform";
import { VW, hCen, oxC } from "../../shell";
import { cacheHub, comecaFundo, elipse, type FundoDoHub, type Pintura, pintaTudo, pxR, sprHD } from "../art";
import { cachorro } from "./dog";
import { cerca } from "./fence";
import { brilhosDoPatio, refletor } from "./floodlight";
import { terra } from "./ground";
import { cenaDoDesmanche } from "./light";
import { pilhaDaEsquerda, pilhaDePneus, pilhaDoMeio } from "./piles";
import { monteDeSucata } from "./scrap-heap";
import { barraco } from "./shack";
import { letreiroDoTelhado } from "./signboard";

/** Height of the picture, and how much of it lies above the stage. */
const ALTURA = 420;
const ACIMA = 60;

function* pecasDoDesmanche(g: Contexto): Generator<void> {
  const cena = cenaDoDesmanche(g);
  yield* cerca(cena);
  yield* terra(cena, -oxC(), VW);
  for (const pinta of [
    refletor,
    pilhaDaEsquerda,
    pilhaDePneus,
    pilhaDoMeio,
    monteDeSucata,
    barraco,
    letreiroDoTelhado,
    cachorro,
  ]) {
    pinta(cena);
    yield;
  }
  brilhosDoPatio(g);
}

const pinturaDoDesmanche = (): Pintura => comecaFundo(ALTURA, ACIMA, pecasDoDesmanche);

/** The scrapyard by night, as wide as the screen; the sky shows over its fence. */
export const fundoDesmancheHub = (): Tela => pintaTudo(pinturaDoDesmanche());

export const fundoDoDesmanche = (): FundoDoHub => ["desmanche", String(VW), pinturaDoDesmanche];

export const arteDesmanche = (): Tela | null => cacheHub(...fundoDoDesmanche());

/** The dark where the lamp's light was: 0.22 in the middle, its edges soft. */
const semLuz = (): Tela =>
  sprHD("lâmpada apagada", 140, 150, (g) => {
    for (let i = 0; i < 6; i++) elipse(g, "rgba(8,6,14,.04)", 70, 75, 70 - 6 * i, 75 - 6 * i);
  });

/** The shack's lamp fails now and then, and the dog wags its tail. */
export function vivoDesmancheHub(g: Contexto, ox: number): void {
  const t = performance.now() / 1000;
  if (hCen(Math.floor(8 * t)) < 0.18 && Math.floor(t / 3) % 2 === 0) {
    pxR(g, ox + 537, 113, 6, 5, "#3a2a20");
    g.drawImage(semLuz(), ox + 470, 114, 140, 150);
  }
  const sobe = 2 * (Math.floor(3 * t) % 2);
  pxR(g, ox + 355, 244 - sobe, 6, 2, "#0a0a0e");
  pxR(g, ox + 356, 244.5 - sobe, 5, 1, "#9a6430");
}
