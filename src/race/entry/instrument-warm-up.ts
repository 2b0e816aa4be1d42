import { shiftCarroGeo } from "../../art";
import { type Contexto, canvasDe } from "../../platform";
import type { Race } from "../../core";
import { estiloQuadro, faixaTopo, giroVis, placaDoQuadro } from "../../instruments";
import { temToque, UI } from "../../shell";
import { ensaiaTira } from "../hud/hud-strip";
import { naPagina } from "../scene/screen-margins";
import { arrumaTopo } from "../hud/top-layout";
import { controlesToque } from "../controls/touch-controls";
import { race } from "../state";

/** One piece in so many frames of the card before the race, the slowest first. */
const CADA = 2;
let quadros = 0;
let daCorrida: Race | null = null;
let ensaio: Iterator<void> | null = null;
let rascunho: Contexto | null = null;

const foraDaVista = (): Contexto => (rascunho ??= canvasDe(1, 1)[1]);

/** The instruments fit between the controls for the thumbs: these have to be in the page, unseen, to be measured. */
function poeControles(): void {
  const caixa = controlesToque();
  caixa.classList.add("ensaio");
  UI.append(caixa);
}

/**
 * Paints the instruments piece by piece, out of sight, while the card before the race is read: the first painting of
 * one takes longer than a frame, which would be missed at the start. They take turns for as long as the card is there,
 * so that a picture that arrives late, or a new setting, is ready too.
 */
export function aqueceInstrumentos(R: Race): void {
  // The tip has its place, and the plate of the cluster is asked for, from the first frame on.
  const { w } = arrumaTopo();
  placaDoQuadro(estiloQuadro(R.s.id));
  // Settings change with every touch in the pit box, and the strip at the top tells who races.
  if (R.box || R._rivalVem) return;
  if (++quadros % CADA !== 0) return;
  const g = foraDaVista();
  const partes =
    temToque() && !naPagina(".toque")
      ? [poeControles]
      : [() => ensaia(g, R), () => faixaTopo(g, 0, 0, w, R, R.s), () => shiftCarroGeo(R.s.id)];
  // Beside the frame that asks, and one after the other: together they would be one long stop.
  for (const parte of partes) setTimeout(() => race === R && parte());
}

/** The card's own picture of the big tachometer keeps its needle. */
function parteDoEnsaio(partes: Iterator<void>): boolean {
  const agulha = { ...giroVis };
  const { done } = partes.next();
  Object.assign(giroVis, agulha);
  return !!done;
}

function ensaia(g: Contexto, R: Race): void {
  if (!ensaio || R !== daCorrida) [daCorrida, ensaio] = [R, ensaiaTira(g, R)];
  if (parteDoEnsaio(ensaio)) ensaio = null;
}

/** What of them isn't painted yet when the cars roll up to the line: somebody was quicker than the card. */
export function* instrumentosQueFaltam(R: Race): Generator<void, void> {
  const g = foraDaVista();
  const partes = ensaiaTira(g, R);
  while (!parteDoEnsaio(partes)) yield;
  faixaTopo(g, 0, 0, arrumaTopo().w, R, R.s);
  yield;
  shiftCarroGeo(R.s.id);
}
