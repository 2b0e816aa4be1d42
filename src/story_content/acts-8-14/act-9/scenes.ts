import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

export const CENAS_9: Record<string, LinhaCena[]> = {
  h9_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "narr", t: "Na porta da Secretaria, um cartaz com quatro cidades e uma linha em branco." },
    { q: "nelson", t: "Ribeirão Brasa, Vale do Ronco, Vila Faísca, Chapadão do Vento e, para a final, Pedra Alta." },
    { q: "nelson", t: "Três vitórias no Circuito do Interior, e a linha em branco é sua." },
    {
      q: "nelson",
      t: "Endereço da Secretaria na estrada: o meu joelho, embaixo desta pasta.",
    },
    { cena: "autodromo", cenario: "brasa", palco: ["bene", "marina"] },
    { q: "narr", t: "Ribeirão Brasa. Trinta e nove graus, e o ar cheira a caramelo." },
    { q: "marina", t: "Oi, gente, Marina, do canal! Posso filmar a equipe? Quem é o chefe?" },
    { q: "bene", t: "Da corda sou eu." },
    {
      q: "marina",
      t: "Eu trabalho no mercado, {apelido}, narrando oferta, e pedi uma semana pra ver se o canal dá certo.",
    },
    { q: "voce", t: "E se não der?" },
    { q: "marina", t: "Segunda, às sete, eu volto pra lá." },
    { q: "voce", t: "Então filma." },
  ],
  h9_interior_fim: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "marina"] },
    { q: "nelson", t: "Três vitórias no Circuito do Interior: {apelido}, queira escrever o nome na linha em branco." },
    {
      q: "marina",
      t: 'Manchete de quinta: "Ronquel ganha três". Três pessoas leram, e faltam três dias pra acabar a minha semana.',
    },
    { q: "narr", t: "Ela deixa tocar uma ligação do mercado." },
    { q: "marina", t: "Três não serve. Eu quero três mil." },
  ],

  h9_calor_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["bia"] },
    { q: "narr", t: "Ribeirão Brasa, três da tarde. Na fila, os carros vão desligados, empurrados à mão." },
    { q: "bia", t: "Com 39 graus entra 4% menos ar no motor. E em você, quantos copos de água já entraram?" },
    { q: "voce", t: "Eu quero um saco de gelo." },
    { q: "bia", t: "No motor, gelo dura uma passada. Intercooler frontal e metanol duram a noite inteira." },
    { q: "narr", t: 'O homem do gelo põe uma pedra na sua mão. "Essa não é pro carro", ele diz, e não cobra.' },
    { anim: "fade", dur: 1.2, letreiro: "De volta a Pedra Alta", espera: true },
    { anim: "limpa" },
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Monta e mede comigo, {fofo|fofa}, eu quero 700 cavalos limpos e esse nariz na sombra!" },
    { q: "tedim", t: "O ventilador é todo do carro, uai, a gente sua!" },
  ],
  h9_calor_fim: [
    { cena: "dyno", palco: ["tedim", "bia"] },
    { q: "tedim", t: "{cv} cavalos, {fofo|fofa}, e pode levar pro calor que esse aguenta!" },
    { q: "bia", t: "O ar da admissão baixou pra 41 graus. Ouviu como ele respira agora?" },
  ],

  h9_taxi_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    {
      q: "tedim",
      t: "O {car:astra} do Odair apaga em giro alto, {fofo|fofa}, puseram turbina nele e esqueceram a bomba!",
    },
    {
      q: "tedim",
      t: "Chamaram vinte, cozinharam pra cinco, e ontem ele apagou na ladeira do hospital com uma grávida dentro!",
    },
  ],
  h9_taxi_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Subiu a ladeira sem engasgar, nasceu menina e quem desmaiou foi o Odair, uai!" },
    { q: "tedim", t: "Ele te deve uma corrida de táxi pra onde você quiser, {fofo|fofa}!" },
  ],

  h9_juninho_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho"] },
    {
      q: "juninho",
      t: "E o Juninho quitou o escapamento, {apelido}, atrasou oito meses mas quitou, e agora até o furo é do Juninho!",
    },
    {
      q: "juninho",
      t: "Eu vim de ônibus, e o {car:fernao} veio na carreta de vocês, embaixo da lona, e o Bené viu e fingiu que era mudança!",
    },
    {
      q: "juninho",
      t: "Turbina de 47, metanol e pneu de rua, isso é DT-C, eu vim a viagem inteira decorando, DT-C!",
    },
  ],
  h9_jn_antes: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Em Pedra Alta você tem {v_juninho} e eu tenho {d_juninho}, mas aqui ninguém me conhece, então o Juninho tá invicto!",
    },
    {
      q: "juninho",
      t: "Já dei até a entrevista de vencedor, era o único horário da Marina, então agora só falta a corrida!",
    },
  ],
  h9_jn_vitoria: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho", "marina"] },
    { q: "juninho", t: "Marina! Corta a parte em que eu ganhei!" },
    { q: "marina", t: "Juninho, essa parte é a entrevista." },
    {
      q: "juninho",
      t: "Então deixa tudo e pode rir de mim, porque se o canal crescer, quem foi que apareceu nele? O Juninho!",
    },
  ],
  h9_jn_derrota: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho", "bia"] },
    { q: "juninho", t: "A minha entrevista de vencedor tava certa!" },
    { q: "bia", t: "Olha a reação no papel. Tem corrida que acaba com o carro ainda parado." },
  ],

  h9_brasa_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["marina", "bene"] },
    {
      q: "marina",
      t: "Ao vivo, gente: três baterias, um troféu e dois espectadores! Um escreveu que tá pescando!",
    },
    {
      q: "marina",
      t: "A minha semana acaba hoje, {apelido}. Se ninguém assistir, eu ligo pro mercado e falo que volto.",
    },
    { q: "bene", t: "Filma a carreta, moça, o lugar do troféu eu já amarrei, e veio a viagem toda sem soltar." },
  ],
  h9_brasa_antes: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson"] },
    { q: "narr", t: 'A arquibancada ri quando o locutor lê "Ronquel" no microfone.' },
    { q: "narr", t: "A Marina vira a câmera para a grade." },
    {
      q: "nelson",
      t: "São três baterias, {apelido}, numa pista curta e quente. A vistoria da federação também sou eu.",
    },
    { q: "narr", t: "Na grade, uma senhora chega a sombrinha para o lado, até cobrir você também." },
  ],
  h9_brasa_r1: [
    { cena: "autodromo", cenario: "brasa", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Vim vender peça de seis cilindros, bloco, cabeçote, turbina de 80, slick, aí se eu perder não vendo nem a caixa.",
    },
    { q: "marcao", t: "Fica você com a pista um, que na dois tem um remendo logo na saída, e o pneu patina." },
  ],
  h9_brasa_r2: [
    { cena: "autodromo", cenario: "brasa", palco: ["kelly"] },
    { q: "kelly", t: "Ainda corro pro Doutor Valdir. O macacão é dele. Aperta." },
  ],
  h9_brasa_r3: [
    { cena: "autodromo", cenario: "brasa", palco: ["bia"] },
    { q: "narr", t: "Vinte minutos até a última bateria. Dois capôs abertos e um saco de gelo só." },
    {
      q: "bia",
      t: "Sou da equipe até a linha e depois da linha. Nos 201 do meio eu não te conheço.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Vim sozinha, seis horas ouvindo o motor. Quanta gente cabe na carreta de vocês?",
      se: () => !temFlag("bia_equipe"),
    },
    { q: "bia", t: "Metade do gelo é sua. O asfalto tá a 58 graus: você mediu a pressão do pneu ou foi no palpite?" },
    { q: "narr", t: "Na linha, o volante está quente demais para a mão inteira. Você segura com três dedos." },
  ],
  h9_brasa_vitoria: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "marina"] },
    {
      q: "narr",
      t: "Você abre a porta, e o calor sai antes de você. A senhora da sombrinha já está ali com a sombra.",
    },
    {
      q: "nelson",
      t: "Primeira etapa, {campeão|campeã}: o locutor me pediu para soletrar Ronquel, e eu soletrei duas vezes.",
    },
    { cena: "autodromo", cenario: "brasa", palco: ["bene", "nico"] },
    { q: "bene", t: "Vale do Ronco fica a uma janta e meia, {patrão|patroa}. Lá todo mundo corre com garrafa." },
    { q: "nico", t: "Garrafa de quê?" },
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "marina"] },
    { q: "marina", t: "Na chegada eu fiquei quieta, {apelido}, e filmei só a sombrinha daquela senhora." },
    { q: "voce", t: "E alguém viu?" },
    { q: "marina", t: "Quatro mil pessoas, {apelido}, e uma delas perguntou o meu nome." },
    { q: "marina", t: "Aí eu liguei pro mercado e falei que segunda eu não vou." },
  ],
  h9_brasa_derrota: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "bia"] },
    {
      q: "nelson",
      t: "A sombra é ali, {apelido}. A inscrição a gente refaz no meu joelho, quando você quiser.",
    },
    { q: "bia", t: "Pneu quente ganha pressão sozinho. Que tal começar com 10% a menos?" },
  ],
};
