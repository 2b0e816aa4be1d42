/** Wheelies; lengths in cm unless said. */
export const EMPINA = {
  /** Master switch. */
  ligado: true,
  /** Wheelie height at the front wheel: the most that a track run may show without a wheelie bar. */
  limite: 20,
  /** Art px per cm. */
  pxCm: 0.6,
  /** Load-transfer ratio that holds the front exactly at the wheelie height. */
  sobraLim: 0.8,
  /** Radius of gyration in pitch, wheelbases. */
  giro: 0.42,
  /** Extra drag with the nose up, × the sine of the pitch. */
  kAr: 2.2,
  /** The dragging rear bumper: share of the driven-tyre load lost, and its drag in car weights. */
  raspaPeso: 0.3,
  raspaAtrito: 0.12,
  /** Speed of the front wheel at touch-down that bends and breaks the suspension, m/s. */
  pouso: { pancada: 1.4, quebra: 2.6 },
  /** Degrees beyond the wheelie height from which the front does not come down by itself. */
  alivia: 1.6,
  /** Repairs, R$. */
  dano: { empenada: 600, maoDeObra: 900, minimo: 1500, paraChoque: 450 },
  /** Bent front: rolling resistance in car weights, grip factor. */
  desalinhado: { rol: 0.012, mu: 0.97 },
  /** Broken front: the nose drags. */
  quebrado: { rol: 0.3 },
  /** Bump stop without a row or usable art, degrees. */
  batentePadrao: 18,
  /** Pitch beyond the wheelie height at which the rear bumper touches the road, degrees. */
  batente: {
    imperial_cupe: 19.7,
    imperial_rural: 12.1,
    bravio: 22.8,
    fusca: 19,
    chevette: 20.2,
    cometa_picape: 18,
    soberano: 20,
    caicara: 19.7,
    soberano_perua: 16.3,
    santa_luzia: 13.1,
    cerrado: 22.1,
    jaguatirica: 22.9,
    jaguatirica_v6: 22.9,
    boiadeira: 17.7,
    tropeira: 19.4,
    imperial_embaixador: 15,
    corisco: 21.9,
    flecha: 24.2,
  } as Record<string, number>,
  /** Wheelie bar of a front-drive car. */
  fwd: {
    /** Bar length behind the rear axle, wheelbases. */
    barraEnt: 0.5,
    /** Height settings at or below which the small wheels rest on the ground, and lift the rear wheels. */
    encosta: 4,
    levanta: 3,
    /** Transfer that passes untouched: clearance / 12 × this × car weight. */
    dedo: 0.35,
    cmPorPonto: 1.5,
    /** Rolling resistance of the small wheels, car weights: on the ground, and with the rear wheels in the air. */
    rol: 0.004,
    rolAr: 0.006,
    /** Share of the braking force left with the rear wheels in the air. */
    freio: 0.7,
    /** Above this speed (m/s) the drive force loses this share per 30 m/s. */
    solto: [50, 0.04] as [number, number],
    /** Grip factor of a bar touching the ground on the street. */
    quica: 0.96,
  },
};
/** The wheelie height in art px. */
export const LIM_PX = 12;
export const cmDoPx = (px: number): number => px / 0.6;
