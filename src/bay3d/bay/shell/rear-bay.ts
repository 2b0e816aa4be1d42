/*
 * Builds the whole compartment of a rear-engined car into a list of its own, without the shell
 * object that the front bay passes around. Floor, walls, bulkhead, lights and lid are drawn for
 * every such car. Two flags choose the rest: whether the car is still original, and whether its
 * engine is a boxer. Positions are fixed numbers here, not derived from the car.
 */
import { temIC } from "../../../catalogue";
import type { Build } from "../../../core";
import { junta3 } from "../../engines/engine-build";
import { famArte, sobre3 } from "../../engines/family/family-rules";
import {
  caixa3,
  type Caixa3,
  cil3,
  faixa3,
  type Padrao3,
  padRadiador,
  type Ponto3,
  segue3,
  type Solido,
  tubo3,
} from "../../renderer";
import { lataria3, LADOS } from "./shell-build";
import { padPiso } from "./sheet-metal";

const cat = "cofre";

/** Half width between the side walls, bulkhead and rear plane. */
export const COFRE_TRAS = { X: 41, Zt: -28, Zf: 25 };

/** Bumper and valance are off on cars that are prepared for the strip. */
const preparado = (b: Build): boolean =>
  !!sobre3(b) || (!!b.comando && b.comando !== "serie") || (!!b.coletorEsc && b.coletorEsc !== "original");

/** The engine compartment behind the cabin, seen from behind the car. */
export function cofreTraseiro(id: string, b: Build): Solido[] {
  const P: Solido[] = [];
  const add = junta3(P);
  const cor = lataria3(b);
  const boxer = famArte(id, b) === "boxer";
  // A camshaft or header that is not set counts as stock. Forced induction alone is enough to make
  // this false.
  const original = !preparado(b);

  add(caixa3([0, -48, 4], [80, 1.5, 60], "chao", { cat, semSombra: true, pat: padPiso }));
  // The walls' inner faces are at 42.5 - 1.5 = 41 and they span z from -28 to 25; the bulkhead's
  // face is at -29.5 + 1.5 = -28. These are the limits in COFRE_TRAS written out again, so change
  // both together.
  for (const s of LADOS) add(caixa3([s * 42.5, -4, -1.5], [1.5, 18, 26.5], cor, { cat }));
  add(
    caixa3([0, 6, -29.5], [44, 12, 1.5], cor, { cat }),
    // The tin below it: without it one looks out under the car.
    caixa3([0, -26.5, -30], [44, 20.5, 0.8], "preto", { cat }),
    tubo3([-42, 14.6, -28.5], [42, 14.6, -28.5], 0.9, "borracha", { cat }),
  );
  for (const s of LADOS) add(tubo3([s * 42.4, 14.6, -28.5], [s * 42.4, 14.6, 25], 0.9, "borracha", { cat }));
  for (const s of LADOS) {
    const lanterna = { cat, grupo: "ln" + s };
    add(
      tubo3([s * 60, -12, -40], [s * 60, -12, 13], 19, cor, { cat, grupo: "pl" + s }),
      tubo3([s * 60, -1, 29.6], [s * 60, 6, 26.6], 4, "#c8201a", lanterna),
      tubo3([s * 60, -7.4, 30.6], [s * 60, -4.4, 30], 3.4, "laranja", lanterna),
    );
  }
  // The window is tilted by exact unit axes: 0.8 and 0.6 square to a sum of 1, and the second and
  // third rows are perpendicular. Other values must keep both properties.
  const vidro: Caixa3["ax"] = [
    [1, 0, 0],
    [0, 0.8, 0.6],
    [0, -0.6, 0.8],
  ];
  add(
    caixa3([0, 17.5, -37], [55, 2, 8], cor, { cat }),
    caixa3([0, 26, -52], [34, 1, 9], "vidro", { cat, ax: vidro }),
    tampaAberta(cor),
  );
  if (original && boxer) add(caixa3([0, -25, 26.2], [45, 9, 1.2], cor, { cat }));
  if (original) {
    add(caixa3([0, -31, 34], [62, 2.4, 1.4], "cromo", { cat }));
    for (const s of LADOS) add(caixa3([s * 24, -27.5, 35], [1.4, 6, 1.6], "cromo", { cat }));
  }
  if (!boxer) {
    add(
      caixa3([-34, 9, -22], [4.5, 5.5, 4.5], "reserv", { cat }),
      cil3([-34, 14.5, -22], [-34, 16.2, -22], 2, "azul", { cat }),
    );
    // Forced induction also makes preparado true, so this intercooler and the rear bumper do not
    // appear together.
    if (sobre3(b) && temIC(b)) {
      add(caixa3([0, -6, 32], [28, 7, 1.8], "aluminio", { cat: "ic", pat: padRadiador }));
    }
  }
  return P;
}

/** The engine lid stands open, its louvres near the hinge. */
function tampaAberta(cor: string): Caixa3 {
  // The lid leans 0.16 radians back from upright. d points up along it and n is its normal. Its
  // centre lies 24 along d from the hinge, equal to its half length, so the lower edge stays on
  // the hinge.
  const a = 0.16;
  const d: Ponto3 = [0, Math.cos(a), -Math.sin(a)];
  const n: Ponto3 = [0, Math.sin(a), Math.cos(a)];
  const pat: Padrao3 = (h) => {
    // The third local coordinate runs along d, from -24 at the hinge to 24, so the louvres lie 3
    // to 12 from the hinge.
    const [x, , y] = h.l;
    return h.face === 1 && Math.abs(x) < 22 && y > -21 && y < -12 && faixa3(y, 1.5) ? -2 : 0;
  };
  return caixa3(segue3([0, 16, -31], d, 24), [37, 0.9, 24], cor, { cat, ax: [[1, 0, 0], n, d], pat });
}
