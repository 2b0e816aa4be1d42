/*
 * Holds the guide's text and puts its topics together on demand. Three builders give the topics in
 * reading order; two of them weave in the figures from numerosDoGuia, the third is plain text.
 * GUIA joins the three lists, runs the paragraphs through txtCarros and keeps the result for the
 * current language. The guide window asks for the list at each drawing, so the kept copy spares it
 * the simulation behind the figures.
 */
import { txtCarros } from "../../catalogue";
import { Idioma } from "../../i18n";
import { numerosDoGuia } from "./guide-figures";

/**
 * One page of the guide. The window makes a button in the rail out of id and tit, and an article
 * out of tit and txt.
 */
export interface Topico {
  /**
   * Has to be unique: the window marks the buttons whose id equals the chosen one and opens the
   * first topic that matches, so a second topic with the same id could not be reached. Callers can
   * also open the guide at a topic by this id, so renaming one means looking for its users; an id
   * that matches nothing opens the first topic.
   */
  id: string;
  /**
   * Serves as both button label and heading. GUIA passes only txt through txtCarros, so a title
   * has to be finished text: a {car:…} or {nome:…} mark in it would stay as written, and the
   * guide's test would fail on it.
   */
  tit: string;
  /**
   * One entry becomes one paragraph on the page, in this order. The entries are inserted as text,
   * so they carry no markup.
   */
  txt: readonly string[];
}

/**
 * Taken from the function itself, so a figure that is renamed or dropped there stops the templates
 * below from compiling. It also carries the null that bico can have, which is why the "bicos"
 * topic has two wordings for it.
 */
type Numeros = ReturnType<typeof numerosDoGuia>;

/**
 * The opening eight topics. "comeco" has to stay first, as the window falls back to the first
 * topic when it doesn't know the id. Phases, their times, engine families, torque limits, garage
 * levels and spaces come from the figures and follow the game. The other numbers, such as the 30%
 * of wear, the 0,150 s of reaction or the 3 days of the scrapyard, are written out: whoever
 * changes such a rule has to change its sentence here too.
 */
