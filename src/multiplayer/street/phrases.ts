import { balao, FRASE_MS, FRASES, fraseValida, travaFrases } from "../../online";
import { agora } from "./clock";
import { enviar } from "./send";
import { type Motorista, NA_RUA } from "./state";

const DELES_MS = 0.75 * FRASE_MS;
/** ms that a tag shows who spoke. */
const FALOU_MS = 4000;

/** Says a phrase to the street; true when it went out. */
export function frase(i: number): boolean {
  const { st } = NA_RUA;
  if (!st?.entrou || !fraseValida(i) || agora() - st.fraseEm < FRASE_MS) return false;
  st.fraseEm = agora();
  enviar(st, { k: "frase", i });
  balao("Você", FRASES[i], "eu");
  travaFrases();
  return true;
}

export function recebeFrase(p: Motorista, i: unknown): void {
  if (!fraseValida(i) || agora() - p.fraseEm < DELES_MS) return;
  p.fraseEm = agora();
  if (NA_RUA.mudo) return;
  p.falou = agora() + FALOU_MS;
  balao(`${p.apelido} #${p.numero}`, FRASES[i], "ele");
}
