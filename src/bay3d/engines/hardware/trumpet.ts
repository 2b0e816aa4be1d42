import { type Padrao3, tamanho3, type TrocaMat } from "../../renderer";

const BOCA: TrocaMat = { mat: "preto", ton: -2 };

/** The open mouth of an intake trumpet, at the cylinder's far end. */
export const padCorneta3: Padrao3 = (h, p) =>
  h.cap && h.s > 0 && p.t === "cyl" && tamanho3(h.rad) < 0.74 * p.r ? BOCA : 0;
