import { famDe } from "./engine-of-car";
import { MOTORES } from "./engine-families";
import { part } from "./parts/lookup";
import type { Build } from "../core";

export const CATS_SO_DIESEL: readonly string[] = ["modDiesel", "avanco", "aguaMet"];
export const CATS_SEM_DIESEL: readonly string[] = [
  "ign",
  "ampIgn",
  "step3",
  "ecu",
  "nitro",
  "aqNitro",
  "coletor",
  "reserv",
];

/** Injection kind of a family; engines without one count as mechanical. */
export const injecaoDe = (fam: string): "rail" | "mec" =>
  (Object.hasOwn(MOTORES, fam) && MOTORES[fam].diesel?.inj) || "mec";

/** How a diesel engine leaves the factory. */
export function pecasFabricaDiesel(fam: string) {
  return {
    alim: "dz",
    comb: "diesel",
    ign: "nenhuma",
    ecu: "none",
    bicos: "dzb_serie",
    bomba: injecaoDe(fam) === "rail" ? "cra_fab" : "dzm_serie",
  };
}

export const bicoServe = (id: string | undefined): boolean => !!part("bicos", id)?.diesel;

export function bombaServe(id: string | undefined, fam: string): boolean {
  const bomba = part("bomba", id);
  return !!bomba?.diesel && bomba.dz?.[0] === injecaoDe(fam);
}

/** Makes pump and injectors of a diesel build valid. */
export function normDiesel(b: Build): Build {
  const fam = famDe("", b);
  const fabrica = pecasFabricaDiesel(fam);
  if (!bicoServe(b.bicos)) b.bicos = fabrica.bicos;
  if (!bombaServe(b.bomba, fam)) b.bomba = fabrica.bomba;
  return b;
}
