import { el, type Filho } from "../../platform";
import { fotoDoRosto } from "../../characters";

/** What somebody says, beside their portrait. */
export const avisoPersonagem = (id: string, nome: string, fala: string, extra?: Filho): HTMLElement =>
  el(
    "div",
    { class: "aviso personagem" },
    fotoDoRosto(id),
    el("div", { class: "linha-txt" }, el("b", null, nome), el("span", null, fala), extra),
  );
