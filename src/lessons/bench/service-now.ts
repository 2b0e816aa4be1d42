import { emFatias } from "../../core";
import type { Encomenda } from "../../save";
import { deUmaVez } from "../../sim";
import { type EstadoServico, passosServicoEmPartes } from "./service-steps";

/** What a redraw may spend on it, ms. */
const NA_HORA = 2;

/** One redraw asks several times. */
let nesteDesenho: { c: Encomenda; st: EstadoServico } | null = null;

function guarda(c: Encomenda, st: EstadoServico): EstadoServico {
  nesteDesenho = { c, st };
  queueMicrotask(() => {
    nesteDesenho = null;
  });
  return st;
}

let calculando = false;
const esperam = new Set<() => void>();

function acabou(): void {
  calculando = false;
  const avisa = [...esperam];
  esperam.clear();
  for (const pronto of avisa) pronto();
}

/**
 * Where the job stands, when that is known or takes but a moment. Otherwise null: it is worked out between the frames,
 * and `pronto` is called once asking again is worth it.
 */
export function servicoAgora(c: Encomenda, pronto?: () => void): EstadoServico | null {
  // Without a page there are no frames to spare.
  if (typeof requestAnimationFrame !== "function") return deUmaVez(passosServicoEmPartes(c));
  if (nesteDesenho?.c === c) return nesteDesenho.st;
  if (pronto && calculando) esperam.add(pronto);
  if (calculando) return null;
  const partes = passosServicoEmPartes(c);
  const ate = performance.now() + NA_HORA;
  do {
    const parte = partes.next();
    if (parte.done) return guarda(c, parte.value);
  } while (performance.now() < ate);
  calculando = true;
  if (pronto) esperam.add(pronto);
  emFatias(partes, acabou, acabou);
  return null;
}
