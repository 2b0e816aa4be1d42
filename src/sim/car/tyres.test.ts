/*
 * Checks how tyres behave in the saved game and in a simulated run: air pressure, punctures and
 * blow-outs. The tests write a condition into `S.cond`, make a car from that save, drive it in
 * fixed steps and read the tyre record `s.pn`. `pneuFimPassada` then books the run's damage back
 * into the save, where messages, repair prices and the reasons that bar the car from racing are
 * compared.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import {
  buildOf,
  tuneOf,
  estadoPneuParado,
  iniciaPneu,
  type OpcoesPneu,
  pneuBaixo,
  pneuNovo,
  pneuPerde,
  psiAgora,
  psiFrio,
  psiPedido,
  setArPneu,
  fraseEstouro,
  pneuFimPassada,
  calibrarPneu,
  custoDanoPneu,
  motivoPneu,
  pneuDia,
  remendarPneu,
} from "../../save";
import { type Build, poeS, S, type Save } from "../../core";
import { estadoPneu } from "./tyre-readout";
import { carSim } from "./car-sim";
import type { Sim } from "./record";
import { stepCar } from "./step";
import { compostoDe } from "./tyre-grip";
import { estouraPneu, pneuNoBurnout } from "./tyre-run";

/**
 * Gathers toast texts for the whole run of the tests; nothing empties it in between, so an
 * assertion has to look for a text in it and not compare the full list.
 */
const avisos: string[] = [];
// Vitest hoists this call above the imports, so the factory must not read `avisos` straight away.
// The inner arrow touches it when a toast comes, and by then the constant exists.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/screens", () => ({ refresh: () => {}, renderUI: () => {} }));

const ID = "fernao";

// The save is replaced before each test. The 500 in `money` is what the patching test counts down
// from, and the storage stub reads as empty and drops writes.
beforeEach(() => {
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  poeS({
    builds: {},
    tunes: {},
    cond: {},
    stats: {},
    estoque: [],
    quebrado: {},
    owned: [ID],
    money: 500,
    gic: { p: [], a: [] },
  } as unknown as Save);
});

/**
 * Changes the object that `buildOf` returns in place; a later `corre()` sees the parts because it
 * asks `buildOf` again.
 */
const monta = (b: Partial<Build>): Build => Object.assign(buildOf(ID), b);
/**
 * `semFuro` stands before the spread, so no puncture is drawn unless a test passes `semFuro:
 * false` itself.
 */
const corre = (o: OpcoesPneu = {}): Sim => {
  const s = Object.assign(carSim(ID, buildOf(ID), tuneOf(ID), { burn: true }), { jogador: true, launched: true });
  iniciaPneu(s, ID, { semFuro: true, ...o });
  return s;
};
/** Rolls at a steady speed. */
const roda = (s: Sim, segundos: number, kmh: number): Sim => {
  for (let i = 0; i < segundos * 600; i++) {
    // Both speeds are set again before each step, so resistance can't slow the car and the
    // distance is speed × time: 36 km/h for 2 s is 20 m.
    s.v = kmh / 3.6;
    s.ww = s.v / s.r;
    stepCar(s, 1 / 600, { throttle: 0, clutchPressed: true });
  }
  return s;
};

