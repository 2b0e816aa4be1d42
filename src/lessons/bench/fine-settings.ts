/*
 * Turns the best mixture and the best timing into one piece of advice and one corrected tune. The
 * mixture is searched for here, in steps, while the timing comes ready in an EstadoPonto; each
 * side gives a Parte, or null when there is nothing to change. The parts that remain are joined in
 * text, looked up together as a reading, and applied one after the other to the tune. The result
 * is the generator's return value, so a caller has to run it to the end.
 */
import type { Build, Tune } from "../../core";
import type { E } from "../../sim";
import {
  type Onde,
  ondeDaMistura,
  ondeDoPonto,
  toquesTxt,
  buscaGicleurEmPartes,
  buscaMapaEmPartes,
  ignComToques,
  mapaComToques,
} from "../../dyno";
import type { ResumoPuxada } from "../../save";
import type { EstadoPonto } from "./mixture-and-timing";
import { enumera } from "../../i18n";

type Rumo = "pobre" | "rica" | "margem" | "passou";

/**
 * A joined key names the mixture first and the timing second, the order in which
 * ajusteFinoEmPartes lists its parts. The lookup there is cast, so the compiler would not notice a
 * changed order or a missing pair.
 */
const LEITURA_FINO = {
  pobre: "a mistura ainda está um pouco pobre: enriqueça um pouco e puxe de novo",
  rica: "a mistura ainda está um pouco rica: empobreça um pouco e puxe de novo",
  margem: "o ponto ainda tem margem: adiante um pouco e puxe de novo",
  passou: "o ponto passou um pouco do melhor: atrase um pouco e puxe de novo",
  "pobre+margem":
    "a mistura ainda está um pouco pobre e o ponto ainda tem margem: enriqueça e adiante um pouco, e puxe de novo",
  "pobre+passou":
    "a mistura ainda está um pouco pobre e o ponto passou um pouco do melhor: enriqueça e atrase um pouco, e puxe de novo",
  "rica+margem":
    "a mistura ainda está um pouco rica e o ponto ainda tem margem: empobreça e adiante um pouco, e puxe de novo",
  "rica+passou":
    "a mistura ainda está um pouco rica e o ponto passou um pouco do melhor: empobreça e atrase um pouco, e puxe de novo",
} as const;

/** The mixture's or the timing's share: in numbers, as a direction, and what it makes of a tune. */
interface Parte {
  txt: string;
  rumo: Rumo;
  /**
   * Takes the tune to change as an argument, so that the timing's change is laid over the
   * mixture's and does not replace it.
   */
  poe(t: Tune): Tune;
}

function* daMistura(id: string, b: Build, t: Tune, E: E): Generator<void, Parte | null> {
  if (E.injecao) {
    const k = (yield* buscaMapaEmPartes(id, b, t)).melhor?.k;
    // Covers both a search without a best value and a best shift of 0.
    if (!k) return null;
    const txt = `TUDO ${toquesTxt(k)} no mapa principal`;
    return { txt, rumo: k > 0 ? "pobre" : "rica", poe: (de) => mapaComToques(E, de, k) };
  }
  const gic = (yield* buscaGicleurEmPartes(id, b, t)).melhor;
  if (!gic || gic === t.gic) return null;
  // A larger best jet means that the fitted one is too lean: from 120 to 125 reads "pobre", from
  // 120 to 115 "rica".
  return { txt: `gicleur ${gic}`, rumo: gic > t.gic ? "pobre" : "rica", poe: (de) => ({ ...de, gic }) };
}

function doPonto({ j, ecu, atual }: EstadoPonto): Parte | null {
  // Without a window there is no setting to recommend, so the timing stays out of the advice.
  if (!j || j.melhor === atual) return null;
  const { melhor } = j;
  // With a module, atual is 0 and melhor counts touches from the present map: -2 reads "passou".
  // With a distributor both are degrees.
  return {
    txt: ecu ? `TUDO ${toquesTxt(melhor)} no ponto por rotação` : `ponto ${melhor}°`,
    rumo: melhor > atual ? "margem" : "passou",
    poe: (de) => (ecu ? ignComToques(de, melhor) : { ...de, ponto: melhor }),
  };
}

export interface AjusteFino {
  /** The exact settings, and the direction alone for a player who finds them by ear. */
  fino: string;
  leitura: string;
  /**
   * The mixture's place when both need work; the timing's only when the mixture needs nothing.
   */
  onde: Onde;
  /** The tune with them. */
  t: Tune;
}

/** The very best setting of an engine that already runs well; null when it has it. */
export function* ajusteFinoEmPartes(
  id: string,
  b: Build,
  t: Tune,
  s: ResumoPuxada,
  pon: EstadoPonto,
): Generator<void, AjusteFino | null> {
  const mistura = yield* daMistura(id, b, t, s.E);
  const partes = [mistura, doPonto(pon)].filter((p) => p !== null);
  if (!partes.length) return null;
  return {
    fino: enumera(
      partes.map(({ txt }) => txt),
      "e",
    ),
    leitura: LEITURA_FINO[partes.map(({ rumo }) => rumo).join("+") as keyof typeof LEITURA_FINO],
    onde: mistura ? ondeDaMistura(s) : ondeDoPonto(s),
    t: partes.reduce((de, { poe }) => poe(de), t),
  };
}
