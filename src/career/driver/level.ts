import { el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { toast } from "../../shell";
import { vars } from "../../characters";
import { conquistaEvento } from "../achievements/achievements";
import { ganharDiamantes } from "../wallet/diamonds";

declare module "../../core/records" {
  interface Save {
    /** Experience since the start; it is never spent. */
    xp?: number;
  }
}

/** Driver titles, one for every three levels; {his|her} forms follow the player. */
export const TITULOS_PILOTO = [
  "{Novato|Novata} da quebrada",
  "Piloto de fim de semana",
  "{Arrancador|Arrancadora}",
  "Nome no posto",
  "Piloto de pista",
  "{Rei|Rainha} da largada",
  "Lenda do 201",
];
const POR_TITULO = 3;

const PREMIO_POR_NIVEL = 500;
const DIA_NIVEL = 5;
const ANTES_DO_TOAST = 900;

export interface NivelPiloto {
  n: number;
  /** Experience inside the level, and what the level takes in all. */
  resto: number;
  falta: number;
  titulo: string;
}

/** Experience that leads from level `n` to the next. */
export const xpParaNivel = (n: number): number => Math.round(400 * n ** 1.35);

export function nivelPiloto(): NivelPiloto {
  let resto = S.xp ?? 0;
  let n = 1;
  while (resto >= xpParaNivel(n)) resto -= xpParaNivel(n++);
  const titulo = TITULOS_PILOTO[Math.min(TITULOS_PILOTO.length - 1, Math.floor((n - 1) / POR_TITULO))];
  return { n, resto, falta: xpParaNivel(n), titulo: vars(titulo) };
}

/** Adds experience; a new level pays. The caller saves. */
export function ganharXp(v: number, _motivo: string): void {
  if (!S) return;
  const antes = nivelPiloto().n;
  S.xp = (S.xp ?? 0) + Math.round(v);
  const { n, titulo } = nivelPiloto();
  if (n <= antes) return;
  const premio = PREMIO_POR_NIVEL * n;
  S.money += premio;
  ganharDiamantes(DIA_NIVEL, "", true);
  conquistaEvento("nivel", { n });
  setTimeout(() => {
    ganchos.somUi?.("vitoria");
    toast(`NÍVEL ${n}! ${titulo} · + ${brl(premio)} + ${DIA_NIVEL} 💎`, "ok");
  }, ANTES_DO_TOAST);
}

/** Level and experience among the hub's read-outs. */
export function blocoNivel(): HTMLElement {
  const { n, resto, falta } = nivelPiloto();
  const pct = Math.round((resto / falta) * 100);
  return el(
    "div",
    { class: "dado nivel-piloto", title: `${resto} de ${falta} de experiência` },
    el("small", null, `Piloto nv ${n}`),
    el("div", { class: "barra" }, el("i", { style: { width: `${pct}%` } })),
  );
}
