import { ESPERA_FIM, semEm } from "./finish";
import { manda } from "./send";
import type { EstadoRacha } from "./state";
import { ehAtual } from "./world";

/** Copies of the farewell, ms; more of them while the other may still wait for the result that it carries. */
const COPIAS = [150, 400];
const COPIAS_COM_FIM = [400, 1000, 2000, 3000, 4000, 5000];

/** The farewell carries a finished run: nobody wins because its result got lost. */
export const dizAdeus = (st: EstadoRacha): void =>
  manda(st, { k: "sair", ...(st.fimEu && { fim: { r: st.rodada, ...semEm(st.fimEu) } }) });

/** Says goodbye; resolves when enough was done for it to be heard. */
export function despede(st: EstadoRacha): Promise<void> {
  const { mundo, fimEu } = st;
  dizAdeus(st);
  const copias = fimEu && mundo.agora() - fimEu.em < ESPERA_FIM ? COPIAS_COM_FIM : COPIAS;
  for (const t of copias) mundo.depois(t, () => dizAdeus(st));
  return new Promise((pronto) => mundo.depois(copias.at(-1)!, pronto));
}

/** The place on the track that the queue gave goes back, once. */
export function devolveVaga(st: EstadoRacha): void {
  if (!st.daFila || st.voltouFila || !st.grupo?.voltaDaFila) return;
  st.voltouFila = true;
  st.grupo.voltaDaFila(st.rodada);
}

/** Leaves the race. `semAviso`: the others go on without this player, and know it. */
export function sai(st: EstadoRacha, semAviso = false): void {
  const { mundo, grupo } = st;
  if (!ehAtual(st)) return;
  mundo.st = null;
  mundo.pista.fecha(st);
  if (!grupo) {
    mundo.saiDaSala(st);
    return;
  }
  if (!semAviso) void despede(st);
  devolveVaga(st);
  grupo.depoisDaCorrida(st);
}

export const NOUTRO_APARELHO = "Você entrou numa sala em outro aparelho.";

/** Leaves, and shows the list of rooms or the group room. */
export function voltaParaSala(st: EstadoRacha, texto = "", tipo?: "ok" | "pe", semAviso = false): void {
  if (!ehAtual(st)) return;
  if (texto) st.mundo.avisa(texto, tipo);
  sai(st, semAviso);
  st.mundo.abreSala();
}
