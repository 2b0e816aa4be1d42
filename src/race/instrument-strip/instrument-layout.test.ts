/*
 * Runs the real fitting and placing code on made-up windows and checks the finished rectangles.
 * `layout` builds a request, passes it through `encaixa` and `posiciona`, and `defeito` turns the
 * result into a short complaint or "". One sweep crosses the window widths with the mixtures of
 * instruments; the other tests pin exact places and the order in which pieces are given up.
 */
import { describe, expect, test } from "vitest";
import { dialsDoQuadro, type AreaPainel, type RetPainel, type FaixaPainel } from "../../instruments";
import type { Relogios } from "./fitted-gauges";
import { encaixa } from "./instrument-fitting";
import { posiciona } from "./instrument-places";
import type { PedidoPainel } from "./instrument-sizes";

/**
 * Shared by the windows and by `defeito`: a piece whose top is above this line counts as a defect.
 */
const TOPO = 257;
const SEM_RELOGIOS: Relogios = { turbo: false, oleo: false, comb: false, lambda: false, hall: false, giro: null };

/** A window as wide as the scene gets, without touch controls. */
const noComputador = (VW: number, e = 2): FaixaPainel => ({
  L: Math.max(6, VW / 2 - 240),
  Rr: Math.min(VW - 6, VW / 2 + 240),
  ate: VW,
  emPe: false,
  e,
  sab: 0,
  toque: false,
  topo: TOPO,
  base: 357,
});

/** A tablet or a phone held sideways, with pedals and lever of the middle or the large size. */
const comToque =
  (grandes: boolean) =>
  (VW: number): FaixaPainel => {
    const alto = VW < 600 ? 768 : 360;
    const e = alto / 360;
    // The control size follows the tighter of height and width, within limits. At VW 700 with the
    // middle size, `alto` is 360 and `e` 1, so it is min(55.8, 61.6) = 55.8; the strip then runs
    // from about 161.8 to 624.2.
    const u = grandes
      ? Math.min(160, Math.max(58, Math.min(0.19 * alto, 0.108 * VW * e)))
      : Math.min(130, Math.max(50, Math.min(0.155 * alto, 0.088 * VW * e)));
    const esquerda = 4 + Math.max(44, 0.86 * u) + Math.max(44, 0.8 * u) + Math.max(44, 0.96 * u) + 0.1 * u;
    const direita = 4 + Math.max(56, 1.18 * u);
    return {
      L: esquerda / e + 6,
      Rr: VW - direita / e - 6,
      ate: VW - direita / e - 6,
      emPe: false,
      e,
      sab: 0,
      toque: true,
      topo: TOPO,
      base: 358,
    };
  };

const layout = (faixa: FaixaPainel, muda: Partial<PedidoPainel> = {}, rel: Partial<Relogios> = {}): AreaPainel => {
  // `muda` is spread last and replaces whole fields, so partial gauges go through `rel`, which is
  // merged over the empty set.
  const p: PedidoPainel = {
    estilo: "padrao",
    asp: 2.5,
    mod: false,
    tres: false,
    nitro: false,
    diesel: false,
    rel: { ...SEM_RELOGIOS, ...rel },
    faixa,
    ...muda,
  };
  return posiciona(encaixa(p), p);
};

const SIM_NAO = [false, true];

/** Every mixture of extra pieces that a car can carry. */
const combinacoes = SIM_NAO.flatMap((turbo) =>
  SIM_NAO.flatMap((oleo) =>
    SIM_NAO.flatMap((comb) =>
      SIM_NAO.flatMap((nitro) =>
        [null, "c8"].flatMap((giro) =>
          (["nada", "lambda", "hall"] as const).flatMap((sonda) =>
            (["nada", "mod", "tres"] as const).map((caixa) => ({
              rel: { turbo, oleo, comb, giro, lambda: sonda === "lambda", hall: sonda === "hall" },
              muda: { nitro, mod: caixa === "mod", tres: caixa === "tres" },
            })),
          ),
        ),
      ),
    ),
  ),
);

/** Faces of the gauges, pods, screens: whatever must not lie under another piece. */
function pecas(A: AreaPainel): [nome: string, r: RetPainel][] {
  const cela = (c: { x: number; y: number; tam: number } | null): RetPainel | null =>
    c && { x: c.x, y: c.y, w: c.tam, h: c.tam };
  // A 3-step box in front covers the cluster on purpose and is left out. With a module screen the
  // cluster is left out too, since both share one block. `giro` must stay ahead of `modulo` and
  // `quadro`: `defeito` looks for it only as the first of a pair.
  const todas: Record<string, RetPainel | null> = {
    oleo: cela(A.rel.oleo),
    comb: cela(A.rel.comb),
    mano: cela(A.mano),
    hall: cela(A.hall),
    giro: cela(A.giro),
    nitro: A.nitro,
    pod: A.pod,
    tres: A.tres?.frente ? null : A.tres,
    asaD: A.sw?.d ?? null,
    modulo: A.mod,
    quadro: A.mod ? null : A,
  };
  return Object.entries(todas).filter((p): p is [string, RetPainel] => p[1] !== null);
}

