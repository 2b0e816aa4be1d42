import { toast } from "../../shell";
import { motoresTidos, novoMotor } from "./engine-stock";
import { ganchos } from "../../core";
import { part, type Peca } from "../../catalogue";
import { condDe } from "./condition";
import type { ItemRecebido, Unidade } from "../records";
import { S } from "../../core/loaded-game";

const junta = <T>(lista: T[], item: T): void => {
  if (!lista.includes(item)) lista.push(item);
};

function juntaJato(jatos: number[], id: string): void {
  junta(jatos, Number(id));
  jatos.sort((a, b) => a - b);
}

/** Rims that the player owns; any number of cars may wear one. */
export const rodasTidas = (): string[] => (S.rodas ??= ["aco"]);

/** A complete engine waits in the engine stock; one that left the catalogue is dropped. */
function recebeMotor(id: string, preco: { pago?: number }): void {
  const completo = part("motor", id);
  if (!completo) return;
  const { motor, bloco } = completo;
  motoresTidos().push({ ...novoMotor(motor, { bloco, origem: "loja" }), ...preco });
}

/** Puts one bought, won or delivered item where it belongs. */
export function receberItem({ cat, id, cond, pago }: ItemRecebido): void {
  const preco = pago && pago > 0 ? { pago } : {};
  if (cat === "gp") juntaJato(S.gic.p, id);
  else if (cat === "ga") juntaJato(S.gic.a, id);
  else if (cat === "tinta") {
    junta(S.tintas, id);
    toast("Tinta nova em Meus carros: toque na cor para pintar.", "ok");
  } else if (cat === "carretinha") S.carretinha = id;
  else if (cat === "roda") junta(rodasTidas(), id);
  else if (cat === "motor") recebeMotor(id, preco);
  else S.estoque.push({ cat, id, cond: cond ?? 100, ...preco });
}

/** A factory part: always at hand, never stocked or sold. */
export const SERIE = (cat: string, id: string): boolean => !part(cat, id)?.preco;

/** A part leaves a car for the stock, with its wear and the money paid for it. Factory parts just go. */
export function paraOEstoque(carro: Unidade, cat: string, id: string): void {
  if (SERIE(cat, id)) return;
  S.estoque.push({ cat, id, cond: condDe(carro, cat), ...ganchos.pagoQueSai?.(carro, cat, id) });
}

export const qtdEstoque = (cat: string, id: string): number =>
  S.estoque.filter((item) => item.cat === cat && item.id === id).length;

export const temPeca = (cat: string, id: string): boolean => SERIE(cat, id) || qtdEstoque(cat, id) > 0;

/** The garage level allows the part, or it was released ahead of it. */
export const liberadaNv = (cat: string, peca: Pick<Peca, "id" | "nv">): boolean =>
  peca.nv <= S.nivel || !!S.liberadas?.includes(`${cat}:${peca.id}`);
