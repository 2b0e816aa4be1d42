import { animLimpa } from "./stage-animation";
import { ganchos, linha } from "../../core";
import {
  corridaAberta,
  ignoraToques,
  irModo,
  type Modo,
  modo,
  poeModo,
  protege,
  quandoCouberCena,
  renderUI,
} from "../../shell";
import { cenaAtual, cenaNova, poeCenaAtual } from "./current-scene";
import { paraDigitar } from "./dialogue-box";
import { cancelaEspera, passo } from "./scene-player";
import { fila, type ItemFila, type LinhaCena } from "../../characters";

/** What happens once they are all played. */
let filaFim: (() => void) | null = null;

/** The queue stands still until the next scene's words have arrived, or the race that is in its way is left. */
let espera: Promise<void> | null = null;

/** The screen on which somebody last asked for what waits. */
let pedidaEm: Modo = "hub";

/** Another game was loaded: what waits belongs to the old one. */
export function esqueceCenas(): void {
  fila.length = 0;
  filaFim = null;
  espera = null;
}

/** What the next scene waits for; null when it can play. */
function oQueFalta(): Promise<void> | null {
  if (corridaAberta()) return Promise.resolve();
  const [item] = fila;
  return (typeof item === "string" && !linhasDe(item) && ganchos.cenasQueFaltam?.()) || null;
}

/** True while the queue waits. Words that can't be had are left out. */
function aindaVem(): boolean {
  pedidaEm = modo;
  if (espera) return true;
  const chegada = oQueFalta();
  if (!chegada) return false;
  espera = chegada;
  // By then the player may have gone elsewhere.
  const segue = (): void =>
    quandoCouberCena(
      () => pedidaEm,
      () => {
        if (espera !== chegada) return;
        espera = null;
        tocaCenas();
      },
    );
  chegada.then(segue, () => {
    if (espera === chegada) fila.shift();
    segue();
  });
  return true;
}

function depoisDeTudo(vai: () => void): void {
  const antes = filaFim;
  if (antes === vai) return;
  filaFim = antes
    ? () => {
        protege("cena: fim", antes);
        vai();
      }
    : vai;
}

function linhasDe(item: ItemFila): readonly LinhaCena[] | null {
  if (typeof item !== "string") return "cartao" in item ? [item] : item;
  const { CENAS } = ganchos;
  return linha(CENAS, item) ?? null;
}

/** Takes the next scene off the queue; a key without a scene is dropped. */
function proximaCena(): readonly LinhaCena[] | null {
  while (fila.length) {
    const linhas = linhasDe(fila.shift()!);
    if (linhas) return linhas;
  }
  return null;
}

/** Who taps through the words doesn't see the last one coming: the next taps must not open what lies beneath, ms. */
const EMBALO_MS = 700;

/** The end may open a race, a window or a new scene; else the hub is shown. */
function termina(): void {
  const fim = filaFim;
  filaFim = null;
  if (fim) protege("cena: fim", fim);
  if (!fim || (modo === "cena" && !cenaAtual)) irModo("hub");
  if (modo !== "cena") ignoraToques(EMBALO_MS);
}

/** Plays the scenes that wait, then `depois`. A scene being played gives way to the next one. */
export function tocaCenas(depois?: () => void): void {
  if (depois) depoisDeTudo(depois);
  if (aindaVem()) return;
  const linhas = proximaCena();
  paraDigitar();
  cancelaEspera();
  animLimpa();
  poeCenaAtual(linhas && cenaNova(linhas));
  if (!linhas) {
    termina();
    return;
  }
  // Not `irModo`: the hub remembers the window that the scene interrupts.
  poeModo("cena");
  renderUI();
  passo();
}
