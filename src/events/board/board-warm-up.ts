import { previewCarroEmPartes } from "../../art";
import { emFatias, quandoFolgar, S } from "../../core";
import { race } from "../../race";
import { buildOf, tuneOf } from "../../save";
import { modo } from "../../shell";
import { predictETEmPartes, reservNecessario } from "../../sim";
import { ehCorrida } from "./board-items";
import { ofertasDoDia, quadroAberto } from "./daily-board";
import { escadaEmPartes } from "../rivals/ladder-times";
import { quemEspera } from "./rival-card";

/** The day and the car whose flyers are painted. */
let pintado = "";

/** The ladder's times and the player's own: the offers ask for all of them, and the card of a race for the last. */
function* tempos(): Generator<void, void> {
  for (const local of ["rua", "pista"] as const) {
    yield* escadaEmPartes(local);
    const [b, t] = [buildOf(S.cur), tuneOf(S.cur)];
    yield* predictETEmPartes(S.cur, b, t, local);
    yield* predictETEmPartes(S.cur, b, t, local, null, "assistido");
  }
  // That card also says whether the tank is large enough.
  reservNecessario(S.cur, buildOf(S.cur), tuneOf(S.cur));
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
  seSossegado(() => emFatias(tempos(), () => seSossegado(pintaTodos)));
}
