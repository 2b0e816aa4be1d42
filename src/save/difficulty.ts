import { type Corrida, S } from "../core";
import { salvar } from "./persist";
import { toast } from "../shell";
import { type ChaveDif, DIFICULDADES, type Dificuldade, CORRIDAS } from "../rules";

declare module "../core/records" {
  interface Save {
    /** Key of the difficulty level. */
    dificuldade?: string;
    /** Day of its last change; absent until the first one. */
    difTroca?: number;
  }
}
declare module "./records" {
  interface Estatisticas {
    /** Wins on the two hard levels, and on the hardest. */
    vitDificil?: number;
    vitLenda?: number;
  }
}

/** Game days between two changes. */
export const DIF_TROCA_DIAS = 7;

const ehNivel = (k: string | undefined): k is ChaveDif => k !== undefined && Object.hasOwn(DIFICULDADES, k);

export const chaveDif = (): ChaveDif => (ehNivel(S?.dificuldade) ? S.dificuldade : "normal");
export const difAtual = (): Dificuldade => DIFICULDADES[chaveDif()];

/** How much the game tells about a setup. */
export const ajudaAcerto = (): Dificuldade["acerto"] => difAtual().acerto;

/** A prize as the level pays it. */
export function premioDif<T extends number | null | undefined>(v: T): T | number {
  const { premio } = difAtual();
  return premio === 1 || !v ? v : Math.round((v * premio) / 50) * 50;
}

/** First day on which the level may change again; 0 when it never did. */
export const difTrocaLivreEm = (): number => (S.difTroca === undefined ? 0 : S.difTroca + DIF_TROCA_DIAS);

export const podeTrocarDif = (): boolean => !!S && (S.difTroca === undefined || S.dia >= difTrocaLivreEm());

/** Changes the level; false when it is too early for that, which the player is told. */
export function mudarDificuldade(k: string): boolean {
  if (!S || !ehNivel(k) || k === chaveDif()) return true;
  if (!podeTrocarDif()) {
    toast(`Você trocou a dificuldade no dia ${S.difTroca}. A próxima troca libera no dia ${difTrocaLivreEm()}.`, "al");
    return false;
  }
  S.dificuldade = k;
  S.difTroca = S.dia;
  salvar();
  toast(
    `Dificuldade: ${DIFICULDADES[k].nome}. Vale a partir da próxima corrida; ` +
      `a próxima troca libera no dia ${difTrocaLivreEm()}.`,
    "ok",
  );
  return true;
}

/** Counts a win on the hard levels, for the achievements. */
export function contaVitoriaDif(c: Corrida): void {
  if (c.online || CORRIDAS[c.tipo].treino) return;
  const k = chaveDif();
  const { stats } = S;
  if (k === "dificil" || k === "lenda") stats.vitDificil = (stats.vitDificil ?? 0) + 1;
  if (k === "lenda") stats.vitLenda = (stats.vitLenda ?? 0) + 1;
}
