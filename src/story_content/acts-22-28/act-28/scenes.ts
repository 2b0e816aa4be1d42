/*
 * Tells how the Super Final, won for Pedra Alta in act 27, is put at risk by a track measured too
 * short for braking. The scenes pass that problem along: the inspection finds the shortfall, a
 * demonstration run fails to hide it, Valdir is raced for half the cost, and the garage raises its
 * own share. Every row here plays without a condition, so the wording must suit any earlier choice
 * the player made. The only import is a type, which leaves the module as pure data with nothing to
 * run when it loads.
 */
import type { LinhaCena } from "../../../characters";

/**
 * The order in LINHA_H7 is laudo, pista, valdir, conta, and the text leans on it: h28_conta_inicio
 * treats Valdir's half as already paid, which he grants only in h28_valdir_vitoria. The h28_circ
 * pair has no id in that list, so keep its lines free of what the others reveal. The missing 160
 * metres and the eleven cows return in act 29 and must agree there. In h28_valdir_antes,
 * {v_valdir} is spoken as the player's tally and {d_valdir} as Valdir's, so 5 and 3 would read
 * "você tem 5 e eu tenho 3". Swapping them would reverse the score.
 */
export const CENAS_28: Record<string, LinhaCena[]> = {
  h28_laudo_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "narr",
      t: 'Na praça, o Seu Osório pendura a faixa que pintou: "Pedra Alta, cidade da Super Final".',
    },
    { q: "narr", t: "Na porta da Secretaria, um aviso: sem área de escape, a Super Final vai para a Capital." },
    { q: "nelson", t: "Artigo 2: documento oficial não se rasga. Parágrafo único: hoje, rasga." },
    { q: "nelson", t: "A senhora assinou isto, comissária?" },
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "Assinei. A Capital pediu a medição, e eu medi três vezes, porque queria estar errada." },
    {
      q: "ivone",
      t: "Antes que ponham a culpa no carro, quero ver o seu.",
    },
  ],
  h28_laudo_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "{Aprovado|Aprovada}. À pista ainda faltam 160,000 metros de freada." },
    { q: "ivone", t: "No lugar deles há um pasto, com onze vacas." },
  ],

  h28_pista_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    {
      q: "tio_beto",
      t: "Falaram mal da pista na frente dela, e o Osório já tirou a faixa da praça. Vai lá e faz uma passada bonita.",
    },
    { q: "seu_ze", t: "E para com sobra no fim, que é disso que eles duvidam." },
  ],
  h28_pista_fim: [
    { cena: "autodromo", palco: ["ivone", "nelson"] },
    {
      q: "narr",
      t: "Você para a vinte passos da cerca. A comissária mede, e o Seu Nelson vem correndo até a sua porta.",
    },
    { q: "nelson", t: "Parou! Diga na câmera que a pista serve. Em piloto a federação acredita." },
    { cena: "autodromo", palco: ["marina"] },
    { q: "marina", t: 'Manchete: "{et} na pista que não serve". Ela serve ou não serve, {apelido}?' },
    { q: "voce", t: "Não serve. Se o paraquedas não abrir, falta chão." },
    { q: "marina", t: "E a cidade vai deixar a final ir embora?" },
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Eu pinto a linha, varro a reta e pedi uma palavra só. Se a final for embora, {apelido}, a culpa é sua.",
    },
  ],

  h28_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir", "nelson"] },
    {
      q: "valdir",
      t: 'Eu pago os 160 metros e peço só uma placa: "Autódromo Doutor Valdir". Já escolhi a letra.',
    },
    {
      q: "nelson",
      t: "Eu seguro a escada, Doutor.",
    },
    { q: "voce", t: "Metade, e sem placa." },
    { q: "valdir", t: "No Festival eu comprei meia arquibancada, e ela ficou vazia. Eu me lembro." },
    { q: "valdir", t: "Então corremos a última do ano. O meu compressor novo é de parafuso, e o Seu Zé gostou dele." },
    { q: "valdir", t: "Se eu perder, nós falamos da metade." },
  ],
  h28_valdir_antes: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Depois desse tempo todo, você tem {v_valdir} e eu tenho {d_valdir}. Fechamos a conta hoje?",
    },
    { q: "voce", t: "Deixa aberta." },
  ],
  h28_valdir_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    { q: "valdir", t: "Desta vez o carro estava perfeito, e eu perdi. Está bem: metade, e sem placa." },
    { q: "valdir", t: "A outra metade é com a cidade." },
    { q: "valdir", t: "Eu lhe devo um aperto de mão, {apelido}. Desde o Festival." },
    { q: "narr", t: "A mão dele está suando. A sua também." },
    { cena: "autodromo", periodo: "noite", palco: ["nelson", "tio_beto"] },
    { q: "nelson", t: "Era a pista inteira, {apelido}, e de graça! Agora a gente tem meia!" },
    { q: "tio_beto", t: "Larga a escada, Nelson." },
  ],
  h28_valdir_derrota: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir", "seu_ze"] },
    { q: "valdir", t: "A placa sobe amanhã cedo, {apelido}, a menos que você corra de novo." },
    {
      q: "seu_ze",
      t: "Eu sento na escada, e ninguém sobe. Vai treinar a largada.",
    },
  ],

  h28_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Decorei um discurso para a Super Final. Vença três, e eu faço assim mesmo.",
    },
  ],
  h28_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: 'Três vitórias, {apelido}. Eu tinha duas páginas decoradas, e só me lembro do "obrigado".' },
    { q: "narr", t: 'A Ondrel mandou um adesivo para o seu carro, com um bilhete: "Colar depois da obra."' },
  ],

  h28_conta_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "marina"] },
    { q: "narr", t: 'O Seu Zé vira a placa do Doutor e pinta no verso: "Procura-se meia pista".' },
    { q: "tio_beto", t: "O Doutor já pôs a metade dele. Se a prefeitura vir cem mil da nossa, manda o trator." },
    { q: "seu_ze", t: "Então junta: na corrida, no Circuito e na bancada." },
    { q: "marina", t: "Filmei a placa na praça. O Seu Osório falou pra câmera que você deve uma final pra cidade." },
    { q: "voce", t: "Anota na caderneta." },
  ],
  h28_conta_fim: [
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "O homem da prefeitura contou o dinheiro duas vezes, em cima do capô, e falou que o trator vem.",
    },
    {
      q: "tio_beto",
      t: "O Doutor mandou uma cadeira de couro pra garagem, e ninguém tem coragem de tirar o plástico.",
    },
    { q: "narr", t: "Por enquanto, a final continua marcada para a Capital." },
  ],
};
