/** The window's tabs, in their order on the bar. */
const ORDEM_DAS_ABAS = ["conta", "ranking", "racha", "equipe", "camp", "chat", "admin"] as const;
export type AbaOnline = (typeof ORDEM_DAS_ABAS)[number];

export interface Aba {
  rotulo: () => string;
  /** Left out: always. */
  existe?: () => boolean;
  /** Fills the empty content. It is called at every redraw: what the player chose has to be kept outside of it. */
  desenha: (onde: HTMLElement) => void;
}

/** Each corridor puts its own in while it installs itself; a tab that nobody fills isn't offered. */
export const ABAS: Partial<Record<AbaOnline, Aba>> = {};

export const ehAba = (v: unknown): v is AbaOnline =>
  (ORDEM_DAS_ABAS as readonly unknown[]).includes(v) && !!ABAS[v as AbaOnline];

export const abasDeAgora = (): AbaOnline[] => ORDEM_DAS_ABAS.filter((k) => ABAS[k] && (ABAS[k].existe?.() ?? true));
