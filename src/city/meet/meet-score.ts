import { CARS } from "../../catalogue";
import { type Build, clamp, S, type Tune } from "../../core";
import { buildOf, CATS_MOTOR, condDe, tuneOf } from "../../save";
import { massaEixos, peakPower } from "../../sim";
import { PATIO } from "./meet-days";

export interface NotaDoPatio {
  motor: number;
  visual: number;
  capricho: number;
  nome: number;
  total: number;
  cv: number;
  kg: number;
}

/** Power for weight, cv a tonne, that brings the engine's full score, and the weight that every car counts at least. */
const CV_POR_TON = 900;
const TON_MIN = 0.4;
/** Parts in this condition or worse earn nothing for care. */
const LARGADO = 50;
/** Street fame for each point of the name. */
const FAMA_POR_PONTO = 14;

const tem = (v: string | undefined, sem: string): boolean => !!v && v !== sem;

/** What the crowd sees on a car, and what it is worth. */
const VISUAL: readonly (readonly [pontos: number, tem: (b: Build) => boolean])[] = [
  [6, (b) => tem(b.roda, "aco")],
  [5, (b) => !!b.acab],
  [4, (b) => !!b.plot],
  [3, (b) => b.visual === "prep"],
  [3, (b) => b.pneu === "drag_radial" || b.pneu === "slick"],
  [4, (b) => tem(b.turbo, "none")],
  [2, (b) => tem(b.ic, "none")],
  [2, (b) => tem(b.gaiola, "nao")],
  [2, (b) => tem(b.asa, "nao") || tem(b.spoiler, "nao")],
  [1, (b) => tem(b.banco, "serie")],
];

/** What can't be worked out counts as nothing: the meet goes on. */
function tenta<T>(conta: () => T, senao: T): T {
  try {
    return conta();
  } catch {
    return senao;
  }
}

/** What a car is worth to the crowd; `nome` is how much it likes the owner, 0 to 10. */
export function notaPatio(
  car: string,
  b: Build,
  t: Tune,
  { cuidado = 100, nome = 0 }: { cuidado?: number; nome?: number } = {},
): NotaDoPatio {
  const { nota } = PATIO;
  const deSerie = CARS[car].massa;
  const cv = tenta(() => peakPower(car, b, t).cv, 0) || 0;
  const kg = cv ? tenta(() => massaEixos(car, b, t).total, deSerie) : deSerie;
  const razao = cv / Math.max(TON_MIN, kg / 1000);
  const partes = {
    motor: Math.round(nota.motor * Math.min(1, (razao / CV_POR_TON) ** 0.55)),
    visual: Math.min(
      nota.visual,
      VISUAL.reduce((soma, [pontos, vale]) => soma + (vale(b) ? pontos : 0), 0),
    ),
    capricho: Math.round(nota.capricho * clamp((cuidado - LARGADO) / (100 - LARGADO), 0, 1)),
    nome: Math.round(clamp(nome, 0, nota.nome)),
  };
  const total = partes.motor + partes.visual + partes.capricho + partes.nome;
  return { ...partes, total, cv: Math.round(cv), kg: Math.round(kg) };
}

/** Mean condition of the engine's systems and the tyres. */
export function cuidadoDoCarro(id: string): number {
  const pecas = [...CATS_MOTOR, "pneu"];
  return pecas.reduce((soma, cat) => soma + condDe(id, cat), 0) / pecas.length;
}

export const notaDoJogador = (id = S.cur): NotaDoPatio =>
  notaPatio(id, buildOf(id), tuneOf(id), { cuidado: cuidadoDoCarro(id), nome: S.famaRua / FAMA_POR_PONTO });
