// Writes the game's own digit faces: npx tsx tools/digits/main.ts
import { writeFileSync } from "node:fs";
import { ROSTOS, type Rosto } from "./shapes";
import { type Tinta, truetype } from "./truetype";

/** Ink of one digit: every unbroken run of pixels in a row is one rectangle. */
function tintas(r: Rosto, digito: number, gordura: number): Tinta[] {
  const linhas = r.digitos.trim().split("\n");
  const margem = Math.round((r.avanco - linhas[0].split(" ")[digito].length * r.pixel - gordura) / 2);
  return linhas.flatMap((linha, y) => {
    const base = (linhas.length - 1 - y) * r.pixel;
    return [...linha.split(" ")[digito].matchAll(/#+/g)].map(
      (m): Tinta => [
        margem + m.index * r.pixel,
        base - gordura / 2,
        margem + (m.index + m[0].length) * r.pixel + gordura,
        base + r.pixel + gordura / 2,
      ],
    );
  });
}

for (const r of ROSTOS) {
  for (const peso of [400, 700] as const) {
    const gordura = r.gordura[peso];
    if (gordura === undefined) continue;
    const arquivo = `src/shell/fonts/${r.arquivo}-${peso}.ttf`;
    const glifos = Array.from({ length: 10 }, (_, d) => tintas(r, d, gordura));
    writeFileSync(arquivo, truetype({ ...r, peso, glifos }));
    console.log(arquivo);
  }
}
