import type { LinhaCena } from "../../../characters";

export const CENAS_18: Record<string, LinhaCena[]> = {
  h18_galao_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "narr", t: "Um senhor de jaleco para no portão com três galões e uma cadeira de escola." },
    { q: "quirino", t: "Professor Quirino, química. O nitrometano é um aluno entusiasmado, {meu caro|minha cara}." },
    { q: "quirino", t: "Traz o próprio oxigênio de casa. Rende muito e perdoa pouco." },
    { cena: "garagem", palco: ["seu_ze", "quirino"] },
    { q: "narr", t: "Ele desenha a molécula no chão, a giz. O balde do Seu Zé fica sendo o carbono." },
    { q: "seu_ze", t: "Pode ficar. Do lado do extintor e longe da minha marmita." },
    { q: "quirino", t: "Primeira lição: tanque e linhas que aguentem. No Computador, procure Nitrometano." },
  ],
  h18_galao_fim: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "quirino", t: "Tanque, linhas e vedações: nota nove. Dez, no primeiro dia, estraga o aluno." },
    { q: "quirino", t: "Comece com 10 a 20% no metanol. A mistura é bem mais rica, e o ponto, menor." },
  ],

  h18_puxada_inicio: [
    { cena: "dyno", palco: ["quirino", "tedim"] },
    { q: "quirino", t: "Prova prática: 1.300 cavalos limpos. Sem consulta." },
    { q: "tedim", t: "E sem chiclete embaixo do rolo, {fofo|fofa}! Eu passo a mão e confiro!" },
  ],
  h18_puxada_fim: [
    { cena: "dyno", palco: ["quirino", "tedim", "seu_ze"] },
    { q: "quirino", t: "Quarenta anos de lousa, {meu caro|minha cara}, e hoje a molécula respondeu." },
    { q: "tedim", t: "{cv} cavalos, mistura certinha! Ele pediu o papel pra corrigir e não achou nada, uai!" },
    { q: "seu_ze", t: "E o extintor nem saiu do lugar. Bom extintor." },
  ],

  h18_quirino_inicio: [
    { cena: "dyno", palco: ["quirino"] },
    { q: "quirino", t: "O meu {car:bravio} falha em cima e esquenta. De química eu entendo. De mapa, faltei à aula." },
    { q: "quirino", t: "Está com o senhor Vorara. Aceite o serviço e não comente com a turma." },
  ],
  h18_quirino_fim: [
    { cena: "dyno", palco: ["quirino"] },
    { q: "quirino", t: "Mistura pobre. Dosei como se fosse metanol puro. E o rótulo fui eu que escrevi." },
    { q: "quirino", t: "Nota três. Rótulo se lê antes." },
  ],

  h18_tati_inicio: [
    { cena: "rua", palco: ["tati"] },
    { q: "narr", t: 'Desde a última chuva tem um recado a giz no muro do posto: "Traz o guarda-chuva."' },
    { q: "tati", t: "Escrevi porque falar demora mais." },
    { q: "tati", t: "Só no molhado. Se o tempo firmar, o Galego vem com o caminhão-pipa." },
  ],
  h18_tati_antes: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Também pus nitrometano. Dez por cento. Chuvisco." },
  ],
  h18_tati_vitoria: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Você pisou sem espirrar água em ninguém. Fica com o giz. O muro dá pra dois." },
  ],
  h18_tati_derrota: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Força demais na chuva vira nuvem. Tira pressão e volta. Ainda tá pingando." },
  ],

  h18_tambor_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "quirino", t: "Galão acaba sempre na véspera da prova. Um tambor de 200 litros dura o ano letivo." },
    { q: "quirino", t: "Com a bomba, R$ 20.000. O fornecedor foi meu aluno. Ainda se lembra da nota." },
  ],
  h18_tambor_fim: [
    { cena: "garagem", palco: ["quirino", "seu_ze"] },
    { q: "quirino", t: "No canto mais fresco, com placa de inflamável. Era onde eu sentava os entusiasmados." },
    { q: "seu_ze", t: "E o extintor do lado. Já tão conversando." },
  ],

  h18_kelly_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Galão? Fico com a garrafa. Um bico em cada cilindro." },
    { q: "kelly", t: "Troquei o {car:fernao} por um {car:chevette}. Tração atrás. Saudade? Tive. Cinco minutos." },
    { q: "kelly", t: "Melhor de três, na Secretaria. Lava o carro antes. Tá cheirando a laboratório." },
  ],
  h18_kelly_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Eu {d_kelly}, você {v_kelly}. Garrafa cheia, reação de 0,050. Ia respirar fundo? Não dá tempo." },
  ],
  h18_kelly_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Larguei antes. Cheguei depois. O que tem nesse galão? Não conta. Empresta." },
    { cena: "garagem", palco: ["quirino", "seu_ze"] },
    { q: "quirino", t: "Nitro, oito. Nitrometano, nove. A reação da moça, dez." },
    { q: "seu_ze", t: "A Vultra Metanol quer o nome no carro. Mandou um jogo de copos. Ninguém teve coragem." },
  ],
  h18_kelly_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Você piscou. Eu já tava em segunda. Galão não larga por ninguém. Treina." },
  ],
};
