let preferencia: MediaQueryList | null = null;
let reduzido = false;

/** Many things ask several times a frame, and the list takes its time to answer: it tells when it changes. */
function ouve(lista: MediaQueryList): void {
  preferencia = lista;
  lista.onchange = () => {
    reduzido = lista.matches;
  };
  reduzido = lista.matches;
}

/** The device asks for less motion: nothing may flash or shake. */
export function movReduzidoArv(): boolean {
  if (!preferencia && typeof matchMedia === "function") ouve(matchMedia("(prefers-reduced-motion: reduce)"));
  return reduzido;
}
