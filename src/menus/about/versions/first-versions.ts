/*
 * Holds the notes of the oldest versions, from v1.6.1 down to v1.0, as plain data. DEVLOG spreads
 * this list last, so its final row closes the whole devlog. From there the notes pass through
 * devlogDaLoja, which may trim them, and reach the screen through topoDaNota for the version line
 * and notasDe for the text. Nothing along that path sorts by version or by date, so the rows must
 * be kept newest first by hand.
 */
import type { NotaDaVersao } from "./record";

/**
 * A note carries either itens or grupos: v1.6 has seven titled groups, the others a flat list. If
 * both were given, notasDe would print only the groups. The date is optional and shown exactly as
 * typed; v1.2, v1.1 and v1.0 have none, so topoDaNota leaves out their date chip. Marks such as
 * {nome:polux} and {car:fusca} work only inside the items, which go through txtCarros; titles are
 * printed as they stand. Keep each v unique, since the changelog window finds the current note by
 * that text and takes the first match.
 */
export const PRIMEIRAS_VERSOES: readonly NotaDaVersao[] = [
  {
    v: "v1.6.1",
    data: "26/10/2026",
    tit: "Prêmio diário no lugar certo",
    itens: [
      "O prêmio diário espera a dica da tela terminar.",
      "Mudar a hora do aparelho não adianta o prêmio.",
      "O desafio do dia conta a corrida que passou da meia-noite do jogo.",
      "A barra de nível não volta para trás.",
    ],
  },
  {
    v: "v1.6",
    data: "26/10/2026",
    tit: "Carreira, diamantes e desafios",
    grupos: [
      {
        tit: "Circuito",
        itens: [
          "A carreira anda por fases, com cinco pilotos e um chefe em cada uma.",
          "Cada fase pede uma faixa de tempo nos 201 m.",
          "Três estrelas por corrida: vitória, reação e folga.",
          "O cartão do piloto mostra o carro e o tempo dele.",
          "Perder várias seguidas deixa os próximos um pouco mais calmos.",
        ],
      },
      {
        tit: "Calendário",
        itens: [
          "Corridas novas todos os dias, na rua e na pista.",
          "Cada cartaz diz prêmio, regra e adversário.",
          "Apostas de dinheiro antes do racha.",
          "Treino de graça quando o caixa aperta.",
        ],
      },
      {
        tit: "Dificuldade",
        itens: [
          "Quatro níveis, do fácil ao lenda.",
          "A dificuldade mexe nos rivais, e não no seu desgaste.",
          "Dá para trocar no meio do jogo, uma vez a cada sete dias.",
        ],
      },
      {
        tit: "Diamantes",
        itens: [
          "Diamantes se ganham jogando.",
          "Compram vagas, pinturas exclusivas e revisões.",
          "Peça trancada por nível pode ser liberada com eles.",
          "O passe VIP dura trinta dias e pendura uma placa na garagem.",
          "A história termina sem gastar nenhum.",
        ],
      },
      {
        tit: "Desafios do dia",
        itens: [
          "Três desafios por dia, tirados de uma lista de dez.",
          "O progresso aparece no alto da garagem.",
          "Os desafios mudam quando o dia vira no relógio.",
        ],
      },
      {
        tit: "Conquistas",
        itens: [
          "São 19 conquistas, da primeira vitória ao título.",
          "Cada uma paga em diamantes.",
          "A janela mostra quanto falta.",
          "Algumas só saem no difícil ou no lenda.",
        ],
      },
      {
        tit: "Nível do piloto",
        itens: [
          "Corrida, treino e dinamômetro dão experiência.",
          "Cada nível traz um prêmio.",
          "O título do piloto muda com o tempo de estrada.",
          "O seu melhor tempo vira fantasma para correr contra.",
        ],
      },
    ],
  },
  {
    v: "v1.5.2",
    data: "26/10/2026",
    tit: "Peças usadas com desgaste certo",
    itens: [
      "Peça usada mostra a condição antes da compra.",
      "Pneu gasto avisa na garagem e no cartão da corrida.",
      "A revisão completa diz o preço antes.",
    ],
  },
  {
    v: "v1.5.1",
    data: "25/10/2026",
    tit: "Conserto de motor",
    itens: ["Motor quebrado tem conserto na própria garagem.", "O resultado explica por que ele quebrou."],
  },
  {
    v: "v1.5",
    data: "25/10/2026",
    tit: "Tudo gasta",
    itens: [
      "Pneu, embreagem e motor perdem condição a cada passada.",
      "Detonação e mistura pobre gastam muito mais.",
      "Troca de marcha fora de hora cobra da embreagem.",
      "Motor que quebra joga óleo e peça na pista.",
      "A garagem avisa o que está abaixo de 35%.",
      "A revisão deixa tudo novo de novo.",
    ],
  },
  {
    v: "v1.4.3",
    data: "25/10/2026",
    tit: "Leitura melhor do resultado",
    itens: [
      "O papel de tempo mostra reação, 60 pés, 100 m e chegada.",
      "Quem queimou a largada aparece em vermelho.",
      "A velocidade final vem em km/h ou mph.",
      "O seu recorde fica marcado no papel.",
    ],
  },
  {
    v: "v1.4.2",
    data: "25/10/2026",
    tit: "Acerto que se entende",
    itens: [
      "Cada ajuste diz para que lado ele puxa.",
      "O dinamômetro pinta de vermelho onde detona.",
      "A faixa verde mostra a mistura certa.",
      "O Seu Zé comenta a passada em uma frase.",
    ],
  },
  {
    v: "v1.4",
    data: "25/10/2026",
    tit: "Carburador, ponto e dinamômetro",
    itens: [
      "O dinamômetro mede potência, torque e lambda.",
      "O gicleur muda a mistura de verdade.",
      "O ponto adiantado dá força até detonar.",
      "A turbina demora a encher.",
      "O intercooler esfria o ar e segura a detonação.",
      "O comando muda o lugar da força.",
      "O limite de giro protege o motor, se estiver no lugar.",
      "O {car:chevette} entrou com tração traseira e pouca vergonha.",
      "O {car:fusca} entrou com o motor atrás, como sempre foi.",
      "A cor da vela conta quem andou pobre.",
    ],
  },
  {
    v: "v1.3",
    data: "24/10/2026",
    tit: "Cores, rodas e mais carros",
    itens: [
      "A primeira oficina de pintura tem dez cores.",
      "Rodas de liga para quem cansou das de ferro.",
      "O {nome:polux} e o {nome:lida} chegaram à concessionária.",
      "Cada carro guarda o próprio acerto.",
      "A garagem aceita mais de um carro.",
      "O farol acende nas corridas da noite.",
    ],
  },
  {
    v: "v1.2",
    tit: "Rua, noite e aposta",
    itens: [
      "Rachas na avenida, com dinheiro na mesa.",
      "De noite a rua muda de cara e de gente.",
      "O {car:bravio} aparece para lembrar quem tem oito cilindros.",
    ],
  },
  { v: "v1.1", tit: "Burnout", itens: ["O pneu quente agarra, e a fumaça é de graça."] },
  {
    v: "v1.0",
    tit: "A primeira passada",
    itens: ["Um carro, uma árvore de largada e 201 metros de asfalto."],
  },
];
