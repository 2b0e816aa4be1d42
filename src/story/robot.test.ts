import { readFileSync } from "node:fs";
import { beforeAll, expect, it, vi } from "vitest";
import { semPagina } from "../../tools/without-page";
import { completaOJogo, danosDemais } from "../../tools/damage";
import { andaNaHistoria } from "../../tools/story-robot";
import { type Manifesto, rng, S, poeMAN } from "../core";
import { monta } from "../montagem";
import { ATOS } from "../events";

/**
 * A robot plays the story. By hand it plays it many times over:
 *
 *     ROBO=50 npx vitest run --project unit src/story/robot.test.ts
 *     ROBO_ABRE=a22_tubular npx vitest …      begins with that mission
 *     ESTRAGOS=20000 npx vitest …             damages the game that it leaves so many times
 */
const VEZES = Number(process.env["ROBO"] ?? 2);
const ABRE = process.env["ROBO_ABRE"]?.split(",");
const ESTRAGOS = Number(process.env["ESTRAGOS"] ?? 150);

let aceita: (() => void) | undefined;
vi.mock("../platform/canvas/elements", async (original) =>
  (await import("../../tools/without-page")).elementosSemPagina(await original()),
);
vi.mock("../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../shell/ui/dialog")>()),
  modal: (_: string, _corpo: unknown, botoes: { pri?: boolean; fn?(): void }[]) => {
    aceita = botoes.find((b) => b.pri)?.fn;
  },
}));
vi.mock("../shell/screens", async (original) =>
  (await import("../../tools/without-page")).telasSemPagina(await original()),
);
// What the game would report and survive is a failure here.
vi.mock("../shell/frame-loop", async (original) => ({
  ...(await original<typeof import("../shell/frame-loop")>()),
  protege: <T>(_: string, faz: () => T): T => faz(),
}));
vi.mock("../race/result/result", () => ({ mostraResultado() {} }));
// How fast the rivals are decides nothing here.
vi.mock("../rules/rivals/natural-time", () => ({
  SEM_CHEGADA: 90,
  tempoNatural: () => 9,
  *tempoNaturalEmPartes() {},
}));
vi.mock("../events/national/series-drivers", async (original) => ({
  ...(await original<typeof import("../events/national/series-drivers")>()),
  *preparaCBA(_: string, sorteado: object) {
    yield;
    return { ...sorteado, t: {}, et: 9 };
  },
}));
vi.mock("../race/rival/rival-run", () => ({
  preparaRival: (c: { rival?: object }) => c.rival && { ...c.rival, et: 9, rt: 0.1, reacao: 0.1, x: 0 },
}));

beforeAll(() => {
  monta();
  semPagina();
  vi.stubGlobal("Image", class {});
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
});

/** Waits until there is online play. */
const SO_ONLINE = "a26_online";
/** Steps of the rival team's ladder open at the ends of later acts. */
const espera = (id: string): boolean =>
  id === SO_ONLINE || id.startsWith("breve_") || (ATOS.length < 36 && id.startsWith("zd_"));

it("the story can be played to its end, in any order", { timeout: 600_000 }, () => {
  for (let semente = 1; semente <= VEZES; semente++) {
    const relato = andaNaHistoria({
      semente,
      abre: ABRE,
      aceita: () => {
        const vai = aceita;
        aceita = undefined;
        vai?.();
      },
    });
    if (VEZES > 2) console.log(`${semente}: ${relato.feitas.length} missões, ato ${relato.ato}`);
    expect(relato.textos, `seed ${semente}`).toEqual([]);
    expect(
      relato.esperam.filter((id) => !espera(id)),
      `seed ${semente}`,
    ).toEqual([]);
    if (ATOS.length === 36 && !ABRE) expect([relato.fechadas, relato.ato], `seed ${semente}`).toEqual([[], 35]);
  }
});

it("a wrong value in the game that it leaves costs no more than its field", { timeout: 600_000 }, () => {
  completaOJogo();
  expect(danosDemais(JSON.stringify(S), ESTRAGOS, rng(5))).toEqual([]);
});
