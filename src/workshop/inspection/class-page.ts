/*
 * Builds the page that holds a car against the racing classes. A car with an engine first gets its
 * own class and the safety panel; the weight notice and a grid with one card per national class
 * follow for any car. The cards take their verdict from the class's own `checa`, whose list of
 * pending items is empty when the car passes.
 */
import { TEXTO_REGRA_CAT, categoriaDe, CATS_CBA, passadaNaPista, REGRAS } from "../../rules";
import { seOnline, type Build, deUmaVez, ganchos, type Tune } from "../../core";
import { el, type Filho } from "../../platform";
import { CARS } from "../../catalogue";
import { massaEixos } from "../../sim";
import { caixa } from "../panels/notice";
import { previsaoNoAutodromo } from "../panels/forecast-line";
import { painelSeguranca } from "./safety-views";

/** The first reason of a class, when it says more than the numbers beside it. */
function desempate({ cvt, motivos }: { cvt: number; motivos: readonly (readonly [number, string])[] }): string {
  const motivo = motivos[0]?.[1];
  // Drops a reason that would only repeat the line: at 300 cv/t, "300 cv/t na roda" adds nothing.
  // An empty list of reasons gives no text either.
  const diz = motivo && motivo !== `${cvt} cv/t na roda` && motivo !== "aspirado" && !motivo.includes("4x4");
  return diz ? ` · desempate: ${motivo}` : "";
}

function suaCategoria(id: string, b: Build, t: Tune): Filho {
  const cat = categoriaDe(id, b, t);
  // The two rule sets are matched by name, the class's `nome` against the category's `cod`.
  // Without a match nothing is checked, and the sentence on what is missing is left out.
  if (!cat) return null;
  // The national class of the same name asks for more than power.
  const daProva = CATS_CBA.find((classe) => REGRAS[classe].nome === cat.cod);
  // Takes the first pending item only; the card of that class lists them all.
  const [falta] = daProva ? REGRAS[daProva].checa(b, id, t) : [];
  return el(
    "section",
    { class: "caixa pilha" },
    el("h3", null, "Sua categoria: ", ganchos.chipCategoria?.(cat), " ", cat.nome),
    el(
      "p",
      null,
      `${cat.cvt} cv/t na roda (${cat.roda} cv na roda, ${cat.kg} kg)${desempate(cat)}. Vale para o adesivo${seOnline(" e o ranking online")}.`,
    ),
    falta && el("p", null, `Para correr a ${cat.cod} do Brasileiro ainda falta: ${falta}.`),
    el("p", { class: "mut" }, TEXTO_REGRA_CAT),
    ganchos.tabelaFaixasCat?.(),
  );
}

function avisoDaVistoria(id: string, b: Build, t: Tune, semMotor: boolean): HTMLElement {
  // `r` becomes the share at the rear: 450 of 1000 kg reads "45% atrás". The predicted run is
  // worked out in one go, and only when there is an engine.
  const { r, total } = massaEixos(id, b, t);
  return caixa("", "Vistoria", [
    `${CARS[id].nome}: ${Math.round(total)} kg com piloto (${Math.round((r / total) * 100)}% atrás). `,
    semMotor ? "Sem motor." : previsaoNoAutodromo(deUmaVez(passadaNaPista(id, b, t))),
    " ",
    el("span", { class: "mut" }, "Regras do Brasileiro de Arrancada (CBA). A DT-R é regulamento regional."),
  ]);
}

function cartaoDaClasse(classe: string, id: string, b: Build, t: Tune): HTMLElement {
  const { nome, tempo, desc, checa } = REGRAS[classe];
  const falta = checa(b, id, t);
  // The count decides style, chip and list together: 0 reads "Aprovado" without a list, 1 "1
  // pendência", 2 "2 pendências".
  const n = falta.length;
  return el(
    "article",
    { class: n ? "cartao cba" : "cartao cba aprovado" },
    el(
      "h3",
      null,
      nome,
      el("span", { class: n ? "chip al" : "chip ok" }, n ? `${n} pendência${n > 1 ? "s" : ""}` : "Aprovado"),
    ),
    el("b", { class: "num" }, tempo),
    el("p", { class: "mut" }, desc),
    n > 0 &&
      el(
        "ul",
        null,
        falta.map((item) => el("li", null, item)),
      ),
  );
}

/** "Vistoria das categorias": the class that the car falls into, its safety items, and what each national class asks. */
export function renderCategorias(id: string, b: Build, t: Tune): HTMLElement {
  // A build without a `falta` list counts as having its engine.
  const semMotor = !!b.falta?.includes("motor");
  return el(
    "div",
    { class: "categorias pilha" },
    !semMotor && [suaCategoria(id, b, t), painelSeguranca(id, b, t)],
    avisoDaVistoria(id, b, t, semMotor),
    el(
      "div",
      { class: "grade" },
      CATS_CBA.map((classe) => cartaoDaClasse(classe, id, b, t)),
    ),
  );
}
