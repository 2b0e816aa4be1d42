import { balao, barraFrases, FRASE_MS, FRASES, fraseValida, travaFrases } from "../../online";
import { el } from "../../platform";
import { manda } from "../live/send";
import type { EstadoRacha } from "../live/state";
import { ehAtual } from "../live/world";

const LISTA = 20;
/** The other's phrases may come a little closer together than they were sent, ms. */
const DELE_MS = 1500;

const anota = (st: EstadoRacha, eu: boolean, i: number): void => {
  st.frases = [...st.frases, { eu, i }].slice(-LISTA);
};

/** Says a phrase to the opponent; true when it went out. */
export function frase(st: EstadoRacha | null, i: number): boolean {
  const agora = performance.now();
  const pode = st && !st.grupo && st.op?.oi && !st.saiu && fraseValida(i);
  if (!pode || (st.fraseEm && agora - st.fraseEm < FRASE_MS)) return false;
  st.fraseEm = agora;
  manda(st, { k: "frase", i });
  anota(st, true, i);
  balao("Você", FRASES[i], "eu");
  travaFrases();
  return true;
}

export function recebeFrase(st: EstadoRacha, de: string, i: unknown): void {
  const agora = performance.now();
  const { op } = st;
  if (!ehAtual(st) || op?.id !== de || !op.oi || !fraseValida(i)) return;
  if (st.fraseEle && agora - st.fraseEle < DELE_MS) return;
  st.fraseEle = agora;
  anota(st, false, i);
  if (!st.mudo) balao(op.apelido, FRASES[i], "ele");
}

/** The phrases of a one-on-one room, with the button that silences the other side. */
export function frasesDaSala(st: EstadoRacha): HTMLElement {
  const cala = el(
    "button",
    {
      class: "btn",
      type: "button",
      title: "Para de mostrar as frases do outro piloto nesta sala",
      "aria-pressed": String(st.mudo),
      onclick: () => {
        st.mudo = !st.mudo;
        cala.textContent = rotulo();
        cala.setAttribute("aria-pressed", String(st.mudo));
      },
    },
    "",
  );
  const rotulo = (): string => (st.mudo ? "Mostrar as frases do outro" : "Silenciar o outro");
  cala.textContent = rotulo();
  return barraFrases((i) => frase(st, i), cala);
}
