import { type Build, modeloDe, pick, rngDe, sorteiaPeso } from "../../core";
import { CARS } from "../../catalogue";

type Era = "a" | "b" | "c";
type Pesos = readonly (readonly [id: string, peso: number])[];

/** The older models; all others are of the last era. */
export const ERA_CARRO: ReadonlyMap<string, Era> = new Map([
  ...(
    "fusca chevette imperial_cupe imperial_rural imperial_embaixador soberano soberano_perua santa_luzia " +
    "cometa_picape caicara bravio"
  )
    .split(" ")
    .map((id) => [id, "a"] as const),
  ..."fernao fernao_sedan fernao_picape fernao_perua lida".split(" ").map((id) => [id, "b"] as const),
]);

// biome-ignore format: rows of id and weight.
export const PALETA_ERA: Readonly<Record<Era, Pesos>> = {
  a: [
    ["branco", 3], ["bege", 2], ["marrom_cafe", 1], ["marrom", 1], ["vinho", 2], ["verde_escuro", 1],
    ["azul_marinho", 2], ["amarelo", 1], ["preto", 2], ["vermelho", 1], ["cinza", 1],
  ],
  b: [
    ["branco", 4], ["prata", 3], ["preto", 2], ["vermelho", 2], ["azul_marinho", 1], ["vinho", 1],
    ["bege", 1], ["cinza", 1], ["verde_escuro", 1],
  ],
  c: [
    ["prata", 4], ["preto", 3], ["branco", 3], ["vermelho", 2], ["cinza", 2], ["azul", 1],
    ["azul_marinho", 1], ["vinho", 1], ["verde", 1],
  ],
};

const ACO = "aco";

// biome-ignore format: rows of id and weight.
export const RODAS_ERA: Readonly<Record<Era, Pesos>> = {
  a: [[ACO, 3], ["raio12", 1], ["disco", 1], ["estrela5", 1], ["tala7", 1]],
  b: [[ACO, 2], ["disco16", 1], ["orbital4", 1], ["estrela5", 1], ["petala8", 1], ["colmeia", 1]],
  c: [["estrela5", 2], ["petala8", 2], ["gota5", 1], ["turbina5", 1], ["malha", 1], ["orbital4", 1], [ACO, 1]],
};

export const RODAS_ARRANCADA: readonly string[] = ["furos5p", "drag5p", "beadlock"];

const rodasDeLiga = (era: Era): Pesos => RODAS_ERA[era].filter(([id]) => id !== ACO);

/** Lower behind on a rear-drive car, in front on the others, by 3 to 6 art pixels. */
function postura(car: string, r: () => number): [number, number] {
  const k = 3 + Math.round(3 * r());
  return CARS[car].kind === "rwd" ? [0, -k] : [-k, 1];
}

/** Gives the car of an anonymous driver the look of its time: paint, wheels, body and stance. Changes the build. */
export function visualRealista(car: string, b: Build, semente: string): Build {
  const r = rngDe(`visual|${semente}|${car}`);
  const era = ERA_CARRO.get(modeloDe(car)) ?? "c";
  const slick = b.pneu === "slick";

  b.paint = sorteiaPeso(r, PALETA_ERA[era]);
  delete b.acab;
  delete b.plot;
  if (b.roda !== ACO) {
    b.roda = slick && r() < 0.5 ? pick(r, RODAS_ARRANCADA) : sorteiaPeso(r, rodasDeLiga(era));
  }
  b.visual = slick && r() < 0.25 ? "prep" : "serie";
  if (b.pneu && b.pneu !== "rua" && car in CARS && !CARS[car].picape) b.altVis = postura(car, r);
  else delete b.altVis;
  return b;
}
