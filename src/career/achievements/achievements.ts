/*
 * Keeps the list of achievements, pays each one once per save and draws the list for the diamond
 * window. Other code reports an event with its kind and data to conquistaEvento, which tests the
 * lines of that kind that aren't done yet, notes the game day in S.conq and pays the diamonds.
 * Some conditions read the event, others the running totals in S.stats, so those totals must be up
 * to date before the event is reported. An entry in S.conq is what marks an achievement as done,
 * both for paying and for showing.
 */
import { el } from "../../platform";
import { ganchos, S } from "../../core";
import { toast } from "../../shell";
import { ganharDiamantes } from "../wallet/diamonds";

declare module "../../core/records" {
  interface Save {
    /** Achievements by id, with the game day of each. */
    conq?: Record<string, number>;
  }
}

/** What each kind of event tells. */
export interface DadosDaConquista {
  passada: {
    venceu: boolean;
    /** Time over 201 m, s. */
    et: number | null;
    /**
     * Reaction time, s; null when there is none. A foul start doesn't earn rt0, however quick.
     */
    rt: number | null;
    foul: boolean;
    /** m/s. */
    vmax: number;
    /**
     * Must be above 6 to earn empina; exactly 6 doesn't.
     */
    wheelie: number;
    /** How far the parachute is open, 0 to 1. */
    chute: number;
  };
  dyno: { cv: number };
  peca: { cat: string; id: string };
  nivel: { n: number };
  /**
   * 1 is the winner; up to 3 earns cba.
   */
  cba: { pos: number };
}

export type TipoDeConquista = keyof DadosDaConquista;

export interface Conquista {
  id: string;
  nome: string;
  desc: string;
  /** Diamonds that it pays. */
  dia: number;
  tipo: TipoDeConquista;
  /**
   * Takes never so that conditions for different kinds of data fit in one list. The compiler can't
   * check a call then: whoever calls it must first compare tipo with the kind of the event.
   */
  feita: (d: never) => boolean;
}

/**
 * Ties the condition to the data of its kind while the line is written, so a dyno condition can't
 * read et. The type is lost once the line is in the list.
 */
const linha = <T extends TipoDeConquista>(
  tipo: T,
  [id, nome, desc, dia]: readonly [id: string, nome: string, desc: string, dia: number],
  feita: (d: DadosDaConquista[T]) => boolean,
): Conquista => ({ id, nome, desc, dia, tipo, feita });

/**
 * Ignores the event and reads the save when it is tested. The win must already be counted: with 9
 * in the stats, the tenth win wouldn't earn v10 until the next run.
 */
const vitorias = (n: number) => (): boolean => S.stats.vitorias >= n;

/**
 * Strictly below: a run of exactly 10 s doesn't earn et10, and a run without a time earns none of
 * these.
 */
const abaixoDe =
  (s: number) =>
  ({ et }: DadosDaConquista["passada"]): boolean =>
    et !== null && et < s;

