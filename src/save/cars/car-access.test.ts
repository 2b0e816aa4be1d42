/*
 * Checks that damaged or outdated records of builds and tunes are mended when they are read, and
 * that sound ones stay as they are. Most cases put a spoiled record into `S` and read it through
 * `buildOf` or `tuneOf`, which repair the stored object itself; others call `limpaAcerto` directly
 * on a tune outside the save. The last ones cover the rev limit, which drags other settings along,
 * and the wheels drawn for a build. Both `S` and the toast mock are reset before each case.
 */
import { avisaReparo } from "../repaired-tune";
import { type Build, ganchos, poeS, S, type Save, type Tune, poeMAN } from "../../core";
import { type ArteDoCarro, defaultBuild, instalaCatalogo, mkBuild, wheelSet } from "../../catalogue";
import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { defaultTune, dynoSweep, limpaAcerto, mapaBase } from "../../sim";
import { buildOf, mudaCorte, tuneOf } from "..";

/**
 * The mock's factory reads `toast` as soon as it runs, ahead of ordinary constants, so the
 * function has to be created in `vi.hoisted`.
 */
const { toast } = vi.hoisted(() => ({ toast: vi.fn() }));
vi.mock("../../shell/ui/toasts", () => ({ toast }));

beforeAll(() => {
  instalaCatalogo();
  ganchos.acertoReparado = avisaReparo;
});
beforeEach(() => {
  toast.mockClear();
  // Holds just the records that these cases touch, hence the cast; a case that reads more of the
  // save must add it here.
  poeS({ builds: {}, tunes: {}, estoque: [], cond: {}, quebrado: {}, money: 0 } as unknown as Save);
});

const guarda = (id: string, b: Partial<Build>): Build => {
  S.builds[id] = { ...defaultBuild(id), ...b };
  // Returns the stored object, not a copy, so a case can go on spoiling it and see the repairs
  // made to it.
  return S.builds[id];
};

describe("the build of a car in the garage", () => {
  it("is made once, kept, and not changed by a second reading", () => {
    const b = buildOf("fernao~2");
    expect(S.builds["fernao~2"]).toBe(b);
    // `buildOf` runs its repairs at every reading, so a second pass over a mended build must
    // change nothing.
    const antes = JSON.stringify(b);
    expect(buildOf("fernao~2")).toBe(b);
    expect(JSON.stringify(b)).toBe(antes);
  });

  it("of an older save gets what it lacks and loses what it cannot carry", () => {
    const b = guarda("fernao", {
      susp: "regulavel",
      wgSaida: "aberta",
      caixa: "sumiu",
      engate: "x",
      saida: "paralama",
    });
    // `suspF` has to be missing for the old single `susp` to be spread over both axles. The other
    // gaps are filled at different stages: `ampIgn` and `lata` early, `chassi` from the table of
    // defaults, and `coletorEsc` after the exit has been settled.
    for (const campo of ["suspF", "suspR", "chassi", "ampIgn", "lata", "coletorEsc"]) delete (b as never)[campo];
    Object.assign(b, { carretinha: "c", spoiler: "pequeno", relGiro: "sumiu" });
    expect(buildOf("fernao")).toMatchObject({
      ...{ suspF: "regulavel", suspR: "regulavel", wgSaida: "junto", caixa: "serie", engate: "nao", saida: "lateral" },
      ...{
        chassi: "monobloco",
        ampIgn: "nao",
        lata: "original",
        coletorEsc: "original",
        spoiler: "nao",
        relGiro: "nao",
      },
    });
    expect(b).not.toHaveProperty("susp");
    expect(b).not.toHaveProperty("carretinha");
    // None of the parts replaced here may turn up in stock.
    expect(S.estoque).toEqual([]);
  });

  it("sends a wing to stock only where the model takes none", () => {
    guarda("fernao", { asa: "asa" });
    guarda("soberano", { asa: "asa" });
    expect([buildOf("fernao").asa, buildOf("soberano").asa]).toEqual(["nao", "asa"]);
    expect(S.estoque).toEqual([{ cat: "asa", id: "asa", cond: 100 }]);
  });

  it("keeps a big turbo by counting the bay panel as cut, and puts the Funny Car back into its body", () => {
    const b = guarda("pipo", { turbo: "t67" });
    expect(buildOf("pipo").lata).toBe("cortada");
    // The choice is written into the stored build, not just into the answer. It is made only while
    // `lata` has no value, by trying whether the turbo fits with the original panel.
    expect(b.lata).toBe("cortada");
    guarda("corisco", { carroceria: "original" });
    expect(buildOf("corisco").carroceria).toBe("corisco");
  });
});

