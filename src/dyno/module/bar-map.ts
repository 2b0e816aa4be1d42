/*
 * Draws one map of the tune as a bar chart and edits the array it is given in place. Module keys,
 * mouse and the button that restores the old values all change that array, save it and draw again
 * from it. The marked column is kept both here and in the module's state, so that it survives a
 * rebuild of the same map. Each drawing compares the values with a reference copy, which supplies
 * the marks of the old values and what the restore button writes back.
 */
import { clamp, ganchos } from "../../core";
import { el, fill } from "../../platform";
import { salvar } from "../../save";
import { passoMapa, valorNoMapa } from "./map-steps";
import { ecuSel, poeEcuAtivo, poeEcuSel } from "./module-state";
import { faixaLida, type OpcoesMapaEcu, type TabelaEcu, valorPorExtenso } from "./page-maps";
import { refMapa } from "./reference-copies";
import { mostraNoVisor } from "./side-keys";

/** Height that the distances of a drag are told in: one of 150 adds the whole scale. */
const ALTURA = 210;
const ESCALA_INTEIRA = 150;
/**
 * In the same scaled units as a drag; a shorter move leaves the value alone, so a plain click just
 * marks.
 */
const COMECA_ARRASTO = 10;
/** A finger that moved further scrolls the page, screen pixels. */
const TOQUE_PARADO = 12;

/**
 * Smaller differences count as unchanged, since fractions may not add up exactly: 0.1 + 0.2 isn't
 * quite 0.3.
 */
const DIFERENTE = 1e-9;
/** Share of the chart's height that a value takes: the mark of the old one would run through it. */
const LETRA = 0.1;
/** From this many cells on the axis takes smaller text. */
const MUITAS = 12;

interface Coluna {
  raiz: HTMLElement;
  valor: HTMLElement;
  barra: HTMLElement;
  antes: HTMLElement;
}

function coluna(rotulo: string): Coluna {
  const valor = el("b", { class: "num" });
  const barra = el("i", { class: "bm-barra" });
  const antes = el("i", { class: "bm-antes" });
  const raiz = el(
    "div",
    { class: "bm-col" },
    el("div", { class: "bm-area" }, barra, antes, valor),
    el("span", null, rotulo),
  );
  return { raiz, valor, barra, antes };
}

/** What the colours of the bars mean. */
const legendaDaSonda = (temPuxada: boolean): HTMLElement =>
  el(
    "p",
    { class: "bm-legenda" },
    el("i", { class: "rico" }, "rico"),
    el("i", { class: "ideal" }, "ideal"),
    el("i", { class: "pobre" }, "pobre"),
    !temPuxada && el("span", null, " · faça uma puxada para ler a sonda"),
  );

