import type { LinhaCena } from "../../../characters";
import { feita, venceuPor } from "../../guards";
import { biaCapitalH8 } from "../bia-side";

const PISTA = { cena: "autodromo", cenario: "superfinal" } as const;

export const CENAS_35: Record<string, LinhaCena[]> = {
  h35_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "tedim"] },
    {
      q: "narr",
      t: 'O prato da Dona Neide veio com um bolo faz dois anos. Hoje volta com outro, e "1 prato" sai da caderneta.',
      se: () => feita("a1_bancada"),
    },
    {
      q: "narr",
      t: "O Seu Zé assou um bolo de fubá e separa metade para a Dona Neide, num prato dele.",
      se: () => !feita("a1_bancada"),
    },
    {
      q: "tio_beto",
      t: "A receita é da Lourdes, a mulher do Avelino.",
    },
    { q: "seu_ze", t: "Açúcar é igual gicleur: põe pouco e prova." },
    { q: "tedim", t: "Guarda um pedaço pra mim, {fofo|fofa}!" },
    { ...PISTA, periodo: "anoitecer", palco: ["nelson"] },
    { q: "nelson", t: "Só uma passada para aquecer, enquanto o bolo esfria." },
  ],
  h35_aquec_fim: [
    { ...PISTA, periodo: "anoitecer", palco: ["nelson"] },
    { q: "nelson", t: "Reação aprovada, {apelido}. Agora vá jantar, que estão esperando você." },
  ],

  h35_final_inicio: [
    { ...PISTA, palco: ["vitor", "bras"] },
    {
      q: "vitor",
      t: "Eu não quis esperar porque hoje era a folga do meu pai. Trocaram, e ele ligou pra saber se eu jantei.",
    },
    { q: "vitor", t: "Se eu vencer, a próxima é na Capital, a seis quadras dele." },
    { q: "bras", t: "Tenho doze pessoas e nenhum plano contra um bolo." },
    { q: "narr", t: "Na primeira fila, o Seu Osório senta com os filhos e uma lata de tinta." },
  ],
  h35_final_antes: [
    { ...PISTA, palco: ["vitor", "nelson"] },
    { q: "narr", t: "Com os dois carros desligados na fila, o Vítor vem a pé até a sua janela." },
    { q: "vitor", t: "Que bom que a final é com você." },
    { q: "voce", t: "Boa sorte." },
    { q: "narr", t: 'Na grade, a Kelly ouve o "boa sorte". Faz que sim.' },
    { q: "voce", t: "Jantou?" },
    { ...PISTA, palco: ["seu_ze", "nico", "nelson"] },
    { q: "narr", t: "O Seu Zé puxa o seu cinto até doer e bate duas vezes no capacete." },
    {
      q: "narr",
      t: "Do lado da Capital, a Bia levanta dois dedos: a pista esfriou 2 graus.",
      se: biaCapitalH8,
    },
    {
      q: "bia",
      t: "Esfriou 2 graus. Sai mais leve. O Vítor eu já avisei.",
      se: () => !biaCapitalH8(),
    },
    { q: "narr", t: "O Juninho segura o microfone e não diz nada." },
    {
      q: "narr",
      t: "O Nico anda de costas na sua frente, com as mãos no ar, até o carro ficar reto.",
    },
    { q: "nelson", t: "Pista um, {apelido}. Pista dois, Calibre. Daqui em diante eu só olho a linha." },
  ],
  h35_final_vitoria: [
    { ...PISTA, palco: ["vitor"] },
    { q: "narr", t: "Na metade da reta o painel vira um borrão. Você troca a marcha de ouvido." },
    { q: "narr", t: "O cinto te segura pelo peito, e dessa vez você se lembra de cada marcha." },
    { q: "narr", t: "Por um segundo, nada. Depois, as cadeiras de casa arrastam no chão, todas de uma vez." },
    { q: "vitor", t: "..." },
    { q: "vitor", t: "Não jantei. Sobrou bolo?" },
    { q: "narr", t: "Na mesa do box 1, alguém pôs um prato a mais." },
    { q: "vitor", t: "Vou ligar pro meu pai. Ano que vem, ele vai ter que vir de ônibus." },
    { ...PISTA, palco: ["nelson", "marina"] },
    {
      q: "nelson",
      t: "{Campeão|Campeã} do Brasil: {apelido}! Esse tempo todo eu só olhei a linha. Hoje eu vi a chegada.",
    },
    { q: "nelson", t: "Ele vinha mais rápido, e não deu tempo.", se: () => venceuPor("largada") },
    { q: "nelson", t: "Ele largou melhor, e você passou.", se: () => venceuPor("pista") },
    {
      q: "nelson",
      t: "Você largou melhor, e ele não chegou mais.",
      se: () => venceuPor("inteira"),
    },
    { q: "marina", t: "Essa parte eu não gravei. Eu tava vendo." },
    { ...PISTA, palco: ["seu_ze"] },
    { q: "narr", t: "O Seu Zé bate com a unha na taça, três vezes." },
    { q: "seu_ze", t: "Essa não é lata." },
    { q: "voce", t: "Segunda, às seis, eu vou polir do mesmo jeito." },
  ],
  h35_final_derrota: [
    { ...PISTA, palco: ["vitor", "tio_beto"] },
    { q: "narr", t: "Você volta devagar, na frente da cidade inteira. Ninguém arrasta uma cadeira." },
    { q: "vitor", t: "Venci. Pedi pro Seu Nelson esperar até amanhã pra escrever o meu nome." },
    { q: "tio_beto", t: "Come bolo e lê o papel da passada, {apelido}." },
  ],

  h35_volta_inicio: [
    { ...PISTA, periodo: "dia", palco: ["tio_beto", "seu_ze", "tedim", "bia"] },
    {
      q: "narr",
      t: 'Segunda-feira. A taça já está polida. Na faixa da praça, tinta fresca em cima do "por enquanto". O time da cidade empatou.',
    },
    { q: "tio_beto", t: "Dirige você, {apelido}. Eu quero ver a cidade passar." },
    { q: "seu_ze", t: "Ele vai frear do lado de lá o caminho todo. Finge que funciona." },
    {
      se: biaCapitalH8,
      q: "bia",
      t: "Bom passeio. Eu só volto pra Capital depois do almoço.",
    },
    {
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "Calibrei os pneus pra passeio.",
    },
    { q: "tedim", t: "Vai devagar, {fofo|fofa}, e aproveita!" },
    { q: "narr", t: 'Na garagem, em "Dar uma volta": 402 metros em até 30 segundos, olhando a rua.' },
  ],
  h35_volta_fim: [
    { cena: "rua", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "De carro, eu nunca passei devagar por aqui.",
    },
    {
      q: "tio_beto",
      t: 'O nome no portão era pra ser "Ronco Fiel". Eu ditei, e o Zé pintou a metade que ouviu.',
    },
    { q: "tio_beto", t: "Vira ali na loja de pesca. Aquela minha vara nunca teve linha." },
    { q: "narr", t: "Ele leva meia hora para escolher a linha. Você espera." },
  ],

  h35_chave_inicio: [
    { ...PISTA, periodo: "anoitecer", palco: ["sam"] },
    { q: "sam", t: "É a segunda vez que você me manda pra casa sem trator, {moço|moça}." },
    { q: "voce", t: "Falei com a prefeitura. Eles emprestam o da obra." },
    { ...PISTA, periodo: "anoitecer", palco: ["nico", "seu_ze", "tio_beto"] },
    { q: "narr", t: "Fim de tarde no Autódromo. Em cima do capô, a chave que morava no prego." },
    { q: "seu_ze", t: "Apareceu um menino no portão que estragou um motor e veio contar. Nico, esse é seu." },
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
    { q: "nico", t: "Essa chave eu não vou perder." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Vai jantar. Eu fico com o motor até ele esfriar." },
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Risquei da caderneta todo o seu açúcar, {fofo|fofa}!" },
    { ...PISTA, periodo: "dia", palco: ["valdir", "bras"] },
    {
      q: "valdir",
      t: "Ninguém nunca perguntou: sou doutor de vaca, {apelido}. Fiquei com as onze, e elas vêm quando eu apito.",
    },
    { q: "bras", t: "Não fico para o jantar. Eu vim buscar a final, e volto sem ela." },
    { cena: "posto", palco: ["juninho", "rafa", "giovani"] },
    {
      q: "juninho",
      t: "{Campeão|Campeã}! Vi um menino andando na bicicleta que eu vendi!",
    },
    { q: "giovani", t: "Fechei o Desmanche mais cedo, fiote. Vamos jantar?" },
    { q: "rafa", t: "Tem gente que arrumou uns amigos. Sem citar nomes." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze", "tedim", "bia"] },
    { se: biaCapitalH8, q: "bia", t: "Ainda tem café? Eu só vou no próximo caminhão da Capital." },
    {
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "Você chega um pouco pra lá? Aí cabe todo mundo.",
    },
    { q: "tio_beto", t: "Amanhã eu vou pescar uma semana, dessa vez com linha." },
    { q: "lazaro", t: "Eu vou com você, Beto." },
    {
      q: "narr",
      t: "O Clemente, de Ribeirão Brasa, veio buscar a corda e para no portão. A mesa inteira bate palma.",
    },
    { q: "narr", t: "O motor esfriou. O Seu Zé tira o plástico da cadeira de couro, olha para os lados e senta." },
    { q: "seu_ze", t: "É só pra ver se aguenta." },
    { q: "narr", t: "Todas as cadeiras ocupadas. Sobrou o balde." },
    { cartao: { nome: "Ronquel BR", titulo: "Fim do modo história" } },
    {
      q: "narr",
      t: "Antes de sentar, você conta. Da cidade: Seu Avelino, Galego, Seu Hélio, Zuleco, o professor, Dona Neide e o prato.",
    },
    {
      q: "narr",
      t: "Da madrugada: Zaqueu, Dona Marta, Paçoca e uma pizza, Tati olhando o céu, Zé Pipoca e, no canto sem lâmpada, o Farol Baixo.",
    },
    {
      q: "narr",
      t: "Da pista: Seu Nelson, Ivone, Kelly, Marcão e as gêmeas, o Vítor, que perdeu o caminhão, e onze vacas na calçada.",
    },
    {
      q: "narr",
      t: "Da estrada: Bené e um piano, Marina, Tuca e a cuia, Nara e um peixe, e a Sam, de trator.",
    },
    { q: "narr", t: "Voltaram todos. Você senta." },
    {
      q: "narr",
      t: "O modo história acaba aqui. A Agenda, o Brasileiro, o Circuito e as revanches continuam, e falta cobrar um recibo.",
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
