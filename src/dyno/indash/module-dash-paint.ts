import { clamp, comCasas, fmt2 } from "../../core";
import { type Contexto, K } from "../../platform";
import { largL, type Peso, rRect, txtL } from "../../instruments";
import { temToque } from "../../shell";
import type { HospedeModulo } from "../hooks";
import { codigoModulo } from "../module/laptop";
import { faixaLida, type MapaEcu } from "../module/page-maps";
import { celulaAgoraRolo, celulasDe } from "./module-dash-data";
import { modRolo } from "./module-dash-state";
import { tr } from "../../i18n";

const { ceil, floor, max, min, round } = Math;

/** Smallest text and smallest button, device pixels. */
export interface TamanhosRolo {
  minF: number;
  minB: number;
}

/** What a thumb and the eye need, window pixels. */
const LETRA = 11;
const DEDO = 40;
const MOUSE = 32;

/** Reading a surface's size makes the browser lay the page out: it is kept for a moment, ms. */
const VALE_MS = 500;
const escalas = new WeakMap<HTMLCanvasElement, { e: number; ate: number }>();

/** Window pixels per unit of the panel that a context draws on. */
export function escalaCssRolo(g: Contexto): number {
  const tela = g.canvas as Partial<HTMLCanvasElement> | undefined;
  if (!tela?.height || !tela.getBoundingClientRect) return 1;
  const agora = performance.now();
  const guardada = escalas.get(tela as HTMLCanvasElement);
  if (guardada && agora < guardada.ate) return guardada.e;
  const e = tela.getBoundingClientRect().height / (tela.height / K) || 1;
  escalas.set(tela as HTMLCanvasElement, { e, ate: agora + VALE_MS });
  return e;
}

export function opcoesModuloRolo(g: Contexto, o: Partial<TamanhosRolo> = {}): TamanhosRolo {
  const e = escalaCssRolo(g);
  return { minF: ceil((LETRA / e) * K), minB: ceil(((temToque() ? DEDO : MOUSE) / e) * K), ...o };
}

export const TINTA_ROLO = {
  laranja: "#ff7a1f",
  ambar: "#ffb43a",
  verde: "#39d98a",
  claro: "#e6e9ef",
  cinza: "#8a93a3",
};
const AGORA = "#39ff14";

/** A control that was drawn; a later one lies over an earlier. */
export const tocaRolo = (x: number, y: number, w: number, h: number, acao: string): void => {
  modRolo.hits.push({ x, y, w, h, acao });
};

/** As much of a text as fits, with its end marked; nothing when only one letter would be left. */
export function encolheRolo(g: Contexto, t: string, px: number, largura: number, peso: Peso = 700): string {
  t = tr(t);
  if (largL(g, t, px, peso) <= largura) return t;
  let n = t.length - 1;
  while (n > 1 && largL(g, t.slice(0, n) + "…", px, peso) > largura) n--;
  return n > 1 ? t.slice(0, n) + "…" : "";
}

export function caixaRolo(g: Contexto, x: number, y: number, w: number, h: number, r: number, cor: string): void {
  rRect(g, x, y, w, h, r);
  g.fillStyle = cor;
  g.fill();
}

/** Three stepped bars: the maker's mark. Their right end is `x`, their foot `y`. */
export function riscosRontech(
  g: Contexto,
  x: number,
  y: number,
  px: number,
  F: number,
  w: number,
  recuo: number,
): void {
  g.fillStyle = TINTA_ROLO.laranja;
  for (let i = 0; i < 3; i++)
    g.fillRect(
      round(x - (recuo - 0.12 * i) * F),
      round(y - (0.62 - 0.22 * i) * px),
      round(w * F),
      max(1, round(0.1 * F)),
    );
}

/** The maker's name, then the model's code; returns the width. With `desenha` false it is only measured. */
export function marcaRontech(
  g: Contexto,
  x: number,
  y: number,
  px: number,
  ecu: string,
  codigo: { px: number; vao: number },
  desenha = true,
): number {
  const [ron, tech] = ["RON", "TECH"].map((t) => largL(g, t, px, 700, true));
  const cod = codigoModulo(ecu);
  if (desenha) {
    txtL(g, "RON", x, y, px, "#f2f2f2", 700, "left", true);
    txtL(g, "TECH", x + ron, y, px, TINTA_ROLO.laranja, 700, "left", true);
    if (cod) txtL(g, cod, x + ron + tech + codigo.vao, y, codigo.px, "#c3c8d2");
  }
  return ron + tech + (cod ? codigo.vao + largL(g, cod, codigo.px) : 0);
}

/** First cell in view of a chart that shows `vis` of `n`, the mark among them. */
export function inicioDoGrafico(vis: number, n: number, sel: number): number {
  if (modRolo.ini < 0) modRolo.ini = sel - floor(vis / 2);
  modRolo.ini = clamp(min(modRolo.ini, sel), max(0, sel - vis + 1), max(0, n - vis));
  return modRolo.ini;
}

/** The same for rows. */
export function inicioDaLista(linhas: number, n: number, sel: number): number {
  modRolo.ini = clamp(min(max(0, modRolo.ini), sel), max(0, sel - linhas + 1), max(0, n - linhas));
  return modRolo.ini;
}

/** Where the bars of one map stand. */
export interface AreaDoGrafico {
  /** Left edge of the first cell, distance between cells, and how many are in view. */
  x: number;
  passo: number;
  vis: number;
  topo: number;
  fundo: number;
  /** Share of its place that a column takes. */
  cheio: number;
  F: number;
  /** Space above and below the chart that belongs to the cells, too. */
  acima: number;
  abaixo: number;
  /** Left and right end of the arrows that tell of more cells, and their size. */
  de: number;
  ate: number;
  seta: readonly [fundura: number, altura: number];
  /** Baseline of a bar's value, and both text sizes. */
  yValor(topoDaBarra: number): number;
  pxValor: number;
  pxEixo: number;
  yEixo: number;
}

