import type { Build } from "../../../core";
import { anodDe, caixa3, cil3, type MarcasSolido, type Padrao3, type Ponto3 } from "../../renderer";
import type { Junta3 } from "../engine-build";

/** A mechanical injection pump: its outlets in the order of the cylinders, and where its fuel comes in. */
export interface BombaInjetora3 {
  saidas: Ponto3[];
  entrada: Ponto3;
  rotativa: boolean;
}

const O: MarcasSolido = { cat: "injDiesel", grupo: "bombaDz" };
const sulcoLateral: Padrao3 = (h) => (h.face === 0 && Math.abs(h.l[1] + 0.6) < 0.35 ? -1 : 0);
const anelEscuro: Padrao3 = (h) => (!h.cap && Math.abs(h.y - 0.3) < 0.06 ? -1 : 0);

/** `c` is the middle of its drive flange, `s` the side of the engine that it hangs on. */
export function bombaInjetora3(
  add: Junta3,
  c: Ponto3,
  n: number,
  tipo: "linha" | "rot",
  b: Build,
  s: -1 | 1,
): BombaInjetora3 {
  const pista = b.bomba === "dzm_pista";
  const k = pista ? 1.22 : 1;
  add(cil3(c, [c[0], c[1], c[2] - 1.3], 3.3 * k, "aluminio", O));
  return tipo === "linha" || pista ? emLinha(add, c, n, k, pista, s) : rotativa(add, c, n, b, s);
}

/** One plunger for each cylinder, side by side, with the governor behind them. */
function emLinha(add: Junta3, [x, y, z]: Ponto3, n: number, k: number, pista: boolean, s: -1 | 1): BombaInjetora3 {
  const hl = (1.25 * Math.min(n, 6) + 0.9) * k;
  const zm = z - 1.3 - hl;
  const tampa = y + 3.2 * k;
  add(
    caixa3([x, y, zm], [2.3 * k, 3.2 * k, hl], pista ? anodDe("grafite") : "aluminioF", { ...O, pat: sulcoLateral }),
    caixa3([x, tampa + 0.4, zm], [2.3 * k - 0.5, 0.4, hl - 0.5], "ferro", O),
    cil3([x, y - 0.4, zm - hl], [x, y - 0.4, zm - hl - 2.6 * k], 2.5 * k, "aluminio", O),
    caixa3([x + s * (2.3 * k + 0.5), y + 1.2, zm - hl + 1.6], [0.5, 0.4, 1.9], "cromo", O),
  );
  const saidas = Array.from({ length: n }, (_, i): Ponto3 => {
    const zi = zm - hl + 1.3 + ((2 * hl - 2.6) * (i + 0.5)) / n;
    const ponta: Ponto3 = [x, tampa + 1.9, zi];
    add(cil3([x, tampa + 0.8, zi], ponta, 0.62 * k, "cromo", O));
    return ponta;
  });
  return { saidas, entrada: [x + 2.3 * k * s, y - 1.6, zm + hl - 2], rotativa: false };
}

/** One plunger for all cylinders; its outlets stand in a circle. */
function rotativa(add: Junta3, [x, y, z]: Ponto3, n: number, b: Build, s: -1 | 1): BombaInjetora3 {
  const cabeca = b.bomba === "dzm_p" ? "anod:#c8201a" : "ferro";
  add(
    cil3([x, y, z - 1.3], [x, y, z - 9], 2.9, "aluminioF", { ...O, pat: anelEscuro }),
    cil3([x, y, z - 9], [x, y, z - 11.2], 2.15, cabeca, O),
    cil3([x, y + 2.6, z - 5], [x, y + 3.7, z - 5], 1, "latao", O),
    caixa3([x, y + 3.9, z - 6.2], [0.4, 0.3, 2.1], "cromo", O),
    cil3([x + 1.6 * s, y + 2.2, z - 7.4], [x + 1.6 * s, y + 4.2, z - 7.4], 0.8, "preto", O),
  );
  const saidas = Array.from({ length: n }, (_, i): Ponto3 => {
    const a = ((i + 0.5) / n) * 2 * Math.PI;
    const [xi, yi] = [x + 1.25 * Math.cos(a), y + 1.25 * Math.sin(a)];
    const ponta: Ponto3 = [xi, yi, z - 12.1];
    add(cil3([xi, yi, z - 11.2], ponta, 0.5, "cromo", O));
    return ponta;
  });
  return { saidas, entrada: [x + 2.9 * s, y - 0.6, z - 4], rotativa: true };
}
