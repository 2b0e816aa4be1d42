import { regraDe, CORRIDAS } from "../../rules";
import { type Corrida, ganchos } from "../../core";
import { el, type Filho } from "../../platform";
import { textoClima, textoClimaCurto } from "../../sim";
import { cenarioDaCorrida } from "../../venues";
import { irBurnout } from "../run/burnout";
import { desistir } from "../entry/leave";
import { blocoPicoGiro } from "../hud/peak-rpm-block";
import { abrirBox } from "./pit-box";
import { type DadosPre, dadosPre } from "./pre-race-data";
import { contaDaChance, escolhasDaCorrida, termosDaCorrida } from "./pre-race-terms";
import { avisosPre, caixaDeAviso } from "./pre-race-warnings";
import { passaODia } from "../run/run-money";
import { irStage } from "../run/stage";
import { versus } from "./versus";

function lugar({ noprep, local }: Corrida): string {
  if (noprep) return "Autódromo · pista sem cola (no-prep)";
  return local === "pista" ? "Autódromo · pista preparada" : "Avenida Industrial · asfalto de rua";
}

function cabecalho({ c, R, longa }: DadosPre): HTMLElement {
  // The day's weather, at the hour that the race is run.
  const clima = { ...R.clima, noite: cenarioDaCorrida(c, R.clima).periodo === "noite" };
  const chip = (texto: string, mais = {}): HTMLElement => el("span", { class: "chip", ...mais }, texto);
  return el(
    "header",
    { class: "jan-topo" },
    el("h2", null, c.titulo),
    el(
      "div",
      { class: "fila chips" },
      chip(lugar(c)),
      longa && chip("Quarto de milha · 402 m"),
      R.rolando && chip("Racha rolando · largada na buzina"),
      chip(`Categoria ${regraDe(c.regras).nome}`),
      chip(textoClimaCurto(clima), { title: textoClima(clima) }),
      // The circuit's rival has said so in his window.
      passaODia(c) && c.tipo !== "circuito" && chip("Passa o dia"),
    ),
  );
}

const botao = (texto: string, aoTocar: () => void, mais = {}): HTMLElement =>
  el("button", { class: "btn", type: "button", onclick: aoTocar, ...mais }, texto);

function rodape({ c, R }: DadosPre): HTMLElement {
  const larga: Filho = R.rolando
    ? botao("Sair rolando ▶", () => ganchos.irRolando?.(), { id: "pre-rolar", class: "btn pri" })
    : [botao("Alinhar direto", irStage), botao("Burnout ▶", irBurnout, { id: "pre-burnout", class: "btn pri" })];
  return el(
    "footer",
    { class: "fila" },
    botao(CORRIDAS[c.tipo].treino ? "Voltar" : "Desistir", desistir),
    el("span", { class: "espaco" }),
    botao("Acerto no box", () => abrirBox("pneu"), { id: "pre-box" }),
    larga,
  );
}

/** The card of the lobby: who races whom, for what, and what to mind before the start. */
export function painelPre(): HTMLElement {
  const d = dadosPre();
  return el(
    "section",
    { class: "janela pre", "aria-label": "Antes da corrida" },
    cabecalho(d),
    el(
      "div",
      { class: "jan-corpo" },
      versus(d),
      contaDaChance(d),
      el("div", { class: "termos" }, termosDaCorrida(d), blocoPicoGiro(d.b, d.t), escolhasDaCorrida(d)),
      el("div", { class: "avisos" }, avisosPre(d).map(caixaDeAviso)),
    ),
    rodape(d),
  );
}
