/*
 * Builds a single flat cover with its plate, bolts and filler cap. Two surface patterns decide the
 * tone at each point: acabamento follows the player's choice on the cover, and placa marks the
 * plate on top of it.
 */
import { caixa3, faixa3, type Padrao3, padEnrugada } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { ALETA_CROMO, aoLongo, corO, parafusosTampa, TAMPA, tampaOleo } from "./cover-fittings";

const acabamento =
  ({ tampa, tw, L }: ObraLinha): Padrao3 =>
  (h, p, n, q) => {
    if (tampa === "enrugada") return padEnrugada(h, p, n, q);
    if (h.face !== 1) return 0;
    const [x, z] = [Math.abs(h.l[0]), h.l[2]];
    // Fins start at 4.2 because the plate covers the middle up to 3.4.
    if (tampa === "aletada") return x > 4.2 && x < tw - 1 && faixa3(z, 1.6) ? ALETA_CROMO : 0;
    // The stock and race finishes share this light rim; the race one differs only in the red cap
    // from corO.
    return x > tw - 1.1 || Math.abs(z) > L - 5.2 ? 1 : 0;
  };

/** One wide flat cover over both camshafts, with a long black plate down its middle. */
export function tampaPlana(o: ObraLinha): void {
  const { add, L, tw, topo, cores, ladoE } = o;
  const placa: Padrao3 = (h) => {
    if (h.face !== 1) return 0;
    if (Math.abs(h.l[0]) > 2.7 || Math.abs(h.l[2]) > L - 6.2) return 1;
    return faixa3(h.l[2], 2.2) ? -1 : 0;
  };
  add(
    caixa3([0, topo + 3.3, 0], [tw, 3.3, L - 2], cores.tampa, { ...TAMPA, grupo: "tampa", pat: acabamento(o) }),
    caixa3([0, topo + 6.85, -0.8], [3.4, 0.35, L - 5.2], "plastico", { ...TAMPA, grupo: "faixa", pat: placa }),
  );
  parafusosTampa(o, tw - 1.1, topo + 6.8, aoLongo(o, 5, 4), 0.6);
  tampaOleo(o, { pe: [0.56 * tw * ladoE, topo + 6.6, 0], r: 2.4, alt: 1.7, cor: corO(o) });
}
