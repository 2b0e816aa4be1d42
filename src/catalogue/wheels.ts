import { type Build, ganchos, MAN, carMetaKey, porBuild } from "../core";
import { ehAwd } from "./car-kind";
import { CARS } from "./car-models";
import { diamSerieEixo, medDe } from "./tyre-sizes";

export interface RodaDaArte {
  pos: "f" | "r";
  /** Centre and radius in scene units. */
  cx: number;
  cy: number;
  r: number;
}

/** Art record of a car model, under the key of `carMetaKey`. */
export interface ArteDoCarro {
  model: string;
  label: string;
  kind: string;
  /** Scene units: art size, and the ground line from its top. */
  size: [w: number, h: number];
  ground: number;
  /** Paint colour that the art was drawn in. */
  base: [r: number, g: number, b: number];
  /** Art pixels: extra clearance of the arches, and how far the wheels were moved down. */
  arco?: number;
  sobe?: number;
  /** The body covers the tyres. */
  tampaPneu?: boolean;
  /** Rear wheel first. */
  wheels: RodaDaArte[];
  prep: boolean;
}

declare module "../core/records" {
  interface Manifesto {
    cars?: Record<string, ArteDoCarro>;
  }
  interface Build {
    /** Wheel colour; absent: the rim's own finish. */
    corRoda?: string;
    /** Bead-locks on the driven axle. */
    bead?: boolean;
  }
}

/** A wheel as the drawings of a car need it. */
export interface RodaDoCarro extends RodaDaArte {
  rim: string;
  tire: string;
  /** On the axle that the model drives. */
  driven: boolean;
  /** Turned by the engine: also the other axle with four-wheel drive. */
  puxa: boolean;
  /** Tyre diameter in mm and rim in inches. */
  diam: number;
  aro: number;
  cor: string | null;
  /** Tyre diameter against the factory's. */
  esc: number;
  pintura: string;
  bead: boolean;
}

const PNEUS_LIVRES = ["magrela", "drag_radial", "slick"];

function pneuDesenhado(id: string, b: Build, motriz: boolean, composto: string): string {
  const daRua = motriz ? b.pneu === "rua" : !PNEUS_LIVRES.includes(composto);
  if (daRua) return ganchos.pneuDeSerie?.(id) ?? "rua";
  return motriz && b.pneu === "radial" ? "rua" : motriz ? b.pneu : composto;
}

function aroDesenhado(b: Build, motriz: boolean): string {
  const aro = (!motriz && b.rodaL) || b.roda;
  return aro === "aco" || ganchos.rodaDesenhada?.(aro) !== false ? aro : "estrela5";
}

/** The wheels of a car in the order of its art: rear first. */
export const wheelSet = porBuild((id, b): RodaDoCarro[] => {
  const arte = MAN?.cars?.[carMetaKey(id, b)];
  const ladoMotriz = CARS[id]?.kind === "rwd" ? "r" : "f";
  return (arte?.wheels ?? []).map(({ pos, cx, cy, r }) => {
    const driven = pos === ladoMotriz;
    const medida = medDe(id, b, driven ? "T" : "L");
    return {
      pos,
      cx,
      cy,
      r,
      rim: aroDesenhado(b, driven),
      tire: pneuDesenhado(id, b, driven, medida.c),
      driven,
      puxa: driven || ehAwd(b),
      diam: medida.diam,
      aro: medida.aro,
      cor: b.corRoda ?? null,
      esc: medida.diam / diamSerieEixo(id, driven),
      pintura: b.paint,
      bead: driven && !!b.bead,
    };
  });
});
