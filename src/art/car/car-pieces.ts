import { idArte, wheelSet } from "../../catalogue";
import { type Build, ganchos } from "../../core";
import { canvasDe } from "../../platform";
import { arcosEmPartes } from "../wheels/arches";
import { rodaSprite } from "../wheels/wheel-sprite";
import { img, ready } from "../../shell";
import { arteDe, arteLateral, mascaraLateral } from "../art-records";
import type { TrajePiloto } from "../driver/driver-record";
import { mascaraEmPartes } from "../paint";
import { corpoEmPartes } from "./body-sprite";

/** With a driver at the wheel, and wheels that turn or show one frame alone. */
interface OpcoesDasPecas {
  piloto?: TrajePiloto;
  parado?: number;
}

/** Paints what the side view of a car is put together from, a piece at a time; each of them is kept. */
export function* pecasDoCarro(id: string, b: Build, { piloto, parado }: OpcoesDasPecas = {}): Generator<void> {
  const arteId = idArte(id, b);
  const meta = arteDe(arteId, b);
  if (!meta) return;
  const arte = img(arteLateral(meta.model));
  const mascara = img(mascaraLateral(meta.model));
  if (!ready(arte) || !ready(mascara)) return;
  yield* mascaraEmPartes(arte, mascara, meta.base, arte.naturalWidth, arte.naturalHeight);
  yield;
  const classe = ganchos.preparaCatDoSprite?.(arteId, b);
  if (classe) yield* classe;
  ganchos.catDoSprite?.(arteId, b);
  yield;
  yield* corpoEmPartes(arteId, b, piloto);
  yield;
  const folhas = [];
  for (const roda of wheelSet(arteId, b)) {
    folhas.push(rodaSprite(meta.model, roda, roda.rim, roda.tire, parado));
    yield;
  }
  // Where the pipes come out is measured on the body.
  ganchos.pontaEscape?.(arteId, b);
  yield;
  ganchos.desenhaSaidaEscape?.(canvasDe(1, 1)[1], arteId, b, 0, 0);
  yield;
  const [tras, frente] = folhas;
  // While the wheels were painted its cache may have let it go.
  const corpo = yield* corpoEmPartes(arteId, b, piloto);
  if (corpo && tras && frente) yield* arcosEmPartes(corpo, meta, [tras.Rt, frente.Rt], [tras.garra, frente.garra]);
}
