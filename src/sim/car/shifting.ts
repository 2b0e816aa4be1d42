import { relMarcha, wheelRpm } from "./gearbox";
import type { Cx, MotivoTroca, Sim } from "./record";

/** The cut of a flat up-shift. */
export const TROCA_CORTE = {
  modulos: ["m3"],
  /** Pedal, and share of the shift point, above which it cuts. */
  pedal: 0.5,
  giro: 0.8,
  /** Seconds of cut and flame, and of the flame of a pop. */
  chama: 0.1,
  estalo: 0.035,
};

/** While off, any "m3" module or flat-shift box keeps the foot down. */
export const TROCA_FISICA = { ligado: false };

/** Highest speed at which reverse can be engaged or left, m/s. */
export const RE_PARADO = 0.3;

export interface EstadoTroca {
  trocando: boolean;
  sobe: boolean;
  /** The cut runs; with fire; with a pop. */
  corte: boolean;
  fogo: boolean;
  estalo: boolean;
  motivo: MotivoTroca;
}

/** Why an up-shift would have no flat-shift cut; "aspirado": it pops without fire; "": it has one. */
export function semCorteTroca(s: Sim | null | undefined): MotivoTroca {
  if (!s || s.gear < 0 || s.gear >= s.gears.length - 1) return "marcha";
  if (s.E.diesel) return "diesel";
  if (s.cx.conv) return "automatico";
  if (!TROCA_CORTE.modulos.includes(s.E.ecu)) return "modulo";
  if (!s.cx.rapido) return "cambio";
  if (s.pedalIn <= TROCA_CORTE.pedal) return "pedal";
  if (s.embIn || s.clutch < 0.5) return "embreagem";
  if ((s.we * 60) / (2 * Math.PI) < TROCA_CORTE.giro * s.t.shift) return "giro";
  return s.E.turbo ? "" : "aspirado";
}

export const corteNaTroca = (s: Sim | null | undefined): boolean => semCorteTroca(s) === "";

function comecaTroca(s: Sim, para: number, dura: number, motivo: MotivoTroca): void {
  s.trocaDe = s.gear;
  s.gear = para;
  s.shifting = dura;
  s.trocaDur = dura;
  s.trocaEm = s.time;
  s.trocaSem = motivo;
  s.trocaFogo = motivo === "";
  s.trocaEstalo = motivo === "aspirado";
  s.trocaCorteT = 0;
}

/** True when it shifted. */
export function shiftUp(s: Sim): boolean {
  if (s.gear < 0 || s.gear >= s.gears.length - 1 || s.shifting > 0) return false;
  comecaTroca(s, s.gear + 1, s.tTroca, semCorteTroca(s));
  if (s.trocaFogo || s.trocaEstalo) {
    s.trocaCorteT = TROCA_CORTE.chama;
    s.flame = Math.max(s.flame, s.trocaFogo ? TROCA_CORTE.chama : TROCA_CORTE.estalo);
  }
  return true;
}

/** True when it shifted. A gear that over-revs the engine hurts it at once. */
export function shiftDown(s: Sim): boolean {
  if (s.gear <= 0 || s.shifting > 0) return false;
  comecaTroca(s, s.gear - 1, s.cx.tipo === "manual" ? 0.22 : s.tTroca, "reducao");
  if (wheelRpm(s) > s.E.lim + 700) s.risk += 45 * s.E.fragil;
  return true;
}

/** The shift in progress, as instruments, flames, sound and online frames read it. */
export function estadoTroca(s: Sim | null | undefined): EstadoTroca {
  if (!s) return { trocando: false, sobe: false, corte: false, fogo: false, estalo: false, motivo: "" };
  const trocando = s.shifting > 0;
  const corte = s.trocaCorteT > 0;
  return {
    trocando,
    sobe: trocando && s.trocaDe < s.gear,
    corte,
    fogo: corte && s.trocaFogo,
    estalo: corte && s.trocaEstalo,
    motivo: s.trocaSem,
  };
}

/** A strong car's tyre always turns a little faster than the road: from here on it spins. `saiu`: s since the launch. */
export const pneuAgarra = (slip: number, saiu: number): boolean => slip < 0.1 && saiu > 0.8;

/** Time for the assisted driver to shift up. */
export function deveTrocar(s: Sim): boolean {
  if (s.shifting > 0 || s.gear < 0 || (s.cx.conv && s.cxModo !== "M")) return false;
  const { shift } = s.t;
  if (wheelRpm(s) > shift) return true;
  const rpm = 60 / (2 * Math.PI);
  const rodas = s.ww * relMarcha(s) * s.final * rpm;
  return rodas > shift && s.we * rpm > shift && pneuAgarra(s.slip, s.sinceLaunch);
}

/** The up-shift keeps the foot down. */
export const trocaCravada = (ecu: string, cx: Cx): boolean =>
  TROCA_FISICA.ligado ? cx.conv !== null || (TROCA_CORTE.modulos.includes(ecu) && cx.rapido) : ecu === "m3" || cx.flat;

export const semTirarPe = (s: Sim): boolean => trocaCravada(s.E.ecu, s.cx);

const podeMexerNaRe = (s: Sim, embreagem: boolean): boolean => s.shifting <= 0 && s.v <= RE_PARADO && embreagem;

/** `embreagem`: the clutch, or the brake of a converter car, is pressed. True when reverse was engaged. */
export function engataRe(s: Sim | null | undefined, embreagem: boolean): boolean {
  if (!s || s.gear < 0 || s.broke || !podeMexerNaRe(s, embreagem)) return false;
  s.gear = -1;
  return true;
}

/** True when reverse was left. */
export function saiDaRe(s: Sim | null | undefined, embreagem: boolean): boolean {
  if (!s || s.gear >= 0 || !podeMexerNaRe(s, embreagem)) return false;
  s.gear = 0;
  return true;
}
