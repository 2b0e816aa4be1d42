import { cil3, type MarcasSolido, type Solido, tubo3 } from "./solids";
import type { Padrao3, TrocaMat } from "./solid-marks";
import { type Ponto3, segue3, vN, vS } from "./vectors";

/** A smooth way through points: `passos` pieces between each two. */
export function suave3(pontos: readonly Ponto3[], passos: number): Ponto3[] {
  const fim = pontos.length - 1;
  const curva: Ponto3[] = pontos.slice(0, 1);
  for (let i = 0; i < fim; i++) {
    const [p0, p1, p2, p3] = [pontos[Math.max(0, i - 1)], pontos[i], pontos[i + 1], pontos[Math.min(fim, i + 2)]];
    for (let k = 1; k <= passos; k++) {
      const t = k / passos;
      const em = (c: 0 | 1 | 2): number =>
        0.5 *
        (2 * p1[c] +
          (p2[c] - p0[c]) * t +
          (2 * p0[c] - 5 * p1[c] + 4 * p2[c] - p3[c]) * t * t +
          (3 * p1[c] - p0[c] - 3 * p2[c] + p3[c]) * t * t * t);
      curva.push([em(0), em(1), em(2)]);
    }
  }
  return curva;
}

const SOLDA: TrocaMat = { mat: "solda", ton: -1 };

/** Weld beads between the pieces of a stainless primary, and the colours that heat leaves near the head. */
function padPrimario(k: number, n: number): Padrao3 | undefined {
  const parte = k / n;
  const tinta: TrocaMat | null = parte < 0.22 ? { mat: "inoxAzul" } : parte < 0.45 ? { mat: "inoxOuro" } : null;
  if (!k) return () => tinta;
  return (h) => (h.y < 0.12 ? SOLDA : tinta);
}

const temPontas = (mat: string, r: number): boolean =>
  (mat === "borracha" && r >= 1.5) || (mat === "trancado" && r >= 0.7);

/** A pipe, hose or wire through two points or more. Thick rubber and braided hoses get their end fittings. */
export function curva3(pontos: readonly Ponto3[], r: number, mat: string, o: MarcasSolido = {}, passos = 4): Solido[] {
  const curva = suave3(pontos, passos);
  const n = curva.length - 1;
  if (n < 1) return [];
  const tubos: Solido[] = curva.slice(1).map((b, k) => {
    const tubo = tubo3(curva[k], b, r, mat, o);
    if (o.primario && k) tubo.primario = false;
    if (o.primario && mat === "inox" && !o.pat) tubo.pat = padPrimario(k, n);
    return tubo;
  });
  if (!temPontas(mat, r)) return tubos;
  const { pat: _pat, gira: _gira, dirGira: _dir, ...marcas } = o;
  const ponta = (de: Ponto3, para: Ponto3): Solido => {
    const d = vN(vS(para, de));
    const cor = mat === "trancado" ? "anod:#1f60c8" : "cromo";
    return cil3(segue3(de, d, 0.4), segue3(de, d, 1.3), r + 0.28, cor, marcas);
  };
  return [...tubos, ponta(curva[0], curva[1]), ponta(curva[n], curva[n - 1])];
}
