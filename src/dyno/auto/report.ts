/*
 * Builds the report of a pull as one dialog and fills it from the pull's view. The elements are
 * made once; `resultados` refills them and `curva` draws the chart, which needs the box laid out
 * on screen. The next step found while filling is shared with the main button, which reads it at
 * the click. That step also decides which advice may stand beside it.
 */
import { type Atributos, el, type Filho, fill } from "../../platform";
import { ganchos, S, fmt1, fmt2 } from "../../core";
import { comSentido } from "../../i18n";
import { lamEquiv } from "../../sim";
import { cabecaDeTabela } from "../table-head";
import { conselhosDaPuxada, type Conselho, preocupa } from "./advice";
import { mostraCurva } from "./automatic-pull";
import { blocoDoCliente, servicoAprovado } from "./bench-job";
import { telaoPequeno } from "./big-screen";
import type { VistaDino } from "./dyno-view";
import { bate, kgfm, picoCv, picoT, type PontoDino, pobre } from "./pull-points";
import { linhaDaMeta } from "./mission-goal";
import { type ProximoPasso, proximoPasso } from "./next-step";
import { notaClimaPuxada, notaMedicao } from "./pull-notes";

/**
 * Style class for each kind of advice, used on both the list item and its chip; the next gain
 * keeps the neutral look.
 */
const TOM: Readonly<Record<Conselho["chip"], string>> = {
  Perigo: "pe",
  Atenção: "al",
  Ok: "ok",
  "Próximo ganho": "",
};

const cela = (nome: string, valor: string): HTMLElement =>
  el("div", { class: "dino-cela" }, el("small", null, nome), el("b", null, valor));

function celas({ pts, ef }: VistaDino): HTMLElement[] {
  // Peak power and peak torque are usually different points. Engine speed, lambda and timing are
  // all read at the power peak.
  const [pk, pt] = [picoCv(pts), picoT(pts)];
  const boost = Math.max(0, ...pts.map((p) => p.boost));
  // A point without duty counts as 0; left undefined it would turn the whole maximum into NaN. At
  // 0 the cell is left out.
  const duty = Math.max(0, ...pts.map((p) => p.duty || 0));
  return [
    cela("Potência na roda", `${Math.round(pk.cv * ef)} cv`),
    cela("No motor (≈)", `${Math.round(pk.cv)} cv`),
    cela("Na rotação", `${pk.rpm} rpm`),
    cela("Torque máx.", `${fmt1(kgfm(pt))} kgfm`),
    cela("Pressão máx.", boost ? `${fmt2(boost)} bar` : "—"),
    cela("Lambda no pico", fmt2(pk.lam)),
    cela("Ponto no pico", `${Math.round(pk.adv)}°`),
    ...(duty > 0 ? [cela("Duty máx.", `${Math.round(duty * 100)}%`)] : []),
  ];
}

type Coluna = readonly [nome: string, valor: (p: PontoDino) => string | number, cor?: (p: PontoDino) => string];

function tabela({ pts, ef, E }: VistaDino): HTMLElement {
  // The limit applies to what `lamEquiv` makes of the reading for this engine, while the table
  // shows the lambda as measured.
  const rico = (p: PontoDino): boolean => lamEquiv(E, p.lam) < 0.75;
  const colunas: Coluna[] = [
    ["rpm", (p) => p.rpm],
    ["cv roda", (p) => Math.round(p.cv * ef)],
    ["cv motor", (p) => Math.round(p.cv)],
    ["kgfm", (p) => fmt1(kgfm(p))],
    ["bar", (p) => fmt2(p.boost)],
    ["lambda", (p) => fmt2(p.lam), (p) => (pobre(p) ? "pe-txt" : rico(p) ? "al-txt" : "")],
    [comSentido("ponto (avanço)"), (p) => `${Math.round(p.adv)}°`, (p) => (bate(p) ? "pe-txt" : "")],
  ];
  // Duty and milliseconds get their columns only if some point has a duty above zero.
  if (pts.some((p) => p.duty > 0)) {
    // Both limits are exclusive: a duty of exactly 0.9 is still the milder warning, and exactly
    // 0.8 has none.
    const cor = (p: PontoDino): string => (p.duty > 0.9 ? "pe-txt" : p.duty > 0.8 ? "al-txt" : "");
    colunas.push(["duty", (p) => `${Math.round(p.duty * 100)}%`, cor], ["ms", (p) => fmt2(p.ms)]);
  }
  const linha = (p: PontoDino): HTMLElement =>
    el(
      "tr",
      null,
      colunas.map(([, valor, cor]) => el("td", { class: `num ${cor?.(p) ?? ""}`.trim() }, valor(p))),
    );
  // Only round multiples of 500 rpm get a row: a sweep from 1500 to 6800 shows eleven, and its
  // last point isn't among them.
  return el(
    "table",
    { class: "tabela dino-tabela" },
    cabecaDeTabela(
      colunas.map(([nome]) => nome),
      { class: "num" },
    ),
    el("tbody", null, pts.filter((p) => p.rpm % 500 === 0).map(linha)),
  );
}

