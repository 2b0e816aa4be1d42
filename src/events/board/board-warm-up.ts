import { previewCarroEmPartes } from "../../art";
import { emFatias, quandoFolgar, S } from "../../core";
import { perigosEmPartes, race } from "../../race";
import { buildOf, tuneOf } from "../../save";
import { modo } from "../../shell";
import { predictETEmPartes } from "../../sim";
import { ehCorrida, type ItemDeCorrida } from "./board-items";
import { ofertasEmPartes, quadroAberto } from "./daily-board";
import { quemEspera } from "./rival-card";

/** The game, the day and the car whose flyers are painted. */
let pintado = "";

/** The races of the day, and what the card before them asks for: that takes longer than a frame. */
function* corridasDoDia(): Generator<void, ItemDeCorrida[]> {
  const itens = yield* ofertasEmPartes();
  const [b, t] = [buildOf(S.cur), tuneOf(S.cur)];
  for (const local of ["rua", "pista"]) yield* predictETEmPartes(S.cur, b, t, local, null, "assistido");
  yield* perigosEmPartes(S.cur, b, t);
  return itens.filter(ehCorrida);
}

/** A dropped frame goes unseen there. A game that was closed meanwhile has no board. */
const sossego = (): boolean => !!S && (modo === "hub" || (modo === "corrida" && race?.fase === "fim"));

/**
 * Paints the cars of today's flyers one by one while nobody waits. The board itself is made only when it is looked at:
 * its races suit the car as it stands then.
 */
export function aqueceQuadro(): void {
  if (!S) return;
  const chave = `${S.criado} ${S.dia} ${S.ato} ${S.nivel} ${S.cur}`;
  if (chave === pintado || !quadroAberto()) return;
  pintado = chave;
  const seSossegado = (faz: () => void): void =>
    quandoFolgar(() => {
      if (pintado !== chave) return;
      if (sossego()) faz();
      else pintado = "";
    });
  const pinta = (itens: ItemDeCorrida[]): void => {
    const it = itens.shift();
    if (!it) return;
    const { car, b } = quemEspera(it);
    emFatias(previewCarroEmPartes(car, b!), () => seSossegado(() => pinta(itens)));
  };
  const jogo = S;
  seSossegado(() =>
    emFatias(corridasDoDia(), (itens) => seSossegado(() => pinta(itens)), { espera: () => S === jogo }),
  );
}
