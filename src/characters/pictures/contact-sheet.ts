import { canvasDe, OPACA, type Tela } from "../../platform";
import { ELENCO } from "../cast/cast";
import type { VisualPersonagem } from "../hooks";
import { OPCOES } from "../look/options";
import { renderiza, type Vista } from "./draw-person";

// People side by side, to be looked at while drawing them. Only development builds carry it.

const FUNDO = "#4a4a5e";
const MARGEM = 4;

function folha(visuais: readonly VisualPersonagem[], vista: Vista, colunas: number, escala: number): Tela {
  const fotos = visuais.map((v) => renderiza(v, vista, v.numeroPeito));
  const [w, h] = [fotos[0].width * escala + MARGEM, fotos[0].height * escala + MARGEM];
  const [tela, g] = canvasDe(colunas * w, Math.ceil(fotos.length / colunas) * h, OPACA);
  g.fillStyle = FUNDO;
  g.fillRect(0, 0, tela.width, tela.height);
  for (const [i, foto] of fotos.entries())
    g.drawImage(foto, (i % colunas) * w, Math.floor(i / colunas) * h, w - MARGEM, h - MARGEM);
  return tela;
}

const elenco = (): VisualPersonagem[] =>
  Object.entries(ELENCO)
    .filter(([id]) => id !== "dona_cida")
    .map(([, v]) => v);

/** Everybody with a name. */
export const folhaDePessoas = (vista: Vista = "corpo"): Tela =>
  vista === "corpo" ? folha(elenco(), vista, 13, 2) : folha(elenco(), vista, 10, 3);

/** Every choice of one kind, for a man and for a woman. */
export function folhaDeOpcoes(campo: keyof typeof OPCOES, vista: Vista = "corpo"): Tela {
  const opcoes = OPCOES[campo].map(([id]) => ({ [campo]: id }));
  const deles = opcoes.map((v) => ({ corRoupa: "#2f6ad0", ...v }));
  const delas = opcoes.map((v) => ({ tracos: "fem", cabelo: "rabo", pele: 5, corRoupa: "#2aa0a8", ...v }));
  return folha([...deles, ...delas], vista, opcoes.length, 2);
}
