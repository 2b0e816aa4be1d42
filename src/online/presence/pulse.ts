import { nivelPiloto } from "../../career";
import type { ArgsDe } from "../../contract";
import { clamp, modeloDe, S } from "../../core";
import { ESTADO } from "../account/cloud-state";
import { chama } from "../account/connection";
import { meuEt, temJogo } from "../window/drivers-times";
import { poePilotosOnline } from "../window/online-count";
import { recebeDesafios } from "./inbox";
import { minhaSit } from "./situation";

/** Between two pulses: in the online features, and while playing elsewhere; ms. */
const PULSO_MS = 45_000;
const PULSO_FORA_MS = 90_000;
/** Nothing is told more often than this, ms. */
const FORCADO_MS = 1_000;
const MUDANCA_MS = 2_000;

/** The last pulse: when, ms, and what it told of the player; `indo`: its answer is still to come. */
const PU = { em: Number.NEGATIVE_INFINITY, chave: "", indo: false };

/** The driver's level as others see it; null without a game. */
export function meuNivel(): number | null {
  if (!temJogo()) return null;
  try {
    return clamp(nivelPiloto().n, 0, 99);
  } catch {
    return null;
  }
}

function meuPulso(): ArgsDe<"online_pulso"> {
  const sit = minhaSit();
  return {
    p_sit: sit,
    p_desafios: (sit === "livre" || sit === "predio") && recebeDesafios(),
    p_carro: temJogo() ? modeloDe(S.cur) : null,
    p_nivel: meuNivel(),
    p_et_pista: meuEt("pista"),
    p_et_rua: meuEt("rua"),
  };
}

/** Tells the server where the player is, when that is due; the answer is how many drivers are online. */
export async function pulso(forcado = false): Promise<void> {
  const conta = ESTADO.usuario?.id;
  if (!conta || !ESTADO.cliente || PU.indo) return;
  const p = meuPulso();
  const fora = p.p_sit === "jogo";
  if (fora && document.hidden) return;
  const agora = performance.now();
  const ha = agora - PU.em;
  const chave = `${p.p_sit}|${p.p_desafios}`;
  const devido = chave !== PU.chave ? ha > MUDANCA_MS : ha > (fora ? PULSO_FORA_MS : PULSO_MS);
  if (!devido && !(forcado && ha > FORCADO_MS)) return;
  Object.assign(PU, { em: agora, chave, indo: true });
  const r = await chama("online_pulso", p);
  PU.indo = false;
  if (r.data !== undefined && ESTADO.usuario?.id === conta) poePilotosOnline(Math.max(1, r.data));
}

/** The next pulse goes out at once. */
export function esquecePulso(): void {
  Object.assign(PU, { em: Number.NEGATIVE_INFINITY, chave: "" });
}

/** The server no longer counts the player as online. */
export async function sairOnline(): Promise<void> {
  esquecePulso();
  if (ESTADO.usuario && ESTADO.cliente) await chama("online_sair", {});
}
