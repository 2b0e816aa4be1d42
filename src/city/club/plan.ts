import { ganchos } from "../../core";

/** Where each door of the club leads: the Online window's tab of that name. */
export const PORTAS_DO_CLUBE = ["racha", "ranking", "camp", "equipe", "chat", "conta"] as const;
export type PortaDoClube = (typeof PORTAS_DO_CLUBE)[number];

/** The doors of today: what isn't there has none. */
export const portasDoClube = (): PortaDoClube[] =>
  PORTAS_DO_CLUBE.filter((p) => (p !== "camp" || ganchos.CampOnline) && (p !== "chat" || ganchos.Chat));

/** x, y, width and height on the screen, scene units. */
export interface Area {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The hall's floor begins here. */
export const CHAO_DO_CLUBE = 172;

/** Two terraces: the floor's back edge, the line that wheels stand on, the front edge, and the end of its front. */
export const DEGRAUS_DO_CLUBE = [
  { fundo: CHAO_DO_CLUBE, roda: 225, borda: 230, fim: 261 },
  { fundo: 261, roda: 309, borda: 314, fim: 345 },
] as const;

export const VAGAS_POR_FILA = 8;

const MARGEM = 9;
const TOPO = 66;
/** A pillar between two doors. */
const PILAR = 6;

/** A phone's screen is at least this wide, for its height. */
export const LARGO = 700;

/** Where everything stands in a hall W wide. On a phone, which has the width, the case is as narrow as a door. */
export function plantaDoClube(
  W: number,
  portas: readonly PortaDoClube[],
): { portas: Area[]; mural: Area; vagas: Area[] } {
  const mural = Math.round(W >= LARGO ? 92 : 0.235 * W);
  const livre = W - 2 * MARGEM - mural - 8;
  const passo = livre / portas.length;
  const h = CHAO_DO_CLUBE - TOPO;
  const vaga = (W - 2 * MARGEM) / VAGAS_POR_FILA;
  return {
    portas: portas.map((_, i) => {
      const x = Math.round(MARGEM + i * passo);
      return { x, y: TOPO, w: Math.round(MARGEM + (i + 1) * passo) - x - PILAR, h };
    }),
    mural: { x: W - MARGEM - mural, y: TOPO - 6, w: mural, h: h - 4 },
    vagas: DEGRAUS_DO_CLUBE.flatMap(({ fundo, fim }) =>
      Array.from({ length: VAGAS_POR_FILA }, (_, i) => ({ x: MARGEM + i * vaga, y: fundo, w: vaga, h: fim - fundo })),
    ),
  };
}
