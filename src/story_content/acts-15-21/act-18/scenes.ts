/*
 * Holds the dialogue of act 18, built around nitromethane: the retired teacher brings it, the dyno
 * and a failing car teach how to use it, and the race with Kelly puts it against nitrous oxide.
 * Each key leads to an ordered list in which cena entries set the stage for the speech after them.
 * The text varies in one place, the victory over Kelly, where venceuPor is asked how the race was
 * won and one of two reactions is kept. That same scene then runs on to the next day and to a
 * night talk that leads into act 19.
 */
import type { LinhaCena } from "../../../characters";
import { venceuPor } from "../../guards";

/**
 * In h18_kelly_vitoria the two se callbacks are opposites: a win by pista keeps the line where
 * Kelly left better and was caught, and any other win keeps the short one, so exactly one reaction
 * precedes the fade. They call venceuPor when invoked because the race has not been run while the
 * module loads. Each fade there is followed by limpa and a new cena, once for the next day and
 * once for the night. Bia's last radio line must stay at the end, since h19_tubs_inicio opens with
 * the answer to it. The fuel advice also agrees across scenes: h18_galao_fim asks for much more
 * fuel with nitromethane, and h18_quirino_fim blames a lean mixture on dosing it like pure
 * methanol.
 */
export const CENAS_18: Record<string, LinhaCena[]> = {
  h18_galao_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    { q: "narr", t: "Um senhor de jaleco para no portão com três galões." },
    { q: "quirino", t: "Dei aula de química por quarenta anos. Segunda acordei às seis, e não tinha turma." },
    {
      q: "quirino",
      t: "Trouxe o meu aluno mais entusiasmado, {meu caro|minha cara}: o nitrometano, que traz o próprio oxigênio.",
    },
    { q: "narr", t: "Ele desenha a molécula no chão, a giz." },
    { cena: "garagem", palco: ["seu_ze", "quirino"] },
    { q: "seu_ze", t: "Aqui dentro, professor, só do lado do extintor." },
    { q: "quirino", t: "Rende muito e perdoa pouco. Primeira lição: tanque e linhas que aguentem." },
  ],
  h18_galao_fim: [
    { cena: "garagem", palco: ["quirino"] },
    {
      q: "quirino",
      t: "Tanque, linhas e vedações prontos. Comece com 10 a 20% no metanol, bem mais combustível e menos ponto.",
    },
    { cena: "garagem", palco: ["quirino", "kelly"] },
    { q: "kelly", t: "{apelido}. Vim buscar a minha..." },
    { q: "quirino", t: "Senhorita Kelly?" },
    { q: "narr", t: "Lá fora, um carro já vai em terceira." },
  ],

  h18_puxada_inicio: [
    { cena: "dyno", palco: ["quirino", "tedim"] },
    {
      q: "quirino",
      t: "Trouxe até a caneta vermelha. A prova é prática, {meu caro|minha cara}: 1.300 cavalos limpos.",
    },
  ],
  h18_puxada_fim: [
    { cena: "dyno", palco: ["quirino", "tedim", "seu_ze"] },
    { q: "tedim", t: "A mistura certinha, e {cv} cavalos! Nota dez, professor!" },
    { q: "quirino", t: "Dez eu nunca dei a ninguém, {meu caro|minha cara}. Fiquemos com nove." },
    { q: "seu_ze", t: "O moço da Vultra, a do metanol, trouxe um adesivo. Ele cola se o seu galão ganhar da Kelly." },
  ],

  h18_quirino_inicio: [
    { cena: "dyno", palco: ["quirino"] },
    {
      q: "quirino",
      t: "No meu último dia de aula, a turma apostou que este {car:bravio} aspirado não passava do portão.",
    },
    {
      q: "quirino",
      t: "Com nitrometano ele falha em giro alto e esquenta. De mapas eu não entendo, e a turma ganhou.",
    },
  ],
  h18_quirino_fim: [
    { cena: "dyno", palco: ["quirino"] },
    {
      q: "quirino",
      t: "Dosei o nitrometano como metanol puro, e a mistura ficou pobre. Nota três. Mas hoje eu passo do portão.",
    },
  ],

  h18_tati_inicio: [
    { cena: "rua", palco: ["tati"] },
    { q: "narr", t: 'No muro do posto, a giz, e a chuva já lavando: "Traz o guarda-chuva."' },
    { q: "tati", t: "Se parar de chover, eu espero. Trouxe biscoito pra dois." },
  ],
  h18_tati_antes: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "O professor me ofereceu o galão. Aceitei um copinho." },
  ],
  h18_tati_vitoria: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Hoje eu não quero me molhar. Me devolve o guarda-chuva que eu perdi pra você?" },
  ],
  h18_tati_derrota: [
    { cena: "rua", palco: ["tati"] },
    { q: "tati", t: "Na chuva, força demais é fumaça. Acelera menos do que dá vontade. Eu fico aqui até secar." },
  ],

  h18_tambor_inicio: [
    { cena: "garagem", palco: ["quirino"] },
    {
      q: "quirino",
      t: "Um tambor de 200 litros sai mais barato. E eu viria toda semana, para conferir a tampa.",
    },
  ],
  h18_tambor_fim: [
    { cena: "garagem", palco: ["quirino", "seu_ze"] },
    { q: "quirino", t: "Terça, oito horas: a tampa está fechada. Posso conferir de novo às nove?" },
    { q: "seu_ze", t: "Pode, professor. Às nove tem café." },
  ],

  h18_kelly_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "kelly",
      t: 'Prova do Quirino. "Para que serve o óxido nitroso?" Escrevi "corrida". Zero.',
    },
    { q: "voce", t: "Qual era a certa?" },
    { q: "kelly", t: '"Anestesia de dentista." Reprovei por meio ponto. Saí da escola.' },
    {
      q: "kelly",
      t: "Troquei o {car:fernao} pelo {car:chevette}: tração atrás, um bico de nitro por cilindro.",
    },
    {
      q: "kelly",
      t: "Agora {o aluno|a aluna} dele é você. Melhor de três, galão contra garrafa.",
    },
  ],
  h18_kelly_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "kelly",
      t: "Garrafa cheia. Lápis apontado. Vamos.",
    },
  ],
  h18_kelly_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Larguei melhor. Garrafa aberta. Aí o galão chegou.", se: () => venceuPor("pista") },
    { q: "kelly", t: "Tá. O galão ganhou da garrafa.", se: () => !venceuPor("pista") },
    { anim: "fade", dur: 1.2, letreiro: "No dia seguinte", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "dia", palco: ["quirino", "kelly"] },
    { q: "kelly", t: "Vim buscar a minha garrafa." },
    { q: "quirino", t: "Senhorita Kelly, eu reli a sua prova. Posso lhe dar aquele meio ponto." },
    { q: "kelly", t: "Ponto dado eu não quero. Segunda eu faço de novo. Sete horas. Levo o lápis." },
    { anim: "fade", dur: 1.2, letreiro: "De noite, na garagem", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "noite", palco: ["bia"] },
    { q: "narr", t: "23h14. O rádio chama. Hoje a Bia deixou a pilha." },
    { q: "voce", t: "O que o Brás quer com você?" },
    { q: "bia", t: "Trinta noites de rádio, e hoje você perguntou. Anotei a hora." },
    { q: "bia", t: "Comandante, aqui é a Bia. Essa pergunta o senhor vem fazer aqui." },
  ],
  h18_kelly_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Olhou pra mim. Isso é cola. A resposta tá na luz." },
  ],
};
