import { type Corrida, S } from "../core";
import { corrida } from "../race";
import { type Clima, climaDoDia } from "../sim";

/** Grip of a track that was wetted for the race. */
const MOLHADO = 0.86;

/** The weather of a day, whatever the current ticket asks for. */
let climaSemPipa = (dia: number): Clima => climaDoDia(dia);

/** The day's weather on a track wetted for the race; on a rainy day nothing is missing. */
export function climaMolhado(dia: number): Clima {
  const clima = climaSemPipa(dia);
  if (clima.chuva) return clima;
  return {
    ...clima,
    chuva: true,
    forte: false,
    molhado: MOLHADO,
    preparo: Number((clima.preparo * MOLHADO).toFixed(3)),
    chuvaInt: 0.2,
    desc: "pista molhada",
    pipa: true,
  };
}

/** The weather that a rival's natural time counts with. */
export const climaDaCorrida = (c: Corrida): Clima => (c.molhada ? climaMolhado : climaSemPipa)(S.dia);

/** While a wet-track ticket is open, it is wet on every day that anybody asks for. */
export function instalaPistaMolhada(): void {
  climaSemPipa = climaDoDia.estende("events", (antes) => (dia) => (corrida?.molhada ? climaMolhado : antes)(dia));
}
