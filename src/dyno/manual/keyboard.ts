/*
 * Routes key presses to the car on the roller: pedals and clutch as held states, shifts, module
 * adjustments and pedal limits as single actions. `teclaDino` decides whether a key belongs to the
 * car, and the window listeners cancel the browser's own reaction only if it does.
 */
import { ganchos } from "../../core";
import { OPC } from "../../platform";
import { keys, pintaTps, TPS } from "../../race";
import { janela, modalAberto, modo } from "../../shell";
import { acaoRolo } from "../indash/module-dash-actions";
import { modRolo } from "../indash/module-dash-state";
import { dinoMarcha } from "./driving";
import { dinoAviso } from "./operator";
import { dinoMan } from "./run-record";
import { dinoModo } from "./session";

/**
 * Both characters of a key are listed, so on common layouts it works with or without Shift.
 */
const AJUSTA: Readonly<Record<string, "mais" | "menos">> = { "+": "mais", "=": "mais", "-": "menos", _: "menos" };

/**
 * A held key repeats its event; only a real change repaints the pedal.
 */
function poeAcelerador(v: boolean): void {
  if (keys.throttle === v) return;
  keys.throttle = v;
  pintaTps();
}

function poeLimite(k: string): void {
  // "3" limits the pedal to 0.3, and "0" stands for the full 1.
  TPS.limite = k === "0" ? 1 : Number(k) / 10;
  pintaTps();
  dinoAviso(`Pedal do teclado: ${Math.round(TPS.limite * 100)}%`, "ok");
}

/** A key went down or came up; true when it drives the car on the roller. A held shift key shifts once. */
export function teclaDino(tecla: string, v: boolean, repete = false): boolean {
  const D = dinoMan;
  if (!D || dinoModo !== "manual" || modo !== "hub" || janela !== "dyno") return false;
  // Letters are compared in lower case, so Caps Lock does not disable them; names such as
  // "ArrowUp" stay whole.
  const k = tecla.length === 1 ? tecla.toLowerCase() : tecla;
  const { emb, acel, freio, marcha, reduz } = OPC.teclas;
  const naPagina = modRolo.pag !== null && modRolo.pag !== "menu";
  // The chosen keys are tested before signs and digits, so a binding to one of those wins.
  // "Spacebar" is the name older browsers give the space key.
  if (k === emb || (k === "Spacebar" && emb === " ")) keys.clutch = v;
  else if (k === acel || k === "ArrowUp") poeAcelerador(v);
  else if (k === freio || k === "ArrowDown") keys.brake = v;
  else if (k === marcha || k === "ArrowRight") {
    if (v && !repete) dinoMarcha(1);
  } else if (k === reduz || k === "ArrowLeft") {
    if (v && !repete) dinoMarcha(-1);
  } else if (naPagina && Object.hasOwn(AJUSTA, k)) {
    // Repeats are let through here, so holding the key keeps adjusting.
    if (v) acaoRolo(AJUSTA[k], D);
  } else if (/^[0-9]$/.test(k)) {
    if (v && !repete) poeLimite(k);
  } else return false;
  return true;
}

/** Here the keys write or move something else. */
const escreve = (alvo: EventTarget | null): boolean =>
  alvo instanceof Element && alvo.matches("input:not([type=checkbox]), textarea, select, canvas[tabindex]");

function aoDescer(e: KeyboardEvent): void {
  if (modalAberto() || ganchos.esperandoTecla?.() || escreve(e.target) || e.defaultPrevented) return;
  if (teclaDino(e.key, true, e.repeat)) e.preventDefault();
}

export function instalaTeclasDino(): void {
  window.addEventListener("keydown", aoDescer);
  // Releases skip the guards of `aoDescer`: a pedal held while a dialog opens must still come up.
  window.addEventListener("keyup", (e) => {
    if (teclaDino(e.key, false)) e.preventDefault();
  });
}
