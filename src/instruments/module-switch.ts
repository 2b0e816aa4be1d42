import { CARS } from "../catalogue";
import { S } from "../core";
import { salvar } from "../save";
import type { E } from "../sim";

declare module "../core/records" {
  interface Save {
    /** Module screen on or off, by car; only what differs from the default. */
    telaMod?: Record<string, boolean>;
  }
}

/** The module whose screen an engine has; "none" for engines without one. */
export function ecuDaTela(E: Pick<E, "ecu" | "diesel"> | null | undefined): string {
  if (!E) return "none";
  if (E.diesel) return E.diesel.md === "mdp" ? "mdp" : "none";
  return E.ecu || "none";
}

const daBuild = (id: string): string => (S && Object.hasOwn(S.builds, id) && S.builds[id].ecu) || "none";

/** Module that the car left the factory with. */
export const ecuDeFabrica = (id: string): string => CARS[id]?.serie?.ecu ?? "none";

export const moduloOriginal = (id: string, ecu = daBuild(id)): boolean => ecu !== "none" && ecu === ecuDeFabrica(id);

/** A factory module starts without its screen, an added one with it. */
export function telaModuloLigada(id: string, ecu = daBuild(id)): boolean {
  const escolhida = S?.telaMod && Object.hasOwn(S.telaMod, id) ? S.telaMod[id] : undefined;
  return escolhida ?? !moduloOriginal(id, ecu);
}

/** The screen stands in the dashboard. */
export const telaModuloNoPainel = (id: string, ecu = daBuild(id)): boolean =>
  ecu !== "none" && telaModuloLigada(id, ecu);

export function ligaTelaModulo(id: string | undefined, liga: boolean, ecu?: string): void {
  if (!S || !id) return;
  const { [id]: _antes, ...outros } = S.telaMod ?? {};
  const padrao = !moduloOriginal(id, ecu ?? daBuild(id));
  S.telaMod = liga === padrao ? outros : { ...outros, [id]: liga };
  salvar();
}
