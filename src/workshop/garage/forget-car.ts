import { S } from "../../core";
import type { Unidade } from "../../save";

/** What a save keeps by car. Records of times outlive the car. */
const POR_CARRO = [
  ...["builds", "tunes", "cond", "temp", "quebrado", "cxQuebrado", "obras", "custoCarro", "pagos"],
  ...["puxada", "puxHist", "puxadaInfo", "dinoLog", "nitro", "termo", "telaRq", "telaMod"],
];

const PISTAS = ["pista", "rua"];

/** A car leaves the garage, or another one gets its id: nothing of the old one may stay. */
export function esquecerCarro(id: Unidade): void {
  const mapas = S as unknown as Record<string, Record<string, unknown> | undefined>;
  for (const nome of POR_CARRO) delete mapas[nome]?.[id];
  for (const pista of PISTAS) delete mapas["fantasma"]?.[`${id}:${pista}`];
  delete S.gelo?.carros[id];
}
