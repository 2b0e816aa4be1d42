import { prazo } from "./deadline";
import type { PonteCelular } from "./phone-bridge";

type Preferencias = NonNullable<PonteCelular["preferencias"]>;
type Armazem = Pick<Storage, "getItem" | "setItem" | "key" | "length">;

const NOSSA = /^rq2_/;
const VAGA = /^rq2_(?:beta_)?save(?:_[23])?$/;
/** Ending of the key where a saved game waits whose slot was taken before the phone gave it back. */
export const RECUPERADO = "_recuperado";

const PRAZO_LISTA = 2500;
const PRAZO_CHAVE = 1500;
const PRAZO_TOTAL = 5000;

/** A host may fail by throwing as well as by a refused promise. */
const pede = <T>(chama: () => Promise<T>): Promise<T> => Promise.resolve().then(chama);

const chavesDe = (local: Armazem): Set<string> =>
  new Set(Array.from({ length: local.length }, (_, i) => local.key(i) ?? ""));

export interface CopiaNoCelular {
  /** Fills what the page's storage lacks; ends after 5 s at the latest, late answers are still taken. */
  restaura(): Promise<void>;
  espelha(k: string, v: string | null): void;
}

/**
 * The phone's copy of the local store. A cleared web view is refilled from it at the start. The phone may answer long
 * after the title opened with empty slots, so until a missing key was read its copy, perhaps the only one, isn't
 * written over.
 */
export function copiaNoCelular(preferencias: () => Preferencias | undefined, local: () => Armazem): CopiaNoCelular {
  /** Keys that the page had at the start: their copies may be renewed at any time. */
  let tinha: Set<string> | null = null;
  let noPrazo = true;
  const porLer = new Set<string>();
  const retidas = new Map<string, string | null>();

  const grava = (k: string, v: string | null): void => {
    const prefs = preferencias();
    if (prefs) pede(() => (v === null ? prefs.apaga(k) : prefs.grava(k, v))).catch(() => {});
  };

  const solta = (k: string): void => {
    porLer.delete(k);
    const v = retidas.get(k);
    if (v === undefined) return;
    retidas.delete(k);
    grava(k, v);
  };

  const chegou = (k: string, texto: string | null | undefined): void => {
    try {
      if (typeof texto !== "string") return;
      const livre = local().getItem(k) === null && !retidas.has(k);
      // A late game may find its slot free while a new game is just being made for it.
      if (VAGA.test(k) && !(livre && noPrazo)) grava(k + RECUPERADO, texto);
      if (livre) local().setItem(k, texto);
    } finally {
      solta(k);
    }
  };

  const listou = (chaves: string[]): string[] => {
    const faltam = chaves.filter((k) => NOSSA.test(k) && !tinha?.has(k));
    for (const k of faltam) porLer.add(k);
    tinha = null;
    for (const k of [...retidas.keys()]) if (!porLer.has(k)) solta(k);
    // Saved games first: the time may not reach for all.
    return faltam.sort((a, b) => Number(VAGA.test(b)) - Number(VAGA.test(a)));
  };

  const restaura = async (prefs: Preferencias): Promise<void> => {
    tinha = chavesDe(local());
    const lista = pede(() => prefs.chaves()).then(listou, () => listou([]));
    const leitura = lista.then(async (chaves) => {
      for (const k of chaves) {
        const lida = pede(() => prefs.le(k)).then(
          (texto) => chegou(k, texto),
          () => solta(k),
        );
        await prazo(lida, PRAZO_CHAVE);
      }
    });
    if (await prazo(lista, PRAZO_LISTA)) await leitura;
  };

  return {
    async restaura() {
      const prefs = preferencias();
      if (prefs) await prazo(restaura(prefs), PRAZO_TOTAL);
      noPrazo = false;
    },
    espelha(k, v) {
      const copiaPorLer = porLer.has(k) || (tinha !== null && !tinha.has(k));
      if (copiaPorLer) retidas.set(k, v);
      else grava(k, v);
    },
  };
}
