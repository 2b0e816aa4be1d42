import { NOME_LOCAL, fecharJanela } from "../../shell";
import { objetosDe, type PassoGuia } from "../../city";
import { ganchos, linha, S } from "../../core";
import { el } from "../../platform";
import type { FiltroDoQuadro } from "./board-collector";
import { panfleto } from "./flyer";

/** Where a step is done: the name of the place, and of the object that it points at. */
export const lugarDoPasso = ({ local, obj }: PassoGuia): { lugar: string; objeto: string } => ({
  lugar: NOME_LOCAL[local] ?? "",
  objeto: (obj && objetosDe(local).find((o) => o.id === obj)?.nome) || "",
});

function objetivos(): HTMLElement | null {
  const m = ganchos.missaoPrincipal?.();
  if (!m || m.obj.length < 2) return null;
  return el(
    "ul",
    { class: "pf-objetivos" },
    m.obj.map((o, i) => el("li", { class: S.mis[m.id]?.obj[i] && "feito" }, o.txt)),
  );
}

function ondeFica(pp: PassoGuia): string {
  const { lugar, objeto } = lugarDoPasso(pp);
  return `${lugar}${objeto && ` · ${objeto}`}`;
}

/** Objects of the places that open the board, each at one tab. */
const ABRE_NA_ABA: Readonly<Record<string, FiltroDoQuadro>> = { tedim: "servico", sec: "pista", galera: "rua" };

/** What the step asks for hangs on the board, at the tab that is open. */
export const passoNoQuadro = ({ local, obj }: PassoGuia, aba: FiltroDoQuadro): boolean =>
  !!obj && ((local === "garagem" && obj === "cal") || linha(ABRE_NA_ABA, obj) === aba);

/** From an open window to the next thing that the story asks for. */
export function vaiAoPasso(): void {
  const pp = ganchos.proximoPasso?.();
  if (!pp) return;
  fecharJanela();
  ganchos.irAoPasso?.(pp);
}

/** What comes next in the story, and the way there from the open tab. */
export function cartaoMissaoAtual(aba: FiltroDoQuadro): HTMLElement {
  const pp = ganchos.proximoPasso?.();
  const id = "missao-atual";
  if (!pp) {
    const titulo = "Nenhuma missão agora";
    const texto = "O Circuito, a Agenda e as revanches continuam.";
    return panfleto({ cls: "historia", tipo: "HISTÓRIA · MISSÃO ATUAL", titulo, texto }, null, id);
  }
  const noQuadro = passoNoQuadro(pp, aba);
  return panfleto(
    {
      cls: "historia",
      tipo: ganchos.missaoPrincipal?.() ? "HISTÓRIA · MISSÃO ATUAL" : "PRÓXIMO PASSO",
      titulo: pp.titulo,
      texto: pp.txt,
      mais: [
        objetivos(),
        noQuadro
          ? el("p", null, "É aqui no quadro: veja os panfletos abaixo.")
          : el("p", { class: "pf-onde" }, el("small", null, "Onde"), ondeFica(pp)),
      ],
      ...(!noQuadro && {
        btnTxt: "Ir para lá",
        pri: true,
        fn: vaiAoPasso,
      }),
    },
    null,
    id,
  );
}
