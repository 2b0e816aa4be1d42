/*
 * Runs the fire, spark and smoke effects on small canvases and judges them by the pixels they
 * paint and the state they keep. Particles are kept by owner, so a fresh `{}` as `dono` starts
 * with none, while using one again carries its flames or sparks into the next call. Time comes in
 * through `agora`, so a loop that steps it plays an animation without waiting.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild } from "../../catalogue";
import type { Build } from "../../core";
import { canvasDe, type Contexto, type Tela, OPC } from "../../platform";
import { carSim, defaultTune, type Sim } from "../../sim";
import { pontaEscape } from "../exhaust/outlets";
import { chamaRuido } from "../../shell";
import type { BocaEscape } from "../hooks";
import { fumacaDaMontagem, fumacaDiesel, nivelFumacaDiesel } from "./diesel-smoke";
import { CHAMA_PALETAS, paletaDoCombustivel } from "./flame-colours";
import { CH_CHAO, type FormaDaChama, chamaQ } from "./flame-forms";
import type { ChamaPedida } from "./flame-shape";
import { CHAMA_SPR, CHAMA_SPR_MAX, sprChama } from "./flame-sprite";
import { estadoChama, type TipoDeChama, tremorChama } from "./flame-state";
import { chamasEscape } from "./flames";
import { CHAMA_ULT } from "./outlet-flame";
import { estadoFaisca, FAISCA_MAX, faiscasCarro, faiscasRaspando, faiscasResto, soltaFaiscas } from "./sparks";
import { jatoWastegate } from "./wastegate-jet";

beforeAll(preparaArteNoNode);
afterEach(() => {
  // The options are shared by the whole module, so the 0 that one test sets would leave effects
  // reduced in those after it.
  OPC.fumaca = 1;
  vi.restoreAllMocks();
});

const TRASEIRA: BocaEscape = { x: 0, y: 40, ang: Math.PI, r: 3 };

const tela = (w = 300, h = 200): [Tela, Contexto] => canvasDe(w, h);
/**
 * Looks at the alpha byte, the last of every four, so even the faintest paint counts, whatever its
 * colour.
 */
const pintados = (g: Contexto, x: number, y: number, w: number, h: number): number =>
  g.getImageData(x, y, w, h).data.filter((v, i) => i % 4 === 3 && v).length;

/**
 * The tune is asked for the merged build, so both it and the sim see the parts swapped in.
 */
const carro = (pecas: Partial<Build> = {}, id = "fernao"): Sim => {
  const b = { ...defaultBuild(id), ...pecas };
  return carSim(id, b, defaultTune(id, b));
};

/** Draws a kind of flame for a while and counts the flames that are born. */
function nascem(tipo: TipoDeChama, segundos: number, cada = 1 / 60): number {
  const dono = {};
  const [, g] = tela();
  let n = 0;
  for (let i = 0; i * cada < segundos; i++) {
    chamasEscape(g, 100, 50, TRASEIRA, { dono, tipo, agora: 1 + i * cada });
    // `id` is a flame's age, 0 in the draw that bears it. The time must advance between draws, or
    // a flame would be counted twice.
    n += estadoChama(dono).ps.filter((p) => p.id === 0).length;
  }
  return n;
}

const pedida = (forma: FormaDaChama, o: Partial<ChamaPedida> = {}): ChamaPedida => ({
  forma,
  fase: 2,
  variante: 0,
  Lq: 96,
  w2: 6,
  ang: 16,
  gord: 0,
  marcas: 0,
  teto: 0,
  ...o,
});

describe("painted flames", () => {
  it("come from the same noise on every device, in few lengths", () => {
    expect(chamaRuido(1, 2)).toBeCloseTo(0.883086, 6);
    expect(chamaRuido(7, 3)).toBeCloseTo(0.622061, 6);
    // 3 is raised to the floor of 8, 10 goes to a multiple of 4, the longer ones to multiples of
    // 8; halves go up, as 140 / 8 = 17.5 gives 144.
    expect([3, 10, 48, 50, 53, 140].map(chamaQ)).toEqual([8, 12, 48, 48, 56, 144]);
  });

  it("have a blue root, a bright body and a red tip, and none of the blue along the ground", () => {
    const azul = (marcas: number): boolean[] => {
      const { c, ox, w, h } = sprChama(pedida("tiro", { marcas, teto: 12 }), CHAMA_PALETAS.gasolina);
      const { data } = c.getContext("2d")!.getImageData(0, 0, w, h);
      const lados = [0, 0];
      for (let i = 0; i < data.length; i += 4) {
        // Counts pixels bluer than red, by distance to the left of the mouth's column `ox`: under
        // 40 is the root, the rest the tip. Angle 16 points left, so the tongue lies on that side.
        if (data[i + 3] && data[i + 2] > data[i]) lados[ox - ((i / 4) % w) < 40 ? 0 : 1]++;
      }
      return lados.map((n) => n > 20);
    };
    expect(azul(0)).toEqual([true, false]);
    expect(azul(CH_CHAO)).toEqual([false, false]);
  });

  it("are painted once, and the oldest go first", () => {
    CHAMA_SPR.clear();
    const primeira = sprChama(pedida("corte"), CHAMA_PALETAS.gasolina);
    expect(sprChama(pedida("corte"), CHAMA_PALETAS.gasolina)).toBe(primeira);
    // The loop must ask for more pictures than the store holds. Here `gord` follows from `fase`,
    // so "corte" gives at most 6 × 32 = 192 different requests; "estalo" repeats only after 480.
    for (let i = 0; i < CHAMA_SPR_MAX; i++) {
      sprChama(pedida("corte", { Lq: 8, fase: i % 6, ang: Math.floor(i / 6) % 32, gord: i % 3 }), CHAMA_PALETAS.azul);
      sprChama(pedida("estalo", { Lq: 8 + (i % 40), fase: i % 3, ang: i % 32 }), CHAMA_PALETAS.azul);
    }
    expect(CHAMA_SPR.size).toBe(CHAMA_SPR_MAX);
    expect(sprChama(pedida("corte"), CHAMA_PALETAS.gasolina)).not.toBe(primeira);
  });

  it("take the colours of their fuel", () => {
    expect(paletaDoCombustivel("metanol").dia).toBe(0.5);
    // "constructor" is a name that plain objects inherit, so a bare table lookup would find a
    // function instead of no palette.
    for (const comb of ["diesel", "constructor"]) expect(paletaDoCombustivel(comb)).toBe(CHAMA_PALETAS.gasolina);
  });
});

