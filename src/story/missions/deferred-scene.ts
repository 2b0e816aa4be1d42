import { salvar } from "../../save";
import { S } from "../../core";
import { MISSOES } from "../../events";
import type { Missao, ObjetivoMissao, TipoObjetivo } from "../../rules";
import { atualizaVarsRivais } from "../rivals/scoreboard";
import { fila, tocarFila } from "../../characters";
import { ativa, estadoDe } from "./missions";

/** The first mission under way that still asks for that, such as a race by its id. */
export function missaoComObj<T extends TipoObjetivo>(
  tipo: T,
  campo: keyof ObjetivoMissao<T>,
  valor: string,
): Missao | undefined {
  return MISSOES.find(
    ({ id, obj }) =>
      ativa(id) &&
      obj.some((o, i) => o.tipo === tipo && (o as ObjetivoMissao<T>)[campo] === valor && !S.mis[id].obj[i]),
  );
}

/** Takes the opening scene that a mission still owes; null when there is none. */
export function tiraAberturaPendente(m: Missao | undefined): string | null {
  const estado = m && estadoDe(m.id);
  if (!estado?.intro || !m?.inicio) return null;
  delete estado.intro;
  return m.inicio;
}

/** Plays the opening scene that a mission still owes, then goes on; false when there is none. */
export function tocaAberturaPendente(m: Missao | undefined, depois: () => void): boolean {
  const cena = tiraAberturaPendente(m);
  if (!cena) return false;
  salvar();
  atualizaVarsRivais();
  fila.push(cena);
  tocarFila(depois);
  return true;
}
