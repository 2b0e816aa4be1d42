import type { LinhaCena } from "../../../characters";
import { venceuPor } from "../../guards";

export const CENAS_22: Record<string, LinhaCena[]> = {
  h22_tubular_inicio: [
    { cena: "garagem", periodo: "dia", palco: ["valdir"] },
    {
      q: "narr",
      t: "O Doutor Valdir ficou de ligar de manhã. Três dias depois, às sete, um caminhão-baú entala na esquina.",
    },
    {
      q: "valdir",
      t: "Bom dia! Apresento o primeiro ProMod da cidade e pergunto, com todo o respeito, o que a sua garagem tem.",
    },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Tem cano. E tem o Nico." },
    { q: "nico", t: "Por que eu? E se a solda não segurar, quem é que tá lá dentro?" },
    { q: "voce", t: "Lá dentro vou eu." },
    { q: "seu_ze", t: "Solda você, menino, que solda quer mão parada, e a minha já foi." },
    { q: "seu_ze", t: "Começa com quarenta canos na bancada, que no carro é só depois de dez seguidos sem defeito." },
    {
      q: "seu_ze",
      t: "E você, {apelido}, pede o Chassi tubular na Oficina e segura a outra ponta.",
    },
  ],
  h22_tubular_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Ele emagreceu tanto, {fofo|fofa}, que você vai ter que acertar mola, pneu e largada de novo!" },
    { cena: "garagem", palco: ["nico", "seu_ze"] },
    {
      q: "narr",
      t: "No chão da garagem, quarenta pedaços de cano, soldados e serrados ao meio. Os dez últimos, sem defeito.",
    },
    { q: "nico", t: "Refiz uma solda do chassi porque ela respondeu diferente quando eu bati." },
    { q: "seu_ze", t: "Essa eu tinha aprovado." },
    { q: "narr", t: "Ele vira o martelinho e entrega pelo cabo." },
  ],

  h22_ivone_inicio: [
    { cena: "autodromo", palco: ["ivone"] },
    {
      q: "ivone",
      t: "Item 6.4: a gaiola B já vem no chassi. Faltam o paraquedas duplo e 402 metros em 7,800 segundos.",
    },
    { q: "ivone", t: "Na volta, eu pinto cada solda. Se alguma trincou, a tinta mostra." },
    { q: "seu_ze", t: "Põe o Paraquedas duplo e vai pra pista, que primeiro a gente vê se para e depois se anda." },
    { q: "seu_ze", t: "E não fala da tinta pro Nico, viu, que ele refaz tudo hoje de noite." },
  ],
  h22_ivone_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "narr", t: "A Agenda da semana agora tem a Noite do Tubular." },
    { q: "ivone", t: "{Liberado|Liberada} para os 402 metros. A tinta não achou nenhuma trinca." },
    { q: "ivone", t: "De quem é a solda refeita no tubo 14, a melhor do carro?" },
    { q: "narr", t: "O Nico levanta a mão só até o ombro." },
  ],

  h22_nico_inicio: [
    { cena: "dyno", palco: ["nico", "tedim"] },
    { q: "nico", t: "Se eu fiz o mapa da Dona Zuleica igual ao livro, por que saiu a mesma fumaça preta?" },
    { q: "tedim", t: "Livro não sente cheiro, uai, mas a rua inteira sentiu!" },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "nico", t: "É o segundo carro que eu estrago." },
    {
      q: "seu_ze",
      t: "Aceita o serviço no Vorara, {apelido}, e ensina o menino: puxa, lê, mistura e ponto, nessa ordem.",
    },
  ],
  h22_nico_fim: [
    { cena: "dyno", palco: ["nico"] },
    { q: "nico", t: "Eu só tirei combustível, e deu {cv} cavalos com a lambda reta." },
    { q: "nico", t: "Eu punha a mais pra cuidar dele. Dá pra afogar alguém cuidando?" },
  ],

  h22_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Proponho uma passada de 402 metros, o seu cano contra o meu ProMod, e quem perder paga o jantar da sua equipe.",
    },
    { q: "valdir", t: "A minha equipe, lamento informar, só janta com hora extra." },
  ],
  h22_valdir_antes: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    { q: "narr", t: "Noite no Autódromo. O ProMod tem um mecânico só dele, vindo da Capital, de luva branca." },
    {
      q: "valdir",
      t: "Contratei o melhor que havia, e ele ainda não me dirigiu a palavra, imagino que por concentração.",
    },
    { q: "voce", t: "Ele janta com a gente?" },
  ],
  h22_valdir_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    { q: "narr", t: "Cada emenda da pista sobe pelo banco e chega nas suas costas." },
    {
      q: "valdir",
      t: "Saí na frente e já estava escolhendo o restaurante quando você passou.",
      se: () => venceuPor("pista"),
    },
    {
      q: "valdir",
      t: "O jantar é por minha conta, e eu costumo mandar entregar. Seria muito incômodo se eu fosse junto?",
    },
    { cena: "garagem", periodo: "noite", palco: ["valdir", "seu_ze", "nico"] },
    { q: "narr", t: "Às nove ele aparece no portão, a pé, com um caixote de comida no ombro." },
    { q: "valdir", t: "Ofereceram entrega. Tive medo de a comida chegar e eu não." },
    { q: "narr", t: "Falta uma cadeira. Ele esvazia o caixote, vira e senta em cima." },
    { q: "valdir", t: "Com nove anos eu carregava caixote na feira e almoçava assim." },
    { q: "seu_ze", t: "Nico, leva um prato pro homem da luva, que ele ficou na calçada." },
    { q: "nico", t: "Levo. E a casca do carro, Seu Zé, quando é que chega?" },
    { q: "seu_ze", t: "Amanhã cedo." },
  ],
  h22_valdir_derrota: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir", "seu_ze"] },
    {
      q: "valdir",
      t: "Ganhei, o jantar é por sua conta, e o meu mecânico finalmente falou: perguntou se tem sobremesa.",
    },
    {
      q: "seu_ze",
      t: "Compara no papel os 201 com os 402, que, se faltou no fim, é pressão em cima ou relação.",
    },
  ],

  h22_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Fase ProMod, no Circuito: 201 metros em menos de cinco segundos. Três vitórias, e a Capital anota o seu nome.",
    },
    { q: "nelson", t: "Telefonei para avisar que você vinha. Resposta: risos no fundo da sala." },
  ],
  h22_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "A Capital telefonou para perguntar quem é você. Risos no fundo da sala: nenhum." },
  ],
};
