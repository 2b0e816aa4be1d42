/*
 * Hangs the class chips, the class record and the window sticker on the shared `ganchos` object,
 * where callers find them as optional hooks once `instalaCategorias` has run.
 */
import { ganchos } from "../../core";
import { chipCatDepois, chipCategoria, fichaCategoria, tabelaFaixasCat } from "./class-chips";
import { recordeCategoria } from "./class-records";
import { adesivoCategoria, catDoSprite, posAdesivoCat, preparaCatDoSprite } from "./class-sticker";

export function instalaCategorias(): void {
  Object.assign(ganchos, {
    adesivoCategoria,
    catDoSprite,
    chipCatDepois,
    chipCategoria,
    fichaCategoria,
    posAdesivoCat,
    preparaCatDoSprite,
    recordeCategoria,
    tabelaFaixasCat,
  } satisfies Partial<typeof ganchos>);
}
