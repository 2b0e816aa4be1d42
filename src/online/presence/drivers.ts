import { CARS } from "../../catalogue";
import type { RespostaDe } from "../../contract";
import { linha, modeloDe } from "../../core";
import { ESTADO } from "../account/cloud-state";
import { chama } from "../account/connection";
import { limpaApelido, limpaNumero } from "../account/typed-texts";
import { ehConta, etValido } from "../window/drivers-times";
import { Insistencia } from "../window/retry";
import { SITUACOES } from "./situation";

type Linha = RespostaDe<"pilotos_online">[number];

export interface Piloto {
  id: string;
  apelido: string;
  numero: number;
  /** A model that this game knows. */
  carro: string | null;
  nivel: number | null;
  et: { pista: number | null; rua: number | null };
  sit: keyof typeof SITUACOES;
  desafios: boolean;
}

const PAGINA = 20;
const TETO = 200;
export const LISTA_MS = 30_000;

/** Drivers who are online, without the player. */
export const PL = {
  lista: [] as Piloto[],
  /** Another page may exist. */
  mais: false,
  pronta: false,
  indo: false,
  /** The last answer, ms. */
  em: Number.NEGATIVE_INFINITY,
  erro: new Insistencia(),
};

/** A level from 1 to 99 as others tell it; null for none. */
export const nivelDe = (v: unknown): number | null => Math.min(99, Math.max(0, Math.round(Number(v)) || 0)) || null;

/** The model of a car that somebody else drives; null for one that this game doesn't know. */
export function modeloDeFora(v: unknown): string | null {
  const modelo = typeof v === "string" ? modeloDe(v) : null;
  return modelo && linha(CARS, modelo) ? modelo : null;
}

export function pilotoDaLinha(l: Linha): Piloto {
  const carro = modeloDeFora(l.carro);
  return {
    id: l.id.toLowerCase(),
    apelido: limpaApelido(l.apelido),
    numero: limpaNumero(l.numero),
    carro,
    nivel: nivelDe(l.nivel),
    et: { pista: etValido(l.et_pista), rua: etValido(l.et_rua) },
    sit: Object.hasOwn(SITUACOES, l.sit) ? (l.sit as Piloto["sit"]) : "livre",
    desafios: l.desafios === true && carro !== null,
  };
}

/** Reads the first page of the list, or the one after what is there. True when it has come. */
export async function carregarPilotos(mais: boolean): Promise<boolean> {
  const conta = ESTADO.usuario?.id;
  if (!conta || PL.indo) return false;
  PL.indo = true;
  const r = await chama("pilotos_online", { p_limite: PAGINA, p_pulo: mais ? PL.lista.length : 0 });
  PL.indo = false;
  if (ESTADO.usuario?.id !== conta) return false;
  PL.erro.anota(!!r.data);
  if (!r.data) return false;
  const novos = r.data.filter((l) => ehConta(l.id) && l.id !== conta).map(pilotoDaLinha);
  const antes = mais ? PL.lista : [];
  const conhecidos = new Set(antes.map((p) => p.id));
  PL.lista = [...antes, ...novos.filter((p) => !conhecidos.has(p.id))].slice(0, TETO);
  PL.mais = novos.length >= PAGINA && PL.lista.length < TETO;
  PL.pronta = true;
  PL.em = performance.now();
  return true;
}

export function esquecePilotos(): void {
  Object.assign(PL, { lista: [], mais: false, pronta: false, em: Number.NEGATIVE_INFINITY });
  PL.erro.zera();
}
