import type { ArgsDe } from "../../contract";
import { ganchos } from "../../core";
import { janela, modo } from "../../shell";
import type { Tom } from "../window/pieces";
import { aberta } from "../window/window";

export type Situacao = ArgsDe<"online_pulso">["p_sit"];

/** What others read of a driver; "jogo", outside of everything online, is nobody's to read. */
export const SITUACOES: Readonly<Record<Exclude<Situacao, "jogo">, { rotulo: string; tom: Tom }>> = {
  livre: { rotulo: "livre", tom: "ok" },
  sala: { rotulo: "na sala", tom: "al" },
  racha: { rotulo: "em racha", tom: "pe" },
  rua: { rotulo: "na rua", tom: "al" },
  predio: { rotulo: "no Clube 201", tom: "al" },
};

/** Where the player is, as the server and the others hear it. */
export function minhaSit(): Situacao {
  const racha = ganchos.RachaOnline?.st;
  if (racha?.grupo || racha?.op?.oi) return "racha";
  if (racha || ganchos.SalaOnline?.st) return "sala";
  if (ganchos.RuaOnline?.st) return "rua";
  if (modo === "hub" && janela === "clube") return "predio";
  return aberta() ? "livre" : "jogo";
}
