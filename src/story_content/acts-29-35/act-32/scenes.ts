/*
 * Holds the script of act 32 as a table of scene keys and ordered lines, most of them set on the
 * same track. Unlike a fixed script, some lines carry a se function, which ties them to earlier
 * progress: viuAbertura and biaCapitalH8 are handed over as they are, and feita is wrapped in an
 * arrow because it needs an id. Nothing is evaluated while the table is built; the answer is taken
 * when se is called. Alternatives are written as neighbouring lines with opposite conditions, so
 * the surrounding dialogue has to make sense with either one.
 */
import type { LinhaCena } from "../../../characters";
import { feita, viuAbertura } from "../../guards";
import { biaCapitalH8 } from "../bia-side";

/**
 * Shared start of the track's stage lines. Each use spreads it into a new object and adds its own
 * palco, so lines never share one object. It has no periodo, so a line that needs a time of day
 * must add it, as h32_tempo_inicio does with "dia". The as const keeps the two values as literal
 * types instead of widening them to string.
 */
const PISTA = { cena: "autodromo", cenario: "superfinal" } as const;

/**
 * Keys are typed only as string, so a misspelt key compiles and a lookup of an absent one yields
 * undefined despite the LinhaCena[] type. In h32_tempo_inicio the two viuAbertura lines are a
 * remark and its answer: they need the same condition, or Brás would reply to something nobody
 * said. With both left out, his "nunca pôs nada na mesa" runs straight on to the final. The fade
 * in h32_chefe_inicio is followed by limpa and a full stage line, which sets the afternoon cast
 * afresh. The "por enquanto" painted in h32_tempo_fim is picked up again in h35_volta_inicio.
 */
