import { OPC } from "../../platform";
import { VW } from "../../shell";
import { janelaDaCena, type Margens, margensCanvas, naPagina, porUmMomento } from "../scene/screen-margins";
import { corrida } from "../state";

/** The top of the race screen, scene units. */
export interface TopoDaTela {
  /** Width of the top strip, and the free middle beside it. */
  w: number;
  xL: number;
  xR: number;
  /** There is no free middle beside the strip, as on a phone held upright: it lies under the tip. */
  embaixo: boolean;
  /** Top of that free middle. */
  yMeio: number;
  /** Top of the data block. */
  yDados: number;
  /** Centre of an item of this width in the free middle. */
  centro(largura: number): number;
  /** The line under the top strip, and under the words of the track lesson. */
  y2: number;
}

/** From the top margin: the tip under the strip, the alerts. */
const Y_DICA = 38;
const Y_ALERTAS = 34;

/** The widest alerts need so much room; where there is less beside the top strip, they stand under the tip. */
const MEIO_MIN = 160;
/** Height of the data block with the gap under it. */
const DADOS = 50;

/** The buttons may reach so far into the scene and still count as above it, window px. */
const ENCOSTA = 6;

/** Boxes of elements as they were last measured: measuring in every frame would lay the page out each time. */
const medidas = new WeakMap<Element, { chave: string; caixa: DOMRect }>();

/** The box of an element, measured again only when its text, its place or the window changed. */
function caixaDe(e: HTMLElement, lugar = ""): DOMRect {
  const { w, h } = janelaDaCena();
  const chave = `${w}:${h}:${lugar}:${e.textContent}`;
  const antes = medidas.get(e);
  if (antes?.chave === chave) return antes.caixa;
  const caixa = e.getBoundingClientRect();
  medidas.set(e, { chave, caixa });
  return caixa;
}

/** Left edge of the race's action buttons, unless they lie above the scene. */
function esquerdaDosBotoes(): number | null {
  const botoes = naPagina(".acoes-c");
  const b = botoes && caixaDe(botoes);
  return b && b.width > 0 && b.bottom > janelaDaCena().y0 + ENCOSTA ? b.left : null;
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
  return dica.textContent ? (caixaDe(dica, lugar).bottom - y0) / e : null;
}

/** Bottom edge of the track lesson's words, scene units. */
function fimDaAula(): number | null {
  const quadro = corrida?.aula && naPagina("#aula");
  if (!quadro) return null;
  const { e, y0 } = janelaDaCena();
  return (caixaDe(quadro).bottom - y0) / e;
}

function arruma({ l, r, t }: Margens): TopoDaTela {
  const { e, x0 } = janelaDaCena();
  const botoes = esquerdaDosBotoes();
  const xR = botoes === null ? VW - r : (botoes - x0) / e - 8;
  const w = Math.max(56, Math.min(250, Math.round(0.34 * VW), Math.round(xR - 8 - l)));
  const xL = l + w + 8;
  const yDica = t + Y_DICA;
  const aula = fimDaAula();
  const { w: larg, h: alt } = janelaDaCena();
  // Held upright they take the whole width.
  const fimDasPalavras = larg < alt ? aula : null;
  const embaixo = fimDasPalavras !== null || (xR - xL < MEIO_MIN && VW - r - l > MEIO_MIN);
  const [esquerda, direita] = embaixo ? [l, VW - r] : [xL, xR];
  const fimDaDica = poeDica(l, yDica, embaixo ? direita - l : w) ?? fimDasPalavras;
  const yDados = fimDaDica === null ? yDica : Math.round(fimDaDica) + 4;
  const y2 = embaixo
    ? yDados + (OPC.hudModo === "simples" ? 0 : DADOS)
    : Math.max(t + Y_ALERTAS, aula === null ? 0 : Math.round(aula) + 4);
  return {
    w,
    xL: esquerda,
    xR: direita,
    embaixo,
    yMeio: embaixo ? y2 : t,
    yDados,
    centro: (largura) => {
      const esq = esquerda + largura / 2;
      return Math.min(Math.max(VW / 2, esq), Math.max(esq, direita - largura / 2));
    },
    y2,
  };
}

const arrumado = porUmMomento<TopoDaTela>();

export const arrumaTopo = (): TopoDaTela =>
  arrumado(() => arruma(margensCanvas()), naPagina("#dica-c"), naPagina(".acoes-c"), corrida);

/** Corner of something this wide in the free middle, or under the tip where it is too narrow for it. */
export const lugarNoMeio = ({ xL, xR, yMeio, y2, centro }: TopoDaTela, largura: number): { x: number; y: number } => ({
  x: Math.round(centro(largura) - largura / 2),
  y: xR - xL >= largura + 4 ? yMeio + 4 : y2,
});
