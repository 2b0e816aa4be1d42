/*
 * Builds the valve cover of a head with one camshaft or none, placing everything by its height
 * above topo. tampaClassica picks one of five shapes from the engine's data and the player's
 * choice, then adds what the shapes share: bolts, filler cap, breather and plate. The finish is a
 * function from a point of the surface to a tone or material: acabamento and nervuras work on x
 * and z, and padTopo wraps them for the top face.
 */
import {
  caixa3,
  cil3,
  curva3,
  esf3,
  faixa3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  type Ponto3,
  padEnrugada,
  padRelevo,
  tamanho3,
  type TomPadrao,
  tubo3,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import {
  ALETA_CROMO,
  aoLongo,
  CROMO_LISO,
  corO,
  parafusosTampa,
  respiroCorrida,
  TAMPA,
  tampaOleo,
} from "./cover-fittings";
import { tampaCumeeira } from "./ridged-cover";

/** Ribs of the stock cover at a point of its top. */
function nervuras({ F, L, tw }: ObraLinha): (x: number, z: number) => number {
  // The first flag that matches wins, so aletas hides whatever F.tampa says. Each limit on x and z
  // leaves a plain margin around the ribs.
  if (F.tampaLisa) return () => 0;
  if (F.aletas) return (x, z) => (Math.abs(x) < tw - 1.4 && Math.abs(z) < L - 3.5 ? (faixa3(x, 1.25) ? -1 : 1) : 0);
  if (F.tampa === "fam2") return (x, z) => (Math.abs(x) < tw - 2.2 && Math.abs(z) < L - 5 && faixa3(x, 1.4) ? -1 : 0);
  if (F.tampa === "ohc") return (x, z) => (Math.abs(x) < tw - 1.8 && Math.abs(z) < L - 4 && faixa3(z, 2.6) ? 1 : 0);
  // Grooves only around the middle: with L = 30 they end 10.5 from the centre.
  return (x, z) => (Math.abs(x) < tw - 2 && Math.abs(z) < 0.35 * L && faixa3(z, 1.5) ? -1 : 0);
}

/** The top of a flat cover, as the player chose it; `x` and `z` from the middle of the engine. */
function acabamento(o: ObraLinha): (x: number, z: number) => TomPadrao {
  const { tampa, tw } = o;
  if (tampa === "aletada") return (x) => (faixa3(x, 1.8) ? ALETA_CROMO : 0);
  if (tampa === "competicao") return (x) => (Math.abs(x) > tw - 2.2 ? CROMO_LISO : 0);
  // The stock finish ends here. The wrinkled one is handled by the callers before they use this
  // function.
  return nervuras(o);
}

function padTopo(o: ObraLinha): Padrao3 {
  const { F, arr, tampa } = o;
  const liso = acabamento(o);
  // The wrinkle covers all faces, the other finishes only the top one, where h.l is measured from
  // the middle of the box.
  const topo: Padrao3 = tampa === "enrugada" ? padEnrugada : (h) => (h.face === 1 ? liso(h.l[0], h.l[2]) : 0);
  if (!F.relevo || !arr) return topo;
  const letras = arr.transv
    ? padRelevo(F.relevo, -1.8, -2.5, 1.05, [0, -1], [1, 0])
    : padRelevo(F.relevo, 1.6, -1.5, 1.05);
  // Letters lie over the finish. With ?? a tone of 0 from letras still counts; only null or
  // undefined lets the finish through.
  return (h, p, n, q) => letras(h, p, n, q) ?? topo(h, p, n, q);
}

/** Covers of heads with one camshaft, or with none. */
export function tampaClassica(o: ObraLinha): void {
  const { F, add, L, tw, topo, tampa, dohc } = o;
  const original = tampa === "original";
  // Separate and low covers exist only as stock. With any other choice the engine falls through to
  // the shapes below.
  const pequenas = !!F.tampinhas && original;
  const baixa = !!F.tampaBaixa && original;
  if (pequenas) tampinhas(o);
  else if (baixa) tampaBaixa(o);
  else if (F.tampaOhc) tampaCumeeira(o);
  else if (F.tampaRedonda) tampaRedonda(o);
  else tampaComum(o);

  parafusosTampa(o, tw + 0.6, topo + 0.5, aoLongo(o, 4, 4), 0.75);
  if (dohc) add(caixa3([0, topo + 6.6, 0], [3.2, 0.5, L - 5], "preto", TAMPA));
  // tampaCumeeira has already added its own filler cap, breather and plate; going on would add
  // them twice.
  if (F.tampaOhc) return;

  if (pequenas) tampaOleo(o, { pe: [tw - 3.4, topo + 4.6, o.zc(o.ncil - 1)], r: 2.1, alt: 1.7, cor: "preto" });
  else if (baixa) tampaOleo(o, { pe: [-3 * o.ladoA, topo + 4, 0.62 * L], r: 2.3, alt: 1.5, cor: "dourado" });
  else if (F.tampaRedonda) {
    tampaOleo(o, { pe: [0, topo + 6.4, L - 0.5 - tw], r: 2.6, alt: 1.6, cor: corO(o, "dourado") });
  } else {
    // With dohc the cap moves out to clear the black strip, which is 3.2 to each side: 7 - 2.6
    // leaves its inner edge at 4.4.
    const pe = [dohc ? 7 : 3.5, topo + 6, 0.45 * L] as const;
    tampaOleo(o, { pe, r: 2.6, alt: 1.6, cor: corO(o, "dourado") });
  }
  if (tampa === "competicao") respiroCorrida(o, [-4, topo + 6, -0.6 * L], [-9, topo + 9, -0.75 * L]);
  if (tampa === "competicao" || tampa === "enrugada") {
    add(caixa3([0, topo + 6.6, -0.15 * L], [dohc ? 2 : 4.5, 0.4, 5], "cromo", { ...TAMPA, grupo: "plaqueta" }));
  }
}

function tampaComum(o: ObraLinha): void {
  const { add, F, L, tw, topo, tampa, cores } = o;
  const m: MarcasSolido = { ...TAMPA, grupo: "tampa" };
  add(caixa3([0, topo + 3.2, 0], [tw, 3.2, L - 2], cores.tampa, { ...m, pat: padTopo(o) }));
  // Rounded rails along both edges. They reach topo + 6.7, so they stand 0.3 above the flat top at
  // topo + 6.4.
  for (const x of [-tw + 1, tw - 1]) {
    add(tubo3([x, topo + 5.4, -L + 3], [x, topo + 5.4, L - 3], 1.3, cores.tampa, m));
  }
  // What follows belongs to the stock cover only, and its parts may be combined.
  if (tampa !== "original") return;
  if (F.porcasTampa) porcas(o);
  if (F.placaNome) {
    add(caixa3([0, topo + 6.6, -0.12 * L], [3.6, 0.25, 0.26 * L], "aluminio", { ...TAMPA, pat: letreiro }));
  }
  if (F.respiroTubo) respiroDeTubo(o);
}

const GOMOS = padDentes(6, 1);

function porcas({ add, L, topo }: ObraLinha): void {
  const y = topo + 6.4;
  for (const z of [-0.66, -0.08, 0.74].map((k) => k * L)) {
    add(
      cil3([0, y - 0.2, z], [0, y + 0.4, z], 1.9, "cromo", TAMPA),
      cil3([0, y + 0.4, z], [0, y + 1.7, z], 1.1, "ferro", { ...TAMPA, pat: GOMOS }),
    );
  }
}

/** A row of letters too small to be read. */
const letreiro: Padrao3 = (h, p) => {
  // The test on p.t also lets the compiler accept p.h, the half sizes used for the margins below.
  if (h.face !== 1 || p.t !== "box") return 0;
  const [x, , z] = h.l;
  if (Math.abs(x) > p.h[0] - 0.7 || Math.abs(z) > p.h[2] - 0.8) return 0;
  return Math.abs(x) < 1.5 && faixa3(z, 1.1) ? -4 : -1;
};

/** The crankcase breathes through a thick pipe that ends beside the block. */
function respiroDeTubo({ add, L, hw, topo, ladoA }: ObraLinha): void {
  // The pipe hangs on the side opposite ladoA. Its centre ends 3.6 outside hw, which with a radius
  // of 1.6 leaves a gap of 2.
  const [s, z] = [-ladoA, -0.38 * L];
  const caminho: Ponto3[] = [
    [0, topo + 6, z],
    [0.5 * s, topo + 9.4, z],
    [s * (hw - 1), topo + 8.2, z],
    [s * (hw + 3.4), topo - 1, z],
    [s * (hw + 3.6), -14, z],
  ];
  add(
    cil3([0, topo + 6.2, z], [0, topo + 7.4, z], 2.6, "aluminioF", TAMPA),
    curva3(caminho, 1.6, "preto", { ...TAMPA, grupo: "respiroTubo" }, 3),
  );
}

/** A cover for each cylinder. */
function tampinhas({ add, L, tw, topo, ncil, zc, cores }: ObraLinha): void {
  // Half of one cylinder's share of the length, less 0.9 at each end. With L = 30 and four
  // cylinders: 52 / 4 / 2 - 0.9 = 5.6.
  const hz = (2 * L - 8) / ncil / 2 - 0.9;
  const m: MarcasSolido = { ...TAMPA, grupo: "tampinha" };
  for (let i = 0; i < ncil; i++) {
    const z = zc(i);
    add(
      caixa3([0, topo + 2.4, z], [tw - 0.3, 2.4, hz], cores.tampa, m),
      tubo3([0, topo + 4.3, z - hz + 1.6], [0, topo + 4.3, z + hz - 1.6], 1.5, cores.tampa, m),
      esf3([0, topo + 5.9, z], 0.8, "cromo", TAMPA),
    );
  }
}

function tampaBaixa({ add, L, tw, topo, cores, ladoA }: ObraLinha): void {
  const borda: Padrao3 = (h) => (h.face === 1 && (Math.abs(h.l[0]) > tw - 1 || Math.abs(h.l[2]) > L - 2.8) ? -1 : 0);
  // The plate is short enough to leave room for the filler cap ahead of it: with L = 30 it ends at
  // z = 12.8, and the cap begins at 16.3.
  const [hx, hz] = [0.42 * tw, 0.46 * L];
  const bordaPlaca: Padrao3 = (h) =>
    h.face === 1 && (Math.abs(h.l[0]) > hx - 0.6 || Math.abs(h.l[2]) > hz - 0.6) ? 1 : 0;
  add(
    caixa3([0, topo + 2.1, 0], [tw, 2.1, L - 1.6], cores.tampa, { ...TAMPA, grupo: "tampa", pat: borda }),
    caixa3([-2.6 * ladoA, topo + 4.35, -1], [hx, 0.2, hz], "plastico", { ...TAMPA, grupo: "placa", pat: bordaPlaca }),
  );
}

/** A finned cover with rounded ends. */
function tampaRedonda(o: ObraLinha): void {
  const { add, L, tw, topo, tampa, cores } = o;
  // The round ends have radius tw, so the straight part stops that much earlier and the whole
  // still reaches L - 2. With L = 30 and tw = 10, hz is 18.
  const hz = L - 2 - tw;
  const liso = acabamento(o);
  const ponta: Padrao3 = (h) => {
    if (!h.cap) return 0;
    const r = tamanho3(h.rad);
    if (tampa === "competicao") return r > tw - 2.2 ? CROMO_LISO : 0;
    // Passing the cap's own x carries lengthwise fins on from the box into the round end; z = 0
    // keeps the point inside the limits that nervuras sets along the engine. A wrinkled cover has
    // plain ends.
    return r < tw - 1.4 && tampa !== "enrugada" ? liso(h.rad[0], 0) : 0;
  };
  add(caixa3([0, topo + 3.2, 0], [tw, 3.2, hz], cores.tampa, { ...TAMPA, grupo: "tampa", pat: padTopo(o) }));
  for (const z of [-hz, hz]) {
    add(cil3([0, topo, z], [0, topo + 6.4, z], tw, cores.tampa, { ...TAMPA, grupo: "tampaPonta", pat: ponta }));
  }
  if (tampa === "original" || tampa === "aletada") {
    const [hx, h2] = [2.3, 0.36 * L];
    const borda: Padrao3 = (h) =>
      h.face === 1 && (Math.abs(h.l[0]) > hx - 0.6 || Math.abs(h.l[2]) > h2 - 0.6) ? 1 : 0;
    add(caixa3([0, topo + 6.6, -2], [hx, 0.22, h2], "preto", { ...TAMPA, grupo: "placaTampa", pat: borda }));
  }
}
