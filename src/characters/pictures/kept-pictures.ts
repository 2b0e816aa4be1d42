import { ehRegistro, ehTexto, hashTxt } from "../../core";
import { CHAVE_DA_ARTE } from "../../platform";

/** The sources that the people of this build are drawn by; absent where the game runs from its sources. */
declare const __RQ_PESSOAS__: string | undefined;

/** The cast is drawn in one burst: it is written once. */
const ESPERA_MS = 1200;

interface Guardada {
  /** What the picture shows, and the picture. */
  k: string;
  u: string;
}

/** One picture for each place, and by what they were drawn. */
interface Disco {
  a: string;
  i: Record<string, Guardada>;
}

let lido: Disco | null = null;
let escrita = 0;

const ehGuardada = (v: unknown): v is Guardada =>
  ehRegistro(v) && ehTexto(v["k"]) && ehTexto(v["u"]) && v["u"].startsWith("data:image/png;");

function leDisco(a: string): Disco {
  try {
    const v: unknown = JSON.parse(localStorage.getItem(CHAVE_DA_ARTE) ?? "null");
    if (ehRegistro(v) && v["a"] === a && ehRegistro(v["i"]))
      return {
        a,
        i: Object.fromEntries(Object.entries(v["i"]).filter((par): par is [string, Guardada] => ehGuardada(par[1]))),
      };
  } catch {
    // Unreadable or out of reach: everybody is drawn again.
  }
  return { a, i: {} };
}

/** The pictures that the device keeps from one start to the next. */
function disco(): Disco | null {
  if (typeof __RQ_PESSOAS__ !== "string") return null;
  lido ??= leDisco(String(hashTxt(__RQ_PESSOAS__)));
  return lido;
}

/** The kept picture of a place, when it still shows what is asked for. */
export function guardadaEm(lugar: string, chave: string): string | null {
  const i = disco()?.i;
  return i && Object.hasOwn(i, lugar) && i[lugar].k === chave ? i[lugar].u : null;
}

export function guardaDisco(lugar: string, chave: string, imagem: string): void {
  const d = disco();
  if (!d) return;
  d.i[lugar] = { k: chave, u: imagem };
  clearTimeout(escrita);
  escrita = window.setTimeout(() => {
    try {
      localStorage.setItem(CHAVE_DA_ARTE, JSON.stringify(d));
    } catch {
      // A full device draws its people at every start.
    }
  }, ESPERA_MS);
}
