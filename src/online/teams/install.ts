import { ganchos } from "../../core";
import { aoTrocarConta, passosDoTique } from "../tick";
import { ABAS } from "../window/tabs";
import { carregar, esqueceMinha } from "./own-team";
import { esqueceRanking } from "./ranking";
import { comSigla, guarda, tagDe } from "./tags";
import { fechaSeOcioso } from "./team-channel";
import { esqueceForm, vistaEquipe } from "./team-tab";
import { VISTA } from "./view-state";

export function instalaEquipes(): void {
  ganchos.Equipes = { tagDe, comSigla, guarda };
  ABAS.equipe = { rotulo: () => "Equipe", desenha: vistaEquipe };
  aoTrocarConta.push(() => {
    esqueceMinha();
    esqueceRanking();
    esqueceForm();
    VISTA.vendo = null;
  });
  passosDoTique.equipe = ({ agora, entrou, ab }) => {
    fechaSeOcioso(agora);
    if (entrou && ab) void carregar();
  };
}
