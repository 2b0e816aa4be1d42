/*
 * Draws the V8's heads with gaskets and bolts, and the valve covers on top. Points are given in
 * the bank's frame: height from the crank, offset across the bank, then z shifted by `desvioV`.
 * The cover style decides the pattern of the top, whether a chrome plate is added, and the colours
 * of the filler and breather.
 */
import {
  cil3,
  esf3,
  faixa3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  padEnrugada,
  type TrocaMat,
  tubo3,
} from "../../renderer";
import { espalha, type TampaMotor } from "../engine-build";
import { BANCADAS_V, type BancadaV, caixaNaBancada, desvioV, naBancada, type ObraV } from "./vee-build";

const CABECOTE: ReadonlyMap<string, string> = new Map([
  ["racing", "aluminio"],
  ["preparado", "aluminioF"],
]);

export function cabecotesV8({ add, b, L }: ObraV): void {
  const o: MarcasSolido = { cat: "cabecote" };
  // A head that is missing from the build or not in the map is drawn as cast iron.
  const mat = CABECOTE.get(b.cabecote ?? "") ?? "fundido";
  for (const s of BANCADAS_V) {
    const dz = desvioV(s);
    add(
      caixaNaBancada(s, [25.5, 0, dz], [4.5, 8.5, L - 0.8], mat, o),
      caixaNaBancada(s, [21.3, 0, dz], [0.35, 8.8, L - 0.5], "preto", o),
    );
    // The bolts sit at 8.7, just past the head's side at 8.5, so about half of each ball shows.
    for (const n of [-8.7, 8.7]) {
      for (const z of espalha(5, -L + 2, L - 2)) add(esf3(naBancada(s, 27, n, z + dz), 0.8, "aluminio", o));
    }
  }
}

const CROMO: readonly TrocaMat[] = [
  { mat: "cromo", ton: 0 },
  { mat: "cromo", ton: 1 },
];

/** Finish of a cover's top; the local x runs across the bank. */
const acabamento = (tampa: TampaMotor, L: number): Padrao3 => {
  if (tampa === "enrugada") return padEnrugada;
  if (tampa === "aletada") return (h) => (h.face === 1 && faixa3(h.l[0] + 50, 1.6) ? CROMO[1] : 0);
  // The cover is 6.5 wide on either side of its middle, so this leaves a chrome strip of 2 along
  // both edges.
  if (tampa === "competicao") return (h) => (h.face === 1 && Math.abs(h.l[0]) > 4.5 ? CROMO[0] : 0);
  return (h) => {
    // The plain cover has its ribs in a field in the middle, clear of the edges and the ends.
    const [x, , z] = h.l;
    return h.face === 1 && Math.abs(z) < 0.55 * L && Math.abs(x) < 4.7 && faixa3(z + 60, 1.6) ? -1 : 0;
  };
};

/** Valve covers, with the oil filler on one and the breather on the other. */
export function tampasV8(o: ObraV): void {
  const { add, L, tampa, cores } = o;
  // Anything that isn't a hex colour falls back to blue.
  const mat = cores.tampa.startsWith("#") ? cores.tampa : "azul";
  // Small parts carry no group, which keeps them apart from the cover of their bank.
  const solta: MarcasSolido = { cat: "tampa" };
  for (const s of BANCADAS_V) {
    const dz = desvioV(s);
    const m: MarcasSolido = { cat: "tampa", grupo: "tampa" + s };
    add(caixaNaBancada(s, [32.75, 0, dz], [2.75, 6.5, L - 2], mat, { ...m, pat: acabamento(tampa, L) }));
    for (const n of [-5.6, 5.6]) {
      add(tubo3(naBancada(s, 34.9, n, -L + 3 + dz), naBancada(s, 34.9, n, L - 3 + dz), 1.1, mat, m));
    }
    for (const n of [-7, 7]) {
      for (const z of espalha(4, -L + 5, L - 5)) add(esf3(naBancada(s, 31, n, z + dz), 0.7, "cromo", solta));
    }
    // The plate rests on the cover: its underside at 35.8 - 0.3 meets the top at 32.75 + 2.75,
    // both 35.5. The two styles named here go without it.
    if (tampa !== "original" && tampa !== "aletada") {
      add(caixaNaBancada(s, [35.8, 0, dz - 0.1 * L], [0.3, 2.6, 6], "cromo", solta));
    }
  }
  const corrida = tampa === "competicao";
  // Both fittings start at 35.5, the cover's top, and `ate` is the height they reach. If the
  // cover's height changes, these numbers must follow.
  const pe = (s: BancadaV, z: number, ate: number, r: number, cor: string, pat?: Padrao3) =>
    add(cil3(naBancada(s, 35.5, -1, z), naBancada(s, ate, -1, z), r, cor, pat ? { ...solta, pat } : solta));
  pe(1, 0.5 * L, 37.5, 2.4, corrida ? "vermelho" : "dourado", padDentes(12, 1));
  // The breather passes no pattern, so it stays smooth where the filler has a toothed rim.
  pe(-1, 0.45 * L, 37.7, 1.6, corrida ? "azul" : "preto");
}
