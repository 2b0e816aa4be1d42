import { estadoPneuEixos, G, type Sim, tem2Step, type TraceRow } from "../../sim";
import { arredonda, type Build, clamp, porBuild } from "../../core";
import {
  botaoLargadaDe,
  type CambioPiloto,
  cambioDoBuild,
  cambioPiloto,
  duracaoTrocaDe,
  GESTO_PILOTO,
} from "./driver-gearbox";
import type { RivalDoTicket } from "../../rules";

/** Where the hands are. */
export const MAOS_PILOTO = {
  volante: "volante",
  alavanca: "alavanca",
  botao2s: "botao2s",
  paraquedas: "paraquedas",
  botaoMarcha: "botaoMarcha",
} as const;
export type MaoPiloto = keyof typeof MAOS_PILOTO;

/** What the driver does in one frame, the same for the player, a rival's trace and a remote car. */
export interface EstadoPiloto {
  troca: {
    ativa: boolean;
    /** Progress 0..1, and length in s. */
    t: number;
    dur: number;
    /** Gears before and after, counted from 1. */
    de: number;
    para: number;
    sobe: boolean;
    /** The hand's part, which may outlast the shift. */
    gesto: { ativa: boolean; t: number; dur: number };
  };
  cambio: CambioPiloto;
  /** From 1; −1 in reverse. */
  marcha: number;
  /** Steering wheel, −1..1. */
  volante: number;
  /** g; the others 0..1. */
  corpo: { acel: number; freia: number; treme: number; paraquedas: number };
  maos: { esq: MaoPiloto; dir: MaoPiloto };
  origem: "fisica" | "traco" | "rede";
}

declare module "../../core/records" {
  interface EstadoDesenho {
    /** What the driver of a replayed or remote car does. */
    pilotoEst?: EstadoPiloto | null;
  }
}

/** The last gear change of a car that is only replayed: gears before and after, and its time. */
export interface MemoriaDeMarcha {
  g: number;
  de: number | null;
  t0: number;
}

declare module "../../rules/rivals/ticket-rival" {
  interface RivalDoTicket {
    _pilG?: MemoriaDeMarcha | null;
  }
}

const VOLTA = 2 * Math.PI;

interface Mexida {
  t?: number;
  slip?: number;
  treme?: number;
  /** A burst tyre pulls the wheel to one side. */
  puxa?: number;
  /** The front wheels are in the air. */
  noAr?: number;
  anda?: boolean;
}

const umOuZero = (v = 0): number => (Number.isFinite(v) ? clamp(v, 0, 1) : 0);

/** How far the steering wheel is turned, −1..1. */
export function volantePiloto(x: Mexida): number {
  const t = Number.isFinite(x.t) ? x.t! : 0;
  const patina = x.anda
    ? umOuZero(x.slip) * 0.55 * (0.7 * Math.sin(VOLTA * 2.7 * t) + 0.3 * Math.sin(VOLTA * 4.3 * t + 1.3))
    : 0;
  const soma = patina + umOuZero(x.treme) * 0.35 * Math.sin(VOLTA * 11 * t) - umOuZero(x.puxa) * 0.6;
  return arredonda(clamp(soma * (1 - 0.85 * umOuZero(x.noAr)), -1, 1), 3);
}

export interface PartesDoPiloto extends Mexida {
  origem: EstadoPiloto["origem"];
  cambio?: CambioPiloto;
  marcha: number;
  /** Length of a gear change, s. */
  dur?: number;
  /** Gear before the last change, and s since it. */
  de?: number | null;
  desde?: number | null;
  /** Known for certain: a change runs, and its progress. */
  trocando?: boolean;
  tTroca?: number;
  /** g. */
  acel?: number;
  paraquedas?: number;
  botao2s?: boolean;
}

