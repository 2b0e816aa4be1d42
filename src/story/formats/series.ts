/*
 * Runs an evening against a story rival, from payment to result, whether it is a single run or
 * several. comecarSerie takes the fee and the stake and creates S.serie; correrSerie opens each
 * run from that record; passadaSerie scores it, and fimSerie settles everything once one side
 * reaches alvo. S.serie is in the save, so an evening can be left and resumed between runs. Money
 * staked is taken out of the player's cash or stock at once, and every way of ending the evening
 * has to settle it.
 */
import { pagar, salvar, premioDif } from "../../save";
import { type Corrida, ganchos, S, brl } from "../../core";
import {
  _passarDiaBase,
  cenaAntesDe,
  climaFixo,
  dialInicial,
  EVENTOS,
  type EventoHistoria,
  falasDaNoite,
} from "../../events";
import { bloqueiaEntrada, abrirCorrida, type Aposta, type SerieEmCurso } from "../../race";
import { rivalDe, type RivalDoTicket, RIVAIS } from "../../rules";
import { irModo, modo, toast } from "../../shell";
import { climaDoDia } from "../../sim";
import { progresso } from "../missions/missions";
import { falaNoLugar, fila, tocarFila } from "../../characters";
import { nomeRival, primeiroNome } from "../rivals/rival-names";
import { chaveRival, linhaDoPlacar, registrarRival } from "../rivals/scoreboard";
import { devolveAoDono, faltaAposta, resolverAposta, separaAposta } from "./part-bet";
import { rivalHist } from "./target-time";

/**
 * Object.hasOwn keeps inherited names such as "toString" from passing as a race.
 */
const eventoDe = (id: string | undefined): EventoHistoria | null =>
  id !== undefined && Object.hasOwn(EVENTOS, id) ? EVENTOS[id] : null;

/** The race is no longer part of the game: what was staked on it comes back. */
export function largaSerieSemEvento(): void {
  const { serie } = S;
  if (!serie || eventoDe(serie.ev)) return;
  devolveAoDono(serie.aposta?.minha ?? null);
  S.money += serie.apostaDin ?? 0;
  S.serie = null;
  salvar();
}

/** Pays for the evening and begins it. */
export function comecarSerie(id: string, { pipa, aposta }: { pipa: number; aposta: Aposta | null }): void {
  const ev = EVENTOS[id];
  if (bloqueiaEntrada(ev.regras, ev.dist, ev.local)) return;
  const custo = ev.inscricao + pipa;
  // The stake is checked together with the fee and before anything is paid. With a fee of 100, the
  // truck at 300 and a cash stake of 3000, the player needs 3400; otherwise he would pay the fee
  // and then be unable to stake.
  const falta = ev.peca && aposta && faltaAposta(aposta, custo);
  if (falta) {
    toast(falta, "pe");
    return;
  }
  if (!pagar(custo)) return;
  if (ev.peca && aposta) separaAposta(aposta);
  S.serie = {
    ev: id,
    alvo: ev.formato === "serie" ? (ev.vitorias ?? 2) : 1,
    eu: 0,
    ele: 0,
    n: 0,
    molhada: !!ev.chuva,
    dia: S.dia,
    aposta: ev.peca ? { minha: aposta, dele: { cat: ev.peca.cat, id: ev.peca.id, cond: ev.peca.cond } } : null,
  };
  // Has to be cleared before the opening scene plays: that scene may set it, and a value left from
  // an earlier one would be charged in the first run.
  S.vars["aposta"] = 0;
  salvar();
  // With a scene the first run waits until the queue has been played; without one it opens at
  // once.
  const cena = ev.antes && cenaAntesDe(ev.antes, { titulo: ev.titulo, rival: rivalDe(ev.rival) });
  if (cena) {
    fila.push(cena);
    tocarFila(() => correrSerie(id));
  } else correrSerie(id);
}

