import {
  abreLugar,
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
import { emFatias, quandoFolgar } from "../../core";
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
}

/** The one background that is being painted. */
let obra: Obra | null = null;

/** The one that the player waits for. */
let naFrente: Obra | null = null;

/** The background of a place, or of any, still lacks a part. */
export const fundoEmObra = (nome = ""): boolean => !!obra?.chave.startsWith(nome && nome + "|");

function larga(): void {
  liberaCanvas(obra?.c);
  obra = null;
}

/** Paints until there is no time left, for one piece at least; true once the picture is complete and stored. */
function avanca(o: Obra, temTempo: () => boolean): boolean {
  let fim: boolean | undefined;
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
  obra = { ...v, chave, inteiro };
  return obra;
}

function* ateOFim(o: Obra): Generator<void, void> {
  while (obra === o && !avanca(o, () => false)) yield;
}

/** The background of a place; null while it is being painted, between the frames and behind the curtain. */
export function cacheHub(...fundo: FundoDoHub): Tela | null {
  const chave = chaveDe(fundo);
  const pronto = HUB_CV.pega(chave);
  if (pronto) return pronto;
  if (naFrente?.chave === chave && naFrente === obra) return null;
  naFrente = obra?.chave === chave ? obra : comeca(chave, fundo);
  emFatias(ateOFim(naFrente), () => {}, { aVista: true });
  return null;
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
  if (HUB_CV.mpx + mpxDe(o.c) <= HUB_CV.teto && abreLugar(HUB_CV)) return o;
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
