import { type Build, S, type Tune } from "../core";
import type { PontoPuxada } from "./records";
import { climaDinamometro } from "./day-air";
import { type DynoPoint, dynoSweep, type E, engineSpec, lamEquiv, mbtAdv } from "../sim";

/** Everything the mentor has worked out. Shared records: whoever reads them changes nothing. */
const CACHE_AULA = new Map<string, unknown>();
const CABEM = 900;

export function lembraAula<T>(chave: string, faz: () => T): T {
  if (CACHE_AULA.has(chave)) return CACHE_AULA.get(chave) as T;
  if (CACHE_AULA.size > CABEM) CACHE_AULA.clear();
  const v = faz();
  CACHE_AULA.set(chave, v);
  return v;
}

/** The same for an answer that takes long: worked out with pauses, it comes at once when it is known. */
export function* lembraEmPartes<T>(chave: string, faz: () => Generator<void, T>): Generator<void, T> {
  if (CACHE_AULA.has(chave)) return CACHE_AULA.get(chave) as T;
  const v = yield* faz();
  if (CACHE_AULA.size > CABEM) CACHE_AULA.clear();
  CACHE_AULA.set(chave, v);
  return v;
}

export const chaveSim = (id: string, b: Build, t: Tune): string => [id, JSON.stringify(b), JSON.stringify(t)].join("|");

/** The same with the day: the air changes mixture and knock. */
export const chaveDoDia = (id: string, b: Build, t: Tune): string => `${S?.dia ?? 0}|${chaveSim(id, b, t)}`;

/** What a pull would show today. */
export interface ResumoPuxada {
  E: E;
  pts: readonly DynoPoint[];
  /** The point of highest power. */
  pk: DynoPoint;
  cv: number;
  /** As petrol shows it: nitromethane burns at half of its lambda. */
  lamPk: number;
  advPk: number;
  /** Points that knock, that are lean, where the pump runs short, where the spark fails. */
  kn: readonly DynoPoint[];
  ln: readonly DynoPoint[];
  bo: readonly DynoPoint[];
  mf: readonly DynoPoint[];
  /** Neither knock nor lean mixture. */
  limpo: boolean;
  /** Highest injector duty. */
  duty: number;
}

export const BATE = 0.3;
export const POBRE = 0.01;

function puxaHoje(id: string, b: Build, t: Tune): ResumoPuxada {
  const E = engineSpec(id, b);
  const pts = dynoSweep(id, b, t, climaDinamometro());
  const pk = pts.reduce((melhor, p) => (p.cv > melhor.cv ? p : melhor));
  const kn = pts.filter((p) => p.knock > BATE);
  const ln = pts.filter((p) => p.lean > POBRE);
  return {
    E,
    pts,
    pk,
    cv: pk.cv,
    lamPk: lamEquiv(E, pk.lam),
    advPk: pk.adv,
    kn,
    ln,
    bo: pts.filter((p) => p.bomba),
    mf: pts.filter((p) => p.misfire),
    limpo: !kn.length && !ln.length,
    duty: Math.max(0, ...pts.map((p) => p.duty || 0)),
  };
}

const chaveDaPuxada = (id: string, b: Build, t: Tune): string => `s|${chaveDoDia(id, b, t)}`;

export const simAula = (id: string, b: Build, t: Tune): ResumoPuxada =>
  lembraAula(chaveDaPuxada(id, b, t), () => puxaHoje(id, b, t));

/** Works it out in a part of its own, unless it is known. */
export const simAulaEmPartes = (id: string, b: Build, t: Tune): Generator<void, ResumoPuxada> =>
  lembraEmPartes(chaveDaPuxada(id, b, t), function* () {
    yield;
    return puxaHoje(id, b, t);
  });

/** Every second point, and the last one: as pulls are kept. */
export const ralo = <T>(pts: readonly T[], cada: number): T[] =>
  pts.filter((_, i) => i % cada === 0 || i === pts.length - 1);

/** What a pull made by hand remembers of the car: its roller never gives the points of a simulated one. */
export const retratoDoCarro = (b: Build, t: Tune): string => JSON.stringify([b, t]);

/** The stored points are those of this sweep. */
function mesmaCurva(puxada: readonly PontoPuxada[], pts: readonly DynoPoint[]): boolean {
  const agora = ralo(pts, 2);
  return (
    agora.length === puxada.length &&
    agora.every((p, i) => {
      const q = puxada[i];
      return (
        Math.abs(p.rpm - q.rpm) < 1 &&
        Math.abs(p.cv - q.cv) < 0.11 &&
        Math.abs(p.lam - q.lam) < 0.0011 &&
        Math.abs(p.adv - q.adv) < 0.11
      );
    })
  );
}

/** When and how a stored pull was made. */
function infoDe(puxada: readonly PontoPuxada[]) {
  const chave = Object.keys(S.puxada).find((k) => S.puxada[k] === puxada);
  return chave === undefined ? undefined : S.puxadaInfo?.[chave];
}

/** Only the air is another one since an earlier day's pull: nobody changed the car. */
export function soMudouOAr(id: string, b: Build, t: Tune, puxada: readonly PontoPuxada[]): boolean {
  const info = infoDe(puxada);
  if (!info || info.dia === S.dia) return false;
  return info.manual ? info.manual === retratoDoCarro(b, t) : mesmaCurva(puxada, dynoSweep(id, b, t, info.clima));
}

/** A stored pull still tells how this car runs. */
export function puxadaConfere(
  id: string,
  b: Build,
  t: Tune,
  puxada: readonly PontoPuxada[] | null | undefined,
): boolean {
  if (!puxada?.length) return false;
  const info = infoDe(puxada);
  if (info?.manual) return info.dia === S.dia && info.manual === retratoDoCarro(b, t);
  return mesmaCurva(puxada, simAula(id, b, t).pts);
}

/** The lambda that an engine should run at full load. */
export interface FaixaLam {
  lo: number;
  hi: number;
  /** The green band of the charts. */
  verde: readonly [de: number, ate: number];
  ideal: number;
}

const COM_PRESSAO: FaixaLam = { lo: 0.75, hi: 0.84, verde: [0.76, 0.82], ideal: 0.8 };
const ASPIRADO: FaixaLam = { lo: 0.83, hi: 0.92, verde: [0.85, 0.9], ideal: 0.87 };

export const faixaLam = (e: { turbo: unknown }): FaixaLam => (e.turbo ? COM_PRESSAO : ASPIRADO);

export interface AvisoPonto {
  k: "atrasado" | "adiantado";
  /** Highest safe advance worth having, and the advance of best torque, degrees. */
  bom: number;
  mbt: number;
}

/** What to say about the ignition timing of one point; null when it is right, or when the knock limit isn't known. */
export function avisoPonto(
  p: Partial<Pick<DynoPoint, "kl">> & Pick<DynoPoint, "rpm" | "boost" | "adv">,
): AvisoPonto | null {
  if (p.kl === undefined) return null;
  const mbt = mbtAdv(p.rpm, p.boost);
  const bom = Math.min(mbt, p.kl - 2);
  if (p.adv < bom - 4) return { k: "atrasado", bom, mbt };
  return p.adv > mbt + 3 ? { k: "adiantado", bom, mbt } : null;
}
