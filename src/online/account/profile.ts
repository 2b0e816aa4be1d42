import { nivelPiloto } from "../../career";
import { type Perfil, VISUAL_MAX } from "../../contract";
import { modeloDe, S } from "../../core";
import { salvarDaConta } from "../../save";
import { toast } from "../../shell";
import { msgErro } from "./blocked-page";
import { avisa, convidado, ESTADO } from "./cloud-state";
import { limpaApelido, limpaNumero } from "./typed-texts";

export type Feito = { ok: true; erro?: undefined } | { ok?: undefined; erro: string };

export const apelido = (): string =>
  ESTADO.perfil
    ? limpaApelido(ESTADO.perfil.apelido)
    : limpaApelido(ESTADO.usuario?.user_metadata.apelido || S?.piloto?.apelido);

export const numero = (): number =>
  limpaNumero(ESTADO.perfil?.numero ?? ESTADO.usuario?.user_metadata.numero ?? S?.piloto?.numero);

/** Who is signed in, for the player's own eyes. */
export function quem(): string {
  if (!ESTADO.usuario) return "";
  return `${apelido()} #${numero()} · ${convidado() ? "convidado" : ESTADO.usuario.email}`;
}

/** Moderation answers no sooner: the game has been read by then, ms. */
const DEPOIS_DE_ENTRAR = 1_500;

/** Reads the account's public row, or writes its first one. */
export async function carregarPerfil(): Promise<void> {
  const { cliente, usuario } = ESTADO;
  if (!cliente || !usuario) return;
  setTimeout(() => void confereLiberacao(), DEPOIS_DE_ENTRAR);
  const { apelido: nome, numero: num } = usuario.user_metadata;
  try {
    const perfil =
      (await cliente.chama("perfil_le", {})) ??
      (await cliente.chama("perfil_cria", {
        p_dados: {
          apelido: limpaApelido(nome || S?.piloto?.apelido),
          numero: limpaNumero(num ?? S?.piloto?.numero),
        },
      }));
    if (ESTADO.usuario?.id === usuario.id) ESTADO.perfil = perfil;
  } catch (e) {
    console.warn("[nuvem] perfil", e);
  }
}

/** What others see of the driver besides the name: each part only while it is fit to be sent. */
function doJogo(): Partial<Omit<Perfil, "id">> {
  if (!S?.piloto) return {};
  const { visual } = S.piloto;
  const carro = modeloDe(S.cur);
  return {
    ...(JSON.stringify(visual ?? {}).length < VISUAL_MAX && { visual: { ...visual } }),
    ...(/^[a-z0-9_]{1,32}$/.test(carro) && { carro }),
    nivel: Math.min(99, Math.max(0, nivelPiloto().n)),
  };
}

export async function salvarPerfil(novo: { apelido: unknown; numero: unknown }): Promise<Feito> {
  const { cliente, usuario } = ESTADO;
  if (!cliente || !usuario) return { erro: "Entre na conta primeiro." };
  const p_dados = { apelido: limpaApelido(novo.apelido), numero: limpaNumero(novo.numero), ...doJogo() };
  try {
    const perfil = await cliente.chama("perfil_atualiza", { p_dados });
    if (ESTADO.usuario?.id === usuario.id) ESTADO.perfil = perfil;
    avisa();
    return { ok: true };
  } catch (e) {
    return { erro: msgErro(e) };
  }
}

/** Moderation may have cleared a game that looked changed from outside. True when it has. */
export async function confereLiberacao(): Promise<boolean> {
  const { cliente, usuario } = ESTADO;
  const jogo = S;
  if (!cliente || !usuario || !jogo?.editado) return false;
  try {
    const em = Date.parse((await cliente.chama("minha_conta_liberada", {})) ?? "");
    if (!(em >= (jogo.editadoEm ?? 0)) || S !== jogo || ESTADO.usuario?.id !== usuario.id) return false;
    delete jogo.editado;
    delete jogo.editadoEm;
    salvarDaConta();
    toast("Sua conta foi conferida e liberada: o jogo voltou a valer no ranking.", "ok");
    return true;
  } catch {
    return false;
  }
}
