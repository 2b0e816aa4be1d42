import { dadosDrg, variacaoMotorDrg } from "../../art";
import { saidaDoEscape } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, K } from "../../platform";
import { CANO_BAIXO } from "./pipe-kinds";
import { spriteEscape } from "./pipe-sprite";
import { canosEscape } from "./pipes";
import type { SpriteNoCorpo } from "./pixel-sprite";
import { spriteZoomies } from "./zoomies-sprite";

function poe(g: Contexto, { c, x0, y0 }: SpriteNoCorpo, x: number, y: number): void {
  g.drawImage(c, x + x0 / K, y + y0 / K, c.width / K, c.height / K);
}

/** The pipes that a build shows outside its body, whose top-left corner is (x, y); true when there are any. */
export function desenhaSaidaEscape(g: Contexto, id: string, b: Build, x: number, y: number): boolean {
  if (dadosDrg(id) && variacaoMotorDrg(id, b) === "sem") return false;
  if (saidaDoEscape(b).fim === "zoomies") {
    const zoomies = spriteZoomies(id, b);
    if (zoomies) poe(g, zoomies, x, y);
    return !!zoomies;
  }
  const canos = canosEscape(id, b).filter(({ tipo }) => tipo && !CANO_BAIXO.includes(tipo));
  // The main pipe covers that of the wastegate.
  for (const boca of ["wg", "escape"]) {
    for (const cano of canos) {
      if (cano.boca === boca) poe(g, spriteEscape(id, cano.tipo!, cano.e, cano.chave), x, y);
    }
  }
  return canos.length > 0;
}
