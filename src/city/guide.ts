import { resumoDesgaste } from "../career";
import { impedeCorrer } from "../workshop";
import { ganchos, S } from "../core";
import { brl } from "../shell";
import { cuidaDoCarro } from "./car-care";
import { larguraVisivel } from "./object-layer";
import { objetosDoLugar } from "./objects";
import { type Lugar, local } from "./places";
import { viajar } from "./travel";
import { temJanela } from "./windows";

/** One thing to do next, and where. */
export interface PassoGuia {
  titulo: string;
  txt: string;
  local: Lugar;
  /** The object of that place to press. */
  obj?: string | null;
  /** Runs instead of the way to the object. */
  fn?: () => void;
  /** Progress of a bench job: the current step, from 0, and how many there are. */
  prog?: readonly [passo: number, total: number];
}

/** A car that may not run, as it stands; null when it may, or when nothing here can help it. */
function passoConserto(): PassoGuia | null {
  const fn = impedeCorrer(S.cur) && cuidaDoCarro(S.cur);
  if (!fn) return null;
  const quebra = S.quebrado[S.cur];
  const cambio = S.cxQuebrado?.[S.cur];
  if (quebra) return { titulo: "Motor quebrado", txt: `Retífica: ${brl(quebra.custo)}`, local, fn };
  return cambio
    ? { titulo: "Câmbio quebrado", txt: `Conserto: ${brl(cambio.custo)}`, local, fn }
    : { titulo: "Revisão completa", txt: resumoDesgaste(S.cur), local, fn };
}

/** The car first; then, until a story leads the player, a first run at the track and the day's races. */
export function proximoPasso(): PassoGuia | null {
  const conserto = passoConserto();
  if (conserto) return conserto;
  if (!S.stats.corridas && ganchos.entrarTreino)
    return { titulo: "Largada", txt: "Treino livre", local: "autodromo", obj: "treino" };
  if (temJanela("quadro"))
    return { titulo: "Calendário", txt: "Todos os desafios do dia", local: "garagem", obj: "cal" };
  return null;
}

/** The gate counts as a way out from this visible width on, px. */
const PORTAO_VISIVEL = 40;

/** What to mark where the player is: an object, or "MAPA" for the button that leads out. */
export function alvoGuia(pp: PassoGuia | null): string | null {
  if (!pp) return null;
  if (local === "mapa") return "ir-" + pp.local;
  if (local === pp.local) return pp.obj ?? null;
  const portao = local === "garagem" ? objetosDoLugar().find((o) => o.id === "portao") : null;
  return portao && larguraVisivel(portao) >= PORTAO_VISIVEL ? "portao" : "MAPA";
}

/** Takes the step one stage further: first to its place, then to its object. */
export function irAoPasso(pp: PassoGuia): void {
  if (pp.fn) pp.fn();
  else if (pp.local !== local) viajar(pp.local);
  else
    objetosDoLugar()
      .find((o) => o.id === pp.obj)
      ?.fn();
}
