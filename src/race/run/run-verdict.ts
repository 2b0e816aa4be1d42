/*
 * Settles whether a run was won and writes the result into `P`. An outcome already fixed in
 * `c.decidida` comes first, then a failure of the run itself, then the comparison with the rival,
 * where a bracket is tried before the order at the line. With neither a fixed outcome, a failure
 * nor a rival, `P` stays as it came.
 */
import { CAUSA_ESTOURO } from "../../sim";
import { type Corrida, fmt3 } from "../../core";
import { nomeNaLingua } from "../../rules";
import { fraseEstouro, fraseQuebrou } from "../../save";
import { oa } from "../../characters";
import type { PassadaFeita } from "./finished-run";
import type { Bracket, Rival } from "../types";

interface Veredito {
  venceu: boolean;
  linha: string;
}

const ganha = (linha: string): Veredito => ({ venceu: true, linha });
const perde = (linha: string): Veredito => ({ venceu: false, linha });

function noBurnout({ pn }: PassadaFeita["s"]): string {
  const causa = pn?.estourou && CAUSA_ESTOURO[pn.estourou.causa];
  return causa
    ? `Estourou o pneu no burnout: ${causa}. Não teve passada.`
    : "Estourou o pneu no burnout: não teve passada.";
}

/** Why the run itself failed, whatever the rival did. */
function falha({ s, R, suspFora, pneuFora }: PassadaFeita): string | null {
  // The first reason that applies hides the later ones, so a broken car that also fouled reports
  // the breakdown.
  if (s.broke) return s.broke;
  if (suspFora) return `${fraseQuebrou()} A passada não vale tempo.`;
  if (pneuFora) return R.pneuFora ? noBurnout(s) : fraseEstouro(s);
  return R.foul ? `Queimou a largada: ${oa("desclassificado", "desclassificada")}.` : null;
}

/** Who reached the line first, reactions included. */
function naLinha({ nome, et, rt }: Rival, total: number | null, queimou: boolean): Veredito {
  if (queimou) {
    return total === null ? perde(`${nome} queimou a largada!`) : ganha(`${nome} queimou a largada! Vitória.`);
  }
  if (total === null) return perde(["Você não terminou a passada.", `${nome} leva.`].join(" "));
  // Only a strictly smaller total wins. Against an elapsed time of 8.2 and a reaction of 0.2 the
  // player needs less than 8.4 s; an equal total loses by zero.
  const dele = et + rt;
  return total < dele
    ? ganha(`Vitória sobre ${nome}!`)
    : perde(`${nome} venceu por ${fmt3(Math.max(0, total - dele))} s.`);
}

/** Breakouts, and who kept closer to the index; null where the line decides. */
function noTempoCravado(b: Bracket, rival: Rival, et: number, queimou: boolean): Veredito | null {
  const { nome } = rival;
  const eu = et - b.dial;
  // Negative means quicker than the dial. With a dial of 10, the player's 9.95 gives -0.05 and a
  // rival's 9.90 gives -0.10, so the player broke out by less and wins. A rival without a dial of
  // its own is measured against the player's.
  const ele = rival.et - (rival.dial ?? b.dial);
  if (eu < 0 && ele < 0) {
    return eu > ele
      ? ganha("Os dois estouraram, mas você menos. Vitória!")
      : perde(`Os dois estouraram; ${nome} estourou menos.`);
  }
  if (eu < 0) {
    return perde(`${b.indice ? "Quebrou o índice" : "Estourou o tempo cravado"} em ${fmt3(-eu)} s: ${nome} leva.`);
  }
  if (ele < 0)
    return ganha(b.indice ? `${nome} quebrou o índice. Vitória!` : `${nome} estourou o tempo cravado. Vitória!`);
  // From here neither car broke out. Null passes the race on to `naLinha`, which also settles a
  // rival's foul start.
  if (!b.perto || queimou) return null;
  return eu < ele
    ? ganha(`Mais perto do índice: ${fmt3(eu)} s acima, contra ${fmt3(ele)} s. Vitória!`)
    : perde(`${nome} chegou mais perto do índice: ${fmt3(ele)} s acima, contra ${fmt3(eu)} s.`);
}

function contraORival(c: Corrida, rival: Rival, { et, total }: PassadaFeita): Veredito {
  const queimou = !!c.rivalQueima;
  const cravado = c.bracket && et !== null ? noTempoCravado(c.bracket, rival, et, queimou) : null;
  return cravado ?? naLinha(rival, total, queimou);
}

/** Who won, and the line that says so. */
export function julgaPassada(P: PassadaFeita): void {
  const { R, c, suspFora, pneuFora, s } = P;
  const rival = R.rival && { ...R.rival, nome: nomeNaLingua(R.rival) };
  const motivo = falha(P);
  if (c.decidida) {
    P.venceu = c.decidida.venceu === true;
    // A failure replaces the prepared line but leaves the fixed outcome alone.
    P.linhaRes = motivo ?? c.decidida.linha;
  } else if (motivo !== null) {
    // The rival is named as the winner only after a suspension or tyre failure, and not if it
    // fouled itself. This branch leaves `P.venceu` untouched.
    const rivalLeva = rival && !c.rivalQueima && !s.broke && (suspFora || pneuFora);
    P.linhaRes = rivalLeva ? [motivo, `${rival.nome} leva.`].join(" ") : motivo;
  } else if (rival) {
    const { venceu, linha } = contraORival(c, rival, P);
    P.venceu = venceu;
    P.linhaRes = linha;
  }
}
