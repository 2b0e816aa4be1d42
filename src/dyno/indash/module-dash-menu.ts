/*
 * Lists the menu's tiles for a host and draws them, either as a mosaic of mixed sizes or one by
 * one for a plain grid, along with the strip above. Both kinds of tile go through face, which
 * paints the background and registers the touch area, so a tile can be hit only where it was
 * drawn. The strip and the mosaic check their room before they draw and return false if it is
 * short, which lets the caller fall back to a plainer form.
 */
import { tr } from "../../i18n";
import { CARS, nivelDoModulo } from "../../catalogue";
import type { Contexto } from "../../platform";
import { type DadosModulo, largL, txtL } from "../../instruments";
import type { HospedeModulo } from "../hooks";
import { svgRq, tracosRq } from "../module/module-icons";
import { paginasRolo } from "./module-dash-data";
import { caixaRolo, encolheRolo, marcaRontech, riscosRontech, tocaRolo } from "./module-dash-paint";
import { estaAceso } from "./module-dash-state";

const { max, min, ceil } = Math;

/**
 * rotulo and nome serve the plain grid; the mosaic looks its texts up in LADR_RQ by id, so each id
 * needs an entry there.
 */
export interface LadrilhoRolo {
  id: string;
  rotulo: string;
  nome: string;
}

interface Aparencia {
  cor: string;
  nome: string;
  /**
   * Replaces nome on tiles one column wide; without it nome is used there too.
   */
  curto?: string;
  sub?: string;
}

/** How the menu's tiles look, by page. */
export const LADR_RQ: Readonly<Record<string, Aparencia>> = {
  painel: { cor: "#D9531A", nome: "Painel de instrumentos", curto: "Painel", sub: "O que a tela mostra" },
  inj: { cor: "#A87A00", nome: "Injeção", sub: "Tempo por pressão e rotação" },
  ign: { cor: "#1E8A4A", nome: "Ignição", sub: "Ponto por rotação" },
  lam: { cor: "#1B7480", nome: "Lambda", sub: "Alvo e auto-acerto" },
  boost: { cor: "#B5651D", nome: "Pressão do turbo", curto: "Pressão", sub: "Por marcha e rampa" },
  larg: { cor: "#474B57", nome: "Funções de arrancada", curto: "Arrancada", sub: "Corte, shift, 2-step" },
  malha: { cor: "#3E7D2A", nome: "Malha fechada", curto: "Malha" },
  maisPags: { cor: "#5A4E7A", nome: "Mais" },
};

const DESLIGADA = "#2b2f36";
const VEU = "rgba(255,255,255,.78)";

/** The tiles of this car, in their order. */
export function ladrilhosRolo(host: HospedeModulo): LadrilhoRolo[] {
  const { b, E, t } = host;
  // "painel" has to stay first, since menuGradeRq refuses a list that starts with another tile.
  return [
    { id: "painel", rotulo: "TELA", nome: "Painel" },
    ...paginasRolo(host),
    ...(nivelDoModulo(b.ecu) === 3 && E.injecao
      ? [{ id: "malha", rotulo: t.malha ? "ON" : "OFF", nome: "Malha" }]
      : []),
  ];
}

export const MAIS_PAGS: LadrilhoRolo = { id: "maisPags", rotulo: "▸", nome: "Mais" };

/**
 * The same string registers the touch area and is asked of estaAceso, so both must come from here:
 * "inj" gives "pag:inj", while "malha" stays as it is.
 */
const acaoDe = (id: string): string => (id === "malha" || id === "maisPags" ? id : "pag:" + id);

const icones = new Map<string, HTMLImageElement>();

/** A line icon as a picture, once it has loaded. */
export function iconeRqImg(id: string, cor: string): HTMLImageElement | null {
  if (!tracosRq(id).length) return null;
  // The colour is part of the picture, so each pair of id and colour has its own entry.
  const chave = `${id}:${cor}`;
  let img = icones.get(chave);
  if (!img) {
    img = new Image();
    // A bare # in the markup, as in a colour, would cut the data URL short, hence the encoding.
    img.src = "data:image/svg+xml," + encodeURIComponent(svgRq(id, cor, 96));
    icones.set(chave, img);
  }
  // A picture that failed to load is also complete, but has no width, and drawImage would throw on
  // it.
  return img.complete && img.naturalWidth ? img : null;
}

