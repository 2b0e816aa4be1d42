import { ganchos } from "../core";
import { ELENCO, idPersonagem, instalaElenco } from "./cast/cast";
import { completa } from "./colours/ramps";
import { editorVisual } from "./editor/look-editor";
import { renderVisualPiloto } from "./editor/look-window";
import { normaliza } from "./look/look";
import { CABELOS, TONS_DE_PELE } from "./look/palettes";
import { sortear } from "./look/random-look";
import { arteAosPoucos, arteGerada, padraoJogador, url, urlEmPartes, visualDoPiloto } from "./pictures/pictures";

export function instalaPersonagens(): void {
  instalaElenco();
  ganchos.Personagens = {
    normaliza,
    padraoJogador,
    url,
    urlEmPartes,
    sortear,
    ELENCO,
    PELES: TONS_DE_PELE.map(completa),
    CABELOS,
  };
  ganchos.idPersonagem = idPersonagem;
  ganchos.visualDoPiloto = visualDoPiloto;
  ganchos.editorVisual = editorVisual;
  ganchos.renderVisualPiloto = renderVisualPiloto;
  ganchos.charImgGerada = (id) => arteGerada(id, "corpo");
  ganchos.charImgNoLugar = (id) => arteGerada(id, "lugar");
  ganchos.pessoaPintada = (id, vista) => arteAosPoucos(id, vista) !== undefined;
  ganchos.charRetGerada = (id) => arteGerada(id, "retrato");
}
