/*
 * Draws the week's offers. The table of competitions is filtered down to those the player can
 * enter with at least one owned car, up to three are picked with both sides considered, and each
 * is turned into an offer around the player's own time on that side. From that time come the
 * rival's target, the tier, the prize, the fee and the fame. All random choices use one seeded
 * generator in a fixed order, so an extra or moved draw shifts everything after it.
 */
import { CARS, PINTURAS, RODAS_VIS } from "../../catalogue";
import { arredonda, clamp, deUmaVez, linha, pick, rng, S } from "../../core";
import { ANONIMOS, DEGRAUS, regraDe, PERSONALIDADES } from "../../rules";
import { degrauPara, missaoFeita, REVANCHES } from "../../events";
import { type LocalCorrida, foraDaDistancia } from "../../race";
import { buildOf, tuneOf, type Unidade } from "../../save";
import { protege } from "../../shell";
import { ativa, famaRevanche, nomeRival, tierPara, type ProvaDaAgenda } from "../../story";
import { faltaNoCarro } from "../../workshop";
import { tempoDoCarroEmPartes } from "../circuit/win-chance";
import { fimSemana, inicioSemana, type Oferta, type RivalDaOferta } from "./agenda-record";
import { COMPETICOES, FORMATOS_AG, NIVEIS_AG, NOMES_PISTA_AG, NOMES_RUA_AG } from "./competitions";

/** The mission that counts invitation points. */
export const MISSAO_PONTOS = "a7_pontos";
export const contaPontos = (): boolean => ativa(MISSAO_PONTOS);

const POR_SEMANA = 3;
/** Track competitions worth so much come first while points count. */
const PONTOS_BONS = 2;
/** A car that never got there counts as one that takes so long, s. */
const LENTO_DEMAIS = 30;
const INDICES = [12.5, 11.5, 10.5, 9.5, 8.5, 7.5, 6.9, 6.3, 5.9, 5.4, 4.9] as const;

const r50 = (v: number): number => Math.round(v / 50) * 50;

/** What an offer asks of a car. */
type Exigencia = Pick<Oferta, "local" | "regras" | "dist">;

/** A car of the player may enter: by its class, and by how far and where it is allowed to race. */
export function carroServe(id: Unidade, { regras, dist, local }: Exigencia): boolean {
  // A check that throws counts as a car that may not enter, so one bad car can't stop the draw or
  // the card. An id without a row in CARS is turned down before its build is read.
  try {
    const daClasse =
      !!CARS[id] && !faltaNoCarro(id).length && !regraDe(regras).checa(buildOf(id), id, tuneOf(id)).length;
    return daClasse && !foraDaDistancia(id, dist, local);
  } catch (e) {
    console.warn("agenda: carro sem vistoria", e);
    return false;
  }
}

const cumpre = ({ id, req }: ProvaDaAgenda): boolean => !req || !!protege(`agenda: ${id}`, () => req(S));

/**
 * Only two distances come out: 402 m for the "q402" format or a competition that asks for it, 201
 * m for the rest.
 */
const exigenciaDe = ({ formato, dist, local, regras = "livre" }: ProvaDaAgenda): Exigencia => ({
  local,
  regras,
  dist: formato === "q402" || dist === 402 ? 402 : 201,
});

/**
 * Any owned car will do, not just the one in use, since the player can change cars before the
 * race.
 */
export const compDisponivel = (c: ProvaDaAgenda): boolean =>
  S.ato >= (c.minAto ?? 2) &&
  S.nivel >= (c.minNivel ?? 1) &&
  cumpre(c) &&
  S.owned.some((id) => carroServe(id, exigenciaDe(c)));

// ── the main rival ──

const comNome = (local: LocalCorrida): string[] =>
  [...(local === "rua" ? NOMES_RUA_AG : NOMES_PISTA_AG)].filter((k) => {
    const revanche = linha(REVANCHES, k);
    return revanche && missaoFeita(S, revanche.apos);
  });

const semPersonagem = (): string[] => ANONIMOS.filter(([, char]) => !char).map(([nome]) => nome);

