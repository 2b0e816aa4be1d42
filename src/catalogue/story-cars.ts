import type { Build } from "../core/records";

/**
 * Cars that the story hands to the player, by model: with parts, and a final drive, that the workshop wouldn't put together.
 */
export const CARROS_DA_HISTORIA: Readonly<Record<string, { pecas: Partial<Build>; final: number }>> = {
  lince: {
    pecas: {
      paint: "prata",
      visual: "serie",
      fibra: "frente",
      roda: "turbina5",
      pneu: "drag_radial",
      alim: "inj",
      ecu: "m3",
      ic: "front",
      bomba: "eng",
      comb: "metanol",
      ign: "bobinas",
      emb: "multi",
      cambio: "competicao",
      cabecote: "racing",
      comando: "c310",
      bloco: "2.1r",
      turbo: "t98",
      wg: "m20",
      bicos: "b720",
      internos: "billet4",
      suspF: "regulavel",
      barra: "ajustavel",
      peso: "p60",
      tracao: "awd",
    },
    final: 5.6,
  },
};
