/** The title's painted backdrop: a stage of 1920 × 1084 art units that always covers the window. */
export const RQPalco = {
  /** Fits one stage to its parent. */
  encaixa(_palco: HTMLElement): void {},
  /** Fits every stage of the page. */
  todos(): void {},
};
