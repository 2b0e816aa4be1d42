import { ganchos } from "../../core";
import { CATEGORIAS, TEXTO_REGRA_CAT, categoriaDe, linhaCategoria } from "../../rules";
import { categoriaCarro } from "../../save";
import { chipCatDepois, chipCategoria, fichaCategoria, tabelaFaixasCat } from "./class-chips";
import { recordeCategoria } from "./class-records";
import { adesivoCategoria, catDoSprite, posAdesivoCat } from "./class-sticker";

export function instalaCategorias(): void {
  Object.assign(ganchos, {
    CATEGORIAS,
    TEXTO_REGRA_CAT,
    adesivoCategoria,
    catDoSprite,
    categoriaCarro,
    categoriaDe,
    chipCatDepois,
    chipCategoria,
    fichaCategoria,
    linhaCategoria,
    posAdesivoCat,
    recordeCategoria,
    tabelaFaixasCat,
  } satisfies Partial<typeof ganchos>);
}
