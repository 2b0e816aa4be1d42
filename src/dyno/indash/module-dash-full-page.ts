/*
 * Paints an open page of the module over the whole area: casing, keys, header and then a bar graph
 * of a map or a list of settings. `desenhaPaginaRq` gathers the data, asks `layoutInteira` for the
 * rectangles and hands both down to the painters. What can be pressed is registered with
 * `tocaRolo` while it is painted, under the action names that the module's controls use. The open
 * page, map and marked cell come from `modRolo`.
 */
import { nivelDoModulo } from "../../catalogue";
import { tr } from "../../i18n";
import {
  type RetPainel,
  arteCache,
  type DadosModulo,
  fonteModOk,
  largL,
  novoCanvas,
  rRect,
  txtL,
} from "../../instruments";
import type { Contexto, Tela } from "../../platform";
import type { HospedeModulo } from "../hooks";
import { type MapaEcu, nomeDoMapa, valorPorExtenso } from "../module/page-maps";
import { ultimaPuxada } from "../../save";
import { celulasDe, contaRolo, type DadosRolo, dadosRolo, mapaDoRolo, selRolo } from "./module-dash-data";
import {
  barrasRolo,
  caixaRolo,
  encolheRolo,
  inicioDaLista,
  linhasDaCelula,
  marcaRontech,
  riscosRontech,
  type TamanhosRolo,
  textoAgora,
  TINTA_ROLO,
  tocaRolo,
} from "./module-dash-paint";
import { type LayoutInteira, layoutInteira } from "./module-dash-full-layout";
import { estaAceso, modRolo, type PaginaRolo } from "./module-dash-state";

const { floor, max, min, round } = Math;

/**
 * The short title steps in where the long one doesn't fit; a page without one has its long title
 * cut instead.
 */
const TITULO: Readonly<Record<Exclude<PaginaRolo, "menu">, readonly [longo: string, curto?: string]>> = {
  painel: ["PAINEL DE INSTRUMENTOS", "PAINEL"],
  inj: ["INJEÇÃO"],
  ign: ["IGNIÇÃO"],
  lam: ["LAMBDA"],
  boost: ["PRESSÃO DO TURBO", "PRESSÃO"],
  larg: ["FUNÇÕES DE ARRANCADA", "ARRANCADA"],
};

type Tecla = readonly [texto: string, acao: string];

/**
 * The order matters: in two columns neighbours share a row, and the last key, here MENU, gets the
 * full width.
 */
const NA_LISTA: readonly Tecla[] = [
  ["▲", "esq"],
  ["▼", "dir"],
  ["+", "mais"],
  ["−", "menos"],
  ["MENU", "menu"],
];
/**
 * Pairs again, so that plus and minus or left and right lie side by side in two columns.
 */
const NO_MAPA: readonly Tecla[] = [
  ["+", "mais"],
  ["−", "menos"],
  ["◀", "esq"],
  ["▶", "dir"],
  ["TUDO +", "tudoMais"],
  ["TUDO −", "tudoMenos"],
  ["MENU", "menu"],
];

/**
 * The casing depends on size and module only, not on values, so it is kept as a picture. What
 * changes its look has to be part of the key; `fonteModOk` is there so that a change of that flag
 * asks for another picture.
 */
const caixa = (W: number, H: number, L: LayoutInteira, ecu: string): Tela =>
  arteCache(["moduloInteiro", W, H, L.tela.w, L.tela.h, L.rodape, fonteModOk, ecu].join(":"), () => {
    const [c, g] = novoCanvas(W, H);
    const { F, tela, rodape } = L;
    const r = min(0.07 * H, 1.6 * F);
    const cor = g.createLinearGradient(0, 0, W, H);
    cor.addColorStop(0, "#2e3037");
    cor.addColorStop(0.5, "#17181d");
    cor.addColorStop(1, "#0a0a0d");
    rRect(g, 0.5, 0.5, W - 1, H - 1, r);
    g.fillStyle = cor;
    g.fill();
    g.strokeStyle = "#000";
    g.stroke();
    rRect(g, 1.5, 1.5, W - 3, H - 3, r);
    g.strokeStyle = "rgba(255,255,255,.14)";
    g.stroke();
    g.fillStyle = "#000";
    g.fillRect(tela.x, tela.y, tela.w, tela.h - rodape);
    g.strokeStyle = "#3a3d45";
    g.strokeRect(tela.x + 0.5, tela.y + 0.5, tela.w - 1, tela.h - rodape - 1);
    if (rodape) {
      const codigo = { px: 0.9 * F, vao: 0.6 * F };
      // The first call is there for the width it returns, which centres the mark under the screen;
      // the second one puts it in its place.
      const x = tela.x + (tela.w - marcaRontech(g, 0, 0, 1.05 * F, ecu, codigo, false)) / 2;
      const y = tela.y + tela.h - 0.28 * rodape;
      marcaRontech(g, x, y, 1.05 * F, ecu, codigo);
      riscosRontech(g, x, y, 1.05 * F, F, 0.85, 1.2);
    }
    return c;
  });

