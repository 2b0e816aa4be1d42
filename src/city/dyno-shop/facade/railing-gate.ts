import { canvasDe, type Contexto, K, liberaCanvas } from "../../../platform";
import { caixaHD, poligono, pxR } from "../../art";

const VAO = 5;

/** Wires that cross every 5 px; one strip of the pattern serves all the way down. */
function malhaDeArame(g: Contexto, cor: string, x0: number, y0: number, w: number, h: number): void {
  const [c, p] = canvasDe(Math.ceil(w * K), VAO * K);
  p.fillStyle = cor;
  for (let y = 0; y < VAO * K; y++) {
    for (let x = 0; x < w * K; x += VAO * K) {
      p.fillRect(x + y, y, 1, 1);
      if (2 * y !== VAO * K) p.fillRect(x + VAO * K - y, y, 1, 1);
    }
  }
  for (let y = 0; y < h; y += VAO) {
    const alt = Math.min(VAO, h - y);
    g.drawImage(c, 0, 0, c.width, alt * K, x0, y0 + y, c.width / K, alt);
  }
  liberaCanvas(c);
}

/** Iron gate with a lattice behind its bars, from x0 to x1 and from `topo` down to `base`. */
export function portaoGrade(g: Contexto, x0: number, x1: number, topo: number, base: number, noite: boolean): void {
  const w = x1 - x0;
  if (w <= 0) return;
  const [ferro, luz, ponta, malha, trilho] = noite
    ? ["#101014", "#30323a", "#6a6e78", "rgba(40,42,50,.9)", "#2a2a30"]
    : ["#1e2026", "#4a4e58", "#9aa0aa", "rgba(52,56,64,.9)", "#5a5c62"];
  const alt = base - topo;
  malhaDeArame(g, malha, x0, topo + 12, w, alt - 16);
  for (const y of [topo + 10, Math.round(topo + 0.55 * alt), base - 6]) {
    pxR(g, x0, y, w, 3, ferro);
    pxR(g, x0, y, w, 0.5, luz);
  }
  for (let x = x0 + 2; x < x1; x += 7) {
    pxR(g, x, topo + 4, 2, alt - 4, ferro);
    pxR(g, x, topo + 4, 0.5, alt - 4, luz);
    poligono(g, ponta, [
      [x - 1, topo + 5],
      [x + 1, topo - 1],
      [x + 3, topo + 5],
    ]);
  }
  pxR(g, x0, topo + 2, 3, alt - 2, ferro);
  pxR(g, x0 - 4, base, w + 8, 2, trilho);
}

/** The post that the gate hangs on. */
export function pilarDaGrade(g: Contexto, noite: boolean): void {
  const [corpo, luz, topo] = noite ? ["#7a7c86", "#9a9ca6", "#6a6c76"] : ["#d8d6cc", "#f2f0e8", "#c4c2b8"];
  caixaHD(g, 552, 116, 12, 152, corpo);
  pxR(g, 553, 117, 2, 150, luz);
  caixaHD(g, 550, 112, 16, 5, topo);
}
