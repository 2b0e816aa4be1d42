import { CAIXAS, CONV_PAD, CONVERSORES, caixaCambio, nivelDoModulo } from "../../catalogue";
import { arredonda, type Build, clamp, type Tune } from "../../core";
import { convDe, engineSpec, largadaTurbo, marchasNoModulo, tem3Step } from "../../sim";
import { ehCaixaDeTroca } from "./gearbox-fit";

type AcertoCx = NonNullable<Tune["cx"]> & { rel: Record<string, number[]> };

/** The gearbox settings of a tune, made when they are missing. */
export function cxAcerto(t: Tune): AcertoCx {
  const guardado = t.cx;
  const cx = guardado && typeof guardado === "object" && !Array.isArray(guardado) ? guardado : (t.cx = {});
  if (!cx.rel || typeof cx.rel !== "object" || Array.isArray(cx.rel)) cx.rel = {};
  return cx as AcertoCx;
}

/** A module or a 3-step holds the launch rpm itself. */
export const largadaEletronica = (b: Build): boolean => nivelDoModulo(b.ecu) >= 2 || tem3Step(b);

/** A converter box launches from a little over its stall speed. */
export function giroLargadaConv(_car: string, b: Build, t: Tune): void {
  const k = caixaCambio(b);
  const conv = k === "serie" ? undefined : CAIXAS[k].conv;
  if (!conv || largadaEletronica(b)) return;
  const stall = conv.stall ?? CONVERSORES[convDe(t)].stall;
  t.largada = clamp(arredonda(stall + 500, -2), 2000, Math.max(2000, t.limiter - 300));
}

/** What a gearbox that was just fitted needs in the tune. */
export function acertoCaixaNova(car: string, b: Build, t: Tune, id: string): void {
  if (!ehCaixaDeTroca(id)) return;
  const C = CAIXAS[id];
  const cx = cxAcerto(t);
  const relacoesProprias = C.ajustavel || (C.tipo === "manual" && b.cambio === "competicao");
  if (relacoesProprias && !Object.hasOwn(cx.rel, id)) cx.rel[id] = [...C.marchas];
  if (C.primeiras && !C.primeiras.includes(Number(cx.prim))) cx.prim = C.primeiras[0];
  if (C.conv) {
    if (C.conv.stall === undefined && !Object.hasOwn(CONVERSORES, cx.conv ?? "")) cx.conv = CONV_PAD;
    giroLargadaConv(car, b, t);
  }
  marchasNoModulo(car, b, t);
}

const temConversor = (id: string): boolean => ehCaixaDeTroca(id) && !!CAIXAS[id].conv;

/** Launch rpm of a clutch car that nothing asks more of. */
const LARGADA_PADRAO = 3800;

/** The tune of a car whose gearbox was `antes`, and is another one now. */
export function acertoDaTroca(car: string, b: Build, t: Tune, antes: string, nova: string): void {
  acertoCaixaNova(car, b, t, nova);
  if (!temConversor(antes) || temConversor(nova) || largadaEletronica(b)) return;
  t.largada = largadaTurbo(engineSpec(car, b), t) ?? LARGADA_PADRAO;
}
