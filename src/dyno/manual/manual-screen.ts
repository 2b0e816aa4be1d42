/*
 * Assembles the controls and live panel for driving the car on the roller by hand, and hooks them
 * to the run record `D`. montaDinoManual resumes or opens a session, copies the caller's options
 * into `D`, builds the elements and leaves their handles in `D.ui`, then starts the loop and
 * forces a first refresh. Buttons don't change the engine here: they call the driving, datalogger
 * and norm functions, which work on the shared record. The caller gets back the elements, plus two
 * functions that place the floating ones.
 */
import { fotoDoRosto } from "../../characters";
import { el, K, nomeTecla, OPC } from "../../platform";
import { estiloQuadro } from "../../instruments";
import { temToque } from "../../shell";
import { emFatias, fmt2 } from "../../core";
import type { Puxada } from "../auto/pull-points";
import type { JanelaLivre } from "../auto/upright-layout";
import { ligaToqueModuloRolo } from "../indash/module-dash-touch";
import { abreModuloExp } from "../module/pop-out";
import { abreDaBancada } from "../reference/where-to-set";
import { painelCarbDino } from "./carburettor-panel";
import { fatorDino, NORMAS, normaDino, trocaNorma } from "./climate-factors";
import { adiantaQuadroDino } from "./dash-drawing";
import { layoutQuadroDino } from "./dash-layout";
import { dinoAbreLog, painelLogDino } from "./datalogger";
import { dinoLigaMotor, dinoMarcha } from "./driving";
import { dinoAposAjuste, dinoAviso } from "./operator";
import { type LugarManual, type PainelEmPe, posicionaManual, posicionaManualEmPe } from "./placement";
import { iniciaLacoDino } from "./run-loop";
import { type DinoMan, dinoMan, poeDinoMan } from "./run-record";
import { dinoAtualizaUi } from "./screen-refresh";
import { encerraDino, mesmoCarroNoRolo, novaSessaoDino } from "./session";
import { controlesDoRolo } from "./touch";

/** What the screen of the run is made of. */
export interface TelaManual {
  vivo: HTMLElement;
  /** The instruments, and the big screen. */
  cq: HTMLCanvasElement;
  cv: HTMLCanvasElement;
  fala: HTMLElement;
  falaTxt: HTMLElement;
  msg: HTMLElement;
  liga: HTMLButtonElement;
  retifica: HTMLElement;
  /** Keyboard layout only. */
  marcha: HTMLElement | null;
  tpsTxt: HTMLElement | null;
  carb: ReturnType<typeof painelCarbDino>;
  relBt: HTMLButtonElement;
  logBt: HTMLButtonElement;
  logBox: HTMLElement;
  abreRel: ((v: boolean) => void) | null;
  pintaNorma(): void;
  /** Last refresh, ms. */
  ult: number;
}

/**
 * The canvas of the big screen belongs to the caller and is only passed on to `D.ui`. With a null
 * `abreRel` the report button still clears its flag and calls dinoAbreLog(false), but opens
 * nothing.
 */
export interface OpcoesManual {
  cv: HTMLCanvasElement;
  perDyno: number;
  abreRel: ((v: boolean) => void) | null;
  aoMedir: ((pts: Puxada) => void) | null;
}

/**
 * `corpo` holds the controls in reading order, `extras` the parts placed on their own. Placing
 * rewrites the whole inline style of the live panel and the datalogger box, so inline styles set
 * elsewhere on them don't last.
 */
export interface ManualMontado {
  corpo: HTMLElement[];
  extras: HTMLElement[];
  posiciona(l: LugarManual): { direita: number };
  posicionaEmPe(l: JanelaLivre): PainelEmPe;
}

/** A mouse that used a button gives the space bar back to the clutch. */
const botao = (texto: string, faz: (b: HTMLButtonElement) => void, classe = "btn"): HTMLButtonElement => {
  const b = el(
    "button",
    {
      class: classe,
      type: "button",
      onclick: (e: MouseEvent) => {
        // `detail` is the click count and is 0 when a key pressed the button, so keyboard users
        // keep their focus.
        if (e.detail) b.blur();
        faz(b);
      },
    },
    texto,
  );
  return b;
};

