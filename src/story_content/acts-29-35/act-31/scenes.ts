/*
 * Supplies the dialogue of act 31 as plain data: one exported table that maps a scene key to an
 * ordered list of lines. Within a list the order is the script. A line with cena and palco sets
 * the place and who stands there, and the q and t lines after it are spoken against that stage
 * until another such line replaces it. None of these lines carries a condition, so the act reads
 * the same whatever was done earlier. The only import is a type, which is erased on compilation,
 * so loading the module runs no other code.
 */
import type { LinhaCena } from "../../../characters";

/**
 * A named speaker is listed in the latest palco above the line, while narr and voce speak without
 * being listed; adding a speaker means extending palco too. The suffixes vitoria and derrota are
 * the player's result: in h31_nico_derrota it is Nico who says "Ganhei". Braces stay literal text
 * in the string, and a pair such as {meu filho|minha filha} puts the masculine form first. {cv}
 * stands in for the measured figure, but the 74 and 85 that Seu Zé asks for are typed into his
 * sentences, so a changed goal needs new text. In "2.500" the dot separates thousands.
 */
export const CENAS_31: Record<string, LinhaCena[]> = {
  h31_inicio: [
    { cena: "garagem", palco: ["seu_ze", "tio_beto"] },
    {
      q: "narr",
      t: "Você chama o Seu Zé pelo lado esquerdo. Ele continua separando parafuso, até ver a sua sombra na bancada.",
    },
    { q: "seu_ze", t: "Fala do lado de cá. Do outro não vem mais nada, nem turbo, nem sino. Só o Nico sabe." },
    { q: "tio_beto", t: "Zé, desde que eu voltei todo mundo só senta do seu lado direito." },
    { q: "seu_ze", t: "Eu achei que fosse por causa do ventilador." },
    { q: "narr", t: "O Tio Beto desliga o ventilador. Ninguém muda de lugar." },
    { cena: "dyno", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "Tirei uma vela do carro da Cleide, da farmácia, e saiu preta. O ponto também tá atrasado.",
    },
    { q: "seu_ze", t: "Vela boa sai cor de café com leite. Eu quero essa, e 74 cavalos limpos." },
    { q: "seu_ze", t: "Hoje {o professor|a professora} do menino é você. Eu fico no balde, de boca fechada." },
    { q: "nico", t: "E se eu errar, você deixa?" },
  ],
  h31_aula_fim: [
    { cena: "dyno", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Deu {cv} cavalos. Por que eu escutei que tava bom antes de sair o papel?" },
    { q: "seu_ze", t: "Porque você tem dois ouvidos, menino." },
    { q: "seu_ze", t: "E a sua mão, {apelido}? Tá coçando até agora, não tá?" },
  ],

  h31_nico_inicio: [
    { cena: "autodromo", palco: ["nico"] },
    { q: "nico", t: "Minha mãe guardou o papel com o meu tempo, pra eu não mudar de ideia na hora." },
    { q: "nico", t: "Eu aprendi mesmo ou era só você que tava do lado?" },
  ],
  h31_nico_antes: [
    { cena: "autodromo", palco: ["nico"] },
    { q: "nico", t: "Dessa vez eu cravei e não apaguei." },
  ],
  h31_nico_vitoria: [
    { cena: "autodromo", palco: ["nico"] },
    { q: "narr", t: "Na volta para o box, o Nico emparelha com você e abre o vidro." },
    { q: "nico", t: "Então eu não aprendi?" },
    { q: "voce", t: "Aprendeu. Amanhã tem mais." },
  ],
  h31_nico_derrota: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Ganhei. E se dessa vez eu não pedir desculpa?" },
    { q: "seu_ze", t: "Nem precisa. {apelido}, tempo é que nem pão: crava o de hoje." },
  ],

  h31_avelino_inicio: [
    { cena: "garagem", palco: ["avelino"] },
    {
      q: "avelino",
      t: "Levantei mais um lençol, e era a {car:imperial_rural} de 8 de maio de 79.",
    },
    { q: "avelino", t: "Foi nela que a Lourdes aprendeu a dirigir, comigo do lado, de olho fechado." },
    { q: "avelino", t: "Vamos correr um bracket, {apelido}, só com peça de fábrica? Se tiver um Imperial, traz." },
  ],
  h31_avelino_antes: [
    { cena: "autodromo", palco: ["avelino"] },
    { q: "avelino", t: "Eu trouxe um bolo. A gente come antes ou depois?" },
  ],
  h31_avelino_vitoria: [
    { cena: "autodromo", palco: ["avelino"] },
    { q: "avelino", t: "Fazia tempo que eu não dirigia ela. Até a embreagem eu tive que lembrar onde era." },
    {
      q: "avelino",
      t: "Leva a receita do bolo, {meu filho|minha filha}. É a letra da Lourdes.",
    },
  ],
  h31_avelino_derrota: [
    { cena: "autodromo", palco: ["avelino"] },
    {
      q: "avelino",
      t: "A Lourdes ia gostar dessa! Come o bolo agora, {apelido}, e depois a gente corre outra.",
    },
  ],

  h31_escola_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    {
      q: "tedim",
      t: "Vieram dois carros e onze curiosos, e os onze tomaram o meu café!",
    },
    { q: "nico", t: "Um deles me chamou de senhor. Eu olhei pra trás, pra ver quem era." },
  ],
  h31_escola_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Tudo entregue! E três curiosos já trouxeram açúcar de casa!" },
  ],

  h31_gicleur_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Pega o carro do seu tio e me traz 85 cavalos limpos, que a última aula é a primeira de novo." },
    { q: "seu_ze", t: "Deixa nele a peça que quiser, só não deixa ele reclamando." },
    { q: "nico", t: "E por que voltar pra 85, se a gente já puxou 2.500?" },
    { q: "seu_ze", t: "Porque 85 dá pra escutar um por um." },
  ],
  h31_gicleur_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    {
      q: "tedim",
      t: "{cv} cavalos. Fala baixo, {fofo|fofa}, que ele tá escutando.",
    },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "tio_beto"] },
    { q: "narr", t: "O Seu Zé põe a caixinha de gicleurs na sua mão. O bolso da camisa fica com a forma dela." },
    { q: "tio_beto", t: "Essa caixinha ele nunca me deixou abrir, {apelido}." },
    { q: "seu_ze", t: "Tão fora de ordem, {menino|menina}. É a ordem certa." },
    { q: "seu_ze", t: "Ficou bom." },
  ],
};
