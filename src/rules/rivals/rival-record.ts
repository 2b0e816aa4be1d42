import { DEGRAUS } from "./rival-tables";
import { reservDeRival } from "../../sim";
import { RIVAIS, tuneDegrau } from "./rivals";
import { rivalTuneEmPartes } from "./rival-tune";
import { mkBuild } from "../../catalogue";
import { type Build, deUmaVez } from "../../core";
import type { RivalDoTicket } from "./ticket-rival";

/** Somebody who came with a car of the rival ladder. */
export interface PilotoDaEscada {
  nome: string;
  char: string | null;
  /** Step of `DEGRAUS`. */
  degrau: number;
  paint: string;
  roda: string;
  visual: string;
}

/** A driver without a number of their own always gets the same one: 1 to 98. */
export function numeroDaPorta(nome: string): number {
  let h = 7;
  for (let i = 0; i < nome.length; i++) h = (h * 31 + nome.charCodeAt(i)) % 997;
  return 1 + (h % 98);
}

/** A tune is made for the build with its reservoir still as fitted. */
function comReservatorio(r: RivalDoTicket): RivalDoTicket {
  r.b.reserv = reservDeRival(r.car, r.b, r.t);
  return r;
}

/** The car of a driver of `RIVAIS`: a copy, in the driver's colour and with their number. */
export function carroComNome(chave: string): { car: string; b: Build } {
  const { nome, car, build, paint, num } = RIVAIS[chave];
  return { car, b: { ...build, paint, num: num || numeroDaPorta(nome) } };
}

/** `rivalDe` for a driver of `RIVAIS`, with a pause every few milliseconds. */
export function* rivalComNome(chave: string): Generator<void, RivalDoTicket> {
  const { nome, char, ajuste } = RIVAIS[chave];
  const { car, b } = carroComNome(chave);
  const t = yield* rivalTuneEmPartes(car, b, ajuste);
  return comReservatorio({ nome, char: char ?? undefined, car, b, t });
}

/** The car that an item's driver comes with. */
export function carroDoItem({ nome, degrau, paint, roda, visual }: PilotoDaEscada): { car: string; b: Build } {
  const { car, b } = DEGRAUS[degrau];
  return { car, b: mkBuild(car, { ...b, paint, roda, visual, num: numeroDaPorta(nome) }) };
}

function rivalDoQuadro(it: PilotoDaEscada): RivalDoTicket {
  const { car, b } = carroDoItem(it);
  return comReservatorio({
    nome: it.nome,
    char: it.char ?? undefined,
    car,
    b,
    t: tuneDegrau(DEGRAUS[it.degrau], b),
  });
}

/** The opponent of a ticket, from a key of `RIVAIS` or an item of the event board. */
export const rivalDe = (quem: string | PilotoDaEscada): RivalDoTicket =>
  typeof quem === "string" ? deUmaVez(rivalComNome(quem)) : rivalDoQuadro(quem);
