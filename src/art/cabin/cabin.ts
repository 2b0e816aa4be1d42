import { buildOf } from "../../save";
import type { Build } from "../../core";
import { tem } from "../car/body-key";

/** What stands in a cabin. */
export interface Cabine {
  /** Shell seat, harness, stripped cabin and separate tachometer. */
  concha: boolean;
  cinto: boolean;
  alivio: boolean;
  giro: boolean;
  volante: string;
  painel: string;
}

export function cabineDe(b?: Partial<Build> | null): Cabine {
  const kit = tem(b?.kitSeg);
  return {
    concha: kit || b?.banco === "concha",
    cinto: kit || tem(b?.cinto),
    volante: b?.volanteDir || "serie",
    painel: b?.painelInt || "serie",
    alivio: b?.alivioCab === "sim",
    giro: tem(b?.relGiro),
  };
}

/** Everything of a cabin that changes its picture, as one text. */
export function chaveCabine(b?: Partial<Build> | null): string {
  const { concha, cinto, volante, painel, alivio, giro } = cabineDe(b);
  return `${concha ? "c" : "s"}${cinto ? 1 : 0}${volante}${painel}${alivio ? 1 : 0}${giro ? "g" : ""}`;
}

/** Builds of saves older than the cabin parts get them as the factory fits them. */
export function instalaCabine(): void {
  buildOf.estende("art", (antes) => (id) => {
    const b = antes(id);
    b.volanteDir ||= "serie";
    b.painelInt ||= "serie";
    b.alivioCab ||= "nao";
    return b;
  });
}
