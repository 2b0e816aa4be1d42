/** Wear in condition points; the lists go by tyre compound. */
export const DESGASTE = {
  /** Per run, per unit of wheelspin, per second of burnout at full frying. */
  pneu: { rua: 0.25, radial: 0.8, drag_radial: 1.1, slick: 1.4 } as Record<string, number>,
  patina: { rua: 0.3, radial: 0.6, drag_radial: 0.8, slick: 0.9 } as Record<string, number>,
  burn: { rua: 0.15, radial: 0.35, drag_radial: 0.45, slick: 0.6 } as Record<string, number>,
  /** Clutch, and each engine category, per run. */
  emb: 0.3,
  motor: 0.08,
};
