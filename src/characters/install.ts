/*
 * Fills the shared `ganchos` object with what this folder offers, so that other rooms can call it
 * without importing it. Nothing is offered until `instalaPersonagens` has run; it sets up the cast
 * first and then assigns the hooks.
 */
import { ganchos } from "../core";
import { ELENCO, idPersonagem, instalaElenco } from "./cast/cast";
import { hexDe, rgbDe } from "./colours/colour";
import { completa, rampa } from "./colours/ramps";
import { editorVisual } from "./editor/look-editor";
import { renderVisualPiloto } from "./editor/look-window";
import { normaliza, PADRAO, unificaTratamento } from "./look/look";
import { OPCOES } from "./look/options";
import {
  CABELOS,
  CORES,
  CORES_CALCA,
  CORES_PROTETOR,
  CORES_SAPATO,
  NOMES_PELE,
  OLHOS,
  TONS_DE_PELE,
} from "./look/palettes";
import { sortear } from "./look/random-look";
import { renderiza } from "./pictures/draw-person";
import { arteAosPoucos, arteGerada, padraoJogador, url, urlEmPartes, visualDoPiloto } from "./pictures/pictures";

export function instalaPersonagens(): void {
  instalaElenco();
  ganchos.Personagens = {
    renderiza,
    url,
    urlEmPartes,
    normaliza,
    unificaTratamento,
    sortear,
    padraoJogador,
    OPCOES,
    PADRAO,
    ELENCO,
    PELES: TONS_DE_PELE.map(completa),
    NOMES_PELE,
    CABELOS,
    OLHOS,
    CORES,
    CORES_CALCA,
    CORES_SAPATO,
    CORES_PROTETOR,
    rampa,
    hexDe,
    rgbDe,
  };
  ganchos.idPersonagem = idPersonagem;
  ganchos.visualDoPiloto = visualDoPiloto;
  ganchos.editorVisual = editorVisual;
  ganchos.renderVisualPiloto = renderVisualPiloto;
  // The three picture hooks differ only in the view they ask for: "corpo", "lugar" or "retrato".
  ganchos.charImgGerada = (id) => arteGerada(id, "corpo");
  ganchos.charImgNoLugar = (id) => arteGerada(id, "lugar");
  // Compared with undefined, not tested for truth: a null answer also counts as settled, and the
  // caller need not ask again.
  ganchos.pessoaPintada = (id, vista) => arteAosPoucos(id, vista) !== undefined;
  ganchos.charRetGerada = (id) => arteGerada(id, "retrato");
}
