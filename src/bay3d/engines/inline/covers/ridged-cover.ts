import {
  type Caixa3,
  caixa3,
  cil3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  padEnrugada,
  type Ponto3,
  segue3,
  vA,
  vM,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { corO, CROMO_LISO, respiroCorrida, TAMPA, tampaOleo } from "./cover-fittings";

/** Half width of the camshaft housing, its top above the head, and the two ends of the slopes beside it. */
const CRISTA = { x: 2.7, alto: 7.2, cima: 6, baixo: 1 };

/** One of the two slopes: where it runs down to, the way out of it, its length, and points of it. */
export interface Rampa3 {
  u: Ponto3;
  n: Ponto3;
  comp: number;
  /** At the share `f` of the way down, `h` above the surface. */
  em(f: number, h: number, z: number): Ponto3;
}

export function rampaOhc({ tw, topo }: ObraLinha, s: -1 | 1): Rampa3 {
  const [ao, queda] = [tw + 0.3 - CRISTA.x, CRISTA.cima - CRISTA.baixo];
  const comp = Math.hypot(ao, queda);
  const u: Ponto3 = [(s * ao) / comp, -queda / comp, 0];
  const n: Ponto3 = [(s * queda) / comp, ao / comp, 0];
  const borda: Ponto3 = [s * CRISTA.x, topo + CRISTA.cima, 0];
  return { u, n, comp, em: (f, h, z) => vA(segue3(borda, u, f * comp), vA(vM(n, h), [0, 0, z])) };
}

/** Height of the cover's surface at `x`. */
export function alturaOhc({ tw, topo }: ObraLinha, x: number): number {
  const d = Math.abs(x) - CRISTA.x;
  if (d <= 0) return topo + CRISTA.alto;
  const f = Math.min(1, d / (tw + 0.3 - CRISTA.x));
  return topo + CRISTA.cima - f * (CRISTA.cima - CRISTA.baixo);
}

/** The coils stand in a row on the cover's plug side. */
export const bobinasNaTampa = ({ F, b, dz, dohc }: ObraLinha): boolean =>
  !!F.bobinasTampa && !dz && !dohc && b.ign === "bobinas";

const SEIS = padDentes(6, 1);

/** Camshaft housing down the middle of the head, with a sloped cover on each side of it. */
export function tampaCumeeira(o: ObraLinha): void {
  const { add, L, topo, tampa, cabMat } = o;
  const m: MarcasSolido = { cat: "cabecote", grupo: "cumeeira" };
  const pat: Padrao3 = (h) => {
    if (h.face !== 1) return 0;
    const x = Math.abs(h.l[0]);
    if (Math.abs(h.l[2]) > L - 3.4 || x > CRISTA.x - 0.55) return 1;
    return x > 0.55 && x < 1.25 ? -1 : 0;
  };
  const crista = topo + CRISTA.alto;
  add(caixa3([0, topo + 3.6, -0.2], [CRISTA.x, 3.6, L - 1], cabMat, { ...m, pat }));
  for (const z of [-L + 4.6, -0.33 * L, 0.33 * L, L - 5]) {
    add(cil3([0, crista, z], [0, crista + 0.4, z], 0.65, "aluminio", { ...m, grupo: "parafusoCumeeira", pat: SEIS }));
  }
  for (const s of [-1, 1] as const) lado(o, s);
  if (tampa === "competicao") {
    respiroCorrida(o, [0, crista, -0.6 * L], [-6 * o.ladoE, crista + 2.6, -0.78 * L]);
  }
  if (tampa === "competicao" || tampa === "enrugada") {
    add(caixa3([0, crista + 0.25, 0.02 * L], [2, 0.25, 4.2], "cromo", { ...TAMPA, grupo: "plaqueta" }));
  }
}

const topoClaro: Padrao3 = (h) => (h.face === 1 ? 1 : 0);

function lado(o: ObraLinha, s: -1 | 1): void {
  const { add, L, topo, tampa, cores, cabMat, ladoE, ladoA } = o;
  const r = rampaOhc(o, s);
  const ax: Caixa3["ax"] = [r.u, r.n, [0, 0, 1]];
  const [hx, hz] = [r.comp / 2, L - 2.4];
  const pat: Padrao3 = (h, p, n, q) => {
    if (h.face !== 1) return 0;
    const [x, z] = [hx - Math.abs(h.l[0]), hz - Math.abs(h.l[2])];
    if (x < 0.75 || z < 1) return tampa === "competicao" ? CROMO_LISO : 1;
    if (tampa === "enrugada") return padEnrugada(h, p, n, q);
    return x < 1.35 || z < 1.7 ? -1 : 0;
  };
  const aletada = tampa === "aletada";
  add(
    caixa3([4.6 * s, topo + 1.5, 0], [1.9, 1.5, L - 1.4], cabMat, { cat: "cabecote", grupo: "cumeeiraBase" }),
    caixa3(r.em(0.5, -1.25, 0), [hx, 1.25, hz], cores.tampa, { ...TAMPA, grupo: "tampa", pat, ax }),
    [0.3, 0.5, 0.7].map((f) =>
      caixa3(r.em(f, 0.2, 0), [0.34, 0.2, L - 5.6], aletada ? "cromo" : cores.tampa, {
        ...TAMPA,
        grupo: "nervura",
        ax,
        ...(!aletada && { pat: topoClaro }),
      }),
    ),
  );

  const comBobinas = bobinasNaTampa(o) && s === ladoE;
  if (!comBobinas) {
    const k = s === ladoA ? -1 : 1;
    for (const [f, z] of [
      [0.36, -0.38 * L * k],
      [0.72, 0.5 * L * k],
    ]) {
      const m: MarcasSolido = { ...TAMPA, grupo: "parafusoTampa" };
      add(
        cil3(r.em(f, 0, z), r.em(f, 0.35, z), 1.25, "cromo", m),
        cil3(r.em(f, 0.35, z), r.em(f, 1, z), 0.75, "ferro", { ...m, pat: SEIS }),
      );
    }
  }
  if (s !== ladoE) return;
  const [f, z] = comBobinas ? [0.45, -0.76 * L] : [0.62, 0.03 * L];
  add(cil3(r.em(f, -0.2, z), r.em(f, 0.5, z), 2.75, cores.tampa, { ...TAMPA, grupo: "bocalOleo" }));
  tampaOleo(o, { pe: r.em(f, 0.5, z), n: r.n, r: 2.3, alt: 1, cor: corO(o) });
}
