import { pontaEscape } from "../../exhaust_wheels";
import { arteDe } from "../../art";
import { aeroOculto, CARS, ehDragster } from "../../catalogue";
import type { Build } from "../../core";
import { K } from "../../platform";

/** A place on the car's side that selects a system: % of the art's width and height from its top left corner. */
export type PontoChassi = [cat: string, x: number, y: number];

/** Where the exhaust ends on a car without a known outlet. */
const SEM_SAIDA = [3, 74] as const;

/** Where a dragster has them: its body is a low rail behind a tall engine. */
const NO_DRAGSTER: Readonly<Record<string, readonly [x: number, y: number]>> = {
  chassi: [62, 82],
  para: [9, 55],
  visual: [48, 68],
};

/** What can be touched on a car seen from the side; empty while its art isn't known. */
export function hotChassi(id: string, b: Build): PontoChassi[] {
  const meta = arteDe(id, b);
  if (!meta) return [];
  const [w, h] = meta.size;
  const roda = (pos: string): number => ((meta.wheels.find((r) => r.pos === pos)?.cx ?? 0) / w) * 100;
  const [frente, tras] = [roda("f"), roda("r")];
  const fwd = CARS[id].kind === "fwd";
  const [tracao, livre] = fwd ? [frente, tras] : [tras, frente];
  const boca = pontaEscape(id, b).todas?.[0];
  const saida = boca ? [(boca.x / K / w) * 100, (boca.y / K / h) * 100] : SEM_SAIDA;
  const pontos: PontoChassi[] = [
    ["pneu", tracao, 86],
    ["roda", livre, 86],
    ["suspF", frente, 40],
    ["suspR", tras, 40],
    ["freio", frente + 6, 60],
    ["dif", fwd ? frente - 14 : tras + 4, 66],
    ["emb", 38, 62],
    ["volante", 44, 76],
    ["caixa", 50, 90],
    ["cambio", 56, 94],
    ["peso", 30, 52],
    ["chassi", 62, 54],
    ["caixaAr", 68, 80],
    ["gaiola", 46, 22],
    ["fibra", 88, 34],
    ["para", 2, 44],
    ["visual", 62, 12],
    ...(fwd
      ? []
      : ([
          ["barra", 6, 82],
          ["asa", 6, 26],
        ] satisfies PontoChassi[])),
    ["farol", 97, 44],
    ["vidro", 34, 24],
    ["spoiler", 96, 80],
    ["tomada", 80, 30],
    ["saida", saida[0], saida[1]],
  ];
  const visiveis = pontos.filter(([cat]) => !aeroOculto(cat));
  return ehDragster(id) ? visiveis.map(([cat, x, y]) => [cat, ...(NO_DRAGSTER[cat] ?? [x, y])]) : visiveis;
}
