/*
 * Builds the box of touch controls laid over the race scene. The makers of held and tapped buttons
 * are created once and handed to one of two layouts, pedals or plain buttons; parachute and
 * nitrous are then added to either. Options travel as data attributes on the box.
 */
import { botaoNitroToque } from "../nitrous/controls";
import { el, OPC } from "../../platform";
import { CTRL } from "./gear-lever";
import { keys, tqSobe, usaPedais } from "../input";
import { reduzir, trocar } from "./shifts";
import { race } from "../state";
import { barraAcelerador } from "./throttle-bar";
import { type FazSegurado, type FazTocado, fazSegurado, fazTocado, rotula } from "./touch-buttons";
import { type AcoesPedais, controlesPedais, marcaCaixa } from "./touch-pedals";

const TAMANHOS = ["p", "m", "g"];

/** The older controls: plain buttons round the corners. */
function controlesBotoes(
  caixa: HTMLElement,
  touch: boolean,
  segurado: FazSegurado,
  tocado: FazTocado,
  cx: AcoesPedais["cx"],
): void {
  const tipo = marcaCaixa(caixa, cx);
  // The launch lock and the clutch share the "clutch" hold, so only name and label differ; type
  // "auto" gets neither.
  if (tipo !== "auto") {
    const [nome, texto] = tipo === "trava" ? ["Trava de largada", "TRAVA"] : ["Embreagem", "EMBREAGEM"];
    caixa.append(rotula(segurado("t-emb", nome, "clutch"), "◉", texto));
  }
  // The controls must be direct children of the box: the lookups of the held buttons and of the
  // throttle's track use child selectors.
  caixa.append(
    rotula(segurado("t-freio", "Freio", "brake"), "■", "FREIO"),
    rotula(tocado("t-sobe", "Sobe marcha", trocar), "▲", "MARCHA"),
    rotula(tocado("t-desce", "Reduz marcha", reduzir), "▼"),
    barraAcelerador(touch),
  );
}

/** The box with every control for the thumbs, laid over the scene. */
export function controlesToque(): HTMLElement {
  // A race must exist by now, or this throws.
  const { s, livre } = race!;
  const touch = "ontouchstart" in window;
  const segurado = fazSegurado(touch);
  const tocado = fazTocado(touch);
  const caixa = el("div", {
    class: "toque",
    "data-modo": usaPedais() ? "pedais" : "botoes",
    "data-tam": TAMANHOS.includes(OPC.tamToque) ? OPC.tamToque : "m",
    "data-acel": OPC.acelToque === "botao" ? "botao" : "barra",
    style: { "--tq-b": `${tqSobe}px` },
  });

  // Cleared before building, so that the plain buttons don't leave the lever of an earlier box in
  // place.
  CTRL.alav = null;
  if (usaPedais()) controlesPedais(caixa, touch, segurado, tocado, { sobe: trocar, desce: reduzir, cx: s.cx });
  else controlesBotoes(caixa, touch, segurado, tocado, s.cx);

  if (s.para > 0) {
    const pede = (): void => {
      keys.para = true;
    };
    caixa.append(rotula(tocado("t-para", "Paraquedas", pede), "⌂", "PARAQUEDAS"));
  }
  const nitro = s.nos && !livre && botaoNitroToque(touch);
  if (nitro) {
    caixa.dataset["nitro"] = "1";
    caixa.append(...nitro);
  }
  return caixa;
}
