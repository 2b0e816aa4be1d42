/*
 * Paints small pictures of exhaust outlets and headers on a canvas and returns them as data
 * addresses. Both exported functions go through one cache, under a prefix of their own, so that an
 * outlet and a header with the same id don't collide. The shape comes from a table keyed by the
 * kind that the catalogue gives for an id, not by the id itself. Tubes are the same line stroked
 * several times, wide and dark first, so the order of painting makes the outline.
 */
import { type FimDoEscape, type FormaColetorEsc, part, saidaDoEscape } from "../../catalogue";
import { canvasDe, type Contexto, fazComTelas, liberaCanvas, tabelaDeArte } from "../../platform";

const LADO = 32;

type Ponto = readonly [x: number, y: number];

const FOTOS = tabelaDeArte<string>("ícones de escape");

/** A drawing of 32 × 32 px as an image address, made once. */
function icone(chave: string, pinta: (g: Contexto) => void): string {
  const pronto = FOTOS.get(chave);
  if (pronto) return pronto;
  const { v: foto, inteiro } = fazComTelas(() => {
    const [c, g] = canvasDe(LADO, LADO);
    pinta(g);
    const imagem = c.toDataURL();
    // The address has to be read before the canvas is released.
    liberaCanvas(c);
    return imagem;
  });
  // A picture that isn't `inteiro` is returned this once but not kept, so the next call paints it
  // again.
  if (inteiro) FOTOS.set(chave, foto);
  return foto;
}

function risca(g: Contexto, pontos: readonly Ponto[], cor: string, largura: number): void {
  g.strokeStyle = cor;
  g.lineWidth = largura;
  g.beginPath();
  // On an empty path the first `lineTo` acts as a `moveTo`, so the first point needs no case of
  // its own.
  for (const [x, y] of pontos) g.lineTo(x, y);
  g.stroke();
}

function bola(g: Contexto, x: number, y: number, raio: number, cor: string): void {
  g.fillStyle = cor;
  g.beginPath();
  g.arc(x, y, raio, 0, Math.PI * 2);
  g.fill();
}

function caixa(g: Contexto, cor: string, ...[x, y, w, h]: [number, number, number, number]): void {
  g.fillStyle = cor;
  g.fillRect(x, y, w, h);
}

const CONTORNO = "#14161c";
const QUENTE = "#c86a2a";

// ── outlets ──

function cano(g: Contexto, pontos: readonly Ponto[]): void {
  g.lineCap = "butt";
  g.lineJoin = "round";
  // 8 px under 6 px leaves a dark rim of 1 px on each side; the 2 px line on top is the shine.
  risca(g, pontos, CONTORNO, 8);
  risca(g, pontos, "#8a8f9a", 6);
  risca(g, pontos, "#c9ced8", 2);
}

/** The hot mouth at the end of a pipe. */
function boca(g: Contexto, pontos: readonly Ponto[]): void {
  // The last two points give the direction of the pipe and must differ, or `passo` is 0 and the
  // division fails. For "lateral" they are (12, 14) and (8, 25): `passo` is about 11.7, and the
  // dark centre moves 0.6 px outwards to about (7.8, 25.6).
  const [[ax, ay], [x, y]] = pontos.slice(-2);
  const passo = Math.hypot(x - ax, y - ay);
  bola(g, x, y, 3.2, QUENTE);
  bola(g, x + ((x - ax) / passo) * 0.6, y + ((y - ay) / passo) * 0.6, 1.8, "#1a0d06");
}

function abafador(g: Contexto): void {
  caixa(g, CONTORNO, 10, 13, 14, 12);
  caixa(g, "#5a5f6a", 11, 14, 12, 10);
  caixa(g, "#7a7f8a", 11, 14, 12, 3);
}

// biome-ignore format: a table
const CANOS: Readonly<Record<FimDoEscape, readonly Ponto[]>> = {
  traseira: [[3, 22], [12, 22], [14, 18], [22, 18], [24, 22], [29, 22]],
  lateral: [[29, 9], [17, 9], [12, 14], [8, 25]],
  capo: [[16, 30], [16, 4]],
  zoomies: [[4, 16], [28, 16]],
  baixo: [[4, 16], [28, 16]],
};

/** Picture of an exhaust outlet. */
export const iconeSaida = (id: string): string =>
  icone("saida:" + id, (g) => {
    const { fim } = saidaDoEscape({ saida: id });
    const pontos = CANOS[fim];
    cano(g, pontos);
    // Painted over the finished pipe, so that the pipe seems to run through the box.
    if (fim === "traseira") abafador(g);
    boca(g, pontos);
  });

