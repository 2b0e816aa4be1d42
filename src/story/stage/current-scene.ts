import type { CarroEmCena, LinhaCena } from "../../characters";

export interface CenaAtual {
  linhas: readonly LinhaCena[];
  /** The next line to play. */
  i: number;
  /** Backdrop. */
  cena: string;
  /** The cast on stage, from left to right. */
  palco: readonly string[];
  /** Absent: the player's car; null: none. */
  carro?: CarroEmCena | null;
  /** Venue behind the track's backdrop. */
  cenario?: string;
  periodo?: LinhaCena["periodo"];
  /** The scene waits for an animation. */
  espera: ReturnType<typeof setTimeout> | null;
  esperandoEscolha: boolean;
  /** A backdrop lifted the camera, no command. */
  oyCarro: boolean;
  /** The line in the dialogue box; none while the scene hasn't spoken. */
  fala?: LinhaCena;
}

/** The scene being played. */
export let cenaAtual: CenaAtual | null = null;
export const poeCenaAtual = (c: CenaAtual | null): void => {
  cenaAtual = c;
};

export const cenaNova = (linhas: readonly LinhaCena[]): CenaAtual => ({
  linhas,
  i: 0,
  cena: "garagem",
  palco: [],
  espera: null,
  esperandoEscolha: false,
  oyCarro: false,
});
