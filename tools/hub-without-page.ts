import { readFileSync } from "node:fs";
import { vi } from "vitest";
import { type Manifesto, poeMAN } from "../src/core";
import { monta } from "../src/montagem";
import { semPagina } from "./without-page";

/**
 * The whole game for tests that press its buttons without a page: windows and dialogs open, nothing is drawn. Imported
 * before anything of the game.
 */
let principal: (() => void) | null = null;
vi.mock("../src/platform/canvas/elements", async (original) =>
  (await import("./without-page")).elementosSemPagina(await original()),
);
vi.mock("../src/shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../src/shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../src/shell/ui/dialog")>()),
  modal: (_: string, _corpo: unknown, botoes: { pri?: boolean; fn?(): void }[]) => {
    principal = () => botoes.find((b) => b.pri)?.fn?.();
  },
  modalAberto: () => false,
}));
vi.mock("../src/shell/screens", async (original) => (await import("./without-page")).telasSemPagina(await original()));
// What the player waits for is there at once.
vi.mock("../src/core/idle", async (original) => {
  const idle = await original<typeof import("../src/core/idle")>();
  const emFatias: typeof idle.emFatias = (partes, pronto, interesse) => {
    if (!interesse?.pressa?.()) return idle.emFatias(partes, pronto, interesse);
    pronto(idle.deUmaVez(partes));
    return () => {};
  };
  return { ...idle, emFatias };
});
vi.mock("../src/race/result/result", () => ({ mostraResultado() {} }));
// Faces are painted ahead of the windows that show them.
vi.mock("../src/characters/pictures/pictures", async (original) => ({
  ...(await original<typeof import("../src/characters/pictures/pictures")>()),
  arteAosPoucos() {},
  *arteEmPartes() {},
}));

/** The open dialog's main button, once. */
export const dialogo = (): (() => void) | null =>
  principal &&
  (() => {
    const fn = principal;
    principal = null;
    fn?.();
  });

export const fechaDialogo = (): void => {
  principal = null;
};

export function montaSemPagina(): void {
  monta();
  vi.stubGlobal("Image", class {});
  semPagina();
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
}
