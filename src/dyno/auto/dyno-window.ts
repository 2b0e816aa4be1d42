/*
 * Draws the dyno window and joins the pull, the controls and the report to one view. Each call of
 * renderDyno makes a new view and canvas, then builds the report and the dock around them. An
 * automatic pull gets the view together with a small record of callbacks and buttons, through
 * which it shows its results here. A pull by hand comes back through a callback that puts its
 * points on the view, saves them and opens the report later. Whether the report is open is kept in
 * the shared dyno state, so it outlives a redraw.
 */
import { cofreVivoDino } from "../../bay3d";
import { CARS } from "../../catalogue";
import { el } from "../../platform";
import { emFatias, ganchos, S } from "../../core";
import { fecharJanela, segmentado } from "../../shell";
import { dyno } from "../live-state";
import { adiantaQuadroDino } from "../manual/dash-drawing";
import { dinoMan, dirigindo } from "../manual/run-record";
import { dinoManualLigar, dinoModo, encerraDino, pedeManual } from "../manual/session";
import { type ManualMontado, montaDinoManual } from "../manual/manual-screen";
import { ultimaPuxada } from "../../save";
import { abreDaBancada } from "../reference/where-to-set";
import { continuaPuxada, gravarPuxada, type MesaDaPuxada, mostraNoTelao, puxar } from "./automatic-pull";
import { COR, monitor, TELAO_PX } from "./big-screen";
import { novaVista, type VistaDino } from "./dyno-view";
import { perigosDoCarro } from "../../powertrain";
import { linhaDaMeta } from "./mission-goal";
import { proximoPasso } from "./next-step";
import { tocaCenaPendente } from "./pending-scene";
import { picoCv, picoT, type Puxada } from "./pull-points";
import { leitura } from "./readout";
import { relatorio } from "./report";
import { puxadasAnteriores } from "./stored-pulls";
import { lacoDaJanela } from "./window-layout";

/** From a pull by hand to its report, and between two looks at whether the car has slowed down, ms. */
const ABRE_EM = 600;
const DE_NOVO = 250;
/**
 * Looks 250 ms apart make 40 tries last about 10 s; after that the report opens even if the car is
 * still being driven.
 */
const TENTATIVAS = 40;

/** Where this engine is set, and what the button to there says. */
export function acertaMotor({ E, carro }: Pick<VistaDino, "E" | "carro">): { texto: string; vai(): void } {
  // The place and the text are chosen apart: a carburettor engine with an ECU fitted still reads
  // "Gicleur e ponto", yet its button leads to the module.
  const noModulo = E.injecao || carro.b.ecu !== "none";
  return {
    texto: E.diesel ? "Débito e avanço" : E.injecao ? "Acertar no Módulo" : "Gicleur e ponto",
    vai: () => abreDaBancada(noModulo ? "modulo" : "oficina", { sel: "alim" }),
  };
}

/** The answers that the full report asks for take a moment, and stay known. */
function relatorioAdiantado(c: VistaDino["carro"]): void {
  proximoPasso(c);
  if (!c.cliente) perigosDoCarro(c.id, c.b, c.t);
}

/** The step of a job that a pull would do. */
function servicoPedePuxada(): boolean {
  const c = S.cliente;
  const st = c && ganchos.passosServico?.(c);
  if (!c || !st) return false;
  const passo = st.passos[st.atual]?.id;
  // A confirming step asks for a pull only while the hook names no place for the fault; without
  // that hook it counts as asking.
  return passo === "diag" || (passo === "confirma" && !ganchos.falhaConfirma?.(c, st)?.onde);
}

/** Says that the curve is a forecast, and what the dashed ones are. */
function pintaLegenda(legenda: HTMLElement, { previsto }: VistaDino): void {
  // One entry of the list is not counted: a list of 0 or 1 gives no chip, 2 gives "anterior" and 4
  // gives "3 anteriores".
  const n = puxadasAnteriores().length - 1;
  const textos = [
    previsto && "Previsto: puxe para conferir",
    n > 0 && `Tracejado: ${n === 1 ? "anterior" : `${n} anteriores`}`,
  ];
  legenda.replaceChildren(...textos.filter(Boolean).map((texto) => el("span", { class: "chip" }, texto)));
}

const botao = (texto: string, faz: () => void, classe = "btn"): HTMLButtonElement =>
  el("button", { class: classe, type: "button", onclick: faz }, texto);

