/*
 * Paints a case made of an oval with a raised box in the middle, and places two large dials and a
 * temperature scale in it. The shapes merge through their order: box, oval, then a dark fill that
 * wipes out the border between them, and last the lamp panel. Coloured ranges of speed and
 * temperature are spelled out with their limits, while the rev counter only switches its ranges
 * on.
 */
import type { Mostrador, QuadroEstilo, Zona } from "../../cluster-record";
import { _caixaQ, bloco, CONTORNO, camadas } from "../case-shapes";
import { temperatura } from "../small-dials";

const AMARELO = "#f2d21a";
const VERMELHO = "#e3191c";
const LETRA = "#c9ccd2";

const GRANDE = { a0: 150, a1: 390, ptr: "#ff3a1a" } satisfies Partial<Mostrador>;

/** A zone that colours its marks too. */
const faixa = (de: number, ate: number, cor: string): Zona[] => [
  [de, ate, cor, "arco"],
  [de, ate, cor, "tick"],
];

/** Small saloons of the seventies: an oval with a hump for the temperature. */
export const chevette: QuadroEstilo = {
  asp: 2.35,
  caixa(g, W, H) {
    // Whole pixels keep the edges sharp. For W 470 and H 200 the box is 122 wide from x 174 and 80
    // high, and the oval starts at 16.
    const tw = Math.round(0.26 * W);
    const x = Math.round((W - tw) / 2);
    const alto = Math.round(0.4 * H);
    const desce = Math.round(0.08 * H);
    bloco(g, CONTORNO, x, 0, tw, alto);
    bloco(g, "#18181c", x + 1, 1, tw - 2, alto - 2);
    g.save();
    // The oval takes no origin of its own, so the canvas moves down and the height is cut by the
    // same amount; its lower edge still meets H. Without the restore the later shapes would sit
    // too low.
    g.translate(0, desce);
    _caixaQ(g, W, H - desce, "oval", { r: 10, corpo: "#18181c", aro: "#0d0d10", aroL: 1, dentro: "#0a0a0c" });
    g.restore();
    // Hump and case are one dark room.
    bloco(g, "#0a0a0c", x + 3, 4, tw - 6, alto - 4);
    camadas(g, W / 2 - 0.32 * H, 0.6 * H, 0.64 * H, 0.38 * H, "ret", { r: 8 }, [
      [0, "#151518"],
      [2, "#0c0c0e"],
    ]);
  },
  dials: [
    {
      v: "vel",
      x: 0.2,
      y: 0.56,
      r: 0.41,
      max: 200,
      passo: 20,
      sub: 10,
      ...GRANDE,
      zonas: [...faixa(100, 140, AMARELO), ...faixa(140, 200, VERMELHO)],
      textos: [["KM/H", 0, -0.3, LETRA]],
    },
    temperatura([0.5, 0.42, 0.19], {
      min: 40,
      max: 120,
      semNumeros: false,
      fonte: 1,
      rotFora: true,
      ptr: "#ff3a1a",
      zonas: [
        [40, 60, "#3a7ae0", "arco"],
        [60, 100, "#2fb04a", "arco"],
        [100, 120, VERMELHO, "arco"],
      ],
      textos: [["°C", -0.6, 0.05, LETRA]],
    }),
    {
      v: "rpm",
      x: 0.8,
      y: 0.56,
      r: 0.41,
      max: 8000,
      passo: 1000,
      sub: 500,
      div: 100,
      semZero: true,
      amar: "arco",
      corAmar: AMARELO,
      verm: "arco",
      ...GRANDE,
      textos: [["RPM X100", 0, -0.3, LETRA]],
    },
  ],
  luzes: [
    ["setaE", 0.415, 0.7],
    ["bat", 0.472, 0.7],
    ["oleo", 0.528, 0.7],
    ["setaD", 0.585, 0.7],
    ["freio", 0.47, 0.86],
    ["farol", 0.53, 0.86],
  ],
  lcds: [[0.2, 0.82, 0.18, 0.085, "#1c1240", "#b49cff", "odo"]],
};
