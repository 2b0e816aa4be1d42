import type { Page } from "playwright-core";

/** A text on the screen: which element holds it, on how many lines, and whatever hides a part of it. */
export interface Medida {
  /** The element's place in the page: the same in every language. */
  onde: string;
  texto: string;
  linhas: number;
  /** In a list with bullets, or words within a sentence: its lines may run on. */
  corre: boolean;
  /** How far down it stands, and in which row of buttons, chips or tabs. */
  topo: number;
  fila: string | null;
  /** Some of it is cut, leaves its box or the window, or lies on another text. */
  defeitos: string[];
}

/** Every text that can be read now. */
export const medeTextos = (page: Page): Promise<Medida[]> =>
  page.evaluate(() => {
    const FOLGA = 1.5;
    const caminho = (e: Element): string => {
      const partes: string[] = [];
      for (let no: Element | null = e; no && no !== document.body; no = no.parentElement)
        partes.unshift(no.tagName + [...(no.parentElement?.children ?? [])].indexOf(no));
      return partes.join(">");
    };
    const caixaDoTexto = (e: Element): DOMRect[] => {
      const trecho = document.createRange();
      trecho.selectNodeContents(e);
      return [...trecho.getClientRects()].filter((r) => r.width > 0.5 && r.height > 0.5);
    };
    const contaLinhas = (rs: readonly DOMRect[]): number => {
      let linhas = 0;
      let fim = -Infinity;
      for (const r of [...rs].sort((a, b) => a.top + a.bottom - b.top - b.bottom)) {
        const meio = (r.top + r.bottom) / 2;
        if (meio > fim) linhas++;
        fim = Math.max(fim, r.bottom);
      }
      return linhas;
    };
    const pinta = (s: CSSStyleDeclaration): boolean =>
      !/, 0\)$|^transparent$/.test(s.backgroundColor) || parseFloat(s.borderLeftWidth) > 0;

    /** What hides a part of the text, and the rectangle that is left to see. */
    const oQueSeVe = (e: Element, rs: readonly DOMRect[]): { defeito: string | null; vista: DOMRect } => {
      const [x0, x1] = [Math.min(...rs.map((r) => r.left)), Math.max(...rs.map((r) => r.right))];
      const [y0, y1] = [Math.min(...rs.map((r) => r.top)), Math.max(...rs.map((r) => r.bottom))];
      const vista = new DOMRect(x0, y0, x1 - x0, y1 - y0);
      let caixa = false;
      for (let a: Element | null = e; a && a !== document.body; a = a.parentElement) {
        const s = getComputedStyle(a);
        if (s.display === "inline") continue;
        const r = a.getBoundingClientRect();
        const ladoFora = x1 > r.right + FOLGA || x0 < r.left - FOLGA;
        const altoFora = y1 > r.bottom + 2 * FOLGA || y0 < r.top - 2 * FOLGA;
        const corta = (ladoFora && s.overflowX !== "visible") || (altoFora && s.overflowY !== "visible");
        if (corta) {
          const [x, y] = [Math.max(x0, r.left), Math.max(y0, r.top)];
          // What was scrolled out of sight leaves nothing: a negative side would reach back over its neighbours.
          const lado = (fim: number, inicio: number): number => Math.max(0, fim - inicio);
          const resto = new DOMRect(x, y, lado(Math.min(x1, r.right), x), lado(Math.min(y1, r.bottom), y));
          const rola = /auto|scroll/.test(ladoFora ? s.overflowX : s.overflowY);
          return { defeito: rola ? (ladoFora ? "só rolando para o lado" : null) : "cortado", vista: resto };
        }
        if (!caixa && pinta(s) && (ladoFora || altoFora)) return { defeito: "sai da caixa", vista };
        caixa ||= pinta(s);
        if (s.position === "fixed") break;
      }
      return { defeito: x0 < -FOLGA || x1 > innerWidth + FOLGA ? "sai da janela" : null, vista };
    };

    const textos = [...document.body.querySelectorAll("*")].flatMap((e) => {
      const proprio = [...e.childNodes].some((n) => n instanceof Text && /[A-Za-zÀ-ÿ]/.test(n.data));
      if (!proprio || e.matches("script, style, textarea, option")) return [];
      if (!e.checkVisibility({ opacityProperty: true, visibilityProperty: true })) return [];
      const rs = caixaDoTexto(e);
      return rs.length && getComputedStyle(e).clipPath === "none" && e.getBoundingClientRect().width > 2
        ? [{ e, rs, ...oQueSeVe(e, rs), onde: caminho(e), texto: e.textContent!.replace(/\s+/g, " ").trim() }]
        : [];
    });
    const cruza = (a: DOMRect, b: DOMRect): boolean =>
      Math.min(a.right, b.right) - Math.max(a.left, b.left) > 3 &&
      Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > 4;
    return textos.map(({ e, rs, vista, defeito, onde, texto }) => {
      const defeitos = defeito ? [defeito] : [];
      // Only neighbours: a dialog lies on whatever it covers.
      const perto = e.parentElement?.parentElement;
      const sobre = textos.find(
        (o) =>
          o.e !== e &&
          perto?.contains(o.e) &&
          !o.e.contains(e) &&
          !e.contains(o.e) &&
          cruza(vista, o.vista) &&
          rs.some((a) => cruza(a, o.vista) && o.rs.some((b) => cruza(a, b) && cruza(b, vista))),
      );
      if (sobre) defeitos.push(`em cima de "${sobre.texto.slice(0, 30)}"`);
      const pai = e.parentElement!;
      const fila = getComputedStyle(pai).display.includes("flex") ? caminho(pai) : null;
      const item = e.closest("li");
      const naFrase =
        getComputedStyle(e).display === "inline" && textos.some((o) => o.e === pai && o.texto.length > texto.length);
      const corre = naFrase || (!!item && getComputedStyle(item).display === "list-item");
      return { onde, texto, linhas: contaLinhas(rs), corre, topo: e.getBoundingClientRect().top, fila, defeitos };
    });
  });

