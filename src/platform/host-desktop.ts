/*
 * Wraps the desktop bridge as a host by laying its own values over the browser host's, so whatever
 * it doesn't override keeps the browser's answers.
 */
import type { PonteDesktop } from "./desktop-bridge";
import type { Hospedeiro, OpcoesDoComputador } from "./host";
import { hospedeiroNavegador } from "./host-browser";

/**
 * Awaiting inside the try catches rejections as well as throws. Null and undefined become padrao,
 * while a false answer passes through.
 */
async function resposta<T, P>(chama: () => T | Promise<T> | undefined, padrao: P): Promise<T | P> {
  try {
    return (await chama()) ?? padrao;
  } catch {
    return padrao;
  }
}

function semFalha(chama: () => void): void {
  try {
    chama();
  } catch {
    // The shell's failures aren't the game's.
  }
}

const opcoes = (ponte: PonteDesktop): OpcoesDoComputador => ({
  sistema: ponte.plataforma ?? "",
  info: () => resposta(() => ponte.info?.(), null),
  definirGpu: (liga) => resposta(() => ponte.definirGpu?.(!!liga), false),
  definirDiscord: (liga) => resposta(() => ponte.definirDiscord?.(!!liga), false),
  reiniciar: () => semFalha(() => ponte.reiniciar?.()),
  abrirPasta: () => semFalha(() => ponte.abrirPasta?.()),
});

/** The desktop shell: a browser window with the computer's options and links of its own. */
export const hospedeiroDesktop = (ponte: PonteDesktop): Hospedeiro => ({
  ...hospedeiroNavegador(),
  so: "desktop",
  ondeSalva: "neste computador",
  pc: ponte.info ? opcoes(ponte) : null,
  async abre(endereco) {
    // The flag returned tells whether the shell has the operation, not whether the link opened.
    if (!ponte.abrirLink) return false;
    semFalha(() => ponte.abrirLink?.(endereco));
    return true;
  },
});
