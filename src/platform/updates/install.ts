import { ganchos, RQ_CONFIG } from "../../core";
import { ehNativo } from "../host";
import { criaAtualizacao } from "./engine";

/**
 * Runs ahead of the game: a new version that doesn't even load is taken back all the same. Served sources change at any
 * time and a shell has them on the computer: no cache worker keeps these.
 */
export function instalaAtualizacao(): void {
  const { rqCelular, rqDesktop } = window;
  ganchos.Atualizacao = criaAtualizacao({
    config: RQ_CONFIG,
    celular: rqCelular && ehNativo(rqCelular) ? rqCelular : undefined,
    desktop: rqDesktop,
    trabalhadores: import.meta.env.DEV || rqDesktop ? undefined : navigator.serviceWorker,
    janela: window,
    recarrega: () => location.reload(),
  });
}
