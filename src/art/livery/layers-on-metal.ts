import type { ArteDoCarro } from "../../catalogue";
import { liberaCanvas } from "../../platform";
import { lugarNaLata, metalDaArte, ocupa, semFrisos } from "./smooth-metal";
import {
  type CamadaCarimbo,
  type CamadaPlot,
  ehInteira,
  type GeometriaPlot,
  geoDaArte,
  type NumeroDoCarro,
} from "./wrap-layers";
import { carimboPlot } from "./wrap-stamps";
import { PLOT_LIM } from "./wrap-tables";

/** Sizes that a layer is tried in. */
const TAMANHOS = [1, 0.75, 0.5];
/** A shape's corners may hang over an edge: this much of its width and height lies on metal. */
const MIOLO_DA_FORMA = 0.8;

const temFundo = (L: CamadaCarimbo): boolean => L.t !== "texto" && !(L.t === "numero" && L.f === "livre");

/** A layer on the metal nearest to its place, smaller where there is little of it; null where there is none. */
function poeNaLata(
  L: CamadaCarimbo,
  { m, liso }: NonNullable<ReturnType<typeof metalDaArte>>,
  G: GeometriaPlot,
  num: NumeroDoCarro,
): CamadaCarimbo | null {
  const serve = temFundo(L) ? liso : semFrisos(liso, m);
  for (const k of TAMANHOS) {
    const s = Math.max(PLOT_LIM.s[0], Math.round(L.s * k));
    const { c, ox, oy } = carimboPlot({ ...L, s }, G, num)!;
    const miolo = L.t === "forma" ? MIOLO_DA_FORMA : 1;
    const [w, h] = [Math.round(c.width * miolo), Math.round(c.height * miolo)];
    const x = G.xm + L.x + c.width / 2 - ox;
    const y = Math.round(G.yE) - L.y + c.height / 2 - oy;
    liberaCanvas(c);
    const onde = lugarNaLata(serve, G.W, G.H, w, h, x, y);
    if (!onde) continue;
    ocupa(liso, G.W, w, h, onde);
    return { ...L, s, x: L.x + onde[0] - x, y: L.y - onde[1] + y };
  }
  return null;
}

/**
 * Layers made for any car, as this one takes them: what shows in one piece lies on painted metal and never over
 * another such layer, the number first; what finds no place is left out. Without the car's art they stay as they are.
 */
export function naLataDoCarro(camadas: CamadaPlot[], meta: ArteDoCarro, num: NumeroDoCarro): CamadaPlot[] {
  const metal = metalDaArte(meta);
  if (!metal) return camadas;
  const G = geoDaArte(meta);
  const postas = new Map<CamadaPlot, CamadaPlot | null>();
  for (const numeros of [true, false]) {
    for (const L of camadas) {
      if (ehInteira(L) && (L.t === "numero") === numeros) postas.set(L, poeNaLata(L, metal, G, num));
    }
  }
  return camadas.map((L) => (postas.has(L) ? postas.get(L)! : L)).filter((L) => L !== null);
}
