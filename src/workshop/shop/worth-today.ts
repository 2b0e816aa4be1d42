import { type Build, emFatias, fmt2, type Tune } from "../../core";
import { frase, tr } from "../../i18n";
import { simAula } from "../../save";
import { carSim, compostoDe, copia, predictETEmPartes } from "../../sim";
import { aplicaPeca, planoInstalar } from "../fit";
import type { PlanoInstalar } from "../hooks";
import type { Ponto } from "./power-gain";

/** Parts that bring no power, and yet move the car. */
const CATS_TEMPO = ["emb", "volante", "cambio", "dif", "pneu", "suspF", "suspR", "barra", "peso", "alivioCab", "fibra"];

/** Seconds over 201 m that nobody would buy, and those that aren't even shown. */
const IGUAL = 0.015;
const NADA = 0.005;
const N_POR_KGFM = 9.80665;

const kgfm = (nm: number): number => Math.round(nm / N_POR_KGFM);

interface Pedido {
  cat: string;
  id: string;
}

type Carro = readonly [car: string, b: Build, t: Tune];

/** The car with the part and all that its plan brings along. */
function com([car, b, t]: Carro, { cat }: Pedido, passos: PlanoInstalar["passos"]): Carro {
  const [nb, nt] = [{ ...b }, copia(t)];
  for (const passo of passos) aplicaPeca(car, nb, nt, passo.cat, passo.id, { simula: true });
  // Air costs nothing.
  if (cat === "pneu") nt.psi = compostoDe(nb.pneu).ideal;
  return [car, nb, nt];
}

/** What a new clutch holds, against what the engine gives. */
function daEmbreagem(hoje: Carro, nova: Carro): string[] {
  const motor = kgfm(Math.max(...simAula(...hoje).pts.map(({ T }) => T)));
  const segura = (c: Carro): number => kgfm(carSim(...c).clutchCap);
  const basta = segura(hoje) >= motor;
  return [
    `Segura ≈ ${segura(nova)} kgfm; o motor faz ${motor}.`,
    basta ? `A de hoje, nova, segura ${segura(hoje)}: ainda basta.` : `A de hoje só segura ${segura(hoje)}: patina.`,
  ];
}

function diferenca(s: number): string {
  const quanto = fmt2(Math.abs(s));
  if (Math.abs(s) < NADA) return tr("igual");
  return s > 0 ? frase("ganha {0} s", quanto) : frase("perde {0} s", quanto);
}

interface Tempos {
  pista: number;
  rua: number;
}

/** Launch rpm around the car's own: more grip wants another one, and it costs nothing. */
const LARGADAS = [0, 700, 1400];

/** Best times over 201 m; null for an engine that breaks on the way. */
function* tempos([car, b, t]: Carro): Generator<void, Tempos | null> {
  const melhor: Tempos = { pista: Number.POSITIVE_INFINITY, rua: Number.POSITIVE_INFINITY };
  for (const local of ["pista", "rua"] as const)
    for (const mais of LARGADAS) {
      const largada = Math.min(t.largada + mais, t.limiter - 300);
      const { et, broke } = yield* predictETEmPartes(car, b, { ...t, largada }, local, null, "assistido");
      if (!broke) melhor[local] = Math.min(melhor[local], et);
    }
  return Number.isFinite(melhor.pista + melhor.rua) ? melhor : null;
}

function doTempo(antes: Tempos, depois: Tempos): string {
  const [pista, rua] = [antes.pista - depois.pista, antes.rua - depois.rua];
  return Math.max(Math.abs(pista), Math.abs(rua)) < IGUAL
    ? "Hoje não muda o tempo deste carro."
    : `201 m: ${diferenca(pista)} na pista, ${diferenca(rua)} na rua.`;
}

function* frasesDe(hoje: Carro, antes: Tempos | null, pedido: Pedido): Generator<void, string[]> {
  const { erro, passos } = planoInstalar(hoje[0], pedido.cat, pedido.id);
  // What fits the model may still have no place in the car as it is.
  if (erro) return [erro];
  const nova = com(hoje, pedido, passos);
  const depois = antes && (yield* tempos(nova));
  return [...(depois ? [doTempo(antes, depois)] : []), ...(pedido.cat === "emb" ? daEmbreagem(hoje, nova) : [])];
}

const GUARDADAS_MAX = 200;
const guardadas = new Map<string, string[]>();
/** Who waits for what is being worked out. */
let aoFim: (() => void) | null = null;

const chaveDe = ({ chave }: Ponto, { cat, id }: Pedido): string => `${chave}|${cat}:${id}`;

function* umPorUm(ponto: Ponto, pedidos: readonly Pedido[]): Generator<void, void> {
  const hoje: Carro = [ponto.car, ponto.b, ponto.t];
  const antes = yield* tempos(hoje);
  for (const pedido of pedidos) {
    const frases = yield* frasesDe(hoje, antes, pedido);
    if (guardadas.size > GUARDADAS_MAX) guardadas.clear();
    guardadas.set(chaveDe(ponto, pedido), frases);
  }
}

export const mexeNoTempo = (cat: string): boolean => CATS_TEMPO.includes(cat);

/** What a part that brings no power does for this car today, in sentences; none while it is worked out. */
export const valeHoje = (ponto: Ponto, pedido: Pedido): readonly string[] =>
  guardadas.get(chaveDe(ponto, pedido)) ?? [];

/** Works out what isn't known yet, between the frames, and calls `pronto` after it. */
export function pedeValeHoje(ponto: Ponto, pedidos: readonly Pedido[], pronto: () => void): void {
  const faltam = pedidos.filter((pedido) => !guardadas.has(chaveDe(ponto, pedido)));
  if (!faltam.length) return;
  const jaConta = !!aoFim;
  aoFim = pronto;
  if (jaConta) return;
  const fim = (): void => {
    const avisa = aoFim;
    aoFim = null;
    avisa?.();
  };
  emFatias(umPorUm(ponto, faltam), fim, { falhou: () => (aoFim = null) });
}
