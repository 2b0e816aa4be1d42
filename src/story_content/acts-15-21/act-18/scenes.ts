import type { LinhaCena } from "../../../characters";

export const CENAS_18: Record<string, LinhaCena[]> = {
  h18_galao_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "narr", t: "Um senhor de jaleco para no portão com três galões e uma cadeira de escola." },
    {
      q: "quirino",
      t: "Professor Quirino, de química. O nitrometano, {meu caro|minha cara}, é um aluno entusiasmado.",
    },
    {
      q: "quirino",
      t: "Desenhei no chão, a giz: ele traz o próprio oxigênio. Rende muito, perdoa pouco.",
    },
    { q: "voce", t: "E a cadeira?" },
    { q: "quirino", t: "Trouxe da minha sala, no dia em que me aposentaram." },
    { q: "voce", t: "Quem senta nela?" },
    { q: "quirino", t: "Ninguém, por enquanto. Eu queria dar aula mais um ano, nem que fosse para uma pessoa." },
    { cena: "garagem", palco: ["seu_ze", "quirino"] },
    { q: "seu_ze", t: "Põe tudo ali, professor. Do lado do extintor e longe da minha marmita, viu?" },
    { q: "voce", t: "Eu dormia em química." },
    { q: "quirino", t: "Primeira lição: tanque e linhas que aguentem. Na Internet, procure Nitrometano." },
  ],
  h18_galao_fim: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "quirino", t: "Tanque e linhas prontos. Comece com 10 a 20% no metanol, bem mais combustível e menos ponto." },
    { q: "quirino", t: "Em casa eu faço a chamada para o gato, e ele falta muito. Posso voltar amanhã?" },
  ],

  h18_puxada_inicio: [
    { cena: "dyno", palco: ["quirino", "tedim"] },
    { q: "quirino", t: "Prova prática: 1.300 cavalos limpos. O examinado sou eu." },
    { q: "quirino", t: "Este ano já errei uma dose. Se errar esta também, eu levo a cadeira embora." },
    { q: "tedim", t: "Leva nada, professor! Puxa ele comigo! Aqui a gente mede antes de reprovar." },
  ],
  h18_puxada_fim: [
    { cena: "dyno", palco: ["quirino", "tedim", "seu_ze"] },
    { q: "tedim", t: "{cv} cavalos, mistura certinha! E eu chorando aqui dentro, uai, que é proibido!" },
    { q: "quirino", t: "É o escapamento, senhor Vorara. Nitrometano queimado arde no olho." },
    { q: "quirino", t: "Quarenta anos de lousa, {meu caro|minha cara}, e a molécula foi responder justo hoje." },
    { q: "narr", t: "A fumaça já saiu toda pelo portão. Ele continua limpando os óculos." },
    {
      q: "seu_ze",
      t: "O extintor nem saiu do lugar. Deixa a cadeira onde tá, professor.",
    },
  ],

  h18_quirino_inicio: [
    { cena: "dyno", palco: ["quirino"] },
    {
      q: "quirino",
      t: "O meu {car:bravio} falha em cima e esquenta. Na aula de mapas, confesso, eu faltei.",
    },
    { q: "quirino", t: "Está com o senhor Vorara. Aceite o serviço e, por favor, não comente com a turma." },
  ],
  h18_quirino_fim: [
    { cena: "dyno", palco: ["quirino"] },
    {
      q: "quirino",
      t: "Mistura pobre. Dosei como metanol puro. E o rótulo do galão fui eu que escrevi.",
    },
    { q: "quirino", t: "Nota três. Rótulo se lê antes." },
  ],

  h18_tati_inicio: [
    { cena: "rua", palco: ["tati"] },
    { q: "narr", t: 'No muro do posto, a giz: "Traz o guarda-chuva." A letra já foi refeita muitas vezes.' },
    { q: "tati", t: "Toda chuva apaga o recado, né. Aí eu espero secar e escrevo de novo." },
    { q: "tati", t: "Só corro no molhado. Se o tempo firmar, o Galego vem com o caminhão-pipa." },
    { q: "tati", t: "Ele molha a rua e vai embora. Eu queria correr com quem fica até secar." },
  ],
  h18_tati_antes: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Também pus nitrometano, dez por cento, só pra dar um chuvisco." },
  ],
  h18_tati_vitoria: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Você pisou sem espirrar água em ninguém. Fica com o giz, que o muro dá pra dois." },
    { q: "narr", t: "Você fica até a rua secar." },
  ],
  h18_tati_derrota: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Força demais na chuva só faz fumaça, né. Pisa aos poucos e volta, que ainda tá pingando." },
  ],

  h18_tambor_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "quirino", t: "De galão em galão, cada corrida sai mais cara. Um tambor de 200 litros dura o ano letivo." },
    { q: "quirino", t: "Com a bomba, R$ 20.000. O fornecedor foi meu aluno. Ele se lembra da nota que eu dei." },
  ],
  h18_tambor_fim: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "quirino", t: "No canto mais fresco, com placa de inflamável. Era onde eu sentava os entusiasmados." },
    { q: "seu_ze", t: "O extintor eu pus do lado." },
  ],

  h18_kelly_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "kelly",
      t: "Troquei o {car:fernao} num {car:chevette}. Pus nitro, um bico por cilindro.",
    },
    { q: "kelly", t: "O galão, dispenso. O professor, eu quero." },
    { q: "kelly", t: "Larguei a escola com quinze anos, pra trabalhar. Ninguém perguntou se eu queria." },
    { q: "kelly", t: "Melhor de três. Quem ganhar fica com as terças dele." },
  ],
  h18_kelly_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "O professor veio. De lancheira. Pediu o boletim. Ganhei {d_kelly}. Perdi {v_kelly}." },
    { q: "kelly", t: "Garrafa cheia. Reação, 0,050. Agora eu não posso perder." },
  ],
  h18_kelly_vitoria: [
    { cena: "autodromo", palco: ["kelly", "quirino"] },
    { q: "kelly", t: "Cheguei depois. O professor é seu. Pergunta se ele dá aula às terças." },
    { q: "quirino", t: "Às terças, sim, às sete. A senhorita traga um caderno." },
    { q: "kelly", t: "Já comprei." },
    { q: "quirino", t: "Em quarenta anos de escola, eu só tinha visto briga para sair da minha sala." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "bia"] },
    { q: "seu_ze", t: "A Vultra Metanol quer o nome no carro, {menino|menina}, e mandou um jogo de copos." },
    { q: "narr", t: "Terça, sete da noite. A Kelly senta na cadeira de escola e abre o caderno." },
    { q: "narr", t: "23h14, a hora em que o Brás chamava. O rádio está sem pilha, e a Bia olha para ele." },
  ],
  h18_kelly_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Às terças o professor é meu. Olha a sua reação no papel e vem buscar." },
  ],
};
