import { rng, S } from "../../core";
import { SEM_TEMPO } from "../../sim";
import { salvar } from "../../save";
import { PARES } from "../brackets/bracket-record";
import type { PilotoCBA } from "./series-drivers";
import { classificacao } from "./qualifying";
import { EU_CBA, type EtapaCBA, type LutaCBA, nomeSeed, type SeedCBA, temporadaSalva } from "./stage-record";

const luta = (a: SeedCBA | null = null, b: SeedCBA | null = null): LutaCBA => ({ a, b, v: null });

/** Draws the bracket from the qualifying. */
export function montaChaveCBA(E: EtapaCBA): void {
  const seeds = classificacao(E)
    .slice(0, 8)
    .map(({ seed }) => seed);
  E.seeds = seeds;
  E.chave = PARES.map(([a, b]) => luta(seeds[a], seeds[b]));
  E.semi = [luta(), luta()];
  E.final = luta();
  E.terc = luta();
  E.fase = "chave";
  E.rodada = 0;
  E.eliminado = false;
}

/** The heats of the round under way, in the order in which they are run. */
export const lutasDaRodada = ({ rodada, chave, semi, terc, final }: EtapaCBA): LutaCBA[] =>
  (rodada === 0 ? chave : rodada === 1 ? semi : [terc, final].filter((l) => l !== undefined)) ?? [];

export const doJogador = ({ a, b }: LutaCBA): boolean => a === EU_CBA || b === EU_CBA;

export const adversario = ({ a, b }: LutaCBA): SeedCBA => (a === EU_CBA ? b : a)!;

const perdedor = ({ a, b, v }: LutaCBA): SeedCBA => (v === a ? b! : a!);

/** One run of a driver without the player beside: rarely it brings no time. */
function corre(E: EtapaCBA, i: SeedCBA, r: () => number): number {
  if (r() < 0.035) return SEM_TEMPO + r();
  const { reacao, et, cons } = temporadaSalva(E.cat)!.pilotos[i];
  const tempo = reacao + (r() - 0.5) * 0.06 + et * (1 + (r() - 0.35) * cons);
  return tempo + (r() < 0.03 ? 2 : 0);
}

/** Decides a heat between two drivers of the game. */
export function lutaIA(E: EtapaCBA, a: SeedCBA, b: SeedCBA, r: () => number): SeedCBA {
  const deA = corre(E, a, r);
  return deA <= corre(E, b, r) ? a : b;
}

/** Puts the eight in their final order; who lost early stands where the qualifying put them. */
export function fecharResultado(E: EtapaCBA): void {
  const { final, terc, chave, seeds } = E;
  const quartas = chave!.map(perdedor).sort((a, b) => seeds!.indexOf(a) - seeds!.indexOf(b));
  const ordem = [final!.v!, perdedor(final!), terc!.v!, perdedor(terc!), ...quartas];
  E.resultado = ordem.map((s) => nomeSeed(E, s));
  E.fase = "fim";
}

/** Once every heat of the round is decided, the next one is drawn, or the stage is over. */
export function avancaRodada(E: EtapaCBA): void {
  if (E.fase !== "chave" || lutasDaRodada(E).some(({ v }) => v === null)) return;
  const { chave, semi } = E;
  if (E.rodada === 0) {
    E.semi = [luta(chave![0].v, chave![1].v), luta(chave![2].v, chave![3].v)];
    E.rodada = 1;
  } else if (E.rodada === 1) {
    const [um, dois] = semi!;
    E.final = luta(um.v, dois.v);
    E.terc = luta(perdedor(um), perdedor(dois));
    E.rodada = 2;
  } else fecharResultado(E);
}

export interface ProximaLuta {
  luta: LutaCBA;
  op: PilotoCBA & { idx: SeedCBA };
  /** It is the match for the third place. */
  terceiro: boolean;
}

/** The player's next heat; the others of the round that come before it are decided on the way. */
export function proximaLuta(E: EtapaCBA): ProximaLuta | null {
  const r = rng(S.dia * 7 + E.rodada * 13 + E.num);
  for (const l of lutasDaRodada(E)) {
    if (l.v !== null || l.a === null || l.b === null) continue;
    if (!doJogador(l)) {
      l.v = lutaIA(E, l.a, l.b, r);
      continue;
    }
    const idx = adversario(l);
    return { luta: l, op: { ...temporadaSalva(E.cat)!.pilotos[idx], idx }, terceiro: l === E.terc };
  }
  const { rodada } = E;
  avancaRodada(E);
  return E.fase === "chave" && !E.eliminado && E.rodada > rodada ? proximaLuta(E) : null;
}

/** Runs what is left of the stage without the player. */
export function simularResto(E: EtapaCBA): void {
  const r = rng(S.dia * 5 + E.num * 3);
  for (let passo = 0; passo < 6 && !E.resultado; passo++) {
    for (const l of lutasDaRodada(E)) {
      if (l.v !== null || l.a === null || l.b === null) continue;
      l.v = doJogador(l) ? adversario(l) : lutaIA(E, l.a, l.b, r);
    }
    avancaRodada(E);
  }
  salvar();
}
