/*
 * Draws the menu page: the title strip and the tiles under it. Each first offers its space to a
 * richer drawing, which returns false with nothing drawn when it doesn't fit, and only then draws
 * a plainer form. When even the plain grid is too tight, the tiles are paged through modRolo,
 * where menuIni is the first tile shown and menuCap how many a page holds; menuCap stays 0
 * otherwise.
 */
import type { Contexto } from "../../platform";
import { linha } from "../../core";
import { type DadosModulo, largL, NOME_MODULO, txtL } from "../../instruments";
import type { HospedeModulo } from "../hooks";
import type { LayoutPaginas } from "./module-dash-layout";
import {
  ladrilhoSimples,
  type LadrilhoRolo,
  ladrilhosRolo,
  MAIS_PAGS,
  menuGradeRq,
  menuTopoRq,
} from "./module-dash-menu";
import { encolheRolo, TINTA_ROLO } from "./module-dash-paint";
import { modRolo } from "./module-dash-state";
import { tr } from "../../i18n";

const { ceil, floor, max } = Math;

/** The strip of the menu: its name and the car's, or the maker's where there is little room. */
export function tituloDoMenu(
  g: Contexto,
  L: LayoutPaginas,
  d: DadosModulo,
  host: HospedeModulo,
  x: number,
  w: number,
): void {
  const { F, faixa, vao } = L;
  if (menuTopoRq(g, x, faixa.y, w, faixa.h, F, d, host)) return;
  const meio = x + w / 2;
  if (largL(g, "RONTECH", 1.3 * F) <= w - vao)
    txtL(g, "RONTECH", meio, faixa.y + 0.48 * faixa.h, 1.3 * F, TINTA_ROLO.claro, 700, "center");
  const nome = linha(NOME_MODULO, d.ecu) ?? "MÓDULO";
  const t = encolheRolo(g, "Menu principal · " + nome, F, w - vao, 600);
  txtL(g, t, meio, faixa.y + 0.9 * faixa.h, F, "#9aa3b2", 600, "center");
}

/** Rows and columns that give every tile enough room. */
function grade(L: LayoutPaginas, n: number, larguraMin: number): [linhas: number, colunas: number] | null {
  const { B, vao, tela } = L;
  // The fewest rows that give enough room win. For 8 tiles it tries 1 row of 8, then 2 of 4, then
  // 3 of 3.
  const serve = (cabe: number): [number, number] | null => {
    for (let r = 1; r <= n; r++) {
      const c = ceil(n / r);
      if ((tela.w - vao * (c + 1)) / c >= cabe && (tela.h - vao * (r + 1)) / r >= B) return [r, c];
    }
    return null;
  };
  // If no grid can hold the widest name, a tile as wide as a button will do, because
  // ladrilhoSimples shortens names.
  return serve(max(B, larguraMin)) ?? serve(B);
}

/** The tiles of the menu fill the display. */
export function menuRolo(g: Contexto, L: LayoutPaginas, host: HospedeModulo, minF: number): void {
  const { F, B, vao, tela } = L;
  const todos = ladrilhosRolo(host);
  modRolo.menuCap = 0;
  if (menuGradeRq(g, tela.x, tela.y, tela.w, tela.h, F, B, vao, todos, host, minF)) return;

  const maisLargo = max(...todos.map((l) => largL(g, tr(l.nome).toUpperCase(), F, 600))) + 2 * vao;
  let [linhas, colunas] = grade(L, todos.length, maisLargo) ?? [0, 0];
  let mostra: LadrilhoRolo[] = todos;
  if (!linhas) {
    linhas = max(1, floor((tela.h - vao) / (B + vao)));
    colunas = max(2, floor((tela.w - vao) / (B + vao)));
    // One place is kept for MAIS_PAGS, so 2 rows of 3 columns show 5 tiles a page.
    const cabem = max(1, linhas * colunas - 1);
    // menuIni outlives a drawing while the list depends on the host; a start past the end would
    // leave only MAIS_PAGS.
    if (modRolo.menuIni >= todos.length) modRolo.menuIni = 0;
    modRolo.menuCap = cabem;
    if (linhas * colunas < todos.length) mostra = [...todos.slice(modRolo.menuIni, modRolo.menuIni + cabem), MAIS_PAGS];
  }
  const w = (tela.w - vao * (colunas + 1)) / colunas;
  const h = max(1, (tela.h - vao * (linhas + 1)) / linhas);
  mostra.forEach((l, i) => {
    const x = tela.x + vao + (i % colunas) * (w + vao);
    const y = tela.y + vao + floor(i / colunas) * (h + vao);
    ladrilhoSimples(g, l, x, y, w, h, F, vao, host);
  });
}
