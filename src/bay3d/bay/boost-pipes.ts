import { pressDe } from "../../powertrain";
import { CARS, IC_CARRO, temIC } from "../../catalogue";
import type { Build } from "../../core";
import type { Junta3 } from "../engines/engine-build";
import { hexPeca } from "../engines/family/family-colours";
import {
  borbTrasArte,
  ehVArte,
  famArte,
  fluxoCruzadoArte,
  ladoEscapeMotor,
  sobre3,
} from "../engines/family/family-rules";
import type { CaminhoPress } from "../hooks";
import {
  type Caixa3,
  caixa3,
  faixa3,
  type MarcasSolido,
  MAT3_HEX,
  type Padrao3,
  type Ponto3,
  segue3,
  type Solido,
  type TrocaMat,
  tubo3,
  vA,
  vM,
  vS,
} from "../renderer";
import { ehTransversal, vaoCofre } from "./bay-size";

export interface Colmeia3 {
  /** Centre, and the unit axes along its length, across its height and where it faces. */
  c: Ponto3;
  eL: Ponto3;
  eW: Ponto3;
  eN: Ponto3;
  /** Half sizes on them. */
  hL: number;
  hW: number;
  hT: number;
  /** Radius of the end tanks. */
  rC?: number;
  o?: MarcasSolido;
}

const BARRA: TrocaMat = { mat: "aluminioF", ton: -1 };
const ALETAS: readonly TrocaMat[] = [
  { mat: "radiador", ton: 0 },
  { mat: "radiador", ton: -1 },
];

/** Frame, bars and fins of a core, on its two broad faces. */
const padNucleo =
  (hL: number, hW: number): Padrao3 =>
  (h) => {
    if (h.face !== 2) return null;
    const [u, v] = h.l;
    if (Math.abs(v) > hW - 0.5 || Math.abs(u) > hL - 0.35) return 1;
    return (v + hW) % 1.6 < 0.4 ? BARRA : ALETAS[faixa3(u, 0.8)];
  };

/** An intercooler: core and end tanks. Returns the centres of the tanks, first the one at −`eL`. */
export function icColmeia3(add: Junta3, { c, eL, eW, eN, hL, hW, hT, rC = hT + 0.5, o }: Colmeia3): [Ponto3, Ponto3] {
  const ax: Caixa3["ax"] = [eL, eW, eN];
  add(caixa3(c, [hL, hW, hT], "aluminio", { cat: "ic", grupo: "icColmeia", pat: padNucleo(hL, hW), ...o, ax }));
  const { pat: _pat, ...marcas } = { cat: "ic", ...o, grupo: "icCaixa" };
  const meio = vM(eW, hW - 0.6 * rC);
  const tanque = (k: -1 | 1): Ponto3 => {
    const t = segue3(c, eL, k * (hL + 0.75 * rC));
    add(
      caixa3(segue3(c, eL, k * (hL + 0.4 * rC)), [0.5 * rC, hW - 0.2, 0.82 * rC], "aluminio", { ...marcas, ax }),
      tubo3(vS(t, meio), vA(t, meio), rC, "aluminio", marcas),
    );
    return t;
  };
  return [tanque(-1), tanque(1)];
}

/** The intercooler ahead of the radiator. */
export interface IcFrontal3 {
  c: Ponto3;
  hL: number;
  hW: number;
  hT: number;
  rC: number;
  /** |x| of its two end tanks. */
  xt: number;
  /** Bottom of the tanks, lower end of their necks, and where pipes run back under the radiator. */
  yFundo: number;
  yBoca: number;
  yU: number;
  /** z at which the pipes rise into the bay. */
  zSobe: number;
}

export function icFrontalGeo(id: string, b: Build): IcFrontal3 {
  const { X, Zf } = vaoCofre(id, b);
  const [hL, hW, hT, rC, y] = [Math.max(X, 60) * 0.62 - 7, 9.5, 2, 2.6, -20.5];
  const yFundo = y - (hW - 0.6 * rC) - rC;
  return {
    c: [0, y, Zf + 5.2],
    hL,
    hW,
    hT,
    rC,
    xt: hL + 0.75 * rC,
    yFundo,
    yBoca: yFundo - 2.6,
    yU: yFundo - 6.4,
    zSobe: Zf - 15.5,
  };
}

/** The build asks for an intercooler inside the bay, and the car has a place for it. */
export const icDentroDoCofre = (id: string, b: Build): boolean => b.ic === "cofre" && !!IC_CARRO[id]?.cofre;

/**
 * The engine stands with its own intercooler inside the bay. Only a lengthwise inline engine with one turbo, or two in
 * a row, has the room: for every other one the bay shows the front core, and its pipes run there.
 */
export function icNoMotor3(id: string, b: Build): boolean {
  const T = sobre3(b);
  const fam = famArte(id, b);
  const deLado = fam === "boxer" || ehVArte(fam) || ehTransversal(id) || CARS[id]?.pos === "traseira";
  return !!T && !T.mec && !T.bi && !deLado && icDentroDoCofre(id, b);
}

/** The bay shows an intercooler ahead of the radiator, and the charge pipes lead there. */
export const icNaFrente3 = (id: string, b: Build): boolean =>
  temIC(b) && !!sobre3(b) && b.ic !== "aragua" && CARS[id]?.pos !== "traseira" && !icNoMotor3(id, b);

/** The side of the in-bay intercooler: away from the exhaust. */
export const ladoIcDentro = (id: string, b: Build): -1 | 1 => (ladoEscapeMotor(famArte(id, b), b) > 0 ? -1 : 1);

const CAMINHOS: readonly CaminhoPress[] = [
  { id: "tras", nome: "Por trás do motor" },
  { id: "cima", nome: "Por cima da tampa" },
];

/** The ways that the charge pipe may take to a throttle behind the engine. */
export function caminhosPress3(id: string, b: Build): readonly CaminhoPress[] {
  const fam = famArte(id, b);
  const livre =
    !ehTransversal(id) &&
    borbTrasArte(fam, b, false) &&
    !!sobre3(b) &&
    temIC(b) &&
    b.ic !== "aragua" &&
    !fluxoCruzadoArte(fam, b) &&
    b.coletor !== "cruzado";
  return livre ? CAMINHOS : [];
}

const hexDe = (cor: string | null): string => {
  const hex = cor ? hexPeca(cor) : "";
  return hex.startsWith("#") ? hex : (MAT3_HEX.get(hex) ?? "#1f60c8");
};

/** Gives the charge pipes and their couplers the finish that the owner chose. */
export function pintaPress3(P: Solido[], b: Build): void {
  const { press, pressCor, luvaCor } = pressDe(b) ?? { press: "aluminio", pressCor: null, luvaCor: "azul" };
  const silicone = press === "silicone";
  for (const p of P) {
    if (p.cat !== "ic") continue;
    const cano = p.t === "cap" && p.mat === "cromo";
    const luva = p.mat.startsWith("sil:");
    if (silicone && (cano || (luva && p.t === "cap"))) p.mat = "sil:" + hexDe(pressCor);
    else if (silicone && luva) p.mat = "aluminioF";
    else if (cano && press === "pintado") p.mat = "lata:" + hexDe(pressCor);
    else if (luva) p.mat = "sil:" + hexDe(luvaCor);
  }
}