/**
 * Text size as a multiple of `F`: a plus key in a single column at `F` = 12 gets 22.8 px.
 */
function tamanhoDaTecla(acao: string, colunas: 1 | 2): number {
  if (acao === "menu") return 0.95;
  if (acao === "mais" || acao === "menos") return colunas === 1 ? 1.9 : 1.7;
  if (colunas === 1) return 1.15;
  return acao.startsWith("tudo") ? 0.85 : 1.1;
}

function tecla(g: Contexto, [texto, acao]: Tecla, r: RetPainel, L: LayoutInteira, ligada: boolean): void {
  const { F } = L;
  const acesa = estaAceso(acao);
  const px = tamanhoDaTecla(acao, L.colunas) * F;
  const cor = g.createLinearGradient(0, r.y, 0, r.y + r.h);
  cor.addColorStop(0, acesa ? "#ff9a4a" : ligada ? "#3b3e47" : "#141519");
  cor.addColorStop(1, acesa ? "#e0621a" : ligada ? "#24262c" : "#0c0d10");
  rRect(g, r.x + 0.5, r.y + 0.5, r.w - 1, r.h - 1, min(0.12 * r.h, 0.4 * F));
  g.fillStyle = cor;
  g.fill();
  g.strokeStyle = ligada ? "#565a66" : "#23252b";
  g.stroke();
  const propria = acao === "menu" ? TINTA_ROLO.verde : acao === "mais" || acao === "menos" ? "#ff9a4a" : "#dfe3ea";
  const tinta = acesa ? "#1a0d04" : ligada ? propria : "#5d6573";
  // A label too wide for its key is broken at the spaces of its translation, one word a line.
  const linhas = largL(g, texto, px) > r.w - 0.6 * F ? tr(texto).split(" ") : [texto];
  linhas.forEach((t, i) => {
    // Centres the lines as a block: two of them lie 0.525 text sizes above and below the middle.
    // The 0.36 lowers the baseline so that the letters, not their feet, sit in the middle.
    const y = r.y + r.h / 2 + 0.36 * px + (i - (linhas.length - 1) / 2) * 1.05 * px;
    txtL(g, t, r.x + r.w / 2, y, px, tinta, 700, "center");
  });
  // A key that is off is drawn dim and registers no touch area, so pressing it does nothing here.
  if (ligada) tocaRolo(r.x, r.y, r.w, r.h, acao);
}

/** A flat control in the screen's header; returns nothing, registers its action. */
function botao(g: Contexto, t: string, r: RetPainel, px: number, cor: string, acao: string): void {
  caixaRolo(g, r.x + 1, r.y + 1, r.w - 2, r.h - 2, 0.25 * px, estaAceso(acao) ? "#ff7a2a" : "#1c1e24");
  txtL(g, t, r.x + r.w / 2, r.y + r.h / 2 + 0.36 * px, px, estaAceso(acao) ? "#1a0d04" : cor, 700, "center");
  tocaRolo(r.x, r.y, r.w, r.h, acao);
}

