import { ganchos, S } from "../../core";
import { ehNumero } from "../../core/kinds";
import { salvar } from "../../save";
import { refresh, toast } from "../../shell";
import { relogioJogo } from "../daily/game-clock";
import { gastarDiamantes } from "./diamonds";
import { TINTA_VIP } from "./exclusive-paints";

declare module "../../core/records" {
  interface Save {
    /** The pass: its end on the game clock, ms. Older saves hold its last game day. */
    vip?: { fim: number } | { ate: number } | null;
  }
}

export const VIP_PRECO = 350;
export const VIP_DIAS = 30;
export const DIA_REAL_MS = 86_400_000;

export const vipAgora = (): number => relogioJogo();

/** The pass, that of an older save with as many real days as it had game days left. */
export function vipNorm(): { fim: number } | null {
  const { vip } = S ?? {};
  if (!vip) return null;
  if ("fim" in vip) return vip;
  const dias = vip.ate - S.dia + 1;
  const novo = { fim: dias > 0 ? vipAgora() + dias * DIA_REAL_MS : 0 };
  S.vip = novo;
  return novo;
}

export const vipFim = (): number => {
  const fim = vipNorm()?.fim;
  return ehNumero(fim) ? fim : 0;
};

export const vipAtivo = (): boolean => vipFim() > vipAgora();

export const vipFaltaDias = (): number => Math.max(0, Math.ceil((vipFim() - vipAgora()) / DIA_REAL_MS));

/** When the pass ends, "05/11/2026, 18:05". */
export function vipQuando(): string {
  const fim = new Date(vipFim());
  if (Number.isNaN(fim.getTime())) return "";
  return fim.toLocaleString("pt-BR", {
    day: "2-digit",
    month: "2-digit",
    year: "numeric",
    hour: "2-digit",
    minute: "2-digit",
  });
}

/** Grants days of the pass, behind those that are left; its new end. The caller saves. */
export function darVip(n: number): number {
  const dias = Number(n) || 0;
  if (!S || dias <= 0) return vipFim();
  const fim = Math.max(vipAgora(), vipFim()) + dias * DIA_REAL_MS;
  S.vip = { fim };
  if (!S.tintas.includes(TINTA_VIP)) S.tintas.push(TINTA_VIP);
  return fim;
}

export function comprarVip(): void {
  if (!gastarDiamantes(VIP_PRECO)) return;
  darVip(VIP_DIAS);
  salvar();
  ganchos.somUi?.("vitoria");
  toast(`VIP ativo até ${vipQuando()}`, "ok");
  refresh();
}