const primeirosPassos = (n: Numeros): Topico[] => [
  {
    id: "comeco",
    tit: "Como o jogo funciona",
    txt: [
      "Monte o carro na Oficina, confira no dinamômetro da Pistarra, corra na pista ou na rua e volte com dinheiro para a próxima peça. O Circuito e os desafios do Calendário pagam; a história abre carros, gente e lugares.",
      "Perdeu o rumo? O quadro “Próximo passo” diz o que fazer agora. Toque nele e ele leva você até lá.",
      "O botão MAPA mostra a cidade: garagem, Pistarra do Vorara, Autódromo, Posto Brasil, desmanche, concessionária e loja de peças.",
      "Cada corrida de verdade e cada noite dormida passa um dia. Treino e dinamômetro não passam. Peça comprada na Internet chega no dia seguinte; o motoboy traz na hora e cobra por isso.",
    ],
  },
  {
    id: "circuito",
    tit: "Circuito, fases e chefes",
    txt: [
      `A carreira anda por ${n.fases} fases. Cada uma pede um tempo nos 201 m: começa em ${n.tempos.primeiro} s e termina em ${n.tempos.ultimo} s. Ganhe dos cinco pilotos e encare o chefe para abrir a próxima.`,
      "Cada piloto mostra a sua chance de vitória, calculada com o seu carro de agora e as suas reações. Abaixo de 30%, vale melhorar o carro antes.",
      "Os pilotos aprendem: ganhe várias seguidas e eles chegam mais fortes; perca várias e eles aliviam. Chefe muda pouco.",
      "São três estrelas por corrida: vencer, reagir abaixo de 0,150 s e ganhar por mais de 0,2 s. As três valem 1 diamante.",
    ],
  },
  {
    id: "dinheiro",
    tit: "Dinheiro, diamantes e desgaste",
    txt: [
      "Dinheiro vem de corrida, missão, serviço de cliente e patrocínio. Paga peça, combustível, inscrição e conserto.",
      "Diamante vem de estrelas, conquistas, desafios do dia e do prêmio diário. Ele paga vaga na garagem, pintura exclusiva e revisão, e nunca é preciso para terminar a história.",
      "Tudo gasta. Um slick dura umas 30 passadas com burnout; a embreagem, muito mais. Motor mal acertado gasta rápido e quebra.",
      "Passou de 30% de desgaste, a revisão completa aparece na garagem: pague em dinheiro ou em diamantes e o carro volta a 100%.",
    ],
  },
  {
    id: "pecas",
    tit: "O que cada peça faz",
    txt: [
      "Bloco maior dá torque. Cabeçote e comando deixam o motor respirar lá em cima, e comando bravo cobra na lenta. Cabeçote de fluxo cruzado respira melhor que um com tudo do mesmo lado.",
      "Carburador se acerta com gicleur e distribuidor. Injeção pede um módulo e se acerta por mapa.",
      "Turbina empurra ar; a mola da wastegate diz quanta pressão; o intercooler esfria o ar e afasta a detonação.",
      "Bomba e bicos mandam o combustível. Bico só existe com injeção, no máximo 2 por cilindro, de 24 a 720 lb/h. Etanol pede uns 40% mais combustível e metanol pede o dobro; os dois aguentam mais pressão.",
      "Embreagem segura o torque. Câmbio e relação final decidem em que giro você cruza a linha. Pneu e suspensão decidem quanto disso chega ao chão.",
    ],
  },
  {
    id: "escape",
    tit: "Coletor de escape e fluxo cruzado",
    txt: [
      "O coletor de ferro fundido vem de fábrica. O 4x2x1 dá força no meio do giro; o 4x1, lá em cima. Seis cilindros têm o 6x2x1 e o 6x1, e o V8 usa um par, um de cada lado.",
      "Pôs turbina, entra um coletor de turbo junto. Tirou, o coletor de aspirado volta do estoque.",
      "No AP de 8 válvulas, admissão e escape saem do mesmo lado. Os cabeçotes “de fluxo cruzado”, de 8, 16 ou 20 válvulas, põem cada um de um lado: entra ar frio, sai ar quente, e um não atrapalha o outro.",
    ],
  },
  {
    id: "motores",
    tit: "Motores e troca de motor (swap)",
    txt: [
      `São ${n.familias} famílias de motor. Cada carro aceita a dele e mais algumas: a tela Troca de motor, na Oficina, mostra quais e quanto o carro ganha.`,
      "Saem com o motor: bloco, cabeçote, internos, comando, tampa, polias, coletor e correia. Câmbio, rodas, suspensão e carroceria ficam. O motor tirado vai para o estoque.",
      "Motor de outra família pede um kit de adaptação. Você compra uma vez por carro e ele fica. Motor mais pesado muda o peso na frente, e o carro sente na largada.",
      `Torque que cada família aguenta com pistões e bielas de série, em Nm: ${n.forca}.`,
      "Pistões e bielas forjados aguentam 70% a mais. Passar do limite não quebra na hora: gasta o motor a cada passada, até quebrar.",
    ],
  },
  {
    id: "turbo",
    tit: "Turbo × aspirado",
    txt: [
      "O aspirado responde na hora e empurra igual do começo ao fim. O turbo demora a encher, e quando a pressão chega ela chega de uma vez.",
      "Turbina grande em motor pequeno enche tarde: 201 m acabam antes. Escolha a que enche no giro em que você larga.",
      "Sem 2-step, largue com mais giro para a turbina já sair cheia. Com 2-step, é pé no fundo e embreagem: o módulo segura o giro.",
      "Quer sentir a diferença sem correr? Na Oficina, ligue o motor e acelere ali mesmo.",
    ],
  },
  {
    id: "compras",
    tit: "Concessionária e desmanche",
    txt: [
      "A concessionária vende carro inteiro, com tudo de fábrica. O desmanche vende barato: gasto, às vezes sem motor, câmbio ou rodas.",
      `Cada carro ocupa uma vaga. A garagem tem ${n.niveis} níveis e chega a ${n.vagas} vagas. Vaga extra se compra com diamantes: as primeiras custam ${n.vagasExtra}, e as outras seguem subindo.`,
      "Na loja de peças, “Só as que servem” esconde o que não monta no carro em uso. Escolha a categoria e leia o que muda no carro antes do preço.",
      "O desmanche tem três pátios, carros, motores e peças, e muda a cada 3 dias. Carro incompleto se monta na Oficina, na tela Montar: ela lista o que falta.",
    ],
  },
];

