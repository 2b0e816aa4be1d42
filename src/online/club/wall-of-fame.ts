/*
 * Fetches the fastest runs for the club's wall and groups them by class. carregaMural fills the
 * shared CLUBE record, and muralPorCategoria and temCampeoes read whatever it holds at that
 * moment, so drawing never waits for the server. The period on show lives in the same record.
 */
import { CARS, mkBuild } from "../../catalogue";
import type { RespostaDe } from "../../contract";
import { type Build, linha, MAN, modeloDe } from "../../core";
import { ORDEM_CATEGORIAS } from "../../rules";
import { chama } from "../account/connection";
import { buildDoResumo } from "../summary/read-summary";
import { Insistencia } from "../window/retry";
import { clubeAberto } from "./building";

export type NoMural = RespostaDe<"mural_fama">[number];

/** The fastest of each class, and the week's champions. */
export const CLUBE = {
  mural: null as NoMural[] | null,
  estado: "parado" as "parado" | "carregando" | "ok" | "vazio" | "falhou",
  periodo: "sempre" as NoMural["periodo"],
  pedido: Number.NEGATIVE_INFINITY,
  insiste: new Insistencia(),
};

const VELHO_MS = 120_000;
const POR_CLASSE = 3;

export async function carregaMural(mudou: () => void): Promise<void> {
  const agora = performance.now();
  // Only a wall with rows counts as fresh; an empty one ("vazio") is held back by insiste alone.
  const novo = CLUBE.estado === "ok" && agora - CLUBE.pedido < VELHO_MS;
  if (CLUBE.estado === "carregando" || novo || !CLUBE.insiste.pode(agora)) return;
  Object.assign(CLUBE, { estado: "carregando", pedido: agora });
  const { data } = await chama("mural_fama", { p_limite: POR_CLASSE });
  CLUBE.insiste.anota(!!data);
  if (!data) {
    // Rows from an earlier fetch stay up after a failure. As pedido was set when this try began,
    // they count as fresh for another two minutes.
    CLUBE.estado = CLUBE.mural?.length ? "ok" : "falhou";
    if (clubeAberto()) mudou();
    return;
  }
  // The view reads CARS for each row without a check, so rows with a car the catalogue lacks must
  // go here.
  const linhas = data.filter((l) => l.categoria && l.tempo > 0 && linha(CARS, modeloDe(l.carro)));
  Object.assign(CLUBE, { mural: linhas, estado: linhas.length ? "ok" : "vazio" });
  if (clubeAberto()) mudou();
}

export const temCampeoes = (): boolean => !!CLUBE.mural?.some((l) => l.periodo === "campeao");

/** A class that this game doesn't know comes after the others. */
const ordem = (cod: string): number => {
  const i = (ORDEM_CATEGORIAS as readonly string[]).indexOf(cod);
  // Left at -1, an unknown class would sort to the front.
  return i < 0 ? ORDEM_CATEGORIAS.length : i;
};

/**
 * Rows without a period count as "sempre". In a class posicao decides and time breaks ties: of two
 * rows without a position, 6.9 s stands before 7.2 s. A missing position counts as 0, so it comes
 * ahead of position 1.
 */
export function muralPorCategoria(periodo: NoMural["periodo"]): [classe: string, linhas: NoMural[]][] {
  const classes = new Map<string, NoMural[]>();
  for (const l of CLUBE.mural ?? []) {
    if ((l.periodo || "sempre") !== periodo) continue;
    classes.set(l.categoria, [...(classes.get(l.categoria) ?? []), l]);
  }
  return [...classes]
    .sort(([a], [b]) => ordem(a) - ordem(b))
    .map(([cod, ls]) => [
      cod,
      ls.sort((a, b) => (a.posicao ?? 0) - (b.posicao ?? 0) || a.tempo - b.tempo).slice(0, POR_CLASSE),
    ]);
}

/**
 * A paint missing from MAN.paints becomes null. Without a build summary the car is made from its
 * model, plus the paint if that is known.
 */
export function buildNoMural(l: NoMural): Build {
  const carro = modeloDe(l.carro);
  const paint = l.pintura && linha(MAN?.paints, l.pintura) ? l.pintura : null;
  return l.build ? buildDoResumo(carro, l.build, paint, l.numero, l.apelido) : mkBuild(carro, paint ? { paint } : {});
}