/** A whole sentence may run on into one more line, unless something hides that. */
const PROSA = /^.{30,}[.!?:]”?$/;

const especie = (defeito: string): string => defeito.split(' "')[0];

interface Fila {
  topos: number[];
  textos: string[];
}

/** The rows of buttons, chips or tabs, and how far down their lines stand. */
function filasDe(medidas: readonly Medida[]): Map<string, Fila> {
  const filas = new Map<string, Fila>();
  for (const { fila, topo, texto } of medidas) {
    if (fila === null) continue;
    const dela = filas.get(fila) ?? { topos: [], textos: [] };
    if (!dela.topos.some((outro) => Math.abs(outro - topo) < 12)) dela.topos.push(topo);
    dela.textos.push(texto);
    filas.set(fila, dela);
  }
  return filas;
}

const achado = (oque: string, de: string, para: string): string =>
  `${oque}: ${JSON.stringify(de.slice(0, 160))} → ${JSON.stringify(para.slice(0, 160))}`;

/** Where a translation takes more room than the Portuguese text has. */
export function comparaMedidas(original: readonly Medida[], traduzido: readonly Medida[]): string[] {
  const antes = new Map(original.map((m) => [m.onde, m]));
  const textos = traduzido.flatMap((m) => {
    const o = antes.get(m.onde);
    // "Loading…" has made way for what it announced.
    if (!o || o.texto === m.texto || (o.texto.endsWith("…") && !m.texto.endsWith("…"))) return [];
    const ja = new Set(o.defeitos.map(especie));
    const novos = m.defeitos.filter((d) => !ja.has(especie(d)));
    if (o.linhas < 3 && m.linhas > o.linhas && !m.corre && !PROSA.test(o.texto))
      novos.push(`${m.linhas} linhas em vez de ${o.linhas}`);
    return novos.map((d) => achado(d, o.texto, m.texto));
  });
  const filasAntes = filasDe(original);
  const filas = [...filasDe(traduzido)].flatMap(([onde, { topos, textos }]) => {
    const o = filasAntes.get(onde);
    if (o?.textos.length !== textos.length || topos.length <= o.topos.length) return [];
    return [achado(`fila em ${topos.length} linhas em vez de ${o.topos.length}`, o.textos.join(" "), textos.join(" "))];
  });
  return [...textos, ...filas];
}
