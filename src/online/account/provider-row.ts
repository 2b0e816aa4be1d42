import { el, fill } from "../../platform";
import { semDedo } from "../../shell";
import { ligado } from "./cloud-state";
import { nomeProvedor, oauthAqui, type Provedor, provedores } from "./providers";

/**
 * One button for each provider that this server knows. They come late, so their place is kept: it ends a form, and nothing
 * below or above moves under a finger.
 */
export function linhaDeProvedores(escolhe: (p: Provedor) => void): HTMLElement | null {
  if (!oauthAqui() || !ligado()) return null;
  const linha = el("div", { class: "fila onl-provedores" });
  const botao = (p: Provedor): HTMLElement =>
    el("button", { class: "btn estica", type: "button", onclick: () => escolhe(p) }, `Entrar com ${nomeProvedor(p)}`);
  void provedores().then((lista) => semDedo(() => fill(linha, lista.map(botao))));
  return linha;
}
