import type { MensagemDeCorrida } from "../../contract";
import { envia } from "../group/send";
import type { EstadoSala } from "../group/state";
import { ehAtual } from "../group/world";

/** What the room gets to know of a race on its track. */
const COPIA: readonly MensagemDeCorrida["k"][] = ["pista", "largada", "fim", "sair", "rfora"];
const LEMBRA = 60;

/** The room already knows of the first run, and of two who start together. */
function interessa({ pq }: EstadoSala, m: MensagemDeCorrida): boolean {
  if (m.k === "largada") return !!m.quem;
  if (m.k !== "pista") return COPIA.includes(m.k);
  const primeira = pq.rDe.get(m.d!);
  if (primeira === undefined) pq.rDe.set(m.d!, m.r);
  return primeira !== undefined && primeira !== m.r;
}

/** Passes an own message on to everybody who isn't at the track, once. */
export function copia(st: EstadoSala, m: MensagemDeCorrida): void {
  const { pq } = st;
  if (!ehAtual(st) || m.de !== st.eu || !m.d || !interessa(st, m)) return;
  const chave = `${m.k}:${m.d}:${"r" in m ? m.r : ""}`;
  if (pq.copiados.includes(chave)) return;
  pq.copiados = [...pq.copiados, chave].slice(-LEMBRA);
  void envia(st, { ...m, c: 1 }).then((foi) => {
    // Racers repeat what matters: the next copy may get through.
    if (foi === "erro") pq.copiados = pq.copiados.filter((c) => c !== chave);
  });
}
