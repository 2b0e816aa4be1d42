/*
 * Builds the colour picker for a car's cage: a note with the price, then one swatch for the
 * original colour and one for each paint. A click tries to paint the build and then calls the
 * caller's redraw.
 */
import { type Build, ganchos, brl } from "../../core";
import { el, type Filho } from "../../platform";
import {
  amostra,
  CORES_GAIOLA,
  NOMES_COR_GAIOLA,
  pintarGaiola,
  PRECO_COR_GAIOLA,
  SEM_PINTURA,
  temGaiola,
} from "../../art";
import { toast } from "../../shell";
import { nota } from "../panels/notice";

/** The choice of the cage's colour, empty without a cage; "pint" lays it out as the paint shop's swatches. */
export function coresGaiolaUi(b: Build, redesenha: () => void, classe?: string): Filho[] {
  if (!temGaiola(b)) return [];
  const pinta = (cor: string | null): void => {
    // Sound and message depend on `pintarGaiola` reporting success, and going back to the original
    // (`null`) gives only the sound. The redraw follows in either case.
    if (pintarGaiola(b, cor)) {
      ganchos.somUi?.("ok");
      if (cor) toast("Gaiola pintada.", "ok");
    }
    redesenha();
  };
  return [
    nota(`Cor da gaiola (${brl(PRECO_COR_GAIOLA)} por pintura; voltar à cor original não custa)`),
    el(
      "div",
      { class: classe === "pint" ? "amostras" : "amostras so-cor" },
      amostra({ nome: "Original", cor: SEM_PINTURA, sel: !b.corGaiola, fn: () => pinta(null) }),
      Object.entries(CORES_GAIOLA).map(([cor, fundo]) =>
        amostra({ nome: NOMES_COR_GAIOLA[cor], cor: fundo, sel: b.corGaiola === cor, fn: () => pinta(cor) }),
      ),
    ),
  ];
}
