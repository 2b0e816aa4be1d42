import type { Build, Tune } from "../../core";
import type { EixoPneu, Pn, PneuEixo, Sim } from "./record";

/** Always handled in this order: driven axle, other axle. */
export const EIXOS_PNEU: readonly EixoPneu[] = ["T", "L"];

/** One axle as the tyre art and the instruments read it. */
export interface EixoVisual {
  tipo: string;
  psi: number;
  pedido: number;
  ideal: number;
  /** Pressure over the ideal one. */
  cheio: number;
  murcho: number;
  furado: boolean;
  estourado: boolean;
  noAro: boolean;
  cresce: number;
  ruga: number;
}
export interface EstadoPneuEixos {
  T: EixoVisual;
  L: EixoVisual;
  ar: number;
  /** Share of the radius lost. */
  baixa: number;
  /** A tyre blew out. */
  treme: boolean;
  /** Pull of a blown tyre: 1 driven axle, 0.5 other axle. */
  puxa: number;
  estourou: PneuEixo["causa"];
  /** Parked cars only: dented fender, ruined wheel. */
  paraLama?: boolean;
  roda?: boolean;
}
export interface OpcoesPneu {
  local?: string;
  /** Compound heat. */
  temp?: number;
  /** No puncture is drawn. */
  semFuro?: boolean;
  /** Uniform draw 0..1. */
  sorte?: () => number;
  /** Metres at which the puncture happens. */
  furoX?: number;
}

export function psiPedido(_id: string, _eixo: EixoPneu, _b?: Build, _t?: Tune): number {
  return 0;
}
export function psiFrio(_id: string, _eixo: EixoPneu, _b?: Build, _t?: Tune): number {
  return 0;
}
export function psiAgora(_id: string, _eixo: EixoPneu, _b?: Build, _t?: Tune): number {
  return 0;
}
export function arPneu(_id: string): number {
  return 0;
}
export function setArPneu(_id: string, _ar: number): void {}
export function guardaPsi(_id: string, _eixo: EixoPneu, _frio: number): void {}
export function sincPsi(_id: string): void {}
export function pneuBaixo(_id: string, _eixo: EixoPneu): boolean {
  return false;
}
export function pneuFurado(_id: string, _eixo: EixoPneu): boolean {
  return false;
}
export function pneuEstourado(_id: string, _eixo: EixoPneu): boolean {
  return false;
}
export function pneuPresta(_id: string, _eixo: EixoPneu): boolean {
  return true;
}
export const temEstepe = (b: Build | null | undefined): boolean => b?.estepe === "sim";
/** Sets the pressure now to the one asked for; returns whether any axle was set. */
export function calibrarPneu(_id: string, _eixo?: EixoPneu | null, _quieto?: boolean): boolean {
  return false;
}
export function remendarPneu(_id: string): boolean {
  return false;
}
export function custoRemendo(_id: string): number {
  return 0;
}
export function pneuNovo(_id: string, _eixo?: EixoPneu | null): void {}
export function pneuRevisado(_id: string): void {}
export function danoPneu(_id: string): { paraLama: boolean; roda: boolean } {
  return { paraLama: false, roda: false };
}
export function custoDanoPneu(_id: string): number {
  return 0;
}
export function motivoPneu(_id: string): string | null {
  return null;
}
/** The slow loss of a day. */
export function pneuDia(_id: string): void {}

export function iniciaPneu(_s: Sim | null | undefined, _id: string, _o: OpcoesPneu = {}): Pn | null {
  return null;
}
export function aplicaPneu(_s: Sim): void {}
export function pneuDepois(_s: Sim, _dt: number): void {}
/** True on a blow-out. */
export function pneuNoBurnout(_s: Sim, _dt: number, _temp: number, _frita: number, _vRoda: number): boolean {
  return false;
}
export function pneuParado(_s: Sim, _dt: number, _temp?: number): void {}
export function kCalorMurcho(_s: Sim | null | undefined): number {
  return 1;
}
export function estouraPneu(_s: Sim, _eixo: EixoPneu, _causa: PneuEixo["causa"]): void {}
export function guardaPneu(_id: string, _s: Sim): void {}
/** Books the run (`k` = its weight, 1 for a race run) and returns the texts to show. */
export function pneuFimPassada(_id: string, _s: Sim, _k: number, _o: { quieto?: boolean } = {}): string[] {
  return [];
}
export function estadoPneuEixos(_s: Sim | null | undefined): EstadoPneuEixos | null {
  return null;
}
export function estadoPneuParado(_id: string, _b?: Build, _t?: Tune): EstadoPneuEixos | null {
  return null;
}
export function fraseEstouro(_s: Sim): string {
  return "";
}
