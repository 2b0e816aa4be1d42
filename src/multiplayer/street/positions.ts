import type { Amostra } from "../../contract";
import type { Race } from "../../core";
import { amostraDe } from "../replay/sample";
import { agora } from "./clock";
import { enviar } from "./send";
import type { EstadoRua } from "./state";

/** Messages a second with somebody near and with nobody, by what the own car does. */
const TAXAS = {
  comUm: [5, 1],
  comMais: [4, 1],
  mudou: [3, 0.5],
  parado: [0.2, 0.2],
} as const;
/** m. */
const PERTO = 150;
const CREDITO_MAX = 2;

const mexendo = (a: Amostra): boolean => Math.abs(a.v) > 0.05;

const mudou = (antes: Amostra | null, a: Amostra): boolean =>
  !antes ||
  Math.abs(a.x - antes.x) > 0.03 ||
  Math.abs(a.rpm - antes.rpm) > 250 ||
  (a.f ?? 0) !== (antes.f ?? 0) ||
  Math.abs((a.fu ?? 0) - (antes.fu ?? 0)) > 0.12;

/** How often the others want to hear of this car, messages a second. */
export function taxaDe(outros: readonly { x: number | null }[], antes: Amostra | null, a: Amostra): number {
  const perto = outros.some(({ x }) => x !== null && Math.abs(x - a.x) < PERTO);
  const como = mexendo(a) ? (outros.length > 1 ? "comMais" : "comUm") : mudou(antes, a) ? "mudou" : "parado";
  return TAXAS[como][perto ? 0 : 1];
}

/** Tells where the own car is, as often as it is worth it; `dt` ms since the last step. */
export function enviaPos(st: EstadoRua, R: Race, dt: number): void {
  if (!st.pilotos.size) {
    st.credito = 1;
    return;
  }
  const a = amostraDe(R);
  const hz = taxaDe([...st.pilotos.values()], st.ultPos, a);
  st.credito = Math.min(CREDITO_MAX, st.credito + (dt * hz) / 1000);
  if (st.credito < 1) return;
  st.credito = Math.min(1, st.credito - 1);
  st.ultPos = a;
  st.nPos++;
  enviar(st, { k: "pos", ms: Math.round(agora()), ...a });
}
