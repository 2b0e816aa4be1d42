import { $ } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { pagar, salvar } from "../../save";
import { abrir, ignoraToques, refresh, toast } from "../../shell";
import { comSentido } from "../../i18n";

/** Reais that one diamond brings at the exchange, and that it stands for in repairs. */
export const CAMBIO_DIA = 400;
export const DIA_CONSERTO = 900;

/** Diamonds that the exchange takes at once. */
export const TROCAS_DIA = [5, 10, 25] as const;

export interface PacoteDia {
  nome: string;
  dia: number;
  preco: number;
}

export const PACOTES_DIA: readonly PacoteDia[] = [
  { nome: "Punhado", dia: 10, preco: 25_000 },
  { nome: "Saco", dia: 30, preco: 70_000 },
  { nome: "Cofre", dia: 80, preco: 180_000 },
];

/** The balance in the hub's bar. */
export const ID_SALDO = "s-diamantes";

const ANTES_DO_TOAST = 300;

export const diamantes = (): number => S?.diamantes ?? 0;

export const textoSaldo = (): string => `${diamantes()} 💎`;

/**
 * Gives diamonds and saves at once: whoever pays marks what it is paid for first, so that it is never paid twice.
 * `quieto`: somebody else tells the player.
 */
export function ganharDiamantes(n: number, motivo = "", quieto = false): void {
  if (!n || !S) return;
  S.diamantes = diamantes() + n;
  if (!quieto) setTimeout(() => toast(`+ ${n} 💎 ${motivo}`.trim(), "ok"), ANTES_DO_TOAST);
  salvar();
  const saldo = globalThis.document && $(`#${ID_SALDO}`);
  if (saldo) saldo.textContent = textoSaldo();
}

/** False when the balance is short: the player is told by how much, and shown where diamonds come from. */
export function gastarDiamantes(n: number): boolean {
  const falta = n - diamantes();
  if (falta > 0) {
    toast(`Faltam ${falta} 💎`, "pe");
    abrir("premium", { aba: "ganhar" });
    return false;
  }
  S.diamantes = diamantes() - n;
  salvar();
  ignoraToques();
  return true;
}

export function trocarDiamantes(n: number): void {
  if (!gastarDiamantes(n)) return;
  const valor = n * CAMBIO_DIA;
  S.money += valor;
  salvar();
  toast(`+ ${brl(valor)} no caixa`, "ok");
  refresh();
}

/** The engine bay has the same name as the largest pack. */
export const nomeDoPacote = ({ nome }: PacoteDia): string =>
  nome === "Cofre" ? comSentido("Cofre (diamantes)") : nome;

export function comprarPacote(p: PacoteDia): void {
  if (!pagar(p.preco)) return;
  ganharDiamantes(p.dia, `(${nomeDoPacote(p)})`);
  ganchos.somUi?.("vitoria");
  refresh();
}