function legenda({ s }: DinoMan): HTMLElement {
  const { acel, marcha, reduz, emb } = OPC.teclas;
  const tecla = (t: string): HTMLElement => el("kbd", null, t);
  // Without a converter (`conv`) the key is a clutch; with one it is the launch lock if `trava` is
  // set, else it is labelled as having no clutch.
  const naEmbreagem = !s.cx.conv ? " embreagem" : s.cx.trava ? " trava de largada" : " (sem embreagem)";
  return el(
    "p",
    { class: "dino-teclas mut" },
    [tecla(nomeTecla(acel)), "/", tecla("↑"), " acelera · "],
    [tecla("1"), "–", tecla("0"), " pedal · "],
    [tecla(nomeTecla(marcha)), "/", tecla("→"), " sobe · "],
    [tecla(nomeTecla(reduz)), "/", tecla("←"), " reduz · "],
    [tecla(nomeTecla(emb)), naEmbreagem],
  );
}

/** Gear, throttle and what the keys do. */
function linhaDeMarchas(D: DinoMan): { linha: HTMLElement; marcha: HTMLElement; tps: HTMLElement } {
  const marcha = el("b", { class: "dino-marcha num" }, "N");
  const tps = el("span", { class: "dino-tps num" }, "TPS 0%");
  const seta = (texto: string, rotulo: string, d: number): HTMLElement => {
    const b = botao(texto, () => dinoMarcha(d), "btn icone");
    b.setAttribute("aria-label", rotulo);
    return b;
  };
  const linha = el(
    "div",
    { class: "dino-marchas" },
    seta("▼", "Reduzir marcha", -1),
    marcha,
    seta("▲", "Subir marcha", 1),
    tps,
    legenda(D),
  );
  return { linha, marcha, tps };
}

/** To where the engine is set: over the roller when it has a module, else in the workshop. */
function atalhoDoAcerto({ E, b }: DinoMan): HTMLButtonElement {
  // The rectangle is measured at the click, because the button may have moved since it was built.
  // dinoAposAjuste goes along as the callback that recomputes engine and reference curve.
  if (b.ecu !== "none")
    return botao("Acertar no Módulo", (bt) => abreModuloExp(bt.getBoundingClientRect(), dinoAposAjuste));
  return botao(E.diesel ? "Débito e avanço" : "Gicleur e ponto", () => abreDaBancada("oficina", { sel: "alim" }));
}

const nomeCurto = (): string => `Correção: ${NORMAS[normaDino()].split(" ")[0]}`;

function botaoDaNorma(D: DinoMan): HTMLButtonElement {
  return botao(nomeCurto(), (b) => {
    // The change comes first, since nomeCurto reads the current norm again. "obs" shows no factor.
    const n = trocaNorma();
    b.textContent = nomeCurto();
    const fator = n === "obs" ? "" : ` (fator ×${fmt2(fatorDino(D.cf, n))})`;
    dinoAviso(`Correção: ${NORMAS[n]}${fator}`, "ok");
  });
}

/** The run of the car on the bench: the one that goes on, or a new one. */
function sessao(): DinoMan {
  // The same car keeps its record, so rebuilding the screen doesn't restart the run. For another
  // car the old session is ended before the record is replaced.
  if (!mesmoCarroNoRolo()) {
    encerraDino();
    poeDinoMan(novaSessaoDino());
  }
  return dinoMan!;
}

