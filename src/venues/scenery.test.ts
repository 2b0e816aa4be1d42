/*
 * Checks the scenery builder against a real canvas implementation. Venues are built through the
 * public functions, then their pixels, cache keys and timing are compared. The caches and the
 * screen width are module state shared by all tests, so each test starts with them reset. Layer
 * painting runs through a wrapper that counts random draws and reports mismatches into a shared
 * list, which the venue test empties after its builds.
 */
import { createCanvas } from "@napi-rs/canvas";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { type Tela, usaFabricaDeTela } from "../platform";
import { poeVW, hCen, modP, rngCen, misCor, rgbaCor, CEN_JANELAS, paletaCen, CEN } from "../shell";
import { adiantaCenario, cenarioDaTela, cenarioPronto, montaCenario, MONTADOS } from "./scenery";
import type { CenarioMontado, PassoCamada } from "./scenery-records";
import { CENARIOS } from "./venue-table";

/** Tiles whose second run took other random numbers than the first: what crosses their edge is cut off. */
const desencontros = vi.hoisted(() => [] as string[]);
vi.mock(import("./layers"), async (original) => {
  const camadas = await original();
  // Each step gets its own `daPrimeira`, so the count survives from the first run of its tile to
  // the second without mixing with other steps. Haze steps have no painter and pass unchanged.
  const confere = (passo: PassoCamada): PassoCamada => {
    if ("nevoa" in passo) return passo;
    let daPrimeira = 0;
    return {
      ...passo,
      pinta(g, r, luzes, dx) {
        let n = 0;
        const contado = (): number => {
          n++;
          return r();
        };
        passo.pinta(g, contado, luzes, dx);
        // Only the first run receives the light list, so a non-null `luzes` tells the runs apart.
        if (luzes) daPrimeira = n;
        // One that remembers its first run throws no dice in the second.
        else if (n && n !== daPrimeira) desencontros.push(`semente ${passo.seed}: ${daPrimeira} e ${n}`);
      },
    };
  };
  return { ...camadas, camadaCen: (P, h, passos) => camadas.camadaCen(P, h, passos.map(confere)) };
});

const telaDoNode = (w: number, h: number): Tela => createCanvas(w, h) as unknown as Tela;

beforeAll(() => usaFabricaDeTela(telaDoNode));
beforeEach(() => {
  // This also disables the builder's remembered last scenery, which counts only while the table
  // still holds that same object.
  MONTADOS.clear();
  CEN.spr.clear();
  poeVW(640);
});
// Runs after a failed test too, so a swapped canvas factory, the extra venue or a fake clock can't
// leak into the next one.
afterEach(() => {
  delete CENARIOS["teste"];
  usaFabricaDeTela(telaDoNode);
  vi.useRealTimers();
});

const pontos = (c: Tela): Uint8ClampedArray => c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data;

/**
 * The order is fixed by the scenery itself, so two builds can be compared canvas by canvas by
 * index.
 */
const telasDe = (C: CenarioMontado): Tela[] => [
  C.ceu,
  ...C.camadas.flatMap((L) => L.quadros ?? [L.c]),
  C.chao.c,
  C.chao.borracha,
  ...(C.chao.trechos ?? []).map((t) => t.c),
  ...(C.frente ? [C.frente.banda.c, ...C.frente.objs.map((o) => o.s)] : []),
];

test("numbers and colours that the whole scenery is drawn from", () => {
  expect(hCen(0)).toBeCloseTo(0.6492, 4);
  expect(hCen(3.7)).toBe(hCen(3));
  expect([rngCen(0)(), rngCen(1)()]).toEqual([rngCen(0x9e3779b9)(), expect.closeTo(0.627074, 6)]);
  expect([modP(-1, 480), modP(481, 480)]).toEqual([479, 1]);
  // Alpha 2 is clamped to 1.
  expect([misCor("#000000", "#ffffff", 0.5), rgbaCor("#ff0000", 2)]).toEqual(["#808080", "rgba(255,0,0,1.000)"]);
  const noite = paletaCen("noite", false);
  expect([noite.c("#5a7a8a"), noite.sodM]).toEqual(["#172342", [151, 118, 109]]);
  // Rain takes the stars, not the street lamps.
  expect(paletaCen("anoitecer", true)).toMatchObject({ ehNoite: true, luz: 0.85, estrelas: 0, astro: null });
});

/** How much two columns of a picture differ. */
function diferenca(p: Uint8ClampedArray, w: number, a: number, b: number): number {
  let soma = 0;
  for (let y = 0; y < p.length / 4 / w; y++)
    for (let canal = 0; canal < 4; canal++) soma += Math.abs(p[(y * w + a) * 4 + canal] - p[(y * w + b) * 4 + canal]);
  return soma;
}

/** Lit windows are painted as they are: no other colour of a day comes out exactly like them. */
const JANELAS = new Set(CEN_JANELAS.map((cor) => Number.parseInt(cor.slice(1), 16)));

function janelasAcesas(c: Tela): number {
  const p = pontos(c);
  let n = 0;
  // Fully transparent pixels are skipped; the rest are packed as 0xRRGGBB to match the set.
  for (let i = 0; i < p.length; i += 4) if (p[i + 3] && JANELAS.has((p[i] << 16) | (p[i + 1] << 8) | p[i + 2])) n++;
  return n;
}