function cabecalho(v: VistaDino): HTMLElement {
  const modos = segmentado(
    [
      ["auto", "Auto"],
      ["manual", "Manual"],
    ] as const,
    v.manual ? "manual" : "auto",
    (m) => {
      // A click during an automatic pull is dropped, so the session can't change mode under it.
      if (v.emPuxada) return;
      if (m === "manual") pedeManual();
      else dinoManualLigar(false);
    },
  );
  modos.setAttribute("aria-label", "Modo da puxada");
  // Relies on the buttons standing in the order of the pairs above; swap those and the titles and
  // the disabling land on the wrong one.
  const [auto, manual] = modos.querySelectorAll("button");
  auto.title = "Puxada automática";
  manual.title = "Puxada manual: você acelera e troca as marchas";
  manual.disabled = v.semMotor;
  return el(
    "header",
    { class: "dino-topo" },
    el("h2", null, "Dinamômetro"),
    el("small", { class: "mut" }, CARS[v.carro.id].nome, v.carro.cliente && " · cliente"),
    modos,
    el(
      "button",
      { class: "btn icone sai", type: "button", "aria-label": "Sair do dinamômetro", onclick: fecharJanela },
      "✕",
    ),
  );
}

const LETRA = "20px VT323";

/** A picture drawn before its letters were there is drawn again. */
function quandoTiverLetra(desenha: () => void): void {
  // A font that fails to load leaves the first drawing as it is, and a platform without
  // document.fonts skips the second drawing altogether.
  if (!document.fonts?.check(LETRA)) void document.fonts?.load(LETRA).then(desenha, () => {});
}

/** What the big screen shows before anything is pulled. */
function telaInicial(v: VistaDino, temPuxada: boolean): void {
  if (v.semMotor)
    monitor(v.cv, {
      tit: "SEM MOTOR",
      sub: "Instale um motor na Troca de motor, na Oficina, para puxar.",
      cor: COR.azul,
    });
  else if (temPuxada) mostraNoTelao(v.cv, v);
  else monitor(v.cv, { tit: "NOS ROLOS", sub: "Carro amarrado, ventilador ligado. Aperte PUXAR.", cor: COR.azul });
}

/** The window as it was last drawn. */
let naTela: { cv: HTMLCanvasElement; abreRel(abre: boolean): void } | null = null;

/** Opens the report of a pull by hand once the driver has let go. */
function abreQuandoParar(pts: Puxada): void {
  let resta = TENTATIVAS;
  const tenta = (): void => {
    const D = dinoMan;
    // Gives up when the canvas has left the document, when other points have replaced these
    // (compared by identity), while `seg` is set or while the log box shows. naTela is read anew
    // at each look, so a window redrawn in the meantime is the one whose report opens.
    if (!naTela?.cv.isConnected || D?.ultimaPts !== pts || D.seg || D.ui?.logBox.hidden === false) return;
    if (dirigindo(D) && resta-- > 0) {
      setTimeout(tenta, DE_NOVO);
      return;
    }
    naTela.abreRel(true);
  };
  setTimeout(tenta, ABRE_EM);
}

