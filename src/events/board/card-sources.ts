import { extensivel } from "../../core";
import type { Filho } from "../../platform";
import type { ObjetivoMissao } from "../../rules";

/** Puts one card on the event board. */
export type AdicionaCartao = (
  /** "historia" marks a story card. */
  cls: string,
  tipo: string,
  titulo: string,
  texto: string,
  /** Short facts; empty ones are left out. */
  det: readonly (string | null | undefined | false)[],
  /** Who waits there: a portrait, a name, a car. */
  rivalEl: Filho,
  /** Why the button can't be pressed. */
  bloq: readonly string[],
  btnTxt: string,
  fn: () => void,
  pri?: boolean,
  objetivo?: ObjetivoMissao,
) => void;

/** Sets the group of the next cards. */
export type PoeGrupo = (grupo: string | null | undefined) => void;

/** What other rooms have for the event board besides its own races. */
export const cardsHistoria = extensivel((_add: AdicionaCartao, _setCat: PoeGrupo): void => {});
