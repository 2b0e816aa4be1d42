import { readFileSync } from "node:fs";
import { beforeAll, expect, it, vi } from "vitest";
import { seguePeloGuia } from "../../tools/guided-player";
import { assisteCenas } from "../../tools/played-moments";
import { type Manifesto, rng, S } from "../core";
import { monta } from "../montagem";
import { novoJogo } from "../save";
import { poeMAN, poeModo } from "../shell";
import { fila } from "../story";

/**
 * A new player follows the next step for thirty days. With every step told:
 *
 *     CONTA=1 npx vitest run --project unit src/city/guide.test.ts
 */
const DIAS = Number(process.env["DIAS"] ?? 30);

let principal: (() => void) | null = null;
vi.mock("../core/elements", async (original) => ({
  ...(await original<typeof import("../core/elements")>()),
  el: () => ({}),
}));
vi.mock("../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../shell/ui/dialog")>()),
  modal: (_: string, _corpo: unknown, botoes: { pri?: boolean; fn?(): void }[]) => {
    principal = () => botoes.find((b) => b.pri)?.fn?.();
  },
}));
vi.mock("../shell/screens", async (original) => {
  const telas = await original<typeof import("../shell/screens")>();
  return {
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
    irModo: telas.poeModo,
    renderUI() {},
    UI: { querySelector: () => null },
    refresh() {},
    fecharJanela: () => telas.poeJanela(null),
    abrir: (app: string, args = {}) => {
      telas.poeModo("hub");
      telas.poeJanela(app);
      telas.poeJanelaArgs(args);
    },
  };
});
vi.mock("../race/result/result", () => ({ mostraResultado() {} }));
vi.mock("../race/rival/rival-run", () => ({
  preparaRival: (c: { rival?: object }) => c.rival && { ...c.rival, et: 9, rt: 0.1, reacao: 0.1, x: 0 },
}));

beforeAll(() => {
  monta();
  vi.stubGlobal("Image", class {});
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  vi.stubGlobal("document", { querySelector: () => null, querySelectorAll: () => [] });
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
});

it.each([1, 2])("the next step leads a new player through thirty days, seed %i", { timeout: 120_000 }, (semente) => {
  const r = rng(semente);
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  poeModo("hub");
  fila.push("intro");
  assisteCenas();
  const passos = seguePeloGuia({
    dias: DIAS,
    vence: () => r() < 0.6,
    dialogo: () =>
      principal &&
      (() => {
        const fn = principal;
        principal = null;
        fn?.();
      }),
  });
  if (process.env["CONTA"])
    for (const { dia, titulo, txt, abriu } of passos) console.log(`${dia} ${titulo}: ${txt} [${abriu}]`);
  expect(S.ato).toBeGreaterThanOrEqual(DIAS < 30 ? 1 : 3);
});
