import type { ArgsDe } from "../../contract";
import { COR1, COR2 } from "./chip";
import type { Emblema } from "./emblems";

/** What is typed and chosen for a team; it outlives redraws and tabs. */
export const F = {
  nome: "",
  sigla: "",
  cor1: COR1,
  cor2: COR2,
  emblema: "raio" as Emblema,
  codigo: "",
  msg: "",
  tipo: "" as "" | "pe",
  /** An action is under way. */
  ocupado: false,
};

export const limpaNome = (v: string): string => v.replace(/\s+/g, " ").trim();
export const limpaSigla = (v: string): string => limpaCodigoDeEquipe(v).slice(0, 4);
export const limpaCodigoDeEquipe = (v: string): string => v.toUpperCase().replace(/[^A-Z0-9]/g, "");

/** Why this can't be a team; "" when it can. */
export function confereLocal(nome: string, sigla: string): string {
  if (nome.length < 3 || nome.length > 24) return "O nome da equipe precisa ter de 3 a 24 caracteres.";
  if (!/^[0-9A-Za-z\u00c0-\u00d6\u00d8-\u00f6\u00f8-\u00ff .'&-]+$/.test(nome))
    return "No nome da equipe vale letra, número, espaço, ponto, hífen, apóstrofo e &.";
  return sigla.length < 2 ? "A sigla precisa ter de 2 a 4 letras ou números." : "";
}

export const dadosDoForm = (): ArgsDe<"criar_equipe"> => ({
  p_nome: limpaNome(F.nome),
  p_sigla: limpaSigla(F.sigla),
  p_cor1: F.cor1,
  p_cor2: F.cor2,
  p_emblema: F.emblema,
});
