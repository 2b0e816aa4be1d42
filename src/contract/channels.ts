import type { Elo } from "./messages";

/** Names of the channels. */
export const canalDe = {
  piloto: (conta: string) => `piloto:${conta}`,
  chatGeral: () => "chat:geral",
  chatDaEquipe: (equipe: string) => `chat:equipe:${equipe}`,
  equipe: (equipe: string) => `equipe:${equipe}`,
  sala: (sala: string) => `sala:${sala}`,
  pista: (sala: string) => `sala:${sala}:pista`,
  rua: (n: number) => `rua:${n}`,
} as const;

const FORMAS: readonly (readonly [Elo, RegExp])[] = [
  ["piloto", /^piloto:([0-9a-f-]{36})$/],
  ["chat", /^chat:(geral|equipe:[0-9a-f-]{36})$/],
  ["equipe", /^equipe:([0-9a-f-]{36})$/],
  ["sala", /^sala:([0-9a-f-]{36})$/],
  ["pista", /^sala:([0-9a-f-]{36}):pista$/],
  ["rua", /^rua:([1-9]|[1-4]\d|50)$/],
];

/** Kind of a channel and what it belongs to; null for a name that no channel has. */
export function leCanal(nome: unknown): { elo: Elo; dono: string } | null {
  if (typeof nome !== "string") return null;
  for (const [elo, forma] of FORMAS) {
    const achou = forma.exec(nome);
    if (achou) return { elo, dono: achou[1] };
  }
  return null;
}

/** Event under which a client's messages travel. */
export const eventoDe = (elo: Elo): "c" | "m" => (elo === "piloto" ? "c" : "m");