/**
 * Topics on tuning. Figures made by graus bring their own degree sign, while melhorPorBar is a
 * bare number and gets its sign in the text: "33°" and then "6,5" + "°". Some sentences repeat a
 * constant of the figures in words and must move with it: the 12° of initial timing is the 12 in
 * avanco.total, 5.000 rpm is RPM, and 1,6 cv is CV_POR_LBH. The injector sentence drops its
 * example when bico is null, so that the page doesn't print missing numbers.
 */
const doAcerto = (n: Numeros): Topico[] => [
  {
    id: "carb",
    tit: "Acertar o carburador",
    txt: [
      "Gicleur principal é o furo por onde passa o combustível. Número maior, mistura mais rica: protege, e demais amarra. Número menor, mais pobre: dá força, e demais falha e fura pistão.",
      "Para ver a mistura, use o hallmeter de luzes (verde é bom, vermelho é pobre) ou o de banda larga, que mostra a lambda em número.",
      "O Ponto inicial se acerta no distribuidor. Adiante um grau, puxe no dinamômetro e olhe se a força subiu. Apareceu detonação? Volte.",
      "Trocou carburador, comando ou turbina, o mecânico já põe um gicleur que serve. O ajuste fino é seu.",
      "O 3-step corta o giro em três situações: burnout, largada e limite. O visor mostra centenas: 45 são 4.500 rpm.",
    ],
  },
  {
    id: "modulo",
    tit: "Módulo de injeção",
    txt: [
      "O módulo troca gicleur e distribuidor por dois mapas: o de combustível e o de ignição, giro por giro.",
      "A lambda alvo é a mistura que o motor persegue. Com turbo, 0,76 a 0,82 é seguro.",
      "Mudou peça do motor, o mapa envelhece e o jogo avisa. Em Mapa base o módulo calcula um novo; o mecânico também faz um mapa seguro, e cobra.",
      "O Módulo 2 traz 2-step e pressão por marcha. O Módulo 3 traz o controle de tração e a troca de marcha sem tirar o pé.",
      "O corte de troca entra quando você sobe a marcha com o acelerador no fundo. Ele pede o Módulo 3 e um câmbio de engate rápido.",
    ],
  },
  {
    id: "servico",
    tit: "Serviço de cliente passo a passo",
    txt: [
      "São seis passos: diagnóstico, leitura, mistura, ponto, conferir e entregar. O cartão do serviço marca sozinho o que já está feito e leva você ao próximo.",
      `Puxe o carro como ele chegou. Depois leia a lambda no pico: ${n.aspirado} sem turbo e ${n.turbo} com pressão.`,
      "Acerte primeiro a mistura, depois o ponto. Mexer nos dois ao mesmo tempo esconde qual deles ajudou.",
      "Mexeu em qualquer coisa, puxe de novo: a entrega vale para o acerto que está no carro. Bico e bomba o cliente paga.",
    ],
  },
  {
    id: "arref",
    tit: "Temperatura, água e óleo",
    txt: [
      "Água boa é de 80 a 95 °C. Abaixo de 70 °C o motor ainda está frio e rende menos; acima de 105 °C ele pede para parar.",
      "Se ferver, a água vai embora e o motor se machuca. Radiador, ventoinha e bomba d'água melhores ajudam; esperar entre uma passada e outra também, e é de graça.",
      "Óleo gasto perde pressão. Troque a cada vinte passadas, ou a cada dez em motor preparado. Um cárter melhor segura o óleo no lugar na arrancada.",
      "O motor boxer não tem água: quem esfria é o vento da ventoinha e o óleo.",
    ],
  },
  {
    id: "empina",
    tit: "Empinada e wheelie bar",
    txt: [
      `Com muita força e pneu que cola, a frente sobe. Até ${n.empina} cm está valendo.`,
      "A descida bate: quanto mais alto, mais a suspensão e a frente sofrem. O conserto entra na revisão.",
      `Na pista, passar de ${n.empina} cm sem wheelie bar desclassifica. No treino e na rua é só aviso.`,
      "A barra fixa segura em 5 cm. A ajustável vai de 4 a 17 cm: mais alta, mais peso nas rodas de trás.",
      "Algumas categorias proíbem a barra: a vistoria diz antes. Em carro de tração dianteira ela não ajuda na largada.",
    ],
  },
  {
    id: "ponto",
    tit: "Ponto de ignição",
    txt: [
      "Ponto é a hora da faísca, em graus antes de o pistão chegar em cima.",
      `No distribuidor você gira o ponto inicial, e o avanço automático soma o resto: ${n.avanco.baixo} a 2.000 rpm e ${n.avanco.alto} a 6.000 rpm. Com 12° de inicial, são ${n.avanco.total} lá em cima.`,
      `A 5.000 rpm, a melhor força fica perto de ${n.melhor} e desce ${n.melhorPorBar}° por bar de pressão. A detonação começa em ${n.detona.gasolina} na gasolina, ${n.detona.comPressao} com 1 bar, ${n.detona.etanol} no etanol e ${n.detona.metanol} no metanol.`,
      "Faísca tarde: motor fraco e escape quente. Faísca cedo demais: batida de pino, e pistão não gosta.",
      "No módulo o ponto é um mapa. TUDO + e TUDO − mudam o mapa inteiro em 1°.",
    ],
  },
  {
    id: "bicos",
    tit: "Bicos, bomba e lambda",
    txt: [
      `Lambda 1,00 é a conta exata de ar e combustível. Para correr, mais rica: ${n.aspirado} no aspirado e ${n.turbo} com turbo.`,
      n.bico
        ? `Cada lb/h de bico alimenta 1,6 cv na gasolina. Quatro bicos de ${n.bico.lbh} lb/h dão ${n.bico.gasolina} cv na gasolina, ${n.bico.etanol} no etanol e ${n.bico.metanol} no metanol.`
        : "Cada lb/h de bico alimenta 1,6 cv na gasolina.",
      `Olhe o uso dos bicos no módulo: acima de ${n.duty}% eles não têm mais o que dar, e a mistura empobrece.`,
      `A bomba também tem teto, em quatro cilindros: ${n.bombas}.`,
      "No módulo, o mapa principal diz quanto tempo o bico abre. Marque a lambda alvo e use o autoajuste depois de uma puxada: ele corrige o mapa pelo que foi medido.",
    ],
  },
  {
    id: "acerto",
    tit: "O acerto e a ajuda do jogo",
    txt: [
      "Quando você instala uma peça, o mecânico deixa o carro andando. Tirar o último décimo é com você. A aula de acerto do Seu Zé mostra como.",
      "No Box da pista, a dificuldade decide a ajuda: no fácil aparece o tempo previsto; no normal, só se melhorou ou piorou; no difícil e no lenda, nada.",
      "Nas primeiras aulas o Seu Zé dá os números. Depois ele lê a sua puxada e diz para que lado ir.",
      "Sem paciência hoje? O mecânico acerta suspensão, módulo e 3-step por um preço que aparece antes. A aula de acerto pode ser refeita de graça, aqui embaixo.",
    ],
  },
];

