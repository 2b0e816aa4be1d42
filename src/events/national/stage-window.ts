/*
 * Draws the window of a national stage and the folded points table of a season. renderEtapa
 * chooses between the stage under way, the progress of an entry still being set up, and an empty
 * notice. For a stage it puts a header on top, then the qualifying or the bracket according to the
 * phase, then the season's points. The buttons lead on to correrTomada, fecharTomada and
 * correrChave, and at the end to encerrarEtapa, which pays. The lists of ranking, result and
 * season share linhaDaLista.
 */
import { visualRealista, regraDe } from "../../rules";
import { CARS } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { S, brl, fmt3 } from "../../core";
import { colunasDaChave } from "../brackets/bracket-columns";
import { fotoDoAdversario } from "../brackets/opponent-photo";
import { comoNome, nomeJogador } from "../player-name";
import { type ProximaLuta, proximaLuta } from "./knockout";
import { classificacao, TOMADAS_CBA } from "./qualifying";
import { PILOTOS_CBA } from "./season";
import { pontosDaTemporada } from "./season-points";
import { ARVORE_PRO, ETAPAS_TEMPORADA, PONTOS_CBA } from "./series-tables";
import { encerrarEtapa } from "./stage-end";
import { montando } from "./stage-entry";
import { premioEtapa } from "./stage-prizes";
import { correrChave, correrTomada, fecharTomada } from "./stage-races";
import { EU_CBA, type EtapaCBA, etapaEmCurso, type LutaCBA, nomeSeed, temporadaSalva } from "./stage-record";

const botao = (texto: string, aoTocar: () => void, classe = "btn"): HTMLElement =>
  el("button", { class: classe, type: "button", onclick: aoTocar }, texto);

const FASES = { tomada: ["Tomada de tempo", "al"], chave: ["Chaveamento", "ok"], fim: ["Encerrada", ""] } as const;

function cabeca({ cat, num, fase }: EtapaCBA): HTMLElement {
  const [nome, tom] = FASES[fase];
  return el(
    "header",
    { class: "fila" },
    el("b", null, `${regraDe(cat).nome} · Etapa ${num} de ${ETAPAS_TEMPORADA}`),
    el("span", { class: "chip" }, ARVORE_PRO.includes(cat) ? "Árvore Pro (0,4 s)" : "Árvore sequencial (0,5 s)"),
    el("span", { class: `chip ${tom}` }, nome),
    fase !== "fim" && el("span", { class: "chip ok" }, `1º lugar ${brl(premioEtapa(cat, 1).premio)}`),
  );
}

// ── qualifying ──

/** Slower than this a run brought no time, s. */
const SEM_TEMPO_CBA = 90;

function passadas({ tomadas }: EtapaCBA): Filho {
  if (!tomadas.length) return el("p", { class: "mut" }, "Nenhuma passada ainda.");
  return tomadas.map((t, i) =>
    el(
      "p",
      { class: "etp-passada" },
      el("span", { class: "chip" }, `${i + 1}ª`),
      " ",
      "motivo" in t
        ? t.motivo
        : ["Reação ", fmt3(t.rt ?? 0), " + pista ", fmt3(t.et ?? 0), " = ", el("b", null, `${fmt3(t.total)} s`)],
    ),
  );
}

/**
 * With no run made there is only the button for the first one; after that the player may run again
 * or stop, and with TOMADAS_CBA runs made only the way to the bracket is left. Both closing
 * buttons call fecharTomada. A driver without a run stands at 99 in the ranking, which is above
 * SEM_TEMPO_CBA, and so shows a dash.
 */
const tomada = (E: EtapaCBA): Filho => [
  el(
    "section",
    null,
    el("h3", null, "Suas passadas"),
    passadas(E),
    E.tomadas.length < TOMADAS_CBA &&
      botao(`Fazer a ${E.tomadas.length + 1}ª passada`, correrTomada, "btn pri etp-acao"),
    E.tomadas.length > 0 &&
      (E.tomadas.length < TOMADAS_CBA
        ? botao("Encerrar a tomada", fecharTomada)
        : botao("Ver a chave", fecharTomada, "btn pri etp-acao")),
    el("p", { class: "mut" }, "Vale o menor tempo total (reação + pista). Queimou ou quebrou: a passada não conta."),
  ),
  el(
    "aside",
    null,
    el("h3", null, "Classificação parcial"),
    el(
      "ol",
      { class: "etp-lista" },
      classificacao(E).map(({ seed, nome, total }, i) =>
        linhaDaLista(i, nome, total >= SEM_TEMPO_CBA ? "—" : fmt3(total), seed === EU_CBA),
      ),
    ),
  ),
];

/**
 * The index counts from 0, the place shown from 1. This const stands below its first use, which
 * works because tomada runs only after the module has loaded.
 */
const linhaDaLista = (i: number, nome: string, valor: string, eu: boolean): HTMLElement =>
  el(
    "li",
    { class: eu && "eu" },
    el("span", null, `${i + 1}º`),
    el("b", comoNome(eu), nome),
    el("span", { class: "num" }, valor),
  );

// ── the bracket ──

const VAZIA: LutaCBA = { a: null, b: null, v: null };

/** The rounds side by side. */
export const desenhaChave = (E: EtapaCBA, agora: LutaCBA | null = null): HTMLElement =>
  colunasDaChave(
    [
      { nome: "Quartas", lutas: E.chave ?? [] },
      { nome: "Semifinal", lutas: E.semi ?? [] },
      { nome: "Final", lutas: [E.final ?? VAZIA], aParte: ["Disputa de 3º", E.terc ?? VAZIA] },
    ],
    (s) => nomeSeed(E, s),
    agora,
  );

