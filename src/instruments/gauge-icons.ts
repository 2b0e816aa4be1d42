/*
 * Turns the gauges' own painting functions into small pictures, returned as data URLs. A request
 * is reduced to a cache key; on a miss, the drawing for the category sets the needle state, paints
 * once on a new canvas, and the earlier needle state is put back. That restoring step matters
 * because the painters read module-wide state that live gauges use as well.
 */
import { part } from "../catalogue";
import { type Contexto, fazComTelas, K, tabelaDeArte } from "../platform";
import { lamVis, manometroBranco, manoVis, poeLamVis, poeManoVis } from "../shell";
import { novoCanvas } from "./device-pixels";
import { hallmeterPainel, hallVis, poeHallVis } from "./hallmeter";
import { podAcessorio } from "./pods";
import { relogioPainel, relVis } from "./round-gauge";
import { carcaraPainel, giroVis } from "./shift-tachometer";

/** Categories of the shop whose parts are gauges. */
export type CatRelogio = "relGiro" | "relLambda" | "relTurbo" | "relOleo" | "relComb";

/** Side of an icon, scene units. */
const LADO = 72;

function hallmeter(g: Contexto): void {
  // The needle is set before painting because an icon is painted once and gets no frames in which
  // to settle.
  poeHallVis(0.94);
  hallmeterPainel(g, 1, 1, 31, { lam: 0.94, lamRuim: false, carga: 1, agora: 0 });
}

function sonda(g: Contexto): void {
  poeLamVis(0.88);
  podAcessorio(g, 8, 14, 56, 44, { rpm: 0, lim: 7000, shift: 6000, lam: 0.88, lambda: true });
}

function contaGiros(g: Contexto, id: string): void {
  // Without a giroMax the scale ends at 8000, which gives 4960 rpm, a shift point of 6400 and a
  // limiter of 7000, so the icon shows a gauge below both.
  const max = part("relGiro", id)?.giroMax ?? 8000;
  const rpm = 0.62 * max;
  Object.assign(giroVis, { v: rpm, picoAte: 0 });
  const lugar = { x: 15, y: 6, r: 24, tam: 57, pe: 5, luz: { x: 11, y: 14, r: 7 } };
  carcaraPainel(g, lugar, { rpm, lim: 0.875 * max, shift: 0.8 * max, max });
}

const DESENHOS: Readonly<Record<CatRelogio, (g: Contexto, id: string) => void>> = {
  relGiro: contaGiros,
  relLambda: (g, id) => (id === "hall" ? hallmeter(g) : sonda(g)),
  relTurbo(g) {
    poeManoVis(1.2 / 0.980665);
    manometroBranco(g, 1, 1, 31, 1.2);
  },
  relOleo(g) {
    relVis.set("oleo", 4.5);
    relogioPainel(g, 1, 1, 31, "oleo", 4.5, false);
  },
  relComb(g) {
    relVis.set("comb", 3.2);
    relogioPainel(g, 1, 1, 31, "comb8", 3.2, false);
  },
};

/** Runs `fn` and puts every needle back where it was: icons and live gauges share them. */
function semMexerNasAgulhas(fn: () => void): void {
  // giroVis and relVis are changed in place, so their contents are copied; a mere reference would
  // change along with them.
  const antes = { hallVis, ult: hallmeterPainel.ult, lamVis, manoVis, giro: { ...giroVis }, rel: [...relVis] };
  try {
    // The finally block restores the needles even when a drawing throws.
    fn();
  } finally {
    poeHallVis(antes.hallVis);
    hallmeterPainel.ult = antes.ult;
    poeLamVis(antes.lamVis);
    poeManoVis(antes.manoVis);
    Object.assign(giroVis, antes.giro);
    relVis.clear();
    for (const [k, v] of antes.rel) relVis.set(k, v);
  }
}

const _iconesRel = tabelaDeArte<string>("ícones de relógio");

/**
 * The id joins the key just where it can change the picture; other parts of a category share one
 * entry. No part has a key of its own.
 */
function chaveDoIcone(cat: CatRelogio, id: string | null): string {
  if (!id) return cat + ":nao";
  return cat === "relGiro" || (cat === "relLambda" && id !== "zero") ? `${cat}:${id}` : cat;
}

/** Picture of a gauge for part lists; the entry without a gauge shows it faint. */
export function iconeRelogio(cat: CatRelogio, id?: string | null): string {
  // Null, undefined, an empty id and "nao" all mean no gauge.
  const peca = id && id !== "nao" ? id : null;
  const chave = chaveDoIcone(cat, peca);
  const pronto = _iconesRel.get(chave);
  if (pronto) return pronto;
  const { v: foto, inteiro } = fazComTelas(() => {
    const [c, g] = novoCanvas(LADO * K, LADO * K);
    g.scale(K, K);
    if (!peca) g.globalAlpha = 0.35;
    semMexerNasAgulhas(() => DESENHOS[cat](g, peca ?? ""));
    return c.toDataURL();
  });
  // A picture that is not inteiro is still returned but not kept, so the next request draws it
  // again.
  if (inteiro) _iconesRel.set(chave, foto);
  return foto;
}
