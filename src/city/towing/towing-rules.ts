import { CARS, ehTubular, PARTS, carroCurto } from "../../catalogue";
import { type Build, S } from "../../core";
import { buildOf } from "../../save";
import { defaultTune, massaEixos } from "../../sim";
import { impedeCorrer } from "../../workshop";

/** What a trailer weighs whose part doesn't say so, kg. */
const TARA = 450;
/** The driver, whom a car's mass includes, doesn't ride on the trailer, kg. */
const MOTORISTA = 80;

const existe = (id: string): boolean => Object.hasOwn(CARS, id);

export const temEngate = (b: Build): boolean => !!b.engate && b.engate !== "nao";

const carretinha = (): (typeof PARTS.carretinha)[number] | undefined =>
  PARTS.carretinha.find(({ id }) => id === S.carretinha);

export const temCarretinha = (): boolean => !!carretinha();

export const taraCarretinha = (): number => (carretinha() ?? PARTS.carretinha[0])?.tara ?? TARA;

/** What a car can tow, kg; 0: nothing. */
export const capacidadeReboque = (id: string, b: Build): number =>
  !existe(id) || ehTubular(b) ? 0 : (CARS[id].reboque ?? 0);

/** Why a car takes no hitch, or null. */
export function motivoSemEngate(id: string, b: Build): string | null {
  if (ehTubular(b))
    return (
      "Chassi tubular não tem onde prender o engate: o carro de corrida vai em cima da carretinha, " +
      "não na frente dela."
    );
  return capacidadeReboque(id, b) ? null : `O ${carroCurto(id)} não aceita engate: não tem estrutura para rebocar.`;
}

/** What a car weighs on the trailer, kg. */
export function pesoRebocado(id: string, b = buildOf(id)): number {
  try {
    const t = Object.hasOwn(S.tunes, id) ? S.tunes[id] : defaultTune(id, b);
    const kg = massaEixos(id, b, t).total - MOTORISTA;
    if (Number.isFinite(kg)) return Math.round(kg);
  } catch {
    // Its model's mass serves.
  }
  return CARS[id].massa;
}

/** Why a car can't take another one on the trailer, or null. */
export function motivoNaoLeva(rb: string, id: string): string | null {
  if (rb === id) return "É o próprio carro.";
  const b = buildOf(rb);
  if (!temEngate(b)) return "Sem engate.";
  if (!temCarretinha()) return "Sem carretinha.";
  const parado = impedeCorrer(rb);
  if (parado) return parado;
  return taraCarretinha() + pesoRebocado(id) > capacidadeReboque(rb, b) ? "Pesa demais." : null;
}

/** The owned cars that a car can take on the trailer. */
export const quemLeva = (rb: string): string[] => S.owned.filter((id) => existe(id) && !motivoNaoLeva(rb, id));

/** The strongest car of the garage that can take a car, or null. */
export function rebocadorPara(id: string): string | null {
  const forca = (rb: string): number => capacidadeReboque(rb, buildOf(rb));
  return S.owned
    .filter((rb) => existe(rb) && !motivoNaoLeva(rb, id))
    .reduce<string | null>((melhor, rb) => (melhor && forca(melhor) >= forca(rb) ? melhor : rb), null);
}
