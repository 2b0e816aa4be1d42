import { S } from "../../core";
import { chanceContra, tempoDoCarroEmPartes } from "../circuit/win-chance";
import { tempoDoRivalDaOferta } from "./agenda-race";
import type { Oferta } from "./agenda-record";
import { carroServe } from "./offers";

/** Where a time is set beforehand, the quicker car wins no more often than the other. */
const TEMPO_MARCADO = ["bracket", "indice"];
const BATERIAS = 3;

/** Chance that the car in use wins it. */
function* chanceNaOferta(of: Oferta): Generator<void, number> {
  const { formato, local, dist } = of;
  if (TEMPO_MARCADO.includes(formato)) return 0.5;
  const chance = chanceContra(yield* tempoDoRivalDaOferta(of), yield* tempoDoCarroEmPartes(local, null, dist));
  return formato === "elim8" ? chance ** BATERIAS : chance;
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
