import { arteDe, desenhaCarro } from "../../art";
import { defaultBuild } from "../../catalogue";
import { canvasDe, type Contexto, K, OPACA, type Tela } from "../../core";
import { pxText } from "../../shell";
import type { BocaEscape } from "../hooks";
import type { TipoDeChama } from "./flame-state";
import { chamasEscape } from "./flames";

// Every fuel in every kind of flame out of three sizes of pipe, to be looked at while painting fire. Only development
// builds carry it.

const COMBUSTIVEIS = ["gas", "etanol", "metanol", "nitrometano"];
/** A kind of flame, its strength, and how old it is on the picture, s. */
const TIPOS: readonly (readonly [TipoDeChama, number, number])[] = [
  ["2step", 1.6, 0.05],
  ["corte", 1.25, 0.03],
  ["troca", 1.25, 0.03],
  ["estalo", 0.85, 0.02],
];
/** Pipe radii, art px: a factory tailpipe, and those of a small and a large turbine. */
const CANOS = [3, 4.6, 7.6];

const LARG = 124;
const ALT = 62;
/** How much of the car's tail shows, and the road's row in a cell. */
const CAUDA = 22;
const CHAO = 54;

const LUZES = {
  dia: { ceu: "#a9b7c4", muro: "#8c8a8c", asfalto: "#5b5a62", texto: "#1d1d22" },
  noite: { ceu: "#14131f", muro: "#1c1a28", asfalto: "#24222e", texto: "#aaa3c0" },
};

/** A car's tail with a flame at its height. */
function celula(g: Contexto, x: number, y: number, comb: string, n: number, r: number, noite: boolean): void {
  const [tipo, forca, idade] = TIPOS[n];
  const id = "fernao";
  const b = { ...defaultBuild(id), comb, paint: "vermelho" };
  const { ground } = arteDe(id, b)!;
  const ox = x + LARG - CAUDA;
  const oy = y + CHAO - ground;
  const boca: BocaEscape = { x: 4, y: (ground - 11) * K, ang: Math.PI, r };
  const dono = { b };
  const o = { dono, tipo, forca, noite, chao: ground, v: 0 };
  // Born out of sight, drawn when it is at its largest.
  chamasEscape(canvasDe(1, 1)[1], 0, 0, boca, { ...o, agora: 1 });
  g.save();
  g.beginPath();
  g.rect(x, y, LARG, ALT);
  g.clip();
  desenhaCarro(g, id, b, ox, y + CHAO, { estatico: true, piloto: null });
  chamasEscape(g, ox, oy, boca, { ...o, agora: 1 + idade });
  g.restore();
}

export function folhaDeChamas(noite: boolean): Tela {
  const [colunas, linhas] = [TIPOS.length * CANOS.length, COMBUSTIVEIS.length];
  const [folha, g] = canvasDe(colunas * LARG * K, linhas * ALT * K, OPACA);
  const luz = LUZES[noite ? "noite" : "dia"];
  g.scale(K, K);
  for (let l = 0; l < linhas; l++) {
    const y = l * ALT;
    for (const [cor, de, ate] of [
      [luz.ceu, 0, 30],
      [luz.muro, 30, CHAO - 8],
      [luz.asfalto, CHAO - 8, ALT],
    ] as const) {
      g.fillStyle = cor;
      g.fillRect(0, y + de, colunas * LARG, ate - de);
    }
    TIPOS.forEach(([tipo], n) => {
      CANOS.forEach((r, i) => {
        const x = (n * CANOS.length + i) * LARG;
        celula(g, x, y, COMBUSTIVEIS[l], n, r, noite);
        pxText(g, `${COMBUSTIVEIS[l]} ${tipo} ${r}`, x + 3, y + 3, luz.texto);
      });
    });
  }
  return folha;
}
