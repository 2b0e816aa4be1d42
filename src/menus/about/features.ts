import type { Grupo } from "./versions/record";

/** What the game has. The car names stand in the order of the dealership's catalogue. */
export const RECURSOS_JOGO: Grupo[] = [
  {
    tit: "Carros e motores",
    itens: [
      "São 42 carros com a cara do Brasil: {nome:fernao}, {nome:fernao_sedan}, {nome:imperial_cupe}, {nome:imperial_rural}, {nome:bravio}, {nome:fusca}, {nome:chevette}, {nome:astra}, {nome:fernao_picape}, {nome:polux}, {nome:altair}, {nome:cometa_picape}, {nome:fernao_perua}, {nome:lida}, {nome:atlas}, {nome:lince}, {nome:soberano}, {nome:varsa}, {nome:kensei}, {nome:impar}, {nome:pareo}, {nome:caicara}, {nome:temporal}, {nome:marola_perua}, {nome:marola}, {nome:imperial_embaixador}, {nome:soberano_perua}, {nome:santa_luzia}, {nome:brisa}, {nome:brisa_picape}, {nome:sabia}, {nome:vertice}, {nome:pipo}, {nome:fernao3}, {nome:carijo}, {nome:cerrado}, {nome:jaguatirica}, {nome:jaguatirica_v6}, {nome:boiadeira}, {nome:tropeira}, {nome:corisco} e {nome:flecha}.",
      "São 25 famílias de motor, do boxer a ar ao V8 e ao diesel, com curva, peso e som próprios.",
      "Troca de motor com kit de adaptação para cada carro, motores completos na loja e usados no desmanche.",
      "Cada bloco aguenta um torque. Acima dele, só com pistões e bielas forjados ou billet.",
      "Concessionária de carros novos e um desmanche onde pode faltar motor, câmbio ou roda.",
    ],
  },
  {
    tit: "Oficina",
    itens: [
      "Cofre do motor em pixel 3D: toque na peça para trocar.",
      "Peça que pede outra é instalada na ordem certa, com a conta à vista.",
      "Bomba, bicos e combustível que precisam acompanhar a potência.",
      "Cabeçotes, comandos, borboletas e coletores de escape que mudam a curva e o som.",
      "Turbinas de 47 a 106 mm, wastegate, intercooler e quatro lugares para a saída do escape.",
      "Blower, compressor centrífugo e bi-turbo no seis cilindros e no V8.",
      "Rodas, pneus, suspensão por eixo, wheelie bar, gaiola, paraquedas, pintura, adesivos e o seu nome na porta.",
      "Ligue o motor e acelere ali mesmo, com o capô aberto.",
    ],
  },
  {
    tit: "Acerto",
    itens: [
      "Módulo de injeção com mapas, lambda alvo, 2-step, pressão por marcha e controle de tração.",
      "Carburador com gicleur, corretor de ar e ponto no distribuidor.",
      "Dinamômetro de rolo, com puxada automática ou dirigida por você.",
      "Tela do painel programável e datalog de cada puxada.",
      "Referência do Seu Zé e preparação em quatro estágios.",
    ],
  },
  {
    tit: "Pista e rua",
    itens: [
      "Burnout com temperatura de pneu, árvore normal ou profissional, largada no pé ou no 2-step, trocas e paraquedas.",
      "O turbo demora e chega de uma vez; o aspirado responde na hora.",
      "Ruas e pistas em camadas, de dia, de noite e na chuva.",
      "Rachas com aposta e tempo previsto para os dois carros.",
      "Provas de 201 m, 402 m, largada rolando, tempo declarado e eliminatória de oito.",
    ],
  },
  {
    tit: "Carreira",
    itens: [
      "Uma história em 36 capítulos, com a gente da cidade, rivais que voltam e quatro níveis de dificuldade.",
      "O Circuito de Pedra Alta, em 12 fases.",
      "O Brasileiro de Arrancada, com vistoria, categorias e temporada.",
      "Desafios diários, carros de cliente com aula de acerto e uma garagem que cresce em sete níveis.",
      "A Agenda da semana, com uma competição principal para escolher.",
    ],
  },
  {
    tit: "Visual e som",
    itens: [
      "Personagens desenhados na hora e um editor para o seu piloto.",
      "Som de motor feito na hora, diferente em cada família.",
      "Assobio de turbina, espirro de válvula e pipoco no escape.",
      "Trilha original, que muda com o lugar.",
    ],
  },
  {
    tit: "Onde roda",
    itens: [
      "No celular, no tablet e no computador, com toque, mouse ou teclado.",
      "O progresso fica no aparelho e viaja em arquivo ou em código.",
      "O jogo inteiro funciona sem internet.",
    ],
  },
];
