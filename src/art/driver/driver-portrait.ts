import type { Build } from "../../core";
import { canvasDe, type Tela, tabelaDeArte } from "../../platform";
import { tonsRoupa } from "./driver-arms";
import type { Rgb, TrajePiloto } from "./driver-record";
import { corCapacete } from "../helmets/helmet-art";
import { capaceteNaCabeca, capacetePorCor } from "../helmets/helmets";
import { pixelsContornados, telaGuardada } from "../drawing/outlined-pixels";
import { elipseP, hexRgbP, mixP } from "../drawing/primitives";

// A driver from the chest up, as the race shows him: helmet and overalls.

/** Art pixels of the square, and picture pixels of each: the page shows portraits at sizes that fit no grid. */
const LADO = 34;
const PONTO = 4;

const FUNDO = "#3d3859";
const FUNDO_BAIXO = "#2b2742";

/** Upper left corner of the helmet's drawing. */
const CAP_X = 1;
const CAP_Y = 2;

const noTronco = (x: number, y: number): boolean => elipseP(x, y, 15, 42, 16.5, 16);

/** Overalls lit from the upper left, with a stripe over the shoulder. */
function corDoTronco(x: number, y: number, roupa: Rgb, faixa: Rgb): Rgb | null {
  if (!noTronco(x, y)) return null;
  const { base, luz, sombra } = tonsRoupa(roupa);
  if (x > 5 && x < 8.5) return faixa;
  if (!noTronco(x - 2, y - 2.5)) return luz;
  return x > 23 ? sombra : base;
}

const RETRATOS = tabelaDeArte<Tela>("retratos de capacete");
const MAX_RETRATOS = 40;

const capaceteDe = (traje: TrajePiloto, b: Build) => capaceteNaCabeca(traje, b) ?? capacetePorCor(traje.cap);

const chaveDe = (traje: TrajePiloto, b: Build): string => [capaceteDe(traje, b), traje.cap2, traje.roupa].join();

function busto(traje: TrajePiloto, b: Build): Tela {
  const { cap2, roupa } = traje;
  const id = capaceteDe(traje, b);
  // Black overalls would be a hole in the picture.
  const tecido = mixP(hexRgbP(roupa), [255, 255, 255], 0.12);
  const faixa = hexRgbP(cap2);
  return telaGuardada(RETRATOS, MAX_RETRATOS, chaveDe(traje, b), () =>
    pixelsContornados(
      LADO,
      LADO,
      (x, y) => corCapacete(id, x - CAP_X + 0.5, y - CAP_Y + 0.5) ?? corDoTronco(x + 0.5, y + 0.5, tecido, faixa),
    ),
  );
}

/** The portrait of a driver in helmet and overalls, looking to the right, as an image address. */
export function retratoDeCapacete(traje: TrajePiloto, b: Build): string {
  const lado = LADO * PONTO;
  const [c, g] = canvasDe(lado, lado);
  g.fillStyle = FUNDO;
  g.fillRect(0, 0, lado, lado);
  g.fillStyle = FUNDO_BAIXO;
  g.fillRect(0, lado * 0.6, lado, lado);
  g.imageSmoothingEnabled = false;
  g.drawImage(busto(traje, b), 0, 0, lado, lado);
  return c.toDataURL("image/png");
}

/** The same as soon as there is time: at once when its driver was painted before. */
export function* retratoDeCapaceteEmPartes(traje: TrajePiloto, b: Build): Generator<void, string> {
  if (!RETRATOS.has(chaveDe(traje, b))) yield;
  return retratoDeCapacete(traje, b);
}
