import { part } from "../../catalogue";
import { type Build, emFatias, fmt2, milhar, type Tune } from "../../core";
import { enumera, frase, tr } from "../../i18n";
import { type Perigo, perigosDoCarro, perigosQueSaem } from "../../powertrain";
import { soCorre402 } from "../../rules";
import { simAula } from "../../save";
import { semDedo } from "../../shell";
import {
  carSim,
  compostoDe,
  copia,
  corteSeguro,
  engineSpec,
  predictETEmPartes,
  reservNecessarioEmPartes,
  safeTune,
  temCorreia,
} from "../../sim";
import { aplicaPeca, planoInstalar } from "../fit";
import type { PlanoInstalar } from "../hooks";
import { aMontar, CATS_POTENCIA, deltaCv, ganhoDe, type Ponto, textoGanho } from "./power-gain";

/** Parts that bring no power, and yet move the car. */
const CATS_TEMPO = ["emb", "volante", "cambio", "dif", "pneu", "suspF", "suspR", "barra", "peso", "alivioCab", "fibra"];

/** Seconds that nobody would buy, and those that aren't even shown. */
const IGUAL = 0.015;
const NADA = 0.005;

interface Pedido {
  cat: string;
  id: string;
}

type Carro = readonly [car: string, b: Build, t: Tune];

/** The car with the part and all that its plan brings along. */
function com([car, b, t]: Carro, { cat }: Pick<Pedido, "cat">, passos: readonly Pedido[]): Carro {
  const [nb, nt] = [{ ...b }, copia(t)];
  for (const passo of passos) aplicaPeca(car, nb, nt, passo.cat, passo.id, { simula: true });
  // Air costs nothing.
  if (cat === "pneu") nt.psi = compostoDe(nb.pneu).ideal;
  return [car, nb, nt];
}

/** Power that parts bring together once the car is set for them, cv; null while fewer than two move any. */
export function ganhoJuntas({ car, b, t }: Ponto, pecas: readonly Pedido[]): number | null {
  const movem = pecas.filter(({ cat }) => CATS_POTENCIA.includes(cat));
  if (movem.length < 2 || b.falta?.includes("motor")) return null;
  const [, nb, nt] = com([car, b, t], movem[0], movem);
  return Math.round(simAula(car, nb, safeTune(car, nb, nt)).cv - simAula(car, b, t).cv);
}

/** What a new clutch holds, against what the engine gives. */
function daEmbreagem(hoje: Carro, nova: Carro): string[] {
  const motor = Math.max(...simAula(...hoje).pts.map(({ T }) => T));
  const segura = carSim(...hoje).clutchCap;
  const nm = (T: number): string => milhar(Math.round(T));
  return [
    `Segura ≈ ${nm(carSim(...nova).clutchCap)} Nm; o motor faz ${nm(motor)}.`,
    segura >= motor
      ? `A de hoje, nova, segura ${nm(segura)}: ainda basta.`
      : `A de hoje só segura ${nm(segura)}: patina.`,
  ];
}

function diferenca(s: number): string {
  const quanto = fmt2(Math.abs(s));
  if (Math.abs(s) < NADA) return tr("igual");
  return s > 0 ? frase("ganha {0} s", quanto) : frase("perde {0} s", quanto);
}

/** Cars of the quarter mile race nowhere else, and never on the street. */
interface Tempos {
  pista: number;
  rua?: number;
}

/** Launch rpm around the car's own: more grip wants another one, and it costs nothing. */
const LARGADAS = [0, 700, 1400];

/** Best times over the length that today's car races; null for an engine that breaks on the way. */
function* tempos([car, b, t]: Carro, hoje: Carro): Generator<void, Tempos | null> {
  const longa = soCorre402(...hoje);
  const melhor = function* (local: "pista" | "rua"): Generator<void, number> {
    let menor = Number.POSITIVE_INFINITY;
    for (const mais of LARGADAS) {
      const largada = Math.min(t.largada + mais, t.limiter - 300);
      const p = yield* predictETEmPartes(car, b, { ...t, largada }, local, longa ? 402 : null, "assistido");
      if (!p.broke) menor = Math.min(menor, longa ? p.etFim : p.et);
    }
    return menor;
  };
  const pista = yield* melhor("pista");
  if (longa) return Number.isFinite(pista) ? { pista } : null;
  const rua = yield* melhor("rua");
  return Number.isFinite(pista + rua) ? { pista, rua } : null;
}

/** Said of what by itself moves nothing; among parts that go together it would speak against them. */
export const NAO_MUDA = "Hoje não muda o tempo deste carro.";

function doTempo(antes: Tempos, depois: Tempos): string {
  const pista = antes.pista - depois.pista;
  const rua = (antes.rua ?? 0) - (depois.rua ?? 0);
  if (Math.max(Math.abs(pista), Math.abs(rua)) < IGUAL) return NAO_MUDA;
  return antes.rua === undefined
    ? `402 m: ${diferenca(pista)}.`
    : `201 m: ${diferenca(pista)} na pista, ${diferenca(rua)} na rua.`;
}

