import { ganchos } from "../../core";
import { modo } from "../../shell";
import { descarregar } from "../saves/page-sync";
import { instalaPaginaFechada } from "./blocked-page";
import { ligado } from "./cloud-state";
import { conectar, temSessaoGuardada, voltouRede } from "./connection";
import { oauthAqui } from "./providers";
import { veioDoProvedor } from "./provider-return";
import { vigiaSaida } from "./page-leaving";

/** The title has the start of the game for itself, ms. */
const DEPOIS_DA_ABERTURA = 900;

const OLHA_MS = 250;
const TENTATIVAS = 60;
const ASSENTA_MS = 400;

/** Back from a provider's page: the account shows how it went. */
function abreConta(tentativas = TENTATIVAS): void {
  if (modo === "titulo" && document.querySelector("#ui button"))
    setTimeout(() => modo === "titulo" && ganchos.Online?.abrir?.("conta"), ASSENTA_MS);
  else if (tentativas) setTimeout(() => abreConta(tentativas - 1), OLHA_MS);
}

/** Nobody is connected before there is something to connect for. */
export function iniciar(): void {
  if (!ligado()) return;
  if (oauthAqui() && veioDoProvedor()) void conectar().then(() => abreConta());
  else if (temSessaoGuardada()) setTimeout(() => void conectar(), DEPOIS_DA_ABERTURA);
}

export function instalaContaNaPagina(): void {
  instalaPaginaFechada();
  window.addEventListener("online", () => void voltouRede());
  document.addEventListener("visibilitychange", () => document.hidden && void descarregar());
  vigiaSaida();
  window.addEventListener("pagehide", () => void descarregar());
}