/** Header of the screen: the ways back, the page's own actions, its title. */
function cabecalho(g: Contexto, L: LayoutInteira, dados: DadosRolo, host: HospedeModulo, comAbas: boolean): void {
  // Space is given out from the edges: close button at the right, menu at the left, then the
  // page's own buttons from the right inwards. `de` and `ate` hold what is left between them for
  // the map button or the title.
  const { F, B, vao, cab, baixa, dentro } = L;
  const { x, y, w } = dentro;
  const mapa = mapaDoRolo(dados);
  const naFila = (t: string, px: number): number => max(B, round(largL(g, t, px) + 1.2 * F));
  botao(g, "✕", { x: x + w - cab, y, w: cab, h: cab }, 1.35 * F, "#ff5a4a", "painel");
  const wMenu = naFila("◀ MENU", F);
  botao(g, "◀ MENU", { x, y, w: wMenu, h: cab }, F, "#ff9a4a", "menu");
  const de = x + wMenu + vao;
  let ate = x + w - cab - vao;

  const malha = host.t.malha ? "MALHA ON" : "MALHA OFF";
  // Only the lambda page has buttons of its own, and the closed-loop switch among them needs a
  // module of level 3.
  const chips: [string, string, string][] =
    modRolo.pag === "lam" && mapa
      ? [
          ["AUTO", "auto", TINTA_ROLO.claro],
          ...(nivelDoModulo(host.b.ecu) === 3
            ? [[malha, "malha", host.t.malha ? TINTA_ROLO.verde : TINTA_ROLO.claro] as [string, string, string]]
            : []),
        ]
      : [];
  for (const [t, acao, cor] of chips) {
    const cw = naFila(t, 0.9 * F);
    // A button is left out when less than 6 `F` would remain for the title; a low screen only asks
    // that it fits. Those after it are dropped too.
    if (ate - cw - vao - de < (baixa ? 0 : 6 * F)) break;
    botao(g, t, { x: ate - cw, y, w: cw, h: cab }, 0.9 * F, cor, acao);
    ate -= cw + vao;
  }

  const espaco = ate - de;
  const meio = y + cab / 2;
  // Where the tabs have no room, one button names the map and counts it, such as "2/3 ▸". Its
  // action has no index, so each press goes on to the next map. It takes the title's place.
  if (mapa && dados.mapas.length > 1 && !comAbas) {
    const conta = `${modRolo.mapa + 1}/${dados.mapas.length} ▸`;
    const inteiro = `${nomeDoMapa(mapa)} ${conta}`;
    const precisa = (t: string): number => max(B, largL(g, t, 0.9 * F) + 1.2 * F);
    const t = precisa(inteiro) <= espaco ? inteiro : `MAPA ${conta}`;
    const cw = max(B, min(espaco, precisa(t)));
    caixaRolo(g, de, y + 1, cw, cab - 2, 0.25 * F, TINTA_ROLO.ambar);
    txtL(g, encolheRolo(g, t, 0.9 * F, cw - 0.6 * F), de + cw / 2, meio + 0.33 * F, 0.9 * F, "#1a0d04", 700, "center");
    tocaRolo(de, y, cw, cab, "mapa");
    return;
  }
  const puxada = mapa && !baixa ? (ultimaPuxada() ? "PUXADA OK" : "SEM PUXADA") : "";
  const estado = puxada ? largL(g, puxada, 0.85 * F) + F : 0;
  // The cast holds because `dadosRolo` gives null for the menu and the resting screen, and then no
  // header is drawn.
  const [longo, curto = longo] = TITULO[modRolo.pag as keyof typeof TITULO];
  const livre = espaco - estado - 0.5 * F;
  const titulo = largL(g, longo, 1.3 * F) <= livre ? longo : encolheRolo(g, curto, 1.3 * F, livre);
  txtL(g, titulo, de + 0.3 * F, meio + 0.45 * F, 1.3 * F, TINTA_ROLO.claro);
  if (estado && titulo) txtL(g, puxada, ate - 0.2 * F, meio + 0.3 * F, 0.85 * F, TINTA_ROLO.verde, 600, "right");
}

/**
 * Returns the height at which the content below the tabs may begin. The widths were measured by
 * the caller, which has already checked that the row fits.
 */
function abas(g: Contexto, L: LayoutInteira, mapas: readonly MapaEcu[], larguras: number[], y: number): number {
  const h = max(L.B, round(2 * L.F));
  let { x } = L.dentro;
  mapas.forEach((m, i) => {
    const atual = i === modRolo.mapa;
    caixaRolo(g, x, y, larguras[i], h, 0.25 * L.F, atual ? TINTA_ROLO.ambar : "#1c1e24");
    txtL(
      g,
      nomeDoMapa(m),
      x + larguras[i] / 2,
      y + h / 2 + 0.33 * L.F,
      0.9 * L.F,
      atual ? "#1a0d04" : TINTA_ROLO.claro,
      700,
      "center",
    );
    tocaRolo(x, y, larguras[i], h, `mapa:${i}`);
    x += larguras[i] + L.vao;
  });
  return y + h + L.vao;
}

