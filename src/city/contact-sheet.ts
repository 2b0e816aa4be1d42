import { canvasDe, OPACA, type Tela } from "../platform";
import { poeVW, VW } from "../shell";
import { FUNDO_ALTURA } from "./art";
import { fundoClubeHub, PORTAS_DO_CLUBE } from "./club";
import { fundoFachadaOficina, fundoOficinaHub } from "./dyno-shop";
import { fundoGaragem } from "./garage";
import { desenhaMapaFixo } from "./map";
import { fundoDesmancheHub } from "./scrapyard";
import { fundoPostoHub } from "./station";

// The places side by side, to see that they belong to one town. Only development builds carry it.

const LUGARES_PINTADOS: readonly (() => Tela)[] = [
  () => fundoGaragem(3),
  () => fundoGaragem(3, 71, true),
  () => fundoFachadaOficina(),
  () => fundoFachadaOficina(true),
  () => fundoOficinaHub(),
  () => fundoOficinaHub(true),
  fundoPostoHub,
  fundoDesmancheHub,
  () => fundoClubeHub(true, PORTAS_DO_CLUBE),
  () => desenhaMapaFixo(VW),
];

/** Every place's background on a screen W wide, two in a row. */
export function folhaDeLugares(W = 980): Tela {
  const [folha, g] = canvasDe(2 * W, Math.ceil(LUGARES_PINTADOS.length / 2) * FUNDO_ALTURA, OPACA);
  const largura = VW;
  poeVW(W);
  g.imageSmoothingEnabled = true;
  for (const [i, pinta] of LUGARES_PINTADOS.entries()) {
    const c = pinta();
    g.drawImage(c, (i % 2) * W, Math.floor(i / 2) * FUNDO_ALTURA, W, (c.height * W) / c.width);
  }
  poeVW(largura);
  return folha;
}