function comparacao({ pts, ef, gravada }: VistaDino): Filho {
  const antes = gravada?.antes;
  // Leaves on a missing earlier peak and on zero alike, so the division below has a real base.
  if (!antes) return null;
  const { cv } = picoCv(pts);
  const subiu = cv >= antes;
  // A change of less than 1 cv at the engine counts as equal, whichever way it went.
  const [chip, tom] = Math.abs(cv - antes) < 1 ? ["Igual", ""] : subiu ? ["Ganho", "ok"] : ["Perda", "al"];
  const mais = subiu ? "+" : "";
  // A tiny loss would round to "-0,0"; the sign is dropped.
  const porCento = fmt1((cv / antes - 1) * 100).replace("-0,0", "0,0");
  // From 60 to 70 cv with 0.87 at the wheel: 8.7 rounds to 9, so the text reads "+9 cv na roda
  // (+16,7%)". The share is the same at engine and wheel.
  const diferenca = `${mais}${Math.round((cv - antes) * ef)} cv na roda (${mais}${porCento}%)`;
  return [
    el("span", { class: `chip ${tom}` }, chip),
    el("span", null, el("b", null, diferenca), " em relação à puxada anterior."),
  ];
}

const conselho = ({ chip, txt }: Conselho): HTMLElement =>
  el("li", { class: `aviso ${TOM[chip]}` }, el("span", { class: `chip ${TOM[chip]}` }, chip), el("span", null, txt));

/** Nothing stands beside the next change that speaks against it: parts wait for it, and a lean engine isn't told it is rich. */
const cabeCom =
  (passo: ProximoPasso | null) =>
  ({ chip, pedeRica }: Conselho): boolean =>
    !passo || (chip !== "Próximo ganho" && !(passo.enriquece && (pedeRica || chip === "Ok")));

/** Each one is a text of its own, for whoever translates it. */
const frases = (lista: readonly string[]): Filho => lista.flatMap((txt) => [" ", txt]);

function conselhos(v: VistaDino, lista: readonly Conselho[], passo: ProximoPasso | null): Filho {
  // The offer to see the lesson again needs the hook, and it is never made on a customer's car.
  const { pedirReverAula } = ganchos;
  const rever =
    !v.carro.cliente &&
    pedirReverAula &&
    el(
      "p",
      { class: "dino-rever mut" },
      "Quer rever como se lê e se acerta? ",
      el("button", { class: "btn", type: "button", onclick: () => pedirReverAula() }, "Rever a aula de acerto"),
    );
  return [
    linhaDaMeta(v),
    el("h3", null, "O que pode melhorar"),
    passo &&
      el(
        "p",
        { class: passo.enriquece ? "dino-passo protege" : "dino-passo" },
        el("b", { class: "dino-passo-tit" }, "Mude agora"),
        passo.txt,
        frases(passo.efeito),
      ),
    el("ul", null, lista.filter(cabeCom(passo)).map(conselho)),
    rever,
  ];
}

/** What the report's buttons do. */
export interface AcoesDoRelatorio {
  fecha(): void;
  /**
   * Label and action of the main button as long as no next step takes its place.
   */
  acerta: { texto: string; vai(): void };
  /**
   * With null the report has no reference button, and the highlight stays with the main one.
   */
  referencia: (() => void) | null;
  puxaDeNovo(): void;
  /** A scene may wait for the pull that was just told. */
  depois(): void;
}

export interface Relatorio {
  caixa: HTMLElement;
  fechar: HTMLElement;
  /** `puxou`: right after a pull, whose figures alone come first. */
  resultados(puxou: boolean, completo?: boolean): void;
  /** Draws the curve where the report covers the big screen. */
  curva(): void;
}

/**
 * The box starts hidden and nothing in here shows it; that is left to whoever holds `caixa`.
 */
