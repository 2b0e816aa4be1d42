/*
 * Holds the spoken scenes of act 22 as plain data, where each key names a scene and its value
 * lists the lines in playing order. A line sets the stage through cena, periodo and palco, runs an
 * anim, or pairs a speaker in q with words in t. An optional se holds a function, passed uncalled,
 * so its answer belongs to the moment the scene is evaluated and not to the moment the module
 * loads. The player's earlier answer to the Capital adds lines to both scenes of the chassis
 * story, and the way a race was won adds one more later on.
 */
import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

/** The Capital's offer was answered with a week to think. */
const pediuSemana = (): boolean => temFlag("h21_semana");

/**
 * The Record type accepts any string as a key, so a renamed scene gives no type error where it is
 * looked up by name. Guards work line by line: with h21_semana set, h22_tubular_inicio opens at
 * night with the missing plate; without it, the first three lines drop out and Valdir's daytime
 * stage comes first. The six lines closing h22_tubular_fim share that guard, stage line included,
 * or the table would be set again with nobody speaking. Tube 14 is named in four scenes, and the
 * two further welds Nico redoes are the "mais dois" of h22_ivone_fim, so change them together.
 */
export const CENAS_22: Record<string, LinhaCena[]> = {
  h22_tubular_inicio: [
    { cena: "garagem", periodo: "noite", palco: ["seu_ze"], se: pediuSemana },
    {
      q: "narr",
      t: "Primeira noite em casa. O Seu Zé põe a mesa para a janta, e falta um prato: o seu.",
      se: pediuSemana,
    },
    { q: "seu_ze", t: "É só pra ver como fica, {menino|menina}.", se: pediuSemana },
    { cena: "garagem", periodo: "dia", palco: ["valdir"] },
    { q: "narr", t: "Três dias depois, um caminhão-baú para na frente da garagem." },
    { q: "valdir", t: "Bom dia! Este é o primeiro ProMod da cidade. E a sua garagem, o que tem?" },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Tem cano, tem solda e tem o Nico. Dá pra começar." },
    { q: "nico", t: "E pra que a gente quer um carro desses?" },
    { q: "voce", t: "O do Doutor veio pronto." },
    { q: "nico", t: "E se a solda não segurar? Quem é que tá lá dentro?" },
    { q: "voce", t: "Eu." },
    { q: "seu_ze", t: "Solda quer mão firme, e a minha já treme. Treina na bancada, menino, e depois solda o carro." },
    {
      q: "seu_ze",
      t: "Eu bato em cada solda com o martelinho, pra escutar. {apelido}, pede o Chassi tubular na Oficina.",
    },
  ],
  h22_tubular_fim: [
    { cena: "garagem", palco: ["nico", "seu_ze"] },
    { q: "seu_ze", t: "Bati em todas, uma por uma, e tá pronto. Alguém me ajuda a levantar daqui?" },
    { q: "nico", t: "A do tubo 14 soou diferente. Posso serrar pra ver por dentro?" },
    { q: "seu_ze", t: "Serrar um chassi pronto?" },
    { q: "voce", t: "O Seu Zé já escutou, Nico. Deixa." },
    { anim: "fade", dur: 1.2, letreiro: "Duas da manhã", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "noite", palco: ["nico", "seu_ze"] },
    { q: "narr", t: "Você acorda com barulho de serra." },
    {
      q: "nico",
      t: "Nem pegou por dentro! Escutei todas de novo, achei mais duas, prendi no gabarito e refiz.",
    },
    { q: "narr", t: "O Seu Zé passa a unha na emenda que não fundiu." },
    { q: "nico", t: "Quem ia lá dentro era você." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "nico"], se: pediuSemana },
    { q: "narr", t: "Última noite da sua semana. O Seu Zé põe a mesa e fica com o seu prato na mão.", se: pediuSemana },
    { q: "voce", t: "Deixa que eu ponho.", se: pediuSemana },
    { q: "voce", t: "Nico, leva a chave da Capital pro correio?", se: pediuSemana },
    { q: "nico", t: "E se eu perder no caminho?", se: pediuSemana },
    { q: "voce", t: "Aí eu não vou do mesmo jeito.", se: pediuSemana },
  ],

  h22_ivone_inicio: [
    { cena: "autodromo", palco: ["ivone"] },
    {
      q: "ivone",
      t: "Item 6.4, chassi soldado em casa: gaiola B, paraquedas duplo, 7,800 nos 402. Pinto as soldas antes e depois.",
    },
    { cena: "garagem", palco: ["seu_ze"] },
    {
      q: "seu_ze",
      t: "Põe logo o Paraquedas duplo. Se a solda trincou, a tinta mostra. E não fala pro Nico, que ele não dorme.",
    },
  ],
  h22_ivone_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "{Liberado|Liberada} para os 402 e para a Noite do Tubular, na Agenda." },
    { q: "ivone", t: "A tinta não achou nenhuma trinca." },
    { q: "ivone", t: "O tubo 14 e mais dois foram serrados e refeitos. Quem errou?" },
    { q: "narr", t: "O Nico levanta a mão. Você e o Seu Zé, não." },
  ],

  h22_nico_inicio: [
    { cena: "dyno", palco: ["nico", "tedim"] },
    {
      q: "nico",
      t: "Dessa vez eu vim contar antes: fiz sozinho o mapa da Dona Zuleica, e acho que vai sair fumaça.",
    },
    { q: "tedim", t: "Já saiu, menino!" },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Ensina ele, {apelido}: puxa, lê, acerta a mistura e só depois o ponto." },
  ],
  h22_nico_fim: [
    { cena: "dyno", palco: ["nico"] },
    { q: "nico", t: "Eu só tirei combustível, e deu {cv} cavalos com a lambda reta." },
    { q: "nico", t: "Eu punha a mais com medo de quebrar o motor. Aí sobrava, e saía tudo preto pelo escape." },
  ],

  h22_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir"] },
    {
      q: "valdir",
      t: "O seu cano contra o meu ProMod, uma passada. Quem perder paga o jantar de todos.",
    },
  ],
  h22_valdir_antes: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    {
      q: "narr",
      t: "O mecânico que o Doutor trouxe da Capital tira a luva branca e passa o dedo na solda do tubo 14.",
    },
    { q: "valdir", t: "Ele é o melhor que existe, e parou de olhar o meu carro. De quem é essa solda?" },
    { q: "voce", t: "É da garagem." },
  ],
  h22_valdir_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Larguei na frente e já estava escolhendo a sobremesa.",
      // The arrow is needed because venceuPor takes an argument: writing venceuPor("pista")
      // directly would run it once while the table is being built, long before this race, and
      // leave its result in se instead of a function. Valdir says here that he started ahead and
      // still lost, which does not fit every win, hence the condition. When it is false, the scene
      // goes from the stage line straight to his promise of dinner at nine, so that next line must
      // make sense as an opening too. Keep anything the later garage lines depend on out of this
      // one.
      se: () => venceuPor("pista"),
    },
    { q: "valdir", t: "Às nove eu levo o jantar à sua garagem. E quero ver aquela solda de perto." },
    { cena: "garagem", periodo: "noite", palco: ["valdir", "seu_ze", "nico"] },
    {
      q: "narr",
      t: "Ele traz a comida num caixote, no ombro, como quem já fez feira.",
    },
    { q: "narr", t: "Falta cadeira. Ele vira o caixote, senta e janta de olho no tubo 14." },
    { q: "nico", t: "Seu Zé, e se a gente puser uma casca de fibra no nosso, que nem a do Doutor?" },
    { q: "seu_ze", t: "Já pedi, menino, e não foi barato. Chega amanhã cedo." },
    { q: "valdir", t: "Foi este rapaz que soldou? E em que carro ele corre?" },
  ],
  h22_valdir_derrota: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir", "seu_ze"] },
    { q: "valdir", t: "O jantar é por sua conta, {apelido}, e eu vou repetir." },
    { q: "seu_ze", t: "Vê no papel depois dos 201. Se faltou ali, tá em fogo baixo: põe pressão em cima." },
  ],

  h22_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Liguei para a Capital e contei do seu chassi. Riram, {apelido}. Um deles pediu para eu repetir.",
    },
    { q: "nelson", t: "Vença três na fase ProMod do Circuito. Eu quero ligar de novo." },
  ],
  h22_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Liguei e contei das três vitórias. Ficaram quietos, e depois pediram o nome de quem soldou." },
  ],
};
