import { $, el } from "../../platform";
import { type ObjLugar, objetosDoLugar } from "./objects";
import { telaDeLugar, local } from "../../shell";
import { mostrando } from "./show-objects";
import { marcaUsoObj, objUsado } from "./used-objects";
import { tr } from "../../i18n";

/** Smallest side of an object's button, px. */
const ALVO = 44;
/** Buttons keep this far from the window's border, px. */
const BORDA = 2;
/** An object that shows less than this is out of sight, px. */
const A_VISTA = 4;
/** The tag of an object opens below it this near to the top, and to the side this near to an edge, px. */
const TOPO = 64;
const LADO = 110;
/** On objects higher than this the arrow stands inside, px. */
const ALTO = 140;

interface Retangulo {
  x: number;
  y: number;
  x2: number;
  y2: number;
}

/** How an object's button came to its size. */
type Feitio = "borda" | "pequeno" | "inteiro";

function naJanela({ r: [x, y, w, h] }: ObjLugar): Retangulo {
  const [x1, y1] = telaDeLugar(x, y);
  const [x2, y2] = telaDeLugar(x + w, y + h);
  return { x: x1, y: y1, x2, y2 };
}

/** Pixels of the object's box inside the window, from left to right; negative outside. */
export function larguraVisivel(o: ObjLugar): number {
  const { x, x2 } = naJanela(o);
  return Math.min(window.innerWidth, x2) - Math.max(0, x);
}

const dentro = ({ x, y, x2, y2 }: Retangulo, W: number, H: number): Retangulo => ({
  x: Math.max(BORDA, x),
  y: Math.max(BORDA, y),
  x2: Math.min(W - BORDA, x2),
  y2: Math.min(H - BORDA, y2),
});

/** The object's button in a window of W × H px, large enough for a thumb; null out of sight. */
export function botaoNaJanela(caixa: Retangulo, W: number, H: number): (Retangulo & { feitio: Feitio }) | null {
  if (caixa.x2 < A_VISTA || caixa.x > W - A_VISTA || caixa.y2 < A_VISTA || caixa.y > H - A_VISTA) return null;
  const r = dentro(caixa, W, H);
  const [w, h] = [r.x2 - r.x, r.y2 - r.y];
  if (w > 0 && w < ALVO && (r.x <= BORDA || r.x2 >= W - BORDA)) {
    if (r.x <= BORDA) r.x2 = Math.min(W - BORDA, r.x + ALVO);
    else r.x = Math.max(BORDA, r.x2 - ALVO);
    return { ...r, feitio: "borda" };
  }
  if (w > 0 && h > 0 && (w < ALVO || h < ALVO)) {
    const [mx, my] = [(r.x + r.x2) / 2, (r.y + r.y2) / 2];
    const [dx, dy] = [Math.max(ALVO, w) / 2, Math.max(ALVO, h) / 2];
    return { ...dentro({ x: mx - dx, y: my - dy, x2: mx + dx, y2: my + dy }, W, H), feitio: "pequeno" };
  }
  return { ...r, feitio: "inteiro" };
}

/** The guide points at it, and what a press does. */
interface Uso {
  guia: boolean;
  faz: () => void;
}

function botaoDoObjeto(o: ObjLugar, r: Retangulo & { feitio: Feitio }, W: number, { guia, faz }: Uso): HTMLElement {
  const novo = !o.oculto && !objUsado(o.id);
  const baixo = r.y < TOPO || !!o.tagBaixo;
  const dentroDela = guia && !baixo && (!!o.setaDentro || r.y2 - r.y > ALTO);
  const classes = [
    "obj",
    o.oculto && "oculto",
    guia && "guia",
    dentroDela && "seta-dentro",
    novo && "novo",
    baixo && "baixo",
    r.feitio === "borda" && "borda",
    r.x < LADO ? "tag-esq" : r.x2 > W - LADO && "tag-dir",
  ];
  return el(
    "button",
    {
      class: classes.filter(Boolean).join(" "),
      type: "button",
      "aria-label": `${tr(o.nome)}: ${tr(o.desc)}`,
      "data-obj": o.lugar ? null : o.id,
      "data-lugar": o.lugar,
      style: { left: `${r.x}px`, top: `${r.y}px`, width: `${r.x2 - r.x}px`, height: `${r.y2 - r.y}px` },
      onclick: () => {
        if (!o.lugar) marcaUsoObj(o.id);
        faz();
      },
    },
    el("i", { class: "cantos" }),
    el("span", { class: "tag" }, el("b", null, o.nome), el("small", null, o.desc)),
    novo && o.rot && el("span", { class: "rot" }, o.rot),
    guia && el("i", { class: "seta" }),
  );
}

