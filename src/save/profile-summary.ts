import { ganchos } from "../core";
import { CARS } from "../catalogue";
import { ehNumero, ehRegistro } from "../core/kinds";
import { store } from "../platform";

export interface PerfilInfo {
  piloto: string;
  apelido: string;
  carro: string;
  ato: string;
  dia: number;
  money: number;
  diamantes: number;
}

/** A driver's name and nickname have no more letters. */
export const LETRAS_DO_NOME = 40;

const nome = (v: unknown): string => String(v ?? "Piloto").slice(0, LETRAS_DO_NOME);

const numero = (v: unknown, padrao: number): number => (ehNumero(v) ? v : padrao);

/** A profile in one glance, read from the stored record without loading it; null for an empty one. */
export function perfilInfo(slot: string): PerfilInfo | null {
  const s = store.get<unknown>(slot, null);
  if (!ehRegistro(s)) return null;
  const { piloto, cur, ato } = s;
  return {
    piloto: ehRegistro(piloto) ? `${nome(piloto["nome"])} "${nome(piloto["apelido"])}"` : "Piloto",
    apelido: ehRegistro(piloto) ? nome(piloto["apelido"]) : "Piloto",
    carro: typeof cur === "string" && cur ? (CARS[cur]?.nome ?? nome(cur)) : "—",
    ato: ganchos.ATOS?.[numero(ato, 0)]?.nome ?? "Prólogo",
    dia: numero(s["dia"], 1),
    money: numero(s["money"], 0),
    diamantes: numero(s["diamantes"], 0),
  };
}
