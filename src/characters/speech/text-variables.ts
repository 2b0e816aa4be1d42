import { CARS, txtCarros } from "../../catalogue";
import { ganchos, S } from "../../core";
import { tr } from "../../i18n";
import type { VisualPersonagem } from "../hooks";

/** How the player wants to be addressed, where the look says it. */
type Tratamento = VisualPersonagem & { trat?: string };

function ehEla(): boolean {
  if (!S) return false;
  const visual: Tratamento | undefined = ganchos.visualDoPiloto?.() ?? S.piloto.visual;
  if (visual?.trat === "a" || visual?.trat === "o") return visual.trat === "a";
  return visual?.tracos === "fem";
}

/** The word that fits the player. */
export const oa = (ele: string, ela: string): string => (ehEla() ? ela : ele);

const DO_PILOTO: ReadonlyMap<string, () => unknown> = new Map<string, () => unknown>([
  ["apelido", () => S.piloto.apelido],
  ["nome", () => S.piloto.nome],
  ["numero", () => S.piloto.numero],
  ["carro", () => CARS[S.cur].nome],
]);

/** What the game has stored under a name wins over what the player's record says. */
function valor(nome: string): unknown {
  if (!S) return undefined;
  return Object.hasOwn(S.vars, nome) ? S.vars[nome] : DO_PILOTO.get(nome)?.();
}

/** A text of the story as it is shown: car names, words by gender, then the variables, whose own braces stay. */
export const vars = (texto: string): string =>
  txtCarros(tr(texto))
    .replace(/\{([^{}|]*)\|([^{}|]*)\}/g, (_, ele: string, ela: string) => oa(ele, ela))
    .replace(/\{(\w+)\}/g, (marca, nome: string) => String(valor(nome) ?? marca));
