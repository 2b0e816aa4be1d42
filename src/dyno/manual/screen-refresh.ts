/*
 * Brings the buttons and texts of the manual dyno screen in line with the run in `dinoMan`, whose
 * `ui` holds the elements. The frame loop calls it after drawing, and it drops calls that come too
 * soon unless `forte` is set.
 */
import { puxadasManuais } from "./pull-record";
import { cambioQuebrado } from "./breakdown";
import { type DinoMan, dinoMan, type DizDino } from "./run-record";

/** ms between two refreshes that nobody asked for. */
const CADA = 66;

/** The page is written only when a text changes. */
export function escreveSe(e: HTMLElement, texto: string): void {
  if (e.textContent !== texto) e.textContent = texto;
}

function textoDoMotor(D: DinoMan): string {
  if (D.quebrou) return cambioQuebrado(D) ? "Câmbio quebrado" : "Motor quebrado";
  return D.ligado ? "Desligar o motor" : "Ligar o motor";
}

/**
 * Narrows only the argument, so callers that keep the result in a constant still need the `!`.
 */
const aparece = (d: DizDino | null, agora: number): d is DizDino => d !== null && d.ate > agora;

/** Brings the manual dyno's controls in line with the run. */
export function dinoAtualizaUi(forte = false): void {
  const D = dinoMan;
  const ui = D?.ui;
  if (!D || !ui?.vivo.isConnected) return;
  const agora = performance.now();
  // At 60 frames a second about every fourth call gets through. A forced one restarts the wait as
  // well.
  if (!forte && agora - ui.ult < CADA) return;
  ui.ult = agora;

  const fala = aparece(D.fala, agora);
  ui.fala.hidden = !fala;
  if (fala) escreveSe(ui.falaTxt, D.fala!.txt);
  const msg = aparece(D.msg, agora);
  ui.msg.hidden = !msg;
  if (msg) {
    escreveSe(ui.msg, D.msg!.txt);
    ui.msg.className = `dino-msg ${D.msg!.tipo}`;
  }

  escreveSe(ui.liga, textoDoMotor(D));
  ui.liga.disabled = D.quebrou;
  ui.liga.classList.toggle("pri", !D.ligado && !D.quebrou);
  ui.retifica.hidden = !D.quebrou || D.cliente;
  if (D.quebrou) escreveSe(ui.retifica, cambioQuebrado(D) ? "Conserto do câmbio na Oficina" : "Retífica no Cofre");

  if (ui.marcha) escreveSe(ui.marcha, D.marcha ? `${D.marcha}ª` : "N");
  if (ui.tpsTxt) escreveSe(ui.tpsTxt, `TPS ${Math.round(D.tps * 100)}%`);
  ui.carb?.atualiza();
  ui.relBt.disabled = !D.ultimaPts;
  ui.relBt.classList.toggle("pisca", D.relNovo);
  // The report needs a pull from this run, while the log also opens pulls that the save kept from
  // earlier ones.
  ui.logBt.disabled = !puxadasManuais().length;
}
