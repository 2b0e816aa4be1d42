import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

export const CENAS_9: Record<string, LinhaCena[]> = {
  h9_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "narr", t: "Na porta da Secretaria, um cartaz com quatro cidades e uma linha em branco." },
    { q: "nelson", t: "Ribeirão Brasa, Vale do Ronco, Vila Faísca e Chapadão do Vento." },
    { q: "nelson", t: "A final, informo com orgulho, é aqui." },
    {
      q: "nelson",
      t: "Três vitórias no Circuito do Interior e a linha em branco é sua. Tenho letra boa.",
    },
    { cena: "autodromo", cenario: "brasa", palco: ["bene", "marina"] },
    { q: "narr", t: "Ribeirão Brasa. Trinta e nove graus, e o ar cheira a caramelo." },
    { q: "marina", t: "Oi, gente, Marina, do canal! Posso filmar a equipe? Quem é o chefe?" },
    { q: "bene", t: "Da corda sou eu." },
    { q: "marina", t: "{apelido}, me dá uma frase, qualquer uma. Silêncio não tem legenda." },
    { q: "marina", t: 'Serve! "Exclusivo: garagem misteriosa chega ao interior e não explica nada."' },
  ],
  h9_interior_fim: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "marina"] },
    {
      q: "nelson",
      t: "Escrevi Ronquel no cartaz. Perguntaram o que significa, e eu mandei ler o regulamento.",
    },
    { q: "marina", t: 'Manchete: "Ronquel ganha três". O primeiro comentário pergunta se é remédio.' },
  ],

  h9_calor_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["bia"] },
    { q: "bia", t: "39 graus na sombra. O ar daqui tem 4% menos ar." },
    { q: "bia", t: "O intercooler frontal tira o calor da turbina. O metanol tira o que sobrar." },
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "E eu quero 700 cavalos limpos, {fofo|fofa}! Suado pode! Sujo, não!" },
  ],
  h9_calor_fim: [
    { cena: "dyno", palco: ["tedim", "bia"] },
    { q: "tedim", t: "{cv} cavalos! O ventilador desligou de vergonha, uai!" },
    { q: "bia", t: "Ar da admissão: 41 graus. O meu café tá 20 acima. Parabéns pelos dois." },
  ],

  h9_taxi_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    {
      q: "tedim",
      t: "O {car:astra} do Odair apaga em giro alto, {fofo|fofa}, e taxista parado conta piada. Já ouvi todas!",
    },
    {
      q: "tedim",
      t: "Puseram turbina e esqueceram a bomba! Chamaram vinte e cozinharam pra cinco, uai!",
    },
  ],
  h9_taxi_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Saiu daqui sem engasgar nem na piada, {fofo|fofa}!" },
    { q: "tedim", t: "O Odair mandou dizer que a próxima corrida é de graça. Das que param no semáforo, uai." },
  ],

  h9_juninho_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho"] },
    { q: "juninho", t: "{apelido}! Quitei o escapamento! Vinte e quatro parcelas! Agora até o furo é meu!" },
    {
      q: "juninho",
      t: "O {car:fernao} veio na carreta de vocês, embaixo da lona! O Bené fingiu que não viu!",
    },
    { q: "juninho", t: "Turbina de 47, metanol e pneu de rua! É DT-C! Vim decorando a sigla!" },
  ],
  h9_jn_antes: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Tá {v_juninho} pra você e {d_juninho} pra mim! Mas isso é lá em casa! Aqui ninguém sabe de nada!",
    },
    { q: "juninho", t: "Já dei a entrevista de vencedor! Era o horário que a Marina tinha!" },
  ],
  h9_jn_vitoria: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho", "marina"] },
    { q: "juninho", t: "Marina! Corta a parte em que eu ganhei!" },
    { q: "marina", t: "Juninho, essa parte é a entrevista." },
    { q: "juninho", t: "Então deixa só a buzina! A buzina foi boa!" },
  ],
  h9_jn_derrota: [
    { cena: "autodromo", cenario: "brasa", palco: ["juninho", "bia"] },
    { q: "juninho", t: "Ganhei fora de casa, pô! A entrevista tava certa! Eu adivinho as coisas!" },
    { q: "bia", t: "Olha a reação no papel da passada. Essa corrida acabou com o carro ainda parado." },
  ],

  h9_brasa_inicio: [
    { cena: "autodromo", cenario: "brasa", palco: ["marina", "bene"] },
    {
      q: "marina",
      t: "Ao vivo, gente! Temos dois espectadores, e um escreveu que tá pescando!",
    },
    { q: "marina", t: "E na cantina tem bolão de quem quebra primeiro! Vocês tão ganhando de longe!" },
    { q: "bene", t: "O troféu vai no meio da carreta. Já deixei o lugar amarrado." },
  ],
  h9_brasa_antes: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson"] },
    {
      q: "nelson",
      t: "São três baterias, e quem perde uma sai. A vistoria é da federação: sou eu, de colete.",
    },
    { q: "nelson", t: "A pista é curta e quente. Artigo 18: quem acha sombra divide." },
  ],
  h9_brasa_r1: [
    { cena: "autodromo", cenario: "brasa", palco: ["marcao"] },
    { q: "marcao", t: "Vim vender peça de seis cilindros. Peça minha não volta. Cliente volta." },
    { q: "marcao", t: "Turbina de 80 e pneu slick. Se eu ganhar, é propaganda. Se eu perder, é amostra grátis." },
  ],
  h9_brasa_r2: [
    { cena: "autodromo", cenario: "brasa", palco: ["kelly"] },
    { q: "kelly", t: "Macacão do Doutor Valdir. Tá apertando. Ele diz que encolheu." },
    { q: "kelly", t: 'Você ia falar "então tira". Corre.' },
  ],
  h9_brasa_r3: [
    { cena: "autodromo", cenario: "brasa", palco: ["bia"] },
    {
      q: "bia",
      t: "Sou da equipe até a linha e depois da linha. Nos 201 do meio eu não te conheço.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Vim sozinha, seis horas ouvindo o motor. Ele perguntou de você.",
      se: () => !temFlag("bia_equipe"),
    },
    { q: "bia", t: "Asfalto a 58 graus. Quem errar a pressão do pneu perde. A minha eu medi agora." },
  ],
  h9_brasa_vitoria: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "marina"] },
    { q: "nelson", t: "Primeira etapa, {campeão|campeã}. O locutor pediu para soletrar Ronquel, e eu ajudei até o Q." },
    { q: "marina", t: "Gente, vou ter que regravar a chegada. Só dá pra ouvir eu gritando." },
    { cena: "autodromo", cenario: "brasa", palco: ["bene", "nico"] },
    { q: "bene", t: "Ninguém acertou o bolão, {patrão|patroa}. O dinheiro virou janta." },
    { q: "bene", t: "Vale do Ronco fica a outra janta e meia. Lá todo mundo corre com garrafa." },
    { q: "nico", t: "Garrafa de quê?" },
  ],
  h9_brasa_derrota: [
    { cena: "autodromo", cenario: "brasa", palco: ["nelson", "bia"] },
    { q: "nelson", t: "Quem perde a bateria sai da etapa. A inscrição reabre na Secretaria, e a sombra não fecha." },
    { q: "bia", t: "Pneu quente incha. Começa com um tiquinho menos de pressão. Um tiquinho é 10%." },
  ],
};
