import {
  carroPronto,
  coresPiloto,
  luzesDaArte,
  pecasDoCarro,
  rodaSprite,
  semCapaceteEm,
  type TrajePiloto,
} from "../../art";
import { wheelSet } from "../../catalogue";
import { type Build, type Race, MAN, carMetaKey } from "../../core";
import { leRoda } from "../../exhaust_wheels";

declare module "../../core/records" {
  interface Race {
    /** Its cars being painted; yields true where it waits for their art. */
    _carros?: Iterator<boolean, void>;
  }
}

/** Art that is still on its way holds the first picture up for so long at most, ms. */
const ESPERA_MS = 1500;

interface NaCena {
  id: string;
  b: Build;
  piloto?: TrajePiloto;
}

function* pintaCarros(carros: readonly NaCena[]): Generator<boolean, void> {
  const ate = performance.now() + ESPERA_MS;
  for (const { id, b, piloto } of carros) {
    while (!carroPronto(id) && performance.now() < ate) yield true;
    for (const _ of pecasDoCarro(id, b, { piloto })) yield false;
    const meta = MAN?.cars?.[carMetaKey(id, b)];
    if (!meta) continue;
    luzesDaArte(meta);
    yield false;
    for (const w of wheelSet(id, b)) {
      const folha = rodaSprite(meta.model, w, w.rim, w.tire);
      if (folha) for (const _ of leRoda(folha)) yield false;
    }
  }
}

/** Paints the cars of a race ahead of its first picture, for so many ms; true when they stand. */
export function adiantaCarros(R: Race, prazoMs: number): boolean {
  const { s, rival } = R;
  R._carros ??= pintaCarros([
    // Nobody sits in it while the card before the race is read.
    { id: s.id, b: s.b, piloto: R.fase === "lobby" ? undefined : (R._pil ??= coresPiloto(semCapaceteEm(R.local))) },
    ...(rival ? [{ id: rival.car, b: rival.b }] : []),
  ]);
  const fim = performance.now() + prazoMs;
  for (;;) {
    const { done, value: espera } = R._carros.next();
    if (done) return true;
    if (espera || performance.now() >= fim) return false;
  }
}
