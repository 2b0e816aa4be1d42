import { arredonda, type Build, type Save, type Tune } from "../../core";
import { alimInj, CARS, cilDe, normColetorEsc, normComb, part } from "../../catalogue";
import { migrarSaidasSave } from "./exhaust-exits";
import { assinatura, engineSpec, mapaBase, predictET, safeTune } from "../../sim";
import { ehTexto } from "../../core/kinds";
import { rivaisDoSave } from "./rivals-of-save";

interface BicoAntigo {
  /** Flow and dead time in the engine's own units, and the price it had. */
  vazao: number;
  tMorto: number;
  preco: number;
}

export const BICOS_ANTIGOS: Readonly<Record<string, BicoAntigo>> = {
  b16x160: { vazao: 640, tMorto: 0.9, preco: 16000 },
};

const RETIRADO = "b16x160";
const NO_LUGAR = "b720";

/** Settings of a conservative base map. */
const MAPA_BASE = { lamTurbo: 0.76, lamNA: 0.84, atraso: 4 };

/** The injector kit that a tune's maps were written for. */
export const bicoDaAssinatura = (t: Tune | null | undefined): string | null =>
  ehTexto(t?.sig) ? t.sig.split("|")[4] || null : null;

const copia = <T>(v: T): T => structuredClone(v);

/**
 * Maps written for a retired injector kit keep the player's own corrections: what he had changed against the base map
 * of the old kit is laid over the base map of the new one.
 */
export function refazMapaBicoAntigo(id: string, b: Build, t: Tune, bico: string | null): boolean {
  if (!bico || !Object.hasOwn(BICOS_ANTIGOS, bico) || !t.injMap || !t.injRpm || !(id in CARS)) return false;
  const E = engineSpec(id, b);
  if (!E.injecao) return false;
  const { vazao, tMorto } = BICOS_ANTIGOS[bico];
  const referencia = safeTune(id, b, copia(t), { ...MAPA_BASE, E: { ...E, vazao, tMorto } });
  const base = mapaBase(id, b, copia(t));
  for (const mapa of ["injMap", "injRpm"] as const) {
    const doJogador = t[mapa];
    t[mapa] = base[mapa].map((v, i) => arredonda(v + (doJogador[i] ?? referencia[mapa][i]) - referencia[mapa][i], 2));
  }
  t.sig = assinatura(b);
  return true;
}

function acertaCombustivel(id: string, b: Build, t: Tune | undefined): void {
  const bico = bicoDaAssinatura(t) ?? b.bicos;
  const temBico = !!b.bicos && b.bicos !== "nenhum";
  if (!b.bomba || (temBico && !alimInj(b.alim)) || b.bicos === RETIRADO) normComb(b, cilDe(id, b));
  if (t) refazMapaBicoAntigo(id, b, t, bico);
}

function trocaBicoNoDesmanche(s: Save): void {
  const preco = part("bicos", NO_LUGAR)?.preco ?? 0;
  for (const item of s.desm?.itens ?? []) {
    if (item.cat !== "bicos" || item.pid !== RETIRADO) continue;
    item.pid = NO_LUGAR;
    item.preco = Math.max(50, Math.round((item.preco * preco) / BICOS_ANTIGOS[RETIRADO].preco / 50) * 50);
  }
}

export function migrarComb(s: Save): void {
  for (const [id, b] of Object.entries(s.builds)) if (id in CARS) acertaCombustivel(id, b, s.tunes[id]);
  for (const item of [...s.estoque, ...s.carrinho, ...s.entregas.flatMap((e) => e.itens)])
    if (item.cat === "bicos" && item.id === RETIRADO) item.id = NO_LUGAR;
  trocaBicoNoDesmanche(s);
  if (s.cliente && s.cliente.car in CARS) acertaCombustivel(s.cliente.car, s.cliente.b, s.cliente.t);
  migrarSaidasSave(s);
  for (const rival of rivaisDoSave(s)) {
    const { car, b, t } = rival;
    if (!t) continue;
    const doRetirado = bicoDaAssinatura(t) === RETIRADO;
    normComb(b, cilDe(car, b));
    if (!doRetirado || !engineSpec(car, b).injecao) continue;
    safeTune(car, b, t);
    if (rival.et) rival.et = arredonda(predictET(car, b, t).et, 3);
  }
  if (s.desm) s.desm.itens = s.desm.itens.filter((item) => part(item.cat, item.pid));
}

/** Exhaust headers that don't serve their engine give way to the default one. */
export function migrarColetorEsc(s: Save): void {
  for (const [id, b] of Object.entries(s.builds)) if (id in CARS) normColetorEsc(id, b);
  if (s.cliente && s.cliente.car in CARS) normColetorEsc(s.cliente.car, s.cliente.b);
  for (const { car, b } of rivaisDoSave(s)) normColetorEsc(car, b);
}
