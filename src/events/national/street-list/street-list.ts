import { mkBuild, PINTURAS, RODAS_VIS } from "../../../catalogue";
import { arredonda, type Build, deUmaVez, linha, pick, rng, S, type Tune } from "../../../core";
import { safeTune, SPRING } from "../../../sim";
import { tuneDegrauEmPartes } from "../../../rules";
import { LISTA_MOLDES, LISTA_NOMES } from "./list-moulds";

export interface PilotoDaLista {
  nome: string;
  car: string;
  b: Build;
  t: Tune;
  /** 1 to 10; 11 for whom the player pushed out. */
  pos: number;
}

export interface ListaRua {
  pilotos: PilotoDaLista[];
  /** The player's place; 11 outside the list. */
  minha: number;
  /** Game day on which the list was drawn. */
  ultimoDesafio: number;
}

declare module "../../../core/records" {
  interface Save {
    /** The ten fastest of the street. */
    lista?: ListaRua;
  }
}

export const NA_LISTA = 10;
const BOOST_MAX = 3;
/** Pressure of a wastegate that the catalogue doesn't know, bar. */
const MOLA_COMUM = 0.7;

/** Draws the list and sets its cars up, in parts. */
export function* listaEmPartes(dia: number): Generator<void, ListaRua> {
  const r = rng(4242 + dia);
  const pilotos: PilotoDaLista[] = [];
  for (const [i, nome] of LISTA_NOMES.entries()) {
    const molde = LISTA_MOLDES[Math.min(5, Math.floor(((9 - i) / 10) * 6))];
    const { car } = molde;
    const b = mkBuild(car, { ...molde.b, paint: pick(r, PINTURAS), roda: pick(r, RODAS_VIS), visual: "prep" });
    const t = yield* tuneDegrauEmPartes(molde, b);
    const mola = linha(SPRING, b.wg) ?? MOLA_COMUM;
    const boost = arredonda(Math.min(BOOST_MAX, mola * (1 + (9 - i) * 0.06)), 1);
    t.boostGear = t.boostGear.map(() => boost);
    safeTune(car, b, t);
    pilotos.push({ nome, car, b, t, pos: i + 1 });
  }
  return { pilotos, minha: NA_LISTA + 1, ultimoDesafio: dia };
}

/** The list, drawn when it is first asked for. */
export const listaRua = (): ListaRua => (S.lista ??= deUmaVez(listaEmPartes(S.dia)));

/** Street fame of a won challenge. */
export const famaDoDesafio = (lugar: number): number => Math.max(2, 12 - lugar);

/** Whom the player may challenge: the two right above. */
export const alvosDaLista = ({ pilotos, minha }: ListaRua): PilotoDaLista[] =>
  pilotos.filter(({ pos }) => pos < minha && pos >= minha - 2);
