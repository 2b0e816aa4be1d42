import { S } from "../../core";
import type { Encomenda } from "../../save";
import { jaOuDepois } from "../../dyno";
import { ehAula, type EstadoServico, passosServicoEmPartes, puxadaDoServico } from "./service-steps";

/** Equal as long as the card would look the same. */
export function sigServico(c: Encomenda | null | undefined): string {
  if (!c) return "";
  const px = puxadaDoServico(c);
  return JSON.stringify([c.t, c.b, c.ok, c.leu, px ? `${px.length}:${px[px.length - 1].cv}:${px[0].lam}` : 0]);
}

/** Where the job stands; undefined while that is worked out between the frames: `pronto` is called then. */
export function servicoAgora(c: Encomenda, pronto?: () => void): EstadoServico | undefined {
  const { dia, dificuldade, stats } = S;
  const chave = ["s", c.key, dia, dificuldade, stats.encomendas, ehAula(c), sigServico(c)].join("|");
  return jaOuDepois(chave, () => passosServicoEmPartes(c), pronto);
}
