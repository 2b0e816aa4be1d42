import { OPC, $ } from "../platform";
import { arredonda, clamp, ganchos, type Race } from "../core";
import { modo } from "../shell";
import { semTirarPe, type Sim } from "../sim";
import { seguraNaMao } from "./controls/hold-rule";
import { dedoNoPedal, type Pedal } from "./controls/touch-buttons";
import { pop } from "./hud/messages";
import { seguraSeEspera } from "./run/stage";
import { corrida, race } from "./state";

/** ms of the last release of a control; null while it is held. */
export const SOLTA_EM: { clutch: number | null; brake: number | null } = { clutch: null, brake: null };

const preso = { clutch: false, brake: false };

/** Pressed by the player himself; on the line the game holds the car for him at first. */
const naMao = { clutch: false, brake: false };
export function seguraPeloJogador(): void {
  naMao.clutch = naMao.brake = false;
}
export const presoNaMao = (k: Pedal): boolean => naMao[k] || dedoNoPedal(k);

function mudaPreso(k: Pedal, v: boolean): void {
  if (v) SOLTA_EM[k] = null;
  else if (preso[k]) SOLTA_EM[k] = performance.now();
  preso[k] = naMao[k] = !!v;
}

/** The held controls. Letting go of clutch or brake stamps the moment: a launch counts from there, not from the frame. */
export const keys = {
  throttle: false,
  /** Parachute asked for. */
  para: false,
  get clutch(): boolean {
    return preso.clutch;
  },
  set clutch(v: boolean) {
    mudaPreso("clutch", v);
  },
  get brake(): boolean {
    return preso.brake;
  },
  set brake(v: boolean) {
    mudaPreso("brake", v);
  },
};

export const TPS = {
  /** Touch throttle 0..1: the highest of the fingers. */
  toque: 0,
  /** What a held throttle key gives, 0.1..1. */
  limite: 1,
  /** Level by finger: "t" and the touch's identifier, "p" and the pointer's id. */
  dedos: new Map<string, number>(),
};

/** Top share of the touch throttle bar that counts as full throttle. */
export const FUNDO_BARRA = 0.4;

/** Pixels by which the touch controls are lifted off the bottom edge. */
export let tqSobe = 0;
export const poeTqSobe = (px: number): void => {
  tqSobe = px;
};

/** Throttle that the player asks for, 0..1. The cap binds the key alone, never a finger. */
export const tpsPedido = (): number => Math.max(keys.throttle ? TPS.limite : 0, TPS.toque);

/** Below this the throttle isn't on the floor. */
const FUNDO = 0.99;
/** A driven wheel that slips more may want less throttle. */
const AGARRA = 0.1;

export const peNoMeio = (): boolean => tpsPedido() > 0 && tpsPedido() < FUNDO;

/** A finger too low on the pedal, where the car wants all of it. */
export const dedoBaixo = ({ auto, fase, dist, s }: Race): boolean =>
  !auto &&
  TPS.toque > 0 &&
  peNoMeio() &&
  (fase === "tree" || (fase === "run" && s.x < dist && s.shifting <= 0 && s.slip < AGARRA));

/** A converter that its brake no longer holds. */
const empurraOFreio = ({ cx, empurra }: Sim): boolean => !!cx.conv && !cx.trava && empurra;

/** Throttle that the player's car receives: the assisted gearbox has a foot of its own. */
export function pedalCorrida(R: Race): number {
  if (!R.auto || (R.fase !== "tree" && R.fase !== "run")) return tpsPedido();
  const { s } = R;
  if (R.fase === "tree") {
    // Whoever is taught to hold the car has to, before the tree comes down. And no engine pushes through its brake.
    const espera = corrida?.aula && !R.treeTimes && !seguraNaMao(s);
    return espera || empurraOFreio(s) ? 0 : 1;
  }
  return s.x >= R.dist || (s.shifting > 0 && !semTirarPe(s)) ? 0 : 1;
}

/** Sets the cap of the throttle key. */
export function mudaLimiteTps(v: number): void {
  const limite = clamp(arredonda(v, 1), 0.1, 1);
  if (limite === TPS.limite) return;
  TPS.limite = limite;
  pop(`PEDAL ${Math.round(limite * 100)}%`, limite < 1 ? "#ffd27a" : "#43f08a");
  ganchos.somUi?.("mover");
  pintaTps();
}

/** Percentage that each control shows: the page is written only when it changes. */
const pintado = new WeakMap<Element, number>();

function mudouPintura(e: Element, porCento: number): boolean {
  if (pintado.get(e) === porCento) return false;
  pintado.set(e, porCento);
  return true;
}

function pintaAcelerador(e: HTMLElement): void {
  const tps = tpsPedido();
  const porCento = Math.round(tps * 100);
  if (!mudouPintura(e, porCento)) return;
  e.style.setProperty("--tps", tps.toFixed(3));
  e.toggleAttribute("data-cheio", porCento >= 100);
  e.classList.toggle("on", tps > 0);
  const rotulo = $(".tb-pct", e);
  if (rotulo) rotulo.textContent = `${porCento}%`;
}

function pintaLimite(e: HTMLElement): void {
  const porCento = Math.round(TPS.limite * 100);
  if (!mudouPintura(e, porCento)) return;
  e.hidden = porCento >= 100;
  const negrito = document.createElement("b");
  negrito.textContent = `Pedal ${porCento}%`;
  e.replaceChildren(...(porCento >= 100 ? [] : [negrito]));
}

/** Repaints the touch throttle and the cap display. */
export function pintaTps(): void {
  const acelerador = $(".toque > .t-acel");
  if (acelerador) pintaAcelerador(acelerador);
  const limite = $("#tps-lim");
  if (limite) pintaLimite(limite);
}

/** Releases every input. */
export function soltaTeclas(): void {
  keys.throttle = false;
  keys.clutch = false;
  keys.brake = false;
  keys.para = false;
  TPS.toque = 0;
  TPS.dedos.clear();
  pintaTps();
  for (const e of document.querySelectorAll(".toque .on")) e.classList.remove("on");
  ganchos.soltaPedaisDino?.();
}

/** The window lost the focus: nothing stays pressed, but a staged car is held on, or it would launch by itself. */
export function soltaPorFoco(): void {
  soltaTeclas();
  if (modo === "corrida") seguraSeEspera(race);
}

/**
 * Identifiers of the touches still down, or only of those that began on one kind of control. A phone's browser may let
 * its lists of touches be counted, but not walked through.
 */
export const dedosVivos = (e: TouchEvent, controle = "*"): Set<number> =>
  new Set(
    Array.from(e.touches)
      .filter((t) => (t.target as Element).closest(controle))
      .map((t) => t.identifier),
  );

/** The touch controls are pedals and a lever, not buttons. */
export const usaPedais = (): boolean => OPC.ctlToque !== "botoes";
