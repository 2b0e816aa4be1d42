import { el, fill, type Tela } from "../../platform";
import type { Cx } from "../../sim";
import { type AcoesAlavanca, alavancaCambio } from "./gear-lever";
import { _telaArte, artAcelerador, artCoifa, artEmbreagem, artFreio, artSeta, artTrava } from "./pedal-art";
import { reduzir, trocar } from "./shifts";
import { barraAcelerador } from "./throttle-bar";
import type { FazSegurado, FazTocado, Pedal } from "./touch-buttons";
import { tr } from "../../i18n";

/** What the lever does, and the car's gearbox, which decides which pedals there are. */
export interface AcoesPedais extends AcoesAlavanca {
  cx?: Pick<Cx, "conv" | "trava"> | null;
}

/** Tells the box of the controls which pedals it has: "trava" for a transbrake, "auto" for two pedals. */
export function marcaCaixa(caixa: HTMLElement, cx: AcoesPedais["cx"]): "trava" | "auto" | "manual" {
  const tipo = cx?.conv ? (cx.trava ? "trava" : "auto") : "manual";
  if (tipo === "manual") caixa.removeAttribute("data-cx");
  else caixa.dataset["cx"] = tipo;
  return tipo;
}

const nomeNoPiso = (nome: string): HTMLElement => el("span", { class: "pd-nome" }, tr(nome).toUpperCase());

/** The throttle bar dressed as a pedal: the picture sinks with the level. */
export function pedalAcelerador(touch: boolean): HTMLButtonElement {
  const pedal = barraAcelerador(touch);
  pedal.classList.add("pd");
  pedal.prepend(el("span", { class: "pd-mola" }, _telaArte(artAcelerador(), "pd-arte")));
  pedal.append(nomeNoPiso("Acelerador"));
  return pedal;
}

/** Fills the box of the touch controls with a driver's footwell: pedals, and a lever between its arrows. */
export function controlesPedais(
  caixa: HTMLElement,
  touch: boolean,
  segurado: FazSegurado,
  tocado: FazTocado,
  { sobe, desce, cx }: AcoesPedais = { sobe: trocar, desce: reduzir },
): void {
  const tipo = marcaCaixa(caixa, cx);
  const pedal = (classe: string, nome: string, campo: Pedal, arte: Tela): HTMLElement =>
    fill(segurado(`${classe} pd`, nome, campo), _telaArte(arte, "pd-arte"), nomeNoPiso(nome));
  const seta = (classe: string, nome: string, acao: () => void, ...artes: HTMLElement[]): HTMLElement =>
    fill(tocado(`${classe} pd pd-seta`, nome, acao), artes);

  caixa.append(
    el("div", { class: "pd-piso esq", "aria-hidden": "true" }),
    el("div", { class: "pd-piso dir", "aria-hidden": "true" }),
    seta("t-sobe", "Sobe marcha", sobe, _telaArte(artSeta(true), "pd-seta-arte")),
    alavancaCambio(touch, { sobe, desce }),
    seta(
      "t-desce",
      "Reduz marcha",
      desce,
      _telaArte(artSeta(false), "pd-seta-arte"),
      _telaArte(artCoifa(), "pd-coifa"),
    ),
  );
  if (tipo === "trava") caixa.append(pedal("t-emb pd-trava", "Trava", "clutch", artTrava()));
  else if (tipo === "manual") caixa.append(pedal("t-emb", "Embreagem", "clutch", artEmbreagem()));
  caixa.append(pedal("t-freio", "Freio", "brake", artFreio()), pedalAcelerador(touch));
}
