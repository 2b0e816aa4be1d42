/*
 * Paints the concrete floor and what lies on it, then the light over the room. The steps share the
 * scene's left edge, width and random source, so the order of the random calls fixes where stains,
 * cracks and chips fall. The light is meant to go on after the surfaces, since it tints whatever
 * is already there.
 */
import { curva, curvaCubica, degrade, elipse, poligono, pxR, ruidoEmPartes, somaLuz, traco } from "../../art";
import { type CenaDaSala, MEIO_DO_CARRO, meios } from "./room-scene";
import { LUZES_DO_TETO } from "./roof";

const FIM = 360;

/** Where the concrete cracked: share of the screen's width, and height. */
const RACHADURAS = [
  [0.12, 230],
  [0.55, 300],
  [0.82, 250],
  [0.35, 340],
] as const;

/**
 * Works from the base of the wall down to y = 360: ground colour and grain first, then patches,
 * stains, cracks, joints and the reflections of the tubes.
 */
export function* pisoDaSala(cena: CenaDaSala): Generator<void> {
  const { g, x0, W, R } = cena;
  pxR(g, x0, 196, W, 6, "#16181c");
  pxR(g, x0, 202, W, 2, "#44484f");
  degrade(g, x0, 204, W, FIM - 204, "#4c4f55", "#6a6d72");
  yield* ruidoEmPartes(g, x0, 204, W, FIM - 204, ["#ffffff0c", "#00000018", "#5a5d62", "#44474c"], 0.6, R);
  for (let i = 0; i < 9; i++) {
    const x = Math.round(W * R());
    const y = Math.round(220 + 120 * R());
    const w = Math.round(30 + 60 * R());
    const h = Math.round(6 + 10 * R());
    const cor = R() < 0.5 ? "rgba(120,120,116,.16)" : "rgba(20,20,24,.14)";
    // Patches of other mortar, their ends worn round.
    pxR(g, x0 + x + 2, y, w - 4, h, cor);
    // The ends are 1 px shorter above and below, which rounds the corners. They meet the middle
    // part without overlapping it, because the colour is translucent and an overlap would show as
    // a darker stripe.
    for (const borda of [x, x + w - 2]) pxR(g, x0 + borda, y + 1, 2, h - 2, cor);
  }
  for (let i = 0; i < 30; i++) {
    const cor = `rgba(10,10,14,${(0.12 + 0.14 * R()).toFixed(2)})`;
    // Only the strength of a stain is random; its place and size come from remainders. For i = 5
    // the height is 214 + 145 % 110 = 249 and the radii are 10 and 4.5.
    elipse(g, cor, x0 + ((97 * i) % W), 214 + ((29 * i) % 110), 10 + 6 * (i % 5), 2.5 + (i % 3));
  }
  for (const [k, y] of RACHADURAS) rachadura(cena, x0 + k * W, y);
  for (let y = 230; y < FIM; y += 26) pxR(g, x0, y, W, 1, "#ffffff08");
  for (const x of LUZES_DO_TETO) {
    pxR(g, x, 214, 60, 2, "rgba(220,240,255,.07)");
    pxR(g, x + 6, 228, 48, 1.5, "rgba(220,240,255,.07)");
  }
  yield;
}

/**
 * Twelve steps to the right of 4 to 10 px each, with a drift of at most 2.5 px up or down per
 * step, so a crack is 48 to 120 px long.
 */
function rachadura({ g, R }: CenaDaSala, x: number, y: number): void {
  const pontos: [number, number][] = [[x, y]];
  for (let n = 0; n < 12; n++) {
    x += 4 + 6 * R();
    y += 5 * (R() - 0.5);
    pontos.push([x, y]);
  }
  traco(g, "rgba(16,16,20,.45)", 0.5, pontos);
}

/** Worn chequers behind the car; they fade towards both ends. */
export function faixaXadrez({ g, x0, W, R }: CenaDaSala): void {
  // These positions count from the screen's left edge, so `x0` is added when painting.
  const meio = Math.round(MEIO_DO_CARRO * W);
  const [de, ate] = [meio - 190, meio + 200];
  for (let i = 0; de + 4 * i < ate; i++) {
    const x = de + 4 * i;
    // The strength is 0.35 at both ends and 0.8 from 40 px inwards. At 20 px it is 0.575, which
    // gives the dark squares 0.46 and the light ones 0.40.
    const a = 0.35 + 0.45 * Math.max(0, Math.min(1, (x - de) / 40, (ate - x) / 40));
    for (const j of [0, 1]) {
      const [tom, k] = (i + j) % 2 ? ["14,13,20", 0.8] : ["232,230,222", 0.7];
      pxR(g, x0 + x, 209 + 2.5 * j, 4, 2.5, `rgba(${tom},${(k * a).toFixed(2)})`);
    }
  }
  // Chips in the colour of the floor's upper edge break up the paint, so they have to come after
  // the squares.
  for (let i = 0; i < 30; i++) {
    const x = meios(de + (ate - de) * R());
    const y = Math.round(209 + 4 * R());
    pxR(g, x0 + x, y, Math.round(1 + 2 * R()), 1, "#4c4f55");
  }
}

export function raloEMangueira({ g }: CenaDaSala): void {
  pxR(g, 440, 236, 22, 6, "#14131c");
  for (let i = 0; i < 10; i++) pxR(g, 441 + 2 * i, 237, 1, 4, "#4a4f5c");
  // Each piece starts where the one before it ended; moving a joint means changing both.
  const caminho = [
    ...curva([364, 158], [356, 182], [362, 200]),
    ...curvaCubica([362, 200], [374, 236], [444, 214], [474, 238]),
    ...curvaCubica([474, 238], [514, 270], [424, 300], [504, 330]),
    ...curvaCubica([504, 330], [554, 352], [624, 330], [664, 356]),
  ];
  traco(g, "#08080a", 2.6, caminho);
  traco(g, "#2a2c32", 1.2, caminho);
}

/** The light under the roof, and the day that falls in through the window. */
export function luzDaSala({ g, x0, W, noite }: CenaDaSala): void {
  somaLuz(g, () => {
    const teto = g.createRadialGradient(290, -10, 10, 290, 120, 360);
    teto.addColorStop(0, "rgba(200,225,255,.12)");
    teto.addColorStop(1, "rgba(200,225,255,0)");
    g.fillStyle = teto;
    g.fillRect(x0, -80, W, 284);
    // Leaves only the callback: the light from the roof stays at night, the daylight is dropped.
    if (noite) return;
    const quente = g.createRadialGradient(290, 20, 6, 290, 20, 130);
    quente.addColorStop(0, "rgba(255,250,235,.16)");
    quente.addColorStop(1, "rgba(255,250,235,0)");
    g.fillStyle = quente;
    g.fillRect(150, -60, 280, 220);
    for (let k = 0; k < 4; k++) {
      // Four shafts start at y = 46, the lower edge of the window, and lean left while they widen
      // from 22 to 30 px.
      const x = 224 + 38 * k;
      poligono(g, "rgba(255,250,235,.035)", [
        [x, 46],
        [x + 22, 46],
        [x - 40, 300],
        [x - 70, 300],
      ]);
    }
  });
}
