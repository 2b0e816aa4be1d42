import { cvNaRegra, CV_MAX_201, soCorre402 } from "../../rules";
import { CARS, soPista, carroCurto } from "../../catalogue";
import { type Build, type Corrida, ganchos, milhar, S, type Tune } from "../../core";
import { abrirCorrida, distDe } from "./ticket";
import { buildOf, tuneOf } from "../../save";
import { irModo, modo, toast } from "../../shell";
import { LEN } from "../../sim";

export const MSG_201 =
  "Acima de 3.500 cv o carro só corre 402 m. Baixe a pressão no Módulo ou corra uma prova de 402 m.";
/** What a sponsor adds to a win at most, as a share of the prize. */
export const BONUS_PATRO_MAX = 0.2;

/** The cv that the rules count for a car, the player's own without a build; 0 when it has no engine. */
export const cvLimite = (id: string | null | undefined, b?: Build | null, t?: Tune | null): number =>
  id && id in CARS ? cvNaRegra(id, b ?? buildOf(id), t ?? tuneOf(id)) : 0;

/** The car runs the quarter mile only. */
export const acimaDe201 = (id: string, b?: Build, t?: Tune): boolean =>
  id in CARS && soCorre402(id, b ?? buildOf(id), t ?? tuneOf(id));

export const podeCorrer201 = (id: string, b?: Build, t?: Tune): boolean => !acimaDe201(id, b, t);

/** A race counts as one over 201 m; on the street every one does. */
export const corre201 = (dist?: number, local?: string): boolean => dist !== 402 || local === "rua";

export const msgSoPista402 = (id: string): string =>
  `O ${carroCurto(id)} só corre nos 402 m do Autódromo: procure uma prova de 402 m ou o treino nos 402 m.`;

export const msgSoPistaRua = (id: string): string =>
  `O ${carroCurto(id)} é carro só de pista: não tem placa, farol nem como andar na rua. Ele corre nos 402 m do Autódromo.`;

/** Why a car may not run the 201 m, or null. */
export function motivo201(id: string | undefined = S?.cur, b?: Build, t?: Tune): string | null {
  if (!id || !(id in CARS)) return null;
  if (soPista(id)) return msgSoPista402(id);
  const cv = cvLimite(id, b, t);
  return cv > CV_MAX_201 ? `${MSG_201} (O ${CARS[id].nome} está com ${milhar(cv)} cv.)` : null;
}

/** Why a track-only car may not drive on the street, or null. */
export const motivoRua199 = (id: string | undefined = S?.cur): string | null =>
  id && soPista(id) ? msgSoPistaRua(id) : null;

/** Why a car may not run over that distance at that place, as it is set or with another tune; null when it may. */
export const foraDaDistancia = (id: string, dist?: number, local?: string, t?: Tune): string | null =>
  (local === "rua" ? motivoRua199(id) : null) ?? (corre201(dist, local) ? motivo201(id, undefined, t) : null);

/** Why the current car may not run that race, or null. */
function recusa(c: Corrida): string | null {
  const curta = distDe(c) <= LEN + 1;
  if (soPista(S.cur) && (c.livre || c.local === "rua")) return msgSoPistaRua(S.cur);
  return !c.livre && curta ? motivo201() : null;
}

export function instalaRegrasDePotencia(): void {
  Object.assign(ganchos, {
    acimaDe201,
  } satisfies Partial<typeof ganchos>);
  abrirCorrida.estende("career", (antes) => (c) => {
    const motivo = recusa(c);
    if (!motivo) {
      antes(c);
      return;
    }
    toast(motivo, "pe");
    // The scene would wait for a race that doesn't come.
    if (modo === "cena") irModo("hub");
  });
}
