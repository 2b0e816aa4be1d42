// Where things stand in the places' art, on the 640 px stage: the painters and the hub's objects both read it.

/** x, y, width, height. */
type Caixa = readonly [x: number, y: number, w: number, h: number];

/** Front of the dyno shop: its wall runs from x0 to x1, the owner's feet stand at `tedim`. */
export const FACH = {
  x0: 18,
  x1: 548,
  box: [76, 102, 128, 98] as Caixa,
  luz: [216, 104, 320, 96] as Caixa,
  quadro: [234, 112, 44, 40] as Caixa,
  pc: [448, 150, 36, 22] as Caixa,
  tedim: [150, 262] as readonly [x: number, chao: number],
} as const;

/** Fuel station: each island from x to x, with the x of its pumps. */
export const POSTO_ILHAS: readonly (readonly [de: number, ate: number, bombas: readonly number[]])[] = [
  [36, 116, [44, 90]],
  [282, 356, [290, 330]],
];
export const POSTO_PILARES: readonly number[] = [70, 312, 450];
export const POSTO_LAMPADAS: readonly number[] = [48, 94, 140, 186, 232, 278, 324, 370, 416, 462];

/** The track's office. */
export const SECRETARIA = { x: 8, y: 66, w: 152, h: 138 } as const;

/** The player's garage: x of the gate, of its pillar and of the roof post. */
export const GAR = { portao: 606, pilar: 596, esteio: 588 } as const;
