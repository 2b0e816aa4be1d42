import { recalibra } from "../fit/carry-setup";
import { pagar, paraOEstoque, rodasTidas, salvar, setCond, buildOf, tuneOf } from "../../save";
import { ganchos, linha, S } from "../../core";
import { toast } from "../../shell";
import { enumera, frase } from "../../i18n";

export interface ItemQueFalta {
  nome: string;
  /** Told once the stock item is fitted. */
  ok?: string;
  preco?: number;
  /** Category and id of the part that is fitted. */
  cat?: string;
  id?: string;
  desc: string;
}

// biome-ignore format: a table
/** What a car can lack. Only an engine of the engine stock puts an end to "motor". */
export const FALTAS: Readonly<Record<string, ItemQueFalta>> = {
  motor: { nome: "Motor", desc: "Sem motor: instale um do estoque de motores (troca de motor na Oficina)." },
  cambio: { nome: "Câmbio", ok: "Câmbio revisado instalado", preco: 1400, cat: "caixa", id: "serie", desc: "Câmbio de série revisado." },
  emb: { nome: "Embreagem", ok: "Embreagem nova instalada", preco: 450, cat: "emb", id: "serie", desc: "Platô, disco e rolamento de série." },
  roda: { nome: "Rodas", ok: "Rodas originais no lugar", preco: 600, cat: "roda", id: "aco", desc: "Jogo de rodas originais." },
  pneu: { nome: "Pneus", ok: "Pneus novos montados", preco: 520, cat: "pneu", id: "rua", desc: "Jogo de pneus de rua." },
  alim: { nome: "Carburador", ok: "Carburador instalado", preco: 380, cat: "alim", id: "carb", desc: "Carburador de série recondicionado." },
  ign: { nome: "Ignição", ok: "Ignição instalada", preco: 260, cat: "ign", id: "cabos", desc: "Distribuidor, bobina e cabos de série." },
  bateria: { nome: "Bateria", ok: "Bateria nova instalada", preco: 320, desc: "Bateria nova." },
};

const item = (k: string): ItemQueFalta | undefined => linha(FALTAS, k);

/** Read as stored: asking must not create a build. */
export const faltaNoCarro = (car: string): string[] =>
  S && Object.hasOwn(S.builds, car) ? (S.builds[car].falta ?? []) : [];

export function textoFalta(car: string): string {
  const nomes = faltaNoCarro(car).map((k) => (item(k)?.nome ?? k).toLowerCase());
  return nomes.length ? frase("Falta {0}", enumera(nomes)) : "";
}

function montaItem(car: string, cat: string, id: string): void {
  const b = buildOf(car);
  const pecas = b as unknown as Record<string, string>;
  if (cat === "roda") {
    if (!rodasTidas().includes(id)) rodasTidas().push(id);
    b.roda = id;
    delete b.rodaL;
    return;
  }
  // The build names a gearbox also while the car has none.
  if (pecas[cat] && cat !== "caixa") paraOEstoque(car, cat, pecas[cat]);
  pecas[cat] = id;
  setCond(car, cat, 100);
  // The jets and the timing stay the player's, brought into the range of the carburettor.
  if (cat === "alim") recalibra(car, { ...b }, b, tuneOf(car));
}

/** Buys and fits the stock item in place of a missing one. False when it can't be bought. */
export function resolverFalta(car: string, k: string): boolean {
  const falta = item(k);
  if (!falta || k === "motor" || !pagar(falta.preco)) return false;
  if (falta.cat && falta.id) montaItem(car, falta.cat, falta.id);
  const b = buildOf(car);
  b.falta = b.falta?.filter((outro) => outro !== k);
  toast(falta.ok ?? `${falta.nome}: ok`, "ok");
  salvar();
  ganchos.progresso?.("estado", {});
  return true;
}