export function relatorio(v: VistaDino, acoes: AcoesDoRelatorio): Relatorio {
  // Set by each full `resultados` and read at the click, so the button follows the advice on
  // display.
  let passo: ProximoPasso | null = null;
  const botao = (texto: string, faz: () => void, attr: Atributos = {}): HTMLElement =>
    el("button", { class: "btn", type: "button", onclick: faz, ...attr }, texto);
  const acerta = botao(acoes.acerta.texto, () => {
    if (passo) passo.vai();
    else acoes.acerta.vai();
  });
  const referencia = acoes.referencia && botao("Referência do Seu Zé", acoes.referencia);
  const fechar = botao("✕", acoes.fecha, { class: "btn icone sai", "aria-label": "Fechar o relatório" });
  const grafico = el("canvas", { class: "dino-rel-curva", role: "img", "aria-label": "Curva da puxada" });
  const numeros = el("div", { class: "dino-rel-celas" });
  const compara = el("p", { class: "dino-rel-compara" });
  const texto = el("section", { class: "dino-conselhos" });
  const cliente = el("div", { class: "dino-rel-cliente" });
  const [medicao, clima, lugarDaTabela] = [el("p", { class: "mut" }), el("p", { class: "mut" }), el("div", null)];
  const caixa = el(
    "section",
    { class: "dino-rel painel moldura", role: "dialog", "aria-label": "Relatório da puxada", hidden: true },
    el("header", null, el("h2", null, "Relatório da puxada"), fechar),
    el(
      "div",
      { class: "dino-rel-corpo" },
      el("div", { class: "dino-rel-num" }, grafico, numeros, compara),
      el(
        "div",
        { class: "dino-rel-texto" },
        texto,
        cliente,
        el(
          "details",
          { class: "dobra", open: !telaoPequeno() },
          el("summary", null, "Como foi medida e a tabela a cada 500 rpm"),
          medicao,
          clima,
          el("p", { class: "mut" }, "1 kgfm são 9,8 Nm: em Nm se diz quanto embreagem, câmbio e pistões aguentam."),
          lugarDaTabela,
        ),
      ),
    ),
    el("footer", null, acerta, referencia, botao("Puxar de novo", acoes.puxaDeNovo), botao("Ver o carro", acoes.fecha)),
  );

  return {
    caixa,
    fechar,
    resultados(puxou, completo = true) {
      medicao.textContent = notaMedicao(v);
      clima.textContent = notaClimaPuxada(v.pts);
      fill(numeros, celas(v));
      // Right after a pull the figures may come alone: advice, customer's block, comparison and
      // hooks wait for a full call. Without `puxou` the report is filled whole, whatever
      // `completo` says.
      if (puxou && !completo) return;
      fill(lugarDaTabela, tabela(v));
      const lista = conselhosDaPuxada(v);
      // Without an engine there is no step to look for, and the button falls back to its own text
      // and action.
      passo = v.semMotor ? null : proximoPasso(v.carro);
      acerta.textContent = passo?.botao ?? acoes.acerta.texto;
      fill(texto, conselhos(v, lista, passo));
      // A car in tune goes on with parts, not with another jet.
      const noPonto = !passo && !lista.some(preocupa);
      const entrega = v.carro.cliente && servicoAprovado(S.cliente);
      // The main button gives up its highlight when the customer's job is approved, or when
      // nothing is left to tune and there is a reference to look at.
      acerta.classList.toggle("pri", !entrega && !(noPonto && referencia));
      referencia?.classList.toggle("pri", noPonto);
      fill(cliente, blocoDoCliente(v));
      // Who is done sees the button that pays him.
      texto[entrega ? "before" : "after"](cliente);
      fill(compara, comparacao(v));
      // The first pull of a car has nothing to compare with, and its empty paragraph would still
      // take up room.
      compara.hidden = !compara.hasChildNodes();
      // Opening an old report ends here: the hints and the waiting scene belong to a fresh pull.
      if (!puxou) return;
      const { id, b, cliente: doCliente } = v.carro;
      if (!doCliente) ganchos.dicasPuxada?.(id, b, picoCv(v.pts), v.ef, lista.some(preocupa));
      // Only a stored pull can have queued a scene.
      if (v.gravada) acoes.depois();
    },
    curva() {
      const { width, height } = grafico.getBoundingClientRect();
      // A canvas that isn't laid out measures zero; its size and drawing are left alone.
      if (!width) return;
      const dpr = Math.max(1, window.devicePixelRatio || 1);
      // Sized in device pixels to stay sharp: 300 px wide at a ratio of 2 makes 600. Setting the
      // size wipes the canvas, so the curve must be drawn after it.
      grafico.width = Math.round(width * dpr);
      grafico.height = Math.round(height * dpr);
      mostraCurva(grafico, v);
    },
  };
}