/** The dyno: the car on the rollers, its pull on the big screen, and what to make of it. */
export function renderDyno(onde: HTMLElement): void {
  const cv = el("canvas", {
    class: "dino-telao",
    width: TELAO_PX.w,
    height: TELAO_PX.h,
    role: "img",
    "aria-label": "Telão do dinamômetro: puxada, resultado e gráfico de potência, torque e lambda",
  });
  const v = novaVista(onde, cv, dinoModo === "manual");
  dyno.lim = v.lim;
  // Drawing in automatic mode ends the session by hand, before anything below reads dinoMan.
  if (!v.manual) encerraDino();

  // A stored pull doesn't count while the engine is out, so the screen, the readout and the report
  // button all act as if there were none.
  const temPuxada = !!ultimaPuxada() && !v.semMotor;
  const acerta = acertaMotor(v);
  const referencia = v.carro.cliente ? null : () => abreDaBancada("referencia");
  const linha = leitura(v);

  // Uses `rel`, which is declared further down, so it must not run before relatorio has returned.
  // The curve is asked for last, once the box is no longer hidden and has a size.
  const abreRel = (abre: boolean): void => {
    dyno.relAberto = abre;
    dyno.relDe = v.gravada;
    if (abre && dinoMan) dinoMan.relNovo = false;
    rel.caixa.hidden = !abre;
    onde.classList.toggle("com-rel", abre);
    if (abre) rel.curva();
  };
  naTela = { cv, abreRel };
  const rel = relatorio(v, {
    fecha: () => abreRel(false),
    acerta,
    referencia,
    puxaDeNovo: () => {
      abreRel(false);
      puxar(v, mesa);
    },
    depois: () => tocaCenaPendente(v),
  });
  rel.fechar.classList.add("dino-rel-fecha");

  const btPuxar = botao("▶ PUXAR", () => puxar(v, mesa), "btn pri dino-puxar");
  btPuxar.disabled = v.semMotor;
  // Blinks while there is no pull to show, or when the customer's job waits for one; your own car
  // with a stored pull gets a still button.
  btPuxar.classList.toggle("pisca", !v.semMotor && (!temPuxada || (v.carro.cliente && servicoPedePuxada())));
  const btRel = botao("Relatório", () => abreRel(true));
  const legenda = el("div", { class: "dino-legenda" });
  pintaLegenda(legenda, v);
  const mesa: MesaDaPuxada = {
    leitura: linha,
    botoes: [btPuxar, btRel],
    // Called by the automatic pull with its results. The legend is painted again because the
    // forecast flag and the number of stored pulls may have changed since the window was drawn.
    relata: (completo) => {
      rel.resultados(true, completo);
      // The big screen stands still now: time to work out what to change.
      if (!completo) setTimeout(() => relatorioAdiantado(v.carro));
      pintaLegenda(legenda, v);
    },
    abreRel,
  };

  let manual: ManualMontado | null = null;
  if (v.manual) {
    manual = montaDinoManual({
      cv,
      perDyno: v.perDyno,
      abreRel,
      // The points go onto the view before gravarPuxada, which is handed nothing but the view, and
      // the former record is cleared so that it doesn't stand for them. relNovo stays set until
      // abreRel opens the report.
      aoMedir: (pts) => {
        v.pts = pts;
        v.gravada = null;
        gravarPuxada(v);
        rel.resultados(true);
        if (dinoMan) dinoMan.relNovo = true;
        abreQuandoParar(pts);
      },
    });
    // After a redraw the last pull by hand is shown again, in place of the points that the new
    // view came with.
    if (dinoMan?.ultimaPts) v.pts = dinoMan.ultimaPts;
  }
  const medida = v.manual ? !!dinoMan?.ultimaPts : temPuxada;
  btRel.disabled = !temPuxada;

  // By hand, the dock holds the body of the manual screen; the pull button, the report button and
  // the legend exist then too, but are not put into the page.
  const corpo = manual
    ? manual.corpo
    : [
        ganchos.blocoBancada?.(),
        linhaDaMeta(v),
        linha.linha,
        el("div", { class: "dino-acao" }, btPuxar, legenda),
        el(
          "div",
          { class: "dino-atalhos" },
          btRel,
          botao(acerta.texto, acerta.vai),
          referencia && botao("Referência", referencia),
        ),
      ];
  const dock = el(
    "section",
    { class: `dino-dock painel moldura ${v.manual ? "manual" : "auto"}`, "aria-label": "Controles do dinamômetro" },
    cabecalho(v),
    el("div", { class: "dino-dock-corpo" }, corpo),
  );
  const cartao = v.carro.cliente && !v.manual ? ganchos.cartaoServico?.("dyno") : null;
  const aula = cartao ? el("div", { class: "dino-aula" }, cartao) : null;
  onde.append(cv, dock, ...(aula ? [aula] : []), rel.caixa, ...(manual?.extras ?? []));
  cofreVivoDino(onde, v.carro.id, v.carro.b);

  if (temPuxada) linha.mostra(picoCv(v.pts), picoCv(v.pts).rpm, "fim", picoT(v.pts));
  else linha.mostra(null, 0, "parado");
  if (!v.manual) {
    telaInicial(v, temPuxada);
    // A font that arrives late must not paint the opening text over a running pull or over the
    // result of one recorded in this window.
    quandoTiverLetra(() => v.cv.isConnected && !v.emPuxada && !v.gravada && telaInicial(v, temPuxada));
    if (!v.semMotor) emFatias(adiantaQuadroDino(v.carro, v.E), () => {}, { espera: () => cv.isConnected });
  }
  // The results are filled in before the report may be opened again below, so it doesn't appear
  // empty.
  if (medida) rel.resultados(false);
  lacoDaJanela(v, {
    ...{ dock, rel: rel.caixa, aula },
    manual: manual?.posiciona ?? null,
    manualEmPe: manual?.posicionaEmPe ?? null,
  });
  // Keeps the report open across a redraw if there is something measured; otherwise the flag is
  // cleared, so that it doesn't spring open at a later drawing.
  if (dyno.relAberto && medida) abreRel(true);
  else dyno.relAberto = false;
  // Comes last because it is given the view and the callbacks, and by now everything they reach is
  // built and in the page.
  continuaPuxada(v, mesa);
}
