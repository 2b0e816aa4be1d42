import { PARAMETROS_INICIAIS, type ParametrosDaVoz } from "./message";
import { PERFIS, type PerfilDaVoz } from "./profiles";

/** Random numbers 0..1 of a voice, from a state that its noise shares. */
export class Sorte {
  estado = 625341585;

  rnd(): number {
    this.estado = avanca(this.estado);
    return (this.estado >>> 0) / 4294967296;
  }
}

export const avanca = (estado: number): number => (Math.imul(estado, 1664525) + 1013904223) | 0;

/** What the layers of one voice share. */
export class EstadoDaVoz {
  /** Samples a second. */
  readonly taxa: number;
  readonly p: ParametrosDaVoz = { ...PARAMETROS_INICIAIS };
  readonly sorte = new Sorte();
  perfil: PerfilDaVoz = PERFIS["ap"];

  // ── smoothed, moved at every sample ──
  rpm = 0;
  carga = 0;
  boost = 0;
  vol = 0;

  // ── of the block ──
  /** Weight of the idle 0..1, full from 850 rpm down, and of the slowest speeds, full from 1200 rpm down. */
  lenta = 0;
  wL = 0;
  /** Lope of the cam over its range 0..1. */
  lope = 0;
  /** Six cylinders or more. */
  seis = false;
  /** Level of the idle's gusts, and the lift that they give to sharpness and roughness. */
  amL = 1;
  maisAgudo = 1;
  maisAspero = 1;
  /** A foot that has just gone down, 0..1. */
  pico = 0;
  /** The variable cam runs on its wild side, 0..1, and what that does to level and saturation. */
  vtE = 0;
  vtecCarga = 0;

  // ── of the sample ──
  /** White noise, and the same slowed down. */
  rn = 0;
  turbulencia = 0;

  constructor(taxa: number) {
    this.taxa = taxa;
  }
}
