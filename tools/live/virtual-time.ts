/** Time that passes as fast as the machine can work off what happens in it; ms. */
export class TempoVirtual {
  agora = 0;
  private readonly fila: { t: number; n: number; faz: () => unknown }[] = [];
  private n = 0;

  em(t: number, faz: () => unknown): void {
    const { fila } = this;
    const novo = { t: Math.max(t, this.agora), n: this.n++, faz };
    let i = fila.push(novo) - 1;
    while (i > 0 && depois(fila[(i - 1) >> 1], novo)) {
      fila[i] = fila[(i - 1) >> 1];
      i = (i - 1) >> 1;
    }
    fila[i] = novo;
  }

  private proximo(): { t: number; faz: () => unknown } | undefined {
    const { fila } = this;
    const [um] = fila;
    const ultimo = fila.pop();
    if (!ultimo || !fila.length) return um;
    let i = 0;
    for (;;) {
      let filho = 2 * i + 1;
      if (filho >= fila.length) break;
      if (filho + 1 < fila.length && depois(fila[filho], fila[filho + 1])) filho++;
      if (!depois(ultimo, fila[filho])) break;
      fila[i] = fila[filho];
      i = filho;
    }
    fila[i] = ultimo;
    return um;
  }

  /** Works off everything up to `ate`. Time stands still while an event's promise is on its way. */
  async corre(ate: number): Promise<void> {
    while (this.fila.length && this.fila[0].t <= ate) {
      const e = this.proximo()!;
      this.agora = e.t;
      await e.faz();
    }
    this.agora = ate;
  }
}

const depois = (a: { t: number; n: number }, b: { t: number; n: number }): boolean =>
  a.t === b.t ? a.n > b.n : a.t > b.t;

/** A device's clock: its own zero, and a little fast or slow. */
export class RelogioVirtual {
  constructor(
    private readonly tempo: TempoVirtual,
    readonly zero: number,
    readonly ppm: number,
  ) {}

  get agora(): number {
    return this.zero + this.tempo.agora * (1 + this.ppm / 1e6);
  }

  /** What the real time is when this clock shows `local`. */
  real(local: number): number {
    return (local - this.zero) / (1 + this.ppm / 1e6);
  }

  depois(ms: number, faz: () => void): void {
    this.tempo.em(this.tempo.agora + ms / (1 + this.ppm / 1e6), faz);
  }
}
