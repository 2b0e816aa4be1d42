/*
 * Turns an update status into lamp values without touching the page. Each phase names only the
 * lamps that differ from an all-dark set, and a phase without a case stays dark.
 */
import type { SituacaoOta } from "../../platform";

/** 0: off, 1: on, 2: blinking. */
export type Luz = 0 | 1 | 2;

/** The lamps of the start tree that tell how far a new version is. */
export interface LuzesDaAtualizacao {
  pre: Luz;
  ambares: readonly [Luz, Luz, Luz];
  verde: Luz;
  vermelha: Luz;
}

const luzes = (mudam: Partial<LuzesDaAtualizacao> = {}): LuzesDaAtualizacao => ({
  pre: 0,
  ambares: [0, 0, 0],
  verde: 0,
  vermelha: 0,
  ...mudam,
});

function ambaresDoDownload(progresso: number): LuzesDaAtualizacao["ambares"] {
  // Nothing received yet: the first amber blinks instead of standing lit.
  if (!progresso) return [2, 0, 0];
  // At 50 this gives [1, 1, 0]; from 67 on all three are lit.
  return [1, progresso >= 34 ? 1 : 0, progresso >= 67 ? 1 : 0];
}

export function luzesDe({ fase, progresso = 0, pausado }: SituacaoOta): LuzesDaAtualizacao {
  switch (fase) {
    case "procurando":
      return luzes({ pre: 2 });
    case "baixando":
      return luzes({ ambares: ambaresDoDownload(progresso) });
    case "abrindo":
      // The last amber blinks while work goes on and holds steady during a pause.
      return luzes({ ambares: [1, 1, pausado ? 1 : 2] });
    case "pronta":
      return luzes({ verde: 1 });
    case "loja":
      return luzes({ ambares: [1, 0, 0] });
    case "erro":
    case "voltou":
      return luzes({ vermelha: 1 });
    default:
      return luzes();
  }
}
