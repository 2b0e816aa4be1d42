import { buildOf, tuneOf } from "../../src/save";

/** A room is asked about the car in use, and taken at its word: what it promised is done, and measured. */
export interface Pergunta {
  /** Tells what turned out wrong. */
  diz(o: string): void;
  /** This question's own dice. */
  r(): number;
  id: string;
}

export const carro = ({ id }: Pergunta) => ({ id, b: buildOf(id), t: tuneOf(id), cliente: false });
