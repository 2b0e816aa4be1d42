import { OPC } from "../../platform";
import { ganchos } from "../../core";
import { pop } from "../hud/messages";
import { race } from "../state";
import { salvar, tuneOf } from "../../save";
import { modalAberto, modo } from "../../shell";
import { temNitro, completaNitro } from "../../powertrain";
import { pintaNitro } from "./controls";
import { purga } from "./purge";

const AMBAR = "#ffc94a";

/** The fire button or its key goes down or up; true when the race took it. */
export function nitroAperta(apertado: boolean): boolean {
  const R = race;
  const n = R?.s.nos;
  if (!R || !n || R.fase === "lobby" || R.fase === "fim" || R.livre) return false;
  if (!apertado) {
    n.botao = false;
    return true;
  }
  // A button held through the launch doesn't fire: the driver presses again.
  if (!R.s.launched) purga(R);
  else if (n.modo === "botao") n.botao = true;
  else if (!n.ligado) pop("ARME A CHAVE DO NITRO", AMBAR);
  else pop(`AUTOMÁTICO: O ${n.prog ? "MÓDULO" : "TEMPORIZADOR"} ABRE`, "#9fd0ff");
  return true;
}

/** The choice holds for the races to come. */
function guardaChave(ligado: boolean): void {
  const { id, b, E } = race!.s;
  if (!temNitro(b)) return;
  completaNitro(tuneOf(id), E).ligado = ligado;
  salvar();
}

/** Arms or disarms the nitrous, the other way round without a value; true when there is something to arm. */
export function armarNitro(valor?: boolean): boolean {
  const R = race;
  const n = R?.s.nos;
  if (!R || !n || R.livre || R.fase === "fim") return false;
  n.ligado = valor ?? !n.ligado;
  if (!n.ligado) n.botao = false;
  guardaChave(n.ligado);
  pop(n.ligado ? "NITRO ARMADO" : "NITRO DESARMADO", n.ligado ? AMBAR : "#7f8796");
  ganchos.somUi?.(n.ligado ? "ok" : "mover");
  pintaNitro(true);
  return true;
}

const solta = (): void => {
  const n = race?.s.nos;
  if (n) n.botao = false;
};

const ehN = (e: KeyboardEvent): boolean => e.key === "n" || e.key === "N";

/** The player gave the key another job. */
const outroUso = (): boolean => Object.values(OPC.teclas).includes("n");

function aoDescer(e: KeyboardEvent): void {
  if (!ehN(e) || modo !== "corrida" || !race || modalAberto() || ganchos.esperandoTecla?.() || outroUso()) return;
  if (e.repeat || (e.shiftKey ? armarNitro() : nitroAperta(true))) e.preventDefault();
}

export function instalaTeclasNitro(): void {
  window.addEventListener("keydown", aoDescer);
  window.addEventListener("keyup", (e) => {
    if (ehN(e)) solta();
  });
  window.addEventListener("blur", solta);
}
