import { ehDoSave, type PneusVistos, type PneuVisto, type DanoPneu } from "../../art";
import { ladoDoEixo } from "../../catalogue";
import { type Build, type EstadoDesenho, linha } from "../../core";
import { danoPneu, estadoPneuParado } from "../../save";
import { type EixoVisual, estadoPneu, PNEU, type Sim } from "../../sim";

/** How soft a compound is: only soft tyres sit, fold and wrinkle. */
export const PNEU_MOLE: Readonly<Record<string, number>> = { slick: 1, drag_radial: 0.55 };

export const moleza = (tipo: string | undefined): number =>
  tipo !== undefined && Object.hasOwn(PNEU_MOLE, tipo) ? PNEU_MOLE[tipo] : 0;

function _eixoVis(p: EixoVisual, gira: boolean): PneuVisto {
  const { cheio, murcho, furado, estourado, noAro, cresce, ruga, tipo } = p;
  return { cheio, murcho, furado, estourado: estourado || noAro, cresce, ruga, tipo, gira };
}

const naFrente = (id: string): boolean => ladoDoEixo(id, "T") === "frente";

const porLado = (id: string, motriz: PneuVisto, livre: PneuVisto): PneusVistos =>
  naFrente(id) ? { f: motriz, r: livre } : { f: livre, r: motriz };

/** m/s and rad/s from which a wheel counts as turning. */
const ANDA = 1.5;
const PATINA = 6;

/** Tyres of the running car; null without a tyre state. */
export function pneusVis(id: string, s: Sim): PneusVistos | null {
  const eixos = estadoPneu(s)?.eixos;
  if (!eixos) return null;
  const anda = Math.abs(s.v) > ANDA;
  return porLado(id, _eixoVis(eixos.T, anda || s.ww > PATINA), _eixoVis(eixos.L, anda));
}

/** ms that one look at a parked car serves. */
const VALE = 400;
let parado: { id: string; b: Build; em: number; v: PneusVistos | null } | undefined;

/** Tyres of the player's parked car; null for any other build. */
export function pneusParadosVis(id: string, b: Build): PneusVistos | null {
  if (!PNEU.ligado || !ehDoSave(id, b)) return null;
  const agora = performance.now();
  if (parado?.id === id && parado.b === b && agora - parado.em < VALE) return parado.v;
  const e = estadoPneuParado(id, b);
  parado = { id, b, em: agora, v: e && porLado(id, _eixoVis(e.T, false), _eixoVis(e.L, false)) };
  return parado.v;
}

/** How a soft tyre rests: it shows on every car of which nothing else is known. */
const PNEU_PADRAO: Readonly<Record<string, PneuVisto>> = {
  slick: { cheio: 1, murcho: 0, tipo: "slick" },
  drag_radial: { cheio: 1, murcho: 0, tipo: "drag_radial" },
};

/** Resting look of a tyre; null for a hard one. */
export const pneuPadraoVis = (tipo: string): PneuVisto | null => linha(PNEU_PADRAO, tipo) ?? null;

/** Damage that a burst left on the player's car, on the side of the driven axle. */
export function danosPneuVis(id: string, b: Build, st: EstadoDesenho): DanoPneu | null {
  if (st.estatico || !ehDoSave(id, b)) return null;
  const { paraLama, roda } = danoPneu(id);
  return paraLama || roda ? { paraLama, roda, lado: naFrente(id) ? "f" : "r" } : null;
}