/**
 * Strict comparisons: pieces that merely share an edge, such as 0 to 10 and 10 to 20, do not cover
 * each other.
 */
const cobre = (a: RetPainel, b: RetPainel): boolean =>
  a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;

/** What is wrong with a layout; "" when nothing is. */
function defeito(A: AreaPainel): string {
  const { faixa, giro } = A;
  // One unit of tolerance absorbs the rounding of the row's left edge.
  if (A.x0 < faixa.L - 1 || A.x0 + A.total > faixa.Rr + 1) return "sob os dedos";
  const ps = pecas(A);
  const alto = ps.find(([, p]) => p.y < TOPO || p.y + p.h > faixa.base);
  if (alto) return `${alto[0]} sobre o carro ou fora da tela`;
  for (const [i, [n1, p1]] of ps.entries()) {
    for (const [n2, p2] of ps.slice(i + 1)) {
      // The big tachometer may overlap its neighbour here; the finer limits on that follow below.
      const encostado = n1 === "giro" && (n2 === "quadro" || n2 === "modulo");
      if (!encostado && cobre(p1, p2)) return `${n1} sobre ${n2}`;
    }
  }
  if (!giro) return "";
  // Sizing lets the face reach floor(0.05 * h) into the module screen, 4 units at height 92; the
  // limit here is 5.52.
  if (A.mod && giro.x + giro.tam > A.mod.x + 0.06 * A.h) return "conta-giros sobre o módulo";
  if (A.mod) return "";
  const tampado = dialsDoQuadro(A.estilo).some(([x, y, r]) => {
    // Dial positions are shares of the cluster: x of its width, y and radius of its height. The
    // distance runs between centres, and a tenth of the dial's radius may be covered.
    const d = Math.hypot(A.x + x * A.w - giro.x - giro.r - 4, A.y + y * A.h - giro.y - giro.r - 4);
    return d < giro.r + 0.9 * r * A.h;
  });
  return tampado ? "conta-giros sobre um mostrador" : "";
}

const JANELAS = { "sem toque": noComputador, toque: comToque(false), "toque grande": comToque(true) };

describe("instrument strip", () => {
  test.each(Object.entries(JANELAS))("every mixture of instruments fits every window: %s", (_, faixa) => {
    // A set keeps each kind of defect once, so a failure lists the different complaints instead of
    // thousands of repeats.
    const ruins = new Set<string>();
    for (let VW = 480; VW <= 980; VW += 10) {
      for (const { muda, rel } of combinacoes) {
        // A wide cluster, and one narrower than a module screen.
        const quadro = VW % 20 ? { estilo: "besouro", asp: 1.81 } : {};
        const d = defeito(layout(faixa(VW), { ...muda, ...quadro }, rel));
        if (d) ruins.add(d);
      }
    }
    expect([...ruins]).toEqual([]);
  });

  test("the cluster alone stands in the middle with its shift pod", () => {
    const A = layout(noComputador(980, 1));
    // Height 100 is clamped to 92, so the cluster is 92 * 2.5 = 230 wide. With a gap of 4 and a
    // pod of 46 the row is 280, centred on 490: it starts at 350 and the pod at 350 + 230 + 4 =
    // 584.
    expect([A.x, A.y, A.w, A.h]).toEqual([350, 265, 230, 92]);
    expect(A.pod).toEqual({ x: 584, y: 324, w: 46, h: 33, soLambda: false });
  });

  test("what gives way, in which order", () => {
    const cheio = { turbo: true, oleo: true, comb: true, lambda: true, giro: "c8" };
    const fora = (largura: number, muda: Partial<PedidoPainel> = {}) =>
      layout({ ...comToque(false)(700), L: 0, Rr: largura }, muda, cheio).fora;
    // Only named steps are listed. Standing the lambda pod up or shrinking the tachometer leaves
    // no entry, so two widths can share a list.
    expect([900, 560, 470, 330, 240].map((l) => fora(l))).toEqual([
      [],
      ["sw"],
      ["sw", "compacta"],
      ["sw", "compacta"],
      ["sw", "compacta", "col", "lam"],
    ]);
  });

  test("a lone oil gauge is never stacked, a lambda pod beside the cluster alone never dropped", () => {
    // Stacking needs two gauges, and the lambda pod may go only when another instrument gives the
    // shift light; neither holds here.
    const estreita = { ...comToque(false)(480), L: 0, Rr: 200 };
    expect(layout(estreita, {}, { oleo: true }).fora).toEqual(["sw"]);
    expect(layout(estreita, {}, { lambda: true }).pod).not.toBeNull();
  });

  test("a 3-step box without room beside the cluster stands before it", () => {
    const A = layout({ ...comToque(false)(480), L: 0, Rr: 150 }, { tres: true });
    expect(A.tres).toMatchObject({ frente: true, x: A.x + A.w - A.tres!.w - Math.round(0.06 * A.h) });
  });
});
