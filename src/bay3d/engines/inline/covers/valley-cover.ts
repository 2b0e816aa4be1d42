/*
 * Builds a valve cover whose middle lies lower than the bands on either side. A black slab forms
 * the floor, then each pass of the loop adds one side band and one end piece, and the bolts, oil
 * filler and, for the competition finish, a breather follow. The Padrao3 functions pick a shade or
 * finish code from the point that was hit, and the solids carry them as pat.
 */
import {
  caixa3,
  cil3,
  faixa3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  padEnrugada,
  tamanho3,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { ALETA_CROMO, aoLongo, CROMO_LISO, corO, parafusosTampa, respiroCorrida, TAMPA } from "./cover-fittings";

/** A sunken valley between the camshafts: half its width, and its floor and the bands beside it above the head. */
export const VALE = { x: 4.7, fundo: 3.2, alto: 7.2 };

/**
 * The slab is as wide as the whole cover, so the x test darkens just the part left open between
 * the bands.
 */
const valeEscuro: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[0]) < VALE.x ? -1 : 0);

const acabamento =
  ({ tampa }: ObraLinha, hx: number, hz: number): Padrao3 =>
  (h, p, n, q) => {
    if (tampa === "enrugada") return padEnrugada(h, p, n, q);
    const [x, , z] = h.l;
    if (h.face === 0) return faixa3(z, 1.7) ? -1 : 0;
    if (h.face !== 1) return 0;
    // This test comes before the ribs, so a rim 0.75 wide in x and 1.1 wide in z stays free of
    // them.
    if (Math.abs(x) > hx - 0.75 || Math.abs(z) > hz - 1.1) return tampa === "competicao" ? CROMO_LISO : 1;
    if (!faixa3(z, 1.35)) return 0;
    return tampa === "aletada" ? ALETA_CROMO : -1;
  };

const abaClara: Padrao3 = (h, p) => (h.cap ? (p.t === "cyl" && tamanho3(h.rad) > 0.8 * p.r ? 2 : 0) : null);
const doze = padDentes(12, 1);
/**
 * The operator must be ??, because a 0 from abaClara is a valid answer on the caps; null alone
 * hands over to the teeth.
 */
const tampaComAba: Padrao3 = (h, p, n, q) => abaClara(h, p, n, q) ?? doze(h, p, n, q);

/** Twin-cam cover with the coils sunk between two ribbed bands. */
export function tampaVale(o: ObraLinha): void {
  const { add, L, tw, topo, tampa, cores, ladoE, ladoA } = o;
  const [fundo, alto] = [topo + VALE.fundo, topo + VALE.alto];
  // These are half sizes. A band centred at VALE.x + hx reaches from the valley's edge exactly to
  // tw, and meia is (7.2 - 3.2) / 2 = 2.
  const [meia, hx, hz] = [(VALE.alto - VALE.fundo) / 2, (tw - VALE.x) / 2, L - 2];
  const xFaixa = VALE.x + hx;
  const faixa: MarcasSolido = { ...TAMPA, grupo: "tampa", pat: acabamento(o, hx, hz) };
  add(caixa3([0, topo + 1.6, 0], [tw, 1.6, hz], "preto", { ...TAMPA, grupo: "vale", pat: valeEscuro }));
  for (const s of [-1, 1]) {
    add(
      caixa3([s * xFaixa, fundo + meia, 0], [hx, meia, hz], cores.tampa, faixa),
      caixa3([0, fundo + 1.7, s * (hz - 0.9)], [VALE.x, 1.7, 0.9], cores.tampa, { ...TAMPA, grupo: "tampaPonta" }),
    );
  }
  parafusosTampa(o, tw + 0.5, topo + 0.5, aoLongo(o, 6, 4), 0.7);

  const corrida = tampa === "competicao";
  const pe = (de: number, ate: number, r: number, mat: string, m: MarcasSolido) =>
    add(cil3([ladoE * xFaixa, alto + de, L - 7], [ladoE * xFaixa, alto + ate, L - 7], r, mat, { ...TAMPA, ...m }));
  pe(0, 0.6, 3.1, cores.tampa, { grupo: "bocalOleo" });
  pe(0.6, 2, 2.7, corO(o), { grupo: "oleo", pat: tampaComAba });
  pe(2, 2.4, 1.5, corrida ? "vermelho" : "plastico", {});
  if (corrida) respiroCorrida(o, [ladoA * xFaixa, alto, -0.6 * L], [ladoA * (tw + 2.4), topo + 3, -0.75 * L]);
}
