/*
 * Turns a finished run into what the player sees and hears: the result window, the banner in front
 * of it and a sound. `mostraResultado` drives it all from one `PassadaFeita`: it collects the
 * blocks, lets the race's own hook work on body and footer, stores window and banner on the race
 * and then redraws. Title, banner and sound each sort the outcome by their own chain of checks, so
 * a new kind of outcome has to be added to all three.
 */
import { OPC, el, type Filho } from "../../platform";
import { ganchos, fmt3 } from "../../core";
import { renderUI, uVel, vel } from "../../shell";
import { oa } from "../../characters";
import { condicaoDoCarro } from "./condition-row";
import { blocoDatalog } from "./datalog-block";
import { type PassadaFeita, tenta } from "../run/finished-run";
import { soltaTeclas } from "../input";
import { race } from "../state";
import { ofertas, rodape } from "./result-actions";
import { type Faixa, poeFaixa } from "./result-banner";
import { comoGanhou, comoLargou, dicaCorrida } from "../run/run-comment";
import { cupomDeTempo, velFinal } from "./time-slip";

/** Rows from which the datalog is worth a look. */
const LOG_MINIMO = 5;

/**
 * Without a rival there is nothing to lose, so a solo run gets the neutral title. Against one, a
 * breakdown or a false start reads as the end of the run rather than a defeat.
 */
function titulo({ R, s, c, venceu }: PassadaFeita): HTMLElement {
  const [texto, cor] = venceu
    ? ["VITÓRIA", "ok-txt"]
    : R.rival
      ? [s.broke || R.foul ? "FIM DE PROVA" : "DERROTA", "pe-txt"]
      : ["PASSADA", ""];
  return el("h2", { class: cor }, texto, c.titulo && el("small", { class: "mut" }, c.titulo));
}

export const caixaDeDica = (quem: string, texto: Filho): HTMLElement =>
  el("div", { class: "caixa objetivo" }, el("h3", { class: "tit" }, quem), texto);

/** The datalog, folded away. */
export const dobraDoDatalog = (rotulo: string, grafico: HTMLElement | null): HTMLElement | null =>
  grafico && el("details", { class: "dobra" }, el("summary", null, rotulo), grafico);

/** Whoever did what was asked, or won, hears that first: what is left to say may be the same as last time. */
function palavraDoMentor({ s, rt, venceu, valeuMissao }: PassadaFeita): Filho {
  if (!OPC.dicas) return null;
  // The mission comes before the win: a run that did both is praised for the mission.
  const antes = valeuMissao ? "Essa valeu para a missão." : venceu ? comoGanhou(s, rt) : comoLargou(rt);
  return caixaDeDica("Seu Zé Graxa", [antes, " ", dicaCorrida(s, rt)]);
}

function datalog({ R }: PassadaFeita): Filho {
  // The limit itself is not enough: 5 rows give nothing, 6 rows show the graph.
  if (R.log.length <= LOG_MINIMO) return null;
  return dobraDoDatalog("Ver o datalog da passada (giro, lambda, pressão, patinação)", blocoDatalog(R));
}

function oQueFaltou({ R, s, c, venceu, rt, et }: PassadaFeita): Filho {
  // Only a circuit race lost with a sound car is explained; after a breakdown the cause is already
  // on the banner.
  if (c.tipo !== "circuito" || venceu || s.broke) return null;
  const linhas = ganchos.oQueFaltou?.(R, s, rt, et);
  if (!linhas?.length) return null;
  return caixaDeDica(
    "O que faltou",
    el(
      "ul",
      null,
      linhas.map((l) => el("li", null, l)),
    ),
  );
}

/**
 * The first match decides, so the order matters: breakdowns come before the false start, and that
 * before win or defeat. The measured time is reached only when nothing else applies.
 */
function faixa(P: PassadaFeita): Faixa {
  const { R, s, c, venceu, linhaRes, longa, et } = P;
  const ruim = (titulo: string, texto = linhaRes): Faixa => ({ titulo, texto, tipo: "ruim" });
  if (s.broke) return ruim("Xii, quebrô!", s.broke);
  if (P.suspFora) return ruim("QUEBROU A SUSPENSÃO");
  if (P.pneuFora) return ruim("ESTOUROU O PNEU");
  if (R.foul) return ruim("QUEIMOU!", R.rolando ? "Acelerou antes da terceira buzina" : "Saiu antes do verde");
  // The counter runs to prize plus `aposta`: 500 and 200 count up to 700. With a sum of 0 the
  // banner leaves the counter out.
  if (venceu) return { titulo: "VITÓRIA!", texto: linhaRes, tipo: "boa", valor: (c.premio ?? 0) + P.aposta };
  // Strictly `null` means decided without a winner; `undefined` falls through to the checks below.
  if (c.decidida?.venceu === null) return { titulo: "SEM VENCEDOR", texto: linhaRes, tipo: "neutra" };
  if (R.rival) return ruim("DERROTA");
  if (P.segDq) return ruim(oa("DESCLASSIFICADO", "DESCLASSIFICADA"));
  if (et === null) return { titulo: "PASSADA", texto: "", tipo: "neutra" };
  const velocidade = `${Math.round(vel(velFinal(P)))} ${uVel()}`;
  return { titulo: `${fmt3(et)} s`, texto: `nos ${longa ? 402 : 201} m · ${velocidade}`, tipo: "neutra" };
}

/** The music sting of a victory or defeat, or the plain sound of that name. */
export function vinheta(tipo: "vitoria" | "derrota"): void {
  // A missing hook and one that returns a falsy value both end in the plain sound.
  if (!ganchos.musicaVinheta?.(tipo)) ganchos.somUi?.(tipo);
}

function som({ R, s, c, venceu, pneuFora, suspFora }: PassadaFeita): void {
  // The case without a winner must stay ahead of the rival check, or it would sound like a defeat.
  if (venceu) vinheta("vitoria");
  else if (c.decidida?.venceu === null) ganchos.somUi?.("ok");
  else if (R.rival || s.broke || R.foul || pneuFora || suspFora) vinheta("derrota");
  else ganchos.somUi?.("ok");
}

/** The result with its slip, the banner before it, and the sound of it. */
export function mostraResultado(P: PassadaFeita): void {
  const { R, s, c, venceu, rt, et, linhaRes } = P;
  // Each block may fail alone: without a footer nobody could leave the race.
  const blocos: (() => Filho)[] = [
    () => titulo(P),
    () => cupomDeTempo(P),
    () => condicaoDoCarro(s.id),
    () => palavraDoMentor(P),
    () => datalog(P),
    () => oQueFaltou(P),
    () => ofertas(P),
  ];
  const corpo = el("div", { class: "corpo" }, blocos.map(tenta));
  const foot = rodape(P);
  // Called before the section is assembled, with the live body and footer, so the race can still
  // add its own nodes to either.
  tenta(() => c.aoResultado?.({ R, s, venceu, rt, et, corpo, foot, linhaRes }));
  R.resultado = el("section", { class: "janela result", "aria-label": "Resultado" }, corpo, foot);
  // Window, banner and phase are all set on the race before `renderUI`, so the first redraw
  // already finds the finished state.
  poeFaixa(R, faixa(P));
  tenta(() => som(P));
  R.fase = "fim";
  soltaTeclas();
  renderUI();
  // The callback reads the live `race` binding, so it turns false as soon as another race takes
  // this one's place.
  ganchos.preparaPasso?.(() => race === R);
}