function doPerigo(antes: readonly Perigo[], nova: Carro): string[] {
  const saem = antes.length ? perigosQueSaem(antes, perigosDoCarro(...nova)) : [];
  return saem.length ? [`Resolve hoje: ${enumera(saem)}.`] : [];
}

/** An engine part that revs higher gets no further than the belt lets it. */
function daCorreia([car, antes]: Carro, [, b]: Carro): string[] {
  if (!temCorreia(car, b)) return [];
  const { lim } = engineSpec(car, b);
  const corte = corteSeguro(car, b, lim);
  if (corte >= lim || lim <= engineSpec(car, antes).lim) return [];
  return [`O corte fica em ${milhar(corte)} rpm até você trocar a correia dentada.`];
}

const naHora = (hoje: Carro, perigos: readonly Perigo[], nova: Carro): string[] => [
  ...doPerigo(perigos, nova),
  ...daCorreia(hoje, nova),
];

/** What is known at once of a part and all that its plan brings along: dangers that end, limits that stay. */
export const mudaHoje = (hoje: Carro, pedido: Pedido, { passos }: PlanoInstalar): string[] =>
  naHora(hoje, perigosDoCarro(...hoje), com(hoje, pedido, passos));

/** What little more they bring together isn't worth a word, cv. */
const JUNTO = 3;

/** Parts help one another: a camshaft brings three times as much behind a carburettor that lets the air in. */
function juntoCom(hoje: Carro, esperam: readonly Pedido[], { cat, id }: Pedido, ganho: number | null): string[] {
  const outras = esperam.filter((p) => p.cat !== cat);
  if (ganho === null || !outras.length) return [];
  const [car, b, t] = com(hoje, { cat }, outras);
  const juntas = deltaCv(car, b, t, cat, id, planoInstalar(car, cat, id, b));
  if (!juntas || juntas < JUNTO + Math.max(0, ganho)) return [];
  return [`Com ${enumera(outras.map((p) => part(p.cat, p.id)?.nome))} no carro: ${textoGanho(juntas)}.`];
}

/** The car before the part. */
interface Antes {
  hoje: Carro;
  perigos: readonly Perigo[];
  /** Bought, and not yet fitted. */
  esperam: readonly Pedido[];
  /** Worked out for the first part that asks for it. */
  tempos?: Tempos | null;
}

function* frasesDe(antes: Antes, ponto: Ponto, pedido: Pedido): Generator<void, string[]> {
  const { hoje, perigos, esperam } = antes;
  const plano = planoInstalar(hoje[0], pedido.cat, pedido.id);
  // What fits the model may still have no place in the car as it is.
  if (plano.erro) return [plano.erro];
  const nova = com(hoje, pedido, plano.passos);
  const ganho = ganhoDe(ponto, { ...pedido, plano });
  yield;
  if (perigos.length) yield* reservNecessarioEmPartes(...nova);
  const frases = [...naHora(hoje, perigos, nova), ...juntoCom(hoje, esperam, pedido, ganho)];
  yield;
  // The peak isn't all: a header may fill the middle of the range alone.
  if (!mexeNoTempo(pedido.cat) && ganho !== 0) return frases;
  if (antes.tempos === undefined) antes.tempos = yield* tempos(hoje, hoje);
  const depois = antes.tempos && (yield* tempos(nova, hoje));
  if (antes.tempos && depois) frases.push(doTempo(antes.tempos, depois));
  return pedido.cat === "emb" ? [...frases, ...daEmbreagem(hoje, nova)] : frases;
}

const GUARDADAS_MAX = 200;
const guardadas = new Map<string, string[]>();
/** Who waits for what is being worked out. */
let aoFim: (() => void) | null = null;

const chaveDe = ({ chave }: Ponto, { cat, id }: Pedido): string => `${chave}|${cat}:${id}`;

/** What `valeHoje` says of them, worked out with pauses. */
export function* valeHojeEmPartes(ponto: Ponto, pedidos: readonly Pedido[]): Generator<void, void> {
  const hoje: Carro = [ponto.car, ponto.b, ponto.t];
  // The dangers ask for it, and it takes a run.
  yield* reservNecessarioEmPartes(...hoje);
  const perigos = perigosDoCarro(...hoje);
  yield;
  const antes: Antes = { hoje, perigos, esperam: aMontar(ponto) };
  yield;
  for (const pedido of pedidos) {
    const frases = yield* frasesDe(antes, ponto, pedido);
    if (guardadas.size > GUARDADAS_MAX) guardadas.clear();
    guardadas.set(chaveDe(ponto, pedido), frases);
  }
}

const mexeNoTempo = (cat: string): boolean => CATS_TEMPO.includes(cat);

/** What a part does for this car today besides its power, in sentences; none while it is worked out. */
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
  // A "+" that is held changes the car with every step: nobody reads yet.
  semDedo(() => emFatias(valeHojeEmPartes(ponto, faltam), fim, { falhou: () => (aoFim = null) }));
}
