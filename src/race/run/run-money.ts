import { CORRIDAS } from "../../rules";
import { BONUS_PATRO_MAX } from "../entry/power-rules";
import { passarDia, contaVitoriaDif } from "../../save";
import { type Corrida, ganchos, S, brl } from "../../core";
import { type PassadaFeita, tenta } from "./finished-run";

const PARA_CHOQUE = 400;
const VIP = 0.25;

/** The car ended in the barrier behind the escape area. */
export function cobraEscape({ R, ganhos }: PassadaFeita): void {
  if (!R.escape) return;
  const paga = Math.min(PARA_CHOQUE, Math.max(0, S.money));
  S.money -= paga;
  const resto = paga < PARA_CHOQUE ? " (o que tinha no caixa)" : "";
  ganhos.push(`Passou da área de escape: para-choque ${brl(paga)}${resto}`);
}

function recebe(valor: number): void {
  S.money += valor;
  S.stats.ganhos += valor;
}

function pagaVitoria({ c, aposta, ganhos }: PassadaFeita): void {
  const premio = c.premio ?? 0;
  S.stats.vitorias++;
  tenta(() => contaVitoriaDif(c));
  // The stake left the cash when it was placed: it comes back with as much again.
  S.money += aposta;
  recebe(premio + aposta);
  if (premio + aposta) ganhos.push(`+ ${brl(premio + aposta)}`);

  if (premio && tenta(() => ganchos.vipAtivo?.())) {
    const extra = Math.round(premio * VIP);
    recebe(extra);
    ganhos.push(`VIP +25%: + ${brl(extra)}`);
  }
  if (c.famaRua) {
    S.famaRua += c.famaRua;
    ganhos.push(`+${c.famaRua} fama na rua`);
  }
  if (c.famaPista) {
    S.famaPista += c.famaPista;
    ganhos.push(`+${c.famaPista} fama na pista`);
  }
  if (c.item) c.item.feito = true;

  const patro = tenta(() => ganchos.patroAtual?.());
  const teto = Math.round((premio * BONUS_PATRO_MAX) / 50) * 50;
  const bonus = Math.min(patro?.bonus ?? 0, teto);
  if (!patro || bonus <= 0) return;
  S.money += bonus;
  ganhos.push(`Bônus do patrocínio (${patro.nome}): + ${brl(bonus)}`);
}

/** Practice and the stages of the national series have neither stake nor prize, and leave the day alone. */
const valeContas = ({ tipo, etapa }: Corrida): boolean => !CORRIDAS[tipo].treino && !etapa;

/** After this race it is tomorrow. */
export const passaODia = (c: Corrida): boolean => valeContas(c) && !c.semDia;

/** Stake, prize and the day. */
export function acertaContas(P: PassadaFeita): void {
  const { c } = P;
  if (!valeContas(c)) return;
  P.aposta = c.aposta ?? 0;
  S.vars["_apostaUlt"] = P.aposta;
  c.aposta = 0;
  if (P.venceu) pagaVitoria(P);
  else if (P.aposta) P.ganhos.push(`Aposta perdida: ${brl(-P.aposta)}`);
  S.vars["aposta"] = 0;
  passarDia();
}
