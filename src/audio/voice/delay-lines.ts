/** Slots of a line: a power of two, so that the index wraps with a mask. */
export const LD = 4096;
const MASCARA = LD - 1;

/** What fires now is heard a little later: impulses of the two banks, pops, and the low thumps under them. */
export class Filas {
  readonly bancos = [new Float64Array(LD), new Float64Array(LD)] as const;
  readonly estouros = new Float64Array(LD);
  readonly graves = new Float64Array(LD);
  private agora = 0;

  // ── read at this sample ──
  banco0 = 0;
  banco1 = 0;
  estouro = 0;
  grave = 0;

  /** `atraso` in samples. */
  poe(fila: Float64Array, atraso: number, forca: number): void {
    fila[(this.agora + atraso) & MASCARA] += forca;
  }

  /** Takes this sample's slots out of the lines. */
  passo(): void {
    const { agora } = this;
    this.banco0 = this.bancos[0][agora];
    this.banco1 = this.bancos[1][agora];
    this.estouro = this.estouros[agora];
    this.grave = this.graves[agora];
    this.bancos[0][agora] = 0;
    this.bancos[1][agora] = 0;
    this.estouros[agora] = 0;
    this.graves[agora] = 0;
    this.agora = (agora + 1) & MASCARA;
  }

  zerar(): void {
    for (const fila of [...this.bancos, this.estouros, this.graves]) fila.fill(0);
  }
}
