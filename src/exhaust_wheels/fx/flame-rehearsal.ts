import { emFatias } from "../../core";
import { canvasDe, liberaCanvas } from "../../platform";
import type { BocaEscape } from "../hooks";
import { combustivelDe } from "./effect-owner";
import { estadoChama } from "./flame-state";
import { chamasEscape, type OpcoesDeChama } from "./flames";
import { folhaDeTufos } from "./wastegate-jet";

/** Frames that a launch limiter burns for until most of its flames were seen. */
const QUADROS = 180;

const ENSAIADOS = new WeakSet<object>();

/**
 * Burns a car's launch limiter once where nobody sees it, between the frames: when it lights on the line, its flames,
 * their light and their smoke are painted, and so is what its wastegate blows out.
 */
export function ensaiaChamas(dono: object, boca: BocaEscape, o: OpcoesDeChama): void {
  if (ENSAIADOS.has(dono)) return;
  ENSAIADOS.add(dono);
  const [c, g] = canvasDe(1, 1);
  const ensaio = { ...o, tipo: "2step", dono: {}, comb: combustivelDe(dono) } as const;
  // It burns already: a fire that begins would throw the race's dice.
  Object.assign(estadoChama(ensaio.dono), { tipo: ensaio.tipo, ult: 0, falta: -1 });
  const queima = function* (): Generator<void, void> {
    folhaDeTufos();
    for (let i = 1; i <= QUADROS; i++) {
      chamasEscape(g, 0, 0, boca, { ...ensaio, agora: i / 60 });
      yield;
    }
  };
  emFatias(queima(), () => liberaCanvas(c));
}
