/*
 * Builds the workshop panel of a gearbox with a torque converter: what it does today, how to
 * launch with it, and the choices of first gear, converter and launch rpm. Choices are written to
 * the player's tune, directly or through `cxAcerto`, and then saved. A new converter costs money
 * and goes through a dialog first, whereas the comparison of converters runs on copies of the tune
 * and only shows its results. Sections that don't apply to the gearbox or build give null.
 */
import { CAIXAS, CONVERSORES, CUSTO_CONVERSOR } from "../../catalogue";
import { type Build, emFatias, ganchos, milhar, type Tune, brl, fmt1, fmt2 } from "../../core";
import { tr } from "../../i18n";
import { el, type Filho, fill } from "../../platform";
import { pagar, salvar } from "../../save";
import { modal, refresh, segmentado, stepper, toast } from "../../shell";
import { type PassadaNaPista, passadaNaPista, textoDaPassada } from "../../rules";
import { convDe, escalaLargada, primeiraDe, type Sim, stallReal } from "../../sim";
import type { ContextoOficina } from "../workshop-context";
import { linhaDeAviso, paragrafo } from "../panel-rows";
import { melhorDasQueAguentam } from "./compare-gearboxes";
import { cxAcerto, giroLargadaConv, largadaEletronica } from "./gearbox-tune";

/** A spooled turbo that lifts the stall speed by less goes unsaid, rpm. */
const ESTICA = 150;

const COM_TRAVA =
  "Largada: segure a TRAVA (o botão da trava de largada: prende a saída da caixa), pise no fundo — o motor sobe até o stall, ou até o 2-step — e solte a trava no verde. Ela solta na hora. Também dá para segurar no freio, mas o freio de pé não segura um motor forte no stall (o carro empurra e queima a largada).";

const COM_FREIO =
  "Largada: segure o FREIO, pise no fundo (o motor sobe até o stall) e solte o freio no verde. Motor forte demais empurra o freio: aí o carro anda antes da hora e queima a largada. Em D ele troca sozinho: de pé leve sobe cedo; de pé fundo estica até o shift light (o indicador mostra S) e reduz quando você pisa. ▲/▼ passa para o modo manual.";

function textoStall(s: Sim): string {
  // The caller must have made sure that there is a converter, as `caixaConversor` does. `tr` is
  // renamed here because the translation function of that name is needed below.
  const { stall, tr: multiplica, lockup } = s.cx.conv!;
  const preso = stallReal(s);
  // Zero for an engine without a turbo or with a `mec` one, which keeps the phrase about a full
  // turbo out of the text. With 2800 rpm held, 2900 goes unsaid and 3000 is mentioned, since the
  // threshold is 2950.
  const turbina = s.E.turbo && !s.E.turbo.mec ? stallReal(s, true) : 0;
  // The pieces are translated one by one and joined without a separator, so their leading spaces
  // and the full stop that opens the third one belong to the sentence. `lockup` counts gears from
  // 0: 2 reads as 3ª, and a negative value means no lockup clutch.
  return [
    `Stall nominal ${milhar(stall)} rpm: hoje, no clima do dia, o motor fica em ≈ ${milhar(preso)} rpm com o carro preso e o pé no fundo`,
    turbina > preso + ESTICA ? ` e, com a turbina cheia, estica até ≈ ${milhar(turbina)} rpm` : "",
    `. Na saída ele patina e multiplica o torque ≈ ${fmt1(multiplica)}× (a turbina dele, não a do motor, chega perto do giro do motor e a multiplicação cai até 1).`,
    lockup >= 0
      ? ` A embreagem do conversor trava da ${lockup + 1}ª marcha em diante (sem patinar).`
      : " Sem embreagem de travamento: em cima ele ainda patina um pouco (≈ 5%).",
  ]
    .map(tr)
    .join("");
}

function planetarias({ t }: ContextoOficina, caixa: string): Filho {
  const C = CAIXAS[caixa];
  // A gearbox without a list of first gears has no planetary sets to choose from.
  if (!C.primeiras) return null;
  return [
    el("b", null, "Jogo de planetárias (a relação da 1ª; a 2ª é direta, 1,00)"),
    segmentado(
      C.primeiras.map((r) => [r, fmt2(r)] as const),
      primeiraDe(t, C),
      (r) => {
        // Unlike the converter, a planetary set is changed at once, with no dialog and no charge.
        cxAcerto(t).prim = r;
        salvar();
        refresh();
      },
    ),
  ];
}

