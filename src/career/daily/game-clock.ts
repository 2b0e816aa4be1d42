import { S } from "../../core";

declare module "../../core/records" {
  interface Save {
    /** Latest time that the game clock has shown, ms. */
    relogioMax?: number;
  }
}

/** Shared by every profile of the device: written as it is, outside the game's own store. */
const CHAVE = "rq2_relogio_max";

/** How far ahead of the server the device's clock is trusted, ms. */
export const FOLGA_RELOGIO = 2 * 3_600_000;

/** The stored time follows in steps: one window asks for it many times. */
const PASSO_GRAVADO = 1000;

/** Server time minus the time since the page was opened; null while it is unknown. */
let HORA_SERV: number | null = null;

/** The server told its time. */
export function notaHoraServidor(iso: string): void {
  const hora = Date.parse(iso);
  if (!Number.isNaN(hora)) HORA_SERV = hora - performance.now();
}

export const agoraServidor = (): number | null => (HORA_SERV === null ? null : HORA_SERV + performance.now());

function leMaximo(): number {
  try {
    return Number(localStorage.getItem(CHAVE)) || 0;
  } catch {
    return 0;
  }
}

function gravaMaximo(ms: number): void {
  try {
    localStorage.setItem(CHAVE, String(ms));
  } catch {
    // The save remembers it too.
  }
}

function guarda(ms: number, guardado: number): void {
  if (S) S.relogioMax = ms;
  if (ms < guardado || ms - guardado >= PASSO_GRAVADO) gravaMaximo(ms);
}

/**
 * Real time, ms. It follows the device's clock but never runs backwards, and once the server's time is known it is at
 * most two hours ahead of it.
 */
export function relogioJogo(): number {
  const servidor = agoraServidor();
  const adiantado = (ms: number): boolean => servidor !== null && ms > servidor + FOLGA_RELOGIO;
  const daqui = Date.now();
  const agora = adiantado(daqui) ? Math.round(servidor!) : daqui;
  const guardado = leMaximo();
  let maximo = Math.max(guardado, S?.relogioMax ?? 0);
  if (adiantado(maximo)) {
    maximo = Math.round(servidor!);
    if (S) S.relogioMax = maximo;
    gravaMaximo(maximo);
  }
  if (agora < maximo) return maximo;
  guarda(agora, guardado);
  return agora;
}

/** A date as the game compares and stores it: "2026-11-5". */
export const textoData = (d: Date): string => `${d.getFullYear()}-${d.getMonth() + 1}-${d.getDate()}`;

/** Today, by the game clock. */
export const hojeReal = (): string => textoData(new Date(relogioJogo()));

/** The time since the page was opened stands still while some devices sleep: the server has to tell its time again. */
export const instalaRelogioNaPagina = (): void =>
  document.addEventListener("visibilitychange", () => {
    if (!document.hidden) HORA_SERV = null;
  });
