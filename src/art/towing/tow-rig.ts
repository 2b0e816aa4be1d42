import { idArte } from "../../catalogue";
import { type Contexto, K } from "../../platform";
import { arteDe } from "../art-records";
import { desenhaCarro } from "../car/car-drawer";
import { desenhaEngateNoCarro, traseiraDoCarro } from "./tow-hitch";
import {
  CARRETINHA,
  type CarroMontado,
  desenhaCarretinha,
  ENGATE_ATRAS,
  type OpcoesDaCarretinha,
  type PontosCarretinha,
} from "./trailer";

export interface OpcoesDoConjunto extends Omit<OpcoesDaCarretinha, "engatada"> {
  /** The towing car; without one only the trailer is drawn. */
  puxador?: CarroMontado | null;
}

export interface PontosDoConjunto extends PontosCarretinha {
  /** Left edge of the towing car's art. */
  xPuxador: number | null;
  bola: [x: number, y: number] | null;
}

/** Draws trailer, towing car and loads so that the ball sits in the coupler; `x` is the deck's rear end. */
export function desenhaConjunto(g: Contexto, x: number, chaoY: number, o: OpcoesDoConjunto): PontosDoConjunto {
  const { puxador, giro, ...resto } = o;
  const meta = puxador && arteDe(idArte(puxador.id, puxador.b), puxador.b);
  if (!puxador || !meta) return { ...desenhaCarretinha(g, x, chaoY, { ...resto, giro }), xPuxador: null, bola: null };

  const { id, b } = puxador;
  const [tras] = traseiraDoCarro(id, b) ?? [0];
  const { prancha, lanca } = CARRETINHA;
  const xPuxador = (Math.round(x * K) + prancha + lanca + 6 + ENGATE_ATRAS - tras) / K;
  const andando = giro === undefined ? { estatico: true } : { wheelAng: giro, frontAng: giro };
  const comCarro = !!desenhaCarro(g, id, b, xPuxador, chaoY, andando);
  const bola = desenhaEngateNoCarro(g, id, b, xPuxador, chaoY);
  // Last: its coupler covers the ball.
  const reboque = desenhaCarretinha(g, x, chaoY, { ...resto, giro, engatada: true });
  return {
    ...reboque,
    xPuxador,
    bola,
    w: xPuxador - x + meta.size[0],
    pronto: reboque.pronto && comCarro && !!bola,
  };
}
