/** Effect of an exhaust header: efficiency gains of a tuned one, factors on the turbo of a tubular one. */
export interface ColetorEsc {
  base?: number;
  alto?: number;
  meio?: number;
  rpm?: number;
  largura?: number;
  s0?: number;
  tau?: number;
  cap?: number;
  ve?: number;
}
