import { OPC } from "../../platform";
import { ganchos, type Race } from "../../core";
import { modalAberto, modo } from "../../shell";
import { alinharStage } from "../run/burnout";
import { seguraNoFreio } from "./hold-rule";
import { keys, mudaLimiteTps, pintaTps, soltaPorFoco, TPS } from "../input";
import { trocaPainel } from "../lobby/race-actions";
import { reduzir, trocar } from "./shifts";
import { race } from "../state";

/** The race listens to its controls in this phase. */
const pilota = (R: Race | null): R is Race => R !== null && R.fase !== "lobby" && R.fase !== "fim";

/** Space has an older name in old web views. */
const ehEmbreagem = (k: string): boolean => k === OPC.teclas.emb || (k === "Spacebar" && OPC.teclas.emb === " ");

function poeEmbreagem(R: Race, presa: boolean): void {
  keys.clutch = presa;
  if (seguraNoFreio(R.s)) keys.brake = presa;
}

function poeAcelerador(apertado: boolean): void {
  if (keys.throttle === apertado) return;
  keys.throttle = apertado;
  pintaTps();
}

/** Throttle cap that a key sets, or null. */
function limiteDaTecla(k: string): number | null {
  if (/^[0-9]$/.test(k)) return k === "0" ? 1 : Number(k) / 10;
  if (k === "+" || k === "=") return TPS.limite + 0.1;
  return k === "-" || k === "_" ? TPS.limite - 0.1 : null;
}

/** One key of the race; true when the race handled it. */
export function teclaCorrida(tecla: string, apertada: boolean): boolean {
  if (modo !== "corrida" || !pilota(race)) return false;
  const k = tecla.length === 1 ? tecla.toLowerCase() : tecla;
  const { acel, freio, marcha, reduz } = OPC.teclas;

  if (ehEmbreagem(k)) poeEmbreagem(race, apertada);
  else if (k === "i") {
    if (!apertada) return false;
    trocaPainel();
  } else if (k === acel || k === "ArrowUp") poeAcelerador(apertada);
  else if (k === freio || k === "ArrowDown") keys.brake = apertada;
  else if (k === marcha || k === "ArrowRight") {
    if (apertada) trocar();
  } else if (k === reduz || k === "ArrowLeft") {
    if (apertada) reduzir();
  } else if (k === "p") {
    if (apertada) keys.para = true;
  } else if (k === "Enter") {
    if (!apertada || race.fase !== "burnout") return false;
    alinharStage();
  } else {
    const limite = limiteDaTecla(k);
    if (limite === null) return false;
    if (apertada) mudaLimiteTps(limite);
  }
  return true;
}

/** What each physical key said when it went down: with Shift held meanwhile it comes up under another name. */
const descidas = new Map<string, string>();

function aoDescer(e: KeyboardEvent): void {
  if (modalAberto() || ganchos.esperandoTecla?.()) return;
  // A throttle still held from before would jump a rolling start.
  if (e.repeat && modo === "corrida" && race?.fase === "rolando") return;
  // A key held since the card before would end the burnout that it began.
  if (e.repeat && e.key === "Enter") return;
  const tecla = (e.repeat && descidas.get(e.code)) || e.key;
  if (e.code) descidas.set(e.code, tecla);
  if (teclaCorrida(tecla, true)) e.preventDefault();
}

/** Also under a dialog: no control may stay pressed. A key that went down on the dialog is the dialog's. */
function aoSubir(e: KeyboardEvent): void {
  const daCorrida = descidas.has(e.code) || !modalAberto();
  const tecla = descidas.get(e.code) ?? e.key;
  descidas.delete(e.code);
  if (teclaCorrida(tecla, false) && daCorrida) e.preventDefault();
}

/** Wheel pixels of one line and of one page. */
const PIXELS_DA_RODA = [1, 33, 400];
const RODA_POR_PASSO = 50;
const RODA_ESQUECE_MS = 300;
/** Here the wheel scrolls. */
const ROLAM = ".janela, .result, .pre, .ensina";

const roda = { soma: 0, em: 0 };

function aoRolar(e: WheelEvent): void {
  if (modo !== "corrida" || !pilota(race) || race.box || modalAberto() || e.ctrlKey) return;
  if (e.target instanceof Element && e.target.closest(ROLAM)) return;
  const agora = performance.now();
  if (agora - roda.em > RODA_ESQUECE_MS) roda.soma = 0;
  roda.em = agora;
  roda.soma += e.deltaY * (PIXELS_DA_RODA[e.deltaMode] ?? 1);
  if (Math.abs(roda.soma) < RODA_POR_PASSO) return;
  mudaLimiteTps(TPS.limite + (roda.soma < 0 ? 0.1 : -0.1));
  roda.soma = 0;
}

/** Keys that come up elsewhere aren't told. */
function perdeuFoco(): void {
  descidas.clear();
  soltaPorFoco();
}

export function instalaTeclado(): void {
  window.addEventListener("keydown", aoDescer);
  window.addEventListener("keyup", aoSubir);
  window.addEventListener("blur", perdeuFoco);
  document.addEventListener("visibilitychange", () => {
    if (document.hidden) perdeuFoco();
  });
  window.addEventListener("wheel", aoRolar, { passive: true });
}
