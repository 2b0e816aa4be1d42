import type { Canal, ResumoDeBuild } from "../../contract";

/** What the track's channel is open for. */
export type UsoDaPista = "corre" | "assiste";

/** A member's car as the server keeps it. */
export interface CarroGuardado {
  carro: string | null;
  build: ResumoDeBuild | null;
  pintura: string | null;
  bv: string | null;
}

/** What a room of 16 has beside one of 8. */
export interface EstadoDoParque {
  canal: Canal<"pista"> | null;
  /** The one opening that everybody waits for. */
  entrando: Promise<boolean> | null;
  usos: Set<UsoDaPista>;
  /** The last messages that went on to the room, and each race's first run. */
  copiados: string[];
  rDe: Map<string, number>;

  assistindo: boolean;
  pedindo: boolean;
  renovaEm: number;
  semCorridaDesde: number | null;
  /** Steps with the track held and nothing to race. */
  ocioso: number;

  carros: Map<string, CarroGuardado>;
  /** The own car as it was stored last. */
  meuJ: string | null;
  salvando: boolean;
  carroEm: number;
  lendo: boolean;
  lerDeNovo: boolean;
  leErroEm: number;
  vezLe: number;
}

export const parqueNovo = (agora: number): EstadoDoParque => ({
  canal: null,
  entrando: null,
  usos: new Set(),
  copiados: [],
  rDe: new Map(),
  assistindo: false,
  pedindo: false,
  renovaEm: 0,
  semCorridaDesde: null,
  ocioso: 0,
  carros: new Map(),
  meuJ: null,
  salvando: false,
  carroEm: agora,
  lendo: false,
  lerDeNovo: false,
  leErroEm: Number.NEGATIVE_INFINITY,
  vezLe: 0,
});
