/*
 * Holds the paint finishes with their prices and changes the one on a car. `mudarAcabamento`
 * checks the request and applies a free finish at once; a priced one waits for a dialog, whose
 * button pays and then applies it. The result is kept in the `acab` field of the car's build.
 */
import { CARS } from "../../catalogue";
import { ganchos, brl } from "../../core";
import { buildOf, pagar, salvar } from "../../save";
import { modal, refresh, toast } from "../../shell";
import type { Acabamento } from "../paint";

export interface AcabamentoDef {
  nome: string;
  preco: number;
  desc: string;
}

export const ACABAMENTOS: Readonly<Record<Acabamento, AcabamentoDef>> = {
  brilho: { nome: "Brilhante", preco: 0, desc: "O de fábrica: verniz com reflexo." },
  metal: {
    nome: "Metálico",
    preco: 1200,
    desc: "Pó de alumínio na tinta: brilha mais no sol e tem um granulado fino.",
  },
  perola: { nome: "Perolizado", preco: 1600, desc: "O reflexo puxa para um tom mais claro e frio da cor." },
  fosco: { nome: "Fosco", preco: 900, desc: "Sem o brilho do verniz: a luz espalha e a cor fica chapada." },
};

/**
 * `Object.hasOwn` keeps inherited names such as "toString" from passing as a finish.
 */
const ehAcabamento = (k: unknown): k is Acabamento => typeof k === "string" && Object.hasOwn(ACABAMENTOS, k);

/** The finish that a build shows. */
export const acabamentoDe = (acab: string | undefined): Acabamento => (ehAcabamento(acab) ? acab : "brilho");

function aplica(id: string, k: Acabamento): void {
  const b = buildOf(id);
  // The default is stored as no field, which `acabamentoDe` reads back as "brilho".
  if (k === "brilho") delete b.acab;
  else b.acab = k;
  salvar();
  ganchos.somUi?.("ok");
}

/** Gives a car another finish; a priced one is asked about and paid for every time. */
export function mudarAcabamento(id: string, k: string): void {
  // Asking for the finish already on the car stops here, so it is never charged twice in a row.
  if (!ehAcabamento(k) || k === acabamentoDe(buildOf(id).acab)) return;
  const { nome, preco, desc } = ACABAMENTOS[k];
  if (!preco) {
    aplica(id, k);
    refresh();
    return;
  }
  const minusculo = nome.toLowerCase();
  const carro = CARS[id].nome;
  const faz = (): void => {
    // Runs on confirmation only; a refused payment leaves the build as it was.
    if (!pagar(preco)) return;
    aplica(id, k);
    toast(`Acabamento ${minusculo} no ${carro}`, "ok");
    refresh();
  };
  modal("Acabamento " + minusculo, `${desc} No ${carro}, por ${brl(preco)} (a cor continua a mesma).`, [
    { t: "Cancelar" },
    { t: "Fazer por " + brl(preco), pri: true, fn: faz },
  ]);
}
