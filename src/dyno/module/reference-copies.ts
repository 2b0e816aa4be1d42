import { chavePuxada } from "./pull-log";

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

export const ecuRefZera = (): void => {
  antes = null;
};
