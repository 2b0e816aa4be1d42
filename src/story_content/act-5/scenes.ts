/*
 * Holds the dialogue for the two act 5 stories, the national championship and the legend of the
 * 201, each as an opening list and an ending list. Within a list the order carries the story: a
 * cena entry sets the place and the cast, and the spoken entries below it belong to that stage
 * until the next cena. Entries with a se function depend on what the player has done.
 */
import type { LinhaCena } from "../../characters";
import { feita, viuAbertura } from "../guards";

/**
 * install.ts spreads this table after CENAS_LATERAIS, so a key present in both would keep the
 * version from here. In lenda_fim the fade with its caption must stay ahead of the limpa entry and
 * the garage cena, because the three nights pass between the two stages.
 */
export const CENAS_5: Record<string, LinhaCena[]> = {
  brasileiro_inicio: [
    { cena: "garagem", palco: ["seu_ze", "bia"] },
    { q: "seu_ze", t: "Aqui você é {campeão|campeã}, todo mundo te conhece. No Brasileiro nem copo d'água dão." },
    {
      q: "bia",
      t: "Em que categoria o seu carro já passa, {apelido}? Com um pódio nela, abre o resto.",
    },
  ],
  brasileiro_fim: [
    { cena: "autodromo", palco: ["bia", "tedim", "tio_beto"] },
    { q: "tedim", t: "Pódio, {fofo|fofa}, e a minha mãe já me perguntou no telefone se deram lanche!" },
    {
      q: "bia",
      t: "Abriu a Lenda do 201, no Circuito. O último da lista não tem tempo nem foto.",
      // Pairs with the next entry on the same mission, negated, so one of the two fits whatever
      // the player has done.
      se: () => !feita("rm4_marta"),
    },
    {
      q: "bia",
      t: "Abriu a Lenda do 201, no Circuito. No fim da lista tá o Fantasma da Dona Marta.",
      // Naming Dona Marta's ghost makes sense only after rm4_marta, where she tells that story.
      se: () => feita("rm4_marta"),
    },
    { q: "narr", t: "O Vorara vê um capacete preto no lugar do retrato e para de gritar." },
    {
      q: "tedim",
      t: "É o Fantasma. Ele ganhou da avenida inteira, numa noite só.",
      se: () => !feita("rm4_marta"),
    },
    {
      q: "tedim",
      t: "A avenida inteira, numa noite só. A Dona Marta te contou isso?",
      // Refers back to her account, so it follows the same test as the other three; change the
      // mission id in all four together.
      se: () => feita("rm4_marta"),
    },
    { q: "tedim", t: "Depois sumiu, uai! Na segunda-feira todo mundo foi trabalhar, e ninguém nunca mais viu." },
    { q: "tio_beto", t: "E deram lanche?" },
  ],

  lenda_inicio: [
    { cena: "rua", palco: [] },
    { q: "narr", t: 'Um bilhete no para-brisa: "Passa pelos outros sem pressa. Eu espero no fim. B."' },
    { q: "narr", t: "Bia? BLACK? A letra não é igual à do recibo dele.", se: viuAbertura },
    { q: "narr", t: "Bia? O borracheiro? O borracheiro jura que não foi.", se: () => !viuAbertura() },
  ],
  lenda_fim: [
    { cena: "autodromo", palco: ["tio_beto"] },
    { q: "narr", t: "Nenhum dos dois quer frear primeiro. Vocês param juntos, a um palmo do muro do fundo." },
    { q: "narr", t: "O Fantasma levanta a viseira. Depois apalpa o bolso, procurando a chave." },
    { q: "tio_beto", t: "Um ano pescando, {apelido}. Só você mordeu." },
    { q: "voce", t: "A sua vara nem tem linha." },
    { q: "tio_beto", t: "Eu queria ver se ainda sabia. Achei que uma semana dava." },
    { q: "voce", t: "Na primeira semana eu guardei janta pra você." },
    { q: "tio_beto", t: "Da calçada eu via a luz acesa." },
    { anim: "fade", dur: 1.2, letreiro: "Três noites depois", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "bia", "rafa", "tio_beto"] },
    { q: "narr", t: "O Tio Beto guardou janta para você de novo, e dessa vez você come, fria mesmo." },
    { q: "tio_beto", t: "A semana acabou. Se você quiser, a garagem é sua." },
    { q: "voce", t: "Eu ia embora na segunda." },
    { q: "seu_ze", t: "Que segunda?" },
    { q: "narr", t: "O Tio Beto embrulha o capacete preto num jornal velho." },
    { q: "narr", t: 'Você risca "Garagem: emprestada, 1 semana", e o risco sai torto.' },
    { q: "narr", t: 'Na última folha tem outra linha, mais velha: "1994", com o valor em branco.' },
  ],
};
