import {
  CIRC_SLOTS,
  FASES,
  type FaseCircuito,
  faseAtual,
  type FaseDeCorrida,
  faseDe,
  jaVenceuCirc,
  perfilDe,
  poeCircSel,
  tempoDeleEmPartes,
  type Vaga,
  vitoriasFase,
} from "../../career";
import { S } from "../../core";
import { abrir, local } from "../../shell";
import { derrotaPara } from "../post-race/defeats";
import { depoisDaDerrota } from "./after-defeat";
import { foraDaRegra } from "./blocked-step";
import { passoDoPerigo } from "./danger-step";
import { passoDinheiro } from "./money-step";
import { antesDoRival, comContas, depoisDoRival } from "./quicker-rival";
import type { Entrada } from "./ways";
import { passoDaFrente } from "./wheelie-step";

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

/**
 * As long as nobody of the phase has won: against the last of the next `n` drivers, while the player races the others,
 * then against the next one.
 */
function antesDaVaga(F: FaseDeCorrida, n: number, vagas: readonly Vaga[]): Entrada | null | undefined {
  const abertas = vagas.filter((vaga) => !jaVenceuCirc(F, vaga)).slice(0, n);
  const contra = (vaga: Vaga | undefined, semEsperar: boolean): Entrada | null | undefined => {
    const rival = vaga === undefined ? null : perfilDe(F, vaga);
    if (!rival) return null;
    const mede = (): Generator<void, number> => tempoDeleEmPartes(rival, F.local, F.dist);
    return antesDoRival(
      { local: F.local, regras: "livre", dist: F.dist },
      { nome: rival.nome, copa: F.nome, mede },
      semEsperar,
    );
  };
  return (n > 1 ? contra(abertas.at(-1), true) : null) ?? contra(abertas[0], false);
}

/** What helps against the driver of a phase who beat the player most often, or against the next `n`; `txt`: the race. */
export function perdeuNoCircuito(F: FaseCircuito, txt?: string, n = 1, vagas = VAGAS): Entrada | null {
  if (F.tipo) return null;
  if (F.insc > S.money) return passoDinheiro(F.insc, "a inscrição");
  const lugar = { local: F.local, regras: "livre", dist: F.dist };
  const antes = foraDaRegra(lugar) ?? passoDoPerigo(lugar) ?? passoDaFrente(lugar);
  if (antes) return antes;
  const [pior] = vagas
    .flatMap((vaga) => {
      const derrota = jaVenceuCirc(F, vaga) ? null : derrotaPara(`${F.id}:${vaga}`);
      return derrota ? [{ vaga, derrota }] : [];
    })
    .toSorted((x, y) => y.derrota.n - x.derrota.n);
  if (!pior) return comContas(antesDaVaga(F, n, vagas), txt);
  const rival = perfilDe(F, pior.vaga);
  if (!rival) return null;
  const { derrota } = pior;
  const mede = (): Generator<void, number> => tempoDeleEmPartes(rival, F.local, F.dist);
  const semPeca = (): Entrada | null | undefined =>
    depoisDoRival(lugar, { nome: rival.nome, copa: F.nome, mede }, derrota.n);
  return comContas(depoisDaDerrota({ derrota, nome: rival.nome, lugar, txt, semPeca }), txt);
}

/** The same for a phase that a mission names; `vagas`: those of its drivers that count there. */
export const perdeuNaFase = (fase: string, txt?: string, vit = 0, vagas = VAGAS): Entrada | null => {
  const F = ateOnde(fase);
  return F.id === fase
    ? perdeuNoCircuito(F, txt, Math.max(1, vit - vitoriasFase(fase)), vagas)
    : perdeuNoCircuito(F, noCircuito(fase).txt!.slice(0, -1));
};
