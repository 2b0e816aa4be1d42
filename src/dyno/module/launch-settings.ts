/*
 * Builds the settings list for limiters, launch and idle as `ItemEcu` entries. Every entry closes
 * over the same live tune: `get` reads it, `set` writes to it, and `passoItem` moves between the
 * two within the bounds in `o`. The entries offered depend on the module's level, on the engine
 * and on whether a limiter's cut can be chosen.
 */
import { nivelDoModulo } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { mudaCorte } from "../../save";
import {
  BURN_MOD_MIN,
  type E,
  ESCALA,
  type Escala,
  escala2Step,
  escalaBurnMod,
  escalaCorte,
  escalaShift,
  fator2s,
  type Limitador,
  lentaDe,
  lentaNatural,
  passoCorte,
  type RecursosModulo,
  temEscolhaCorte,
  textoLenta,
} from "../../sim";
import { fase2sVivaTxt } from "./launch-phase";
import type { ItemEcu } from "./map-steps";
import { fmtRpm } from "./module-formats";

type CampoRpm = "shift" | "twostep";

/**
 * Gives a list of one or none, so that the caller can spread it and an engine without a choice of
 * cut gets no row.
 */
function corte(nome: string, E: E, t: Tune, qual: Limitador): ItemEcu[] {
  if (!temEscolhaCorte(E, qual)) return [];
  const { get, set, o } = passoCorte(E, t, qual);
  return [{ nome, get, set, o }];
}

function misturaDaLenta(v: number): string {
  if (v === 0) return "0";
  return v > 0 ? `+${v} (mais rica)` : `${v} (mais pobre)`;
}

function lenta(E: E, t: Tune, completo: boolean, malha: boolean): ItemEcu[] {
  const alvo: ItemEcu = {
    nome: "Lenta alvo",
    // A stored 0 shows the engine's natural idle, and the first step starts from there instead of
    // from 0.
    get: () => t.lentaRpm || lentaNatural(E),
    set: (v) => {
      t.lentaRpm = v;
    },
    o: {
      ...ESCALA.lentaRpm,
      // The second half is worked out from the tune and not from `v`, so it describes the speed
      // already stored.
      fmt: (v) => [fmtRpm(v), textoLenta(lentaDe(E, t))].join(" · "),
    },
  };
  const mistura: ItemEcu = {
    nome: "Mistura da lenta",
    get: () => t.lentaMist || 0,
    set: (v) => {
      t.lentaMist = v;
    },
    o: {
      ...ESCALA.lentaMist,
      fmt: (v) => misturaDaLenta(v) + (malha ? " · a malha corrige" : ""),
    },
  };
  return completo ? [alvo, mistura] : [alvo];
}

/** Limiters, launch and idle, in the order of the list. */
export function itensDeLargada(b: Build, t: Tune, E: E, R: RecursosModulo | null): ItemEcu[] {
  const completo = nivelDoModulo(b.ecu) > 1;
  // `max` is a function because another setting can move it while the list is on screen; `depois`
  // runs at each formatting, so its text stays current.
  const giro = (nome: string, campo: CampoRpm, escala: (t: Tune) => Escala, depois = () => ""): ItemEcu => ({
    nome,
    get: () => t[campo],
    set: (v) => {
      t[campo] = v;
    },
    o: { ...escala(t), max: () => escala(t).max, fmt: (v) => fmtRpm(v) + depois() },
  });
  const do2Step: ItemEcu[] = [
    giro("2-step (rotação)", "twostep", escala2Step, fase2sVivaTxt),
    {
      nome: "Ponto no 2-step",
      get: () => t.ponto2s,
      set: (v) => {
        t.ponto2s = v;
      },
      o: {
        ...ESCALA.ponto2s,
        // The filling is worked out on a copy of the tune that holds `v`, so formatting changes
        // nothing.
        fmt: (v) => `${v}° · enche ${Math.round(100 * fator2s({ ...t, ponto2s: v }))}%`,
      },
    },
    ...corte("Corte do 2-step", E, t, "2s"),
  ];
  const tracao: ItemEcu = {
    nome: "Controle de tração",
    get: () => t.tc,
    set: (v) => {
      t.tc = v;
    },
    o: { ...ESCALA.tc, fmt: (v) => (v ? `${v}% de patinação` : "desligado") },
  };
  const burnout: ItemEcu = {
    nome: "Limitador de burnout",
    // When off, this reads as the bottom of the scale rather than 0, so one step up reaches a
    // working speed. `set` turns anything below `BURN_MOD_MIN` back into 0.
    get: () => (t.burnMod >= BURN_MOD_MIN ? t.burnMod : escalaBurnMod(t).min),
    set: (v) => {
      t.burnMod = v < BURN_MOD_MIN ? 0 : v;
    },
    o: {
      ...escalaBurnMod(t),
      max: () => escalaBurnMod(t).max,
      fmt: (v) => (v < BURN_MOD_MIN ? "desligado" : fmtRpm(v)),
    },
  };
  return [
    {
      nome: "Corte de rotação",
      get: () => t.limiter,
      // Goes through `mudaCorte` instead of a plain assignment, because lowering the limiter must
      // take the shift light down with it.
      set: (v) => void mudaCorte(t, v),
      o: { ...escalaCorte(E), fmt: fmtRpm },
    },
    giro("Shift light", "shift", escalaShift),
    ...(completo ? do2Step : []),
    ...corte("Corte do 3-step", E, t, "3s"),
    ...corte("Corte final", E, t, "fim"),
    ...(nivelDoModulo(b.ecu) === 3 ? [tracao] : []),
    ...(completo ? [burnout] : []),
    ...(E.injecao ? lenta(E, t, completo, !!t.malha && !!R?.malha) : []),
  ];
}
