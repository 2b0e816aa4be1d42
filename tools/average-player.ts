import { deUmaVez, ganchos, S } from "../src/core";
import { corrida, etPrevisto, previsaoDaCorrida, race } from "../src/race";
import { buildOf, passarDia, tuneOf } from "../src/save";
import { valorVendaCarro } from "../src/workshop";
import { type OpcoesDoGuiado, type PassoDado, seguePeloGuia } from "./guided-player";
import { deixaResultado, terminaPassada } from "./played-moments";

/** Somebody who plays every evening, neither well nor badly: reacts in 0.2 s, misses two shifts in ten, follows the card. */
const REACAO = 0.2;
/** Up to so much sooner or later than that, s. */
const OSCILA = 0.1;
const ERRA = 0.2;
const TROCAS = 3;
const CUSTA = 0.15;
/** The best of his runs takes this share less of the time that the car is predicted. */
const CAPRICHA = 0.02;

export interface Semana {
  dia: number;
  ato: number;
  caixa: number;
  carro: number;
  /** Time over 201 m of the street, s. */
  et: number;
  vitorias: number;
}

const meuTempo = (): number => previsaoDaCorrida(S.cur, buildOf(S.cur), tuneOf(S.cur), "rua", 201).et;

export function jogaNaMedia(
  dias: number,
  r: () => number,
  dialogo: OpcoesDoGuiado["dialogo"],
): { semanas: Semana[]; presos: string[]; passos: PassoDado[] } {
  const semanas: Semana[] = [];
  const presos: string[] = [];
  let vitorias = 0;

  /** What the car of the open race runs, from the line or on the move. */
  const anda = (): number => {
    const { s, local, dist } = race!;
    const eu = { nome: "", car: s.id, b: s.b, t: s.t };
    if (corrida!.rolando) return deUmaVez(ganchos.rolagemRival!(eu, { ...corrida! }, { local, dist })).run.s.t201!;
    return etPrevisto(previsaoDaCorrida(s.id, s.b, s.t, local, dist), dist);
  };
  const corre = (): void => {
    const erros = Array.from({ length: TROCAS }, r).filter((v) => v < ERRA).length;
    const et = anda() * (1 - CAPRICHA * r()) + CUSTA * erros;
    const rt = REACAO + OSCILA * (2 * r() - 1);
    const [R, c] = [race!, corrida!];
    if (c.bracket) {
      // Whoever dials a time keeps it every other time.
      terminaPassada(r() < 0.5, { rt });
      return;
    }
    Object.assign(R, { fase: "run", greenAt: 2, released: 2 + rt });
    Object.assign(R.s, { t201: c.dist === 402 ? 0.65 * et : et, tFim: et, v201: 30, vmax: 30 });
    deixaResultado();
  };

  const anota = (): void => {
    if (S.dia < 7 * (semanas.length + 1)) return;
    semanas.push({
      dia: S.dia,
      ato: S.ato,
      caixa: S.money,
      carro: valorVendaCarro(S.cur),
      et: Number(meuTempo().toFixed(2)),
      vitorias: S.stats.vitorias - vitorias,
    });
    vitorias = S.stats.vitorias;
  };

  const passos = seguePeloGuia({
    dias,
    corre,
    dialogo,
    preso: (passos) => {
      presos.push(passos);
      passarDia();
    },
    amanhece: anota,
  });
  return { semanas, presos, passos };
}
