import type { Unidade } from "../../save";
import { acertoSuspEmPartes, coilDe, copia } from "../../sim";
import { precoMecanico } from "../labour/mechanic-prices";
import type { Montagem } from "./fitted-car";
import { type Lugar, type Melhora, MELHOROU, tempoCom } from "./quicker-car";

/** The part whose page offers the mechanic: coilovers alone have something to set. */
export const coilover = ({ b }: Montagem): "suspF" | "suspR" | null =>
  b.suspF === "regulavel" ? "suspF" : coilDe(b.suspR ?? "serie") ? "suspR" : null;

/** Coilovers as a mechanic sets them, where that makes a car quicker that runs `agora`. */
export function* suspensaoAcertada(
  id: Unidade,
  m: Montagem,
  lugar: Lugar,
  agora: number,
): Generator<void, Melhora | null> {
  const onde = coilover(m);
  if (!onde) return null;
  const t = yield* acertoSuspEmPartes(id, m.b, copia(m.t), { piloto: "assistido" });
  const tira = agora - (yield* tempoCom(m.b, t, lugar, id));
  if (!(tira >= MELHOROU)) return null;
  const acerto = precoMecanico("susp", id, m.b, m.t);
  return { pecas: [], custo: acerto, acerto, rende: 1, suspensao: onde, onde: lugar.local, tira };
}
