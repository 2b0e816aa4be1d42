import { S } from "../../core";
import { entrarEvento, EVENTOS } from "../../events";
import { missaoComObj, tocaAberturaPendente } from "../missions/deferred-scene";
import { atualizaVarsRivais } from "../rivals/scoreboard";
import { entrarFormato } from "./entry-window";

/** Takes over a story race that has a scene still to be played, or a format of its own; true when it did. */
export function entrarEventoHist(id: string): boolean {
  if (!S || !Object.hasOwn(EVENTOS, id)) return false;
  if (tocaAberturaPendente(missaoComObj("evento", "ev", id), () => entrarEvento(id))) return true;
  atualizaVarsRivais();
  if (!EVENTOS[id].formato) return false;
  entrarFormato(id);
  return true;
}
