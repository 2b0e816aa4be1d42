import { readFileSync } from "node:fs";
import { ganchos } from "../../src/core";
import { Dicionario } from "../../src/i18n/dictionary";
import { registraNomes } from "../../src/i18n/language";
import { fala, tr } from "../../src/i18n/translator";
import { pilotosComApelido } from "../../src/rules";
import { IDIOMAS_TRADUZIDOS, tabelaDe, type Traduzido } from "./dictionary-files";
import { achaPortugues } from "./screen-texts";

/** What stands between commas. */
const NA_LISTA = /(?<=: |, )[^:,]+(?=, )|(?<=, )[^:,]+?(?=[.!]?$)/g;

/**
 * What the browser tests wrote with TEXTOS=FILE, and still has Portuguese words in a translation. Pieces of a list that
 * asked for themselves are passed over; what other pieces were translated before they were joined shows in the code alone.
 */
export function textosJogados(
  arquivo: string,
  acha: (idioma: Traduzido, texto: string, traduzido: string) => void,
): void {
  const linhas = readFileSync(arquivo, "utf8").trim().split("\n");
  const pedidos = new Set(linhas.map((linha) => JSON.parse(linha) as string));
  ganchos.pilotosComApelido = pilotosComApelido;
  for (const idioma of IDIOMAS_TRADUZIDOS) {
    const dicionario = new Dicionario(idioma, tabelaDe(idioma));
    registraNomes(idioma, dicionario);
    fala(idioma, dicionario);
    const portugues = achaPortugues(idioma);
    for (const texto of pedidos) {
      // An address on the page of the shop is none.
      if (texto.startsWith("/")) continue;
      const traduzido = tr(texto);
      if (!portugues(traduzido)) continue;
      const semLista = texto.replace(NA_LISTA, (peca) => (pedidos.has(peca) ? "" : peca));
      if (semLista === texto || portugues(tr(semLista))) acha(idioma, texto, traduzido);
    }
  }
}
