import type { Modo } from "./screens";
import type { modal } from "./ui/dialog";

/** What the rooms below ask of `shell`. Optional: without it the caller goes on without an answer. */
declare module "../core/hooks" {
  interface Ganchos {
    modal?: typeof modal;
    /** The same for what nobody asked for: once the player is free. */
    modalQuandoLivre?: typeof modal;
    /** The current screen. */
    modoDaTela?(): Modo;
  }
}