/** Builds the driver's seat of the dyno. */
export function montaDinoManual(o: OpcoesManual): ManualMontado {
  const D = sessao();
  const toque = temToque();
  // Set on each mount, because a resumed record would otherwise keep the options of the previous
  // one.
  D.perDyno = o.perDyno;
  D.aoMedir = o.aoMedir;
  D.layQ = layoutQuadroDino(D.E, estiloQuadro(D.id), D.b);
  if (!D.partes)
    emFatias(adiantaQuadroDino(D, D.E), () => (D.partes ||= 1), { aVista: true, espera: () => dinoMan === D });
  // A module area of zero width means there is no module screen: then the canvas gets no touch
  // handling and the hint below is left out.
  const comModulo = D.layQ.mod.w > 0;

  // This is the bitmap size, layout units times `K`; the displayed size is set at placement with
  // the same W to H ratio.
  const cq = el("canvas", {
    class: "dino-quadro",
    width: D.layQ.W * K,
    height: D.layQ.H * K,
    role: "img",
    "aria-label": `Painel do carro ao vivo: quadro de instrumentos${comModulo ? " com a tela do Módulo" : ""}`,
  });
  if (comModulo) ligaToqueModuloRolo(cq, D);
  const falaTxt = el("span", null);
  const fala = el(
    "div",
    { class: "dino-fala aviso", role: "status", hidden: true },
    fotoDoRosto("tedim"),
    el("div", { class: "linha-txt" }, el("b", null, "Vorara"), " ", falaTxt),
  );
  const vivo = el("section", { class: "dino-vivo", "aria-label": "Painel ao vivo" }, cq, fala);

  const msg = el("p", { class: "dino-msg", role: "status", hidden: true });
  // `D.ligado` is read at the click, so one button both starts and stops the engine.
  const liga = botao("Ligar o motor", () => dinoLigaMotor(!D.ligado), "btn dino-liga");
  const retifica = botao("Retífica no Cofre", () => abreDaBancada("oficina"));
  retifica.hidden = true;
  const relBt = botao("Relatório", () => {
    D.relNovo = false;
    dinoAbreLog(false);
    o.abreRel?.(true);
  });
  const logBt = botao("Datalogger", () => dinoAbreLog(true));
  // Touch devices get the controls over the page, others this row with the key legend. Hence
  // `D.ui.marcha` and `D.ui.tpsTxt` are null on touch, and their users must check.
  const marchas = toque ? null : linhaDeMarchas(D);
  const carb = painelCarbDino(D);
  const norma = botaoDaNorma(D);
  // Optional entries come out as undefined or false; the filter drops them so that only elements
  // reach the caller.
  const corpo = [
    msg,
    el("div", { class: "dino-motor" }, liga, retifica, relBt, logBt),
    marchas?.linha,
    comModulo && el("p", { class: "mut" }, "Ajuste fino: toque na tela do Módulo e ele abre grande, como na Oficina."),
    carb,
    el("div", { class: "dino-atalhos" }, atalhoDoAcerto(D), norma),
  ].filter((e) => e instanceof HTMLElement);

  const controles = toque ? controlesDoRolo(D) : null;
  const logBox = painelLogDino(D);
  // Replaces the handles of an earlier mount, and has to be filled before the loop starts and the
  // refresh below runs. `ult` starts at 0, as no refresh has happened yet.
  D.ui = {
    ...{ vivo, cq, cv: o.cv, fala, falaTxt, msg, liga, retifica, carb, relBt, logBt, logBox },
    marcha: marchas?.marcha ?? null,
    tpsTxt: marchas?.tps ?? null,
    abreRel: o.abreRel,
    // Lets code outside this function relabel the button after the norm was changed elsewhere.
    pintaNorma: () => {
      norma.textContent = nomeCurto();
    },
    ult: 0,
  };
  iniciaLacoDino();
  dinoAtualizaUi(true);
  const pecas = { D, vivo, cq, controles, logBox };
  return {
    corpo,
    extras: [vivo, ...(controles ? [controles] : []), logBox],
    // Both placements work on the same elements, so the caller can switch between them when the
    // window turns.
    posiciona: (l) => posicionaManual(pecas, l),
    posicionaEmPe: (l) => posicionaManualEmPe(pecas, l),
  };
}
