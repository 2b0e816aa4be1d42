import type { Build } from "../core/records";
import { BLOCOS } from "./blocks";
import { CARS } from "./car-models";
import { part } from "./parts";

type MaybeBuild = Partial<Build> | null | undefined;

/** The four-wheel-drive kit: added kg, driveline loss, torque share of the front axle, inertia of the driveline. */
export const AWD = { kg: 100, perda: 0.07, frente: 0.4, inercia: 1.5 };

/** Bodywork only ever moves up these lists. */
export const ORDEM_OBRA: Record<string, string[]> = {
  chassi: ["monobloco", "costura", "reforcado", "tubular", "promod"],
  caixaAr: ["serie", "recorte", "tubs"],
  lata: ["original", "cortada"],
};

/** Adjustment ranges of coilovers: lowest, highest, default; anti-squat has its step as well. */
export const SUSP_AJ = {
  /** kgf/mm by driven axle. */
  molaF: { rwd: [2, 7, 4], fwd: [3, 10, 6] },
  molaR: { rwd: [2, 9, 5], fwd: [2, 9, 4] },
  /** mm. */
  pre: [0, 10, 5],
  clique: [1, 10, 5],
  /** % by rear suspension. */
  asq: { ladder: [100, 130, 115, 15], link4: [70, 150, 110, 5] },
};

export const ehAwd = (b: MaybeBuild): boolean => b?.tracao === "awd";

export const tracaoDe = (id: string, b: MaybeBuild): "awd" | "fwd" | "rwd" =>
  ehAwd(b) ? "awd" : (CARS[id]?.kind ?? "fwd");

export const ehTubular = (b: MaybeBuild): boolean => b?.chassi === "tubular" || b?.chassi === "promod";

export const ehProMod = (b: MaybeBuild): boolean => b?.chassi === "promod";

export const ehRacing = (b: MaybeBuild): boolean =>
  !!b?.bloco && Object.hasOwn(BLOCOS, b.bloco) && !!BLOCOS[b.bloco].racing;

/** Individual throttle bodies. */
export const ehITB = (alim: string | undefined): boolean => alim === "itb" || alim === "itb6" || alim === "itb8";

/** Inductions that carry injectors. */
export const alimInj = (alim: string | undefined): boolean => alim === "inj" || ehITB(alim);

export const cabFluxoCruzado = (cabecote: string | undefined): boolean => !!part("cabecote", cabecote)?.cruzado;

/** Valves a cylinder of a head that has more than two. */
export const valvDoCabecote = (cabecote: string | null | undefined): number | undefined =>
  part("cabecote", cabecote)?.valv;

/** What an engine module can do: 0 without one, 1 maps, 2 also the launch, 3 all there is. */
export const nivelDoModulo = (ecu: string | null | undefined): number => part("ecu", ecu)?.modulo ?? 0;

/** Kind of forced induction fitted: "turbo" for a single exhaust turbine, null without any. */
export function tipoSobre(b: MaybeBuild): "turbo" | "blower" | "centr" | "bi" | "comp" | null {
  if (!b?.turbo || b.turbo === "none") return null;
  return part("turbo", b.turbo)?.tipo ?? "turbo";
}

/** Belt-driven supercharger. */
export function compNoBuild(b: MaybeBuild): boolean {
  const tipo = tipoSobre(b);
  return tipo === "blower" || tipo === "centr";
}

export const biNoBuild = (b: MaybeBuild): boolean => tipoSobre(b) === "bi";

/** Driven by the exhaust: single, twin or compound. */
export const turboNoBuild = (b: MaybeBuild): boolean => tipoSobre(b) !== null && !compNoBuild(b);

/** Compressor wheel in mm; 0 without one. */
export const rotorDe = (b: MaybeBuild): number => part("turbo", b?.turbo)?.rotor ?? 0;
