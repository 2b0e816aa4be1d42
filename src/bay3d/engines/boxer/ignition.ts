/*
 * Draws the ignition in one of two forms: a coil on each plug for "bobinas", otherwise a
 * distributor with a separate coil and leads. Both walk CILINDROS_BOXER and end at the points from
 * velaBoxer, so the parts follow the plugs if these move. The index in that list matters too: it
 * tags the coils and spaces the leads.
 */
import { caixa3, cil3, curva3, type MarcasSolido, type Ponto3, tubo3, vA } from "../../renderer";
import { CILINDROS_BOXER, type ObraBoxer, velaBoxer, Y_BOXER } from "./boxer-build";

const o: MarcasSolido = { cat: "ign" };

export function ignicaoBoxer(obra: ObraBoxer): void {
  if (obra.b.ign === "bobinas") bobinas(obra);
  else distribuidor(obra);
}

/** A coil on each plug. */
function bobinas({ add, cores }: ObraBoxer): void {
  // `bob` carries the list index and `fila` the side, so reordering CILINDROS_BOXER renumbers the
  // coils.
  CILINDROS_BOXER.forEach(({ s, z }, i) => {
    const v = velaBoxer(s, z);
    add(
      caixa3(vA(v, [0, 2.4, 0]), [1.4, 2.4, 1.8], "preto", o),
      caixa3(vA(v, [0, 5, 0]), [1.6, 0.4, 2], cores.cabo, { ...o, bob: i, fila: s }),
    );
  });
  for (const s of [1, -1]) {
    add(tubo3([24.6 * s, Y_BOXER + 9.6, -9], [24.6 * s, Y_BOXER + 9.6, 10], 0.5, cores.cabo, o));
  }
}

function distribuidor({ add, cores }: ObraBoxer): void {
  const d: Ponto3 = [13, Y_BOXER + 13, -7];
  const em = (y: number): Ponto3 => vA(d, [0, y, 0]);
  add(
    cil3(em(-4), em(3.6), 2.6, "aluminioF", o),
    cil3(em(3.6), em(6.8), 3.9, "preto", o),
    cil3([16.5, Y_BOXER + 19.6, 8], [16.5, Y_BOXER + 19.6, 14], 2.4, "preto", o),
    curva3([[16.5, Y_BOXER + 22, 8], [15, Y_BOXER + 23, 0], em(7.2)], 0.5, "preto", o, 2),
  );
  CILINDROS_BOXER.forEach(({ s, z }, i) => {
    // Quarter turns around the cap: indices 0 to 3 leave at 0, 90, 180 and 270 degrees.
    const a = (Math.PI * i) / 2;
    // Leads climb 0.6 higher for each index behind the distributor, which keeps two leads of the
    // same side from running through each other there.
    const caminho: Ponto3[] = [
      vA(em(6.8), [2.3 * Math.cos(a), 0, 2.3 * Math.sin(a)]),
      [s > 0 ? 18 : 2, Y_BOXER + 22 + 0.6 * i, -12.6],
      [30.6 * s, Y_BOXER + 14, z - 3],
      [29.4 * s, Y_BOXER + 11.4, z],
      velaBoxer(s, z),
    ];
    add(curva3(caminho, 0.6, cores.cabo, o, 3));
  });
}
