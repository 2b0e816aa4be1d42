/*
 * Runs the player's part of a national stage, from the timed qualifying runs to the knockout
 * heats. correrTomada and correrChave check the phase and the car, then open a race ticket. The
 * finished run comes back through etapaPassada, which matches the ticket's type to the phase and
 * books it as a qualifying run or as a heat. The stage object in the save is the shared state, so
 * the entry points fetch it anew before acting. Between the two phases fecharTomada has the
 * bracket drawn.
 */
import { type Ganchos, arredonda, type Corrida, S } from "../../core";
import { modo, refresh, toast } from "../../shell";
import { salvar } from "../../save";
import { foraDaProva } from "../blocked-heat";
import { semAposta } from "../board/board-races";
import { regraDe } from "../../rules";
import { abreBilhete } from "../story/story-ticket";
import {
  adversario,
  doJogador,
  lutasDaRodada,
  montaChaveCBA,
  type ProximaLuta,
  proximaLuta,
  simularResto,
} from "./knockout";
import { TOMADAS_CBA } from "./qualifying";
import { temporadaInteira } from "./season";
import { preparaTemporada } from "./season-preparation";
import { ARVORE_PRO, distCBA } from "./series-tables";
import { EU_CBA, type EtapaCBA, etapaEmCurso, type TomadaCBA, temporadaSalva } from "./stage-record";

type Passada = Parameters<NonNullable<Ganchos["etapaPassada"]>>[1];

/** A car that may not run the class any more: says why, and offers the way out. */
export const foraDaEtapa = ({ cat }: EtapaCBA, saida: string, fnSaida: () => void): boolean =>
  foraDaProva({ regras: cat, dist: distCBA(cat), local: "pista" }, saida, fnSaida);

/**
 * The premio is 0 because a single run pays nothing: the money comes with the final place, when
 * the stage is closed. Spreading false adds no key, so dist is set only where distCBA gives 402.
 */
const bilhete = ({ cat }: EtapaCBA): Pick<Corrida, "etapa" | "local" | "regras" | "premio" | "arvore" | "dist"> => ({
  etapa: true,
  local: "pista",
  regras: cat,
  premio: 0,
  arvore: ARVORE_PRO.includes(cat) ? "pro" : "sportsman",
  ...(distCBA(cat) === 402 && { dist: 402 }),
});

function guarda(): void {
  salvar();
  refresh();
}

// ── qualifying ──

/** Ends the qualifying and draws the bracket. */
export function fecharTomada(): void {
  const E = etapaEmCurso();
  if (E?.fase !== "tomada") return;
  montaChaveCBA(E);
  guarda();
}

export function correrTomada(): void {
  const E = etapaEmCurso();
  if (E?.fase !== "tomada" || E.tomadas.length >= TOMADAS_CBA) return;
  if (foraDaEtapa(E, "Encerrar a tomada", fecharTomada)) return;
  semAposta();
  abreBilhete({
    tipo: "etapa_tomada",
    titulo: `${regraDe(E.cat).nome} · tomada de tempo ${E.tomadas.length + 1}/${TOMADAS_CBA}`,
    ...bilhete(E),
    rival: null,
    avisoSair: ["Sair da tomada?", "Esta passada não é gasta: você volta à etapa e corre quando quiser.", "Sair"],
  });
}

/**
 * A void run is stored too and uses up one of the TOMADAS_CBA runs. The reasons have a fixed
 * order: a run with both a jumped start and a breakdown is noted as the jumped start.
 */
function anotaTomada(E: EtapaCBA, { rt, et, total, foul, broke, segDq }: Passada): void {
  const motivo = foul
    ? "Queimou a largada: não conta."
    : broke
      ? "Quebrou: não conta."
      : segDq
        ? "Fora na vistoria de segurança: não conta."
        : "Passada incompleta.";
  const conta = total !== null && !foul && !broke && !segDq;
  const passada: TomadaCBA = conta ? { rt, et, total: arredonda(total, 3) } : { motivo };
  E.tomadas.push(passada);
}

// ── heats ──

const RODADAS = ["quartas de final", "semifinal", "final"] as const;

export const nomeDaLuta = ({ rodada }: EtapaCBA, { terceiro }: Pick<ProximaLuta, "terceiro">): string =>
  terceiro ? "disputa de 3º" : RODADAS[rodada];

/** Chance that the opponent jumps the start. */
const QUEIMA = 0.03;

/**
 * The rival gets copies of build and tune, the tune in depth because it holds arrays, so that
 * changes made to them for the race don't reach the stored driver.
 */
function abreLuta(E: EtapaCBA, proxima: ProximaLuta): void {
  const { nome, car, b, t } = proxima.op;
  E.lutaAtual = { rodada: E.rodada, terceiro: proxima.terceiro };
  semAposta();
  abreBilhete({
    tipo: "etapa_chave",
    titulo: `${regraDe(E.cat).nome} · ${nomeDaLuta(E, proxima)} contra ${nome}`,
    ...bilhete(E),
    rival: { nome, car, b: { ...b }, t: structuredClone(t) },
    rivalQueima: Math.random() < QUEIMA,
    avisoSair: ["Sair da bateria?", "Nada se perde: a bateria fica esperando você na etapa.", "Sair"],
  });
}

/** Books a heat of the player and plays the round on. */
function anotaLuta(E: EtapaCBA, venceu: boolean): void {
  const naVez = lutasDaRodada(E).find((l) => l.v === null && doJogador(l));
  if (!naVez) return;
  naVez.v = venceu ? EU_CBA : adversario(naVez);
  // Whoever loses a semi-final still races for the third place.
  if (!venceu && E.rodada !== 1) E.eliminado = true;
  proximaLuta(E);
  // A loss in the quarter-finals (round 0) or in round 2 ends the player's races. The remaining
  // heats are then simulated, unless the final order is already there.
  if (E.eliminado && !E.resultado) simularResto(E);
}

/** Races the player's next heat. */
export function correrChave(proxima: ProximaLuta): void {
  const E = etapaEmCurso();
  if (E?.fase !== "chave") return;
  // A walkover opens no ticket, so the loss is booked, saved and shown right here.
  const perde = (): void => {
    E.lutaAtual = { rodada: E.rodada, terceiro: proxima.terceiro };
    anotaLuta(E, false);
    guarda();
  };
  if (foraDaEtapa(E, "Perder a bateria (W.O.)", perde)) return;
  if (temporadaInteira(temporadaSalva(E.cat)!)) {
    abreLuta(E, proxima);
    return;
  }
  // A season that was stored without its cars: the opponent's is set up first.
  const preparo = preparaTemporada(E.cat);
  toast(`${proxima.op.nome} está alinhando…`);
  preparo.aoAndar = () => {
    // Time has passed since the tap, so everything is checked again: cars ready, same game, still
    // in the hub, same stage. proximaLuta is asked anew, and its heat is opened instead of the one
    // first handed in.
    const agora = preparo.pronta && S === preparo.jogo && modo === "hub" && S.etapa === E && proximaLuta(E);
    if (!agora) return;
    preparo.aoAndar = null;
    abreLuta(E, agora);
  };
}

/** Books a run of the stage. */
export function etapaPassada(c: Corrida, r: Passada): void {
  const E = etapaEmCurso();
  if (!E) return;
  if (c.tipo === "etapa_tomada" && E.fase === "tomada") anotaTomada(E, r);
  else if (c.tipo === "etapa_chave" && E.fase === "chave") anotaLuta(E, r.venceu);
  salvar();
}
