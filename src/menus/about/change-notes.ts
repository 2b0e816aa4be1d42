/*
 * Joins the per-version records into one list and trims it for builds whose distribution lacks
 * "compraFora". DEVLOG fixes the order by spreading the lists; devlogDaLoja returns that list
 * whole or passes each note through semLoja, which adapts or drops it. Nothing sorts afterwards.
 */
import { Distribuicao } from "../../platform";
import { PRIMEIRAS_VERSOES } from "./versions/first-versions";
import { REMENDOS_1_8 } from "./versions/patches-1-8";
import type { NotaDaVersao } from "./versions/record";
import { VERSAO_1_8 } from "./versions/version-1-8";
import { VERSOES_1_7 } from "./versions/version-1-7";
import { VERSOES_1_9 } from "./versions/version-1-9";
import { VERSAO_2_0 } from "./versions/version-2-0";

/** Every released version, newest first; the first one is this build. */
export const DEVLOG = (): readonly NotaDaVersao[] => [
  ...VERSAO_2_0,
  ...VERSOES_1_9,
  ...REMENDOS_1_8,
  ...VERSAO_1_8,
  ...VERSOES_1_7,
  ...PRIMEIRAS_VERSOES,
];

/**
 * Spreads into a new object, so the shared records keep their full text. Null marks a note with
 * nothing left to show, which devlogDaLoja filters out.
 */
function semLoja(nota: NotaDaVersao): NotaDaVersao | null {
  // The title is tested apart from the notes, so a note can keep its items and still get the
  // neutral title.
  const tit = Distribuicao.mandaComprarFora(nota.tit) ? "Correções e melhorias" : nota.tit;
  if (nota.grupos) {
    const grupos = Distribuicao.gruposSemCompraFora(nota.grupos);
    return grupos.length ? { ...nota, tit, grupos } : null;
  }
  const itens = Distribuicao.semCompraFora(nota.itens);
  return itens.length ? { ...nota, tit, itens } : null;
}

/** The notes that the store of this build allows. */
export const devlogDaLoja = (notas = DEVLOG()): readonly NotaDaVersao[] =>
  Distribuicao.tem("compraFora") ? notas : notas.map(semLoja).filter((nota) => nota !== null);
