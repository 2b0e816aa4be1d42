/*
 * Builds the datalogger panel: a summary of one stored pull, its chart with an optional second
 * pull over it, and the list from which both are picked. The choices live outside the panel, in
 * `dinoLogSel` and the stored norm, so a click changes that state and then `enchePainelLogDino`
 * rebuilds the whole content from it. `dinoAbreLog` opens and closes the panel and needs the
 * screen to be built already.
 */
import { el, type Filho, fill } from "../../platform";
import { milhar, fmt1, fmt2 } from "../../core";
import { segmentado } from "../../shell";
import { graficoDatalog } from "../datalog/datalog-chart";
import { type AmostraLida, CANAIS_DINO, canaisDinoOn, DO_MODULO, logDaPuxada } from "./channels";
import { fatorDino, NORMAS, normaDino, trocaNorma } from "./climate-factors";
import { dinoLogAberto, dinoLogSel, poeDinoLogAberto } from "./datalogger-state";
import { DINO_N, puxadasManuais, type ResultadoDino } from "./pull-record";
import { ROLO } from "./roller";
import { type DinoMan, dinoMan } from "./run-record";
import { dinoAtualizaUi } from "./screen-refresh";

/** s of slack round the measured stretch, which begins 1 s into its log. */
const FOLGA = 0.03;

/**
 * Pull 4 in third gear at 0.85 of the pedal reads "#4 · 3ª · 85%".
 */
const nomeDe = (r: ResultadoDino): string => `#${r.n} · ${r.g}ª · ${Math.round(r.tps * 100)}%`;

const cela = (nome: string, valor: string): HTMLElement =>
  el("div", { class: "dino-cela" }, el("small", null, nome), el("b", null, valor));

/**
 * Only the correction cell applies the norm's factor; the other powers stay as measured. With 200
 * cv at the wheel and a factor of 1.03 it reads ×1.03 → 206 cv. Air pressure is left out when the
 * pull has none stored.
 */
function resumo(r: ResultadoDino): HTMLElement {
  const n = normaDino();
  const f = fatorDino(r.clima, n);
  const { temp, umid, p } = r.clima;
  return el(
    "div",
    { class: "dino-rel-celas" },
    cela("Na roda", `${Math.round(r.roda)} cv`),
    cela("No motor (≈)", `${Math.round(r.motor)} cv`),
    cela("Na rotação", `${milhar(r.rpm)} rpm`),
    cela("Torque máx.", `${fmt1(r.kgfm)} kgfm`),
    n === "obs" ? cela("Correção", "sem") : cela(NORMAS[n], `×${fmt2(f)} → ${Math.round(r.roda * f)} cv`),
    cela("Clima", `${Math.round(temp)} °C · ${Math.round(umid)}%${p ? ` · ${milhar(Math.round(p))} hPa` : ""}`),
    cela("Automática", `${r.auto} cv roda${r.autoHoje ? ` (hoje ${r.autoHoje})` : ""}`),
  );
}

/** Over engine speed only the measured stretch counts. */
function logNoEixo(r: ResultadoDino): AmostraLida[] {
  const log = logDaPuxada(r);
  // Over time the whole log is drawn, including the second before the measured stretch.
  if (dinoLogSel.eixo === "t") return log;
  // A pull of 4.2 s keeps samples from 0.97 to 5.23 s. Without a duration, 99 s stands in and in
  // practice nothing is cut off at the end.
  const fim = 1 + (r.dur || 99) + FOLGA;
  // Engine speed can dip within a pull, so samples in time order would make the line run backwards
  // on this axis.
  return log.filter(({ t }) => t >= 1 - FOLGA && t <= fim).sort((a, b) => (a.rpm ?? 0) - (b.rpm ?? 0));
}

/**
 * Module channels are dropped only if the car has no module and the log of `A` holds nothing but
 * zeros for them; a pull with such values still shows them. On nitromethane the two lambda scales
 * start at 0.45 instead of 0.6, to make room for richer mixtures.
 */
