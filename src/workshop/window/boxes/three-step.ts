/*
 * Builds the 3-step box: a drawing of the device, the steppers for its speeds and cut, and a paid
 * setting by the mechanic. The speeds live in the tune, while `foco` holds which setting the
 * drawing shows. `regulagem3Step` takes its stepper as an argument, which lets `caixa3Step` pass a
 * wrapped one that moves the focus. The wrapper tells the controls apart by the order in which
 * they are made, so pre-stage has to stay first.
 */
import { el, type Filho } from "../../../platform";
import { ganchos, type Tune, brl } from "../../../core";
import { desenhaTresStep, type LeituraTresStep } from "../../../instruments";
import { pagar, salvar } from "../../../save";
import { refresh, type stepper, toast } from "../../../shell";
import {
  burn3Padrao,
  type E,
  engineSpec,
  escalaBurn3,
  escalaLargada,
  passoCorte,
  preStageIdeal,
  temEscolhaCorte,
} from "../../../sim";
import { botao, nota } from "../../panels/notice";
import type { ContextoOficina } from "../../../powertrain";
import { passoSalvo } from "../saved-stepper";
import { caixaDeAcerto, rpm } from "./box-parts";

const LARG = 312;
const ALT = 240;
/** After the page's fonts, ms. */
const DEPOIS_DA_FONTE = 50;

/** The settings of a 3-step, made with the given stepper. */
export function regulagem3Step(t: Tune, e: E, passo: typeof stepper): HTMLElement[] {
  // Null where the engine leaves no choice of cut, and the third control is then left out.
  const corte = temEscolhaCorte(e, "3s") ? passoCorte(e, t, "3s") : null;
  return [
    passo(
      "PRE-STAGE (largada)",
      "Com a embreagem apertada, corta a ignição nesse giro: largue com o pé no fundo. No turbo segura um pouco de pressão.",
      () => t.largada,
      (v) => {
        t.largada = v;
      },
      { ...escalaLargada(t), fmt: rpm },
    ),
    passo(
      "BURN-OUT",
      "Corte do burnout. Abaixo de ≈ 4.300 rpm o pneu frita menos.",
      () => t.burn3 || burn3Padrao(e, t),
      (v) => {
        // Until this is written, a missing or zero `burn3` is shown as the default without being
        // stored.
        t.burn3 = v;
      },
      { ...escalaBurn3(t), fmt: rpm },
    ),
    ...(corte
      ? [
          passo(
            "Tipo de corte do 3-step",
            "Ignição: estala e solta chama. Injeção: o giro segura limpo, sem chama, e a turbina segura menos pressão.",
            corte.get,
            corte.set,
            corte.o,
          ),
        ]
      : []),
  ];
}

/**
 * Payment comes first: when it is refused, the tune stays as it was. The new speeds are saved
 * before the page is refreshed.
 */
function chamaMecanico({ id, b, t }: ContextoOficina, e: E, preco: number): void {
  if (!pagar(preco)) return;
  t.largada = preStageIdeal(id, b, t);
  t.burn3 = burn3Padrao(e, t);
  salvar();
  ganchos.somUi?.("ok");
  toast(
    `Acerto do mecânico: PRE-STAGE em ${rpm(t.largada)} (a largada mais rápida na pista) e BURN-OUT em ${rpm(t.burn3)}.`,
    "ok",
  );
  refresh();
}

function servico(c: ContextoOficina, e: E): Filho {
  // The hook is optional, and without a price there is no button. The click charges this same
  // figure, so the amount paid is the amount shown.
  const preco = ganchos.precoMecanico?.("step3", c.id, c.b, c.t);
  if (preco === undefined) return null;
  return el(
    "div",
    { class: "fila" },
    botao(`Acerto do mecânico · ${brl(preco)}`, () => chamaMecanico(c, e, preco)),
  );
}

/** The 3-step: the device as it stands on the dashboard, and its settings; it shows the one in hand. */
export function caixa3Step(c: ContextoOficina): HTMLElement {
  const { id, b, t } = c;
  const e = engineSpec(id, b);
  let foco: "pre" | "burn" = "pre";
  const tela = el("canvas", {
    class: "aparelho-3step",
    width: LARG,
    height: ALT,
    role: "img",
    "aria-label": "Aparelho 3-step",
  });
  // Reads the tune at each call, so it can follow any change; the lit lamp and the speed both come
  // from `foco`.
  const desenha = (): void => {
    const leitura: LeituraTresStep = {
      rpm: foco === "pre" ? t.largada : t.burn3 || burn3Padrao(e, t),
      lim: t.limiter,
      shift: t.shift,
      pre: foco === "pre" ? 1 : 0,
      burn: foco === "burn" ? 1 : 0,
      agora: 0,
    };
    const g = tela.getContext("2d");
    g?.clearRect(0, 0, LARG, ALT);
    if (g) desenhaTresStep(g, 0, 0, LARG, ALT, leitura);
  };
  const foca = (novo: typeof foco): void => {
    if (foco === novo) return;
    foco = novo;
    desenha();
  };

  // Counts the controls as they are made: the first belongs to "pre", later ones to "burn", the
  // type of cut included.
  let feitos = 0;
  const passo: typeof stepper = (nome, dica, get, set, o) => {
    const dele = feitos++ ? "burn" : "pre";
    const controle = passoSalvo(() => {
      foco = dele;
      desenha();
    })(nome, dica, get, set, o);
    // Pressing a control brings up its setting before any value changes. The callback above sets
    // the focus too, so a change doesn't depend on this listener.
    controle.addEventListener("pointerdown", () => foca(dele));
    return controle;
  };

  desenha();
  // Text on a canvas doesn't redraw itself when its font arrives, so the device is drawn again. A
  // box that has left the page by then is skipped.
  void document.fonts?.ready.then(() => setTimeout(() => tela.isConnected && desenha(), DEPOIS_DA_FONTE));
  return caixaDeAcerto(
    "3-step · três cortes",
    nota(
      "BURN-OUT corta no burnout; PRE-STAGE corta na largada, com a embreagem apertada (chama e pipoco no escape); o terceiro é o Corte de giro, o limitador de sempre. No aparelho o giro aparece em centenas: 45 = 4.500 rpm.",
    ),
    tela,
    regulagem3Step(t, e, passo),
    servico(c, e),
  );
}
