import { ganchos } from "../../core";
import { el } from "../../platform";
import { limpaApelido, limpaNumero } from "../account/typed-texts";

/** Team, nickname and number of a driver. In a narrow row the nickname gives way. */
export const quemE = (p: { user_id: string; apelido: string; numero: number }): HTMLElement =>
  el(
    "b",
    { class: "onl-quem", translate: "no" },
    ganchos.Equipes?.tagDe(p.user_id),
    el("span", null, limpaApelido(p.apelido)),
    el("span", null, `\u00a0#${limpaNumero(p.numero)}`),
  );
