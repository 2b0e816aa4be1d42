import { CARS, mkBuild } from "../../catalogue";
import { type Build, clamp, S, type Tune } from "../../core";
import { rivalTune } from "../../rules";
import { buildOf } from "../../save";
import { alturaSusp, faixaAltura } from "../../sim";
import type { CarroEmCena } from "../../characters";
import { SEG_ABERTURA } from "./boss";
import { type EscolhaAbertura, escolhaDe, PADRAO_ABERTURA } from "./opening-record";

/** Two years of Saturdays. */
const PECAS: Partial<Build> = {
  visual: "serie",
  pneu: "drag_radial",
  bloco: "2.0",
  cabecote: "racing",
  comando: "c310",
  alim: "inj",
  ecu: "m3",
  turbo: "t80",
  wg: "m14",
  bicos: "b720",
  internos: "forj4",
  comb: "metanol",
  ign: "bobinas",
  emb: "multi",
  cambio: "competicao",
  ic: "front",
  bomba: "eng",
  suspF: "regulavel",
  suspR: "regulavel",
};

/** Nose down, tail up, mm. */
const ALTURAS = { altF: -30, altR: 35 };

export function buildAbertura(o: Partial<EscolhaAbertura> = {}): Build {
  const { base, paint, roda, corRoda } = escolhaDe({ ...PADRAO_ABERTURA, ...o });
  return mkBuild(base, { ...PECAS, ...SEG_ABERTURA, paint, roda, ...(corRoda && { corRoda }) });
}

export function tuneAbertura(id: string, b: Build): Tune {
  const t = rivalTune(id, b);
  t.sus = {
    ...t.sus,
    altF: clamp(ALTURAS.altF, ...faixaAltura(b, "F")),
    altR: clamp(ALTURAS.altR, ...faixaAltura(b, "R")),
  };
  return t;
}

/** Ride height that the stage draws the car with, cm front and rear. */
export const altAbertura = (id: string, b: Build): [number, number] => alturaSusp(CARS[id], b, tuneAbertura(id, b));

/** The car of the opening on the stage: the one being built, or the last one chosen. */
export function carroAbertura(): CarroEmCena {
  const o = { ...PADRAO_ABERTURA, ...(S?.abertura?.base ? S.abertura : S?.aberturaCarro) };
  const id = Object.hasOwn(CARS, o.base) ? o.base : PADRAO_ABERTURA.base;
  const b = S?.abertura?.base === id ? buildOf(id) : buildAbertura({ ...o, base: id });
  return { id, b, alt: altAbertura(id, b) };
}

/** Puts the chosen car into the garage, alone, whole and new. */
export function montaCarroAbertura(): void {
  const { abertura: o } = S;
  if (!o) return;
  const id = o.base;
  const b = buildAbertura(o);
  S.owned = [id];
  S.cur = id;
  S.builds[id] = b;
  S.tunes[id] = tuneAbertura(id, b);
  S.cond[id] = {};
  S.temp[id] = 0;
  for (const quebrados of [S.quebrado, S.cxQuebrado, S.obras]) delete quebrados?.[id];
}