describe("the tune of a car in the garage", () => {
  it("gets factory values for what is no number, and the player is told once", () => {
    // The notice waits for a timer. Running the timers after the second reading would bring out a
    // repeated notice as well.
    vi.useFakeTimers();
    const t = tuneOf("fernao");
    const { shift } = t;
    // JSON has no NaN and writes null in its place, so null is what a lost number looks like in a
    // stored save. The NaN in the gears is set after the round trip for the same reason.
    const doDisco = JSON.parse(JSON.stringify({ ...t, shift: null, suspD: null, suspT: null })) as Tune;
    doDisco.gearsComp[2] = Number.NaN;
    doDisco.boostGear = [0, 0.5, null as never, 0.7, 0];
    S.tunes.fernao = doDisco;
    expect(tuneOf("fernao")).toBe(doDisco);
    expect(doDisco).toMatchObject({ shift, suspD: 5, suspT: 5, gearsComp: [3.73, 2.1, 1.39, 1.05, 0.86] });
    tuneOf("fernao");
    vi.runAllTimers();
    vi.useRealTimers();
    // Five values are broken, but the text names four things, because `suspD` and `suspT` are both
    // the suspension. Index 2 is told to the player as third gear.
    expect(toast.mock.calls.filter(([texto]) => texto.includes("valor inválido"))).toEqual([
      [
        "Fernão 1.6: achamos um valor inválido em a shift light, a suspensão, a pressão da 3ª marcha e a relação da 3ª marcha, que voltou ao padrão de fábrica (como o modo de segurança de um módulo de verdade). Confira no Cofre antes de correr.",
        "al",
      ],
    ]);
  });

  it("of somebody else is repaired in silence, nested records included", () => {
    const b = mkBuild("astra");
    const t = {
      ...tuneOf("astra"),
      cx: { marchas: [3, Number.NaN, 1], nada: Number.POSITIVE_INFINITY },
    } as unknown as Tune;
    // `limpaAcerto` mends the tune in place and returns the names of what it changed, or null when
    // there was nothing to do or the car is unknown. The infinite `nada` is removed without being
    // named.
    expect(limpaAcerto("astra", b, t)).toEqual(["as relações do câmbio"]);
    expect(t).toMatchObject({ cx: { marchas: [3, 3, 1] } });
    expect((t as unknown as { cx: object }).cx).not.toHaveProperty("nada");
    expect(limpaAcerto("astra", b, t)).toBeNull();
    expect(limpaAcerto("sumiu", b, t)).toBeNull();
  });

  it("takes the factory's numbers back where an edited file holds words", () => {
    const b = mkBuild("astra");
    const fabrica = defaultTune("astra", b);
    const palavras = {
      final: "x",
      psi: true,
      gears: "y",
      gearsComp: ["3", "2"],
      ignGear: [0, "z", 0, 0, 0],
      lastro: "w",
      injMap: null,
    };
    const t = { ...defaultTune("astra", b), ...palavras } as unknown as Tune;
    // Seven fields are spoiled but six names come back, as one name can stand for several fields.
    // Numbers written as text, such as "3", are refused too.
    expect(limpaAcerto("astra", b, t)).toHaveLength(6);
    expect(t).toEqual(fabrica);
  });

  it("goes back to the factory's where no engine could be set so", () => {
    const b = mkBuild("astra");
    const fabrica = defaultTune("astra", b);
    // Dropping the first point and adding 1e300 keeps the map's length. The shifted points are
    // still plausible and stay; only the last one goes back to the factory's value.
    const absurdos = { limiter: 1e9, shift: -1e12, final: 0, injMap: [...fabrica.injMap.slice(1), 1e300] };
    const t = { ...defaultTune("astra", b), ...absurdos, ignGear: Array(1e5).fill(0) };
    expect(limpaAcerto("astra", b, t)).toHaveLength(5);
    expect(t).toEqual({ ...fabrica, injMap: [...fabrica.injMap.slice(1), fabrica.injMap[13]] });
    // Bounds the size of a sweep over the mended tune, which started with a limiter of 1e9.
    expect(dynoSweep("astra", b, t).length).toBeLessThan(100);
  });

  it("leaves a curve to draw, however low the limiter and short the maps were", () => {
    const b = mkBuild("astra", { alim: "inj", ecu: "m2", bicos: "b24" });
    for (const estrago of [{ limiter: 1200 }, { injMap: [3] }, { ignMap: [1, 2] }, { lamAlvo: [0.9, 0.8] }]) {
      // The damage is cloned because the repair works in place, and the failure message below
      // should show it as it was.
      const t = { ...mapaBase("astra", b, defaultTune("astra", b)), ...structuredClone(estrago) };
      limpaAcerto("astra", b, t);
      const cvs = dynoSweep("astra", b, t).map(({ cv }) => cv);
      expect([cvs.length > 4, cvs.every(Number.isFinite)], JSON.stringify(estrago)).toEqual([true, true]);
    }
  });

  it("carries maps of fewer points on along their last slope", () => {
    const t = tuneOf("marola");
    const inteiro = t.injMap.length;
    // All three maps lose their last two points, and each must come back to the full length with
    // finite numbers.
    const curto = {
      ...t,
      injMap: t.injMap.slice(0, -2),
      ignMap: t.ignMap.slice(0, -2),
      lamAlvo: t.lamAlvo.slice(0, -2),
    };
    S.tunes.marola = curto;
    const depois = tuneOf("marola");
    expect([depois.injMap.length, depois.ignMap.length, depois.lamAlvo.length]).toEqual([inteiro, inteiro, inteiro]);
    expect(depois.injMap.every(Number.isFinite)).toBe(true);
  });

  it("gets back the ignition maps and the gears that it lost", () => {
    // Takes the three fields out and keeps their values, so the repaired tune can be compared with
    // what was lost.
    const { ignMap, ignRpm, gears, ...resto } = tuneOf("marola");
    S.tunes.marola = { ...resto } as Tune;
    expect(tuneOf("marola")).toMatchObject({ ignMap, ignRpm, gears });
  });

  it("a lower rev limit pulls the others down, a higher one moves nothing", () => {
    const t = { limiter: 6800, shift: 6500, twostep: 5900, largada: 4000, burn3: 6200 } as Tune;
    expect(mudaCorte(t, 6000)).toBe(true);
    // Each setting has its own margin below the limiter: 100 for `shift`, 300 for `twostep`, none
    // for `burn3`. `largada` is already low enough at 4000 and stays.
    expect(t).toEqual({ limiter: 6000, shift: 5900, twostep: 5700, largada: 4000, burn3: 6000 });
    expect(mudaCorte(t, 7000)).toBe(false);
    mudaCorte(t, 2600);
    // The margin alone would give 2600 - 300 = 2300, but neither value is pushed below 2500.
    expect([t.twostep, t.largada]).toEqual([2500, 2500]);
  });
});

it("wheels: the model's axle drives, four-wheel drive pulls with all", () => {
  const wheels = [
    { pos: "r", cx: 60, cy: 90, r: 18 },
    { pos: "f", cx: 200, cy: 90, r: 18 },
  ];
  poeMAN({ cars: { chevette: { wheels } as ArteDoCarro } } as never);
  // Under four-wheel drive `puxa` holds for both wheels, while `driven` still marks the model's
  // own axle. That axle takes `roda` and `bead`, and the other one takes `rodaL`.
  const b = mkBuild("chevette", { tracao: "awd", pneu: "radial", roda: "estrela5", rodaL: "aco", bead: true });
  // The art is stored under the model's id, so a second unit has to find it without its `~2`.
  const [tras, frente] = wheelSet("chevette~2", b);
  expect(tras).toMatchObject({ pos: "r", driven: true, puxa: true, rim: "estrela5", tire: "rua", bead: true });
  expect(frente).toMatchObject({ pos: "f", driven: false, puxa: true, rim: "aco", bead: false, cor: null });
  expect(tras.esc).toBeCloseTo(tras.diam / 575);
  expect(wheelSet("sumiu", b)).toEqual([]);
});
