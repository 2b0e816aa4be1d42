import { type Save, S } from "../../core";
import { protege } from "../../shell";
import { ATOS, MISSOES, missaoFeita } from "../../events";
import { poeCartaoDoAto } from "../missions/missions";

/** The furthest act that a game's missions have led to. */
export function atoPelasMissoes(s: Save): number {
  const fins = MISSOES.filter(({ id }) => missaoFeita(s, id)).map(({ ato_fim = 0 }) => ato_fim);
  return Math.min(Math.max(s.ato || 0, ...fins), ATOS.length - 1);
}

/** The game was played with fewer acts, or with more: it takes its place in the story again. */
export const atualizaAto = (): void =>
  void protege("[história] ato do save", () => {
    if (!S) return;
    const salvo = Math.min(S.atoSalvo ?? 0, ATOS.length - 1);
    const pelas = atoPelasMissoes(S);
    if (Math.max(salvo, pelas) > S.ato) {
      S.ato = Math.max(salvo, pelas);
      if (pelas > salvo) poeCartaoDoAto();
    }
    if (S.atoSalvo !== undefined && S.atoSalvo <= S.ato) delete S.atoSalvo;
  });
