import { vi } from "vitest";
import type * as Elementos from "../src/platform/canvas/elements";
import type * as Telas from "../src/shell/screens";

/** The game's screens for tests that run without a page: modes and windows change, nothing is drawn. */
export const telasSemPagina = (telas: typeof Telas) => ({
  ...telas,
  get modo() {
    return telas.modo;
  },
  get janela() {
    return telas.janela;
  },
  get janelaArgs() {
    return telas.janelaArgs;
  },
  UI: { querySelector: () => null, querySelectorAll: () => [] },
  irModo: telas.poeModo,
  renderUI() {},
  refresh() {},
  fecharJanela: () => telas.poeJanela(null),
  abrir: (app: string, args = {}) => {
    telas.poeModo("hub");
    telas.poeJanela(app);
    telas.poeJanelaArgs(args);
  },
});

/** Elements for tests without a page: made, and never looked at. */
export const elementosSemPagina = (elementos: typeof Elementos) => ({ ...elementos, el: () => ({}) });

/** What the game asks of a page: nothing is kept, nothing is found. */
export function semPagina(): void {
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  vi.stubGlobal("document", { querySelector: () => null, querySelectorAll: () => [] });
  vi.stubGlobal("navigator", {});
}
