import { el, type SituacaoOta } from "../../platform";
import { type Luz, luzesDe } from "./lights";

/** "g" stands beside texts, "p" on the title's plaque, "i" is an icon: it has no pre-stage lamps. */
export type TamanhoDaArvore = "g" | "p" | "i";

const ESTADO = ["", "acesa", "pisca"] as const;

const fileira = (cor: string, luz: Luz): HTMLElement[] =>
  [0, 1].map(() => el("i", { class: `${cor} ${ESTADO[luz]}`.trim() }));

/** A drag strip's start tree, one column a lane. The phrase beside it carries the meaning. */
export function arvore(tamanho: TamanhoDaArvore, s: SituacaoOta): HTMLElement {
  const { pre, ambares, verde, vermelha } = luzesDe(s);
  return el(
    "span",
    {
      class: `ota-arvore ${tamanho}`,
      "data-fase": s.fase,
      "data-ambares": ambares.filter(Boolean).length,
      "aria-hidden": "true",
    },
    tamanho !== "i" && fileira("pre", pre),
    ambares.map((luz) => fileira("ambar", luz)),
    fileira("verde", verde),
    fileira("vermelha", vermelha),
  );
}
