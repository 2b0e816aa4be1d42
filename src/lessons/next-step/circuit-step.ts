import {
  CIRC_SLOTS,
  FASES,
  type FaseCircuito,
  faseAtual,
  faseDe,
  jaVenceuCirc,
  perfilDe,
  poeCircSel,
  type Vaga,
} from "../../career";
import { S } from "../../core";
import { abrir, local } from "../../shell";
import { derrotaPara } from "../post-race/defeats";
import { depoisDaDerrota } from "./after-defeat";
import { passoDoPerigo } from "./danger-step";
import { passoDinheiro } from "./money-step";
import type { Entrada } from "./ways";

/** The phase itself, or the furthest one that is open. */
function ateOnde(fase: string): FaseCircuito {
  const atual = faseAtual();
  const longe = FASES.findIndex(({ id }) => id === fase) > FASES.indexOf(atual);
  return longe ? atual : (faseDe(fase) ?? atual);
}

/** A phase that isn't open yet is reached through the furthest one that is. */
export function noCircuito(fase: string): Entrada {
  const F = ateOnde(fase);
  return {
    local,
    obj: null,
    ...(F.id !== fase && { txt: `Antes, no Circuito: vença a fase ${F.nome}.` }),
    fn: () => {
      poeCircSel(F.id);
      abrir("circuito");
    },
  };
}

const VAGAS: readonly Vaga[] = [...Array.from({ length: CIRC_SLOTS }, (_, k) => k), "chefe"];

/** What helps against the driver of a phase who beat the player most often; `txt`: the race itself. */
export function perdeuNoCircuito(F: FaseCircuito, txt?: string): Entrada | null {
  if (F.tipo) return null;
  if (F.insc > S.money) return passoDinheiro(F.insc, "a inscrição");
  const perigo = passoDoPerigo();
  if (perigo) return perigo;
  const [pior] = VAGAS.flatMap((vaga) => {
    const derrota = jaVenceuCirc(F, vaga) ? null : derrotaPara(`${F.id}:${vaga}`);
    return derrota ? [{ vaga, derrota }] : [];
  }).toSorted((x, y) => y.derrota.n - x.derrota.n);
  const rival = pior && perfilDe(F, pior.vaga);
  if (!rival) return null;
  const lugar = { local: F.local, regras: "livre", dist: F.dist };
  return depoisDaDerrota({ derrota: pior.derrota, nome: rival.nome, lugar, txt }) ?? null;
}

/** The same for a phase that a mission names. */
export const perdeuNaFase = (fase: string, txt?: string): Entrada | null => {
  const F = ateOnde(fase);
  return perdeuNoCircuito(F, F.id === fase ? txt : noCircuito(fase).txt!.slice(0, -1));
};
