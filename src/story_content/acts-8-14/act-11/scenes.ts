/*
 * Holds the talk of act 11, scene by scene, under the ids that the act's missions name in inicio
 * and fim. The inspector's demands set the pace: first a category, then the safety kit, then the
 * podium, and the fire after it shows what the kit was for. Bia's single run is a side story with
 * its own scenes before and after the race. Entries play in their written order, a cena entry sets
 * the stage for those below it, and a line with se depends on the state of the game.
 */
import type { LinhaCena } from "../../../characters";
import { biaNaEquipe } from "../../guards";

/**
 * Several lines repeat facts kept elsewhere, so they have to change together: the four categories
 * and item 6 stand in the missions of this act too, and the belt, seat and master switch Ivone
 * lists are what the kit has to cover. Someone can be on the palco without a line, as Tedim is at
 * the dyno, but a speaker other than narr or voce has to be there. That is why h11_etapa_fim sets
 * a new stage, at night, before Nico talks; until then only the narrator tells what he does.
 */
export const CENAS_11: Record<string, LinhaCena[]> = {
  h11_inicio: [
    { cena: "autodromo", palco: ["nelson", "ivone"] },
    {
      q: "nelson",
      t: "O Brasileiro voltou! Tenho o enorme prazer de apresentar a comissária Ivone Moraes.",
    },
    { q: "ivone", t: "4,120 segundos de aperto de mão, Seu Nelson. Pode soltar." },
    { q: "ivone", t: "Cidade sem carro aprovado perde a etapa. Já reprovei três, e uma delas era a minha." },
    { q: "narr", t: "O Seu Nelson solta a mão dela." },
    { q: "ivone", t: "Então me tragam um carro que eu possa aprovar. Item 2.1: ele precisa caber em uma categoria." },
    { cena: "garagem", palco: ["seu_ze", "bia"] },
    { q: "seu_ze", t: "Tem 14 carros na fila, e ninguém quer ser o primeiro. Vai o nosso?" },
  ],
  h11_categoria_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "Categoria conferida. O elogio é o item 14, e ainda estamos no 6." },
    { q: "ivone", t: "O item 6 faltou na minha cidade: um extintor. Acharam que era enfeite." },
    { q: "ivone", t: "Traga o seu, com cinto de cinco pontos, banco concha e chave geral." },
  ],

  h11_ivone_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "nico", t: "Os três de boné ligaram de novo na padaria. O Rafa deu o seu número e desligou." },
    { q: "voce", t: "Falei pra eles que eu já tenho garagem." },
    { q: "nico", t: "Na fila do pão ele fala que tem gente que deixa amigo passar vergonha. Sem citar nomes." },
    { q: "seu_ze", t: "{apelido}, o que você fez pro Rafa?" },
    { q: "voce", t: "Nada." },
    { q: "seu_ze", t: "É. Foi isso que ele falou." },
    {
      q: "nico",
      t: "O nosso cinto venceu, e no kit vem tudo novo. Pra que serve a chave geral, se já tem a do contato?",
    },
    { q: "seu_ze", t: "Pra desligar o carro por fora, menino, se quem tá dentro não puder. Quem corre até lá é você." },
  ],
  h11_ivone_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    {
      q: "ivone",
      t: "{apelido}, {aprovado|aprovada}. Pedra Alta fica com a etapa.",
    },
    { q: "voce", t: "O item 1 tá escrito à mão." },
    { q: "ivone", t: "Item 1: capacete. Esse fui eu que acrescentei." },
    { q: "ivone", t: "Vale na avenida também. Do posto ao semáforo são 201,000 metros." },
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Nem a prefeitura mediu esse trecho, comissária." },
  ],

  h11_pipoca_inicio: [
    { cena: "garagem", palco: ["pipoca"] },
    {
      q: "pipoca",
      t: "Eu queria ver o meu nome num carro, {freguês|freguesa}, só que falam que motor meu estoura.",
    },
    {
      q: "pipoca",
      t: "Põe pistão forjado no seu e acerta o meu, que bate pino. Aí eu quero ver quem fala.",
    },
  ],
  h11_pipoca_fim: [
    { cena: "dyno", palco: ["pipoca", "tedim"] },
    {
      q: "pipoca",
      t: 'Dois motores que não estouram, {freguês|freguesa}! Agora põe "Motores Zé Pipoca" no seu carro?',
    },
  ],

  h11_etapa_inicio: [
    { cena: "autodromo", palco: ["nelson", "valdir"] },
    {
      q: "narr",
      t: "No box da cidade dela, a comissária estende a mão. Ninguém aperta. No extintor penduraram um boné.",
    },
    { q: "nelson", t: "Com um pódio na sua categoria, a Ronquel entra no mapa da federação." },
    { q: "valdir", t: "Eu vim para ganhar e já mandei fazer a moldura da foto. Ela veio em tamanho de equipe." },
  ],
  h11_etapa_fim: [
    { cena: "autodromo", palco: ["ivone", "nelson", "seu_ze", "bia"] },
    { q: "ivone", t: "Pódio confirmado, e a Ronquel está no mapa. A equipe para a foto. O Doutor Valdir também." },
    { q: "seu_ze", t: "Chegou carta da Ferrumax, a dos pistões. Querem o nome no seu vidro e pagam por semana." },
    { q: "bia", t: "Deixa que eu colo. Agora sorri, {apelido}, que o moço vai..." },
    { q: "narr", t: "No fundo dos boxes, no carro da cidade da comissária, o ar treme em cima do capô." },
    { q: "narr", t: "Não tem chama nem fumaça. Atrás do vidro, o piloto bate com as luvas no próprio peito." },
    { q: "bia", t: "É metanol! Ele tá pegando fogo! Corre!" },
    { q: "narr", t: "Os bombeiros estão na largada, do outro lado da reta." },
    { q: "narr", t: "Você corre. O macacão pesa, e o box não chega nunca. O Nico passa por você." },
    { q: "narr", t: "A mão do piloto larga o peito e procura a fivela do cinto. Erra. Procura de novo." },
    {
      q: "narr",
      t: "O Nico acha a chave geral por fora, e o motor morre. Ele arranca o boné que penduraram no extintor.",
    },
    { q: "narr", t: "Fica tudo branco. Você abre a fivela no tato e puxa pelos ombros um homem que tosse." },
    { q: "ivone", t: "Não sei quantos segundos foram." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "bia", "nico"] },
    { q: "nico", t: "O senhor falou que quem corria era eu. Eu achei que era só jeito de falar." },
    { q: "seu_ze", t: "Eu também, menino." },
    { q: "nico", t: "E se a chave tivesse emperrado?" },
    { q: "seu_ze", t: "Não sei. Eu tô pensando nisso desde cedo." },
  ],

  h11_bia_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Minha mãe veio ver onde eu trabalho. Tá ali, com a bolsa no colo.",
      se: biaNaEquipe,
    },
    {
      q: "bia",
      t: "Minha mãe nunca me viu correr, e hoje ela veio. Tá ali, com a bolsa no colo.",
      // The opposite of the test on the line before, so Bia mentions her mother once, in the
      // wording that fits: with Bia on the team the mother came to see where she works, otherwise
      // she came to see her race. The first line can pass biaNaEquipe as it is, but the negation
      // needs an arrow around it. Without the arrow and the call, !biaNaEquipe would be false for
      // good, since a function is always truthy; called while the table is built, it would freeze
      // the answer before the player has made any choice.
      se: () => !biaNaEquipe(),
    },
    { q: "bia", t: "O sedã tá com turbina de 98. E pus paraquedas duplo, senão ela não deixava." },
  ],
  h11_bia_antes: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Entre a gente tá {v_bia} a {d_bia}. Pra ela eu falei que é pouca amostra.",
    },
  ],
  h11_bia_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Chutei o meu pneu. Não adianta nada, eu sei. Doeu o pé." },
    { q: "bia", t: "Minha mãe quer o papel na geladeira. Os melhores 60 pés são os seus, e eu não contei." },
  ],
  h11_bia_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "O meu troféu é esse papel. Minha mãe já pôs na bolsa. Treina os 60 pés e me chama." },
  ],
};
