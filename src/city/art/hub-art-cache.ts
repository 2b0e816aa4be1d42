import {
  aoRefazerArtes,
  CEL_MEM,
  type Contexto,
  cacheCanvas,
  canvasDe,
  K,
  liberaCanvas,
  mpxDe,
  type Tela,
} from "../../platform";
import { quandoFolgar } from "../../core";
import { modo, VW, fazComSprites, sprCen, oxC } from "../../shell";

/** Backgrounds of the hub's places. At the widest screen one of them takes 1.7 megapixels. */
export const HUB_CV = cacheCanvas("hub", CEL_MEM ? 7 : 12, 2);

/** A background on its way: its surface, and the pieces that are still to be painted on it. */
export interface Pintura {
  c: Tela;
  pecas: Iterator<unknown>;
}

/** A place with a ceiling over it: its picture begins this far above the stage. */
export const FUNDO_ACIMA = 80;
export const FUNDO_ALTURA = 440;

/** Begins a background as wide as the screen, `acima` px of it above the stage; `pinta` pauses between its pieces. */
export function comecaFundo(altura: number, acima: number, pinta: (g: Contexto) => Iterable<unknown>): Pintura {
  const [c, g] = canvasDe(VW * K, altura * K);
  function* pecas(): Generator<unknown> {
    // The first use of so large a canvas, which takes its memory, is a piece of its own.
    g.scale(K, K);
    yield;
    g.translate(oxC(), acima);
    yield* pinta(g);
  }
  return { c, pecas: pecas() };
}

/** The picture in one go. */
export function pintaTudo({ c, pecas }: Pintura): Tela {
  while (!pecas.next().done);
  return c;
}

/** The background of a place in one variant: the key names everything that the picture depends on. */
export type FundoDoHub = readonly [nome: string, chave: string, comeca: () => Pintura];

const chaveDe = ([nome, chave]: FundoDoHub): string => nome + "|" + chave;

interface Obra extends Pintura {
  chave: string;
  inteiro: boolean;
  /** The first piece, which takes the canvas's memory, is done. */
  comecou: boolean;
}

/** The one background that is being painted. */
let obra: Obra | null = null;

/** The background of a place, or of any, still lacks a part. */
export const fundoEmObra = (nome = ""): boolean => !!obra?.chave.startsWith(nome && nome + "|");

function larga(): void {
  liberaCanvas(obra?.c);
  obra = null;
}

/** Paints until there is no time left, for one piece at least; true once the picture is complete and stored. */
function avanca(o: Obra, temTempo: () => boolean): boolean {
  let fim: boolean | undefined;
  o.comecou = true;
  try {
    do {
      const { v, inteiro } = fazComSprites(() => o.pecas.next());
      o.inteiro &&= inteiro;
      fim = v.done;
    } while (!fim && temTempo());
  } catch (e) {
    larga();
    throw e;
  }
  if (!fim) return false;
  obra = null;
  HUB_CV.guarda(o.chave, o.c, o.inteiro);
  return true;
}

function comeca(chave: string, [, , faz]: FundoDoHub): Obra {
  larga();
  const { v, inteiro } = fazComSprites(faz);
  obra = { ...v, chave, inteiro, comecou: false };
  return obra;
}

/** What painting takes of a frame, ms: a place that is entered for the first time grows from frame to frame. */
const POR_QUADRO_MS = 12;
/** So many frames in a row may be left to others, such as the scenery behind the place. */
const CEDE_QUADROS = 2;
let cedidos = 0;

/** When the present frame began, ms. */
const inicioDoQuadro = (): number => {
  const agora = performance.now();
  const inicio = globalThis.document?.timeline?.currentTime;
  return typeof inicio === "number" ? Math.min(agora, inicio) : agora;
};

/** A frame has no time for the canvas's memory: that is taken before the next one. */
function comecaEntreQuadros(chave: string, fundo: FundoDoHub): Obra {
  const o = comeca(chave, fundo);
  cedidos = 0;
  setTimeout(() => obra === o && !o.comecou && avanca(o, () => false));
  return o;
}

/** The background of a place; null while it is being painted, behind the curtain. */
export function cacheHub(...fundo: FundoDoHub): Tela | null {
  const chave = chaveDe(fundo);
  const pronto = HUB_CV.pega(chave);
  if (pronto) return pronto;
  const ate = inicioDoQuadro() + POR_QUADRO_MS;
  const o = obra?.chave === chave ? obra : comecaEntreQuadros(chave, fundo);
  if ((!o.comecou || performance.now() >= ate) && cedidos++ < CEDE_QUADROS) return null;
  cedidos = 0;
  return avanca(o, () => performance.now() < ate) ? o.c : null;
}

/** Backgrounds that will be wanted soon, the likeliest first. */
let pedidos: readonly FundoDoHub[] = [];
let naEspera = false;

/** Paints backgrounds while nothing else is to do, as far as there is room for them beside those that are there. */
export function adiantaFundos(fundos: readonly FundoDoHub[]): void {
  pedidos = fundos;
  if (naEspera) return;
  naEspera = true;
  quandoFolgar(adianta);
}

function adianta(temTempo: () => boolean): void {
  naEspera = false;
  // A race needs every frame.
  if (modo === "corrida") return;
  // What a place left unfinished comes first: the player was just there.
  const o = obra ?? comecaPedido();
  if (!o) return;
  avanca(o, temTempo);
  adiantaFundos(pedidos);
}

function comecaPedido(): Obra | null {
  const fundo = pedidos.find((f) => !HUB_CV.m.has(chaveDe(f)));
  if (!fundo) return null;
  const o = comeca(chaveDe(fundo), fundo);
  if (HUB_CV.mpx + mpxDe(o.c) <= HUB_CV.teto) return o;
  larga();
  pedidos = [];
  return null;
}

/** A lost context takes along what was painted so far. */
export const instalaFundos = (): void => aoRefazerArtes("fundo em obra", larga);

/** A sprite with half-pixel detail, painted in scene pixels; it is drawn back at w × h. */
export const sprHD = (chave: string, w: number, h: number, pinta: (g: Contexto, c: Tela) => void): Tela =>
  sprCen(chave, w * K, h * K, (g, c) => {
    g.scale(K, K);
    pinta(g, c);
  });
