import { canalDe, type MensagemDeCorrida } from "../../contract";
import { protege } from "../../shell";
import { recebe } from "../group/receive";
import type { EstadoSala } from "../group/state";
import { depois, ehAtual, redesenha } from "../group/world";
import { copia } from "./copies";
import type { UsoDaPista } from "./state";
import { pararAssistir } from "./watching";

/** ms that the track's channel may take to open, and stays open after its last use. */
const ENTRA_MS = 8000;
const SOLTA_MS = 3000;

async function abre(st: EstadoSala): Promise<EstadoSala["pq"]["canal"]> {
  const canal = await st.mundo.canal<"pista">(canalDe.pista(st.sala.id));
  if (!canal) return null;
  const manda = canal.envia.bind(canal);
  canal.envia = (m) => {
    copia(st, m);
    return manda(m);
  };
  canal.aoReceber((m) => {
    if (ehAtual(st)) protege("parque", () => recebe(st, m as MensagemDeCorrida, true));
  });
  const entrou = await new Promise<boolean>((pronto) => {
    st.mundo.corridas.depois(ENTRA_MS, () => pronto(false));
    canal.entra((estado) => pronto(estado === "SUBSCRIBED"));
  });
  if (entrou) return canal;
  void canal.fecha();
  return null;
}

async function entra(st: EstadoSala): Promise<boolean> {
  const { pq } = st;
  const canal = await abre(st);
  pq.entrando = null;
  if (!canal) {
    pq.usos.clear();
    return false;
  }
  if (!ehAtual(st) || !pq.usos.size) {
    void canal.fecha();
    return false;
  }
  pq.canal = canal;
  return true;
}

/** Takes the track's channel for a use; true once it is open. Everybody who asks meanwhile waits for the same opening. */
export async function pista(st: EstadoSala, uso: UsoDaPista): Promise<boolean> {
  if (!st.grande) return false;
  const { pq } = st;
  pq.usos.add(uso);
  pq.ocioso = 0;
  if (uso === "corre") pararAssistir(st);
  if (pq.canal) return true;
  pq.entrando ??= entra(st);
  return pq.entrando;
}

function fecha(st: EstadoSala): void {
  const { canal } = st.pq;
  st.pq.canal = null;
  void canal?.fecha();
}

/** Gives a use back. The channel stays a moment: the next race may be near. */
export function solta(st: EstadoSala, uso: UsoDaPista, jaJa = false): void {
  const { pq } = st;
  pq.usos.delete(uso);
  const { canal } = pq;
  if (pq.usos.size || !canal) return;
  const tira = (): void => {
    if (pq.usos.size || pq.canal !== canal) return;
    fecha(st);
    redesenha(st);
  };
  if (jaJa) tira();
  else depois(st, SOLTA_MS, tira);
}

/** The player leaves the room. */
export function fechaParque(st: EstadoSala): void {
  st.pq.usos.clear();
  st.pq.assistindo = false;
  fecha(st);
}
