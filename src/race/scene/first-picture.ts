import {
  carroPronto,
  coresPiloto,
  estadoPilotoTraco,
  estadoPilotoTracoVis,
  estadoPilotoVis,
  luzesDaArte,
  pecasDoCarro,
  posePiloto,
  quadroPiloto,
  rodaSprite,
  semCapaceteEm,
  type TrajePiloto,
} from "../../art";
import { idArte, wheelSet } from "../../catalogue";
import { type Build, type Race, MAN, carMetaKey } from "../../core";
import { leRoda } from "../../exhaust_wheels";
import {
  adiantaArvore,
  adiantaCenario,
  adiantaChao,
  cenarioDaCorrida,
  cenarioDaTela,
  type CenarioMontado,
  preparaBorroesCen,
} from "../../venues";
import { instrumentosQueFaltam } from "../entry/instrument-warm-up";
import { trajeDoRival } from "../rival/far-lane";
import { corrida } from "../state";
import { adiantaFumaca } from "./tyre-smoke";

declare module "../../core/records" {
  interface Race {
    /** What its first picture shows being painted; yields true where it has to wait for something. */
    _pintura?: Iterator<unknown, void>;
  }
}

/** What is painted ahead takes so much of a frame, ms. */
const POR_QUADRO_MS = 8;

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

/** The drivers as they sit on the line: each of them takes a good part of a frame. */
function* pintaPilotos({ s, rival, _pil }: Race): Generator<unknown, void> {
  quadroPiloto(idArte(s.id, s.b), s.b, _pil, posePiloto(s, estadoPilotoVis(s, s.b, s.id)), true);
  yield;
  if (!rival) return;
  const { car, b } = rival;
  const parado = estadoPilotoTracoVis(car, b, { pilotoEst: estadoPilotoTraco(rival, null, 0) }, null, -1);
  quadroPiloto(idArte(car, b), b, rival._pil, posePiloto(rival, parado, -1), true);
  yield;
}

/** What stands on the place, the cars and their smoke, one after the other. */
function* pintaCena(R: Race, C: CenarioMontado): Generator<unknown, void> {
  while (!preparaBorroesCen(C, 0)) yield;
  yield* adiantaChao(C, R.dist);
  if (R.local === "pista") yield* adiantaArvore(C.pal.ehNoite);
  while (R._rivalVem) yield true;
  const { s, rival } = R;
  // Nobody sits in them while the card before the race is read.
  const vazios = R.fase === "lobby";
  yield* pintaCarros([
    { id: s.id, b: s.b, piloto: vazios ? undefined : (R._pil ??= coresPiloto(semCapaceteEm(R.local))) },
    ...(rival ? [{ id: rival.car, b: rival.b, piloto: vazios ? undefined : trajeDoRival(R, rival) }] : []),
  ]);
  if (!vazios) {
    yield* pintaPilotos(R);
    yield* instrumentosQueFaltam(R);
  }
  yield* adiantaFumaca(C.pal);
}

/** A new place and its cars take several frames to paint: until they stand the last picture stays on the screen. */
export function lugarPronto(R: Race): boolean {
  R._cen ??= cenarioDaCorrida(corrida, R.clima);
  if (R._efx) return true;
  if (!adiantaCenario(R._cen)) return false;
  R._pintura ??= pintaCena(R, cenarioDaTela(R._cen));
  const fim = performance.now() + POR_QUADRO_MS;
  for (;;) {
    const { done, value: espera } = R._pintura.next();
    if (done) return true;
    if (espera === true || performance.now() >= fim) return false;
  }
}
