import { ESTADO, ligado } from "../account/cloud-state";
import { SEM_CONEXAO } from "../account/error-texts";
import { temSessaoGuardada } from "../doors/account";
import { aviso, bt } from "./pieces";
import { irAba } from "./window";

/** Why a tab that needs an account can't show anything, with the way out of it; null when somebody is signed in. */
export function semConta(texto: string, tom: "" | "tb" = ""): HTMLElement | null {
  if (!ligado()) return aviso("Online", "O online não está configurado nesta versão.");
  if (ESTADO.usuario) return null;
  // The account is there, only its server isn't: it is looked for by itself.
  if (temSessaoGuardada()) {
    const conectando = ESTADO.status !== "sem internet";
    return conectando ? aviso("Conta", "Conectando…") : aviso("Sem internet", SEM_CONEXAO, "al");
  }
  return aviso(
    "Conta",
    texto,
    tom,
    bt("Entrar ou criar conta", () => irAba("conta"), { pri: true }),
  );
}
