/** Upshift; leaves reverse in free drive. */
export function trocar(): void {}

/** Downshift; engages reverse from a standing first gear in free drive. */
export function reduzir(): void {}

/** Reverse, in free drive only: true when it was engaged. */
export function engatarRe(): boolean {
  return false;
}

/** From reverse back to first: true when done. */
export function sairRe(): boolean {
  return false;
}
