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

let em = Number.NEGATIVE_INFINITY;
let chave = "";
let indo = false;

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
  if (!conta || !ESTADO.cliente || indo) return;
  const p = meuPulso();
  const fora = p.p_sit === "jogo";
  if (fora && document.hidden) return;
  const agora = performance.now();
  const ha = agora - em;
  const nova = `${p.p_sit}|${p.p_desafios}`;
  const devido = nova !== chave ? ha > MUDANCA_MS : ha > (fora ? PULSO_FORA_MS : PULSO_MS);
  if (!devido && !(forcado && ha > FORCADO_MS)) return;
  [em, chave, indo] = [agora, nova, true];
  const r = await chama("online_pulso", p);
  indo = false;
  if (r.data !== undefined && ESTADO.usuario?.id === conta) poePilotosOnline(Math.max(1, r.data));
}

/** The next pulse goes out at once. */
export function esquecePulso(): void {
  em = Number.NEGATIVE_INFINITY;
  chave = "";
}

/** The server no longer counts the player as online. */
export async function sairOnline(): Promise<void> {
  esquecePulso();
  if (ESTADO.usuario && ESTADO.cliente) await chama("online_sair", {});
}