function grafico(D: DinoMan, A: ResultadoDino, B: ResultadoDino | null): HTMLElement {
  const log = logNoEixo(A);
  const nitro = D.b.comb === "nitrometano";
  const canais = CANAIS_DINO()
    .filter(({ k }) => !DO_MODULO.includes(k) || D.E.ecu !== "none" || log.some((a) => a[k]))
    .map((c) => (nitro && (c.k === "lam" || c.k === "alvo") ? { ...c, min: 0.45 } : c));
  return graficoDatalog({
    canais,
    log,
    nomeA: nomeDe(A),
    trocas: A.trocas,
    comp: B && { log: logNoEixo(B), nome: nomeDe(B), trocas: B.trocas },
    on: canaisDinoOn,
    eixo: dinoLogSel.eixo,
    aria: "Datalogger da puxada: toque, passe o mouse ou use as setas para ler os valores",
    h: 260,
  });
}

/**
 * Rounds each power before subtracting, so the difference matches the figures on the panel: 200.4
 * and 203.6 show as 200 and 204, hence +4, where rounding the bare difference would give +3.
 */
function diferenca(A: ResultadoDino, B: ResultadoDino): string {
  const d = Math.round(B.roda) - Math.round(A.roda);
  return `Tracejado: ${nomeDe(B)} (${d >= 0 ? "+" : ""}${d} cv roda)`;
}

/**
 * The loss is what `ef` leaves over: 0.85 gives 15%. The reference airs in the text repeat the
 * constants of `correcaoClima` and have to change with them.
 */
function explicacao({ ef, cf }: DinoMan): string {
  return (
    `Dinamômetro inercial: rolo de ${ROLO.m} kg equivalentes. A potência na roda sai da aceleração do rolo.` +
    ` O cv no motor soma a perda do trem de força (≈ ${Math.round((1 - ef) * 100)}%).` +
    " SAE J1349: 25 °C e 990 hPa de ar seco; DIN 70020: 20 °C e 1013 hPa." +
    ` Hoje: ${Math.round(cf.T)} °C, ${Math.round(cf.umid)}%, ${milhar(Math.round(cf.p))} hPa (SAE ×${fmt2(cf.sae)}, DIN ×${fmt2(cf.din)}).` +
    " A automática mostra o dia padrão do jogo; entre parênteses, o que ela daria hoje."
  );
}

