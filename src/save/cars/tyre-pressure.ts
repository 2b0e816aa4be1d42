import { ehAwd, pneuDoEixo, pneuSeparado } from "../../catalogue";
import { arredonda, type Build, clamp, type Tune, S } from "../../core";
import { buildOf } from "./build-access";
import { tuneOf } from "./tune-access";
import { condDe } from "./condition";
import { AR_MAX, baixoDe, compostoDe, type EixoPneu, EIXOS_PNEU, fatorAr, PNEU, psiEixoL } from "../../sim";

/** Tyre marks in the car's condition record; those of the other axle end in "L". */
type Marca = "psi" | "psiF" | "furo" | "est";
const chave = (marca: Marca, eixo: EixoPneu): string => (eixo === "L" ? marca + "L" : marca);

const PSI_MAX = 60;

/** What the save knows of a car's tyres; read it with `marca`, write it only with the operations below. */
const condicao = (id: string): Record<string, number> => (S.cond[id] ??= {});
const marca = (id: string, m: Marca, eixo: EixoPneu): number | undefined => S?.cond?.[id]?.[chave(m, eixo)];

export const pneuFurado = (id: string, eixo: EixoPneu): boolean => marca(id, "furo", eixo) === 1;
export const pneuEstourado = (id: string, eixo: EixoPneu): boolean => marca(id, "est", eixo) === 1;

export const temEstepe = (b: Build | null | undefined): boolean => b?.estepe === "sim";

/** Wear category of an axle's tyres; the free axle of a two-wheel-drive car has none. */
export const desgasteDoEixo = (b: Build, eixo: EixoPneu): "pneu" | "pneuL" | null => {
  if (eixo === "T") return "pneu";
  return pneuSeparado(b) ? "pneuL" : null;
};

/** Tyre life of an axle, %. */
export function condDoEixo(id: string, b: Build, eixo: EixoPneu): number {
  if (eixo === "L" && !ehAwd(b)) return 100;
  return condDe(id, desgasteDoEixo(b, eixo) ?? "pneu");
}

/** Pressure that the owner asked for, psi. */
export function psiPedido(id: string, eixo: EixoPneu, b: Build = buildOf(id), t: Tune = tuneOf(id)): number {
  if (eixo === "T") return t.psi;
  if (ehAwd(b)) return pneuSeparado(b) ? psiEixoL(b, t) : t.psi;
  return compostoDe(pneuDoEixo(b, "L")).ideal + 4;
}

const naFaixa = (v: number | undefined, max: number): v is number =>
  typeof v === "number" && Number.isFinite(v) && v >= 0 && v <= max;

/** A cold pressure stands in the save only once the tyre lost or got air. */
const psiGuardado = (id: string, eixo: EixoPneu): number | null => {
  const v = marca(id, "psiF", eixo);
  return naFaixa(v, PSI_MAX) ? v : null;
};
export const temPsiGuardado = (id: string, eixo: EixoPneu): boolean => psiGuardado(id, eixo) !== null;

export const psiFrio = (id: string, eixo: EixoPneu, b?: Build, t?: Tune): number =>
  psiGuardado(id, eixo) ?? psiPedido(id, eixo, b, t);

/** Inner air heat of the driven tyre, 0..1.7. */
export function arPneu(id: string): number {
  const v = S?.cond?.[id]?.["arPneu"];
  return naFaixa(v, AR_MAX) ? v : 0;
}

export function setArPneu(id: string, ar: number): void {
  condicao(id)["arPneu"] = arredonda(clamp(ar, 0, AR_MAX), 3);
}

/** Pressure now, psi. */
export const psiAgora = (id: string, eixo: EixoPneu, b?: Build, t?: Tune): number =>
  arredonda(psiFrio(id, eixo, b, t) * fatorAr(arPneu(id), eixo), 2);

const anotaPsi = (id: string, eixo: EixoPneu): void => {
  condicao(id)[chave("psi", eixo)] = psiAgora(id, eixo);
};

export function guardaPsi(id: string, eixo: EixoPneu, frio: number): void {
  condicao(id)[chave("psiF", eixo)] = arredonda(clamp(frio, 0, PSI_MAX), 2);
  anotaPsi(id, eixo);
}

/** Renews the pressures now that other rooms read from the save. */
export function sincPsi(id: string): void {
  anotaPsi(id, "T");
  if (temPsiGuardado(id, "L")) anotaPsi(id, "L");
}

/** The pressure at which this axle's tyres grip best. */
export const psiIdeal = (id: string, eixo: EixoPneu): number => compostoDe(pneuDoEixo(buildOf(id), eixo)).ideal;

/** Punctured, or short of air. */
export const pneuBaixo = (id: string, eixo: EixoPneu): boolean =>
  pneuFurado(id, eixo) || baixoDe(psiAgora(id, eixo), psiPedido(id, eixo), psiIdeal(id, eixo));

/** The slow loss of days and runs; it never makes a tyre flat. */
export function pneuPerde(id: string, eixo: EixoPneu, psi: number, b: Build = buildOf(id)): void {
  if (!(psi > 0) || pneuFurado(id, eixo) || pneuEstourado(id, eixo)) return;
  const piso = PNEU.pisoLento * compostoDe(pneuDoEixo(b, eixo)).ideal;
  const frio = psiFrio(id, eixo, b);
  if (frio > piso) guardaPsi(id, eixo, Math.max(piso, frio - psi));
}

/** How much faster a worn tyre loses air than a new one. */
export const perdeMais = (cond: number): number => 1 + PNEU.kVelho * (1 - cond / 100);

/** The tyre has the air of `frio` psi and these flags from now on. */
export function marcaPneu(id: string, eixo: EixoPneu, estado: "furado" | "estourado"): void {
  const cond = condicao(id);
  if (estado === "furado") {
    cond[chave("furo", eixo)] = 1;
    return;
  }
  cond[chave("est", eixo)] = 1;
  delete cond[chave("furo", eixo)];
  guardaPsi(id, eixo, 0);
}

export function tapaFuro(id: string, eixo: EixoPneu): void {
  delete condicao(id)[chave("furo", eixo)];
  guardaPsi(id, eixo, psiPedido(id, eixo));
}

/** New tyres: forgets the air and the flags of an axle, or of both. */
export function pneuNovo(id: string, eixo?: EixoPneu | null): void {
  const cond = condicao(id);
  for (const e of eixo ? [eixo] : EIXOS_PNEU) {
    for (const m of ["psi", "psiF", "furo", "est"] as const) delete cond[chave(m, e)];
  }
  if (eixo !== "L") delete cond["arPneu"];
}
