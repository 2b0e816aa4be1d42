import type { NotaDaVersao } from "./record";

/** From the test build that came after v1.8.0 up to v1.8.8. */
export const REMENDOS_1_8: readonly NotaDaVersao[] = [
  {
    v: "v1.8.8",
    data: "11/11/2026",
    tit: "Noites de várias baterias e carros de cliente",
    grupos: [
      {
        tit: "Novidades",
        itens: [
          "Corridas da história em melhor de três, com conversa entre uma passada e outra.",
          "Clientes deixam o carro na bancada com um defeito para achar.",
          "O cliente descreve o que sente, e o dinamômetro conta o que é.",
          "Bomba e bicos do serviço saem do bolso do cliente.",
          "Corridas com tempo declarado: chegue perto do seu número sem passar dele.",
          "Apostas de peça: quem perde desmonta.",
          "Na rua molhada, quem tem paciência larga na frente.",
          "O Galego joga água na pista por trezentos reais. Palavra dele.",
          "A {nome:imperial_rural} e o {nome:imperial_embaixador} entram na concessionária.",
        ],
      },
      {
        tit: "Correções",
        itens: [
          "Fechar o jogo no meio de uma bateria conta como bateria perdida, e não trava mais a chave.",
          "O prêmio da missão entra uma vez só.",
          "O mapa avisa quando a próxima parada fica em outro lugar.",
          "A foto do rival aparece também quando ele usa capacete.",
        ],
      },
    ],
  },
  {
    v: "v1.8.7",
    data: "06/11/2026",
    tit: "Dois consertos na chave das eliminatórias",
    grupos: [
      {
        tit: "Correções",
        itens: [
          "A eliminatória guardada por uma versão antiga volta a correr.",
          "Um carro que deixou de caber na categoria pode perder a bateria sem prender o jogador.",
        ],
      },
    ],
  },
  {
    v: "v1.8.6",
    data: "06/11/2026",
    tit: "Categorias, eliminatórias e largada rolando",
    grupos: [
      {
        tit: "Eliminatórias",
        itens: [
          "Oito pilotos, três baterias, uma taça.",
          "O carro do próximo adversário aparece antes de você decidir o acerto.",
          "Perdeu? A chave mostra até o fim quem levou.",
        ],
      },
      {
        tit: "Largada rolando",
        itens: [
          "Três buzinas e pé no fundo, com os dois carros já andando.",
          "Sem burnout e sem árvore: aqui vale a retomada.",
        ],
      },
      {
        tit: "Categorias",
        itens: [
          "Cada carro tem uma categoria, pela potência e pelo peso.",
          "O adesivo da categoria vai no vidro do carro.",
          "A Oficina avisa quando uma peça muda o carro de categoria.",
        ],
      },
      {
        tit: "Vistoria",
        itens: [
          "Kits de segurança em quatro faixas, do extintor ao paraquedas.",
          "A vistoria mostra cada item que falta, com o preço ao lado.",
        ],
      },
      {
        tit: "Capacetes",
        itens: [
          "São 20 capacetes, alguns guardados para quem chegar longe.",
          "O capacete vale na corrida, no cartão e na foto.",
        ],
      },
      {
        tit: "Pista",
        itens: [
          "Treino nos 402 m, para ver o carro esticar até o fim.",
          "A cola da pista aparece mais escura onde pega melhor.",
        ],
      },
      {
        tit: "Corridas de rua",
        itens: [
          "Acima de 3.500 cv, os 201 m ficam curtos e o jogo avisa.",
          "Carro feito só para pista não entra mais na avenida.",
        ],
      },
    ],
  },
  {
    v: "v1.8.5",
    data: "05/11/2026",
    tit: "Dinamômetro que se dirige",
    grupos: [
      {
        tit: "Dinamômetro",
        itens: [
          "Puxada automática ou manual: na manual, o pé e as marchas são seus.",
          "O relatório diz o que mudar primeiro e abre o ajuste certo.",
          "A curva anterior fica tracejada para comparar.",
        ],
      },
      {
        tit: "Datalog",
        itens: [
          "Giro, lambda, pressão e ponto, gravados do começo ao fim da puxada.",
          "Arraste o dedo pelo gráfico para ler cada instante.",
        ],
      },
      {
        tit: "Correções",
        itens: ["Uma puxada manual aprovada libera a entrega do serviço, como a automática."],
      },
      {
        tit: "Módulo",
        itens: [
          "Mapas em barras, editados com o dedo ou com o teclado.",
          "“Voltar ao de antes” desfaz o último ajuste do mapa.",
        ],
      },
      {
        tit: "Painel",
        itens: [
          "Monte a tela do módulo com as leituras que você quer ver correndo.",
          "Manômetro, hallmeter e conta-giros avulsos aparecem no carro.",
        ],
      },
      {
        tit: "Box",
        itens: [
          "Acerte pneu, alimentação e largada sem sair da pista.",
          "A previsão do Box segue a dificuldade: no difícil, você decide de ouvido.",
        ],
      },
      { tit: "Sons", itens: ["O rolo do dinamômetro ronca junto com o motor."] },
    ],
  },
  {
    v: "v1.8.4",
    data: "05/11/2026",
    tit: "Backup do jogo salvo",
    grupos: [
      {
        tit: "Jogo salvo",
        itens: [
          "Três perfis no mesmo aparelho, cada um com a sua história.",
          "O jogo inteiro cabe em um arquivo de backup, e volta dele.",
        ],
      },
    ],
  },
  {
    v: "v1.8.3",
    data: "05/11/2026",
    tit: "O piloto com a sua cara",
    grupos: [
      {
        tit: "Editor de visual",
        itens: [
          "Dezoito cabelos, oito tons de pele e olhos de seis cores.",
          "Camiseta, jaqueta, macacão: cada roupa tem a sua cor.",
          "O número do piloto aparece no peito e na porta.",
          "O dado sorteia uma pessoa inteira. Às vezes acerta.",
          "O piloto aparece no carro, nas cenas e no cartão da corrida.",
        ],
      },
      {
        tit: "Correções",
        itens: [
          "Barba e cabelo combinam mesmo com chapéu.",
          "O retrato não corta mais o boné.",
          "Trocar de perfil troca também o rosto.",
          "O nome digitado fica no lugar quando a tela gira.",
        ],
      },
    ],
  },
  {
    v: "v1.8.2",
    data: "04/11/2026",
    tit: "Oficina de pintura e plotagem",
    grupos: [
      {
        tit: "Plotagem",
        itens: [
          "Monte a plotagem em camadas: faixas, formas, números, textos e logotipos.",
          "São até oito camadas, cada uma com lugar, tamanho e giro.",
          "O outro lado do carro pode repetir ou espelhar o desenho.",
          "Oito modelos prontos para começar sem medo.",
          "Guarde seis plotagens e troque conforme o dia.",
          "A plotagem respeita vidro, roda e fresta de porta.",
        ],
      },
      {
        tit: "Pintura",
        itens: [
          "Brilhante, metálico, perolizado ou fosco: o reflexo muda com o acabamento.",
          "A cor aparece no carro antes de pagar.",
          "O {nome:soberano} preto continua preto. Foi pedido da cidade.",
          "Cores compradas ficam na coleção.",
        ],
      },
      {
        tit: "Adesivos",
        itens: [
          "São 12 adesivos e quatro lugares para colar.",
          "Nome do piloto na porta e placa com o texto que quiser.",
          "Adesivo de equipe se ganha correndo.",
          "Dá para tirar sem marcar a pintura.",
        ],
      },
      {
        tit: "Foto",
        itens: [
          "Tire uma foto do carro com a garagem de fundo.",
          "A imagem sai sem botões e sem números.",
          "A foto vira um arquivo de imagem, para guardar ou mostrar.",
        ],
      },
    ],
  },
  {
    v: "v1.8.0 Beta 3",
    data: "02/11/2026",
    tit: "Pedais, alavanca e teclas do seu jeito",
    grupos: [
      {
        tit: "Toque",
        itens: [
          "Pedais e alavanca de câmbio na tela, cada um embaixo de um polegar.",
          "A altura do dedo no pedal é quanto você acelera.",
          "Os botões antigos continuam nas Configurações.",
          "Três tamanhos de controle, para três tamanhos de mão.",
        ],
      },
      {
        tit: "Correções",
        itens: [
          "Tirar o dedo por causa de uma notificação não larga mais o carro.",
          "A corrida espera quando o aparelho fica em pé.",
          "A barra de espaço não aperta mais o botão que ficou para trás.",
        ],
      },
      {
        tit: "Teclado",
        itens: [
          "As cinco ações de dirigir aceitam a tecla que você quiser.",
          "Os números limitam o pedal de 10% a 90%; o zero solta.",
          "Duas ações nunca ficam na mesma tecla.",
        ],
      },
      {
        tit: "Telas",
        itens: [
          "Painel simples ou completo durante a corrida.",
          "Três tamanhos de letra para falas, menus e janelas.",
          "O texto das cenas pode aparecer de uma vez.",
        ],
      },
    ],
  },
];