/** Takes the stake that the scenes before the first run agreed on. */
function cobraApostaDaCena(serie: SerieEmCurso): void {
  const pedida = Number(S.vars["aposta"]) || 0;
  S.vars["aposta"] = 0;
  // A stake is taken once, and only before the first run is scored. The variable is already back
  // at 0 by then, so a refused request doesn't linger.
  if (!pedida || serie.apostaDin !== undefined || serie.n) return;
  // Limited to the range from 0 to the cash in hand: 5000 asked with 3200 in hand takes 3200, and
  // a negative request takes nothing.
  const valor = Math.max(0, Math.min(pedida, S.money));
  S.money -= valor;
  serie.apostaDin = valor;
  salvar();
}

const tituloSerie = (ev: EventoHistoria, { alvo, n, eu, ele }: SerieEmCurso): string =>
  alvo > 1 ? `${ev.titulo} · passada ${n + 1} · você ${eu} x ${ele}` : ev.titulo;

function bilhete(id: string, ev: EventoHistoria, serie: SerieEmCurso): Corrida {
  const { local, regras, cenario, dist, noprep, clima } = ev;
  // Street races are at night unless the event says otherwise; an explicit false survives the ??.
  // On a track without a setting it stays undefined and the field is left out of the ticket.
  const noite = ev.noite ?? (local === "rua" ? true : undefined);
  const doEvento = clima && climaFixo(clima, noite);
  // The prize is 0 on every run because pagaVitoria pays it once at the end, and the day passes in
  // fimSerie.
  const c: Corrida = {
    tipo: "serie",
    serie: true,
    semDia: true,
    ev: id,
    titulo: tituloSerie(ev, serie),
    local,
    regras,
    premio: 0,
    avisoSair: [
      "Deixar esta passada?",
      "A corrida combinada continua no Calendário. Se o carro já saiu para a largada, esta passada conta como derrota.",
    ],
    ...(cenario && { cenario }),
    ...(serie.molhada && { molhada: true }),
    ...(noite !== undefined && { noite }),
    ...(dist === 402 && { dist }),
    ...(noprep && { noprep }),
    ...(doEvento && { clima: doEvento }),
    ...(ev.formato === "bracket" && {
      bracket: { dial: dialInicial(local, doEvento ?? climaDoDia(S.dia)), rival: null },
    }),
  };
  // Comes last, since rivalHist is given the ticket with its distance, weather and bracket already
  // filled in.
  c.rival = rivalHist(ev, c);
  return c;
}

const voltaAoHub = (): void => {
  if (modo === "cena") irModo("hub");
};

/** A run that was left half-way counts as lost; true when the evening is over with it. */
function contaAbandono(ev: EventoHistoria, serie: SerieEmCurso): boolean {
  // largou equals n when a run has started but not been scored; passadaSerie clears it on scoring.
  // At 1 x 0 with n = 1 and largou = 1, the score becomes 1 x 1 and n becomes 2.
  if (serie.largou !== serie.n) return false;
  serie.largou = null;
  serie.n++;
  serie.ele++;
  salvar();
  toast("A passada que ficou pela metade conta como derrota.", "pe");
  if (serie.ele < serie.alvo) return false;
  const { nome, char } = RIVAIS[ev.rival];
  // A lost single run may give no line at all, hence the default text.
  const [linha = "Série perdida"] = fimSerie({ ev: serie.ev }, { nome, char: char ?? undefined }, false, null);
  toast(linha, "pe");
  voltaAoHub();
  return true;
}

/** Opens the next run of the evening. */
export function correrSerie(id: string): void {
  const ev = eventoDe(id);
  const { serie } = S;
  if (!ev || serie?.ev !== id) return;
  cobraApostaDaCena(serie);
  if (bloqueiaEntrada(ev.regras, ev.dist, ev.local)) {
    voltaAoHub();
    return;
  }
  if (!contaAbandono(ev, serie)) abrirCorrida(bilhete(id, ev, serie));
}

type QuemCorreu = Pick<RivalDoTicket, "nome" | "char" | "rid">;

