import { CARS, PARTS, podeReceber } from "../../catalogue";
import { milhar, S } from "../../core";
import { liberadaNv, motoresTidos, type Unidade } from "../../save";
import { textoFalta } from "../../workshop";
import { passoDinheiro } from "./money-step";
import { irDormir, pedidoCom } from "./part-step";
import { type Entrada, irLoja } from "./ways";

/** Where the engine of a car without one comes from; null when one waits in the garage that fits. */
export function motorQueFalta(id: Unidade): Entrada | null {
  if (motoresTidos().some(({ fam }) => podeReceber(id, fam))) return null;
  // Its own kind goes in without an adaptation kit.
  const servem = PARTS.motor
    .filter((p) => podeReceber(id, p.motor) && liberadaNv("motor", p))
    .toSorted((x, y) => Number(y.motor === CARS[id].motor) - Number(x.motor === CARS[id].motor) || x.preco - y.preco);
  const pedido = pedidoCom(
    "motor",
    servem.map((p) => p.id),
  );
  if (pedido)
    return { txt: `O motor chega no dia ${pedido.e.dia}: durma na garagem (ou pague o motoboy).`, ...irDormir() };
  const [motor] = servem;
  if (!motor) return null;
  if (S.money < motor.preco) return passoDinheiro(motor.preco, motor.nome);
  return {
    txt: `${textoFalta(id)} no ${CARS[id].nome}. Na Internet, em Motores completos: ${motor.nome} (R$ ${milhar(motor.preco)}).`,
    ...irLoja({ cat: "motor", pecas: [`motor:${motor.id}`] }),
  };
}