export function montaEstadoPiloto(o: PartesDoPiloto): EstadoPiloto {
  const { marcha, de, desde, cambio = "h" } = o;
  const dur = Math.max(0, o.dur ?? 0);
  const durGesto = Math.max(dur, GESTO_PILOTO[cambio]);
  const trocou = desde != null && desde >= 0 && de != null && de !== marcha && marcha > 0;
  const ativa = trocou && (o.trocando ?? desde < dur);
  const gesto = trocou && cambio !== "auto" && desde < durGesto;
  const mexe = ativa || gesto;
  const acel = Number.isFinite(o.acel) ? clamp(o.acel!, -4, 7) : 0;
  const paraquedas = umOuZero(o.paraquedas);
  const puxando = paraquedas > 0 && paraquedas < 1;
  return {
    troca: {
      ativa,
      t: ativa && dur > 0 ? arredonda(clamp(o.tTroca ?? desde / dur, 0, 1), 3) : 0,
      dur: arredonda(dur, 3),
      de: mexe ? de : marcha,
      para: marcha,
      sobe: mexe && marcha > de,
      gesto: {
        ativa: gesto,
        t: gesto ? arredonda(clamp(desde / durGesto, 0, 1), 3) : 0,
        dur: arredonda(durGesto, 3),
      },
    },
    cambio,
    marcha,
    volante: volantePiloto(o),
    corpo: {
      acel: arredonda(acel, 2),
      freia: arredonda(clamp(-acel / 1.5, 0, 1), 2),
      treme: arredonda(umOuZero(o.treme), 2),
      paraquedas: arredonda(paraquedas, 2),
    },
    maos: {
      esq: o.botao2s ? "botao2s" : "volante",
      dir: gesto ? (cambio === "botao" ? "botaoMarcha" : "alavanca") : puxando ? "paraquedas" : "volante",
    },
    origem: o.origem,
  };
}

/** How much the lifted front takes the weight off the steering; art pixels. */
const frenteNoAr = (wheelie: number): number => clamp((wheelie - 12) / 20, 0, 1);

/** The car jerks for a moment after the launch. */
function tremorDaLargada({ launched, sinceLaunch, susp }: Sim): number {
  if (!launched || sinceLaunch >= 0.7 || !susp?.choque) return 0;
  return Math.min(1, susp.choque / 0.12) * Math.sin((Math.PI * sinceLaunch) / 0.7);
}

/** The driver of the player's car. */
export function estadoPiloto(s: Sim | null | undefined): EstadoPiloto | null {
  if (!s?.b) return null;
  const dur = s.trocaDur || s.tTroca || 0;
  const trocando = s.shifting > 0;
  const pneus = estadoPneuEixos(s);
  const botao = tem2Step(s.E) || s.E.step3 || s.cx.trava;
  return montaEstadoPiloto({
    origem: "fisica",
    cambio: cambioPiloto(s.cx, s.cxModo),
    marcha: s.gear < 0 ? -1 : s.gear + 1,
    dur,
    de: s.trocaDe + 1,
    desde: s.time - s.trocaEm,
    trocando,
    tTroca: trocando && dur > 0 ? 1 - s.shifting / dur : undefined,
    t: s.time,
    slip: Math.max(0, s.slip),
    anda: s.launched || s.v > 0.3,
    treme: Math.max(tremorDaLargada(s), pneus?.treme ? 1 : 0),
    puxa: pneus?.puxa ?? 0,
    noAr: frenteNoAr(s.wheelie),
    acel: ((s.gear < 0 ? -1 : 1) * s.a) / G,
    paraquedas: s.chute,
    botao2s: s.em2s || s.em3s || (!s.launched && !s.livre && botao),
  });
}

/** Follows the gears of a replayed car; going back in time starts it anew. */
function lembraMarcha(antes: MemoriaDeMarcha | null | undefined, g: number, t: number): MemoriaDeMarcha {
  if (!antes || t < antes.t0) return { g, de: null, t0: t };
  return antes.g === g ? antes : { g, de: antes.g, t0: t };
}

