import type { Tune } from "../../core";
import type { TabelaEcu } from "./page-maps";
import { chavePuxada } from "../../save";

const MAPAS: readonly TabelaEcu[] = ["injMap", "injRpm", "ignRpm", "ignMap", "lamAlvo", "compTemp"];

/** Maps as they were when they were first shown, by tune field, for one car on the bench. */
let antes: { k: string; tabs: Map<string, number[]> } | null = null;

/** How a map was before the player touched it. */
export function refMapa(tab: string, arr: readonly number[]): readonly number[] {
  const k = chavePuxada();
  if (antes?.k !== k) antes = { k, tabs: new Map() };
  let copia = antes.tabs.get(tab);
  if (!copia) antes.tabs.set(tab, (copia = [...arr]));
  return copia;
}

/** Before something rewrites whole maps: what the player hasn't looked at yet can be taken back too. */
export function guardaMapas(t: Tune): void {
  for (const tab of MAPAS) if (t[tab]?.length) refMapa(tab, t[tab]);
}

export const ecuRefZera = (): void => {
  antes = null;
};
