/** What a difficulty level changes: the rivals, and how much the game tells about a setup. */
export interface Dificuldade {
  nome: string;
  desc: string;
  /** What the game tells of a setup: predicted times, whether a change gains or loses, or nothing. */
  acerto: "tudo" | "tendencia" | "nada";
  /** Factor on the rivals' target times, and s added to their reactions. */
  et: number;
  rt: number;
  /** Factors on the chances of a personality: jumped start, missed shift. */
  queima: number;
  erro: number;
  /** Factor on the spread of the times of drivers that the game runs by itself. */
  cons: number;
  /** Weight of the career's adaptation to a losing and to a winning player. */
  ajuda: number;
  aperto: number;
  /** Factors on prizes and wear. */
  premio: number;
  desgaste: number;
  /** Chances added for story rivals: jumped start, missed shift. */
  histQueima: number;
  histErro: number;
}

export type ChaveDif = "facil" | "normal" | "dificil" | "lenda";

export const ORDEM_DIF: readonly ChaveDif[] = ["facil", "normal", "dificil", "lenda"];

export const DIFICULDADES: Readonly<Record<ChaveDif, Dificuldade>> = {
  facil: {
    nome: "Fácil",
    desc: "Rivais mais lentos e que erram mais, e o jogo ajuda mais quando você perde. Prêmios e desgaste iguais aos dos outros níveis.",
    acerto: "tudo",
    et: 1.03,
    rt: 0.04,
    queima: 1.6,
    erro: 1.6,
    cons: 1.4,
    ajuda: 1.4,
    aperto: 0.6,
    premio: 1,
    desgaste: 1,
    histQueima: 0.03,
    histErro: 0.08,
  },
  normal: {
    nome: "Normal",
    desc: "O equilíbrio original do jogo.",
    acerto: "tendencia",
    et: 1,
    rt: 0,
    queima: 1,
    erro: 1,
    cons: 1,
    ajuda: 1,
    aperto: 1,
    premio: 1,
    desgaste: 1,
    histQueima: 0,
    histErro: 0,
  },
  dificil: {
    nome: "Difícil",
    desc: "Rivais mais rápidos e constantes e menos ajuda quando você perde. Prêmios iguais; ganhar aqui vale a conquista Mão firme.",
    acerto: "nada",
    et: 0.985,
    rt: -0.02,
    queima: 0.6,
    erro: 0.6,
    cons: 0.8,
    ajuda: 0.7,
    aperto: 1.15,
    premio: 1,
    desgaste: 1,
    histQueima: 0,
    histErro: 0,
  },
  lenda: {
    nome: "Lenda",
    desc: "Rivais no limite e quase sem erro, adaptação quase nula. Prêmios iguais; ganhar aqui vale as conquistas Mão firme e Lenda da avenida.",
    acerto: "nada",
    et: 0.97,
    rt: -0.035,
    queima: 0.3,
    erro: 0.3,
    cons: 0.6,
    ajuda: 0.4,
    aperto: 1.3,
    premio: 1,
    desgaste: 1,
    histQueima: 0,
    histErro: 0,
  },
};
