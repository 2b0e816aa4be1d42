import { quandoFolgar, semTrabalhos } from "../../core";
import { protege } from "../../shell";
import { proximoPasso } from "./guide";

/** Turns in which the next step may bring up another question. */
const PERGUNTAS = 4;

/** While the player reads something else, and `espera` holds, the advice is worked out that the garage shows next. */
export function preparaPasso(espera: () => boolean, resta = PERGUNTAS): void {
  semTrabalhos(() =>
    quandoFolgar(() => {
      if (!resta || !espera()) return;
      protege("próximo passo", proximoPasso);
      preparaPasso(espera, resta - 1);
    }),
  );
}
