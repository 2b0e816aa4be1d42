import { tuneDiesel, assinatura, engineSpec, mapaBase } from "../../sim";
import { GIC_MAX } from "../../catalogue";
import { simAula } from "../../save";
import { arredonda, type Build, clamp, S, type Tune } from "../../core";

const MAPAS = ["injMap", "injRpm", "ignMap", "ignRpm", "lamAlvo"] as const;
const PONTO_MAX = 40;

function levaMapas(t: Tune, velha: Tune, nova: Tune): void {
  for (const mapa of MAPAS) {
    const antes = velha[mapa] ?? [];
    const atual = t[mapa] ?? antes;
    if (nova[mapa]) t[mapa] = nova[mapa].map((v, i) => arredonda(v + (atual[i] ?? antes[i] ?? 0) - (antes[i] ?? 0), 2));
  }
  const vtec = velha.injVtec || 0;
  t.injVtec = Math.round((nova.injVtec || 0) + (t.injVtec ?? vtec) - vtec);
}

/** The jets that a setup put into the carburettor are the player's. */
export function ganhaJatos(t: Tune): void {
  for (const [jatos, tamanho] of [
    [S.gic.p, t.gic],
    [S.gic.a, t.ar],
  ] as const) {
    if (jatos.includes(tamanho)) continue;
    jatos.push(tamanho);
    jatos.sort((a, b) => a - b);
  }
}

function levaCarburador(t: Tune, velha: Tune, nova: Tune): void {
  t.gic = clamp(Math.round((nova.gic + (t.gic || velha.gic) - velha.gic) / 5) * 5, 100, GIC_MAX);
  t.ponto = clamp(Math.round(nova.ponto + t.ponto - velha.ponto), 0, PONTO_MAX);
}

/** What suited the old parts may hurt the engine with the new one. */
function maltrata(car: string, b: Build, t: Tune): boolean {
  return !b.falta?.length && !simAula(car, b, t).limpo;
}

/**
 * Carries the player's own setting over a change of parts: what he had changed against the old base setup is kept
 * on top of the new one, as long as the engine bears it. Null for a diesel, whose pump is brought into range instead.
 */
export function recalibra(
  car: string,
  antes: Build,
  depois: Build,
  t: Tune,
  o: { simula?: boolean } = {},
): "base" | "mapa" | "carb" | null {
  const e = engineSpec(car, depois);
  if (e.diesel) {
    tuneDiesel(car, depois, t, e);
    return null;
  }
  const velha = mapaBase(car, antes, structuredClone(t));
  const nova = mapaBase(car, depois, structuredClone(t));
  if (!e.injecao) {
    levaCarburador(t, velha, nova);
    if (S && maltrata(car, depois, t)) Object.assign(t, { gic: nova.gic, ponto: nova.ponto });
    if (!o.simula && S) ganhaJatos(t);
    return "carb";
  }
  levaMapas(t, velha, nova);
  t.sig = assinatura(depois);
  if (!S || !maltrata(car, depois, t)) return "mapa";
  mapaBase(car, depois, t);
  return "base";
}
