/*
 * Holds the notes of the 1.9 test releases as data, newest first, with the stage written into the
 * version label. The module builds one array and does nothing else; reading the stage, expanding
 * the brace markers and laying out the groups are left to the code that takes it. Sizes differ
 * widely: one entry has a single group of three fixes, another has nine groups.
 */
import type { NotaDaVersao } from "./record";

/**
 * The order is v1.9.8 Beta, v1.9.6 Beta, v1.9.5 Beta, v1.9.0 Alpha Test. Numbers are skipped, so a
 * position cannot be worked out from a version number, and two neighbours share a day. The label
 * is text with a stage at its end: turning it straight into a number gives NaN, and comparing
 * labels as text would put a "v1.9.10" before "v1.9.8". A new release therefore has to be placed
 * by hand at the top. Titles such as "Correções" and "Telas" come back in several entries and are
 * not unique keys.
 */
export const VERSOES_1_9: readonly NotaDaVersao[] = [
  {
    v: "v1.9.8 Beta",
    data: "16/11/2026",
    tit: "Brasileiro de Arrancada, encontro e carreta",
    grupos: [
      {
        tit: "Brasileiro de Arrancada",
        itens: [
          "O campeonato nacional chega com etapas, tomadas de tempo e mata-mata.",
          "Cada categoria tem regras próprias, e a vistoria confere o carro antes de cobrar a inscrição.",
          "As baterias são contra pilotos com nome, carro e humor.",
          "A tabela soma os pontos da temporada e mostra quem está na sua frente.",
          "Um pódio no Brasileiro vale como chefe de fase no Circuito.",
          "Faltou no dia da bateria? É W.O., e a chave anda sem você.",
        ],
      },
      {
        tit: "Encontro e reboque",
        itens: [
          "Há noites de encontro no pátio: sete carros, notas e o carro da noite.",
          "A nota do encontro olha motor, visual, capricho e nome na rua.",
          "Engate e carretinha levam o carro de pista sem gastar pneu na estrada.",
          "Quem chega de carreta ganha uma cena na entrada do Autódromo.",
          "A carretinha prancha também aparece usada no desmanche.",
        ],
      },
      {
        tit: "Cidade",
        itens: [
          "A Pistarra tem fachada, sala de rolos e café de graça. O açúcar é cobrado.",
          "O quadro de recordes do Autódromo guarda os seus melhores tempos.",
          "O calendário da garagem mostra o que vem na semana.",
          "A Secretaria de prova cuida das inscrições oficiais.",
          "O mapa ganhou movimento: a cidade anda enquanto você escolhe aonde ir.",
        ],
      },
      {
        tit: "Telas",
        itens: [
          "Todas as janelas cabem em um celular deitado, com botão do tamanho do dedo.",
          "O teclado percorre menus, abas e listas sem precisar do mouse.",
          "Textos longos ficam em uma linha no celular e abrem com um toque.",
          "O Calendário de desafios virou um quadro de cortiça com um cartaz por corrida.",
        ],
      },
      {
        tit: "Correções",
        itens: [
          "Vaga comprada com diamantes não some mais depois de vender um carro.",
          "Um carro vendido leva embora o câmbio quebrado dele.",
          "O rival da corrida de índice não ganha mais por ser rápido demais.",
          "A lista de peças não pula mais quando uma linha abre.",
        ],
      },
    ],
  },
  {
    v: "v1.9.6 Beta",
    data: "14/11/2026",
    tit: "Ajustes rápidos do diesel e do câmbio",
    grupos: [
      {
        tit: "Correções",
        itens: [
          "A {nome:tropeira} não pede mais vela de ignição.",
          "Câmbio quebrado sem dinheiro em caixa não prende mais o jogador: o conserto cabe no bolso.",
          "O conta-giros avulso para de subir quando o motor para.",
        ],
      },
    ],
  },
  {
    v: "v1.9.5 Beta",
    data: "14/11/2026",
    tit: "Diesel, câmbios, óxido nitroso e o cofre em 3D",
    grupos: [
      {
        tit: "Diesel",
        itens: [
          "Sete famílias de motor diesel, da bomba mecânica à injeção eletrônica.",
          "O acerto do diesel é avanço e quantidade de combustível, e a fumaça preta conta quando passou.",
          "Módulo diesel em três estágios e injeção de água e metanol.",
          "Escape quente demais derrete pistão, e o jogo avisa antes.",
        ],
      },
      {
        tit: "Câmbios",
        itens: [
          "Sete câmbios para escolher, do original ao forjado de engate reto.",
          "O câmbio automático da {nome:jaguatirica} cabe em outros carros e larga no conversor.",
          "O Estilingue tem duas marchas, nenhuma embreagem e uma trava para a largada.",
          "Cada câmbio aguenta um torque. Passou, a engrenagem avisa antes de quebrar.",
        ],
      },
      {
        tit: "Óxido nitroso",
        itens: [
          "O kit de nitro tem garrafa, válvulas e bicos que aparecem no motor.",
          "Arme, purgue e dispare na corrida; a garrafa vazia se enche por quilo.",
          "A Oficina sugere o ponto certo para cada injetada.",
          "Nitrometano por litro, para quem sabe a dose. O Professor Quirino dá nota.",
        ],
      },
      {
        tit: "Arrefecimento e óleo",
        itens: [
          "Radiador, ventoinha, bomba d'água, mangueiras e aditivo fazem diferença na terceira passada.",
          "O painel avisa água quente e óleo sem pressão antes do estrago.",
          "Cárter e bomba de óleo melhores seguram a pressão na arrancada.",
          "O motor a ar do {car:fusca} tem regras próprias: nada de água, muito óleo.",
          "Esperar entre uma passada e outra esfria o motor de graça.",
        ],
      },
      {
        tit: "Correia dentada",
        itens: [
          "A correia gasta, e acima do giro dela arrebenta.",
          "Polia de comando regulável adianta ou atrasa o comando na Oficina.",
        ],
      },
      {
        tit: "Cofre em 3D",
        itens: [
          "O cofre é construído com as peças do carro: troque a turbina e veja o cano mudar de caminho.",
          "Tampa, polias, mangueiras e canos de pressão têm cor e acabamento.",
          "Blower, centrífugo e bi-turbo têm montagem própria em cada motor.",
          "Com o motor ligado, ele balança, gira e esquenta na tela.",
          "No {car:fusca} e no dragster, o motor está onde deve estar.",
        ],
      },
      {
        tit: "Fogo",
        itens: [
          "A chama do escape depende do combustível, do corte e do cano.",
          "Saída lateral, pelo capô ou zoomies: cada boca cospe o seu fogo.",
          "Wastegate com saída própria solta um jato quando abre.",
        ],
      },
      {
        tit: "Sons",
        itens: [
          "Câmbio de engate reto canta na reta.",
          "A garrafa de nitro chia na purga e no disparo.",
          "Motor diesel bate, assobia e não tem pipoco de vela.",
        ],
      },
      {
        tit: "Correções",
        itens: [
          "Intercooler não some mais quando o motor muda.",
          "Tirar a turbina devolve o intercooler ao estoque.",
          "O xenônio tinge o farol, e não mais a pintura.",
        ],
      },
    ],
  },
  {
    v: "v1.9.0 Alpha Test",
    data: "05/11/2026",
    tit: "Primeiro teste da estrada e da Força Livre",
    grupos: [
      {
        tit: "Estrada",
        itens: [
          "O Circuito do Interior leva a garagem para outras cidades, com a carreta do Bené.",
          "Serra fria, litoral com vento contra: cada pista pede outro acerto.",
          "Almoço incluído no litoral. A areia também.",
        ],
      },
      {
        tit: "Força Livre",
        itens: [
          "Carros sem limite de motor, com paraquedas duplo e gaiola.",
          "Turbinas de até 118 mm e compressores de competição.",
          "Rivais abaixo de cinco segundos nos 201 m.",
        ],
      },
      {
        tit: "Gente",
        itens: [
          "A Kelly entrega o macacão e passa a correr por conta própria.",
          "A Comissária Ivone confere item por item, com três casas decimais.",
          "Seu Hélio conserta câmbio sem placa na porta.",
        ],
      },
      {
        tit: "Telas",
        itens: [
          "O cartão da prova mostra o que falta no carro antes da inscrição.",
          "Entre uma bateria e outra há tempo para acertar o carro no Box.",
        ],
      },
    ],
  },
];
