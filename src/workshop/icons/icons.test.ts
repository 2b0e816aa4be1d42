/*
 * Checks the part pictures against the real catalogue and the image files in the public folder.
 * The setup supplies a canvas factory for Node and mounts the game before any test asks for a
 * picture, as some pictures are painted rather than read from a file.
 */
import { existsSync } from "node:fs";
import { join } from "node:path";
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, expect, it } from "vitest";
import { PARTS } from "../../catalogue";
import { type Tela, usaFabricaDeTela } from "../../platform";
import { monta } from "../../montagem";
import { iconeColetorEsc, iconeSaida } from "./exhaust-icons";
import { iconeParte } from "./part-icon";

const PASTA = join(import.meta.dirname, "../../../public");

beforeAll(() => {
  usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela);
  monta();
});

/**
 * Strips the folder only; a painted picture has no such prefix and would come through whole,
 * failing the comparison.
 */
const arquivo = (cat: string, id: string): string => iconeParte(cat, id, "fernao").replace("assets/v2/parts/", "");

it("has a picture for every part of the catalogue", () => {
  // Gathers every miss with its category and id, so that one failure lists them all.
  const semFoto = Object.entries(PARTS).flatMap(([cat, pecas]) =>
    pecas
      .map(({ id }) => [`${cat}:${id}`, iconeParte(cat, id, "fernao")])
      // Drawn ones wait for the art of their car; that is loaded in the game.
      .filter(([, foto]) => foto.startsWith("assets/") && !existsSync(join(PASTA, foto))),
  );
  expect(semFoto).toEqual([]);
});

// Covers the steps of the lookup: a picture of the part's own, then one for its category ("para"
// "simples" gives "paraquedas"), and "polia" when nothing matches. "constructor" is a name that
// plain objects inherit, so it must not pass for a category.
it.each([
  ["farol", "x8k", "farol_x8k.png"],
  ["para", "duplo", "paraquedas_duplo.png"],
  ["para", "simples", "paraquedas.png"],
  ["kitSeg", "completo", "cinto.png"],
  ["saida", "zoomies", "zoomies.png"],
  ["suspF", "serie", "coilover.png"],
  ["bicos", "b60", "bico.png"],
  ["bicos", "dzb_60", "bico_diesel_azul.png"],
  ["bomba", "cra_dupla", "bomba_alta.png"],
  ["gp", "130", "carb_duplo.png"],
  // Ids of saves and of other players name no file.
  ["farol", "../../x", "polia.png"],
  ["constructor", "nao", "polia.png"],
])("shows %s %s as %s", (cat, id, foto) => {
  expect(arquivo(cat, id)).toBe(foto);
});

it("draws what an id looks like, once", () => {
  const saidas = ["traseira", "lateral", "capo", "aberto"].map(iconeSaida);
  const coletores = ["original", "4x1", "4x2x1", "6x2x1", "turbo_ferro", "turbo_tub4"].map(iconeColetorEsc);
  // Four outlets and six headers: ten distinct addresses mean that no two look alike.
  expect(new Set([...saidas, ...coletores]).size).toBe(10);
  expect(iconeParte("saida", "lateral")).toBe(saidas[1]);
  expect(iconeParte("asa", "pedestal", "fernao")).not.toContain("assets/");
});
