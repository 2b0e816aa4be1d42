import { PARTS } from "../../catalogue";
import { type Build, clamp, deUmaVez, type Tune } from "../../core";
import { passoDaInjecao, valorNoMapa } from "../module/map-steps";
import { copia, type E, ESCALA, engineSpec } from "../../sim";
import {
  avisoPonto,
  chaveDoDia,
  type FaixaLam,
  faixaLam,
  lembraEmPartes,
  type ResumoPuxada,
  simAula,
} from "../../save";

// Every search runs dozens of pulls. Each comes in two forms: with a pause after every pull, and all at once.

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
  /** A pull would call it past the best. */
  passou?: boolean;
}

export function janelaMelhor(tentativas: readonly Tentativa[]): Janela | null {
  const semBater = tentativas.filter(({ kn }) => !kn);
  if (!semBater.length) return null;
  const semAviso = semBater.filter(({ passou }) => !passou);
  const limpas = semAviso.length ? semAviso : semBater;
  const melhor = limpas.reduce((m, r) => (r.cv > m.cv ? r : m));
  const piso = melhor.cv - Math.max(0.3, 0.012 * melhor.cv);
  const boas = limpas.filter(({ cv }) => cv >= piso).map(({ v }) => v);
  return { best: melhor.cv, lo: Math.min(...boas), hi: Math.max(...boas), melhor: melhor.v };
}

const tenta = (v: number, { cv, kn, pk }: ResumoPuxada): Tentativa => ({
  v,
  cv,
  kn: kn.length > 0,
  passou: avisoPonto(pk)?.k === "adiantado",
});

const de = (ini: number, fim: number): number[] => Array.from({ length: fim - ini + 1 }, (_, i) => ini + i);

/** The map after so many presses of the module's key that steps all cells at once. */
function aperta(
  mapa: readonly number[],
  vezes: number,
  tudo: (v: number, k: 1 | -1) => number,
  o: Parameters<typeof valorNoMapa>[2],
): number[] {
  const k = vezes < 0 ? -1 : 1;
  return mapa.map((v) => {
    let cel = v;
    for (let n = 0; n < Math.abs(vezes); n++) cel = valorNoMapa(tudo(cel, k), cel, o);
    return cel;
  });
}

/** The tune with its whole ignition map moved by whole degrees. */
export function ignComToques(t: Tune, d: number): Tune {
  const novo = copia(t);
  novo.ignRpm = aperta(t.ignRpm, d, (v, k) => v + k, ESCALA.ignRpm);
  return novo;
}

export interface JanelaIgn extends Janela {
  /** The smallest move into the window, and the advance at peak power that it gives. */
  alvoD: number;
  advAlvo: number;
}

/** The best whole move of a module's ignition map; null when every one knocks. */
export const buscaIgnEmPartes = (id: string, b: Build, t: Tune): Generator<void, JanelaIgn | null> =>
  lembraEmPartes(`i|${chaveDoDia(id, b, t)}`, function* () {
    const linhas: (Tentativa & { adv: number })[] = [];
    for (const v of de(-18, 12)) {
      const s = simAula(id, b, ignComToques(t, v));
      linhas.push({ ...tenta(v, s), adv: s.advPk });
      yield;
    }
    const j = janelaMelhor(linhas);
    if (!j) return null;
    const alvoD = clamp(0, j.lo, j.hi);
    return { ...j, alvoD, advAlvo: linhas.find(({ v }) => v === alvoD)!.adv };
  });

export const buscaIgn = (id: string, b: Build, t: Tune): JanelaIgn | null => deUmaVez(buscaIgnEmPartes(id, b, t));

/** The best initial timing of a distributor; null when every one knocks. The present one doesn't matter. */
export const buscaPontoCarbEmPartes = (id: string, b: Build, t: Tune): Generator<void, Janela | null> =>
  lembraEmPartes(`p|${chaveDoDia(id, b, { ...t, ponto: 0 })}`, function* () {
    const linhas: Tentativa[] = [];
    for (const ponto of de(0, 24)) {
      linhas.push(tenta(ponto, simAula(id, b, { ...t, ponto })));
      yield;
    }
    return janelaMelhor(linhas);
  });

