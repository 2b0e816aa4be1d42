import type { Visual } from "../look/look";
import type { Ponto } from "../raster/lines";
import type { Esqueleto, Lado } from "./skeleton";
import { ombroDe } from "./torso";

/** Loose, hanging with something in the hand, held up in front, in the pocket, on the hip, folded. */
export type Braco = "solto" | "baixo" | "frente" | "bolso" | "cintura" | "cruzado";

/** Held up where one can see it; everything else hangs at the side. */
const ITEM_FRENTE: readonly Visual["mao"][] = ["celular", "radio"];

export const naFrente = (item: Visual["mao"]): boolean => ITEM_FRENTE.includes(item);

export const itemDe = (D: Visual, s: Lado): Visual["mao"] => (s > 0 ? D.mao : D.mao2);

export function poseBraco(D: Visual, s: Lado): Braco {
  const item = itemDe(D, s);
  if (item !== "nenhum") return naFrente(item) ? "frente" : "baixo";
  if (D.pose === "cruzados") return D.mao === "nenhum" && D.mao2 === "nenhum" ? "cruzado" : "solto";
  return D.pose === "relaxado" ? "solto" : D.pose;
}

/** Shoulder, elbow and wrist. */
export interface Juntas {
  S: Ponto;
  C: Ponto;
  P: Ponto;
}

/** A hanging hand never sinks into the hip. */
function foraDoQuadril({ E, b, pelve }: Esqueleto, s: Lado, [x, y]: Ponto): Ponto {
  const limite = pelve + s * (b.quadril + 0.7 * E) - s * b.pulso;
  return [s * (x - limite) < 0 ? limite : x, y];
}

export function juntasBraco(K: Esqueleto, s: Lado, cfg: Braco): Juntas {
  const { E, b, cx, pelve, yCotovelo, yPulso, yCos, yCintura } = K;
  const S = ombroDe(K, s);
  const cotovelo = (fora: number, sobe: number): Ponto => [S[0] + s * fora * E, yCotovelo - sobe * E];
  switch (cfg) {
    case "solto": {
      const C = cotovelo(1.3, 0);
      return { S, C, P: foraDoQuadril(K, s, [C[0] + s * 0.7 * E, yPulso - 0.4 * E]) };
    }
    case "baixo": {
      const C = cotovelo(2.3, 0);
      return { S, C, P: foraDoQuadril(K, s, [C[0] - s * 0.1 * E, yPulso - 0.8 * E]) };
    }
    case "frente":
      return { S, C: cotovelo(2.4, 0.4), P: [cx + s * (b.cintura - 2.4 * E), yCotovelo - 4.8 * E] };
    case "bolso":
      return { S, C: cotovelo(3.4, -0.8), P: [pelve + s * (b.quadril - 3 * E), yCos + 4 * E] };
    case "cintura": {
      const [x, y] = cotovelo(7.6, 2.2);
      const P: Ponto = [pelve + s * (b.cintura + 0.4 * E), yCintura + 1.4 * E];
      // Also beside a belly the elbow stands out.
      return { S, C: [s * Math.max(s * x, s * P[0] + 4 * E), y], P };
    }
    case "cruzado": {
      const sobe = s > 0 ? 11.4 : 5.4;
      return { S, C: cotovelo(1.6, 3), P: [cx - s * (b.peito - 5.6 * E), yCotovelo - sobe * E] };
    }
  }
}

/** From the wrist to the middle of the hand, to the outside and down. */
const MAO_DO_PULSO: Readonly<Record<Braco, Ponto>> = {
  solto: [0.2, 3.9],
  baixo: [0.2, 3.2],
  frente: [-0.4, 0.4],
  cintura: [0.4, 0.8],
  cruzado: [0.8, 0],
  bolso: [0, 0],
};

export function maoPos({ E }: Esqueleto, { P }: Juntas, s: Lado, cfg: Braco): Ponto {
  const [fora, desce] = MAO_DO_PULSO[cfg];
  return [P[0] + s * fora * E, P[1] + desce * E];
}
