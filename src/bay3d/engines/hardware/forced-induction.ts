import type { Sobrealimentacao } from "../../../sim";
import { type Ponto3, segue3, vA, vM, vN, vX } from "../../renderer";
import type { Junta3 } from "../engine-build";

/** "tela" a mesh screen, false nothing, otherwise a pod filter. */
export type BocaTurbo = "tela" | "filtro" | false;

export interface LugarTurbo {
  /** Side of the engine. */
  s: -1 | 1;
  /** On the shaft, between its housings; unit axis from the turbine towards the compressor. */
  tc: Ponto3;
  tax: Ponto3;
  /** Compressor radius. */
  Rc: number;
  gr?: string;
  /** Heat blanket. */
  manta?: boolean;
  filtro?: BocaTurbo;
  corFiltro?: string;
  /** Where the compressor should blow. */
  dirSaida?: Ponto3;
}

/** A turbo that stands, and where its pipes start. */
export interface Turbina3 {
  /** Turbine inlet, compressor outlet, turbine outlet, compressor mouth. */
  ent: Ponto3;
  saida: Ponto3;
  dp: Ponto3;
  boca: Ponto3;
  Rc: number;
  tax: Ponto3;
  tc: Ponto3;
  tu: Ponto3;
  tv: Ponto3;
  dirSaida: Ponto3;
}

export function turbinaDet3(_add: Junta3, { s, tc, tax, Rc }: LugarTurbo): Turbina3 {
  const Rt = 0.78 * Rc;
  const tu0 = vN(vX(Math.abs(tax[1]) > 0.9 ? [0, 0, 1] : [0, 1, 0], tax));
  const tu = vM(tu0, -s);
  const tv = vX(tax, tu0);
  const em = (t: number): Ponto3 => segue3(tc, tax, t);
  return {
    ent: segue3(em(-0.7 * Rt), tu, 0.55 * Rt),
    saida: vA(em(1.5 + 0.45 * Rc), vA(vM(tv, 0.95 * Rc), vM(tu, 0.3 * Rc))),
    dp: em(-1.3 * Rt - 3),
    boca: em(1.5 + 1.4 * Rc),
    Rc,
    tax,
    tc,
    tu,
    tv,
    dirSaida: tv,
  };
}

export interface LugarCompound {
  s: -1 | 1;
  tc: Ponto3;
  tax: Ponto3;
  Rc: number;
  filtro?: BocaTurbo;
  /** An intercooler between the two stages, and its centre. */
  inter?: boolean;
  mInter?: Ponto3;
  /** End of the downpipe along z, from `tc`. */
  zDp?: number;
}

/** The second, larger turbo of a pair in a row, with the pipes between them. */
export const compoundEstagio3d = (
  add: Junta3,
  _hp: Pick<Turbina3, "dp" | "tax" | "Rc" | "boca">,
  { filtro, ...o }: LugarCompound,
): Turbina3 => turbinaDet3(add, { ...o, gr: "tur1", filtro: filtro || "tela" });

/** A wastegate standing on `wg`, its open pipe along the points `dirS`. */
export function wastegate3(_add: Junta3, _wg: Ponto3, _cor: string, _dirS: readonly Ponto3[], _r = 2.6): void {}

/** A blow-off valve standing on `ep`. */
export function alivio3(_add: Junta3, _ep: Ponto3, _cor = "vermelho"): void {}

export interface LugarBlower {
  T: Sobrealimentacao;
  /** x and z of the case's centre, y of its underside. */
  base: Ponto3;
  /** Half width, half height and half length of the case. */
  hw: number;
  hh: number;
  hl: number;
  /** Centre of the crank pulley, and where the drive begins along z. */
  vira: readonly [number, number];
  zp: number;
  /** Injector hat, or two carburettors; nitromethane nozzles on the hat. */
  inj?: boolean;
  carb?: boolean;
  nm?: boolean;
}

/** Returns the top of the case, the top of the intake, and `zp`. */
export const blowerDet3 = (_add: Junta3, { base, hh, zp }: LugarBlower): { top: number; boca: number; zp: number } => ({
  top: base[1] + 2 * hh,
  boca: base[1] + 2 * hh,
  zp,
});

export interface LugarCentrifugo {
  c: Ponto3;
  Rc: number;
  gr?: string;
  /** Hand of the volute. */
  lado?: -1 | 1;
  /** The way along z in which the inlet faces. */
  dz?: -1 | 1;
}

/** Returns where its charge pipe starts. */
export const centrifugoDet3 = (_add: Junta3, { c, Rc, lado = 1, dz = 1 }: LugarCentrifugo): { saida: Ponto3 } => ({
  saida: [c[0] - 0.35 * lado * Rc, c[1] + Rc + 2.2, c[2] + 0.2 * dz],
});
