import { modo, janela } from "../shell";
import { ganchos } from "../core";
import { Plataforma } from "../platform";
import { ESTADO, ouvir } from "./account/cloud-state";
import { faltaServidor, voltouRede } from "./account/connection";
import { atualizaN, poePilotosOnline } from "./window/online-count";
import { Insistencia } from "./window/retry";
import { aba, aberta, redesenha } from "./window/window";
import type { AbaOnline } from "./window/tabs";

/** What a step of the tick may want to know. */
export interface Momento {
  /** ms */
  agora: number;
  /** Somebody is signed in, and the server's client is there. */
  entrou: boolean;
  /** The Online window or the club stands open. */
  ab: boolean;
  /** The last moment at which one of them did, ms. */
  vistoEm: number;
  /** In a one-on-one or group room. */
  sala: boolean;
  /** The tab shown; null while the window is closed. */
  aba: AbaOnline | null;
}

/** The background work, in the order in which a second does it. */
const PASSOS = ["canais", "pulso", "pilotos", "salas", "pendentes", "premios", "equipe", "chat", "clube"] as const;

/** Each corridor puts its own step in. It starts what is due, waits for nothing, and keeps its own times. */
export const passosDoTique: Partial<Record<(typeof PASSOS)[number], (m: Momento) => void>> = {};

/** What each corridor forgets when another account, or nobody, is signed in. */
export const aoTrocarConta: (() => void)[] = [];

const TIQUE_MS = 1_000;

let _vistoEm = 0;
const procura = new Insistencia();

/** Looks for a server that is out of reach although the device has its network. */
function procuraServidor(agora: number): void {
  if (!faltaServidor()) procura.zera();
  else if (!procura.falhou) procura.anota(false);
  else if (procura.pode(agora) && Plataforma.online()) {
    procura.anota(false);
    void voltouRede();
  }
}

function tique(): void {
  try {
    const agora = performance.now();
    const janelaAberta = aberta();
    const ab = janelaAberta || (modo === "hub" && janela === "clube");
    if (ab) _vistoEm = agora;
    const m: Momento = {
      agora,
      ab,
      vistoEm: _vistoEm,
      entrou: !!ESTADO.usuario && !!ESTADO.cliente,
      sala: !!ganchos.RachaOnline?.st || !!ganchos.SalaOnline?.st,
      aba: janelaAberta ? aba : null,
    };
    procuraServidor(agora);
    for (const passo of PASSOS) passosDoTique[passo]?.(m);
  } catch (e) {
    console.warn("[online]", e);
  }
}

let conta: string | null = null;

function mudouConta(): void {
  const id = ESTADO.usuario?.id ?? null;
  if (id !== conta) {
    conta = id;
    poePilotosOnline(null);
    for (const fn of aoTrocarConta) fn();
  }
  atualizaN();
  redesenha();
}

export function instalaTique(): void {
  ouvir(mudouConta);
  setInterval(tique, TIQUE_MS);
}
