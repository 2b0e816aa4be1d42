import { redeErro } from "../../online";
import { CLI } from "./drivers";
import { sair } from "./leave";
import { aplica } from "./snapshot";
import type { EstadoSala } from "./state";
import { agora, avisa, depois, ehAtual, redesenha } from "./world";

/** ms between a pulse and one that was asked for meanwhile. */
const DE_NOVO = 60;

const MOTIVOS = {
  expulso: "O dono tirou você da sala.",
  fechada: "A sala fechou.",
  saiu: "Você saiu da sala.",
} as const;

/** The server no longer counts a player who was silent for long. Once in a row he comes back without a word. */
async function reentra(st: EstadoSala): Promise<boolean> {
  if (st.reentrou) return false;
  st.reentrou = true;
  const { mundo, sala } = st;
  const r = await mundo.chama("entrar_sala_grupo", {
    p_codigo: sala.codigo,
    p_apelido: mundo.eu().apelido,
    p_carro: mundo.corridas.meuCarro(),
    p_et: mundo.et(sala.local),
    p_cli: CLI,
  });
  if (!ehAtual(st)) return true;
  if (!r.data) {
    // Just awake, a phone may not have its network yet.
    const semRede = redeErro(r.falha);
    if (semRede) st.reentrou = false;
    return semRede;
  }
  aplica(st, r.data);
  redesenha(st);
  return true;
}

async function pulsa(st: EstadoSala): Promise<void> {
  const r = await st.mundo.chama("sala_pulso", { p_sala: st.sala.id });
  if (!ehAtual(st) || !r.data) return;
  if (!("fora" in r.data)) {
    st.reentrou = false;
    aplica(st, r.data);
    redesenha(st);
    return;
  }
  const { motivo } = r.data;
  if (motivo === "saiu" && (await reentra(st))) return;
  avisa(st, MOTIVOS[motivo]);
  await sair(st, { semServidor: true });
}

/** Asks the server for the room as it is now, and tells it that the player is still there. */
export async function pulso(st: EstadoSala): Promise<void> {
  if (st.pulsando) {
    st.pulsoDeNovo = true;
    return;
  }
  st.pulsando = true;
  st.pulsoEm = agora(st);
  try {
    await pulsa(st);
  } finally {
    st.pulsando = false;
  }
  if (!st.pulsoDeNovo) return;
  st.pulsoDeNovo = false;
  depois(st, DE_NOVO, () => void pulso(st));
}

/** A pulse soon; a later call replaces an earlier one. */
export function pulsoLogo(st: EstadoSala, ms = 300): void {
  const vez = ++st.vezPulso;
  depois(st, ms, () => {
    if (vez === st.vezPulso) void pulso(st);
  });
}
