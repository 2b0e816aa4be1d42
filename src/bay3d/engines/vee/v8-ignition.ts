/*
 * Adds the parts that fire a V engine's cylinders, chosen by the build's `ign`: a rear pump for
 * "nenhuma", a coil with a short lead per cylinder for "bobinas", and a distributor with long
 * leads for any other value. Solids go out through the engine's own `add`, and nothing is
 * returned. Positions on a bank are given once and mirrored by `s`, so a changed number moves both
 * banks.
 */
import { cil3, curva3, type MarcasSolido, type Ponto3, segue3, tubo3 } from "../../renderer";
import { aoLongoV, BANCADAS_V, caixaNaBancada, desvioV, naBancada, type ObraV, paraFora } from "./vee-build";

const IGN: MarcasSolido = { cat: "ign" };

export function ignicaoV8(o: ObraV): void {
  if (o.b.ign === "nenhuma") bombaTraseira(o);
  else if (o.b.ign === "bobinas") bobinas(o);
  else distribuidor(o);
}

/** A diesel's pump across the back of the V. */
function bombaTraseira({ add, L }: ObraV): void {
  const m: MarcasSolido = { cat: "bomba" };
  const z = -L - 2.5;
  add(cil3([-2.8, 4, z], [2.8, 4, z], 2.9, "aluminioF", m), cil3([2.8, 4, z], [3.8, 4, z], 3.3, "preto", m));
  for (const s of BANCADAS_V) {
    const linha: Ponto3[] = [
      [1.5 * s, 6.6, z],
      [4 * s, 10, -L + 0.5],
      [6 * s, 9, -L + 4],
    ];
    add(curva3(linha, 0.5, "cromo", m, 3));
  }
}

/** A coil for each cylinder beside its cover. */
function bobinas({ add, cores, nb, zc }: ObraV): void {
  BANCADAS_V.forEach((s, k) => {
    for (let i = 0; i < nb; i++) {
      // The 3 added here makes the short lead end at the same plug point, (27.5, 8.3, zc + 3),
      // that the distributor's leads reach.
      const z = zc(s, i) + 3;
      // `bob` runs through both banks without repeats: with nb = 4 the +x bank has 0 to 3, and i =
      // 2 of the other gets 1 * 4 + 2 = 6.
      const marca: MarcasSolido = { ...IGN, bob: k * nb + i, fila: s };
      add(
        caixaNaBancada(s, [31.5, 11.7, z], [2.6, 1.8, 2], "preto", IGN),
        caixaNaBancada(s, [34.4, 11.7, z], [0.4, 1.9, 2.1], cores.cabo, marca),
        tubo3(segue3(naBancada(s, 31.5, 11.7, z), aoLongoV(s), -2.4), naBancada(s, 27.5, 8.3, z), 0.6, cores.cabo, IGN),
      );
    }
  });
}

/** Distributor behind the V; its leads run fanned along the covers. */
function distribuidor({ add, cores, L, nb, zc }: ObraV): void {
  const zd = -L - 3.5;
  add(cil3([0, 1, zd], [0, 9, zd], 2.8, "aluminioF", IGN), cil3([0, 9, zd], [0, 12.4, zd], 4.6, "preto", IGN));
  BANCADAS_V.forEach((s, k) => {
    for (let i = 0; i < nb; i++) {
      // Leads leave the cap at even steps: with nb = 4, i = 1 of the second bank sits at 5/8 of a
      // turn, 225 degrees.
      const ang = ((k * nb + i) / (2 * nb)) * 2 * Math.PI;
      // Fanned along the cover: the rear cylinder's lead leaves first, from the outside.
      const [a, n] = [36.6, -5.6 + 1.3 * (nb - 1 - i)];
      const z = zc(s, i);
      const vela = naBancada(s, 27.5, 8.3, z + 3);
      const fio: Ponto3[] = [
        [3 * Math.cos(ang), 12.8, zd + 3 * Math.sin(ang)],
        [s * (3 + 0.8 * i), 13.5 + 0.5 * i, -L - 2.6 + 0.9 * i],
        naBancada(s, a, n, -L + 2 + 1.2 * i + desvioV(s)),
        naBancada(s, a, n, z - 2.5),
        naBancada(s, 36.6, 1.5, z + 0.5),
        naBancada(s, 35.1, 7.8, z + 2.5),
        paraFora(s, vela, 1.2),
        vela,
      ];
      add(curva3(fio, 0.6, cores.cabo, IGN, 3));
    }
  });
}
