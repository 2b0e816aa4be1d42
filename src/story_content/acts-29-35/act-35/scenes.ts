/*
 * Carries the script of act 35, the final and everything after it, as ordered lines under scene
 * keys. The lists mix stage lines, speech, animations and, at the very end, title cards. Three
 * sources of earlier progress shape the text through se: feita for single ids, viuAbertura for the
 * opening, and biaCapitalH8 for the side Bia stands on. The conditions are functions, so they
 * reflect the state at the time they are called, not at load. They can affect stage lines as well
 * as speech, so cast and dialogue have to be kept in step.
 */
import type { LinhaCena } from "../../../characters";
import { feita, viuAbertura } from "../../guards";
import { biaCapitalH8 } from "../bia-side";

/**
 * Base for the track's stage lines in this act. It leaves out palco and periodo because those
 * change between scenes: the final has no periodo, the warm-up adds "anoitecer" and the morning
 * after adds "dia". Spreading copies the two properties, so a stage line can add or override keys
 * without altering this object. The readonly effect of as const exists only in the type check.
 */
const PISTA = { cena: "autodromo", cenario: "superfinal" } as const;

/**
 * In h35_final_antes the cast itself depends on biaCapitalH8. When it is true, she is absent from
 * palco and the narrator describes her signal from the other side; when it is false, she is in
 * palco and says the 2 degrees herself. Those four conditions must agree, or she would speak while
 * off stage. The key bet turns the usual outcome round: the loser takes it, so Nico receives it in
 * h35_chave_vitoria, and h35_chave_derrota asks for another run. The h35_rep lists address a
 * champion, so they suit only races after the final is won.
 */
