import type { Placa } from "../cluster-record";
import { placaKensei } from "./styles/kensei";
import { placaLince } from "./styles/lince";
import { placaVarsa } from "./styles/varsa";

/** The lamps inside the speedometer. */
// biome-ignore lint/suspicious/noApproximativeNumericConstant: a place, no logarithm
const Y_MAVERICK = 0.693;

/** Places on the plate pictures, by style. */
export const PLACAS: Readonly<Record<string, Placa>> = {
  kadett: {
    asp: 2.726,
    dials: [
      [0.1999, 0.4797, 0.3798],
      [0.7966, 0.4797, 0.383],
      [0.455, 0.77, 0.135],
      [0.545, 0.77, 0.135],
    ],
    luzes: {
      setaE: [0.465, 0.27],
      setaD: [0.535, 0.27],
      bat: [0.465, 0.4],
      oleo: [0.535, 0.4],
      temp: [0.455, 0.592],
      comb: [0.545, 0.592],
    },
    lcds: [[0.1999, 0.7239]],
  },
  chevette: {
    asp: 2.397,
    dials: [
      [0.2019, 0.5083, 0.3958],
      [0.5, 0.325, 0.185, { semNumeros: true }],
      [0.7943, 0.5083, 0.3994],
    ],
    luzes: {
      setaE: [0.455, 0.47],
      setaD: [0.545, 0.47],
      bat: [0.455, 0.63],
      oleo: [0.545, 0.63],
      freio: [0.455, 0.79],
      farol: [0.545, 0.79],
    },
    lcds: [[0.2019, 0.7593]],
  },
  maverick: {
    asp: 2.444,
    dials: [
      [0.2364, 0.4659, 0.3881],
      [0.4927, 0.7426, 0.1684],
      [0.7594, 0.4659, 0.3844],
    ],
    luzes: {
      oleo: [0.2042, 0.705],
      bat: [0.2686, 0.705],
      farol: [0.7594, Y_MAVERICK],
      setaE: [0.7184, Y_MAVERICK],
      setaD: [0.8004, Y_MAVERICK],
    },
  },
  besouro: {
    asp: 1.813,
    dials: [
      [0.4979, 0.4499, 0.4025],
      [0.4979, 0.7869, 0.131],
    ],
    luzes: {
      setaE: [0.4399, 0.375],
      setaD: [0.5559, 0.375],
      bat: [0.4339, 0.532],
      farol: [0.4979, 0.585],
      oleo: [0.5619, 0.532],
    },
  },
  polux: {
    asp: 2.394,
    dials: [
      [0.2417, 0.489, 0.3626],
      [0.7564, 0.4854, 0.3621],
      [0.4998, 0.2373, 0.1321],
      [0.4998, 0.5624, 0.1321],
    ],
    luzes: { bat: [0.44, 0.715], oleo: [0.5, 0.715], freio: [0.56, 0.715] },
    lcds: [[0.5, 0.84]],
  },
  padrao: {
    asp: 2.47,
    dials: [
      [0.2273, 0.4931, 0.3801],
      [0.771, 0.4969, 0.3904],
      [0.4991, 0.2422, 0.1225],
      [0.4991, 0.5885, 0.1212],
    ],
    luzes: { bat: [0.46, 0.865], oleo: [0.54, 0.865] },
  },
  impar: {
    asp: 2.352,
    dials: [
      // The windows of the small dials reach into the big ones.
      [0.2437, 0.478, 0.3684, { face: null }],
      [0.755, 0.478, 0.3722, { face: null, textos: [["RPM X1000", 0, 0.27, "#bfc3ca"]] }],
      [0.2437, 0.8658, 0.1163],
      [0.755, 0.8698, 0.1175],
    ],
    luzes: {
      setaE: [0.5, 0.14],
      setaD: [0.5, 0.26],
      bat: [0.5, 0.385],
      oleo: [0.5, 0.505],
      freio: [0.5, 0.625],
      farol: [0.5, 0.75],
    },
  },
  vwq: {
    asp: 2.444,
    dials: [
      [0.2679, 0.4545, 0.3122],
      [0.7292, 0.4545, 0.3122],
      [0.4398, 0.2127, 0.0976],
      [0.5588, 0.2127, 0.0976],
    ],
    luzes: {
      setaE: [0.36, 0.09],
      setaD: [0.64, 0.09],
      oleo: [0.474, 0.395],
      bat: [0.526, 0.395],
      freio: [0.474, 0.475],
      farol: [0.526, 0.475],
      cinto: [0.474, 0.695],
      motor: [0.526, 0.695],
      comb: [0.5, 0.775],
    },
    lcds: [[0.265, 0.848]],
    shift: { x: 0.5, y: 0.585, w: 0.105, h: 0.1 },
  },
  temporal: {
    asp: 2.399,
    dials: [
      [0.1218, 0.5558, 0.1821, { fonte: 1 }],
      [0.3542, 0.4578, 0.272],
      [0.6425, 0.4578, 0.272],
      [0.875, 0.5594, 0.1817],
    ],
  },
  marola: {
    asp: 2.383,
    dials: [
      [0.2614, 0.5225, 0.2924],
      [0.7372, 0.5225, 0.2924],
      [0.4993, 0.2826, 0.1406, { semNumeros: true, pl: 0.84, textos: [["90 °C", 0, 0.5, "#4a4d55"]] }],
      [0.4993, 0.5497, 0.0914],
    ],
    luzes: { bat: [0.44, 0.895], oleo: [0.5, 0.895], motor: [0.56, 0.895] },
  },
  kensei: placaKensei,
  varsa: placaVarsa,
  lince: placaLince,
};
