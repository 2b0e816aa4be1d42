/*
 * Checks the map's pictures and timing: that the town's pixels depend on the width alone, that car
 * positions follow from the clock, and that pins and labels are kept for reuse. The canvas factory
 * has to be set before the first test, because pictures are really drawn here and compared by
 * their raw pixels.
 */
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, expect, it } from "vitest";
import { refazArtes, type Tela, usaFabricaDeTela } from "../../platform";
import { desenhaMapaFixo, pinoMapa, rnd, rotuloMapa, xNaAvenida, xNaPista } from ".";
import { LUGARES } from "../hub/places";
import { ICONES_MAPA } from "./icons";

beforeAll(() => usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela));

const pontos = (c: Tela): string =>
  Buffer.from(c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data).toString("base64");

it("builds the same town for the same width, also after the device lost everything", () => {
  expect(rnd()()).toBe((7 * 16807) / 2147483647);
  const antes = pontos(desenhaMapaFixo(640));
  refazArtes();
  expect(pontos(desenhaMapaFixo(700)).length).toBeGreaterThan(antes.length);
  expect(pontos(desenhaMapaFixo(640)) === antes).toBe(true);
  const [menor, maior] = [480, 980].map(desenhaMapaFixo);
  expect([menor.width, maior.width, maior.height]).toEqual([960, 1960, 720]);
});

it("moves the traffic by the clock", () => {
  // The way is 640 + 2 * 20 = 680 px long and starts at -20, so phase 0.35 gives 238 - 20 = 218.
  expect([0, 0.35].map((fase) => xNaAvenida(fase, 1, 0, 640))).toEqual([-20, 218]);
  // Driving left makes the phase negative: 0.6 - 3.5 = -2.9, which has to wrap to 0.1 and not
  // leave the road.
  expect(xNaAvenida(0.6, -1, 100, 640)).toBeGreaterThanOrEqual(-20);
  // At 3.6 s the run is at 0.6; less the wait of 0.2 that is half of the remaining 0.8, and 160 *
  // 0.5 ** 2 = 40.
  expect([0, 1.2, 3.6, 5.9999, 6].map(xNaPista)).toEqual([0, 0, 40, 160, 0]);
});

it("writes racing numbers of up to two digits on the pin, and keeps one label a state", () => {
  expect(pinoMapa(100)).toBe(pinoMapa(undefined));
  expect(pinoMapa(0)).not.toBe(pinoMapa(undefined));
  const { garagem } = LUGARES;
  const rotulo = rotuloMapa("garagem", garagem, "n");
  expect([rotulo.width, rotulo.height]).toEqual([7 * 4 - 1 + 22, 16]);
  expect(rotuloMapa("garagem", garagem, "n")).toBe(rotulo);
  expect(
    Object.values(ICONES_MAPA)
      .flat()
      .every((linha) => /^[01]{7}$/.test(linha)),
  ).toBe(true);
});
