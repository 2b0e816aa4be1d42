import type { Build, EstadoDesenho } from "../../core";
import { canvasDe, emBranco, type Tela } from "../../platform";
import { chamaRuido } from "../../shell";
import { fundoLata } from "../wheels/body-underside";
import { desgasteDe } from "./saved-car";

/** What wheelies left on a car: front suspension bent (1) or broken (2), rear bumper scraped. */
export interface DanoEmpina {
  susp: 0 | 1 | 2;
  pc: boolean;
}

export function danoEmpinaVis(id: string, b: Build, st: EstadoDesenho): DanoEmpina | null {
  const gasto = desgasteDe(id, b);
  const susp = Math.max(st.danoSusp ?? 0, gasto?.["danoSusp"] ?? 0);
  const dano: DanoEmpina = { susp: susp >= 2 ? 2 : susp >= 1 ? 1 : 0, pc: !!st.danoPC || !!gasto?.["danoPC"] };
  return dano.susp || dano.pc ? dano : null;
}

const ralados = new WeakMap<Tela, Tela>();

/** Sheet of scrape marks along the lower edge of a rear bumper; `xEixo` is the rear axle, art pixels. */
export function ralaParaChoque(corpo: Tela, xEixo: number): Tela {
  const pronta = ralados.get(corpo);
  if (pronta) return pronta;
  const [c, g] = canvasDe(corpo.width, corpo.height);
  const beira = fundoLata(corpo).subarray(0, Math.min(corpo.width, Math.floor(0.62 * xEixo)));
  const fundo = Math.max(...beira);
  beira.forEach((y, x) => {
    if (y < 0 || fundo - y > 9) return;
    for (let k = 0; k < 4; k++) {
      const n = chamaRuido(7 * x + k, 91);
      if (n < 0.28 + 0.17 * k) continue;
      g.fillStyle = n > 0.86 ? "#2a2c34" : n > 0.6 ? "#d6dbe4" : "#8f96a2";
      g.fillRect(x, y - k, 1, 1);
    }
  });
  if (!emBranco(c)) ralados.set(corpo, c);
  return c;
}
