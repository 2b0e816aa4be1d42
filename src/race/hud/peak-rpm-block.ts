import { part } from "../../catalogue";
import { type Build, ganchos, milhar, type Tune, S } from "../../core";
import { type Contexto, K, el } from "../../platform";
import { carcaraPainel, giroVis, type LugarCarcara, mostraPicoGiro, PICO_GIRO } from "../../instruments";

/** The instrument in its picture, scene units. */
const W = 74;
const H = 66;
const LUGAR: LugarCarcara = { x: 14, y: 2, r: 25, tam: 59, pe: 5, luz: { x: 9, y: 10, r: 7 } };

/** Scale of a part that names none, rpm. */
const ESCALA = 8000;
/** ms that the needle stands at the peak, and that the picture is drawn anew to show it. */
const NO_PICO = 2000;
const ANIMA = 3200;

function desenho(t: Tune, max: number): { tela: HTMLCanvasElement; desenha(): void } {
  const tela = el("canvas", { width: W * K, height: H * K, "aria-hidden": "true" });
  const g = tela.getContext("2d") as Contexto;
  return {
    tela,
    desenha() {
      g.setTransform(K, 0, 0, K, 0, 0);
      g.clearRect(0, 0, W, H);
      carcaraPainel(g, LUGAR, { rpm: 0, rpmLuz: 0, lim: t.limiter, shift: t.shift, max });
    },
  };
}

/** The memory of the big shift tachometer: the highest engine speed of the last run. Null without the instrument. */
export function blocoPicoGiro(b: Build, t: Tune): HTMLElement | null {
  const peca = b.relGiro && b.relGiro !== "nao" ? part("relGiro", b.relGiro) : undefined;
  if (!peca) return null;
  const pico = PICO_GIRO.get(S.cur) ?? 0;
  const { tela, desenha } = desenho(t, peca.giroMax ?? ESCALA);
  giroVis.v = 0;
  giroVis.picoAte = 0;
  desenha();

  const mostra = (): void => {
    ganchos.somUi?.("ok");
    mostraPicoGiro(pico, NO_PICO);
    const ate = performance.now() + ANIMA;
    const passo = (): void => {
      if (!tela.isConnected) {
        // The race that began meanwhile has the needle to itself.
        giroVis.picoAte = 0;
        return;
      }
      desenha();
      if (performance.now() < ate) requestAnimationFrame(passo);
    };
    passo();
  };
  return el(
    "div",
    { class: "pico-giro" },
    tela,
    el(
      "div",
      null,
      el("small", null, "Carcará"),
      el("b", null, pico ? `Giro máximo ${milhar(pico)} rpm` : "Sem passada guardada"),
    ),
    el("button", { id: "btn-pico", class: "btn", type: "button", disabled: !pico, onclick: mostra }, "PICO"),
  );
}