/**
 * Buttons over everything that can be pressed in the place; `alvo` is the one that the guide points at, and `passo`
 * what it leads to there.
 */
export function camadaObjetos(alvo: string | null, passo?: () => void): HTMLElement {
  const { innerWidth: W, innerHeight: H } = window;
  // The later one lies on top: what was made larger gives way to what it would cover.
  const porFeitio: Record<Feitio, HTMLElement[]> = { borda: [], pequeno: [], inteiro: [] };
  for (const o of objetosDoLugar()) {
    const r = botaoNaJanela(naJanela(o), W, H);
    const guia = o.id === alvo;
    if (r) porFeitio[r.feitio].push(botaoDoObjeto(o, r, W, { guia, faz: (guia && passo) || o.fn }));
  }
  const classes = ["objs", local === "mapa" && "no-mapa", mostrando() && "mostrar"];
  return el("div", { class: classes.filter(Boolean).join(" ") }, porFeitio.borda, porFeitio.pequeno, porFeitio.inteiro);
}

const seCruzam = (a: DOMRect, b: DOMRect): boolean =>
  a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

/** How finely a free place is looked for, px. */
const PASSO_DE_TAG = 6;

/** The nearest free place above or below where a tag stands. */
function lugarLivre({ x, y, width, height }: DOMRect, ocupados: readonly DOMRect[]): DOMRect {
  const { innerWidth: W, innerHeight: H } = window;
  const ficaEm = Math.min(Math.max(x, BORDA), W - BORDA - width);
  for (let d = 0; d < H; d += PASSO_DE_TAG) {
    for (const topo of [y - d, y + d]) {
      const r = new DOMRect(ficaEm, topo, width, height);
      if (topo >= BORDA && topo + height <= H - BORDA && !ocupados.some((o) => seCruzam(o, r))) return r;
    }
  }
  return new DOMRect(ficaEm, y, width, height);
}

/**
 * While everything shows, the tags keep clear of each other, of the hub's controls and of who stands in front of their
 * object. All of it is laid out by now.
 */
export function separaTags(camada: HTMLElement, controles: Iterable<Element>): void {
  const ocupados = [...controles].map((e) => e.getBoundingClientRect());
  const botoes = [...camada.querySelectorAll<HTMLElement>(".obj")];
  const caixas = botoes.map((botao) => botao.getBoundingClientRect());
  for (const [i, botao] of botoes.entries()) {
    const tag = $(".tag", botao)!;
    const antes = tag.getBoundingClientRect();
    if (!antes.width) continue;
    const naFrente = caixas.slice(i + 1).filter((caixa) => seCruzam(caixa, caixas[i]));
    const r = lugarLivre(antes, [...ocupados, ...naFrente]);
    tag.style.setProperty("--dx", `${r.x - antes.x}px`);
    tag.style.setProperty("--dy", `${r.y - antes.y}px`);
    ocupados.push(r);
  }
}

/** px between a control and the arrow below it. */
const SOB_O_CONTROLE = 6;

/** The guide's arrow drops into its object where the control would lie under it, and below the control. */
export function livraSeta(camada: HTMLElement, controle: Element): void {
  const seta = $(".guia:not(.baixo) > .seta", camada);
  if (!seta || !seCruzam(seta.getBoundingClientRect(), controle.getBoundingClientRect())) return;
  const objeto = seta.parentElement!;
  objeto.classList.add("seta-dentro");
  const coberto = controle.getBoundingClientRect().bottom - objeto.getBoundingClientRect().top;
  if (coberto > 0) seta.style.top = `${Math.round(coberto + SOB_O_CONTROLE)}px`;
}
