import { ganchos } from "../../core";
import { el } from "../../platform";
import { refresh } from "../../shell";
import { ESTADO, ligado, ouvir } from "../account/cloud-state";
import { ninguemMudo, silenciados } from "../chat/muted";
import { instalaPresencaNoChat } from "../desktop/rich-presence";
import { iniciar } from "./account";
import { painel } from "./account-box";
import { enquantoChega, poeBusca } from "./arrival";
import { instalaPortaDoClube } from "./club";
import { instalaPortaDaJanela } from "./online-window";

/**
 * The doors to the rooms in which players meet. Those are a script of their own, which `busca` brings when a door is
 * opened or somebody has an account; then they put themselves in the place of most of what stands here. Without a server
 * the game is whole, and speaks of no other players.
 */
export function instalaPortas(busca: () => Promise<void>): void {
  poeBusca(busca);
  if (typeof document !== "undefined") instalaPresencaNoChat();
  instalaPortaDoClube();
  if (!ligado()) return;
  instalaPortaDaJanela();
  ganchos.Nuvem = {
    get usuario() {
      return ESTADO.usuario;
    },
    get sb() {
      return ESTADO.cliente;
    },
    iniciar,
    ligado,
    ouvir,
    painel,
  };
  ganchos.CampOnline = { vista: () => el("div", { class: "pilha" }, enquantoChega(refresh)), trofeus: () => null };
  ganchos.Chat = { silenciados, desfazerSilencio: ninguemMudo };
}