/** The marked cell in words, and on the right what the engine does now. */
function barraDeInfo(g: Contexto, L: LayoutInteira, mapa: MapaEcu, sel: number, host: HospedeModulo, y: number): void {
  const { F, dentro } = L;
  const h = round(2.4 * F);
  const base = y + 0.68 * h;
  g.fillStyle = "#101218";
  g.fillRect(dentro.x, y, dentro.w, h);
  const onde = `${mapa.o.eixo} ${mapa.xs[sel]}`;
  const valor = valorPorExtenso(mapa.o, mapa.arr[sel]);
  txtL(g, onde, dentro.x + 0.6 * F, base, 0.9 * F, TINTA_ROLO.cinza, 600);
  const xv = dentro.x + 1.2 * F + largL(g, onde, 0.9 * F, 600);
  txtL(g, valor, xv, base, 1.35 * F, TINTA_ROLO.ambar);
  const ate = dentro.x + dentro.w - 0.6 * F;
  const cabe = ate - (xv + largL(g, valor, 1.35 * F) + 1.2 * F);
  const agora = textoAgora(host);
  const partes = [...(agora ? [agora] : []), ...linhasDaCelula(mapa, sel)];
  // Drops parts from the end until the rest fits beside the value. What the engine does now stands
  // first and so goes last; with no room at all the text is empty.
  while (partes.length && largL(g, partes.join(" · "), 0.9 * F, 600) > cabe) partes.pop();
  txtL(g, partes.join(" · "), ate, base, 0.9 * F, TINTA_ROLO.claro, 600, "right");
}

function vistaDoMapa(
  g: Contexto,
  L: LayoutInteira,
  dados: DadosRolo,
  mapa: MapaEcu,
  host: HospedeModulo,
  larguras: number[] | null,
): void {
  const { F, vao, dentro, cab, baixa } = L;
  const n = celulasDe(mapa);
  // The stored mark may lie beyond this map's cells, so it is limited before it serves as an
  // index.
  const sel = min(max(0, selRolo(host, dados)), n - 1);
  let y = dentro.y + cab + vao;
  if (larguras) y = abas(g, L, dados.mapas, larguras, y);
  const fim = dentro.y + dentro.h;
  // The map's title is a luxury: it is drawn only if more than 11 `F` of height are left for
  // title, graph and info bar.
  if (!baixa && fim - y > 11 * F) {
    txtL(
      g,
      encolheRolo(g, mapa.titulo, 0.85 * F, dentro.w - F, 600),
      dentro.x + 0.5 * F,
      y + 0.85 * F,
      0.85 * F,
      TINTA_ROLO.cinza,
      600,
    );
    y += round(1.35 * F);
  }
  // The info bar is fixed to the bottom first; the graph then takes what lies between it and `y`.
  const yInfo = fim - round(2.4 * F);
  barraDeInfo(g, L, mapa, sel, host, yInfo);

  const ate = yInfo - vao;
  // As many columns as fit at 2.3 `F` each, but no more than the map has cells and at least two.
  // With 300 px and `F` = 12 that is 288 / 27.6, so 10 columns of 28.8 px.
  const vis = max(2, min(n, floor((dentro.w - F) / max(2.3 * F, 1))));
  const passo = (dentro.w - F) / vis;
  const x = dentro.x + F / 2;
  const topo = y + 1.6 * F;
  const fundo = ate - 1.5 * F;
  g.fillStyle = "#1b1e26";
  for (let i = 0; i <= 4; i++) g.fillRect(x, round(topo + ((fundo - topo) * i) / 4), vis * passo, 1);
  for (let i = 0; i <= vis; i++) g.fillRect(round(x + i * passo), topo, 1, fundo - topo);
  // Comes after the grid, so that the bars cover its lines.
  barrasRolo(
    g,
    mapa,
    sel,
    {
      ...{ x, passo, vis, topo, fundo, F, cheio: 0.8, acima: topo - y, abaixo: ate - fundo },
      ...{ de: dentro.x, ate: dentro.x + dentro.w, seta: [0.4 * F, 0.9 * F] },
      // Near the top the text stops 0.2 `F` above the plot instead of climbing into what is drawn
      // over it.
      yValor: (t) => max(topo - 0.2 * F, t - 0.3 * F),
      ...{ pxValor: 0.95 * F, pxEixo: 0.85 * F, yEixo: fundo + 1.15 * F },
    },
    host,
  );
}