/** Face of a tile. */
function face(
  g: Contexto,
  { id }: LadrilhoRolo,
  x: number,
  y: number,
  w: number,
  h: number,
  F: number,
  host: HospedeModulo,
  acesa: string,
): void {
  // Being lit wins over everything; the grey of a switched-off "malha" comes next, then the tile's
  // own colour.
  const cor = estaAceso(acaoDe(id)) ? acesa : id === "malha" && !host.t.malha ? DESLIGADA : LADR_RQ[id].cor;
  caixaRolo(g, x, y, w, h, min(0.18 * F, 0.05 * h), cor);
  const [baixo, alto] = [max(2, 0.2 * F), max(1, 0.08 * F)];
  g.fillStyle = "rgba(0,0,0,.28)";
  g.fillRect(x, y + h - baixo, w, baixo);
  g.fillStyle = "rgba(255,255,255,.25)";
  g.fillRect(x, y, w, alto);
  tocaRolo(x, y, w, h, acaoDe(id));
}

/** Name of the menu and of the car, and the maker on the right; false, with nothing drawn, where they don't fit. */
export function menuTopoRq(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  F: number,
  d: DadosModulo,
  host: HospedeModulo,
): boolean {
  const ecu = d.ecu || host.b.ecu;
  const menu = tr("Menu principal");
  let carro = CARS[host.id].nome;
  const codigo = { px: F, vao: 0.5 * F };
  // Only measured here, so the position 0, 0 has no effect.
  const marca = marcaRontech(g, 0, 0, 1.15 * F, ecu, codigo, false) + 0.05 * F;
  // The car's name counts for at most half the strip, as it can be cut below; the menu's title is
  // never cut and counts in full.
  const esquerda = max(largL(g, menu, 1.2 * F), min(w / 2, largL(g, carro, F, 600)));
  // The spare 2 F covers the left margin of 0.2 F and the bars, which reach 1.1 F to the left of
  // the maker's name.
  if (esquerda + marca + 2 * F > w || h < 2.4 * F) return false;
  const meio = y + h / 2;
  txtL(g, menu, x + 0.2 * F, meio - 0.05 * F, 1.2 * F, "#ffffff");
  while (carro.length > 1 && largL(g, carro, F, 600) > w - marca - 2 * F) carro = carro.slice(0, -1);
  txtL(g, carro, x + 0.2 * F, meio + 1.05 * F, F, "#9aa3b2", 600);
  const xm = x + w - marca;
  const base = meio + 0.36 * 1.15 * F;
  marcaRontech(g, xm, base, 1.15 * F, ecu, codigo);
  riscosRontech(g, xm, base, 1.15 * F, F, 0.8, 1.1);
  return true;
}

interface Vaga {
  l: LadrilhoRolo;
  /** Columns from the left, rows from the top, and how many of each. */
  c: number;
  r: number;
  nc: number;
  nr: number;
}

/** One row of the mosaic right of the large tile: four columns, shared by one to three tiles. */
function fileira(ls: readonly LadrilhoRolo[], r: number): Vaga[] {
  // Widths add up to 4 in each case. An empty row finds no entry, which does no harm because map
  // then never reads it.
  const larguras = [[4], [2, 2], [2, 1, 1]][ls.length - 1];
  // Columns 0 and 1 belong to the large tile.
  let c = 2;
  return ls.map((l, i) => {
    const vaga = { l, c, r, nc: larguras[i], nr: 1 };
    c += larguras[i];
    return vaga;
  });
}

/** A name in one line or two, so that the widest is as short as can be. */
function quebra(g: Contexto, nome: string, px: number, cabe: number): string[] {
  const palavras = nome.split(" ");
  if (palavras.length < 2 || largL(g, nome, px) <= cabe) return [nome];
  let i = palavras.length - 1;
  // The first line keeps as many words as fit, at least one: "Painel de instrumentos" tries
  // "Painel de", then "Painel". The second line isn't measured here; ladrilho shrinks or cuts it.
  while (i > 1 && largL(g, palavras.slice(0, i).join(" "), px) > cabe) i--;
  return [palavras.slice(0, i).join(" "), palavras.slice(i).join(" ")];
}

