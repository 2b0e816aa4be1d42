import type { Contexto } from "../../../platform";
import { curvaCubica, type Ponto, pxR, sprHD, traco } from "../../art";

/** The sprite reaches so far behind the tail pipe, and from this height on. */
const ATRAS = 262;
const TOPO = 244;
const W = ATRAS + 4;
const H = 48;

const caminho = (dy: number): Ponto[] => [
  ...curvaCubica([-6, 252 + dy], [-30, 254 + dy], [-26, 282 + dy], [-60, 284 + dy]),
  ...curvaCubica([-60, 284 + dy], [-110, 286 + dy], [-150, 270 + dy], [-260, 276 + dy]),
];

/** Dark rings across the hose, one every 3.5 px of its length. */
function aneis(g: Contexto, pontos: readonly Ponto[]): void {
  let falta = 0;
  for (let i = 1; i < pontos.length; i++) {
    const [[xa, ya], [xb, yb]] = [pontos[i - 1], pontos[i]];
    const comp = Math.hypot(xb - xa, yb - ya);
    let d = falta;
    for (; d < comp; d += 3.5) {
      const [x, y] = [xa + ((xb - xa) * d) / comp, ya + ((yb - ya) * d) / comp];
      const [nx, ny] = [(-3 * (yb - ya)) / comp, (3 * (xb - xa)) / comp];
      traco(g, "#2e323c", 1, [
        [x - nx, y - ny],
        [x + nx, y + ny],
      ]);
    }
    falta = d - comp;
  }
}

function pinta(g: Contexto): void {
  g.translate(ATRAS, -TOPO);
  traco(g, "#121218", 8, caminho(0));
  traco(g, "#5a5f6c", 6, caminho(0));
  traco(g, "#7d8492", 2, caminho(-1.5));
  aneis(g, caminho(0));
  pxR(g, -9, 247, 11, 9, "#121218");
  pxR(g, -8, 248, 9, 7, "#c8313a");
  pxR(g, -8, 248, 9, 1, "#e85a4a");
}

/** The extraction hose at the tail pipe of a car whose left end is at cx; `oy` is how far the stage is moved down. */
export function mangueiraExaustor(g: Contexto, cx: number, oy: number): void {
  g.drawImage(sprHD("mangueira do exaustor", W, H, pinta), cx - ATRAS, oy + TOPO, W, H);
}
