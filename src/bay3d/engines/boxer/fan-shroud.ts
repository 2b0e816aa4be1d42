/*
 * Builds the cooling fan group above the crankcase, from the bottom up: a wide box over the
 * cylinders, a neck that rises to the fan axis, then the drum. Fan and generator share the axis at
 * height Y_VENT, so their parts differ only in z range, radius and finish. The cover option chosen
 * for the build decides the finish of the shroud and the colour of the filler cap.
 */
import {
  caixa3,
  cil3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  padEnrugada,
  padPas,
  type TrocaMat,
  tubo3,
} from "../../renderer";
import { type ObraBoxer, Y_BOXER, Y_VENT } from "./boxer-build";

const CROMO: TrocaMat = { mat: "cromo", ton: 0 };
/**
 * The lower box has a half width of 21, so the limit of 19.4 leaves a chrome strip 1.6 wide at
 * each end of face 1.
 */
const pontasCromadas: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[0]) > 19.4 ? CROMO : 0);
/** Twelve rings, the first of every three darker. */
const aneisDoGerador: Padrao3 = (h) => (!h.cap && Math.floor(h.y * 12) % 3 === 0 ? -1 : 0);

/** The shroud over the cylinders, the fan in its drum, the generator that drives it, and the oil filler. */
export function ventoinhaBoxer({ add, b, tampa, tampaMat, caixaMat }: ObraBoxer): void {
  const mat = b.corTampa ? tampaMat : "grafite";
  const liso: MarcasSolido = { cat: "tampa", grupo: "vent" };
  const o: MarcasSolido = tampa === "enrugada" ? { ...liso, pat: padEnrugada } : liso;
  // Only the lower box gets the chrome tips; with "competicao" the neck and drum stay plain, while
  // "enrugada" covers all three.
  const corpo = tampa === "competicao" ? { ...liso, pat: pontasCromadas } : o;
  add(caixa3([0, Y_BOXER + 12.6, 12.5], [21, 5, 6.5], mat, corpo));
  for (const s of [1, -1]) add(tubo3([21 * s, Y_BOXER + 12.6, 7], [21 * s, Y_BOXER + 12.6, 18], 5, mat, liso));
  // y0 is the top of the lower box, 12.6 + 5 above Y_BOXER, so the neck stands on it without a
  // gap.
  const [y0, y1] = [Y_BOXER + 17.6, Y_VENT];
  add(
    caixa3([0, (y0 + y1) / 2, 9.25], [10.5, (y1 - y0) / 2, 4.25], mat, o),
    cil3([0, Y_VENT, 13.5], [0, Y_VENT, 19], 11.5, mat, o),
  );

  const polias: MarcasSolido = { cat: "polias" };
  const noEixo = (z0: number, z1: number, r: number, cor: string, m = polias) =>
    add(cil3([0, Y_VENT, z0], [0, Y_VENT, z1], r, cor, m));
  noEixo(19, 19.3, 9.4, "borracha", { ...polias, pat: padPas(10), gira: "vent" });
  // The pedestal stops 4.6 below the axis and the generator's radius is 5.4, so its top is buried
  // 0.8 deep.
  const [p0, p1] = [Y_BOXER + 12, Y_VENT - 4.6];
  add(caixa3([0, (p0 + p1) / 2, -3.5], [4.4, (p1 - p0) / 2, 3], caixaMat, { cat: "bloco" }));
  noEixo(-9.5, 13.5, 5.4, "aluminioF", { ...polias, pat: aneisDoGerador });
  noEixo(-10.3, -9.5, 3.2, "aluminio");
  noEixo(-1.4, -0.4, 5.8, "cromo");

  const [x, z] = [-7, -6];
  add(
    cil3([x, Y_BOXER + 11.5, z], [x, Y_BOXER + 20, z], 1.8, caixaMat, { cat: "bloco" }),
    cil3([x, Y_BOXER + 20, z], [x, Y_BOXER + 21.6, z], 2.6, tampa === "competicao" ? "vermelho" : "dourado", {
      cat: "tampa",
      pat: padDentes(12, 1),
    }),
  );
}
