import { extensivel, ganchos, rng, S } from "../../core";
import type { ItemQuadro, Quadro } from "../../save";
import { itensDoDia } from "./board-draws";
import { ehBancada } from "./board-items";

/** The story's prologue comes before the first race for money. Without a story there is nothing to wait for. */
export const quadroAberto = (): boolean => !!S.flags["ato1"] || !ganchos.MISSOES;

/** What today's board offers to the car as it stands. */
export const ofertasDoDia = (): ItemQuadro[] => itensDoDia(rng(S.dia * 7919 + 13), S.dia, S.nivel);

/** What was won today stays won when the board is made again. */
function mantemFeitos(novo: Quadro, velho: Quadro | null): Quadro {
  if (velho?.dia !== novo.dia) return novo;
  const feitos = new Set(velho.itens.filter((it) => it.feito).map((it) => it.id));
  for (const it of novo.itens) if (feitos.has(it.id)) it.feito = true;
  return novo;
}

/** Before the first race for money a customer turns up only when the player could not go on without one. */
const soBancada = (): boolean => !quadroAberto() && !!ganchos.faltaDinheiro?.();

/** Today's board: made on the first look, and again when the story's act or the garage's level changes. */
export const gerarQuadro = extensivel((): Quadro => {
  const { dia, ato, nivel, quadro } = S;
  const vale = quadro && quadro.dia === dia && quadro.ato === ato && quadro.nivel === nivel;
  if (vale && (quadro.itens.length || !soBancada())) return quadro;
  const itens = quadroAberto() ? ofertasDoDia() : soBancada() ? ofertasDoDia().filter(ehBancada) : [];
  return (S.quadro = mantemFeitos({ dia, ato, nivel, itens }, quadro));
});
