/*
 * Builds a diesel's intake as a box along the head, fed to the ports by one short tube per
 * cylinder, with a curved mouth at the front. The mouth's position is always stored as bocaDz. A
 * charged engine also gets it as corpoB, the point its air arrives at; otherwise a hose and an
 * upright filter canister are added there.
 */
import { caixa3, cil3, curva3, type MarcasSolido, type Padrao3, type Ponto3, tubo3 } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { ALIM, COL, type LadoFrio3 } from "./intake-side";

/** A diesel has no throttle: one box along the head with its mouth at the front. */
export function admissaoDiesel(o: ObraLinha, { fora, porta, y }: LadoFrio3): void {
  const { add, M, L, ncil, zc, turbo, cen, cruzFluxo, ladoA } = o;
  const rail = M.diesel?.inj === "rail";
  const mat = rail ? "plastico" : "aluminioF";
  const [x, yc, h] = cruzFluxo
    ? ([fora(5.2), y + 1.2, [3.6, 3.4, L - 4.5]] as const)
    : ([fora(4.4), y + 2.8, [3.3, 2.5, L - 4.5]] as const);
  const passo = (2 * L) / ncil;
  const pat: Padrao3 = (hit) => {
    const [lx, ly, lz] = hit.l;
    if (hit.face === 0) return Math.abs(ly) < 0.35 ? -1 : 0;
    if (hit.face !== 1) return 0;
    if (rail && lx * ladoA > h[0] - 0.9) return 1;
    // Folds the position into 0 to passo, so the smaller of the two distances is the one to the
    // nearest groove. With L = 30 and four cylinders passo is 15; lz = 14.8 gives 14.8, only 0.2
    // from the next groove, and returns -1.
    const noPasso = (((lz + L) % passo) + passo) % passo;
    return Math.min(noPasso, passo - noPasso) < 0.4 ? -1 : 0;
  };
  add(caixa3([x, yc, -0.5], h, mat, { ...COL, pat }));
  for (let i = 0; i < ncil; i++) add(tubo3(porta(i), [x, yc, zc(i)], 2.2, mat, COL));

  const zFim = L - 0.1;
  // Starts 1.5 behind the box's front face, so the bend grows out of the box without a gap.
  const curva: Ponto3[] = [
    [x, yc, -0.5 + h[2] - 1.5],
    [x + 0.5 * ladoA, yc + 0.4, L - 2.6],
    [x + 1.4 * ladoA, yc + 1.4, zFim],
  ];
  const boca: Ponto3 = [x + 1.4 * ladoA, yc + 1.4, zFim + 0.9];
  const m: MarcasSolido = { cat: "coletor", grupo: "bocaDz" };
  add(curva3(curva, 2.9, mat, m, 2), cil3([boca[0], boca[1], zFim], boca, 3.25, rail ? "plastico" : "aluminio", m));
  o.bocaDz = boca;
  if (turbo || cen) o.corpoB = boca;
  else filtroDeAr(o, boca);
}

const cintas: Padrao3 = (h) => (h.cap ? 0 : h.y > 0.86 ? 1 : h.y > 0.76 ? -1 : 0);

/** The canister of an engine that breathes by itself. */
function filtroDeAr({ add, L, ladoA }: ObraLinha, boca: Ponto3): void {
  const m: MarcasSolido = { ...ALIM, grupo: "filtroAr" };
  const [x, z] = [boca[0] + 3.5 * ladoA, L + 9];
  // The canister is 10 tall and starts 4 below the mouth, so the level hose meets its side rather
  // than its lid.
  const y = boca[1] - 4;
  const pe = (de: number, ate: number, r: number, mat: string, pat?: Padrao3) =>
    add(cil3([x, y + de, z], [x, y + ate, z], r, mat, pat ? { ...m, pat } : m));
  add(curva3([boca, [boca[0] + 0.6 * ladoA, boca[1], boca[2] + 2], [x, boca[1], z]], 2.9, "borracha", m, 2));
  pe(0, 10, 6.6, "preto", cintas);
  pe(10, 10.9, 6, "preto");
  pe(10.9, 11.7, 1.2, "cromo");
}
