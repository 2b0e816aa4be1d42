import { rng } from "../../core/numbers";
import { hashTxt } from "../../core/text-hash";
import type { PerfilDaVoz } from "./profiles";
import { FILA } from "./delay-lines";

/** The cylinders of one engine: when each fires, and how it differs from the others. The same engine gets the same. */
export class Cilindros {
  readonly n: number;
  /** Cylinder of each slot of the cycle, and the way to the next slot, cycles. */
  readonly vez: Uint8Array;
  readonly vao: Float64Array;
  readonly banco: Uint8Array;
  /** Extra way of each bank, samples. */
  readonly atraso: readonly [number, number];

  /** Strength of each cylinder, its way to the bank's pipe (samples), its weight in the lope of the cam. */
  readonly forca: Float64Array;
  readonly caminho: Float64Array;
  readonly lope: Float64Array;
  /** Pattern of the idle: what each cylinder tends to, and has now. */
  readonly alvo: Float64Array;
  readonly padrao: Float64Array;
  /** Strength in this cycle, and weight in the misfires. */
  readonly agora: Float64Array;
  readonly falha: Float64Array;

  constructor(perfil: PerfilDaVoz, nome: string, taxa: number) {
    const { cil: n, ordem, banco, desvio, atraso, bancoG, cruz } = perfil;
    this.n = n;
    this.vez = Uint8Array.from({ length: n }, (_, k) => ordem?.[k] ?? k);
    const angulo = Array.from({ length: n }, (_, k) => k / n + (desvio?.[k] ?? 0));
    this.vao = Float64Array.from(angulo, (a, k) => {
      const vao = angulo[(k + 1) % n] - a;
      return vao <= 0 ? vao + 1 : vao;
    });
    this.banco = Uint8Array.from({ length: n }, (_, i) => banco?.[i] ?? i % 2);
    const emAmostras = (s: number): number => Math.min(FILA - 1, Math.round(s * taxa));
    this.atraso = [emAmostras(atraso?.[0] ?? 0), emAmostras(atraso?.[1] ?? 0)];

    const sorte = rng(hashTxt(nome + n));
    this.forca = new Float64Array(n);
    this.caminho = new Float64Array(n);
    this.lope = new Float64Array(n);
    for (let i = 0; i < n; i++) {
      const nivel = bancoG && !cruz ? bancoG[this.banco[i]] : 1;
      this.forca[i] = (1 + (2 * sorte() - 1) * perfil.deseq * perfil.meia) * nivel;
      this.caminho[i] = Math.round(sorte() * perfil.atrasoC * taxa);
      this.lope[i] = sorte() ** 2;
    }
    const solto = Array.from({ length: n }, () => 2 * sorte() - 1);
    const media = solto.reduce((a, b) => a + b, 0) / n;
    const desvioPadrao = Math.sqrt(solto.reduce((a, b) => a + (b - media) ** 2, 0) / n) || 1;
    this.alvo = Float64Array.from(solto, (v) => (v - media) / desvioPadrao);
    this.padrao = this.alvo.slice();
    this.agora = new Float64Array(n).fill(1);
    this.falha = new Float64Array(n).fill(1);
  }
}
