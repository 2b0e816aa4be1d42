/*
 * Turns a race drawn for the board into an opened one. Each entry function supplies what its kind
 * needs, and a shared opener clears the stake, builds the rival and hands everything to the race.
 */
import { type Corrida, S, fmt2 } from "../../core";
import { abrirCorrida } from "../../race";
import { climaDoDia } from "../../sim";
import { dialInicial } from "../story/first-dial";
import type { ItemDeCorrida } from "./board-items";
import { rivalFacil } from "../rivals/easy-rival";
import { rivalDe } from "../../rules";

/** No stake that a scene left behind goes into a race that didn't ask for one. */
export function semAposta(): void {
  S.vars["aposta"] = 0;
}

/**
 * Callers can't set rival, rules, prize or item: those come from here, so every board race runs
 * under the same free rules.
 */
function abre(it: ItemDeCorrida, c: Omit<Corrida, "rival" | "regras" | "premio" | "item">): void {
  semAposta();
  abrirCorrida({ ...c, regras: "livre", rival: rivalFacil(rivalDe(it), it), premio: it.premio, item: it });
}

export const entrarRacha = (it: ItemDeCorrida): void =>
  abre(it, {
    tipo: "racha",
    titulo: `Racha contra ${it.nome}`,
    local: "rua",
    famaRua: it.fama,
    apostaLivre: true,
  });

export const entrarBracket = (it: ItemDeCorrida): void =>
  abre(it, {
    tipo: "bracket",
    titulo: `Bracket contra ${it.nome}`,
    local: "pista",
    famaPista: it.fama,
    bracket: { dial: dialInicial("pista", climaDoDia(S.dia)), rival: null },
  });

export function entrarIndice(it: ItemDeCorrida): void {
  // Optional in the type, but the draw sets it for index races: a player at 7 s gets 7.5. That one
  // number becomes the dial of both sides.
  const indice = it.indice!;
  abre(it, {
    tipo: "indice",
    titulo: `Índice ${fmt2(indice)} contra ${it.nome}`,
    local: "pista",
    famaPista: it.fama,
    bracket: { dial: indice, rival: indice, indice: true },
  });
}

export const entrarNoPrep = (it: ItemDeCorrida): void =>
  abre(it, { tipo: "noprep", titulo: `No-prep contra ${it.nome}`, local: "pista", famaPista: it.fama, noprep: true });
