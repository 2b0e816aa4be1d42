import { aposentadoCarros, novidadesHistoria } from "../../save";
import { ganchos } from "../../core";
import { audioInit, estaLivre, irModo, janela, modalSemPedido, modo, poeJanela } from "../../shell";

const ANTES_DO_DIREITO = 900;
const ANTES_DO_PREMIO = 1200;
/** A hint on the screen goes first; the prize asks again after so many ms. */
const OUTRA_VEZ = 800;

/** Offers today's prize to a player who just stands in the hub. */
function ofereceOPremio(): void {
  if (modo !== "hub" || janela !== null || !ganchos.loginLiberado?.()) return;
  if (ganchos.dicaNaTela?.() || !estaLivre()) setTimeout(ofereceOPremio, OUTRA_VEZ);
  else ganchos.modalLogin?.(modalSemPedido);
}

/** From the title, the end of the opening or a loaded code into the game. */
export function entrarJogo(): void {
  audioInit();
  ganchos.Nuvem?.abriu?.();
  if (ganchos.retomarAbertura?.()) return;
  novidadesHistoria();
  aposentadoCarros();
  if (ganchos.Direitos) setTimeout(() => ganchos.Direitos?.sincronizar?.(), ANTES_DO_DIREITO);
  if (ganchos.fila?.length && ganchos.tocarFila) {
    ganchos.tocarFila(() => irModo("hub"));
    return;
  }
  poeJanela(null);
  irModo("hub");
  if (!navigator.webdriver) setTimeout(ofereceOPremio, ANTES_DO_PREMIO);
}
