/*
 * Holds the dialogue for the night ladder, from the arrival at three in the morning to the first
 * duel with Lázaro. The six rivals each have lists for before the race, for victory and for
 * defeat; five also have an opening of their own, while Paçoca is introduced in rm_abertura. Up to
 * Farol, a victory scene points to whoever comes next, so reordering the ladder means rewriting
 * those lines. A few lines change with story progress, and Marta's wager depends on the money held
 * in the shared state S.
 */
import { S } from "../../../core";
import type { LinhaCena } from "../../../characters";
import { feita, viuAbertura } from "../../guards";

/** Who climbs the ladder late knows already who was under the black helmet. */
const fantasmaSemCapacete = (): boolean => feita("a5_lenda");
/**
 * Exact opposite of the function above, so each pair of lines guarded by the two shows one and
 * hides the other. Before a5_lenda, Zé Pipoca says Marta raced the Fantasma; afterwards he says
 * she raced your uncle. Both functions are passed by name and ask feita when called, so progress
 * made after the module loads still counts.
 */
const fantasmaNaSombra = (): boolean => !fantasmaSemCapacete();

/**
 * What is won here feeds later dialogue. In rm_rei_vitoria Lázaro gives up the module but keeps
 * the crown at home, and the lz_ scenes of the champions line then offer that crown as the stake,
 * so the two must not be swapped or given away together. Marta's victory speech has no branches:
 * she withholds where she saw the driver without his helmet, which suits players who know his
 * identity and players who don't. An empty palco leaves the street to the narrator until a second
 * cena entry brings the rival on, as in rm_tati_inicio and rm_rei_inicio.
 */
