import { deUmaVez } from "../../core";
import type { Passos } from "../renderer";

/** A slice of drawing between two frames ends after this long, ms; with its latest step it stays under 12. */
export const FATIA_MS = 8;

interface Obra {
  anda(): boolean;
}

const fila: Obra[] = [];
let pedido = 0;

/** Advances work until it ends or its time is up; true at the end. */
export function andaUmaFatia(anda: () => boolean, ms = FATIA_MS): boolean {
  const ate = performance.now() + ms;
  for (;;) {
    if (anda()) return true;
    if (performance.now() >= ate) return false;
  }
}

function quadro(): void {
  pedido = 0;
  const [obra] = fila;
  if (obra && andaUmaFatia(obra.anda)) tira(obra);
  if (fila.length) pedido = requestAnimationFrame(quadro);
}

function tira(obra: Obra): void {
  const i = fila.indexOf(obra);
  if (i >= 0) fila.splice(i, 1);
}

/** Does work in slices between the frames, one piece of work after the other. Returns what gives it up. */
export function fazAosPoucos<T>(passos: Passos<T>, pronto: (v: T) => void): () => void {
  if (typeof requestAnimationFrame !== "function") {
    pronto(deUmaVez(passos));
    return () => {};
  }
  const obra: Obra = {
    anda() {
      const r = passos.next();
      if (!r.done) return false;
      tira(obra);
      pronto(r.value);
      return true;
    },
  };
  fila.push(obra);
  if (!pedido) pedido = requestAnimationFrame(quadro);
  return () => tira(obra);
}
