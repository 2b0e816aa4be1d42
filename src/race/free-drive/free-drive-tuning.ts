import { alimInj } from "../../catalogue";
import { ganchos, type Race, S } from "../../core";
import { $, el } from "../../platform";
import type { ContextoCarb } from "./tuning-records";
import { HUDV } from "../../instruments";
import { escalaTela, modo, telaDe, toast, UI } from "../../shell";
import type { Sim } from "../../sim";
import { armarLivre } from "./free-drive-car";
import { soltaTeclas } from "../input";
import { atualizaDica } from "../controls/live-tip";
import { pop } from "../hud/messages";
import { race } from "../state";
import { type LayoutMod, layoutModLivre } from "./tuning-panel-layout";

declare module "../types" {
  interface Livre {
    mod: ModLivre;
    /** What the carburettor panel works on, made once an outing. */
    modD?: ContextoCarb;
  }
}

/** The tuning panel of an outing. */
export interface ModLivre {
  /** The engine-module editor, or the carburettor panel, is open. */
  aberto: boolean;
  carb: boolean;
  /** The engine is off for the carburettor panel. */
  desligado: boolean;
  /** How far the car slid aside for it, 0..1. */
  k: number;
  lay: (LayoutMod & { chave: string }) | null;
  /** The carburettor's settings in the panel. */
  caixa: ReturnType<NonNullable<typeof ganchos.painelCarbDino>>;
  /** Where the panel and the opener were last put. */
  pos: string;
  posAbre: string;
  /** ms of the last instrument pass. */
  t: number;
}

export const modFechado = (): ModLivre => ({
  aberto: false,
  carb: false,
  desligado: false,
  k: 0,
  lay: null,
  caixa: null,
  pos: "",
  posAbre: "",
  t: performance.now(),
});

/** Speed below which the engine may be switched off, m/s. */
const PARADO = 0.3;
/** Engine speed after it is started again, rad/s: 900 rpm. */
const LENTA = 94.25;

/** What can be set from behind the wheel: null where nothing of the game can do it. */
export function regulagemLivre({ b }: Sim): "modulo" | "carb" | "serie" | null {
  if (b.ecu !== "none") return ganchos.abreModuloExp ? "modulo" : null;
  if (alimInj(b.alim)) return "serie";
  return ganchos.painelCarbDino ? "carb" : null;
}

const naTela = (R: Race): boolean => race === R && modo === "corrida" && !!R.livre && R.fase !== "fim";

/** Live views: the car is a new one after every stop. */
export function ctxModLivre(R: Race): ContextoCarb {
  const L = R.livre!;
  L.modD ??= {
    livre: true,
    id: S.cur,
    get s() {
      return R.s;
    },
    get b() {
      return R.s.b;
    },
    get t() {
      return R.s.t;
    },
    get E() {
      return R.s.E;
    },
    get ligado() {
      return !L.mod.desligado && !R.s.broke;
    },
    get marcha() {
      return R.s.gear < 0 ? "R" : R.s.gear + 1;
    },
    layQ: { W: 1, H: 1, mod: { x: 0, y: 0, w: 1, h: 1 } },
    aviso: (texto, tipo = "al") => toast(texto, tipo),
    aposAjuste: () => L.mod.caixa?.atualiza(),
    vivo: () => race === R && (L.mod.aberto || L.mod.carb),
  };
  return L.modD;
}

/** The module has a screen of its own among the instruments. */
export const telaDoModulo = (): boolean => !!HUDV.ult?.mod;

function abreModulo(R: Race, semAnimacao = false): void {
  const de = $("#livre-mod-abre")?.getBoundingClientRect() ?? null;
  const aoFechar = (): void => {
    // One that closes while the next is already open leaves that one alone.
    if (race === R && R.livre?.mod.aberto && !ganchos.moduloExpAberto?.()) fechaModLivre(R, true);
  };
  ganchos.abreModuloExp?.(de, aoFechar, { semAnimacao });
}

/** Opens the settings of the engine being driven, or closes them. */
export function abreModLivre(R = race): void {
  if (!R || !naTela(R) || R.s.broke) return;
  const { livre, s } = R;
  const { mod } = livre!;
  if (mod.aberto || mod.carb) {
    fechaModLivre(R);
    return;
  }
  const como = regulagemLivre(s);
  if (como === "serie") {
    toast("Injeção de série: sem Módulo não dá para mexer no mapa. O Módulo programável se compra na Internet.", "al");
    return;
  }
  if (como === "modulo") {
    mod.aberto = true;
    mod.lay = null;
    abreModulo(R);
  } else if (como === "carb") {
    if (!livre!.parado || s.v >= PARADO) {
      pop("PARE PARA ABRIR O CARBURADOR", "#ffd27a");
      return;
    }
    mod.carb = true;
    mod.desligado = true;
    soltaTeclas();
    ganchos.somUi?.("mover");
  }
  uiModLivre(R);
  atualizaDica();
}

/** Starts the engine with its new settings in force. */
function ligaMotor(R: Race): void {
  R.livre!.mod.desligado = false;
  if (R.fase === "fim" || R.s.broke) return;
  armarLivre(R);
  R.s.we = LENTA;
}

