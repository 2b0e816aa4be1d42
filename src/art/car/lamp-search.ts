import { OPACO, type Pixels, type RodaPx } from "../measure/pixels";
import { lumi } from "../../platform/canvas/canvas";

/** What a lamp looks like on the art: a clear lens, an amber one, a red one, or at least some glass. */
const TONS = {
  claro: (r, g, b) => Math.min(r, g, b) >= 185,
  quente: (r, _g, b) => r >= 170 && b <= 120 && r - b >= 80,
  vermelho: (r, g, b) => r >= 85 && r >= 2 * g && r >= 1.6 * b && r - g >= 45,
  lente: (r, g, b) => lumi(r, g, b) >= 45,
} satisfies Record<string, (r: number, g: number, b: number) => boolean>;

type Tom = keyof typeof TONS;

/** Connected pixels of a lamp: how many, their first and last column, and their mean row. */
export interface LampadaDaArte {
  tom: Tom;
  n: number;
  x0: number;
  x1: number;
  y: number;
}

/** Columns x0 to x1 − 1, rows y0 to y1 − 1. */
interface Caixa {
  x0: number;
  x1: number;
  y0: number;
  y1: number;
}

/** Smaller groups are screws and glints. */
const MENOR_GRUPO = 4;

/** The largest group of one tone beside the paint; the first one found wins a tie. */
function maiorGrupo(arte: Pixels, pintada: Pixels["data"], { x0, x1, y0, y1 }: Caixa, tom: Tom): LampadaDaArte | null {
  const { w, data } = arte;
  const ehDoTom = TONS[tom];
  const vistos = new Uint8Array(w * Math.max(0, y1));
  /** Pixels of the group whose neighbours are still to be looked at. */
  const pilha: number[] = [];
  const entra = (x: number, y: number): void => {
    if (x < x0 || x >= x1 || y < y0 || y >= y1) return;
    const p = y * w + x;
    if (vistos[p]) return;
    vistos[p] = 1;
    const i = 4 * p;
    if (data[i + 3] >= OPACO && pintada[i + 3] < OPACO && ehDoTom(data[i], data[i + 1], data[i + 2])) pilha.push(p);
  };
  let maior: LampadaDaArte | null = null;
  for (let y = y0; y < y1; y++) {
    for (let x = x0; x < x1; x++) {
      entra(x, y);
      if (!pilha.length) continue;
      const grupo = { tom, n: 0, x0: x, x1: x, y: 0 };
      for (let p = pilha.pop(); p !== undefined; p = pilha.pop()) {
        const px = p % w;
        const py = (p - px) / w;
        grupo.n++;
        grupo.y += py;
        grupo.x0 = Math.min(grupo.x0, px);
        grupo.x1 = Math.max(grupo.x1, px);
        entra(px + 1, py);
        entra(px - 1, py);
        entra(px, py + 1);
        entra(px, py - 1);
      }
      if (grupo.n >= MENOR_GRUPO && grupo.n > (maior?.n ?? 0)) maior = { ...grupo, y: grupo.y / grupo.n };
    }
  }
  return maior;
}

function procura(arte: Pixels, pintada: Pixels["data"], caixa: Caixa, tons: readonly Tom[]): LampadaDaArte | null {
  for (const tom of tons) {
    const grupo = maiorGrupo(arte, pintada, caixa, tom);
    if (grupo) return grupo;
  }
  return null;
}

/** Lamps sit under the top of the body. */
const topo = (arte: Pixels): number => Math.round(0.15 * arte.h);

/** The headlamp, in the front corner over the wheel. `pintada`: RGBA bytes, opaque where the car's paint is. */
export const farolDaArte = (arte: Pixels, pintada: Pixels["data"], frente: RodaPx): LampadaDaArte | null =>
  procura(
    arte,
    pintada,
    { x0: Math.round(0.78 * arte.w), x1: arte.w, y0: topo(arte), y1: Math.round(frente.cy - 0.3 * frente.r) },
    ["claro", "quente", "lente"],
  );

/** The tail lamp, in the rear corner. */
export const lanternaDaArte = (arte: Pixels, pintada: Pixels["data"], tras: RodaPx): LampadaDaArte | null =>
  procura(arte, pintada, { x0: 0, x1: Math.round(0.22 * arte.w), y0: topo(arte), y1: Math.round(tras.cy) }, [
    "vermelho",
    "quente",
    "claro",
    "lente",
  ]);
