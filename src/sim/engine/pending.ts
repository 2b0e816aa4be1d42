// Signatures of the operations that are still being filled in, each to move into a file of its own.
import type { Build, Tune } from "../../core";
import type { ClimaMotor } from "./air";
import type { DynoPoint, OpcoesDyno, Varredura } from "./dyno-sweep";
import type { E } from "./engine";
import type { MisturaNitro, Nos } from "./nitrous";
import { type LeituraTorque, novaLeitura } from "./reading";
import type { Sim } from "../car/record";

const vazio = (): never => {
  throw new Error("engine operation not ready yet");
};

export const engineSpec = (_id: string, _b: Build): E => vazio();
/** `saida`: a record of `novaLeitura()` to write into, for callers that don't keep readings; else a new one. */
export const engineTorque = (
  _E: E,
  _t: Tune,
  _rpm: number,
  _load: number,
  _boost: number,
  _ponto2s?: number | null,
  _gear?: number | null,
  _nos?: Nos | null,
  _k2s?: number | null,
  saida: LeituraTorque = novaLeitura(),
): LeituraTorque => saida;
export const airTorque = (_E: E, _rpm: number, _boost: number): { base: number; restr: number; ve: number } => vazio();
export const boostTarget = (_E: E, _t: Tune, _rpm: number, _gear?: number | null): number => 0;
export const porMarcha = (_tab: readonly number[] | null | undefined, _g: number): number => 0;
export const dynoSweep = (
  _id: string,
  _b: Build,
  _t: Tune,
  _cl?: ClimaMotor | OpcoesDyno | null,
  _o?: OpcoesDyno,
): Varredura => vazio();
export const peakPower = (_id: string, _b: Build, _t: Tune, _o?: ClimaMotor | OpcoesDyno | null): DynoPoint => vazio();
/** Gives a simulated car its idle. */
export const ligaLenta = (s: Sim): Sim => s;
export const safeTune = (
  _id: string,
  _b: Build,
  t: Tune,
  _o?: { E?: E; lamTurbo?: number; lamNA?: number; atraso?: number },
): Tune => t;
export const mapaBase = (_id: string, _b: Build, t: Tune): Tune => t;
export const assinatura = (_b: Build): string => "";
export const defaultTune = (_id: string, _b?: Build): Tune => vazio();

/** Launch limiters: dips (rpm) and cut drag by phase of the build-up, loss per second, build-up time without turbo. */
export const F2S = { fundo: [360, 240, 110, 0], forca: [1.3, 2.6, 4, 1], volta: 3.5, tempoAsp: 0.8 };
export const F3S = 0.3;
export const SEG_ESTALO_ASP = 1.2;
export const CORTE = { ligado: true, boostInj: 0.35, soakInj: 0.5, calorInj: 0.4 };
export type Limitador = "2s" | "3s" | "fim";
export const tem3Step = (_b: Build): boolean => false;
export const temCorteLargada = (_s: Sim): boolean => false;
export const zera2s = (s: Sim): Sim => s;
export const fase2s = (_f: number): 1 | 2 | 3 | 4 => 4;
export const fase2sDe = (_s: Sim): number => 0;
export const kBoost2s = (_f: number): number => 1;
export const kPonto2s = (_f: number): number => 1;
export const tempo2s = (_E: E): number => 0.8;
export const fator2s = (_t: Tune): number => 0.5;
export const corte2sDe = (_s: Sim): "" | "limpo" | "estalo" | "2step" => "";
export const tipoCorte = (_E: E, _t: Tune | null | undefined, _qual: Limitador): "ign" | "inj" | "igninj" => "ign";
export const largadaTurbo = (_E: E, _t?: Tune | null): number | null => null;
export const temAlivio = (_E: E): boolean => false;
export const burn3Padrao = (_E: E, _t?: Tune | null): number => 4300;

export const nitroPasso = (
  _s: Sim,
  _dt: number,
  _input: { throttle?: number },
  _rpm: number,
  _cut: boolean,
): Nos | null => null;
export const nitroDepois = (_s: Sim, _dt: number, _res: LeituraTorque, _thr: number, _rpm: number): void => {};
export const misturaNitro = (..._a: unknown[]): MisturaNitro => vazio();

export const tauCompound = (_E: E, _rpm: number, _boost: number, _carga: number): number => 0.3;
export const superDepois = (_s: Sim, _dt: number, _rpm: number, _thr: number): void => {};

/** Share of the fuel pump that reaches the engine in this step. */
export const folgaReserv = (_E: E, _s: Sim, _dt: number): number => 1;
export const reservDepois = (_s: Sim, _dt: number, _res: LeituraTorque, _thr: number): void => {};
export const pressaoComb = (_E: E, _boost: number, _uso: number): number => 3;
export const reservConta = (_b: Build): boolean => true;
export const reservNecessario = (_carro: string, _b: Build, _t?: Tune): string => "serie";
