import { condDe, passarDia, setCond, difAtual } from "../save";
import { ganchos, S } from "../core";
import { corrida, race } from "../race";
import { aqueceHub } from "../city";
import { modo } from "../shell";
import { renderQuadro } from "./board/board-window";
import { instalaPremiosDoQuadro } from "./board/board-prizes";
import { aqueceQuadro } from "./board/board-warm-up";
import { instalaCategorias } from "./classes/install";
import { aqueceEscada } from "./rivals/ladder-times";
import { entrarTreino, entrarTreino402 } from "./board/practice";
import { ajustaRivalDificuldade } from "./difficulty/rival-by-level";
import { instalaNacional } from "./national/install";
import { instalaRolando } from "./rolling/install";
import { instalaPistaMolhada } from "./wet-track";

/** The title stands by then, ms. */
const DEPOIS_DA_ABERTURA = 2000;

/** Passes the day also in a race that by itself passes none: a competition calls it when it is over. */
export let _passarDiaBase = (): void => passarDia();

/** The level, and the tickets of a competition, change what the rooms below do. */
function instalaDificuldade(): void {
  instalaPistaMolhada();
  instalaPremiosDoQuadro();
  ganchos.ajustaRivalDificuldade = function* (c) {
    try {
      yield* ajustaRivalDificuldade(c);
    } catch (e) {
      // The race goes on with the rival as it was.
      console.warn("dificuldade: rival sem ajuste", e);
    }
  };
  setCond.estende("events", (antes) => (id, chave, valor) => {
    const { desgaste } = difAtual();
    if (desgaste !== 1 && modo === "corrida" && race && id === S?.cur) {
      const velho = condDe(id, chave);
      if (valor < velho) valor = velho - (velho - valor) * desgaste;
    }
    antes(id, chave, valor);
  });
  _passarDiaBase = passarDia.estende("events", (antes) => () => {
    if (modo !== "corrida" || !corrida?.semDia) antes();
  });
}

export function instalaEventos(): void {
  instalaCategorias();
  instalaRolando();
  instalaNacional();
  instalaDificuldade();
  Object.assign(ganchos, {
    entrarTreino,
    entrarTreino402,
    renderQuadro,
  } satisfies Partial<typeof ganchos>);
  aqueceHub.estende("events", (antes) => () => {
    aqueceQuadro();
    antes();
  });
}

/** What the board needs is worked out while nobody waits for it: behind the title, and behind a race's result. */
export function instalaEventosNaPagina(): void {
  setTimeout(aqueceEscada, DEPOIS_DA_ABERTURA);
  passarDia.estende("events", (antes) => () => {
    antes();
    aqueceQuadro();
  });
}
