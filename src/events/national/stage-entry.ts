import { el } from "../../platform";
import { S, brl } from "../../core";
import { pagar } from "../../save";
import { abrir, janela, modal, modo, refresh, toast } from "../../shell";
import { novaEtapa } from "./qualifying";
import { type Preparo, preparaTemporada } from "./season-preparation";
import { ETAPAS_TEMPORADA, INSCRICAO_CBA } from "./series-tables";
import { premioEtapa } from "./stage-prizes";
import { regraDe } from "../../rules";
import type { TemporadaCBA } from "./stage-record";

/** The entry that waits for the cars of the class; its window shows how far they are. */
export let montando: Preparo | null = null;

/** Whoever pays has the stage: fee, season and stage are stored together. */
function entra(cat: string, tp: TemporadaCBA): void {
  const taxa = INSCRICAO_CBA[cat];
  if (S.etapa || tp.etapa > ETAPAS_TEMPORADA || S.money < taxa) return;
  S.temporada ??= {};
  S.temporada[cat] = tp;
  S.etapa = novaEtapa(cat, tp);
  pagar(taxa);
}

function segue(p: Preparo): void {
  if (montando !== p) return;
  // Whoever closes the window meanwhile has changed their mind, and pays nothing.
  if (S !== p.jogo || modo !== "hub" || janela !== "etapa") {
    montando = null;
    return;
  }
  if (p.falhou || p.pronta) {
    montando = null;
    if (p.pronta) entra(p.cat, p.pronta);
    else {
      toast("Não deu para montar a etapa. A inscrição não foi cobrada.", "pe");
      abrir("quadro", { filtro: "pista" });
      return;
    }
  }
  refresh();
}

function monta(cat: string): void {
  if (S.money < INSCRICAO_CBA[cat]) {
    toast("Dinheiro insuficiente", "pe");
    return;
  }
  const p = preparaTemporada(cat);
  if (p.pronta) entra(cat, p.pronta);
  else {
    montando = p;
    p.aoAndar = () => segue(p);
  }
  abrir("etapa");
}

const pagamento = (lugar: string, premio: number): HTMLElement =>
  el("span", { class: "chip" }, lugar, " ", el("b", { class: "num" }, brl(premio)));

/** Offers the entry into the next stage of a class; its cars are set up while the player reads. */
export function inscreverEtapa(cat: string): void {
  preparaTemporada(cat);
  const taxa = brl(INSCRICAO_CBA[cat]);
  const corpo = el(
    "div",
    { class: "pilha" },
    el(
      "p",
      null,
      `Inscrição de ${taxa}. Até 3 passadas de tomada de tempo; os 8 melhores tempos totais (reação + pista) vão para a ` +
        "chave. Queimou, perde.",
    ),
    el(
      "div",
      { class: "fila" },
      [1, 2, 3].map((pos) => pagamento(pos === 3 ? "3º e 4º" : `${pos}º`, premioEtapa(cat, pos).premio)),
    ),
  );
  modal(`Brasileiro de Arrancada · ${regraDe(cat).nome}`, corpo, [
    { t: "Cancelar" },
    { t: "Pagar e montar a etapa", valor: taxa, pri: true, fn: () => monta(cat) },
  ]);
}
