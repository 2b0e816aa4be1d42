/*
 * Checks that the opponents' tables hold usable parts, that tunes built from them keep their own
 * settings, and that the ladder's steps can be run and varied. The cases read `RIVAIS` and the
 * ladder after one shared installation, so they must not alter those records. Builds are completed
 * in place while a tune is made, hence the copies and fresh builds handed to `rivalTune` and
 * `tuneDegrau`.
 */
import { instalaAdversarios } from "../../events";
import { afterEach, beforeAll, describe, expect, it } from "vitest";
import { ganchos } from "../../core";
import { autoRun, reservDeRival } from "../../sim";
import { mkBuild, instalaCatalogo, part } from "../../catalogue";
import { DEGRAUS, DEGRAUS_ALT, TABELA_RIVAIS } from "./rival-tables";
import { rivalTune } from "./rival-tune";
import { degrauVariado, RIVAIS, tuneDegrau } from "./rivals";

beforeAll(() => {
  instalaCatalogo();
  instalaAdversarios();
});

afterEach(() => {
  // `degrauVariado` takes every alternative as ready while this hook is unset, so one left behind
  // would shrink the choice in a later case.
  delete ganchos.carroPronto;
});

describe("rivals", () => {
  it("names only parts of the catalogue", () => {
    const listas = [
      ...Object.values(TABELA_RIVAIS).map((r) => r.pecas),
      ...[DEGRAUS, ...DEGRAUS_ALT].flat().map((d) => d.b),
    ];
    const outros = ["motor", "kits", "corPolia", "corFlauta", "corTampa"];
    for (const pecas of listas) {
      for (const [categoria, id] of Object.entries(pecas)) {
        if (!outros.includes(categoria)) expect(part(categoria, id as string), `${categoria} ${id}`).toBeDefined();
      }
    }
  });

  it("builds the story rivals with their fuel system made consistent", () => {
    expect(Object.keys(RIVAIS)).toHaveLength(9);
    expect(RIVAIS.rafa.build).toMatchObject({
      bicos: "nenhum",
      bomba: "eletrica",
      turbo: "t50",
      coletorEsc: "turbo_ferro",
    });
  });

  it("lets the rival's own settings win", () => {
    // The build is copied because `rivalTune` may write a radiator and an amplifier into it, and
    // the one in `RIVAIS` is shared.
    const tune = (id: string) => rivalTune(RIVAIS[id].car, { ...RIVAIS[id].build }, RIVAIS[id].ajuste);
    expect(tune("kelly")).toMatchObject({ parafuso: 2.25, psi: 21 });
    expect(tune("marcao")).toMatchObject({ parafuso: 1.2, psi: 33, twostep: 5200 });
    expect(tune("juninho")).toMatchObject({ tc: 0, psi: 28, twostep: 4200 });
    expect(tuneDegrau(DEGRAUS[7], mkBuild(DEGRAUS[7].car, DEGRAUS[7].b))).toMatchObject({ parafuso: 2.2, psi: 21 });
  });

  it("gives no ladder car too little fuel to reach the finish, not even in the dense air of a cold day", () => {
    const quebram = [DEGRAUS, ...DEGRAUS_ALT].flat().filter((d) => {
      const b = mkBuild(d.car, d.b);
      // The tune comes first: making it completes the build, and `reservDeRival` needs both.
      const t = tuneDegrau(d, b);
      b.reserv = reservDeRival(d.car, b, t);
      return autoRun(d.car, b, t, { local: "pista", burn: true, feather: true, dens: 1.03 }).s.broke;
    });
    expect(quebram).toEqual([]);
  }, 30_000);

  it("leaves the settings that it was given alone", () => {
    // `suspD` lands in `sus.retF`, turning 5 into 9, while `compR` stays 5 because no `suspT` is
    // given. The final check would read 9 if the nested `sus` were written without being copied.
    const extra = { suspD: 9, sus: { retF: 5, compR: 5 } };
    const t = rivalTune("fernao", mkBuild("fernao"), extra);
    expect(t.sus).toMatchObject({ retF: 9, compR: 5 });
    expect(extra.sus.retF).toBe(5);
  });

  it("varies a step among the cars whose art is ready", () => {
    // With four alternatives there are five candidates, and floor(0.9999 × 5) = 4 picks the last
    // one.
    const quase1 = () => 0.9999;
    expect(degrauVariado(0, () => 0)).toBe(DEGRAUS[0]);
    expect(degrauVariado(0, quase1)).toBe(DEGRAUS_ALT[0][3]);
    ganchos.carroPronto = (id) => id !== "tropeira";
    expect(degrauVariado(0, quase1).car).toBe("impar");
    // With no car ready only the step itself is left, and floor(0.9999 × 1) = 0 finds it.
    ganchos.carroPronto = () => false;
    expect(degrauVariado(3, quase1)).toBe(DEGRAUS[3]);
  });
});
