import type { Placa } from "../cluster-record";

/** Plates by style. */
export const PLACAS: Record<string, Placa> = {};

/** The loaded plate picture of a style, or null. */
export const placaDoQuadro = (_est: string): HTMLImageElement | null => null;
