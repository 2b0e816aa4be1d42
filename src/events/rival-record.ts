import { DEGRAUS, mkBuild, reservDeRival, RIVAIS, rivalTune, tuneDegrau } from "../catalogue";
import type { RivalDoTicket } from "../race";
import type { ItemDeCorrida } from "./board-items";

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

function rivalComNome(chave: string): RivalDoTicket {
  const { nome, char, car, build, paint, num, ajuste } = RIVAIS[chave];
  const b = { ...build, paint, num: num || numeroDaPorta(nome) };
  return comReservatorio({ nome, char: char ?? undefined, car, b, t: rivalTune(car, b, ajuste) });
}

function rivalDoQuadro({ nome, char, degrau, paint, roda, visual }: ItemDeCorrida): RivalDoTicket {
  const passo = DEGRAUS[degrau];
  const b = mkBuild(passo.car, { ...passo.b, paint, roda, visual, num: numeroDaPorta(nome) });
  return comReservatorio({ nome, char: char ?? undefined, car: passo.car, b, t: tuneDegrau(passo, b) });
}

/** The opponent of a ticket, from a key of `RIVAIS` or an item of the event board. */
export const rivalDe = (quem: string | ItemDeCorrida): RivalDoTicket =>
  typeof quem === "string" ? rivalComNome(quem) : rivalDoQuadro(quem);
