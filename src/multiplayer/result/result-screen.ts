/*
 * Puts the outcome of a live race on top of the race's own result screen and settles what follows
 * from it. mostraNoResultado picks one of three paths by the result's mode: one-on-one, a heat of
 * the room, or a solo run from the queue. Each path first reports the result, then builds its
 * content and hands it to poe, which places it in the screen's body and foot. The one-on-one
 * heading is remembered in cabecalho, so that redesenhaResultado can rewrite it while the screen
 * is up.
 */
import { fmt3, ganchos } from "../../core";
import { tr } from "../../i18n";
import { el, type Filho, fill } from "../../platform";
import { corrida, type ResultadoCorrida } from "../../race";
import { devolveVaga } from "../live/leave";
import { fechaSerie } from "../live/opponent-left";
import { gravar, gravaRodada } from "../live/record";
import type { EstadoRacha, Resultado, ResultadoDaRodada, ResultadoDoRacha } from "../live/state";
import { ehAtual } from "../live/world";
import { comSigla } from "../race/ticket";
import { frasesDaSala } from "../room/room-phrases";
import { placarRodada } from "./heat-standings";
import { atualizaResultado, botaoVoltar, proximaPassada } from "./next-run";
import { motivoSemSoma, soma } from "./sum-line";

const nomeDoOutro = (st: EstadoRacha): string => (st.op ? comSigla(st.op) : "Adversário");

function tituloDaPassada(st: EstadoRacha, r: ResultadoDoRacha): string {
  // Checked before the winner, so a lost connection gives this title whoever r.vencedor names.
  if (r.motivo === "conexao") return "Sua conexão caiu";
  if (r.vencedor === st.eu) return r.wo ? "Vitória por W.O." : "Você venceu o racha";
  // With only two drivers, any winner who isn't the player is taken to be the opponent.
  return r.vencedor ? `${nomeDoOutro(st)} venceu o racha` : "Ninguém venceu";
}

/** Null while the best of three goes on. */
export function tituloDaSerie(st: EstadoRacha, r: ResultadoDoRacha): string | null {
  const { eu, ele } = r.placar;
  if (r.serie !== 3 || !r.serieVenc) return null;
  if (r.serieVenc !== st.eu) {
    const nome = nomeDoOutro(st);
    // The series winner's score comes first: with eu 1 and ele 2 this ends in "2 x 1", while the
    // player's own win below starts with eu.
    return r.serieWo ? `${nome} venceu a série por W.O.` : `${nome} venceu a série ${ele} x ${eu}`;
  }
  return r.serieWo ? "Você venceu a série por W.O." : `Você venceu a série ${eu} x ${ele}!`;
}

/**
 * No winner gives no colour, which differs from a loss.
 */
const tomDe = (st: EstadoRacha, vencedor: string | null): string =>
  vencedor === null ? "" : vencedor === st.eu ? "ok-txt" : "pe-txt";

function titulos(st: EstadoRacha, r: ResultadoDoRacha): Filho {
  const serie = tituloDaSerie(st, r);
  const passada = tituloDaPassada(st, r);
  // Once the series is decided it takes the heading, and the run's title drops to a line below.
  // The colour follows the series winner then, who need not have won this run.
  return serie
    ? [el("h2", { class: tomDe(st, r.serieVenc) }, serie), el("p", { class: "res-passada" }, passada)]
    : el("h2", { class: tomDe(st, r.vencedor) }, passada);
}

/** The heading on the screen: a series may still be won there, by who stays. */
let cabecalho: { st: EstadoRacha; e: HTMLElement } | null = null;

function cabeca(st: EstadoRacha, r: ResultadoDoRacha): HTMLElement {
  const e = el("div", null, titulos(st, r));
  // The wrapper is kept, not the headings in it, so a redraw can swap an h2 alone for an h2 with a
  // paragraph without losing its place on the screen.
  cabecalho = { st, e };
  return e;
}

/** Something that the result tells has changed. */
export function redesenhaResultado(st: EstadoRacha): void {
  const { resultado: r } = st;
  // Results with a mode never set cabecalho and are left alone. The controls below are refreshed
  // in either case, and atualizaResultado makes its own check of the state.
  if (cabecalho?.st === st && r && !r.modo) fill(cabecalho.e, titulos(st, r));
  atualizaResultado(st);
}