/** How a car that nobody drives changes gear, and the time that it takes, s. */
const trocaDoBuild = porBuild((car, b) => ({ cambio: cambioDoBuild(b, "D", car), dur: duracaoTrocaDe(b) }));

/** The driver of a rival or ghost at `rt` s of its run; `q` is the row before `p`. */
export function estadoPilotoTraco(
  rival: RivalDoTicket | null | undefined,
  p: TraceRow | null | undefined,
  rt: number,
  q?: TraceRow | null,
): EstadoPiloto | null {
  if (!rival?.b) return null;
  const { b, car } = rival;
  const { cambio, dur } = trocaDoBuild(car, b);
  if (!p || !(rt > 0)) {
    rival._pilG = null;
    return montaEstadoPiloto({ origem: "traco", cambio, dur, marcha: 1, botao2s: botaoLargadaDe(b) });
  }
  const [agora, , v, , , slip, , , wheelie, , , paraquedas, marcha] = p;
  const [antes, , vAntes] = q ?? p;
  const g = marcha > 0 ? Math.floor(marcha) : null;
  if (g) rival._pilG = lembraMarcha(rival._pilG, g, rt);
  const memoria = g ? rival._pilG : null;
  return montaEstadoPiloto({
    origem: "traco",
    cambio,
    dur,
    marcha: g ?? 1,
    de: memoria?.de,
    desde: memoria?.de != null ? rt - memoria.t0 : null,
    t: rt,
    slip,
    anda: true,
    noAr: frenteNoAr(wheelie || 0),
    acel: antes < agora ? (v - vAntes) / (agora - antes) / G : 0,
    paraquedas,
  });
}

/** The bits of a network sample's flags that the driver answers to. */
export interface BitsDaRede {
  burn: number;
  solto: number;
  corte: number;
  estalo: number;
}
const BITS: BitsDaRede = { burn: 16, solto: 8, corte: 64, estalo: 256 };

/** One sample of a remote car. */
export interface AmostraRemota {
  f: number;
  ms: number;
  /** Gear from 1, speed in m/s, smoke, front lift in art pixels, m/s², parachute. */
  g?: number;
  v: number;
  fu?: number;
  wh?: number;
  a?: number;
  pa?: number;
}

/** The driver of a remote car; its gear memory lives on the replay track `T`. */
export function estadoPilotoRemoto(
  T: { pil?: MemoriaDeMarcha | null } | null | undefined,
  op: { b: Build; carro?: string; car?: string } | null | undefined,
  e: AmostraRemota | null | undefined,
  F: BitsDaRede = BITS,
): EstadoPiloto | null {
  if (!T || !op?.b || !e) return null;
  const { b } = op;
  const tem = (bit: number): boolean => (e.f & bit) !== 0;
  const t = e.ms / 1000;
  const frita = tem(F.burn);
  const g = Number.isFinite(e.g) ? Math.trunc(e.g!) : 0;
  T.pil = g > 0 && !frita ? lembraMarcha(T.pil, g, t) : null;
  const { pil } = T;
  return montaEstadoPiloto({
    origem: "rede",
    cambio: cambioDoBuild(b, "D", op.carro ?? op.car ?? ""),
    dur: duracaoTrocaDe(b),
    marcha: g > 0 ? g : e.v < -0.05 ? -1 : 1,
    de: pil?.de,
    desde: pil?.de != null ? t - pil.t0 : null,
    t,
    slip: frita ? 0 : e.fu,
    anda: tem(F.solto) && !frita,
    noAr: frenteNoAr(e.wh ?? 0),
    acel: frita ? 0 : (e.a ?? 0) / G,
    paraquedas: e.pa,
    botao2s: !frita && (tem(F.corte) || tem(F.estalo) || (!tem(F.solto) && botaoLargadaDe(b))),
  });
}
