import { ganchos } from "../../core";
import { estaLivre, janela, modo } from "../../shell";
import { fila, tocarFila } from "../../characters";

/** What comes after a deed plays its scenes itself, ms. */
const DE_NOVO = 900;

let espera: ReturnType<typeof setTimeout> | null = null;

function tenta(): void {
  espera = null;
  if (modo === "hub" && janela === null && estaLivre() && !ganchos.dicaNaTela?.()) tocarFila();
  else tocaQuandoDer();
}

/** Scenes that nobody plays start as soon as the player just stands in the hub, wherever he goes before. */
export function tocaQuandoDer(): void {
  if (espera === null && fila.length && modo !== "titulo" && globalThis.document) espera = setTimeout(tenta, DE_NOVO);
}
