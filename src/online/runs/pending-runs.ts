import type { PassadaEnviada } from "../../contract";
import { ehRegistro } from "../../core";
import { store } from "../../platform";

/** A run that waits for the network, and the account that made it. */
interface Pendente {
  uid: string;
  linha: PassadaEnviada;
}

const CHAVE = "online_pendentes";
const MAXIMO = 6;

const ehPendente = (v: unknown): v is Pendente =>
  ehRegistro(v) && typeof v["uid"] === "string" && ehRegistro(v["linha"]);

export function lePendentes(): Pendente[] {
  const lista = store.get<unknown>(CHAVE, []);
  return Array.isArray(lista) ? lista.filter(ehPendente) : [];
}

const mesma = (a: Pendente, b: Pendente): boolean =>
  a.uid === b.uid &&
  a.linha.carro === b.linha.carro &&
  a.linha.local === b.linha.local &&
  (a.linha.categoria ?? "") === (b.linha.categoria ?? "");

/** Keeps a run until it can be sent: the fastest of each car, place and class. */
export function guardaPendente(linha: PassadaEnviada, uid: string): void {
  const nova = { uid, linha };
  const lista = lePendentes();
  const igual = lista.find((p) => mesma(p, nova));
  if (igual && igual.linha.et < linha.et) return;
  store.set(CHAVE, [...lista.filter((p) => p !== igual), nova].slice(-MAXIMO));
}

/** The server has answered for it. A faster run that took its place meanwhile stays. */
export function tiraPendente(p: Pendente): void {
  store.set(
    CHAVE,
    lePendentes().filter((q) => !mesma(p, q) || q.linha.et !== p.linha.et),
  );
}
