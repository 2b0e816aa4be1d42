/** How a tyre stands under its car. */
export interface FormaDoPneu {
  /** Burst. */
  est: boolean;
  /** How far it sits down or grows up, art pixels. */
  senta: number;
  sobe: number;
  /** Folds of its sidewall, 0..4, and how soft it is, 0..1. */
  pr: number;
  mole: number;
  /** Change of the hub's height, scene units. */
  dz: number;
}

/** What a burst tyre left: a dented fender, a scraped rim. */
export interface DanoPneu {
  paraLama?: boolean;
  roda?: boolean;
  lado: "f" | "r";
}
