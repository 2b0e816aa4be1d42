import { part } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { type AcertoNitro, type E, engineSpec, NM, nitroCfg, shotMax } from "../../sim";

/** Shot of a first kit, cv. */
const PRIMEIRO_SHOT = 50;

/** The nitrous settings of a tune, completed in place. */
export function completaNitro(t: Tune, e: E): AcertoNitro {
  const cfg = nitroCfg(t, e);
  t.nitro = cfg;
  return cfg;
}

/** A kit just fitted: its settings, and a full bottle. */
function kitNovo(car: string, b: Build, t: Tune, id: string, antes: Build, simula?: boolean): void {
  const e = engineSpec(car, b);
  const cfg = completaNitro(t, e);
  const tinhaKit = !!antes.nitro && antes.nitro !== "nao";
  cfg.shot = Math.min(tinhaKit ? cfg.shot : PRIMEIRO_SHOT, shotMax(b, e.cil));
  const kit = part("nitro", id);
  if (simula || !kit || S?.builds[car] !== b) return;
  const kg = kit.kg ?? 0;
  S.nitro = { ...S.nitro, [car]: { kit: id, kg, cap: kg } };
}

/** What a part just written into a build does to nitrous and nitromethane; `antes` is the build without it. */
export function nitroAoInstalar(
  car: string,
  b: Build,
  t: Tune,
  cat: string,
  id: string,
  antes: Build,
  o: { simula?: boolean } = {},
): void {
  if (cat === "comb" && id === "nitrometano") {
    b.nmPct ??= NM.pctPad;
    t.nmPct = b.nmPct;
  } else if (cat === "nitro" && id !== "nao" && id !== antes.nitro) kitNovo(car, b, t, id, antes, o.simula);
}
