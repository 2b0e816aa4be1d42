import { prazo } from "../deadline";
import type { PonteCelular } from "../phone-bridge";
import { ehVersao } from "./versions";

/** A downloaded version. */
export interface VersaoBaixada {
  versao: string;
  /** Its folder on the device, and the same folder inside the app's data. */
  pasta: string;
  rel: string;
  nativoMinimo: string | null;
  baixadoEm?: number;
}

/** What the phone remembers of its updates. */
export interface EstadoOta {
  /** Reached the title, and is served. */
  atual: VersaoBaixada | null;
  /** Waits to be tried. */
  pendente: VersaoBaixada | null;
  /** The last version that reached the title. */
  confirmada: string | null;
  /** Openings of a version that didn't reach the title. */
  falhas: Record<string, number>;
  /** Versions that failed on this device. */
  ruins: string[];
  /** Of the last search, ms since 1970. */
  ultimaBusca: number;
  ultimoErro: { versao: string; motivo: string; quando: number } | null;
  /** Version of the files that came with the app. */
  embutida: string | null;
  /** The version that the opening before this one went to. */
  trocou: string | null;
}

const CHAVE = "rq_ota";
const PRAZO = 3000;
const RUINS = 20;

type Registro = Record<string, unknown>;

const registro = (v: unknown): Registro | null => (typeof v === "object" && v !== null ? (v as Registro) : null);
const versaoOuNada = (v: unknown): string | null => (ehVersao(v) ? v : null);
const numero = (v: unknown): number => (typeof v === "number" && Number.isFinite(v) ? v : 0);

function baixada(v: unknown): VersaoBaixada | null {
  const { versao, pasta, rel, nativoMinimo, baixadoEm } = registro(v) ?? {};
  if (!ehVersao(versao) || typeof pasta !== "string" || typeof rel !== "string") return null;
  const entrada: VersaoBaixada = { versao, pasta, rel, nativoMinimo: versaoOuNada(nativoMinimo) };
  return baixadoEm === undefined ? entrada : { ...entrada, baixadoEm: numero(baixadoEm) };
}

function erroDe(v: unknown): EstadoOta["ultimoErro"] {
  const { versao, motivo, quando } = registro(v) ?? {};
  return ehVersao(versao) ? { versao, motivo: String(motivo ?? ""), quando: numero(quando) } : null;
}

function estadoDe(texto: string | null | undefined): EstadoOta {
  let lido: Registro = {};
  try {
    lido = registro(JSON.parse(texto ?? "{}")) ?? {};
  } catch {
    // Starts anew.
  }
  const falhas = Object.entries(registro(lido["falhas"]) ?? {}).filter(([v, n]) => ehVersao(v) && numero(n) > 0);
  return {
    atual: baixada(lido["atual"]),
    pendente: baixada(lido["pendente"]),
    confirmada: versaoOuNada(lido["confirmada"]),
    falhas: Object.fromEntries(falhas.map(([v, n]) => [v, numero(n)])),
    ruins: Array.isArray(lido["ruins"]) ? lido["ruins"].filter(ehVersao).slice(-RUINS) : [],
    ultimaBusca: numero(lido["ultimaBusca"]),
    ultimoErro: erroDe(lido["ultimoErro"]),
    embutida: versaoOuNada(lido["embutida"]),
    trocou: versaoOuNada(lido["trocou"]),
  };
}

export interface MemoriaOta {
  lerEstado(): Promise<EstadoOta>;
  /** Reads, changes and writes in one go: changes wait for each other, and none works on an old copy. */
  muda(fn: (e: EstadoOta) => void): Promise<EstadoOta>;
}

/** Lives in the phone's preferences: it outlasts a cleared web view and every served folder. */
export function memoriaOta(ponte: PonteCelular): MemoriaOta {
  let fila: Promise<unknown> = Promise.resolve();

  const pede = <T>(chama: () => Promise<T> | undefined): Promise<T | undefined> =>
    prazo(
      Promise.resolve().then(() => chama()),
      PRAZO,
    );

  /** `lido` is false when the phone gave no answer: that is no reason to forget what it knows. */
  async function pega(): Promise<{ estado: EstadoOta; lido: boolean }> {
    const texto = await pede(() => ponte.preferencias?.le(CHAVE));
    return { estado: estadoDe(texto), lido: texto !== undefined };
  }

  const naVez = <T>(faz: () => Promise<T>): Promise<T> => {
    const vez = fila.then(faz);
    fila = vez.catch(() => {});
    return vez;
  };

  return {
    lerEstado: () => naVez(async () => (await pega()).estado),
    muda: (fn) =>
      naVez(async () => {
        const { estado, lido } = await pega();
        fn(estado);
        if (lido) await pede(() => ponte.preferencias?.grava(CHAVE, JSON.stringify(estado)));
        return estado;
      }),
  };
}
