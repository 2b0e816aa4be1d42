const PRIMEIRA_MS = 5_000;
const MAIOR_MS = 60_000;

/** When the device last found its network again. */
let voltouEm = Number.NEGATIVE_INFINITY;

/** What failed is asked again by itself: soon at first, then at a growing distance, and at once when the network is back. */
export class Insistencia {
  private falhas = 0;
  private falhouEm = 0;

  get falhou(): boolean {
    return this.falhas > 0;
  }

  /** The next try may go out. */
  pode(agora = performance.now()): boolean {
    const espera = Math.min(PRIMEIRA_MS * 2 ** (this.falhas - 1), MAIOR_MS);
    return !this.falhas || voltouEm > this.falhouEm || agora - this.falhouEm >= espera;
  }

  anota(deuCerto: boolean): void {
    this.falhas = deuCerto ? 0 : this.falhas + 1;
    this.falhouEm = performance.now();
  }

  /** The player asks himself. */
  zera(): void {
    this.falhas = 0;
  }
}

export const instalaInsistencia = (): void =>
  window.addEventListener("online", () => {
    voltouEm = performance.now();
  });
