import type { Page } from "playwright-core";
import { poeLugares } from "./late/places";
import { poeCoisasDasSalas } from "./late/room-things";
import { armaPalco } from "./late/stage";
import { poeCoisasDaCidade } from "./late/town-things";

/** Fills `window.rqAtrasos` of a signed-in page. Gives every thing with the places at which it has to wait or to fail. */
export async function preparaAtrasos(page: Page): Promise<{ coisa: string; lugares: string[] }[]> {
  for (const parte of [armaPalco, poeLugares, poeCoisasDaCidade, poeCoisasDasSalas]) await page.evaluate(parte);
  return page.evaluate(() =>
    Object.entries(window.rqAtrasos.coisas).map(([coisa, { pode = [] }]) => ({
      coisa,
      lugares: Object.keys(window.rqAtrasos.lugares).filter((lugar) => !pode.includes(lugar)),
    })),
  );
}
