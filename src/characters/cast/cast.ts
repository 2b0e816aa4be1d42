import { linha } from "../../core";
import type { Visual } from "../look/look";
import { OPCOES } from "../look/options";
import { DA_MADRUGADA } from "./night";
import { DA_ESTRADA } from "./road";
import { DA_CIDADE } from "./town";
import { DA_ZARDEL } from "./zardel";

/** Looks by character id. A new person is one row in one of the tables beside this file. */
export type Elenco = Readonly<Record<string, Partial<Visual>>>;

/** Everybody with a name. Whoever replaces a look here forgets its pictures in `ARTE_ELENCO` too. */
export const ELENCO: Record<string, Partial<Visual>> = {};

export const instalaElenco = (): void => {
  Object.assign(ELENCO, DA_CIDADE, DA_ESTRADA, DA_MADRUGADA, DA_ZARDEL);
};

/** Moods, written behind a colon: "black:feliz". They change the face and the arms, not the person. */
export const VARIANTES_ELENCO: Readonly<Record<string, Elenco>> = {
  black: {
    confiante: { expressao: "debochado", pose: "cruzados" },
    feliz: { expressao: "sorriso", pose: "cintura" },
    pensativo: { expressao: "neutra", olhos: "semicerrados", sobrancelha: "arqueada", pose: "bolso" },
    serio: { expressao: "serio", pose: "cruzados" },
  },
};

/** Older saves and scenes still use the names on the left. */
const ID_PERSONAGEM_NOVO: Readonly<Record<string, string>> = { tonhao: "tedim", dona_cida: "giovani" };

export const idPersonagem = (id: string): string =>
  Object.hasOwn(ID_PERSONAGEM_NOVO, id) ? ID_PERSONAGEM_NOVO[id] : id;

/** The look of a character in the mood or pose behind the colon; null for who isn't in the cast. */
export function visualDoElenco(id: string): Partial<Visual> | null {
  const [base, humor] = id.split(":");
  if (!Object.hasOwn(ELENCO, base)) return null;
  if (humor === undefined) return ELENCO[base];
  const pose = OPCOES.pose.find(([p]) => p === humor)?.[0];
  if (pose) return { ...ELENCO[base], pose };
  const humores = linha(VARIANTES_ELENCO, base) ?? {};
  return Object.hasOwn(humores, humor) ? { ...ELENCO[base], ...humores[humor] } : null;
}
