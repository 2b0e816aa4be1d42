import { corDaPintura } from "../art-records";
import { tingir } from "../paint";
import {
  type Contexto,
  canvasDe,
  fazComTelas,
  hexRgb,
  LIDA,
  liberaCanvas,
  lumi,
  type Tela,
  tabelaDeArte,
} from "../../platform";
import { clamp } from "../../core";
import { img, ready } from "../../shell";
import { type Cor, desenhoDe, PASTA_RODAS, RODAS_ARTE } from "./rim-designs";

/** A picture as it came, or one in another colour. */
export type ArteDeRoda = HTMLImageElement | Tela;

/** The file will never come. */
export const falhou = (i: HTMLImageElement): boolean => i.complete && i.naturalWidth === 0;

/** A mask marks the pixels that take paint with at least this alpha. */
const PINTAVEL = 128;

/** Tinted rims by rim and colour. */
export const CACHE_TINGIDA = tabelaDeArte<Tela>("rodas tingidas");
const TETO_TINGIDAS = 40;

/** Hubcaps and steel wheels in the body's paint, and the colours that they were drawn in. */
export const CACHE_PINTADA = tabelaDeArte<Tela>("rodas pintadas");
const BASES = tabelaDeArte<Cor>("cor das rodas de série");

function desenhada(i: HTMLImageElement, w: number, h: number): [Tela, Contexto, ImageData] {
  const [c, g] = canvasDe(w, h, LIDA);
  g.drawImage(i, 0, 0, w, h);
  return [c, g, g.getImageData(0, 0, w, h)];
}

/** Median colour of the masked part of a picture; mid grey when the mask is empty. */
export function corMediana(arte: HTMLImageElement, mascara: HTMLImageElement): Cor {
  const { naturalWidth: w, naturalHeight: h } = arte;
  const [c, , { data: p }] = desenhada(arte, w, h);
  const [cm, , { data: m }] = desenhada(mascara, w, h);
  liberaCanvas(c);
  liberaCanvas(cm);
  const cores: Cor[] = [];
  for (let i = 0; i < p.length; i += 4) if (m[i + 3] >= PINTAVEL && p[i + 3]) cores.push([p[i], p[i + 1], p[i + 2]]);
  if (!cores.length) return [128, 128, 128];
  return cores.sort((a, b) => lumi(...a) - lumi(...b))[cores.length >> 1];
}

/** The picture keeps its relief: darker and lighter than its median it stays, and its highlights fade to white. */
function tinge(arte: HTMLImageElement, mascara: HTMLImageElement, cor: string): Tela {
  const lado = arte.naturalWidth;
  const [c, g, imagem] = desenhada(arte, lado, lado);
  const [cm, , { data: m }] = desenhada(mascara, lado, lado);
  liberaCanvas(cm);
  const p = imagem.data;
  const luz = (i: number): number => lumi(p[i], p[i + 1], p[i + 2]);
  const pintados: number[] = [];
  for (let i = 0; i < p.length; i += 4) if (m[i + 3] >= PINTAVEL) pintados.push(i);
  const luzes = Float64Array.from(pintados, luz).sort();
  const mediana = Math.max(24, luzes[luzes.length >> 1] || 128);
  const alvo = hexRgb(cor);
  for (const i of pintados) {
    const k = clamp(luz(i) / mediana, 0.3, 1.9);
    const brilho = clamp((k - 1.3) * 0.9, 0, 0.6);
    for (let n = 0; n < 3; n++) {
      p[i + n] = Math.round(clamp(alvo[n] * Math.min(k, 1.3), 0, 255) * (1 - brilho) + 255 * brilho);
    }
  }
  g.putImageData(imagem, 0, 0);
  return c;
}

/** The hand-drawn picture of a rim in a wheel colour; null while it loads. Rims without a mask stay as drawn. */
export function rodaTingida(aro: string, cor: string | null): ArteDeRoda | null {
  const caminho = desenhoDe(aro)?.arte;
  if (!caminho) return null;
  const arte = img(caminho);
  if (!cor || !RODAS_ARTE.pintaveis.includes(aro)) return arte;
  const chave = `${aro}|${cor}`;
  const pronta = CACHE_TINGIDA.get(chave);
  if (pronta) return pronta;
  const mascara = img(caminho.replace(".png", "_m.png"));
  if (!ready(arte) || !ready(mascara)) return falhou(mascara) ? arte : null;
  const { v, inteiro } = fazComTelas(() => tinge(arte, mascara, cor));
  if (!inteiro) return v;
  if (CACHE_TINGIDA.size > TETO_TINGIDAS) {
    CACHE_TINGIDA.forEach(liberaCanvas);
    CACHE_TINGIDA.clear();
  }
  CACHE_TINGIDA.set(chave, v);
  return v;
}

/** A factory part in the body's paint; null while its mask loads. */
function naCorDoCarro(arte: HTMLImageElement, caminho: string, nome: string, pintura: string): ArteDeRoda | null {
  const chave = `${nome}|${pintura}`;
  const pronta = CACHE_PINTADA.get(chave);
  if (pronta) return pronta;
  const mascara = img(caminho);
  if (!ready(mascara)) return falhou(mascara) ? arte : null;
  const { v, inteiro } = fazComTelas(() => {
    const base = BASES.get(nome) ?? corMediana(arte, mascara);
    return { base, tela: tingir(arte, mascara, base, corDaPintura(pintura))[0] };
  });
  if (inteiro) {
    BASES.set(nome, v.base);
    CACHE_PINTADA.set(chave, v.tela);
  }
  return v.tela;
}

/** The factory hubcap of a model, painted when a paint is given; null: it has none, false: still loading. */
export function aroSerie(modelo: string, pintura?: string | null): ArteDeRoda | null | false {
  const nome = Object.hasOwn(RODAS_ARTE.serie, modelo) && RODAS_ARTE.serie[modelo][0];
  if (!nome) return null;
  const arte = img(`${PASTA_RODAS}serie/${nome}.png`);
  if (!ready(arte)) return falhou(arte) ? null : false;
  return pintura ? (naCorDoCarro(arte, `${PASTA_RODAS}serie/${nome}_m.png`, `s|${nome}`, pintura) ?? false) : arte;
}

/** The steel wheel of a model that paints it, in the body's paint; null while its mask loads. */
export const rodaPintada = (modelo: string, arte: HTMLImageElement, pintura: string): ArteDeRoda | null =>
  naCorDoCarro(arte, `${PASTA_RODAS}orig_${modelo}_m.png`, modelo, pintura);
