/*
 * Holds the dialogue of act 2: the missed bus, Seu Avelino's car and the Copa Street, from the
 * entry form through three rounds to a win or a defeat. Nothing here offers a choice or an effect,
 * so these scenes only read state. The victory scene varies most, combining how the race was won,
 * which car ran, its fuel system and whether `bia_modulo` is set. Its conditions come in
 * complementary groups, so that each reply follows from the line before it.
 */
import { alimInj } from "../../../catalogue";
import { S } from "../../../core";
import { buildOf } from "../../../save";
import type { LinhaCena } from "../../../characters";
import { correCom, noCarroDoTio, temFlag, venceuPor } from "../../guards";

/**
 * Looks up the build of the current car on each call, so the answer follows a change of car or of
 * parts. Storing the result in a constant would freeze it at import.
 */
const correInjetado = (): boolean => alimInj(buildOf(S.cur).alim);

/**
 * The story leans on earlier details: the ticket is bought with the money left on the workbench in
 * `turbo_inicio`, and Seu Zé writes on the back of that same ticket after the cup, so edit those
 * lines together. In `copa_street_antes` the words "emprestado" and "pago" hang on `noCarroDoTio`
 * and its negation, so he writes exactly one of them.
 */
export const CENAS_2: Record<string, LinhaCena[]> = {
  ato2_inicio: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: "Segunda, cinco e meia da manhã. Você está de mochila nas costas." },
    { q: "seu_ze", t: "Sua passagem eu já comprei, {menino|menina}, com aquele dinheiro da bancada." },
    {
      q: "seu_ze",
      t: "E chegou carta do Autódromo pro seu tio: ou a garagem corre a Copa Street, ou riscam o nome dela.",
    },
    { q: "narr", t: "Junto veio um cartão-postal do seu tio: uma praia. O carimbo é de Pedra Alta." },
    { q: "narr", t: "Às seis, o motorista do ônibus lê a sua passagem duas vezes. É para a segunda que vem." },
    { q: "seu_ze", t: "A moça da rodoviária deve ter se enganado. Enquanto isso, corre a Copa com a gente." },
    { q: "seu_ze", t: "É comida caseira: turbina pequena, pneu de rua, nada de slick." },
  ],

  avelino_inicio: [
    { cena: "garagem", palco: ["avelino", "seu_ze"] },
    {
      q: "avelino",
      t: "O Zé já falou que você fica, {meu filho|minha filha}. Eu tenho um {car:imperial_cupe}, de 12 de março de 75.",
    },
    { q: "avelino", t: "É meu, mas quem mandava nele era a Lourdes. Depois que ela se foi, eu só tiro até o portão." },
    { q: "avelino", t: "Um doutor ofereceu vinte mil, pra guardar ele embaixo de uma capa, e aí eu não quis." },
    { q: "avelino", t: "Pra quem for andar eu faço por doze, e já deixei lá na Concessionária." },
    { q: "avelino", t: "Só me faz um favor, {meu filho|minha filha}, não troca o banco da direita, que era o dela." },
  ],
  avelino_fim: [
    { cena: "garagem", palco: ["avelino", "seu_ze"] },
    { q: "avelino", t: "Anda com a janela aberta, {meu filho|minha filha}. Ela cantava por cima do motor." },
  ],

  copa_street_antes: [
    { cena: "autodromo", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "{apelido}, pista um. Escreva nesta linha se você é {o dono|a dona} do carro." },
    { q: "narr", t: 'O Seu Zé escreve "emprestado" e devolve a caneta.', se: noCarroDoTio },
    { q: "narr", t: 'O Seu Zé escreve o seu nome e, do lado, sublinhado: "pago".', se: () => !noCarroDoTio() },
    { q: "nelson", t: "Declaração aceita. Pode alinhar." },
  ],
  copa_street_r1: [
    { cena: "autodromo", palco: ["galego"] },
    { q: "narr", t: "A sua perna pula em cima do pedal. Você segura o joelho com a mão." },
    { q: "galego", t: "Montei. Sobrou parafuso." },
  ],
  copa_street_r2: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Um {car:fernao}, que gracinha.",
      // The id appears twice, in the condition and in the `{car:fernao}` marker of the text; both
      // must name the same car, or Marcão would comment on one that isn't there.
      se: () => correCom("fernao"),
    },
    {
      q: "marcao",
      t: "Quantos quilos de pressão você pôs aí?",
      // Covers every other car by negation, so a new car needs no line of its own here.
      se: () => !correCom("fernao"),
    },
    { q: "marcao", t: "A minha turbina chama Ana, que nem uma das minhas gêmeas. A Clara ficou com ciúme." },
  ],
  copa_street_r3: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: 'Kelly. Você ia falar "boa sorte". Guarda.' },
    { q: "kelly", t: "Piscou." },
  ],
  copa_street_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "narr", t: "Você cruza a faixa e não tira o pé. Só tira quando vê o fim do asfalto." },
    { q: "kelly", t: "Piscou. Chegou antes. Que raiva.", se: () => venceuPor("pista") },
    { q: "kelly", t: "Não piscou. Que raiva.", se: () => !venceuPor("pista") },
    { q: "kelly", t: "Quem espera o verde já perdeu. Da última amarela até o verde, meio segundo. Tchau." },
    {
      q: "narr",
      t: "Do lado de fora da cerca, o Seu Avelino escuta o {car:imperial_cupe} voltar.",
      // This line has no counterpart: with any other car the scene goes straight from Kelly's
      // goodbye to Bia. The car is the one Seu Avelino offers in `avelino_inicio`, and his
      // listening from the fence only makes sense if it raced.
      se: () => correCom("imperial_cupe"),
    },
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "{Campeão|Campeã} de carburador. Por que três misturas diferentes em três baterias?",
      // First of four lines that cross two yes-or-no facts, the `bia_modulo` flag and fuel
      // injection. Each combination passes exactly one line: no flag and a carburettor lands here,
      // no flag and injection on the next.
      se: () => !temFlag("bia_modulo") && !correInjetado(),
    },
    {
      q: "bia",
      t: "{Campeão|Campeã} de injeção. Quem fez esse mapa, com a mesma mistura nas três baterias?",
      // Same first meeting, but the question is about the map, since a car with injection has no
      // carburettor mixture to tease about.
      se: () => !temFlag("bia_modulo") && correInjetado(),
    },
    {
      q: "bia",
      t: "De novo você. Acerta o módulo dos outros e corre de carburador?",
      // With the flag set, Bia already knows the player, hence "De novo você". A car with a
      // carburettor passes this line and fails the other three.
      se: () => temFlag("bia_modulo") && !correInjetado(),
    },
    {
      q: "bia",
      t: "De novo você. Quem te ajudou a melhorar esse mapa desde a Pistarra?",
      // Last of the four combinations. Dropping either half of the condition would let two of
      // Bia's greetings through in a row.
      se: () => temFlag("bia_modulo") && correInjetado(),
    },
    { q: "voce", t: "Eu escuto o Seu Zé." },
    {
      q: "bia",
      t: "E quando ele pega resfriado? Eu meço. Sou a Bia Lambda, e amanhã às 8h05 eu passo na sua garagem.",
      // From here only the flag counts, because the fuel system no longer changes what she says.
      // She gives her name on this branch alone, since with the flag set she has already been
      // greeted as someone known.
      se: () => !temFlag("bia_modulo"),
    },
    {
      q: "bia",
      t: "E quando ele pega resfriado? Eu meço. Amanhã às 8h05 eu passo na sua garagem.",
      // Same reply without the introduction. It must stay the opposite of the condition above, as
      // the visit at 8h05 announced in both is what opens `bia_injecao`.
      se: () => temFlag("bia_modulo"),
    },
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "tedim", t: "O nome da garagem fica! E isso aqui é prata de verdade!" },
    { q: "seu_ze", t: "É lata. Vai precisar polir." },
    { q: "narr", t: 'Ele pega a sua passagem na bancada e anota atrás: "Polir a taça, toda segunda, às seis".' },
  ],
  copa_street_derrota: [
    { cena: "autodromo", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "Artigo 7: quem perde ajuda a varrer. A vassoura fica atrás da Secretaria." },
    { q: "seu_ze", t: "Puxa no Vorara, vê o que falta e se inscreve de novo." },
  ],
};