/** Fills the panel with the stored pulls of the car on the roller. */
export function enchePainelLogDino(D: DinoMan, caixa: HTMLElement): void {
  const refaz = (): void => enchePainelLogDino(D, caixa);
  const lista = puxadasManuais();
  // The kept index may lie beyond this car's list; it then falls back to the first pull without
  // changing the stored choice.
  const a = lista[dinoLogSel.a] ? dinoLogSel.a : 0;
  const A = lista[a];
  // An index of −1 finds nothing in the list and so becomes null, as does a comparison of a pull
  // with itself.
  const B = (dinoLogSel.b !== a && lista[dinoLogSel.b]) || null;

  const linha = (r: ResultadoDino, i: number): HTMLElement => {
    const botao = (nome: string, preso: boolean, parado: boolean, faz: () => void): HTMLElement =>
      el(
        "button",
        {
          class: "btn icone",
          type: "button",
          disabled: parado,
          "aria-pressed": String(preso),
          // The choice must change first, because the rebuild reads it; the button itself is
          // replaced in the process.
          onclick: () => {
            faz();
            refaz();
          },
        },
        nome,
      );
    return el(
      "div",
      { class: "linha" },
      el(
        "div",
        { class: "linha-txt" },
        el("b", null, nomeDe(r)),
        el("i", null, ` · ${Math.round(r.roda)} cv roda · dia ${r.dia}${r.limpo ? "" : " · ⚠"}`),
      ),
      botao("A", i === a, false, () => {
        // Picking the compared pull as the main one ends the comparison.
        if (dinoLogSel.b === i) dinoLogSel.b = -1;
        dinoLogSel.a = i;
      }),
      botao("B", i === dinoLogSel.b && i !== a, i === a, () => {
        // A second press on the same row takes the comparison away.
        dinoLogSel.b = dinoLogSel.b === i ? -1 : i;
      }),
    );
  };

  const eixo = (): HTMLElement =>
    segmentado(
      [
        ["t", "Tempo"],
        ["rpm", "Giro"],
      ] as const,
      dinoLogSel.eixo,
      (v) => {
        dinoLogSel.eixo = v;
        refaz();
      },
    );

  const corpo: Filho = A
    ? [
        resumo(A),
        el(
          "div",
          { class: "dino-eixo" },
          el("span", null, "Eixo"),
          eixo(),
          B
            ? el("span", { class: "chip" }, diferenca(A, B))
            : el("span", { class: "mut" }, "Toque em B numa outra puxada para comparar"),
        ),
        grafico(D, A, B),
        el("h3", null, `Puxadas guardadas (as últimas ${DINO_N})`),
        el("div", { class: "lista" }, lista.map(linha)),
      ]
    : el(
        "p",
        { class: "vazio" },
        "Nenhuma puxada manual gravada neste carro ainda. Engate a marcha, pise e deixe o giro subir: o trecho com o pé firme e o giro subindo vira uma puxada medida.",
      );
  // Read before `fill` replaces the old body, whose scroll position would be lost with it; 0 on
  // the first filling.
  const rolou = caixa.querySelector(".dino-log-corpo")?.scrollTop ?? 0;
  const meio = el("div", { class: "dino-log-corpo" }, corpo, el("p", { class: "mut" }, explicacao(D)));
  fill(
    caixa,
    el(
      "header",
      null,
      el("h2", null, "Datalogger"),
      el(
        "button",
        {
          class: "btn icone",
          type: "button",
          "aria-label": "Fechar o datalogger",
          onclick: () => dinoAbreLog(false),
        },
        "✕",
      ),
    ),
    meio,
    el(
      "footer",
      null,
      el(
        "button",
        {
          class: "btn",
          type: "button",
          onclick: () => {
            trocaNorma();
            // The norm also shows outside this panel, so that label is repainted along with it.
            dinoMan?.ui?.pintaNorma();
            refaz();
          },
        },
        `Correção: ${NORMAS[normaDino()]}`,
      ),
      el("button", { class: "btn pri", type: "button", onclick: () => dinoAbreLog(false) }, "Ver o carro"),
    ),
  );
  // Has to wait until the new body is in the panel: a detached element cannot scroll.
  meio.scrollTop = rolou;
}

/** The datalogger beside the car; hidden until it is opened. */
export function painelLogDino(D: DinoMan): HTMLElement {
  const caixa = el("section", {
    class: "dino-log painel moldura",
    role: "dialog",
    "aria-label": "Datalogger do dinamômetro",
  });
  // A closed panel stays empty; `dinoAbreLog` fills it on opening.
  caixa.hidden = !dinoLogAberto;
  if (dinoLogAberto) enchePainelLogDino(D, caixa);
  return caixa;
}

/**
 * Without a built screen nothing changes, not even the open flag. Opening resets the choice to the
 * first pull with no comparison, and fills the panel before it becomes visible.
 */
export function dinoAbreLog(v: boolean): void {
  const D = dinoMan;
  if (!D?.ui) return;
  poeDinoLogAberto(v);
  if (v) {
    dinoLogSel.a = 0;
    dinoLogSel.b = -1;
    enchePainelLogDino(D, D.ui.logBox);
    D.ui.abreRel?.(false);
  }
  D.ui.logBox.hidden = !v;
  dinoAtualizaUi(true);
}
