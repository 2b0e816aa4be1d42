import type { Pincel } from "../../shell";

/** Height of a gentle ridge at column x: whole cycles over P px make it tile. */
export type Altura = (x: number) => number;
export const ondulado =
  (P: number, base: number, ...ondas: readonly (readonly [ciclos: number, amp: number, fase: number])[]): Altura =>
  (x) =>
    ondas.reduce((soma, [n, amp, fase]) => soma + amp * Math.sin((x * n * 2 * Math.PI) / P + fase), base);

/** Ground up to a ridge, with a line of light on it. */
export function terreno({ ret }: Pincel, P: number, h: number, alt: Altura, cor: string, borda?: string): void {
  for (let x = 0; x < P; x++) {
    const y = h - Math.round(alt(x));
    ret(cor, x, y, 1, h - y);
    if (borda) ret(borda, x, y, 1, 1);
  }
}
