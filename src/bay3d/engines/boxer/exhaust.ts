/*
 * Draws the flat engine's exhaust by appending solids to the build's list through `add`. tipoEsc
 * picks the layout, and a value other than "x1" or "x2x1" falls to the factory one. In each layout
 * the primaries start at the ports that portaEscBoxer gives, and the gas path then runs on towards
 * +z. Joints are made by letting solids overlap, so moving one end point means moving its
 * neighbour too.
 */
import { caixa3, cil3, curva3, type MarcasSolido, type Ponto3, tubo3, padCorneta3 } from "../../renderer";
import { BANCADAS_BOXER, CILINDROS_BOXER, L_BOXER, type ObraBoxer, portaEscBoxer, Y_BOXER } from "./boxer-build";

const O: MarcasSolido = { cat: "coletorEsc", grupo: "esc" };
const PRIMARIO: MarcasSolido = { ...O, primario: true };
const ESCAPE: MarcasSolido = { cat: "escape" };
/** A tail pipe. */
const PONTEIRA: MarcasSolido = { ...ESCAPE, pat: padCorneta3 };

/** The exhaust without a turbo: four into one, four into two into one, or the factory's heat exchangers. */
export function escapeBoxer(obra: ObraBoxer): void {
  if (obra.tipoEsc === "x1") quatroEmUm(obra);
  else if (obra.tipoEsc === "x2x1") quatroDoisUm(obra);
  else deFabrica(obra);
}

function quatroEmUm({ add }: ObraBoxer): void {
  for (const { s, z } of CILINDROS_BOXER) {
    const caminho: Ponto3[] = [
      portaEscBoxer(s, z),
      [27 * s, Y_BOXER - 12, z],
      [15 * s, Y_BOXER - 17, (z + L_BOXER) / 2],
      [3.5 * s, Y_BOXER - 17.5, L_BOXER + 3],
    ];
    add(curva3(caminho, 1.5, "inox", PRIMARIO, 3));
  }
  // The collector starts at L_BOXER + 2, one unit before the primaries end, so their tips are sunk
  // beside and into it.
  add(
    cil3([0, Y_BOXER - 17.5, L_BOXER + 2], [0, Y_BOXER - 18, L_BOXER + 9], 3, "inox", O),
    cil3([0, Y_BOXER - 18, L_BOXER + 9], [0, Y_BOXER - 19.5, L_BOXER + 19], 2.6, "inox", PONTEIRA),
  );
}

function quatroDoisUm({ add }: ObraBoxer): void {
  for (const { s, z } of CILINDROS_BOXER) {
    // Keeps the two primaries of a side apart inside their junction: with s = 1 the one at
    // negative z ends at x = 16.6 and the other at 18.4. On the other side the signs mirror, so
    // negative z is again nearer the middle.
    const lado = z < 0 ? -s : s;
    const caminho: Ponto3[] = [
      portaEscBoxer(s, z),
      [27 * s, Y_BOXER - 12.5, z],
      [22 * s, Y_BOXER - 16, z + 0.6 * (L_BOXER - 1 - z)],
      [17.5 * s + 0.9 * lado, Y_BOXER - 16.8, L_BOXER - 1],
    ];
    add(curva3(caminho, 1.5, "inox", PRIMARIO, 3));
  }
  for (const { s } of BANCADAS_BOXER) {
    const junta: Ponto3 = [17.5 * s, Y_BOXER - 16.8, L_BOXER + 0.5];
    const segue: Ponto3[] = [junta, [9 * s, Y_BOXER - 17.8, L_BOXER + 3], [2.5 * s, Y_BOXER - 18, L_BOXER + 4]];
    add(cil3([17.5 * s, Y_BOXER - 16.8, L_BOXER - 3], junta, 2.3, "inox", O), curva3(segue, 1.9, "inox", O, 3));
  }
  add(
    cil3([0, Y_BOXER - 18, L_BOXER + 3], [0, Y_BOXER - 18.4, L_BOXER + 9], 2.9, "inox", O),
    cil3([0, Y_BOXER - 18.4, L_BOXER + 9], [0, Y_BOXER - 19.5, L_BOXER + 19], 2.6, "inox", PONTEIRA),
  );
}

function deFabrica({ add }: ObraBoxer): void {
  for (const { s, zm } of BANCADAS_BOXER) {
    const fim: Ponto3 = [20.5 * s, Y_BOXER - 12, zm + 11];
    // The group is overridden for each side, giving "tc1" and "tc-1", so the two exchangers don't
    // share the "esc" group of their primaries.
    add(
      cil3([20.5 * s, Y_BOXER - 12, zm - 12], fim, 4.4, "escape", { ...O, grupo: "tc" + s }),
      tubo3(fim, [15 * s, Y_BOXER - 12.5, L_BOXER + 4.2], 1.8, "escape", ESCAPE),
    );
  }
  for (const { s, z } of CILINDROS_BOXER) {
    const caminho: Ponto3[] = [portaEscBoxer(s, z), [26 * s, Y_BOXER - 10.5, z], [22.5 * s, Y_BOXER - 11.5, z]];
    add(curva3(caminho, 1.5, "fundido", PRIMARIO, 2));
  }
  // Sizes are half extents, so the box spans z from L_BOXER + 3.2 to L_BOXER + 10. The link pipes
  // end one unit inside it and the tail pipes start two units before its far face.
  add(caixa3([0, Y_BOXER - 12, L_BOXER + 6.6], [21, 4.6, 3.4], "escape", ESCAPE));
  for (const s of [1, -1]) {
    add(cil3([9 * s, Y_BOXER - 15.5, L_BOXER + 8], [9 * s, Y_BOXER - 16.4, L_BOXER + 17], 1.5, "cromo", PONTEIRA));
  }
}
