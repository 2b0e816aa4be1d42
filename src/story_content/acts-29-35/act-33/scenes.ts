/*
 * Provides the dialogue of act 33, one night on the avenue plus a side bet at the petrol station,
 * as ordered lists of lines under scene keys. Stage lines give the place and the cast, and the
 * speech after them belongs to that stage until the next one. Longer scenes move between casts
 * this way without leaving their list. No line has a condition, so the text may not assume
 * anything that depends on an optional earlier event. The import is type-only, and the module
 * consists of this one constant.
 */
import type { LinhaCena } from "../../../characters";

/**
 * The race groups have separate antes, vitoria and derrota lists, and since a derrota can be
 * followed by another try, its text invites one instead of closing the story. The stake in
 * h33_juninho_inicio, a part or ten thousand, is repeated in h33_juninho_derrota, so both must
 * change together. In h33_rafa_vitoria each fade is followed by limpa and then a new stage line:
 * the first carries a caption for the jump to almost five, the second only empties the moment
 * before Lázaro stands alone. "201,000 metros" uses the decimal comma, so it means 201 metres to
 * three decimals.
 */
export const CENAS_33: Record<string, LinhaCena[]> = {
  h33_inicio: [
    { cena: "rua", palco: ["lazaro", "rafa"] },
    { q: "narr", t: "Sábado, três da manhã. O Zaqueu serve o café na calçada, de frente para a largada." },
    {
      q: "rafa",
      t: "Separei o seu pão. A fila pediu pra eu não separar.",
    },
    { q: "lazaro", t: "São oito carros, {apelido}. Hoje conta comigo." },
    { cena: "rua", palco: ["marta", "ivone"] },
    { q: "narr", t: "De um {car:imperial_cupe} branco desce a comissária Ivone, sem prancheta." },
    { q: "marta", t: "Essa eu conheço, {querido|querida}. Em 93 ela ganhava de mim todo sábado." },
    { q: "ivone", t: "Do posto ao semáforo são 201,000 metros. Eu corria aqui, com este carro." },
    { q: "ivone", t: "Parei na semana do acidente do Zaqueu. Até ali o regulamento começava no item 2." },
    { q: "narr", t: "Antes da primeira largada, ela fecha a esquina com cones e confere a fivela de cada um." },
  ],
  h33_elim_antes: [
    { cena: "rua", palco: ["juninho"] },
    { q: "juninho", t: "Boa madrugada. Hoje eu vou falar baixo. Tem gente dormindo." },
    { q: "juninho", t: "Na pista um, o Rei da... Ah, não dá! Acorda, Pedra Alta!" },
  ],
  h33_elim_vitoria: [
    { cena: "rua", palco: ["juninho"] },
    { q: "narr", t: "O semáforo do fim da reta está vermelho, e os dois carros esperam abrir na avenida vazia." },
    { q: "juninho", t: "{apelido}, a madrugada é sua!" },
    { cena: "rua", palco: ["ivone", "marta"] },
    { q: "ivone", t: "Passei do limite da via. Segunda-feira eu me multo." },
    { q: "marta", t: "Segunda você vê isso, Ivone. 93 ainda não acabou. Dá licença, {querido|querida}." },
  ],
  h33_elim_derrota: [
    { cena: "rua", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Perdeu, mas fica pro café! Esquenta mais esse pneu! Ele também tá com sono!",
    },
  ],

  h33_rafa_inicio: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Já deixei três desculpas prontas, mano, pra gente não perder tempo." },
    {
      q: "rafa",
      t: "Falta uma hora pro forno. Corre comigo, rolando, sem aposta?",
    },
  ],
  h33_rafa_antes: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "O pessoal foi pro café, mano. Essa é só nossa." },
  ],
  h33_rafa_vitoria: [
    { cena: "rua", palco: ["rafa"] },
    { q: "narr", t: "Passa o muro do posto, passa o ponto do ônibus. Desta vez você nem olhou para ele." },
    { q: "rafa", t: "Perdi." },
    { anim: "fade", dur: 1.2, letreiro: "Quase cinco da manhã", espera: true },
    { anim: "limpa" },
    { cena: "rua", palco: ["lazaro", "seu_ze"] },
    { q: "narr", t: "Na esquina, o Seu Zé espera com o capacete velho embaixo do braço e não chega mais perto." },
    { q: "lazaro", t: "O Zaqueu quer levar o {car:chevette} pra casa. Toma a chave, Zé. Quem empresta é você." },
    { q: "narr", t: "O Zaqueu põe o capacete. A mão não fecha a fivela. O Seu Zé fecha." },
    { q: "narr", t: "A Ivone lê a data do capacete. Depois vai na frente dele, a vinte por hora." },
    { anim: "fade", dur: 1.6, espera: true },
    { anim: "limpa" },
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Coroa você já tem. Isto é a vassoura." },
    { q: "voce", t: "E você?" },
    { q: "lazaro", t: "Eu vou dormir." },
    { q: "narr", t: "Na rua de trás, o Zaqueu já abriu o portão para ele." },
  ],
  h33_rafa_derrota: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Sobraram três desculpas, mano! Pega uma pra você, e pisa logo na terceira buzina!" },
  ],

  h33_farol_inicio: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Escuta, {apelido}: é o Galego enchendo o caminhão-pipa. Dos postes cuido eu." },
  ],
  h33_farol_antes: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Deixei o painel aceso pra você me achar." },
  ],
  h33_farol_vitoria: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Quem conserta os postes da cidade sou eu. Menos aquele onde eu paro." },
    { q: "farol", t: "O meu nome é Cláudio. Não espalha." },
    { q: "narr", t: 'Da calçada, no escuro, respondem umas cinco pessoas: "Boa noite, Cláudio."' },
  ],
  h33_farol_derrota: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Pisa baixinho, {apelido}. A rua ainda tá molhada." },
  ],

  h33_volta_inicio: [
    { cena: "rua", palco: ["marina"] },
    { q: "marina", t: "Eu queria filmar a avenida vazia, do jeito que vocês veem. Me leva do lado?" },
  ],
  h33_volta_fim: [
    { cena: "rua", palco: ["marina"] },
    { q: "marina", t: 'Publiquei sem título. Só um comentário, de um pescador: "bonito".' },
  ],

  h33_juninho_inicio: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Achei a minha bicicleta! Tá com a Dona Neide, que já pôs cestinha!",
    },
    { q: "juninho", t: "Aposto um kit 4x4 contra uma peça sua ou dez mil, e compro ela de volta!" },
  ],
  h33_juninho_antes: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "O kit tá no banco de trás, e o meu cachorro já dorme dentro dele." },
  ],
  h33_juninho_vitoria: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Então a bicicleta fica com a Dona Neide! Tira o kit logo, antes que o cachorro acorde!" },
  ],
  h33_juninho_derrota: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Levei a sua aposta pra Dona Neide, e ela não vende a bicicleta! Volta com outra peça ou com dez mil!",
    },
  ],
};
