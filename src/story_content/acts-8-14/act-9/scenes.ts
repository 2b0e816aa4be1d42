/*
 * Holds the spoken script of this act as data: scene ids lead to ordered lists of lines, with no
 * logic beyond two small conditions. A scene opens with an entry that sets the backdrop and the
 * cast and has neither speaker nor text; the entries after it carry the speaker in q and the words
 * in t. Another entry with a backdrop in mid-scene moves the action or changes who stands there.
 * The record is spread into CENAS together with the other acts, and the content test then checks
 * speakers, venues, placeholders and text lengths.
 */
import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

/**
 * The ids share the prefix h9_ because CENAS joins the acts by spreading them: an id used again in
 * a later act would silently replace the scene here. Missions and races point to scenes by these
 * strings, so a renamed key has to be renamed there too. The content test allows 130 letters for a
 * line, counted in its longest form: {apelido} counts as 16, {cv} as 3, and {campeão|campeã} as
 * the 7 letters of its longer half. A {first|second} pair needs exactly two forms, and a {car:...}
 * mark has to be one that txtCarros resolves.
 */
export const CENAS_9: Record<string, LinhaCena[]> = {
  h9_inicio: [
    { cena: "autodromo", periodo: "noite", palco: ["nelson"] },
    { q: "narr", t: "Ainda é noite. No Autódromo, o Seu Nelson manda parar a carreta e cola um cartaz na cabine." },
    { q: "nelson", t: "Ribeirão Brasa, Vale do Ronco, Vila Faísca, Chapadão do Vento e, para a final, Pedra Alta." },
    { q: "nelson", t: "Sobrou uma linha em branco. Com três vitórias no Circuito do Interior, ela é sua." },
    { cena: "autodromo", cenario: "brasa", palco: ["bene", "marina"] },
    { q: "narr", t: "Um dia de estrada depois: Ribeirão Brasa, trinta e nove graus." },
    { q: "marina", t: "Oi, gente, Marina, do canal! Posso filmar a equipe? Quem é o chefe?" },
    { q: "bene", t: "Da corda sou eu. O Seu Zé ofereceu cinta com catraca, mas nó meu não precisa." },
    {
      q: "narr",
      t: "O nó solta. Em ponto morto, o seu carro desce da carreta, atravessa a pista e para no canavial.",
    },
    { q: "marina", t: "Eu filmei! {apelido}, posso publicar?" },
    { q: "bene", t: "Não, moça. Vinte anos de nó, e vão ver logo esse." },
    {
      q: "marina",
      t: "Eu só tenho esta semana, moço! Segunda eu volto a anunciar coxa de frango no mercado!",
    },
    { q: "voce", t: "Apaga isso, Marina." },
  ],
  h9_interior_fim: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "marina"] },
    { q: "nelson", t: "Três vitórias no Interior, {apelido}. Queira escrever o nome na linha em branco." },
    { q: "marina", t: 'Manchete: "Ronquel ganha três"! Quarenta pessoas viram, gente, e umas dez são a minha tia.' },
  ],

  h9_calor_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["bia"] },
    {
      q: "bia",
      t: "A 39 graus cabe 5% menos ar no motor. Põe intercooler frontal e metanol, que esfriam esse ar.",
    },
    { cena: "dyno", palco: ["tedim"] },
    {
      q: "tedim",
      t: "Aqui tá quente igual Ribeirão, e o ventilador é só do carro! Me dá logo 700 cavalos limpos!",
    },
  ],
  h9_calor_fim: [
    { cena: "dyno", palco: ["tedim", "bia"] },
    { q: "tedim", t: "Deu {cv} cavalos, e quem suou fui eu! Já posso virar o ventilador pra cá?" },
    { q: "bia", t: "Pode virar, Vorara. Eu também não tava mais aguentando." },
  ],

  h9_taxi_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    {
      q: "tedim",
      t: "Ontem o {car:astra} do Odair apagou na ladeira do hospital, com uma grávida dentro!",
    },
    { q: "tedim", t: "Puseram turbina e esqueceram a bomba!" },
  ],
  h9_taxi_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Subiu a ladeira sem engasgar! Nasceu uma menina, e a mãe quis voltar no mesmo táxi!" },
  ],

  h9_juninho_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Paguei a última parcela do escapamento, {apelido}! Não sobrou pro metanol da estrada, então eu vim de ônibus!",
    },
    {
      q: "juninho",
      t: "O {car:fernao} veio na carreta de vocês, embaixo da lona! É DT-C: turbina de 47, metanol e pneu de rua!",
    },
  ],
  h9_jn_antes: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Eu já gravei a entrevista de vencedor. Ficou ótima.",
    },
  ],
  h9_jn_vitoria: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho", "marina"] },
    { q: "juninho", t: "Marina! Corta a parte em que eu ganhei!" },
    { q: "marina", t: "Juninho, essa parte é a entrevista inteira." },
  ],
  h9_jn_derrota: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho", "bia"] },
    { q: "juninho", t: "Fora de casa, {apelido}! E a entrevista de vencedor tava certa!" },
    { q: "bia", t: "Ele largou pensando na entrevista. E você? Confere a sua reação no papel." },
  ],

  h9_brasa_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["marina", "bene"] },
    { q: "marina", t: "Ao vivo, gente: três baterias, um troféu e dois espectadores! Um escreveu que tá pescando!" },
    { q: "marina", t: "{apelido}, a minha semana acaba hoje, e eu publiquei o da cana de manhã. Desculpa, tá?" },
    { q: "bene", t: "E pôs que o nó era meu, moça?" },
    { q: "voce", t: "Põe que era meu." },
    { q: "bene", t: "Põe nada! Seu era o ponto morto, o nó foi meu. Deixa eu passar a minha vergonha sossegado." },
    { q: "marina", t: "Eu já troquei o título, e... Gente. Quatro mil pessoas." },
  ],
  h9_brasa_antes: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson"] },
    {
      q: "narr",
      t: "O locutor lê o seu nome, e a arquibancada ri. O Clemente, campeão daqui, balança uma corda.",
    },
    {
      q: "nelson",
      t: "Vistoria feita, {apelido}. A pista acaba antes do canavial. Respeite.",
    },
  ],
  h9_brasa_r1: [
    { cena: "autodromo", cenario: "brasa", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Se eu ganhar hoje, sai a piscina das gêmeas. Elas já escolheram quem pula primeiro.",
    },
  ],
  h9_brasa_r2: [
    { cena: "autodromo", cenario: "brasa", palco: ["kelly"] },
    { q: "kelly", t: "O Doutor Valdir ainda paga o meu salário. O macacão é dele. Aperta." },
  ],
  h9_brasa_r3: [
    { cena: "autodromo", cenario: "brasa", palco: ["bia"] },
    {
      q: "bia",
      t: "Na linha eu deixo de ser da equipe, {apelido}.",
      // The condition is a function, so the flag is read when the scene asks for it; a bare
      // temFlag call would fix the answer once, while the module loads. This line and the next one
      // test the same flag in opposite ways, so for a given state one of the two holds and the
      // other doesn't. With the flag set, Bia speaks as a member of the team, and the line about
      // the asphalt follows in either case.
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Eu estudo quem corre contra mim, {apelido}. Vi o seu vídeo quadro por quadro.",
      // The exact opposite of the condition above. Keep the flag's name the same in both: if they
      // differed, Bia could say both lines in a row or skip straight to the tyre pressure. The
      // content test doesn't look at conditions, so both versions have to pass its checks,
      // whichever of them the player gets to read.
      se: () => !temFlag("bia_equipe"),
    },
    { q: "bia", t: "O asfalto tá a 58 graus, e quem errar a pressão do pneu perde. Você mediu a sua?" },
  ],
  h9_brasa_vitoria: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "marina"] },
    {
      q: "nelson",
      t: "Primeira etapa, primeira vitória, {campeão|campeã}. Agora é o Vale do Ronco, onde todos correm com garrafa.",
    },
    { q: "marina", t: 'Manchete, gente: "A equipe da cana ganhou a etapa"! E segunda eu não volto pro mercado!' },
    { q: "narr", t: 'O Clemente entrega o troféu e, junto, a corda: "Vê se amarra." A arquibancada ri com ele.' },
    { cena: "autodromo", cenario: "brasa", palco: ["bene", "nico"] },
    { q: "nico", t: "Ninguém vai responder pra ele?" },
    { q: "bene", t: "Responder o quê, menino? O nó soltou mesmo. Me dá essa corda, {patrão|patroa}." },
    { q: "narr", t: "Ele amarra o troféu duas vezes. Até em casa, para a carreta seis vezes para conferir." },
  ],
  h9_brasa_derrota: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "bia"] },
    {
      q: "nelson",
      t: "A sombra é ali, {apelido}. A inscrição a gente refaz quando você quiser.",
    },
    { q: "bia", t: "Pneu quente ganha pressão sozinho. Começa com 10% a menos." },
  ],
};
