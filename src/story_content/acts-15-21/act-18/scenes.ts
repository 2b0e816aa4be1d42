import type { LinhaCena } from "../../../characters";

export const CENAS_18: Record<string, LinhaCena[]> = {
  h18_galao_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "narr", t: "Um senhor de jaleco para no portão com três galões e uma cadeira de escola." },
    {
      q: "quirino",
      t: "Professor Quirino, de química. O nitrometano, {meu caro|minha cara}, é um aluno entusiasmado.",
    },
    { q: "quirino", t: "Ele traz o próprio oxigênio de casa, e é por isso que rende tanto e perdoa tão pouco." },
    { cena: "garagem", palco: ["seu_ze", "quirino"] },
    { q: "narr", t: "Ele desenha a molécula no chão, a giz. O balde do Seu Zé fica sendo o carbono." },
    { q: "seu_ze", t: "Pode ficar, professor. Do lado do extintor e longe da minha marmita, viu?" },
    { q: "quirino", t: "Primeira lição: tanque e linhas que aguentem. Na Internet, procure Nitrometano." },
  ],
  h18_galao_fim: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "quirino", t: "Tanque, linhas e vedações: nota nove. Dez, no primeiro dia, estraga o aluno." },
    { q: "quirino", t: "Comece com 10 a 20% no metanol. A mistura é bem mais rica, e o ponto, menor." },
    { q: "quirino", t: "Aposentado, faço a chamada para o gato. Ele falta muito. Obrigado por ter vindo." },
  ],

  h18_puxada_inicio: [
    { cena: "dyno", palco: ["quirino", "tedim"] },
    { q: "quirino", t: "Prova prática: 1.300 cavalos limpos, sem consulta e sem olhar para o lado." },
    { q: "tedim", t: "E sem chiclete embaixo do rolo, {fofo|fofa}, que eu passo a mão e confiro!" },
  ],
  h18_puxada_fim: [
    { cena: "dyno", palco: ["quirino", "tedim", "seu_ze"] },
    { q: "quirino", t: "Quarenta anos de lousa, {meu caro|minha cara}, e a molécula foi responder justo hoje." },
    {
      q: "tedim",
      t: "{cv} cavalos, mistura certinha! Ele pediu o papel pra corrigir e não achou nada, uai!",
    },
    { q: "seu_ze", t: "O extintor nem saiu do lugar. Quem sumiu foi o meu balde. Ainda tá de carbono." },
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
    { q: "narr", t: 'Desde a última chuva tem um recado a giz no muro do posto: "Traz o guarda-chuva."' },
    { q: "tati", t: "Escrevi porque falar demora mais." },
    { q: "tati", t: "Só no molhado, né. Se o tempo firmar, o Galego vem com o caminhão-pipa." },
  ],
  h18_tati_antes: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Também pus nitrometano. Dez por cento. Chuvisco." },
  ],
  h18_tati_vitoria: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Você pisou sem espirrar água em ninguém. Fica com o giz, que o muro dá pra dois." },
  ],
  h18_tati_derrota: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Força demais na chuva vira nuvem. Pisa aos poucos e volta, que ainda tá pingando." },
  ],

  h18_tambor_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "quirino", t: "O galão acaba na véspera da prova. Um tambor de 200 litros dura o ano letivo." },
    { q: "quirino", t: "Com a bomba, R$ 20.000. O fornecedor foi meu aluno. Ele se lembra da nota que eu dei." },
  ],
  h18_tambor_fim: [
    { cena: "garagem", palco: ["quirino", "seu_ze"] },
    { q: "quirino", t: "No canto mais fresco, com placa de inflamável. Era onde eu sentava os entusiasmados." },
    { q: "seu_ze", t: "Duzentos litros disso, viu? A minha marmita mudou de bairro." },
  ],

  h18_kelly_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Galão? Dispenso. Fico com a garrafa, um bico em cada cilindro. Mas o professor eu quero." },
    { q: "kelly", t: "Troquei o {car:fernao} por um {car:chevette}. Tração atrás. Saudade? Tive. Cinco minutos." },
    {
      q: "kelly",
      t: "Melhor de três. Quem ganhar fica com ele. Lava esse carro. Cheira a recuperação.",
    },
  ],
  h18_kelly_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "kelly",
      t: "{d_kelly} meu, {v_kelly} seu. Garrafa cheia, reação de 0,050. O professor veio. De lancheira.",
    },
  ],
  h18_kelly_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "kelly",
      t: "Larguei antes. Cheguei depois. O professor é seu. Pergunta se ele dá aula às terças.",
    },
    { cena: "garagem", palco: ["quirino", "seu_ze"] },
    { q: "quirino", t: "Nitro, oito. Nitrometano, nove. A reação da moça, dez." },
    { q: "quirino", t: "Quarenta anos de escola, e nunca ninguém tinha brigado para ficar na minha sala." },
    {
      q: "seu_ze",
      t: "A Vultra Metanol quer o nome no carro. Mandou copos. Eu continuo bebendo com a mão.",
    },
  ],
  h18_kelly_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Você piscou e eu já tava em segunda. Às terças ele é meu. Treina a largada e vem buscar." },
  ],
};
