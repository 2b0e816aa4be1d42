import type { ConfigCenario, Corrida } from "../core";
import { climaDoDia } from "../sim";
import { S } from "../shell";

/** The backdrop of a race, chosen once from its ticket. */
export function cenarioDaCorrida(C: Corrida | null, clima?: { noite: boolean; chuva: boolean }): ConfigCenario {
  const { noite, chuva } = clima ?? (S ? climaDoDia(S.dia) : { noite: true, chuva: false });
  const rua = C?.local === "rua";
  return { id: rua ? "avenida" : "pista", periodo: noite ? "noite" : rua ? "anoitecer" : "dia", chuva };
}

/** The backdrop of a place. */
export function cenarioPorLocal(local: string, _o: object = {}): ConfigCenario {
  return local === "pista" ? cenarioDaCorrida(null) : { id: "avenida", periodo: "noite", chuva: false };
}
