/*
 * Decides who can be raced again, builds that rival's car and race, and makes him stronger after a
 * defeat. Availability comes from the missions' states and the day stored on the scoreboard; the
 * calendar list and entrarRevanche both start from it. Entering fixes the tier, queues the talk
 * and opens the race once the queue has played. Afterwards depoisDaRevanche raises rev on the
 * scoreboard, which nivelRevanche reads for the next tier.
 */
import { mkBuild } from "../../catalogue";
import { type Build, type Corrida, S } from "../../core";
import { bloqueiaEntrada, abrirCorrida, type LocalCorrida } from "../../race";
import { type RivalDoTicket, numeroDaPorta, RIVAIS, rivalTune, type Missao, type ObjetivoMissao } from "../../rules";
import { persDe, CAMPEONATOS, ENCOMENDAS, EVENTOS, MISSOES, missaoFeita, REVANCHES, type Revanche } from "../../events";
import { reservDeRival } from "../../sim";
import { etAlvoHist } from "../formats/target-time";
import { ativa, estadoDe } from "../missions/missions";
import { fila, tocarFila, falaNoLugar } from "../../characters";
import { buildNivel, famaRevanche, nivelRevanche, premioRevanche, TEMPOS_REV } from "./rematch-tiers";
import { FANTASMA, nomeRival } from "./rival-names";
import { doPlacar, placar } from "./scoreboard";

/**
 * The own-key test keeps inherited names such as "constructor" from passing as a rival; null means
 * he has no rematch.
 */
const linhaDe = (k: string): Revanche | null => (Object.hasOwn(REVANCHES, k) ? REVANCHES[k] : null);

const charDe = (chave: string): string | null => (Object.hasOwn(RIVAIS, chave) ? RIVAIS[chave].char : null);

/**
 * An id missing from its table gives an empty list, and nulls from charDe are dropped in
 * rivaisDaMissao.
 */
function rivaisDoObjetivo(o: ObjetivoMissao): (string | null)[] {
  if (o.tipo === "evento") return Object.hasOwn(EVENTOS, o.ev) ? [charDe(EVENTOS[o.ev].rival)] : [];
  if (o.tipo === "camp") return Object.hasOwn(CAMPEONATOS, o.camp) ? CAMPEONATOS[o.camp].rounds.map(charDe) : [];
  if (o.tipo === "encomenda") return Object.hasOwn(ENCOMENDAS, o.enc) ? [ENCOMENDAS[o.enc].char] : [];
  return o.tipo === "chefe" && o.fase === "f8" ? [FANTASMA] : [];
}

/** Whom a mission has the player meet. */
export const rivaisDaMissao = ({ obj }: Missao): string[] =>
  obj.flatMap(rivaisDoObjetivo).filter((k): k is string => !!k);

/** First day on which he races again. */
const livreEm = (k: string): number => doPlacar(k)?.prox ?? 0;

/** Whoever the story still needs, or who raced a moment ago, has no time. */
export function revanchesDisponiveis(): string[] {
  const naHistoria = new Set(
    MISSOES.filter(({ id }) => {
      // A mission without a state holds nobody back; one that is waiting does, just like one under
      // way.
      const estado = estadoDe(id)?.estado;
      return estado && estado !== "feita";
    }).flatMap(rivaisDaMissao),
  );
  // The stored day itself counts: with prox 12 he is refused on day 11 and free on day 12.
  return Object.keys(REVANCHES).filter(
    (k) => missaoFeita(S, REVANCHES[k].apos) && !naHistoria.has(k) && S.dia >= livreEm(k),
  );
}

/**
 * With free days b 3, a 5 and c 3, today's pair is b and c: equal days fall back to key order,
 * which keeps the list stable.
 */
const POR_DIA = 2;

/** Who asks for a rematch today: whoever has waited longest. */
export const revanchesDoDia = (): string[] =>
  revanchesDisponiveis()
    .sort((a, b) => livreEm(a) - livreEm(b) || (a < b ? -1 : 1))
    .slice(0, POR_DIA);

/** A rival's car of a tier. */
export function carroDoTier(k: string, tier: number, local = REVANCHES[k].local): { car: string; b: Build } {
  const { car, paint } = REVANCHES[k];
  const visual = tier >= 2 ? "prep" : "serie";
  // Paint, look and door number come after the tier's parts, so they win over them.
  return { car, b: mkBuild(car, { ...buildNivel(car, tier, local), paint, visual, num: numeroDaPorta(k) }) };
}

