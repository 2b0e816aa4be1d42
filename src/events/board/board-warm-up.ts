import { previewCarroEmPartes } from "../../art";
import { emFatias, quandoFolgar, S } from "../../core";
import { race } from "../../race";
import { modo } from "../../shell";
import { ehCorrida } from "./board-items";
import { ofertasDoDia, quadroAberto } from "./daily-board";
import { escadaEmPartes } from "../rivals/ladder-times";
import { quemEspera } from "./rival-card";

/** The day and the car whose flyers are painted. */
let pintado = "";

function* escadaInteira(): Generator<void, void> {
  yield* escadaEmPartes("rua");
  yield* escadaEmPartes("pista");
}

/** A dropped frame goes unseen there. A game that was closed meanwhile has no board. */
const sossego = (): boolean => !!S && (modo === "hub" || (modo === "corrida" && race?.fase === "fim"));

/**
 * Paints the cars of today's flyers one by one while nobody waits. The board itself is made only when it is looked at:
 * its races suit the car as it stands then.
 */
export function aqueceQuadro(): void {
  const chave = `${S.dia} ${S.ato} ${S.nivel} ${S.cur}`;
  if (chave === pintado || !quadroAberto()) return;
  pintado = chave;
  const seSossegado = (faz: () => void): void =>
    quandoFolgar(() => {
      if (pintado !== chave) return;
      if (sossego()) faz();
      else pintado = "";
    });
  const pintaTodos = (): void => {
    const itens = ofertasDoDia().filter(ehCorrida);
    const pinta = (): void => {
      const it = itens.shift();
      if (!it) return;
      const { car, b } = quemEspera(it);
      emFatias(previewCarroEmPartes(car, b!), () => seSossegado(pinta));
    };
    pinta();
  };
  // The offers ask for the whole ladder's times.
  seSossegado(() => emFatias(escadaInteira(), () => seSossegado(pintaTodos)));
}