function trocaConversor({ id, b, t }: ContextoOficina, conv: string): void {
  // `tr` is the torque multiplication here and hides the translation function inside this method.
  const { stall, tr } = CONVERSORES[conv];
  const preco = brl(CUSTO_CONVERSOR);
  modal(
    `Trocar para o Redemoinho ${stall}?`,
    `Stall de ${milhar(stall)} rpm, multiplica ${fmt2(tr)}× na saída. O mecânico tira o câmbio, troca o conversor e acerta o giro na trava. ${preco}.`,
    [
      { t: "Cancelar" },
      {
        t: `Trocar · ${preco}`,
        pri: true,
        fn: () => {
          // Payment comes before any change, so a refused one leaves converter and launch rpm as
          // they were.
          if (!pagar(CUSTO_CONVERSOR)) return;
          cxAcerto(t).conv = conv;
          // Has to follow the line above: the launch rpm is set for the converter that the tune
          // now names.
          giroLargadaConv(id, b, t);
          salvar();
          ganchos.somUi?.("ok");
          toast(`Conversor Redemoinho ${stall} instalado.`, "ok");
          refresh();
        },
      },
    ],
  );
}

interface ConversorSimulado extends PassadaNaPista {
  conv: string;
}

/** The car on the drag strip with each converter and the launch rpm that goes with it. */
export function* simulaConversores(car: string, b: Build, t: Tune): Generator<void, ConversorSimulado[]> {
  const linhas: ConversorSimulado[] = [];
  for (const conv of Object.keys(CONVERSORES)) {
    // A fresh copy for each converter keeps the player's tune untouched and stops one run's launch
    // rpm from carrying over into the next.
    const copia = structuredClone(t);
    cxAcerto(copia).conv = conv;
    giroLargadaConv(car, b, copia);
    // `yield*` hands the pauses of the run on to whoever drives this generator, then gives the
    // finished run. Rows keep the order of `CONVERSORES`, which decides a tie in
    // `melhorDasQueAguentam`.
    linhas.push({ conv, ...(yield* passadaNaPista(car, b, copia, { b, t })) });
  }
  return linhas;
}

function comparacao({ id, b, t }: ContextoOficina): Filho {
  const resultado = el("div", { class: "pilha", role: "status" });
  const botao = el("button", { type: "button", class: "btn" }, "Simular os três conversores");
  const mostra = (linhas: readonly ConversorSimulado[]): void => {
    // The winner is one of the row objects themselves, so the rows can be compared with `===`
    // below. When no run counts it is null, and no row gets the mark.
    const melhor = melhorDasQueAguentam(linhas);
    botao.disabled = false;
    fill(
      resultado,
      linhas.map((l) =>
        linhaDeAviso(
          milhar(CONVERSORES[l.conv].stall),
          l === melhor ? "ok" : "",
          textoDaPassada(l),
          l === melhor && " ← melhor",
          l.conv === convDe(t) && ` ${tr("(instalado)")}`,
        ),
      ),
    );
  };
  botao.addEventListener("click", () => {
    // Blocks a second simulation while one is running; `mostra` enables the button again when the
    // rows arrive.
    botao.disabled = true;
    fill(resultado, paragrafo("Simulando…"));
    // The simulation runs in slices so that the page stays responsive, and `espera` reports
    // whether the result box is still in the page.
    emFatias(simulaConversores(id, b, t), mostra, { espera: () => resultado.isConnected });
  });
  return [el("div", { class: "fila" }, botao), resultado];
}

function conversores(ctx: ContextoOficina, caixa: string): Filho {
  // A gearbox that states its own stall speed comes with a fixed converter, so there is nothing to
  // choose or compare.
  if (CAIXAS[caixa].conv?.stall !== undefined) return null;
  const atual = convDe(ctx.t);
  return [
    el("b", null, `Conversor Redemoinho (trocar custa ${brl(CUSTO_CONVERSOR)})`),
    segmentado(
      Object.entries(CONVERSORES).map(([conv, { stall }]) => [conv, `${milhar(stall)} rpm`] as const),
      atual,
      (conv) => {
        // Picking the converter already fitted must not open the paid dialog.
        if (conv !== atual) trocaConversor(ctx, conv);
      },
    ),
    comparacao(ctx),
  ];
}

function giroPreso({ b, t }: ContextoOficina, trava: boolean): Filho {
  // With an electronic launch the held rpm isn't set here, so the control is left out.
  if (largadaEletronica(b)) return null;
  return stepper(
    trava ? "Giro na trava (pé marcado)" : "Giro no freio (pé marcado)",
    "Sem 2-step, é o giro em que você segura o motor com o carro preso. Acima do stall o conversor não deixa subir.",
    () => t.largada,
    (v) => {
      t.largada = v;
      salvar();
    },
    { ...escalaLargada(t, true), fmt: (v) => `${milhar(v)} rpm` },
  );
}

/** The torque converter: what it does, how to launch with it, and what can be chosen. */
export const caixaConversor = (ctx: ContextoOficina, s: Sim): Filho =>
  s.cx.conv && [
    el("b", null, "Conversor de torque"),
    paragrafo(textoStall(s)),
    paragrafo(s.cx.trava ? COM_TRAVA : COM_FREIO),
    planetarias(ctx, s.cx.id),
    conversores(ctx, s.cx.id),
    giroPreso(ctx, s.cx.trava),
  ];
