import { type Banco, type Json, SERVIDOR } from "../banco/banco.ts";
import { leJson } from "../door.ts";
import { type Log, motivoDe } from "../log.ts";

/** More than an honest game can hold. */
const DINHEIRO_MAX = 1e10;
const DIAMANTES_MAX = 1e7;

/** Far more than a game holds, and still read in a moment. */
const JOGO = { fundo: 100, quantos: 100_000 };

interface Enviado {
  slot: string;
  dados: string;
  versao: string;
  dispositivo: string;
}

const quantia = (v: unknown): number => (typeof v === "number" ? v : 0);

/** Why the game is no honest one, or null. A text that is no game tells nothing. */
function suspeita({ slot, dados, versao, dispositivo }: Enviado): Record<string, Json> | null {
  const s = leJson(dados, JOGO) as Record<string, unknown> | null | undefined;
  if (!s || typeof s !== "object" || !s.piloto) return null;
  const [dinheiro, diamantes] = [quantia(s.money), quantia(s.diamantes)];
  let motivo: string;
  if (s.editado) motivo = "editado";
  else if (dinheiro > DINHEIRO_MAX) motivo = "dinheiro";
  else if (diamantes > DIAMANTES_MAX) motivo = "diamantes";
  else return null;
  return { p_motivo: motivo, p_detalhe: { dinheiro, diamantes, versao, dispositivo, slot } };
}

/** Tells moderation of edited games. The beta's don't count for rankings. The upload itself is never refused. */
export async function olhaSaves(banco: Banco, log: Log, conta: string, saves: Enviado[]): Promise<void> {
  for (const save of saves) {
    if (save.slot.startsWith("beta_")) continue;
    try {
      const achado = suspeita(save);
      if (achado) await banco.chama(SERVIDOR, "save_suspeito", { p_conta: conta, ...achado });
    } catch (e) {
      log("falhou", { rota: "save_suspeito", ...motivoDe(e) });
    }
  }
}
