import { buildOf, tuneOf, difAtual } from "../../save";
import { arredonda, clamp, deUmaVez, S } from "../../core";
import { ajusteHist } from "../../events";
import {
  type AjusteRival,
  type Degrau,
  ERRO_COMUM,
  ERRO_F,
  personalidadeDe,
  type RivalDoTicket,
  rivalTuneEmPartes,
} from "../../rules";
import { mediaReacao } from "../../race";
import { type ArEChao, autoRunEmPartes, copia, LEN402, predictETEmPartes } from "../../sim";
import { circ } from "./standing";

/** How far `dd` moves a target time, as a share, and a losing player's rival its reaction, s. */
const NO_TEMPO = 0.022;
const NA_REACAO = 0.06;

const RT_QUEIMA = -0.02;
const RT_MINIMO = 0.015;

type Quem = Pick<RivalDoTicket, "chefe" | "etAlvo" | "hist" | "pers" | "queimaFixa">;

/** How much of the adaptation reaches a rival; a boss gives way less. */
export function pesoAdapt({ chefe }: Pick<RivalDoTicket, "chefe">, dd: number): number {
  const { ajuda, aperto } = difAtual();
  return (chefe ? 0.35 : 1) * (dd < 0 ? ajuda : aperto);
}

/** How a rival drives today. The story's rivals follow the level alone. */
export function ajusteRival(r: Quem): AjusteRival {
  if (r.hist) return ajusteHist(r);
  const { dd } = circ();
  const P = personalidadeDe(r.pers);
  const nivel = difAtual();
  const w = pesoAdapt(r, dd);
  const [sorteQueima, sorteReacao, sorteErro] = [Math.random(), Math.random(), Math.random()];
  const [de, ate] = P.rt;
  const rt = de + (ate - de) * sorteReacao + (dd < 0 ? NA_REACAO * -dd * w : 0) + nivel.rt;
  const queima = sorteQueima < P.queima * nivel.queima + (dd < -0.5 ? 0.05 * w : 0);
  const erra = !queima && sorteErro < (P.erro ?? ERRO_COMUM) * nivel.erro + (dd < -0.4 ? 0.1 * w : 0);
  const f = 1 - NO_TEMPO * dd * w;
  return { f: erra ? f * ERRO_F : f, rt: queima ? RT_QUEIMA : Math.max(RT_MINIMO, rt), erra, queima };
}

const GANHA_COM_FOLGA = 0.3;
const GANHA = 0.18;
const PERDE = 0.34;
const FOLGA = 0.25;

/** The rivals learn from a race that the player won, `folga` s ahead, or lost. */
export function adapta(venceu: boolean, folga: number): void {
  const c = circ();
  const passo = venceu ? (folga > FOLGA ? GANHA_COM_FOLGA : GANHA) : -PERDE;
  c.dd = arredonda(clamp(c.dd + passo, -1, 1), 2);
}

// ── the player's side ──

/** Predicted times of the player's car: a prediction takes thousands of steps, and the window asks often. */
const TEMPOS = new Map<string, number>();
const GUARDA = 12;

/** Length of a race, m: 402 for the quarter mile, everything else is the eighth. */
type Distancia = number | null | undefined;

const chaveDoCarro = (local: string, ar?: ArEChao | null, dist?: Distancia): string =>
  JSON.stringify([S.cur, buildOf(S.cur), tuneOf(S.cur), local, ar, dist === 402]);

/** What the current car runs at a place, with the driver whom every forecast has; in parts. */
export function* tempoDoCarroEmPartes(local: string, ar?: ArEChao | null, dist?: Distancia): Generator<void, number> {
  const chave = chaveDoCarro(local, ar, dist);
  let et = TEMPOS.get(chave);
  if (et === undefined) {
    const longa = dist === 402;
    const carro = [S.cur, buildOf(S.cur), tuneOf(S.cur)] as const;
    const p = yield* predictETEmPartes(...carro, local, longa ? 402 : null, "assistido", ar);
    et = longa ? p.etFim : p.et;
    if (TEMPOS.size >= GUARDA) TEMPOS.delete(TEMPOS.keys().next().value!);
    TEMPOS.set(chave, et);
  }
  return et;
}

