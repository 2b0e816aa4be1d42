import type { PassadaEnviada } from "../../contract";
import { fmt3, RQ_CONFIG } from "../../core";
import { toast } from "../../shell";
import { msgErro } from "../account/blocked-page";
import { ESTADO } from "../account/cloud-state";
import { conectar } from "../account/connection";
import { cedoDemais, redeErro } from "../account/error-texts";
import { guardaPendente, lePendentes, tiraPendente } from "./pending-runs";

/** Called when the ranking has a new run. */
export const aoPublicar: (() => void)[] = [];

/** "rede": nobody has answered for it yet. */
type Envio = { foi: true } | { foi: false; rede: true } | { foi: false; rede: false; erro: string };

async function envia(linha: PassadaEnviada, uid: string): Promise<Envio> {
  const cliente = await conectar();
  if (!cliente || ESTADO.usuario?.id !== uid) return { foi: false, rede: true };
  try {
    await cliente.chama("passada_publica", { p_passada: linha });
    for (const fn of aoPublicar) fn();
    return { foi: true };
  } catch (e) {
    return redeErro(e) || cedoDemais(e) ? { foi: false, rede: true } : { foi: false, rede: false, erro: msgErro(e) };
  }
}

/** Sends a run to the ranking, or keeps it for later. */
export async function publicar(linha: PassadaEnviada, uid: string): Promise<boolean> {
  if (RQ_CONFIG.beta) return false;
  const r = await envia(linha, uid);
  if (r.foi) {
    const classe = linha.categoria ? ` (${linha.categoria})` : "";
    toast(`Recorde no ranking online${classe}: ${fmt3(linha.et)} s`, "ok");
  } else if (r.rede) guardaPendente(linha, uid);
  else toast(`Ranking online: ${r.erro}`, "pe");
  return r.foi;
}

const CADA_MS = 30_000;
let tentouEm = Number.NEGATIVE_INFINITY;
let enviando = false;

/** Sends what waits, one after the other. Each leaves the queue once it was answered: a page that closes loses none. */
export async function reenviarPendentes(agora: number): Promise<void> {
  const uid = ESTADO.usuario?.id;
  if (enviando || !uid || RQ_CONFIG.beta || agora - tentouEm < CADA_MS) return;
  tentouEm = agora;
  enviando = true;
  try {
    for (const p of lePendentes()) {
      if (p.uid !== uid) continue;
      const r = await envia(p.linha, uid);
      if (!r.foi && r.rede) return;
      tiraPendente(p);
    }
  } finally {
    enviando = false;
  }
}
