import { arteDe } from "../../art";
import { type ArteDoCarro, CARS } from "../../catalogue";
import { type Build, linha, S, type Tune } from "../../core";
import { canvasDe, type Contexto, emBranco, tabelaDeArte, type Tela } from "../../platform";
import { pxLarg, pxText } from "../../shell";
import { categoriaDe, CATEGORIAS, preparaCategoria } from "../../rules";
import { type LugarDoAdesivo, posNaArte } from "./sticker-place";

declare module "../../core/records" {
  interface Build {
    /** Class that a recorded run was driven in: its car wears that one. Empty: it wears no sticker. */
    catFixa?: string;
  }
}

/** Stickers by class code. */
const TELA_CAT = tabelaDeArte<Tela>("adesivos de categoria");
const ESCALA = 2;
const ALT = 16;
const MARGEM = 4;

export const tamAdesivoCat = (cod: string): [w: number, h: number] => [pxLarg(cod, ESCALA) + 2 * MARGEM, ALT];

export function telaAdesivoCat(cod: string): Tela {
  const pronta = TELA_CAT.get(cod);
  if (pronta) return pronta;
  const [w, h] = tamAdesivoCat(cod);
  const [c, g] = canvasDe(w, h);
  const classe = linha(CATEGORIAS, cod);
  g.fillStyle = "#121118";
  g.fillRect(0, 0, w, h);
  g.fillStyle = classe?.cor ?? "#121118";
  g.fillRect(1, 1, w - 2, h - 2);
  g.fillStyle = "rgba(255,255,255,0.22)";
  g.fillRect(1, 1, w - 2, 1);
  pxText(g, cod, MARGEM, 3, classe?.txt ?? "#fff", ESCALA);
  if (!emBranco(c)) TELA_CAT.set(cod, c);
  return c;
}

/** Every frame asks for the class of every car on screen. */
const MEMO_MS = 400;
const MEMO_CAT_SPRITE = new WeakMap<Build, { id: string; cod: string; em: number }>();

/** The code of a car whose class needs no working out; null when its power decides. */
function codSemConta(id: string, b: Build): string | null {
  if (b.catFixa === "" || !(id in CARS)) return "";
  if (linha(CATEGORIAS, b.catFixa)) return b.catFixa!;
  return b.falta?.includes("motor") ? "" : CARS[id].classe || null;
}

const acertoDoDono = (id: string, b: Build): Tune | undefined =>
  linha(S?.builds ?? {}, id) === b ? linha(S.tunes, id) : undefined;

/** Class code on the car's window; "" for none. */
export function catDoSprite(id: string, b: Build | null | undefined): string {
  if (!b) return "";
  const certo = codSemConta(id, b);
  if (certo !== null) return certo;
  const agora = performance.now();
  const memo = MEMO_CAT_SPRITE.get(b);
  if (memo?.id === id && agora - memo.em < MEMO_MS) return memo.cod;
  const cod = categoriaDe(id, b, acertoDoDono(id, b))?.cod ?? "";
  MEMO_CAT_SPRITE.set(b, { id, cod, em: agora });
  return cod;
}

/** Works out in parts what `catDoSprite` would take long for; null when it answers at once. */
export const preparaCatDoSprite = (id: string, b: Build): Generator<void> | null =>
  codSemConta(id, b) !== null || acertoDoDono(id, b) ? null : preparaCategoria(id, b);

/** Centre of the sticker on a car, art pixels; null while its art isn't loaded. */
export function posAdesivoCat(id: string, meta: ArteDoCarro | undefined = arteDe(id)): LugarDoAdesivo | null {
  return meta ? posNaArte(meta) : null;
}

/** Paints the class sticker into a body sprite. */
export function adesivoCategoria(
  _c: Tela,
  g: Contexto,
  _m: Uint8ClampedArray,
  meta: ArteDoCarro,
  id: string,
  b: Build,
): void {
  const cod = catDoSprite(id, b);
  const lugar = cod && posAdesivoCat(id, meta);
  if (!lugar) return;
  const [w, h] = tamAdesivoCat(cod);
  g.drawImage(telaAdesivoCat(cod), Math.round(lugar.x - w / 2), Math.round(lugar.y - h / 2));
}
