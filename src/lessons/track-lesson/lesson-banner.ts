/*
 * Advances the track lesson and draws its panel. The step count lives on the current run, so it is
 * brought up to date first, and the panel and the lit controls then follow from it. The panel is
 * rebuilt only when its key changes, while on touch screens the controls are lit on each call.
 */
import { $, el, fill } from "../../platform";
import { ganchos } from "../../core";
import { acendeControles, corrida, race } from "../../race";
import { temToque, UI } from "../../shell";
import { retratoDe } from "../../characters";
import { AULA, botoesDoPasso } from "./lesson-steps";
import { frase } from "../../i18n";

declare module "../../core/records" {
  interface Corrida {
    /** Steps of the track lesson that are done. */
    passo?: number;
  }
}

/** One frame of the track lesson: steps that the driver has done make room for the next one. */
export function aulaTick(): void {
  const [R, c] = [race, corrida];
  if (!R || !c?.aula) return;
  let passo = c.passo ?? 0;
  // A loop, since one frame may complete several steps. The count only rises here, so a step stays
  // done even if its test turns false later.
  while (passo < AULA.length && AULA[passo].feito(R)) {
    passo++;
    ganchos.somUi?.("mover");
  }
  c.passo = passo;

  const quadro = $("#aula", UI);
  if (!quadro) return;
  // With all 6 steps done `passo` is 6, so the index stops at 5 and the label at 6.
  const atual = AULA[Math.min(passo, AULA.length - 1)];
  const n = Math.min(passo + 1, AULA.length);
  const toque = temToque();
  const chave = `${n}/${AULA.length} · ${atual.titulo} · ${toque ? "t" : "k"}`;
  if (quadro.dataset["passo"] !== chave) {
    quadro.dataset["passo"] = chave;
    fill(
      quadro,
      el("img", { src: retratoDe(c.aulaQuem ?? "seu_ze"), alt: "" }),
      el(
        "div",
        null,
        el("small", null, `${c.aulaRot ?? "Aula do Seu Zé"} · ${frase("{0} de {1}", n, AULA.length)}`),
        el("strong", null, atual.titulo),
        el("p", null, atual.txt(toque, R.s)),
      ),
    );
  }
  if (toque) acendeControles(botoesDoPasso(atual, R.s), R);
}
