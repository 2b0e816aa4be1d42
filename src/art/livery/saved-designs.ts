import { CARS } from "../../catalogue";
import { type Build, S } from "../../core";
import { salvar } from "../../save";
import { corDaPintura } from "../art-records";
import { ehRegistro, textoLido } from "./outside-values";
import { type CamadaPlot, camadasDe, type PlotV2, saneiaCamadas } from "./wrap-layers";
import { PLOT_SLOTS } from "./wrap-tables";

export interface SlotPlot {
  nome: string;
  /** Car that the design was taken from; may be empty. */
  de: string;
  cam: CamadaPlot[];
}

declare module "../../core/records" {
  interface Save {
    /** Wrap designs kept for any car. */
    plotSlots?: (SlotPlot | null)[];
  }
}

/** A saved game may come from outside. */
const slotLido = (v: unknown): SlotPlot | null =>
  ehRegistro(v) && Array.isArray(v["cam"])
    ? { nome: textoLido(v["nome"]), de: textoLido(v["de"]), cam: saneiaCamadas(v["cam"]) }
    : null;

/** The places for saved designs, empty ones null; none without a game. */
export function slotsPlot(): (SlotPlot | null)[] {
  if (!S) return [];
  const antes: readonly unknown[] = Array.isArray(S.plotSlots) ? S.plotSlots : [];
  return (S.plotSlots = Array.from({ length: PLOT_SLOTS }, (_, i) => slotLido(antes[i])));
}

/** Keeps the wrap of a car; a car without one changes nothing. */
export function guardaSlotPlot(i: number, id: string, b: Build): boolean {
  const cam = camadasDe(b, corDaPintura(b.paint), b.num ?? S?.piloto?.numero);
  const slots = slotsPlot();
  if (!cam.length || !(i in slots)) return false;
  slots[i] = { nome: `Desenho ${i + 1}`, de: CARS[id]?.nome ?? "", cam };
  salvar();
  return true;
}

/** Puts a saved design on a car in place of its wrap. */
export function aplicaSlotPlot(i: number, b: Build): boolean {
  const slot = slotsPlot()[i];
  if (!slot) return false;
  b.plot = { v: 2, cam: saneiaCamadas(slot.cam) } satisfies PlotV2;
  salvar();
  return true;
}

export function apagaSlotPlot(i: number): void {
  const slots = slotsPlot();
  if (!(i in slots)) return;
  slots[i] = null;
  salvar();
}
