/*
 * Holds the player-facing notes of the 1.7 releases as plain data: nothing here runs beyond
 * building one array. An entry carries a version label, a day, a headline and topic groups, and a
 * group carries its own title and its lines of text. Markers in braces, such as {nome:fernao}, are
 * still raw at this point, so whoever displays a line has to swap them for text first. The import
 * is type-only and vanishes when compiled, which leaves this module with no runtime dependency.
 */
import type { NotaDaVersao } from "./record";

/**
 * Entries run from the highest number down: v1.7.3, v1.7.2, v1.7.1. The three carry the same day,
 * so the day cannot put them in order; their position and label can. They all take the grupos form
 * of NotaDaVersao, and adding itens beside grupos in one entry would not compile. Group titles
 * repeat between entries ("Correções" is in v1.7.3 and in v1.7.1), so a title identifies a group
 * only together with its version. The readonly type stops pushing and sorting through this name at
 * compile time; it does not freeze the entries or their inner lists.
 */
export const VERSOES_1_7: readonly NotaDaVersao[] = [
  {
    v: "v1.7.3",
    data: "26/10/2026",
    tit: "Consertos na cidade e nas cenas",
    grupos: [
      {
        tit: "Correções",
        itens: [
          "Os nomes dos lugares não ficam mais por cima do próximo passo.",
          "Trocar de perfil não toca a cena do outro jogo.",
          "O cartão do ato continua na tela quando a janela muda de tamanho.",
          "Sem dinheiro longe de casa, a volta é de carona.",
          "O aviso de peça gasta some depois da revisão.",
        ],
      },
    ],
  },
  {
    v: "v1.7.2",
    data: "26/10/2026",
    tit: "Pedra Alta tem mapa",
    grupos: [
      {
        tit: "Mapa da cidade",
        itens: [
          "Casas, ruas, trilho e a pedra que dá nome ao lugar.",
          "Toque em um lugar para ir até lá.",
          "O próximo passo pisca no mapa.",
          "Carros passam pelas ruas enquanto você escolhe.",
        ],
      },
      {
        tit: "Garagem",
        itens: [
          "A garagem do Tio Beto tem ferramenta na parede, calendário e história.",
          "O carro em uso fica no meio, com as peças que tem.",
          "Pelo portão dá para ver se é dia, tarde ou noite.",
        ],
      },
      {
        tit: "Posto Brasil",
        itens: [
          "A galera do racha espera perto das bombas.",
          "O letreiro acende quando a noite cai.",
          "As corridas de rua saem daqui.",
        ],
      },
      {
        tit: "Autódromo",
        itens: [
          "Secretaria de prova, pista e arquibancada.",
          "O treino é livre e não passa o dia.",
          "Aqui o chão cola: o carro larga melhor do que na rua.",
        ],
      },
      {
        tit: "Desmanche",
        itens: ["Pilhas de carro, cerca de lata e um cachorro.", "O Giovani tem uma frase para cada peça."],
      },
      {
        tit: "Pistarra",
        itens: [
          "O dinamômetro do Vorara tem endereço próprio.",
          "Os serviços de cliente ficam no quadro de lá.",
          "A placa foi pintada por quem cobra por letra.",
        ],
      },
      {
        tit: "Trânsito e gente",
        itens: [
          "Cada pessoa para de um jeito: apoiada, de braço cruzado, mexendo no celular.",
          "Quem importa para a missão aparece no lugar certo.",
          "À noite tem menos gente e mais farol.",
        ],
      },
      {
        tit: "Noite e chuva",
        itens: [
          "As luzes da cidade refletem no chão molhado.",
          "Cada lugar tem céu de dia, de tarde e de noite.",
          "Quando chove, chove em todos os lugares.",
        ],
      },
      {
        tit: "Objetos",
        itens: [
          "O botão “?” mostra tudo o que dá para tocar.",
          "Computador, calendário, rádio e bancada fazem alguma coisa.",
        ],
      },
    ],
  },
  {
    v: "v1.7.1",
    data: "26/10/2026",
    tit: "Uma semana na garagem do tio",
    grupos: [
      {
        tit: "História",
        itens: [
          "O Tio Beto empresta a garagem por uma semana e sai para pescar.",
          "O Seu Zé ensina a medir antes de mexer.",
          "Um {nome:fernao} cansado é o primeiro carro. Na descida, anda.",
          "O Juninho narra as próprias derrotas.",
          "O Rafa perde sempre por um motivo novo.",
          "O {car:imperial_cupe} do Seu Avelino muda de mãos.",
          "O Doutor Valdir compra quase tudo o que precisa para vencer.",
          "Alguém deixa um bilhete no para-brisa.",
        ],
      },
      {
        tit: "Missões",
        itens: [
          "Cada missão diz o que falta, com número e lugar.",
          "Objetivo de potência conta os cavalos do motor.",
          "Peça pedida por missão aparece marcada na loja.",
          "Missões paralelas esperam sem pressa.",
          "O prêmio aparece antes de aceitar.",
          "Concluídas ficam na lista, para lembrar.",
        ],
      },
      {
        tit: "Cenas",
        itens: [
          "Os personagens entram, falam e vão embora a pé ou de carro.",
          "Escolhas mudam dinheiro, fama ou amizade.",
          "O botão “Pular cena” para quem já conhece a conversa.",
          "A velocidade do texto é sua.",
          "Garagem, avenida e autódromo servem de palco.",
          "O letreiro marca a passagem do tempo.",
        ],
      },
      {
        tit: "Correções",
        itens: [
          "Pular uma cena não pula mais a escolha dela.",
          "A missão de comprar aceita a peça que já está no carro.",
          "O objetivo de tempo vale em treino e em corrida.",
          "O nome do piloto cabe no balão, mesmo com 16 letras.",
          "O retrato certo acompanha quem fala.",
        ],
      },
      {
        tit: "Rivais",
        itens: [
          "O Zé Pipoca aposta peça, e não dinheiro.",
          "A Tati Chuva só aparece com a rua molhada.",
          "O Farol Baixo corre apagado.",
          "A Dona Marta aprendeu em caminhão de leite.",
          "O placar guarda quem ganhou de quem.",
        ],
      },
      {
        tit: "Prêmios",
        itens: [
          "Fama na rua e na pista abre convites diferentes.",
          "Algumas vitórias liberam peças na loja.",
          "Chefe vencido deixa alguma coisa na garagem.",
          "O dinheiro da missão cai na hora.",
        ],
      },
    ],
  },
];
