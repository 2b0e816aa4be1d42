import { ganchos } from "../../core";
import { juntaBloco } from "../assembly/add-block";
import { novidadesHistoria } from "../../save";
import { RIVAL_BLACK } from "./boss";
import { premioBlackAtrasado } from "./boss-prize";
import { instalaRevancheBlack } from "./boss-rematch";
import { comecarAbertura, retomarAbertura, semHubNaAbertura } from "./opening";
import { CENAS_ABERTURA } from "./opening-scenes";
import { corridaDaAbertura } from "./key-race";

/** That night's races reach no ranking. */
function foraDoRanking(): void {
  const online = ganchos.Online;
  const recorde = online?.recorde;
  if (!online || !recorde) return;
  online.recorde = (...args) => {
    if (!corridaDaAbertura()) recorde(...args);
  };
}

/** The night before the story, and the man who comes back after it. Last of the story: it adds to what stands there. */
export function instalaAbertura(): void {
  juntaBloco({ rivais: { black: RIVAL_BLACK }, cenas: CENAS_ABERTURA });
  instalaRevancheBlack();
  novidadesHistoria.estende("abertura", (antes) => () => {
    antes();
    premioBlackAtrasado();
  });
  foraDoRanking();
  Object.assign(ganchos, { comecarAbertura, retomarAbertura, semHubNaAbertura } satisfies Partial<typeof ganchos>);
}
