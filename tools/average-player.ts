import {
  agendaHoje,
  chanceVitoria,
  CIRC_SLOTS,
  correCircuito,
  faseAtual,
  perfilRival,
  rivalCircuito,
} from "../src/career";
import { part, PARTS } from "../src/catalogue";
import { type Build, deUmaVez, ganchos, S, type Tune } from "../src/core";
import { ESTAGIOS, estagioDoCarro } from "../src/dyno";
import { entrarRacha, EVENTOS, gerarQuadro, type ItemDeCorrida } from "../src/events";
import { regraDe, rivalTune } from "../src/rules";
import { corrida, etPrevisto, previsaoDaCorrida, race } from "../src/race";
import { buildOf, liberadaNv, passarDia, tuneOf } from "../src/save";
import { missaoPrincipal } from "../src/story";
import { copia, safeTune } from "../src/sim";
import { aplicaPeca, compraEInstala, planoInstalar, valorVendaCarro } from "../src/workshop";
import { type OpcoesDoGuiado, type PassoDado, seguePeloGuia } from "./guided-player";
import { assisteCenas, terminaPassada } from "./played-moments";

/**
 * Somebody who plays every evening, neither well nor badly: reacts in 0.2 s, misses two shifts in ten, follows the next
 * step, and when the story is too fast for the car races for money and buys what makes it quickest for its price.
 */
const REACAO = 0.2;
/** Up to so much sooner or later than that, s. */
const OSCILA = 0.1;
const ERRA = 0.2;
const TROCAS = 3;
const CUSTA = 0.15;
/** The best of his runs takes this share less of the time that the car is predicted. */
const CAPRICHA = 0.02;

/** Days without a step in the story after which the player works on the car. */
const PACIENCIA = 2;

const CATS = [
  ...["pneu", "comando", "alim", "turbo", "wg", "ic", "bicos", "bomba", "comb", "ign", "ecu"],
  ...["emb", "cambio", "coletorEsc", "peso", "suspR", "internos", "bloco"],
];
/** Parts of one kind that are looked at, the cheapest first. */
const POR_CAT = 2;
const GANHO = 0.03;

export interface Semana {
  dia: number;
  ato: number;
  caixa: number;
  carro: number;
  /** Time over 201 m of the street, s. */
  et: number;
  vitorias: number;
}

const tempoCom = (b: Build, t: Tune): number => previsaoDaCorrida(S.cur, b, t, "rua", 201).et;
export const meuTempo = (): number => tempoCom(buildOf(S.cur), tuneOf(S.cur));

/** Turns of the boost screw that the mentor would try. */
const PRESSAO = [0, 1, 2];

/** The mentor's setting for a build, and the time with it; what the module has for the boost stays. */
function acerta(b: Build): { t: Tune; et: number } {
  const { boostGear } = tuneOf(S.cur);
  const provas = (b.turbo === "none" ? [0] : PRESSAO).map((parafuso) => {
    const t = safeTune(S.cur, b, { ...rivalTune(S.cur, { ...b }, { parafuso }), boostGear: [...boostGear] });
    return { t, et: tempoCom(b, t) };
  });
  return provas.reduce((m, p) => (p.et < m.et ? p : m));
}

type Item = readonly [cat: string, id: string];

/** What the race of the mission at hand has against a car. */
function contraARegra(b: Build): number {
  const ev = missaoPrincipal()?.obj.find((o) => o.tipo === "evento");
  const regras = ev?.tipo === "evento" ? EVENTOS[ev.ev]?.regras : undefined;
  return regraDe(regras).checa(b, S.cur, tuneOf(S.cur)).length;
}

/** Better parts of one kind that the player could have. */
function ofertas(cat: string): string[] {
  const atual = part(cat, (buildOf(S.cur) as unknown as Record<string, string>)[cat])?.preco ?? 0;
  const serve = (id: string): boolean => {
    const { erro, custo } = planoInstalar(S.cur, cat, id);
    return !erro && custo > 0;
  };
  return PARTS[cat]
    .filter((p) => p.preco > atual && !p.oculto && liberadaNv(cat, p) && serve(p.id))
    .map(({ id }) => id);
}

/** One part, or what can be had of a stage that the mentor's reference shows. */
const compras = (): Item[][] => [
  ...CATS.flatMap((cat) =>
    ofertas(cat)
      .slice(0, POR_CAT)
      .map((id): Item[] => [[cat, id]]),
  ),
  ...ESTAGIOS.map((est) =>
    estagioDoCarro(S.cur, est).pecas.flatMap(([cat, ids]): Item[] => {
      const tem = ofertas(cat);
      const id = ids.find((id) => tem.includes(id));
      return id ? [[cat, id]] : [];
    }),
  ).filter((itens) => itens.length > 1),
];

