import { deUmaVez, extensivel, ganchos, rng, type Save, S } from "../../core";
import { buildOf, type ItemQuadro, type Quadro, tuneOf } from "../../save";
import { copia } from "../../sim";
import { temposDoDia } from "../rivals/ladder-times";
import { itensDoDia } from "./board-draws";
import { ehBancada } from "./board-items";

/** The story's prologue comes before the first race for money. Without a story there is nothing to wait for. */
export const quadroAberto = (): boolean => !!S.flags["ato1"] || !ganchos.MISSOES;

function* calculaOfertas(): Generator<void, ItemQuadro[]> {
  try {
    yield* temposDoDia();
    return yield* itensDoDia(rng(S.dia * 7919 + 13), S.dia, S.nivel);
  } catch (e) {
    // The next one who asks begins anew.
    ofertas = null;
    throw e;
  }
}

/** A day's offers to a car as it stood, or what is done of them. */
interface Ofertas {
  jogo: Save;
  chave: string;
  partes: Generator<void, ItemQuadro[]>;
  itens?: ItemQuadro[];
}

let ofertas: Ofertas | null = null;

function ofertasDeAgora(): Ofertas {
  const chave = JSON.stringify([S.dia, S.nivel, S.cur, buildOf(S.cur), tuneOf(S.cur)]);
  if (ofertas?.jogo !== S || ofertas.chave !== chave) ofertas = { jogo: S, chave, partes: calculaOfertas() };
  return ofertas;
}

/** What today's board offers to the car as it stands: whoever asks goes on with what is done already. */
export function* ofertasEmPartes(): Generator<void, ItemQuadro[]> {
  for (let minhas = ofertasDeAgora(); ; yield) {
    if (minhas.itens) return copia(minhas.itens);
    const parte = minhas.partes.next();
    if (!parte.done) continue;
    // The car may have changed meanwhile.
    const deAgora = ofertasDeAgora();
    if (minhas === deAgora) minhas.itens = parte.value;
    minhas = deAgora;
  }
}

const ofertasDoDia = (): ItemQuadro[] => deUmaVez(ofertasEmPartes());

/** What was won today stays won when the board is made again. */
function mantemFeitos(novo: Quadro, velho: Quadro | null): Quadro {
  if (velho?.dia !== novo.dia) return novo;
  const feitos = new Set(velho.itens.filter((it) => it.feito).map((it) => it.id));
  for (const it of novo.itens) if (feitos.has(it.id)) it.feito = true;
  return novo;
}

/** Before the first race for money a customer turns up only when the player could not go on without one. */
const soBancada = (): boolean => !quadroAberto() && !!ganchos.faltaDinheiro?.();

/** The board that was made today, as long as it holds. */
function quadroFeito(): Quadro | null {
  const { dia, ato, nivel, quadro } = S;
  const vale = quadro?.dia === dia && quadro.ato === ato && quadro.nivel === nivel;
  return vale && (quadro.itens.length || !soBancada()) ? quadro : null;
}

/** Today's board: made on the first look, and again when the story's act or the garage's level changes. */
export const gerarQuadro = extensivel((): Quadro => {
  const feito = quadroFeito();
  if (feito) return feito;
  const { dia, ato, nivel, quadro } = S;
  const itens = quadroAberto() ? ofertasDoDia() : soBancada() ? ofertasDoDia().filter(ehBancada) : [];
  return (S.quadro = mantemFeitos({ dia, ato, nivel, itens }, quadro));
});

/** `gerarQuadro` takes no time; else `ofertasEmPartes` comes first. */
export const quadroPronto = (): boolean =>
  !!quadroFeito() || !(quadroAberto() || soBancada()) || !!ofertasDeAgora().itens;
