/*
 * Draws the module's menu and pages in the dashboard and, in the same pass, records which areas
 * answer to touch. A frame starts by emptying modRolo.hits; with no page open it shows the car's
 * values and a single touch area that leads to the menu. Otherwise a full page is tried first, and
 * where that declines the small layout follows: case, strip at the top, then the menu or four keys
 * with a map or a list. Page, map and mark are read from modRolo, which the touch code also uses
 * to find what was hit.
 */
import { nivelDoModulo } from "../../catalogue";
import {
  type RetPainel,
  _art,
  arteCache,
  caixaModulo,
  type DadosModulo,
  fonteModOk,
  largL,
  novoCanvas,
  painelProgramavel,
  rRect,
  txtL,
} from "../../instruments";
import { type Contexto, K, type Tela } from "../../platform";
import type { HospedeModulo } from "../hooks";
import { type MapaEcu, nomeDoMapa, valorPorExtenso } from "../module/page-maps";
import { celulasDe, contaRolo, type DadosRolo, dadosRolo, mapaDoRolo, selRolo } from "./module-dash-data";
import { desenhaPaginaRq } from "./module-dash-full-page";
import { type LayoutPaginas, layoutPaginasModulo } from "./module-dash-layout";
import { menuRolo, tituloDoMenu } from "./module-dash-menu-page";
import {
  barrasRolo,
  caixaRolo,
  encolheRolo,
  inicioDaLista,
  linhasDaCelula,
  opcoesModuloRolo,
  partesQueCabem,
  type TamanhosRolo,
  textoAgora,
  TINTA_ROLO,
  tocaRolo,
} from "./module-dash-paint";
import { estaAceso, modRolo } from "./module-dash-state";

const { floor, max, min, round } = Math;

const TITULO: Readonly<Record<string, string>> = {
  painel: "PAINEL DE INSTRUMENTOS",
  inj: "INJEÇÃO",
  ign: "IGNIÇÃO",
  lam: "LAMBDA",
  boost: "PRESSÃO",
  larg: "ARRANCADA",
};

/**
 * The empty case comes from a cached picture. fonteModOk is part of the key, so the case is drawn
 * anew when that flag changes.
 */
const caixa = (W: number, H: number, L: LayoutPaginas, ecu: string): Tela =>
  arteCache(["moduloPaginas", W, H, ecu, fonteModOk].join(":"), () => {
    const [c, g] = novoCanvas(W, H);
    const { x, y, w, h } = L.tela;
    const gy = y - L.vao / 2;
    const moldura = { gx: L.b, gy, gw: W - 2 * L.b, gh: H - L.b - gy, topo: 0, pe: 0 };
    caixaModulo(g, W, H, { ...moldura, dx: x, dy: y, dw: w, dh: h }, ecu, { marca: false });
    return c;
  });

/**
 * Picture and touch area come from the same rectangle, so they cannot drift apart. px sizes the
 * label and F limits the corner radius; a key that was just used turns orange whatever its cor.
 */
function tecla(g: Contexto, t: string, acao: string, r: RetPainel, px: number, F: number, cor = "#2a2c33"): void {
  const acesa = estaAceso(acao);
  caixaRolo(g, r.x, r.y, r.w, r.h, min(0.2 * r.h, 0.6 * F), acesa ? "#ff7a2a" : cor);
  txtL(g, t, r.x + r.w / 2, r.y + r.h / 2 + 0.36 * px, px, acesa ? "#1a0d04" : TINTA_ROLO.claro, 700, "center");
  tocaRolo(r.x, r.y, r.w, r.h, acao);
}

interface Quadro {
  g: Contexto;
  L: LayoutPaginas;
  d: DadosModulo;
  host: HospedeModulo;
  dados: DadosRolo | null;
}

