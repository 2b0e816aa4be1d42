/*
 * Checks wheel sheets from their sizes and frame counts down to single pixels, along with the
 * tinting, tyre, arch, dent and icon code around them. Art is prepared once beforehand, because
 * rodaSprite gives null while a picture loads and the tests use its result at once. Frames are cut
 * out of a sheet and compared as raw RGBA bytes. The sheet cache is emptied after each test, so
 * none is served a sheet painted by an earlier one.
 */
import { afterEach, beforeAll, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { arteDe } from "../art-records";
import { CACHE_PREV } from "../previews";
import { corpoCarro } from "../car/body-sprite";
import { defaultBuild, wheelSet } from "../../catalogue";
import { canvasDe, type Tela } from "../../platform";
import { img, ready } from "../../shell";
import { arcosDe } from "./arches";
import { cabeDescer } from "./body-underside";
import { aroSerie, CACHE_TINGIDA, rodaTingida } from "./rim-colour";
import { RODAS_DESENHO, RODAS_IMG, SIMETRIA, temBeadlock } from "./rim-designs";
import { pixelEm } from "./metal-light";
import { pixelPneu } from "./tyre-painter";
import { amassadoParaLama } from "./wheel-damage";
import { iconeRoda } from "./wheel-icon";
import { type FolhaDeRoda, quadroRoda, RODAS_CV, type RodaPedida, rodaSprite } from "./wheel-sprite";

beforeAll(preparaArteNoNode);
afterEach(() => RODAS_CV.limpa());

/**
 * With esc 1 and no colour, an "aco" rim on "rua" tyres takes the factory picture path; another
 * tyre, a colour or a clearly different esc leaves it.
 */
const DE_FABRICA: RodaPedida = { pos: "r", r: 17.25, esc: 1, aro: 14, diam: 600 };

const bytes = (c: Tela, x = 0, w = c.width): Uint8ClampedArray =>
  c.getContext("2d")!.getImageData(x, 0, w, c.height).data;

const quadro = ({ c, D }: FolhaDeRoda, f: number): Uint8ClampedArray => bytes(c, f * D, D);

/** Sum of the differences between two pictures of a wheel, inside its rim. */
function diferenca(a: Uint8ClampedArray, b: Uint8ClampedArray, { D, Ri }: FolhaDeRoda): number {
  let soma = 0;
  for (let i = 0; i < D * D; i++) {
    const r = Math.hypot((i % D) + 0.5 - D / 2, Math.floor(i / D) + 0.5 - D / 2);
    // Ri is in scene units, two art pixels each; the 2 taken off keeps the rim's edge and the tyre
    // out of the sum.
    if (r < Ri * 2 - 2) soma += Math.abs(a[i * 4] - b[i * 4]);
  }
  return soma;
}

test("which rims there are, and which take a beadlock ring", () => {
  expect(Object.keys(SIMETRIA).length).toBe(88);
  expect(RODAS_IMG.length).toBe(63);
  expect(Object.keys(RODAS_DESENHO).filter(temBeadlock).sort().join(" ")).toBe(
    "bronze5 colmeia disco drag5p duplo5 duplo7 estrela5 estrela6 fino16 frontal furos5p furos8 malha petala8 pizza prato raio12",
  );
  // Every plain object inherits "constructor", so a careless lookup by name would find something
  // there.
  expect(["aco", "constructor", "beadlock", "trama"].some(temBeadlock)).toBe(false);
});

test("sizes and frames of a sheet follow the wheel", () => {
  // Radius 13 is 26 art pixels; times 1.12 and rounded to halves that is 29, so D is 2 * 29 + 2 =
  // 60. The rim is 29 * (15 * 25.4 / 660) * 1.04 = 17.4, or 8.7 scene units.
  const folha = rodaSprite("fernao", { pos: "r", r: 13, esc: 1.12, aro: 15, diam: 660 }, "estrela5", "slick")!;
  expect(folha).toMatchObject({ D: 60, Rt: 14.5, N: 32, per: 2 * Math.PI, garra: 0 });
  expect(folha.Ri).toBeCloseTo(8.7, 1);

  // Eight frames over one symmetric sector are only for the factory wheel without a hubcap; a
  // colour or another tyre brings back the whole turn. An esc of 1.015 still counts as stock,
  // being within 0.02. "gota7" takes no ring and ignores bead, while "trama", which takes none
  // either, has 64 frames by its own design.
  const casos: [modelo: string, aro: string, pneu: string, mais: Partial<RodaPedida>, N: number, sim: number][] = [
    ["fernao", "aco", "rua", {}, 32, 1],
    ["fernao", "aco", "rua", { esc: 1.015 }, 32, 1],
    ["brisa", "aco", "rua", {}, 8, 5],
    ["brisa_picape", "aco", "rua", {}, 8, 4],
    ["brisa", "aco", "rua", { cor: "azul" }, 32, 1],
    ["brisa", "aco", "slick", {}, 32, 1],
    ["brisa", "trama", "rua", { bead: true }, 64, 1],
    ["brisa", "gota7", "rua", { bead: true }, 32, 1],
    ["brisa", "estrela5", "rua", { bead: true }, 64, 1],
  ];
  for (const [modelo, aro, pneu, mais, N, sim] of casos) {
    const f = rodaSprite(modelo, { ...DE_FABRICA, ...mais }, aro, pneu)!;
    expect([f.N, f.per, f.c.width], `${modelo} ${aro} ${pneu}`).toEqual([N, (2 * Math.PI) / sim, f.D * N]);
  }
});

test("a still picture paints one frame only, and it is that frame", () => {
  const toda = rodaSprite("fernao", DE_FABRICA, "tala7", "rua")!;
  const uma = rodaSprite("fernao", DE_FABRICA, "tala7", "rua", 35)!;
  // Frame 35 wraps to 35 % 32 = 3. It keeps its place on the sheet, so the canvas is four frames
  // wide and the three before it stay transparent.
  expect(uma.c.width).toBe(4 * uma.D);
  expect(quadro(uma, 3)).toEqual(quadro(toda, 3));
  expect(quadro(uma, 2).some(Boolean)).toBe(false);
});

test("what the frames of a turning wheel share is what each would have alone", () => {
  const casos: [aro: string, pneu: string, bead: boolean][] = [
    ["tala7", "tratorado", false],
    ["estrela5", "slick", true],
    ["aco", "drag_radial", false],
  ];
  for (const [aro, pneu, bead] of casos) {
    const roda = { ...DE_FABRICA, esc: 1.12, diam: 660, bead };
    const toda = rodaSprite("fernao", roda, aro, pneu)!;
    // In a full sheet frame 13 repaints only the pixels said to turn and inherits the rest from
    // frame 0; asked for alone, it paints them all. A radius wrongly reported as still would show
    // up here. The frame is part of the cache key, so the two sheets are separate.
    expect(quadro(toda, 13), aro).toEqual(quadro(rodaSprite("fernao", roda, aro, pneu, 13)!, 13));
  }
});

test("any angle finds its frame", () => {
  const folha = { per: (2 * Math.PI) / 5, N: 8 } as FolhaDeRoda;
  const passo = folha.per / 8;
  // Half steps stay clear of the frame borders, where rounding could go either way. For example,
  // -8.5 steps leave -0.5 after the remainder, which wraps to 7.5 and so to frame 7.
  expect([0.5, 8.5, 80.5, -0.5, -8.5].map((n) => quadroRoda(folha, n * passo))).toEqual([0, 0, 0, 7, 7]);
});

test("a factory rim on other tyres turns as fast as they do", () => {
  const folha = rodaSprite("tropeira", { ...DE_FABRICA, r: 24.2 }, "aco", "tratorado")!;
  expect(folha.garra).toBe(3);
  // Five equal openings: after a fifth of a turn, 6.4 frames, the rim looks as it did.
  const de = (f: number): number => diferenca(quadro(folha, 0), quadro(folha, f), folha);
  // Frame 6 stands at 67.5°, just short of the 72° between openings, while frame 3 at 33.75° is
  // nearly halfway and should differ far more.
  expect(de(32 / 5 - 0.4)).toBeLessThan(de(3) * 0.75);
  expect(de(1)).toBeLessThan(de(3));
});

test("a picture that will never come leaves a steel wheel, not a car without wheels", () => {
  const semArte = rodaSprite("sumiu", DE_FABRICA, "aco", "rua")!;
  expect(semArte.N).toBe(32);
  expect(bytes(semArte.c).some(Boolean)).toBe(true);
  // Null means that there is no hubcap; false would mean that it is still loading and would hold
  // the whole wheel back.
  expect([aroSerie("sumiu"), aroSerie("constructor")]).toEqual([null, null]);
});

test("the wheel colour covers rims with a mask and no others; the cache of tinted rims has a bound", () => {
  expect(rodaTingida("disco", "#c8201a")).toBe(img(RODAS_DESENHO.disco.arte!));
  const [r, , b] = bytes(rodaTingida("petala8", "#c8201a") as Tela).subarray((64 * 128 + 90) * 4);
  expect(r).toBeGreaterThan(2 * b);
  CACHE_TINGIDA.clear();
  // Counting from 16 keeps the blue part at two hex digits, "10" to "39". A size of 1 after 42
  // different colours also pins when the older entries are dropped, so changing the bound can fail
  // this.
  for (let i = 0; i < 42; i++) rodaTingida("petala8", `#0000${(16 + i).toString(16)}`);
  expect(CACHE_TINGIDA.size).toBe(1);
});

test("treads: slicks are plain, mud tyres are open between their lugs", () => {
  const beira = (tipo: string): Set<string> =>
    new Set(
      Array.from({ length: 400 }, (_, i) => i / 63).map((a) => {
        // Samples the tread half a pixel inside the outer radius, over slightly more than a full
        // turn; null is a gap between lugs.
        const cor = pixelPneu(tipo, pixelEm(34 * Math.cos(a), 34 * Math.sin(a)), 34.5, 20, 0, null);
        return cor ? String(cor[0]) : "aberto";
      }),
    );
  expect([...beira("slick")]).toEqual(["15"]);
  expect([...beira("rua")].sort()).toEqual(["15", "9"]);
  expect([...beira("tratorado")].sort()).toEqual(["13", "aberto"]);
});

test("arches grow with the tyres, and paint that covers a tyre is never cut", () => {
  const opacos = (c: Tela): number => bytes(c).filter((v, i) => i % 4 === 3 && v > 9).length;
  const fernao = corpoCarro("fernao", defaultBuild("fernao"))!;
  const meta = arteDe("fernao")!;
  const pequeno = arcosDe(fernao, meta, [17.25, 17.25]);
  // The same object must come back: such small differences in radius share one cache entry, and
  // leaving out the last argument equals [0, 0].
  expect(arcosDe(fernao, meta, [17.26, 17.27], [0, 0])).toBe(pequeno);
  expect(opacos(arcosDe(fernao, meta, [22, 17.25]).corpo)).toBeLessThan(opacos(pequeno.corpo) - 300);
  expect(opacos(arcosDe(fernao, meta, [17.25, 17.25], [3, 3]).caixa)).toBeGreaterThan(0);

  const corisco = corpoCarro("corisco", defaultBuild("corisco"))!;
  const depois = bytes(arcosDe(corisco, arteDe("corisco")!, [40, 30]).corpo);
  // Without a paint mask the optional call gives undefined, not false, so the test can't pass for
  // lack of data.
  expect(corisco._pint?.some((pintado, i) => pintado && depois[i * 4 + 3] === 0)).toBe(false);
});

test("a body comes down with its tyres only until it touches the road", () => {
  const [c, g] = canvasDe(200, 60);
  g.fillRect(20, 10, 160, 40);
  // The body's lowest edge lies 5 units over the ground line.
  const cabe = (desceR: number, desceF: number, hR = 0): number => cabeDescer(c, hR, 0, desceR, desceF, 20, 60, 30);
  // The result is the share of the asked drop that fits: 4 fits within the 5 units, but of 10 only
  // half does.
  expect([cabe(0, 0), cabe(4, 4), cabe(10, 10)]).toEqual([1, 1, 0.5]);
  expect(cabe(4, 4, -5)).toBe(0);
});

test("a dented fender stays on the body", () => {
  const [c, g] = canvasDe(80, 60);
  g.fillRect(0, 0, 38, 60);
  const p = bytes(amassadoParaLama(c, 40, 50, 25));
  const pintados = Array.from({ length: 80 * 60 }, (_, i) => i).filter((i) => p[i * 4 + 3]);
  // The lower bound keeps a dent that paints nothing from passing; column 37 is the last one that
  // the body fills.
  expect(pintados.length).toBeGreaterThan(100);
  expect(Math.max(...pintados.map((i) => i % 80))).toBe(37);
});

test("icons show a rim on a tyre; an unknown rim shows the polished star", () => {
  expect(iconeRoda("trama", "rua")).toMatch(/^data:image\/png/);
  expect(CACHE_PREV["ic|trama|rua"]).toBe(iconeRoda("trama", "rua"));
  expect(iconeRoda("constructor", "rua")).toBe(iconeRoda("estrela5", "rua"));
  expect(iconeRoda("estrela5", "slick", true)).not.toBe(iconeRoda("estrela5", "slick"));
});

test("every car has the pictures of the wheels that it leaves the factory with", () => {
  for (const id of ["fernao", "fusca", "tropeira", "corisco", "flecha"]) {
    for (const roda of wheelSet(id, defaultBuild(id))) {
      expect(rodaSprite(id, roda, roda.rim, roda.tire, 0), id).not.toBeNull();
      // A rim picture that failed would give the painted steel design rather than null, so the
      // check above can't notice it.
      if (roda.rim !== "aco") expect(ready(img(RODAS_DESENHO[roda.rim].img!)), roda.rim).toBe(true);
    }
  }
});