const COR_LIDA = { rico: "#e0433a", ideal: "#3ac08a", pobre: "#3f8cf0" };

function corDaBarra({ o }: MapaEcu, i: number, marcada: boolean, naMola: boolean): string {
  if (marcada) return naMola ? "#8a5a18" : TINTA_ROLO.ambar;
  if (naMola) return "#2b2740";
  const lam = o.lido?.[i];
  return lam == null ? "#4d4770" : COR_LIDA[faixaLida(lam, o.turbo)];
}

function seta(g: Contexto, ponta: number, base: number, y: number, altura: number): void {
  g.fillStyle = TINTA_ROLO.claro;
  g.beginPath();
  g.moveTo(ponta, y);
  g.lineTo(base, y - altura / 2);
  g.lineTo(base, y + altura / 2);
  g.fill();
}

/** The cells of a map that are in view, and the place where the engine runs. */
export function barrasRolo(g: Contexto, mapa: MapaEcu, sel: number, a: AreaDoGrafico, host: HospedeModulo): void {
  const { arr, o, xs } = mapa;
  const n = celulasDe(mapa);
  const ini = inicioDoGrafico(a.vis, n, sel);
  const vistos = arr.slice(0, n).map((v) => o.vis?.(v) ?? v);
  const maior = max(...vistos);
  const base = min(0, o.min0 ?? o.min, ...vistos);
  const vao = max(o.max0 ?? 1.15 * maior, maior) - base || 1;
  const altura = max(4, a.fundo - a.topo);
  const em = (v: number): number => round(a.fundo - ((v - base) / vao) * altura);
  const emVista = vistos.slice(ini, ini + a.vis).map((v, k) => ({ v, i: ini + k, x: a.x + k * a.passo }));

  for (const { v, i, x } of emVista) {
    const w = round(a.cheio * a.passo);
    const bx = round(x + (a.passo - w) / 2);
    if (i === sel) {
      g.fillStyle = "#3a270c";
      g.fillRect(bx, round(a.topo - a.acima / 2), w, round(a.fundo - a.topo + a.acima / 2));
    }
    const topo = em(max(0, v));
    g.fillStyle = corDaBarra(mapa, i, i === sel, v !== arr[i]);
    g.fillRect(bx, topo, w, max(2, em(min(0, v)) - topo));
    g.fillStyle = "rgba(255,255,255,.45)";
    g.fillRect(bx, topo, w, max(1, round(0.12 * a.F)));
    tocaRolo(x, a.topo - a.acima, a.passo, a.fundo - a.topo + a.acima + a.abaixo, `cel:${i}`);
  }
  if (base < 0) {
    g.fillStyle = "#6d7686";
    g.fillRect(a.x, em(0), a.vis * a.passo, 1);
  }
  const [fundura, alta] = a.seta;
  const meia = (a.topo + a.fundo) / 2;
  if (ini > 0) seta(g, a.de, a.de + fundura, meia, alta);
  if (ini + a.vis < n) seta(g, a.ate, a.ate - fundura, meia, alta);
  marcaAgora(g, celulaAgoraRolo(host, mapa), ini, a);

  for (const { v, i, x } of emVista) {
    const meio = x + a.passo / 2;
    const cor = i === sel ? "#ffd98f" : null;
    txtL(g, o.fmt(arr[i]), meio, a.yValor(em(max(0, v))), a.pxValor, cor ?? TINTA_ROLO.claro, 700, "center");
    const eixo = encolheRolo(g, xs[i], a.pxEixo, a.passo);
    txtL(g, eixo, meio, a.yEixo, a.pxEixo, cor ?? TINTA_ROLO.cinza, 600, "center");
  }
}

/** A line where the engine runs. */
function marcaAgora(g: Contexto, agora: number | null, ini: number, a: AreaDoGrafico): void {
  if (agora === null || agora < ini - 0.5 || agora > ini + a.vis - 0.5) return;
  const w = max(2, 0.14 * a.F);
  const folga = round(0.3 * a.F);
  g.fillStyle = AGORA;
  g.fillRect(a.x + (agora - ini + 0.5) * a.passo - w / 2, a.topo - folga, w, a.fundo - a.topo + 2 * folga);
}

/** What the running engine does now, as far as this page sets it. */
export function textoAgora({ s, ligado }: HospedeModulo): string | null {
  if (!ligado) return null;
  if (modRolo.pag === "ign") return `agora ${comCasas(0)(s.adv)}°`;
  if (modRolo.pag === "boost") return `agora ${fmt2(max(0, s.boost))} bar`;
  return `agora λ ${fmt2(s.lam || 1)}`;
}

/** What else is known of a cell: two readings of the last pull. */
export const linhasDaCelula = ({ o }: MapaEcu, i: number): string[] =>
  (o.linhas ?? []).flatMap(([nome, textos]) => (textos[i] ? [`${nome} ${textos[i]}`] : [])).slice(0, 2);

/** As many of the parts as fit beside each other, the first ones first. */
export function partesQueCabem(g: Contexto, partes: string[], px: number, largura: number, peso: Peso): string[] {
  const cabem = [...partes];
  while (cabem.length > 1 && largL(g, cabem.join(" · "), px, peso) > largura) cabem.pop();
  return cabem;
}