function com(itens: readonly Item[]): Build {
  const b = { ...buildOf(S.cur) };
  const t = copia(tuneOf(S.cur));
  for (const [cat, id] of itens)
    for (const passo of planoInstalar(S.cur, cat, id).passos)
      aplicaPeca(S.cur, b, t, passo.cat, passo.id, { simula: true });
  return b;
}

/** Buys what takes most off the time for its money; false when nothing is worth it. */
function compraMelhor(): boolean {
  const semCompra = acerta(buildOf(S.cur));
  if (semCompra.et < meuTempo()) Object.assign(tuneOf(S.cur), semCompra.t);
  const antes = meuTempo();
  let melhor: { itens: Item[]; rende: number; t: Tune } | null = null;
  for (const itens of compras()) {
    const custo = itens.reduce((soma, [cat, id]) => soma + planoInstalar(S.cur, cat, id).custo, 0);
    if (custo * 1.04 + 120 > S.money) continue;
    const b = com(itens);
    if (contraARegra(b) > contraARegra(buildOf(S.cur))) continue;
    const { t, et } = acerta(b);
    const rende = (antes - et) / custo;
    if (antes - et > GANHO && rende > (melhor?.rende ?? 0)) melhor = { itens, rende, t };
  }
  if (!melhor) return false;
  for (const [cat, id] of melhor.itens) compraEInstala(S.cur, cat, id, planoInstalar(S.cur, cat, id));
  Object.assign(tuneOf(S.cur), melhor.t);
  return true;
}

/** The race that pays most among those that can be won, unless the week's own waits. */
function correPorDinheiro(): void {
  if (agendaHoje()) return;
  const F = faseAtual();
  if (!F.tipo && S.money >= F.insc) {
    const slots = Array.from({ length: CIRC_SLOTS }, (_, k) => k);
    const slot = slots.findLast((k) => chanceVitoria(perfilRival(F, k), F.local) > 0.5);
    if (slot !== undefined) correCircuito(F, slot, rivalCircuito(F, slot));
  }
  const racha = gerarQuadro().itens.find((it) => it.tipo === "racha" && !it.feito);
  if (!race && racha) entrarRacha(racha as ItemDeCorrida);
}

export function jogaNaMedia(
  dias: number,
  r: () => number,
  dialogo: OpcoesDoGuiado["dialogo"],
): { semanas: Semana[]; compras: number[]; presos: string[]; passos: PassoDado[] } {
  const semanas: Semana[] = [];
  const comprou: number[] = [];
  const presos: string[] = [];
  let feitas = 0;
  let desde = S.dia;
  let vitorias = 0;

  /** What the car of the open race runs, from the line or on the move. */
  const corre = (): number => {
    const { s, local, dist } = race!;
    const eu = { nome: "", car: s.id, b: s.b, t: s.t };
    if (corrida!.rolando) return deUmaVez(ganchos.rolagemRival!(eu, { ...corrida! }, { local, dist })).run.s.t201!;
    return etPrevisto(previsaoDaCorrida(s.id, s.b, s.t, local, dist), dist);
  };
  const tempo = (): number => {
    const erros = Array.from({ length: TROCAS }, r).filter((v) => v < ERRA).length;
    return corre() * (1 - CAPRICHA * r()) + CUSTA * erros;
  };
  const reacao = (): number => REACAO + OSCILA * (2 * r() - 1);
  const vence = (): boolean => {
    const { rival } = race!;
    if (!rival || corrida!.rivalQueima) return true;
    if (corrida!.bracket) return r() < 0.5;
    const t = tempo();
    return t + reacao() < rival.et + rival.rt;
  };

  const anota = (): void => {
    if (S.dia < 7 * (semanas.length + 1)) return;
    semanas.push({
      dia: S.dia,
      ato: S.ato,
      caixa: S.money,
      carro: valorVendaCarro(S.cur),
      et: Number(meuTempo().toFixed(2)),
      vitorias: S.stats.vitorias - vitorias,
    });
    vitorias = S.stats.vitorias;
  };

  const passos = seguePeloGuia({
    dias,
    vence,
    tempo,
    reacao,
    dialogo,
    preso: (passos) => {
      presos.push(passos);
      passarDia();
    },
    amanhece: () => {
      anota();
      const agora = Object.values(S.mis).filter(({ estado }) => estado === "feita").length;
      if (agora !== feitas) [feitas, desde] = [agora, S.dia];
      if (S.dia - desde < PACIENCIA) return;
      if (compraMelhor()) comprou.push(S.dia);
      correPorDinheiro();
      if (race) terminaPassada(vence(), { rt: reacao(), et: tempo() });
      assisteCenas();
    },
  });
  return { semanas, compras: comprou, presos, passos };
}
