import type { Save } from "../core";
import { defaultBuild } from "../catalogue";
import type { Estatisticas, Piloto } from "./records";
import { SAVE_V } from "../core/loaded-game";

/** Carburettor jets of a new garage; saves of the previous format start with them too. */
export const JATOS_INICIAIS = (): Save["gic"] => ({ p: [120, 125, 130, 135, 140, 145], a: [180] });

export const TINTAS_INICIAIS = (): string[] => ["branco", "marrom"];

export const STATS_ZERADAS = (): Estatisticas => ({
  corridas: 0,
  vitorias: 0,
  quebras: 0,
  ganhos: 0,
  encomendas: 0,
  gastos: 0,
});

/** A fresh game: R$ 3000 and a stock hatchback. The order of the fields is the order in which they are stored. */
export const saveNovo = (piloto: Piloto): Save => ({
  v: SAVE_V,
  piloto,
  dia: 1,
  money: 3000,
  famaRua: 0,
  famaPista: 0,
  nivel: 1,
  ato: 0,
  owned: ["fernao"],
  cur: "fernao",
  builds: { fernao: defaultBuild("fernao") },
  tunes: {},
  cond: {},
  temp: {},
  estoque: [],
  entregas: [],
  gic: JATOS_INICIAIS(),
  tintas: TINTAS_INICIAIS(),
  rodas: ["aco"],
  carrinho: [],
  quebrado: {},
  records: {},
  flags: {},
  mis: {},
  camp: {},
  cliente: null,
  bancada: "meu",
  desm: null,
  quadro: null,
  puxada: {},
  stats: STATS_ZERADAS(),
  vars: {},
  pedidos: 0,
  usouObj: {},
  kits19: 1,
  // The rule is older than this game: its car has the tank that it needs.
  reservDado: 1,
  criado: Date.now(),
});
