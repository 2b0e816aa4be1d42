import { CARS } from "../../catalogue";
import { type Build, deUmaVez, type Tune } from "../../core";
import { predictETEmPartes } from "./predictions";
import { type AjusteSus, coilDe } from "./suspension";
import { SUSP_MEC } from "./suspension-tables";

export type JeitoSusp = "tracao" | "empina" | "padrao";
type Sus = Partial<AjusteSus>;

export interface PedidoAoMecanico {
  /** Who is to drive it: the player's forecasts are those of the assisted driver. */
  piloto?: "assistido";
  /** Told afterwards: the way he chose for a rear-drive car. */
  jeito?: JeitoSusp;
}

/** Choices already made, by car, parts, ride heights and tune: each costs three predicted runs. */
export const CACHE_SUSP_MEC = new Map<string, JeitoSusp>();
const CACHE_MAX = 120;

const regulaF = (b: Build): boolean => b.suspF === "regulavel";
const regulaR = (b: Build): boolean => coilDe(b.suspR ?? "serie");

function aplica(b: Build, sus: Sus | undefined, preset: (typeof SUSP_MEC)[keyof typeof SUSP_MEC]): Sus {
  const novo: Sus = { ...sus, ...(regulaF(b) ? preset.F : null), ...(regulaR(b) ? preset.R : null) };
  if (Object.hasOwn(preset.asq, b.suspR ?? "serie")) novo.asq = preset.asq[b.suspR];
  return novo;
}

/** Factory settings; the ride heights stay as they are. */
function padrao(sus: Sus | undefined): Sus {
  const { altF, altR } = sus ?? {};
  const alturas = { ...(altF === undefined ? null : { altF }), ...(altR === undefined ? null : { altR }) };
  return { ...alturas, retF: 5, compR: 5 };
}

const susDo = (jeito: JeitoSusp, b: Build, sus: Sus | undefined): Sus =>
  jeito === "padrao" ? padrao(sus) : aplica(b, sus, SUSP_MEC[jeito]);

const chaveDe = (id: string, b: Build, t: Tune, piloto?: string): string => {
  const { sus, suspD: _suspD, suspT: _suspT, ...resto } = t;
  return id + JSON.stringify([b, sus?.altF, sus?.altR, resto, piloto]);
};

/** The quickest setup that keeps the front under the wheelie limit; when none does, the one that lifts it least. */
function* escolheJeito(id: string, b: Build, t: Tune, piloto?: "assistido"): Generator<void, JeitoSusp> {
  let melhor: JeitoSusp = "tracao";
  let nota = Number.POSITIVE_INFINITY;
  let dentro = false;
  for (const jeito of ["tracao", "empina", "padrao"] as const) {
    const sus = susDo(jeito, b, t.sus);
    const teste = { ...t, sus, suspD: sus.retF ?? t.suspD, suspT: sus.compR ?? t.suspT };
    const p = yield* predictETEmPartes(id, b, teste, "pista", null, piloto);
    const cabe = !p.empFora;
    if (dentro && !cabe) continue;
    const valor = cabe ? (p.broke ? 99 : p.et) : p.empCm;
    if (cabe !== dentro || valor < nota - 0.0001) {
      melhor = jeito;
      nota = valor;
      dentro = cabe;
    }
  }
  return melhor;
}

/** `acertoSuspMecanico` with a pause every few milliseconds. */
export function* acertoSuspEmPartes(id: string, b: Build, t: Tune, o: PedidoAoMecanico = {}): Generator<void, Tune> {
  const c = CARS[id];
  if (!c || c.semSusp) return t;
  if (c.kind === "fwd") t.sus = aplica(b, t.sus, SUSP_MEC.fwd);
  else if (!regulaF(b) && !regulaR(b)) t.sus = { ...t.sus };
  else {
    const chave = chaveDe(id, b, t, o.piloto);
    let jeito = CACHE_SUSP_MEC.get(chave);
    if (!jeito) {
      jeito = yield* escolheJeito(id, b, t, o.piloto);
      if (CACHE_SUSP_MEC.size > CACHE_MAX) CACHE_SUSP_MEC.clear();
      CACHE_SUSP_MEC.set(chave, jeito);
    }
    t.sus = susDo(jeito, b, t.sus);
    o.jeito = jeito;
  }
  if (t.sus.retF) t.suspD = t.sus.retF;
  if (t.sus.compR) t.suspT = t.sus.compR;
  return t;
}

/** Writes the mechanic's suspension setup into `t`. */
export const acertoSuspMecanico = (...o: Parameters<typeof acertoSuspEmPartes>): Tune =>
  deUmaVez(acertoSuspEmPartes(...o));
