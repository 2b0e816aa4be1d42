import type { Build } from "../../core";
import { tem } from "../car/body-key";
import { tipoTrocaVis } from "./driver-action";
import type { TipoTroca } from "./driver-record";
import type { Assento, Vidros } from "../car/glass";
import type { Ponto } from "../measure/silhouette";
import { pontoDoAro, volanteDe } from "../cabin/steering-wheel";

/** Where the hands hold the steering wheel. */
export interface PegadaVolante {
  /** Near and far hand, and the top of the rim. */
  ca: Ponto;
  la: Ponto;
  topo: Ponto;
}

/** The hands stand so far from the rim's top, rad. */
const ABERTURA = 0.96;

/** Grips of a build's steering wheel, turned by `giro` rad. */
export function poseVolante({ vol: [vx, vy], e }: Assento, b: Build, giro: number): PegadaVolante {
  const k = e * volanteDe(b.volanteDir).escala;
  const em = (th: number): Ponto => pontoDoAro(vx, vy, k, th);
  return { ca: em(ABERTURA + giro), la: em(-ABERTURA + giro), topo: em(giro) };
}

/** A lever: its foot, where the hand finds it, and how far it travels. */
export interface Alavanca {
  pe: Ponto;
  topo: Ponto;
}

export interface AlavancasPiloto {
  tipo: TipoTroca;
  /** An automatic has none that the driver reaches for. */
  cambio: (Alavanca & { curso: number }) | null;
  para: Alavanca | null;
}

export function alavancasPiloto(assento: Assento, v: Vidros | null, b: Build, id: string): AlavancasPiloto {
  const { hx, hy, e } = assento;
  const [vx, vy] = assento.vol;
  const E = (n: number): number => Math.round(n * e);
  const cinta = v ? v.y1 : hy + E(28);
  const tipo = tipoTrocaVis(id, b);
  const alto = Math.max(4, E(tipo === "seq" ? 7 : 5.5));
  const x = hx + E(17);
  return {
    tipo,
    cambio: tipo === "auto" ? null : { pe: [x, cinta + 2], topo: [x, cinta - alto], curso: Math.max(3, E(3.6)) },
    para: tem(b.para) ? { pe: [vx + E(8), Math.min(cinta + 2, vy + E(6))], topo: [vx + E(9), vy - E(5.5)] } : null,
  };
}