/**
 * Topics for the track, which take no figures: tyre pressures, burnout speeds and reaction times
 * are written out and have to be kept in step with the game by hand. It is a function like the
 * other two builders, so that GUIA can join the three in the same way.
 */
const naPista = (): Topico[] => [
  {
    id: "dino",
    tit: "Ler o dinamômetro",
    txt: [
      "Laranja é potência, azul é torque, verde é lambda. A linha tracejada é a puxada anterior: compare antes de comemorar.",
      "Com pressão, lambda acima de 0,90 é mistura pobre: enriqueça antes de acelerar de novo.",
      "Faixa vermelha é detonação naquele giro. Atrase o ponto ali, ou baixe a pressão.",
      "O relatório diz o que mexer primeiro, e o botão dele leva direto ao ajuste.",
    ],
  },
  {
    id: "pneus",
    tit: "Pneus, rodas e suspensão",
    txt: [
      "Cada pneu tem a sua pressão: 28 psi no de rua, 16 no drag radial e 10 no slick. Acerte na Oficina ou no Box.",
      "O burnout esquenta a borracha, e quente ela cola. Frio, o melhor pneu do mundo patina.",
      "Roda comprada é sua para sempre: fica na coleção, e você troca quando quiser.",
      "Carro baixo larga melhor até o pneu raspar no para-lama. A Oficina avisa quando a roda não cabe ou raspa.",
    ],
  },
  {
    id: "corrida",
    tit: "Na corrida",
    txt: [
      "Burnout: segure o giro entre 4.000 e 5.000 rpm até a barra do pneu ficar verde e tire o pé. O carro alinha sozinho.",
      "Na árvore, segure a embreagem e acelere. Solte no verde. Reação abaixo de 0,100 s é perfeita; antes do verde, queimou.",
      "Troque quando o shift light acender. Depois da linha, tire o pé e freie; com paraquedas, abra.",
      "No toque, a altura do dedo no pedal é quanto você acelera. No teclado, as teclas 1 a 9 limitam o pedal de 10% a 90% e a tecla 0 volta a 100%.",
      "Antes da corrida, o Box deixa acertar pneu, alimentação e largada.",
    ],
  },
  {
    id: "limites",
    tit: "Limites e por que perdi",
    txt: [
      "O resultado mostra onde o tempo ficou: reação, 60 pés ou final. Comece pelo maior.",
      "Largou bem, trocou certo e mesmo assim perdeu por meio segundo? Aí é carro. Para baixar 3% do tempo nos 201 m, conte com 10% mais potência por quilo, ou mais tração nos 60 pés.",
      "Pneu patinando: aqueça no burnout e deixe a pressão dele no ideal. Na rua, na chuva e na pista sem cola, pise aos poucos até ele agarrar.",
      "Motor falhando em cima: olhe vela e bobina, bomba e bicos, nessa ordem. O dinamômetro mostra em que giro começa.",
    ],
  },
];

