import { VW } from "../../shell";
import { janelaDaCena, type Margens, naPagina } from "../scene/screen-margins";

/** The top of the race screen, scene units. */
export interface TopoDaTela {
  /** Width of the top strip, and the free middle beside it. */
  w: number;
  xL: number;
  xR: number;
  /** Top of the data block. */
  yDados: number;
  /** Centre of an item of this width in the free middle. */
  centro(largura: number): number;
  /** The line under the top strip. */
  y2: number;
}

/** From the top margin: the tip under the strip, the alerts. */
const Y_DICA = 38;
const Y_ALERTAS = 34;

/** Left edge of the race's action buttons. */
function esquerdaDosBotoes(): number | null {
  const b = naPagina(".acoes-c")?.getBoundingClientRect();
  return b && b.width > 0 ? b.left : null;
}

/** Last place of the tip, by its element: the page is written only when it changes. */
const lugarDaDica = new WeakMap<HTMLElement, string>();

/** Puts the tip under the top strip; its bottom edge in scene units while it says something. */
function poeDica(x: number, y: number, w: number): number | null {
  const dica = naPagina("#dica-c");
  if (!dica) return null;
  const { e, x0, y0 } = janelaDaCena();
  const [px, py, largura] = [x * e + x0, y * e + y0, w * e].map(Math.round);
  const lugar = `${px}:${py}:${largura}`;
  if (lugarDaDica.get(dica) !== lugar) {
    lugarDaDica.set(dica, lugar);
    Object.assign(dica.style, {
      left: px + "px",
      top: py + "px",
      maxWidth: largura + "px",
      transform: "none",
      textAlign: "left",
    });
  }
  return dica.textContent ? (dica.getBoundingClientRect().bottom - y0) / e : null;
}

export function arrumaTopo({ l, r, t }: Margens): TopoDaTela {
  const { e, x0 } = janelaDaCena();
  const botoes = esquerdaDosBotoes();
  const xR = botoes === null ? VW - r : (botoes - x0) / e - 8;
  const w = Math.max(56, Math.min(250, Math.round(0.34 * VW), Math.round(xR - 8 - l)));
  const xL = l + w + 8;
  const yDica = t + Y_DICA;
  const fimDaDica = poeDica(l, yDica, w);
  return {
    w,
    xL,
    xR,
    yDados: fimDaDica === null ? yDica : Math.round(fimDaDica) + 4,
    centro: (largura) => {
      const esq = xL + largura / 2;
      return Math.min(Math.max(VW / 2, esq), Math.max(esq, xR - largura / 2));
    },
    y2: t + Y_ALERTAS,
  };
}