describe("pressure", () => {
  it("is as asked for in a new tyre, and rises with its air", () => {
    tuneOf(ID).psi = 28;
    expect([psiFrio(ID, "T"), psiAgora(ID, "T")]).toEqual([tuneOf(ID).psi, tuneOf(ID).psi]);
    setArPneu(ID, 1);
    expect(psiAgora(ID, "T")).toBeCloseTo(tuneOf(ID).psi * 1.18, 2);
    // Set while its air is at 1, the tyre shows the asked 28 psi warm. With the air back at 0 that
    // leaves 28 / 1.18, about 23.7 psi, which already counts as low.
    calibrarPneu(ID, true);
    expect(psiAgora(ID, "T")).toBeCloseTo(tuneOf(ID).psi, 1);
    setArPneu(ID, 0);
    expect(psiAgora(ID, "T")).toBeCloseTo(tuneOf(ID).psi / 1.18, 1);
    expect(pneuBaixo(ID, "T")).toBe(true);
  });

  it("of the free axle follows its compound", () => {
    expect(psiPedido(ID, "L")).toBe(32);
    monta({ pneuL: "magrela" });
    expect(psiPedido(ID, "L")).toBe(34);
  });

  it("falls day by day, faster in a worn tyre, and stops before it is flat", () => {
    S.cond[ID] = { pneu: 40 };
    const antes = psiFrio(ID, "T");
    pneuDia(ID);
    expect(antes - psiFrio(ID, "T")).toBeCloseTo(0.875, 2);
    monta({ pneu: "slick" });
    pneuNovo(ID);
    // A loss of 50 is more than the tyre holds, so this reaches the floor of 5.5 psi instead of
    // zero or a negative pressure.
    pneuPerde(ID, "T", 50);
    expect(psiFrio(ID, "T")).toBe(5.5);
  });

  it("that suits the compound is never low, and setting it after weeks fills the other axle too", () => {
    for (const pneu of ["rua", "radial", "drag_radial", "slick"]) {
      monta({ pneu });
      const { ideal } = compostoDe(pneu);
      // The request is 4 psi above what the tyre holds, yet the tyre is at its compound's ideal:
      // low is judged by the compound, not by the gap to the request.
      tuneOf(ID).psi = ideal + 4;
      S.cond[ID] = { psiF: ideal, psiFL: 20 };
      expect([pneuBaixo(ID, "T"), pneuBaixo(ID, "L")]).toEqual([false, true]);
      tuneOf(ID).psi = ideal;
      calibrarPneu(ID, true);
      expect([pneuBaixo(ID, "T"), pneuBaixo(ID, "L")]).toEqual([false, false]);
    }
  });

  it("stored by a broken save counts as missing", () => {
    // Both values are out of range. They are dropped rather than clamped, so the reading falls
    // back to the pressure in the tune.
    S.cond[ID] = { psiF: 900, arPneu: -3 };
    expect(psiAgora(ID, "T")).toBe(tuneOf(ID).psi);
  });
});

describe("a puncture", () => {
  it("is drawn on the street, waits for its place and flattens the tyre within seconds", () => {
    // A draw of 0 always hits, and `furoX` fixes the place at 30 m, so the test doesn't depend on
    // chance.
    const s = corre({ local: "rua", semFuro: false, sorte: () => 0, furoX: 30 });
    expect(s.pn?.furoEm).toEqual({ eixo: "T", x: 30, andou: 0 });
    // 10 m/s for 2 s ends at 20 m, short of the puncture; the next 1.5 s take the car to 35 m,
    // past it.
    roda(s, 2, 36);
    expect(s.pn?.T.furado).toBe(false);
    roda(s, 1.5, 36);
    expect(s.pn?.T.furado).toBe(true);
    expect(s.pn?.avisos).toEqual(["furo"]);
    const mu = s.mu;
    roda(s, 4, 20);
    expect(s.mu).toBeLessThan(mu);
    // Driving on with the flat tyre turns the puncture into a blow-out with a cause of its own,
    // "aro".
    roda(s, 8, 50);
    expect(s.pn?.estourou).toMatchObject({ eixo: "T", causa: "aro" });
  });

  it("is never drawn on the track, and rarely with good tyres", () => {
    expect(corre({ local: "pista", semFuro: false, sorte: () => 0 }).pn?.furoEm).toBeNull();
    // The two draws bracket the odds: about 0.0084 misses with the tyres of a fresh save, while
    // about 0.049 hits once the tread is at 0.
    expect(corre({ local: "rua", semFuro: false, sorte: () => 1 / 119 }).pn?.furoEm).toBeNull();
    S.cond[ID] = { pneu: 0 };
    expect(corre({ local: "rua", semFuro: false, sorte: () => 5.9 / 120 }).pn?.furoEm?.eixo).toBe("T");
  });

  it("keeps the car from racing until it is patched, if the tread is worth it", () => {
    // Tread 24 is refused and 25 accepted, which pins the lowest tread that can still be patched.
    S.cond[ID] = { furo: 1, psiF: 2, pneu: 24 };
    expect(motivoPneu(ID)).toBe("Pneu furado e gasto demais para remendar: faça a Revisão ou monte um pneu novo.");
    expect(remendarPneu(ID)).toBe(false);
    S.cond[ID].pneu = 25;
    expect(motivoPneu(ID)).toBe("Pneu furado: remende na Oficina, em Rodas e pneus.");
    expect(custoDanoPneu(ID)).toBe(60);
    expect(remendarPneu(ID)).toBe(true);
    // The patch is paid from the save, 500 − 60 = 440, and also brings the tyre back to its set
    // pressure.
    expect([S.money, motivoPneu(ID), psiFrio(ID, "T")]).toEqual([440, null, tuneOf(ID).psi]);
    expect(avisos).toContain("Furo remendado e pneu calibrado.");
  });
});

