import { ganchos, RQ_CONFIG } from "../../core";
import { estaLivre, modo } from "../../shell";
import { temSessaoGuardada, veioDoProvedor } from "../doors/account";
import { descarregar } from "../saves/page-sync";
import { instalaPaginaFechada } from "./blocked-page";
import { conectar, voltouRede } from "./connection";
import { oauthAqui } from "./providers";
import { vigiaSaida } from "./page-leaving";

const OLHA_MS = 250;
const TENTATIVAS = 60;
const ASSENTA_MS = 400;

/** Back from a provider's page: the account shows how it went. */
function abreConta(tentativas = TENTATIVAS): void {
  if (modo === "titulo" && estaLivre() && document.querySelector("#ui button"))
    setTimeout(() => modo === "titulo" && ganchos.Online?.abrir?.("conta"), ASSENTA_MS);
  else if (tentativas) setTimeout(() => abreConta(tentativas - 1), OLHA_MS);
}

/** Nobody is connected before there is something to connect for. A beta's gate does it itself. */
export function comecaConta(): void {
  if (oauthAqui() && veioDoProvedor()) void conectar().then(() => abreConta());
  else if (temSessaoGuardada() && !RQ_CONFIG.beta) void conectar();
}

export function instalaContaNaPagina(): void {
  instalaPaginaFechada();
  window.addEventListener("online", () => void voltouRede());
  document.addEventListener("visibilitychange", () => document.hidden && void descarregar());
  vigiaSaida();
  window.addEventListener("pagehide", () => void descarregar());
}
