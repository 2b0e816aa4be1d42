import { type Build, clamp, type Tune } from "../../core";
import { type ClimaMotor, DUTY_MAX, dynoSweep, engineSpec, MAP_PTS, mapInterp, RPM_BANDS } from "../../sim";
import { ultimaPuxada } from "../../save";

/** What the probe tells at one point of a pull, stored or simulated. */
export interface PontoLido {
  rpm: number;
  lam: number;
  boost: number;
  duty: number;
  /** The fuel pump ran short. */
  bomba: boolean;
  /** Closed-loop correction that was at work, a fraction. */
  malha: number;
}

/** New corrections by engine speed, and where the pull couldn't tell. */
export interface SugestaoAcerto {
  injRpm: number[];
  /** Bands whose value changes. */
  mudou: number[];
  /** rpm of the bands where more injection time adds no fuel. */
  limitado: number[];
  /** rpm of the bands that the pull doesn't reach. */
  semLeitura: number[];
}

/** The readings of all points between two neighbours of a pressure. */
export interface LeituraMap {
  lam: number;
  knock: boolean;
  n: number;
}

/** Furthest that a point may lie from the speed that it is read for, rpm. */
const PERTO = 300;
/** Below this speed a pull is still coming up, rpm. */
const RPM_MIN_MAP = 2500;
/** The vacuum point only takes real vacuum, bar. */
const VACUO = -0.1;
/** Injectors this busy have nothing left to give. */
const DUTY_LIMITE = 0.97 * DUTY_MAX;
/** Largest correction either way, %. */
const CORR_MAX = 50;
const PASSADAS = 4;

/** The point of a pull that stands for an engine speed; the slower one of two equally near. */
export function lidoPorRpm<P extends { rpm: number }>(px: readonly P[] | null | undefined, rpm: number): P | null {
  let perto: P | null = null;
  let menor = PERTO;
  for (const p of px ?? []) {
    const longe = Math.abs(p.rpm - rpm);
    if (longe < menor || (!perto && longe === menor)) {
      perto = p;
      menor = longe;
    }
  }
  return perto;
}

/** What the probe read around pressure point `i`. */
export function lidoPorMap(
  px: readonly { rpm: number; boost: number; lam: number; kn: boolean }[] | null | undefined,
  i: number,
): LeituraMap | null {
  const de = i > 0 ? (MAP_PTS[i - 1] + MAP_PTS[i]) / 2 : -9;
  const ate = i < MAP_PTS.length - 1 ? (MAP_PTS[i] + MAP_PTS[i + 1]) / 2 : 9;
  const pontos = (px ?? []).filter(
    (p) => p.rpm >= RPM_MIN_MAP && p.boost >= de && p.boost < ate && (MAP_PTS[i] >= 0 || p.boost < VACUO),
  );
  const n = pontos.length;
  return n ? { lam: pontos.reduce((s, p) => s + p.lam, 0) / n, knock: pontos.some((p) => p.kn), n } : null;
}

/** Correction by engine speed that would have brought every band of the pull to its target. Changes nothing. */
export function sugestaoAcerto(
  id: string,
  b: Build,
  t: Tune,
  px: readonly PontoLido[] | null | undefined,
): SugestaoAcerto {
  const s: SugestaoAcerto = { injRpm: [...t.injRpm], mudou: [], limitado: [], semLeitura: [] };
  if (!px?.length || !(t as Partial<Tune>).lamAlvo?.length) return s;
  const { tMorto } = engineSpec(id, b);
  RPM_BANDS.forEach((rpm, i) => {
    const p = lidoPorRpm(px, rpm);
    if (!p) {
      s.semLeitura.push(rpm);
    } else if (p.bomba || p.duty >= DUTY_LIMITE) {
      s.limitado.push(rpm);
    } else {
      // What the closed loop was adding moves into the map.
      const fator = (p.lam / mapInterp(t.lamAlvo, p.boost)) * (1 + (p.malha || 0));
      const base = mapInterp(t.injMap, p.boost);
      const atual = base * (1 + t.injRpm[i] / 100);
      const novo = ((atual - tMorto) * fator + tMorto) / base - 1;
      const corr = Math.round(clamp(novo * 100, -CORR_MAX, CORR_MAX)) + 0;
      if (!Number.isFinite(corr) || corr === t.injRpm[i]) return;
      s.injRpm[i] = corr;
      s.mudou.push(i);
    }
  });
  return s;
}

/** Writes what the stored pull suggests into the tune. The caller saves. */
export function aplicarAutoAcerto(id: string, b: Build, t: Tune): SugestaoAcerto {
  const s = sugestaoAcerto(id, b, t, ultimaPuxada());
  t.injRpm = s.injRpm;
  return s;
}

/**
 * Sets the mixture by simulated pulls in that air (standard air without one): boost, closed loop and pump move with
 * each correction. The caller saves.
 */
export function autoajuste(id: string, b: Build, t: Tune, cl?: ClimaMotor | null): SugestaoAcerto {
  let s = sugestaoAcerto(id, b, t, null);
  for (let i = 0; i < PASSADAS; i++) {
    s = sugestaoAcerto(id, b, t, dynoSweep(id, b, t, cl));
    t.injRpm = s.injRpm;
  }
  return s;
}