/** The same, when it is known already. */
export const tempoSabido = (local: string, dist?: Distancia): number | undefined =>
  TEMPOS.get(chaveDoCarro(local, null, dist));

// ── the two against each other ──

/** The rival's reaction that the chance counts with, s, and how quickly it turns into certainty. */
const REACAO_DELE = 0.13;
const ESCALA = 0.09;

/** What a rival of the circuit runs today over 201 m, as all of their times are kept, s. */
export const tempoDeHoje = (r: Pick<RivalDoTicket, "chefe" | "etAlvo">): number => {
  const { dd } = circ();
  return (r.etAlvo ?? 0) * (1 - NO_TEMPO * dd * pesoAdapt(r, dd));
};

/** How much longer their cars take for the quarter mile; a car that doesn't get there takes so much. */
const LONGAS = new Map<string, number>();
const NAO_CHEGA = 1.5;

/** Set up already, or to be set up as its step of the ladder has it. */
export type Dele = Quem & Pick<RivalDoTicket, "car" | "b"> & Partial<Pick<RivalDoTicket, "t">> & { degrau?: Degrau };

const chaveDele = ({ car, b }: Dele, local: string, ar?: ArEChao | null): string => JSON.stringify([car, b, local, ar]);

/** His time over the length of a race for every second over 201 m, in parts: on a wet track it is another. */
export function* razaoDaDistancia(
  r: Dele,
  local: string,
  dist?: Distancia,
  ar?: ArEChao | null,
): Generator<void, number> {
  if (dist !== 402) return 1;
  const chave = chaveDele(r, local, ar);
  let razao = LONGAS.get(chave);
  if (razao === undefined) {
    // Whoever sets the car up may add to it, and it races so.
    const b = copia(r.b);
    const t = r.t ?? (yield* rivalTuneEmPartes(r.car, b, r.degrau?.t));
    const { s } = yield* autoRunEmPartes(r.car, b, t, { local, burn: true, feather: true, dist: LEN402, ...ar });
    razao = s.tFim && s.t201 ? s.tFim / s.t201 : NAO_CHEGA;
    LONGAS.set(chave, razao);
  }
  return razao;
}

/** What he runs today over the length of the race, in parts. */
export function* tempoDeleEmPartes(
  r: Dele,
  local: string,
  dist?: Distancia,
  ar?: ArEChao | null,
): Generator<void, number> {
  return tempoDeHoje(r) * (yield* razaoDaDistancia(r, local, dist, ar));
}

/** That takes no time. */
export const tempoDeleSabido = (r: Dele, local: string, dist?: Distancia): boolean =>
  dist !== 402 || LONGAS.has(chaveDele(r, local));

/** How long a rival waits at the green light, as the chance counts it, s. */
export const reacaoDele = (): number => REACAO_DELE + difAtual().rt;

/** What the player's car has to run for even chances against one that runs `dele`: the player's own reactions count, s. */
export const tempoParaEmpatar = (dele: number): number => dele + reacaoDele() - mediaReacao();

/** Chance of a car that runs `meu` against one that runs `dele`, 0.02 to 0.98. */
export const chanceContra = (dele: number, meu: number): number =>
  clamp(1 / (1 + Math.exp((meu - tempoParaEmpatar(dele)) / ESCALA)), 0.02, 0.98);

/** Chance of beating a rival at a place; `ar`: what the rival's time has to do with already. */
export const chanceVitoria = (r: Dele, local: string, ar?: ArEChao | null, dist?: Distancia): number =>
  chanceContra(deUmaVez(tempoDeleEmPartes(r, local, dist, ar)), deUmaVez(tempoDoCarroEmPartes(local, ar, dist)));

/** From here on the player has the better chances. */
export const VANTAGEM = 0.5;

/** As sure as this a race counts as money. */
export const FAVORITO = 0.75;

const ROTULOS = [
  [FAVORITO, "Favorito", "ok"],
  [VANTAGEM, "Leve vantagem", "ok"],
  [0.3, "Equilibrado", "al"],
  [0.12, "Azarão", "pe"],
] as const;

export function rotuloChance(chance: number): [rotulo: string, tom: "ok" | "al" | "pe"] {
  const [, rotulo, tom] = ROTULOS.find(([de]) => chance >= de) ?? [0, "Muito difícil", "pe" as const];
  return [rotulo, tom];
}
