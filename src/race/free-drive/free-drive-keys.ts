import { ganchos } from "../../core";
import { modalAberto, modo } from "../../shell";
import { abreModLivre, fechaModLivre } from "./free-drive-tuning";
import { race } from "../state";

const escreve = (e: EventTarget | null): boolean =>
  e instanceof Element && e.closest("input, textarea, select, [contenteditable]") !== null;

const PASSOS: Readonly<Record<string, 1 | -1>> = { "+": 1, "=": 1, "-": -1, _: -1 };

/** A key for the tuning panel; true when it took it. */
export function teclaLivre(tecla: string, repete: boolean): boolean {
  const R = race;
  if (modo !== "corrida" || !R?.livre || R.fase === "fim") return false;
  const { aberto, carb } = R.livre.mod;
  if (tecla === "m" || tecla === "M") {
    if (!repete) abreModLivre(R);
    return true;
  }
  if (tecla === "Escape") {
    if (!aberto && !carb) return false;
    fechaModLivre(R);
    return true;
  }
  const passo = Object.hasOwn(PASSOS, tecla) && PASSOS[tecla];
  return !!passo && aberto && !!ganchos.mexeEcu?.(passo);
}

/** Ahead of the race's own keys and of the back action: a key that the panel takes goes no further. */
export const instalaTeclasLivre = (): void =>
  window.addEventListener(
    "keydown",
    (e) => {
      if (modalAberto() || ganchos.esperandoTecla?.() || escreve(e.target) || !teclaLivre(e.key, e.repeat)) return;
      e.preventDefault();
      e.stopImmediatePropagation();
    },
    true,
  );