/** Scores a run of the evening; its result lines. */
export function passadaSerie(
  c: Pick<Corrida, "ev" | "titulo">,
  rival: QuemCorreu | null,
  venceu: boolean,
  margem: number | null,
): string[] {
  const { ev: id } = c;
  const ev = eventoDe(id);
  const { serie } = S;
  if (!ev || !serie || serie.ev !== id) return [];
  serie.largou = null;
  serie[venceu ? "eu" : "ele"]++;
  // Must come before n goes up: the title adds 1 to n, so it still names the run just driven, but
  // with the new score, such as "passada 2 · você 1 x 1".
  c.titulo = tituloSerie(ev, serie);
  serie.n++;
  const { eu, ele, alvo } = serie;
  if (eu >= alvo || ele >= alvo) return fimSerie({ ev: id }, rival, eu >= alvo, margem);
  // The score is the key, the player's wins first, so "0x1" is the remark after losing the first
  // run. It needs a rival with a char to say it.
  const falas = falasDaNoite(id);
  const fala = falas[`${eu}x${ele}` as keyof typeof falas];
  if (fala && rival?.char) fila.push(falaNoLugar(ev.local, rival.char, fala));
  salvar();
  return [`Melhor de três: você ${eu} x ${ele} ${primeiroNome(rival?.nome)}. A próxima passada é na mesma noite.`];
}

/** What the pass adds to a prize, as a share. */
const BONUS_VIP = 0.25;

function pagaVitoria(ev: EventoHistoria, { alvo, eu, ele }: SerieEmCurso): string {
  const premio = premioDif(ev.premio ?? 0);
  // The pass raises only the prize: 20000 becomes 25000. Fame is added as the event states it.
  const total = premio + (ganchos.vipAtivo?.() ? Math.round(premio * BONUS_VIP) : 0);
  S.money += total;
  S.stats.ganhos += total;
  S.famaRua += ev.famaRua ?? 0;
  S.famaPista += ev.famaPista ?? 0;
  return (
    (alvo > 1 ? `Venceu a melhor de três (${eu} x ${ele})` : "Vitória") +
    (total ? `: + ${brl(total)}` : "") +
    (ev.famaRua ? ` · +${ev.famaRua} fama na rua` : "") +
    (ev.famaPista ? ` · +${ev.famaPista} fama na pista` : "")
  );
}

function acertaApostaDaCena(valor: number | undefined, ganhou: boolean): string | null {
  if (!valor) return null;
  if (!ganhou) return `Aposta perdida: ${brl(-valor)}`;
  // The stake left the cash when it was taken, so a win returns it along with the same amount from
  // the rival. For 3200 the cash rises by 6400, but only 3200 count as earnings.
  S.money += 2 * valor;
  S.stats.ganhos += valor;
  return `Aposta: + ${brl(valor)}`;
}

/** Ends the evening: prize, stakes, score, the story and the day. Its result lines. */
export function fimSerie(
  { ev: id }: Pick<Corrida, "ev">,
  rival: QuemCorreu | null,
  ganhou: boolean,
  margem: number | null,
): string[] {
  const ev = eventoDe(id);
  const { serie } = S;
  if (!ev || !serie) return [];
  // Cleared before settling, while the local variable keeps the scores and stakes. A second call
  // finds no evening and returns an empty list, so nothing is paid twice.
  S.serie = null;
  const { alvo, eu, ele, apostaDin, aposta } = serie;
  const longa = alvo > 1;
  const linhas: (string | null)[] = [
    ganhou ? pagaVitoria(ev, serie) : longa ? `Perdeu a melhor de três (${eu} x ${ele}).` : null,
    acertaApostaDaCena(apostaDin, ganhou),
    aposta && resolverAposta(aposta, ganhou),
  ];
  // Without a key for the rival no score line is added; prize, story and day go on all the same.
  const chave = chaveRival(rival);
  const r = registrarRival(chave, ganhou, { onde: ev.titulo, margem, placar: longa ? `${eu} x ${ele}` : null });
  if (chave && r) linhas.push(linhaDoPlacar(nomeRival(chave), r));
  progresso("evento", { ev: id, venceu: ganhou });
  const cena = ganhou ? ev.vitoria : ev.derrota;
  // Placed at the front, so the outcome plays before remarks still queued from earlier runs.
  if (cena) fila.unshift(cena);
  _passarDiaBase();
  salvar();
  return linhas.filter((l): l is string => l !== null);
}
