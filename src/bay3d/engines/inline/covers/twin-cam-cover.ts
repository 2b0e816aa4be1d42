/*
 * Builds the cover of a head with two camshafts: a box, two humps, a dark strip between them,
 * bolts and cap. The player's choice selects the pattern of the humps, and flags of the engine add
 * plastic covers, ribs or a coil plate on top. The covers and ribs belong to the stock finish
 * alone, while the coil plate goes with any finish.
 */
import {
  caixa3,
  curva3,
  esf3,
  faixa3,
  type MarcasSolido,
  type Padrao3,
  padEnrugada,
  type Ponto3,
  type Solido,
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

const ondas: Readonly<Record<ObraLinha["tampa"], Padrao3 | undefined>> = {
  original: undefined,
  enrugada: padEnrugada,
  // Fifteen bands between 0.04 and 0.96, the odd ones polished, so both ends stay plain. At h.y =
  // 0.5 the value is 7.5, band 7, which is chrome.
  aletada: (h) => (h.y > 0.04 && h.y < 0.96 && Math.floor(((h.y - 0.04) / 0.92) * 15) % 2 ? ALETA_CROMO : 0),
  // Polishes only the crest, where the surface leans less than about 22 degrees from level.
  competicao: (_h, _p, n) => (n[1] > 0.93 ? CROMO_LISO : 0),
};

const ondaNervurada: Padrao3 = (h, _p, n) =>
  h.y > 0.16 && h.y < 0.84 && n[1] > 0.35 ? (Math.floor(h.y * 34) % 2 ? -2 : 1) : 0;

/** Twin-cam cover: a low box with a rounded hump over each camshaft. */
export function tampaDupla(o: ObraLinha): void {
  const { add, b, F, L, tw, topo, tampa, cores } = o;
  const m: MarcasSolido = { ...TAMPA, grupo: "tampa" };
  // Only the wrinkle reaches the box; fins and polish stay on the humps.
  const pat = tampa === "enrugada" ? padEnrugada : undefined;
  add(caixa3([0, topo + 1.8, 0], [tw, 1.8, L - 2], cores.tampa, pat ? { ...m, pat } : m));
  // The ribbed pattern replaces only the stock entry, which is undefined and would leave the humps
  // plain.
  const onda = tampa === "original" && F.ondasNervuradas ? ondaNervurada : ondas[tampa];
  for (const s of [-1, 1]) {
    // The axis lies in the top of the box, so half of each hump shows and its crest is at topo +
    // 7.5. The inner edges, at 6.7 - 3.9 = 2.8, meet the dark strip.
    const em = (z: number): Ponto3 => [6.7 * s, topo + 3.6, z];
    add(tubo3(em(-L + 5.6), em(L - 5.6), 3.9, cores.tampa, onda ? { ...m, pat: onda } : m));
  }
  add(caixa3([0, topo + 3.9, 0], [2.8, 0.3, L - 4.2], "preto", TAMPA));
  parafusosTampa(o, tw + 0.5, topo + 0.5, aoLongo(o, 5, 4), 0.7);
  tampaOleo(o, { pe: [6.7, topo + 7, 0.42 * L], r: 2.3, alt: 1.5, cor: corO(o) });
  if (tampa === "competicao") respiroCorrida(o, [-6.7, topo + 7.2, -0.55 * L], [-11, topo + 10, -0.72 * L]);
  // A spark amplifier is wired to the coils: what covers them stays off.
  const amplificador = !!b.ampIgn && b.ampIgn !== "nao";
  if (tampa === "original") {
    if (F.capa && !amplificador) capaPlastica(o);
    if (F.capaDz) capaDiesel(o);
    if (F.tres) nervurasTres(o);
  }
  if (F.placaBobinas && !amplificador) {
    add(caixa3([0, topo + 9.4, 0], [3.4, 0.4, L - 5], "aluminio", TAMPA));
    for (const x of [-2.4, 2.4]) {
      for (const z of [-L + 7, L - 7]) add(esf3([x, topo + 9.8, z], 0.5, "cromo", TAMPA));
    }
  }
}

/** The sides on which an engine cover stands. */
const saiaDaCapa = ({ L, tw, topo }: ObraLinha, m: MarcasSolido): Solido =>
  caixa3([0, topo + 6, 0.6], [tw - 0.6, 2.6, L - 4.6], "preto", m);

/** The plastic cover that hides everything. */
function capaPlastica(o: ObraLinha): void {
  const { add, L, tw, topo } = o;
  const m: MarcasSolido = { ...TAMPA, grupo: "capa" };
  const pat: Padrao3 = (h) => {
    if (h.face !== 1) return 0;
    const [x, z] = [Math.abs(h.l[0]), h.l[2]];
    // The rim is tested first, and a plain band separates it from the grooves: with tw = 12 it is
    // light beyond 10.4 and grooved inside 8.8.
    if (x > tw - 1.6 || Math.abs(z) > L - 5.2) return 1;
    return x < tw - 3.2 && faixa3(z, 2.4) ? -1 : 0;
  };
  // The lid starts at topo + 8.5, just below the top of the skirt at 8.6, so no gap shows between
  // them.
  add(
    saiaDaCapa(o, m),
    caixa3([0, topo + 9.8, 1], [tw + 0.8, 1.3, L - 3.5], "plastico", { ...m, pat }),
    caixa3([0, topo + 11.3, -0.15 * L], [0.45 * tw, 0.35, 0.32 * L], "preto", m),
  );
}

function capaDiesel(o: ObraLinha): void {
  const { add, L, tw, topo } = o;
  const m: MarcasSolido = { ...TAMPA, grupo: "capaDz" };
  const pat: Padrao3 = (h) => {
    if (h.face !== 1) return 0;
    const [x, z] = [Math.abs(h.l[0]), h.l[2]];
    if (x > tw - 0.8 || Math.abs(z) > L - 4.7) return 1;
    // Both tests lead to -1: the conditional applies to the whole "or", giving a dark middle strip
    // crossed by grooves.
    return x < 2.4 || faixa3(z, 1.7) ? -1 : 0;
  };
  add(saiaDaCapa(o, m), caixa3([0, topo + 9.5, 0.6], [tw + 0.5, 1.1, L - 3.4], "plastico", { ...m, pat }));
}

/** Ribs between three cylinders, and the box that their coils are wired to. */
function nervurasTres(o: ObraLinha): void {
  const { add, L, tw, topo, ncil, ladoE } = o;
  const m: MarcasSolido = { ...TAMPA, grupo: "tres" };
  // One rib more than there are cylinders, so three cylinders get four.
  for (const z of aoLongo(o, ncil + 1, 4)) add(caixa3([0, topo + 4.5, z], [tw - 1.2, 0.35, 0.45], "plastico", m));
  const x = -ladoE * (tw - 3.2);
  // The cable starts inside the box, so its open end is hidden, and then drops over the edge of
  // the cover on the side away from ladoE.
  const cabo: Ponto3[] = [
    [x, topo + 7, -L + 5],
    [-ladoE * tw, topo + 8, -L + 4.6],
    [-ladoE * (tw + 2), topo + 5.2, -L + 4],
    [-ladoE * tw, topo - 3, -L + 4],
  ];
  add(caixa3([x, topo + 6.6, -L + 6], [2.6, 1.3, 3.2], "plastico", m), curva3(cabo, 0.7, "preto", m, 2));
}
