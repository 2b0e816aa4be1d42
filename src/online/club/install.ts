import { ganchos } from "../../core";
import { abrir, JANELAS, renderUI } from "../../shell";
import { ouvir } from "../account/cloud-state";
import { aoTrocarConta, passosDoTique } from "../tick";
import { acessoClube } from "./access";
import { aoMudarPredio, clubeAberto, entrarPredio, esquecePredio, predioTique } from "./building";
import { refazClube, refazGente, refazMural, renderClube } from "./club-window";
import { carregaMural, CLUBE } from "./wall-of-fame";

function buscaMural(): void {
  if (["ok", "semConta"].includes(acessoClube())) void carregaMural(refazMural);
}

/** Walks in, or finds those inside who stand in an empty hall. */
function irAoClube(): void {
  if (clubeAberto()) renderUI();
  else abrir("clube");
  buscaMural();
  void entrarPredio();
}

/** The building stands in every version of the game; what it offers depends on the server. */
export function instalaClube(): void {
  ganchos.irAoClube = irAoClube;
  JANELAS["clube"].render = renderClube;
  aoMudarPredio(refazGente);
  aoTrocarConta.push(esquecePredio);
  passosDoTique.clube = ({ agora }) => {
    predioTique(agora);
    if (clubeAberto() && CLUBE.estado === "falhou") buscaMural();
  };
}

/** The window settles this long after a resize, ms. */
const ASSENTA_MS = 120;

export function instalaClubeNaPagina(): void {
  let espera: ReturnType<typeof setTimeout> | undefined;
  window.addEventListener("resize", () => {
    clearTimeout(espera);
    espera = setTimeout(refazClube, ASSENTA_MS);
  });
  for (const evento of ["online", "offline"]) window.addEventListener(evento, refazClube);
  let acesso = "";
  ouvir(() => {
    if (acesso === acessoClube()) return;
    acesso = acessoClube();
    refazClube();
  });
}
