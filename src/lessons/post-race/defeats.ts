import { arredonda, type Corrida, type Race, S } from "../../core";
import { aposPassadaHistoria, etPrevisto, previsaoDaCorrida } from "../../race";
import { CORRIDAS } from "../../rules";
import { chaveRival } from "../../story";
import { maiorErro, perdidoNasTrocas, type PiorErro } from "./driver-faults";

/** What the player's last defeat by somebody tells, as it was driven. */
export interface Derrota extends Partial<PiorErro> {
  /** Defeats since the last win. */
  n: number;
  /** Behind at the line, reactions included, s; null without a time. */
  falta: number | null;
  /** What the car could have run, s. */
  podia: number;
  /** What the player's shifts cost, also when something else cost more, s. */
  trocas?: number;
}

declare module "../../core/records" {
  interface Save {
    /** Who beats the player, by `chaveDaDerrota`. */
    derrotas?: Record<string, Derrota>;
  }
}

/** A race of the circuit, somebody with a name, a class of the national series, or a kind of race. */
export const chaveDaDerrota = ({ fase, slot, etapa, regras, tipo, rival }: Corrida): string =>
  fase !== undefined ? `${fase}:${slot}` : (chaveRival(rival) ?? (etapa && regras ? regras : tipo));

export const derrotaPara = (chave: string): Derrota | null =>
  S.derrotas && Object.hasOwn(S.derrotas, chave) ? S.derrotas[chave] : null;

function anota(c: Corrida, R: Race, venceu: boolean, rt: number | null, et: number | null): void {
  const { rival, s } = R;
  if (!rival || CORRIDAS[c.tipo].treino || c.online || c.decidida || s.broke) return;
  const chave = chaveDaDerrota(c);
  const { [chave]: antes, ...outras } = S.derrotas ?? {};
  if (venceu) {
    S.derrotas = outras;
    return;
  }
  const falta = rt === null || et === null ? null : arredonda(et + rt - rival.et - Math.max(0, rival.rt), 3);
  const podia = arredonda(etPrevisto(previsaoDaCorrida(s.id, s.b, s.t, R.local, R.dist), R.dist), 3);
  const pior = maiorErro(c, R, rt, et);
  const erros = pior && {
    ...pior,
    custou: pior.custou && arredonda(pior.custou, 3),
    aoTodo: arredonda(pior.aoTodo, 3),
  };
  S.derrotas = {
    ...outras,
    [chave]: { n: (antes?.n ?? 0) + 1, falta, podia, trocas: arredonda(perdidoNasTrocas(R, et), 3), ...erros },
  };
}

/** Every race keeps what its defeat tells: the next step goes by it. */
export function instalaDerrotas(): void {
  aposPassadaHistoria.estende("derrotas", (antes) => (c, R, ...resto) => {
    anota(c, R, ...resto);
    return antes(c, R, ...resto);
  });
}
