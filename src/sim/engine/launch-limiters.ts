import { nivelDoModulo } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { clamp } from "../../core/numbers";
import type { Sim } from "../car/record";
import { potencia } from "../exact-math";
import { escalaGiro } from "./boost";
import type { E } from "./engine";

/** Build-up of the launch limiter on the player's car; the lists go by its phases 1 to 4. */
export const F2S = {
  /** Dip of each cut, rpm, and how hard the cut drags. */
  fundo: [360, 240, 110, 0],
  forca: [1.3, 2.6, 4, 1],
  /** Lost per second when nothing holds it. */
  volta: 3.5,
  /** Seconds that it takes without a turbo. */
  tempoAsp: 0.8,
};

/** Share of the boost target that the 3-step holds. */
export const F3S = 0.3;
/** Seconds on the launch limiter after which an engine without turbo pops. */
export const SEG_ESTALO_ASP = 1.2;

/** Modules with a 2-step of their own ignore a 3-step part. */
export const ecuAceita3Step = (ecu: string | null | undefined): boolean => nivelDoModulo(ecu) < 2;

export const tem3Step = (b: Build): boolean => !!b.step3 && b.step3 !== "nao" && ecuAceita3Step(b.ecu);

/** The engine has a 2-step: that of its module, or of a diesel module. */
export const tem2Step = (e: E): boolean => e.modulo >= 2 || !!e.diesel?.twostep;

/** A launch limiter is ready. */
export const temCorteLargada = (s: Sim): boolean =>
  (tem2Step(s.E) && s.t.twostep > 0) || (s.E.step3 && s.t.largada > 0);

/** Empties the build-up: the player's car builds it on the line. */
export function zera2s(s: Sim): Sim {
  s.f2s = 0;
  s.c2s = false;
  s.vivo2s = true;
  return s;
}

export const fase2s = (f: number): 1 | 2 | 3 | 4 => (f >= 0.75 ? 4 : f >= 0.5 ? 3 : f >= 0.25 ? 2 : 1);

/** Phase of the limiter that holds the engine; 0 when none does. */
export const fase2sDe = (s: Sim): 0 | 1 | 2 | 3 | 4 => (s.em2s || s.em3s ? fase2s(s.f2s) : 0);

/** Share of the limiter's boost, and of its advance, at that build-up. */
export const kBoost2s = (f: number): number => (f >= 0.85 ? 1 : Math.max(0, f / 0.85));
export const kPonto2s = (f: number): number => (f >= 0.85 ? 1 : clamp((f - 0.15) / 0.7, 0, 1));

/** Seconds that the build-up takes. */
export const tempo2s = (e: E): number =>
  e.turbo && !e.turbo.mec ? clamp(0.9 * potencia((e.turbo.tau || 0.3) / 0.3, 0.9), 0.8, 2.2) : F2S.tempoAsp;

/** Share of the boost target that an ignition cut holds: the later the spark, the more. */
export const fator2s = (t: Tune): number => clamp(0.25 + (20 - (t.ponto2s ?? 10)) * 0.025, 0.2, 0.95);

/** Whether the 2-step lamp is lit at that moment (seconds): it blinks faster from phase to phase. */
export function luz2s(s: Sim, agora = performance.now() / 1000): boolean {
  const fase = fase2sDe(s);
  if (fase === 0 || fase === 4) return fase === 4;
  return Math.floor(agora * [4, 7, 12][fase - 1]) % 2 === 0;
}

/** How the launch limiter sounds: "" when none holds the engine. */
export function corte2sDe(s: Sim): "" | "limpo" | "estalo" | "2step" {
  const fase = fase2sDe(s);
  if (!fase) return "";
  if (s.corteInj || s.E.diesel) return "limpo";
  if (!s.E.turbo || s.E.turbo.mec) return s.seg2s >= SEG_ESTALO_ASP ? "estalo" : "limpo";
  return fase >= 3 ? "2step" : fase === 2 ? "estalo" : "limpo";
}

/** Launch rpm that a turbo engine or a diesel wants; null for the others. */
export function largadaTurbo(e: E, t?: Tune | null): number | null {
  if (e.diesel) return Math.round((0.62 * e.lim) / 100) * 100;
  if (!e.turbo || e.turbo.mec) return null;
  const enche = Math.round((1.55 * e.turbo.s0 * escalaGiro(e.vd)) / 100) * 100;
  return clamp(enche, 3800, Math.max(3800, (t ? t.limiter : e.lim) - 700));
}

/** The engine vents through a blow-off valve. */
export const temAlivio = (e: E): boolean => !!e.turbo && (!e.turbo.mec || e.turbo.tipo === "centr");
