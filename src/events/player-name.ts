import { S } from "../core";

/** The player in every list of results. */
export const nomeJogador = (): string => `${S.piloto.apelido} #${S.piloto.numero}`;
