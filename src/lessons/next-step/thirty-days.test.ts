import { dialogo, montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, expect, it, vi } from "vitest";
import { seguePeloGuia } from "../../../tools/guided-player";
import { assisteCenas } from "../../../tools/played-moments";
import { rng, S } from "../../core";
import { novoJogo } from "../../save";
import { etPrevisto, previsaoDaCorrida, race } from "../../race";
import { poeModo } from "../../shell";
import { fila } from "../../characters";

/**
 * A new player follows the next step for thirty days. With every step told:
 *
 *     CONTA=1 npx vitest run --project unit src/lessons/next-step/thirty-days.test.ts
 */
const DIAS = Number(process.env["DIAS"] ?? 30);

vi.mock("../../race/rival/rival-run", async (original) => ({
  ...(await original<typeof import("../../race/rival/rival-run")>()),
  preparaRival: (c: { rival?: object }) => c.rival && { ...c.rival, et: 9, rt: 0.1, reacao: 0.1, x: 0 },
}));

beforeAll(montaSemPagina);

/** A good run of that car: a time that the story asks for is reached once the steps say that it is. */
function tempo(): number {
  const { s, local, dist } = race!;
  return 0.98 * etPrevisto(previsaoDaCorrida(s.id, s.b, s.t, local, dist), dist);
}

it.each([1, 2])("the next step leads a new player through thirty days, seed %i", { timeout: 120_000 }, (semente) => {
  const r = rng(semente);
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  poeModo("hub");
  fila.push("intro");
  assisteCenas();
  const passos = seguePeloGuia({
    dias: DIAS,
    vence: () => r() < 0.6,
    tempo,
    dialogo,
  });
  if (process.env["CONTA"])
    for (const { dia, titulo, txt, abriu } of passos) console.log(`${dia} ${titulo}: ${txt} [${abriu}]`);
  expect(S.ato).toBeGreaterThanOrEqual(DIAS < 30 ? 1 : 3);
});
