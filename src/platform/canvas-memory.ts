/** Where the guard against refused and lost canvases meets the caches of drawn art. */
export interface MemoriaDeTela {
  /** Free canvas memory; called with the reason. */
  liberadores: ((motivo: string) => void)[];
  nulos: number;
  liberou: number;
  ultimo: number;
  liberar(motivo: string): void;
  /** Context losses handled so far: the generation number of the art caches. */
  perdas: number;
  /** Run after a loss, so that art is painted again. */
  aoPerder: ((motivo: string) => void)[];
  perdeu(motivo: string): void;
  ultimaPerda?: number;
}

export const RQ_MEM: MemoriaDeTela = {
  liberadores: [],
  nulos: 0,
  liberou: 0,
  ultimo: 0,
  liberar() {},
  perdas: 0,
  aoPerder: [],
  perdeu() {},
};
