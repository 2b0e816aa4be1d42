/*
 * The scenes of the rematch as data: his return, the moment before the race, and the two outcomes.
 * A line with "se" depends on a test made at play time, so one scene serves both the player who
 * saw the opening and the one who didn't, who gets a flashback. The victory scene also acts on the
 * game: its "acao" line calls premioBlack, which hands over the car or its price and writes the
 * text that the later {premioBlack} line shows. That order must stay, or the line would come
 * before its text exists.
 */
import type { LinhaCena } from "../../characters";
import { ultimaVitoria } from "../../race";
import { carroBlack, semAberturaVista as semVista } from "./boss";
import { premioBlack } from "./boss-prize";

/**
 * The keys are used as plain strings elsewhere: bk_volta opens the mission, the other three are
 * named by the race event, and premioBlackAtrasado queues bk_revanche_vitoria by name. Renaming
 * one means changing those places too. In that late case the prize has been paid before the scene
 * plays; premioBlack then finds its flag set and returns at once, so nothing is given twice.
 */
export const CENAS_REVANCHE_BLACK: Record<string, readonly LinhaCena[]> = {
  bk_volta: [
    { cena: "garagem", periodo: "dia", palco: [] },
    { q: "narr", t: "Domingo de tarde. O portão da garagem está aberto." },
    { anim: "tremor", dur: 1.4, forca: 0.4, espera: true },
    { q: "narr", t: "Um carro prata para no portão e pisca o farol três vezes." },
    { q: "nico", t: "De 1.6 esse aí só tem o emblema." },
    { se: semVista, anim: "fade", dur: 0.9, letreiro: "Dois anos antes, na Capital", espera: true },
    { se: semVista, anim: "limpa" },
    { se: semVista, cena: "rua", cenario: "capital", palco: ["black:confiante"] },
    { se: semVista, anim: "carro", ator: "black", carro: carroBlack, ate: 0.44, dur: 0, faixa: "la" },
    {
      se: semVista,
      q: "narr",
      t: "Você aposta a chave do seu primeiro carro contra um {nome:lince}. Ele chega antes.",
    },
    {
      se: semVista,
      q: "narr",
      t: "Dois carros dobram a esquina. Num deles vai a sua blusa.",
    },
    { se: semVista, anim: "fade", dur: 1.4, volta: true, espera: true },
    { se: semVista, anim: "limpa" },
    { cena: "garagem", periodo: "dia", palco: ["black:confiante"] },
    { q: "black:confiante", t: "Boa tarde, {apelido}. {Campeão|Campeã} do Brasil, li no jornal." },
    { se: semVista, q: "black", t: "Tenho um recibo em aberto com {o senhor|a senhora}. Ninguém nunca veio cobrar." },
    {
      q: "black",
      t: "Peço desculpas: {o senhor|a senhora} foi à Capital cobrar o recibo, e eu não estava.",
      // The counterpart of the line above, which speaks to a player who never saw the opening.
      // With abertura_vista set, semVista gives false: the flashback and the line above drop out
      // and this one stays. The two conditions must remain opposites, or he would say both lines
      // or neither.
      se: () => !semVista(),
    },
    { q: "voce", t: "O recibo tá na caderneta." },
    { q: "black:feliz", t: "Então hoje à noite, na Industrial daqui. Desta vez, valendo a minha chave." },
    { q: "black", t: "Venha com o carro que quiser. O meu é o mesmo daquela noite." },
    { q: "voce", t: "Seu Zé, ganha de um {nome:lince}?", se: () => !semVista() },
    { q: "seu_ze", t: "Eu falei mês que vem, {menino|menina}. Já faz dois anos.", se: () => !semVista() },
  ],

  bk_revanche_antes: [
    { cena: "rua", palco: ["black:serio"] },
    { anim: "carro", ator: "black", carro: carroBlack, de: -0.55, ate: 0.44, dur: 2.2, faixa: "la", espera: true },
    { anim: "farol", ator: "black", n: 2 },
    { q: "narr", t: "Há cadeira de casa dos dois lados da avenida." },
    { q: "black:serio", t: "São 201 metros, como da outra vez. E hoje, {apelido}, quanto ele anda?" },
    { q: "voce", t: "Eu medi." },
  ],

  bk_revanche_vitoria: [
    { cena: "rua", palco: ["voce", "black:pensativo"] },
    { anim: "carro", ator: "black", carro: carroBlack, ate: 0.44, dur: 0, faixa: "la" },
    { anim: "tremor", dur: 1.2, forca: 0.7, espera: true },
    { q: "narr", t: "Você freia e para. Ele desliga o motor e fica um tempo com a mão no volante." },
    {
      q: "black",
      t: "{O senhor|A senhora} largou melhor que eu. Eu nunca tinha ficado para trás no verde.",
      // The arrow function matters: ultimaVitoria changes with the races, and the import is a live
      // binding, so it is read when the line is reached. Comparing it directly here would freeze
      // the value from the time the module loaded.
      se: () => ultimaVitoria === "largada",
    },
    {
      q: "black",
      t: "Larguei melhor e vi {o senhor|a senhora} passar.",
      // Excludes the line above, since one value can't equal both words. With any other value
      // neither is spoken, and the scene goes straight on to the receipt.
      se: () => ultimaVitoria === "pista",
    },
    {
      q: "black:pensativo",
      t: "O recibo {do senhor|da senhora} está quitado.",
    },
    { q: "black", t: "Combinado é combinado. Queira aceitar a chave, por gentileza." },
    { anim: "chave", de: 1, ate: 0, dur: 1.5, espera: true },
    { anim: "acao", fn: premioBlack },
    { q: "black:feliz", t: "O {nome:lince} pega melhor de manhã se alguém lhe der bom-dia. Eu dava." },
    { q: "black", t: "A sua blusa ficou no banco. Mandei lavar." },
    { anim: "chave", de: 1, ate: 0, dur: 1.3, espera: true },
    { q: "narr", t: "Embrulhada nela, a chave do seu primeiro carro." },
    { q: "voce", t: "E o meu carro?" },
    { q: "black:feliz", t: "Está com uma moça, que trocou a fechadura." },
    { q: "black", t: "A segunda marcha ainda arranha. Ela pisa até o fundo." },
    { cena: "rua", palco: ["voce"] },
    { anim: "carro", ator: "black", carro: carroBlack, ate: 0.44, dur: 0, faixa: "la" },
    {
      q: "narr",
      t: "O Senhor BLACK vai a pé para a rodoviária, com a passagem na mão.",
    },
    { q: "narr", t: "{premioBlack}" },
    { anim: "fade", dur: 1.6, letreiro: "Segunda-feira, na garagem", espera: true },
    { q: "narr", t: "A chave velha ganhou um prego. Não serve pra nada, e ninguém joga fora." },
  ],

  bk_revanche_derrota: [
    { cena: "rua", palco: ["black:confiante"] },
    { q: "black:confiante", t: "Ainda não foi hoje. O recibo continua valendo." },
    { q: "black", t: "Reveja a largada e me chame outra vez." },
    { q: "narr", t: "O {nome:lince} dobra a esquina. Você fica olhando, como da outra vez." },
  ],
};
