import { type Build, type EstadoDesenho, S } from "../../core";
import type { Contexto } from "../../platform";
import { arteDe, drawCar } from "../../art";
import { VW, oxC, zoomLugar } from "../../shell";
import { climaDoDia } from "../../sim";
import { adiantaFundos, cacheHub, curva, FUNDO_ACIMA, FUNDO_ALTURA, type FundoDoHub, sprHD, traco } from "../art";
import { pinturaDaGaragem } from "./background";
import {
  caixasDoEstoque,
  chavesDosCarros,
  marcasNoCalendario,
  placaVip,
  telaDoComputador,
  telaDoNotebook,
  trofeusNaPrateleira,
} from "./live-details";

/** A car that stands in a place. */
export interface CarroNoLugar {
  id: string;
  b: Build;
  st?: EstadoDesenho;
}

/** The cars' wheels stand on this line. */
const CHAO = 268;

/** The garage of a level, with its driver's racing number. */
export const fundoDaGaragem = (nivel: number, num: number, noite: boolean): FundoDoHub => [
  "garagem",
  `${VW}${noite ? "n" : "d"}|${nivel}|${num}`,
  () => pinturaDaGaragem(nivel, num, noite),
];

/** Paints the garage that a new driver will walk into. */
export const aqueceGaragem = (num: number, nivel = 1, dia = 1): void =>
  adiantaFundos([fundoDaGaragem(nivel, num, climaDoDia(dia).noite)]);

/** One frame of the garage, in a context that is already at the stage's place and scale. */
export function drawGarage(
  g: Contexto,
  nivel: number,
  carro?: CarroNoLugar | null,
  noite = !!S && climaDoDia(S.dia).noite,
): void {
  const num = S?.piloto.numero ?? 71;
  const t = performance.now();
  const fundo = cacheHub(...fundoDaGaragem(nivel, num, noite));
  if (!fundo) return;
  g.drawImage(fundo, 0, -FUNDO_ACIMA, VW, FUNDO_ALTURA);
  const ox = oxC();
  g.save();
  g.translate(ox, 0);
  telaDoComputador(g, t, noite);
  marcasNoCalendario(g);
  trofeusNaPrateleira(g, noite);
  placaVip(g);
  chavesDosCarros(g, noite);
  caixasDoEstoque(g, noite);
  telaDoNotebook(g, t);
  g.restore();

  if (!carro) return;
  g.fillStyle = "rgba(8,8,10,.55)";
  g.beginPath();
  g.ellipse(VW / 2, CHAO - 1, 110, 8, 0, 0, 2 * Math.PI);
  g.fill();
  if (carro.b.ecu !== "none") caboDoModulo(g, ox);
  carroNoPiso(g, VW, carro, carro.st);
}

/** The laptop reads the car's engine module: its lead disappears behind the car. */
function caboDoModulo(g: Contexto, ox: number): void {
  const cabo = sprHD("cabo do módulo", 136, 78, (p) => {
    p.translate(-388, -170);
    traco(p, "#111114", 1.5, curva([520, 172], [480, 238], [390, 244]));
  });
  g.drawImage(cabo, ox + 388, 170, 136, 78);
}

/** Room that the floor keeps free beside the car, and what a long car may take of it. */
const FOLGA = 36;
const PONTAS = 44;
const TOLERA = 60;

/** The car on the garage floor, in the middle of a screen W wide; one that is too long is made to fit. */
export function carroNoPiso(g: Contexto, W: number, carro: CarroNoLugar, st: EstadoDesenho = {}): void {
  const arte = arteDe(carro.id, carro.b);
  if (!arte) return;
  const w = arte.size[0];
  const vaga = Math.floor(W / Math.max(1, zoomLugar())) - FOLGA;
  const comprimento = w + PONTAS;
  if (comprimento <= vaga + TOLERA) {
    drawCar(g, carro.id, carro.b, Math.round((W - w) / 2), CHAO, st);
    return;
  }
  const k = vaga / comprimento;
  g.save();
  g.translate(Math.round(W / 2 + (PONTAS / 2) * k), CHAO);
  g.scale(k, k);
  drawCar(g, carro.id, carro.b, Math.round(-w / 2), 0, st);
  g.restore();
}
