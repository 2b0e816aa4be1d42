import { Plataforma } from "../platform";
import { marcaSelado, sela } from "./seal";
import { ehSave } from "../../core/loaded-game";

const PREFIXO_NORMAL = "rq2_";
const PREFIXO_BETA = "rq2_beta_";
const MARCA_DA_COPIA = "rq2_beta_copiado";
/** Pictures of people, kept to save their drawing: they make room for a game. */
export const CHAVE_DA_ARTE = "rq_personagens_arte";

/** Keys that belong to the normal game alone: sign-in, language and the marks of its cloud copy. */
const FORA_DA_COPIA = ["sb_sessao", "idioma", "nuvem_sinc", "nuvem_local_em"].map((k) => PREFIXO_NORMAL + k);

/** Ahead of every key; the closed beta keeps its games apart. */
export let PREFIXO_LOCAL = PREFIXO_NORMAL;

function grava(chave: string, texto: string): void {
  try {
    localStorage.setItem(chave, texto);
  } catch (e) {
    if (localStorage.getItem(CHAVE_DA_ARTE) === null) throw e;
    localStorage.removeItem(CHAVE_DA_ARTE);
    localStorage.setItem(chave, texto);
  }
}

/**
 * The device's storage. No operation throws: reads fall back to the caller's default, and a write tells whether it
 * happened. Save records are sealed on the way out, on the caller's own object.
 */
export const store = {
  get<T>(chave: string, padrao: T): T {
    try {
      const texto = localStorage.getItem(PREFIXO_LOCAL + chave);
      return texto ? (JSON.parse(texto) as T) : padrao;
    } catch {
      return padrao;
    }
  },

  /** Something is stored under the key, readable or not. */
  tem(chave: string): boolean {
    try {
      return !!localStorage.getItem(PREFIXO_LOCAL + chave);
    } catch {
      return false;
    }
  },

  set(chave: string, valor: unknown): boolean {
    try {
      const save = ehSave(valor) ? valor : null;
      if (save) sela(save);
      const texto = JSON.stringify(valor);
      grava(PREFIXO_LOCAL + chave, texto);
      // Only a game that was really written counts as sealed here: a second try must not find it suspicious.
      if (save) marcaSelado(save.criado);
      Plataforma.espelha(PREFIXO_LOCAL + chave, texto);
      return true;
    } catch {
      return false;
    }
  },

  del(chave: string): void {
    try {
      localStorage.removeItem(PREFIXO_LOCAL + chave);
    } catch {
      // Nothing is stored where storage is switched off.
    }
    Plataforma.espelha(PREFIXO_LOCAL + chave, null);
  },
};

let pedido = false;

/** Asks the browser not to clear the games away when the device runs out of room. Firefox would ask the player. */
export function seguraJogos(): void {
  const { storage, userAgent } = globalThis.navigator ?? {};
  if (pedido || !storage?.persist || /Firefox/.test(userAgent)) return;
  pedido = true;
  storage.persist().catch(() => {});
}

/** First start of a beta build: the normal games are copied, never moved. Returns the number of keys copied. */
export function copiaLocalBeta(): number {
  if (PREFIXO_LOCAL === PREFIXO_NORMAL) return 0;
  try {
    if (localStorage.getItem(MARCA_DA_COPIA) !== null) return 0;
    const chaves = Array.from({ length: localStorage.length }, (_, i) => localStorage.key(i) ?? "").filter(
      (k) => k.startsWith(PREFIXO_NORMAL) && !k.startsWith(PREFIXO_BETA) && !FORA_DA_COPIA.includes(k),
    );
    let copiadas = 0;
    for (const chave of chaves) {
      const destino = PREFIXO_BETA + chave.slice(PREFIXO_NORMAL.length);
      if (localStorage.getItem(destino) !== null) continue;
      localStorage.setItem(destino, localStorage.getItem(chave) ?? "");
      copiadas++;
    }
    localStorage.setItem(MARCA_DA_COPIA, JSON.stringify({ quando: Date.now(), chaves: copiadas }));
    return copiadas;
  } catch {
    return 0;
  }
}

export function instalaStore(beta: boolean): void {
  PREFIXO_LOCAL = beta ? PREFIXO_BETA : PREFIXO_NORMAL;
  copiaLocalBeta();
}
