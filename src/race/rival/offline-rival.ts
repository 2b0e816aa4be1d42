import { CARS } from "../../catalogue";
import { clamp, type EstadoDesenho, type Race } from "../../core";
import { type BurnRival, estadoRival, passoBurnRival, poeNaLinha } from "./rival-burnout";
import { extrasRivalOffline, passoFumacaRival } from "./rival-smoke";
import { somRivalOffline } from "./rival-voice";

declare module "../types" {
  interface Rival {
    /** The car while it lives beside the track; null when it couldn't be made, which isn't tried again. */
    _burn?: BurnRival | null;
  }
}
declare module "../../core/records" {
  interface EstadoDesenho {
    /** Brake and reversing lamps of a car that the player doesn't drive. */
    freio?: boolean;
    re?: boolean;
  }
  interface Race {
    /** The rival's burnout of this phase has begun. */
    _rbIni?: boolean;
  }
}

/** s that the race waits for a rival that isn't on the line yet. */
const ESPERA = 3;
/** Mean frame time that turns the light mode on, and off again, s. */
const LEVE = { liga: 0.036, desliga: 0.024 };

/** A rival that the game itself drives beside the track. */
export const rivalOffline = ({ rival, rolando }: Race): boolean =>
  !!rival && !rival.posAgora && !rolando && rival.car in CARS && !!rival.b;

/** The rival's live car, made when the phase asks for it. */
function vivoDe(R: Race): BurnRival | null {
  const rival = R.rival!;
  if (rival._burn === null) return null;
  const comeca = R.fase === "burnout" && !R._rbIni;
  if (comeca || (!rival._burn && R.fase !== "lobby")) {
    R._rbIni = comeca || R._rbIni;
    rival._burn = estadoRival(R, comeca);
    if (rival._burn) rival.extras ??= (g, fase, o) => extrasRivalOffline(rival, g, fase, o);
  }
  return rival._burn ?? null;
}

function medeQuadro(B: BurnRival, dt: number): void {
  if (dt <= 0) return;
  B.dtMedio += (dt - B.dtMedio) * 0.05;
  if (B.dtMedio > LEVE.liga) B.leve = true;
  else if (B.dtMedio < LEVE.desliga) B.leve = false;
}

/** Side by side at 60 km/h one hears the other engine too: it has nothing else to do there. */
function vozRolando(R: Race, dt: number): void {
  const { rival } = R;
  if (!rival || rival.posAgora || R.fase === "lobby" || !(rival.car in CARS)) return;
  if (rival._burn === undefined) rival._burn = estadoRival(R, false);
  if (!rival._burn) return;
  medeQuadro(rival._burn, dt);
  somRivalOffline(R, rival._burn, dt);
}

/** One frame of the rival's burnout, idle and voice. */
export function passoRivalOffline(R: Race, dt: number): void {
  if (R._rivalVem) return;
  if (R.rolando) {
    vozRolando(R, dt);
    return;
  }
  const B = rivalOffline(R) && vivoDe(R);
  if (!B) return;
  B.t += dt;
  medeQuadro(B, dt);
  if (R.fase === "burnout") passoBurnRival(R, B, dt);
  passoFumacaRival(R, B, dt);
  somRivalOffline(R, B, dt);
}

/** The rival stands on the line, so the tree may start; a late one is put there after a while. */
export function rivalNaLinha(R: Race): boolean {
  const B = rivalOffline(R) && R.rival!._burn;
  if (!B || B.fase === "pronto") return true;
  B.esperaDesde ??= B.t;
  if (B.t - B.esperaDesde < ESPERA) return false;
  poeNaLinha(B);
  return true;
}

/** Where the rival is in the burnout phase and how its car is drawn; null without a burnout of its own. */
export function poseRivalBurnout({ rival }: Race): { x: number; st: EstadoDesenho } | null {
  const B = rival?._burn;
  if (!B) return null;
  return {
    x: B.x,
    st: {
      wheelAng: B.ang,
      frontAng: B.freeAng,
      pitch: B.fritando * (B.s.c.kind === "rwd" ? 0.08 : -0.04),
      vib: clamp(0.2 + B.carga, 0, 1),
      freio: B.freio && B.fase !== "pronto",
      re: B.fase === "re",
    },
  };
}