/**
 * Indexed by rodada. The third-place match shares round 2 with the final, so contra adds it in
 * brackets.
 */
const ONDE = ["Quartas de final", "Semifinal", "Final"];

/**
 * The photo is given a function, so the car's look is worked out only when fotoDoAdversario calls
 * it, and from a copy of the build.
 */
const contra = (E: EtapaCBA, proxima: ProximaLuta): HTMLElement =>
  el(
    "aside",
    { class: "elim-lado" },
    fotoDoAdversario(proxima.op.car, () => visualRealista(proxima.op.car, { ...proxima.op.b }, proxima.op.nome)),
    botao(`Correr contra ${proxima.op.nome} ▶`, () => correrChave(proxima), "btn pri"),
    el(
      "small",
      { class: "mut" },
      `${ONDE[E.rodada]}${proxima.terceiro ? " (disputa de 3º)" : ""} · ${CARS[proxima.op.car].nome}`,
    ),
  );

/**
 * Asks the same premioEtapa as encerrarEtapa, so promise and payment follow one table. Amounts of
 * zero are filtered out; fame is at least 1, so the line has something to show for any place.
 */
function oQueRecebe(E: EtapaCBA, pos: number): HTMLElement {
  const { premio, fama, diamantes } = premioEtapa(E.cat, pos);
  const partes = [premio && brl(premio), diamantes && `${diamantes} 💎`, `+${fama} fama na pista`];
  return el("p", null, "Você recebe ", el("b", null, partes.filter(Boolean).join(" · ")));
}

/**
 * For a player outside the bracket indexOf gives −1: no row is marked, and eu + 1 passes 0, which
 * premioEtapa takes as no place.
 */
function resultado(E: EtapaCBA, nomes: readonly string[]): HTMLElement {
  const eu = nomes.indexOf(nomeJogador());
  return el(
    "aside",
    { class: "elim-lado" },
    el("h3", null, "Resultado da etapa"),
    el(
      "ol",
      { class: "etp-lista" },
      nomes.map((nome, i) => linhaDaLista(i, nome, `+${PONTOS_CBA[i]} pts`, i === eu)),
    ),
    oQueRecebe(E, eu + 1),
    botao("Receber e voltar", encerrarEtapa, "btn pri"),
  );
}

/**
 * The next heat is looked for only while the player is still in, which includes whoever lost a
 * semi-final and has the third place to race for. Once there is a result, the payout takes the
 * place of the opponent.
 */
function chave(E: EtapaCBA): Filho {
  const proxima = E.fase === "chave" && !E.eliminado ? proximaLuta(E) : null;
  return [desenhaChave(E, proxima?.luta), E.resultado ? resultado(E, E.resultado) : proxima && contra(E, proxima)];
}

// ── the season ──

/** The points of a class, folded. */
export function tabelaTemporada(cat: string): HTMLElement {
  const tp = temporadaSalva(cat);
  // Without a stored season the list is empty, and the table says that nobody has scored.
  // Otherwise the leader comes first, so the index gives the place.
  const pontos = tp ? pontosDaTemporada(tp) : [];
  const feitas = Math.min(tp?.historico.length ?? 0, ETAPAS_TEMPORADA);
  const eu = nomeJogador();
  return el(
    "details",
    { class: "dobra" },
    el("summary", null, `Pontos da temporada ${regraDe(cat).nome} (${feitas} de ${ETAPAS_TEMPORADA} etapas)`),
    pontos.length
      ? el(
          "ol",
          { class: "etp-lista" },
          pontos.map(([nome, pts], i) => linhaDaLista(i, nome, `${pts} pts`, nome === eu)),
        )
      : el("p", { class: "mut" }, "Ninguém pontuou ainda."),
  );
}

// ── the window ──

function vistoriaDosOutros(passaram: readonly string[]): HTMLElement {
  // The bar follows the share of opponents who have passed: half of PILOTOS_CBA gives 50%.
  return el(
    "div",
    { class: "etp-vistoria carregando", role: "status" },
    el("p", null, "Montando a etapa: vistoria dos adversários…"),
    el("span", { class: "barra" }, el("i", { style: { width: `${(passaram.length / PILOTOS_CBA) * 100}%` } })),
    el("p", { class: "mut" }, passaram.join(" · ") || " "),
  );
}

/** The national stage under way: its qualifying, its bracket, its result. */
export function renderEtapa(corpo: HTMLElement): void {
  corpo.classList.add("etp");
  // A stage under way comes before an entry in preparation. That entry must belong to the game now
  // loaded: with another game in S, the old preparation isn't shown. montando is a live import, so
  // each render reads its current value.
  const E = etapaEmCurso();
  if (E) {
    corpo.append(
      cabeca(E),
      el(
        "div",
        { class: E.fase === "tomada" ? "etp-tomada" : "etp-chave" },
        E.fase === "tomada" ? tomada(E) : chave(E),
      ),
      tabelaTemporada(E.cat),
    );
  } else if (montando?.jogo === S) corpo.append(vistoriaDosOutros(montando.passaram));
  else {
    corpo.append(el("p", { class: "vazio" }, "Nenhuma etapa em andamento. Inscreva-se na Secretaria do autódromo."));
  }
}

/** Class of the stage under way, or of the one being made up. */
export const etapaCat = (): string | null => etapaEmCurso()?.cat ?? montando?.cat ?? null;
