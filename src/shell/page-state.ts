import { ganchos } from "../core";
import { canvasMpx } from "../platform";
import { VERSAO } from "../core/config";
import { IMG } from "./pixel";
import { janela, modo } from "./screens";

/** What the error report says about where the game was. */
function telaDoJogo(): string {
  const lugar = modo === "hub" ? ganchos.local?.() : undefined;
  return [modo, lugar, janela].filter(Boolean).join(" / ");
}

function imagens(): { pedidas: number; prontas: number } {
  const todas = [...IMG.values()];
  return { pedidas: todas.length, prontas: todas.filter((i) => i.complete).length };
}

/** The error reporter and the splash run ahead of the modules and read the game's state here. */
export const instalaEstadoNaPagina = (): void => {
  window.rqJogo = { versao: VERSAO, aberto: false, tela: telaDoJogo, canvasMpx, imagens };
};

/** The title was reached. */
export const marcaAberto = (): void => {
  if (window.rqJogo) window.rqJogo.aberto = true;
  performance.mark("titulo");
};