export function fechaModLivre(R: Race, quieto = false): void {
  const mod = R.livre?.mod;
  if (!mod) return;
  const abertos = mod.aberto || mod.carb;
  mod.aberto = false;
  ganchos.zeraModRolo?.();
  if (ganchos.moduloExpAberto?.()) ganchos.fechaModuloExp?.(true);
  mod.carb = false;
  if (mod.desligado) ligaMotor(R);
  if (abertos && !quieto) ganchos.somUi?.("mover");
  uiModLivre(R);
  if (!quieto) atualizaDica();
}

function rotuloAbre(R: Race): string {
  const { aberto, carb } = R.livre!.mod;
  const como = regulagemLivre(R.s);
  if (como === "serie") return "Injeção de série: sem Módulo";
  if (como === "modulo") return aberto ? "Fechar o Módulo" : "Abrir o Módulo: regular andando (tecla M)";
  if (carb) return "Ligar o motor";
  return R.s.E.diesel ? "Acerto do diesel (com o carro parado)" : "Carburador e distribuidor (com o carro parado)";
}

/** The instruments themselves open the settings: an invisible button lies over them. */
function botaoAbre(R: Race): HTMLElement {
  const { mod } = R.livre!;
  const botao = el("button", {
    id: "livre-mod-abre",
    type: "button",
    tabindex: -1,
    onclick: () => {
      botao.blur();
      abreModLivre();
    },
  });
  mod.posAbre = "";
  return botao;
}

/** The carburettor panel: the engine stands while it is open. */
function painelCarbLivre(R: Race): HTMLElement {
  const { mod } = R.livre!;
  mod.caixa = ganchos.painelCarbDino?.(ctxModLivre(R)) ?? null;
  mod.caixa?.atualiza();
  mod.pos = "";
  return el(
    "section",
    {
      id: "livre-carb",
      class: "painel moldura livre-carb",
      role: "dialog",
      "aria-label": R.s.E.diesel ? "Acerto do diesel" : "Carburador e distribuidor",
    },
    el(
      "header",
      { class: "fila" },
      el("b", null, "Motor desligado"),
      el("span", { class: "espaco" }),
      el(
        "button",
        { id: "livre-carb-liga", class: "btn pri", type: "button", onclick: () => fechaModLivre(R) },
        "Ligar o motor",
      ),
    ),
    mod.caixa,
  );
}

/** Brings the tuning elements in line with the state; an interface that was rebuilt has lost them. */
export function uiModLivre(R: Race): void {
  $("#livre-carb")?.remove();
  if (!naTela(R)) {
    $("#livre-mod-abre")?.remove();
    if (ganchos.moduloExpAberto?.()) ganchos.fechaModuloExp?.(true);
    return;
  }
  if (!regulagemLivre(R.s)) return;
  const { mod } = R.livre!;
  let abre = $("#livre-mod-abre");
  if (!abre) {
    abre = botaoAbre(R);
    UI.append(abre);
  }
  const rotulo = rotuloAbre(R);
  abre.title = rotulo;
  abre.setAttribute("aria-label", rotulo);
  abre.setAttribute("aria-pressed", String(mod.aberto || mod.carb));
  if (mod.aberto && !ganchos.moduloExpAberto?.()) abreModulo(R, true);
  if (mod.carb) {
    UI.append(painelCarbLivre(R));
    posModLivre(R);
  }
}

/** Puts the carburettor panel where its layout says. */
export function posModLivre(R: Race): void {
  const painel = $("#livre-carb");
  if (!painel) return;
  const { mod } = R.livre!;
  const { x, y, w, h } = layoutModLivre(R);
  const pos = [x, y, w, h].join();
  if (mod.pos === pos) return;
  mod.pos = pos;
  const largura = Math.max(w, Math.min(360, window.innerWidth - x - 12));
  Object.assign(painel.style, { left: `${x}px`, top: `${y}px`, width: `${largura}px`, maxHeight: `${h}px` });
}

/** Lays the opener over the module's screen, or over the cluster. */
function posAbre({ livre, s }: Race): void {
  const abre = $("#livre-mod-abre");
  const painel = HUDV.ult;
  if (!abre || !painel) return;
  const { x, y, w, h } = (s.b.ecu !== "none" && painel.mod) || painel.quadro;
  const [left, top] = telaDe(x, y);
  const e = escalaTela();
  const [l, t, larg, alt] = [left, top, w * e, h * e].map(Math.round);
  const pos = [l, t, larg, alt].join();
  if (livre!.mod.posAbre === pos) return;
  livre!.mod.posAbre = pos;
  Object.assign(abre.style, { left: `${l}px`, top: `${t}px`, width: `${larg}px`, height: `${alt}px` });
}

/** After every instrument pass of a free drive. */
export function hudLivre(R: Race): void {
  const { mod } = R.livre!;
  const agora = performance.now();
  const dt = Math.min(0.1, Math.max(0, (agora - mod.t) / 1000));
  mod.t = agora;
  if (mod.carb) layoutModLivre(R);
  mod.k += ((mod.carb ? 1 : 0) - mod.k) * (1 - Math.exp(-8 * dt));
  if (R.fase === "fim") return;
  posAbre(R);
  if (mod.carb) posModLivre(R);
}
