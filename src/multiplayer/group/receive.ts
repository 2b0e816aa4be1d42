import type { MensagemDeCorrida, MensagemDeSala } from "../../contract";
import { ehConta } from "../../online";
import { recebeGrupo } from "../live/group-race";
import { NOUTRO_APARELHO } from "../live/leave";
import { leCarros } from "../park/cars";
import { filaDoCanal } from "../park/queue-message";
import { recebeNaTV } from "../tv/feed";
import { recebeCancela, recebeDesafio, recebeDuelo, recebeResposta } from "./challenges";
import { recebeRodada } from "./heats";
import { sair } from "./leave";
import { recebeFrase } from "./phrases";
import { pulso, pulsoLogo } from "./pulse";
import type { EstadoSala, Recebida } from "./state";
import { avisa, redesenha } from "./world";

/** ms until a changed queue is asked for. */
const FILA_MS = 120;

function recebeExpulsa(st: EstadoSala, { de, quem }: Recebida<"expulsa">): void {
  if (de !== st.dono || !ehConta(quem)) return;
  if (quem === st.eu) {
    void pulso(st);
    return;
  }
  tiraDaqui(st, quem);
  pulsoLogo(st);
  redesenha(st);
}

/** Nothing that this driver says or does reaches the room any more. */
export function tiraDaqui(st: EstadoSala, quem: string): void {
  st.expulsos.add(quem);
  st.pres.delete(quem);
}

const TRATAMENTO: { [K in MensagemDeSala["k"]]?: (st: EstadoSala, m: Recebida<K>) => unknown } = {
  frase: recebeFrase,
  desafio: recebeDesafio,
  resposta: recebeResposta,
  cancela: recebeCancela,
  duelo: recebeDuelo,
  rodada: recebeRodada,
  dono: (st) => pulsoLogo(st),
  tchau: (st) => pulsoLogo(st),
  noutra: (st) => pulsoLogo(st),
  fila: (st, m) => filaDoCanal(st, m) || pulsoLogo(st, FILA_MS),
  carro: (st) => leCarros(st),
  expulsa: recebeExpulsa,
};

function recebeDaCorrida(st: EstadoSala, m: MensagemDeCorrida, daPista: boolean): void {
  // In a big room races have a channel of their own: what is said of them here is for the TV of who doesn't hear it.
  const daSala = st.grande && !daPista && m.k !== "rfora";
  if (daSala && (m.c !== 1 || st.pq.canal !== null)) return;
  if (daSala || !recebeGrupo(st.mundo.corridas, m)) recebeNaTV(st, m);
}

const ehDeCorrida = (m: MensagemDeSala): m is MensagemDeCorrida =>
  m.k !== "rodada" && "d" in m && typeof m.d === "string";

/** A message of another driver; `daPista`: it came on the track's channel, where only races speak. */
export function recebe(st: EstadoSala, m: MensagemDeSala, daPista = false): void {
  if (m?.k === "noutra" && m.de === st.eu) {
    avisa(st, NOUTRO_APARELHO);
    void sair(st, { semServidor: true });
    return;
  }
  if (!ehConta(m?.de) || m.de === st.eu || st.expulsos.has(m.de)) return;
  if (ehDeCorrida(m)) recebeDaCorrida(st, m, daPista);
  else if (!daPista) (TRATAMENTO[m.k] as ((st: EstadoSala, m: MensagemDeSala) => unknown) | undefined)?.(st, m);
}