function sorteiaRival(
  r: () => number,
  { id, local }: ProvaDaAgenda,
  k: number,
  alvo: number,
  tier: number,
): RivalDaOferta {
  const conhecidos = comNome(local);
  // With nobody known the test stops before r(), so that path uses one number less. Otherwise a
  // known rival comes up three times in four.
  if (conhecidos.length && r() < 0.75) {
    const rk = pick(r, conhecidos);
    return { rk, nome: nomeRival(rk), char: rk, car: REVANCHES[rk].car, tier };
  }
  const nome = pick(r, semPersonagem());
  const degrau = degrauPara(alvo, local);
  return {
    nome,
    degrau,
    car: DEGRAUS[degrau].car,
    paint: pick(r, PINTURAS),
    roda: pick(r, RODAS_VIS),
    visual: "prep",
    sem: `ag|${k}|${id}`,
    pers: pick(r, Object.keys(PERSONALIDADES)),
  };
}

// ── an offer ──

function diaDaProva(k: number, u: number): number {
  const fim = fimSemana(k);
  const amanha = S.dia < fim ? S.dia + 1 : S.dia;
  // The race falls at least two days after the week's start, but not before tomorrow and not after
  // the last day. If the week is first opened on its last day, the race is today.
  return Math.min(fim, Math.max(amanha, inicioSemana(k) + 2 + u));
}

const famaDoFormato = (formato: string): number => (formato === "elim8" ? 4 : formato === "q402" ? 2 : 1);

function indiceDe(r: () => number, pet: number): Pick<Oferta, "indice" | "alvoIndice"> {
  // The list runs downwards, so findLast gives the lowest index that the car doesn't already beat.
  // For 8.60 s the limit is 8.65: 9.5 passes and 8.5 doesn't, so the index is 9.5 and the rival
  // aims between 9.54 and 9.66. A car too slow for all of them gets 12.5.
  const indice = INDICES.findLast((i) => i > pet + 0.05) ?? INDICES[0];
  return { indice, alvoIndice: arredonda(indice + 0.04 + r() * 0.12, 2) };
}

/** Makes the offer of a competition: the order of the draws decides what it is. */
export function montarOferta(c: ProvaDaAgenda, k: number, r: () => number): Oferta {
  const { id, nome, formato, local } = c;
  const pet = Math.min(deUmaVez(tempoDoCarroEmPartes(local)), LENTO_DEMAIS);
  const { desvio, nivel, nivelTxt } = pick(r, NIVEIS_AG);
  const alvo = arredonda(clamp(pet + desvio, 4.6, 14), 2);
  const tier = tierPara(local, alvo);
  const dia = diaDaProva(k, Math.floor(r() * 5));
  // At tier 2 a hard "elim8" gives 2100 × 2.6 × 1.2 = 6552, rounded to 6550. Its fee is 12 percent
  // of that, 786, rounded to 800.
  const premio = r50((900 + 600 * tier) * FORMATOS_AG[formato].mult * (nivel === "dificil" ? 1.2 : 1));
  const rival = sorteiaRival(r, c, k, alvo, tier);
  return {
    id: `${id}:${k}`,
    comp: id,
    nome,
    formato,
    ...exigenciaDe(c),
    dia,
    inscricao: Math.max(50, r50(premio * (formato === "elim8" ? 0.12 : 0.07))),
    premio,
    fama: famaRevanche(tier) + famaDoFormato(formato),
    pontos: c.pontos || 1,
    pet: arredonda(pet, 2),
    alvo,
    tier,
    nivel,
    nivelTxt,
    rival,
    porque: c.porque,
    cenario: c.cenario ?? null,
    ...(formato === "indice" && indiceDe(r, pet)),
  };
}

/** Draws the offers of a week. */
export function sortearOfertas(k: number): Oferta[] {
  // Seeded by week and save: the same week gives the same draw as long as the competitions on
  // offer and the player's times are the same.
  const r = rng(k * 7919 + ((S.criado || 0) % 99991) + 31);
  const candidatas = COMPETICOES.filter(compDisponivel);
  const escolhidas: ProvaDaAgenda[] = [];
  const pega = (serve: (c: ProvaDaAgenda) => boolean): boolean => {
    const livres = candidatas.filter((c) => !escolhidas.includes(c) && serve(c));
    if (livres.length) escolhidas.push(pick(r, livres));
    return livres.length > 0;
  };
  if (contaPontos()) pega(({ local, pontos }) => local === "pista" && pontos >= PONTOS_BONS);
  pega(({ local }) => local === "rua");
  pega(({ local }) => local === "pista");
  // Stops at three or when nothing is left to pick, so a week may have fewer offers, or none.
  while (escolhidas.length < POR_SEMANA && pega(() => true));
  return escolhidas.map((c) => montarOferta(c, k, r)).sort((a, b) => a.dia - b.dia);
}