export const CENAS_35: Record<string, LinhaCena[]> = {
  h35_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "tedim"] },
    {
      q: "narr",
      t: '"1 prato" continua na caderneta. Hoje ele volta para a Dona Neide, com um bolo em cima.',
      // The plate in the notebook is mentioned only if a1_bancada is done, as the sentence says
      // the entry is still there and would puzzle anyone who never saw it written. This version
      // must also bring in the cake: Tio Beto's next line speaks of the first batch, Nelson waits
      // for the cake to cool, and h35_final_inicio and h35_final_vitoria return to it.
      se: () => feita("a1_bancada"),
    },
    {
      q: "narr",
      t: "O Seu Zé assou um bolo de fubá e separa metade para a Dona Neide, num prato dele.",
      // Takes over when a1_bancada is not done: feita gives false, the line above drops out and
      // !false is true here. The cake is introduced without the notebook, and the plate is now Seu
      // Zé's own, so nothing is being returned. Since exactly one of the pair passes for a given
      // state, their order does not matter, but both must stay between the stage line and Tio
      // Beto's remark about the burnt batch.
      se: () => !feita("a1_bancada"),
    },
    {
      q: "tio_beto",
      t: "A primeira fornada o Zé queimou e escondeu no balde.",
    },
    { q: "seu_ze", t: "Açúcar é igual gicleur: põe pouco e prova." },
    { q: "seu_ze", t: "O Vítor veio me contar a sua reta, marcha por marcha. Hoje o seu cinto quem aperta sou eu." },
    { q: "tedim", t: "Guarda um pedaço pra mim! O açúcar desse eu não anoto!" },
    { ...PISTA, periodo: "anoitecer", palco: ["nelson"] },
    { q: "nelson", t: "Só uma passada para aquecer, enquanto o bolo esfria." },
  ],
  h35_aquec_fim: [
    { ...PISTA, periodo: "anoitecer", palco: ["nelson"] },
    { q: "nelson", t: "Reação aprovada, {apelido}. Agora vá jantar. Não é regulamento, é pedido." },
  ],

  h35_final_inicio: [
    { ...PISTA, palco: ["vitor", "bras"] },
    { q: "vitor", t: "Meu pai ligou. Ele sempre pergunta o tempo. Hoje perguntou se eu jantei." },
    { q: "bras", t: "Eu tenho doze pessoas, um caminhão e nenhum plano contra um bolo." },
    { q: "narr", t: "Na primeira fila, o Seu Osório está sentado entre os dois filhos, com uma lata de tinta." },
    { q: "voce", t: "Seu Osório, eu apostei o seu metro de pista." },
    { q: "narr", t: '"Apostou", ele diz. "Agora vai lá e traz de volta."' },
  ],
  h35_final_antes: [
    { ...PISTA, palco: ["vitor"] },
    { q: "voce", t: "Boa sorte, Vítor." },
    { ...PISTA, palco: ["seu_ze", "nelson"], se: biaCapitalH8 },
    { ...PISTA, palco: ["seu_ze", "bia", "nelson"], se: () => !biaCapitalH8() },
    { q: "narr", t: "O Seu Zé puxa o seu cinto até doer e bate duas vezes no capacete." },
    { q: "narr", t: "Do lado da Capital, a Bia levanta dois dedos: a pista esfriou 2 graus.", se: biaCapitalH8 },
    { q: "bia", t: "Esfriou 2 graus. Sai mais leve. O Vítor eu já avisei.", se: () => !biaCapitalH8() },
    { q: "narr", t: 'Do lado da Capital começa o coro: "A pé! A pé! A pé!"', se: viuAbertura },
    { q: "narr", t: 'O Juninho não grita. Fala uma vez só: "De pé." Duas mil cadeiras estalam.' },
    { q: "nelson", t: "Pista um, {apelido}. Pista dois, Calibre. Daqui em diante eu só olho a linha." },
    { ...PISTA, palco: ["vitor"] },
    { q: "vitor", t: "O cronômetro não conhece ninguém. O seu tempo eu sei de cor." },
    { q: "voce", t: "Jantou?" },
  ],
  h35_final_vitoria: [
    { ...PISTA, palco: ["vitor", "bras", "nelson"] },
    { q: "narr", t: "Na metade da reta o painel vira um borrão. Você troca a marcha de ouvido." },
    { q: "narr", t: "O placar ficou lá atrás. Você não olha. Ninguém grita." },
    { q: "narr", t: "Na linha, o Seu Nelson levanta a cabeça." },
    { q: "nelson", t: "Pista um." },
    { q: "nelson", t: "Então é assim que acaba." },
    { anim: "tremor", dur: 1, forca: 0.7, espera: true },
    {
      q: "narr",
      t: 'Um rojão velho sobe da arquibancada e estoura. "A gente ganhou!", grita uma senhora de avental.',
    },
    { q: "vitor", t: "..." },
    { q: "vitor", t: "Não jantei. Sobrou bolo?" },
    { q: "bras", t: "A final fica aqui. Alguém me empresta uma caneta?" },
    { q: "narr", t: 'Ele vira a lista e escreve de novo, do começo: "1. Pedra Alta".' },
    { ...PISTA, palco: ["nelson", "marina"] },
    { q: "nelson", t: "{Campeão|Campeã} do Brasil: {apelido}, de Pedra Alta!" },
    { q: "marina", t: "Essa parte eu não gravei. Eu tava vendo." },
  ],
  h35_final_derrota: [
    { ...PISTA, palco: ["vitor", "tio_beto"] },
    { q: "narr", t: "Você volta devagar, na frente da cidade inteira, e ninguém arrasta uma cadeira." },
    { q: "vitor", t: "A vitória só vale com a minha assinatura, e a minha caneta falhou." },
    { q: "vitor", t: "Corremos de novo amanhã." },
    { q: "tio_beto", t: "Come bolo e dorme, {apelido}. Amanhã a gente esquenta esse pneu com mais calma." },
  ],

  h35_volta_inicio: [
    { ...PISTA, periodo: "dia", palco: ["tio_beto", "seu_ze", "tedim", "bia"] },
    {
      q: "narr",
      t: "Segunda-feira, às seis. O Seu Zé bate com a unha na taça que você está polindo.",
    },
    { q: "seu_ze", t: "Essa não é lata." },
    { ...PISTA, periodo: "dia", palco: ["sam"] },
    { q: "sam", t: "É a segunda vez que você me manda pra casa sem trator, {moço|moça}." },
    { q: "voce", t: "Tem um na carreta do Bené. É da loja." },
    {
      q: "narr",
      t: 'Na porta do seu ProMod, onde estava escrito "Ronquel", está escrito "Tratores Boa Terra". Por um ano.',
    },
    { q: "sam", t: "Então o manual fica com você. Um dia eu venho buscar." },
    { ...PISTA, periodo: "dia", palco: ["tio_beto", "seu_ze", "tedim", "bia"] },
    { q: "narr", t: 'Na faixa da praça, tinta fresca em cima do "por enquanto". O Pedrinha empatou, e teve carreata.' },
    { q: "tio_beto", t: "Dirige você, {apelido}. Eu quero ver a cidade passar." },
    { q: "narr", t: "Ele apalpa o bolso. Desta vez tem uma chave nele." },
    { q: "seu_ze", t: "Ele vai frear do lado de lá o caminho todo, {apelido}. Finge que funciona, que ele sossega." },
    {
      se: biaCapitalH8,
      q: "bia",
      t: "Bom passeio. Eu só volto pra Capital depois do almoço.",
    },
    {
      // Closing line of the scene when biaCapitalH8 is false; otherwise the one above closes it
      // with her return to the Capital after lunch. Here she is in palco in both cases, unlike in
      // h35_final_antes, so only the words differ and the stage line needs no condition. The pair
      // in h35_fim follows the same split: there she waits for the next lorry if true and asks for
      // room if false. Keep the two scenes consistent when changing where she lives or works.
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "Calibrei os pneus pra passeio.",
    },
  ],
  h35_volta_fim: [
    { cena: "rua", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Aqui eu sempre passei depressa, com o pão na mão. Olha, tem uma sorveteria.",
    },
    {
      q: "tio_beto",
      t: "O nome no portão eu ditei pro Zé. Do lado esquerdo.",
    },
    { q: "tio_beto", t: "Vira ali na loja de pesca." },
    { q: "narr", t: "Ele leva meia hora para escolher a linha. Você espera." },
  ],

  h35_chave_inicio: [
    { ...PISTA, periodo: "anoitecer", palco: ["nico", "seu_ze", "tio_beto"] },
    { q: "narr", t: "Em cima do capô do {car:fernao}, a chave que morava no prego." },
    {
      q: "seu_ze",
      t: "Nico, tem um menino no portão que estragou um motor e veio contar. Vai lá você, que esse é seu.",
    },
    { q: "nico", t: "Meu? E eu ensino em que carro, se no de corrida não dá pra errar?" },
    { q: "tio_beto", t: "Combinado ao contrário: quem perder leva a chave." },
  ],
  h35_chave_antes: [
    { ...PISTA, palco: ["nico"] },
    { q: "nico", t: "Se eu perder, eu ganho? Então por que eu tô querendo ganhar?" },
  ],
  h35_chave_vitoria: [
    { ...PISTA, palco: ["nico"] },
    { q: "nico", t: "Perdi. Por quanto tempo a chave fica comigo?" },
    { anim: "chave", de: -0.1, ate: 0, dur: 1.6, espera: true },
    { q: "voce", t: "Uma semana." },
  ],
  h35_chave_derrota: [
    { ...PISTA, palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Ah, não, eu ganhei!" },
    { q: "seu_ze", t: "De novo, {apelido}. O menino precisa perder." },
  ],

  h35_fim: [
    { cena: "garagem", periodo: "noite", palco: ["nico", "tio_beto"] },
    { q: "narr", t: 'Na caderneta da parede, com a sua letra: "Chave: emprestada ao Nico, 1 semana".' },
    { q: "tio_beto", t: "Conheço essa semana." },
    { q: "nico", t: "Essa chave eu não perco. Amarrei no pescoço." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "lazaro"] },
    { q: "tio_beto", t: "Amanhã eu vou pescar, {apelido}. Uma semana, dessa vez com linha." },
    { q: "lazaro", t: "Eu vou com você, Beto." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "tedim", "bia"] },
    { q: "bia", t: "Ainda tem café? Eu só vou no próximo caminhão da Capital.", se: biaCapitalH8 },
    { q: "bia", t: "Você chega um pouco pra lá? Aí cabe todo mundo.", se: () => !biaCapitalH8() },
    { q: "seu_ze", t: "Vai jantar, {apelido}. Eu fico com o motor até ele esfriar." },
    { q: "narr", t: "O motor esfriou. O Seu Zé tira o plástico da cadeira de couro, olha para os lados e senta." },
    { q: "seu_ze", t: "É só pra ver se aguenta." },
    { q: "narr", t: "Você conta quem voltou." },
    { q: "narr", t: "O Paçoca corta uma pizza em oito e leva uma fatia até o escuro. O escuro agradece." },
    { q: "narr", t: "O pai do Tuca segura a cuia do filho. Não deixa esfriar." },
    { q: "narr", t: '"Aquele da corda" para no portão. Gritam lá de dentro: "Entra, Clemente!"' },
    { q: "narr", t: "Todas as cadeiras ocupadas. Sobrou o balde." },
    { cartao: { nome: "Ronquel BR", titulo: "Fim do modo história" } },
    {
      cartao: {
        nome: "A Agenda, o Brasileiro, o Circuito e as revanches continuam",
        titulo: "E falta cobrar um recibo",
      },
    },
  ],

  h35_rep_antes: [
    { ...PISTA, palco: ["nelson"] },
    { q: "nelson", t: "De volta, {campeão|campeã}. Pista um, {apelido}. Agora eu olho também a chegada." },
  ],
  h35_rep_vitoria: [
    { ...PISTA, palco: ["vitor"] },
    { q: "vitor", t: "Perdi de novo. Quer provar o meu bolo? Ficou reto." },
  ],
  h35_rep_derrota: [
    { ...PISTA, palco: ["nelson"] },
    { q: "nelson", t: "Hoje não. Guardaram um pedaço de bolo para você, e a Secretaria continua aberta." },
  ],
};
