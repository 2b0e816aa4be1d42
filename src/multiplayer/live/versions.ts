import type { Oi } from "../../contract";
import type { Oponente } from "./state";

/** Version of the race's messages, and the oldest that this game still understands. */
export const PROTO = 3;
export const PROTO_MIN = 1;
/** From this one on racers hand in their results to the server too. */
export const PROTO_PALAVRA = 3;

const versao = (v: unknown): number => (Number.isInteger(v) ? Math.min(99, Math.max(1, v as number)) : 1);

export const protoDe = (o: { pr?: unknown }): number => versao(o.pr);

/** Who would have to update before the two can race: this player, the other, or nobody. */
export const incompatDe = (o: Pick<Oi, "pr" | "min">): Oponente["incompat"] =>
  versao(o.min) > PROTO ? "eu" : protoDe(o) < PROTO_MIN ? "ele" : null;

export const textoIncompat = ({ incompat, apelido }: Oponente): string =>
  incompat === "eu"
    ? "Atualize o jogo para correr com este piloto."
    : `${apelido} está numa versão antiga do jogo e precisa atualizar para correr com você.`;
