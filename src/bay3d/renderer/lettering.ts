import type { Padrao3 } from "./solid-marks";

/** Raised characters; any other is drawn as the dot. */
const FONTE_RELEVO = new Map([
  ["0", ["111", "101", "101", "101", "111"]],
  ["2", ["111", "001", "111", "100", "111"]],
  [".", ["0", "0", "0", "0", "1"]],
]);

const LINHAS = 5;

/** Raised lettering on a box's top or bottom, in a sunken field. `d` runs along the text and `m` down its lines. */
export function padRelevo(
  texto: string,
  cx: number,
  cz: number,
  celula: number,
  d: readonly [number, number] = [1, 0],
  m: readonly [number, number] = [0, 1],
): Padrao3 {
  const letras = [...texto].map((c) => FONTE_RELEVO.get(c) ?? FONTE_RELEVO.get(".")!);
  const grade = Array.from({ length: LINHAS }, (_, l) => letras.map((letra) => letra[l]).join("0"));
  const W = grade[0].length;
  const alta = (col: number, lin: number): boolean => grade[lin]?.[col] === "1";
  return (h, p) => {
    if (p.t !== "box" || h.face !== 1) return null;
    const px = h.l[0] - cx;
    const pz = h.l[2] - cz;
    const col = Math.floor((px * d[0] + pz * d[1]) / celula + W / 2);
    const lin = Math.floor((px * m[0] + pz * m[1]) / celula + LINHAS / 2);
    if (col < -1 || col > W || lin < -1 || lin > LINHAS) return null;
    if (alta(col, lin)) return 1;
    return alta(col - d[0], lin - m[0]) || alta(col + d[1], lin + m[1]) ? -3 : -1;
  };
}
