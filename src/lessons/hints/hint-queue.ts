import { $ } from "../../platform";
import { ganchos, S } from "../../core";
import { salvar } from "../../save";
import { janela, maosLivres, modo } from "../../shell";
import { type Balao, mostraBalao } from "./balloon";

export interface Dica {
  id: string;
  /** Selector, looked up anew every time: the interface is rebuilt under the hint. */
  alvo: string | null;
  titulo: string;
  texto: string;
  /** The screen that it speaks of. */
  tela: string;
}

declare global {
  interface Window {
    /** Shows hints to automated browsers too. */
    __forcaDicas?: boolean;
  }
}

const PRIMEIRA_MS = 350;
const PROXIMA_MS = 250;
const PULA_MS = 50;
/** A dialog goes first, and whoever types or presses. */
const OCUPADO_MS = 400;
/** A queue that waits longer than this has lost its turn. */
const PARADA_MS = 2500;

/** The head is on the screen, or the next one to show. */
export const filaDicas: Dica[] = [];

let naTela: Balao | null = null;
let dicaMexeu = 0;
let espera = 0;

const telaAtual = (): string => [modo, janela, ganchos.estadoCorrida?.()?.fase].join(" ");

const procura = ({ alvo }: Dica): Element | null => (alvo ? $(alvo) : null);

/** A hint whose screen or target has gone waits for its next occasion: under a window its target would still be there. */
const semAlvo = (dica: Dica): boolean => dica.tela !== telaAtual() || (!!dica.alvo && !procura(dica));

function agenda(ms: number): void {
  dicaMexeu = performance.now();
  clearTimeout(espera);
  if (filaDicas.length) espera = window.setTimeout(mostraDica, ms);
}

/** Queues a hint that a game shows once. */
export function ensina(id: string, alvo: string | null, titulo: string, texto: string): void {
  if (!S || (navigator.webdriver && !window.__forcaDicas)) return;
  S.vistas ??= {};
  if (S.vistas[id] || filaDicas.some((dica) => dica.id === id)) return;
  filaDicas.push({ id, alvo, titulo, texto, tela: telaAtual() });
  if (filaDicas.length === 1) agenda(PRIMEIRA_MS);
  else dicaMexeu = performance.now();
}

/** Takes the hint off the screen; the next one follows. */
function tira(): void {
  naTela?.remove();
  naTela = null;
  filaDicas.shift();
  agenda(PROXIMA_MS);
}

function fecha(): void {
  const dica = filaDicas[0];
  tira();
  if (!S || !dica) return;
  (S.vistas ??= {})[dica.id] = 1;
  salvar();
}

function mostraDica(): void {
  dicaMexeu = performance.now();
  const dica = filaDicas[0];
  if (naTela || !dica) return;
  if (!maosLivres()) {
    agenda(OCUPADO_MS);
    return;
  }
  if (semAlvo(dica)) {
    filaDicas.shift();
    agenda(PULA_MS);
    return;
  }
  naTela = mostraBalao(dica, {
    botao: filaDicas.length > 1 ? "Próxima ▶" : "Entendi",
    alvo: () => procura(dica),
    sumiu: () => semAlvo(dica),
    aoSumir: tira,
    aoFechar: fecha,
  });
}

/** A hint is on the screen or waits for its turn. Whoever asks also wakes a queue that has come to a stop. */
export function dicaNaTela(): boolean {
  if (naTela) return true;
  if (!filaDicas.length) return false;
  if (performance.now() - dicaMexeu > PARADA_MS) agenda(0);
  return true;
}

/** Hints that wait belong to the game that queued them. */
export function esqueceDicas(): void {
  clearTimeout(espera);
  filaDicas.length = 0;
  naTela?.remove();
  naTela = null;
}

export const viuDica = (id: string): boolean => !!S?.vistas?.[id];
