import { premioDif } from "../../save";
import type { Clima } from "../../sim";
import type { FaseDeCorrida } from "./phases";
import { jaVenceuCirc, type Vaga } from "./standing";

/** What a race and a boss pay who has beaten them before, as a share. */
export const REPETE_CIRC = 0.4;
export const REPETE_CHEFE = 0.4;

const MAIS_POR_CORRIDA = 0.12;
const CHEFE = 3;

/** The prize before it is rounded. */
export function premioBaseCircuito(F: FaseDeCorrida, vaga: Vaga): number {
  const repete = jaVenceuCirc(F, vaga);
  if (vaga === "chefe") return F.premio * (repete ? REPETE_CHEFE : CHEFE);
  return F.premio * (repete ? REPETE_CIRC : 1 + MAIS_POR_CORRIDA * vaga);
}

/** Street races in the rain pay this much more, as a share. */
export const bonusChuva = ({ local }: FaseDeCorrida, { chuva, forte }: Clima): number =>
  local !== "rua" || !chuva ? 0 : forte ? 0.5 : 0.25;

/** The prize as it is paid; without a weather, that of a dry day. */
export function premioCircuito(F: FaseDeCorrida, vaga: Vaga, clima?: Clima): number {
  const base = premioBaseCircuito(F, vaga) * (1 + (clima ? bonusChuva(F, clima) : 0));
  // Halves go up, whatever the product's last binary digit says.
  return premioDif(Math.round(Number((base / 50).toFixed(6))) * 50);
}
