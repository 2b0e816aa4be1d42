import { buildOf, pagar, salvar } from "../../save";
import { CARS, PAINT_NAMES } from "../../catalogue";
import { ganchos, linha, S, MAN, brl } from "../../core";
import { modal, refresh, toast } from "../../shell";

/** A paint, and the car painted in it. */
export const PRECO_TINTA = 700;

export const nomeDaTinta = (p: string): string => linha(PAINT_NAMES, p) ?? p;

const ehExclusiva = (p: string): boolean => Object.hasOwn(ganchos.PINTURAS_EXCL ?? {}, p);

/** Every paint, by what it takes to have it. */
export function tintasPorGrupo(): Record<"suas" | "aVenda" | "exclusivas", string[]> {
  const todas = Object.keys(MAN?.paints ?? {}).filter((p) => Object.hasOwn(PAINT_NAMES, p));
  const faltam = todas.filter((p) => !S.tintas.includes(p));
  return {
    suas: todas.filter((p) => S.tintas.includes(p)),
    aVenda: faltam.filter((p) => !ehExclusiva(p)),
    exclusivas: faltam.filter(ehExclusiva),
  };
}

/** Paints a car in a colour that the player owns. */
export function pintarCarro(id: string, p: string): void {
  const b = buildOf(id);
  if (b.paint === p) return;
  b.paint = p;
  salvar();
  ganchos.somUi?.("ok");
  refresh();
}

/** Buys a paint and puts it on the car, once the player agrees. */
export function comprarEPintar(id: string, p: string): void {
  const nome = nomeDaTinta(p);
  const carro = CARS[id].nome;
  const preco = brl(PRECO_TINTA);
  const faz = (): void => {
    if (!pagar(PRECO_TINTA)) return;
    if (!S.tintas.includes(p)) S.tintas.push(p);
    buildOf(id).paint = p;
    salvar();
    ganchos.somUi?.("vitoria");
    toast(`${carro} pintado de ${nome}`, "ok");
    refresh();
  };
  modal(
    "Pintura " + nome,
    `Comprar a cor ${nome} por ${preco} e pintar o ${carro} agora? A cor fica sua para todos os carros.`,
    [{ t: "Cancelar" }, { t: "Pintar por " + preco, pri: true, fn: faz }],
  );
}
