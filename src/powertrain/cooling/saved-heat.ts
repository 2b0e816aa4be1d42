import { type Build, linha, S, brl } from "../../core";
import { buildOf, condDe, salvar, setCond, type Unidade } from "../../save";
import { toast } from "../../shell";
import { ARREF, LIQUIDO, VENTOINHA, arrefDe, motorAr } from "../../sim";

/** What a car keeps of its heat between two runs. */
export interface CalorGuardado {
  /** Coolant (or cylinder heads) and oil, °C, as they were on the day `dia`. */
  a: number | null;
  o: number | null;
  dia: number | null;
  /** The radiator hose is burst. */
  mang: boolean;
  /** Days on which the ice was bought, and on which there was no money for it. */
  gelo?: number;
  semGelo?: number;
}

declare module "../../core/records" {
  interface Save {
    termo?: Record<string, CalorGuardado>;
  }
}

/** Oil over coolant in a car that waits for its run, °C. */
export const OLEO_PARADO = 4;

/** The car's cooling record as it stands; undefined before its first run. */
export const termoGuardado = (id: Unidade): CalorGuardado | undefined =>
  S?.termo && Object.hasOwn(S.termo, id) ? S.termo[id] : undefined;

/** The car's cooling record, made when it is missing. */
export function termoDe(id: Unidade): CalorGuardado {
  const termo = (S.termo ??= {});
  return termoGuardado(id) ?? (termo[id] = { a: null, o: null, dia: null, mang: false });
}

export const ehGelada = (id: Unidade, b: Build): boolean =>
  !motorAr(id, b) && !!linha(LIQUIDO, arrefDe(id, b).liquido)?.gelada;

/** °C with which the car comes to the first run of a day. */
export const tempInicial = (id: Unidade, b: Build): number =>
  ehGelada(id, b) && termoGuardado(id)?.gelo === S.dia ? ARREF.gelada : ARREF.termostato;

/** Coolant level and oil life, 0..1. */
export const nivelAgua = (id: Unidade): number => condDe(id, "liquido") / 100;
export const nivelOleo = (id: Unidade): number => condDe(id, "oleo") / 100;

/** Keeps the coolant level where the engine's pictures read it. */
export function sincAgua(id: Unidade): void {
  const cond = S?.cond[id];
  if (!cond) return;
  if (typeof cond.liquido !== "number") {
    if ("agua" in cond) delete cond.agua;
    return;
  }
  const agua = Math.round(cond.liquido * 10) / 1000;
  if (cond.agua !== agua) cond.agua = agua;
}

export function setAgua(id: Unidade, nivel: number): void {
  setCond(id, "liquido", Math.max(0, Math.min(1, nivel)) * 100);
  sincAgua(id);
}

/** Ice for iced water: bought once a day, or refused once a day. */
function compraGelo(t: CalorGuardado): void {
  if (t.gelo === S.dia || t.semGelo === S.dia) return;
  const preco = ARREF.geloDia;
  if (S.money < preco) {
    t.semGelo = S.dia;
    toast("Sem dinheiro para o gelo: a água do radiador vai na temperatura normal hoje.", "al");
    return;
  }
  S.money -= preco;
  S.stats.gastos += preco;
  t.gelo = S.dia;
  toast(`Gelo na água do radiador: ${brl(preco)} (vale para o dia todo).`, "ok");
}

/** Share of the heat that is still there when the car starts again. */
function calorQueFica(id: Unidade, b: Build): number {
  if (motorAr(id, b)) return 0.5;
  const { radiador, ventoinha, bombaAgua } = arrefDe(id, b);
  if (radiador === "nenhum") return ARREF.esperaSemRad;
  const { espera } = linha(VENTOINHA, ventoinha) ?? VENTOINHA.eletrica;
  return espera * (bombaAgua === "eletrica" ? ARREF.esperaBomba : 1);
}

/** The heat with which the car comes to its next run: less than the last one left. */
export function preparaTermo(id: Unidade): CalorGuardado | undefined {
  if (!S?.builds || !Object.hasOwn(S.builds, id)) return undefined;
  const b = buildOf(id);
  const t = termoDe(id);
  if (ehGelada(id, b)) compraGelo(t);
  const ini = tempInicial(id, b);
  if (t.dia !== S.dia || t.a === null) {
    Object.assign(t, { a: ini, o: ini + OLEO_PARADO, dia: S.dia });
    return t;
  }
  const k = calorQueFica(id, b);
  const oleo = ini + OLEO_PARADO;
  t.a = ini + (t.a - ini) * k;
  t.o = oleo + ((t.o ?? oleo) - oleo) * k;
  return t;
}

/** Time in the pits: the engine cools to its start temperature, and never warms. */
export function esfriarNoBox(id: Unidade = S.cur): void {
  const ini = tempInicial(id, buildOf(id));
  const t = termoDe(id);
  t.a = Math.min(t.a ?? ini, ini + 2);
  t.o = Math.min(t.o ?? ini + OLEO_PARADO, ini + 8);
  t.dia = S.dia;
  salvar();
}