/** In the language in which its figures were put together. */
let guia: { lingua: string; topicos: readonly Topico[] } | null = null;

/** The topics in their order, with the figures of the game as it is. */
export function GUIA(): readonly Topico[] {
  // Read once at the start, so that the check and the stored copy speak of the same language.
  const lingua = Idioma.atual;
  // A hit gives back the very same list, with the figures as they were when it was built. Nothing
  // but another language leads to a new one, so figures that changed in the meantime would not
  // show. One language is held at a time: going from one to another and back builds the guide
  // three times.
  if (guia?.lingua === lingua) return guia.topicos;
  // Asked for here and not while the module loads, because the figures need a mounted catalogue
  // and a chosen language. Importing this file therefore computes nothing; the first call of GUIA
  // does the work.
  const n = numerosDoGuia();
  // The order of the three lists is the order of the buttons in the rail: 8 + 8 + 4 = 20 topics,
  // the number that the guide's test expects. Each topic is copied with a new txt, and id and tit
  // pass through as they are. As map calls txtCarros directly, it also hands over the index and
  // the array; a second parameter added to that function would receive the index.
  const topicos = [...primeirosPassos(n), ...doAcerto(n), ...naPista()].map((t) => ({
    ...t,
    txt: t.txt.map(txtCarros),
  }));
  // Stored once the whole list stands. If a figure or a paragraph throws on the way, the former
  // copy stays in place and the next call tries again.
  guia = { lingua, topicos };
  // This is the stored list itself, not a copy, so a caller that changed it would change the guide
  // for later calls; the readonly return type guards against that.
  return topicos;
}
