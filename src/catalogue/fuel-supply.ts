import type { Build } from "../core";
import { alimInj } from "./car-kind";
import { PARTS, type PecaBomba, part } from "./parts";

/** Pump that each injector kit comes with. */
export const BOMBA_DO_KIT: Record<string, string> = {
  b24: "serie",
  b36: "eletrica",
  b60: "alta",
  b8x60: "dupla",
  b8x80: "mec",
  b8x120: "mec",
  b8x160: "eng",
  b16x160: "eng",
};

/** cv of engine power on petrol that the pump feeds. */
export function capBomba(bomba: PecaBomba | null | undefined, cil: number): number {
  if (bomba?.cap) return bomba.cap;
  return cil >= 8 ? 380 : cil >= 6 ? 270 : 170;
}

/** lb/h that the injectors ask of the pump; 0 for a kit without injectors. */
function pedidoDosBicos(bicos: string, cil: number): number {
  const kit = part("bicos", bicos === "b16x160" ? "b720" : bicos);
  return kit?.n ? 1.6 * kit.lbh * kit.n * cil : 0;
}

/** The pump that suits the build's injector kit: the first in the catalogue that is strong enough. */
export function bombaDoKit(b: Partial<Build>, cil = 4): string {
  const bicos = b.bicos ?? "";
  const conhecido = Object.hasOwn(BOMBA_DO_KIT, bicos);
  const doKit = conhecido ? BOMBA_DO_KIT[bicos] : "serie";
  if (!alimInj(b.alim)) return doKit;

  const precisa = Math.max(pedidoDosBicos(bicos, cil), capBomba(part("bomba", doKit), cil));
  const candidatas = PARTS.bomba.filter((p) => !conhecido || (p.id !== "promod" && p.id !== "dragster"));
  return (candidatas.find((p) => capBomba(p, cil) >= precisa) ?? candidatas[candidatas.length - 1]).id;
}