describe("flames of a car", () => {
  it("follow what the engine does: one lick a shift, cracks that begin anew after a pause", () => {
    expect(nascem("troca", 1)).toBe(1);
    // Ten draws 0.1 s apart bear ten flames.
    expect(nascem("corte", 1, 0.1)).toBe(10);
    expect(nascem("2step", 1)).toBeGreaterThan(5);
    expect(nascem("limpo", 1)).toBe(0);
  });

  it("shake the body once", () => {
    const dono = {};
    const [, g] = tela();
    vi.spyOn(Math, "random").mockReturnValue(0.5);
    for (let i = 0; i < 60; i++) chamasEscape(g, 100, 50, TRASEIRA, { dono, tipo: "2step", forca: 1.6, agora: i / 60 });
    // Reading the shake uses it up, so the order of the calls matters: the same owner gives 1,
    // then 0.
    expect([tremorChama(dono), tremorChama(dono), tremorChama({}), tremorChama(null)]).toEqual([1, 0, 0, 0]);
  });

  it("never burn below the road", () => {
    for (const boca of [TRASEIRA, { ...TRASEIRA, ang: Math.PI / 2, baixo: true as const, chao: 60 }]) {
      const [, g] = tela();
      for (let i = 0; i < 9; i++) {
        const dono = {};
        // The glow is painted before `recortaNaBoca` clips, so it could reach below the road and
        // has to be off here.
        const o = { dono, tipo: "2step" as const, forca: 1.6, chao: 30, brilho: false, extras: false, faiscas: false };
        chamasEscape(g, 150, 50, boca, { ...o, agora: 1 });
        chamasEscape(g, 150, 50, boca, { ...o, agora: 1.04 });
      }
      // The road is at y = 50 + 30 = 80, which the second mouth's `chao` of 60 art px also says at
      // K = 2. Row 80 itself is left unchecked.
      expect(pintados(g, 0, 50, 300, 30)).toBeGreaterThan(200);
      expect(pintados(g, 0, 81, 300, 60)).toBe(0);
    }
  });

  it("stand still when effects are reduced, without sparks, and pops are left out", () => {
    OPC.fumaca = 0;
    const dono = {};
    const [, g] = tela();
    chamasEscape(g, 150, 50, TRASEIRA, { dono, tipo: "estalo", agora: 1 });
    expect(pintados(g, 0, 0, 300, 200)).toBe(0);
    chamasEscape(g, 150, 50, TRASEIRA, { dono, tipo: "2step", agora: 1 });
    // The still tongue is 56 × 0.978 = 54.8 art px for a mouth of radius 3, which `chamaQ` takes
    // to 56.
    expect(CHAMA_ULT.l).toBe(56);
    expect(pintados(g, 151, 0, 149, 200)).toBeLessThan(10);
    expect([estadoChama(dono).ps.length, estadoFaisca(dono).ps.length]).toEqual([0, 0]);
  });

  it("don't exist on a diesel, whatever its engine does", () => {
    const dono = carro({}, "tropeira");
    const [, g] = tela();
    for (const tipo of ["corte", "troca", "estalo", "2step"] as const) {
      chamasEscape(g, 150, 50, pontaEscape("tropeira", dono.b), { dono, tipo, agora: 1 });
      expect(pintados(g, 0, 0, 300, 200), tipo).toBe(0);
    }
  });

  it("come out of the wastegate only while it spits fire", () => {
    const wg: BocaEscape = { ...TRASEIRA, tipo: "wg" };
    const dono = carro({ turbo: "t58", ecu: "m3" });
    const fogo = (): number => {
      const [, g] = tela();
      chamasEscape(g, 150, 50, wg, { dono, tipo: "2step", agora: 1 });
      return pintados(g, 0, 0, 300, 200);
    };
    expect(fogo()).toBe(0);
    // Both calls use the same time and a new canvas, so these fields alone make the difference.
    Object.assign(dono, { flame: 0.1, wgAbre: 1, em2s: true, f2s: 1 });
    expect(fogo()).toBeGreaterThan(20);
  });
});