function vistaDaLista(g: Contexto, L: LayoutInteira, dados: DadosRolo, host: HospedeModulo): void {
  const { F, B, vao, dentro, cab } = L;
  const { itens } = dados;
  const sel = min(max(0, selRolo(host, dados)), itens.length - 1);
  const y0 = dentro.y + cab + vao;
  const altura = dentro.y + dentro.h - y0;
  // Rows share the height but stay between 0.9 and 1.1 `B`. With `B` = 30, 200 px and a gap of 4,
  // five items get 33 px each; ten get 27 px, of which seven fit and the rest must be scrolled to.
  const h = max(0.9 * B, min(1.1 * B, (altura - vao) / itens.length));
  const linhas = max(1, floor(altura / h));
  const ini = inicioDaLista(linhas, itens.length, sel);
  itens.slice(ini, ini + linhas).forEach(({ nome, get, o }, k) => {
    // The index in the whole list, not on the screen: the mark, the stripes and the touch action
    // all go by it, so they stay with their item when the list scrolls.
    const i = ini + k;
    const y = y0 + k * h;
    const base = y + h / 2 + 0.38 * F;
    g.fillStyle = i === sel ? "#3a270c" : i % 2 ? "#0b0c10" : "#12141a";
    g.fillRect(dentro.x, round(y), dentro.w, round(h));
    if (i === sel) {
      g.fillStyle = TINTA_ROLO.ambar;
      g.fillRect(dentro.x, round(y), max(2, 0.25 * F), round(h));
    }
    const valor = o.fmt(get());
    const wv = largL(g, valor, 1.15 * F);
    txtL(
      g,
      encolheRolo(g, nome, 1.05 * F, dentro.w - wv - 3 * F, 600),
      dentro.x + 0.8 * F,
      base,
      1.05 * F,
      TINTA_ROLO.claro,
      600,
    );
    txtL(
      g,
      valor,
      dentro.x + dentro.w - 0.8 * F,
      base,
      1.15 * F,
      i === sel ? TINTA_ROLO.ambar : TINTA_ROLO.claro,
      700,
      "right",
    );
    tocaRolo(dentro.x, y, dentro.w, h, `cel:${i}`);
  });
  const meio = dentro.x + dentro.w / 2;
  // The arrows only show that more rows lie above or below; they register no touch area.
  if (ini > 0) txtL(g, "▴", meio, y0 + 0.7 * F, F, TINTA_ROLO.claro, 700, "center");
  if (ini + linhas < itens.length)
    txtL(g, "▾", meio, dentro.y + dentro.h - 0.2 * F, F, TINTA_ROLO.claro, 700, "center");
}

/** A page with a column of keys beside its screen; false, with nothing drawn, where it has no room. */
export function desenhaPaginaRq(
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  d: DadosModulo,
  host: HospedeModulo,
  o: TamanhosRolo,
): boolean {
  // Has to come before `mapaDoRolo`, since it also brings `modRolo.mapa` back into the range of
  // the page's maps.
  const dados = dadosRolo(host);
  if (!dados) return false;
  const mapa = mapaDoRolo(dados);
  // A page with neither map nor rows gets the map's keys too, with both TUDO keys off.
  const teclas = mapa || !contaRolo(dados) ? NO_MAPA : NA_LISTA;
  const L = layoutInteira(W, H, teclas.length, o);
  if (!L) return false;
  const larguras = dados.mapas.map((m) => max(L.B, largL(g, nomeDoMapa(m), 0.9 * L.F) + 1.2 * L.F));
  const somadas = larguras.reduce((s, w) => s + w, 0) + L.vao * (larguras.length - 1);
  // Tabs need more than one map, a screen that isn't low and room for all of them in one row;
  // otherwise the header offers its single map button.
  const comAbas = larguras.length > 1 && !L.baixa && somadas <= L.dentro.w;

  g.save();
  // From here on everything is placed from the page's own corner, as `layoutInteira` computed it;
  // `restore` undoes the shift.
  g.translate(X, Y);
  g.drawImage(caixa(W, H, L, d.ecu || host.b.ecu), 0, 0);
  teclas.forEach((t, i) => {
    // The keys that step all cells work only on a map that defines such a step; the others are on
    // whatever the page holds.
    const ligada = !t[1].startsWith("tudo") || !!mapa?.o.tudo;
    tecla(g, t, L.teclas[i], L, ligada);
  });
  cabecalho(g, L, dados, host, comAbas);
  g.fillStyle = "#3a3d45";
  g.fillRect(L.dentro.x, L.dentro.y + L.cab, L.dentro.w, 1);
  if (mapa) vistaDoMapa(g, L, dados, mapa, host, comAbas ? larguras : null);
  else if (dados.itens.length) vistaDaLista(g, L, dados, host);
  else
    txtL(g, "Sem ajuste neste módulo.", L.dentro.x + L.F, L.dentro.y + L.cab + 1.6 * L.F, L.F, TINTA_ROLO.claro, 600);
  g.restore();
  return true;
}
