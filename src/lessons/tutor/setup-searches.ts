import { PARTS } from "../../catalogue";
import { arredonda, type Build, clamp, type Tune } from "../../core";
import { copia, type E, engineSpec } from "../../sim";
import { chaveDoDia, type FaixaLam, faixaLam, lembraAula, simAula } from "./pull-summary";

/** Main jets that can be bought, small to large. */
export const gicleurs = (): number[] => PARTS.gp.map(({ gic }) => gic);

/** Settings that give nearly all of the power without knock. */
export interface Janela {
  /** Highest power. */
  best: number;
  lo: number;
  hi: number;
  /** The setting that gave it. */
  melhor: number;
}

interface Tentativa {
  /** The setting. */
  v: number;
  cv: number;
  /** It knocks. */
  kn: boolean;
}

export function janelaMelhor(tentativas: readonly Tentativa[]): Janela | null {
  const limpas = tentativas.filter(({ kn }) => !kn);
  if (!limpas.length) return null;
  const melhor = limpas.reduce((m, r) => (r.cv > m.cv ? r : m));
  const piso = melhor.cv - Math.max(0.3, 0.012 * melhor.cv);
  const boas = limpas.filter(({ cv }) => cv >= piso).map(({ v }) => v);
  return { best: melhor.cv, lo: Math.min(...boas), hi: Math.max(...boas), melhor: melhor.v };
}

const de = (ini: number, fim: number): number[] => Array.from({ length: fim - ini + 1 }, (_, i) => ini + i);

/** The tune with its whole ignition map moved by whole degrees. */
export function ignComToques(t: Tune, d: number): Tune {
  const novo = copia(t);
  novo.ignRpm = t.ignRpm.map((v) => clamp(Math.round(v + d), 0, 45));
  return novo;
}

export interface JanelaIgn extends Janela {
  /** The smallest move into the window, and the advance at peak power that it gives. */
  alvoD: number;
  advAlvo: number;
}

/** The best whole move of a module's ignition map; null when every one knocks. */
export const buscaIgn = (id: string, b: Build, t: Tune): JanelaIgn | null =>
  lembraAula(`i|${chaveDoDia(id, b, t)}`, () => {
    const linhas = de(-18, 12).map((v) => {
      const { cv, kn, advPk } = simAula(id, b, ignComToques(t, v));
      return { v, cv, kn: kn.length > 0, adv: advPk };
    });
    const j = janelaMelhor(linhas);
    if (!j) return null;
    const alvoD = clamp(0, j.lo, j.hi);
    return { ...j, alvoD, advAlvo: linhas.find(({ v }) => v === alvoD)!.adv };
  });

/** The best initial timing of a distributor; null when every one knocks. */
export const buscaPontoCarb = (id: string, b: Build, t: Tune): Janela | null =>
  lembraAula(`p|${chaveDoDia(id, b, t)}`, () =>
    janelaMelhor(
      de(0, 24).map((ponto) => {
        const { cv, kn } = simAula(id, b, { ...t, ponto });
        return { v: ponto, cv, kn: kn.length > 0 };
      }),
    ),
  );

export interface LinhaGicleur {
  g: number;
  lam: number;
  /** Neither lean nor short of fuel. */
  limpo: boolean;
  cv: number;
}

export interface BuscaGicleur {
  tab: LinhaGicleur[];
  bons: LinhaGicleur[];
  /** The jet to fit; null when none is safe. */
  melhor: number | null;
  F: FaixaLam;
}

/** Every main jet tried. */
export const buscaGicleur = (id: string, b: Build, t: Tune): BuscaGicleur =>
  lembraAula(`g|${chaveDoDia(id, b, t)}`, () => {
    const F = faixaLam(engineSpec(id, b));
    const tab = gicleurs().map((g): LinhaGicleur => {
      const { lamPk, ln, bo, cv } = simAula(id, b, { ...t, gic: g });
      return { g, lam: lamPk, limpo: !ln.length && !bo.length, cv };
    });
    const limpos = tab.filter(({ limpo }) => limpo);
    const bons = limpos.filter(({ lam }) => lam >= F.lo && lam <= F.hi);
    const longe = ({ lam }: LinhaGicleur): number => Math.abs(lam - F.ideal);
    const melhor = (bons.length ? bons : limpos).reduce<LinhaGicleur | null>(
      (m, r) => (!m || longe(r) < longe(m) ? r : m),
      null,
    );
    return { tab, bons, melhor: melhor?.g ?? null, F };
  });

/** Cells of the main fuel map that an engine without boost uses. */
const SEM_PRESSAO = 2;

/** The tune with its main fuel map scaled by that many steps of 2 %, each rounded like a press of the key. */
export function mapaComToques(e: Pick<E, "turbo">, t: Tune, k: number): Tune {
  const novo = copia(t);
  const fator = 1 + 0.02 * Math.sign(k);
  novo.injMap = t.injMap.map((v, i) => {
    if (!e.turbo && i >= SEM_PRESSAO) return v;
    let cel = v;
    for (let n = 0; n < Math.abs(k); n++) cel = clamp(arredonda(cel * fator, 1), 0.5, 40);
    return cel;
  });
  return novo;
}

export interface BuscaMapa {
  melhor: { k: number; err: number; lam: number } | null;
  F: FaixaLam;
}

const IGUAL = 0.000001;

/** The scaling of the main fuel map that comes closest to the ideal mixture. */
export const buscaMapa = (id: string, b: Build, t: Tune): BuscaMapa =>
  lembraAula(`m|${chaveDoDia(id, b, t)}`, () => {
    const e = engineSpec(id, b);
    const F = faixaLam(e);
    let melhor: BuscaMapa["melhor"] = null;
    for (const k of de(-30, 30)) {
      const { lamPk, ln, bo } = simAula(id, b, mapaComToques(e, t, k));
      if (ln.length || bo.length) continue;
      const err = Math.abs(lamPk - F.ideal);
      const ganha =
        !melhor || err < melhor.err - IGUAL || (Math.abs(err - melhor.err) < IGUAL && Math.abs(k) < Math.abs(melhor.k));
      if (ganha) melhor = { k, err, lam: lamPk };
    }
    return { melhor, F };
  });