/** In the order in which they are shown and announced. */
export const CONQUISTAS: readonly Conquista[] = [
  linha("passada", ["v1", "Primeira vitória", "Ganhe uma corrida.", 5], (d) => d.venceu),
  linha("passada", ["v10", "Dez na conta", "Ganhe 10 corridas.", 10], vitorias(10)),
  linha("passada", ["v50", "Rei da avenida", "Ganhe 50 corridas.", 30], vitorias(50)),
  linha("passada", ["et10", "Abaixo de 10", "Faça os 201 m abaixo de 10 s.", 5], abaixoDe(10)),
  linha("passada", ["et8", "Abaixo de 8", "Faça os 201 m abaixo de 8 s.", 10], abaixoDe(8)),
  linha("passada", ["et7", "Casa dos 6", "Faça os 201 m abaixo de 7 s.", 15], abaixoDe(7)),
  linha("passada", ["et6", "Casa dos 5", "Faça os 201 m abaixo de 6 s.", 25], abaixoDe(6)),
  linha("passada", ["et5", "Força Livre", "Faça os 201 m abaixo de 5 s.", 50], abaixoDe(5)),
  linha("passada", ["v200", "200 na placa", "Passe a chegada acima de 200 km/h.", 15], (d) => d.vmax * 3.6 >= 200),
  linha(
    "passada",
    ["rt0", "Reflexo de piloto", "Largue com reação abaixo de 0,020 s.", 15],
    (d) => d.rt !== null && d.rt < 0.02 && !d.foul,
  ),
  linha("passada", ["empina", "Grau", "Empine a frente na largada (tração traseira).", 10], (d) => d.wheelie > 6),
  linha("passada", ["chute", "Abre o paraquedas!", "Pare usando o paraquedas.", 5], (d) => d.chute > 0.5),
  linha("dyno", ["dino500", "500 cv", "Puxe 500 cv no dinamômetro.", 15], (d) => d.cv >= 500),
  linha("dyno", ["dino1000", "Mil cavalos", "Puxe 1.000 cv no dinamômetro.", 40], (d) => d.cv >= 1000),
  linha(
    "peca",
    ["v20", "Vinte válvulas", "Instale um cabeçote 20V.", 10],
    (d) => d.cat === "cabecote" && d.id === "v20",
  ),
  linha("nivel", ["nivel10", "Piloto nível 10", "Chegue ao nível 10 de piloto.", 25], (d) => d.n >= 10),
  linha("cba", ["cba", "Pódio no Brasileiro", "Termine uma etapa da CBA entre os 3 primeiros.", 25], (d) => d.pos <= 3),
  linha(
    "passada",
    ["dif10", "Mão firme", "Ganhe 10 corridas no Difícil ou no Lenda.", 15],
    () => (S.stats.vitDificil ?? 0) >= 10,
  ),
  linha(
    "passada",
    ["lenda25", "Lenda da avenida", "Ganhe 25 corridas no Lenda.", 30],
    () => (S.stats.vitLenda ?? 0) >= 25,
  ),
];

/**
 * Milliseconds between paying and announcing. The achievements of one event all wait equally long.
 */
const ANTES_DO_TOAST = 1400;

/**
 * The game day, or null when not done. Callers compare with null, since a day 0 would also be
 * falsy. Only the record's own keys count, so an id named like something every object inherits
 * wouldn't look done.
 */
const diaDaConquista = (id: string): number | null => (S.conq && Object.hasOwn(S.conq, id) ? S.conq[id] : null);

/**
 * Counts along the list, so an id in the save that no line has any more isn't counted.
 */
export const conquistasFeitas = (): number => CONQUISTAS.filter(({ id }) => diaDaConquista(id) !== null).length;

/** Pays and announces the achievements that an event meets. */
export function conquistaEvento<T extends TipoDeConquista>(tipo: T, d: DadosDaConquista[T]): void {
  // Without a loaded save there is nothing to note or pay.
  if (!S) return;
  const conq = (S.conq ??= {});
  // The whole list is tested before anything is paid, so one event can earn several. A first win
  // in 7.5 s earns v1, et10 and et8, which pay 5, 5 and 10. The cast holds because tipo is
  // compared first.
  const novas = CONQUISTAS.filter((c) => c.tipo === tipo && diaDaConquista(c.id) === null && c.feita(d as never));
  for (const { id, nome, dia } of novas) {
    // Noted first: the diamonds save the game.
    conq[id] = S.dia;
    ganharDiamantes(dia, "", true);
    // Uses only the name and the diamonds taken from the line, so it doesn't matter if another
    // save is loaded before it runs.
    setTimeout(() => {
      ganchos.somUi?.("vitoria");
      toast(`🏆 Conquista: ${nome} (+${dia} 💎)`, "ok");
    }, ANTES_DO_TOAST);
  }
}

/** The list of the diamond window. */
export const listaDeConquistas = (): HTMLElement =>
  el(
    "div",
    { class: "conquistas" },
    CONQUISTAS.map(({ id, nome, desc, dia }) => {
      // The day when done, null when not: it picks the class, the icon and whether the chip shows
      // the prize or the day.
      const feita = diaDaConquista(id);
      return el(
        "div",
        { class: feita === null ? "linha conquista" : "linha conquista feita" },
        el("span", { class: "linha-ic" }, feita === null ? "🔒" : "🏆"),
        el("span", { class: "linha-txt" }, el("b", null, nome), el("small", null, desc)),
        feita === null ? el("span", { class: "chip" }, `${dia} 💎`) : el("span", { class: "chip ok" }, `dia ${feita}`),
      );
    }),
  );
