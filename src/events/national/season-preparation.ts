import { emFatias, type Save, S } from "../../core";
import { temporadaEmPartes, temporadaInteira } from "./season";
import { type TemporadaCBA, temporadaAberta } from "./stage-record";

/** A season whose cars are being set up while the game goes on. */
export interface Preparo {
  cat: string;
  jogo: Save;
  dia: number;
  /** Drivers who are ready, by name. */
  passaram: string[];
  pronta: TemporadaCBA | null;
  falhou: boolean;
  /** Told of every step. */
  aoAndar: (() => void) | null;
}

/** The last one asked for: an older one that isn't ready is dropped. */
let atual: Preparo | null = null;

function* enquantoQuerem(p: Preparo, partes: Generator<void, TemporadaCBA>): Generator<void, TemporadaCBA | null> {
  while (atual === p) {
    const parte = partes.next();
    if (parte.done) return parte.value;
    yield;
  }
  return null;
}

function comeca(p: Preparo): void {
  const { cat } = p;
  const salva = temporadaAberta(cat);
  if (salva && temporadaInteira(salva)) {
    p.pronta = salva;
    return;
  }
  const passou = (nome: string): void => {
    p.passaram.push(nome);
    p.aoAndar?.();
  };
  emFatias(
    enquantoQuerem(p, temporadaEmPartes(cat, passou)),
    (tp) => {
      p.pronta = tp;
      if (tp) p.aoAndar?.();
    },
    {
      falhou: () => {
        p.falhou = true;
        p.aoAndar?.();
      },
      pressa: () => p.aoAndar !== null,
    },
  );
}

/** Begins to work out the season of a class, or joins the work under way. */
export function preparaTemporada(cat: string): Preparo {
  const serve = atual && !atual.falhou && atual.jogo === S && atual.cat === cat && atual.dia === S.dia;
  if (atual && serve) return atual;
  atual = { cat, jogo: S, dia: S.dia, passaram: [], pronta: null, falhou: false, aoAndar: null };
  comeca(atual);
  return atual;
}
