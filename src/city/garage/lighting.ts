import type { Contexto } from "../../core";
import { brilhoEm, GAR, poligono, pxR, traco } from "../art";

const { portao } = GAR;

/** Vertical gradient over a box, from one colour to another. */
function degrade(g: Contexto, x: number, y: number, w: number, h: number, de: string, ate: string): void {
  const tom = g.createLinearGradient(0, y, 0, y + h);
  tom.addColorStop(0, de);
  tom.addColorStop(1, ate);
  g.fillStyle = tom;
  g.fillRect(x, y, w, h);
}

function somaLuz(g: Contexto, luzes: () => void): void {
  g.save();
  g.globalCompositeOperation = "lighter";
  luzes();
  g.restore();
}

/** Shadows of the gate's bars on the floor, which the light throws `d` px to the left. */
function sombraDasGrades(g: Contexto, xR: number, d: number, cor: string): void {
  for (let x = 611; x < xR; x += 6) {
    traco(g, cor, 1.2, [
      [x, 200],
      [x - d, 360],
    ]);
  }
}

/** Afternoon sun through the gate and the breeze blocks. The screen goes from xe to xR. */
export function luzDoDia(g: Contexto, xe: number, xR: number): void {
  degrade(g, xe, -4, portao - xe, 100, "rgba(60,44,30,.42)", "rgba(60,44,30,0)");
  somaLuz(g, () => {
    degrade(g, xe, 220, xR - xe, 140, "rgba(255,236,190,0)", "rgba(255,236,190,.16)");
    poligono(g, "rgba(255,214,140,.30)", [
      [portao, 200],
      [xR, 200],
      [xR, 360],
      [396, 360],
    ]);
    for (let k = 0; k < 5; k++) {
      const bx = 392 + 44 * k;
      poligono(g, "rgba(255,236,190,.05)", [
        [bx, 34],
        [bx + 18, 34],
        [bx - 70, 300],
        [bx - 96, 300],
      ]);
    }
    for (let i = 0; i < 6; i++) {
      for (let j = 0; j < 2; j++) losango(g, 300 + 30 * i - 10 * j, 300 + 12 * j);
    }
    const brilho = g.createRadialGradient(portao, 120, 4, portao, 120, 120);
    brilho.addColorStop(0, "rgba(255,226,170,.16)");
    brilho.addColorStop(1, "rgba(255,226,170,0)");
    g.fillStyle = brilho;
    g.fillRect(486, 40, 130, 160);
  });
  sombraDasGrades(g, xR, 210, "rgba(60,44,30,.30)");
  for (const y of [214, 330]) {
    const x = portao - (210 * (y - 200)) / 160;
    pxR(g, x, y, xR - x, 2.5, "rgba(60,44,30,.22)");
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
export function luzDaNoite(g: Contexto, xe: number, xR: number): void {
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
    brilhoEm(g, 320, 4, "#e8f0ff", 30, 0.8);
    brilhoEm(g, 27, 65, "#ffd890", 46, 0.75);
    brilhoEm(g, 27, 65, "#fff4d8", 9, 1);
    poligono(g, "rgba(255,160,70,.20)", [
      [portao, 200],
      [xR, 200],
      [xR, 360],
      [456, 360],
    ]);
  });
  sombraDasGrades(g, xR, 150, "rgba(10,10,20,.4)");
}
