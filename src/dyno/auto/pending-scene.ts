import { ganchos } from "../../core";
import { abrir, estaLivre, janela, janelaArgs, modo } from "../../shell";
import { fila, tocarFila } from "../../characters";
import type { VistaDino } from "./dyno-view";

/** ms in which the player sees the report, and between two looks at what lies over it. */
const ESPERA = 700;
const DE_NOVO = 400;

/** Plays what the pull queued, then comes back to the window. */
export function tocaCenaPendente(v: VistaDino): void {
  if (!v.gravada?.cena) return;
  v.gravada.cena = false;
  if (!fila.length) return;
  const tenta = (): void => {
    if (modo === "titulo" || !fila.length) return;
    // Whoever went elsewhere comes back by himself.
    const aqui = modo === "hub" && (janela === null || janela === "dyno");
    if (ganchos.dicaNaTela?.() || !estaLivre() || !aqui) {
      setTimeout(tenta, DE_NOVO);
      return;
    }
    const [volta, args] = [janela, janelaArgs];
    tocarFila(volta ? () => abrir(volta, args) : undefined);
  };
  setTimeout(tenta, ESPERA);
}
