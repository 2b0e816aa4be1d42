import { part } from "../../catalogue";
import { type Build, clamp } from "../../core";

export type TipoCano = "paralama" | "parachoque" | "capo" | "wgcapo" | "aberto" | "wgbaixo";

/** Art pixels of one metre. */
const PX_METRO = 120;

/** Radius in art pixels of a pipe so many inches across. */
export const raioPol = (polegadas: number): number => (polegadas * 0.0254 * PX_METRO) / 2;

export interface Cano {
  /** Radius and length, art pixels. */
  raio: number;
  alto: number;
  acab: "queimado" | "cromo";
  /** What it stands on: a bolted plate, a trim ring, a ring on the bonnet, nothing to be seen. */
  furo: "flange" | "anel" | "topo" | "baixo";
  /** Fixed direction, rad. */
  ang?: number;
}

export const CANO_ESCAPE: Record<TipoCano, Cano> = {
  paralama: { raio: raioPol(4.5), alto: 15, acab: "queimado", furo: "flange" },
  parachoque: { raio: raioPol(4), alto: 9, acab: "queimado", furo: "anel" },
  capo: { raio: raioPol(4), alto: 8, acab: "cromo", furo: "topo" },
  wgcapo: { raio: raioPol(1.9), alto: 6, acab: "cromo", furo: "topo" },
  aberto: { raio: raioPol(3), alto: 7, acab: "queimado", furo: "baixo", ang: Math.PI / 2 + 0.18 },
  wgbaixo: { raio: raioPol(1.9), alto: 6, acab: "queimado", furo: "baixo", ang: Math.PI / 2 },
};

/** How much wider than the pipe the plate of a fender pipe and the trim ring of a bumper pipe are, art pixels. */
export const FLANGE_FOLGA = 4.5;
export const ANEL_FOLGA = 2;

/** Pipes under the body: only what comes out of them is seen. */
export const CANO_BAIXO: readonly TipoCano[] = ["aberto", "wgbaixo"];

/** The fitted exhaust turbine; a belt-driven supercharger has none. */
export function turbinaEscape(b: Build) {
  const peca = part("turbo", b.turbo);
  return peca?.rotor && peca.tipo !== "blower" && peca.tipo !== "centr" ? peca : null;
}

/** Downpipe of the turbine, inches; 0 without one. */
export function polCanoTurbina(b: Build): number {
  const turbina = turbinaEscape(b);
  if (!turbina) return 0;
  const rotor = Math.max(turbina.rotor!, turbina.rotorB ?? 0) * (turbina.tipo === "bi" ? 1.33 : 1);
  return clamp(3 + (rotor - 50) / 28, 3, 5);
}

export const raioCanoTurbina = (b: Build): number => raioPol(polCanoTurbina(b));

/** Where the wastegate vents: under the car, or beside the exhaust; null without a turbine. */
export function wgSaidaDe(b: Build): "baixo" | "junto" | null {
  if (!turbinaEscape(b)) return null;
  return b.wgSaida === "baixo" ? "baixo" : "junto";
}
