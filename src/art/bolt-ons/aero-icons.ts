import { aceitaAerofolio, CARS, mkBuild, part } from "../../catalogue";
import type { Build } from "../../core";
import { canvasDe, fazComTelas, K, liberaCanvas, tabelaDeArte } from "../../platform";
import { arteDe, carroPronto } from "../art-records";
import { desenhaCarro } from "../car/car-drawer";
import { pecasDoCarro } from "../car/car-pieces";
import { alcanceDaAsa } from "./wings";

export type CategoriaAero = "asa" | "spoiler" | "saia" | "tomada";

const CACHE_ICONE_AERO = tabelaDeArte<string>("ícones de aerodinâmica");

/** Side of the piece of the car that an icon shows, and of the icon, px. */
const RECORTE = 150;
const LADO = 64;

/** Corner of that piece, by the axles and the ground in scene units. */
const CANTO: Record<CategoriaAero, (tras: number, frente: number, chao: number) => [x: number, y: number]> = {
  asa: () => [0, 0],
  spoiler: (_t, frente, chao) => [(frente + 4) * K, (chao - 14) * K],
  saia: (tras, _f, chao) => [(tras + 30) * K, (chao - 20) * K],
  tomada: (_t, frente) => [(frente - 70) * K, 20],
};

function modeloDoIcone(cat: CategoriaAero, carro: string): string {
  const serve = carro in CARS && carroPronto(carro) && (cat !== "asa" || aceitaAerofolio(carro));
  return serve ? carro : cat === "asa" ? "imperial_cupe" : "fernao";
}

function pintaIcone(cat: CategoriaAero, id: string, b: Build): string {
  const meta = arteDe(id, b);
  if (!meta) return "";
  const [c, g] = canvasDe(Math.ceil(meta.size[0] * K) + 8, Math.ceil((meta.ground + 30) * K));
  g.scale(K, K);
  // The tall wings stand behind the car.
  const ok = desenhaCarro(g, id, b, 2 + alcanceDaAsa(id, b)[0] / K, meta.ground + 24, { estatico: true });
  const [icone, gi] = canvasDe(LADO, LADO);
  if (ok) {
    const [x, y] = CANTO[cat](meta.wheels[0].cx, meta.wheels[1].cx, meta.ground);
    gi.imageSmoothingEnabled = true;
    gi.drawImage(c, x, y, RECORTE, RECORTE, 0, 0, LADO, LADO);
  }
  liberaCanvas(c);
  const imagem = ok ? icone.toDataURL() : "";
  liberaCanvas(icone);
  return imagem;
}

const vestido = (cat: CategoriaAero, id: string, modelo: string): Build =>
  mkBuild(modelo, { [cat]: id, paint: "vermelho" });

/** Paints the car that an icon shows, piece by piece. */
export function adiantaIconeAero(cat: CategoriaAero, id: string, carro: string): Generator<void> {
  const modelo = modeloDoIcone(cat, carro);
  return pecasDoCarro(modelo, vestido(cat, id, modelo), { parado: 0 });
}

/**
 * Picture of an aero part on a car as an image address; on another car when this one doesn't take it. "" while the art
 * loads, and for a wing that the car's drive rules out.
 */
export function iconeAero(cat: CategoriaAero, id: string, carro: string): string {
  const modelo = modeloDoIcone(cat, carro);
  const chave = [cat, id, modelo].join("|");
  const pronto = CACHE_ICONE_AERO.get(chave);
  if (pronto) return pronto;
  const fam = cat === "asa" && part("asa", id)?.fam;
  if (!carroPronto(modelo) || (fam && fam !== CARS[modelo].kind)) return "";
  const { v: imagem, inteiro } = fazComTelas(() => pintaIcone(cat, modelo, vestido(cat, id, modelo)));
  if (imagem && inteiro) CACHE_ICONE_AERO.set(chave, imagem);
  return imagem;
}