function placar(st: EstadoRacha, { serie, placar: { eu, ele } }: ResultadoDoRacha): Filho {
  if (serie !== 3) return null;
  const valor = el("b", null, `Você ${eu} x ${ele} ${nomeDoOutro(st)}`);
  return el("div", { class: "res-placar" }, el("span", { class: "mut" }, "Melhor de 3"), valor);
}

/** One driver's run in a line. */
function contaDe(nome: string, r: Resultado | null, sem: string): string {
  // The caller words a missing result, because its meaning differs between the player and the
  // opponent.
  if (!r) return `${nome}: ${sem}`;
  const motivo = motivoSemSoma(r);
  // Compares with the exact text that motivoSemSoma returns; changing that text there would lose
  // the longer wording here.
  if (motivo === "queimou") return `${nome}: queimou a largada`;
  return motivo ? `${nome}: ${motivo}` : `${nome}: ${fmt3(r.rt!)} de reação + ${fmt3(r.et!)} = ${soma(r)} s`;
}

const SEM_RESULTADO = {
  conexao: "o resultado não chegou (sua conexão caiu)",
  saiu: "saiu (W.O.)",
} as const;

function contas(st: EstadoRacha, r: ResultadoDoRacha): HTMLElement {
  // Used only when the opponent's result is null. A reason outside the table, such as "sem
  // resposta" from semDecisao, falls back to the general W.O. text.
  const sem = SEM_RESULTADO[r.motivo as keyof typeof SEM_RESULTADO] ?? "não respondeu (W.O.)";
  // Without an opponent the id is undefined, and that line is never marked as the winner's.
  const linha = (texto: string, conta: string | undefined): HTMLElement =>
    el("li", { class: conta !== undefined && conta === r.vencedor ? "venceu" : "" }, texto);
  return el(
    "ul",
    { class: "res-contas" },
    linha(contaDe(tr("Você"), r.eu, "não completou"), st.eu),
    linha(contaDe(nomeDoOutro(st), r.ele, sem), st.op?.id),
  );
}

const regra = ({ serie }: ResultadoDoRacha): HTMLElement =>
  el(
    "p",
    { class: "mut res-regra" },
    "Regra do racha online: vence quem somar menos reação + tempo nos 201 m. Queimou a largada, perdeu.",
    serie === 3 && " Quem vencer 2 passadas leva a série.",
  );

const comFrases = (barra: HTMLElement | undefined): Filho =>
  barra && el("div", { class: "res-frases" }, el("h3", null, "Frases rápidas"), barra);

/** The online result comes first; the slip and all else of the race follows. */
function poe({ corpo, foot }: ResultadoCorrida, conteudo: Filho[], frases: Filho, rodape: Filho[]): void {
  // Drops the race's own heading, so that the online one prepended next leads the screen. The
  // foot's previous buttons are replaced as well.
  corpo.querySelector("h2")?.remove();
  corpo.prepend(el("div", { class: "res-online" }, el("div", null, conteudo), frases));
  foot.classList.add("res-rodape");
  fill(foot, rodape);
}

/** A race that ended on its own, without the devices' decision. */
const semDecisao = (st: EstadoRacha): ResultadoDoRacha => ({
  eu: null,
  ele: null,
  wo: true,
  motivo: "sem resposta",
  vencedor: null,
  rodada: st.rodada,
  semGravar: false,
  serie: st.serie,
  placar: { ...st.placar },
  serieVenc: st.serieVenc,
  serieWo: st.serieWo,
});

