import { cil3, padDentes, type Ponto3, segue3, tubo3, vA, vN, vS } from "../../renderer";
import type { Junta3 } from "../engine-build";

const OITO_DENTES = padDentes(8, 1);

/** A fuel rail with the fitting at its front end `b`. `k` scales its thickness. */
export function flauta3(add: Junta3, a: Ponto3, b: Ponto3, cor: string, k = 1): void {
  add(
    tubo3(a, b, 1.15 * k, cor, { cat: "bicos" }),
    cil3(b, vA(b, [0, 0, 2.2 * k]), 1.9 * k, cor, { cat: "bicos", pat: OITO_DENTES }),
  );
}

/** A fuel injector from its top to its tip, with connector and nozzle. */
export function bico3(add: Junta3, topo: Ponto3, ponta: Ponto3, cor: string, k = 1): void {
  const d = vN(vS(ponta, topo));
  add(
    cil3(topo, ponta, 0.95 * k, cor, { cat: "bicos", bico: true }),
    cil3(topo, segue3(topo, d, -1.2 * k), 1.1 * k, "preto", { cat: "bicos" }),
    cil3(ponta, segue3(ponta, d, 0.7), 0.6 * k, "aluminio", { cat: "bicos" }),
  );
}

/** The injector kit feeds each cylinder with two. */
export const bicosDuplos3 = (bicos: string | undefined): boolean => /^b(8|16)x/.test(bicos ?? "");
