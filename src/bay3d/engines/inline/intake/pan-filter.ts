/*
 * Builds a single carburettor on a foot fed by converging ducts, and what sits above it: a drum
 * for charged engines, or else a wide round air cleaner with an inlet snout. The drum's inlet is
 * recorded on the work object for the charge pipe. The surface patterns for drum and lid are
 * shared with the other single-carburettor layout.
 */
import {
  caixa3,
  cil3,
  curva3,
  esf3,
  type MarcasSolido,
  type Padrao3,
  type Ponto3,
  tamanho3,
  tubo3,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { ALIM, COL, type LadoFrio3 } from "./intake-side";

const emenda: Padrao3 = (h) => (h.face !== 1 && Math.abs(h.l[1] - 0.6) < 0.35 ? -1 : 0);

/** One carburettor on its foot, under a large round air cleaner or the bonnet that a charger blows into. */
export function carburadorPanela(o: ObraLinha, { fora, porta, y }: LadoFrio3): void {
  const { add, b, L, hh, hw, ncil, turbo, cen, ladoA } = o;
  const duplo = b.alim === "carb2";
  const yB = y + 6.2;
  const x = fora(7);
  const em = (dx: number, dy: number, dz = 0): Ponto3 => [x + dx, yB + dy, dz];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    // Ducts close in sharply on the small foot: a port at z = 20 passes 15.6 and ends at 3.6.
    const fim = em(-2 * ladoA, -1.4, 0.18 * p[2]);
    add(curva3([p, [fora(2.6), y + 1.4, 0.78 * p[2]], fim], 2.1, "aluminioF", COL, 3));
  }
  const vacuo: Ponto3[] = [
    em(3 * ladoA, -1.6, 6),
    [x + 1.5 * ladoA, y + 2.4, 0.62 * L],
    [ladoA * (hw - 0.6), hh, L - 3],
  ];
  add(caixa3(em(0, -1.5), [4.4, 1.5, 7], "aluminioF", COL), curva3(vacuo, 1.1, "borracha", { cat: "coletor" }, 2));

  const [hx, hz] = duplo ? [3.9, 4.7] : [3.3, 3.7];
  add(
    caixa3(em(0, 0.3), [hx + 0.3, 0.3, hz + 0.3], "preto", ALIM),
    caixa3(em(0, 3.3), [hx, 2.7, hz], "aluminio", { ...ALIM, pat: emenda }),
    caixa3(em(0.4 * hx, 2.6, hz + 0.5), [0.5, 1.5, 0.3], "cromo", ALIM),
    tubo3(em(0.4 * hx, 3.8, hz + 0.8), em(-0.9 * hx, 3.2, hz + 0.8), 0.3, "cromo", ALIM),
  );
  if (duplo) add(cil3(em(hx * ladoA, 4, 1.5), em((hx + 1.6) * ladoA, 4, 1.5), 1.9, "preto", ALIM));
  if (turbo || cen) {
    // Halfway up the drum, which runs from 6.6 to 13, and on its rim: the offset equals the radius
    // of 8.5, which rBoca repeats.
    const boca = em(8.5 * ladoA, 9.8);
    add(
      cil3(em(0, 6), em(0, 6.6), 5.2, "aluminioF", ALIM),
      cil3(em(0, 6.6), em(0, 13), 8.5, "cromo", { ...ALIM, grupo: "mufla", pat: cintaDoTambor }),
      cil3(em(0, 13), em(0, 13.8), 2, "cromo", ALIM),
    );
    o.corpoB = boca;
    o.rBoca = 8.5;
  } else panela(o, em(0, 6));
}

export const cintaDoTambor: Padrao3 = (h) => (h.cap ? (tamanho3(h.rad) > 7.3 ? 1 : 0) : h.y < 0.14 ? -1 : 0);

const lata: Padrao3 = (h) => (h.cap ? 0 : h.y > 0.9 ? 1 : h.y > 0.78 ? -1 : h.y < 0.12 ? -1 : 0);
/** Rings pressed into the lid of an air cleaner. */
export const aneisDaTampa: Padrao3 = (h, p) => {
  // Works on the share of the radius, so the rings scale with the lid. On a lid of radius 14.3 the
  // inner raised ring runs from about 9.2 to 10.
  if (!h.cap || p.t !== "cyl") return 0;
  const ro = tamanho3(h.rad) / p.r;
  if (ro > 0.92 || (ro > 0.64 && ro < 0.7)) return 1;
  return (ro >= 0.7 && ro < 0.76) || ro < 0.17 ? -1 : 0;
};

function panela(o: ObraLinha, [x, yN, z]: Ponto3): void {
  const { add, F, topo, ladoE } = o;
  const R = F.panR ?? 15;
  // Measured from the engine's top, not from the carburettor, so the pan clears the cover; the
  // neck below fills whatever height is left from yN.
  const y = topo + 7.4;
  const m: MarcasSolido = { ...ALIM, grupo: "pan" };
  // Takes absolute heights, not offsets from a base.
  const pe = (de: number, ate: number, r: number, mat: string, extra: MarcasSolido = ALIM) =>
    add(cil3([x, de, z], [x, ate, z], r, mat, extra));
  pe(yN, y, 4.2, "aluminioF");
  pe(y, y + 5.6, R, "preto", { ...m, pat: lata });
  pe(y + 5.6, y + 6.5, R - 0.7, "preto", { ...m, pat: aneisDaTampa });
  pe(y + 6.5, y + 7.3, 0.7, "cromo");
  add(tubo3([x - 1.4, y + 7.4, z], [x + 1.4, y + 7.4, z], 0.5, "cromo", ALIM));
  for (const a of [0.5, 2.1, 3.7, 5.3]) {
    add(esf3([x + R * Math.cos(a), y + 5.4, z + R * Math.sin(a)], 0.7, "cromo", ALIM));
  }
  const yS = y + 2.7;
  if (F.panBocal === "escape") {
    const xS = x + ladoE * (R + 0.9);
    // The half-width is capped so that the snout stops at least 0.3 short of the plane x = 0. With
    // xS at 2 it becomes 1.7 and the box spans 0.3 to 3.7.
    const h = [Math.min(3.1, Math.abs(xS) - 0.3), 1.9, 4.2] as const;
    const pat: Padrao3 = (hit) => {
      if (hit.face === 0) {
        // Only the face turned towards ladoE gets the deep mark of the opening.
        return hit.sg === ladoE && Math.abs(hit.l[2]) < 3.3 && Math.abs(hit.l[1]) < 1.2 ? -4 : 0;
      }
      return hit.face === 1 && (Math.abs(hit.l[0]) > h[0] - 0.6 || Math.abs(hit.l[2]) > h[2] - 0.6) ? 1 : 0;
    };
    add(caixa3([xS, yS, z + 4.5], h, "preto", { ...m, pat }));
  } else {
    // Here the opening is on the +z face, since this snout points to the front.
    const pat: Padrao3 = (hit) =>
      hit.face === 2 && hit.sg > 0 && Math.abs(hit.l[0]) < 2.4 && Math.abs(hit.l[1]) < 1.3 ? -4 : 0;
    add(caixa3([x + 3 * o.ladoA, yS, z + R + 2.6], [3.2, 2, 4.4], "preto", { ...m, pat }));
  }
}
