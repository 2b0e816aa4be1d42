import { S } from "../../core";
import { chanceContra, tempoDoCarroEmPartes } from "../circuit/win-chance";
import { tempoDoRivalDaOferta } from "./agenda-race";
import type { Oferta } from "./agenda-record";
import { SO_PILOTO } from "./competitions";
import { carroServe } from "./offers";

const BATERIAS = 3;

/** A rival who is quicker by no more than this share of the time is passed with parts until the race. */
const AO_ALCANCE = 0.05;
/** As sure as that is, and no heat of several is surer. */
const PROVAVEL = 0.6;

/** Chance that the car in use wins it. */
function* chanceNaOferta(of: Oferta): Generator<void, number> {
  const { formato, local, dist } = of;
  if (SO_PILOTO.includes(formato)) return 0.5;
  const dele = yield* tempoDoRivalDaOferta(of);
  const meu = yield* tempoDoCarroEmPartes(local, null, dist);
  const chance = chanceContra(dele, meu);
  if (formato === "elim8") return Math.min(chance, PROVAVEL) ** BATERIAS;
  return meu <= dele * (1 + AO_ALCANCE) ? Math.max(chance, PROVAVEL) : chance;
}

/** Of the week's open offers the one that promises the car in use most invitation points; null when it may enter none. */
export function* ofertaQueRende(): Generator<void, Oferta | null> {
  let [melhor, pontos]: [Oferta | null, number] = [null, 0];
  for (const of of S.agenda?.ofertas ?? []) {
    if (of.inscricao > S.money || !carroServe(S.cur, of)) continue;
    const espera = of.pontos * (yield* chanceNaOferta(of));
    if (espera > pontos) [melhor, pontos] = [of, espera];
  }
  return melhor;
}