describe("sparks", () => {
  it("fly out of a seeded draw, bounce twice and fall behind the car", () => {
    const st = estadoFaisca({});
    soltaFaiscas(st, 0, 0, Math.PI, 1);
    // Every new state has the same seed, and a spark draws direction, speed and life in that
    // order; another order changes these numbers. Life is 0.28 + 0.34 × 0.9476 = 0.6022 s.
    expect(st.ps[0]).toMatchObject({
      vx: expect.closeTo(-214.99, 2),
      vy: expect.closeTo(60.5, 2),
      vida: expect.closeTo(0.6022, 4),
    });
    soltaFaiscas(st, 0, 0, Math.PI, 40);
    expect(st.ps.length).toBe(FAISCA_MAX);

    const [, g] = tela();
    const uma = estadoFaisca({});
    soltaFaiscas(uma, 0, -1, Math.PI / 2, 1, 300, 0);
    // Outlasts the 5 s loop; a drawn life ends by 0.62 s.
    uma.ps[0].vida = 9;
    for (let t = 0; t < 5; t += 0.02) faiscasCarro(g, 0, 0, uma, t, 0, 320);
    // Gravity gives a resting spark speed again at each step, and only touching the road zeroes
    // it. The loop has to end on a step that touches, so its step and length can't be changed
    // freely.
    expect(uma.ps[0]).toMatchObject({ q: 2, vy: 0 });
    expect(uma.ps[0].y).toBeLessThan(0);
  });

  it("of a dragging part come as it drags and die after it", () => {
    const dono = {};
    const [, g] = tela();
    expect(faiscasRaspando(g, dono, 0, 0, 0, { agora: 1 })).toBe(0);
    let t = 1;
    // Full drag owes 22 + 34 = 56 sparks a second, about 0.93 a frame; `acum` carries the fraction
    // over.
    for (; t < 2; t += 1 / 60) faiscasRaspando(g, dono, 0, 0, 1, { agora: t });
    expect(estadoFaisca(dono).ps.length).toBeGreaterThan(15);
    // The gap since the last draw is above the 0.25 s pause, so the sparks are wiped, not aged.
    faiscasResto(g, 0, 0, dono, { agora: t + 0.3 });
    expect(estadoFaisca(dono).ps.length).toBe(0);
  });
});

describe("smoke and gas", () => {
  it("of a diesel thicken with its value, and stay under their ceiling", () => {
    expect([0.079, 0.08, 0.3, 0.6, 0.61].map(nivelFumacaDiesel)).toEqual([0, 1, 2, 2, 3]);
    const [, g] = tela();
    const dono = {};
    const vivos: number[] = [];
    for (let i = 0; i < 600; i++) vivos.push(fumacaDiesel(g, 0, 0, [TRASEIRA], { dono, valor: 0.7, agora: i / 60 }));
    // Shows that the smoke comes near its ceiling, without which the next check would prove
    // little.
    expect(Math.max(...vivos)).toBeGreaterThan(50);
    expect(Math.max(...vivos)).toBeLessThanOrEqual(60);
    expect(fumacaDaMontagem("fernao", defaultBuild("fernao"))).toBe(0);
    expect(fumacaDaMontagem("jaguatirica", defaultBuild("jaguatirica"))).toBeGreaterThan(0);
  });

  it("burst out of a diesel at a gear change under throttle", () => {
    const [, g] = tela();
    // With `valor` 0 and a new owner each time, the three puffs can come only from the gear
    // change.
    const troca = (pedal: number): number =>
      fumacaDiesel(g, 0, 0, [TRASEIRA], { dono: {}, valor: 0, troca: true, pedal, agora: 1 });
    expect([troca(0.3), troca(0.5)]).toEqual([0, 3]);
  });

  it("of an open wastegate hit the road", () => {
    const boca: BocaEscape = { x: 100, y: 80, ang: Math.PI / 2, r: 3, tipo: "wg", baixo: true, chao: 100 };
    const [, g] = tela();
    const dono = {};
    let n = 0;
    for (let i = 0; i < 60; i++) n = jatoWastegate(g, 100, 50, boca, { dono, abre: 1, v: 10, agora: i / 60 });
    expect(n).toBeGreaterThan(5);
    // The road is at y = 50 + 100 / 2 = 100, so the gas may spill up to 6 px past it.
    expect(pintados(g, 0, 106, 300, 90)).toBe(0);
    expect(jatoWastegate(g, 100, 50, { ...boca, tipo: "escape" }, { dono, abre: 1 })).toBe(0);
  });
});
