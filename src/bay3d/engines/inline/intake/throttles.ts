/*
 * Draws a separate throttle for the cylinders of an inline engine: a stub from the port, a
 * throttle body and a flared trumpet, joined by a long bar and fed by one or two fuel rails. With
 * a turbo or a centrifugal supercharger the trumpets are also closed in an air box, which records
 * its mouth in `o.corpoB` and `o.rBoca` on the shared build object.
 */
import { caixa3, cil3, type MarcasSolido, padCorneta3, type Padrao3, type Ponto3, tubo3 } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { ALIM, flautaLinha, type LadoFrio3, linhaCombustivel } from "./intake-side";

/** One throttle for each cylinder, under its trumpet. */
export function borboletasIndividuais(o: ObraLinha, q: LadoFrio3): void {
  const { add, ncil, zc, turbo, cen } = o;
  const { fora, porta, y, dupla } = q;
  const [z0, z1] = [zc(0), zc(ncil - 1)];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    // The three pieces take their ends from this helper, so they meet without a gap: `d` counts
    // outwards, `sobe` upwards, and z stays that of the port.
    const em = (d: number, sobe: number): Ponto3 => [fora(d), y + sobe, p[2]];
    add(
      cil3(p, em(6, 1.5), 2.4, "aluminio", ALIM),
      cil3(em(6, 1.5), em(9.5, 2.4), 2.9, "preto", ALIM),
      cil3(em(9.5, 2.4), em(14, 5), 3.3, "cromo", { ...ALIM, pat: padCorneta3 }),
    );
  }
  add(tubo3([fora(8), y + 5.1, z0 - 3], [fora(8), y + 5.1, z1 + 3], 0.5, "cromo", ALIM));
  const z: [number, number] = [z0 - 4, z1 + 4];
  flautaLinha(o, { em: [fora(5.2), y + 6.3], z, sobe: 1.2, ponta: [fora(2.6), y + 2.6] });
  if (dupla) flautaLinha(o, { em: [fora(12.6), y + 9.2], z, sobe: 1.2, ponta: [fora(10.4), y + 5] });
  linhaCombustivel(o, q, [fora(5.2), y + 6.3], z);
  if (turbo || cen) caixaDeAr(o, q, 12.6);
}

/**
 * The box is 3.8 wide on either side of its middle, so this marks a strip of 0.9 along both long
 * edges of its top.
 */
const borda: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[0]) > 2.9 ? 1 : 0);

/** The closed box over the trumpets into which a charger blows. */
export function caixaDeAr(o: ObraLinha, { fora, y, dB }: LadoFrio3, d: number): void {
  const { add, ncil, zc } = o;
  const [z0, z1] = [zc(0) - 4.4, zc(ncil - 1) + 4.4];
  const m: MarcasSolido = { ...ALIM, grupo: "caixaItb" };
  const c: Ponto3 = [fora(d), y + 4.6, (z0 + z1) / 2];
  // The sign of `dB` picks the end with the mouth. With `dB` = 1 it lies at `z1` and its pipe ends
  // at `z1` + 3.4, outside the box.
  const boca: Ponto3 = [c[0], c[1], dB > 0 ? z1 : z0];
  const fim: Ponto3 = [c[0], c[1], boca[2] + 3.4 * dB];
  add(caixa3(c, [3.8, 4.6, (z1 - z0) / 2], "aluminio", { ...m, pat: borda }), cil3(boca, fim, 3.4, "aluminio", m));
  o.corpoB = fim;
  o.rBoca = 3.8;
}
