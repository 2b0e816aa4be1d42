import { ganchos, type Save } from "../core";
import { CARS } from "../catalogue";
import { ehRegistro } from "../core/kinds";
import { limpaAcerto } from "../sim";
import { migrarCarros } from "./repairs/changed-models";
import { migrarRoupa } from "./repairs/fire-suit";
import { migrarColetorEsc, migrarComb } from "./repairs/fuel-system";
import { devolveFunnyCarEstoque } from "./repairs/funny-car";
import { migrarMissoes } from "./repairs/missions";
import { migrarRodas, migrarV09 } from "./repairs/renamed-parts";
import { aposentarCarros } from "./repairs/retired-models";
import { rivaisDoSave } from "./repairs/rivals-of-save";
import { saneiaSave } from "./repairs/sanity";
import { migrar } from "./repairs/version";
import { poeS, S } from "../core/loaded-game";

/** A save is being repaired: nothing may be written until it is whole. */
export let preparando = false;

/** Every repair of a loaded save. The order is part of the format: later steps build on earlier ones. */
function reparaSave(s: Save): void {
  migrarCarros(s);
  aposentarCarros(s);
  migrarRoupa(s);
  saneiaSave(s);
  migrarV09(s);
  migrarRodas(s);
  migrarMissoes(s);
  migrarComb(s);
  migrarColetorEsc(s);
  ganchos.migrarAgenda?.(s);
  ganchos.migrarKits?.(s);
  ganchos.devolveDaMesa?.(s);
  devolveFunnyCarEstoque(s);
  // A job on a car that nobody knows can't be opened, done or given back.
  if (s.cliente && !(s.cliente.car in CARS)) Object.assign(s, { cliente: null, bancada: "meu" });
  // The player's own tunes are repaired when they are first read.
  for (const carro of [s.cliente, ...rivaisDoSave(s)]) if (carro) limpaAcerto(carro.car, carro.b, carro.t);
  if (!ehRegistro(s.usouObj)) s.usouObj = ganchos.usoObjDoSave?.(s) ?? {};
}

/**
 * The one way in for a stored game, a file and a code: the seal check, the present format and every repair, on a copy.
 * Null when this version can't play the record. Neither the loaded game nor the store changes.
 */
export function preparaSave(registro: unknown): Save | null {
  if (!ehRegistro(registro)) return null;
  const carregado = S;
  preparando = true;
  try {
    const s = migrar(structuredClone(registro) as unknown as Save);
    if (!s) return null;
    // Some repairs ask operations that read the loaded game, such as a car's sale value.
    poeS(s);
    reparaSave(s);
    return s;
  } catch (erro) {
    console.warn("[save] não foi possível preparar o jogo salvo", erro);
    return null;
  } finally {
    poeS(carregado);
    preparando = false;
  }
}
