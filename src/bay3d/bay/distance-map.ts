import { type Ponto3, tamanho3, vS } from "../renderer";
import { type Bola3, dist3 } from "./clearance";

/** Cells in which distances are kept, and larger ones that know what is near them. */
const MALHA = 1.2;
const QUARTO = 12;

const chaveDe = (i: number, j: number, k: number): number => (i + 512) * 1048576 + (j + 512) * 1024 + k + 512;

/** The value of a key, worked out when it is asked for the first time. */
function lembrado<T>(sabe: Map<number, T>, chave: number, faz: () => T): T {
  let valor = sabe.get(chave);
  if (valor === undefined) sabe.set(chave, (valor = faz()));
  return valor;
}

/** How far it is from anywhere to what a pipe keeps clear of, up to `quer`. Asked again and again for the same places. */
export class Distancias3 {
  private readonly sabe = new Map<number, number>();
  private readonly vizinhos = new Map<number, Bola3[]>();

  constructor(
    private readonly bolas: readonly Bola3[],
    private readonly quer: number,
  ) {}

  em(x: number, y: number, z: number): number {
    const [i, j, k] = [Math.round(x / MALHA), Math.round(y / MALHA), Math.round(z / MALHA)];
    return lembrado(this.sabe, chaveDe(i, j, k), () => this.mede([i * MALHA, j * MALHA, k * MALHA]));
  }

  private perto(q: Ponto3): Bola3[] {
    const [i, j, k] = [Math.round(q[0] / QUARTO), Math.round(q[1] / QUARTO), Math.round(q[2] / QUARTO)];
    return lembrado(this.vizinhos, chaveDe(i, j, k), () => {
      const meio: Ponto3 = [i * QUARTO, j * QUARTO, k * QUARTO];
      const alcance = this.quer + 0.87 * QUARTO;
      return this.bolas.filter(({ c, r, p }) => tamanho3(vS(c, meio)) < r + alcance && dist3(meio, p) < alcance);
    });
  }

  private mede(q: Ponto3): number {
    let d = this.quer;
    for (const { c, r, p } of this.perto(q)) {
      const [x, y, z, longe] = [q[0] - c[0], q[1] - c[1], q[2] - c[2], r + d];
      if (x * x + y * y + z * z < longe * longe) d = Math.min(d, dist3(q, p));
    }
    return d;
  }
}
