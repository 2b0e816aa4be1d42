import { arredonda, linha, S } from "../../core";
import { RIVAIS, type RivalDoTicket } from "../../rules";
import { missaoFeita, REVANCHES } from "../../events";
import { FANTASMA } from "./rival-names";

/** How the last race against a rival ended. */
export interface UltimoResultado {
  /** The player won, or lost. */
  r: "v" | "d";
  /** Null: somewhere in the story. */
  dia: number | null;
  onde: string;
  /** Margin, s. */
  m?: number | null;
  /** Score of a night of several runs. */
  placar?: string | null;
}

export interface PlacarDoRival {
  /** The player's wins and defeats. */
  v: number;
  d: number;
  ult?: UltimoResultado;
  /** First day on which he races again. */
  prox?: number;
  /** Rematches that the player has won. */
  rev?: number;
}

declare module "../../core/records" {
  interface Save {
    /** The score against every rival with a name. */
    rivais?: Record<string, PlacarDoRival>;
  }
}
declare module "../../rules/rivals/ticket-rival" {
  interface RivalDoTicket {
    /** Key on the scoreboard, for who isn't the character that he looks like. */
    rid?: string;
  }
}

/** Wins that a game from before the scoreboard starts with, by mission. */
const PLACAR_HISTORIA: readonly (readonly [missao: string, ...rivais: string[]])[] = [
  ["a1_juninho", "juninho"],
  ["a1_rafa", "rafa"],
  ["a2_copa", "galego", "marcao", "kelly"],
  ["a3_bia", "bia"],
  ["a4_copaturbo", "marcao", "kelly", "bia"],
  ["a4_final", "valdir"],
  ["a5_lenda", FANTASMA],
];

const DESCANSO = 3;

const novo = (): PlacarDoRival => ({ v: 0, d: 0 });

function placarInicial(): Record<string, PlacarDoRival> {
  const rivais: Record<string, PlacarDoRival> = {};
  for (const [missao, ...chaves] of PLACAR_HISTORIA) {
    if (!missaoFeita(S, missao)) continue;
    for (const k of chaves) {
      const r = (rivais[k] ??= novo());
      r.v++;
      r.ult = { r: "v", dia: null, onde: "na história" };
    }
  }
  return rivais;
}

/** The scoreboard of the loaded game. */
export const rivaisSave = (): Record<string, PlacarDoRival> => (S.rivais ??= placarInicial());

/** What stands on the scoreboard against that rival; null for nothing. */
export function doPlacar(k: string): PlacarDoRival | null {
  const rivais = rivaisSave();
  return linha(rivais, k) ?? null;
}

export function placar(k: string): { v: number; d: number } {
  const { v, d } = (S && doPlacar(k)) || novo();
  return { v, d };
}

/** The key that a race's rival is scored under; null: nobody keeps count. */
export const chaveRival = (r: Pick<RivalDoTicket, "rid" | "char"> | null | undefined): string | null =>
  r?.rid ?? r?.char ?? null;

/** Everybody whose score the story's texts may name. */
const RIVAIS_COM_NOME = new Set<string>();

export function juntaRivaisComNome(): void {
  for (const { char } of Object.values(RIVAIS)) if (char) RIVAIS_COM_NOME.add(char);
  for (const k of [...Object.keys(REVANCHES), FANTASMA]) RIVAIS_COM_NOME.add(k);
}

/** Writes the scores where the scenes read them. */
export function atualizaVarsRivais(): void {
  if (!S) return;
  for (const k of RIVAIS_COM_NOME) {
    const { v, d } = placar(k);
    S.vars[`v_${k}`] = v;
    S.vars[`d_${k}`] = d;
  }
}

interface DadosDoResultado {
  onde?: string;
  /** s; positive when the player was ahead. */
  margem?: number | null;
  placar?: string | null;
}

/** Books a race against a rival; the caller saves. */
export function registrarRival(k: string | null, venceu: boolean, info: DadosDoResultado = {}): PlacarDoRival | null {
  if (!k) return null;
  const { onde = "", margem, placar = null } = info;
  const r = doPlacar(k) ?? (rivaisSave()[k] = novo());
  r[venceu ? "v" : "d"]++;
  const m = margem != null && Number.isFinite(margem) ? arredonda(Math.abs(margem), 3) : null;
  r.ult = { r: venceu ? "v" : "d", dia: S.dia, onde, m, placar };
  r.prox = S.dia + DESCANSO;
  atualizaVarsRivais();
  return r;
}

export const linhaDoPlacar = (nome: string, { v, d }: PlacarDoRival): string =>
  `Placar contra ${nome}: você ${v} x ${d}`;
