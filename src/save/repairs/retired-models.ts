import { ganchos, type Save, modeloDe } from "../../core";
import { CARS } from "../../catalogue";
import type { AvisoDeCarga } from "../records";

interface ModeloRetirado {
  nome: string;
  /** The model that takes its place. */
  vira: string;
  preco: number;
}

export const CARROS_SAIRAM: Readonly<Record<string, ModeloRetirado>> = {
  santana: { nome: "Monarca 2.0", vira: "fernao_sedan", preco: 11500 },
};

type Mapa = Record<string, unknown>;

/** What moves with a car that becomes another model, and what else is kept by car. */
const MUDAM_COM_O_CARRO = ["builds", "tunes", "cond", "quebrado", "temp", "cxQuebrado"];
const POR_CARRO = [...MUDAM_COM_O_CARRO, "puxada", "puxHist", "puxadaInfo", "dinoLog", "telaMod"];
/** Maps keyed by car, a colon and the kind of venue. */
const POR_CARRO_E_LUGAR = ["records", "fantasma"];

const mapasDe = (s: Save, nomes: readonly string[]): Mapa[] =>
  nomes.map((nome) => (s as unknown as Record<string, Mapa | undefined>)[nome]).filter((m): m is Mapa => !!m);

export function avisa(s: Save, aviso: AvisoDeCarga): void {
  (s.vars.carrosSairam ??= []).push(aviso);
}

/**
 * What the garage would pay if the model still existed. The sale value reads the model from the car table, so the old
 * model is lent to it for the time of the question.
 */
function valorDeRecompra(velho: string, unidade: string, { nome, vira, preco }: ModeloRetirado): number {
  try {
    const modelo = CARS[vira];
    CARS[velho] = { ...modelo, nome, curto: nome, preco, serie: { ...modelo.serie, alim: "inj", ecu: "m1" } };
    const valor = ganchos.valorVendaCarro?.(unidade);
    if (valor !== undefined && Number.isFinite(valor)) return valor;
  } catch {
    // The rough value below stands in.
  } finally {
    delete CARS[velho];
  }
  return Math.round((preco * 0.4) / 50) * 50;
}

function aposenta(s: Save, velho: string, unidade: string, saiu: ModeloRetirado): void {
  const { nome, vira, preco } = saiu;
  if (s.owned.includes(unidade)) {
    if (s.owned.includes(vira)) {
      const din = valorDeRecompra(velho, unidade, saiu);
      s.owned = s.owned.filter((id) => id !== unidade);
      s.money += din;
      avisa(s, { t: "venda", velho: nome, din });
    } else {
      for (const mapa of mapasDe(s, MUDAM_COM_O_CARRO)) if (Object.hasOwn(mapa, unidade)) mapa[vira] = mapa[unidade];
      s.owned = s.owned.map((id) => (id === unidade ? vira : id));
      const din = Math.max(0, preco - CARS[vira].preco);
      s.money += din;
      avisa(s, { t: "troca", velho: nome, vira, din });
    }
  }
  for (const mapa of mapasDe(s, POR_CARRO)) delete mapa[unidade];
  for (const mapa of mapasDe(s, POR_CARRO_E_LUGAR))
    for (const chave of Object.keys(mapa)) if (chave.split(":")[0] === unidade) delete mapa[chave];
  if (s.cur === unidade) s.cur = s.owned.includes(vira) ? vira : s.owned[0];
  if (s.cliente?.car === unidade) s.cliente.car = vira;
}

/** Retired models become the model that replaced them, or are bought back where the player already owns that one. */
export function aposentarCarros(s: Save): void {
  for (const [velho, saiu] of Object.entries(CARROS_SAIRAM)) {
    if (velho in CARS) continue;
    const unidades = s.owned.filter((id) => id !== velho && modeloDe(id) === velho);
    for (const unidade of [velho, ...unidades]) aposenta(s, velho, unidade, saiu);
  }
}
