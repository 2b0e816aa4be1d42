/** Lets through `porSegundo` a second and `rajada` at once. */
export function balde(porSegundo: number, rajada: number) {
  let fichas = rajada;
  let em = performance.now();
  return () => {
    const agora = performance.now();
    fichas = Math.min(rajada, fichas + ((agora - em) / 1000) * porSegundo);
    em = agora;
    if (fichas < 1) return false;
    fichas--;
    return true;
  };
}

/** At most one call in `ms`; of those that come sooner the newest waits for its turn. */
export function umPorVez(ms: number) {
  let ultima = Number.NEGATIVE_INFINITY;
  let espera: ReturnType<typeof setTimeout> | undefined;
  return {
    pede(fn: () => void) {
      clearTimeout(espera);
      const vez = () => {
        ultima = performance.now();
        fn();
      };
      const falta = ultima + ms - performance.now();
      if (falta <= 0) vez();
      else espera = setTimeout(vez, falta);
    },
    esquece: () => clearTimeout(espera),
  };
}
