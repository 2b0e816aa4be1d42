import type { Contexto } from "../../platform";
import { pxLarg, pxText } from "../../shell";
import { caixaHD, pxR, pxRets, traco } from "../art";

const X = 200;
const Y = 29;
const W = 168;
const H = 30;
const CX = X + W / 2;
/** The number plate hangs over the sign, beside the lamp of the ceiling. */
const CX_NUMERO = 252;
const W_NUMERO = 76;

/** Text by garage level, from the first on. */
const NOMES = [
  "GARAGEM DO BETO",
  "OFICINA DO BAIRRO",
  "PREPARACAO RQ",
  "EQUIPE RONQUEL",
  "EQUIPE RONQUEL",
  "RONQUEL NACIONAL",
] as const;
const MAIOR_NOME = "RONQUEL RACING";

/** From this level on the garage has a lit box, and from the next one a number plate over it. */
const NIVEL_LUMINOSO = 3;
const NIVEL_PLACA = 4;

/** The sign shines by itself: at night it isn't darkened with the garage. */
export const placaLuminosa = (nivel: number): boolean => nivel >= NIVEL_LUMINOSO;

/** The garage's sign, which grows with its level. */
export function placaGaragem(g: Contexto, nivel: number, num: number): void {
  const texto = NOMES[nivel - 1] ?? MAIOR_NOME;
  const e = pxLarg(texto, 2) < W - 12 ? 2 : 1;
  const y = Y + Math.round((H - 5 * e) / 2);
  const escreve = (cor: string, d = 0): void => pxText(g, texto, CX + d, y + d, cor, e, "center");

  // Light first: over the painted signs it would grey them.
  if (placaLuminosa(nivel)) halo(g, CX, 44, 10, 120, "90,150,255", 0.28);
  if (nivel >= NIVEL_PLACA) halo(g, CX_NUMERO, 15, 4, 70, "255,140,0", 0.35);
  pxR(g, X + 3, Y + 3, W, H, "rgba(0,0,0,.45)");
  if (placaLuminosa(nivel)) {
    caixaLuminosa(g);
    escreve("#0e2a5a", 1);
    escreve("#ffffff");
    pxR(g, 206, 54, 156, 1, "#ffd27a");
  } else if (nivel === 2) {
    metalLaranja(g);
    escreve("#00000066", 0.5);
    escreve("#14131c");
    luminariaDePescoco(g);
  } else {
    tabuas(g);
    escreve("#3a2414", 1);
    escreve("#efe2c0");
  }
  if (nivel >= NIVEL_PLACA) {
    placaDoNumero(g, num);
    bandeira(g, 178, 1);
    bandeira(g, 376, -1);
  }
}

/** The wall begins here, under the beam: no sign lights the roof before it. */
const PAREDE_Y = -4;

/** Round light of a colour "r,g,b" on the wall that fades out between two radii. */
function halo(g: Contexto, cx: number, cy: number, r0: number, r1: number, rgb: string, a: number): void {
  const luz = g.createRadialGradient(cx, cy, r0, cx, cy, r1);
  luz.addColorStop(0, `rgba(${rgb},${a})`);
  luz.addColorStop(1, `rgba(${rgb},0)`);
  g.fillStyle = luz;
  const topo = Math.max(PAREDE_Y, cy - r1);
  g.fillRect(cx - r1, topo, 2 * r1, cy + r1 - topo);
}

function tabuas(g: Contexto): void {
  traco(g, "#1a1a20", 0.6, [
    [218, Y],
    [240, -11],
  ]);
  traco(g, "#1a1a20", 0.6, [
    [350, Y],
    [328, -11],
  ]);
  ["#7a5434", "#6e4a2c", "#82593a"].forEach((cor, k) => {
    const y = Y + 10 * k;
    caixaHD(g, X, y, W, 10, cor);
    for (let i = 0; i < 6; i++) {
      pxR(g, 206 + 27 * i + 5 * k, y + (i % 2 === 0 ? 3 : 6), 12 + 4 * (i % 3), 0.5, "#5a3a20");
    }
    for (const x of [204, 362]) pxR(g, x, y + 4, 1.5, 1.5, "#c9ced6");
  });
}

function metalLaranja(g: Contexto): void {
  caixaHD(g, X, Y, W, H, "#ff8c00");
  pxRets(g, [
    [X + 1, Y + 1, W - 2, 1, "#ffb04a"],
    [X + 1, Y + H - 3, W - 2, 2, "#c86a00"],
    [X + 1, Y + 3, W - 2, 0.5, "#14131c"],
    [X + 1, Y + H - 4, W - 2, 0.5, "#14131c"],
  ]);
  for (const [x, y] of [
    [204, 34],
    [362, 34],
    [204, 51],
    [362, 51],
  ]) {
    pxR(g, x, y, 2, 2, "#8a4a00");
    pxR(g, x, y, 1, 1, "#ffe0b0");
  }
}

function luminariaDePescoco(g: Contexto): void {
  pxRets(g, [
    [283, 15, 2, 14, "#1a1a20"],
    [283, 15, 12, 2, "#1a1a20"],
    [290, 15, 12, 6, "#3a3d48"],
    [291, 20, 10, 1.5, "#fff2c8"],
  ]);
  const luz = g.createRadialGradient(296, 21, 2, 296, 39, 70);
  luz.addColorStop(0, "rgba(255,240,200,.28)");
  luz.addColorStop(1, "rgba(255,240,200,0)");
  g.fillStyle = luz;
  g.fillRect(226, PAREDE_Y, 140, 109 - PAREDE_Y);
}

function caixaLuminosa(g: Contexto): void {
  for (const x of [212, 354]) pxR(g, x, -1, 1.5, 30, "#1a1a20");
  caixaHD(g, 198, 27, 172, 34, "#a9aeb8");
  caixaHD(g, X, Y, W, H, "#1f60c8", { luz: false });
  const azul = g.createLinearGradient(0, 30, 0, 58);
  azul.addColorStop(0, "#5a96f0");
  azul.addColorStop(0.5, "#2a70dc");
  azul.addColorStop(1, "#1a50b0");
  g.fillStyle = azul;
  g.fillRect(201, 30, 166, 28);
  pxR(g, 201, 30, 166, 3, "rgba(255,255,255,.18)");
}

function placaDoNumero(g: Contexto, num: number): void {
  for (const d of [-26, 26]) pxR(g, CX_NUMERO + d, -1, 1.5, 6, "#1a1a20");
  const x = CX_NUMERO - W_NUMERO / 2;
  caixaHD(g, x, 4, W_NUMERO, 22, "#1a1820");
  pxR(g, x + 2, 6, W_NUMERO - 4, 18, "#0e0d12");
  pxText(g, `RQ #${num}`, CX_NUMERO, 10, "#ffd27a", 2, "center");
}

/** Chequered flag on a pole that leans towards the sign: `d` 1 to the right, -1 to the left. */
function bandeira(g: Contexto, fx: number, d: 1 | -1): void {
  const haste = (k: number): number => fx + 6 + 0.3 * d * Math.min(k, 19);
  for (let k = 0; k < 27; k++) pxR(g, haste(k), 59 - k, 1, 1, "#5a5f6c");
  const x0 = Math.round(haste(19)) + d;
  for (let i = 0; i < 10; i++) {
    for (let j = 0; j < 7; j++) {
      const y = 33 + j + Math.round(Math.sin(0.7 * i));
      pxR(g, x0 + d * i, y, 1, 1, (i + j) % 2 === 0 ? "#f2f0e8" : "#14131c");
    }
  }
}
