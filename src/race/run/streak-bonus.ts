declare module "../../core/records" {
  interface Save {
    /** Races won in a row. */
    seq?: number;
  }
}

const POR_VITORIA = 0.05;
const TETO = 0.25;

/** Share of the prize that a win pays on top after `seq` wins in a row. */
export const bonusSequencia = (seq: number): number => Math.min(TETO, POR_VITORIA * seq);
