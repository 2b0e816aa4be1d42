import { buildOf, salvar } from "../../save";
import { type Build, ganchos } from "../../core";
import { type Atributos, el } from "../../platform";
import { refresh } from "../../shell";
import { arteDe, corDaPintura } from "../art-records";
import { numeroDo } from "../car/body-key";
import {
  type CamadaPlot,
  camadasDe,
  type GeometriaPlot,
  geoDaArte,
  type NumeroDoCarro,
  type PlotV2,
  saneiaCamadas,
} from "./wrap-layers";
import { temPalavrao, textoPlotLimpo } from "./wrap-text";

/** The wrap editor: what of it is open, for which car. */
export const PLOT_UI = {
  /** Selected layer. */
  sel: 0,
  aba: "camadas" as "camadas" | "modelos" | "slots",
  lado: "ca" as "ca" | "la",
  /** The menu of new layers is open. */
  add: false,
  car: null as string | null,
  /** What was typed for a text layer and isn't on the car yet. */
  digitado: null as { camada: number; txt: string } | null,
};

/** Whatever else is changed meanwhile takes the typed text along, unless it may not stand on a car. */
function poeDigitado(camadas: readonly unknown[]): void {
  const { digitado } = PLOT_UI;
  const L = digitado && (camadas[digitado.camada] as CamadaPlot | undefined);
  const txt = textoPlotLimpo(digitado?.txt);
  if (L?.t === "texto" && (!txt || temPalavrao(txt))) return;
  if (L?.t === "texto") L.txt = txt;
  PLOT_UI.digitado = null;
}

type SomDaEdicao = "ok" | "mover" | null;

export const toca = (som: SomDaEdicao): void => {
  if (som) ganchos.somUi?.(som);
};

export const botaoPlot = (rotulo: string, fn: () => void, mais: Atributos = {}): HTMLElement =>
  el("button", { class: "btn", type: "button", onclick: fn, ...mais }, rotulo);

/** One drawing of the editor: a car, its layers and the way to change them. */
export interface Edicao {
  id: string;
  b: Build;
  alvo: string;
  num: NumeroDoCarro;
  G: GeometriaPlot | null;
  camadas: readonly CamadaPlot[];
  /** Changes a copy of the layers, keeps what of it is usable, and draws everything again. */
  muda(faz: (camadas: unknown[]) => void, som?: SomDaEdicao): void;
  /** Writes fields into the selected layer. Controls that sound by themselves pass a sound of null. */
  troca(campos: object, som?: SomDaEdicao): void;
}

export function abreEdicao(id: string): Edicao {
  const b = buildOf(id);
  const alvo = corDaPintura(b.paint);
  const num = numeroDo(b);
  const meta = arteDe(id, b);
  const camadas = camadasDe(b, alvo, num);
  if (PLOT_UI.car !== id) Object.assign(PLOT_UI, { sel: 0, add: false, car: id, digitado: null });
  PLOT_UI.sel = Math.max(0, Math.min(PLOT_UI.sel, camadas.length - 1));
  const muda: Edicao["muda"] = (faz, som = "ok") => {
    const copias: unknown[] = camadas.map((L) => ({ ...L }));
    poeDigitado(copias);
    faz(copias);
    b.plot = { v: 2, cam: saneiaCamadas(copias) } satisfies PlotV2;
    salvar();
    toca(som);
    refresh();
  };
  const troca: Edicao["troca"] = (campos, som) =>
    muda((cam) => {
      Object.assign(cam[PLOT_UI.sel] as object, campos);
    }, som);
  return { id, b, alvo, num, G: meta ? geoDaArte(meta) : null, camadas, muda, troca };
}
