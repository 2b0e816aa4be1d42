import type { ArteDoCarro } from "../catalogue";
import type { Build, Contexto } from "../core";

/** Engine speeds that the lamp in the cabin answers to, rpm. */
export interface LeituraDeTroca {
  rpm: number;
  /** Speed that lights the lamp; the wheels' while they spin. */
  rpmLuz?: number;
  lim: number;
  shift: number;
}

export interface LuzDeTroca {
  est: 0 | 1 | 2;
  acesa: boolean;
  hz: number;
}

/** The lamp at `agora` ms; its blinking belongs to `dono`. */
export const shiftCarroEstado = (_l: LeituraDeTroca | null, _agora: number, _dono: object): LuzDeTroca => ({
  est: 0,
  acesa: false,
  hz: 0,
});

/** Draws the lamp in the car drawn last. */
export function desenhaShiftCarro(
  _g: Contexto,
  _id: string,
  _b: Build,
  _meta: ArteDoCarro,
  _luz: LuzDeTroca,
  _noite: boolean,
): void {}
