/*
 * Draws the heads of the V6 with their gaskets, and the covers that sit on them. Positions are
 * given in a bank's own frame, as distance from the crank, offset across the bank and z, and
 * `desvioV` shifts each bank along the engine. The cover style chooses one pattern for the flat
 * box and another for the two humps.
 */
import { cil3, type MarcasSolido, padDentes, type Padrao3, padEnrugada, type TrocaMat, tubo3 } from "../../renderer";
import { CORES_PECA } from "../../../art";
import { BANCADAS_V, caixaNaBancada, desvioV, naBancada, type ObraV } from "./vee-build";

export function cabecotesV6({ add, b, L }: ObraV): void {
  const o: MarcasSolido = { cat: "cabecote" };
  for (const s of BANCADAS_V) {
    const z = desvioV(s);
    const mat = b.cabecote === "preparado" ? "aluminio" : "aluminioF";
    add(
      caixaNaBancada(s, [25.5, 0, z], [4.5, 9.6, L - 0.8], mat, o),
      caixaNaBancada(s, [21.3, 0, z], [0.35, 9.9, L - 0.5], "preto", o),
    );
  }
}

const ALETA: TrocaMat = { mat: "cromo", ton: 1 };
const POLIDO: TrocaMat = { mat: "cromo", ton: 0 };
/**
 * Thirteen bands along the hump, the odd ones chromed: 0.1 of the length falls in band 1 and
 * shines, 0.2 falls in band 2 and stays plain. The outer 4 percent at each end are left free.
 */
const aletasNoComando: Padrao3 = (h) => (h.y > 0.04 && h.y < 0.96 && Math.floor(13 * h.y) % 2 === 1 ? ALETA : 0);
/**
 * Polishes just the part whose normal lies within about 22 degrees of the y axis.
 */
const topoPolido: Padrao3 = (_h, _p, n) => (n[1] > 0.93 ? POLIDO : 0);

/** Wide covers with a hump over each camshaft: black plastic, unless they are painted. */
export function tampasV6({ add, L, tampa, cores }: ObraV): void {
  // The stock black is a hex colour too, so it is ruled out by name; otherwise such covers would
  // count as painted and lose their plastic look.
  const pintada = cores.tampa.startsWith("#") && cores.tampa !== CORES_PECA.preto;
  const mat = pintada ? cores.tampa : "plastico";
  const linhaNoMeio: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[0]) < 1.6 && Math.abs(h.l[2]) < L - 5 ? -1 : 0);
  const pat = tampa === "enrugada" ? padEnrugada : linhaNoMeio;
  // Undefined for the other styles, and then the humps carry no pattern.
  const lombada = tampa === "aletada" ? aletasNoComando : tampa === "competicao" ? topoPolido : undefined;
  for (const s of BANCADAS_V) {
    const dz = desvioV(s);
    const m: MarcasSolido = { cat: "tampa", grupo: "tampa" + s };
    add(caixaNaBancada(s, [32.4, 0, dz], [2.4, 9, L - 1.6], mat, { ...m, pat }));
    for (const n of [-4.7, 4.7]) {
      const em = (z: number) => naBancada(s, 34.3, n, z + dz);
      add(tubo3(em(-L + 4.4), em(L - 4.4), 2.7, mat, lombada ? { ...m, pat: lombada } : m));
    }
  }
  const z = 0.45 * L;
  const bocal: MarcasSolido = { cat: "tampa", pat: padDentes(12, 1) };
  const cor = tampa === "competicao" ? "vermelho" : "preto";
  // The filler starts at 36.4, just inside the hump, whose crown is at 34.3 + 2.7 = 37, so no gap
  // shows under it.
  add(cil3(naBancada(1, 36.4, -4.7, z), naBancada(1, 38.2, -4.7, z), 2.2, cor, bocal));
}
