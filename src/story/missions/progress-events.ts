import type { Unidade } from "../../save";

/** What the rooms report of the player's doings, by kind. */
export interface DadosDeProgresso {
  /** Something changed: the car, the garage, a standing. */
  estado: {};
  passada: {
    local: string;
    /** Null after a foul and without a start. */
    rt: number | null;
    /** Time over 201 m; null on a rolling start. */
    et: number | null;
    /** Time over 402 m of a run without fault. */
    et402: number | null;
    foul: boolean;
    broke: unknown;
    dist: number;
    rolando?: boolean;
    car: Unidade;
  };
  evento: { ev?: string; venceu: boolean };
  camp: { camp: string };
  cba: { cat: string; pos: number };
  teste: { teste: string };
  compra: { id: string };
  elim: { elim: string; venceu: boolean };
  carro: {};
  /** `car` is null for a client's car. */
  dyno: { cv: number; limpo: boolean; cliente: unknown; car: Unidade | null };
  acerto: { campo: string; de: unknown; para: unknown; cliente: unknown };
  encomenda: { enc: string };
  online: { venceu: true; wo?: boolean };
  livre: { k: string; v: number; car: Unidade };
  agenda: {};
}

export type TipoDeProgresso = keyof DadosDeProgresso;

export type EventoDeProgresso = {
  [T in TipoDeProgresso]: { tipo: T } & DadosDeProgresso[T];
}[TipoDeProgresso];
