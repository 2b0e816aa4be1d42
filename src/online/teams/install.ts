/*
 * Hooks the teams into the rest of the game: the shared hooks, the window's tab, the account
 * change and the regular tick.
 */
import { ganchos } from "../../core";
import { aoTrocarConta, passosDoTique } from "../tick";
import { ABAS } from "../window/tabs";
import { carregar, esqueceMinha } from "./own-team";
import { carregaRanking, esqueceRanking, precisaCarregar, RKE } from "./ranking";
import { comSigla, guarda, tagDe } from "./tags";
import { fechaSeOcioso } from "./team-channel";
import { esqueceForm, vistaEquipe } from "./team-tab";
import { VISTA } from "./view-state";

export function instalaEquipes(): void {
  ganchos.Equipes = { tagDe, comSigla, guarda };
  ABAS.equipe = { rotulo: () => "Equipe", desenha: vistaEquipe };
  // The opened team page goes too, and a request still under way for it then finds its object
  // replaced.
  aoTrocarConta.push(() => {
    esqueceMinha();
    esqueceRanking();
    esqueceForm();
    VISTA.vendo = null;
  });
  passosDoTique.equipe = ({ agora, entrou, ab, aba }) => {
    // Stands before the return below, so closing an idle channel depends on neither `entrou` nor
    // `ab`.
    fechaSeOcioso(agora);
    if (!entrou || !ab) return;
    // Called at each step; `carregar` itself spaces out the reads.
    void carregar();
    // The list that failed comes by itself.
    if (aba === "equipe" && VISTA.aba === "ranking" && RKE.insiste.falhou && precisaCarregar()) void carregaRanking();
  };
}
