/*
 * Checks the tutor's searches and the stored-pull rules against real simulations of the car
 * "fernao", with no page involved. The tests share one save in S, made before the first of them.
 * Each starts from a fresh build and tune, runs a search or check, and compares it with fixed
 * numbers or with an earlier answer. The day in S influences the results, so a test that changes
 * it puts it back.
 */
import { beforeAll, describe, expect, it } from "vitest";
import { instalaCatalogo, mkBuild } from "../../catalogue";
import { poeS, S } from "../../core";
import { saveNovo, avisoPonto, lembraAula, puxadaConfere, ralo, simAula } from "../../save";
import { defaultTune } from "../../sim";
import { buscaGicleur, buscaIgn, buscaMapa, buscaPontoCarb, janelaMelhor, mapaComToques } from "./setup-searches";

// The catalogue goes in before the save, and S must exist before a test sets its day.
beforeAll(() => {
  instalaCatalogo();
  poeS(saveNovo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));
});

const fernao = () => {
  const b = mkBuild("fernao");
  return { b, t: defaultTune("fernao", b) };
};

describe("what the mentor works out", () => {
  it("a stock car: the jets that suit it, and a timing that follows the day's air", () => {
    const { b, t } = fernao();
    S.dia = 1;
    const jatos = buscaGicleur("fernao", b, t);
    expect([jatos.melhor, jatos.bons.map(({ g }) => g)]).toEqual([130, [130, 135]]);
    expect(buscaPontoCarb("fernao", b, t)).toMatchObject({ lo: 10, hi: 15, melhor: 13 });
    // Only the day changes between the two searches: the upper edge drops from 15 to 14 while the
    // lower stays at 10.
    S.dia = 17;
    expect(buscaPontoCarb("fernao", b, t)).toMatchObject({ lo: 10, hi: 14 });
    S.dia = 1;
  });

  it("an injected car: a map that was spoilt is found again", () => {
    const b = mkBuild("fernao", { alim: "inj", ecu: "m2", bicos: "b24" });
    const t = defaultTune("fernao", b);
    const certo = buscaMapa("fernao", b, t).melhor!;
    const e = simAula("fernao", b, t).E;
    const rico = mapaComToques(e, t, 8);
    const volta = buscaMapa("fernao", b, rico).melhor!;
    // The spoilt map must be told to go down by more than 5 beyond what the untouched one asks
    // for, and still land within 0.02 of 0.87.
    expect(volta.k).toBeLessThan(certo.k - 5);
    expect(Math.abs(volta.lam - 0.87)).toBeLessThan(0.02);
    expect(buscaIgn("fernao", b, t)).toMatchObject({ advAlvo: expect.any(Number) });
    expect(rico.injMap.slice(2)).toEqual(t.injMap.slice(2));
  });

  it("a stored pull holds until the setup changes, one made by hand until the next day", () => {
    const { b, t } = fernao();
    const pts = ralo(simAula("fernao", b, t).pts, 2);
    expect(pts).toHaveLength(28);
    const puxada = pts.map((p) => ({ ...p, kn: false }));
    expect(puxadaConfere("fernao", b, t, puxada)).toBe(true);
    expect(puxadaConfere("fernao", b, { ...t, gic: 135 }, puxada)).toBe(false);
    S.puxada["fernao"] = [puxada[3], puxada[9]];
    // A hand-made pull is tied to its day and to the serialized build and tune, so two points are
    // enough to match, while a changed `ponto` or the next day rejects them.
    S.puxadaInfo = { fernao: { dia: S.dia, clima: null, assin: "", manual: JSON.stringify([b, t]) } };
    expect(puxadaConfere("fernao", b, t, S.puxada["fernao"])).toBe(true);
    expect(puxadaConfere("fernao", b, { ...t, ponto: 13 }, S.puxada["fernao"])).toBe(false);
    S.dia++;
    expect(puxadaConfere("fernao", b, t, S.puxada["fernao"])).toBe(false);
    S.dia--;
  });

  it("verdicts at their edges, and answers that outlive the memory", () => {
    expect(janelaMelhor([{ v: 1, cv: 90, kn: true }])).toBeNull();
    // The tie at 20 goes to the earlier value, 1, and 19.8 is still close enough to stretch the
    // window to 3.
    expect(janelaMelhor([10, 20, 20, 19.8].map((cv, v) => ({ v, cv, kn: false })))).toEqual({
      ...{ best: 20, lo: 1, hi: 3, melhor: 1 },
    });
    // Both ends give 19.9, but the one marked `passou` is left out, so the window stops at 1.
    const passou = janelaMelhor([19.9, 20, 19.9].map((cv, v) => ({ v, cv, kn: false, passou: v > 1 })));
    expect(passou).toMatchObject({ lo: 0, hi: 1 });
    const p = { rpm: 5000, boost: 0, adv: 10 };
    expect([avisoPonto(p), avisoPonto({ ...p, kl: 40 })?.k, avisoPonto({ ...p, adv: 60, kl: 90 })?.k]).toEqual([
      ...[null, "atrasado", "adiantado"],
    ]);
    const { b, t } = fernao();
    const antes = simAula("fernao", b, t).cv;
    // Stores 902 different keys; the simulation asked for again must give the same power, whether
    // remembered or recomputed.
    for (let i = 0; i <= 901; i++) lembraAula(`x${i}`, () => i);
    expect(simAula("fernao", b, t).cv).toBe(antes);
  });
});
