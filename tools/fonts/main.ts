// Writes the game's own faces: npx tsx tools/fonts/main.ts
import { writeFileSync } from "node:fs";
import { ACENTOS, type Quadro, ROSTOS, type Rosto } from "./shapes";
import { type Glifo, type Tinta, truetype } from "./truetype";

/** The accent of a letter whose ink has its middle at `x` and ends at `topo`. */
function acento(letra: string, { pixel }: Rosto, gordura: number, x: number, topo: number): Tinta[] {
  const [desenho, passos] = ACENTOS[letra.normalize("NFD")[1]] ?? ["", 0];
  const linhas = desenho.split(" ");
  const passo = passos * pixel;
  const traco = 0.5 * pixel + 0.7 * gordura;
  const x0 = x - ((linhas[0].length - 1) * passo + traco) / 2;
  return linhas.flatMap((linha, y) => {
    const baixo = topo + 0.6 * pixel + (linhas.length - 1 - y) * passo;
    return [...linha.matchAll(/#+/g)].map(({ index, 0: { length } }): Tinta => {
      const [esquerda, direita] = [x0 + index * passo, x0 + (index + length - 1) * passo + traco].map(Math.round);
      return [esquerda, Math.round(baixo), direita, Math.round(baixo + traco)];
    });
  });
}

/** The characters of one table. Every unbroken run of pixels in a row is one rectangle of ink. */
function glifos(r: Rosto, { letras, desenho, baixo = 0, juntos }: Quadro, gordura: number, altura: number): Glifo[] {
  const linhas = desenho
    .trim()
    .split("\n")
    .map((linha) => linha.split(" "));
  const margem = Math.round((r.entre - gordura) / 2);
  // Taller strokes move together, so that the letter itself hardly grows.
  const passo = r.pixel - altura / 8;
  return [...letras].map((letra, n) => {
    const largura = linhas[0][n].length;
    if (linhas.some((l) => l[n]?.length !== largura)) throw new Error(`${r.familia}: "${letra}" has uneven rows`);
    const tintas = linhas.flatMap((linha, y) => {
      // Dots don't grow down on their letter.
      const solto = linhas[y + 1] && !linhas[y + 1][n].includes("#");
      const base = Math.round((linhas.length - 1 - y - baixo) * passo - altura / 4);
      return [...linha[n].matchAll(/#+/g)].map(
        (m): Tinta => [
          margem + m.index * r.pixel,
          solto ? base + altura : base,
          margem + (m.index + m[0].length) * r.pixel + gordura,
          base + r.pixel + altura,
        ],
      );
    });
    const topo = Math.max(...tintas.map(([, , , y1]) => y1));
    return {
      codigo: letra.codePointAt(0)!,
      avanco: largura * r.pixel + (juntos && n === 0 ? 0 : r.entre),
      tintas: [...tintas, ...acento(letra, r, gordura, margem + (largura * r.pixel + gordura) / 2, topo)],
    };
  });
}

for (const r of ROSTOS) {
  for (const peso of [400, 700] as const) {
    const gordura = r.gordura[peso];
    if (gordura === undefined) continue;
    const arquivo = `src/shell/fonts/${r.arquivo}-${peso}.ttf`;
    const todos = r.quadros
      .flatMap((q) => glifos(r, q, gordura, r.altura?.[peso] ?? 0))
      .sort((a, b) => a.codigo - b.codigo);
    writeFileSync(arquivo, truetype({ ...r, peso, afina: r.afina?.[peso], glifos: todos }));
    const codigos = todos.map((g) => "U+" + g.codigo.toString(16).toUpperCase());
    console.log(arquivo, codigos.join(", "));
  }
}