/** The strip above the display: the ways back at its ends, the page's own actions, its title between them. */
function faixaDeCima(q: Quadro): void {
  const { g, L, host, dados } = q;
  const { F, B, vao, faixa } = L;
  const noMenu = modRolo.pag === "menu";
  // A control is never narrower than B: with B 54 and F 15, a text of 30 px would need 49.5 and
  // gets 54, one of 60 px gets 79.5.
  const largura = (t: string, px: number): number => max(B, largL(g, t, px) + 1.3 * F);
  const em = (x: number, w: number): RetPainel => ({ x, y: faixa.y, w, h: faixa.h });
  tecla(g, "✕", "painel", em(faixa.x + faixa.w - B, B), 1.35 * F, F, "#5a1d1d");
  // de and ate bound the free part of the strip and close in as controls are placed; the title
  // gets what remains.
  let ate = faixa.x + faixa.w - B - vao;
  let de = faixa.x;
  if (!noMenu) {
    const w = largura("◀ MENU", 1.05 * F);
    tecla(g, "◀ MENU", "menu", em(de, w), 1.05 * F, F);
    de += w + vao;
  }
  if (noMenu) {
    tituloDoMenu(g, L, q.d, host, de, ate - de);
    return;
  }

  const mapa = mapaDoRolo(dados);
  const mapas = dados?.mapas.length ?? 0;
  const conta = `${modRolo.mapa + 1}/${mapas} ▸`;
  // Placed from the right in this order, so the map switch is the first to claim room and the last
  // to be given up.
  const chips: [texto: string, acao: string, cor?: string][] = [];
  if (mapas > 1) chips.push([`MAPA ${conta}`, "mapa"]);
  if (modRolo.pag === "lam" && mapa) {
    chips.push(["AUTO", "auto"]);
    if (nivelDoModulo(host.b.ecu) === 3)
      chips.push([host.t.malha ? "MALHA ON" : "MALHA OFF", "malha", host.t.malha ? "#2f6a24" : undefined]);
  }
  let noTitulo = false;
  for (const [t, acao, cor] of chips) {
    const w = largura(t, F);
    // The title must keep at least 2 F. The first chip that would take it ends the row, even if a
    // later one were narrower; when that chip is the map switch, the title takes over its job.
    if (ate - w - vao - de < 2 * F) {
      noTitulo = acao === "mapa";
      break;
    }
    tecla(g, t, acao, em(ate - w, w), F, F, cor);
    ate -= w + vao;
  }

  const w = ate - de - vao;
  const meio = (de + ate) / 2;
  const sub = mapa
    ? nomeDoMapa(mapa)
    : contaRolo(dados)
      ? modRolo.pag === "painel"
        ? "O QUE A TELA MOSTRA"
        : "CORTE, SHIFT E LARGADA"
      : "";
  const resto = noTitulo ? " " + conta : "";
  // The counter's width is set aside before the name is shortened, so "2/3 ▸" stays readable. With
  // an empty sub the whole sum is skipped and the title stands alone, a little lower.
  const linha2 = sub && encolheRolo(g, sub, F, w - largL(g, resto, F, 600), 600) + resto;
  const titulo = encolheRolo(g, TITULO[modRolo.pag ?? ""] ?? "", 1.12 * F, w);
  txtL(g, titulo, meio, faixa.y + (linha2 ? 0.47 : 0.62) * faixa.h, 1.12 * F, "#ffd23a", 700, "center");
  if (linha2) txtL(g, linha2, meio, faixa.y + 0.9 * faixa.h, F, noTitulo ? TINTA_ROLO.claro : "#9aa3b2", 600, "center");
  if (noTitulo) tocaRolo(de, faixa.y, ate - de, faixa.h, "mapa");
}

function blocoDeTeclas({ g, L }: Quadro, naLista: boolean): void {
  const { F, vao, teclas: t } = L;
  // Only the labels depend on the content: ▲ and ▼ send the same "esq" and "dir" as the arrows of
  // a map. The index fills a grid of two columns, so "−" (2) starts the second row.
  const nomes = naLista ? ["▲", "▼"] : ["◀", "▶"];
  [...nomes, "−", "+"].forEach((nome, i) => {
    const r = { x: t.x + (i % 2) * (t.w + vao), y: t.y + floor(i / 2) * (t.h + vao), w: t.w, h: t.h };
    tecla(g, nome, ["esq", "dir", "menos", "mais"][i], r, (i < 2 ? 1.5 : 2.1) * F, F);
  });
}

function mapaPequeno({ g, L, host, dados }: Quadro, mapa: MapaEcu): void {
  const { F, vao, trabalho: r } = L;
  const n = celulasDe(mapa);
  // The mark is clamped to this map's cells, because it indexes xs and arr directly below.
  const sel = min(max(0, selRolo(host, dados!)), n - 1);
  const agora = textoAgora(host);
  const partes = [
    `${mapa.xs[sel]}: ${valorPorExtenso(mapa.o, mapa.arr[sel])}`,
    ...(agora ? [agora] : []),
    ...linhasDaCelula(mapa, sel),
  ];
  const linha = partesQueCabem(g, partes, F, r.w - vao, 600).join(" · ");
  txtL(g, encolheRolo(g, linha, F, r.w - vao, 600), r.x + vao / 2, r.y + F, F, TINTA_ROLO.ambar, 600);

  // A column needs 2.6 F: with F 15, vao 8 and a width of 300, 292 / 39 gives 7 columns. They then
  // widen to share the room, 42.3 px each here, but not beyond 4.2 F.
  const vis = max(2, min(n, floor((r.w - vao) / max(2.6 * F, 1))));
  const passo = min((r.w - vao / 2) / vis, 4.2 * F);
  const topo = r.y + F + vao + 1.2 * F;
  const fundo = r.y + r.h - 1.25 * F;
  barrasRolo(
    g,
    mapa,
    sel,
    {
      ...{
        x: r.x + (r.w - vis * passo) / 2,
        passo,
        vis,
        topo,
        fundo,
        F,
        cheio: 0.84,
        acima: 0.5 * F,
        abaixo: 1.25 * F,
      },
      ...{ de: r.x, ate: r.x + r.w, seta: [0.35 * F, 0.8 * F] },
      // A value stands above its bar if at least 0.7 F is free there, otherwise inside it. With F
      // 15 and topo 50, t = 61 puts the baseline at 57.25, t = 60 puts it at 75, unless the foot
      // of the bar comes first.
      yValor: (t) => (t - topo >= 0.7 * F ? t - 0.25 * F : min(t + F, fundo - 0.2 * F)),
      ...{ pxValor: F, pxEixo: F, yEixo: fundo + 1.05 * F },
    },
    host,
  );
}

