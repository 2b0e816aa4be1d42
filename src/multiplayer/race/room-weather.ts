import type { Clima } from "../../sim";
import type { SalaDoRacha } from "../live/state";

/** Both racers see the same light: the room's code decides between day and night. */
export function noiteNaSala({ codigo, id }: Pick<SalaDoRacha, "codigo" | "id">): boolean {
  let h = 7;
  for (const c of codigo || id) h = (Math.imul(h, 31) + c.charCodeAt(0)) >>> 0;
  return h % 2 === 1;
}

/** Mild air and a prepared track: nobody wins by the weather. */
export const climaSala = (sala: Pick<SalaDoRacha, "codigo" | "id">): Clima => ({
  temp: 22,
  umid: 50,
  pressao: 1013,
  noite: noiteNaSala(sala),
  dens: 1,
  preparo: 1,
  chuva: false,
  forte: false,
  molhado: 1,
  chuvaInt: 0,
  desc: "ameno",
});
