/*
 * Draws the diesel's high-pressure fuel system: pumps behind the block, a pipe to the rear end of
 * each bank's rail, and from the rails a thin line to each injector. The rail ends come from one
 * helper, so pump pipes, rails and the sensor agree on where they are. The remaining diesel
 * accessories are placed last and need the manifold's mouth when there is a turbo.
 */
import { caixa3, cil3, curva3, type Ponto3, segue3, tubo3, vA } from "../../renderer";
import { acessoriosDiesel3, bicoDiesel3, bombaAlta3, marcaDz } from "../hardware";
import { atravesV, BANCADAS_V, type BancadaV, desvioV, naBancada, type ObraV } from "./vee-build";

/** Common rail: a rail for each bank, their injectors, and the high-pressure pumps behind the V. */
export function injecaoV6(o: ObraV): void {
  const { add, id, b, arr, L, turbo, corpoB } = o;
  const flauta = (s: BancadaV, z: number): Ponto3 => naBancada(s, 28.6, -11, z + desvioV(s));
  const tras = (s: BancadaV): Ponto3 => flauta(s, -L + 3.5);
  for (const s of BANCADAS_V) bancada(o, s, tras(s), flauta(s, L - 4.5));

  const duas = b.bomba === "cra_dupla";
  // A single pump sits at x = 3.2, midway between the places of the pair.
  const saidas = (duas ? [-0.4, 6.8] : [3.2]).map((x) =>
    bombaAlta3(add, [x, 2.6, -L - 2.6], duas || b.bomba === "cra_maior", [-1, 0, 0]),
  );
  for (const s of BANCADAS_V) {
    // With two pumps the bank on the +x side takes the second one; a single pump feeds both banks.
    const sai = saidas[duas && s > 0 ? 1 : 0];
    const fim = tras(s);
    add(curva3([sai, vA(sai, [2 * s, 2.5, 2]), vA(fim, [0, 1.5, -1.5]), fim], 0.5, "cromo", marcaDz("altaDz"), 3));
  }
  // `corpoB` is set by `admissaoV6`, which therefore has to run before this.
  acessoriosDiesel3(add, id, b, arr, {
    s: 1,
    L,
    hw: 18,
    alimenta: [5.5, 0.6, -L - 3.6],
    boca: turbo ? corpoB : undefined,
    sensor: tras(1),
  });
}

function bancada({ add, b, nb, zc }: ObraV, s: BancadaV, tras: Ponto3, frente: Ponto3): void {
  const m = marcaDz("flautaDz");
  add(
    tubo3(tras, frente, 0.95, "chapa", m),
    cil3(frente, vA(frente, [0, 0, 2]), 1.2, "cromo", m),
    caixa3(vA(frente, [0, 0.2, 2.9]), [0.95, 0.85, 0.95], "preto", m),
  );
  for (let i = 0; i < nb; i++) {
    const z = zc(s, i);
    const fim = bicoDiesel3(add, naBancada(s, 38.1, 0, z), naBancada(s, 30.6, 0, z), b, true);
    // The rail runs parallel to z, so its rear end gives x and y for the whole length and just z
    // changes with the cylinder. The line then passes beside the cover and meets the injector from
    // the side.
    const linha: Ponto3[] = [
      [tras[0], tras[1] + 0.8, z + 1],
      naBancada(s, 38.6, -6.2, z + 0.8),
      segue3(fim, atravesV(s), -2.2),
      fim,
    ];
    add(curva3(linha, 0.36, "cromo", marcaDz("tuboDz"), 3));
  }
}