/** A rival with the car of a tier. */
export function rivalDoTier(k: string, tier: number, local?: LocalCorrida): RivalDoTicket {
  const { car, b } = carroDoTier(k, tier, local);
  const t = rivalTune(car, b);
  // Needs the tune, so it follows rivalTune.
  b.reserv = reservDeRival(car, b, t);
  const comPers = Object.keys(RIVAIS).find((chave) => RIVAIS[chave].char === k && RIVAIS[chave].pers);
  return { nome: nomeRival(k), char: k, car, b, t, hist: true, pers: comPers && persDe(comPers) };
}

/** The rival of a rematch, for that ticket. */
export function rivalRevanche(k: string, tier: number, c: Corrida): RivalDoTicket {
  const r = rivalDoTier(k, tier);
  // The base time is the tier's entry for his own venue: tier 3 on the street starts from 9.6 s.
  r.etAlvo = etAlvoHist(r, c, TEMPOS_REV[REVANCHES[k].local][tier]);
  return r;
}

/** Races somebody once more. */
export function entrarRevanche(k: string): void {
  const linha = linhaDe(k);
  if (!linha || !revanchesDisponiveis().includes(k) || bloqueiaEntrada("livre")) return;
  const { local, oi } = linha;
  // Phase index 3 and one earlier win give tier 4: 3300 before premioDif, fame 4, and 8.9 s as the
  // street's base time.
  const tier = nivelRevanche(k);
  const rua = local === "rua";
  const c: Corrida = {
    tipo: "revanche",
    revanche: k,
    tier,
    titulo: `Revanche contra ${nomeRival(k)}`,
    local,
    regras: "livre",
    premio: premioRevanche(tier),
    [rua ? "famaRua" : "famaPista"]: famaRevanche(tier),
    ...(rua && { cenario: "avenida", noite: true }),
    apostaLivre: rua,
  };
  // Set after the literal because the target time is worked out from the race itself.
  c.rival = rivalRevanche(k, tier, c);
  // Clears a stake left by an earlier race.
  S.vars["aposta"] = 0;
  const { v, d } = placar(k);
  const [lugar, fala] = falaNoLugar(local, k, oi);
  fila.push([lugar, { q: "narr", t: `Placar entre vocês: ${v} x ${d}.` }, fala]);
  tocarFila(() => abrirCorrida(c));
}

/** What he says after it; a beaten rival comes back stronger. */
export function depoisDaRevanche({ local, revanche }: Corrida, venceu: boolean): void {
  const linha = revanche && linhaDe(revanche);
  const r = revanche && doPlacar(revanche);
  if (!linha || !r) return;
  // Grows without limit here; nivelRevanche counts at most two of it.
  if (venceu) r.rev = (r.rev ?? 0) + 1;
  // Goes to the front, so he speaks before scenes already queued.
  fila.unshift(falaNoLugar(local, revanche, venceu ? linha.perde : linha.ganha));
}

export interface ProximaCorrida {
  txt: string;
  /** It is possible now. */
  ativa?: true;
}

/** When the next race against him is possible. */
export function proximaRevanche(k: string): ProximaCorrida {
  // Keeps missions that have a state, which the non-null assertion below relies on. The story's
  // answers come before the calendar's.
  const suas = MISSOES.filter((m) => estadoDe(m.id) && rivaisDaMissao(m).includes(k));
  const aberta = suas.find(({ id }) => ativa(id));
  if (aberta) return { txt: `Na história: ${aberta.titulo}`, ativa: true };
  const espera = suas.find(({ id }) => estadoDe(id)!.estado === "espera");
  if (espera) return { txt: `Em breve: ${espera.titulo} (${espera.requerTxt ?? "depois"})` };
  if (k === FANTASMA) return { txt: missaoFeita(S, "a5_lenda") ? "Chefe da Lenda do 201, no Circuito" : "—" };
  const linha = linhaDe(k);
  if (!linha) return { txt: "—" };
  if (!missaoFeita(S, linha.apos)) return { txt: "Depois do arco na história" };
  // With prox 12, day 10 gives "Em 2 dias" and day 11 "Em 1 dia"; from day 12 on it falls through.
  const dias = livreEm(k) - S.dia;
  if (dias > 0) return { txt: `Em ${dias} dia${dias > 1 ? "s" : ""}` };
  const hoje = revanchesDoDia().includes(k);
  // Stays active even when two others have waited longer, since entrarRevanche checks
  // availability, not today's pair.
  return { txt: hoje ? "Disponível hoje no Calendário" : "Disponível (até duas por dia no Calendário)", ativa: true };
}