export const CENAS_32: Record<string, LinhaCena[]> = {
  h32_inicio: [
    { ...PISTA, periodo: "dia", palco: ["nelson", "marina"] },
    {
      q: "narr",
      t: 'A faixa voltou para a praça: "Pedra Alta, cidade da Super Final". Quem segurou a escada foi o Seu Nelson.',
    },
    { q: "marina", t: 'Pergunto quem vai correr a final, e a fila do pão inteira responde "a gente".' },
    { ...PISTA, periodo: "anoitecer", palco: ["nelson", "ivone"] },
    {
      q: "nelson",
      t: "Pus o contrato num quadro: a final do ano que vem também é aqui.",
    },
    { q: "nelson", t: "Ele saiu em nome da Ronquel, porque era esse o nome no recibo da obra." },
    { q: "nelson", t: "Só que o seu lugar nesta ainda se disputa, e a cidade esqueceu. Não tive coragem de avisar." },
    { q: "voce", t: "Então não avisa. Eu ganho o lugar antes." },
    { q: "ivone", t: "Comece pela vistoria. É a última que me pediram em Pedra Alta, e eu não tenho pressa." },
  ],
  h32_vistoria_fim: [
    { ...PISTA, periodo: "anoitecer", palco: ["ivone"] },
    { q: "ivone", t: "{Aprovado|Aprovada}. Falta ler em voz alta o último item." },
    { q: "ivone", t: "..." },
    { q: "ivone", t: "Ele não está impresso. Eu gosto daqui." },
  ],

  h32_tempo_inicio: [
    { ...PISTA, periodo: "dia", palco: ["vitor", "bras"] },
    { q: "narr", t: "O caminhão da Capital chega cedo, e o Comandante desce com a lista das cidades na prancheta." },
    { q: "bras", t: "Faça o seu tempo até as 22h00, {apelido}. Depois o portão fecha." },
    { q: "vitor", t: "Aqui não fecha, Comandante." },
    { q: "narr", t: "Você lê a lista de cabeça para baixo. Pedra Alta continua em terceiro." },
    { q: "voce", t: "Eu ganhei da Capital duas vezes." },
    { q: "bras", t: "Nas duas, quem tinha o que perder era eu. Você nunca pôs nada na mesa, {apelido}." },
    { q: "voce", t: "Já pus. Voltei a pé.", se: viuAbertura },
    { q: "bras", t: "Era só seu. Isso qualquer um põe.", se: viuAbertura },
    { q: "bras", t: "A final do ano que vem está no nome da sua garagem. Com uma assinatura, ela muda de cidade." },
    { q: "bras", t: "Se o Calibre vencer, ela vai para a Capital, e você vem dirigir para mim." },
    { q: "voce", t: "E se eu ganhar?" },
    {
      q: "bras",
      t: "Pedra Alta passa para primeiro, a caneta. Se não assinar, continua em terceiro e não perde nada.",
    },
    { q: "vitor", t: "Faltam assinaturas, Comandante." },
    { q: "bras", t: "O papel só tem uma linha, Calibre." },
    { q: "voce", t: "Uma corrida só." },
    { q: "narr", t: "Você assina em cima do capô. A caneta falha, e você assina de novo." },
  ],
  h32_tempo_fim: [
    { ...PISTA, periodo: "dia", palco: ["nelson", "marina"] },
    { q: "nelson", t: "Tempo aceito, {apelido}." },
    { q: "marina", t: "O Comandante foi comprar pão e mostrou na fila o papel que você assinou." },
    { q: "nelson", t: "Tirei o quadro da parede, {apelido}." },
    { q: "narr", t: 'Na praça, o Seu Osório abre a escada e pinta embaixo da faixa: "por enquanto".' },
  ],

  h32_chefe_inicio: [
    { ...PISTA, periodo: "dia", palco: ["seu_ze", "nico"] },
    { q: "narr", t: "De manhã cedo, com as duas mil cadeiras vazias, o Nico vai correr valendo pela primeira vez." },
    { q: "seu_ze", t: "Essa fivela tá apertada?" },
    { q: "nico", t: "Tá." },
    { q: "seu_ze", t: "Deixa eu ver de novo." },
    { q: "nico", t: "Seu Zé, eu não consigo engolir." },
    { q: "narr", t: "No verde, o Seu Zé não olha a corrida. Olha o capacete, até o menino voltar." },
    { q: "nico", t: "Patinei, errei a segunda, cheguei bem depois, e aí acabou! Quando é a próxima?" },
    {
      q: "narr",
      t: "O Seu Lauro, o do {car:lince}, desce da arquibancada. Passa direto por você e aperta a mão do Nico.",
    },
    { anim: "fade", dur: 1.2, letreiro: "No mesmo dia, à tarde", espera: true },
    { anim: "limpa" },
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Veio a cidade inteira, e eu ouço o relógio da torre. O Anselmo, o último do Circuito, espera sentado.",
    },
  ],
  h32_chefe_fim: [
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    { q: "narr", t: "De dentro do carro, duas mil cadeiras passam num risco só." },
    { q: "nelson", t: "Você está na chave de oito, {apelido}! O Anselmo até se levantou." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "seu_ze", t: "Você apostou o metro do Osório! Ele pagou aquilo com uma galinha!" },
    { q: "tio_beto", t: "Calma, Zé." },
    { q: "seu_ze", t: "Com uma galinha, Beto!" },
    { q: "voce", t: "Eu vou ganhar." },
    { q: "seu_ze", t: "O Zaqueu me falou a mesma coisa. Com a minha chave na mão." },
    { q: "narr", t: "Ele pega o balde e vai sentar de costas." },
    { q: "tio_beto", t: "Sábado de madrugada o Lázaro junta a turma na avenida, {apelido}. O Zé falou que não vai." },
  ],

  h32_bia_inicio: [
    { ...PISTA, periodo: "dia", palco: ["bia"] },
    {
      se: biaCapitalH8,
      q: "bia",
      t: "O Comandante me deu um chassi torto, {apelido}. Pus no gabarito e fiz um ProMod roxo. Vem ver se anda reto?",
    },
    {
      // Exact opposite of the condition on the line above, so one of the two openings passes and
      // the scene never starts without Bia speaking. The arrow is needed because the call must
      // happen first: !biaCapitalH8 without parentheses would negate the function itself and be
      // plain false. Both versions end on the same chassis, purple ProMod and invitation, since
      // the later scenes build on them.
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "A Capital jogou fora um chassi torto, {apelido}. Pus no gabarito e fiz um ProMod roxo. Vem ver se anda reto?",
    },
  ],
  h32_bia_antes: [
    { ...PISTA, palco: ["bia"] },
    {
      q: "bia",
      t: "Desliguei o datalog. O Seu Zé jura que o motor fala, e hoje eu vou ouvir.",
    },
  ],
  h32_bia_vitoria: [
    { ...PISTA, palco: ["bia"] },
    { q: "bia", t: "Ele é muito bom de dirigir, {campeão|campeã}. Amanhã eu descubro o que faltou." },
    {
      se: biaCapitalH8,
      q: "bia",
      t: "Agora que ele anda, o Comandante quer o chassi de volta. Falei que presente não se devolve.",
    },
    {
      // Second half of another either-or pair. The line before the pair has no condition, so it
      // must suit both versions, as must h32_bia_antes and h32_bia_derrota. The name differs on
      // purpose of the branch: she says "o Comandante" when biaCapitalH8 is true and "o Brás" when
      // it is false, so keep that difference when editing.
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "Agora que ele anda, o Brás quer o chassi de volta. Mandei a conta de 40 madrugadas.",
    },
  ],
  h32_bia_derrota: [
    { ...PISTA, palco: ["bia"] },
    {
      q: "bia",
      t: "De ouvido funcionou! O Seu Zé tinha razão, e não conta pra ele. Treina a largada e volta. Eu não medi nada.",
    },
  ],

  h32_cba_inicio: [
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Nunca anunciei para duas mil pessoas. Vença uma etapa, e eu ensaio.",
    },
  ],
  h32_cba_fim: [
    { ...PISTA, periodo: "dia", palco: ["marina"] },
    { q: "marina", t: "Gente, que barulho! O Seu Nelson anunciou três vezes, e ninguém ouviu!" },
    { ...PISTA, periodo: "dia", palco: ["nico"], se: () => feita("a32_tempo") },
    {
      q: "narr",
      t: "Na linha, o Nico fecha a própria fivela, e de longe o Seu Zé faz que sim.",
      // The stage line just above has the same condition, and the two must change together. With
      // feita("a32_tempo") false, both drop out and the scene ends on Marina's line; if only this
      // one were conditional, the stage would switch to Nico and nothing would follow. The buckle
      // he closes himself answers h32_chefe_inicio, where Seu Zé checks it twice.
      se: () => feita("a32_tempo"),
    },
  ],
};
