import { part } from "../../catalogue";
import { type Build, type Tune, fmt2 } from "../../core";
import {
  buscaGicleur,
  buscaIgn,
  buscaMapa,
  buscaPontoCarb,
  ignComToques,
  mapaComToques,
} from "../tutor/setup-searches";
import { compostoDe, copia, type E, engineSpec } from "../../sim";
import type { PaginaEcu } from "../module/module-state";
import { chaveRef, lembraRef } from "./reference-cache";
import { frase } from "../../i18n";

/** A setting of the player's beside the one that the simulation found. */
export interface LinhaRef {
  k: "mistura" | "ponto" | "psi" | "shift" | "largada";
  nome: string;
  seu: string;
  ref: string;
  /** How many steps a whole map moves; null for a setting with a value of its own. */
  passos: number | null;
  /** It is where it should be. */
  ok: boolean;
  /** Otherwise: it has to grow. */
  mais: boolean;
  nota: string;
  /** Where it is set. */
  onde: { j: "oficina"; sel: string } | { j: "modulo"; pag: PaginaEcu };
}

export interface AcertoRef {
  linhas: LinhaRef[];
  /** The tune with every reference written in; null without an engine. */
  motor: { E: E; tR: Tune } | null;
}

const toques = (k: number): string => (k === 0 ? "como está" : `TUDO ${k > 0 ? "+" : "\u2212"} ${Math.abs(k)}`);

/** Mixture: the jet, or the scaling of the fuel map. Writes what it found into `tR`. */
function mistura(id: string, b: Build, E: E, tR: Tune): LinhaRef | null {
  const verde = (F: { verde: readonly [number, number] }): string =>
    `faixa verde ${fmt2(F.verde[0])}–${fmt2(F.verde[1])}`;
  if (!E.injecao) {
    const { tab, bons, melhor, F } = buscaGicleur(id, b, tR);
    if (melhor === null) return null;
    const seu = tR.gic;
    const lam = (g: number): string => {
      const r = tab.find((l) => l.g === g);
      return r ? fmt2(r.lam) : "—";
    };
    tR.gic = melhor;
    return {
      k: "mistura",
      nome: "Gicleur principal",
      seu: String(seu),
      ref: String(melhor),
      passos: null,
      ok: seu === melhor || bons.some(({ g }) => g === seu),
      mais: melhor > seu,
      nota: `λ no pico: ${lam(seu)} → ${lam(melhor)} (${verde(F)})`,
      onde: { j: "oficina", sel: "alim" },
    };
  }
  const { melhor, F } = buscaMapa(id, b, tR);
  if (!melhor) return null;
  tR.injMap = mapaComToques(E, tR, melhor.k).injMap;
  return {
    k: "mistura",
    nome: "Mapa de injeção",
    seu: "como está",
    ref: toques(melhor.k),
    passos: melhor.k,
    ok: melhor.k === 0,
    mais: melhor.k > 0,
    nota: `λ no pico ≈ ${fmt2(melhor.lam)} (${verde(F)}); cada toque é 2%`,
    onde: { j: "modulo", pag: "inj" },
  };
}

/** Timing, searched with the mixture of `tR`, which takes it. */
export function linhaDoPonto(id: string, b: Build, tR: Tune): LinhaRef | null {
  if (b.ecu === "none") {
    const j = buscaPontoCarb(id, b, tR);
    if (!j) return null;
    const seu = tR.ponto;
    const ok = seu >= j.lo && seu <= j.hi;
    if (!ok) tR.ponto = j.melhor;
    return {
      k: "ponto",
      nome: "Ponto inicial",
      seu: `${seu}°`,
      passos: null,
      ref: j.lo === j.hi ? `${j.lo}°` : frase("{0} a {1}", `${j.lo}°`, `${j.hi}°`),
      ok,
      mais: seu < j.lo,
      nota: `o melhor sem detonar ≈ ${Math.round(j.best)} cv`,
      onde: { j: "oficina", sel: "ign" },
    };
  }
  const j = buscaIgn(id, b, tR);
  if (!j) return null;
  tR.ignRpm = ignComToques(tR, j.alvoD).ignRpm;
  return {
    k: "ponto",
    nome: "Mapa de ignição",
    seu: "como está",
    ref: toques(j.alvoD),
    passos: j.alvoD,
    ok: j.alvoD === 0,
    mais: j.alvoD > 0,
    nota: `≈ ${Math.round(j.advAlvo)}° no pico, sem detonar; cada toque é 1°`,
    onde: { j: "modulo", pag: "ign" },
  };
}

function calibragem(b: Build, tR: Tune): LinhaRef {
  const { ideal } = compostoDe(b.pneu);
  const seu = tR.psi;
  tR.psi = ideal;
  return {
    k: "psi",
    nome: "Calibragem",
    seu: `${seu} psi`,
    ref: `${ideal} psi`,
    passos: null,
    ok: Math.abs(seu - ideal) <= 1,
    mais: ideal > seu,
    nota: `${part("pneu", b.pneu)?.nome ?? "Pneu"}: faixa ideal perto de ${ideal} psi`,
    onde: { j: "oficina", sel: "pneu" },
  };
}

/** The setup that the simulation finds best with the parts that are fitted. */
export function refAcerto(id: string, b: Build, t: Tune): AcertoRef {
  if (b.falta?.includes("motor")) return { linhas: [], motor: null };
  return lembraRef(chaveRef("a", id, b, t), () => {
    const E = engineSpec(id, b);
    const tR = copia(t);
    // A diesel has neither jets nor spark.
    const doMotor = E.diesel ? [] : [mistura(id, b, E, tR), linhaDoPonto(id, b, tR)];
    const linhas = [...doMotor, calibragem(b, tR)].filter((l) => l !== null);
    return { linhas, motor: { E, tR } };
  });
}
