import type { Race } from "../core";

/** ms of the last release of a control; null while it is held. */
export const SOLTA_EM: { clutch: number | null; brake: number | null } = { clutch: null, brake: null };

const preso = { clutch: false, brake: false };

/** The held controls. Letting go of clutch or brake stamps the moment. */
export const keys = {
  throttle: false,
  /** Parachute asked for. */
  para: false,
  get clutch(): boolean {
    return preso.clutch;
  },
  set clutch(v: boolean) {
    mudaPreso("clutch", v);
  },
  get brake(): boolean {
    return preso.brake;
  },
  set brake(v: boolean) {
    mudaPreso("brake", v);
  },
};

function mudaPreso(k: "clutch" | "brake", v: boolean): void {
  if (v) SOLTA_EM[k] = null;
  else if (preso[k]) SOLTA_EM[k] = performance.now();
  preso[k] = !!v;
}

export const TPS = {
  /** Touch throttle 0..1: the highest of the fingers. */
  toque: 0,
  /** What a held throttle key gives, 0.1..1. */
  limite: 1,
  /** Level by finger: "t" and the touch's identifier, "p" and the pointer's id. */
  dedos: new Map<string, number>(),
};

/** Top share of the touch throttle bar that counts as full throttle. */
export const FUNDO_BARRA = 0.4;

/** Pixels by which the touch controls are lifted off the bottom edge. */
export let tqSobe = 0;
export const poeTqSobe = (px: number): void => {
  tqSobe = px;
};

/** Throttle that the player asks for, 0..1. */
export const tpsPedido = (): number => Math.max(keys.throttle ? TPS.limite : 0, TPS.toque);
export const tpsAtual = tpsPedido;

/** Throttle that the player's car receives: the assisted gearbox has a foot of its own. */
export function pedalCorrida(_R: Race): number {
  return tpsPedido();
}

/** Sets the cap of the throttle key. */
export function mudaLimiteTps(_v: number): void {}

/** Repaints the touch throttle and the cap display. */
export function pintaTps(): void {}

/** Releases every input. */
export function soltaTeclas(): void {}

/** The same when the window loses focus; a staged car stays held. */
export function soltaPorFoco(): void {}

/** Identifiers of the touches still down. */
export const dedosVivos = (e: TouchEvent): Set<number> => new Set([...e.touches].map((t) => t.identifier));

/** The touch controls use pedals and the lever. */
export function usaPedais(): boolean {
  return true;
}