function resultadoDoRacha(st: EstadoRacha, r: ResultadoDoRacha, tela: ResultadoCorrida): void {
  // A result marked semGravar is still shown, but progress, record, group and series are left
  // untouched.
  if (!r.semGravar) {
    // Only a win is reported as progress, with a flag that tells whether it came by W.O.
    if (r.vencedor === st.eu) ganchos.progresso?.("online", { venceu: true, wo: r.wo });
    gravar(st, r);
    st.grupo?.aoResultado(r, st);
    fechaSerie(st);
  }
  // A group brings its own phrase bar. In a one-on-one room there is none once the opponent has
  // left, and comFrases passes the undefined on so that no empty block appears.
  const frases = st.grupo ? st.grupo.barraFrases() : st.saiu ? undefined : frasesDaSala(st);
  const conteudo = [cabeca(st, r), placar(st, r), contas(st, r), regra(r)];
  if (!st.daFila) {
    poe(tela, conteudo, comFrases(frases), proximaPassada(st));
    return;
  }
  // A run from the queue gives its place back at once and offers no rematch, so the way back to
  // the room becomes the main button.
  devolveVaga(st);
  const volta = "Puxada da fila: vocês voltaram para a vaga e o próximo par já pode sair.";
  poe(tela, conteudo, comFrases(frases), [el("p", { class: "res-estado" }, volta), botaoVoltar(st, true)]);
}

function tituloDaRodada(st: EstadoRacha, r: ResultadoDaRodada): string {
  // Any reason at all on a heat's result is told as a lost connection.
  if (r.motivo) return "Sua conexão caiu: a rodada não valeu";
  if (r.vencedor === st.eu) return "Você venceu a rodada!";
  // The winner's name comes from the standings, so a null winner or one who isn't listed reads as
  // nobody having won.
  const quem = r.lista.find((l) => l.id === r.vencedor);
  return quem ? `${quem.apelido} venceu a rodada` : "Ninguém venceu a rodada";
}

function resultadoDaRodada(st: EstadoRacha, r: ResultadoDaRodada, tela: ResultadoCorrida): void {
  // Unlike the one-on-one path, a heat reports no progress here and closes no series.
  if (!r.semGravar) {
    gravaRodada(st, r);
    st.grupo?.aoResultado(r, st);
  }
  const conteudo = [
    el("h2", { class: tomDe(st, r.vencedor) }, tituloDaRodada(st, r)),
    el(
      "p",
      { class: "mut" },
      `Rodada da sala · ${r.pilotos} pilotos na mesma árvore. Ganha quem somar menos reação + tempo nos 201 m; quem queimou fica fora.`,
    ),
    placarRodada(r.lista, st.eu, r.vencedor),
  ];
  const proxima = el("p", { class: "res-estado" }, "O dono da sala começa a próxima rodada.");
  poe(tela, conteudo, comFrases(st.grupo?.barraFrases()), [proxima, botaoVoltar(st, true)]);
}

function resultadoDoSolo(st: EstadoRacha, r: ResultadoDaRodada, tela: ResultadoCorrida): void {
  // The group hears of a solo run without a look at semGravar, and nothing is recorded here.
  st.grupo?.aoResultado(r, st);
  devolveVaga(st);
  const conteudo = [
    el("h2", null, "Puxada contra o relógio"),
    el(
      "p",
      { class: "mut" },
      "Só você estava na fila: a sala acompanhou o seu tempo no telão. Vale reação + tempo nos 201 m.",
    ),
    el("ul", { class: "res-contas" }, el("li", null, contaDe(tr("Você"), r.eu, "não completou"))),
  ];
  const volta = el("p", { class: "res-estado" }, "Você voltou para a vaga. Entre na fila de novo para outra puxada.");
  poe(tela, conteudo, comFrases(st.grupo?.barraFrases()), [volta, botaoVoltar(st, true)]);
}

/** Turns the race's result screen into that of the live race, and settles what hangs on it. */
export function mostraNoResultado(st: EstadoRacha, tela: ResultadoCorrida): void {
  // Nothing is touched when the state is no longer the current one, or when the race on the track
  // isn't the one that this state belongs to.
  if (!ehAtual(st) || corrida !== st.ctx) return;
  // The fallback is stored in the state, so later redraws find a result too. It has no mode and
  // semGravar is false, so it takes the one-on-one path and is recorded as a W.O. without a
  // winner.
  const r = (st.resultado ??= semDecisao(st));
  st.fase = "resultado";
  if (!r.modo) resultadoDoRacha(st, r, tela);
  else if (r.modo === "rodada") resultadoDaRodada(st, r, tela);
  else resultadoDoSolo(st, r, tela);
  ganchos.Online?.placarVelho?.();
}
