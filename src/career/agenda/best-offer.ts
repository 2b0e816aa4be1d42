import { S } from "../../core";
import { chanceContra, tempoDoCarroEmPartes } from "../circuit/win-chance";
import { tempoDoRivalDaOferta } from "./agenda-race";
import type { Oferta } from "./agenda-record";
import { SO_PILOTO } from "./competitions";
import { carroServe } from "./offers";

const BATERIAS = 3;

/** A rival who is quicker by no more than this share of the time is passed with parts until the race. */
const AO_ALCANCE = 0.05;
/** As sure as that is. */
const PROVAVEL = 0.8;
/** No heat of several is surer. */
const NA_CHAVE = 0.6;

/** Where the car doesn't decide; whoever drives an index flat out runs under it. */
const DO_PILOTO = 0.5;
const NO_INDICE = 0.25;

/** Chance that the car in use wins it. */
function* chanceNaOferta(of: Oferta): Generator<void, number> {
  const { formato, local, dist } = of;
  if (SO_PILOTO.includes(formato)) return formato === "indice" ? NO_INDICE : DO_PILOTO;
  const dele = yield* tempoDoRivalDaOferta(of);
  const meu = yield* tempoDoCarroEmPartes(local, null, dist);
  const chance = chanceContra(dele, meu);
  if (formato === "elim8") return Math.min(chance, NA_CHAVE) ** BATERIAS;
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
