import { aberturaFalhou } from "./opening-failed";
import { instalaAtualizacao } from "./platform/updates/install";

instalaAtualizacao();

// A script of its own: a version whose game doesn't even load can still be taken back.
import("./game")
  .then(({ joga }) => joga())
  .catch((e: unknown) => {
    window.RQErro?.relatar(e);
    aberturaFalhou(e, "Não consegui carregar o jogo. Recarregue a página.");
  });
