import { idArte } from "../../catalogue";
import { type Build, emFatias } from "../../core";
import { canvasDe, type Contexto, liberaCanvas } from "../../platform";
import { g0, img, ready } from "../../shell";
import { copia } from "../../sim";
import { arteDe, arteLateral, mascaraLateral } from "../art-records";
import { chaveDasRodas, chaveDoCorpo } from "./body-key";
import { CORPOS } from "./body-sprite";
import { luzesDaArte } from "./car-lights";
import { pecasDoCarro } from "./car-pieces";
import { drawCar } from "./drawn-car";

/** The look of a car: the key of its body, and of the whole with its wheels. */
interface Visual {
  id: string;
  b: Build;
  corpo: string;
  chave: string;
}

/** The look being painted, and those whose body couldn't be kept. */
let emObra = "";
const semGuardar = new Set<string>();
/** Looks that were drawn with wheels that can turn: a still picture keeps them at one frame. */
const comRodas = new Set<string>();
/** Looks being painted for a scene. */
const paraACena = new Set<string>();
/** What was shown last. */
let antes: Visual | null = null;

function* pinta({ id, b, chave }: Visual): Generator<void> {
  // The player may fit another part meanwhile.
  yield* pecasDoCarro(id, copia(b));
  const meta = arteDe(idArte(id, b), b);
  if (meta) luzesDaArte(meta);
  yield;
  // What is left, such as the tyres under its weight, comes with the first drawing.
  const [c, g] = canvasDe(1, 1);
  drawCar(g, id, b, 0, 0);
  liberaCanvas(c);
  comRodas.add(chave);
}

function comeca(v: Visual): void {
  const { corpo, chave } = v;
  const acaba = (): void => {
    if (!CORPOS.pega(corpo)) semGuardar.add(chave);
    if (emObra === chave) emObra = "";
  };
  emObra = chave;
  emFatias(pinta(v), acaba, { falhou: acaba, espera: () => emObra === chave, aVista: true });
}

/** It can be drawn without a stop. Art that isn't loaded holds nobody up. */
function pintado({ id, b, corpo, chave }: Visual): boolean {
  if (chave === emObra) return false;
  if (semGuardar.has(chave) || (comRodas.has(chave) && CORPOS.pega(corpo))) return true;
  const meta = arteDe(id, b);
  return !meta || !ready(img(arteLateral(meta.model))) || !ready(img(mascaraLateral(meta.model)));
}

function visualDe(id: string, b: Build): Visual {
  const corpo = chaveDoCorpo(idArte(id, b), b, null);
  return { id, b, corpo, chave: `${corpo}|${chaveDasRodas(b)}` };
}

/** Whether a car that drives into a scene can be drawn there without a stop. If not, it is painted between the frames. */
export function carroDeCenaPintado(g: Contexto, id: string, b: Build): boolean {
  const v = visualDe(id, b);
  const { corpo, chave } = v;
  if (paraACena.has(chave)) return false;
  if (g !== g0 || pintado(v)) return true;
  const acaba = (): void => {
    if (!CORPOS.pega(corpo)) semGuardar.add(chave);
    paraACena.delete(chave);
  };
  paraACena.add(chave);
  emFatias(pinta(v), acaba, { falhou: acaba, aVista: true });
  return false;
}

/**
 * The build that a car is shown with. On the screen, drawn again in every frame, a new look is painted between the frames:
 * until then the car keeps the one before, and one that wasn't there isn't yet (null). A picture made once waits for it.
 */
export function buildPintado(g: Contexto, id: string, b: Build): Build | null {
  if (g !== g0) return b;
  const v = visualDe(id, b);
  if (pintado(v)) {
    if (antes?.chave !== v.chave) antes = { ...v, b: copia(b) };
    return b;
  }
  if (v.chave !== emObra) comeca(v);
  return antes?.id === id && antes.chave !== emObra && CORPOS.pega(antes.corpo) ? antes.b : null;
}
