/*
 * Pins down what `engineSpec` makes of a build: repeatable results, fallbacks for odd ids, the
 * effect of single parts, and the change of air by `aplicaClima`. Many expected figures are
 * products of table values, so a changed table row shows up here too. The `fernao` helper varies a
 * few fields of that car's default build.
 */
import { describe, expect, test } from "vitest";
import { CARS, defaultBuild, mkBuild } from "../../catalogue";
import type { Build } from "../../core";
import { aplicaClima } from "./engine-climate";
import { SPRING, TURBOS } from "./forced-induction";
import { defaultTune } from "./default-tune";
import { peakPower } from "./dyno-sweep";
import { engineSpec } from "./spec";
import { CAMS } from "./tables";

const fernao = (b: Partial<Build> = {}) => engineSpec("fernao", { ...defaultBuild("fernao"), ...b });

describe("engine specification", () => {
  test("the same build gives equal engines and leaves the shared tables alone", () => {
    const b = mkBuild("imperial_cupe", {
      turbo: "t67",
      ic: "aragua",
      saida: "aberto",
      polias: "cmd_reg",
      cmdAdm: 3,
      comando: "c310",
    });
    // Taken before the first call: this build runs steps that multiply turbo and cam values, which
    // would alter the shared rows if the engine held them instead of copies.
    const antes = JSON.stringify([TURBOS, CAMS]);
    expect(engineSpec("imperial_cupe", b)).toEqual(engineSpec("imperial_cupe", b));
    expect(JSON.stringify([TURBOS, CAMS])).toBe(antes);
  });

  test("every model has an engine", () => {
    for (const id of Object.keys(CARS)) {
      const e = engineSpec(id, defaultBuild(id));
      // The id is part of the comparison so that a failure names the model.
      expect([id, e.M.cil, e.vd > 0.9, e.lim >= 4000]).toEqual([id, e.cil, true, true]);
    }
  });

  test("a diesel has its own power for whoever imports catalogue and simulation alone", () => {
    const b = defaultBuild("tropeira");
    expect(Math.round(peakPower("tropeira", b, defaultTune("tropeira", b)).cv)).toBe(125);
  });

  test("a turbo table row follows from the part", () => {
    expect(TURBOS.t50).toMatchObject({ rotor: 50, cap: 330, s0: 2800, tau: 0.3 });
    expect(TURBOS.t67).toMatchObject({ cap: 666, s0: 3807, tau: 0.41 });
    expect(TURBOS.t106).toMatchObject({ cap: 2003, s0: 6163, tau: 0.69 });
    expect(TURBOS.bi50).toMatchObject({ bi: true, n: 2, cap: 660, s0: 3390 });
    expect(TURBOS.ea20).toMatchObject({ rotor: 40, cap: 285, s0: 1450, tau: 0.22 });
    expect(TURBOS.blower).toMatchObject({ mec: true, perda: 0.24, calor: 1.35, desloc: 0 });
    expect(TURBOS.none).toBeUndefined();
    expect(SPRING).toMatchObject({ m04: 0.4, m20: 2, ea1: 1.2 });
  });

  test("ids that no table knows, inherited names too, fall back to the factory part", () => {
    const serie = fernao();
    // Plain indexing would find an inherited function under `constructor` and a prototype under
    // `__proto__`, where the lookup has to find no row.
    const estranho = { comando: "constructor", cabecote: "toString", alim: "valueOf", wg: "__proto__" };
    expect(fernao(estranho)).toEqual(serie);
    expect(fernao({ bloco: "4.1" })).toMatchObject({ vd: 1.78, lim: 6600 });
    expect(serie).toMatchObject({ vazao: 24, nBicos: 0, tMorto: 0.9 });
    expect(fernao({ alim: "itb8" }).alim).toBe("itb");
  });

  test("internals, cam pulley and exhaust change what they should", () => {
    expect(fernao({ internos: "billet4" })).toMatchObject({ lim: 7000, fragil: 0.32, forca: 936, forjado: true });
    // 0.32 for billet internals × 0.8 for a racing block.
    expect(fernao({ internos: "billet4", bloco: "2.1r" }).fragil).toBeCloseTo(0.256, 12);
    const cmd = fernao({ polias: "cmd_reg", cmdAdm: 3 }).cmd;
    expect(cmd).toMatchObject({ dois: false, adm: 3, esc: 3, cruz: 0, dPk: -240 });
    expect(cmd.veF).toBeCloseTo(0.99685, 12);
    expect(fernao({ polias: "cmd_reg", cmdAdm: 9 }).cmd.adm).toBe(6);
    expect(fernao({ cmdAdm: 3 }).cmd.ativo).toBe(false);
    const tau = fernao({ turbo: "t50", ic: "aragua", saida: "aberto", coletorEsc: "turbo_ferro" }).turbo?.tau;
    // Table value, intercooler and open exhaust give about 0.243. The `turbo_ferro` header adds no
    // factor, since only the type `tub` does.
    expect(tau).toBeCloseTo(0.3 * 0.92 * 0.88, 12);
  });

  test("a density alone stands for hot air", () => {
    const e = aplicaClima(fernao(), { dens: 0.9 });
    expect(e).toMatchObject({ pressao: 1013, umid: 50, dens: 0.9 });
    // (22 + 273) / 0.9 − 273: as warm as air must be to thin to 0.9 at unchanged pressure.
    expect(e.tAr).toBeCloseTo(54.78, 2);
    expect(aplicaClima(e, null)).toMatchObject({ tAr: 22, dens: 1, tMotor: 88 });
  });
});
