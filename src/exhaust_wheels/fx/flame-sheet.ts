import { arteDe, desenhaCarro } from "../../art";
import { defaultBuild } from "../../catalogue";
import { canvasDe, type Contexto, K, OPACA, type Tela } from "../../platform";
import { pxText } from "../../shell";
import { bocasEscape } from "../exhaust/outlets";
import type { TipoDeChama } from "./flame-state";
import { chamasEscape } from "./flames";

// Every fuel in every kind of flame out of three sizes of pipe, by day and night, to be looked at while painting fire.
// Only development builds carry it.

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

const LARG = 112;
const ALT = 62;
/** How much of the car's tail shows, and the road's row in a cell. */
const CAUDA = 26;
const CHAO = 54;

/** Sky, wall and road, with the row that each begins at, and the letters. */
const LUZES = {
  dia: { fundo: ["#a9b7c4", "#8c8a8c", "#5b5a62"], texto: "#1d1d22" },
  noite: { fundo: ["#14131f", "#1c1a28", "#24222e"], texto: "#aaa3c0" },
};
const FAIXAS = [0, 28, CHAO - 9];

const CARRO = "fernao";

/** A car's tail with a flame that is at its largest. */
function celula(g: Contexto, x: number, y: number, comb: string, n: number, r: number, noite: boolean): void {
  const [tipo, forca, idade] = TIPOS[n];
  const b = { ...defaultBuild(CARRO), comb, paint: "vermelho" };
  const { ground: chao } = arteDe(CARRO, b)!;
  const boca = { ...bocasEscape(CARRO, b)[0], r };
  const o = { dono: { b }, tipo, forca, noite, chao };
  chamasEscape(canvasDe(1, 1)[1], 0, 0, boca, { ...o, agora: 1 });
  const ox = x + LARG - CAUDA;
  g.save();
  g.beginPath();
  g.rect(x, y, LARG, ALT);
  g.clip();
  desenhaCarro(g, CARRO, b, ox, y + CHAO, { estatico: true });
  chamasEscape(g, ox, y + CHAO - chao, boca, { ...o, agora: 1 + idade });
  g.restore();
}

export function folhaDeChamas(): Tela {
  const metade = TIPOS.length * LARG;
  const linhas = COMBUSTIVEIS.flatMap((comb) => CANOS.map((r) => ({ comb, r })));
  const [folha, g] = canvasDe(2 * metade * K, linhas.length * ALT * K, OPACA);
  g.scale(K, K);
  for (const noite of [false, true]) {
    const { fundo, texto } = LUZES[noite ? "noite" : "dia"];
    const x0 = noite ? metade : 0;
    linhas.forEach(({ comb, r }, l) => {
      fundo.forEach((cor, i) => {
        g.fillStyle = cor;
        g.fillRect(x0, l * ALT + FAIXAS[i], metade, ALT - FAIXAS[i]);
      });
      TIPOS.forEach(([tipo], n) => {
        celula(g, x0 + n * LARG, l * ALT, comb, n, r, noite);
        pxText(g, n ? tipo : `${comb} ${r}: ${tipo}`, x0 + n * LARG + 3, l * ALT + 3, texto);
      });
    });
  }
  return folha;
}
