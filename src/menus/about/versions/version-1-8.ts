/*
 * Holds the notes of the single 1.8 release as data, split into 31 topic groups of two to four
 * lines. The order of the groups and of their lines is simply the order written here; no code in
 * the module sorts, filters or fills them in. Brace markers stand inside the sentences and are
 * left unexpanded, so the strings are not ready to show as they are. Figures are typed into the
 * text as well, and do not follow the game's data when that changes.
 */
import type { NotaDaVersao } from "./record";

/**
 * A list with one element, so it has the same shape as the notes of versions that had several
 * releases, and can be joined or looped over in the same way. Markers come in two kinds and one
 * car may appear under both: {nome:bravio} in "Motores", {car:bravio} in "Compressores". The key
 * after the colon must be kept exactly, underscores included, as in fernao_perua. The Portuguese
 * article sits outside the marker ("A {nome:fernao_perua}", "O {nome:pipo}"), so changing the key
 * may also mean changing the word before it.
 */
export const VERSAO_1_8: readonly NotaDaVersao[] = [
  {
    v: "v1.8.0",
    data: "02/11/2026",
    tit: "A maior oficina que a cidade já viu",
    grupos: [
      {
        tit: "Carros",
        itens: [
          "Chegaram {nome:marola}, {nome:temporal}, {nome:brisa} e {nome:vertice}.",
          "O {nome:kensei} troca de comando acima de certo giro, e dá para ouvir quando.",
          "A {nome:fernao_perua} leva a família até sábado e o motor de pista no domingo.",
          "O {nome:pipo} prova que três cilindros bastam para assustar um seis.",
        ],
      },
      {
        tit: "Motores",
        itens: [
          "São 18 famílias a gasolina, cada uma com curva, peso e som próprios.",
          "O seis cilindros do {car:imperial_cupe} empurra desde baixo e não gosta de girar.",
          "O V8 do {nome:bravio} aceita bloco de competição de até 8,6 litros.",
          "Pistões e bielas forjados ou billet aumentam o torque que o motor aguenta.",
        ],
      },
      {
        tit: "Troca de motor",
        itens: [
          "Motores completos na loja e usados no desmanche.",
          "O kit de adaptação se compra uma vez para cada carro.",
          "O motor que sai fica no estoque com o acerto dele.",
          "A balança sente a troca: motor pesado muda o peso na frente.",
        ],
      },
      {
        tit: "Cabeçotes e comandos",
        itens: [
          "O motor do {car:fernao} aceita cabeçote de 8, 16 ou 20 válvulas, de fluxo cruzado.",
          "Comandos de 270°, 290° e 310°: mais força em cima, menos paciência na lenta.",
          "Cabeçote trabalhado rende sem trocar o resto do motor.",
        ],
      },
      {
        tit: "Carburadores",
        itens: [
          "Carburador duplo progressivo, par de laterais ou dois quádruplos no V8.",
          "Gicleur principal e corretor de ar se compram por número.",
          "Giro e mistura da lenta têm ajuste próprio.",
        ],
      },
      {
        tit: "Injeção",
        itens: [
          "Kit de injeção com corpo e flauta, e borboletas individuais para quem gosta de barulho.",
          "Bicos de 24 a 720 lb/h, um ou dois por cilindro.",
          "Bomba fraca empobrece a mistura em cima, e o gráfico mostra onde.",
          "O reservatório segura o combustível quando o carro empina.",
        ],
      },
      {
        tit: "Módulos",
        itens: [
          "Três módulos, do mapa simples ao controle de tração.",
          "O 2-step segura o giro e enche a turbina na largada.",
          "Pressão diferente em cada marcha, para o pneu aguentar a primeira.",
          "O autoajuste corrige o mapa pelo que a puxada mediu.",
        ],
      },
      {
        tit: "Turbinas",
        itens: [
          "De 47 a 106 mm: quanto maior, mais tarde ela enche.",
          "Bi-turbo para o seis cilindros e para o V8.",
          "A mola da wastegate define a pressão, e o parafuso afina.",
          "Intercooler frontal, no cofre ou de gelo.",
        ],
      },
      {
        tit: "Compressores",
        itens: [
          "Blower de lóbulos em cima do V8 do {car:bravio}, com correia à mostra.",
          "Compressor centrífugo, que cresce junto com o giro.",
          "Polias maiores ou menores mudam a pressão.",
        ],
      },
      {
        tit: "Escape",
        itens: [
          "Coletor 4x2x1 para o meio do giro e 4x1 para o fim.",
          "Saída na traseira, na lateral, pelo capô ou nenhuma.",
          "O lugar da saída lateral se escolhe centímetro por centímetro.",
          "O som muda com o coletor e com a saída.",
        ],
      },
      {
        tit: "Combustíveis",
        itens: [
          "Gasolina, etanol e metanol, cada um com a sua sede.",
          "Etanol e metanol afastam a detonação e pedem mais bico.",
          "O combustível é cobrado por passada.",
        ],
      },
      {
        tit: "Ignição",
        itens: [
          "Distribuidor, bobinas individuais e amplificador de centelha.",
          "Muita pressão apaga faísca fraca, e o motor falha.",
          "O 3-step corta o giro no burnout, na largada e no limite.",
        ],
      },
      {
        tit: "Embreagem e câmbio",
        itens: [
          "Embreagem reforçada, cerâmica ou multidisco.",
          "Relações curtas de arrancada e câmbio de engate rápido.",
          "Cada marcha se ajusta, com o giro na linha à vista.",
        ],
      },
      {
        tit: "Diferencial e tração",
        itens: [
          "Coroa e pinhão para tração dianteira e traseira.",
          "Kit 4x4 integral para quem tem dinheiro e pressa.",
          "A Oficina mostra em que marcha o carro cruza a linha.",
        ],
      },
      {
        tit: "Pneus",
        itens: [
          "Rua, radial de competição, drag radial e slick.",
          "A pressão muda com o calor, como deve ser.",
          "Pneu de medida errada raspa, e a Oficina avisa antes.",
          "Estepe e macaco salvam uma noite na avenida.",
        ],
      },
      {
        tit: "Rodas",
        itens: [
          "São 88 modelos, do ferro de fábrica à roda de arrancada.",
          "Dez cores de pintura para as rodas.",
          "Roda amassa quando o pneu estoura, e o desenho mostra.",
        ],
      },
      {
        tit: "Suspensão",
        itens: [
          "Molas e amortecedores de arrancada, dianteiros e traseiros.",
          "Coilover com altura, carga e retorno.",
          "Ladder bar e 4 links para o eixo traseiro.",
          "O mecânico acerta tudo por um preço que aparece antes.",
        ],
      },
      {
        tit: "Chassi e peso",
        itens: [
          "Alívio de peso, frente de fibra e vidros de acrílico.",
          "Solda de costura e monobloco reforçado deixam o carro firme na largada.",
          "Caixa de ar recortada ou com tubs, para caber pneu de verdade.",
        ],
      },
      {
        tit: "Segurança",
        itens: [
          "Santo-antônio, gaiola modelo A e modelo B.",
          "A gaiola tem cor e acabamento.",
          "Paraquedas simples ou duplo, com a cor da equipe.",
        ],
      },
      {
        tit: "Aerofólios e carroceria",
        itens: [
          "Aerofólios de arrancada, asa de dragster e spoiler dianteiro.",
          "Capô liso, com tomada ou com saída de ar.",
          "O carro usa as peças no desenho, e não só na ficha.",
        ],
      },
      {
        tit: "Empinada",
        itens: [
          "Com força e pneu bom, a frente do {car:soberano} sai do chão.",
          "Wheelie bar fixa ou ajustável segura a altura.",
          "Na volta, a suspensão cobra.",
        ],
      },
      {
        tit: "Loja de peças",
        itens: [
          "A Peça Fácil abre no computador da garagem.",
          "O filtro esconde o que não serve no carro em uso.",
          "Pedido normal chega no dia seguinte; o motoboy traz na hora.",
          "Frete grátis acima de R$ 800.",
        ],
      },
      {
        tit: "Concessionária",
        itens: [
          "Carros novos com ficha, foto e tempo previsto nos 201 m.",
          "Ordene por preço, potência ou tempo nos 201 m.",
          "O carro comprado chega à garagem no mesmo dia.",
        ],
      },
      {
        tit: "Desmanche",
        itens: [
          "O Giovani vende carros, motores e peças usadas.",
          "A oferta muda a cada três dias.",
          "Carro sem motor sai barato. O motor é outra conversa.",
        ],
      },
      {
        tit: "Garagem",
        itens: [
          "A garagem cresce em sete níveis e ganha vagas.",
          "Cada carro tem ficha com potência, peso e melhores tempos.",
          "Vender mostra quanto o carro e as peças valem hoje.",
        ],
      },
      {
        tit: "Largada",
        itens: [
          "Pré-stage, stage e árvore com fotocélulas de verdade.",
          "Reação abaixo de um décimo é perfeita.",
          "Soltou antes do verde, queimou. A luz vermelha não discute.",
          "O burnout esquenta o pneu e deixa marca no chão.",
        ],
      },
      {
        tit: "Pilotagem",
        itens: [
          "Câmbio manual ou assistido, escolhido antes da corrida.",
          "O shift light espera o pneu agarrar.",
          "Depois da linha, ainda é preciso parar.",
        ],
      },
      {
        tit: "Instrumentos",
        itens: [
          "Giro, pressão, lambda, óleo e água em ponteiros.",
          "Luzes de aviso com significado, e não só enfeite.",
          "O conta-giros grande guarda o pico da passada.",
          "No painel simples ficam só quatro leituras.",
        ],
      },
      {
        tit: "Tempo e clima",
        itens: [
          "Calor, frio e umidade mudam o motor.",
          "Na chuva a pista perde a cola, e a rua perde a graça.",
          "O cartão da corrida conta o clima antes da inscrição.",
        ],
      },
      {
        tit: "Ruas e pistas",
        itens: [
          "Avenida Industrial e Autódromo, de dia e de noite.",
          "Arquibancada, placas, trem e caixa d'água no caminho.",
          "O público olha para o carro que passa.",
        ],
      },
      {
        tit: "Rivais",
        itens: [
          "Cada rival tem carro, reação e temperamento.",
          "Eles erram marcha, queimam largada e reclamam do pneu.",
        ],
      },
    ],
  },
];
