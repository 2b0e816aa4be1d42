import { ganchos } from "../../core";
import { Plataforma, store } from "../../platform";
import { CHAVE_MARCAS } from "../saves/page-sync";
import { msgErro } from "./blocked-page";
import { diz, ESTADO } from "./cloud-state";
import { esqueceConta } from "./connection";
import { respostaDaFalha } from "./error-texts";
import type { Feito } from "./profile";

/** Nobody waits longer than this for the others to be told, ms. */
const AVISA_MS = 1_500;

/** What was waiting to go up is dropped with the account. Another tab may have signed somebody else in meanwhile. */
function terminou(conta: string | undefined): void {
  if (ESTADO.usuario?.id !== conta) return;
  ESTADO.cliente?.poeSessao(null);
  esqueceConta();
  diz("sem conta");
}

export async function sair(): Promise<void> {
  const { cliente, usuario } = ESTADO;
  if (!cliente) return;
  await ganchos.RachaOnline?.encerrar?.();
  await Plataforma.prazo(ganchos.Online?.sairOnline?.(), AVISA_MS);
  await Plataforma.prazo(cliente.acesso(), AVISA_MS);
  const despedida = cliente.conta("sair", { todas: false });
  // Without a network the device forgets the account all the same.
  terminou(usuario?.id);
  await Plataforma.prazo(despedida, AVISA_MS);
}

/** The server says in its own words why an account stays. */
function fraseDaRecusa(e: unknown): string | null {
  const { erro, error } = respostaDaFalha(e);
  const frase = erro ?? error;
  return typeof frase === "string" && frase ? frase : null;
}

export async function excluirConta(): Promise<Feito> {
  const { cliente, usuario } = ESTADO;
  if (!cliente || !usuario) return { erro: "Entre na conta primeiro." };
  try {
    const r = await cliente.conta("excluir", {});
    if (r?.ok !== true) return { erro: "O servidor não confirmou a exclusão. Tente de novo." };
  } catch (e) {
    return { erro: fraseDaRecusa(e) ?? msgErro(e, "O servidor não conseguiu excluir agora. Tente de novo.") };
  }
  void ganchos.RachaOnline?.encerrar?.();
  store.del(CHAVE_MARCAS);
  terminou(usuario.id);
  return { ok: true };
}
