import type { ArteDoCarro } from "../../catalogue";
import { type Build, ganchos } from "../../core";
import { canvasDe, fazComTelas, K, liberaCanvas, tabelaDeArte, type Tela } from "../../platform";
import { arteDe, corDaPintura } from "../art-records";
import { numeroDo } from "../car/body-key";
import { desenhaCarro } from "../car/car-drawer";
import { pecasDoCarro } from "../car/car-pieces";
import { chaveDaImagem } from "../previews";
import { comOutroVisual } from "../car/saved-car";
import { lugarDoNumero } from "./classic-wraps";
import { metalDaArte } from "./smooth-metal";
import type { Bytes } from "./sprite-paint";
import { type CamadaClassica, type CamadaPlot, camadasDe, geoDaArte, type NumeroDoCarro, PLOT_LE } from "./wrap-layers";

const NO_LUGAR = { s: 100, r: 0, l: "ambos" } as const;

/** A classic pattern whose number is a layer of its own: digits that the pattern letters itself can't be turned. */
function classicoDeLa(L: CamadaClassica, meta: ArteDoCarro, metal: Bytes | null): CamadaPlot[] {
  const G = geoDaArte(meta);
  const { xR, xF, xm, yE, R } = G;
  const meio = (xR + xF) / 2 - xm;
  const lugar = metal && lugarDoNumero(metal, G, L);
  // As on this side, the number looks for painted metal.
  const naLata = lugar && { x: lugar.x - xm, y: Math.round(yE) - lugar.y, s: Math.round(100 * lugar.escala) };
  if (L.m === "numeros") {
    const { c1, c2 } = L;
    const [x, y] = [Math.round(meio + 10) + 12 * L.dx, Math.round(R)];
    return [
      { ...NO_LUGAR, t: "faixa", c1: c2, c2, x: 0, y: 3 - Math.round(0.1 * R), s: 30, e: false },
      { ...NO_LUGAR, t: "numero", f: "painel", c1, c2, x, y, e: true, ...naLata },
    ];
  }
  const padrao: CamadaPlot = { ...L, l: "ambos", num: false };
  if (!L.num) return [padrao];
  const [x, y] = [Math.round(meio + 14), Math.round(1.15 * R)];
  return [padrao, { ...NO_LUGAR, t: "numero", f: "disco", c1: "branco", c2: "preto", x, y, e: true, ...naLata }];
}

/** Layers of the far side, for a picture that is mirrored as a whole: what is read is mirrored once more. */
export const camadasLadoLa = (
  b: Build,
  meta: ArteDoCarro,
  alvo: string,
  num: NumeroDoCarro,
  metal: Bytes | null = null,
): CamadaPlot[] =>
  camadasDe(b, alvo, num)
    .filter((L) => L.l !== "ca")
    .flatMap((L) =>
      L.t === "classico"
        ? classicoDeLa(L, meta, metal)
        : [{ ...L, l: "ambos" as const, e: PLOT_LE.includes(L.t) !== L.e }],
    );

const CACHE_LADO_LA = tabelaDeArte<string>("fotos do outro lado");
const TETO = 12;

/** The car mirrored, with room around it; null while its art isn't loaded. */
function pintaEspelhado(id: string, b: Build, meta: ArteDoCarro): Tela | null {
  const w = Math.ceil(meta.size[0] * K) + 8;
  const h = Math.ceil((meta.ground + 10) * K);
  const [c, g] = canvasDe(w, h);
  g.scale(K, K);
  const pronto = desenhaCarro(g, id, b, 2, meta.ground + 4, { estatico: true, espelhado: true });
  if (!pronto) {
    liberaCanvas(c);
    return null;
  }
  const [espelho, e] = canvasDe(w, h);
  e.translate(w, 0);
  e.scale(-1, 1);
  e.drawImage(c, 0, 0);
  liberaCanvas(c);
  return espelho;
}

/** The build as the far side shows it. What has one side only stays off: stickers, door name, class, side exhaust. */
function deLa(b: Build, meta: ArteDoCarro, metal: Bytes | null = null): Build {
  const cam = camadasLadoLa(b, meta, corDaPintura(b.paint), numeroDo(b), metal);
  return comOutroVisual(b, { adesivos: {}, nomePorta: false, saida: "traseira", catFixa: "", plot: { v: 2, cam } });
}

/**
 * A still picture of a car's other side as an image address, in parts, so that no frame waits for it; "" while its art
 * isn't loaded. One painted earlier comes with the first part.
 */
export function* previewLadoLaEmPartes(id: string, b: Build): Generator<void, string> {
  const meta = arteDe(id, b);
  if (!meta) return "";
  const chave = chaveDaImagem(id, deLa(b, meta), "la");
  const pronta = CACHE_LADO_LA.get(chave);
  if (pronta) return pronta;
  yield;
  // The metal keeps clear of the class sticker, whose place takes as long to find as all the rest.
  ganchos.posAdesivoCat?.(meta.model, meta);
  yield;
  const { v: metal, inteiro: medido } = fazComTelas(() => metalDaArte(meta)?.liso ?? null);
  yield;
  const outro = deLa(b, meta, metal);
  yield;
  yield* pecasDoCarro(id, outro, { parado: 0 });
  const { v: c, inteiro } = fazComTelas(() => pintaEspelhado(id, outro, meta));
  if (!c) return "";
  const imagem = c.toDataURL();
  liberaCanvas(c);
  if (medido && inteiro) {
    if (CACHE_LADO_LA.size > TETO) CACHE_LADO_LA.clear();
    CACHE_LADO_LA.set(chave, imagem);
  }
  return imagem;
}
