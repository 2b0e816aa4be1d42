import type { Build } from "../../../core";
import {
  anodDe,
  caixa3,
  cil3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  type Ponto3,
  segue3,
  vA,
  vN,
  vS,
} from "../../renderer";
import type { Junta3 } from "../engine-build";

/** Marks of a diesel injection part: a tap on any of them selects the fuel pump. */
export const marcaDz = (grupo: string, o?: MarcasSolido): MarcasSolido => ({ cat: "injDiesel", grupo, ...o });

const ANEL_BICO: ReadonlyMap<string, string> = new Map([
  ["dzb_30", "verde"],
  ["dzb_60", "azul"],
  ["dzb_100", "vermelho"],
]);

/** One injector from its top down to its base; returns where its line ends. */
export function bicoDiesel3(add: Junta3, topo: Ponto3, base: Ponto3, b: Build, rail: boolean): Ponto3 {
  const d = vN(vS(topo, base));
  const em = (k: number): Ponto3 => segue3(topo, d, k);
  const anel = ANEL_BICO.get(b.bicos);
  add(
    cil3(topo, base, 0.85, "aluminio", marcaDz("bicoDz", { bico: true })),
    cil3(em(-2.5), em(-1), 1.35, anel ? anodDe(anel) : "chapa", marcaDz("anelDz")),
    cil3(topo, em(0.7), 0.62, "cromo", marcaDz("bicoDz")),
  );
  if (rail) add(caixa3(em(1.4), [1, 0.7, 1], "grafite", marcaDz("bicoDz")));
  return em(-0.4);
}

const meioEscuro: Padrao3 = (h) => (!h.cap && Math.abs(h.y - 0.5) < 0.07 ? -1 : 0);

/** The high-pressure pump of a common rail; returns its outlet. */
export function bombaAlta3(add: Junta3, c: Ponto3, maior: boolean, eixo: Ponto3 = [0, 0, -1]): Ponto3 {
  const [r, cor] = maior ? [3.4, anodDe("azul")] : [2.8, "aluminioF"];
  const o = marcaDz("bombaDz");
  const em = (k: number, y = 0): Ponto3 => vA(segue3(c, eixo, k), [0, y, 0]);
  const saida = em(3.4, r + 2.6);
  add(
    cil3(c, em(6.4), r, cor, { ...o, pat: meioEscuro }),
    cil3(em(-1.5), c, r + 0.7, "preto", { ...o, pat: padDentes(18, 1) }),
    cil3(em(-2), em(-1.5), 1.2, "cromo", o),
    cil3(em(3.4, r - 0.6), em(3.4, r + 1.9), 1.55, maior ? "aluminio" : "aluminioF", o),
    cil3(em(3.4, r + 1.9), saida, 0.8, "cromo", o),
  );
  return saida;
}
