/*
 * Condenses a game record into a short summary, ranks two summaries by progress and draws one as a
 * card. The caller ranks them first and passes the result to the card as a flag, because a card
 * knows only its own side.
 */
import { CARS } from "../../catalogue";
import { brl, ganchos } from "../../core";
import { ehRegistro, ehTexto, linha, type Registro } from "../../core/kinds";
import { el } from "../../platform";
import { salvoEm } from "./cloud-form";

/** A game in one glance. */
export interface ResumoDeSave {
  apelido: string;
  /**
   * Missing when the summary comes from a cloud row alone; maisAvancado then can't rank. Otherwise
   * the act outweighs the day: act 2, day 5 is ahead of act 1, day 40.
   */
  ato?: number;
  atoNome?: string;
  dia: number;
  carro?: string;
  caixa?: string;
  salvoEm?: number;
}

export function resumo(s: Registro | null): ResumoDeSave | null {
  const piloto = s?.["piloto"];
  if (!s || !piloto) return null;
  // A missing or non-numeric act counts as 0, so a summary made here can be ranked.
  const ato = Number(s["ato"]) || 0;
  const apelido = ehRegistro(piloto) ? piloto["apelido"] : null;
  return {
    apelido: ehTexto(apelido) ? apelido : "Piloto",
    ato,
    atoNome: ganchos.ATOS?.[ato]?.nome ?? `Ato ${ato}`,
    dia: Number(s["dia"]) || 1,
    carro: linha(CARS, String(s["cur"]))?.nome ?? "",
    caixa: brl(Number(s["money"]) || 0),
    salvoEm: salvoEm(s),
  };
}

/** Positive when `a` is further in the story, negative when `b` is. */
export const maisAvancado = (a: ResumoDeSave | null, b: ResumoDeSave | null): number =>
  a?.ato === undefined || b?.ato === undefined ? 0 : a.ato - b.ato || a.dia - b.dia;

/** 05/10, 18:05 */
export function quandoTxt(quando: number | string | undefined): string {
  // Zero and an empty string become an invalid date too, which gives "" below; 0 would otherwise
  // show as a day around 1970.
  const d = new Date(quando || Number.NaN);
  if (Number.isNaN(d.getTime())) return "";
  return d.toLocaleString("pt-BR", { day: "2-digit", month: "2-digit", hour: "2-digit", minute: "2-digit" });
}

const junto = (...partes: (string | undefined)[]): string => partes.filter(Boolean).join(" · ");

/** One side of a comparison. */
export const cartaoSave = (lado: string, r: ResumoDeSave | null, onde: string, avancado: boolean): HTMLElement =>
  el(
    "div",
    { class: avancado ? "cartao sel lado-save" : "cartao lado-save" },
    el(
      "div",
      { class: "fila" },
      el("small", { class: "mut" }, lado),
      avancado && el("span", { class: "chip ok" }, "mais avançado"),
    ),
    el("b", { translate: "no" }, r?.apelido ?? "—"),
    r && el("div", null, junto(r.atoNome, `dia ${r.dia}`)),
    r && (r.carro || r.caixa) ? el("div", null, junto(r.carro, r.caixa)) : null,
    el("small", { class: "mut" }, onde),
  );
