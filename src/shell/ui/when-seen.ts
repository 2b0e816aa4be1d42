/** Most time that pictures take from one frame, ms. */
const FATIA_MS = 8;

const fila: (() => void)[] = [];
/** End of the slice that runs; 0 between two. */
let fim = 0;

function temTempo(): boolean {
  const agora = performance.now();
  if (!fim) {
    fim = agora + FATIA_MS;
    setTimeout(() => {
      fim = 0;
      while (fila.length && temTempo()) fila.shift()!();
    });
  }
  return agora < fim;
}

/** Draws a picture now, or in one of the next frames when this one has no time left; in the order of the calls. */
export function quandoDer(mostra: () => void): void {
  if (!fila.length && temTempo()) mostra();
  else fila.push(mostra);
}

const esperam = new WeakMap<Element, () => void>();
let vigia: IntersectionObserver | null = null;

function chegaram(vistas: readonly IntersectionObserverEntry[]): void {
  for (const { target, isIntersecting } of vistas) {
    if (!isIntersecting) continue;
    vigia?.unobserve(target);
    quandoDer(esperam.get(target)!);
  }
}

/** Draws a picture once it comes into view: a long list costs no more than what is seen of it. */
export function quandoAparecer(foto: Element, mostra: () => void): void {
  vigia ??= new IntersectionObserver(chegaram);
  esperam.set(foto, mostra);
  vigia.observe(foto);
}
