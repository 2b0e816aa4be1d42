/*
 * Draws the bracket window from S.elim: the night's facts, the three columns of heats, and then
 * either the next opponent or the final standings. renderElim first lets proximaLutaElim bring the
 * bracket up to date, because everything drawn afterwards reads that same record. The buttons lead
 * on to correrElim for a heat, or to encerrarElim, which clears the record and opens another
 * window.
 */
import { visualRealista, regraDe, carroComNome, RIVAIS } from "../../rules";
import { temJanela, abrir, fecharJanela } from "../../shell";
import { brl, linha, S } from "../../core";
import { CARS } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { depoisDasCenas } from "../../race";
import { salvar, premioDif } from "../../save";
import { colunasDaChave } from "./bracket-columns";
import { contraQuem, proximaLutaElim } from "./bracket-draw";
import { aqueceLuta, correrElim } from "./bracket-heat";
import { type Elim, EU, type Inscrito, type LutaElim, nomeElim, type PilotoElim, RODADAS_ELIM } from "./bracket-record";
import { fotoDoAdversario } from "./opponent-photo";
import { comoNome } from "../player-name";

/** Puts a finished night away. */
export function encerrarElim(): void {
  const E = S.elim;
  if (!E) {
    fecharJanela();
    return;
  }
  // Cleared and saved before the scenes are waited for; the callback below reads the origin from
  // E, as S.elim is null by then.
  S.elim = null;
  salvar();
  depoisDasCenas(() => {
    if (E.origem === "agenda" && temJanela("agenda")) abrir("agenda");
    else abrir("quadro", { filtro: "pista" });
  });
}

function distancia({ dist, rolando }: Elim): string {
  // Tested before rolando, so a rolling race over 402 m is labelled by its distance.
  if (dist === 402) return "Quarto de milha · 402 m";
  return rolando ? "Racha rolando" : "201 m";
}

/**
 * The prize shown is scaled by difficulty but leaves out the pass bonus that pagaCampeao adds.
 */
const fatos = (E: Elim): HTMLElement =>
  el(
    "div",
    { class: "elim-fatos fila" },
    el("b", null, E.titulo),
    el("span", { class: "chip" }, E.local === "rua" ? "Rua" : "Autódromo"),
    el("span", { class: "chip" }, distancia(E)),
    el("span", { class: "chip" }, `Categoria ${regraDe(E.regras).nome}`),
    el("span", { class: "chip ok" }, `Prêmio ${brl(premioDif(E.premio))}`),
  );

/**
 * Fills the places of heats not drawn yet; nomeElim turns its null entrants into dashes. One
 * object serves several slots, so nothing may write to it.
 */
const VAZIA: LutaElim = { a: null, b: null, v: null };

const chave = (E: Elim, agora: LutaElim | null): HTMLElement =>
  colunasDaChave(
    [
      { nome: "Quartas", lutas: E.chave },
      { nome: "Semifinal", lutas: E.semi.length ? E.semi : [VAZIA, VAZIA] },
      { nome: "Final", lutas: [E.final ?? VAZIA] },
    ],
    (i) => nomeElim(E, i),
    agora,
  );

function passaram(E: Elim): Filho {
  // Collected round by round, so a driver who wins twice is named twice, and the champion three
  // times.
  const quem = [...E.chave, ...E.semi, ...(E.final ? [E.final] : [])].filter(({ v }) => v !== null);
  if (!quem.length) return null;
  const nomes = quem.map(({ v }, n) => [n > 0 && " · ", el("span", comoNome(v === EU), nomeElim(E, v))]);
  return el(
    "p",
    { class: "aviso elim-passaram" },
    el("span", { class: "chip ok" }, "Passaram"),
    el("span", null, nomes),
  );
}

/** Without a face of their own, drivers get a car that fits its era. */
const fotoDoCarro = ({ k, nome, char, car, b }: PilotoElim): HTMLElement =>
  fotoDoAdversario(car, () => (linha(RIVAIS, k) ? carroComNome(k!).b : char ? b : visualRealista(car, { ...b }, nome)));

function proxima(E: Elim, l: LutaElim): HTMLElement {
  const p = E.pil[contraQuem(l)];
  return el(
    "aside",
    { class: "elim-lado" },
    fotoDoCarro(p),
    el(
      "button",
      { id: "elim-correr", class: "btn pri", type: "button", onclick: correrElim },
      `Correr contra ${p.nome} ▶`,
    ),
    el("small", { class: "mut" }, `${RODADAS_ELIM[E.rodada]} · ${CARS[p.car].nome}`),
  );
}

/**
 * By index in E.resultado: 0 won, 1 lost the final, 2 and 3 went out in the semi-finals. Places 4
 * to 7 get no row.
 */
const COMO_FOI = ["Venceu a chave", "Perdeu a final", "Semifinal", "Semifinal"];

function suaNoite(lugar: number): string {
  if (lugar === 0) return "Você venceu as três baterias.";
  // A player who lost the first heat stands at index 4 to 7, whatever the exact place.
  if (lugar > 3) return "Você parou nas quartas.";
  return `Você parou na ${lugar === 1 ? "final" : "semifinal"}.`;
}

function resultado(E: Elim, ordem: Inscrito[]): HTMLElement {
  return el(
    "aside",
    { class: "elim-lado" },
    el("h3", null, "Resultado da eliminatória"),
    el(
      "ol",
      { class: "elim-podio" },
      COMO_FOI.map((como, n) =>
        el(
          "li",
          { class: ordem[n] === EU && "eu" },
          el("b", comoNome(ordem[n] === EU), nomeElim(E, ordem[n])),
          el("small", null, como),
        ),
      ),
    ),
    el("p", null, suaNoite(ordem.indexOf(EU))),
    el("button", { class: "btn pri", type: "button", onclick: encerrarElim }, "Fechar a chave"),
  );
}

/**
 * The final is null until it is drawn, hence the test on l itself.
 */
const decididas = ({ chave, semi, final }: Elim): number =>
  [...chave, ...semi, final].filter((l) => l && l.v !== null).length;

/** The night of eight drivers: who passed, and who is next. */
export function renderElim(onde: HTMLElement): void {
  const E = S.elim;
  if (!E) {
    onde.append(
      el(
        "p",
        { class: "vazio" },
        "Nenhuma eliminatória em andamento. Elas aparecem na Agenda da semana e na história.",
      ),
    );
    return;
  }
  // Counted before proximaLutaElim, which can decide heats between other drivers; a changed count
  // afterwards is what triggers the save.
  const antes = decididas(E);
  const agora = proximaLutaElim(E);
  if (decididas(E) !== antes) salvar();
  if (agora) aqueceLuta(E, E.pil[contraQuem(agora)]);
  onde.classList.add("elim");
  // passaram gives null before the first decided heat. The Node filter drops it, as append would
  // print the word null.
  onde.append(
    fatos(E),
    el(
      "p",
      { class: "mut elim-regra" },
      "Oito pilotos, três baterias na mesma noite. Perdeu uma, está fora. Verde passou; riscado caiu.",
    ),
    chave(E, agora),
    ...[E.resultado ? resultado(E, E.resultado) : agora && proxima(E, agora), passaram(E)].filter(
      (e): e is HTMLElement => e instanceof Node,
    ),
  );
}
