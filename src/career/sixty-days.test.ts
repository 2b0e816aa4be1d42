import { readFileSync } from "node:fs";
import { beforeAll, expect, it, vi } from "vitest";
import { semPagina } from "../../tools/without-page";
import { jogaNaMedia } from "../../tools/average-player";
import { assisteCenas } from "../../tools/played-moments";
import { type Manifesto, rng, poeMAN } from "../core";
import { monta } from "../montagem";
import { novoJogo } from "../save";
import { poeModo } from "../shell";
import { fila } from "../characters";

/**
 * An average player's money. All sixty days, week by week:
 *
 *     DIAS=60 npx vitest run --project unit src/career/sixty-days.test.ts
 */
const DIAS = Number(process.env["DIAS"] ?? 15);

let principal: (() => void) | null = null;
vi.mock("../platform/canvas/elements", async (original) =>
  (await import("../../tools/without-page")).elementosSemPagina(await original()),
);
vi.mock("../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../shell/ui/dialog")>()),
  modal: (_: string, _corpo: unknown, botoes: { pri?: boolean; fn?(): void }[]) => {
    principal = () => botoes.find((b) => b.pri)?.fn?.();
  },
}));
vi.mock("../shell/screens", async (original) =>
  (await import("../../tools/without-page")).telasSemPagina(await original()),
);
vi.mock("../race/result/result", () => ({ mostraResultado() {} }));

beforeAll(() => {
  monta();
  vi.stubGlobal("Image", class {});
  semPagina();
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
});

it("an average player always wins something, gets quicker, and isn't rich in two weeks", { timeout: 600_000 }, () => {
  const r = rng(Number(process.env["SEMENTE"] ?? 3));
  vi.spyOn(Math, "random").mockImplementation(r);
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  poeModo("hub");
  fila.push("intro");
  assisteCenas();
  const { semanas, compras, presos } = jogaNaMedia(DIAS, r, () => {
    const fn = principal;
    return (
      fn &&
      (() => {
        principal = null;
        fn();
      })
    );
  });
  if (DIAS > 15) {
    console.table(semanas);
    console.log("comprou para andar mais nos dias", compras.join(" "));
    console.log(presos.join("\n"));
  }
  expect(semanas.length).toBe(Math.floor(DIAS / 7));
  expect(semanas.map(({ vitorias }) => vitorias)).not.toContain(0);
  expect(semanas[1].caixa).toBeLessThan(25_000);
  expect(semanas.every(({ et }, i) => i === 0 || et <= semanas[i - 1].et)).toBe(true);
  // The quickest of the avenue run 10.5 s.
  if (DIAS >= 30) expect(semanas[3].et).toBeLessThan(10.5);
});
