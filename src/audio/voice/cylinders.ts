import { rng } from "../../core/numbers";
import { hashTxt } from "../../core/text-hash";
import type { PerfilDaVoz } from "./profiles";
import { LD } from "./delay-lines";

/** The cylinders of one engine: when each fires, and how it differs from the others. The same engine gets the same. */
export class Cilindros {
  readonly n: number;
  /** Cylinder of each slot of the cycle, and the way to the next slot, cycles. */
  readonly vez: Uint8Array;
  readonly vao: Float64Array;
  readonly banco: Uint8Array;
  /** Extra way of each bank, samples. */
  readonly atr: readonly [number, number];

  /** Strength of each cylinder, its way to the bank's pipe (samples), its weight in the lope of the cam. */
  readonly desq: Float64Array;
  readonly atrC: Float64Array;
  readonly lopeC: Float64Array;
  /** Pattern of the idle: what each cylinder tends to, and has now. */
  readonly padAlvo: Float64Array;
  readonly padC: Float64Array;
  /** Strength in this cycle, and weight in the misfires. */
  readonly fraco: Float64Array;
  readonly falhaC: Float64Array;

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
    const emAmostras = (s: number): number => Math.min(LD - 1, Math.round(s * taxa));
    this.atr = [emAmostras(atraso?.[0] ?? 0), emAmostras(atraso?.[1] ?? 0)];

    const sorte = rng(hashTxt(nome + n));
    this.desq = new Float64Array(n);
    this.atrC = new Float64Array(n);
    this.lopeC = new Float64Array(n);
    for (let i = 0; i < n; i++) {
      const nivel = bancoG && !cruz ? bancoG[this.banco[i]] : 1;
      this.desq[i] = (1 + (2 * sorte() - 1) * perfil.deseq * perfil.meia) * nivel;
      this.atrC[i] = Math.round(sorte() * perfil.atrasoC * taxa);
      this.lopeC[i] = sorte() ** 2;
    }
    const solto = Array.from({ length: n }, () => 2 * sorte() - 1);
    const media = solto.reduce((a, b) => a + b, 0) / n;
    const desvioPadrao = Math.sqrt(solto.reduce((a, b) => a + (b - media) ** 2, 0) / n) || 1;
    this.padAlvo = Float64Array.from(solto, (v) => (v - media) / desvioPadrao);
    this.padC = this.padAlvo.slice();
    this.fraco = new Float64Array(n).fill(1);
    this.falhaC = new Float64Array(n).fill(1);
  }
}
