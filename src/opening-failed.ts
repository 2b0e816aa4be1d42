import { ganchos } from "./core";
import { el } from "./platform/canvas/elements";
import { partesDoErro } from "./platform/early/error-kinds";

/** The game won't reach its title: the player reads why, and a new version is taken back. */
export function aberturaFalhou(e: unknown, aviso: string): void {
  console.error(e);
  ganchos.Atualizacao?.falhouAbertura("a abertura falhou: " + partesDoErro(e).msg);
  window.splashPronto?.();
  document.body.append(el("p", { id: "abertura-falhou", role: "alert" }, aviso));
}