export const buscaPontoCarb = (id: string, b: Build, t: Tune): Janela | null =>
  deUmaVez(buscaPontoCarbEmPartes(id, b, t));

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

/** Every main jet tried. The fitted one doesn't matter. */
export const buscaGicleurEmPartes = (id: string, b: Build, t: Tune): Generator<void, BuscaGicleur> =>
  lembraEmPartes(`g|${chaveDoDia(id, b, { ...t, gic: 0 })}`, function* () {
    const F = faixaLam(engineSpec(id, b));
    const tab: LinhaGicleur[] = [];
    for (const g of gicleurs()) {
      const { lamPk, ln, bo, cv } = simAula(id, b, { ...t, gic: g });
      tab.push({ g, lam: lamPk, limpo: !ln.length && !bo.length, cv });
      yield;
    }
    const limpos = tab.filter(({ limpo }) => limpo);
    const bons = limpos.filter(({ lam }) => lam >= F.lo && lam <= F.hi);
    const longe = ({ lam }: LinhaGicleur): number => Math.abs(lam - F.ideal);
    const melhor = (bons.length ? bons : limpos).reduce<LinhaGicleur | null>(
      (m, r) => (!m || longe(r) < longe(m) ? r : m),
      null,
    );
    return { tab, bons, melhor: melhor?.g ?? null, F };
  });

export const buscaGicleur = (id: string, b: Build, t: Tune): BuscaGicleur => deUmaVez(buscaGicleurEmPartes(id, b, t));

/** The right jet where it is among those at hand, else the best of them. */
export function gicleurDe({ bons, melhor, F }: BuscaGicleur, caixa: readonly number[]): number | undefined {
  if (melhor !== null && caixa.includes(melhor)) return melhor;
  const longe = ({ lam }: LinhaGicleur): number => Math.abs(lam - F.ideal);
  return bons.filter(({ g }) => caixa.includes(g)).sort((x, y) => longe(x) - longe(y))[0]?.g;
}

/** Somebody who only knows the direction finds a jet at hand on the way from the fitted one to the right one. */
export const temNoCaminho = (de: number, ate: number, caixa: readonly number[]): boolean =>
  caixa.some((g) => g !== de && g >= Math.min(de, ate) && g <= Math.max(de, ate));

/** Cells of the main fuel map that an engine without boost uses. */
const SEM_PRESSAO = 2;

/** The tune with its main fuel map scaled by that many presses of the module's key, 2 % each. */
export function mapaComToques(e: Pick<E, "turbo">, t: Tune, k: number): Tune {
  const novo = copia(t);
  const n = e.turbo ? t.injMap.length : SEM_PRESSAO;
  novo.injMap = [...aperta(t.injMap.slice(0, n), k, passoDaInjecao, ESCALA.injMap), ...t.injMap.slice(n)];
  return novo;
}

export interface BuscaMapa {
  melhor: { k: number; err: number; lam: number } | null;
  F: FaixaLam;
}

const IGUAL = 0.000001;

/** The scaling of the main fuel map that comes closest to the ideal mixture. */
export const buscaMapaEmPartes = (id: string, b: Build, t: Tune): Generator<void, BuscaMapa> =>
  lembraEmPartes(`m|${chaveDoDia(id, b, t)}`, function* () {
    const e = engineSpec(id, b);
    const F = faixaLam(e);
    let melhor: BuscaMapa["melhor"] = null;
    for (const k of de(-30, 30)) {
      const { lamPk, ln, bo } = simAula(id, b, mapaComToques(e, t, k));
      yield;
      if (ln.length || bo.length) continue;
      const err = Math.abs(lamPk - F.ideal);
      const ganha =
        !melhor || err < melhor.err - IGUAL || (Math.abs(err - melhor.err) < IGUAL && Math.abs(k) < Math.abs(melhor.k));
      if (ganha) melhor = { k, err, lam: lamPk };
    }
    return { melhor, F };
  });

export const buscaMapa = (id: string, b: Build, t: Tune): BuscaMapa => deUmaVez(buscaMapaEmPartes(id, b, t));
