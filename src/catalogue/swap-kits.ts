import type { Build } from "../core/records";
import { CARS } from "./car-models";
import { ADAPTACOES } from "./swap-kit-table";
import { porModelo } from "../core/unit-ids";

export type KitSwap = [preco: number, desc: string];

const kits: Record<string, Record<string, KitSwap>> = {};
for (const { fam, precos, desc } of ADAPTACOES) {
  for (const [modelo, preco] of Object.entries(precos)) (kits[modelo] ??= {})[fam] = [preco, desc];
}

/** Adaptation kits by model and engine family. */
export const KITS_SWAP = porModelo(kits);

/** The kit that puts an engine of that family into the car. */
export function kitSwap(car: string, fam: string): { preco: number; desc: string } {
  const modelo = CARS[car];
  if (!modelo || modelo.motor === fam) return { preco: 0, desc: "Motor original do carro: entra direto." };
  const doModelo = KITS_SWAP[car];
  const [preco, desc] =
    doModelo && Object.hasOwn(doModelo, fam) ? doModelo[fam] : [5000, "Kit de adaptação sob medida."];
  return { preco, desc };
}

/** No kit is due: it is the factory family, or this car has paid for it once. */
export const kitPago = (car: string, fam: string, b: Partial<Build> | null | undefined): boolean =>
  !CARS[car] || CARS[car].motor === fam || !!b?.kits?.includes(fam);
