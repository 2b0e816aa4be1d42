/** Longer ago than anything. */
export const NUNCA = Number.NEGATIVE_INFINITY;
export const agora = (): number => performance.now();