test.each(Object.keys(CENARIOS))("%s: complete in every light, the same twice, without a seam", (id) => {
  // A painter that fails leaves the pieces behind it out; the foreground is the last of them.
  expect(montaCenario({ id, periodo: "noite", chuva: true }).frente).toBeDefined();
  const cfg = { id, periodo: "dia", chuva: false };
  const C = montaCenario(cfg);
  expect(C.frente).toBeDefined();
  // `splice(0)` empties the list while reading it, so one venue's mismatches aren't reported again
  // for the next.
  expect(desencontros.splice(0)).toEqual([]);

  // By day nothing is lit but beacons.
  expect(C.camadas.flatMap((L) => L.luzes).filter((luz) => luz.tipo === "glow")).toEqual([]);
  expect(C.camadas.map((L) => janelasAcesas(L.c)).filter(Boolean)).toEqual([]);

  const primeira = telasDe(C).map((c) => Buffer.from(pontos(c)));
  // Without this the second build could reuse sprites of the first, and equal pixels would prove
  // nothing about repainting.
  CEN.spr.clear();
  telasDe(montaCenario(cfg)).forEach((c, i) => {
    expect(primeira[i].equals(Buffer.from(pontos(c))), "tela " + i).toBe(true);
  });

  // Landmarks stand once and never repeat, so only tiling pieces are tested for a seam.
  const ladrilhos = [
    ...C.camadas.flatMap((L) => (L.marco ? [] : (L.quadros ?? [L.c]))),
    C.chao.c,
    ...(C.chao.trechos ?? []).map((t) => t.c),
  ];
  for (const c of ladrilhos) {
    const p = pontos(c);
    // The step from the last column back to the first is judged against the sharpest step inside
    // the tile.
    const vizinhas = Array.from({ length: c.width - 1 }, (_, x) => diferenca(p, c.width, x, x + 1));
    // A slab joint and a dash may begin together at the edge, and nowhere else.
    expect(diferenca(p, c.width, c.width - 1, 0)).toBeLessThanOrEqual(1.25 * Math.max(...vizinhas));
  }
});

test("three sceneries are kept, and a new width only repaints the sky", () => {
  const pista = { id: "pista", chuva: false };
  const dia = cenarioPronto({ ...pista, periodo: "dia" });
  cenarioPronto({ ...pista, periodo: "anoitecer" });
  cenarioPronto({ ...pista, periodo: "noite" });
  expect(cenarioPronto({ ...pista, periodo: "dia" })).toBe(dia);
  cenarioPronto({ id: "avenida", periodo: "noite", chuva: false });
  // Asking for the day again moved it behind the night, so the fourth scenery pushes out the dusk
  // one.
  expect([...MONTADOS.keys()]).toEqual(["pista|noite|0|640", "pista|dia|0|640", "avenida|noite|0|640"]);

  poeVW(720);
  const largo = cenarioPronto({ ...pista, periodo: "dia" });
  // The 640 px day entry is replaced, not kept beside the new one; the other two keep their old
  // width until asked for.
  expect([...MONTADOS.keys()]).toEqual(["pista|noite|0|640", "avenida|noite|0|640", "pista|dia|0|720"]);
  expect([largo.ceu.width, largo.chao, largo.camadas]).toEqual([720, dia.chao, dia.camadas]);
});

test("the screen gets a new scenery over several frames, a picture gets it whole", () => {
  vi.useFakeTimers({ toFake: ["performance"] });
  CENARIOS["teste"] = {
    nome: "Teste",
    // Each piece costs 40 ms on the fake clock, 160 ms for all four.
    *monta() {
      for (let i = 0; i < 4; i++) yield void vi.advanceTimersByTime(40);
    },
  };
  const cfg = { id: "teste", periodo: "dia", chuva: false };
  const inicio = performance.now();
  // The first call only starts the work, so no piece has run and `ms` is absent.
  expect(cenarioDaTela(cfg).ms).toBeUndefined();
  expect(performance.now() - inicio).toBeLessThan(130);
  // One piece takes 40 ms, beyond the 12 ms share of a frame, so building stops there.
  expect(adiantaCenario(cfg)).toBe(false);
  // Takes up the same unfinished work: three more pieces bring the total to 160 ms.
  const C = cenarioPronto(cfg);
  expect(C.ms).toBeGreaterThanOrEqual(160);
  expect(cenarioDaTela(cfg)).toBe(C);
  expect(adiantaCenario(cfg)).toBe(true);
});

test("a scenery that ran out of canvas memory is built again", () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  const cfg = { id: "avenida", periodo: "dia", chuva: false };
  // Canvases with these marks make the build count as incomplete, which stamps `falhouEm`.
  usaFabricaDeTela((w, h) => Object.assign(telaDoNode(w, h), { __vazio: {}, __vazioEm: Date.now() }));
  const branca = cenarioPronto(cfg);
  usaFabricaDeTela(telaDoNode);
  expect(cenarioPronto(cfg)).toBe(branca);
  // The wait must exceed 2000 ms; at exactly 2000 the blank scenery would still be served.
  vi.advanceTimersByTime(2001);
  const nova = cenarioPronto(cfg);
  expect(nova).not.toBe(branca);
  // A complete scenery has no `falhouEm`, so age alone never rebuilds it.
  vi.advanceTimersByTime(60_000);
  expect(cenarioPronto(cfg)).toBe(nova);
});
