/*
 * Draws the belt drive at the +z end: a lower pulley on the crank axis at Y_BOXER and an upper one
 * on the fan axis at Y_VENT, each closed by a small chrome nut. The belt takes its own list of
 * centres and radii.
 */
import { caixa3, cil3, type MarcasSolido } from "../../renderer";
import { correia3 } from "../hardware";
import { L_BOXER, type ObraBoxer, Y_BOXER, Y_VENT, Z_POLIA } from "./boxer-build";

/** Crank and generator pulley with the only belt of this engine. */
export function poliasBoxer({ add, polMat, polPad: pat }: ObraBoxer): void {
  const o: MarcasSolido = { cat: "polias" };
  const disco = (y: number, z0: number, z1: number, r: number, mat: string, m: MarcasSolido = o) =>
    add(cil3([0, y, z0], [0, y, z1], r, mat, m));
  // Begins at 19.3, where the fan disc ends, so the two touch.
  disco(Y_VENT, 19.3, Z_POLIA + 1.1, 5.6, polMat, { ...o, pat, gira: "alt" });
  disco(Y_VENT, Z_POLIA + 1.1, Z_POLIA + 1.9, 1.4, "cromo");
  disco(Y_BOXER, L_BOXER + 0.6, Z_POLIA + 1.4, 8.4, polMat, { ...o, pat, gira: "vira" });
  disco(Y_BOXER, Z_POLIA + 1.4, Z_POLIA + 2.2, 1.8, "cromo");
  // Radii 8.4 and 5.6 repeat those of the discs above; change them together or the belt floats or
  // cuts in.
  correia3(
    add,
    [
      { c: [0, Y_BOXER], r: 8.4, nome: "virabrequim" },
      { c: [0, Y_VENT], r: 5.6, nome: "alternador" },
    ],
    { zp: Z_POLIA - 0.5, larg: 1.2, e: 0.7, tipo: "acess", nome: "acessorios" },
  );
  add(caixa3([0, Y_BOXER - 1.5, L_BOXER + 0.25], [12.5, 7.5, 0.35], "preto", { cat: "bloco" }));
}
