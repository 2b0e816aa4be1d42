import { type Build, deUmaVez, type Tune } from "../../core";
import { CARS } from "../../catalogue";
import { autoRunEmPartes } from "../car/auto-run";
import { copia } from "../car/predictions";
import { defaultTune } from "./default-tune";
import type { E } from "./engine";
import { gReserv, RESERV_ORDEM, reservConta, reservPasso } from "./fuel-reservoir";

/** Safety margin on the g and on the pump use of the launch. */
export const RESERV_MARGEM = 1.05;

/** Looks of a build: the launch does not feel them. */
export const RESERV_FORA_DA_CHAVE = [
  "reserv",
  "paint",
  "num",
  "adesivos",
  "plot",
  "nomePorta",
  "capacete",
  "corRoda",
  "corPolia",
  "corFlauta",
  "corGaiola",
  "carroceria",
];

/** Answers by car, build and tune. */
export const CACHE_RESERV = new Map<string, string>();

/** One simulated launch: duration, g on the fuel and use of the pump, step by step. */
export interface LargadaReserv {
  E: E;
  passos: [dt: number, g: number, uso: number][];
}

function* largadaEmPartes(carro: string, b: Build, t: Tune): Generator<void, LargadaReserv> {
  const passos: LargadaReserv["passos"] = [];
  const { s } = yield* autoRunEmPartes(carro, { ...b, reserv: "surge2" }, copia(t), {
    local: "pista",
    burn: true,
    piloto: "assistido",
    ate: 201.17,
    amostra: (sim, dt) => passos.push([dt, gReserv(sim), sim.usoComb]),
  });
  return { E: s.E, passos };
}

export const largadaReserv = (carro: string, b: Build, t: Tune): LargadaReserv =>
  deUmaVez(largadaEmPartes(carro, b, t));

/** With that reservoir the engine starves for more than 0.05 s of the launch. */
export function faltaNaLargada(L: LargadaReserv, reserv: string): boolean {
  const st = { g: 0, par: 0 };
  let falta = 0;
  for (const [dt, g, uso] of L.passos) {
    const folga = reservPasso(L.E, st, g * RESERV_MARGEM, dt, reserv);
    if (folga < 0.995 && uso * RESERV_MARGEM > folga) falta += dt;
  }
  return falta > 0.05;
}

/** `reservNecessario` in parts: its first answer for a setup asks for a run. */
export function* reservNecessarioEmPartes(carro: string, b?: Build | null, t?: Tune | null): Generator<void, string> {
  try {
    if (!(carro in CARS) || !b || !reservConta(b) || b.falta?.includes("motor")) return "serie";
    const tune = t ?? defaultTune(carro, b);
    const chave = JSON.stringify([
      carro,
      Object.entries(b).filter(([campo]) => !RESERV_FORA_DA_CHAVE.includes(campo)),
      tune,
    ]);
    const pronta = CACHE_RESERV.get(chave);
    if (pronta) return pronta;

    const L = yield* largadaEmPartes(carro, b, tune);
    const pede = RESERV_ORDEM.find((r) => !faltaNaLargada(L, r)) ?? "surge2";
    if (CACHE_RESERV.size > 80) CACHE_RESERV.delete(CACHE_RESERV.keys().next().value as string);
    CACHE_RESERV.set(chave, pede);
    return pede;
  } catch {
    console.warn("[reservatório] sem a simulação da largada");
    return "serie";
  }
}

/** The smallest reservoir that keeps the engine fed through the launch. */
export const reservNecessario = (carro: string, b?: Build | null, t?: Tune | null): string =>
  deUmaVez(reservNecessarioEmPartes(carro, b, t));