export const CENAS_MADRUGADA: Record<string, LinhaCena[]> = {
  rm_abertura: [
    { cena: "rua", palco: ["rafa"] },
    { q: "narr", t: "Três da manhã. A avenida cheira a álcool." },
    {
      q: "rafa",
      t: "Depois das três é outra turma, mano. O que você quer com eles?",
    },
    { q: "voce", t: "Eu quero ir até o fim da avenida e voltar dirigindo." },
    { q: "voce", t: "Da outra eu voltei a pé.", se: viuAbertura },
    {
      q: "rafa",
      t: "No fim dela tem o Rei. Antes dele são cinco nomes. Quem perde entrega o próximo.",
    },
    { cena: "rua", palco: ["pacoca"] },
    { q: "narr", t: "Uma viatura vira a esquina, devagar. Vinte pessoas fazem fila atrás do carro da pizza." },
    { q: "pacoca", t: "Boa noite, seu guarda! Eita, hoje a calabresa tá uma beleza!" },
    {
      q: "pacoca",
      t: "O primeiro nome sou eu. Melhor de três, e rapidinho! Eu ainda tenho que entregar a do apartamento 32.",
    },
  ],
  rm_pacoca_antes: [
    { cena: "rua", palco: ["pacoca"] },
    {
      q: "pacoca",
      t: "A pizza vai aqui no banco. Eu tenho quarenta minutos pra entregar.",
    },
  ],
  rm_pacoca_vitoria: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "narr", t: "Na largada, a caixa de pizza voa do banco dele e gruda no vidro de trás. Ele não tira o pé." },
    { q: "pacoca", t: "Eita, passou dos quarenta minutos! A do 32 sai de graça, e quem paga sou eu!" },
    { q: "voce", t: "Corre." },
    { q: "pacoca", t: "Fui! A próxima é a Tati, que só corre quando tá chovendo!" },
  ],
  rm_pacoca_derrota: [
    { cena: "rua", palco: ["pacoca", "seu_ze"] },
    { q: "pacoca", t: "A pizza ainda tá quente, {apelido}! Entrego e já volto!" },
    { q: "seu_ze", t: "Pneu quente e pé quieto na linha. Quem tem pressa é a pizza." },
  ],

  rm_tati_inicio: [
    { cena: "posto", palco: [] },
    { q: "narr", t: 'No muro do posto, a giz: "Quando chover. Tati."' },
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Só corro no molhado. Se não chover, o Galego traz a água." },
  ],
  rm_tati_antes: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Molhou, né? Então agora eu tô aqui." },
  ],
  rm_tati_vitoria: [
    { cena: "rua", palco: ["tati"] },
    { q: "voce", t: "No meio da reta o volante ficou leve." },
    { q: "tati", t: "É a água levantando o carro. O meu subiu também, e eu briguei com ela." },
    { q: "tati", t: "Eu tinha apostado o guarda-chuva, né. Toma." },
    { q: "tati", t: "Agora é o Zé Pipoca. Ele só corre valendo peça." },
    { q: "narr", t: "Ela vai embora devagar e passa por dentro de cada poça." },
  ],
  rm_tati_derrota: [
    { cena: "rua", palco: ["tati", "seu_ze"] },
    { q: "tati", t: "Eu saio devagar. Já rodei duas vezes aqui, e da segunda foi no muro do posto." },
    {
      q: "seu_ze",
      t: "Pisa aos poucos, {menino|menina}, que o muro já tem dona.",
    },
  ],

  rm_pipoca_inicio: [
    { cena: "posto", palco: ["pipoca"] },
    { q: "narr", t: "O carrinho de pipoca solta fumaça, igual ao {car:fernao_sedan} verde atrás dele." },
    { q: "pipoca", t: "Eu só corro por peça: a minha turbina de 67 contra uma sua." },
  ],
  rm_pipoca_antes: [
    { cena: "posto", palco: ["pipoca"] },
    { q: "pipoca", t: "Põe a sua aposta aí no balcão, {freguês|freguesa}, do lado da minha." },
    { q: "pipoca", t: "Motor meu nunca estourou duas vezes." },
  ],
  rm_pipoca_vitoria: [
    { cena: "posto", palco: ["pipoca"] },
    { q: "narr", t: "A fumaça do carrinho atravessa a reta. Você entra nela sem ver nada e sai cheirando a manteiga." },
    { q: "pipoca", t: "Leva a turbina. Quer vender de volta? Dou mil reais e um saquinho de pipoca." },
    {
      q: "pipoca",
      t: "A próxima é a Dona Marta, que diz que correu contra o Fantasma. Mas pergunta com jeito.",
      se: fantasmaNaSombra,
    },
    {
      q: "pipoca",
      t: "A próxima é a Dona Marta, que diz que correu contra o seu tio. Mas pergunta com jeito.",
      se: fantasmaSemCapacete,
    },
  ],
  rm_pipoca_derrota: [
    { cena: "posto", palco: ["pipoca"] },
    { q: "pipoca", t: "A sua aposta já tem freguês. Volta com outra peça, ou com três mil." },
  ],

  rm_marta_inicio: [
    { cena: "rua", palco: ["marta"] },
    { q: "narr", t: "Uma {nome:imperial_rural} preta para em fila dupla." },
    { q: "marta", t: "Só pode ser {o sobrinho|a sobrinha} do Beto, com esse mesmo jeito de não perguntar nada." },
    { q: "marta", t: "Ganha de mim e eu conto o que vi em 94. Perdeu, continua sem saber.", se: fantasmaNaSombra },
    {
      q: "marta",
      t: "Ganha de mim e eu conto o que vi em 94. Perdeu, fica só com a versão dele.",
      se: fantasmaSemCapacete,
    },
  ],
  rm_marta_antes: [
    { cena: "rua", palco: ["marta"] },
    {
      q: "marta",
      t: "Eu aprendi a dirigir num caminhão de leite.",
    },
    {
      q: "marta",
      t: "E não precisa me deixar ganhar, {querido|querida}.",
    },
    {
      q: "marta",
      t: "Vale dinheiro ou vale a história?",
      // The limit equals the largest stake offered below, so the bet appears only to a player who
      // can cover it: with exactly 2000 both options are shown, with 1999 the next entry takes
      // over. Raising the stake means changing the label, the aposta value and the limit in both
      // entries; otherwise a player could accept a bet larger than the money at hand. The money is
      // read when the test runs, so earnings or spending since the module loaded are taken into
      // account.
      se: () => S.money >= 2000,
      escolha: [
        { t: "R$ 2.000 e a história.", efeito: { aposta: 2000 } },
        { t: "Só a história.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "marta",
      t: "Guarda a carteira, que hoje só vale a história.",
      // Covers the players the entry above leaves out, with no gap or overlap at 2000. The single
      // option still sets aposta to 0, the same effect as choosing only the story above, so either
      // route leaves this scene with an explicit stake. Without this entry, a player with less
      // money would reach the race with no question asked and no stake set here.
      se: () => S.money < 2000,
      escolha: [{ t: "Só a história.", efeito: { aposta: 0 } }],
    },
  ],
  rm_marta_vitoria: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Você ganhou, {querido|querida}. Desliga o motor, que eu conto." },
    {
      q: "marta",
      t: "Era um sábado. Um carro preto, sem placa, ganhou de todo mundo. De mim, por meio capô.",
    },
    { q: "marta", t: "Não tirou o capacete nem pra beber água, aí o povo começou a chamar de Fantasma." },
    { q: "marta", t: "Na segunda-feira eu vi ele de dia, sem capacete. Onde, eu não conto pra ninguém." },
    { q: "marta", t: "Agora é o Farol Baixo. Ele só corre no molhado." },
  ],
  rm_marta_derrota: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Quem carregou leite não dá tranco, {querido|querida}. Sai macio e vem buscar a história." },
  ],

  rm_farol_inicio: [
    { cena: "rua", palco: ["farol"] },
    { q: "narr", t: "Um {car:imperial_cupe} preto embaixo do único poste queimado." },
    { q: "farol", t: "Melhor de três, aqui no escuro. Chega mais. Cabe dois." },
  ],
  rm_farol_antes: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Psiu. Apaga isso. Dá pra me ver." },
    { q: "narr", t: "Você apaga o farol, e da avenida fica só o barulho dos dois motores." },
  ],
  rm_farol_vitoria: [
    { cena: "rua", palco: ["farol"] },
    { q: "narr", t: "De farol apagado, a avenida é só um brilho no chão, e você vai atrás dele." },
    { q: "farol", t: "Eu não vi a faixa, tava escuro. Você viu? Então deve ter sido você." },
    { q: "farol", t: "O Rei perguntou de você ontem, {apelido}. E olha que ele não é de perguntar." },
  ],
  rm_farol_derrota: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Na água pisa mais leve, {apelido}. Eu ouvi o motor subir e o carro ficar." },
  ],

  rm_rei_inicio: [
    { cena: "rua", palco: [] },
    { q: "narr", t: "Às quatro da manhã, alguém varre a avenida." },
    { q: "narr", t: "Encostado no meio-fio, um {car:chevette} preto espera ele acabar." },
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Melhor de três, o meu módulo contra uma peça sua. Antes, segura a pá pra mim um instante." },
  ],
  rm_rei_antes: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Conta quantos aceleram. Depois conta quantos voltam." },
  ],
  rm_rei_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "No fim da avenida você freia até parar, faz a volta e vem dirigindo." },
    { q: "lazaro", t: "Dois." },
    { q: "lazaro", t: "O módulo é seu. A coroa fica em casa, segurando a porta." },
    { q: "lazaro", t: "Esse jeito de largar eu só tinha visto uma vez." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Cinco da manhã, {apelido}. Eu fiquei esperando. Comeu alguma coisa?" },
  ],
  rm_rei_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Saíram dois. Voltaram dois. Noite boa." },
    { q: "lazaro", t: "Da próxima, esquenta o pneu. E traz outra peça, que esta fica comigo." },
  ],
};
