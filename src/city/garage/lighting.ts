import type { Contexto } from "../../platform";
import { hCen } from "../../shell";
import { brilhoEm, degrade, elipse, GAR, type Ponto, poligono, pxR, somaLuz, traco } from "../art";
import { JANELA } from "./house-wall";
import { luzNosCobogos } from "./wall-things";

/** Bars whose shadows are painted without a pause. */
const GRADES_POR_VEZ = 8;

/** Shadows of the gate's bars on the floor, which the light throws `d` px to the left. */
function* sombraDasGrades(g: Contexto, xR: number, d: number, cor: string): Generator<void> {
  for (let x = 611, n = 1; x < xR; x += 6, n++) {
    traco(g, cor, 1.2, [
      [x, 200],
      [x - d, 360],
    ]);
    if (n % GRADES_POR_VEZ === 0) yield;
  }
}

type Vao = readonly [x0: number, x1: number, y0: number, y1: number];

/** Breeze blocks that nothing stands before: neither the brace of the roof post nor a column of the lift. */
const VAOS: readonly Vao[] = [
  [382, 564, 2, 34],
  [564, 578, 18, 34],
];
const VAOS_COM_ELEVADOR: readonly Vao[] = [
  [382, 480, 2, 34],
  [494, 564, 2, 34],
  [564, 578, 18, 34],
];

/** Afternoon sun through the gate and the breeze blocks. The screen goes from xe to xR. */
export function* luzDoDia(g: Contexto, xe: number, xR: number, elevador: boolean): Generator<void> {
  const { portao } = GAR;
  degrade(g, xe, -4, portao - xe, 100, "rgba(60,44,30,.42)", "rgba(60,44,30,0)");
  somaLuz(g, () => {
    for (const vao of elevador ? VAOS_COM_ELEVADOR : VAOS) luzNosCobogos(g, ...vao);
    degrade(g, xe, 220, xR - xe, 140, "rgba(255,236,190,0)", "rgba(255,236,190,.16)");
    poligono(g, "rgba(255,214,140,.30)", [
      [portao, 200],
      [xR, 200],
      [xR, 360],
      [396, 360],
    ]);
    for (let k = 0; k < 5; k++) {
      const bx = 392 + 44 * k;
      const facho = [
        [bx, 34],
        [bx + 18, 34],
        [bx - 70, 300],
        [bx - 96, 300],
      ] as const;
      poligono(g, "rgba(255,236,190,.05)", facho);
      poeira(g, "rgba(255,240,205,.3)", facho, 12, k);
    }
    for (let i = 0; i < 6; i++) {
      for (let j = 0; j < 2; j++) losango(g, 300 + 30 * i - 10 * j, 300 + 12 * j);
    }
    const brilho = g.createRadialGradient(portao, 120, 4, portao, 120, 120);
    brilho.addColorStop(0, "rgba(255,226,170,.16)");
    brilho.addColorStop(1, "rgba(255,226,170,0)");
    g.fillStyle = brilho;
    g.fillRect(portao - 120, 0, 240, 200);
  });
  yield;
  yield* sombraDasGrades(g, xR, 210, "rgba(60,44,30,.30)");
  for (const y of [214, 330]) {
    const x = portao - (210 * (y - 200)) / 160;
    pxR(g, x, y, xR - x, 2.5, "rgba(60,44,30,.22)");
  }
}

/** Dust that floats in a beam: left and right end at the top, right and left end at the bottom. */
function poeira(g: Contexto, cor: string, [a, b, c, d]: readonly Ponto[], n: number, semente: number): void {
  for (let i = 0; i < n; i++) {
    const t = 0.08 + 0.72 * hCen(97 * semente + 2 * i);
    const de = a[0] + (d[0] - a[0]) * t;
    const ate = b[0] + (c[0] - b[0]) * t;
    const x = de + (ate - de) * hCen(97 * semente + 2 * i + 1);
    pxR(g, Math.round(2 * x) / 2, Math.round(2 * (a[1] + (d[1] - a[1]) * t)) / 2, 0.5, 0.5, cor);
  }
}

function losango(g: Contexto, x: number, y: number): void {
  poligono(g, "rgba(255,226,160,.10)", [
    [x - 6, y],
    [x, y - 3],
    [x + 6, y],
    [x, y + 3],
  ]);
}

/** Night: the lamps of the ceiling and of the house door, and the street lamp's light through the gate. */
export function* luzDaNoite(g: Contexto, xe: number, xR: number): Generator<void> {
  const { portao } = GAR;
  g.save();
  g.beginPath();
  g.rect(xe, -80, xR - xe, 440);
  // The street has its own night.
  g.rect(portao, -2, xR - portao, 202);
  g.clip("evenodd");
  g.globalCompositeOperation = "multiply";
  pxR(g, xe, -80, xR - xe, 440, "#56608a");
  g.restore();

  somaLuz(g, () => {
    const lampada = g.createRadialGradient(320, 6, 6, 320, 120, 300);
    lampada.addColorStop(0, "rgba(210,230,255,.42)");
    lampada.addColorStop(0.5, "rgba(190,210,255,.16)");
    lampada.addColorStop(1, "rgba(190,210,255,0)");
    g.fillStyle = lampada;
    g.fillRect(xe, -80, xR - xe, 440);
    feixeDaLampada(g);
    brilhoEm(g, 320, 4, "#e8f0ff", 30, 0.8);
    luzNaJanela(g);
    brilhoEm(g, 27, 65, "#ffd890", 46, 0.75);
    brilhoEm(g, 27, 65, "#fff4d8", 9, 1);
    poligono(g, "rgba(255,160,70,.20)", [
      [portao, 200],
      [xR, 200],
      [xR, 360],
      [456, 360],
    ]);
  });
  pxR(g, 294, 4.5, 52, 1.5, "#ffffff");
  yield;
  yield* sombraDasGrades(g, xR, 150, "rgba(10,10,20,.4)");
}

/** Somebody is still up in the kitchen. */
function luzNaJanela(g: Contexto): void {
  const { x, y, w, h } = JANELA;
  pxR(g, x, y, w, h, "rgba(255,190,100,.45)");
  brilhoEm(g, x + w / 2, y + h / 2, "#ffc070", 52, 0.6);
}

/** The tube's light falls on the car: a beam with dust in it, and a pool on the floor. */
function feixeDaLampada(g: Contexto): void {
  for (const abre of [120, 170]) {
    const feixe = [
      [294, 6],
      [346, 6],
      [320 + abre, 262],
      [320 - abre, 262],
    ] as const;
    poligono(g, "rgba(190,210,255,.035)", feixe);
    poeira(g, "rgba(220,232,255,.22)", feixe, 26, abre);
  }
  for (const [rx, ry] of [
    [216, 34],
    [186, 27],
    [150, 20],
  ]) {
    elipse(g, "rgba(190,210,255,.06)", 320, 264, rx, ry);
  }
}
