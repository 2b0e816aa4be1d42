/*
 * Draws the dyno room on a real canvas and checks single pixels whose colour tells what stands
 * there. `sala` makes the finished picture and `corEm` reads it in scene units. The expected
 * places and colours follow the room's painting, so moving or recolouring things there means
 * changing them here too.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild, wheelSet } from "../../catalogue";
import { canvasDe, K, type Tela } from "../../platform";
import { S, semTrabalhos } from "../../core";
import { arteDe } from "../../art";
import { novoJogo } from "../../save";
import { poeVW } from "../../shell";
import { climaDoDia } from "../../sim";
import { carroOficina } from "../bench-car";
import { drawDynoRoom } from "./room/dyno-room";

beforeAll(() => preparaArteNoNode());

// The places below count on a screen 640 wide, and tests change S, so each begins with a new game.
beforeEach(() => {
  poeVW(640);
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});

/**
 * Draws twice: the first call asks for pictures that are painted in the background, and the
 * second, after those jobs are done, can use them. A null id draws the room without a car.
 */
async function sala(id: string | null): Promise<Tela> {
  const [c, g] = canvasDe(640 * K, 300 * K);
  g.scale(K, K);
  const desenha = (): void => drawDynoRoom(g, id === null ? null : { id, b: defaultBuild(id) }, 0);
  desenha();
  await new Promise<void>(semTrabalhos);
  desenha();
  return c;
}

/**
 * Each channel is padded to two digits, so 5 becomes "05" and the patterns can rely on the first
 * digit being red's.
 */
function corEm(c: Tela, x: number, y: number): string {
  const [r, g, b] = c.getContext("2d")!.getImageData(Math.round(x * K), Math.round(y * K), 1, 1).data;
  return "#" + [r, g, b].map((v) => v.toString(16).padStart(2, "0")).join("");
}

test.each([
  ["fernao", "#1f60c8", "f"],
  ["imperial_cupe", "#e2661f", "r"],
])("%s stands with its driven wheels on the rollers, the others chocked", async (id, placa, motriz) => {
  const c = await sala(id);
  expect(corEm(c, 30, 94)).toBe(placa);
  const b = defaultBuild(id);
  // The car stands centred on x 192, and the wheels' cx counts from its left edge.
  const x0 = Math.round(192 - arteDe(id, b)!.size[0] / 2);
  for (const { pos, cx, r } of wheelSet(id, b)) {
    // The end of the panel before the rollers; the light edge of the wedges.
    expect(corEm(c, Math.round(x0 + cx) - 61, 286) === "#1e2026").toBe(pos === motriz);
    expect(corEm(c, Math.round(x0 + cx + r - 2) + 2, 258.5)).toMatch(pos === motriz ? /^#4/ : /^#[ef]/);
  }
});

test("through the window one sees whether it is day or night", async () => {
  const vidraca = async (): Promise<string> => corEm(await sala(null), 230, 5);
  expect(climaDoDia(S.dia).noite).toBe(false);
  expect(await vidraca()).toMatch(/^#[ef]/);
  // Moves on day by day until one has night; it relies on such a day coming.
  while (!climaDoDia(S.dia).noite) S.dia++;
  expect(await vidraca()).toMatch(/^#[0-4]/);
});

test("without a car the room has no board with its axle; the bench's car is the client's while it is worked on", async () => {
  expect(corEm(await sala(null), 30, 94)).not.toMatch(/#1f60c8|#e2661f/);
  const b = defaultBuild("chevette");
  Object.assign(S, { bancada: "cliente", cliente: { car: "chevette", b } });
  expect(carroOficina()).toEqual({ id: "chevette", b });
  // The bench still says "cliente", but without a client the player's own car takes its place.
  S.cliente = null;
  expect(carroOficina().id).toBe("fernao");
});