describe("a blow-out", () => {
  // Bursts the tyre at `kmh`, then sets the metres run on the rim by hand. Standing still and
  // stepping by 1e-9 s lets the step code see that state without adding distance. The car is at 50
  // m of 201.17, so its run is unfinished.
  const estoura = (kmh: number, metros: number) => {
    S.cond[ID] = {};
    const s = Object.assign(corre(), { v: kmh / 3.6, x: 50, dist: 201.17 });
    estouraPneu(s, "T", "velocidade");
    s.pn!.aroM = metros;
    s.v = 0;
    stepCar(s, 1e-9, {});
    return { s, textos: pneuFimPassada(ID, s, 1) };
  };

  it("ruins the run, the tyre and, by speed and distance, fender and wheel", () => {
    // 159 km/h with 40 m costs the tyre alone; one more of each adds the fender and the wheel,
    // hence three messages below.
    expect(estoura(159, 40).textos).toEqual(["Estourou o pneu: precisa de pneu novo (Revisão na Oficina)."]);
    const { s, textos } = estoura(160, 41);
    expect(textos).toHaveLength(3);
    expect(s.pn).toMatchObject({ semTempo: true, contado: true });
    expect(fraseEstouro(s)).toBe(
      "Estourou o pneu: passou da velocidade que o composto aguenta. A passada não vale tempo.",
    );
    // `contado` marks the run as booked, so a second call must report nothing and charge nothing
    // again.
    expect(pneuFimPassada(ID, s, 1)).toEqual([]);
    expect(S.cond[ID]).toMatchObject({ pneu: 0, est: 1, danoPL: 1, danoRoda: 1, psiF: 0 });
    expect(motivoPneu(ID)).toBe("Pneu estourado: faça a Revisão na Oficina ou monte um pneu novo.");
    expect(custoDanoPneu(ID)).toBe(450 + 380);
    // One for each of the two bursts above: `estoura` clears the condition but leaves the
    // statistics, and the repeated booking adds none.
    expect(S.stats.pneusEstourados).toBe(2);
    expect(estadoPneuParado(ID)).toMatchObject({ baixa: 0.14, paraLama: true, roda: true, T: { noAro: true, psi: 0 } });
  });

  it("at speed takes all tyres of a four-wheel drive, and no puncture comes after it", () => {
    monta({ tracao: "awd", pneu: "radial", pneuL: "rua" });
    const s = corre({ local: "rua", semFuro: false, sorte: () => 0, furoX: 900 });
    // 340 km/h for 12 s covers about 1130 m, so the car passes the puncture's place at 900 m with
    // its tyres already burst.
    roda(s, 12, 340);
    expect(s.pn).toMatchObject({ T: { estourado: true, furado: false }, L: { estourado: true } });
    expect(s.pn?.avisos).not.toContain("furo");
    pneuFimPassada(ID, s, 1);
    expect(S.cond[ID]).toMatchObject({ pneu: 0, pneuL: 0 });
  });

  it("comes from holding a burnout at the heat ceiling, after a warning", () => {
    const s = corre();
    let t = 0;
    // Holds the burnout in slices of 0.05 s until the call reports the burst; the bound of 20 s
    // ends the loop if none comes.
    while (t < 20 && !pneuNoBurnout(s, 0.05, 1.7, 1, 20)) t += 0.05;
    expect(t).toBeCloseTo(10, 0);
    expect(s.pn).toMatchObject({ avisos: ["vai", "estouro"], estourou: { causa: "quente" } });
  });

  it("never comes to a good tyre in a race run", () => {
    // The run starts with hot tyres and covers 600 m at 180 km/h, so heat alone must not burst
    // them.
    const s = roda(corre({ temp: 1.7 }), 12, 180);
    expect(s.pn?.estourou).toBeNull();
    expect(estadoPneu(s)).toMatchObject({ tipo: "rua", estourado: false, eixos: { T: { furado: false } } });
  });
});
