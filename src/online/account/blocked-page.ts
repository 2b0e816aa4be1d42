import { RQ_CONFIG } from "../../core";
import { redeErro, SEM_CONEXAO, textoDaFalha } from "./error-texts";

const MSG_BLOQUEIO =
  "Esta página não deixa o jogo falar com o servidor: é o que acontece quando ele abre na área fechada de um assistente. A sua internet está boa. Para usar a conta, jogue pelo app do celular, pela versão de PC ou pela página do jogo em uma loja.";

/** The page has refused a connection to the server, and will refuse every other. */
let bloqueadoNaPagina = false;

function noteRecusa({ effectiveDirective, violatedDirective, blockedURI }: SecurityPolicyViolationEvent): void {
  const url = RQ_CONFIG.backend?.url;
  if (!url || !/connect-src|default-src/.test(`${effectiveDirective} ${violatedDirective}`)) return;
  if (blockedURI.includes(new URL(url, location.href).host)) bloqueadoNaPagina = true;
}

export const instalaPaginaFechada = (): void => document.addEventListener("securitypolicyviolation", noteRecusa);

const semRede = (): string => (bloqueadoNaPagina ? MSG_BLOQUEIO : SEM_CONEXAO);

/** What an error means, for the player. */
export const msgErro = (e: unknown, padrao?: string): string => (redeErro(e) ? semRede() : textoDaFalha(e, padrao));

/** Why there is no client. */
export const semServidor = (ligado: boolean): string =>
  ligado ? semRede() : "O online não está configurado nesta versão.";
