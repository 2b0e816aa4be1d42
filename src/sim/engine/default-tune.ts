/*
 * Builds a complete tune from fixed starting values, the car's gearing and the engine that the
 * build makes. The base map then fills in the same object, and the diesel step comes last, so its
 * result is what callers get.
 */
import { tuneDiesel } from "../diesel/diesel-tune";
import type { Build, Tune } from "../../core";
import { arredonda } from "../../core/numbers";
import { BLOCOS, CARS, defaultBuild, finalDe } from "../../catalogue";
import { compostoDe } from "../car/tyre-grip";
import { mapaBase } from "./base-map";
import { largadaTurbo } from "./launch-limiters";
import { engineSpec } from "./spec";

/** A fresh tune for a car with that build, or with its factory one. */
export function defaultTune(id: string, build?: Build | null): Tune {
  const c = CARS[id];
  const b = build ?? defaultBuild(id);
  const e = engineSpec(id, b);
  const limiter = build ? e.lim : BLOCOS[c.bloco].lim;
  // `gears` is a copy, so editing the tune leaves the catalogue's ratios alone.
  const t: Tune = {
    gic: 130,
    ar: 180,
    ponto: 12,
    parafuso: 1,
    boostGear: [0, 0, 0, 0, 0],
    ignGear: [0, 0, 0, 0, 0],
    rampaBoost: 0,
    malha: false,
    ponto2s: 10,
    lentaRpm: 0,
    lentaMist: 0,
    burnMod: 0,
    twostep: 4500,
    tc: 0,
    rampa: 5,
    suspD: 5,
    suspT: 5,
    largada: 3800,
    gearsComp: c.gears.map((g) => arredonda(g * 1.08, 2)),
    gears: [...c.gears],
    final: finalDe(id, b),
    psi: compostoDe(b.pneu).ideal + 4,
    limiter,
    shift: limiter - 300,
    // Written by the map below.
    injMap: [],
    ignMap: [],
    lamAlvo: [],
    injRpm: [],
    ignRpm: [],
    injVtec: 0,
    sig: "",
  };
  mapaBase(id, b, t);
  // Set again after the map, so these three start at fixed values whatever it wrote.
  t.gic = 130;
  t.ar = 180;
  t.ponto = 12;
  // Without a launch speed from the turbo rule, the 3800 rpm above stays.
  t.largada = largadaTurbo(e, t) ?? t.largada;
  return tuneDiesel(id, b, t, e);
}