function listaPequena({ g, L, host, dados }: Quadro): void {
  const { F, B, vao, trabalho: r } = L;
  // Called only with at least one row; the division by itens.length and the clamp of the mark rely
  // on that.
  const { itens } = dados!;
  const sel = min(max(0, selRolo(host, dados!)), itens.length - 1);
  // Rows share the height between 1.6 F and 0.8 B. With F 15, B 54 and 100 px free, three rows get
  // 33.3 px each; six would get 16.7, so they take 24 and four are in view.
  const h = max(1.6 * F, min(0.8 * B, (r.h - vao) / itens.length));
  const linhas = max(1, floor((r.h - vao) / h));
  const ini = inicioDaLista(linhas, itens.length, sel);
  itens.slice(ini, ini + linhas).forEach(({ nome, get, o }, k) => {
    const i = ini + k;
    const y = r.y + vao / 2 + k * h;
    const base = y + h / 2 + 0.38 * F;
    if (i === sel) caixaRolo(g, r.x, y, r.w, h, 2, "#3a270c");
    const valor = o.fmt(get());
    const wv = largL(g, valor, 1.1 * F);
    txtL(g, encolheRolo(g, nome, 1.05 * F, r.w - wv - 3 * vao, 600), r.x + vao, base, 1.05 * F, TINTA_ROLO.claro, 600);
    txtL(g, valor, r.x + r.w - vao, base, 1.1 * F, i === sel ? TINTA_ROLO.ambar : TINTA_ROLO.claro, 700, "right");
    // The action carries the index in the whole list, not the place in view, so a tap still marks
    // the right row after scrolling.
    tocaRolo(r.x, y, r.w, h, `cel:${i}`);
  });
  const meio = r.x + r.w / 2;
  if (ini > 0) txtL(g, "▴", meio, r.y + 0.6 * F, F, TINTA_ROLO.claro, 700, "center");
  if (ini + linhas < itens.length) txtL(g, "▾", meio, r.y + r.h, F, TINTA_ROLO.claro, 700, "center");
}

/** The menu, or a page; device pixels. */
export function desenhaPaginasModulo(
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  d: DadosModulo,
  host: HospedeModulo,
  o: TamanhosRolo,
): void {
  const noMenu = modRolo.pag === "menu";
  // A true result means that the page is already drawn, so nothing of the small layout may follow.
  if (!noMenu && desenhaPaginaRq(g, X, Y, W, H, d, host, o)) return;
  const L = layoutPaginasModulo(W, H, o);
  const dados = dadosRolo(host);
  const q = { g, L, d, host, dados };
  g.save();
  // Only the drawing is shifted. Touch areas keep counting from the module's corner, as the search
  // for a tap expects.
  g.translate(X, Y);
  g.drawImage(caixa(W, H, L, d.ecu || host.b.ecu), 0, 0);
  // Nothing sticks out of the case's round corners.
  rRect(g, 1, 1, W - 2, H - 2, 0.16 * H);
  g.clip();
  faixaDeCima(q);
  if (noMenu) {
    menuRolo(g, L, host, o.minF);
  } else {
    const mapa = mapaDoRolo(dados);
    const naLista = !mapa && !!dados?.itens.length;
    blocoDeTeclas(q, naLista);
    if (mapa) mapaPequeno(q, mapa);
    else if (naLista) listaPequena(q);
    else txtL(g, "Sem ajuste neste módulo.", L.tela.x + L.vao, L.tela.y + 1.6 * L.F, L.F, TINTA_ROLO.claro, 600);
  }
  g.restore();
}

/** One frame of the module in a host's panel, and what each of its places does when touched. Panel units. */
export function desenhaModuloRolo(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  d: DadosModulo,
  host: HospedeModulo,
  o?: Partial<TamanhosRolo>,
): void {
  // Without this, areas of earlier frames would still answer after the page has changed.
  modRolo.hits = [];
  if (!modRolo.pag) {
    painelProgramavel(g, x, y, w, h, d);
    // The whole module is one button here. x and y are left out because hits count from its
    // corner, and K turns panel units into device pixels.
    tocaRolo(0, 0, w * K, h * K, "menu");
    return;
  }
  const tamanhos = opcoesModuloRolo(g, o);
  _art(g, x, y, (X, Y) => desenhaPaginasModulo(g, X, Y, round(w * K), round(h * K), d, host, tamanhos));
}
