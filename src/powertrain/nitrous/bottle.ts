import { part, type PecaDe } from "../../catalogue";
import { type Build, clamp, ganchos, linha, S, type Tune, brl, fmt1 } from "../../core";
import { pagar, salvar } from "../../save";
import { toast } from "../../shell";
import { climaDoDia, nitroCfg, psiDaTemp } from "../../sim";

/** The nitrous bottle of one car. */
export interface Garrafa {
  /** The kit that it came with. */
  kit: string;
  /** Nitrous left, and what fits in, kg. */
  kg: number;
  cap: number;
}

declare module "../../core/records" {
  interface Save {
    /** Nitrous bottles by car. */
    nitro?: Record<string, Garrafa>;
  }
}

/** R$ per kg of nitrous. */
export const NITRO_PRECO_KG = 60;

const kitDe = (b: Build): PecaDe<"nitro"> | undefined =>
  b.nitro && b.nitro !== "nao" ? part("nitro", b.nitro) : undefined;

export const temNitro = (b: Build): boolean => !!kitDe(b);

/** A bottle heater is fitted. */
export const aqNoBuild = (b: Build): boolean => !!b.aqNitro && b.aqNitro !== "nao";

export const fmtKg = (kg: number): string => `${fmt1(kg)} kg`;

const buildDoSave = (car: string): Build | undefined => linha(S.builds, car);

/**
 * The bottle of a car; null without a kit. Only for the car as it stands: another kit brings a new, full bottle. Callers
 * change its content in place.
 */
export function garrafaDe(car: string, b?: Build): Garrafa | null {
  const build = S ? (b ?? buildDoSave(car)) : undefined;
  const kit = build && kitDe(build);
  if (!kit) return null;
  const cap = kit.kg ?? 0;
  S.nitro ??= {};
  if (!Object.hasOwn(S.nitro, car) || S.nitro[car]?.kit !== kit.id) S.nitro[car] = { kit: kit.id, kg: cap, cap };
  const g = S.nitro[car];
  g.cap = cap;
  g.kg = clamp(Number(g.kg) || 0, 0, cap);
  return g;
}

/** What filling the bottle costs. */
export const custoRecarga = (g: Garrafa | null): number =>
  g ? Math.round(Math.max(0, g.cap - g.kg) * NITRO_PRECO_KG) : 0;

/** Fills the bottle. False when it is full, or when the money doesn't reach. */
export function recarregarGarrafa(car: string): boolean {
  const g = garrafaDe(car);
  if (!g) return false;
  const preco = custoRecarga(g);
  if (preco === 0) {
    toast("A garrafa já está cheia.");
    return false;
  }
  if (!pagar(preco)) return false;
  g.kg = g.cap;
  salvar();
  ganchos.somUi?.("ok");
  toast(`Garrafa recarregada: ${fmtKg(g.cap)} de óxido nitroso por ${brl(preco)}.`, "ok");
  return true;
}

/** The day's temperature, °C. */
export const tempDoDia = (): number => climaDoDia(S?.dia ?? 1).temp;

/** Pressure of the bottle today, psi. */
export function psiHoje(_car: string, b: Build, t: Tune, clima?: { temp: number }): number {
  if (aqNoBuild(b)) return clamp(nitroCfg(t).aqPsi, 800, 1100);
  return psiDaTemp(clima?.temp ?? tempDoDia());
}
