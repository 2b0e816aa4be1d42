/*
 * Runs heats, in which the room's owner calls up to eight free drivers to one start. comecarRodada
 * fetches the run number, announces the heat and starts it for the owner; recebeRodada is the
 * other end, where a driver races, or watches on the TV if he isn't called or can't come. Going to
 * the track takes time on both sides, so each looks at its state again after the wait.
 * depoisDaCorrida tidies up after any race of the room, duels included.
 */
import { rodada } from "../live/group-race";
import type { EstadoRacha } from "../live/state";
import { pistaOcupada } from "../park/track-busy";
import { solta } from "../park/track-channel";
import { tvDaRodadaSemMim } from "../tv/left-out";
import { novaTV } from "../tv/open";
import { esquecePedidos, recusar } from "./challenges";
import { contasDe, livre, pilotosLista } from "./drivers";
import { participantesDe } from "./opponents";
import { trackPresenca } from "./presence";
import { envia } from "./send";
import type { EstadoSala, Recebida } from "./state";
import { chamaPraPista, SEM_PISTA, vaiPraPista } from "./to-track";
import { avisa, ehAtual, impedeAgora, OCUPADO, redesenha } from "./world";

/** Cars on one tree. */
const LARGAM = 8;

/** Who would start now. */
export const livresDaSala = (st: EstadoSala): string[] =>
  pilotosLista(st)
    .filter(livre)
    .map((p) => p.id);

/**
 * An open invitation is no obstacle here; comecarRodada declines it once the heat is certain.
 */
function porQueNao(st: EstadoSala): [texto: string, tipo?: "pe"] | null {
  const { mundo } = st;
  if (mundo.corridas.st || st.desafio || st.aceitando || mundo.ocupado) return [OCUPADO];
  if (pistaOcupada(st)) return ["A pista está ocupada. Espere a corrida acabar."];
  const carro = mundo.impede();
  if (carro) return [carro, "pe"];
  // The list includes the player himself, so one other free driver is enough.
  return livresDaSala(st).length < 2 ? ["A rodada precisa de pelo menos dois pilotos livres na sala."] : null;
}

/** The owner calls everybody who is free to one tree. */
export async function comecarRodada(st: EstadoSala): Promise<void> {
  if (st.dono !== st.eu) return;
  const motivo = porQueNao(st);
  if (motivo) {
    avisa(st, ...motivo);
    return;
  }
  const { mundo } = st;
  // With ten free drivers the first eight of the list race. The choice is made before the wait and
  // isn't renewed after it.
  const part = livresDaSala(st).slice(0, LARGAM);
  mundo.ocupado = "Começando a rodada…";
  const [r, pista] = await chamaPraPista(st);
  // Cleared before the room is checked; otherwise leaving during the wait would keep the player
  // marked as busy.
  mundo.ocupado = "";
  if (!ehAtual(st)) return;
  if (r === null || !pista || mundo.entretido()) {
    solta(st, "corre");
    avisa(st, pista ? "Não deu para começar a rodada." : SEM_PISTA, "pe");
    return;
  }
  // Declined this late so that a heat that fails to start doesn't cost the player his invitation.
  recusar(st);
  const d = `R${r}`;
  envia(st, { k: "rodada", d, r, part });
  rodada(mundo.corridas, st.g, { d, r, papel: "dono", hostId: st.eu, part: participantesDe(st, part) });
  trackPresenca(st, true);
}

/** The owner calls to a heat. */
export async function recebeRodada(st: EstadoSala, { de, d, r, part }: Recebida<"rodada">): Promise<void> {
  // Doubles and malformed ids go before the count, so a list naming one driver twice has one racer
  // and is refused below.
  const ids = contasDe(part, LARGAM);
  if (de !== st.dono || d !== `R${r}` || ids.length < 2) return;
  const outros = { d, tipo: "rodada", r, quem: ids.filter((id) => id !== st.eu) } as const;
  if (!ids.includes(st.eu)) {
    novaTV(st, outros);
    return;
  }
  const { mundo } = st;
  // True when the player can't race. It then also tells the others that he is out and puts the
  // heat on his TV, so callers just return.
  const semMim = (): boolean => {
    const motivo = impedeAgora(st);
    if (!motivo && !mundo.corridas.st) return false;
    envia(st, { k: "rfora", d, r });
    if (motivo) avisa(st, `Rodada da sala sem você: ${motivo}`);
    novaTV(st, outros);
    return true;
  };
  if (semMim()) return;
  esquecePedidos(st);
  const participantes = participantesDe(st, ids);
  avisa(st, "Rodada da sala! Todo mundo para a pista.", "ok");
  if (await vaiPraPista(st)) {
    // Something may have come up on the way to the track, which then has to be let go again.
    if (semMim()) {
      solta(st, "corre");
      return;
    }
    rodada(mundo.corridas, st.g, { d, r, papel: "convidado", hostId: de, part: participantes });
    trackPresenca(st, true);
  } else if (ehAtual(st)) {
    envia(st, { k: "rfora", d, r, c: 1 });
    novaTV(st, outros);
  }
}

/** A race of this room is over for the player, or goes on without him. */
export function depoisDaCorrida(st: EstadoSala, corrida: EstadoRacha): void {
  if (!ehAtual(st)) return;
  solta(st, "corre");
  const { d, modo, fora } = corrida;
  // A heat that goes on without the player moves to his TV. Any other race is noted in st.minhas
  // as one of his own.
  if (modo === "rodada" && fora) tvDaRodadaSemMim(st, corrida);
  else if (d) st.minhas.add(d);
  trackPresenca(st, true);
  redesenha(st);
}