// ── headers ──

interface Tons {
  corpo: string;
  luz: string;
}

const FERRO: Tons = { corpo: "#4c4a4a", luz: "#6e6a68" };
const INOX: Tons = { corpo: "#8a6a4c", luz: "#d2b08a" };

/** Draws a tube of a header through points. */
type Tubo = (largura: number, ...pontos: Ponto[]) => void;

interface Portas {
  /** Their places under the flange. */
  xs: readonly number[];
  /** Width of their pipes. */
  larg: number;
}

const FLANGE_Y = 6;

function emPares(tubo: Tubo, { xs, larg }: Portas): void {
  const seis = xs.length === 6;
  const [a, b]: Ponto[] = seis
    ? [
        [9, 18],
        [23, 15],
      ]
    : [
        [11, 18],
        [20, 15],
      ];
  xs.forEach((x, i) => {
    // With four ports the outer two meet at `a` and the inner two at `b`; with six, the first
    // three meet at `a` and the rest at `b`.
    const primeiro = seis ? i < 3 : i === 0 || i === 3;
    tubo(larg, [x, FLANGE_Y], [x, 10], primeiro ? a : b);
  });
  for (const encontro of [a, b]) tubo(larg + 1, encontro, [16, 25]);
  tubo(larg + 2, [16, 25], [16, 31]);
}

const DESENHOS: Readonly<Record<FormaColetorEsc, (g: Contexto, tubo: Tubo, portas: Portas) => void>> = {
  log(g, tubo, { xs }) {
    for (const x of xs) tubo(3, [x, FLANGE_Y], [x, 11]);
    tubo(6, [4, 12], [28, 12]);
    tubo(5, [16, 13], [16, 22], [22, 27]);
    caixa(g, QUENTE, 19, 24, 9, 6);
  },
  tub(g, tubo, { xs, larg }) {
    for (const x of xs) tubo(larg - 0.6, [x, FLANGE_Y], [x, 12], [17, 24]);
    caixa(g, CONTORNO, 11, 23, 12, 6);
    caixa(g, QUENTE, 12, 24, 10, 4);
  },
  x2x1: (_g, tubo, portas) => emPares(tubo, portas),
  x1(_g, tubo, { xs, larg }) {
    for (const x of xs) tubo(larg, [x, FLANGE_Y], [x, 13], [16, 25]);
    tubo(larg + 3, [16, 25], [16, 31]);
  },
  ferro(_g, tubo, { xs, larg }) {
    // The bend lies 30% of the way to the centre: a port at x = 5 bends at 8.3, one at 27 at 23.7.
    for (const x of xs) tubo(larg + 1.4, [x, FLANGE_Y], [x + 0.3 * (16 - x), 12], [16, 17]);
    tubo(6, [16, 17], [16, 30]);
  },
};

/** Picture of an exhaust header: as many ports as one bank of its engine has. */
export const iconeColetorEsc = (id: string): string =>
  icone("coletor:" + id, (g) => {
    const peca = part("coletorEsc", id);
    // An id that the catalogue doesn't know is drawn as "ferro" with four ports.
    const tipo = peca?.tipo ?? "ferro";
    const n = peca?.s6 ? 6 : 4;
    const tons = tipo === "ferro" || tipo === "log" ? FERRO : INOX;
    g.lineCap = g.lineJoin = "round";
    const tubo: Tubo = (largura, ...pontos) => {
      risca(g, pontos, CONTORNO, largura + 2);
      risca(g, pontos, tons.corpo, largura);
      // The shine is a third of the width but at least 1 px: a pipe of 2.4 would get 0.8 and is
      // raised to 1.
      risca(g, pontos, tons.luz, Math.max(1, largura / 3));
    };
    // Spreads the ports evenly from x = 5 to x = 27: steps of 4.4 with six, about 7.3 with four.
    const xs = Array.from({ length: n }, (_, i) => 5 + (22 * i) / (n - 1));
    DESENHOS[tipo](g, tubo, { xs, larg: n === 6 ? 2.4 : 3 });
    // The flange comes last, to cover the upper ends of the pipes, which start at y = 6 inside it.
    caixa(g, CONTORNO, 2, 2, 28, 5);
    caixa(g, "#7a7f8a", 3, 3, 26, 3);
  });
