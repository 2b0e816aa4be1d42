import { canvasDe, OPACA, type Tela } from "../core";
import { APARENCIAS } from "./cast-looks";
import { figurante } from "./stand-in";

// The whole cast on one sheet, to be looked at while drawing it. Only development builds carry it.

const COLUNAS = 12;
const [LARGURA, ALTURA] = [90, 180];

/** Everybody as they stand in a scene, and one whom nobody knows. */
export function folhaDePessoas(): Tela {
  const ids = [...APARENCIAS.keys(), "desconhecida"];
  const [folha, g] = canvasDe(COLUNAS * LARGURA, Math.ceil(ids.length / COLUNAS) * ALTURA, OPACA);
  g.fillStyle = "#4a4a5e";
  g.fillRect(0, 0, folha.width, folha.height);
  for (const [i, id] of ids.entries()) {
    figurante(g, id, ((i % COLUNAS) + 0.5) * LARGURA, (Math.floor(i / COLUNAS) + 1) * ALTURA - 8, 2);
  }
  return folha;
}
