/*
 * Replays the 1994 races between Lázaro and the Fantasma, with the player in the black car, and
 * uncovers why Tio Beto stayed away for thirty years. The truth comes out in steps: the standing
 * start, then the rolling race, whose victory scene holds the whole confession. Marta's rematch
 * stands beside that thread and can be won before or after it, so her victory scene asks feita
 * which is the case. The remaining rows are unconditional. A closing job on the finished track
 * ties the act back to the metre Seu Osório paid for in act 29.
 */
import type { LinhaCena } from "../../../characters";
import { feita } from "../../guards";

/**
 * Losing scenes give a hint or an invitation, while the confession sits in h30_rolando_vitoria, so
 * don't let a defeat or an earlier scene mention the receipt. That scene ends with a jump in time:
 * a fade with the caption "No dia seguinte", then limpa, then a garage row set to dia with an
 * empty palco. The notebook line has to stay after all three, since it belongs to the next day and
 * has nobody on stage. In pairs such as {querido|querida} the masculine form comes first, and a
 * new pair should keep that order.
 */
export const CENAS_30: Record<string, LinhaCena[]> = {
  h30_inicio: [
    { cena: "garagem", periodo: "anoitecer", palco: ["tio_beto"] },
    { q: "voce", t: "Fui entregar o pão. O Zaqueu perguntou de novo se você não vinha." },
    { q: "narr", t: "O Tio Beto pega um saco de pão e sai. Uma hora depois ele volta, com o pão." },
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "O meu irmão tá sem pão, {apelido}. Vim buscar." },
    { q: "lazaro", t: "O meu {car:chevette} é o mesmo daquela noite. Falta o {car:soberano} preto." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "lazaro"] },
    { q: "tio_beto", t: "Entra, Lázaro. O seu café é com duas colheres de açúcar." },
    { q: "lazaro", t: "Eram duas, Beto. Hoje o médico só deixa uma." },
    { q: "narr", t: "O Tio Beto desembrulha um capacete preto. É novo: do velho ele só copiou a pintura." },
    {
      q: "tio_beto",
      t: "Da última vez eu passei a corrida olhando no retrovisor.",
    },
    { q: "lazaro", t: "E tinha alguém?" },
    { q: "tio_beto", t: "Vê se serve em você." },
  ],
  h30_acerto_fim: [
    { cena: "dyno", palco: ["tedim", "seu_ze"] },
    { q: "tedim", t: "Hoje deu pra gritar! {cv} cavalos!" },
    { q: "seu_ze", t: "Na mão do Beto ele tinha a metade. Leva pra avenida, que o Lázaro não foi dormir." },
  ],

  h30_rei_antes: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    {
      q: "narr",
      t: "O {car:chevette} e o carro preto, lado a lado. Na calçada, o Zaqueu serve o café de costas para a avenida.",
    },
    { q: "marta", t: "Eu vim só pra ver. Trouxe até cadeira, que da outra vez eu fiquei em pé." },
    { q: "lazaro", t: "Fecha a viseira. É assim que eu lembro." },
  ],
  h30_rei_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "Quando você tira o pé, o painel para de tremer, e o 94 aparece de novo." },
    {
      q: "lazaro",
      t: "Eu sempre achei que tinha errado a terceira marcha. Hoje eu acertei, e deu na mesma.",
    },
    { q: "lazaro", t: "Em 94 eu também perdi esta, e fui em casa buscar o outro carro. Volta amanhã." },
  ],
  h30_rei_derrota: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    { q: "lazaro", t: "Eu só tinha visto esse carro de trás. No retrovisor ele é menor." },
    { q: "marta", t: "O Fantasma deixava ele sentar antes de pisar, {querido|querida}." },
  ],

  h30_rolando_inicio: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "No meio da avenida, ao lado do {car:bravio} ligado, o Lázaro segura a porta e não entra." },
    { q: "lazaro", t: "A segunda foi rolando, os dois a sessenta, sem lâmpada e sem juiz." },
    { q: "lazaro", t: "Traz o capacete. Desta vez ninguém corre sem." },
  ],
  h30_rolando_antes: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    { q: "lazaro", t: "Em 94 tinha um menino naquela calçada, contando as buzinas." },
  ],
  h30_rolando_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "O Zaqueu contou as buzinas no sábado. No domingo quis ser o Fantasma, sem capacete." },
    { cena: "rua", palco: ["seu_ze", "lazaro"] },
    {
      q: "narr",
      t: "O Seu Zé também veio, com um capacete velho na mão.",
    },
    { q: "seu_ze", t: "A chave do carro fui eu que emprestei, Lázaro." },
    { q: "narr", t: "O Lázaro pega o capacete, procura um risco e não acha." },
    {
      q: "lazaro",
      t: "Vendi o {car:bravio}. Deu pra metade do hospital.",
    },
    { q: "lazaro", t: "Quando eu fui pagar a outra metade, já tava paga. Sem nome." },
    { cena: "rua", palco: ["tio_beto", "lazaro", "marta"] },
    { q: "narr", t: "De pé ao lado do carro preto, o Tio Beto abre a boca e não fala." },
    { q: "voce", t: "Senta, tio. Conta daí." },
    { q: "narr", t: "Ele senta no carro preto. A porta fica aberta." },
    { q: "narr", t: "Da carteira ele tira um recibo do hospital, quase sem tinta." },
    { q: "tio_beto", t: "Vendi o carro preto. O {car:fernao} foi o troco." },
    { q: "lazaro", t: "..." },
    { q: "lazaro", t: "Trinta anos você passou por mim, Beto. Era só parar." },
    { q: "tio_beto", t: "Pagar, eu paguei. Subir pra ver o menino, eu... Fiquei no portão até escurecer." },
    { q: "lazaro", t: "O Zaqueu não perguntava da conta. Perguntava se o Fantasma vinha." },
    {
      q: "narr",
      t: "O Lázaro desliga o {car:bravio}.",
    },
    { q: "narr", t: "Na calçada, o Zaqueu se vira para a avenida." },
    { q: "narr", t: "Põe duas xícaras a mais." },
    { q: "narr", t: '"Com açúcar?", o Zaqueu pergunta. Sentados no meio-fio, o Tio Beto e o Seu Zé fazem que sim.' },
    { anim: "fade", dur: 1.2, letreiro: "No dia seguinte", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "dia", palco: [] },
    { q: "narr", t: 'Na última folha da caderneta, na linha "1994", a letra do Lázaro: "1 café, pago".' },
  ],
  h30_rolando_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    {
      q: "lazaro",
      t: "Você correu pensando no menino da calçada, {apelido}, e eu também. Amanhã a gente só escuta a buzina.",
    },
  ],

  h30_marta_inicio: [
    { cena: "rua", palco: ["marta"] },
    {
      q: "marta",
      t: "O Lázaro não foi o único que perdeu pro Fantasma. Põe o capacete preto e alinha, {querido|querida}.",
    },
  ],
  h30_marta_antes: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Tirei o emblema do capô, só pra ver por onde eu perco agora." },
  ],
  h30_marta_vitoria: [
    { cena: "rua", palco: ["marta"] },
    {
      q: "marta",
      t: "Sem o emblema também não deu, {querido|querida}.",
      // Used while a30_rolando is still undone. Marta then speaks only of the emblem, because the
      // hospital would give away what Lázaro and Tio Beto have yet to tell. The check sits in an
      // arrow so that it sees progress at the time of the scene, not at import.
      se: () => !feita("a30_rolando"),
    },
    {
      q: "marta",
      t: "Você ganhou, então eu conto: foi no portão do hospital que eu vi o Fantasma. E passei direto.",
      // The same test without the negation, so exactly one of the two lines is chosen. By now the
      // player has heard Tio Beto admit he stood at the gate until dark, and Marta's memory of
      // seeing the Fantasma there confirms it. Both guards must name the same mission id, or both
      // lines could appear, or neither.
      se: () => feita("a30_rolando"),
    },
    { q: "marta", t: "Diz pro seu tio que a revanche tá paga." },
  ],
  h30_marta_derrota: [
    { cena: "rua", palco: ["marta"] },
    {
      q: "marta",
      t: "Agora quem deve a revanche sou eu, {querido|querida}. Solta a embreagem com carinho e me chama.",
    },
  ],

  h30_obra_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "O Seu Osório tem medo que pisem no metro dele. Chegue rápido e pare antes.",
    },
  ],
  h30_obra_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Sobrou pista, e o metro dele está novo. Se um dia o paraquedas não abrir, agora tem chão." },
  ],
};
