import type { Rgb } from "../colours/colour";
import { Masc } from "./mask";

/** Eight colours: highlight, light, base, shade, deep shade, line, and the outline away from and towards the light. */
export type Rampa = readonly Rgb[];

/** A picture before it has colours: for every pixel a material, a tone of its ramp and the piece that painted it. */
export class Quadro {
  readonly mat: Uint8Array;
  readonly tom: Uint8Array;
  readonly pc: Uint8Array;
  /** Ramps by material; there is no material 0. */
  readonly mats: Rampa[] = [[]];
  /** The piece painted last. */
  n = 0;
  private marcas?: Uint8Array;

  constructor(
    readonly W: number,
    readonly H: number,
  ) {
    this.mat = new Uint8Array(W * H);
    this.tom = new Uint8Array(W * H);
    this.pc = new Uint8Array(W * H);
  }

  /** Marks of cast shadows; whoever sets some clears them again. */
  get rascunho(): Uint8Array {
    this.marcas ??= new Uint8Array(this.W * this.H);
    return this.marcas;
  }

  material(rampa: Rampa): number {
    return this.mats.push(rampa) - 1;
  }

  apaga(x: number, y: number): void {
    this.mat[y * this.W + x] = 0;
    this.pc[y * this.W + x] = 0;
  }

  m(): Masc {
    return new Masc(this.W, this.H);
  }
}