function ladrilho(
  g: Contexto,
  { l, nc, nr }: Vaga,
  x: number,
  y: number,
  w: number,
  h: number,
  F: number,
  vao: number,
  host: HospedeModulo,
  minF: number,
): void {
  const { nome, curto = nome, sub = "" } = LADR_RQ[l.id];
  const pequeno = nc === 1;
  const grande = nr === 2;
  face(g, l, x, y, w, h, F, host, "#ff7a2a");

  const texto = tr(pequeno ? curto : nome);
  const linha2 = tr(l.id === "malha" ? (host.t.malha ? "Ligada" : "Desligada") : sub);
  const px = (grande ? 1.25 : 1.05) * F;
  const cabe = w - F;
  // Two lines are for names too wide even at size F, and only where the tile is high enough.
  const emDuas = !pequeno && largL(g, texto, max(F, 0.78 * px)) > cabe && h >= 2.2 * px + 1.6 * F;
  const comSub =
    !pequeno && linha2 !== "" && largL(g, linha2, F, 600) <= cabe && h >= px * (emDuas ? 2.2 : 1) + 1.3 * F + 2.6 * F;
  const linhas = grande || emDuas ? quebra(g, texto, px, cabe) : [texto];
  const largura = pequeno ? w - vao : cabe;
  let tam = px;
  // Each step takes off at least half a pixel, so the loop ends. It may stop one step under the
  // limit: with F and minF 20, 21 goes to 20.16 and then 19.32. What is still too wide is cut by
  // encolheRolo.
  while (tam > max(minF, 0.72 * F) && linhas.some((t) => largL(g, t, tam) > largura)) tam -= max(0.5, 0.04 * px);

  const lado = grande ? 0.42 * min(h, w) : pequeno ? min(0.4 * h, 0.5 * w) : min(0.42 * h, 0.22 * w);
  // Until the picture has loaded, the tile is drawn without it.
  const icone = lado >= F ? iconeRqImg(l.id, "#ffffff") : null;
  if (icone) {
    g.save();
    g.globalAlpha = 0.87;
    g.imageSmoothingEnabled = true;
    g.drawImage(
      icone,
      pequeno ? x + (w - lado) / 2 : x + w - 0.5 * F - lado,
      y + (grande ? 0.7 : 0.45) * F,
      lado,
      lado,
    );
    g.restore();
  }

  // Baseline of the last line, raised by 1.25 F when a subtitle stands below; earlier lines stack
  // upwards from it.
  const base = y + h - 0.55 * F - (comSub ? 1.25 * F : 0);
  linhas.forEach((t, i) => {
    const yl = base - (linhas.length - 1 - i) * 1.08 * tam;
    const cortada = encolheRolo(g, t, tam, largura);
    txtL(g, cortada, pequeno ? x + w / 2 : x + 0.5 * F, yl, tam, "#ffffff", 700, pequeno ? "center" : "left");
  });
  if (comSub) txtL(g, encolheRolo(g, linha2, F, cabe, 600), x + 0.5 * F, y + h - 0.5 * F, F, VEU, 600);
}

/** Tiles of several sizes, the first large; false, with nothing drawn, where they don't fit. */
export function menuGradeRq(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  F: number,
  B: number,
  vao: number,
  ls: readonly LadrilhoRolo[],
  host: HospedeModulo,
  minF = F,
): boolean {
  const [primeiro, ...resto] = ls;
  // Six columns have seven gaps: w = 642 and vao = 6 give 100, and a tile two columns wide spans
  // its inner gap too, so 206.
  const cw = (w - 7 * vao) / 6;
  const ch = (h - 3 * vao) / 2;
  // Every refusal must come before the first tile is drawn, or the fallback grid would be painted
  // over a partial mosaic and its touch areas.
  if (primeiro?.id !== "painel" || resto.length > 6 || cw < 0.9 * B || ch < B) return false;
  // The upper row takes the odd tile: 5 split into 3 and 2, and the limit of 6 keeps each row
  // within the three widths fileira knows.
  const emCima = ceil(resto.length / 2);
  const vagas: Vaga[] = [
    { l: primeiro, c: 0, r: 0, nc: 2, nr: 2 },
    ...fileira(resto.slice(0, emCima), 0),
    ...fileira(resto.slice(emCima), 1),
  ];
  for (const v of vagas) {
    const lx = x + vao + v.c * (cw + vao);
    const ly = y + vao + v.r * (ch + vao);
    ladrilho(g, v, lx, ly, v.nc * cw + (v.nc - 1) * vao, v.nr * ch + (v.nr - 1) * vao, F, vao, host, minF);
  }
  return true;
}

/** A tile of the plain grids: a short label over the name. */
export function ladrilhoSimples(
  g: Contexto,
  l: LadrilhoRolo,
  x: number,
  y: number,
  w: number,
  h: number,
  F: number,
  vao: number,
  host: HospedeModulo,
): void {
  face(g, l, x, y, w, h, F, host, "#D9531A");
  // The tightest of three limits, but at least F: with F = 20, h = 80 and w = 100 they are 44, 32
  // and 36, so the label gets 32.
  const px = max(F, min(2.2 * F, 0.4 * h, 0.36 * w));
  const base = y + h / 2 + 0.02 * (h - 1.2 * F) + 0.3 * px - 0.45 * F;
  txtL(g, l.rotulo, x + w / 2, base, px, "#ffffff", 700, "center");
  txtL(g, encolheRolo(g, l.nome, F, w - vao, 600), x + w / 2, y + h - vao - 0.25 * F, F, VEU, 600, "center");
}
