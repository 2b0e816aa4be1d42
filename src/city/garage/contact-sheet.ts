import { canvasDe, OPACA, type Tela } from "../../platform";
import { poeVW, VW } from "../../shell";
import { FUNDO_ALTURA } from "../art";
import { fundoGaragem } from "./background";

// Every garage on one sheet, to be looked at while drawing them. Only development builds carry it.

const NIVEIS = [1, 2, 3, 4, 5, 6, 7];
const MAIS_LARGA = 980;

/** All levels by day and at night, on the widest screen. */
export function folhaDeGaragens(): Tela {
  const [folha, g] = canvasDe(2 * MAIS_LARGA, NIVEIS.length * FUNDO_ALTURA, OPACA);
  const largura = VW;
  poeVW(MAIS_LARGA);
  g.imageSmoothingEnabled = true;
  for (const [i, nivel] of NIVEIS.entries()) {
    for (const noite of [false, true]) {
      const x = noite ? MAIS_LARGA : 0;
      g.drawImage(fundoGaragem(nivel, 71, noite), x, i * FUNDO_ALTURA, MAIS_LARGA, FUNDO_ALTURA);
    }
  }
  poeVW(largura);
  return folha;
}
