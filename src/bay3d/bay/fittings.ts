import { ARTE_FAM } from "../engines/family/family-art";
import type { Junta3 } from "../engines/engine-build";
import {
  type Cil3,
  cil3,
  lerp3,
  MAT3_HEX,
  type MarcasSolido,
  type Ponto3,
  segue3,
  tamanho3,
  type Tubo3,
  tubo3,
  vN,
  vS,
} from "../renderer";

const AZUL = "#1f60c8";

/** Silicone of a colour, given by name or as "#rrggbb". */
export const sil3 = (cor?: string | null): string => "sil:" + ((cor && (MAT3_HEX.get(cor) ?? cor)) || AZUL);

/** A clamp around a hose: `largura` long, centred at `c`. */
export const abracadeira3 = (c: Ponto3, d: Ponto3, r: number, largura: number, o?: MarcasSolido): Cil3 =>
  cil3(segue3(c, d, -largura / 2), segue3(c, d, largura / 2), r, "cromo", o);

/** A silicone coupler with its two clamps. */
export function luva3(add: Junta3, a: Ponto3, b: Ponto3, r: number, cor?: string | null, o?: MarcasSolido): void {
  const d = vN(vS(b, a));
  add(cil3(a, b, r, sil3(cor), o));
  for (const t of [0.18, 0.82]) add(abracadeira3(lerp3(a, b, t), d, r + 0.25, 0.7, o));
}

/** Rounds the corners of a line: bends of radius `R`, as far as the straights beside them allow. */
function comCurvas(pontos: readonly Ponto3[], R: number, passos: number): Ponto3[] {
  const linha: Ponto3[] = [pontos[0]];
  for (let i = 1; i < pontos.length - 1; i++) {
    const canto = pontos[i];
    const [antes, depois] = [vS(pontos[i - 1], canto), vS(pontos[i + 1], canto)];
    const [u, v] = [vN(antes), vN(depois)];
    const cos = -(u[0] * v[0] + u[1] * v[1] + u[2] * v[2]);
    const recuo = R * Math.sqrt(Math.max(0, (1 - cos) / Math.max(1e-6, 1 + cos)));
    const k = Math.min(recuo, 0.45 * tamanho3(antes), 0.45 * tamanho3(depois));
    const [entra, sai] = [segue3(canto, u, k), segue3(canto, v, k)];
    for (let n = 0; n <= passos; n++) {
      const t = n / passos;
      linha.push(lerp3(lerp3(entra, canto, t), lerp3(canto, sai, t), t));
    }
  }
  linha.push(pontos[pontos.length - 1]);
  return linha.filter((p, i) => !i || tamanho3(vS(p, linha[i - 1])) > 1e-3);
}

export interface OpcoesLinha3 {
  cat?: string;
  /** Name of the line, also its group unless told otherwise. */
  rota?: string;
  grupo?: string;
  /** Pieces of each bend. */
  passos?: number;
  extra?: MarcasSolido;
  /** Clamps at both ends, and how far from them. */
  abrac?: boolean;
  abracEm?: number;
}

/** A rigid line, bent along its points. Returns its pieces. */
export function linha3(
  add: Junta3,
  pontos: readonly Ponto3[],
  R: number,
  r: number,
  mat: string,
  { cat = "cofre", rota, grupo = rota, passos = 4, extra, abrac = true, abracEm = 1.1 }: OpcoesLinha3 = {},
): Tubo3[] {
  const marcas = { cat, rota, grupo };
  const linha = comCurvas(pontos, R, passos);
  const tubos = linha.slice(1).map((b, i) => tubo3(linha[i], b, r, mat, { ...marcas, ...extra }));
  add(tubos);
  if (abrac) {
    const n = pontos.length - 1;
    for (const [de, para] of [
      [pontos[0], pontos[1]],
      [pontos[n], pontos[n - 1]],
    ]) {
      const d = vN(vS(para, de));
      add(abracadeira3(segue3(de, d, abracEm), d, r + 0.32, 0.6, marcas));
    }
  }
  return tubos;
}

/** The bay shows the cooler lines of an automatic gearbox, and an oil puddle under a broken engine. */
export const linhasNovas3 = (fam: string, arr?: { tras?: boolean; transv?: boolean } | null): boolean =>
  !!ARTE_FAM[fam].borbTras && !arr?.tras && !arr?.transv;

/** Where the gearbox's cooler lines meet the radiator, in the bay. */
export function lugaresCofre3(X: number, _Zt: number, Zf: number): { atfA: Ponto3; atfB: Ponto3 } {
  const x = 0.58 * X + 1.4;
  return { atfA: [x, -30.6, Zf - 9], atfB: [x, -28.8, Zf - 9] };
}
