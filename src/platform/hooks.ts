import type { AtualizacaoDoJogo } from "./updates/engine";

/** What other rooms ask of `platform` and may be missing. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The update engine, which runs ahead of the game. */
    Atualizacao?: AtualizacaoDoJogo;
  }
}
