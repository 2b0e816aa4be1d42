import { PAINT_NAMES } from "../../catalogue";
import { ganchos, S, MAN } from "../../core";
import { salvar } from "../../save";
import { refresh, toast } from "../../shell";
import { gastarDiamantes } from "./diamonds";

/** Comes with the pass and is never sold. */
export const TINTA_VIP = "dourado_vip";

/** Paints bought with diamonds, by id. */
export const PINTURAS_EXCL: Readonly<Record<string, readonly [nome: string, cor: string, preco: number]>> = {
  candy: ["Vermelho candy", "#9c0f22", 40],
  perola: ["Branco pérola", "#f3eee2", 40],
  limao: ["Verde limão", "#7ed321", 40],
  grafite_f: ["Grafite fosco", "#3c3f46", 40],
  azul_neon: ["Azul neon", "#1b8cff", 60],
  [TINTA_VIP]: ["Dourado VIP", "#c8a034", 0],
};

/** Adds the exclusive paints to those that cars are painted with. */
export function aplicarExclusivos(): void {
  if (!MAN) return;
  for (const [id, [nome, cor]] of Object.entries(PINTURAS_EXCL)) {
    MAN.paints[id] = cor;
    PAINT_NAMES[id] = nome;
  }
}

/** Buys a paint for every car of the player. */
export function comprarPintura(id: string): void {
  if (!Object.hasOwn(PINTURAS_EXCL, id) || S.tintas.includes(id)) return;
  if (id === TINTA_VIP) {
    toast("Vem junto com o VIP", "pe");
    return;
  }
  const [nome, , preco] = PINTURAS_EXCL[id];
  if (!gastarDiamantes(preco)) return;
  S.tintas.push(id);
  salvar();
  ganchos.somUi?.("vitoria");
  toast(`${nome} liberada para todos os carros`, "ok");
  refresh();
}
