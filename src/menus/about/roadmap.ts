/**
 * One row of the plan shown in the credits' last tab: fase is the small muted line, tit the bold
 * one and txt the paragraph. The rows form a numbered list in array order, so moving one changes
 * the plan the player reads. Text is printed as written, without txtCarros, so car placeholders
 * would show up raw here.
 */
export interface Plano {
  fase: string;
  tit: string;
  txt: string;
}

/** Where the game goes from here; the first row is the present. */
export const ROADMAP: Plano[] = [
  {
    fase: "Agora",
    tit: "v1.8.8 no ar",
    txt: "A história inteira, carros e famílias de motor novos, os campeonatos, a plotagem em camadas, o botão do nitro, os capacetes, o dinamômetro com datalog e as categorias da federação. Tudo funciona sem internet.",
  },
  {
    fase: "Próximas atualizações",
    tit: "Mais garagem",
    txt: "Mais carros nacionais e sistemas novos a cada atualização, equilibrados junto com quem joga.",
  },
  {
    fase: "Lançamento",
    tit: "Nas lojas",
    txt: "O jogo nas lojas de celular e de computador, uma conta que leva o progresso de um aparelho para outro e uma página em um portal de jogos.",
  },
  {
    fase: "Mais adiante",
    tit: "Online maior",
    txt: "Corridas contra outros pilotos, com amigos e convites, temporadas de ranking, passadas conferidas no servidor e mais eventos na cidade e no Brasileiro.",
  },
  {
    fase: "O sonho",
    tit: "O jogo de arrancada do Brasil",
    txt: "O jogo de acerto e arrancada mais completo que existe, com a cara da garagem brasileira.",
  },
];
