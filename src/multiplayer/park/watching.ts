/*
 * Moves the player between the park and the track's side. A seat needs two things, the server's
 * consent and the open track channel, and assistir asks for them in that order; pararAssistir
 * gives both back. While he watches, cuidaDoLugar renews the seat and ends it when the track has
 * stayed without a race for too long. The flag pq.assistindo is what the steps go by, and late
 * answers check it again.
 */
import { codigoDoErro } from "../../online";
import { aplica } from "../group/snapshot";
import type { EstadoSala } from "../group/state";
import { SEM_PISTA } from "../group/to-track";
import { agora, avisa, correndo, ehAtual, redesenha } from "../group/world";
import { tvAoVivo } from "../tv/alive";
import { pista, solta } from "./track-channel";

/** ms between two renewals of a seat, and without a race after which it is given up. */
const RENOVA_MS = 30_000;
const SEM_CORRIDA_MS = 45_000;

const pede = (st: EstadoSala, liga: boolean) => st.mundo.chama("sala_assistir", { p_sala: st.sala.id, p_liga: liga });

/** From the park to the track's side: the cars can be seen driving. */
export async function assistir(st: EstadoSala): Promise<void> {
  const { pq } = st;
  if (!st.grande || pq.assistindo || pq.pedindo || correndo(st)) return;
  pq.pedindo = true;
  redesenha(st);
  const r = await pede(st, true);
  if (!ehAtual(st)) return;
  const aberta = r.data !== undefined && (await pista(st, "assiste"));
  pq.pedindo = false;
  if (!ehAtual(st)) return;
  if (r.data === undefined) avisa(st, r.erro);
  else if (!aberta) {
    // The server has already granted the seat, but without the channel there is nothing to watch,
    // so it is handed back.
    void pede(st, false);
    avisa(st, SEM_PISTA, "pe");
  } else {
    pq.assistindo = true;
    pq.renovaEm = agora(st);
    pq.semCorridaDesde = null;
    aplica(st, r.data);
  }
  redesenha(st);
}

/** Back to the park. */
export function pararAssistir(st: EstadoSala): void {
  const { pq } = st;
  if (!pq.assistindo) return;
  pq.assistindo = false;
  pq.semCorridaDesde = null;
  // The true skips the usual delay before closing. When the player switches to racing, pista has
  // already added "corre" to the uses, so the channel stays open for him.
  solta(st, "assiste", true);
  void pede(st, false);
  // The own entry is corrected at once, without waiting for the server's answer.
  for (const m of st.membros) if (m.id === st.eu) m.assiste = false;
  redesenha(st);
}

/** How many watch the track. */
export const assistem = (st: EstadoSala): number =>
  st.membros.filter((m) => m.id !== st.eu && m.assiste).length + (st.pq.assistindo ? 1 : 0);

export const temCorrida = (st: EstadoSala): boolean => st.pista !== null || tvAoVivo(st);

async function renova(st: EstadoSala): Promise<void> {
  const { pq } = st;
  // Set before the request, so that the following steps don't send another while this one is on
  // its way.
  pq.renovaEm = agora(st);
  const r = await pede(st, true);
  // Only code P0001 costs the seat. After another failure he goes on watching, and the next try
  // follows once RENOVA_MS has passed.
  const perdeu = r.erro !== undefined && codigoDoErro(r.falha) === "P0001";
  if (!perdeu || !ehAtual(st) || !pq.assistindo) return;
  avisa(st, "Você voltou para o parque.");
  pararAssistir(st);
}

/** Once a second for who watches. */
export function cuidaDoLugar(st: EstadoSala): void {
  const { pq } = st;
  if (!pq.assistindo) return;
  if (agora(st) - pq.renovaEm > RENOVA_MS) void renova(st);
  if (temCorrida(st)) {
    pq.semCorridaDesde = null;
    return;
  }
  // Keeps the start of the quiet spell: begun at 10,000 ms, it still leaves him the seat at 55,000
  // and ends it at the first step after that.
  pq.semCorridaDesde ??= agora(st);
  if (agora(st) - pq.semCorridaDesde <= SEM_CORRIDA_MS) return;
  avisa(st, "Sem corrida na pista: você voltou para o parque.");
  pararAssistir(st);
}
