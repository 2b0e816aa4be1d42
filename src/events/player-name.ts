import { S } from "../core";

/** The player in every list of results. */
export const nomeJogador = (): string => `${S.piloto.apelido} #${S.piloto.numero}`;

/** Attributes of an element with a driver's name: the game's own people have one in every language, the player keeps his. */
export const comoNome = (eu: boolean): { translate?: string } => (eu ? { translate: "no" } : {});
