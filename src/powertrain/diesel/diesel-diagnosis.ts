import type { Build, Tune } from "../../core";
import { type E, DIESEL } from "../../sim";
import { type LeituraDiesel, leituraDiesel } from "./diesel-readout";

/** A finding of the tutor: what is wrong, what helps, and the window (with its category) where to do it. */
export interface ProblemaDiesel {
  k: "egt" | "debito" | "pressao" | "pecas";
  txt: string;
  acao: string;
  onde: { j: string; sel?: string };
}

/** What the pull showed: its engine and its highest power. */
interface ResumoPuxada {
  E: E;
  cv: number;
}

interface AlvoPuxada {
  cv?: number;
  /** The pull must be clean. */
  limpo?: boolean;
}

const naOficina = (sel: string) => ({ j: "oficina", sel });

function faltaPotencia(l: LeituraDiesel, t: Tune, { E: e, cv }: ResumoPuxada, alvo: number): ProblemaDiesel {
  const quanto = `${Math.round(cv)} de ${alvo} cv`;
  if (l.debito < l.max && l.egt < l.lim - 60) {
    return { k: "debito", txt: `Sobra ar, mas ${quanto}`, acao: "abra o débito no Cofre", onde: naOficina("bomba") };
  }
  if (e.turbo && !e.turbo.mec && t.parafuso < DIESEL.wgMax && l.fumaca > 0.15) {
    return {
      k: "pressao",
      txt: `Falta ar: ${quanto}, com fumaça`,
      acao: "suba a pressão no parafuso da wastegate (Cofre)",
      onde: naOficina("wg"),
    };
  }
  return {
    k: "pecas",
    txt: `No limite das peças: ${quanto}`,
    acao: "faltam peças: veja o que comprar na Internet",
    onde: { j: "internet" },
  };
}

/** What keeps a diesel from its target; null for a petrol engine. */
export function diagnosticoDiesel<R extends ResumoPuxada>(
  id: string,
  b: Build,
  t: Tune,
  alvo: AlvoPuxada | null | undefined,
  s: R,
): { s: R; problemas: ProblemaDiesel[]; ok: boolean } | null {
  const l = leituraDiesel(id, b, t);
  if (!l) return null;
  const problemas: ProblemaDiesel[] = [];
  if (l.egt > l.lim) {
    problemas.push({
      k: "egt",
      txt: `Escape a ${l.egt} °C: passa do que os pistões aguentam (${l.lim} °C)`,
      acao: "tire débito ou dê mais ar (pressão, turbina maior ou intercooler)",
      onde: naOficina("bomba"),
    });
  }
  const ok = !alvo || (s.cv >= (alvo.cv ?? 0) && !(alvo.limpo && l.egt > l.lim));
  if (!ok && !problemas.length) problemas.push(faltaPotencia(l, t, s, alvo?.cv ?? 0));
  return { s, problemas, ok };
}
