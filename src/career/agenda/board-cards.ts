/*
 * Builds what the event board shows of the weekly agenda: a notice line with a button, and cards
 * added through the callbacks that the board hands in. Both read the stored agenda and the current
 * day, and both hold back from the week's offers until their draw is ready. Story cards come first
 * and don't wait for it; the entered race, the open elimination and the quarter-mile practice
 * follow.
 */
import { el } from "../../platform";
import { S, brl } from "../../core";
import { bloqueios } from "../../race";
import {
  cardElimAberta,
  cardElimHist,
  cardRival,
  entrarTreino402,
  faltamDias,
  medeParaJanela,
  passadaPedida,
  type AdicionaCartao,
  type PoeGrupo,
} from "../../events";
import type { Missao, ObjetivoMissao } from "../../rules";
import { premioDif } from "../../save";
import { abrir } from "../../shell";
import { ativas } from "../../story";
import { type Agenda, agendaLiberada, agendaSave, type Escolha, fimSemana } from "./agenda-record";
import { aqueceProva, carroDoRival, correrAgenda } from "./agenda-race";
import { FORMATOS_AG } from "./competitions";
import { agendaPronta, chaveAberta, gerarAgenda, preparaSorteio } from "./week";
import { pontosDeConvite, resultadoDe, textoCorrer } from "./window";

const abreAgenda = (): void => abrir("agenda");

/**
 * The order of the cases matters: entering a race empties the offers, so the choice has to be
 * looked at before they are counted, or an entered week would read as one with nothing to race.
 * Week 0 ends on day 7, so its notice promises the new agenda for day 8.
 */
function recado({ semana, escolha: e, recusou, ofertas }: Agenda): string {
  const nova = `Nova agenda no dia ${fimSemana(semana) + 1}.`;
  if (e?.feita) return `Prova da semana feita (${resultadoDe(e)}). ${nova}`;
  if (e) return S.dia >= e.dia ? `Hoje: ${e.nome}.` : `Marcada: ${e.nome}, no dia ${e.dia} (${faltamDias(e.dia)}).`;
  if (recusou) return `Semana sem prova principal. ${nova}`;
  if (ofertas.length === 1) return "1 prova na agenda desta semana.";
  if (ofertas.length) return `${ofertas.length} provas na agenda desta semana: escolha uma.`;
  return "Nenhuma prova da agenda serve para os seus carros nesta semana.";
}

/** What the agenda has to say on the event board. */
export function avisoAgenda(): HTMLElement | null {
  if (!agendaLiberada()) return null;
  const pronta = agendaPronta();
  // Hands the draw over to be worked out in parts. Until it is ready the notice shows a waiting
  // text, and gerarAgenda isn't called.
  if (!pronta) medeParaJanela("quadro", "agenda", preparaSorteio);
  return el(
    "div",
    { class: "aviso-agenda" },
    el("span", { class: "chip ag-marcada" }, "Agenda"),
    el("span", null, pronta ? recado(gerarAgenda()) : "Sorteando as provas da semana…"),
    el("button", { id: "cal-agenda", class: "btn", type: "button", onclick: abreAgenda }, "Abrir a agenda"),
  );
}

/**
 * The agenda can't be null here, because cardsAgenda returns early without a loaded game.
 */
function cartaoDoConvite(add: AdicionaCartao, setCat: PoeGrupo, { titulo, desc }: Missao, o: ObjetivoMissao): void {
  setCat("pista");
  add(
    "historia",
    "HISTÓRIA · PONTOS DE CONVITE",
    titulo,
    desc,
    [`${pontosDeConvite(agendaSave()!)} pontos`, "Uma prova por semana"],
    null,
    [],
    "Abrir a agenda",
    abreAgenda,
    true,
    o,
  );
}

/**
 * Expects a race whose day has come: any other day than today is labelled late. A race of day 5
 * reads HOJE on day 5 and ATRASADA on day 6; the caller keeps day 4 out.
 */
function cartaoDaProva(add: AdicionaCartao, setCat: PoeGrupo, e: Escolha): void {
  const { nome, local, formato, porque, premio, fama, rival, regras, dist, dia } = e;
  const f = FORMATOS_AG[formato];
  aqueceProva(e);
  setCat(local);
  add(
    "historia",
    `AGENDA · ${dia === S.dia ? "HOJE" : "ATRASADA"} · ${local === "rua" ? "RUA" : "PISTA"}`,
    nome,
    `${f.nome}. ${porque}`,
    [`Prêmio ${brl(premioDif(premio))}`, `+${fama} fama na ${local}`, f.curto],
    cardRival({ nome: rival.nome, char: rival.rk, ...carroDoRival(e) }),
    chaveAberta(e) ? [] : bloqueios(regras, dist, local),
    formato === "elim8" ? textoCorrer(e) : "Correr a prova",
    correrAgenda,
    true,
  );
}

function cartaoDoTreino402(add: AdicionaCartao, setCat: PoeGrupo): void {
  // A requested run turns this practice into a story card; without one it stays a plain card.
  const objetivo = passadaPedida(true);
  setCat("pista");
  add(
    objetivo ? "historia" : "",
    "PISTA · TREINO 402 M",
    "Treino no quarto de milha",
    "Pista estendida até os 402 m: teste fôlego, relação e paraquedas. Não passa o dia.",
    ["Sem inscrição", "Sem prêmio"],
    null,
    bloqueios("livre", 402, "pista"),
    "Treinar nos 402 m",
    entrarTreino402,
    !!objetivo,
    objetivo,
  );
}

/** What the agenda, and the nights of eight drivers, put on the event board. */
export function cardsAgenda(add: AdicionaCartao, setCat: PoeGrupo): void {
  if (!S) return;
  for (const m of ativas()) {
    for (const [i, o] of m.obj.entries()) {
      // Met objectives get no card; the flags share the index of the mission's objective list.
      if (S.mis[m.id].obj[i]) continue;
      if (o.tipo === "elim") cardElimHist(add, setCat, o);
      else if (o.tipo === "convite") cartaoDoConvite(add, setCat, m, o);
    }
  }
  // The notice above the cards says when the offers are still being drawn.
  if (!agendaLiberada() || !agendaPronta()) return;
  // Read after gerarAgenda, which clears the choice of a week that is over.
  const e = gerarAgenda().escolha;
  if (e && !e.feita && S.dia >= e.dia) cartaoDaProva(add, setCat, e);
  cardElimAberta(add, setCat, e?.id);
  cartaoDoTreino402(add, setCat);
}