/** The editor of one map: a tap marks a column, the mouse can pull it, the module's keys step it. */
export function mapaBarras(tab: TabelaEcu, arr: number[], xs: readonly string[], o: OpcoesMapaEcu): HTMLElement {
  // May be less than the array's length: cells beyond it are neither drawn nor stepped, though
  // restoring writes back the whole reference.
  const n = o.n ?? arr.length;
  const ref = refMapa(tab, arr);
  // A mark already set in this same table stays if it still fits; otherwise it starts at the
  // wanted column, or at the last one if that lies beyond the end.
  if (ecuSel?.tab !== tab || ecuSel.i >= n) poeEcuSel({ tab, i: Math.min(o.inicio ?? 0, n - 1) });
  let sel = ecuSel?.i ?? 0;

  const colunas = xs.slice(0, n).map(coluna);
  const grafico = el(
    "div",
    { class: "bm-graf" + (n > MUITAS ? " denso" : ""), role: "group" },
    colunas.map((c) => c.raiz),
  );
  const info = el("div", { class: "bm-info", "aria-live": "polite" });
  const saida = el("div", { class: "bm-volta" });
  const raiz = el(
    "div",
    { class: "bm" },
    grafico,
    el("div", { class: "bm-pe" }, info, o.lido && legendaDaSonda(!!o.linhas?.length), saida),
  );

  // What is drawn can differ from what is stored; such columns get the class "mola".
  const visto = (v: number): number => o.vis?.(v) ?? v;
  const mudou = (i: number): boolean => Math.abs(arr[i] - ref[i]) > DIFERENTE;

  function desenha(): void {
    const vistos = arr.slice(0, n).map(visto);
    const maior = Math.max(...vistos);
    const baixo = Math.min(o.min0 ?? o.min, ...vistos);
    // The wished limits give way to values outside them. Without a max0 there is headroom: a
    // largest value of 10 gives a top of 11.5, and from a base of 0 its bar is 87% high.
    const alto = Math.max(o.max0 ?? 1.15 * maior, maior);
    const base = Math.min(0, baixo);
    // A map of zeros has no span, and the 1 avoids dividing by it.
    const vao = alto - base || 1;
    const altura = (v: number): string => (100 * (v - base)) / vao + "%";
    grafico.style.setProperty("--zero", base < 0 ? altura(0) : "-1px");
    colunas.forEach(({ raiz, valor, barra, antes }, i) => {
      const v = vistos[i];
      const lam = o.lido?.[i];
      const faixa = lam == null ? "" : faixaLida(lam, o.turbo);
      raiz.className = ["bm-col", faixa, i === sel && "sel", v !== arr[i] && "mola"].filter(Boolean).join(" ");
      // Bars grow from the zero line. On a scale from -20 to 20, a value of -10 starts at 25% and
      // is 25% high, so it ends at the line at 50%.
      barra.style.bottom = altura(Math.min(0, v));
      barra.style.height = (100 * Math.abs(v)) / vao + "%";
      const era = Math.max(base, visto(ref[i]));
      // When the old mark lies just above the new value, the text moves up onto the mark's height.
      // With a span of 11.5, old 10 and new 9 are 1 apart, less than 1.15, so the text sits at 10.
      const cruza = mudou(i) && era > v && era - v < LETRA * vao;
      valor.style.bottom = altura(Math.max(0, cruza ? era : v));
      fill(valor, o.fmt(arr[i]));
      antes.hidden = !mudou(i);
      antes.style.bottom = altura(era);
    });
  }

  function conta(): void {
    const valor = valorPorExtenso(o, arr[sel]);
    const onde = `${o.eixo} ${xs[sel]}`;
    // Lines without a text for the marked column are left out.
    const lidas = (o.linhas ?? []).flatMap(([nome, textos]) => (textos[sel] ? [`${nome} ${textos[sel]}`] : []));
    fill(
      info,
      el("span", { class: "bm-onde" }, onde),
      el("b", { class: "num bm-onde bm-valor" }, valor),
      mudou(sel) && el("span", null, `antes ${o.fmt(ref[sel])}`),
      lidas.length > 0 && el("span", { class: "bm-lida" }, lidas.join("  ·  ")),
    );
    fill(
      saida,
      colunas.some((_, i) => mudou(i)) &&
        el(
          "button",
          {
            class: "btn",
            type: "button",
            title: "Volta este mapa para como estava quando o Módulo abriu",
            onclick: volta,
          },
          "Voltar ao de antes",
        ),
    );
    mostraNoVisor(raiz, valor, onde);
  }

  function mostra(): void {
    desenha();
    conta();
  }

  function volta(): void {
    // Fills the given array instead of replacing it, because the caller holds the same one.
    ref.forEach((v, i) => {
      arr[i] = v;
    });
    salvar();
    mostra();
    ganchos.somUi?.("ok");
  }

  function marca(i: number): void {
    // Stepping past either end stays on the last column there.
    sel = clamp(i, 0, n - 1);
    poeEcuSel({ tab, i: sel });
    mostra();
    ganchos.somUi?.("mover");
  }

  poeEcuAtivo({
    mexe: (d) => {
      const antes = arr[sel];
      passoMapa(arr, sel, d, o);
      // A step that changes nothing, as at a limit, makes no sound.
      if (arr[sel] !== antes) ganchos.somUi?.("mover");
      salvar();
      mostra();
    },
    anda: (d) => marca(sel + d),
    tudo: (k) => {
      for (let i = 0; i < n; i++) {
        // Maps with a step of their own move each cell by it; the others compute a new value from
        // the old one, or keep it if they have no rule for that.
        if (o.passo) passoMapa(arr, i, k, o);
        else arr[i] = valorNoMapa(o.tudo?.(arr[i], k) ?? arr[i], arr[i], o);
      }
      salvar();
      mostra();
    },
  });

  const colunaEm = (x: number): number => {
    const { left, width } = grafico.getBoundingClientRect();
    // The right edge itself would give column n, hence the clamp: with 8 columns on 400 pixels, x
    // = 400 falls into column 7.
    return clamp(Math.floor(((x - left) / width) * n), 0, n - 1);
  };

  /** The bar follows the mouse until it is let go. */
  function arrasta(de: PointerEvent): void {
    const inicio = visto(arr[sel]);
    // Start value and scale are fixed at the press. Each move is reckoned from there, so rounding
    // doesn't pile up and the growing bar doesn't change the mouse's ratio.
    const escala = o.max0 ?? (1.15 * Math.max(...arr.slice(0, n)) || 1);
    let puxa = false;
    const move = (e: PointerEvent): void => {
      const dy = ((e.clientY - de.clientY) * ALTURA) / grafico.clientHeight;
      if (!puxa && Math.abs(dy) < COMECA_ARRASTO) return;
      puxa = true;
      // Up is negative on the screen, hence the minus. On a chart 420 pixels high, 150 pixels up
      // are 75 units, which add half the scale.
      arr[sel] = valorNoMapa(inicio - (dy / ESCALA_INTEIRA) * escala, inicio, o);
      mostra();
    };
    // Saving waits for the release, so a drag doesn't write at each move.
    const solta = (): void => {
      grafico.removeEventListener("pointermove", move);
      for (const nome of SOLTA) grafico.removeEventListener(nome, solta);
      salvar();
    };
    grafico.addEventListener("pointermove", move);
    for (const nome of SOLTA) grafico.addEventListener(nome, solta);
  }

  /** A finger marks the column under it, or scrolls the page. */
  function toca(de: PointerEvent): void {
    // Nothing is marked until the finger lifts. If the browser takes the touch over for scrolling
    // it sends pointercancel, which just removes the listeners; other fingers are ignored.
    const solta = (e: PointerEvent): void => {
      if (e.pointerId !== de.pointerId) return;
      for (const nome of SOLTA) window.removeEventListener(nome, solta);
      const parado = Math.max(Math.abs(e.clientX - de.clientX), Math.abs(e.clientY - de.clientY)) <= TOQUE_PARADO;
      if (e.type === "pointerup" && parado) marca(colunaEm(de.clientX));
    };
    for (const nome of SOLTA) window.addEventListener(nome, solta);
  }

  grafico.addEventListener("pointerdown", (e) => {
    if (e.pointerType === "touch") {
      toca(e);
      return;
    }
    if (e.button !== 0) return;
    // Has to come before arrasta, which reads its start value from the marked column. The capture
    // keeps the moves coming when the mouse leaves the chart.
    marca(colunaEm(e.clientX));
    grafico.setPointerCapture(e.pointerId);
    arrasta(e);
  });

  // The keys that show the marked value are built after the map.
  setTimeout(mostra);
  return raiz;
}

/**
 * May stand below its users, as they read it when a pointer event runs, after the module has
 * loaded.
 */
const SOLTA = ["pointerup", "pointercancel"] as const;
